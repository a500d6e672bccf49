namespace Tessary.Master;

[Table]
public partial struct AreaFacilityMst
{
    public int AREA_FACILITY_ID;
    public uint NAME;
    public int AREA_ID;
    public int FACILITY_TYPE;
    public int BG_ID;
    public int ADV_CHARACTER_ID;
    public uint EXTEND_INFO; // number list, the facility's parameter first
    public int ADVENTURE_ID;
    public int SERIAL_NUM;
    public int ICON_AB_ID;
    public uint SWITCH_EFFECT; // switch list
    public int SOUND_ID;
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint crc32;
}
