using System.Reflection;
using Bench;

switch (args)
{
    case ["pace", .. var rest]: return Bench.pace.PaceRun.run(rest);
    case ["monkey", .. var options]: return MonkeyRun.run(options);
    case ["frames", var save, var minutes]: return LongFrames.run(save, minutes);
    case ["reads", var save]: return TextureReads.run(save);
    case ["sound", var save, var minutes]: return FightSound.run(save, minutes);
    case ["memory", var program, var save, var minutes, var speed]: return ProcessMemory.run(program, save, minutes, speed);
}

// Without a name all benchmarks run, else those whose name contains it: dotnet run -c Release --project bench -- worker
using var world = new World();
var wanted = args.FirstOrDefault() ?? "";
var benchmarks = Assembly.GetExecutingAssembly().GetTypes()
    .Where(type => type.IsSubclassOf(typeof(Benchmark)) && !type.IsAbstract)
    .Select(type => (Benchmark)Activator.CreateInstance(type)!)
    .Where(benchmark => benchmark.Name.Contains(wanted, StringComparison.OrdinalIgnoreCase))
    .OrderBy(benchmark => benchmark.Name, StringComparer.Ordinal)
    .ToList();
foreach (var benchmark in benchmarks) Console.WriteLine(Runner.measure(benchmark));
return benchmarks.Count > 0 ? 0 : 1;
