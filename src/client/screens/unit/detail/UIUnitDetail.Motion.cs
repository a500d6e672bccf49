using System.Collections;
using System.Numerics;
using Ovrane;
using Tessary.UI.Common;
using Tessary.Util;
using Vantrel;
using Vantrel.Animation;
using Vantrel.UI;

namespace Tessary.UI.Unit;

/// <summary>
/// How its panels, illustration and figure come and go, and the two modes that take the whole screen.
/// </summary>
public sealed partial class UIUnitDetail
{
    enum PrimaryMode { Main = 0, Library = 1, EpisodeRelease = 2, Viewer = 3, Invalid = 4 }

    /// <summary>A panel that slides in from an offset and fades with its canvas group.</summary>
    [AuthoredRecord]
    public struct WipedNode
    {
        public UIRect? Node;
        public Vector2 Offset;
        public float InDelay, OutDelay;
    }

    const float WipeInBaseTime = 0.5f, WipeOutBaseTime = 0.35f, SwipeDescTimespan = 0.35f;
    const float SSImageShowFadeTime = 0.4f, SSImageShowScaleTime = 0.75f, SSImageShowStartScale = 1.25f;
    const float CharDotShowFadeTime = 0.4f, SSImageViewerDuration = 0.5f;
    const float ViewerMinScale = 0.45f, ViewerMaxScale = 1.25f, ViewerPanFactor = 0.275f, ViewerPinchFactor = 0.0015f;
    static readonly Vector3 ViewerReach = new(12, 15, 0);

    [Authored] WipedNode[] wipedNodes = [];
    [Authored("covers the scene")] CanvasGroup background;
    [Authored] UIIllustImage CharacterImage;
    [Authored] UISSViewer Viewer;
    [Authored] UIUnitDetailDot modCharDot;
    [Authored("all panels, and the viewer's controls")] UIRect rtDetailNode, rtViewerNode;

    UIWipeLogic[] wipeLogics = [];
    Vector2[] wnInitPositions = [];
    PrimaryMode primaryMode;

    Vector3 SSDetailOffset => UnitUtil.GetUnitSSOffset(UnitUtil.CharSSType.Detail, CurCharacterId);

    UICollectionUnitDressDetail? instanceLibrary;

    /// <summary>Only between the library and its release of an episode.</summary>
    public bool SetEpisodeRelease(bool on)
    {
        if (primaryMode != (on ? PrimaryMode.Library : PrimaryMode.EpisodeRelease)) return false;
        primaryMode = on ? PrimaryMode.EpisodeRelease : PrimaryMode.Library;
        return true;
    }

    static UIWipeLogic Slide(UIRect[] nodes, CanvasGroup[]? faded, Easing.CurveFunction coming,
        Easing.CurveFunction going) =>
        new(new() { MoveTargets = nodes, FadeTargets = faded, SlideInFunction = coming, SlideOutFunction = going });

    /// <summary>
    /// The page is busy with it to its end. Unlike a routine it only rests while the page is covered, and the next
    /// task of its kind takes its place.
    /// </summary>
    void Run(Busy kind, IEnumerator task, Action? ended = null)
    {
        busyPattern |= kind;
        msm.GetSM(kind.ToString()).Start(sm =>
        {
            if (task.MoveNext()) return;
            sm.Stop();
            busyPattern &= ~kind;
            ended?.Invoke();
        });
    }

    void InitWipeDefine()
    {
        wnInitPositions = Array.ConvertAll(wipedNodes, static wiped => wiped.Node!.AnchoredPosition);
        wipeLogics = Array.ConvertAll(wipedNodes, static wiped =>
            Slide([wiped.Node!], [wiped.Node!.Owner.GetOrAdd<CanvasGroup>()], Easing.OutCubic, Easing.InQuint));
    }

    void WipeIn(Action? callback)
    {
        Show(true);
        rtDetailNode.SetShown(true);
        rtViewerNode.SetShown(false);
        Tweens.Kill(background);
        background.FadeTo(1, WipeOutBaseTime);
        StartWipe(UIWipeLogic.WipeMode.WipeIn, callback);
    }

    void WipeOut(Action? callback, bool isPageExit)
    {
        if (isPageExit)
        {
            CharacterImage.ShowFade(false, SSImageShowFadeTime);
            background.FadeTo(0, SSImageShowFadeTime);
        }
        StartWipe(UIWipeLogic.WipeMode.WipeOut, callback);
    }

    void StartWipe(UIWipeLogic.WipeMode mode, Action? callback)
    {
        var isIn = mode == UIWipeLogic.WipeMode.WipeIn;
        for (var i = 0; i < wipeLogics.Length; i++)
        {
            var (wiped, place) = (wipedNodes[i], wnInitPositions[i]);
            wipeLogics[i].WipeStart(mode, isIn ? WipeInBaseTime : WipeOutBaseTime,
                isIn ? wiped.InDelay : wiped.OutDelay,
                [new(place + wiped.Offset, place)], [new(0, 1)], null);
        }
        SetActiveLocalBlocker(true);
        Run(Busy.Wipe, Step(wipeLogics), () =>
        {
            SetActiveLocalBlocker(false);
            callback?.Invoke();
        });
    }

