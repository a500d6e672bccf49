namespace Tessary.Battle.Data;

/// <summary>When a process or a buff takes effect.</summary>
public sealed class ProcessCondMst
{
    public int CondId;
    public int Trigger;
    /// <summary>The function of the condition script that decides; null when the trigger is enough.</summary>
    public string? LuaFuncName;
}
