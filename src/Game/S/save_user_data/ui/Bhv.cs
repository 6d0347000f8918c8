namespace Assets.S.save_user_data.ui;

/// <summary>The page of the scene.</summary>
public sealed class Bhv : DeveloperPage;
