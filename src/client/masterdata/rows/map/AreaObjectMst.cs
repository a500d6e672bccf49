namespace Tessary.Master;

[Table]
public partial struct AreaObjectMst
{
    public int AREA_OBJECT_ID;
    public uint NAME;
    public int AREA_ID;
    public int AREA_OBJECT_TYPE;
    public uint AREA_OBJECT_NAME;
    public int EXECUTE_TYPE;
    public uint COST;
    public uint REWARD; // item
    public int ADVENTURE_ID;
    public int AFTER_VISIBLE;
    public int SERIAL_NUM;
    public int RESOURCE_ID;
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint crc32;
}
