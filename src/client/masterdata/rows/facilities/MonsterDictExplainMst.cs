namespace Tessary.Master;

[Table]
public partial struct MonsterDictExplainMst
{
    public int MONSTER_DICT_ID;
    public uint SIZE;
    public uint TYPE;
    public uint HABITAT;
    public uint EXPLAIN_OPEN_REWARD;
    public int SWITCH_ID;
    public uint crc32;
}
