/*
 * Runs the opening, the closing and the episode releases of a page that slides over its owner's
 * illustration. A subclass calls Enter, which stores the owner's callbacks and starts the wipe,
 * then loads its title and rows. The illustration moves along with the wipe; its view point is
 * paused when the page has arrived and resumed as it leaves. ExitModal starts the way back, and
 * OnTransitionCallback hides the page at its end. OnClickEpisodeOpen leads a release through the
 * guard, the server call, the row's animation and a rebuild of the list.
 */
namespace Tessary.UI;

/// <summary>
/// The episodes of an ark or an outfit, over its owner's illustration. The owner keeps the back key, and says when an
/// episode may be released.
/// </summary>
public abstract class CollectionPage<T> : UISingletonPageBase<T> where T : CollectionPage<T>
{
    public delegate void EndCallback(bool isUpdated);

    const float DefaultWipeTimespan = 0.5f, ssAnimeTimespan = 0.75f;

    [Authored] protected UICollectionEpisodeList episodeList;
    [Authored("the name, as a picture")] Image titleImage;
    [Authored] CanvasGroup[] CanvasGroups = [];
    [Authored("header, footer, caption, content")] UIRect[] wipeMoveTargets = [];
    [Authored("where they come from")] Vector2[] WipeNodeMoveOffsets = [];

    protected bool isNeedReflesh;
    EndCallback? endCallback;
    /// <summary>
    /// Called with true to ask whether a release may start, and with false once it has ended.
    /// </summary>
    Func<bool, bool>? releaseGuard;
    UIWipeLogic.CallParameter wipeCallParam;
    LayerViewPoint? viewPoint;
    UIIllustImage? ssImage;
    (Vector3 Offset, float Scale) ssBase;

    /// <summary>Where the illustration stands while the page is open.</summary>
    protected abstract Vector3 IllustrationOffset { get; }

    /// <summary>The outfit whose voice greets an episode; 0 for none.</summary>
    protected virtual int Speaker => 0;

    public virtual void ExitModal()
    {
        if (!GetTransition().IsVisible) return;
        Wipe(isWipeOut: true);
        // The fields are emptied before the call, so an owner that enters the page again from the
        // callback does not lose its new callbacks. The call comes as the wipe starts, not at its
        // end.
        var ended = endCallback;
        endCallback = null;
        releaseGuard = null;
        ended?.Invoke(false);
    }

    public virtual void ClearLocalData() => episodeList.ClearLocalData();

    public void OnClickEpisodeOpen(UICollectionEpisodeItem item)
    {
        // A missing guard counts as a refusal.
        if (releaseGuard?.Invoke(true) != true) return;
        CommonUIManager.Instance.EnableBlocker(true, this);
        ServerCall.Send(this, OpenRequest(item.MyParam!.EpisodeId), () => item.EqisodeRelease(Speaker, () =>
        {
            // The ark or outfit is the same as before, so without force the list would keep its
            // rows and show the episode unreleased.
            ShowEpisodes(isForceUpdate: true);
            EndRelease();
        }), EndRelease);
    }

    protected abstract ExplainOpenRequest OpenRequest(int episodeId);

    protected abstract void ShowEpisodes(bool isForceUpdate);

    protected void Enter(LayerViewPoint? viewPoint, UIIllustImage? ssImage, Vector3 ssBaseOffset, float ssBaseScale,
        EndCallback? endCallback, Func<bool, bool>? releaseGuard)
    {
        Init();
        this.viewPoint = viewPoint;
        this.ssImage = ssImage;
        ssBase = (ssBaseOffset, ssBaseScale);
        this.endCallback = endCallback;
        this.releaseGuard = releaseGuard;
        Transform.SetAsLastSibling();
        Show(true);
        foreach (var group in CanvasGroups) group.Alpha = 0;
        Wipe(isWipeOut: false);
    }

    protected void LoadTitle(IconCollectionType collection, int serialNo, int archive)
    {
        // Hidden until its picture is there, lest the name shown before be seen.
        titleImage.Enabled = false;
        UIPageManager.Instance.LoadIcon(collection, serialNo, archive, titleImage.Expect((_, sprite, material, _) =>
        {
            titleImage.ShowPicture(sprite, material);
            titleImage.SetNativeSize();
        }));
    }

    protected override void OnInit()
    {
        this.BindTexts();
        InitWipe();
    }

    void InitWipe()
    {
        // The places set in the scene are where the wipe ends, so they are read once, before the
        // page moves anything: a node at 100 with an offset of 50 comes from 150. Zip stops at the
        // shorter array, so each target needs an offset.
        wipeCallParam = new(DefaultWipeTimespan, 0,
            [.. wipeMoveTargets.Zip(WipeNodeMoveOffsets, static (node, offset) =>
                new UIWipeLogic.PositionSegment(node.AnchoredPosition + offset, node.AnchoredPosition))],
            [.. CanvasGroups.Select(static _ => new UIWipeLogic.FadeSegment(0, 1))], null);
        SetupTransition(new UIWipeLogic(new()
        {
            MoveTargets = wipeMoveTargets, FadeTargets = CanvasGroups,
            SlideInFunction = Easing.OutCubic, SlideOutFunction = Easing.OutCubic,
        }), OnTransitionCallback);
    }

    void Wipe(bool isWipeOut)
    {
        StartTransition(isWipeOut, wipeCallParam);
        if (isWipeOut) SSPauseRequest(false);
        SSWipeRequest(isWipeOut);
    }

    void SSWipeRequest(bool isWipeOut)
    {
        if (ssImage == null) return;
        // How much wider the screen is than the default shape. At 1.2 times, an X offset of 100
        // becomes 120, while Y and Z stay.
        var widening = (float)Screen.Width / Screen.Height / UICommonUtil.DefaultAspect;
        var (offset, scale) = isWipeOut ? ssBase : (IllustrationOffset * new Vector3(widening, 1, 1), 1);
        ssImage.AnimLocation(offset, scale, ssAnimeTimespan);
    }

    void SSPauseRequest(bool isPause)
    {
        if (viewPoint == null) return;
        if (isPause) viewPoint.Pause();
        else viewPoint.Resume();
    }

    void OnTransitionCallback(UITransition.Status status)
    {
        if (status == UITransition.Status.WipeOut)
        {
            episodeList.SetDefaultShapePosition();
            Show(false);
        }
        else SSPauseRequest(true);
    }

    void EndRelease()
    {
        CommonUIManager.Instance.EnableBlocker(false);
        releaseGuard?.Invoke(false);
    }
}
