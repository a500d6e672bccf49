using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle.Unit;

// Leaving the field.
public abstract partial class BattleUnit
{
    public bool shouldBeDisappear;

    /// <summary>It was told to leave and hasn't yet, whatever state came between.</summary>
    bool disappearPending;

    Action<BattleUnit>? disappearCallback;

    public void Disappear(AppearType type, int duration, Action<BattleUnit>? callback)
    {
        (appearType, appearDuration, disappearCallback) = (type, duration, callback);
        HideFlg = shouldBeShowStatus = false;
        shouldBeDisappear = disappearPending = true;
        RequestState(UnitState.Disappear);
    }

    public virtual void OnDisappared() { }

    void UnitStateDisappear(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                appearSM.Stop();
                if (appearType != AppearType.None) BeginDisappear();
                break;
            case Signal.Execute:
                if (UpdateShow()) break;
                Show(false, true, false);
                OnDisappared();
                IsExist = disappearPending = false;
                state.Transition(null);
                nowState = UnitState.None;
                Callbacks.CallOnce(ref disappearCallback, this);
                break;
        }
    }

    void BeginDisappear()
    {
        appearElapsed = 0;
        switch (appearType)
        {
            case AppearType.Quick:
                Show(false, true, true);
                appearDuration = 0;
                appearSM.Start(UpdateAppearFade);
                break;
            case AppearType.Run:
                appearSM.Start(UpdateDisappearRunOut);
                break;
            case AppearType.Jump:
                appearSM.Start(UpdateDisappearJumpOut);
                break;
            case AppearType.Enemy:
                PlayAppearEffect(BattleConstants.MonsterAppearEffectID, 0, stopFrame: 70);
                appearSM.Start(UpdateDisappearEnemy);
                break;
            case AppearType.Summon:
                PlayAppearEffect(BattleConstants.NpcAppearEffectID, SummonColor, stopFrame: 90);
                appearSM.Start(UpdateDisappearEffect);
                break;
            default:
                Rindle.SetDeathAlpha(0, appearDuration);
                Rindle.FadeDimmedColor(Color.Black, 2 * appearDuration / 3);
                appearSM.Start(UpdateAppearFade);
                break;
        }
    }

    void UpdateDisappearRunOut(MiniStateMachine sm)
    {
        if (sm.phase == 0)
        {
            PlanWay(position.ToVector3(), CalcOutOfSightPosition(BattleUtils.OppositDir(Direction)));
            PlayMoveMotion();
            sm.phase = 1;
        }
        if (++appearElapsed >= appearDuration)
        {
            Arrive();
            return;
        }
        var time = Progress(appearDuration);
        ApplyAppearPosition(time, 0);
        if (sm.phase != 1 || time < 0.7f) return;
        Rindle.SetDeathAlpha(0, 10);
        sm.phase = 2;
    }

    void UpdateDisappearJumpOut(MiniStateMachine sm)
    {
        if (sm.phase == 0)
        {
            PlanWay(position.ToVector3(), CalcOutOfSightPosition(Direction));
            sm.phase = 1;
        }
        appearElapsed++;
        if (sm.phase == 1)
        {
            if (!Crouch(deepestAt: 0.8f)) (appearElapsed, sm.phase) = (0, 2);
            return;
        }
        var flight = appearDuration - appearTime;
        var time = Progress(flight);
        ApplyAppearPosition(time, appearJumpHeight * time);
        if (time >= 1)
        {
            wayPlanned = false;
            EndAppear(0);
        }
        else if (sm.phase == 2 && time >= 0.5f)
        {
            Rindle.SetDeathAlpha(0, (int)(flight / 2));
            sm.phase = 3;
        }
    }

    void UpdateDisappearEnemy(MiniStateMachine sm)
    {
        const int DarkenFrames = 20, SinkFrames = 30;
        if (++appearElapsed == 1) Rindle.FadeDimmedColor(Color.Black, DarkenFrames);
        var sunk = Math.Clamp((appearElapsed - DarkenFrames) / GrowFrames, 0, 1);
        SetLocalScale(1, Easing.OutCubic(1, 0, sunk), 1);
        if (appearElapsed >= DarkenFrames + SinkFrames) sm.Stop();
    }

    void UpdateDisappearEffect(MiniStateMachine sm)
    {
        const int FadeStart = 60, FadeFrames = 20;
        if (++appearElapsed == FadeStart) Rindle.SetDeathAlpha(0, FadeFrames);
        if (appearElapsed >= MaterializeFrames) sm.Stop();
    }
}
