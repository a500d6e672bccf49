namespace Tessary.Master;

[Table, RepeatedKey]
public partial struct ArkExplainDetailMst
{
    public ulong COMPOSITE_KEY;
    [Row<ArkMst>] public int ARK_ID;
    [Key] public int DISPORDER;
    [Number(1)] public int INDEX;
    [Number(1, 3)] public int EXPLAIN_TYPE; // 1 text, 2 picture, 3 relations
    [Text] public uint PARAM; // the line's text, picture name or unit dress ids, by EXPLAIN_TYPE
    public uint crc32;
}
