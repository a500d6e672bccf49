/*
 * Takes a unit's numbers over a gap, in two forms. The small one, SaveInfo with its RestoreInfo,
 * holds gauges, the shield and skill points; the large one, Save with the other RestoreInfo, adds
 * edits, buffs and wave memory as plain arrays. The large restore fills the edit lists, computes
 * the status from the naked values and sets gauges and points after that. Clone and
 * CloneNakedStatus build on the naked values of another unit instead.
 */
using Tessary.Battle.Log;

namespace Tessary.Battle.Unit;

/// <summary>A status that goes on elsewhere: in the next phase, after the game was closed, or in a clone.</summary>
public sealed partial class BattleUnitStatus
{
    public BattleUnitSaveInfo SaveInfo() => new()
    {
        UnitID = UnitID,
        Hp = Current.Hp,
        Mp = Current.Mp,
        Vit = Current.Vit,
        Ether = Current.Ether,
        GuardShield = Guard.Now,
        Sp = [.. SkillList.Select(skill => skill.Sp.Now)],
        SpStack = [.. SkillList.Select(skill => skill.Sp.NowStack)],
    };

    public void RestoreInfo(in BattleUnitSaveInfo info)
    {
        // OnWaveStart computes the battle status only for a fresh unit, so a restored one skips
        // that.
        isFresh = false;
        // A saved Vit of 0 means full: with a maximum of 300, 0 comes back as 300 but 40 as 40.
        var vit = info.Vit == 0 ? MaxOf(StatusType.Vit) : info.Vit;
        Current = new() { Hp = info.Hp, Mp = info.Mp, Vit = vit, Ether = info.Ether };
        Guard.Now = info.GuardShield;
        RestoreSp(info.Sp, info.SpStack);
    }

    public void Save(BattleUnitSave save)
    {
        var info = SaveInfo();
        // RestoreGauges reads by position: Guard.Save gives five values, so they take 4 to 8, the
        // chain counts 9 and 10, Disabled 11 and the terrain 12. New values belong at the end.
        save.cur =
        [
            info.Hp, info.Mp, info.Vit, info.Ether, .. Guard.Save(), TotalChainCount, MaxChainCount, (int)Disabled,
            (int)lastTerrainEffType,
        ];
        (save.sp, save.sps) = (info.Sp, info.SpStack);
        save.bfs = [.. Buff.SaveRemainBuffs()];
        save.eeq = [.. EquipEdits.Select(LogEditEquipSave.Save)];
        save.uams = EditParamUtil.SaveEdits(UnitAddMuls);
        save.aams = EditParamUtil.SaveEdits(ArkAddMuls);
        save.bams = EditParamUtil.SaveEdits(BattleStatusAddMuls);
        save.ct = [.. CharTypes.Select(type => (int)type)];
        Memory.Save(save);
    }

    /// <summary>No passive runs again: what they did comes with the save.</summary>
    public void RestoreInfo(BattleUnitSave src)
    {
        isFresh = false;
        unitDirtyPhase = 0;
        EditParamUtil.LoadEdits(UnitAddMuls, src.uams);
        EditParamUtil.LoadEdits(ArkAddMuls, src.aams);
        EditParamUtil.LoadEdits(BattleStatusAddMuls, src.bams);
        EquipEdits.Clear();
        EquipEdits.AddRange(src.eeq.Select(edit => edit.Load()));
        CharTypes.Clear();
        CharTypes.AddRange(src.ct.Select(type => (CharacterType)type));
        Buff.RestoreBuffs(src.bfs);

        // Save writes no computed status, so it is built anew here, once edits and buffs are back.
        UnitStatus = logUnit.nakedSt;
        CalcEquipStatus();
        AddEquipment();
        FinishUnitStatus();
        BuildBattleStatus(false);

        RestoreGauges(src.cur);
        RestoreSp(src.sp, src.sps);
        Memory.Restore(src);
        owner.UpdatePanel();
    }

    /// <summary>The same unit once more, as it came into battle.</summary>
    public BattleUnitStatus Clone(BattleUnit newOwner, int uniqueID)
    {
        // logUnit goes first: the UniqueID setter writes into it, and the other order would bring
        // the source's id back.
        var clone = new BattleUnitStatus(newOwner, uniqueID)
        {
            logUnit = logUnit,
            UniqueID = uniqueID,
            UnitName = UnitName,
            UnitDressName = UnitDressName,
            Owner = Owner,
            UnitID = UnitID,
            CharacterID = CharacterID,
            CharacterIndex = CharacterIndex,
            UnitTriggers = UnitTriggers,
            EtherDropResist = EtherDropResist,
            Gender = Gender,
            WinTimelineID = WinTimelineID,
            SerialNo = SerialNo,
            AssetBundleID = AssetBundleID,
            BreakTime = BreakTime,
        };
        clone.Guard.CopyFrom(Guard);
        clone.SetCharType(BaseCharType);
        clone.SetNakedStatus(logUnit.nakedSt, [.. NakedPassives], EquipId, new(PassiveLevels));
        clone.SetArk(logUnit.arkID, logUnit.arkLv);
        foreach (var (slot, skill) in SkillSlot)
        {
            var copy = skill.Clone();
            clone.SkillSlot[slot] = copy;
            clone.AddSkill(copy);
        }
        return clone;
    }

    /// <summary>Takes the naked values of a unit that this one replaces.</summary>
    public void CloneNakedStatus(BattleUnitStatus src, bool keepCurrentParam)
    {
        logUnit.nakedSt = src.logUnit.nakedSt with { UniqueID = UniqueID };
        CalcUnitStatus1(manager.IsPlayback);
        CalcUnitStatus2(manager.IsPlayback);
        CalcBattleStatus(manager.IsPlayback);
        if (!keepCurrentParam) Fill();
    }

    /// <summary>
    /// A save with only 11 values still loads: Disabled and the terrain then read as 0. A shorter
    /// one throws.
    /// </summary>
    void RestoreGauges(int[] cur)
    {
        Current = new() { Hp = cur[0], Mp = cur[1], Vit = cur[2], Ether = cur[3] };
        Guard.Restore(cur.AsSpan(4));
        (TotalChainCount, MaxChainCount) = (cur[9], cur[10]);
        // Bad statuses aren't saved, so nothing would ever lift what they had disabled.
        Disabled = (DisableFlag)cur.ElementAtOrDefault(11) & ByProcess;
        // If the next wave has the same terrain, SetTerrainEffect returns early and doesn't run
        // its processes on top of the restored buffs.
        lastTerrainEffType = (TerrainEffectType)cur.ElementAtOrDefault(12);
    }

    void RestoreSp(int[] points, int[] stacks)
    {
        // Zip pairs by position and stops at the shortest list, so the skills must stand in the
        // order they were saved in; those left over keep their points.
        foreach (var (skill, now, stack) in SkillList.Zip(points, stacks))
            (skill.Sp.Now, skill.Sp.NowStack) = (now, stack);
    }
}
