using Tessary.Battle.Log;

namespace Tessary.Battle;

/// <summary>What the player's units take along from one phase to the next, and when the game is closed.</summary>
public sealed partial class BattleManager
{
    public void SaveBattle(ResumeType type)
    {
        // A save holds whole points, and this battle is to go on as a resumed one would.
        PlayerParty.SummonPoint.DropFraction();
        foreach (var skill in PartyList.SelectMany(party => party.UnitList).SelectMany(unit => unit.Status.SkillList))
            skill.Sp.DropFraction();
        Progress.LastSummonPoint = PlayerParty.SummonPoint.Now;
        Progress.SavedUnits = PlayerParty.UnitList.ConvertAll(unit => unit.Status.SaveInfo());
        Progress.GlobalParam = LuaGlobal.CreateInstance().SaveAIGlobalParam();
        if (IsArena || BattleInfo.IsDebugView) return;
        BattleSave.CreateInstance().SaveBattle(this, BattleSave.Status.QuestNext, type, type != ResumeType.Normal);
    }

    /// <summary>Gives new units the gauges that theirs had in the phase before.</summary>
    void RestoreBattle()
    {
        if (Progress.SavedUnits is not { } saved) return;
        Progress.SavedUnits = null;
        PlayerParty.SummonPoint.Now = Progress.LastSummonPoint;
        foreach (var unit in PlayerParty.UnitList)
        {
            // A friend may lend the unit that the player has, too.
            var index = saved.FindIndex(info => info.UnitID == unit.Status.UnitID);
            if (index < 0) continue;
            unit.Status.RestoreInfo(saved[index]);
            saved.RemoveAt(index);
        }
    }
}
