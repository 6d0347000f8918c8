namespace Assets.S.play.stage.actor;

static class ActorTree
{
    /// <summary>
    /// The objects that every actor has, one within the other: "root" reels from hits, "model" turns, and "skeleton",
    /// which is given, carries what is seen.
    /// </summary>
    public static Node build(string name, Node skeleton, Animator? reeling = null)
    {
        skeleton.Name = "skeleton";
        return new(name)
        {
            Children = [new("root") { Components = reeling == null ? [] : [reeling], Children = [new("model") { Children = [skeleton] }] }],
        };
    }
}
