/*
 * Writes small archives in memory, opens them through the engine and checks how assets are found,
 * loaded, shared and unloaded. Write turns a fill action into the bytes of an archive; Open feeds
 * these to Archives.OpenAsync and steps one frame, while TryOpen goes through a real file and may
 * give null. EngineTest makes background work run inline, which is why one Step is enough, except
 * in the test that turns this off and polls with StepUntil. A test that provokes an error must
 * clear Errors before it ends.
 */
using System.Text;
using SkiaSharp;
using Vantrel.Platform;

namespace Vantrel.Tests.Assets;

public class ArchiveTests : EngineTest
{
    /// <summary>
    /// A name asked without an extension finds the entry that has one, but a given extension must
    /// fit: "notes.png" doesn't find "Notes.txt", nor "version.2" the entry "version.1".
    /// </summary>
    [Theory]
    [InlineData("Notes", true)]
    [InlineData("NOTES.txt", true)]
    [InlineData("notes.TXT", true)]
    [InlineData("notes.png", false)]
    [InlineData("note", false)]
    [InlineData("version.1", true)]
    [InlineData("version.2", false)]
    public void NamesMatchWhateverCaseAndExtension(string asked, bool found)
    {
        var archive = Open(writer => Add(Add(writer, "Notes.txt", "hello"), "version.1", "one"));
        Assert.Equal(found, archive.Get<TextAsset>(asked) is not null);
    }

    [Fact]
    public void ALoadEndsInTheNextFrameWithWhatItRefersTo()
    {
        var archive = Open(AddSprite);
        var load = archive.Load<Sprite>("icon");
        Assert.False(load.IsDone);
        Assert.Null(load.Asset);
        Step();

        var sprite = load.Get<Sprite>()!;
        Assert.Equal(new Vector4(1, 2, 3, 4), sprite.Border);
        // The texture came in as a need of the sprite and is the same instance that a direct
        // request gives, not a second copy.
        Assert.Same(sprite.Texture, archive.Get<Texture>("sheet"));
        Assert.Null(load.Get<Texture>());
        // What is already loaded is done without another frame, and so is a request that can't
        // succeed, because the name is unknown or the asset is of another type.
        Assert.True(archive.Load<Sprite>("icon").IsDone);
        Assert.True(archive.Load<Texture>("icon") is { IsDone: true, Asset: null });
        Assert.True(archive.Load("nothing") is { IsDone: true, Asset: null });
    }

