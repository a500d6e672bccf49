/*
 * Story scenarios, each stored as a file in an asset bundle.
 */
namespace Tessary.Master;

[Table]
public partial struct AdventureMst
{
    [Key] public int ADVENTURE_ID;
    [Note] public uint NAME;
    [Row<AssetbundleMst>] public int AB_ID;
    /// <summary>
    /// Names a file inside the bundle of AB_ID, so the two must change together.
    /// </summary>
    [Asset(nameof(AB_ID))] public uint FILE_NAME;
    [Code] public uint PARAM; // handed to the scenario as it is
    [Unused] public int RETURN_SCENE;
    [Switches] public uint SWITCH_COMP;
    public uint crc32;
}
