/*
 * Runs the overlay of the area map: buttons, continent name, header and harvest number. Initialize
 * must come before Show, since it gives the slides their panels; the scene hands in the buttons'
 * actions. Show moves the footer, the right panel, the continent name and the header together and
 * reports the new state through the show callback. Apart from that, a tick each second, subscribed
 * while the component is enabled, marks ended conquests once SetConquestBtCallback has found the
 * feature open.
 */
using Tessary.AreaMap;
using Tessary.UI.Home;

namespace Tessary.Scene;

/// <summary>The buttons and signs over the map. The scene says what they do.</summary>
public sealed class AreaMapPage : Component
{
    /// <summary>
    /// Animations are found by an id's distance from this one: 101 plays "tamis", 105 plays
    /// "vesper".
    /// </summary>
    const int FirstAreaId = 101;

    /// <summary>The continents' announcements, in the order of their ids.</summary>
    static readonly string[] areaSkeletalAreaName = ["tamis", "orvane", "celdria", "hadren", "vesper"];

    [Authored("slide aside")] SceneObject footer, right;
    [Authored] UIProxyButton soulSpotBt;
    [Authored] UIHomeIconMenu eventBt, conquestBt;
    [Authored("a conquest has ended")] SceneObject conquerIcon;
    [Authored("hides and shows the rest")] UIProxyButton watchBt;
    [Authored("to where the story goes on")] UIProxyButton progressBt;
    [Authored] AreaMapContinentName continent;
    [Authored("announces a new continent")] SkeletalAnimationController continentSkeletal;
    [Authored("what a harvest has brought")] Label soulGetText;

    readonly SlideAnimation footerAnim = new(), rightAnim = new();
    Action<bool>? showCallback;
    Tween? soulGet;
    bool isConquer;

    public bool IsVisible { get; private set; }

    public void Initialize()
    {
        // Matches the slides, which are put in their shown place without moving; the first tap on
        // the watch button therefore hides.
        IsVisible = true;
        Get<UIMsgTextBinder>()!.Reset();
        watchBt.SetClickCallback(() => Show(!IsVisible));
        watchBt.SetText(Wording.Of(MapMsg.HideUI));
        Slide(footerAnim, footer);
        Slide(rightAnim, right);

        static void Slide(SlideAnimation slide, SceneObject panel)
        {
            slide.Initialize(panel, new Vector2(Screen.ReferenceWidth / 2, 0), SlideAnimation.DefaultMoveSpeed, true);
            slide.Show(true, immediate: true);
        }
    }

    public void SetProgressBtCallback(Action action) => progressBt.SetClickCallback(action);

    public void SetProgressBtnActive(bool active) => progressBt.Owner.Active = active;

    public void SetSoulSpotBtCallback(Action action) => soulSpotBt.SetClickCallback(action);

    public void SetEventBtCallback(Action action) => Offer(eventBt, MapMsg.Events, FuncitonList.FunctionEvent, action);

    public void SetConquestBtCallback(Action action)
    {
        // Clears the mark first; if a conquest has ended and the feature is open, the next tick
        // sets it again.
        SetConquerIconReset();
        isConquer = Offer(conquestBt, MapMsg.Conquests, FuncitonList.FunctionConquerQuest, action);
    }

    public void SetConquerIconReset() => conquerIcon.Active = false;

    public void SetShowCallback(Action<bool> callback) => showCallback = callback;

    public void Show(bool show)
    {
        // The label names what the next tap will do, so it is the opposite of the state being
        // entered.
        watchBt.SetText(Wording.Of(show ? MapMsg.HideUI : MapMsg.ShowUI));
        IsVisible = show;
        footerAnim.Show(show, immediate: false);
        rightAnim.Show(show, immediate: false);
        continent.Show(show);
        ShowHeader(show);
        showCallback?.Invoke(show);
    }

