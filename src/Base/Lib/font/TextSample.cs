/*
 * Builds three separate node trees, each from a method marked with a template name. Two share one
 * page of widget labels, which differs only in the font put first beforehand; the third sets texts
 * directly on stage nodes, with rotation, scale and transparency. The page has a left column,
 * computed from the sample lines and sizes, and a right column of single cases at fixed positions.
 */
namespace Assets.Lib.font;

/// <summary>One line of each language in the usual sizes, with every effect, to look at after a change of fonts or drawing.</summary>
static class TextSample
{
    /// <summary>
    /// Each line mixes Latin letters and digits with colour tags, so font and colour both change
    /// within a line.
    /// </summary>
    static readonly string[] lines =
    [
        "Bomb arrow Lv 164 hits for [ffff00]65600%[-][00ffff](+2000%)[-] AVATAR Ty 12,840a",
        "폭탄 화살 Lv 164 [ffff00]2초[-] 동안 불타며 [00ff00]환생하기[-] 12,840a",
        "爆弾の矢 Lv 164 毎秒[ffff00]13120%[-][00ffff](+400%)[-]の[ff0000]魔法[-]鋼",
    ];

    static readonly float[] sizes = [10, 15, 22, 40];

    /// <summary>The same in the font of the Japanese interface.</summary>
    [Template("show/text_jp")]
    static Node buildJapanese()
    {
        // This changes the current world's fonts, not just this tree, and stays in force after the
        // method returns.
        World.Current.Fonts.First = Fonts.JapanesePath;
        return build();
    }

    [Template("show/text")]
    static Node build()
    {
        var root = new Widget();
        var y = 12f;
        foreach (var size in sizes)
            foreach (var line in lines)
            {
                // Only size 10 gets Bold; 15, 22 and 40 get Heavy.
                root.addChild(new Label { Box = new(16, y, 560, 0), Text = line, Size = size, Style = size > 12 ? FontStyle.Heavy : FontStyle.Bold, Height = size * 1.2f });
                // The step exceeds the line height of 1.2 sizes, so rows keep a gap: at size 40,
                // 50 against 48. Three rows of size 10 move y from 12 to 49.5.
                y += size * 1.25f;
            }
        // The right column starts at 590, clear of the left one, which ends at 16 + 560 = 576.
        // This text has no spaces, so a line break must fall between characters.
        root.addChild(new Label { Box = new(590, 12, 194, 0), Text = "弓の攻撃力の[ffff00]65600%[-][00ffff](+2000%)[-]で命中し、爆発する。周りの敵は[ffff00]2秒[-]間燃えて毎秒[ffff00]13120%[-]のダメージを受ける。", LineSpacing = 3 });
        root.addChild(new Label { Box = new(590, 130, 194, 0), Text = "Hits for [ffff00]65600%[-] of the bow's attack and bursts. [c8c8c8]Monsters around catch fire.[-]", Align = TextAlign.Center });
        root.addChild(new Label { Box = new(590, 200, 194, 30), Text = "Outline 1,265a", Size = 24, Style = FontStyle.Heavy, Outline = new(Color.hex("2B2230")), Align = TextAlign.Center });
        root.addChild(new Label { Box = new(590, 240, 194, 30), Text = "Shadow 矢 활", Size = 24, Style = FontStyle.Heavy, Shadow = new(Color.hex("00000090"), new(1, -2), 0.1f), Align = TextAlign.Right });
        root.addChild(new Label { Box = new(590, 280, 120, 20), Text = "Much too long for a small box", Size = 15 });
        return root;
    }

    /// <summary>Texts on the stage turn and grow with their objects.</summary>
    [Template("show/text_stage")]
    static Node buildStage() => new("texts")
    {
        Children =
        [
            new StageText { Text = "1,265a", Size = 30, Style = FontStyle.Heavy, Outline = new(Color.hex("2B2230")), LocalPosition = new(-200, 0, 0), Angle = 20 },
            new StageText { Text = "+12 [00ffff]활[-]", Size = 15, LocalScale = new(3, 3), Alpha = 0.5f },
            new StageText { Text = "毒\n[ff0000]5 s[-]", Size = 30, LocalPosition = new(200, 0, 0), Pivot = new(0, 1), Shadow = new(Color.Black) },
        ],
    };
}
