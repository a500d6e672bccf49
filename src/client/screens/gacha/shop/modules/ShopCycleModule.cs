/*
 * Runs one coroutine that goes from watching the clock, through waiting for consent, to fetching
 * the new stock. The owner calls Start, then UpdateLogic every frame, and reads GetState; on
 * WaitAccept it calls AcceptUpdate when the renewal may go ahead.
 */
namespace Tessary.UI.Shop;

/// <summary>Asks the server now and then whether stocks were renewed, and fetches them once its owner agrees.</summary>
public sealed class ShopCycleModule
{
    public enum CycleState { Start = 0, Cycle = 1, WaitAccept = 2, Update = 3, Finish = 4 }

    readonly MiniStateMachines msm = new();
    CycleState state;
    bool isAcceptUpdate;

    public static bool IsActiveUpdateFlg => DataManager.Instance.OpeCycleShopUpdate.UpdateShopStockState > 0;

    public static bool IsCallCycleRequest =>
        AppManager.Instance.TimeManager.GetNowTime() >= DataManager.Instance.OpeCycleShopUpdate.NextCycleTime;

    public CycleState GetState() => state;

    public void Start()
    {
        state = CycleState.Start;
        msm.Run(nameof(StateCheckUpdateFlg), StateCheckUpdateFlg());
    }

    public void UpdateLogic() => msm.Update();

    public void AcceptUpdate() => isAcceptUpdate = true;

    /// <summary>Whatever the server answers, the matter is closed: the next cycle will tell again.</summary>
    public static IEnumerator FetchStock()
    {
        yield return ShopMsg.Tell(ShopMsg.StockRenewed);
        yield return ServerCall.Send(new UpdateShopStock());
        DataManager.Instance.OpeCycleShopUpdate.ClearUpdateShopStockState();
    }

    IEnumerator StateCheckUpdateFlg()
    {
        // When the flag is already up at the start, the server isn't asked and the state goes
        // straight to WaitAccept.
        while (!IsActiveUpdateFlg)
        {
            state = CycleState.Cycle;
            yield return null;
            if (!IsCallCycleRequest) continue;
            var call = ServerCall.Send(new CycleShopUpdate());
            yield return call;
            // A failed call ends the coroutine with the state left at Cycle, and nothing is asked
            // again until Start.
            if (!call.Succeeded) yield break;
        }
        yield return StateWaitAcceptUpdate();
    }

    IEnumerator StateWaitAcceptUpdate()
    {
        state = CycleState.WaitAccept;
        // Consent given before this point doesn't count; the owner has to agree after WaitAccept
        // has begun.
        isAcceptUpdate = false;
        while (!isAcceptUpdate) yield return null;
        state = CycleState.Update;
        yield return FetchStock();
        state = CycleState.Finish;
    }
}
