using Tessary.Battle.Log;

namespace Tessary.Battle.Unit;

/// <summary>
/// The buffs of one unit, in two banks: the passives that shape its status before the battle, and all that comes later.
/// </summary>
public partial class UnitBuffBase(ILuaUnit owner, ILuaUnitManager? manager)
{
    public const int UnitBank = 0, BattleBank = 1;

    /// <summary>A continuous trigger from here on ends its buff even in the step that added it.</summary>
    const int NoKeepFrame = 1000;

    static int uniqueID;

    protected readonly List<Buff>[] buffArray = [[], []];
    protected readonly ILuaUnitManager? manager = manager;
    protected readonly ILuaUnit owner = owner;

    bool WaveStarted => manager as BattleManager is var battle && battle != null && battle.waveStarted;

    public static int NewUID() => ++uniqueID;

    /// <summary>A battle numbers its buffs from 1, so that its record doesn't depend on those before it.</summary>
    public static void Reset() => uniqueID = PassiveIdIndex = 0;

    /// <summary>The owner isn't told.</summary>
    public void Dispose()
    {
        foreach (var bank in buffArray)
        {
            foreach (var buff in bank) buff.Dispose();
            bank.Clear();
        }
    }

    public IReadOnlyList<Buff> GetBank(int slot) => buffArray[slot];

    /// <returns>Null for a flag that no operation has.</returns>
    public static Buff? NewBuff(
        BuffFlag flag, int[]? procParams, out ProcOpe? procOpe, in LogEditParam edit, int processID,
        ProcTrigger trigger)
    {
        procOpe = ProcOpeInfo.CreateFromBuffFlag(flag);
        if (procOpe is null) return null;
        if (processID != 0)
        {
            procOpe.processID = processID;
            procOpe.ProcessMst = MstManager.Instance.GetProcessMst(processID);
        }
        procOpe.trigger = trigger;
        var buff = procOpe.NewBuff(procParams ?? [], flag, edit);
        buff?.CanCoexist = BuffFlagUtil.CheckCanCoexist(flag);
        return buff;
    }

    /// <summary>Adds the buff of the master table that the edit names, or else the edit itself.</summary>
    public Buff? AddBuff(in LogEditParam param, int processID, int[]? procParams, ILuaUnit? subj, bool waveStarted)
    {
        var buff = param.BuffID != 0
            ? NewMasterBuff(param, processID, procParams ?? [])
            : NewBuff(
                ProcessWork.StatTypeToBuffFlag(param.StatType), procParams ?? [param.Add, param.Mul, param.PostAdd],
                out _, param, 0, ProcTrigger.Undefined);
        if (buff is null) return null;
        RemoveBuffByCategory(buff);
        Bind(buff, subj);
        RegisterBuff(buff, BankOf(buff, buff.forStatus, waveStarted));
        return buff;
    }

    /// <summary>Adds a flag that the log has brought, or renews the buff that the edit names.</summary>
    public Buff? AddFlag(
        BuffFlag flag, in LogEditParam param, int[]? procParams, ILuaUnit? subj, int effTimelineID, int processID,
        ProcTrigger trigger)
    {
        var known = GetBuffByUID(param.Info.BuffUID);
        if ((known ?? NewBuff(flag, procParams, out _, param, processID, trigger)) is not { } buff) return null;
        buff.SetDefaultActiveParam(param, known is null ? null : procParams);
        buff.EffTimelineID = effTimelineID;
        Bind(buff, subj);
        if (trigger is ProcTrigger.Status or ProcTrigger.OnAddedBuff
            || (trigger == ProcTrigger.WaveStart && WaveStarted))
        {
            if (buff.isExactlyBuff) ProcessUtils.DoBuffProcess(buff, manager, owner);
            else buff.ActivateDefaultParam(buff.ProcOpe?.GetCombineInfo() ?? default);
        }
        if (known is null) RegisterBuff(buff, BankOf(buff, buff.forStatus, WaveStarted));
        else owner.OnAddBuff(buff);
        return buff;
    }

    /// <summary>Adds the buff that an operation has made of itself.</summary>
    public void AddFlag(ProcOpe ope, Buff buff, ILuaUnit? subj, int effTimelineID)
    {
        buff.SetDefaultActiveParam(ope.edit, null);
        buff.EffTimelineID = effTimelineID;
        Bind(buff, subj);
        // A screen works out the status from the first bank alone.
        var isPreview = subj is not (null or BattleUnit);
        RegisterBuff(buff, BankOf(buff, buff.forStatus || isPreview, WaveStarted));
    }

