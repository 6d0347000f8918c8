using Assets.Lib.file;

namespace Tests.data.user;

/// <summary>
/// Real files whose changes fail at a chosen moment: before, after or in the middle of one of them. A kill lets
/// everything after it fail as well.
/// </summary>
sealed class FailingStore(RandomSource random) : FileStore
{
    int changesLeft = int.MaxValue;
    bool isKill;

    public void failAfter(int changes, bool kill) => (changesLeft, isKill) = (changes, kill);

    public override Stream create(string path)
    {
        change(() => File.WriteAllBytes(path, []));
        return new Output(this, path);
    }

    public override void delete(string path) => change(() => base.delete(path));

    public override void move(string from, string to) => change(() => base.move(from, to));

    public override void copy(string from, string to) =>
        change(() => base.copy(from, to), () => write(to, File.ReadAllBytes(from)));

    public override void replace(string from, string to, string? backup) =>
        change(() => base.replace(from, to, backup), () => { if (backup != null) File.Delete(backup); });

    void change(Action whole, Action? half = null)
    {
        if (changesLeft-- > 0)
        {
            whole();
            return;
        }
        var died = changesLeft < -1;
        if (!isKill) changesLeft = int.MaxValue;
        if (!died)
            switch (random.next(3))
            {
                case 0: whole(); break;
                case 1: half?.Invoke(); break;
            }
        throw new IOException("The disk fails.");
    }

    /// <summary>Only the beginning arrives.</summary>
    void write(string path, ReadOnlySpan<byte> bytes)
    {
        using var file = new FileStream(path, FileMode.Append);
        file.Write(bytes[..random.next(bytes.Length / 2)]);
    }

    sealed class Output(FailingStore store, string path) : MemoryStream
    {
        public override void Write(byte[] buffer, int offset, int count)
        {
            var bytes = buffer.AsSpan(offset, count).ToArray();
            store.change(() => append(bytes), () => store.write(path, bytes));
        }

        void append(byte[] bytes)
        {
            using (var file = new FileStream(path, FileMode.Append)) file.Write(bytes);
            File.SetLastWriteTimeUtc(path, new(World.Current.Clock.Local()));
        }
    }
}