    static IEnumerator Step(params UIWipeLogic[] wipes)
    {
        while (Array.Exists(wipes, static wipe => wipe.IsBusy))
        {
            foreach (var wipe in wipes) wipe.UpdateLogic(Time.Delta);
            yield return null;
        }
    }

    void ApplyCharacterSS()
    {
        CharacterImage.Clear();
        CharacterImage.LoadUnitSS(CurCharacterId, SSDetailOffset, SSImageShowStartScale, 0, 0);
        Run(Busy.CharSSLoading, ShowIllustration());

        IEnumerator ShowIllustration()
        {
            while (CharacterImage.IsBusy) yield return null;
            CharacterImage.AnimLocation(SSDetailOffset, 1, SSImageShowScaleTime);
            CharacterImage.ShowFade(true, SSImageShowFadeTime);
            for (var time = 0f; time < SSImageShowScaleTime; time += Time.Delta) yield return null;
        }
    }

    void ApplyCharacterDot()
    {
        modCharDot.Clear();
        modCharDot.LoadUnit(CurrentDressID, curCharacterIndex);
        Run(Busy.CharDotLoading, AwaitFigure(), () => modCharDot.FadeIn(CharDotShowFadeTime));

        IEnumerator AwaitFigure()
        {
            while (!modCharDot.IsReady() || IsBusy(Busy.Wipe)) yield return null;
        }
    }

    /// <param name="direction">−1 for a flick to the left, which brings the following tab.</param>
    void OnSwipeDescriptionRegion(UIUnitDetailDescriptionBase current, int direction)
    {
        if (IsBusy(Busy.Transition | Busy.DescriptionSwipe)) return;
        var index = (current.Index - direction + descTabs.TabCount) % descTabs.TabCount;
        var (from, to) = (current.Owner.Rect, descTabs.ShowDescription(index).Owner.Rect);
        var shift = new Vector2((from.Width + to.Width) / 2 * direction, 0);
        var slide = Slide([from, to], null, Easing.OutQuad, Easing.OutQuad);
        slide.WipeStart(UIWipeLogic.WipeMode.WipeIn, SwipeDescTimespan, 0,
            [new(Vector2.Zero, shift), new(-shift, Vector2.Zero)], null, null);
        descTabs.SetSelectableTabs(false);
        Run(Busy.DescriptionSwipe, Step(slide), () => descTabs.ApplyTab(index));
    }

    void StartViewerMode()
    {
        if (CharacterImage.GetLayerViewPoint() is not { } viewPoint) return;
        primaryMode = PrimaryMode.Viewer;
        var offset = UnitUtil.GetUnitSSOffset(UnitUtil.CharSSType.Viewer, CurCharacterId);
        Viewer.Create(Owner, viewPoint);
        (Viewer.MinScale, Viewer.MaxScale) = (ViewerMinScale, ViewerMaxScale);
        var input = CommonUIManager.Instance.InputAdapter;
        (input.PanMoveAdjust, input.PinchMoveAdjust) = (ViewerPanFactor, ViewerPinchFactor);
        Viewer.Setup(new()
        {
            ssSizeMin = -ViewerReach, ssSizeMax = ViewerReach, ssOffset = offset, ssScale = 1, startViewScale = 1,
        });
        CharacterImage.AnimLocation(offset, 1, SSImageViewerDuration);
        WipeOut(() =>
        {
            rtDetailNode.SetShown(false);
            rtViewerNode.SetShown(true);
            Viewer.ShowSlider();
            Viewer.Activate();
        }, isPageExit: false);
    }

    void EndViewerMode()
    {
        Viewer.Finish();
        CommonUIManager.Instance.InputAdapter.Reset();
        CharacterImage.AnimLocation(SSDetailOffset, 1, SSImageViewerDuration);
        WipeIn(() => primaryMode = PrimaryMode.Main);
    }

    void StartLibraryMode()
    {
        if (UICollectionUnitDressDetail.CreateInstance() is not { } library) return;
        (primaryMode, instanceLibrary) = (PrimaryMode.Library, library);
        library.EnterModal(new()
        {
            UnitData = MyUnitData, DressId = CurrentDressID, viewPoint = CharacterImage.GetLayerViewPoint(),
            ssImage = CharacterImage, ssBaseOffset = SSDetailOffset, ssBaseScale = 1, NeedReflesh = true,
        }, _ => EndLibraryMode(), SetEpisodeRelease);
        WipeOut(() => rtDetailNode.SetShown(false), isPageExit: false);
    }

    void EndLibraryMode()
    {
        if (primaryMode != PrimaryMode.Library) return;
        primaryMode = PrimaryMode.Invalid;
        instanceLibrary!.ExitModal();
        WipeIn(() => primaryMode = PrimaryMode.Main);
    }
}
