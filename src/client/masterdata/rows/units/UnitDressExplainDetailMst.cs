namespace Tessary.Master;

[Table, RepeatedKey]
public partial struct UnitDressExplainDetailMst
{
    public ulong COMPOSITE_KEY;
    public int UNIT_DRESS_ID;
    public int DISPORDER;
    public int INDEX;
    public int EXPLAIN_TYPE; // 1 text, 2 picture, 3 relations
    public uint PARAM; // the line's text, picture name or unit dress ids, by EXPLAIN_TYPE
    public uint crc32;
}
