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
var all = Assembly.GetExecutingAssembly().GetTypes()
    .Where(type => type.IsSubclassOf(typeof(Benchmark)) && !type.IsAbstract)
    .Select(type => (Benchmark)Activator.CreateInstance(type)!)
    .OrderBy(benchmark => benchmark.Name, StringComparer.Ordinal)
    .ToList();
var wanted = all.Where(benchmark => benchmark.Name.Contains(args.FirstOrDefault() ?? "", StringComparison.OrdinalIgnoreCase)).ToList();
foreach (var benchmark in wanted) Console.WriteLine(Runner.measure(benchmark));
if (wanted.Count > 0) return 0;
Console.WriteLine($"No benchmark is called '{args[0]}'. There are these, and pace, monkey, frames, reads, sound and memory, whose classes tell how to call them:");
foreach (var benchmark in all) Console.WriteLine(benchmark.Name);
return 1;
