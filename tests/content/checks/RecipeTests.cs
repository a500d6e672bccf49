/*
 * Follows the steps of the world's recipes.md as a reader would, on a copy of the world in a
 * temporary folder, and builds the result. The steps are applied in the order of the text, so a
 * later one can extend a file that an earlier one made. A single mistake told by the builder fails
 * the test.
 */
using System.Text.RegularExpressions;
using Vantrel.Content.Build;

namespace Vantrel.Tests;

public sealed partial class RecipeTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("recipes").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>Whoever follows the recipes word by word gets a world that the build finds whole.</summary>
    [Fact]
    public void TheRecipesWork()
    {
        var world = Path.Combine(AppContext.BaseDirectory, "world");
        while (!Directory.Exists(world)) world = Path.GetFullPath(Path.Combine(world, "../../world"));
        // The steps write into a copy, so the sources stay as they are. PlaceOf makes each folder
        // first, since File.Copy doesn't.
        foreach (var file in Directory.EnumerateFiles(world, "*", SearchOption.AllDirectories))
            File.Copy(file, PlaceOf(Path.GetRelativePath(world, file)));

        var steps = Step().Matches(File.ReadAllText(Path.Combine(world, "recipes.md")));
        Assert.NotEmpty(steps);
        foreach (Match step in steps)
        {
            var file = PlaceOf(step.Groups["file"].Value);
            var text = step.Groups["text"].Value;
            // A step with "below" puts its text after that line wherever the file has it. The text
            // brings its own line break, as the pattern ends it just before the closing fence.
            // Without "below" the step must make a new file.
            if (step.Groups["line"] is { Success: true, Value: var line })
                text = File.ReadAllText(file).Replace($"{line}\n", $"{line}\n{text}");
            else Assert.False(File.Exists(file), $"{file} is there already");
            File.WriteAllText(file, text);
        }

        var builder = new ContentBuilder(Path.Combine(folder, "world"), Path.Combine(folder, "out"))
        {
            CacheFolder = ContentBuilder.CacheBeside(world),
        };
        builder.Run();
        Assert.Empty(builder.Mistakes.Select(static mistake => mistake.Message));
    }

    string PlaceOf(string file)
    {
        var path = Path.Combine(folder, "world", file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        return path;
    }

    /// <summary>A file's name, perhaps with the line below which the text belongs, and then the text.</summary>
    [GeneratedRegex(@"^`(?<file>[^`\n]+)`(?:, below `(?<line>[^`\n]+)`)?\n\n```\n(?<text>.*?)^```$",
        RegexOptions.Multiline | RegexOptions.Singleline)]
    private static partial Regex Step();
}
