using Vantrel.Content.Build;
using Vantrel.Content.Check;

namespace Vantrel.Tests;

public class TemplateCheckTests : EngineTest
{
    /// <summary>The sample world as it stands: whatever is missing here would be a hole on somebody's screen.</summary>
    [Fact]
    public void EveryTemplateOfTheWorldIsWhole()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "world", "palette.txt"))) folder = folder.Parent!;
        var target = Path.Combine(folder.FullName, "tests", "content", "obj", "world");
        var world = Path.Combine(folder.FullName, "world");
        var builder = new ContentBuilder(world, target) { CacheFolder = ContentBuilder.CacheBeside(world) };
        Assert.True(builder.Run(), string.Join("\n", builder.Mistakes.Select(static mistake => mistake.Message)));
        Assert.Empty(TemplateCheck.Run(target));
    }
}
