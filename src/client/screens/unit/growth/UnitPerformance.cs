/*
 * Plays the page shown after a limit break or an awakening, and closes it on a tap. A subclass
 * fills in its own labels and then calls Perform, which resets the page to its hidden start, loads
 * the template with the skeletal graphics if need be, and hands over to InitAnim for the timed
 * sequence. Skip jumps to the final state by calling the same steps directly; Burst,
 * StartSkeletalIconAnim and End each keep a flag, so a step already reached isn't done twice. End
 * turns a tap from skipping into closing, and ExitModal readies the fields for another showing.
 */
using Ovrane.Localization;
using Tessary.UI.Calc;
using Vantrel.Effects;

namespace Tessary.UI.Unit;

/// <summary>
/// Base of the pages that celebrate a step: light gathers on the figure and bursts, the stars come one by one, rows
/// tell what is gained, and the unit has its say. A tap skips to the end, the next one closes.
/// </summary>
public abstract class UnitPerformance<T> : UISingletonPageBase<T> where T : UnitPerformance<T>
{
    const string LocalizeResolverName = "HomeUnit", LastStarSkeletalAnimName = "anim_icon_2";
    const int EffectStartTrigger = 1, EffectEndTrigger = 7;
    const uint GatherSe = 100460, StarSe = 100470, BurstSe = 100680;
    const float FlashEffectFrame = 180, IconSkeletalAnimDelayFrame = 20, FramesPerSecond = 60;
    /// <summary>
    /// 180 / 60 gives 3 seconds of gathering light, and 20 / 60 a third of a second between stars.
    /// </summary>
    const float FlashTime = FlashEffectFrame / FramesPerSecond,
        IconDelay = IconSkeletalAnimDelayFrame / FramesPerSecond;
    const float SlideTime = 0.2f, OffScreen = 1600, BalloonMargin = 70;

    [Authored("covers the page")] UIProxyButton backBtn;
    [Authored("fades the page in")] CanvasGroup content;
    [Authored] UIUnitDetailDot dot;
    [Authored] EffectInstance flashEffect;
    [Authored] UIRect titleRoot, backeffTrans, infoPanelRect, balloonRect;
    [Authored("a place for each star")] UIRect[] icons = [];
    [Authored("slide in one after the other")] UIRect[] rows = [];
    [Authored] Label voiceText;
    [Authored] CanvasGroup tapCanvas;

    readonly List<uint> soundHandles = [];
    readonly List<SceneObject> animations = [];
    LocalizeResolvers? unitLocal;
    Sequence? seq, touchSeq;
    int iconCount;
    uint voiceHandle;
    bool isAnimEnd, hasBurst, skeletalIconAnimEntry;

    /// <summary>It has the title, the light behind and the stars.</summary>
    protected abstract string SkeletonName { get; }

    /// <summary>For the stars that were there before.</summary>
    protected abstract string StarSkeletalAnimName { get; }

    /// <summary>
    /// The back button can't close the page halfway; until End has run only a tap does anything,
    /// and it skips.
    /// </summary>
    public override bool CanHideByBackButton(PageContext context) => isAnimEnd;
    public override void HideByBackButton(PageContext context) => ExitModal();

    /// <summary>
    /// While the template is still loading seq is null, so a tap neither skips nor closes. The
    /// sounds begun so far are stopped in either case; the voice isn't among them and is stopped by
    /// ExitModal.
    /// </summary>
    public void AnimComp()
    {
        if (isAnimEnd) ExitModal();
        else if (seq is not null) Skip();
        foreach (var handle in soundHandles) GameSound.StopSe(handle, 0);
        soundHandles.Clear();
    }

    public void ExitModal()
    {
        dot.Clear();
        seq?.Kill();
        touchSeq?.Kill();
        flashEffect.Stop();
        // These graphics are made for one showing, so leaving them would stack old stars and
        // titles under the next ones.
        foreach (var animation in animations) Destroy(animation);
        animations.Clear();
        if (voiceHandle != 0) GameSound.StopVoice(voiceHandle, 0.1f);
        seq = null;
        voiceHandle = 0;
        // Left true, the next showing would close on its first tap and its End would return at
        // once.
        isAnimEnd = false;
        Show(false);
        UIPageManager.Instance.RemovePage(this);
    }

