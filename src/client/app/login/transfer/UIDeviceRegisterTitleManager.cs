/*
 * Takes an account over to this device in a chain of dialogs. OpenDataLinkConfirm starts it,
 * OpenCodeInput collects id and password, Check sends them, and OpenFound picks the question to
 * ask from the answer in DataManager. Register then sends the same id and password again, and
 * OnRegistered stores the new user before the closing message. Declining at any question goes back
 * to the title menu through the callback set beforehand.
 */
using Tessary.Resources;
using static Tessary.Constants.Game.UiBuiltInMsg;

namespace Tessary.UI.Login;

/// <summary>
/// On the new device: asks for transfer id and password, shows whose account it is, and takes it over.
/// </summary>
public sealed class UIDeviceRegisterTitleManager : UIDeviceRegisterManager
{
    /// <summary>The account was moved as often as it may be.</summary>
    const int LimitReached = 2;

    /// <summary>
    /// Kept from Check for Register, because the window in between shows other texts in its fields.
    /// </summary>
    string registerId = "", registerPass = "";
    /// <summary>
    /// The title menu callback has to be set before OpenCodeInput runs: it is passed on as it is,
    /// and with null that window gets no close button.
    /// </summary>
    Action? openTitleMenu, registerCallback;

    /// <summary>The way back, whatever comes of it.</summary>
    public void SetTitleMenuCallback(Action callback) => openTitleMenu = callback;

    /// <summary>Called when the account has moved here.</summary>
    public void SetRegisterCallback(Action callback) => registerCallback = callback;

    public void OpenDataLinkConfirm() => Open(MSG_BUILTIN_DEVICE_17000000, MSG_BUILTIN_DEVICE_17000001).SetDoubleButton(
        Text(MSG_BUILTIN_DEVICE_17000003), Return, Text(MSG_BUILTIN_DEVICE_17000002), (_, _) => OpenCodeInput());

    void OpenCodeInput()
    {
        var dialog = Open(MSG_BUILTIN_DEVICE_17000004, MSG_BUILTIN_DEVICE_17000005, openTitleMenu);
        dialog.SetInputField(Text(MSG_BUILTIN_DEVICE_17000006), "", InputContent.Standard);
        var password = dialog.SetInputField(Text(MSG_BUILTIN_DEVICE_17000007), "", InputContent.Digits,
            PasswordCountMax);
        dialog.SetSingleButton(Text(MSG_BUILTIN_DEVICE_17000008), Check, password, PasswordCountMin);
    }

    void Check(string id, string password)
    {
        registerId = id;
        registerPass = password;
        // The last callback asks again in a new window, with both fields empty.
        ServerCall.Send(this, new DeviceCheckRequest(id, password, PlatformUtil.GetDeviceId()), OpenFound,
            OpenCodeInput);
    }

    void OpenFound()
    {
        // A state of 2 changes only the question; in either window the right button goes on to
        // Register. OpeDevice is read here, so this must run after the check has been answered.
        if (DataManager.Instance.OpeDevice.RegisterState == LimitReached) OpenLimitConfirm();
        else OpenLinkConfirm(DataManager.Instance.OpeDevice);
    }

    void OpenLinkConfirm(in OpeDevice found)
    {
        var dialog = Open(MSG_BUILTIN_DEVICE_17000011, MSG_BUILTIN_DEVICE_17000012);
        dialog.SetInputField(Text(MSG_BUILTIN_DEVICE_17000013), found.FriendId.ToString(CultureInfo.InvariantCulture),
            InputContent.Digits, isReadOnly: true);
        dialog.SetInputField(Text(MSG_BUILTIN_DEVICE_17000014), found.HandleName, InputContent.Standard,
            isReadOnly: true);
        dialog.SetDoubleButton(Text(MSG_BUILTIN_DEVICE_17000016), Return, Text(MSG_BUILTIN_DEVICE_17000015), Register);
    }

    void OpenLimitConfirm() => Open(MSG_BUILTIN_DEVICE_17000017, MSG_BUILTIN_DEVICE_17000018).SetDoubleButton(
        Text(MSG_BUILTIN_CMN_10000002), Return, Text(MSG_BUILTIN_CMN_10000001), Register);

    /// <summary>
    /// Both texts are ignored: in the link window they are the friend id and name that were found,
    /// not the id and password to send.
    /// </summary>
    void Register(string _, string __) =>
        ServerCall.Send(this, new DeviceRegisterRequest(registerId, registerPass, PlatformUtil.GetDeviceId()),
            OnRegistered, () => openTitleMenu?.Invoke());

    /// <summary>The password is used up soon: from now on only the id leads to the account.</summary>
    void OnRegistered()
    {
        var user = DataManager.Instance.UserInfo;
        var moved = DataManager.Instance.OpeDevice;
        user.UserID = moved.UserId.ToString(CultureInfo.InvariantCulture);
        user.HandleName = moved.HandleName;
        // When the save reports failure, the retry runs this whole method again. That does no
        // harm, as it assigns the same values and then saves anew.
        if (SaveUtil.KeepUser()) OpenLinkDone();
        else DiskNotice.TellAndRetry(OnRegistered);
    }

    void OpenLinkDone()
    {
        Open(MSG_BUILTIN_DEVICE_17000019, MSG_BUILTIN_DEVICE_17000020)
            .SetSingleButton(Text(MSG_BUILTIN_CMN_10000003), Return);
        // Runs as soon as the last window is up, not when it closes; the title menu waits for the
        // player's answer.
        registerCallback?.Invoke();
    }

    void Return(string _, string __) => openTitleMenu?.Invoke();

    /// <summary>
    /// The empty sub text hides its label. Without a closed callback there is no close button, and
    /// the back key takes the left or single button's callback.
    /// </summary>
    UIDeviceRegisterDialog Open(UiBuiltInMsg title, UiBuiltInMsg main, Action? closed = null)
    {
        var dialog = UIDeviceRegisterDialog.CreateInstance(DeviceRegisterDialogTemplate, Transform);
        dialog.EnterModal(Text(title), Text(main), "", closed);
        return dialog;
    }

    static string Text(UiBuiltInMsg id) => AppManager.Instance.UiBuiltInMsgManager.GetUiMsg(id) ?? "";
}
