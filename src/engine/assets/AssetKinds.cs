using System.Text;
using Vantrel.Animation;
using Vantrel.Audio;
using Vantrel.Effects;
using Vantrel.Skeletal;
using Vantrel.Templates;
using Vantrel.UI;
using Vantrel.Video;

namespace Vantrel.Assets;

/// <summary>The kinds of asset that archives can hold.</summary>
public static class AssetKinds
{
    static readonly Dictionary<string, AssetKind> known = new[]
    {
        TextAsset.Kind,
        TextureFile.Kind,
        SpriteFile.Kind,
        FontAsset.Kind,
        DataAsset.Kind,
        SoundFile.Kind,
        AnimationClipReader.Kind,
        SequenceReader.Kind,
        SkeletonReader.Kind,
        EffectReader.Kind,
        TemplateFile.Template,
        TemplateFile.Scene,
        MaterialFile.Kind,
        MeshFile.Kind,
        VideoClip.Kind,
    }.ToDictionary(static kind => kind.Name);

    /// <summary>For kinds that the engine doesn't know; a name given again replaces the former one.</summary>
    public static void Add(AssetKind kind) => known[kind.Name] = kind;

    public static AssetKind? Find(string name) => known.GetValueOrDefault(name);

    /// <summary>The kind that makes objects of that type.</summary>
    public static AssetKind? Find(Type type)
    {
        foreach (var kind in known.Values)
            if (kind.MayGive(type)) return kind;
        return null;
    }
}

/// <summary>A file as it is: a text, or bytes for code of its own to read.</summary>
public sealed class TextAsset(byte[] bytes) : EngineObject
{
    public static AssetKind Kind { get; } = AssetKind.Beside("text", static source => new TextAsset(source.Bytes));

    string? text;

    public byte[] Bytes { get; } = bytes;

    /// <summary>Read as UTF-8, without a byte order mark.</summary>
    public string Text => text ??= Encoding.UTF8.GetString(Bytes).TrimStart('\uFEFF');
}
