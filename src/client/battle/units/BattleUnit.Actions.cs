/*
 * Takes a skill decision from the log, keeps it in ActiveSkill and requests the state that carries
 * it out. LogApplyActionDecision turns away what may not begin now and leaves magic to
 * ReservedMagic; the rest goes to Chain while a skill runs in Main, else to ChangeSkillMotion.
 * Both lead to Access, where the unit first walks into reach, or past it to the skill itself.
 * CancelAction takes things back, by what nowState says is under way. The unit's succeededChain
 * and lastActionID tie chained skills together under one action id.
 */
using Ovrane.Timeline;

namespace Tessary.Battle.Unit;

/// <summary>A skill under way or reserved, with what makes its timeline play the same in a replay.</summary>
public struct ActiveSkill
{
    public BattleSkill? skill;

    /// <summary>The play id of its timeline.</summary>
    public int puid;

    public int randSeed;
    /// <summary>
    /// Chain fills it from the next skill's restart frame. It goes back to 0 when a skill begins
    /// unchained or its approach is more than a hop back.
    /// </summary>
    public int skipFrame;
    public int pauseFrame;
    public int actionID;
    public bool succeededChain;

    public readonly bool IsValid => skill != null;

    /// <summary>0 without a skill.</summary>
    public readonly SkillType SkillType => (SkillType)(skill?.Mst.SkillType ?? 0);

    public readonly bool IsSpecial => SkillType == SkillType.SkillTypeSpecial;
    public readonly bool IsAttack => SkillType == SkillType.SkillTypeAttack;
    public readonly bool IsMagic => SkillType is SkillType.SkillTypeMagic or SkillType.SkillTypeCast;

    /// <summary>
    /// Frames and action id fall back to 0, so they have to be written after this call; only
    /// succeededChain is carried over.
    /// </summary>
    public void Set(BattleSkill? skill, int puid, int randSeed) =>
        this = new ActiveSkill { skill = skill, puid = puid, randSeed = randSeed, succeededChain = succeededChain };

    /// <summary>
    /// The frames and the action id stay as they are until the next Set.
    /// </summary>
    public void Clear() => (skill, puid, randSeed, succeededChain) = (null, 0, 0, false);
}

// From a decision in the log to the state that carries it out, and cancelling it.
public abstract partial class BattleUnit
{
    public const int SpecialButton = 3;

    public ActiveSkill ActiveSkill;

    /// <summary>
    /// True while the skill was chained to the one before. ChangeSkillMotion resets it, and so does
    /// an approach other than a hop back.
    /// </summary>
    public bool succeededChain;
    int lastActionID;

    /// <summary>
    /// Only for a unit with an active skill; without one it throws.
    /// </summary>
    internal SkillMst ActiveMst => ActiveSkill.skill!.Mst;

    public void LogApplyActionDecision(BattleUnit? target, BattleSkill skill, int puid, int randSeed, bool ignoreCost)
    {
        // The decision may come from before the unit's death, so it is checked again here.
        if (!Status.IsAlive) return;
        var type = (SkillType)skill.Mst.SkillType;
        // Magic leaves the active skill untouched: it may be reserved while another runs.
        if (type == SkillType.SkillTypeMagic)
        {
            ReservedMagic.ProcLog(target, skill, puid, randSeed);
            return;
        }
        // It may have been frozen since. A tap is tried again.
        if (Status.IsDisabledAction(ignoreBreak: true)) return;

        var running = nowState == UnitState.Main;
        var isSummon = type == SkillType.SkillTypeSummon;
        if (type == SkillType.SkillTypeAttack && (running || nowState == UnitState.Standby)) return;
        // Up to here ActiveSkill is still the running skill. These checks and forced compare it
        // with the new one, so they have to come before Set.
        if (running && (isSummon ? manager.IsPlayTimeStopSkill() : ActiveSkill.IsSpecial)) return;
        // A summon breaks into what is running without a window, and so does a special into a
        // plain attack.
        var forced = isSummon || ActiveSkill.IsAttack && type == SkillType.SkillTypeSpecial;

        Aim.SetTargetUnit(target);
        ActiveSkill.Set(skill, puid, randSeed);
        Costs.AreWaived = ignoreCost;
        FlashSkill(skill);
        if (running) Chain(skill, forced);
        else ChangeSkillMotion(false);

        // A chained skill shares the id of the one before it: an attack with id 7 and the skill
        // chained to it both have 7, and the next unchained one gets a new id. It is written last
        // because Set has cleared it.
        if (!succeededChain) lastActionID = manager.GetNewActionID();
        ActiveSkill.succeededChain = succeededChain;
        ActiveSkill.actionID = lastActionID;
    }

    /// <summary>Cuts the running skill short for the next, when a window is open or the next needs none.</summary>
    void Chain(BattleSkill skill, bool forced)
    {
        // A negative time is a closed window, and a negative restart frame means that the skill
        // can't be entered that way. Force opens the window but doesn't replace the frame: with −1
        // for the sky and 12 for the ground, a forced skill starts on the ground at 12.
        var inSky = (forced || Performance.SkyCancelReceptionTime >= 0) && skill.SkyReStartFrame >= 0;
        var onGround = (forced || Performance.GroundCancelReceptionTime >= 0) && skill.GroundReStartFrame >= 0;
        // Nothing is stopped or requested then, and the running skill plays on.
        if (!inSky && !onGround) return;
        ActiveSkill.skipFrame = inSky ? skill.SkyReStartFrame : skill.GroundReStartFrame;
        succeededChain = true;
        Performance.Stop();
        // In the sky there is no walking, so the approach is left out. On the ground Access may
        // still drop the chain when the way is too far.
        if (inSky || StartsInPlace) StartSkillMain();
        else RequestState(UnitState.Access);
    }

