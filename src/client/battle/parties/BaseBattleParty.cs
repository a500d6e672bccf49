using System.Diagnostics.CodeAnalysis;
using Tessary.Battle.Log;

namespace Tessary.Battle.Unit;

/// <summary>One side of a battle. It owns its units and their sub-units, and takes them through each step.</summary>
public abstract partial class BaseBattleParty
{
    /// <summary>In steps: how long a side may be without anybody on the field.</summary>
    const int LongestExile = 300, LongestAbsence = 1200;

    public BattleManager manager;

    /// <summary>The members, each at its status's index.</summary>
    public readonly List<BattleUnit> UnitList = [];

    public readonly List<BattleUnit> SubUnitList = [];

    /// <summary>Which of the set-up's players it belongs to.</summary>
    public int UserIndex;

    /// <summary>It is another player's party, in the arena.</summary>
    public bool IsRival;

    int absence;

    protected BaseBattleParty(BattleManager manager, PartyType partyType)
    {
        this.manager = manager;
        PartyType = partyType;
        RootObj = new SceneObject(GetType().Name, manager.Owner);
    }

    public SceneObject RootObj { get; }
    public PartyType PartyType { get; set; }
    public bool IsPlayer => PartyType == PartyType.Player;
    public bool IsEnemy => PartyType == PartyType.Enemy;

    public TimerPoint SummonPoint { get; } = new(0, BattleConstants.SummonPointMax,
        BattleConstants.SummonPointRecoveryTime, BattleConstants.SummonPointRecoveryValue, 0, 0);

    public void Dispose() => RemoveAllUnits();

    public void RemoveAllUnits()
    {
        ForAll(static unit => unit.Destroy());
        UnitList.Clear();
        SubUnitList.Clear();
        LoadingUnits.Clear();
    }

    /// <summary>Destroys it with its sub-units, and closes the ranks.</summary>
    public void RemoveUnit(BattleUnit unit)
    {
        LoadingUnits.Remove(unit);
        UnitList.Remove(unit);
        for (var i = SubUnitList.Count - 1; i >= 0; i--)
        {
            var sub = SubUnitList[i];
            if (sub.MainUnit != unit) continue;
            SubUnitList.RemoveAt(i);
            LoadingUnits.Remove(sub);
            sub.Destroy();
        }
        unit.Destroy();
        for (var i = 0; i < UnitList.Count; i++)
            UnitList[i].Status.Index = i;
    }

    public void CheckChangeState() => ForAll(static unit => unit.CheckChangeState());
    public void UpdateState() => ForAll(static unit => unit.UpdateState());
    public void LateUpdateMe() => ForAll(static unit => unit.LateUpdateMe());

    public void UpdateStatus(bool timePaused)
    {
        if (!timePaused) PointUpdate();
        for (var i = 0; i < UnitList.Count; i++)
            UnitList[i].UpdateStatus(timePaused);
    }

    public void EvaluateTimeEvents()
    {
        if (!manager.IsPlayback) ForEach(UnitList, static unit => unit.EvaluateTimeEvents());
    }

    public void UpdateUnitDeathAlpha() => ForAll(static unit =>
    {
        if (!unit.HideFlg && unit.Owner.Active) unit.Rindle.UpdateDeathAlpha();
    });

    public void Clear() => ForEach(UnitList, static unit => unit.Clear());
    public void CancelAction() => ForEach(UnitList, static unit => unit.Intent.Cancel(BattleUnit.UnitState.None));

    void ForAll(Action<BattleUnit> action)
    {
        ForEach(UnitList, action);
        ForEach(SubUnitList, action);
    }

    /// <summary>Units may join meanwhile, and each may leave when it is its turn.</summary>
    static void ForEach(List<BattleUnit> units, Action<BattleUnit> action)
    {
        for (var i = 0; i < units.Count;)
        {
            var unit = units[i];
            action(unit);
            if (i < units.Count && ReferenceEquals(units[i], unit)) i++;
        }
    }

