namespace Assets.Lib.text;

/// <summary>Sizes of files and memory: 1536 reads 1.5kb.</summary>
public static class ByteSizeFormat
{
    static readonly string[] units = ["kb", "mb", "gb", "tb"];

    public static string formatBytes(long bytes, int decimals)
    {
        if (bytes < 1024) return bytes + "b";
        var unit = 0;
        while (unit < units.Length - 1 && bytes >> (10 * (unit + 2)) > 0) unit++;
        var rest = bytes >> (10 * unit);               // 1024ths of the unit
        var thousandths = rest / 1024 * 1000 + rest % 1024 * 1000 / 1024;
        return MilliFormat.formatMilli(thousandths, decimals) + units[unit];
    }
}
