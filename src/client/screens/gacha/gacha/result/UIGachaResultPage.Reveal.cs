/*
 * Plays the reveal as one coroutine, StateReleaseIcon, which EnterModal starts once the icons are
 * filled. A single new unit or ark goes straight to its own page; otherwise the parcels break in
 * order. Visit makes the way to another page and back: it waits for the cover, opens the page,
 * waits while isAway is set, and lets Uncover clear the screen. Collapse sets isAway and Appear
 * clears it. FinishReveal then hands over to the buttons.
 */
using Tessary.Tutorial;
using Tessary.UI.Shop;
using Vantrel.Skeletal;

namespace Tessary.UI.Gacha;

/// <summary>The parcels open one by one. A new unit or ark, and an ark that turns pure, get a page between.</summary>
public sealed partial class UIGachaResultPage
{
    const float DisplayFadeInDuration = 0.3f, ReleaseIconInitWait = 1, ReleaseIconNextWait = 0.3f;
    const float FirstGetDelayTime = 1.5f, ArkEtherMaxDelayTime = 0.5f, MusicFadeInTime = 5;

    const string ReleaseAnimNameSSR = "anim_gacha_result_ssr_up_in", ReleaseAnimNameSR = "anim_gacha_result_sr_up_in";
    const string ReleaseAnimNameR = "anim_gacha_result_r_up_in";

    enum PlaySE : uint { Break = 100900, BreakNew = 100910 }

    [Authored("fills the screen while something new keeps the player waiting")] UIProxyButton skipBtn;
    [Authored("bursts from the parcel of something new")] SkeletonGraphic releaseSkeleton;
    [Authored] bool isReleaseSkeleton;

    /// <summary>
    /// The sounds started in this reveal, kept so that a skip can stop them.
    /// </summary>
    readonly List<uint> playSoundHandleList = [];

    /// <summary>Another page lies above.</summary>
    bool isAway;

    /// <summary>
    /// The list can hold more icons from a larger draw before; only the first iconCount belong to
    /// this one.
    /// </summary>
    IEnumerable<UIGachaResultIcon> Icons => iconList.Take(iconCount);

    IEnumerator StateReleaseIcon()
    {
        playSoundHandleList.Clear();
        releaseSkeleton.Owner.Active = false;
        if (iconCount == 1 && iconList[0].IconData.IsFirstGet)
        {
            iconList[0].ShowIcon(null, null);
            // Covers the screen at once, so the open icon isn't seen before its page.
            Common.FadeInColor(0, Color.White, null);
            yield return Visit(() => OpenFirstGet(iconList[0].IconData));
            yield return Wait.Seconds(ReleaseIconInitWait);
        }
        else
        {
            yield return Uncover();
            yield return Wait.Seconds(ReleaseIconInitWait);
            foreach (var icon in Icons)
            {
                // Tested before purity, so a new ark that is pure at once gets only the page for
                // something new. A plain break isn't waited for: the next parcel follows 0.3
                // seconds later, while the last is still opening.
                if (icon.IconData.IsFirstGet) yield return ToFirstGet(icon);
                else if (icon.IconData.IsCurrentArkEtherMax) yield return ToArkEtherMax(icon);
                else Break(icon, null);
                yield return Wait.Seconds(ReleaseIconNextWait);
            }
        }
        FinishReveal();
    }

    void Break(UIGachaResultIcon icon, Action? shown)
    {
        ClashEffectPlaySE(isNew: false);
        icon.ClashEffect(UpdateRedCrystal, shown);
    }

    void ClashEffectPlaySE(bool isNew) =>
        playSoundHandleList.Add(GameSound.PlaySe((uint)(isNew ? PlaySE.BreakNew : PlaySE.Break)));

    void StopSe()
    {
        foreach (var sound in playSoundHandleList) GameSound.StopSe(sound, 0);
    }

    void SetReleaseSkeleton(UIGachaResultIcon icon)
    {
        releaseSkeleton.Owner.Active = true;
        releaseSkeleton.Transform.Position = icon.Transform.Position;
        releaseSkeleton.Figure.Play(
            icon.IconData.Rare switch { 3 => ReleaseAnimNameSSR, 2 => ReleaseAnimNameSR, _ => ReleaseAnimNameR },
            loop: true);
    }