    public void ActionStart(bool isFirstWave, List<ProcessParam>? terrainProcs, TerrainEffectType terrainEffType)
    {
        ForEach(SubUnitList, sub => Start(sub, sub.MainUnit!, null, default));
        ForEach(UnitList, unit => Start(unit, unit, terrainProcs, terrainEffType));

        void Start(BattleUnit unit, BattleUnit main, List<ProcessParam>? procs, TerrainEffectType terrain)
        {
            if (main.nowState == BattleUnit.UnitState.Disappear) return;
            unit.OnActionStart(isFirstWave, procs, terrain);
            if (unit.IsAlive()) unit.ReserveNextState(BattleUnit.UnitState.Idle);
        }
    }

    public void OnWaveEnd(bool isWin) => ForEach(UnitList, unit => unit.OnWaveEnd(isWin));

    /// <param name="isCutOff">It hasn't come to its own end.</param>
    public void OnStopTimeline(int guid, bool isCutOff)
    {
        foreach (var unit in UnitList) unit.OnStopTimeline(guid);
        foreach (var unit in UnitList) unit.Presence.OnStopTimeline(guid, isCutOff);
        foreach (var unit in SubUnitList) unit.Presence.OnStopTimeline(guid, isCutOff);
    }

    /// <summary>A time stop holds all but its owner; the owner's target stays in sight.</summary>
    public void SetBlock(int guid, BattleUnit? owner, bool shouldBeHide, bool toAll)
    {
        var target = toAll || owner == null ? null : owner.TargetUnit;
        foreach (var unit in UnitList)
            if (unit != owner) unit.Holds.SetBlock(guid, shouldBeHide && unit != target);
    }

    public void ResetBlock(int guid)
    {
        foreach (var unit in UnitList)
            unit.Holds.ResetBlock(guid);
    }

    public virtual void ResetStateForContinue(int waitFrame) { }
    public virtual BattleUnit? GetBossUnit() => null;

    public bool CanPause(bool waitForSkillMain)
    {
        foreach (var unit in UnitList)
            if (!unit.Presence.IsAway && (unit.nowState == BattleUnit.UnitState.Main
                || waitForSkillMain && unit.nowState == BattleUnit.UnitState.Standby))
                return false;
        return true;
    }

    public int CountSurvivors()
    {
        var count = 0;
        foreach (var unit in UnitList)
            if (unit.IsAlive()) count++;
        return count;
    }

    public bool IsAnyUnitBusy() => UnitList.Exists(static unit => !unit.Presence.IsAway && unit.IsBusy());

    public bool IsSelectable(bool ignoreOperatable) =>
        UnitList.Exists(unit => unit.Stands && (ignoreOperatable || unit.Operatable));

    public List<int> MakeExiledList() =>
        [.. UnitList.Where(unit => unit.Presence.IsExiled).Select(unit => unit.GetUniqueID())];

    public bool GetUnitByID(int uniqueID, [NotNullWhen(true)] out BattleUnit? unit)
    {
        foreach (var member in UnitList)
        {
            if (member.GetUniqueID() != uniqueID) continue;
            unit = member;
            return true;
        }
        unit = null;
        return false;
    }

    public BattleUnit? GetUnitByDeckIndex(int deck)
    {
        foreach (var unit in UnitList)
            if (unit.DeckIndex == deck) return unit;
        return null;
    }

    /// <summary>The first one there after that unit, going round; without a unit, the first of all.</summary>
    public BattleUnit? GetNextAliveUnit(BattleUnit? unit, bool forOperation)
    {
        var first = unit != null ? unit.GetIndex() + 1 : 0;
        for (var i = 0; i < UnitList.Count; i++)
        {
            var next = UnitList[(first + i) % UnitList.Count];
            if (next != unit && (next.Operatable || !forOperation) && next.IsAliveEx(true) && next.Presence.IsOnField)
                return next;
        }
        return null;
    }

    /// <param name="isDead">They must have finished dying, too.</param>
    public bool IsAllDead(bool isDead)
    {
        foreach (var unit in UnitList)
        {
            if (!unit.IsMember || IsGivenUp(unit)) continue;
            if (isDead && !unit.IsDead || unit.IsAliveEx(true) || manager.LogMng.IsContains(unit, BtlLogType.Resurrect))
                return false;
        }
        return true;
    }

