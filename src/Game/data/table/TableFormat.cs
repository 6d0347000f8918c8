using System.Security.Cryptography;
using Assets.Lib.file;

namespace Assets.data.table;

/// <summary>
/// What the reader and the packer of tables agree on. A packed table is one cipher text without a header: the number
/// of rows, the rows, and 32 check values. Integers are little-endian.
/// </summary>
static class TableFormat
{
    const int cipherRounds = 101;

    /// <summary>Ends a row, since no column has this number.</summary>
    public const int endOfRow = 0;

    public const int checkValues = 32;

    /// <summary>Differs from its neighbours, so that a reader who is out of step notices.</summary>
    public static int checkValue(int position) => unchecked((position + 1) * 0x2545F491);

    public static Aes makeCipher() => Settings.Inst.tables.makeCipher(cipherRounds);
}