    [Fact]
    public void ImagesStartAtTheBottomWithStraightAlpha()
    {
        using var bitmap = new SKBitmap(new SKImageInfo(1, 3, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        // The low alpha shows any premultiplying: 200 * 20 / 255 is stored as 16, which would come
        // back as 204 and not 200.
        bitmap.SetPixel(0, 0, new SKColor(200, 100, 50, 20));
        bitmap.SetPixel(0, 2, new SKColor(1, 2, 3, 255));
        var texture = TextureFile.Open(bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        // The bottom pixel comes first and the one from the top row last; the middle one was never
        // set and stays zero.
        Assert.Equal([1, 2, 3, 255, 0, 0, 0, 0, 200, 100, 50, 20], texture.Pixels!);
    }

    /// <summary>It is found out in the middle of a frame, where a fault would end the game.</summary>
    [Fact]
    public void ADamagedImageStaysClear()
    {
        using var bitmap = new SKBitmap(new SKImageInfo(64, 64, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        bitmap.Erase(SKColors.Red);
        var file = bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        // Half a file may still hold rows that can be decoded, yet the whole image has to come out
        // as zeros and not partly red.
        Assert.All(TextureFile.Open(file.AsMemory(0, file.Length / 2)).Pixels!, static value => Assert.Equal(0, value));
    }

    [Fact]
    public void AssetsOutliveTheirArchiveUnlessTheyAreUnloadedWithIt()
    {
        var archive = Open(AddSprite);
        var kept = archive.Get<Sprite>("icon")!;
        // Still pending when the archive is unloaded below, so it must end without an asset rather
        // than wait forever.
        var late = archive.Load<TextAsset>("late");
        archive.Unload(withAssets: false);
        Step();
        Assert.True(kept != null && kept.Texture != null);
        Assert.Contains(kept, Archives.GetLoaded<Sprite>());
        Assert.True(late is { IsDone: true, Asset: null });
        // The sprite itself is still alive, but a closed archive no longer hands it out.
        Assert.True(archive.Load<Sprite>("icon") is { IsDone: true, Asset: null });

        archive = Open(AddSprite);
        var gone = archive.Get<Sprite>("icon")!;
        archive.Unload(withAssets: true);
        // Comparing with null is true for a destroyed asset although the reference still leads to
        // the object, which is why its Texture can be read afterwards.
        Assert.True(gone == null && gone!.Texture == null);
    }

    [Fact]
    public void AFontIsReadOnceHoweverOftenItsArchiveIsOpened()
    {
        var file = new MemoryStream();
        typeof(FontAsset).Assembly.GetManifestResourceStream("Supplement.ttf")!.CopyTo(file);
        Archive OpenFont() => Open(writer => writer.Add("signs", "font", file.ToArray()));
        var archive = OpenFont();
        var font = archive.Get<FontAsset>("signs");
        archive.Unload(withAssets: true);
        // Unlike the sprite in the test above, a font survives an unload with assets, and the next
        // archive with the same bytes gives the same instance.
        Assert.True(font != null);
        Assert.Same(font, OpenFont().Get<FontAsset>("signs"));
    }

    [Fact]
    public void ReferencesReachOtherArchivesAndMissingOnesShow()
    {
        var art = Open(writer => writer.Add("sheet", "texture", Image()));
        var icons = Open(writer =>
        {
            writer.Add("good", "sprite", SpriteFile.Write("sheet", Rect.Unit, default, default),
                new ArchiveNeed("texture", "sheet"));
            writer.Add("bad", "sprite", SpriteFile.Write("lost", Rect.Unit, default, default),
                new ArchiveNeed("texture", "lost"));
        });
        var good = icons.Load<Sprite>("good");
        var bad = icons.Load<Sprite>("bad");
        Step();
        Assert.Same(art.Get<Texture>("sheet"), good.Get<Sprite>()!.Texture);
        Assert.Same(TextureFile.Missing, bad.Get<Sprite>()!.Texture);
    }

    [Fact]
    public void DamageIsNoticed()
    {
        var bytes = Write(writer => Add(Add(writer, "first", "1"), "second", "2"));
        Assert.Null(TryOpen(bytes[..^1]));
        Assert.Null(TryOpen(bytes[..9]));
        Assert.Null(TryOpen([]));
        // Byte 40 lies behind the start of the directory at 28, so this change has to be caught by
        // the directory's checksum.
        Assert.Null(TryOpen([.. bytes[..40], (byte)(bytes[40] + 1), .. bytes[41..]]));
        Assert.Null(TryOpen("PK something else"u8.ToArray()));
        Assert.Null(TryOpen(Claim(-1)));
        Assert.Null(TryOpen(Claim(int.MaxValue)));

        // The last byte belongs to the content of "second", outside the directory. The archive
        // therefore opens, "first" still loads, and the damage shows only when "second" is asked
        // for.
        bytes[^1]++;
        var archive = TryOpen(bytes)!;
        Assert.Equal("1", archive.Get<TextAsset>("first")!.Text);
        Assert.Null(archive.Get<TextAsset>("second"));
        // Single also proves that none of the refused files above logged an error.
        Assert.Contains("second: the bytes are damaged", Assert.Single(Errors));
        Errors.Clear();

        // Forges the entry count and then renews the checksum over the directory, so that the
        // checksum passes and the count itself has to be refused.
        byte[] Claim(int entries)
        {
            const int LengthAt = 12, ChecksumAt = 16, DirectoryAt = 28;
            var forged = bytes.ToArray();
            BitConverter.TryWriteBytes(forged.AsSpan(DirectoryAt), entries);
            var directory = forged.AsSpan(DirectoryAt, BitConverter.ToInt32(forged, LengthAt));
            BitConverter.TryWriteBytes(forged.AsSpan(ChecksumAt), Checksum.Of(directory));
            return forged;
        }
    }

    [Fact]
    public void ALongChainOfReferencesLoads()
    {
        // Each entry needs the next, and the last names one that doesn't exist. Following the
        // chain by recursion would risk a stack overflow, which no test could catch.
        const int Links = 60000;
        var archive = Open(writer =>
        {
            for (var i = 0; i < Links; i++)
                writer.Add($"{i}", "text", Encoding.UTF8.GetBytes($"{i}"), new ArchiveNeed("text", $"{i + 1}"));
        });
        Assert.Equal("0", archive.Get<TextAsset>("0")!.Text);
    }

    [Fact]
    public void LoadsBesideTheFrameEndWithTheirOwnBytes()
    {
        // Work now really runs on other threads, so the number of frames is unknown and StepUntil
        // has to poll. The constructor of EngineTest turns inline work on again for the next test.
        Background.Inline = false;
        var names = Enumerable.Range(0, 200).Select(static i => $"text{i}").ToArray();
        var opening = Archives.OpenAsync("many", () => new MemoryStream(Write(writer =>
        {
            foreach (var name in names) Add(writer, name, name);
        })));
        StepUntil(() => opening.IsDone);
        var loads = names.Select(name => opening.Archive!.Load<TextAsset>(name)).ToArray();
        StepUntil(() => loads.All(static load => load.IsDone));
        Assert.Equal(names, loads.Select(static load => load.Get<TextAsset>()!.Text));
    }

    [Fact]
    public void AnArchiveGivenUpBeforeItIsOpenNeverOpens()
    {
        var file = new MemoryStream(Write(writer => Add(writer, "late", "1")));
        var opening = Archives.OpenAsync("late", () => file);
        opening.Close(withAssets: false);
        Step();
        Assert.True(opening is { IsDone: true, Archive: null });
        Assert.Empty(Archives.Open);
        // The opening owns the stream it was given and must dispose of it even when no archive
        // comes of it.
        Assert.False(file.CanRead);
    }

    [Fact]
    public void ScenesOpenFromArchivesAndBuiltInResourcesByPath()
    {
        // Registers a kind for this test only in name: the bytes of an entry become the name of
        // the single object in the scene. The object isn't live, so it can't be found until the
        // scene has been loaded.
        AssetKinds.Add(AssetKind.InFrame("test-scene", static source =>
            new SceneTemplate(source.Name, [new SceneObject(Encoding.UTF8.GetString(source.Bytes), live: false)])));
        var archive = Open(writer => writer.Add("stage", "test-scene", "floor"u8.ToArray()));
        var load = Scenes.Load("stage");
        Step(2);
        Assert.True(load.IsDone);
        Assert.NotNull(SceneObject.Find("floor"));

        BuiltIn.Source = Open(writer => Add(writer, "Sound/BGM/ot001", "la"));
        Assert.Equal("la", BuiltIn.Get<TextAsset>("SOUND/bgm/OT001")!.Text);
        Assert.True(BuiltIn.Load<TextAsset>("Sound/nothing") is { IsDone: true, Asset: null });
    }

    static Archive Open(Action<ArchiveWriter> fill)
    {
        var opening = Archives.OpenAsync("test", () => new MemoryStream(Write(fill)));
        Step();
        return opening.Archive!;
    }

    /// <summary>
    /// Returns null for a file that is refused. The file is deleted before the caller asks for
    /// assets, so the archive has to go on without its path.
    /// </summary>
    static Archive? TryOpen(byte[] bytes)
    {
        var path = Path.GetTempFileName();
        File.WriteAllBytes(path, bytes);
        var archive = Archives.TryOpen(path);
        File.Delete(path);
        return archive;
    }

    static byte[] Write(Action<ArchiveWriter> fill)
    {
        var writer = new ArchiveWriter();
        fill(writer);
        var file = new MemoryStream();
        writer.Write(file);
        return file.ToArray();
    }

    static ArchiveWriter Add(ArchiveWriter writer, string name, string text)
    {
        writer.Add(name, "text", Encoding.UTF8.GetBytes(text));
        return writer;
    }

    /// <summary>
    /// Adds a texture, a sprite that needs it and a text. The need must name the same entry as the
    /// sprite's own data, since that is how the texture gets loaded along with it.
    /// </summary>
    static void AddSprite(ArchiveWriter writer)
    {
        writer.Add("sheet", "texture", Image());
        writer.Add("icon", "sprite",
            SpriteFile.Write("sheet", new Rect(0, 0, 2, 2), Vector2.Zero, new Vector4(1, 2, 3, 4)),
            new ArchiveNeed("texture", "sheet"));
        Add(writer, "late", "too late");
    }

    static byte[] Image()
    {
        using var bitmap = new SKBitmap(2, 2);
        return TextureFile.Write(bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray(), TextureFilter.Linear,
            TextureWrap.Clamp);
    }
}
