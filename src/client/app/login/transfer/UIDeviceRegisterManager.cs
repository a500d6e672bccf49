namespace Tessary.UI.Login;

/// <summary>Leads through the windows of the account transfer; each closes before the next one opens.</summary>
public abstract class UIDeviceRegisterManager : CustomComponent
{
    protected const int PasswordCountMin = 8, PasswordCountMax = 12;

    [Authored] public SceneObject DeviceRegisterDialogTemplate;
}
