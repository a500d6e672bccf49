/*
 * Moves the page's panels, loads and shows its illustration and figure, and leads in and out of
 * the viewer and the library. Longer work goes through Run, which raises a bit in busyPattern,
 * advances the task frame by frame and clears the bit at its end; the rest of the page reads these
 * bits to refuse input. Both modes set primaryMode first, wipe the panels out, and on their end
 * set it back and wipe the panels in. The illustration stays visible meanwhile, as the modes use
 * it too.
 */
namespace Tessary.UI.Unit;

/// <summary>
/// How its panels, illustration and figure come and go, and the two modes that take the whole screen.
/// </summary>
public sealed partial class UIUnitDetail
{
    /// <summary>
    /// EpisodeRelease can be reached only from Library and leads only back there. While it lasts,
    /// EndLibraryMode does nothing.
    /// </summary>
    enum PrimaryMode { Main = 0, Library = 1, EpisodeRelease = 2, Viewer = 3 }

    const float SwipeDescTimespan = 0.35f;
    /// <summary>
    /// The scaling outlasts the fade, so waiting for the scaling covers both.
    /// </summary>
    const float SSImageShowFadeTime = 0.4f, SSImageShowScaleTime = 0.75f, SSImageShowStartScale = 1.25f;
    const float CharDotShowFadeTime = 0.4f, SSImageViewerDuration = 0.5f;
    const float ViewerMinScale = 0.45f, ViewerMaxScale = 1.25f, ViewerPanFactor = 0.275f, ViewerPinchFactor = 0.0015f;
    /// <summary>
    /// Used in both directions: negated as the lower bound, as it stands for the upper.
    /// </summary>
    static readonly Vector3 ViewerReach = new(12, 15, 0);

    [Authored] PanelWipe.Panel[] wipedNodes = [];
    [Authored("covers the scene")] CanvasGroup background;
    [Authored] UIIllustImage CharacterImage;
    [Authored] UISSViewer Viewer;
    [Authored] UIUnitDetailDot modCharDot;
    [Authored("all panels, and the viewer's controls")] UIRect rtDetailNode, rtViewerNode;

    PanelWipe wipe;
    PrimaryMode primaryMode;

    /// <summary>
    /// Worked out at each reading, so it follows the outfit and character now shown.
    /// </summary>
    Vector3 SSDetailOffset => UnitUtil.GetUnitSSOffset(UnitUtil.CharSSType.Detail, CurCharacterId);

    /// <summary>
    /// Kept after the library has ended, because closing the page still clears its local data.
    /// </summary>
    UICollectionUnitDressDetail? instanceLibrary;

    /// <summary>Only between the library and its release of an episode.</summary>
    public bool SetEpisodeRelease(bool on)
    {
        // Switching on needs Library, switching off needs EpisodeRelease; otherwise nothing
        // changes and the answer is false. Asking twice for on therefore gives true, then false.
        if (primaryMode != (on ? PrimaryMode.Library : PrimaryMode.EpisodeRelease)) return false;
        primaryMode = on ? PrimaryMode.EpisodeRelease : PrimaryMode.Library;
        return true;
    }

    /// <summary>
    /// The page is busy with it to its end. Unlike a routine it only rests while the page is covered, and the next
    /// task of its kind takes its place.
    /// </summary>
    void Run(uint kind, IEnumerator task, Action? ended = null)
    {
        // The bit goes up before the first step, so the page counts as busy from this call on.
        // When a task is replaced, its ended is not called.
        busyPattern |= kind;
        msm.GetSM($"busy{kind}").Start(sm =>
        {
            // Only this one enumerator is advanced and what it yields is ignored, so a nested
            // routine yielded here would not run.
            if (task.MoveNext()) return;
            sm.Stop();
            // The bit falls before ended is called. Otherwise a task of the same kind started by
            // ended would lose its bit at once.
            busyPattern &= ~kind;
            ended?.Invoke();
        });
    }

    void WipeIn(Action? callback)
    {
        Show(true);
        rtDetailNode.SetShown(true);
        rtViewerNode.SetShown(false);
        // A fade to 0 from an earlier exit may still be running and would work against the one
        // below.
        Tweens.Kill(background);
        background.FadeTo(1, PanelWipe.WipeOutBaseTime);
        StartWipe(UIWipeLogic.WipeMode.WipeIn, callback);
    }

    void WipeOut(Action? callback, bool isPageExit)
    {
        // Illustration and background fade only when the page closes. For a mode or a covering
        // page they stay, and just the panels leave.
        if (isPageExit)
        {
            CharacterImage.ShowFade(false, SSImageShowFadeTime);
            background.FadeTo(0, SSImageShowFadeTime);
        }
        StartWipe(UIWipeLogic.WipeMode.WipeOut, callback);
    }

    void StartWipe(UIWipeLogic.WipeMode mode, Action? callback)
    {
        wipe.CallWipe(mode);
        SetActiveLocalBlocker(true);
        Run(BUSY_WIPE, Step(wipe.UpdateWipe), () =>
        {
            // Input is freed before the callback, so that a wipe started by the callback keeps its
            // own blocker.
            SetActiveLocalBlocker(false);
            callback?.Invoke();
        });
    }

    /// <summary>
    /// Works off a function that takes the frame's time and returns true as long as it has more to
    /// do.
    /// </summary>
    static IEnumerator Step(Func<float, bool> goesOn)
    {
        while (goesOn(Time.Delta)) yield return null;
    }

