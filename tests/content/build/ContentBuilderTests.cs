/*
 * Builds small worlds in a temporary folder and checks the archives, lists and icon that
 * ContentBuilder leaves in "out", also after sources have changed, vanished or gone wrong. The
 * constructor starts the engine and writes a sound world; tests then overwrite single sources
 * through Write. Build demands success, while tests of failing worlds run the builder themselves
 * and look at its result or Mistakes. The test runner makes a new instance for each case, so each
 * has its own root, which Dispose deletes together with the output inside.
 */
using SkiaSharp;
using Vantrel.Content.Build;
using Vantrel.Platform;

namespace Vantrel.Tests;

public sealed class ContentBuilderTests : IDisposable
{
    readonly string root = Directory.CreateTempSubdirectory("world").FullName;

    public ContentBuilderTests()
    {
        Engine.Start();
        Write("palette.txt", "ink #000000\nred #ff0000");
        Write("app/Common/UI/root.ui", "CommonUIRoot fill");
        Write("archives/art/dot.drawing", "dot size=4,4\n  box at=2,2 size=4,4 fill=red line=none");
        // The page comes before the base it builds on, so templates must be found whatever their
        // order. It takes from the base its width of 10 and the sprite of another archive, which
        // is why ui needs art.
        Write("archives/ui/page.ui", "page : base\n  more size=5,5\nbase size=10,10\n  + SpriteRenderer Sprite=dot");
    }

    [Fact]
    public void ArchivesHoldWhatTheSourcesSay()
    {
        Build();
        Assert.Contains("\"Needs\":[\"art\"]", File.ReadAllText(Path.Combine(root, "out/archives.json")));
        Archives.TryOpen(Path.Combine(root, "out/archives/art"));
        var page = Archives.TryOpen(Path.Combine(root, "out/archives/ui"))!.Get<SceneObject>("page")!;
        Assert.Equal(10, page.Rect.Width);
        var sprite = page.Get<SpriteRenderer>()!.Sprite!;
        Assert.Equal([255, 0, 0, 255], sprite.Texture.Pixels!.AsSpan(0, 4).ToArray());
        BuiltIn.Source = Archives.TryOpen(Path.Combine(root, "out/builtin"));
        Assert.NotNull(BuiltIn.Get<SceneObject>("common/ui/CommonUIRoot"));
    }

    /// <summary>A texture is shown with colours mixed from neighbouring pixels.</summary>
    [Fact]
    public void WhatCantBeSeenAroundAShapeHasItsColour()
    {
        // The box covers pixels 2 to 5 both ways, so the first pixel lies outside: its alpha is 0,
        // yet it must be red.
        Write("archives/art/dot.drawing", "dot size=8,8\n  box at=4,4 size=4,4 fill=red line=none");
        Build();
        var pixels = Archives.TryOpen(Path.Combine(root, "out/archives/art"))!.Get<Sprite>("dot")!.Texture.Pixels!;
        Assert.Equal([255, 0, 0, 0], pixels[..4]);
    }

    [Fact]
    public void OnlyWhatIsConcernedIsBuiltAgain()
    {
        var ui = Path.Combine(root, "out/archives/ui");
        var art = Path.Combine(root, "out/archives/art");
        Build();
        var uiTime = File.GetLastWriteTimeUtc(ui);
        var artTime = File.GetLastWriteTimeUtc(art);
        Build();
        Assert.Equal((uiTime, artTime), (File.GetLastWriteTimeUtc(ui), File.GetLastWriteTimeUtc(art)));
        // The red is painted into the pixels of art, so a change of the palette alone must build
        // that archive again.
        Write("palette.txt", "ink #000000\nred #ee0000");
        Write("archives/ui/page.ui", "page size=1,1");
        Build();
        Assert.True(File.GetLastWriteTimeUtc(ui) > uiTime);
        Assert.True(File.GetLastWriteTimeUtc(art) > artTime);
    }

    [Theory]
    [InlineData("builtin"), InlineData("archives/art"), InlineData("archives.json"), InlineData("server.tables")]
    public void WhatIsGoneCutOffOrZeroedIsBuiltAgain(string name)
    {
        var path = Path.Combine(root, "out", name);
        Build();
        var whole = File.ReadAllBytes(path);
        // The three cases are no file, a file one byte short, and one of full length with nothing
        // but zeros, which its size can't give away. Comparing with the first bytes also demands
        // that equal sources give equal output.
        foreach (var damaged in (byte[]?[])[null, whole[..^1], new byte[whole.Length]])
        {
            File.Delete(path);
            if (damaged is not null) File.WriteAllBytes(path, damaged);
            Build();
            Assert.Equal(whole, File.ReadAllBytes(path));
        }
    }

    [Fact]
    public void AFolderThatIsGoneLeavesNoArchive()
    {
        Build();
        Directory.Delete(Path.Combine(root, "archives/art"), recursive: true);
        // The page must let go of the dot first, or the build would fail on a sprite that is gone.
        Write("archives/ui/page.ui", "page size=1,1");
        Build();
        Assert.Equal(["manifestheader.bin.bytes", "mst", "mst.stamp", "samples", "samples.stamp", "ui", "ui.stamp"],
            Directory.GetFiles(Path.Combine(root, "out/archives")).Select(Path.GetFileName).Order());
    }