    bool StartsInPlace => (AccessType)ActiveMst.AccessType == AccessType.Stay || ActiveSkill.IsSpecial;

    /// <summary>Sets about the active skill.</summary>
    public void ChangeSkillMotion(bool counter)
    {
        if (!Status.IsAlive) return;
        Counter.IsRunning = counter;
        ActiveSkill.skipFrame = 0;
        succeededChain = false;
        Status.UnitTriggers.ForceChangeStatus = false;
        // A counter strikes from where it stands, and an attached sub-unit is held in place by its
        // main unit, so neither walks. Without an approach the standby comes first, if the skill
        // has one.
        if (!StartsInPlace && !counter && attachment is null) RequestState(UnitState.Access);
        else if (ActiveMst.Standby.IsValid()) StartSkillStandby();
        else StartSkillMain();
    }

    internal void StartSkillMain()
    {
        if (manager.IsPlayback) return;
        // The battle may have been decided since the skill was chosen.
        if (manager.IsBattleJudged()) GiveUpSkill();
        else RequestState(UnitState.Main);
    }

    void StartSkillStandby()
    {
        if (!manager.IsPlayback) RequestState(UnitState.Standby);
    }

    /// <summary>The battle is decided: no skill begins any more.</summary>
    internal void GiveUpSkill() => CancelAction(Status.IsAlive ? UnitState.Idle : UnitState.None);

    void FlashSkill(BattleSkill skill)
    {
        if (!IsOperationUnit) return;
        if (skill.IsAttack()) Hud.FlashAttackBtn();
        else if (skill.IsNormal()) Hud.FlashSkill(skill.Index);
        else if (skill.IsSpecial()) Hud.FlashSkill(SpecialButton);
    }

    public void SetSkillCancelReceptionTime(SkillCancelType type, int time)
    {
        // A negative time would mean a closed window, so it is not passed on.
        if (!IsOperationUnit || time < 0) return;
        Performance.AllowCancel(type, time);
    }

    public bool CanUseMagic() => !(SharesDisables && Status.IsDisabledMagic()) && !ActiveSkill.IsSpecial;

    /// <summary>
    /// Null passes as a skill that isn't disabled, so this also answers whether skills can be used
    /// at all.
    /// </summary>
    public bool CanUseSkill(BattleSkill? skill) =>
        !(SharesDisables && Status.IsDisabledSkill()) && !ActiveSkill.IsSpecial && skill is not { IsDisabled: true };

    /// <summary>
    /// A sub-unit with a state of its own is not held back by disabled magic or skills; a main unit
    /// is.
    /// </summary>
    internal bool SharesDisables => subUnitId == 0 || !independentState;

    /// <summary>
    /// Only Access, Move and Standby go on to next. In Main the performance is stopped and the
    /// state left alone, and in other states only a reserved magic is cancelled.
    /// </summary>
    public void CancelAction(UnitState next)
    {
        switch (nowState)
        {
            case UnitState.Access:
                Performance.End(keepSkill: false);
                Movement.End(next);
                ReplayedWalk.Stop();
                break;
            case UnitState.Move or UnitState.Standby:
                // A magic isn't lost without a word.
                if (ActiveSkill.IsMagic && Status.IsAlive) DrawCancel();
                Performance.Stop();
                ReservedMagic.Drop();
                // After the cancel notice, which asks whether the skill is a magic and would get
                // no for an answer once it is cleared.
                ResetActiveSkill(true);
                Aim.CorrectSkillTarget();
                if (nowState == UnitState.Move) Movement.End(next);
                else ReserveNextState(next);
                MoveClear();
                ReplayedWalk.Stop();
                break;
            case UnitState.Main when Performance.IsPlaying:
                Performance.Stop();
                break;
            case UnitState.Main:
                break;
            default:
                if (ReservedMagic.IsOn) CancelSkill();
                break;
        }
    }

    public virtual void OnChainedSkill() => Status.UnitTriggers.ForceChangeStatus = true;

    public virtual void OnUseSkill(int skillId) { }

    public void ResetActiveSkill(bool clearSkill)
    {
        // Before clearing, since IsSpecial reads the skill. With clearSkill false only the special
        // is ended, and the skill stays.
        if (ActiveSkill.IsSpecial) manager.Specials.End(this);
        if (!clearSkill) return;
        ActiveSkill.Clear();
    }

    public void OnChangeOperationUnit(bool active)
    {
        // Set first, so that what follows sees the new role. The panel is filled only for the unit
        // that takes over.
        IsOperationUnit = active;
        OnChangeOperationUnitForPlayback();
        if (active) ApplyBadStatusToPanel(false);
    }

    public void OnChangeOperationUnitForPlayback()
    {
        // A change of control in either direction drops an approach, a walk or a standby. A skill
        // already in Main plays on, and so does a counter.
        if (!Counter.IsRunning && nowState is UnitState.Access or UnitState.Move or UnitState.Standby)
            CancelAction(UnitState.Idle);
    }
}
