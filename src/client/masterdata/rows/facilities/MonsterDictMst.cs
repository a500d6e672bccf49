namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct MonsterDictMst
{
    public int MONSTER_DICT_ID;
    public uint NAME;
    public uint NAME_EXTRA_LANG;
    public int SEX;
    public int CHARACTER_ID;
    public uint CHARACTER_SUB_INFO; // as in UnitDressMst
    public int SWITCH_ID;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? NAME_EXTRA_LANGValue(IAccessHelper helper) => helper.GetString(NAME_EXTRA_LANG);
    public readonly string? CHARACTER_SUB_INFOValue(IAccessHelper helper) => helper.GetString(CHARACTER_SUB_INFO);
}