    protected override void OnInit()
    {
        this.BindTexts();
        backBtn.SetClickCallback(AnimComp);
    }

    /// <param name="level">Of the limit break or the awakening; it counts from 1.</param>
    protected void Perform(int dressId, int level, VoiceTag voice)
    {
        Init();
        UIPageManager.Instance.AddPage(this, new PageContext
        {
            showTitle = PageContext.ShowMode.Hide,
            showBackButton = PageContext.ShowMode.Hide,
            showHeader = PageContext.ShowMode.Hide,
            showFooter = PageContext.ShowMode.Hide,
        });
        Show(true);
        dot.LoadUnit(dressId, 0);
        iconCount = level - 1;
        hasBurst = false;
        skeletalIconAnimEntry = false;
        content.Alpha = 0;
        tapCanvas.Alpha = 0;
        foreach (var icon in icons) icon.SetShown(false);
        foreach (var row in rows) row.AnchoredPosition = row.AnchoredPosition with { X = OffScreen };
        voiceText.Text = MasterUtil.GetUnitDressVoiceMstList(dressId)
            .Find(row => row.VOICE_TAGValue() == voice.ToString()).SERIFValue() ?? "";
        balloonRect.SetShown(voiceText.Text.Length > 0);
        // The text must be set by now, as its preferred height decides that of the balloon: 50
        // gives 120.
        balloonRect.SizeDelta = balloonRect.SizeDelta with { Y = voiceText.PreferredHeight + BalloonMargin };
        infoPanelRect.LocalScale = new(1, 0, 1);
        balloonRect.LocalScale = new(1, 0, 1);

        // Only a showing without the template waits for the load. Should the load give nothing,
        // InitAnim still runs, so the page can be finished and closed, but Animate then adds no
        // graphics.
        if (unitLocal != null) InitAnim(dressId, voice);
        else
            LanguageManager.Instance.LoadTemplate(LocalizeResolverName, template =>
            {
                // The load may end after the page has been destroyed.
                if (this == null) return;
                unitLocal = template != null ? template.Get<LocalizeResolvers>() : null;
                InitAnim(dressId, voice);
            });
    }

    /// <summary>
    /// The start times add up: figure at 1 s, gathering at 1.2, burst at 4.2, stars at 4.9, star
    /// sound at about 5.23, panel at 5.4. Each row then takes 0.3 s, so with three rows the balloon
    /// opens at 6.7, the voice starts at 6.9 and End runs at 7.
    /// </summary>
    void InitAnim(int dressId, VoiceTag voice)
    {
        seq = new Sequence().OwnedBy(this)
            .Append(content.FadeTo(1, 0.5f)).AppendPause(0.5f)
            .Append(() => dot.FadeIn(SlideTime)).AppendPause(SlideTime)
            .Append(() =>
            {
                flashEffect.Play();
                flashEffect.KickTrigger(EffectStartTrigger);
                Play(GatherSe);
                Pose("magic_standby");
            })
            .AppendPause(FlashTime)
            .Append(() =>
            {
                flashEffect.Stop();
                flashEffect.Play();
                flashEffect.KickTrigger(EffectEndTrigger);
                Play(BurstSe);
                Burst();
            })
            .AppendPause(0.7f).Append(() => StartSkeletalIconAnim(IconDelay))
            .AppendPause(IconDelay).Append(() => Play(StarSe))
            .AppendPause(0.5f - IconDelay).Append(infoPanelRect.ScaleTo(1, SlideTime));
        foreach (var row in rows) seq.AppendPause(0.1f).Append(row.MoveAnchoredXTo(0, SlideTime));
        seq.AppendPause(SlideTime).Append(balloonRect.ScaleTo(1, SlideTime))
            .Append(() => voiceHandle = GameSound.PlayVoiceTag(dressId, voice))
            .AppendPause(0.1f).Append(End);
    }

