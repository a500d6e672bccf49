/*
 * Defines a buff: the condition that sets it off, its source and target, the operation it performs
 * and its icon. Many columns match those of ProcessMst, whose rows can give a buff.
 */
namespace Tessary.Master;

[Table]
public partial struct BuffMst
{
    [Key] public int BUFF_ID;
    [Text] public uint NAME;
    [Row<ProcessCondMst>] public int PROCESS_COND;
    [Numbers, OrNone] public uint PROCESS_COND_PARAM;
    [Number] public int UNIT_COND;
    [Number(int.MinValue)] public int PRIORITY;
    [Number(0, 3)] public int OPE_WAY;
    [Row<ResourceMst>, OrNone] public int OPE_EFFECT;
    /// <summary>
    /// A ProcOpeType in each row, unlike ProcessMst.OPE_INFO, whose meaning hangs on OPE_WAY.
    /// </summary>
    [Choice<ProcOpeType>] public int PROCESS_OPE_TYPE;
    [Number] public int SOURCE;
    [Number] public int TARGET;
    [YesNo] public int USE_SCRIPT;
    [Number] public int BUFF_TYPE;
    [Number] public int BUFF_CATEGORY;
    [Number] public int BUFF_GROUP;
    [Row<AssetbundleMst>, OrNone] public int ICON_AB_ID;
    [Number] public int BUFF_ICON_ID;
    public uint crc32;
}
