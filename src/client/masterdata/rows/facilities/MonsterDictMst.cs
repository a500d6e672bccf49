namespace Tessary.Master;

[Table]
public partial struct MonsterDictMst
{
    public int MONSTER_DICT_ID;
    public uint NAME;
    public uint NAME_EXTRA_LANG;
    public int SEX;
    public int CHARACTER_ID;
    public uint CHARACTER_SUB_INFO; // as in UnitDressMst
    public int SWITCH_ID;
    public uint crc32;
}
