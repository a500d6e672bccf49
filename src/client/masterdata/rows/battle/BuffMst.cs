namespace Tessary.Master;

[Table]
public partial struct BuffMst
{
    public int BUFF_ID;
    public uint NAME;
    public int PROCESS_COND;
    public uint PROCESS_COND_PARAM; // number list
    public int UNIT_COND;
    public int PRIORITY;
    public int OPE_WAY;
    public int OPE_EFFECT;
    public int PROCESS_OPE_TYPE;
    public int SOURCE;
    public int TARGET;
    public int USE_SCRIPT;
    public int BUFF_TYPE;
    public int BUFF_CATEGORY;
    public int BUFF_GROUP;
    public int ICON_AB_ID;
    public int BUFF_ICON_ID;
    public uint crc32;
}
