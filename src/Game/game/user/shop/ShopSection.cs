namespace Assets.game.user.shop;

/// <summary>What the shop sells and what was bought.</summary>
public sealed class ShopSection : GameSection;
