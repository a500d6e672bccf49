/*
 * Facility placed in an area; treasure boxes, treasure house rewards and descriptions point back
 * to it.
 */
namespace Tessary.Master;

[Table]
public partial struct AreaFacilityMst
{
    [Key] public int AREA_FACILITY_ID;
    [Text] public uint NAME;
    [Row<AreaMst>] public int AREA_ID;
    [Choice<FacilityType>] public int FACILITY_TYPE;
    [Unused] public int BG_ID;
    [Row<AdvCharacterMst>, OrNone] public int ADV_CHARACTER_ID;
    /// <summary>
    /// The length is open and the first number has a fixed role, so a further value has to go after
    /// it.
    /// </summary>
    [Numbers, OrNone] public uint EXTEND_INFO; // the facility's parameter first
    [Unused] public int ADVENTURE_ID;
    [Number] public int SERIAL_NUM;
    [Unused] public int ICON_AB_ID;
    [Unused] public uint SWITCH_EFFECT;
    [Row<SoundMst>, OrNone] public int SOUND_ID;
    [Switches] public uint SWITCH_NEED;
    [Switches] public uint SWITCH_COMP;
    public uint crc32;
}
