/*
 * Ties a request to its two callbacks. Success runs its callback before the request's KPI event;
 * failure hands on the command that the shared ResponseMessage holds at that moment.
 */
namespace Tessary.Connect;

public sealed partial class ConnectManager
{
    /// <summary>One queued call.</summary>
    sealed record Api(BaseRequest Request, Action? OnSuccess, Action<ResponseMessage.MSG_CMD>? OnError)
    {
        public string Name => Request.GetType().Name;

        public void ConnectSuccess()
        {
            OnSuccess?.Invoke();
            Request.OnKpiEvent();
        }

        public void ConnectError() => OnError?.Invoke(ResponseMessage.Instance.MessageCmd);
    }
}