    IEnumerator ToFirstGet(UIGachaResultIcon targetIcon)
    {
        ClashEffectPlaySE(isNew: true);
        targetIcon.ChangeEffectFirstGet();
        skipBtn.Owner.Active = true;
        // The button is its own signal: a click hides it, which ends the wait early.
        for (var left = FirstGetDelayTime; left > 0 && skipBtn.Owner.Active; left -= Time.Delta) yield return null;
        var isSkipped = !skipBtn.Owner.Active;
        skipBtn.Owner.Active = false;
        // Stops all the sounds kept so far, not just the one of this parcel.
        if (isSkipped) StopSe();
        else if (isReleaseSkeleton) SetReleaseSkeleton(targetIcon);
        // Needs no count of red crystals, as a prize that turned into them is never new.
        targetIcon.ClashEffect(null, null);
        Common.FadeInColor(isSkipped ? 0 : DisplayFadeOutTime, Color.White, null);
        // The cover lies over the button by now.
        while (Common.IsFadeActive())
        {
            // A press or a first touch cuts the fade short, and the loop then ends.
            if (Input.WasButtonPressed(0) || Input.Touches is [{ Phase: TouchPhase.Began }, ..]) Common.FadeTerminate();
            yield return null;
        }
        yield return Visit(() => OpenFirstGet(targetIcon.IconData));
    }

    void OpenFirstGet(UIGachaResultIcon.ResultIconData prize)
    {
        // If no page comes, isAway stays false and Visit goes straight on.
        if (UIFirstGetPage.CreateInstance() is { } page) page.EnterModal(prize.Type, prize.TargetId, null, uiCamera);
    }

    IEnumerator ToArkEtherMax(UIGachaResultIcon targetIcon)
    {
        // Unlike a plain break, this waits until the prize shows in full, so the player sees "MAX"
        // before the ark's page covers it.
        yield return Flows.Await(shown => Break(targetIcon, shown));
        yield return Wait.Seconds(ArkEtherMaxDelayTime);
        Common.FadeIn(DisplayFadeOutTime, null, null, false);
        yield return Visit(() => OpenArk(targetIcon.IconData.TargetId, isEtherMax: true));
    }

    /// <summary>Opens a page once the screen is covered, and goes on when it has closed, or never opened.</summary>
    IEnumerator Visit(Action open)
    {
        while (Common.IsFadeActive()) yield return null;
        // Silences the glows while another page shows; Uncover starts those of closed parcels
        // again.
        foreach (var icon in Icons) icon.StopEffect();
        releaseSkeleton.Owner.Active = false;
        open();
        // Opening a page collapses this one, which sets isAway within the call. Hiding it here
        // doesn't wait for the fade of its own parts.
        if (isAway) Show(false);
        while (isAway) yield return null;
        yield return Uncover();
    }

    IEnumerator Uncover()
    {
        while (Common.IsFadeActive()) yield return null;
        // The glows start under the cover, so they are already there when it lifts.
        foreach (var icon in Icons) icon.ShowEffect();
        if (Common.IsShowFader()) Common.FadeOut(DisplayFadeInDuration, null);
        while (Common.IsFadeActive()) yield return null;
    }

    void FinishReveal()
    {
        // Allows going back. IsAtRest still waits for this coroutine to end, so taps count only a
        // moment later.
        isResultEffectComplete = true;
        Common.OpenItemOverflowInfoDialog(null);
        ButtonFade(1, ButtonFadeTime);
        var music = MasterUtil.GetDefineMstValue(DefineMstConst.DEFINE_BGM_HOME);
        // If the value is no number, the music stays as it is.
        if (uint.TryParse(music, CultureInfo.InvariantCulture, out var id))
            GameSound.PlayBgm(id, fadeOutTime: 0, fadeInTime: MusicFadeInTime);
        foreach (var icon in Icons) icon.UseTouch();
        // Cleared only now: SetButton has read this flag at the start to keep a tutorial draw from
        // being repeated.
        TutorialManager.Instance.SequenceControlFlgOff(ControlFlg.TutorialGachaResult);
    }
}
