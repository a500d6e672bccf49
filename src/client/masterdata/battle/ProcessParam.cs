namespace Tessary.Battle.Data;

/// <summary>One process to run for an owner.</summary>
public struct ProcessParam
{
    const int MaxParams = 10;
    const int Always = 10000;

    /// <summary>A <see cref="PassiveAffiliation"/>.</summary>
    public int Affiliation;
    /// <summary>The owner's id among those of its kind.</summary>
    public int LocalID;
    /// <summary>The passive skill that carries the process; 0 for none.</summary>
    public int PassiveID;
    public int ProcessID;
    public int Trigger;
    public int Method;
    public int Operation;
    /// <summary>In 1/10000.</summary>
    public int Probability;
    public int[] Params;
    public int BuffUID;
    /// <summary>The passive announces itself when it fires.</summary>
    public bool HasPassiveLine;
    public ProcessMst? ProcessMst;

    public void Init()
    {
        Probability = Always;
        PassiveID = Method = Operation = Trigger = 0;
        Params = new int[MaxParams];
    }

    public void FromBuffMst(BuffMst row, int processID)
    {
        Trigger = row.Trigger;
        Method = row.Method;
        Operation = row.Operation;
        ProcessID = processID;
        PassiveID = 0;
    }

    public void FromProcessMst(ProcessMst row)
    {
        Trigger = row.Trigger;
        Method = row.Method;
        Operation = row.Operation;
        ProcessID = row.ProcessId;
        PassiveID = 0;
        ProcessMst = row;
    }
}
