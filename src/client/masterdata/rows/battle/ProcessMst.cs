/*
 * Describes one step of what skills and passives do: when it happens, from whom, to whom and by
 * which operation.
 */
namespace Tessary.Master;

[Table]
public partial struct ProcessMst
{
    [Key] public int PROCESS_ID;
    [Note] public uint NAME;
    [Row<ProcessCondMst>] public int PROCESS_COND;
    [Numbers, OrNone] public uint PROCESS_COND_PARAM;
    [Number] public int UNIT_COND;
    [Number(int.MinValue)] public int PRIORITY;
    [Number(0, 3)] public int OPE_WAY;
    /// <summary>
    /// Read OPE_WAY first: with 1 the number is a BUFF_ID, and taking it for a ProcOpeType would
    /// run an unrelated operation.
    /// </summary>
    [Number] public int OPE_INFO; // a ProcOpeType, or the buff that OPE_WAY 1 gives
    [Row<ResourceMst>, OrNone] public int OPE_EFFECT;
    [Number] public int SOURCE;
    [Number] public int TARGET;
    [YesNo] public int USE_SCRIPT;
    [Numbers, OrNone] public uint PROCESS_CATEGORY;
    [Numbers, OrNone] public uint PARAM_BEHAVIOR;
    public uint crc32;
}
