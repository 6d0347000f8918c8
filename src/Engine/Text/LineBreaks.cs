namespace Engine;

/// <summary>Where a line may end: at spaces, and between Japanese characters except before and after some signs.</summary>
static class LineBreaks
{
    const string neverFirst = "、。，．・：；？！」』）］｝〕〉》】ー〜～々ゝゞヽヾ…‥％"
        + "ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ!%),.:;?]}'\"’”";

    const string neverLast = "「『（［｛〔〈《【([{‘“￥¥$#+-";

    public static bool allowed(int before, int after)
    {
        if (before is ' ' or 0x3000) return after is not (' ' or 0x3000);
        if (!isJapanese(before) && !isJapanese(after) || after == ' ') return false;
        return !(after <= 0xFFFF && neverFirst.Contains((char)after)) && !(before <= 0xFFFF && neverLast.Contains((char)before));
    }

    /// <summary>Kana, kanji and full-width signs; Korean breaks at spaces only.</summary>
    public static bool isJapanese(int code) =>
        code is >= 0x3000 and <= 0x30FF or >= 0x31F0 and <= 0x31FF or >= 0x3400 and <= 0x4DBF or >= 0x4E00 and <= 0x9FFF
            or >= 0xF900 and <= 0xFAFF or >= 0xFF00 and <= 0xFF9F or >= 0x20000 and <= 0x3FFFF;
}
