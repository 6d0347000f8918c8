using System.Globalization;
using System.Reflection;
using Bench;

if (args is ["pace", .. var rest])
{
    Pace.run(rest is [var minutes, ..] ? float.Parse(minutes, CultureInfo.InvariantCulture) : 15, rest is [_, var seed] ? ulong.Parse(seed, CultureInfo.InvariantCulture) : 1);
    return 0;
}

// Without a name all benchmarks run, else those whose name contains it: dotnet run -c Release --project bench -- worker
if (args is ["monkey", .. var options]) return MonkeyRun.run(options);
if (args is ["frames", var save, var length]) return LongFrames.run(save, length);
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
