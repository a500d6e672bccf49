/*
 * Runs the home menu as a modal window of ways, missions, options and item shortcuts. Ways,
 * missions and shortcut items go through CloseFor, which puts the destination behind the closed
 * callback and exits the window. OnHide then marks the menu as closed before it runs that
 * callback. Options open without closing the menu.
 */
using Tessary.Scene;
using Tessary.UI.Option;

namespace Tessary.UI.Home;

/// <summary>The menu behind the footer's last button: the ways to all that has no button there.</summary>
public sealed class UIHomeMenuDialog : UICommonWindow
{
    [Authored] HomeWay[] ways = [];
    [Authored] UIHomeIconMenu missions, options;
    [Authored] UIHomeMenuShortcuts shortcuts;
    [Authored] SceneObject optionTemplate;

    Action? closed;

    public static UIHomeMenuDialog CreateInstance(SceneObject template) => template.Copy().Get<UIHomeMenuDialog>()!;

    public void EnterModal(LayerTypes dispLayer, Action? closeButtonCallback)
    {
        closed = closeButtonCallback;
        this.BindTexts();
        foreach (var way in ways) way.Setup(CloseFor);
        // The badge's count is read once, as the menu opens.
        missions.Setup(Wording.Of(EventMsg.Missions), () => CloseFor(HomeScene.Current.OpenMissions),
            MissionDataHolder.GetClearCount());
        options.Setup(Wording.Of(UIOptionDialog.Title),
            () => UIOptionDialog.CreateInstance(optionTemplate).EnterModal(), 0);
        shortcuts.Setup(item => CloseFor(() => UIItemDetailDialog.Open(item, default, 0)));
        TellPages(isOpen: true);
        StartModal(Wording.Of(HomeMsg.Menu), dispLayer, true);
    }

    protected override void OnHide()
    {
        // Has to precede the callback, or the destination would open while the menu still counts
        // as open.
        TellPages(isOpen: false);
        closed?.Invoke();
        base.OnHide();
    }

    void CloseFor(Action next)
    {
        // Appending keeps the caller's callback, which runs before next; it also works when that
        // callback is null.
        closed += next;
        ExitModal();
    }

    static void TellPages(bool isOpen)
    {
        UIPageManager.Instance.IsOpenHomeMenu = isOpen;
        UIPageManager.Instance.BroadcastPageEvent(new PageEventHomeMenu(isOpen));
    }
}

sealed class HomeMenuDoor() : PageDoor(UIPageManager.Page.Menu)
{
    public override bool Open(PageCall call)
    {
        if (UIPageManager.Instance.GetTemplate(nameof(UIHomeMenuDialog)) is not { } template) return false;
        UIHomeMenuDialog.CreateInstance(template).EnterModal(LayerTypes.High, call.Closed);
        return true;
    }
}
