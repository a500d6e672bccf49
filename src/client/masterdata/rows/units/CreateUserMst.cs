namespace Tessary.Master;

/// <summary>What a new player starts with: one row.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct CreateUserMst
{
    public int DIAMOND;
    public int ZEL;
    public int BLUE_SOUL;
    public int RED_SOUL;
    public int LEAD_UNIT_ID;
    public uint UNIT_DRESS_INFO;
    public uint UNIT_DECK_INFO;
    public uint ARK_DECK_INFO;
    public uint crc32;

    public readonly string? UNIT_DRESS_INFOValue(IAccessHelper helper) => helper.GetString(UNIT_DRESS_INFO);
    public readonly string? UNIT_DECK_INFOValue(IAccessHelper helper) => helper.GetString(UNIT_DECK_INFO);
    public readonly string? ARK_DECK_INFOValue(IAccessHelper helper) => helper.GetString(ARK_DECK_INFO);
}
