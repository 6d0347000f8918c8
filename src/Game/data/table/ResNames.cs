namespace Assets.data.table;

/// <summary>
/// Fixed strings of the table d210, by role. A path is made of them and of a row's name, without a separator:
/// <c>ResNames.skillIcons + row.name + ResNames.iconEnd</c>.
/// </summary>
public static class ResNames
{
    // Scenes and services.
    public static string loadUserScene => text(1460922762);
    public static string titleMusic => text(1852440936);

    /// <summary>What the confirmation in development builds says.</summary>
    public static string developmentNotice => text(424254600);

    public static string gameServer => text(330445963);

    /// <summary>Empty when there is no second server.</summary>
    public static string secondServer => text(364845100);

    public static string reportServer => text(255067676);
    public static string missingText => text(1391087430);
    public static string interfaceSounds => text(787664844);

    // Keys of values in query results.
    public static string attendanceReward => text(1464972934);
    public static string rewardGem => text(704398212);
    public static string rewardSoul => text(1340413513);
    public static string amount => text(244847185);
    public static string increasedAp => text(338406592);

    // Icons: prefix, name of the row, and iconEnd where there is one.
    public static string iconEnd => text(930914971);
    public static string skillIcons => text(442132692);
    public static string relicIcons => text(650929169);
    public static string spellIcons => text(2014739779);
    public static string archeryIcons => text(982103208);
    public static string buffIcons => text(879470615);
    public static string equipmentIcons => text(1748158451);
    public static string arrowIcons => text(1829085624);
    public static string arrowIconEnd => text(656004508);

    /// <summary>Without an end.</summary>
    public static string bowIcons => text(28216116);

    /// <summary>Without an end.</summary>
    public static string shopImages => text(1653965920);

    // Pictures of skins and companions.
    public static string skinImages => text(2040094048);
    public static string companionImages => text(1137206541);

    /// <summary>Ends the paths of <see cref="skinImages"/> and <see cref="companionImages"/>.</summary>
    public static string imageEnd => text(371629595);

    public static string companionModels => text(246996927);
    public static string monsters => text(931070156);

    // Icons of quests and of what was unlocked: the folder, then one of the names.
    public static string questIcons => text(222533117);
    public static string skinIcon => text(1066882156);
    public static string companionIcon => text(1612061164);
    public static string dungeonIcon => text(200210569);
    public static string enchantQuestIcon => text(1074933226);
    public static string arrowQuestIcon => text(884592083);
    public static string bowQuestIcon => text(1207676808);
    public static string energyBallQuestIcon => text(1567190377);
    public static string townQuestIcon => text(771835231);
    public static string killQuestIcon => text(1015593008);
    public static string reincarnationQuestIcon => text(1677888660);
    public static string stageQuestIcon => text(2086608596);

    // Templates of the projectiles' paths: {n} is the projectile's name, {p} the word "pjt".
    public static string arrowProjectile => text(1414680050);
    public static string monsterSpellProjectile => text(191163721);
    public static string heroSpellProjectile => text(465782232);
    public static string companionSkillProjectile => text(1751538790);

    // The stage.
    public static string energyBall => text(1787300603);
    public static string bossSymbol => text(1363365216);
    public static string soulSymbol => text(195257718);
    public static string curseIcon => text(1371634272);

    /// <summary>Empty when no row has this number.</summary>
    public static string text(int id) => GameTableRegistry.Inst.d210.getText(id) ?? "";
}
