using System.Security.Cryptography;

namespace Assets.Lib.file;

/// <summary>
/// One encrypted stream at a time, over a file of the storage folder or in memory. Close the reader or writer
/// first, then this.
/// </summary>
public sealed class CryptoFile : IDisposable
{
    const int iterations = 97;

    Stream? fileStream;
    MemoryStream? memoryStream;
    CryptoStream? cryptoStream;

    public bool isBusy => fileStream != null || memoryStream != null || cryptoStream != null;

    /// <summary>None when busy or when there is no such file.</summary>
    public BinaryReader? openReader(string name)
    {
        if (isBusy || !StorageFiles.exists(name)) return null;
        fileStream = StorageFiles.openFile(name);
        return reader(fileStream);
    }

    /// <summary>None when busy or without bytes.</summary>
    public BinaryReader? openReader(byte[]? bytes)
    {
        if (isBusy || bytes == null) return null;
        memoryStream = new(bytes, writable: false);
        return reader(memoryStream);
    }

    /// <summary>Creates or replaces the file; none when busy.</summary>
    public BinaryWriter? openWriter(string name)
    {
        if (isBusy) return null;
        fileStream = StorageFiles.createFile(name);
        return writer(fileStream);
    }

    /// <summary>Writes into memory, for <see cref="getBytes"/>; none when busy.</summary>
    public BinaryWriter? openWriter()
    {
        if (isBusy) return null;
        memoryStream = new();
        return writer(memoryStream);
    }

    /// <summary>Plain text, not encrypted; none when busy.</summary>
    public StreamWriter? openTextWriter(string name)
    {
        if (isBusy) return null;
        fileStream = StorageFiles.createFile(name);
        return new(fileStream);
    }

    /// <summary>A copy of what was written into memory. Whole only after the writer was closed.</summary>
    public byte[]? getBytes() => memoryStream?.ToArray();

    public long getLength() => getBytes()?.LongLength ?? 0;

    public void close()
    {
        var (crypto, memory, file) = (cryptoStream, memoryStream, fileStream);
        (cryptoStream, memoryStream, fileStream) = (null, null, null);
        try { crypto?.Dispose(); }        // may fail: it writes the last block
        finally
        {
            memory?.Dispose();
            file?.Dispose();
        }
    }

    public void Dispose() => close();

    BinaryReader reader(Stream stream)
    {
        using var cipher = Settings.Inst.saves.makeCipher(iterations);
        cryptoStream = new(stream, cipher.CreateDecryptor(), CryptoStreamMode.Read);
        return new(cryptoStream);
    }

    BinaryWriter writer(Stream stream)
    {
        using var cipher = Settings.Inst.saves.makeCipher(iterations);
        cryptoStream = new(stream, cipher.CreateEncryptor(), CryptoStreamMode.Write);
        return new(cryptoStream);
    }
}