    void Skip()
    {
        seq!.Complete(false);
        flashEffect.Stop();
        // A timespan of 0 makes the figure fully visible at its next update, even if its fade
        // hadn't begun.
        dot.FadeIn(0);
        Burst();
        StartSkeletalIconAnim(0);
        End();
    }

    void End()
    {
        if (isAnimEnd) return;
        isAnimEnd = true;
        tapCanvas.Alpha = 1;
        touchSeq = new Sequence { Loops = -1 }.OwnedBy(this)
            .Append(tapCanvas.FadeTo(0, 1)).Append(tapCanvas.FadeTo(1, 1));
    }

    void Burst()
    {
        if (hasBurst) return;
        hasBurst = true;
        Animate(titleRoot, "anim_text", false, 0);
        Animate(backeffTrans, "anim_backeff", true, 0);
        Pose(UnitFigure.WinLoop);
    }

    /// <summary>
    /// Level 4 gives three stars, delayed by 0, 1 and 2 times the given delay; the third has the
    /// last-star animation, the first two that of the subclass. Level 1 gives none. A skip passes
    /// 0, so they start together.
    /// </summary>
    void StartSkeletalIconAnim(float delay)
    {
        if (skeletalIconAnimEntry) return;
        skeletalIconAnimEntry = true;
        for (var i = 0; i < Math.Min(iconCount, icons.Length); i++)
        {
            icons[i].SetShown(true);
            Animate(icons[i], i == iconCount - 1 ? LastStarSkeletalAnimName : StarSkeletalAnimName, false, i * delay);
        }
    }

    void Pose(string motion) => dot.UnitDot.PlayAnime(motion, true, 0);
    void Play(uint sound) => soundHandles.Add(GameSound.PlaySe(sound));

    void Animate(UIRect place, string animation, bool loop, float delay)
    {
        if (unitLocal == null || unitLocal.GetGraphicComponent<SkeletalAnimationController>(SkeletonName, place)
            is not { } player)
            return;
        animations.Add(player.Owner);
        player.Play(animation, loop, delay);
    }
}

/// <summary>
/// Shows the old and the new highest level after a limit break, and picks another voice line when
/// LimitLevel has reached the maximum. The labels are filled before Perform starts the page.
/// </summary>
public sealed class UIUnitLimitbreakPerformance : UnitPerformance<UIUnitLimitbreakPerformance>
{
    /// <param name="Level">The highest level before.</param>
    /// <param name="MaxLevel">The highest level from now on.</param>
    public record struct Param(int DressID, int Level, int MaxLevel, int LimitLevel)
    {
        public readonly bool IsLimitMax => LimitLevel == UnitUtil.MaximumLimitbreakLv;
    }

    [Authored] Label beforeLevelText, levelText;

    protected override string SkeletonName => "ot_limitbrk_spn";
    protected override string StarSkeletalAnimName => "anim_icon";

    public void EnterModal(Param param)
    {
        beforeLevelText.Text = Wording.Of(UnitMsg.MaxLevel, param.Level);
        levelText.ShowNumber(param.MaxLevel);
        Perform(param.DressID, param.LimitLevel, param.IsLimitMax ? VoiceTag.limitbreak2 : VoiceTag.limitbreak1);
    }
}

public sealed class UIUnitAwakenPerformance : UnitPerformance<UIUnitAwakenPerformance>
{
    /// <param name="Gains">What is added to the six values.</param>
    public record struct Param(int DressID, int AwakeLevel, int[] Gains, int[] Values);

    [Authored] UIUnitDetailAbilityItem abilityItem;
    [Authored] UIUnitDetailStatusPane statusPane;

    protected override string SkeletonName => "ot_awake_spn";
    protected override string StarSkeletalAnimName => "anim_icon_1";

    public void EnterModal(Param param)
    {
        abilityItem.SetupSpecial(param.DressID, param.AwakeLevel);
        // Both arguments are int arrays and the record lists them the other way round, so a swap
        // would compile and show wrong numbers.
        statusPane.ShowRaised(param.Values, param.Gains);
        Perform(param.DressID, param.AwakeLevel, VoiceTag.awake);
    }
}
