/*
 * Covers three basics: singletons that belong to the current world, objects that follow their
 * owner, and the seeded random numbers. Each test enters its own TestWorld first, since Inst looks
 * in whichever world is current.
 */
namespace Tests.Lib.core;

public class BaseTests
{
    [Fact]
    public void A_singleton_lives_in_its_world()
    {
        using var first = new TestWorld();
        // Asking for exists doesn't create the service; the first use of Inst does.
        Assert.False(Service.exists);
        var service = Service.Inst;
        Assert.Same(service, Service.Inst);
        var replacing = new Service();
        Assert.Same(replacing, Service.Inst);

        using (new TestWorld()) Assert.False(Service.exists);
        // The inner world had become the current one, so the first must be entered again.
        first.World.enter();
        Assert.Same(replacing, Service.Inst);
    }

    [Fact]
    public void An_owned_object_hears_of_every_owner_and_loses_a_destroyed_one()
    {
        using var world = new TestWorld();
        var owner = world.load(new Node());
        var owned = new Owned(owner);
        // Setting the same owner again is still reported.
        owned.setOwner(owner);
        Assert.Equal([(null, owner), (owner, owner)], owned.Heard);

        owner.destroy();
        Assert.Null(owned.owner);
        owned.setOwner(null);
        Assert.Equal((null, null), owned.Heard[^1]);
    }

    [Fact]
    public void Random_numbers_stay_in_range_and_repeat_for_a_seed()
    {
        using var world = new TestWorld();
        Rand.seed(5);
        var drawn = draw();
        Assert.All(drawn, n => Assert.InRange(n, -3, 3));
        // The upper bound is excluded: -3 to 4 gives seven values.
        Assert.Equal(7, drawn.Distinct().Count());
        Rand.seed(5);
        Assert.Equal(drawn, draw());
        // An empty or reversed range returns its lower bound.
        Assert.Equal((0, 9, 9), (Rand.rangeLong(0, 1), Rand.rangeLong(9, 9), Rand.next(9, 2)));

        static long[] draw() => [.. Enumerable.Range(0, 200).Select(_ => Rand.rangeLong(-3, 4))];
    }

    sealed class Service : Singleton<Service>;

    sealed class Owned(Node owner) : OwnedObj<Node>(owner)
    {
        /// <summary>
        /// Field initialisers run before the base constructor, so the list exists when that
        /// constructor reports the first owner.
        /// </summary>
        public readonly List<(Node?, Node?)> Heard = [];

        protected override void onOwnerChanged(Node? oldOwner, Node? newOwner) => Heard.Add((oldOwner, newOwner));
    }
}
