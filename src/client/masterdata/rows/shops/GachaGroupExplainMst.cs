namespace Tessary.Master;

[Table, RepeatedKey]
public partial struct GachaGroupExplainMst
{
    public int GACHA_GROUP_ID;
    public uint NAME;
    public uint MESSAGE;
    public int DISPORDER;
    public uint crc32;
}
