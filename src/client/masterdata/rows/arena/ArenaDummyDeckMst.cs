namespace Tessary.Master;

[Table]
public partial struct ArenaDummyDeckMst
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
}
