using System.Security.Cryptography;
using System.Text;

namespace Assets.Lib.file;

/// <summary>Password and salt of a cipher. Keeps curious players out of the files; it guards no secrets.</summary>
public sealed class CipherKey
{
    const int keyBytes = 32;
    const int blockBytes = 16;

    public required string password { get; init; }

    public required string salt { get; init; }

    /// <summary>
    /// AES with a 256-bit key and chained blocks. Zeros fill the last block and stay there when decrypting, so
    /// a reader must know where its data ends.
    /// </summary>
    public Aes makeCipher(int iterations)
    {
        var derived = Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(password), Encoding.UTF8.GetBytes(salt),
            iterations, HashAlgorithmName.SHA1, keyBytes + blockBytes);
        var cipher = Aes.Create();
        cipher.Mode = CipherMode.CBC;
        cipher.Padding = PaddingMode.Zeros;
        cipher.Key = derived[..keyBytes];
        cipher.IV = derived[keyBytes..];
        return cipher;
    }
}
