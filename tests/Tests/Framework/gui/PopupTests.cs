/*
 * Checks how a popup controller stacks windows in layers and hands out their depths. `build` loads
 * a blackout and three windows under one root that carries the controller. `popUpWindow` adds to
 * the current layer, `nextLayer` opens one above it, `prevLayer` goes back, and `reset` forgets
 * them. These calls return the controller, so tests chain them, and their order decides the
 * depths.
 */
using PanelBhv = Assets.Framework.gui.popup.window.panel.Bhv;
using Assets.Framework.gui.popup;

namespace Tests.Framework.gui;

public class PopupTests
{
    /// <summary>
    /// Passes itself as the type argument, so that chained calls come back as `Ctrl`.
    /// </summary>
    sealed class Ctrl(Panel blackout) : CtrlBhv<Ctrl>(blackout);

    sealed class Win : Assets.Framework.gui.popup.window.Bhv;

    static (Ctrl Ctrl, Win A, Win B, Win C) build(TestWorld world)
    {
        Panel blackout;
        Win a = new(), b = new(), c = new();
        var root = new Node { Children = [blackout = new(), new Panel { Components = [a] }, new Panel { Components = [b] }, new Panel { Components = [c] }] };
        var ctrl = root.add(new Ctrl(blackout));
        world.load(root);
        return (ctrl, a, b, c);
    }

    [Fact]
    public void Layers_stack_windows_and_give_them_back_their_depth()
    {
        using var world = new TestWorld();
        var (ctrl, a, b, c) = build(world);
        Assert.False(a.isShown || ctrl.Blackout.Active || ctrl.isWorking);

        ctrl.popUpWindow(a).popUpWindow(b);
        // The blackout takes 2000 and a window 100 more than the last; `CurrentDepth` is the next
        // free place.
        Assert.Equal((2000, 2100, 2200, 2300), (ctrl.Blackout.Depth, a.Depth, b.Depth, ctrl.CurrentDepth));
        ctrl.nextLayer().popUpWindow(a).popUpWindow(c).popUpWindow(c);
        // `a` is lifted into the new layer. Opening `c` a second time leaves it at 2500 but uses
        // up another 100, hence 2700.
        Assert.Equal((2300, 2400, 2500, 2700), (ctrl.Blackout.Depth, a.Depth, c.Depth, ctrl.CurrentDepth));

        ctrl.prevLayer();
        Assert.Equal((2000, 2100, 2300), (ctrl.Blackout.Depth, a.Depth, ctrl.CurrentDepth));
        // `a` stays open because the lower layer holds it too, while `c` belonged to the upper one
        // alone.
        Assert.True(a.isShown && b.isShown && !c.isShown && ctrl.isWorking);
        ctrl.prevLayer();
        Assert.False(a.isShown || b.isShown || ctrl.Blackout.Active || ctrl.isWorking);
        Assert.Equal(2000, ctrl.CurrentDepth);
    }

    [Fact]
    public void Forgetting_the_layers_can_leave_the_windows_open()
    {
        using var world = new TestWorld();
        var (ctrl, a, b, _) = build(world);
        // `false` leaves the windows open but starts the depths afresh, so `b` gets 2100 again.
        ctrl.popUpWindow(a).reset(false);
        Assert.True(a.isShown && ctrl.isWorking);
        ctrl.popUpWindow(b);
        Assert.Equal((2000, 2100), (ctrl.Blackout.Depth, b.Depth));
        ctrl.nextLayer().nextLayer().prevLayer();
        // Here the controller returns to a layer without windows, which puts the blackout below
        // zero.
        Assert.Equal((-100, 100), (ctrl.Blackout.Depth, ctrl.CurrentDepth));
    }

    [Fact]
    public void A_window_that_hides_may_open_the_next_or_close_all()
    {
        using var world = new TestWorld();
        var (ctrl, a, b, c) = build(world);
        // The braces drop the returned controller and make this an `Action`, as the event needs.
        // The variable allows the same handler to be removed later.
        var next = () => { ctrl.popUpWindow(c); };
        ctrl.popUpWindow(a).nextLayer().popUpWindow(b);
        b.eventHide += next;
        // Hiding `b` runs the handler in the middle of this call, and `c` must join the layer
        // below, beside `a`.
        ctrl.prevLayer();
        Assert.True(a.isShown && !b.isShown && c.isShown);
        Assert.Equal(2000, ctrl.Blackout.Depth);
        Assert.Equal(c.Depth + 100, ctrl.CurrentDepth);

        b.eventHide -= next;
        b.eventHide += () => ctrl.reset(true);
        // This time the handler closes everything while `prevLayer` is still at work, which must
        // not bring `a` back.
        ctrl.nextLayer().popUpWindow(b).prevLayer();
        Assert.False(a.isShown || b.isShown || c.isShown || ctrl.isWorking);
    }

    [Fact]
    public void Panels_inside_a_window_keep_their_distance()
    {
        using var world = new TestWorld();
        Panel inner, free;
        var win = new Win();
        var window = new Panel { Components = [win], Children = [new Node { Active = false, Children = [inner = new() { Components = [new PanelBhv { Depth = 7 }] }] }] };
        world.load(new Node { Children = [window, free = new() { Components = [new PanelBhv { Depth = 3 }] }] });
        win.Depth = 500;
        free.get<PanelBhv>()!.updateDepth();
        // The inner panel adds its 7 to the window's 500, even below an inactive node; the free
        // one has no window above and keeps 3.
        Assert.Equal((507, 3), (inner.Depth, free.Depth));
    }
}
