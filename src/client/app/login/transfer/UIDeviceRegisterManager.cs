namespace Tessary.UI.Login;

/// <summary>Leads through the windows of the account transfer; each closes before the next one opens.</summary>
public abstract class UIDeviceRegisterManager : CustomComponent
{
    protected const int PasswordCountMin = 8, PasswordCountMax = 12;

    [Authored] public SceneObject DeviceRegisterDialogTemplate;

    /// <summary>Sends the player's own pending changes first.</summary>
    protected static void Send(BaseRequest request, Action success, Action<ResponseMessage.MSG_CMD>? error = null)
    {
        RequestManager.Instance.BatchRequest(false, null);
        ConnectManager.Instance.AddRequest(request, success, error);
        ConnectManager.Instance.ConnectStart(true, false);
    }
}
