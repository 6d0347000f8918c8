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
        new("steel", () => new Steel(), "hit/normal", SoundId.Hit, Ready: 5),
        new("bomb", () => new Bomb(), "hit/explosion", SoundId.HitBomb, Leaves: BombBurns.Template),
        new("big", () => new Big(), "hit/heavy", SoundId.HitBig),
        new("energy", () => new Energy(), "hit/energy", SoundId.HitEnergy, Ready: 5),
        new("ice", () => new Ice(), "hit/ice", SoundId.HitIce),
        new("light", () => new Light(), "hit/light", SoundId.HitLight),
        new("poison", () => new Poison(), "hit/poison", SoundId.HitPoison),
        new("sharp", () => new Sharp(), "hit/sharp", SoundId.HitSharp),
        new("seed", () => new Seed(), "hit/seed", SoundId.HitSeed),
        new("lightning", () => new Lightning(), "hit/lightning", SoundId.HitLightning),
        new("lava", () => new Lava(), "hit/lava", SoundId.HitLava),
    ];

    /// <summary>All pictures of hits that the hero's arrows may show.</summary>
    public static readonly IReadOnlyList<string> HitEffects = [.. All.Select(look => look.Burst), Seed.Flower, PjtBhv.Blocked];

    public static ArrowLook? find(string name) => All.FirstOrDefault(look => look.Name == name);
}
