using LuaNative;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle;

/// <summary>
/// What every script inside a battle may ask about it. Scripts name units by their unique ids, 0 for none; they count
/// skills, slots and places from 1, and MP in whole points.
/// </summary>
public abstract partial class BattleAIBaseLuaExecuter : LuaExecuter
{
    public enum UnitSide { ALL = 0, OPPONENT = 1, ALLY = 2, OWN = 3 }

    public enum UnitCond { BOTH = 0, ALIVE = 1, DEAD = 2 }

    public static readonly LuaScript.FunctionBind[] CommonFunctions = LuaBinder.Of<BattleAIBaseLuaExecuter>();

    static readonly List<int> TmpInt = [];
    static readonly Dictionary<int, Table> UnitSkillSlots = [];

    /// <summary>For whom the script acts.</summary>
    public ILuaUnit? ownUnit;
    /// <summary>0 for a main unit.</summary>
    public int subUnitId;
    public bool isArena;

    [Context] public ILuaUnitManager? manager { get; set; }

    [Context] protected BattleManager? Battle => manager is BattleManager battle && battle != null ? battle : null;

    /// <summary>Statuses are read from the running process, with what it has changed so far.</summary>
    protected virtual bool isProcess => false;

    public static void CommonInit() => UnitSkillSlots.Clear();

    public static LuaUnitStatus ConvertUnitStatus(UnitState state, bool isFly) => state switch
    {
        UnitState.Access or UnitState.Move or UnitState.Operation => LuaUnitStatus.MOVE,
        UnitState.Standby => LuaUnitStatus.STANDBY,
        UnitState.Main => LuaUnitStatus.MAIN,
        UnitState.Damage or UnitState.Constraint => isFly ? LuaUnitStatus.DAMAGESKY : LuaUnitStatus.DAMAGE,
        UnitState.Dead => LuaUnitStatus.DEAD,
        UnitState.Guard => LuaUnitStatus.GUARD,
        _ => LuaUnitStatus.IDLE,
    };

    public static Table MakeUnitTriggers(UnitTriggers triggers)
    {
        var table = new Table
        {
            ["Hp"] = triggers.Hp,
            ["Mp"] = triggers.Mp,
            ["Sp"] = triggers.SpF,
            ["Str"] = triggers.Atk,
            ["Def"] = triggers.Def,
            ["Int"] = triggers.Mag,
            ["Mnd"] = triggers.Mdef,
            ["Break"] = triggers.EnterBreak,
            ["PrevUnitStatus"] = (int)triggers.PrevUnitStatus,
            ["NewUnitStatus"] = (int)triggers.NewUnitStatus,
            ["PrevCastLv"] = triggers.PrevCastLv,
            ["NewCastLv"] = triggers.NewCastLv,
        };
        if (triggers.AddedBadStatusF is not 0 and var added)
            table["BadStatus"] = ByKey(BattleConstants.BadStatusKeys, status => (added >> status.index & 1) != 0);
        return table;
    }

    public override void Init()
    {
        manualUpdate = true;
        _funcTable = [.. CommonFunctions];
        InitFunctionTable(_funcTable);
        base.Init();
        SetValue("isArena", isArena);
    }

    public virtual void Clear()
    {
        manager = null;
        ownUnit = null;
    }

    public ILuaUnit? GetUnitByID(int uniqueId) => manager?.GetUnitByID(uniqueId);

    /// <summary>Only the battle's steps count as time here, never the frames.</summary>
    protected override void OnUpdate() { }

    protected abstract void InitFunctionTable(List<LuaScript.FunctionBind> list);

    /// <summary>The one list that functions answer with, emptied.</summary>
    protected static List<int> NewList()
    {
        TmpInt.Clear();
        return TmpInt;
    }

    /// <summary>Ids from <see cref="StatusType.MaxHp"/> on name the most that a value can be.</summary>
    protected static int ValueOf(ProcStatus status, StatusType id, bool final) =>
        id >= StatusType.MaxHp
            ? status.GetMaxStatus(id - (int)StatusType.MaxHp, final)
            : status.GetNowStatus(id, final);

    [Argument] protected ILuaUnit? ReadUnit(int index) => GetUnitByID(ReadInt(index));

    [Argument] protected BattleUnit? ReadBattleUnit(int index) => ReadUnit(index) as BattleUnit;

    [Result] protected void Push(ILuaUnit? unit) => Push(unit?.GetUniqueID() ?? 0);

    static Table ByKey(BattleConstants.StatPair[] keys, Func<BattleConstants.StatPair, DynValue> value) =>
        [.. keys.Select(pair => new TablePair(pair.key, value(pair)))];

    ILuaUnit? NamedOrOwn(int? id) => id is { } named ? GetUnitByID(named) : ownUnit;
}
