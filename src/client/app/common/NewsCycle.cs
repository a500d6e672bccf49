namespace Tessary.Scene;

/// <summary>
/// Asks the server every few minutes what is new for the player, whenever no page or window lies over the scene: what
/// they show must not change below a finger.
/// </summary>
sealed class NewsCycle
{
    readonly int margin = MasterUtil.GetDefineNumber(DefineMstConst.DEFINE_CYCLE_HOME_MARGIN_SEC) ?? 0;
    ServerCall? call;

    public static bool IsSceneFree => UIPageManager.Instance.GetPageStackCount() == 0
        && !UIPageManager.Instance.IsSomePageTransitionBusy() && !CommonUIManager.Instance.WindowManager.IsRegistered();

    /// <summary>Unseen, with what the player has changed.</summary>
    public ServerCall Ask()
    {
        AppManager.Instance.HomeCycleConnectElapsedTime = 0;
        return call = ServerCall.Send(new CycleHomeUpdate(), WaitingSign.None);
    }

    /// <summary>In each frame that the scene is shown. True when there is news.</summary>
    public bool Update()
    {
        if (call is { IsDone: true })
        {
            call = null;
            return true;
        }
        if (margin > 0 && AppManager.Instance.HomeCycleConnectElapsedTime >= margin && !ConnectManager.IsAtWork
            && IsSceneFree)
            Ask();
        return false;
    }
}
