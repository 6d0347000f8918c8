using Assets.Framework.res;
using Assets.game.hero;
using Assets.game.tables;
using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.actor.unit.hero;
using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.actor.unit.monster.defense;
using Assets.S.play.stage.actor.unit.monster.normal;
using Tests.S.play.stage.actor.unit.hero;
using Layout = Assets.S.play.stage.actor.unit.monster.Layout;

namespace Tests.S.play.stage.actor.unit.monster;

/// <summary>Monsters before the real hero, who only stands there. The test moves them itself, a step at a time.</summary>
sealed class MonsterStage : IDisposable
{
    public const int Goblin = 10001;

    readonly HeroStage stage = new();
    readonly List<MonsterObj> monsters = [];

    public HeroLogic Hero => stage.Hero;

    public HeroStats Stats => Hero.section.statsView;

    public BigInt Gold => stage.User.wallet.getGold();

    /// <summary>On a field that is 800 wide.</summary>
    public NormalMonsterObj normal(int id = Goblin, long level = 1, MonsterGrade grade = MonsterGrade.normal) =>
        run(new NormalMonsterObj(), Layout.normal, id, level, grade);

    public DefenseMonsterObj walker(int id = Goblin, long level = 1, MonsterGrade grade = MonsterGrade.normal) =>
        run(new DefenseMonsterObj(), Layout.defense, id, level, grade);

    /// <summary>Scenes catch up only so many steps a frame, so each is a frame.</summary>
    public void step(int count = 1)
    {
        for (var i = 0; i < count; i++)
        {
            foreach (var monster in monsters) monster.update(GameTime.FixedStep);
            stage.step();
        }
    }

    public void seconds(float time) => step((int)MathF.Ceiling(time / GameTime.FixedStep));

    public bool hit(UnitObj target, BigInt damage, Func<DamageInfo, DamageInfo>? with = null)
    {
        var info = new DamageInfo().setBaseDamage(damage);
        return Hero.dealDamage(target, with?.Invoke(info) ?? info);
    }

    public void Dispose() => stage.Dispose();

    T run<T>(T monster, Func<Node> template, int id, long level, MonsterGrade grade) where T : MonsterObj
    {
        monster.setRecyclable(true);
        monster.toEmpty();
        monster.build(template);
        prepare(monster, id, level, grade);
        Assert.True(monster.toRun());
        monsters.Add(monster);
        return monster;
    }

    public static void prepare(MonsterObj monster, int id, long level, MonsterGrade grade)
    {
        var row = new MonsterRowHandle(id);
        Assert.True(monster.build(row, NamedResCache<MonsterSprDefine>.get(row.modelName!)));
        Assert.True(monster.setup(grade, level));
        monster.setPosition(600, 0, 0);
    }
}