    [Theory]
    [InlineData(48, 0xffff0000)]
    [InlineData(256, 0xff000000)]
    public void TheProgramsIconIsTheSign(int size, uint expected)
    {
        Write("kit/sign.drawing", """
            sign size=300,300
              box at=150,150 size=300,300 fill=ink line=none
            sign-small size=32,32
              box at=16,16 size=32,32 fill=red line=none
            """);
        Build();
        using var file = SKCodec.Create(Path.Combine(root, "out/program.ico"));
        using var picture = new SKBitmap(size, size, SKColorType.Rgba8888, SKAlphaType.Premul);
        Assert.Equal(SKCodecResult.Success, file.GetPixels(picture.Info, picture.GetPixels()));
        Assert.Equal(new SKColor(expected), picture.GetPixel(size / 2, size / 2));
    }

    /// <summary>Archives and their list belong together: a player goes on with what was good.</summary>
    [Fact]
    public void AFailedBuildChangesNothing()
    {
        Build();
        string[] files = ["archives/ui", "archives.json", "server.tables"];
        // ToList reads the files now. Without it they would be read only at the comparison, after
        // the failed build, and would always match.
        var before = files.Select(Read).ToList();
        // This change is sound and could be built by itself; only the drawing below is wrong. So
        // ui must stay old although nothing is wrong with it.
        Write("archives/ui/page.ui", "page size=1,1");
        Write("archives/art/dot.drawing", "dot size=4,4\n  circle fill=pink");
        Assert.False(new ContentBuilder(root, Path.Combine(root, "out")).Run());
        Assert.Equal(before, files.Select(Read));

        string Read(string file) => Convert.ToHexString(File.ReadAllBytes(Path.Combine(root, "out", file)));
    }

    [Theory]
    [InlineData("archives/ui/b.ui", "b\n  + SpriteRenderer Sprite=dott", "archives/ui/b.ui(2): no sprite \"dott\"")]
    [InlineData("archives/ui/b.ui", "b : nobody", "archives/ui/b.ui(1): no template nobody")]
    [InlineData("archives/art/b.drawing", "b size=4,4\n  circle r=2 fill=pink",
        "archives/art/b.drawing(2): colour: no colour \"pink\" in the palette")]
    [InlineData("archives/art/b.xyz", "", "nothing reads files that end in \".xyz\"")]
    [InlineData("app/b.ui", "b\n  + SpriteRenderer Sprite=dot", "built-in resources can't use \"dot\" of archive art")]
    public void MistakesFailTheBuild(string file, string text, string expected)
    {
        Write(file, text);
        var builder = new ContentBuilder(root, Path.Combine(root, "out"));
        Assert.False(builder.Run());
        Assert.Contains(expected, Assert.Single(builder.Mistakes).Message);
    }

    /// <summary>
    /// The dot lies in archive art and far in ui, so on two sheets. A skin replaces only the slots
    /// it names: in the second case body turns to far while other keeps the dot, which mixes them.
    /// In the third the skin changes the only slot, so each look has one sheet.
    /// </summary>
    [Theory]
    [InlineData("  other sprite=far\n", false)]
    [InlineData("  other sprite=dot\nskin away\n  body sprite=far\n", false)]
    [InlineData("skin away\n  body sprite=far\n", true)]
    public void AFigureShowsOneSheetAtATime(string more, bool isSound)
    {
        Write("archives/ui/far.drawing", "far size=4,4\n  box at=2,2 size=4,4 fill=red line=none");
        Write("archives/ui/a.skeleton", "bones\n  root\n    body\n    other\nslots\n  body sprite=dot\n" + more);
        var builder = new ContentBuilder(root, Path.Combine(root, "out"));
        Assert.Equal(isSound, builder.Run());
        Assert.All(builder.Mistakes, static mistake => Assert.Contains("lie on two sheets", mistake.Message));
    }

    /// <summary>Or whoever shows the one holds the other, too.</summary>
    [Fact]
    public void ALargeFigureInOtherColoursHasASheetOfItsOwn()
    {
        // The second line repeats near-all as far-all with red for ink.
        Write("archives/art/large.drawing", "near-all size=900,900\nagain as=far ink=red");
        Build();
        var art = Archives.TryOpen(Path.Combine(root, "out/archives/art"))!;
        Assert.NotEqual(art.Get<Sprite>("near-all")!.Texture, art.Get<Sprite>("far-all")!.Texture);
    }

    [Fact]
    public async Task TwoBuildsIntoOneFolderTakeTurns()
    {
        var builder = new ContentBuilder(root, Path.Combine(root, "out"));
        var isWaiting = new TaskCompletionSource();
        builder.Waiting += isWaiting.SetResult;
        Task<bool> build;
        // The test holds the lock itself, so the build can't get past it. Only once Waiting has
        // been raised does the missing archives.json prove anything; leaving the block lets the
        // build finish.
        using (FolderLock.TryTake(Path.Combine(root, "out")))
        {
            build = Task.Run(builder.Run, TestContext.Current.CancellationToken);
            await isWaiting.Task;
            Assert.False(File.Exists(Path.Combine(root, "out/archives.json")));
        }
        Assert.True(await build);
    }

    void Build()
    {
        // A new builder each time means that only the files in "out" can tell it what is already
        // built.
        var builder = new ContentBuilder(root, Path.Combine(root, "out"));
        Assert.True(builder.Run(), string.Join("\n", builder.Mistakes.Select(m => m.Message)));
    }

    void Write(string place, string text)
    {
        var path = Path.Combine(root, place);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    public void Dispose()
    {
        Engine.Start();
        Directory.Delete(root, recursive: true);
    }
}
