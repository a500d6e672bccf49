/*
 * Holds one buff's master data and derives flags from the number in IsDebuff. ParseBuffMst in
 * MstManager fills the fields first and calls Setup last, since Setup reads Condition and
 * UseScript. Init instead starts a record by hand for a given condition and leaves Trigger and
 * AllValues to Setup.
 */
namespace Tessary.Battle.Data;

/// <summary>A buff as the battle reads it.</summary>
public sealed class BuffMst
{
    const int ProtectionBits = 0x30;
    const int EverBit = 0x20;

    public int BuffId;
    public int Condition;
    public int[] CondParam;
    public int Method;
    public int Operation;
    public int SourceType;
    public int DestType;
    public int UseScript;
    public int BuffCategory;
    public int BuffGroup;
    public int Trigger;
    /// <summary>The kind of buff; <see cref="isDebuff"/> and the next three tell what it means.</summary>
    public int IsDebuff;
    public int UnitCond;
    public bool AllValues;
    public int BuffIconID;
    public int AssetBundleID;
    public int TimelineID;
    public int Priority;

    public bool isDebuff => IsDebuff is 1 or 9;
    public bool isStatusType => IsDebuff is 8 or 9;
    public bool isProtected => (IsDebuff & ProtectionBits) != 0;
    /// <summary>
    /// Holds when 0x20 is set without 0x10: 0x20 is ever and protected, while 0x10 and 0x30 are
    /// just protected.
    /// </summary>
    public bool isEver => (IsDebuff & ProtectionBits) == EverBit;

    public void Init(int numCondParam, int conditionID)
    {
        // An existing array is kept and zeroed, so numCondParam counts only while CondParam is
        // null.
        CondParam ??= new int[numCondParam];
        Array.Clear(CondParam);
        BuffId = 0;
        Condition = conditionID;
        Method = Operation = SourceType = DestType = UseScript = BuffCategory = BuffGroup = 0;
    }

    /// <summary>Takes over what follows from the condition.</summary>
    public void Setup()
    {
        var condition = MstManager.Instance.GetProcessCondMst(Condition);
        Trigger = condition.Trigger;
        AllValues = UseScript != 0 || condition.LuaFuncName != null;
    }
}