    /// <summary>Monsters may still be called in; a guest who was sent away has left the party alone.</summary>
    bool IsGivenUp(BattleUnit unit) =>
        unit.Presence is { IsAway: true, IsExiled: false } && (IsPlayer || absence >= LongestAbsence);

    public bool IsLastAttack() => IsAllDead(false);

    /// <summary>
    /// Nobody is there, though somebody lives: whoever was carried off comes back, and the others are given up after a
    /// while.
    /// </summary>
    /// <param name="isAwaited">A script runs that may still call them.</param>
    public void WatchField(bool isAwaited)
    {
        if (isAwaited || UnitList.Exists(static unit => unit.Stands)
            || !UnitList.Exists(static unit => unit.IsAlive()))
        {
            absence = 0;
            return;
        }
        if (++absence == LongestExile)
        {
            foreach (var unit in UnitList)
                if (unit.Presence.IsExiled && unit.IsAlive()) unit.Presence.ReturnFromExile();
        }
        if (absence == LongestAbsence)
            Vantrel.Log.Once("The hidden monsters of a wave were never called, and it goes on without them.");
    }

    /// <summary>
    /// Whether a unit should go round its target: always when two comrades take that side, else by chance for one.
    /// </summary>
    public bool IsDetour(BattleUnit owner, int side)
    {
        var crowd = 0;
        foreach (var unit in UnitList)
        {
            var offset = unit.Movement.TargetOffset.x * Math.Sign(side);
            if (unit.GetIndex() != owner.GetIndex() && unit.TargetUnit == owner.TargetUnit && unit.Movement.IsTargeting
                && offset > 0 && offset <= BattleConstants.DetourDistance
                && unit.nowState is >= BattleUnit.UnitState.Access and <= BattleUnit.UnitState.Main)
                crowd++;
        }
        return crowd > 1 || crowd == 1 && BattleRandom.Fight.Range(0, 2) == 0;
    }

    /// <summary>A square on the ground as wide as its living units stand; without any, the stage's middle.</summary>
    public Bounds GetCenterBounds()
    {
        Bounds? all = null;
        foreach (var unit in UnitList)
        {
            if (!unit.IsAlive() || unit.HideFlg) continue;
            var place = unit.GetGroundPosition().ToVector3();
            all = all?.Include(place) ?? new Bounds(place, Vector3.Zero);
        }
        return all is { } box ? box with { Extents = box.Extents with { Z = box.Extents.X } } : default;
    }

    public virtual IntVector GetInitialPosition(int deckIndex)
    {
        var assets = AssetManager.Instance;
        if (IsRival || IsEnemy) return new IntVector(assets.GetEnemyFormationPosition(deckIndex));
        var places = assets.GetPlayerFormation() is { Exists: true } formation ? formation.PositionList : [];
        return (uint)deckIndex < places.Length ? new IntVector(places[deckIndex]) : IntVector.zero;
    }

    public virtual void IncSummonPoint(int val) => SummonPoint.IncPoint(val);
    public virtual void DecSummonPoint(int val) => SummonPoint.DecPoint(val);

    void PointUpdate()
    {
        if (IsPlayer && SummonPoint.UpdateMeWithAddMul(0, RetrieveSommonRecovPower())) ShowSummonPoint();
    }

    public void AddSummonPointByDamage(BattleUnit unit)
    {
        if (!unit.IsPlayers) return;
        SummonPoint.IncPoint((1 + RetrieveSommonRecovPower() / 10000f) * BattleConstants.SummonPointByDamage);
        ShowSummonPoint();
    }

    /// <summary>What the living units' buffs add to the summon gauge's gains, in ten-thousandths.</summary>
    int RetrieveSommonRecovPower()
    {
        var power = 0;
        foreach (var unit in UnitList)
            if (unit.IsAlive()) power += unit.Status.Buff.CombineSingleIntFlags(BuffFlag.SummonRecovPower, 100);
        return power;
    }

    void ShowSummonPoint()
    {
        if (!IsRival) manager.Hud.UpdateSummonGauge(false);
    }
}
