/*
 * Closes a replay with both sides' figures and the choice to go back, quit or watch again. Setup
 * wires the buttons to the caller's callback and starts the detail view, which OnUpdate then
 * steps. The detail view's first callback reveals the skip button, and its last swaps that for the
 * button group.
 */
using Tessary.Battle;
using Tessary.Battle.UI;
using Tessary.UI.Unit;
using Result = Tessary.Battle.IArenaWatchResult.Result;

namespace Tessary.UI.Arena;

/// <summary>At the end of a replay: both sides' figures, and whether to watch it again.</summary>
public sealed class UIArenaWatchResult : Component, IArenaWatchResult
{
    const string ShowAnimName = "watchResultShow", ShowBtnAnimName = "watchResultShowBtn";
    const string HideAnimName = "watchResultHide";

    [Authored] UIProxyButton backBtn, quitBtn, replayBtn, skipBtn;
    [Authored] UIArenaResultDetail detailUI;
    [Authored] ClipPlayer anim;
    [Authored] CanvasGroup buttonGroup;

    public void Setup(WatchingResultTeamInfo[] teams, int seconds, Action<Result> callback)
    {
        this.BindTexts();
        backBtn.SetClickCallback(() => callback(Result.Back));
        quitBtn.SetClickCallback(() => callback(Result.Quit));
        replayBtn.SetClickCallback(() => callback(Result.Replay));
        skipBtn.SetClickCallback(detailUI.OnSkip);
        Owner.Active = true;
        skipBtn.Owner.Active = false;
        buttonGroup.Owner.Active = false;
        detailUI.Setup(teams, seconds, OnShowWindow, ShowButton);
        anim.Replay(ShowAnimName);
        // Undoes an EnableButtons(false) left over from an earlier showing.
        EnableButtons(true);
    }

    public void EnableButtons(bool enable) => buttonGroup.Interactable = enable;

    public void Hide(bool animated)
    {
        skipBtn.Owner.Active = false;
        // With the clip, the owner stays active until EventFinishHide runs. If it is inactive
        // already, there is nothing to animate and the end is applied directly.
        if (animated && Owner.Active) anim.Replay(HideAnimName);
        else EventFinishHide();
    }

    public void EventFinishShow() => detailUI.SetBusy(false);

    public void EventFinishHide()
    {
        Owner.Active = false;
        detailUI.SetBusy(false);
    }

    protected override void OnUpdate() => detailUI.UpdateLogic();

    void OnShowWindow() => skipBtn.Owner.Active = true;

    void ShowButton()
    {
        skipBtn.Owner.Active = false;
        buttonGroup.Owner.Active = true;
        anim.Replay(ShowBtnAnimName);
    }
}
