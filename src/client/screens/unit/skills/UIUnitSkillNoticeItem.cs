/*
 * Fills a notice about a skill and holds it back until the icon has loaded. Setup marks it as not
 * ready, pauses the sequence and starts the load through Apply; OnLoadComplete marks it ready and
 * lets the sequence run from its start.
 */
namespace Tessary.UI.Unit;

/// <summary>Tells that a skill can be learned now, or is mastered. It sets out when its picture has come.</summary>
public sealed class UIUnitSkillNoticeItem : UINotificationMessageItem
{
    const uint ArrivalSe = 100440;

    [Authored] Image iconImage;
    [Authored] ChangeSpriteImage skillTypeImage;
    [Authored] SceneObject magicPointRoot, skillCostRoot;
    [Authored] Label magicPointText, skillCostText;

    /// <summary>Cleared while the queue would play the sound itself.</summary>
    bool chkPlaySe;

    /// <summary>
    /// Drops both messages, since Setup writes the texts. It must come before Setup, or there is no
    /// sequence to pause.
    /// </summary>
    public override void SetMessage(string message1, string message2, Sequence sequence) => Sequence = sequence;

    public void Setup(UISkillData skillData, string skillName, bool isMastery)
    {
        IsReady = false;
        chkPlaySe = false;
        text2.Text = skillName;
        text.Text = Wording.Of(skillData.isAutoSkill
            ? isMastery ? SkillMsg.PassiveMastered : SkillMsg.PassiveLearned
            : isMastery ? SkillMsg.MagicMastered : SkillMsg.MagicLearned);
        Sequence?.Pause();
        Apply(skillData.id, skillData.isAutoSkill, false, true);
        // Set after Apply, so a load that completes within Apply stays silent and a later one
        // plays the sound.
        chkPlaySe = true;
    }

    public void Apply(int skillId, bool isPassive, bool drawSC, bool drawMP)
    {
        // An unknown id is drawn from an empty skill instead of failing.
        var skill = SkillLooks.Find(skillId, isPassive) ?? new();
        skillTypeImage.ShowRole(skill);
        skillCostRoot.Active = drawSC;
        // A passive shows no magic points, whatever drawMP says.
        magicPointRoot.Active = drawMP && !isPassive;
        skillCostText.ShowNumber(skill.cost);
        magicPointText.ShowNumber(skill.SkillMst.INVOKE_COST);
        skill.LoadIcon(iconImage.Expect() + this.Expect((_, _, _, _) => OnLoadComplete()));
    }

    void OnLoadComplete()
    {
        IsReady = true;
        Sequence?.Restart();
        if (chkPlaySe) GameSound.PlaySe(ArrivalSe);
    }
}
