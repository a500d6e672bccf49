using Ovrane.Timeline;
using static Ovrane.StateMachineDelegator;
using static Tessary.Battle.Unit.UnitBuffBase;

namespace Tessary.Battle.Unit;

// Casting: the timeline that comes before a skill's own.
public abstract partial class BattleUnit
{
    ActiveSkill StandbySkill;

    /// <summary>The cast is over, and another's time stop keeps the skill waiting.</summary>
    bool pendingMain;

    void UnitStateStandBy(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                playStarted = manager.IsBattleJudged();
                if (playStarted) GiveUpSkill();
                else if (ActiveSkill.IsValid) BeginCast();
                else playStarted = true;
                break;
            case Signal.Execute:
                UpdateCast();
                Rindle.UpdateMe();
                break;
            case Signal.Exit:
                // A cast that another skill replaces must not start that skill a second time when it runs out.
                if (standbyTLID != 0) StopTimeLinePlayer();
                standbyTLID = 0;
                if (!Status.IsBadStatus(BadStatusType.Freeze)) Rindle.Rindle.MotionSpeed = 1;
                SetDefaultShow();
                if (IsOperationUnit) Hud.HideCastGroup(false);
                manager.UnregisterUseSkill(this, StandbySkill.puid, true);
                ShowCastToPanel(false, !IsNextUnitState(UnitState.Main));
                break;
        }
    }

    void BeginCast()
    {
        StandbySkill = ActiveSkill;
        if (!manager.IsPlayback)
        {
            StandbySkill.puid = manager.TimeLineMng.GetNewPUID();
            StandbySkill.randSeed = (int)manager.LogMng.MakeRand();
        }
        if (manager.IsRecording) manager.LogMng.CreateSkillStandbyLog(this, StandbySkill, TargetUnit);
        manager.RegisterUseSkill(this, StandbySkill.skill!, StandbySkill.puid, true);
        succeededChain = pendingMain = false;
        aiInterval = 0;
        ResetGuardShield();
        if (ActiveSkill.IsSpecial) manager.LogMng.CreateSpecialLog(this, subUnitId, Direction);
        if (!ActiveSkill.IsMagic) return;
        if (IsOperationUnit) Hud.ShowCastGroup(ActiveMst.ShownName);
        ShowCastToPanel(true, false);
    }

    void UpdateCast()
    {
        if (!playStarted)
        {
            playStarted = true;
            if (SetupSkillTimeline(false, StandbySkill, 0, GetCastSpeed(), onCastEvent ??= StandbyMotionEndCallBack))
                standbyTLID = StandbySkill.puid;
            else ReserveNextState(manager.IsUnitPaused() ? UnitState.Idle : UnitState.Main);
        }
        else if (manager.IsBattleJudged())
        {
            GiveUpSkill();
            RequestState(UnitState.Idle);
        }
        else if (pendingMain)
        {
            if (manager.CanPlaySkillMain(this, ActiveSkill.puid)) StartSkillMain();
        }
        else if (standbyTLID != 0)
        {
            ThinkWhileBusy();
        }
        else if (!manager.IsPlayback)
        {
            RequestState(UnitState.Idle);
        }
    }

    /// <summary>In ten-thousandths, by which the pauses of a cast are stretched or shortened.</summary>
    public int GetCastSpeed() => Status.Buff.CombineSingleIntFlags(BuffFlag.ShorteningCast, 0, true, true, BattleBank);

    void StandbyMotionEndCallBack(TimelineProcessor player, TimelineEvent ev, int option)
    {
        if (ev is not (TimelineEvent.Finish or TimelineEvent.MotionEnd)) return;
        manager.UnregisterUseSkill(this, player.puid, true);
        if (player.puid != standbyTLID) return;
        TimelinePlayer = null;
        standbyTLID = 0;
        if (!Status.IsAlive) return;
        if (manager.IsBattleJudged())
        {
            ReserveNextState(UnitState.Idle);
        }
        else if (manager.IsDisabledSkill(ActiveSkill.puid))
        {
            manager.ReserveSkillMain(this);
            pendingMain = true;
        }
        else
        {
            StartSkillMain();
        }
    }

    void CommonCancelStandby()
    {
        if (nowState == UnitState.Standby)
        {
            ResetActiveSkill(true);
            standbyTLID = 0;
            pendingMain = false;
            Status.LendArmor(0, 0);
        }
        ReserveMagic.Clear();
        GroundCancelReceptionTime = SkyCancelReceptionTime = Closed;
        manager.CancelSkillMain(this);
        CorrectSkillTarget();
    }
}
