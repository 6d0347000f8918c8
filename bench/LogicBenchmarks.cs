using Assets.Lib.jobs;
using Assets.Lib.observable;
using Assets.Lib.statemch;
using Assets.Lib.tool;

namespace Bench;

/// <summary>A stat like the hero's attack: one of its 50 modifiers changes, the whole chain follows.</summary>
sealed class StatChain : Benchmark
{
    readonly ReactValue<int> value = new MaskedObservableInt().setGetter(() => 100);
    readonly ValueModifier<int> changing = new();
    int bonus;
    long sum;

    public StatChain()
    {
        value.addModifier(changing.withMain(v => v + bonus));
        for (var i = 1; i < 50; i++) value.addModifier(v => v + 1);
    }

    public override string Name => "stat: 50 modifiers recomputed";

    public override void run()
    {
        bonus ^= 1;
        changing.recompute();
        sum += value.get(false);
    }
}

sealed class StateStep : Benchmark
{
    readonly StateMachine machine = new();

    public StateStep()
    {
        machine.addState<Walking>(1);
        machine.change(1);
    }

    public override string Name => "state machine: step";

    public override void run() => machine.fixedUpdate(GameTime.FixedStep);

    sealed class Walking : State
    {
        float way;

        public Walking() => beginBuild().addTrigger(1, () => { }).addTrigger(2, () => { }).endBuild();

        protected override void onFixedUpdate(float dt) => way += dt;
    }
}

sealed class StateChange : Benchmark
{
    readonly StateMachine machine = new();

    public StateChange()
    {
        machine.addState<Idle>(1);
        machine.addState<Idle>(2);
    }

    public override string Name => "state machine: change";

    public override void run() => machine.change(machine.isCurrent(1) ? 2 : 1);

    sealed class Idle : State;
}

sealed class WorkerStep : Benchmark
{
    readonly Worker worker = new();

    public WorkerStep()
    {
        for (var i = 0; i < 30; i++) worker.startJob(new Counting());
    }

    public override string Name => "worker: step with 30 jobs";

    public override void run() => worker.update(GameTime.FixedStep);

    sealed class Counting : Job
    {
        float time;

        protected override void onUpdate(float dt)
        {
            base.onUpdate(dt);
            time += dt;
        }
    }
}

sealed class TickerStep : Benchmark
{
    readonly Ticker ticker = new(0.1f);
    int ticks;

    public TickerStep() => ticker.ticked += () => ticks++;

    public override string Name => "ticker: step";

    public override void run() => ticker.update(GameTime.FixedStep);
}
