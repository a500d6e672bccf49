/*
 * Maps each file extension to the kind that compiles it. Most formats have a class of their own;
 * those that are stored as written share FileKind, which calls the functions below for each file.
 * These run the matching reader, so a broken file fails the build, and return the assets that it
 * names.
 */
using System.Globalization;
using LuaNative;
using Vantrel.Animation;
using Vantrel.Assets;
using Vantrel.Effects;
using Vantrel.Rendering;

namespace Vantrel.Content.Build;

/// <summary>What the builder makes of each extension.</summary>
static class SourceKinds
{
    /// <summary>
    /// Two kinds with one extension would make ToDictionary throw, and the class couldn't be used
    /// at all.
    /// </summary>
    static readonly Dictionary<string, ISourceKind> known = new ISourceKind[]
    {
        new DrawingKind(),
        new CollectionKind(),
        new TemplateKind(),
        new SceneKind(),
        new MasterKind(),
        new MaterialKind(),
        new StoryKind(),
        new TimelineKind(),
        new DataKind(),
        new SoundKind(),
        new FilmKind(),
        new FileKind(".otf", "font"),
        new FileKind(".ttf", "font"),
        new FileKind(".wav", "sound"),
        new FileKind(".obj", "mesh", NeedsOfMesh),
        new SplitKind(".clip", "clip", static (text, place) => AnimationClipReader.Read(text, place),
            AnimationClipReader.Split),
        new SkeletonKind(),
        new EffectsKind(),
        new FileKind(".effect", "effect", static file => Sprites(EffectReader.Read(file.Text, file.Place).SpriteNames)),
        new FileKind(".sequence", "sequence", NeedsOfSequence),
        new FileKind(".lua", "text", NeedsOfScript) { KeepsExtension = true },
        new FileKind(".json", "text") { KeepsExtension = true },
        new FileKind(".txt", "text") { KeepsExtension = true },
    }.ToDictionary(static kind => kind.Extension);

    /// <summary>
    /// Null for an unknown extension. Case counts: ".WAV" isn't found.
    /// </summary>
    public static ISourceKind? Find(string extension) => known.GetValueOrDefault(extension);

    static IEnumerable<(string, string)> Sprites(IEnumerable<string> names) =>
        names.Select(static name => ("sprite", name));

    static List<(string, string)> NeedsOfMesh(SourceFile file)
    {
        // Read only for its errors; a mesh names no assets.
        MeshFile.Read(file.Text, file.Place);
        return [];
    }

    /// <exception cref="ContentException">With the line that Lua can't read.</exception>
    static List<(string, string)> NeedsOfScript(SourceFile file)
    {
        if (LuaScript.FindMistake(file.Text, file.Place) is not { } mistake) return [];
        // The mistake starts with the place and one separator. From "a.lua:12: unexpected symbol"
        // the cut leaves "12: unexpected symbol", which splits into line and message; the limit of
        // 2 keeps any later ": " in the message.
        var parts = mistake[(file.Place.Length + 1)..].Split(": ", 2);
        throw new ContentException(file.Place, int.Parse(parts[0], CultureInfo.InvariantCulture), parts[1]);
    }

    static List<(string, string)> NeedsOfSequence(SourceFile file)
    {
        var needs = new List<(string, string)>();
        SequenceReader.Read(file.Text, file.Place, (name, type) =>
        {
            // Types that no asset kind gives are passed over, not reported. The reader gets null
            // either way, as only the names are wanted.
            if (AssetKinds.Find(type) is { } kind) needs.Add((kind.Name, name));
            return null;
        });
        return needs;
    }
}
