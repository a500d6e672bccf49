/*
 * Checks that a DataAsset is filled from JSON inside an archive and that mistakes name their
 * place. The first member, "asset", picks the class; the others set its fields, with asset fields
 * given by name and declared as needs of the entry. RegionAsset records in Heading which of its
 * life calls has run.
 */
using System.Text;

namespace Vantrel.Tests.Assets;

class RegionAsset : DataAsset
{
    public float Begin = 1;
    public Texture? Cover;
    public RegionAsset[] Parts = [];
    /// <summary>
    /// Private, but Authored, so the JSON may set it.
    /// </summary>
    [Authored] string note = "";
    public string? Heading;

    /// <summary>
    /// Builds on note and Begin, so it gives "loop from 2.5" only if the fields are filled before
    /// this call.
    /// </summary>
    protected override void OnLoaded() => Heading = $"{note} from {Begin}";
    protected override void OnDestroyed() => Heading = "gone";
}

public class DataAssetTests : EngineTest
{
    [Fact]
    public void MembersComeFromJsonAndAssetsByName()
    {
        var writer = new ArchiveWriter();
        writer.Add("main", "data", Encoding.UTF8.GetBytes("""
            { "asset": "RegionAsset", "Begin": 2.5, "note": "loop", "Cover": "front", "Parts": ["plain"] } // region
            """), new ArchiveNeed("texture", "front"), new ArchiveNeed("data", "plain"));
        writer.Add("plain", "data", """{ "asset": "RegionAsset" }"""u8.ToArray());
        var file = new MemoryStream();
        writer.Write(file);
        var opening = Archives.OpenAsync("test", () => file);
        Step();

        var asset = opening.Archive!.Get<RegionAsset>("main")!;
        Assert.Equal("loop from 2.5", asset.Heading);
        Assert.Same(TextureFile.Missing, asset.Cover);
        Assert.Same(opening.Archive.Get<RegionAsset>("plain"), Assert.Single(asset.Parts));
        opening.Archive.Unload(withAssets: true);
        Assert.Equal("gone", asset.Heading);
    }

    [Theory]
    [InlineData("""{ "Begin": 1 }""", "a.json: the first member must be \"asset\"")]
    [InlineData("""{ "asset": "Nothing" }""", "a.json: no DataAsset is named Nothing")]
    [InlineData("{ \"asset\": \"RegionAsset\",\n\"Begin\": \"x\" }", "a.json(2): ")]
    public void MistakesAreToldWithTheirPlace(string json, string message) => Assert.StartsWith(message,
        Assert.Throws<ContentException>(() => DataAsset.Read(Encoding.UTF8.GetBytes(json), "a.json", null)).Message);
}
