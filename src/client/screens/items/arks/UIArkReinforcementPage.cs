/*
 * Plays the scene that shows a strengthened ark. EnterModal fills in texts and values while all is
 * hidden, then a screen fade leads to Run. Run takes over the illustration, fills the gauge while
 * Fill tints the picture and raises the flash, and lets Reveal bring up the results in steps. Taps
 * only set a flag, which Reveal's waits read to end early and Run awaits before it removes the
 * page and calls back.
 */
namespace Tessary.UI;

/// <summary>The page that a strengthening starts from; it has nothing of its own.</summary>
public sealed class UIArkDetailPage : UISingletonPageBase<UIArkDetailPage>;

/// <summary>Shows a strengthened ark: a gauge fills, the picture flashes, and the gains appear one by one.</summary>
public sealed class UIArkReinforcementPage : UISingletonPageBase<UIArkReinforcementPage>
{
    const float LevelUpStartPosY = 66, LevelUpEndPosY = 170;
    const float ParamY = 54, ParamPitch = -32;
    /// <summary>
    /// Pause and GaugeTime are seconds, but the two starts are shares of GaugeTime: the tint begins
    /// after 0.56 s and the flash after 1.28 s.
    /// </summary>
    const float Pause = 0.2f, GaugeTime = 1.6f, TintStart = 0.35f, FlashStart = 0.8f;
    static readonly Color StartColor = new Color32(0, 0, 0, 0), MiddleColor = new Color32(167, 130, 50, 0),
        GoalColor = new Color32(255, 255, 255, 0);

    [Authored("gets the illustration")] UIRect Base;
    [Authored] SceneObject PlayGroup, ResultGroup, ParamGroup, SkillGroup;
    [Authored] UISimpleGauge Gauge;
    [Authored] Label ArkName, LevelUp, Level, Skill;
    [Authored("copied for each value; has the texts Name, Value and Diff")] UIRect Params;
    [Authored] Image Fader;
    [Authored] UIProxyButton TapArea;

    /// <summary>
    /// Kept between showings, so a row is copied only when there are more values than ever before.
    /// </summary>
    readonly List<UIRect> rows = [];
    bool tapped;

    public void EnterModal(UIArkDetailPage? relatedPage, UIIllustImage illust, UIArkData arkData, int level,
        UnitParameter newParams, string[]? addedSkills, Action? callback)
    {
        Init();
        TapArea.SetClickCallback(OnTapScreen);
        ArkName.Text = arkData.name;
        Level.Text = $"{level}";
        Skill.Text = string.Join('\n', addedSkills ?? []);
        // arkData.param must still hold the values from before the strengthening, or no gains
        // would show.
        SetNewParams(ArkLevels.Status(arkData.param), ArkLevels.Status(newParams));
        PlayGroup.Active = ResultGroup.Active = Fader.Owner.Active = false;
        Show(false);
        CommonUIManager.Instance.FadeIn(0.5f, () =>
        {
            UIPageManager.Instance.AddPage(this, new PageContext
            {
                showTitle = PageContext.ShowMode.Hide, showBackButton = PageContext.ShowMode.Hide,
                showHeader = PageContext.ShowMode.Hide, showFooter = PageContext.ShowMode.Hide,
                showCommonImmediate = true,
            });
            Show(true);
            StartRoutine(Run(illust, callback));
        }, null, false);
    }

    public void OnTapScreen() => tapped = true;

    public void EndModal() => StopRoutines();

    /// <summary>
    /// The scene can't be left by the back button; the tap at the end of Run closes it.
    /// </summary>
    public override bool CanHideByBackButton(PageContext context) => false;

