namespace Tessary.Master;

[Table]
public partial struct ProcessMst
{
    public int PROCESS_ID;
    public uint NAME;
    public int PROCESS_COND;
    public uint PROCESS_COND_PARAM; // number list
    public int UNIT_COND;
    public int PRIORITY;
    public int OPE_WAY;
    public int OPE_INFO;
    public int OPE_EFFECT;
    public int SOURCE;
    public int TARGET;
    public int USE_SCRIPT;
    public uint PROCESS_CATEGORY; // number list
    public uint PARAM_BEHAVIOR; // number list
    public uint crc32;
}
