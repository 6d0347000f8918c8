namespace Engine;

/// <summary>Where a line may end: at spaces, and between Japanese characters except before and after some signs.</summary>
static class LineBreaks
{
    const string neverFirst = "、。，．・：；？！」』）］｝〕〉》】ー〜～々ゝゞヽヾ…‥％"
        + "ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ!%),.:;?]}'\"’”";

    const string neverLast = "「『（［｛〔〈《【([{‘“￥¥$#+-";

    /// <summary>Hiragana that join two kanji to one word, as in 押し返す or 稼ぎ場.</summary>
    const string joints = "いきぎしじちびみりえけげせねべめれ";

    public static bool allowed(int before, int after)
    {
        if (before is ' ' or 0x3000) return after is not (' ' or 0x3000);
        if (!isJapanese(before) && !isJapanese(after) || after == ' ') return false;
        return !(after <= 0xFFFF && neverFirst.Contains((char)after)) && !(before <= 0xFFFF && neverLast.Contains((char)before));
    }

    /// <summary>
    /// Whether a phrase seems to begin at <paramref name="after"/>, where a line may, seen from the two characters before
    /// it. In Japanese that is behind a sign or the object's particle, and where hiragana, which end most phrases, give way to
    /// something else.
    /// </summary>
    public static bool beginsPhrase(int earlier, int before, int after)
    {
        if (before is ' ' or 0x3000 or 'を' || "、。！？」』）".Contains((char)before)) return true;
        if (!isHiragana(before) || isHiragana(after) || before is 'お' or 'ご') return false;
        return !(isKanji(earlier) && isKanji(after) && joints.Contains((char)before));
    }

    /// <summary>Behind "5%" or "(+5%)" the verb begins, unless a particle does.</summary>
    public static bool beginsVerb(int before, int after) => before is '%' or ')' && !isHiragana(after);

    public static bool endsSentence(int code) => code is '.' or '!' or '?' or '。' or '！' or '？';

    static bool isHiragana(int code) => code is >= 0x3041 and <= 0x309F;

    static bool isKanji(int code) => code is >= 0x4E00 and <= 0x9FFF or '々';

    /// <summary>Kana, kanji and full-width signs; Korean breaks at spaces only.</summary>
    public static bool isJapanese(int code) =>
        code is >= 0x3000 and <= 0x30FF or >= 0x31F0 and <= 0x31FF or >= 0x3400 and <= 0x4DBF or >= 0x4E00 and <= 0x9FFF
            or >= 0xF900 and <= 0xFAFF or >= 0xFF00 and <= 0xFF9F or >= 0x20000 and <= 0x3FFFF;
}