    public void RegisterBuff(Buff buff, int slot)
    {
        if (buff.Info.BuffUID == 0) buff.Info.BuffUID = NewUID();
        buffArray[slot].Add(buff);
        owner.OnAddBuff(buff);
    }

    /// <summary>Lets a buff that has been added act for the first time, if it doesn't wait for anything.</summary>
    /// <param name="buff">Null for the one that the edit names.</param>
    public void AddBuffNow(in LogEditParam param, Buff? buff)
    {
        buff ??= GetBuffByUID(param.Info.BuffUID);
        if (buff is null) return;
        if (param.BuffID != 0 && buff.Trigger is ProcTrigger.ByInterval or ProcTrigger.OnAddedBuff)
            ProcessUtils.DoBuffProcess(buff, manager, owner);
        owner.OnAddBuff(buff);
    }

    public Buff? GetBuffByUID(int uid)
    {
        foreach (var buff in All)
            if (uid != 0 && buff.Info.BuffUID == uid) return buff;
        return null;
    }

    public Buff? GetBuffByIndex(int index, int slot) =>
        (uint)index < buffArray[slot].Count ? buffArray[slot][index] : null;

    /// <summary>The first buff in which the flag is active.</summary>
    public Buff? FindFlag(BuffFlag flag, out int opeIdx)
    {
        foreach (var buff in All)
            for (opeIdx = 0; buff.IsAvailable && opeIdx < buff.numFlags; opeIdx++)
                if (buff.IsActiveFlag(opeIdx, flag)) return buff;
        opeIdx = 0;
        return null;
    }

    /// <summary>
    /// Makes room for a newcomer among the master buffs of its category: buffs and debuffs cancel each other, and of
    /// one kind only those stay that can coexist.
    /// </summary>
    public void RemoveBuffByCategory(Buff targBuff)
    {
        var category = targBuff.BuffCategory;
        var stacks = targBuff.CanCoexist;
        var harms = targBuff.Info.IsDebuff;
        if (category == 0) return;
        RemoveWhere(buff => buff.isExactlyBuff && buff.BuffCategory == category
            && (buff.Info.IsDebuff != harms || !stacks && !buff.CanCoexist));
    }

    /// <param name="buffGroup">0 for all that have a group.</param>
    public void RemoveBuffByGroup(int buffGroup, bool isBuff, bool isDebuff) =>
        RemoveWhere(buff => buff.IsBuffOrDebuff(isBuff, isDebuff) && buff.BuffGroup != 0
            && (buffGroup == 0 || buff.BuffGroup == buffGroup));

    public void RemoveBuffByUID(int uid)
    {
        if (GetBuffByUID(uid) is { } buff) Remove(buff);
    }

    /// <summary>Everlasting buffs stay.</summary>
    public void RemoveAllBuffs(bool keepProtected, bool immediately) =>
        RemoveWhere(buff => !buff.isEver && !(keepProtected && buff.isProtected), UnitBank, immediately);

    /// <summary>Hands over each buff that waits for the trigger.</summary>
    public void Evaluate(
        ProcessWork work, ProcPassiveSituation situation, ProcTrigger trigger, PassiveMethod method, bool pushDmgOrHeal)
    {
        foreach (var buff in All)
            if (buff.IsWaiting && buff.Trigger == trigger) method(work, buff, owner, situation, pushDmgOrHeal);
    }

    /// <summary>Runs the buffs that wait for a process of such a category.</summary>
    public void EvaluateProcessPassive(ProcessWork work, ProcTrigger trigger, ProcessMst processMst)
    {
        if (processMst.Categories is not { Length: > 0 } categories) return;
        foreach (var buff in All)
        {
            if (!buff.IsWaiting || buff.Trigger != trigger) continue;
            var condition = buff.isExactlyBuff ? buff.BuffMst?.CondParam : buff.ProcOpe?.ProcessMst?.CondParam;
            if (condition is [var category, ..] && categories.Contains(category))
                ProcessUtils.EvaluateBuffProcess(work, buff, owner, ProcPassiveSituation.Process, false);
        }
    }

