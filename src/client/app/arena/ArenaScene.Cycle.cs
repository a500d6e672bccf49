/*
 * Asks the server for news once AppManager's elapsed time reaches a margin from the master data.
 * HomeCycleConnect decides when and starts the job; AskForNews runs as its steps, sending in phase
 * 0 and telling the page in a later one. NewsCycle reads and resets the same elapsed time, so a
 * request by either postpones the other's.
 */
namespace Tessary.Scene;

/// <summary>The periodic question what is new. Its clock goes on while the arena's page is hidden.</summary>
public sealed partial class ArenaScene
{
    const string CycleJob = "HomeCycleConnectRequest";

    /// <summary>Seconds; 0 until it was read.</summary>
    int homeCycleConnectMargin;

    void HomeCycleConnect()
    {
        if (!Layer.Active) return;
        // A value that can't be parsed leaves 0, so it is read again on the next call; a negative
        // one is kept and stops the asking.
        if (homeCycleConnectMargin == 0)
        {
            var margin = MasterUtil.GetDefineMstValue(DefineMstConst.DEFINE_CYCLE_HOME_MARGIN_SEC);
            int.TryParse(margin, CultureInfo.InvariantCulture, out homeCycleConnectMargin);
        }
        if (homeCycleConnectMargin <= 0 || AppManager.Instance.HomeCycleConnectElapsedTime < homeCycleConnectMargin)
            return;
        AppManager.Instance.HomeCycleConnectElapsedTime = 0;
        msm.GetSM(CycleJob).Start(AskForNews);
    }

    void AskForNews(MiniStateMachine sm)
    {
        switch (sm.phase)
        {
            case 0:
                RequestManager.Instance.BatchRequest(false, null);
                ConnectManager.Instance.AddRequest(new CycleHomeUpdate());
                RequestManager.Instance.ConnectStart(null);
                sm.phase++;
                break;
            case 1 when !IsRequesting:
                sm.Stop();
                top.OnCycleUpdate();
                break;
        }
    }
}
