namespace Assets.G.ui.style;

/// <summary>
/// Windows that ask one thing after another have their green buttons at one place, below the middle of the right half:
/// who agrees to all goes through them without moving.
/// </summary>
public static class FollowUp
{
    static readonly Vector3 aside = new(156, -130, 0);

    /// <summary>Lets a small window stand there instead of in the middle, until it is hidden.</summary>
    public static T followUp<T>(this T question) where T : Component
    {
        conOf(question).LocalPosition = aside;
        return question;
    }

    public static void standInMiddle(this Component question) => conOf(question).LocalPosition = default;

    static Node conOf(Component question) => ((WindowFrame)question.Node).Con;
}
