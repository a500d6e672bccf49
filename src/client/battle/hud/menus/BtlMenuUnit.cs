/*
 * Fills a party member's place and a mission's entry from battle data. A place takes its values
 * once in Setup, largely through the extension methods of MenuParts, and doesn't follow the unit
 * afterwards. A mission remembers whether it is achieved, and OnUpdate then moves its glow every
 * frame.
 */
namespace Tessary.Battle.UI;

/// <summary>A place of the party in the pause menu.</summary>
public sealed class BtlMenuUnit : Component
{
    [Authored] UIProxyButton button;
    [Authored("all that an empty place lacks")] UIRect showGroup;
    [Authored] Image thumbnail;
    [Authored] UIRect support;
    [Authored("a friend's, then a guest's")] ChangeSpriteImage plate;
    [Authored] Label friendText, npcText;
    [Authored] Image hpGauge, mpGauge;
    [Authored] Label hpText, mpText;
    [Authored] BtlSimpleIconGroup iconGroup;

    public void Setup(BattleUnit? unit, Action callback)
    {
        // An empty place is hidden and can't be clicked; its old callback and contents stay until
        // a unit is set again.
        showGroup.Owner.Active = button.Enabled = unit != null;
        if (unit == null) return;
        button.SetClickCallback(callback);
        thumbnail.ShowFace(unit);
        support.SetShown(unit.IsSupport);
        plate.ShowOrigin(unit, friendText, npcText);
        hpGauge.ShowHp(unit);
        // The bar uses the raw values, whereas the number below is divided by MpUnit and cut to a
        // whole.
        mpGauge.FillAmount = HudUtil.Ratio(unit.Status.GetMp(), unit.Status.GetMaxStatus(StatusType.Mp, true));
        Show(hpText, unit.ShownHp().Now);
        Show(mpText, unit.ShownMp().Now);
        iconGroup.Setup(unit);

        static void Show(Label number, int value)
        {
            number.Text = $"{value}";
            // The colour goes by the number as shown, so a rest of MP too small for a whole point
            // is coloured as none.
            number.Color = BtlMenuComponent.GetHpMpColor(value != 0);
        }
    }
}

/// <summary>A quest's mission with its reward; it glows once it is achieved.</summary>
public sealed class BtlMenuMission : Component
{
    const float GlowBlinkPhase = 1.6f;

    [Authored] Image bg, bg_achieved, icon, icon_achieved, iconGlow, rewardIcon;
    [Authored] Label text, rewardText;

    bool achieved;
    float elapsed;

    public void Setup(in QuestMissionInfo info)
    {
        achieved = info.status == MissionStatus.Achieved;
        elapsed = 0;
        bg.Owner.Active = icon.Owner.Active = !achieved;
        bg_achieved.Owner.Active = icon_achieved.Owner.Active = iconGlow.Owner.Active = achieved;
        // Clears what an earlier mission left; from here on only an achieved one gets its glow
        // changed in OnUpdate.
        ApplyGlowAlpha(0);
        text.Text = info.missionName;
        rewardText.Text = $"x{info.rewardAmount}";
        var show = rewardIcon.Expect();
        // A reward amount below 1 loads no icon.
        if (info.rewardAmount >= 1) UIPageManager.Instance.LoadIcon(info.rewardType, info.rewardId, show);
    }

    public void ApplyGlowAlpha(float alpha) => iconGlow.Color = iconGlow.Color.WithAlpha(alpha);

    protected override void OnUpdate()
    {
        // The clock moves on before it is read, and Setup restarts it at 0, so each blink begins
        // in the same phase.
        if (achieved) ApplyGlowAlpha(1 - HudUtil.Pulse(elapsed += Time.Delta, GlowBlinkPhase));
    }
}
