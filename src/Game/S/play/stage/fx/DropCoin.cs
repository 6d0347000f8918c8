using DropCoinBhv = Assets.S.play.stage.drop_coin.Bhv;

namespace Assets.S.play.stage.fx;

public enum DropCoinState
{
    none,
    free_motion,
    go,
    disappear,
    end,
}

/// <summary>A coin that pops out of a monster, bounces and vanishes. Only a show: the gold is paid elsewhere.</summary>
public sealed class DropCoin : ShownEntity
{
    /// <summary>Stage units a second, each second.</summary>
    const float gravity = 1100;

    /// <summary>What a bounce leaves of the speed.</summary>
    const float bounce = 0.6f;

    /// <summary>Length of a coin's longer side in stage units.</summary>
    const float size = 22;

    Vector3 startVelocity;
    Vector3 velocity;
    int bouncesLeft;
    Action? onEnd;

    public DropCoinState state { get; private set; }

    DropCoinBhv view => liveObject.get<DropCoinBhv>()!;

    public DropCoin setGoldLook() => setLook(PlayBhv.StageBhv.GoldIcon, 1);

    public DropCoin setSoulLook() => setLook(PlayBhv.StageBhv.SoulIcon, 2);

    public DropCoin setVelocity(Vector3 velocity)
    {
        startVelocity = velocity;
        return this;
    }

    public DropCoin setBounces(int count)
    {
        bouncesLeft = count;
        return this;
    }

    public void show(Action? onEnd = null)
    {
        activate();
        var animator = view.get<Animator>()!;
        animator.Speed = World.Current.Random.nextFloat(0.8f, 1.3f);
        animator.play("idle");
        this.onEnd = onEnd;
        velocity = startVelocity;
        state = DropCoinState.free_motion;
    }

    public override void finish()
    {
        if (!isShown) return;
        state = DropCoinState.end;
        view.get<Animator>()!.play("idle");
        var ended = onEnd;
        onEnd = null;
        ended?.Invoke();
        base.finish();
    }

    protected internal override void update(float dt)
    {
        if (state is not (DropCoinState.free_motion or DropCoinState.disappear)) return;
        var landed = fall(dt);
        if (state == DropCoinState.free_motion)
        {
            if (!landed || bouncesLeft-- > 0) return;
            state = DropCoinState.disappear;
            view.get<Animator>()!.play("disappear");
        }
        else if (view.get<Animator>() is { StateName: "disappear", NormalizedTime: >= 1 }) finish();
    }

    DropCoin setLook(Sprite? icon, int order)
    {
        var picture = view.Img;
        (picture.Sprite, picture.Order) = (icon, order);
        if (icon != null) picture.LocalScale = new(size * icon.PixelsPerUnit / MathF.Max(icon.Size.X, icon.Size.Y));
        return this;
    }

    /// <summary>True when it touches the ground.</summary>
    bool fall(float dt)
    {
        velocity.Y -= gravity * dt;
        var next = position + velocity * dt;
        var landed = next.Y < 0;
        if (landed)
        {
            next.Y = 0;
            velocity *= new Vector3(bounce, -bounce, 1);
        }
        setPosition(next);
        return landed;
    }
}
