using Assets.Framework.res;

namespace Tests.Framework.res;

public class HeldBowTests
{
    [Fact]
    public void In_every_skin_the_hand_draws_the_string_with_the_next_arrow_and_lets_go_when_it_flies()
    {
        using var world = new TestWorld();
        using var content = PackedContent.beside();
        world.World.Resources.Content = content;
        const string folder = "g/hero_skin/";
        var skins = content.Paths.Where(p => p.StartsWith(folder) && p.EndsWith("/define")).Select(p => p[folder.Length..^7]).ToArray();
        Assert.NotEmpty(skins);
        foreach (var skin in skins)
        {
            var look = NamedResCache<HeroSkinSprDefine>.get(skin)!;
            var (idle, fire, dead) = (frames(HeroAniKind.idle), frames(HeroAniKind.fire), frames(HeroAniKind.dead));
            Assert.True(idle.All(isDrawn) && isDrawn(fire[^1]) && isFree(fire[0]) && dead.All(isFree), skin);

            BowFrame[] frames(HeroAniKind kind) => look.clip(kind)!.bow_data!.frames!;
        }

        static bool isDrawn(BowFrame f) => !f.isLoose && !f.isEmpty && f.hand.X < -40;
        static bool isFree(BowFrame f) => f.isLoose && f.isEmpty;
    }

    [Fact]
    public void The_string_ends_in_the_hand_and_hangs_straight_when_it_has_come_to_rest()
    {
        using var world = new TestWorld();
        using var content = PackedContent.beside();
        world.World.Resources.Content = content;
        var hands = NamedResCache<HeroSkinSprDefine>.get("hero")!.clip(HeroAniKind.fire)!.bow_data!;
        var bow = new HeldBow();
        world.load(new Node { Children = [bow] });
        bow.change(content.sprite("bows/01_twig"));

        bow.hold(hands, 7, null);
        Assert.All(ends(), end => Assert.True(Vector2.Distance(end, hands.frames![7].hand) < 0.1f));

        bow.hold(hands, 0, null);
        world.step(60);
        Assert.All(ends(), end => Assert.Equal(bow.Children[1].LocalPosition.X, end.X, 0.1f));

        IEnumerable<Vector2> ends() => bow.Children.OfType<StageSprite>().Where(s => s.Name == "string").Select(s =>
            new Vector2(s.LocalPosition.X, s.LocalPosition.Y) + Vector2.Transform(new(s.LocalScale.X * s.Sprite!.Size.X / s.Sprite.PixelsPerUnit, 0), Matrix3x2.CreateRotation(s.Angle * MathF.PI / 180)));
    }
}
