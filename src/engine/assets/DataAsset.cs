/*
 * Turns JSON into an object of the class that it names. Data without needs is read in the parse
 * step, beside the frame; data with needs waits for the make step, because its references are
 * looked up through source.Find, which works only inside the frame. Both ways go through Read,
 * which gets the class from ReadClass before it fills the members.
 */
using System.Text.Json;
using Vantrel.Platform;

namespace Vantrel.Assets;

/// <summary>
/// Base of assets that are only data: public fields and authored members, filled from JSON whose first member "asset"
/// names the class.
/// </summary>
public abstract class DataAsset : EngineObject
{
    public static AssetKind Kind { get; } = AssetKind.InSteps("data",
        static source => source.Needs.Count > 0 ? null : Read(source.Bytes, source.Name, null),
        static (source, parsed) =>
        {
            // Null here means that the asset has needs and hasn't been read yet. OnLoaded is
            // called from this step, so code that calls Read directly has to do without it.
            var asset = parsed ?? Read(source.Bytes, source.Name, source.Find);
            asset.OnLoaded();
            return asset;
        });

    /// <summary>Once, with all members filled.</summary>
    protected virtual void OnLoaded() { }

    protected virtual void OnDestroyed() { }

    protected override void DestroySelf()
    {
        base.DestroySelf();
        OnDestroyed();
    }

    /// <exception cref="ContentException">With the place of the mistake.</exception>
    public static DataAsset Read(ReadOnlySpan<byte> json, string file, Func<string, Type, EngineObject?>? findAsset)
    {
        try
        {
            return (DataAsset)Json.Read(json, NamedTypes<DataAsset>.Find(ReadClass(json)), findAsset);
        }
        catch (FormatException fault)
        {
            throw new ContentException(file, 0, fault.Message);
        }
        catch (JsonException fault)
        {
            throw new ContentException(file, (int)(fault.LineNumber ?? -1) + 1, fault.Message);
        }
    }

    static string ReadClass(ReadOnlySpan<byte> json)
    {
        // For {"asset": "X"} the reads reach the brace, the member's name and then its value. This
        // reader only looks ahead: Json.Read gets the whole text again.
        var reader = new Utf8JsonReader(json, new JsonReaderOptions { CommentHandling = JsonCommentHandling.Skip });
        if (reader.Read() && reader.Read() && reader.ValueTextEquals("asset") && reader.Read()
            && reader.TokenType == JsonTokenType.String)
            return reader.GetString()!;
        throw new JsonException("the first member must be \"asset\" with the name of a class");
    }
}
