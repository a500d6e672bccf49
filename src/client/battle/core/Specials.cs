using Tessary.Battle.Effect;
using static Ovrane.StateMachineDelegator;
using static Tessary.Battle.BattleManager;

namespace Tessary.Battle;

/// <summary>
/// Specials have the stage for themselves, one after another: each waits for its turn, begins with a cut-in, and
/// gives way when its skill is over.
/// </summary>
public sealed class Specials(BattleManager battle)
{
    readonly List<BattleUnit> waiting = [];
    bool isCutInOpen;
    int cutInSteps;

    /// <summary>From the cut-in to the end of the skill.</summary>
    public BattleUnit? User { get; private set; }

    public bool IsPlaying => User != null;

    public bool CanBegin => waiting.Count > 0 && !IsPlaying && !battle.TimeStops.IsByPlay;

    /// <summary>A further one would have to wait.</summary>
    public bool AreBusy => battle.IsNowState(StateType.CutIn) || waiting.Count > 0 || IsPlaying;

    public bool IsUser(BattleUnit unit) => unit == User;

    public bool IsOfSpecial(int puid) =>
        puid != 0 && battle.TimeLineMng.FindPlayerByPUID(puid)?.SkillMst?.SkillType == (int)SkillType.SkillTypeSpecial;

    /// <summary>One that comes during a show or a choice is taken up when the fight goes on.</summary>
    public void Push(BattleUnit unit)
    {
        if (waiting.Contains(unit)) return;
        waiting.Add(unit);
        if (battle.IsFighting && CanBegin) battle.ReserveNextState(StateType.CutIn);
    }

    public void GiveUp(BattleUnit unit) => waiting.Remove(unit);

    public void ClearQueue() => waiting.Clear();

    /// <summary>The unit's skill is over.</summary>
    public void End(BattleUnit unit)
    {
        if (unit != User) return;
        User = null;
        battle.SkillTurns.EnableAllAction();
    }

    public void Clear()
    {
        ClearQueue();
        User = null;
    }

    /// <summary>From a special's turn until its cut-in is over: then its skill begins, and the fight goes on.</summary>
    public void CutIn(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                battle.ResetFlg(StateFlg.CutIn);
                cutInSteps = 0;
                isCutInOpen = Take() is { } unit && ShowCutIn(unit);
                if (!isCutInOpen) battle.ReserveNextState(StateType.Main);
                break;
            case Signal.Execute when !battle.ReplayControls.IsPaused:
                if (isCutInOpen
                    && (!battle.Hud.IsPlayCutIn() || IsOverdue(++cutInSteps * BattleConstants.Fps, "a cut-in")))
                {
                    Begin();
                    battle.ReserveNextState(StateType.Main);
                }
                EffectManager.Instance.UpdateMe();
                break;
            case Signal.Exit:
                if (isCutInOpen) Begin();
                battle.TimeStops.End(TimeStopCause.CutIn);
                break;
        }
    }

    BattleUnit? Take()
    {
        if (IsPlaying || waiting is not [var first, ..]) return null;
        waiting.RemoveAt(0);
        return first != null ? first : null;
    }

    bool ShowCutIn(BattleUnit unit)
    {
        if (!unit.Intent.Skill.IsValid) return false;
        User = unit;
        battle.SkillTurns.DisableAllAction(unit.Intent.Skill.puid, unit);
        battle.TimeStops.Begin(TimeStopCause.CutIn);
        if (GetBattleConfigValue(ConfigBattleType.ShowCutIn) != 0 && unit.Status.UnitDressID != 0)
            battle.Hud.PlayCutIn(unit.Status.UnitDressID, unit.Status.CharacterIndex);
        return true;
    }

    void Begin()
    {
        isCutInOpen = false;
        battle.Hud.StopCutIn();
        battle.CameraMng.ClearHold();
        if (User == null) return;
        User.Movement.AccessWarp();
        User.Performance.DoSkillMain();
    }
}