    public static void ShowHeader(bool show)
    {
        if (show) CommonUIManager.Instance.ShowCommonUI(false, CommonUIManager.ShowMode.HeaderOnly);
        else CommonUIManager.Instance.HideCommonUI(false, CommonUIManager.ShowMode.HeaderOnly);
    }

    public void SetShowContinent(int areaId, bool force) => continent.SetContinent(areaId, force);

    public void ShowContinentSkeletal(int areaID)
    {
        // Ids outside the table, such as 100 (index -1) or 106 (index 5), give null and play
        // neither animation nor sound.
        if (areaSkeletalAreaName.ElementAtOrDefault(areaID - FirstAreaId) is not { } animation) return;
        continentSkeletal.Owner.Active = true;
        continentSkeletal.Play(animation, loop: false);
        GameSound.PlaySe((uint)SeId.Release);
    }

    public void SetGetSoulValue(long value) => soulGetText.Text = Wording.Grouped(value);

    /// <summary>The number lands, rises, rests and folds away.</summary>
    public void OnDisplayGetSoul()
    {
        // Ends a run still under way before the rest position is read. Read in mid-rise, a lower
        // point would count as rest, and the number would sink with each quick harvest.
        soulGet?.Complete();
        var text = soulGetText.Transform;
        var rest = text.LocalPosition;
        text.LocalPosition = rest - new Vector3(0, 50, 0);
        text.LocalScale = new Vector3(10);
        soulGetText.Color = soulGetText.Color with { A = 0 };
        soulGetText.Owner.Active = true;
        // Joined steps start with the appended one before them: the rise takes 1.5 s, with the
        // fade and the shrinking done by 0.6 s, then 1 s of rest and 0.5 s of folding, 3 s in all.
        soulGet = new Sequence().OwnedBy(this)
            .Append(text.MoveYTo(rest.Y, 1.5f).With(Ease.OutQuart))
            .Join(soulGetText.FadeTo(1, 0.5f).With(Ease.OutQuart))
            .Join(text.ScaleTo(1, 0.6f).With(Ease.OutQuart))
            .AppendPause(1)
            .Append(soulGetText.FadeTo(0, 0.5f))
            .Join(text.ScaleTo(new Vector3(1, 0, 1), 0.5f))
            .Append(() => soulGetText.Owner.Active = false);
    }

    protected override void OnEnabled() => AppManager.Instance.TimeManager.UpdateSeconds += MarkEndedConquest;

    /// <summary>
    /// Goes through IfExists so that nothing is unsubscribed when the application manager is
    /// already gone, as after a reboot.
    /// </summary>
    protected override void OnDisabled() =>
        AppManager.Instance.IfExists?.TimeManager.UpdateSeconds -= MarkEndedConquest;

    void MarkEndedConquest(long _)
    {
        // Once the mark is shown, the list isn't searched again until SetConquerIconReset clears
        // it.
        if (!isConquer || conquerIcon.Active) return;
        var now = AppManager.Instance.TimeManager.GetNowJST();
        // Entries whose time can't be converted are passed over; an end equal to the current
        // second already counts.
        foreach (var conquest in DataManager.Instance.UserConquerQuestInfoList.Values)
            if (UIConst.ConvertDateTime(conquest.ConquerCleartime, out var end) && end <= now)
                conquerIcon.Active = true;
    }

    /// <summary>A locked feature tells what opens it. True when it is open.</summary>
    static bool Offer(UIHomeIconMenu button, int name, FuncitonList feature, Action action)
    {
        // Read once, and the action is fixed by it: a feature unlocked later keeps its lock and
        // dialog until the callback is set again.
        var isOpen = CommonUtil.CheckFunctionAchived(feature);
        button.Owner.Active = true;
        button.Setup(Wording.Of(name), isOpen ? action : () => FunctionManager.OpenConditionDialog(feature), 0);
        button.SetLockImage(!isOpen);
        return isOpen;
    }
}
