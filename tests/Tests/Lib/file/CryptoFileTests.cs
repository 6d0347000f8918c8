/*
 * Checks that encrypted files keep their size, bytes and content when written and read back, and
 * that StorageFiles handles files by name. A CryptoFile holds one open file at a time: a test
 * opens a writer, disposes it so that the last block is written, takes the bytes, and then closes
 * the file or opens a reader. xUnit builds a new instance of the class for each test, so the world
 * made with it is fresh every time.
 */
using Assets.Lib.file;

namespace Tests.Lib.file;

public class CryptoFileTests : IDisposable
{
    readonly TestWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_stream_is_filled_with_zeros_to_whole_blocks()
    {
        // 17 bytes need two blocks of 16, so 32 come out and 15 of them are filling.
        var text = "seventeen letters"u8.ToArray();
        using var file = new CryptoFile();
        using (var writer = file.openWriter()!) writer.Write(text);
        var bytes = file.getBytes()!;
        Assert.Equal(32, bytes.Length);
        // The file counts as open until close, even though its writer is gone, so a second
        // openWriter gives null.
        Assert.Null(file.openWriter("busy"));
        file.close();
        Assert.Null(file.getBytes());

        using var reader = file.openReader(bytes)!;
        // The filling is not cut off on reading: asking for 100 bytes gives 17 letters and 15
        // zeros, so content must carry its own length.
        Assert.Equal([.. text, .. new byte[15]], reader.ReadBytes(100));
    }

    /// <summary>Files of players must open for ever, so the cipher may never change.</summary>
    [Fact]
    public void The_cipher_keeps_its_bytes()
    {
        Settings.Inst = new()
        {
            saves = new() { password = "0123456789", salt = "abcdefghijklm" },
            tables = new() { password = "", salt = "" },
        };
        using var file = new CryptoFile();
        // A string goes out with a length byte before its 6 letters, 7 bytes in all, which fill
        // one block of 16, or 32 hex digits.
        using (var writer = file.openWriter()!) writer.Write("Ashbow");
        Assert.Equal("9FC0168F00369EFAA10F079974AE8B13", Convert.ToHexString(file.getBytes()!));
    }

    [Fact]
    public void Files_are_found_by_name()
    {
        using var file = new CryptoFile();
        Assert.Null(file.openReader("missing"));
        Assert.False(file.isBusy);
        Assert.Equal(0, StorageFiles.fileSize("missing"));
        StorageFiles.deleteFile("missing", true);

        using (var writer = file.openWriter("a")!) writer.Write(7L);
        file.close();
        StorageFiles.copyFile("a", "b");
        Assert.Throws<IOException>(() => StorageFiles.copyFile("a", "b"));
        Assert.Throws<IOException>(() => StorageFiles.moveFile("a", "b"));
        // Set after the copy was made, so b stays writable and can still be moved to the freed
        // name.
        StorageFiles.fileInfo("a").IsReadOnly = true;
        StorageFiles.deleteFile("a", clearReadOnly: true);
        StorageFiles.moveFile("b", "a");
        using (var reader = file.openReader("a")!) Assert.Equal(7L, reader.ReadInt64());
        StorageFiles.writeAllBytes([1, 2], "a");
        Assert.Equal([1, 2], StorageFiles.readAllBytes("a"));
    }

    [Fact]
    public void The_shipped_settings_have_keys_for_saves_and_tables()
    {
        Assert.Equal((10, 13), (Settings.Inst.saves.password.Length, Settings.Inst.saves.salt.Length));
        Assert.Equal((10, 13), (Settings.Inst.tables.password.Length, Settings.Inst.tables.salt.Length));
    }
}