    /// <summary>A preview in the middle of a hit clears only what it has made active itself.</summary>
    public void Cleanup(Buff.CleanLevel cleanLevel)
    {
        var preview = ProcessWork.current?.simulation;
        foreach (var bank in buffArray)
            for (var i = bank.Count - 1; i >= 0; i--)
                if (bank[i].Preview == preview) bank[i].Cleanup(cleanLevel);
    }

    public void Forget(DamageSimulationInfo preview)
    {
        foreach (var bank in buffArray)
            foreach (var buff in bank)
                if (buff.Preview == preview) buff.Deactivate();
    }

    public List<BuffSave> SaveRemainBuffs() =>
        [.. buffArray.SelectMany((bank, slot) => bank.Select(buff => BuffSave.FromBuff(buff, slot)))];

    /// <summary>The owner isn't told.</summary>
    public void RestoreBuffs(BuffSave[] bfs)
    {
        foreach (var bank in buffArray) bank.Clear();
        foreach (var record in bfs)
        {
            var buff = new Buff();
            buffArray[record.ToBuff(buff, manager, owner)].Add(buff);
            uniqueID = Math.Max(uniqueID, buff.Info.BuffUID);
        }
    }

    /// <summary>The buffs of both banks. The one in hand may be removed meanwhile.</summary>
    protected BuffWalk All => new(buffArray);

    protected void Remove(Buff buff, bool immediately = false)
    {
        if (!buffArray[BattleBank].Remove(buff) && !buffArray[UnitBank].Remove(buff)) return;
        owner.OnRemoveBuff(buff, immediately);
        buff.Dispose();
    }

    protected void RemoveWhere(Predicate<Buff> matches, int fromBank = BattleBank, bool immediately = false)
    {
        foreach (var bank in buffArray.AsSpan(fromBank))
            for (var i = bank.Count - 1; i >= 0; i--)
                if (i < bank.Count && matches(bank[i])) Remove(bank[i], immediately);
    }

    static int BankOf(Buff buff, bool shapesStatus, bool waveStarted) =>
        shapesStatus && buff.Trigger == ProcTrigger.Status && !waveStarted ? UnitBank : BattleBank;

    Buff? NewMasterBuff(in LogEditParam param, int processID, int[] procParams)
    {
        var row = MstManager.Instance.GetBuffMst(param.BuffID);
        if (!row.isProtected && owner is BattleUnit && !owner.IsAlive()) return null;
        var ope = ProcOpeInfo.CreateFromProcess((ProcOpeType)row.Operation, row.UseScript != 0);
        ope?.InitFromBuffMst(row, processID);
        if (ope?.NewBuff(procParams, BuffFlag.None, param) is not { } buff) return null;
        buff.BuffMst = row;
        buff.isExactlyBuff = true;
        buff.Trigger = (ProcTrigger)row.Trigger;
        buff.CanCoexist = BuffFlagUtil.CheckCanCoexist(ope.flag);
        buff.Length = buff.Info.Life;
        var ending = param.ContinuousTrigger;
        if (param.Info.LifeType == LifeType.Status)
            buff.SetStatusLife((ProcTrigger)(ending % NoKeepFrame), ending >= NoKeepFrame);
        buff.isProtected |= row.isProtected;
        buff.isEver |= row.isEver;
        return buff;
    }

    /// <summary>The buff gets copies of both statuses: it clears their edits when it goes.</summary>
    void Bind(Buff buff, ILuaUnit? subj)
    {
        buff.SubjUnit = subj;
        buff.OwnerUnit = owner;
        buff.subjStatus = default;
        if (subj is not null) buff.subjStatus.CopyFrom(subj.GetStatusParam());
        buff.ownerStatus.CopyFrom(owner.GetStatusParam());
    }

    /// <summary>
    /// Walks the buffs that each bank has when its turn comes, while processes add and remove others.
    /// </summary>
    protected struct BuffWalk(List<Buff>[] banks)
    {
        int bank = -1;
        int index;
        int left;

        public Buff Current { get; private set; } = null!;

        public readonly BuffWalk GetEnumerator() => this;

        public bool MoveNext()
        {
            if (left > 0 && index < banks[bank].Count && banks[bank][index] == Current) index++;
            while (left-- <= 0 || index >= banks[bank].Count)
            {
                if (++bank == banks.Length) return false;
                index = 0;
                left = banks[bank].Count;
            }
            Current = banks[bank][index];
            return true;
        }
    }
}
