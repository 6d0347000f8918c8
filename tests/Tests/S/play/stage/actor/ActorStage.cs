using Assets.S.play.stage;
using Assets.S.play.stage.actor;
using Assets.S.play.stage.actor.unit;

namespace Tests.S.play.stage.actor;

/// <summary>
/// A stage that only gives ground, time and meetings. Its scene object stands in an inactive part of the scene, so no
/// mode, monster or interface starts.
/// </summary>
sealed class ActorStage : IDisposable
{
    static readonly PackedContent content = PackedContent.beside();

    public ActorStage()
    {
        Test.World.Resources.Content = content;
        var ground = new Node("Ground");
        Test.World.Scenes.Lasting.addChild(ground);
        var root = new Node { Active = false };
        root.add(new PlayBhv { Stage = root, StageCameraDirector = root, StageCamera = new() });
        root.add(new StageBhv { Ground = ground, Screen = new() });
        Test.load(root);
        PlayBhv.StageBhv.createPools();
    }

    public TestWorld Test { get; } = new();

    public void Dispose() => Test.Dispose();

    /// <summary>A unit with a body 10 wide that has just begun to run.</summary>
    public TestUnit unit(float x = 0, float y = 0, ActorKind kind = ActorKind.monster)
    {
        var unit = new TestUnit(kind).at(x, y, 0);
        unit.hitPoints.setMaximum(1000);
        unit.hitPoints.fill();
        unit.build(TestUnit.body);
        unit.toEmpty();
        unit.toWait();
        unit.toRun();
        return unit;
    }
}

/// <summary>Writes down what happens to it.</summary>
sealed class TestUnit(ActorKind kind) : UnitObj, ISpellCaster
{
    public readonly List<string> Log = [];

    /// <summary>Keeps no notes of contacts.</summary>
    public bool IsQuiet;

    public TestUnit() : this(ActorKind.monster) { }

    public override ActorKind Kind => kind;

    public override bool IsRecyclable => kind == ActorKind.monster;

    /// <summary>Held by <see cref="UnitObj.raiseBlock"/>, let go when a hit breaks it.</summary>
    public int Block;

    public readonly FlagSet Silences = new();

    public Action? Touched;

    public Action? Damaged;

    /// <summary>The last one that it was told of.</summary>
    public ContactRecord? Contact;

    public static Node body() => new("unit")
    {
        Components = [new UnitBhv { CollisionSize = 10 }],
        Children = [new("root") { Children = [new("model") { Children = [new("skeleton")] }] }],
    };

    public static Node bodyWithSprite(out StageSprite sprite)
    {
        var node = body();
        sprite = new() { Components = [new Assets.S.play.stage.actor.comp.SpriteAnimation()] };
        node.child("root/model/skeleton")!.addChild(sprite);
        return node;
    }

    public int silence() => Silences.hold();

    public void endSilence(int token) => Silences.release(token);

    protected override ActorState newRunState() => new UnitRunState();

    protected override void onBeginEmpty() => Log.Add("empty");
    protected override void onBeginWait() => Log.Add("wait");
    protected override void onBeginEnter() => Log.Add("enter");
    protected override void onEndEnter() => Log.Add("entered");
    protected override void onBeginRun() => Log.Add("run");
    protected override void onEndRun() => Log.Add("ran");
    protected override void onBeginFinish() => Log.Add("finish");

    protected override void onCollision(ContactRecord contact)
    {
        Contact = contact;
        if (!IsQuiet) Log.Add($"touch {contact.other(this)!.x}");
        Touched?.Invoke();
    }

    protected override void onCollisionFirst(ContactRecord contact) => Log.Add($"first {contact.other(this)!.x}");

    protected override void onBlockBreak() => dropBlock(Block);
    protected override void onBlocked() => Log.Add("blocked");
    protected override void onShieldBroken() => Log.Add("shield broken");
    protected override void onShieldHit() => Log.Add("shield hit");
    protected override void onDamaged(BigInt damage, DamageInfo info)
    {
        Log.Add($"damaged {damage}");
        Damaged?.Invoke();
    }

    protected override void onDie()
    {
        base.onDie();
        Log.Add("die");
    }

    protected override void onKill(UnitObj target) => Log.Add("kill");
    protected override void onKilledBy(UnitObj attacker) => Log.Add("killed");
}
