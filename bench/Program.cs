using System.Diagnostics;
using System.Globalization;
using System.Reflection;
using Vantrel;
using Vantrel.Bench;

// Every class here with "static IEnumerable<(string name, double value, string unit)> Run()" is a benchmark. Words on
// the command line choose those whose class name holds one of them.
const string Alone = "--alone";
Log.Written += static (_, text) => Console.Error.WriteLine(text);
if (args is [TapsBenchmark.OneSeed, var seed, var moves]) return TapsBenchmark.Play(int.Parse(seed), int.Parse(moves));
if (args is [PictureStrip.Option, var file]) return PictureStrip.Write(file);
if (args is [FightPrints.Option, var folder]) return FightPrints.Write(folder);
if (args is [Alone, var one])
{
    var lines = (IEnumerable<(string, double, string)>)RunOf(Type.GetType(one)!)!.Invoke(null, null)!;
    foreach (var (name, value, unit) in lines)
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name}: {value:0.###} {unit}"));
    return 0;
}
var all = typeof(Program).Assembly.GetTypes().Where(static type => RunOf(type) is not null)
    .OrderBy(static type => type.Name).ToList();
if (Array.Find(args, word => !all.Exists(type => IsNamed(type, word))) is { } unknown)
{
    Console.Error.WriteLine($"There is no benchmark \"{unknown}\", only {string.Join(", ", all.Select(ShortName))}.");
    return 2;
}
var failed = 0;
foreach (var type in all)
{
    if (args.Length > 0 && !Array.Exists(args, word => IsNamed(type, word))) continue;
    // In a process of its own, where none finds the memory or the singletons of another.
    using var run = Process.Start(Environment.ProcessPath!, [Alone, type.FullName!]);
    run.WaitForExit();
    if (run.ExitCode != 0) failed++;
}
return failed;

static string ShortName(Type type) => type.Name.Replace("Benchmark", "");

static bool IsNamed(Type type, string word) => type.Name.Contains(word, StringComparison.OrdinalIgnoreCase);

static MethodInfo? RunOf(Type type) => type.GetMethod("Run", BindingFlags.Public | BindingFlags.Static, []);
