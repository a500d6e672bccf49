using Tessary.Battle.Log;

namespace Tessary.Battle.Unit;

/// <summary>A replay runs no passives: the recording tells it each change of a unit's values.</summary>
public sealed partial class BattleUnitStatus
{
    /// <summary>What the recording has been told.</summary>
    StatusParam CachedStatus;
    CurrentStatus CachedCurrent;

    /// <summary>A replay knows the naked values by itself.</summary>
    public void InitSampleStatus()
    {
        CachedStatus = logUnit.nakedSt;
        CachedCurrent = new() { Hp = CachedStatus.Hp, Mp = CachedStatus.Mp, Vit = CachedStatus.Vit };
        SampleBattleStatus();
    }

    /// <summary>Logs the maxima, resistances and whole MP that have changed since the last time.</summary>
    public void SampleBattleStatus()
    {
        BattleStatus.CalcFinalStatus();
        var now = BattleStatus.FinalStatus;
        Buff.CombineElementResists(ref now.ResistElem, UnitBuffBase.BattleBank);
        Buff.CombineBadStatusResists(ref now.ResistStat, UnitBuffBase.BattleBank);
        var values = Changes(BattleConstants.StatusParamKeys, now, (in s, key) => s.GetValue((StatusType)key));
        var elements = Changes(BattleConstants.ElementKeys, now,
            (in s, key) => s.ResistElem.GetValue((ElementType)key));
        var resists = Changes(
            BattleConstants.BadStatusKeys, now, (in s, key) => s.ResistStat.GetValue((BadStatusType)key));
        // A replay would let the MP follow their maximum.
        if (Current.Mp / MpUnit != CachedCurrent.Mp / MpUnit || now.Mp != CachedStatus.Mp)
            values |= 1 << BattleLogManager.CurrentMpBit;
        if ((values | elements | resists) == 0 && !anyChangedDisables) return;
        CachedStatus = now;
        CachedCurrent = Current;
        anyChangedDisables = false;
        var disables = Bits.Pack(
            Disabled.HasFlag(DisableFlag.SkillByProcess), Disabled.HasFlag(DisableFlag.MagicByProcess));
        manager.LogMng.CreateUnitStatusLog(owner, values, elements, resists, disables, now, Current);
    }

    /// <summary>The values go into the unit's own status, so that they outlast the next computing.</summary>
    public void ApplyLogUnitStatus(int[]? ints)
    {
        if (ints is not [var values, var elements, _, var disables, ..]) return;
        SetDisabledByProcess(new Bits(disables)[0], new Bits(disables)[1]);
        for (int pair = 0, i = BattleLogManager.UnitStatsHead; i + 1 < ints.Length; pair++, i += 2)
        {
            var key = ints[i];
            var value = ints[i + 1];
            if (pair < values) ApplyLoggedValue(key, value);
            else if (pair < values + elements) UnitStatus.ResistElem.SetValue((ElementType)key, value);
            else UnitStatus.ResistStat.SetValue((BadStatusType)key, value);
        }
        BuildBattleStatus(true);
        owner.UpdatePanel();
    }

    public void ResetForReplay()
    {
        Buff.RemoveAllBuffs(keepProtected: false, immediately: true);
        BadStatus.RecoveryAllBadStatuses(true);
        ClearToDisableMagicAndSkill(true);
        Current.Hp = UnitStatus.Hp;
        Current.Ether = 0;
        unitDirtyPhase = UnitPhase;
        isFresh = true;
    }

    delegate int ValueReader(in StatusParam status, int key);

    /// <summary>A bit for each key whose value isn't the one last logged.</summary>
    int Changes(BattleConstants.StatPair[] keys, in StatusParam now, ValueReader read)
    {
        var changed = 0;
        for (var i = 0; i < keys.Length; i++)
            if (read(now, keys[i].key) != read(CachedStatus, keys[i].key)) changed |= 1 << i;
        return changed;
    }

    void ApplyLoggedValue(int key, int value)
    {
        if (key == BattleLogManager.CurrentMpKey)
        {
            if (Current.Mp < value) owner.AddMp(value - Current.Mp);
            else owner.DecMp(Current.Mp - value);
            return;
        }
        var type = (StatusType)key;
        var diff = value - UnitStatus.GetValue(type);
        if (type == StatusType.Hp) EditMaxHp(value, diff);
        else if (type == StatusType.Mp) EditMaxMp(value, diff);
        else if (type == StatusType.Vit) EditMaxVit(value, diff);
        UnitStatus.SetValue(type, value);
        BattleStatus.FromStatusParam(UnitStatus);
    }
}
