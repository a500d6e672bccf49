/*
 * Tracks why a unit may not use skills or magic as one set of flags, with a separate flag for each
 * cause, so that one cause can end while another still holds. SetBadStatus adds the flags of a
 * status and OnRemovedBadStatus takes them away; SetDisabledByProcess replaces only the two
 * process flags. Each write to Disabled also passes the outcome on to the skills in SkillList.
 */
namespace Tessary.Battle.Unit;

/// <summary>What bad statuses and processes keep a unit from doing.</summary>
public sealed partial class BattleUnitStatus
{
    [Flags]
    public enum DisableFlag
    {
        None = 0,
        MagicBySeal = 1,
        MagicBySilence = 2,
        MagicByRage = 4,
        MagicByProcess = 8,
        SkillBySeal = 16,
        SkillByCurse = 32,
        SkillByProcess = 64,
    }

    /// <summary>
    /// Has to hold each skill flag, because IsDisabledMagic counts whatever is outside this mask as
    /// a ban on magic.
    /// </summary>
    const DisableFlag NoSkills = DisableFlag.SkillBySeal | DisableFlag.SkillByCurse | DisableFlag.SkillByProcess;
    const DisableFlag ByProcess = DisableFlag.SkillByProcess | DisableFlag.MagicByProcess;

    /// <summary>What processes disable has changed since the arena's record was told.</summary>
    bool anyChangedDisables;

    public DisableFlag Disabled
    {
        get;
        private set
        {
            // Stored first, since IsDisabledSkill reads the new value back through Disabled.
            field = value;
            EnableAllSkill(!IsDisabledSkill());
        }
    }

    public bool IsDisabledSkill() => (Disabled & NoSkills) != 0;

    /// <summary>
    /// Uses isInBreak, which holds until EndBreak, and not IsInBreak, which turns false as soon as
    /// the remaining time is used up.
    /// </summary>
    public bool IsDisabledMagic() => (Disabled & ~NoSkills) != 0 || isInBreak;

    /// <param name="ignoreBreak">Neither break nor death count.</param>
    public bool IsDisabledAction(bool ignoreBreak) => (!ignoreBreak && (!IsAlive || IsInBreak))
        || IsBadStatus(BadStatusType.Paralysis) || IsBadStatus(BadStatusType.Freeze);

    public bool IsBadStatus(BadStatusType type) => BadStatus.IsBadStatus(type, false);

    public void EnableAllSkill(bool enabled)
    {
        foreach (var skill in SkillList) skill.IsDisabled = !enabled;
    }

    public void SetDisabledByProcess(bool disabledSkill, bool disabledMagic)
    {
        var now = (disabledSkill ? DisableFlag.SkillByProcess : 0) | (disabledMagic ? DisableFlag.MagicByProcess : 0);
        // Compared before Disabled is overwritten, and OR-ed so that a later call without a change
        // doesn't hide an earlier one. With SkillByCurse and MagicByProcess set (40), a call for
        // skills only gives 64 against 8: changed, and Disabled becomes 96.
        anyChangedDisables |= now != (Disabled & ByProcess);
        Disabled = Disabled & ~ByProcess | now;
    }

    /// <param name="withProcess">Also what processes have disabled.</param>
    public void ClearToDisableMagicAndSkill(bool withProcess)
    {
        Disabled &= withProcess ? DisableFlag.None : ByProcess;
        anyChangedDisables = false;
    }

    /// <param name="frames">Below 1 for the status's usual time.</param>
    public void SetBadStatus(BadStatusType type, int frames)
    {
        if (!IsAlive) return;
        BadStatus.Set(type, frames < 1 ? BattleConstants.GetBadStatusFrames(type) : frames);
        // The same trigger bit is raised when a status ends, so it marks a change and not only a
        // start.
        UnitTriggers.AddedBadStatusF |= BattleUnitBadStatus.BitOf(type);
        Disabled |= DisabledBy(type);
        if (type is BadStatusType.Silence or BadStatusType.Seal) Buff.RemovePrecastBuffs();
    }

    public void RecoveryBadStatus(BadStatusType type)
    {
        if (IsAlive && BadStatus.Recovery(type)) UnitTriggers.AddedBadStatusF |= BattleUnitBadStatus.BitOf(type);
    }

    public void AllRecoveryBadStatus()
    {
        UnitTriggers.AddedBadStatusF |= BadStatus.RecoveryAllBadStatuses(false);
        ClearToDisableMagicAndSkill(false);
    }

    /// <summary>
    /// With Curse and Seal both active, the end of Curse clears 32 but leaves 16, and skills stay
    /// disabled.
    /// </summary>
    public void OnRemovedBadStatus(BadStatusType type) => Disabled &= ~DisabledBy(type);

    /// <summary>
    /// Paralysis and Freeze have no flag, as IsDisabledAction asks for them directly.
    /// </summary>
    static DisableFlag DisabledBy(BadStatusType type) => type switch
    {
        BadStatusType.Curse => DisableFlag.SkillByCurse,
        BadStatusType.Silence => DisableFlag.MagicBySilence,
        BadStatusType.Seal => DisableFlag.SkillBySeal | DisableFlag.MagicBySeal,
        BadStatusType.Rage => DisableFlag.MagicByRage,
        _ => DisableFlag.None,
    };
}
