/*
 * Checks that letters missing from the world's fonts are reported, both in tables and in painted
 * texts, using the real fonts of the repository.
 */
using SkiaSharp;
using Vantrel.Content.Build;
using Vantrel.Content.Checks;

namespace Vantrel.Tests;

public sealed class LetterCheckTests : IDisposable
{
    static readonly string fonts = FindFonts();

    readonly string world = Directory.CreateTempSubdirectory("letters").FullName;

    public void Dispose() => Directory.Delete(world, recursive: true);

    [Fact]
    public void ALetterThatNoFontHasFailsTheBuild()
    {
        Directory.CreateDirectory(Path.Combine(world, "fonts"));
        foreach (var font in Directory.GetFiles(fonts))
            File.Copy(font, Path.Combine(world, "fonts", Path.GetFileName(font)));
        File.WriteAllText(Path.Combine(world, "palette.txt"), "ink #000000");
        File.WriteAllText(Path.Combine(world, "QUEST_MST.tsv"),
            "# No 𓀀 is shown here.\nNAME\nレンの「＋」 … é\n絵文字の🐻");
        var mistake = Assert.Single(LetterCheck.Run(World.Open(world)));
        Assert.Contains("QUEST_MST.tsv(4): the font has no \"🐻\"", mistake.Message);
    }

    /// <summary>Painted texts have one font, and nothing to fall back on.</summary>
    [Fact]
    public void APaintedTextNeedsAllLettersInItsOwnFont()
    {
        using var font = new SKFont(SKTypeface.FromFile(Path.Combine(fonts, "Mplus1-Bold.otf")));
        Assert.Null(LetterCheck.FaultOf("レンの「+」", font));
        // The wide plus sign is missing from this font, while the plain one above is there.
        Assert.Contains("U+FF0B", LetterCheck.FaultOf("レンの「＋」", font));
    }

    static string FindFonts()
    {
        // Tests run deep inside the build output, so this climbs until a folder holds the world.
        // Without one the climb ends in a null reference.
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(root.FullName, "world/palette.txt"))) root = root.Parent!;
        return Path.Combine(root.FullName, "world/fonts");
    }
}
