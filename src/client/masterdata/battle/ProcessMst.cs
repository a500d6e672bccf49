/*
 * Holds the master data of one process, with the trigger taken from its condition. ParseProcessMst
 * fills the fields and then calls Setup; a record built by hand can size its arrays with the Init
 * methods, then needs the same call once Condition, Script and Categories are set.
 */
namespace Tessary.Battle.Data;

/// <summary>One effect of skills, bullets and passives as the battle reads it.</summary>
public sealed class ProcessMst
{
    public int ProcessId;
    public int Operation;
    public int Condition;
    public int[] CondParam;
    public int[]? Categories;
    public int[]? ParamBehaviour;
    public int Method;
    public int SourceType;
    public int DestType;
    public int Trigger;
    public int UnitCond;
    public bool Script;
    public int TimelineID;
    public bool AllValues;
    public int Priority;

    public void InitCondParam(int num) => CondParam = new int[num];

    public void InitCategoryParam(int num) => Categories = new int[num];

    public void InitParamBehaviour(int num) => ParamBehaviour = new int[num];

    /// <summary>Takes over what follows from the condition.</summary>
    public void Setup()
    {
        var condition = MstManager.Instance.GetProcessCondMst(Condition);
        Trigger = condition.Trigger;
        AllValues = Script || condition.LuaFuncName != null;
        // An empty array passes this test too, so null covers every case without a category.
        if (Categories != null && Array.TrueForAll(Categories, category => category == 0)) Categories = null;
    }
}
