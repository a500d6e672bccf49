/*
 * Monster cottage row whose AREA_OBJECT_ID is its own key, not declared as a link to
 * AreaObjectMst.
 */
namespace Tessary.Master;

[Table]
public partial struct MonsterCottageMst
{
    [Key] public int AREA_OBJECT_ID;
    [Note] public uint NAME;
    [Unused] public int AREA_ID;
    [Unused] public uint SWITCH_NEED;
    [Unused] public uint SWITCH_COMP;
    [Unused] public uint SWITCH_INVISIBLE;
    public uint crc32;
}
