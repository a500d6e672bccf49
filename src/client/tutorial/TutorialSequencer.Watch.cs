namespace Tessary.Tutorial;

/// <summary>
/// While a chain waits for the game, the player can't stray from it; and since the back key is off, too, it never
/// waits for the game without an end. The player may take any time.
/// </summary>
sealed partial class TutorialSequencer
{
    /// <summary>Seconds that a step waits for the game, and that it looks for its button on a screen at rest.</summary>
    const float Patience = 30, SearchPatience = 5;

    float waited;
    bool isLocked;

    static CommonUIManager Common => CommonUIManager.Instance;

    /// <summary>Now a click isn't dropped, and nothing moves a button away.</summary>
    static bool IsAtRest => !ConnectManager.IsAwaited && !Controller.IsChanging && !Common.IsFadeActive()
        && !Common.IsAnimateFooter() && !Common.IsAnimateBackButton() && !Common.WindowManager.IsRegistered()
        && !UIPageManager.Instance.IsDoubleInputCheck() && !UIPageManager.Instance.IsSomePageTransitionBusy();

    bool IsWaitingForPlayer => Chain.GetCurStateData() switch
    {
        { action: ActionType.Tips } => Manager.IsDialogOpen,
        { action: ActionType.Focus } => isUpToPlayer || IsButtonAway,
        { param: FlgParam { flg: ControlFlg.TutorialGachaResult } } => true,
        _ => false,
    };

    /// <summary>Below a page that has no footer: the player closes it, and the lesson goes on.</summary>
    bool IsButtonAway => Chain.GetCurStateData().param is FocusParam { targetName: { } name }
        && SceneObject.Find(name) is { ActiveInHierarchy: true } button && !ButtonFocusGuide.IsOnScreen(button);

    /// <summary>What is shown next follows within a moment; no scene and no draw comes between.</summary>
    bool IsMoreComing
    {
        get
        {
            foreach (var step in Chain.GetCurSequenceData().StepsLeft)
            {
                if (step is { action: ActionType.Tips } or { param: FocusParam { maskEnable: true } }) return true;
                if (step is { action: ActionType.SceneCheck or ActionType.FunctionReleaseCutin or ActionType.Focus }
                    or { action: ActionType.FlgCheck, param: FlgParam
                        { flg: ControlFlg.TutorialGachaExecute or ControlFlg.TutorialGachaResult } }) return false;
            }
            return false;
        }
    }

    /// <summary>Ends the chain unreported, and leaves nothing of it behind.</summary>
    public void GiveUp(string reason)
    {
        if (!IsRunning) return;
        Log.Warn($"Lesson {Chain.GetCurSequenceData().tutorialID} is given up: {reason}");
        miniStateMachines.StopAllStateMachines();
        controlFlg = 0;
        registerFocusTargetInstance = null;
        Common.InputAdapter.SetBlockingUI(false, InputBlockingFlags.Tutorial);
        TutorialManager.Instance.CloseFocus();
        TellPage(TutorialEvent.InputUnlock);
        OnFinishChainSequence();
    }

    /// <summary>In each frame that a step waits.</summary>
    void Watch()
    {
        // A window wants its answer, such as whether to try a request again.
        var isHeld = (isLocked || !IsWaitingForPlayer) && !Common.WindowManager.IsRegistered();
        HoldTouches(isHeld);
        if (isHeld && IsMoreComing) Veil.Keep();
        if (isHeld && !ConnectManager.IsAtWork && (waited += Time.Delta) > Patience)
            GiveUp($"{Chain.GetCurStateData()} doesn't end.");
    }

    /// <summary>Only a chain's own steps let go while it runs.</summary>
    public void HoldTouchesFor(Component scene, bool hold)
    {
        if (hold || !IsRunning) HoldTouches(hold, scene);
    }

    static void HoldTouches(bool hold, Component? owner = null) =>
        Common.SetTouchEnable(!hold, TouchFlags.Tutorial, owner);
}
