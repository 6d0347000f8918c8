namespace Tests.S.play.stage.fx;

public sealed class ParticleLayoutTests : IDisposable
{
    static readonly PackedContent content = PackedContent.beside();

    readonly TestWorld world = new();

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData("hit/FireBall_Explosion", true)]
    [InlineData("hit/Slash", true)]
    [InlineData("fall", true)]
    [InlineData("companion_skill/Priest_Healing", true)]
    [InlineData("companion_skill/Transfusion_Explosion", true)]
    [InlineData("companion/priest/Priest_magic_castinng", true)]
    [InlineData("status_effect/Priest_Curse", false)]
    public void Skills_find_their_showers_with_all_pictures(string name, bool ends)
    {
        world.World.Resources.Content = content;
        var effect = world.load(world.World.Resources.template("play/particle_fx/" + name)!());
        var showers = new List<ParticleView>();
        effect.findAll(showers);
        Assert.All(showers.SelectMany(shower => shower.Emitter.Sprites), path => Assert.NotNull(content.sprite(path)));
        foreach (var shower in showers) shower.play();
        world.step(10);
        Assert.All(showers, shower => Assert.True(shower.Count > 0));
        world.step(150);
        Assert.All(showers, shower => Assert.Equal(!ends, shower.IsPlaying));
    }
}
