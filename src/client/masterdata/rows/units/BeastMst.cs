/*
 * Beasts with their names and the skill each refers to; longer descriptions are in
 * BeastExplainMst.
 */
namespace Tessary.Master;

[Table]
public partial struct BeastMst
{
    [Key] public int BEAST_ID;
    [Text] public uint NAME;
    [Text] public uint NAME_SHORT;
    [Row<SkillMst>] public int SKILL_ID;
    [Number] public int SERIAL_NUM;
    /// <summary>
    /// May be none, so a reader must cope with a beast without an icon bundle.
    /// </summary>
    [Row<AssetbundleMst>, OrNone] public int ICON_AB_ID;
    [Unused] public int RESOURCE_ID;
    [Unused] public int ARCHIVE_INDEX;
    [Unused] public int SWITCH_ID;
    public uint crc32;
}
