using Assets.data.user;
using Assets.Framework.user;
using Assets.Lib.core;
using Assets.Lib.file;

namespace Bench;

/// <summary>What saving and loading a long game costs: 400 sections with 3,200 values, encrypted.</summary>
abstract class SaveBenchmark : Benchmark
{
    protected SaveBenchmark()
    {
        player = new Player();
        save();
    }

    protected Player player { get; }

    protected byte[] bytes { get; private set; } = [];

    protected void save()
    {
        using var file = new CryptoFile();
        using (var writer = file.openWriter()!) player.save(writer);
        bytes = file.getBytes()!;
    }

    protected sealed class Player : UserDataRoot
    {
        public Player()
        {
            for (var i = 0; i < 20; i++)
            {
                var group = own(i + 1, new Section());
                for (var k = 0; k < 19; k++) group.own(k + 1, new Section());
            }
            build();
            start();
        }

        public override uint dataVersion => 3001;
    }

    sealed class Section : UserDataNode
    {
        public Section() => createData<Values>();
    }

    sealed class Values : Data
    {
        public Values()
        {
            for (var key = 1; key <= 5; key++) declareInt(key, key);
            declareBigInt(6, BigInt.parse("123456789012345678901234567890"));
            declareString(7, "a name");
            declareTimeWait(8);
        }
    }
}

sealed class Saving : SaveBenchmark
{
    public override string Name => "save: write 400 sections";

    public override void run() => save();
}

sealed class Loading : SaveBenchmark
{
    public override string Name => "save: read 400 sections";

    public override void run()
    {
        using var file = new CryptoFile();
        using var reader = file.openReader(bytes)!;
        player.load(reader);
    }
}
