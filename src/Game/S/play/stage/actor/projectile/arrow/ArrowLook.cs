using Assets.S.play.stage.actor.projectile.arrow.bhv;

namespace Assets.S.play.stage.actor.projectile.arrow;

/// <summary>What the stage knows of a kind of arrow.</summary>
/// <param name="Name">Also that of its row, and of its picture: "props/arrow_NAME".</param>
/// <param name="Burst">Shown where it hits.</param>
/// <param name="Sound">Heard when it hits.</param>
/// <param name="Ready">So many are made before the first shot.</param>
/// <param name="Leaves">What it leaves on the stage, by the name of its template.</param>
public sealed record ArrowLook(string Name, Func<ArrowBhv> Create, string Burst, int Sound, int Ready = 4, string? Leaves = null)
{
    public static readonly IReadOnlyList<ArrowLook> All =
    [
        new(nameof(steel), () => new steel(), "hit/normal", SoundId.Hit, Ready: 5),
        new(nameof(bomb), () => new bomb(), "hit/explosion", SoundId.HitBomb, Leaves: bomb_burns.Template),
        new(nameof(big), () => new big(), "hit/heavy", SoundId.HitBig),
        new(nameof(energy), () => new energy(), "hit/energy", SoundId.HitEnergy, Ready: 5),
        new(nameof(ice), () => new ice(), "hit/ice", SoundId.HitIce),
        new(nameof(light), () => new light(), "hit/light", SoundId.HitLight),
        new(nameof(poison), () => new poison(), "hit/poison", SoundId.HitPoison),
        new(nameof(sharp), () => new sharp(), "hit/sharp", SoundId.HitSharp),
        new(nameof(seed), () => new seed(), "hit/seed", SoundId.HitSeed),
        new(nameof(lightning), () => new lightning(), "hit/lightning", SoundId.HitLightning),
        new(nameof(lava), () => new lava(), "hit/lava", SoundId.HitLava),
    ];

    /// <summary>All pictures of hits that the hero's arrows may show.</summary>
    public static readonly IReadOnlyList<string> HitEffects = [.. All.Select(look => look.Burst), seed.Flower, PjtBhv.Blocked];

    public static ArrowLook? find(string name) => All.FirstOrDefault(look => look.Name == name);
}
