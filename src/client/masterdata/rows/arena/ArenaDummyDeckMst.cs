namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct ArenaDummyDeckMst
{
    public ulong COMPOSITE_KEY;
    public int DUMMY_USER_ID;
    public int DECK_NO;
    public int UNIT_DRESS_ID;
    public int UNIT_DRESS_LV;
    public int LIMITBREAK_LV;
    public int AWAKE_LV;
    public uint ABILITY_PIECE_INFO;
    public uint EQUIP_INFO;
    public uint PASSIVE_SKILL_INFO;
    public uint MAGIC_INFO;
    public int ARK_ID;
    public int ARK_LV;
    public uint crc32;

    public readonly string? ABILITY_PIECE_INFOValue(IAccessHelper helper) => helper.GetString(ABILITY_PIECE_INFO);
    public readonly string? EQUIP_INFOValue(IAccessHelper helper) => helper.GetString(EQUIP_INFO);
    public readonly string? PASSIVE_SKILL_INFOValue(IAccessHelper helper) => helper.GetString(PASSIVE_SKILL_INFO);
    public readonly string? MAGIC_INFOValue(IAccessHelper helper) => helper.GetString(MAGIC_INFO);
}
