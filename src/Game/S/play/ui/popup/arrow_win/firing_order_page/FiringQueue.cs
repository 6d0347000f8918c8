using Assets.game.arrow;
using Assets.S.play.ui.common.act;

namespace Assets.S.play.ui.popup.arrow_win.firing_order_page;

/// <summary>The archer shoots his arrows one after the other; those that come next wait over his head.</summary>
sealed class FiringQueue : Act
{
    const float archerAt = -10, bowAt = archerAt + 50, bowHeight = 54, speed = 700, shotTime = 0.7f, advanceTime = 0.25f;

    readonly List<ArrowSection> order = [];
    readonly Puppet archer;
    readonly StageSprite shot = new();
    readonly StageSprite[] waiting = [new(), new(), new(), new()];
    int next;

    public FiringQueue()
    {
        addChild(archer = Puppet.hero(archerAt, 0));
        addChild(shot);
        foreach (var arrow in waiting) addChild(arrow);
    }

    protected override float length => 1.2f;

    /// <summary>The first arrow flies next.</summary>
    public void startOver() => next = 0;

    protected override void play(float time, float dt)
    {
        if (isAt(0)) shoot();
        if (isAt(shotTime)) archer.play("idle");
        shot.LocalPosition = new(bowAt + speed * time, bowHeight, 0);
        var come = between(0, advanceTime, time);
        for (var i = 0; i < waiting.Length; i++) waiting[i].LocalPosition = new(30, 180 - 19 * (i + (1 - come) * (1 - come)), 0);
        waiting[^1].Color = Color.White.withAlpha(come);
    }

    void shoot()
    {
        order.Clear();
        foreach (var arrow in ArrowWin.arrows.arrows)
            if (arrow.hasOwnedState) order.Add(arrow);
        if (order.Count == 0) return;
        order.Sort(static (a, b) => a.firingOrder.CompareTo(b.firingOrder));
        archer.play("fire");
        shot.Sprite = picture(next);
        for (var i = 0; i < waiting.Length; i++) waiting[i].Sprite = picture(next + 1 + i);
        next = (next + 1) % order.Count;
    }

    Sprite? picture(int place) => order[place % order.Count].picture;
}
