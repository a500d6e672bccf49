using System.Text;

namespace Vantrel.Assets;

/// <summary>A file as it is: a text, or bytes for code of its own to read.</summary>
public sealed class TextAsset(byte[] bytes) : EngineObject
{
    public static AssetKind Kind { get; } = AssetKind.Beside("text", static source => new TextAsset(source.Bytes));

    string? text;

    public byte[] Bytes { get; } = bytes;

    /// <summary>Read as UTF-8, without a byte order mark.</summary>
    public string Text => text ??= Encoding.UTF8.GetString(Bytes).TrimStart('\uFEFF');
}