    void ApplyCharacterSS()
    {
        CharacterImage.Clear();
        // Loaded at 1.25 times its size, from which it settles to 1 while it fades in.
        CharacterImage.LoadUnitSS(CurCharacterId, SSDetailOffset, SSImageShowStartScale, 0, 0);
        Run(BUSY_CHARSS_LOADING, ShowIllustration());

        IEnumerator ShowIllustration()
        {
            while (CharacterImage.IsBusy) yield return null;
            CharacterImage.AnimLocation(SSDetailOffset, 1, SSImageShowScaleTime);
            CharacterImage.ShowFade(true, SSImageShowFadeTime);
            // The two animations run by themselves. This loop only holds the busy bit until the
            // longer one is over, which keeps menus and outfits locked.
            for (var time = 0f; time < SSImageShowScaleTime; time += Time.Delta) yield return null;
        }
    }

    void ApplyCharacterDot()
    {
        modCharDot.Clear();
        modCharDot.LoadUnit(CurrentDressID, curCharacterIndex);
        // The figure fades in only when it is loaded and no wipe is moving. Its bit is not part of
        // InTransition, so menus may open meanwhile, though the back button waits.
        Run(BUSY_CHARDOT_LOADING, AwaitFigure(), () => modCharDot.FadeIn(CharDotShowFadeTime));

        IEnumerator AwaitFigure()
        {
            while (!modCharDot.IsReady() || IsBusy(BUSY_WIPE)) yield return null;
        }
    }

    /// <param name="direction">−1 for a flick to the left, which brings the following tab.</param>
    void OnSwipeDescriptionRegion(UIUnitDetailDescriptionBase current, int direction)
    {
        if (!IsBusy(InTransition | BUSY_DESCRIPTION_SWIPE)) StartSwipeDescription(current, direction);
    }

    void StartSwipeDescription(UIUnitDetailDescriptionBase current, int direction)
    {
        // Adding the count keeps the number from going below zero, and the remainder wraps it
        // round. With 4 tabs, tab 3 and −1 give 0, while tab 0 and 1 give 3.
        var index = (current.Index - direction + descTabs.TabCount) % descTabs.TabCount;
        var from = current.Owner.Rect;
        var to = descTabs.ShowDescription(index).Owner.Rect;
        // The distance between the centres of two neighbours. With both 600 wide and −1 it is
        // −600: the old tab moves from 0 to −600, the new one from 600 to 0.
        var shift = new Vector2((from.Width + to.Width) / 2 * direction, 0);
        var slide = new UIWipeLogic(new()
        {
            MoveTargets = [from, to], SlideInFunction = Easing.OutQuad, SlideOutFunction = Easing.OutQuad,
        });
        slide.WipeStart(UIWipeLogic.WipeMode.WipeIn, SwipeDescTimespan, 0,
            [new(Vector2.Zero, shift), new(-shift, Vector2.Zero)], null, null);
        descTabs.SetSelectableTabs(false);
        // The new tab is applied only when the slide has ended; until then another swipe is
        // refused by the bit.
        Run(BUSY_DESCRIPTION_SWIPE, Step(slide.UpdateLogic), () => descTabs.ApplyTab(index));
    }

    void StartViewerMode()
    {
        // Without a view point nothing has been changed yet, and the page stays in Main.
        if (CharacterImage.GetLayerViewPoint() is not { } viewPoint) return;
        primaryMode = PrimaryMode.Viewer;
        var offset = UnitUtil.GetUnitSSOffset(UnitUtil.CharSSType.Viewer, CurCharacterId);
        Viewer.Create(Owner, viewPoint);
        Viewer.MinScale = ViewerMinScale;
        Viewer.MaxScale = ViewerMaxScale;
        // The adapter is shared with the rest of the interface, so EndViewerMode has to reset
        // these factors.
        var input = CommonUIManager.Instance.InputAdapter;
        input.PanMoveAdjust = ViewerPanFactor;
        input.PinchMoveAdjust = ViewerPinchFactor;
        Viewer.Setup(new()
        {
            ssSizeMin = -ViewerReach, ssSizeMax = ViewerReach, ssOffset = offset, ssScale = 1, startViewScale = 1,
        });
        CharacterImage.AnimLocation(offset, 1, SSImageViewerDuration);
        // The viewer takes over only once the panels are gone. Until then the wipe's bit also
        // keeps the back button from ending the mode half begun.
        WipeOut(() =>
        {
            rtDetailNode.SetShown(false);
            rtViewerNode.SetShown(true);
            Viewer.Activate();
        }, isPageExit: false);
    }

    void EndViewerMode()
    {
        Viewer.Finish();
        CommonUIManager.Instance.InputAdapter.Reset();
        CharacterImage.AnimLocation(SSDetailOffset, 1, SSImageViewerDuration);
        primaryMode = PrimaryMode.Main;
        WipeIn(null);
    }

    void StartLibraryMode()
    {
        if (UICollectionUnitDressDetail.CreateInstance() is not { } library) return;
        primaryMode = PrimaryMode.Library;
        instanceLibrary = library;
        // The library works on this page's own illustration, which is why the wipe below leaves it
        // in place.
        library.EnterModal(new()
        {
            UnitData = MyUnitData, DressId = CurrentDressID, viewPoint = CharacterImage.GetLayerViewPoint(),
            ssImage = CharacterImage, ssBaseOffset = SSDetailOffset, ssBaseScale = 1, NeedReflesh = true,
        }, _ => EndLibraryMode(), SetEpisodeRelease);
        WipeOut(() => rtDetailNode.SetShown(false), isPageExit: false);
    }

    void EndLibraryMode()
    {
        // Both the back button and the library's own callback come here. Whichever is second finds
        // the mode already left and does nothing, even if it is called from within ExitModal.
        if (primaryMode != PrimaryMode.Library) return;
        // At once: another page may take the wipe's end away.
        primaryMode = PrimaryMode.Main;
        instanceLibrary!.ExitModal();
        WipeIn(null);
    }
}
