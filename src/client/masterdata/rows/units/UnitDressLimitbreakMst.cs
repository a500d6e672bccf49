/*
 * Limit break levels of each unit dress, with the level cap and the zel and items listed for each.
 */
namespace Tessary.Master;

[Table]
public partial struct UnitDressLimitbreakMst
{
    public ulong COMPOSITE_KEY;
    [Row<UnitDressMst>] public int UNIT_DRESS_ID;
    [Key] public int LIMITBREAK_LV;
    [Number(1)] public int MAX_LV;
    [Switches] public uint SWITCH_EFFECT; // its effect has been shown
    [Number] public int NEXT_LV;
    [Number] public int ZEL;
    [Items] public uint CATALYST;
    /// <summary>
    /// One switch id or none, not a switch list like SWITCH_NEED in UnitDressAbilityPieceMst.
    /// </summary>
    [Row<SwitchMst>, OrNone] public uint SWITCH_NEED;
    [Switches] public uint SWITCH_COMP;
    public uint crc32;
}
