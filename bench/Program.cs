using System.Globalization;
using System.Reflection;
using Vantrel;
using Vantrel.Bench;

// Every class here with "static IEnumerable<(string name, double value, string unit)> Run()" is a benchmark. Words on
// the command line choose those whose class name holds one of them.
Log.Written += static (_, text) => Console.Error.WriteLine(text);
if (args is [TapsBenchmark.OneSeed, var seed, var moves]) return TapsBenchmark.Play(int.Parse(seed), int.Parse(moves));
if (args is [MemoryBenchmark.Option]) return MemoryBenchmark.PlayRounds();
if (args is [PictureStrip.Option, var file]) return PictureStrip.Write(file);
foreach (var type in typeof(Program).Assembly.GetTypes().OrderBy(static type => type.Name))
{
    if (args.Length > 0 && !args.Any(word => type.Name.Contains(word, StringComparison.OrdinalIgnoreCase))) continue;
    if (type.GetMethod("Run", BindingFlags.Public | BindingFlags.Static, []) is not { } run) continue;
    foreach (var (name, value, unit) in (IEnumerable<(string, double, string)>)run.Invoke(null, null)!)
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name}: {value:0.###} {unit}"));
}
return 0;