    IEnumerator Run(UIIllustImage illust, Action? callback)
    {
        var common = CommonUIManager.Instance;
        yield return Wait(Pause, false);
        // The caller's illustration moves under Base, and this page doesn't move it back.
        illust.Transform.SetParent(Base);
        illust.Transform.LocalScale = Vector3.One;
        Gauge.Rate = 0;
        PlayGroup.Active = true;
        common.FadeOut(0.4f, null);
        while (common.IsFadeActive()) yield return null;
        yield return Wait(Pause, false);
        // Taps don't shorten this part, as endsByTap is false.
        yield return Wait(GaugeTime, false, rate => Fill(illust, rate));
        yield return Wait(Pause, false);
        // The flash is opaque by now, so the tint is taken off behind it.
        illust.AddColor = StartColor;
        yield return Reveal();

        // Forgets earlier taps, so that one meant to hurry the last step doesn't close the page as
        // well.
        for (tapped = false; !tapped;) yield return null;
        common.FadeIn(0.7f, () =>
        {
            Show(false);
            UIPageManager.Instance.RemovePage(this);
            callback?.Invoke();
        }, null, false);
    }

    void Fill(UIIllustImage illust, float rate)
    {
        Gauge.Rate = rate;
        // Runs from 0 to 2: 0 up to rate 0.35, 1 at 0.675 and 2 at the end. The first half blends
        // to MiddleColor, the second to GoalColor.
        var tint = 2 * Math.Max(rate - TintStart, 0) / (1 - TintStart);
        illust.AddColor = tint < 1
            ? Color.Lerp(StartColor, MiddleColor, tint)
            : Color.Lerp(MiddleColor, GoalColor, tint - 1);
        Fader.Owner.Active = true;
        // Stays at 0 up to rate 0.8, is half at 0.9 and full at 1.
        Fader.Color = Fader.Color.WithAlpha(Math.Max(rate - FlashStart, 0) / (1 - FlashStart));
    }

    IEnumerator Reveal()
    {
        PlayGroup.Active = false;
        ResultGroup.Active = true;
        tapped = false;
        LevelUp.Owner.Active = Level.Owner.Active = ParamGroup.Active = SkillGroup.Active = false;
        // The square makes the flash fade fast at first: halfway through, a quarter is left.
        yield return Wait(0.7f, true, rate => Fader.Color = Fader.Color.WithAlpha((1 - rate) * (1 - rate)));
        yield return Wait(Pause, true);
        LevelUp.Owner.Active = true;
        // A tap counts until it is reset, so one during the flash skips the pause after it too,
        // but not the title's rise.
        tapped = false;
        yield return Wait(0.3f, true,
            rate => LevelUp.Owner.Rect.AnchoredPosition = new Vector2(0,
                Easing.OutCubic(LevelUpStartPosY, LevelUpEndPosY, rate)));
        yield return Wait(Pause, true);
        Level.Owner.Active = true;
        tapped = false;
        yield return Wait(0.7f, true);
        ParamGroup.Active = true;
        // Without new skills the reveal ends here, and Run goes on to wait for the closing tap.
        if (Skill.Text.Length == 0) yield break;
        yield return Wait(0.5f, true);
        SkillGroup.Active = true;
    }

    IEnumerator Wait(float seconds, bool endsByTap, Action<float>? meanwhile = null)
    {
        for (var time = 0f; time < seconds && !(endsByTap && tapped); time += Time.Delta)
        {
            meanwhile?.Invoke(time / seconds);
            yield return null;
        }
        // Also reached when a tap cuts the wait short, so the flash still ends clear and the title
        // at its final height.
        meanwhile?.Invoke(1);
    }

    /// <summary>
    /// Both arrays need the order of UIConst.ParamNames, and before must be at least as long as
    /// values.
    /// </summary>
    void SetNewParams(int[] before, int[] values)
    {
        for (var i = 0; i < values.Length; i++)
        {
            if (i == rows.Count) rows.Add(Params.Owner.Copy(ParamGroup.Transform).Rect);
            var row = rows[i].Owner;
            row.Active = true;
            // The negative pitch stacks rows downwards: 54, 22, -10 and so on.
            row.Rect.AnchoredPosition = new Vector2(0, ParamY + ParamPitch * i);
            row.Need<Label>("Name").Text = UIConst.ParamNames[i].name;
            row.Need<Label>("Value").Text = $"{values[i]}";
            // Only a gain is shown: 120 to 135 gives 15↑, while an equal or lower value leaves the
            // text empty.
            row.Need<Label>("Diff").Text = values[i] > before[i]
                ? UIConst.SetColorCodeString(UIConst.UpColorStr, $"{values[i] - before[i]}↑")
                : "";
        }
    }
}
