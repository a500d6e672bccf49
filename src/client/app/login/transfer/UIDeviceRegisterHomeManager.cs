/*
 * Runs the transfer windows on the device that owns the account, each step being a method that
 * opens one dialog and names the next step in its callbacks. From the account dialog,
 * CheckPassword leads to the stored code or to a new password, which is typed twice, compared and
 * sent to the server. The release path asks once and then sends its own request. Finished or
 * abandoned paths come back to OpenAccountDialog.
 */
using static Tessary.Constants.Game.UiMsg;

namespace Tessary.UI.Login;

/// <summary>On the device that has the account: shows its transfer id, sets the password, or gives both back.</summary>
public sealed class UIDeviceRegisterHomeManager : UIDeviceRegisterManager
{
    [Authored] public SceneObject AccountDialogTemplate;

    static UserInfo User => DataManager.Instance.UserInfo;

    static Transform Layer => CommonUIManager.Instance.GetLayer(LayerTypes.High);

    /// <summary>
    /// Puts 8 and 12 into the message, the same limits that the fields and CheckReentry use.
    /// </summary>
    static string PasswordRule => string.Format(Text(MSG_UI_DEVICE_52000002), PasswordCountMin, PasswordCountMax);

    public void OpenAccountDialog() =>
        AccountDialogTemplate.Copy(Layer).Get<UIAccountDialog>()!.EnterModal(CheckPassword, OpenRelease);

    void CheckPassword()
    {
        // Without a password there is no complete code to show, so one has to be set first.
        if (string.IsNullOrEmpty(User.RegisterPass)) OpenPasswordSetting();
        else OpenCodeConfirm();
    }

    void OpenCodeConfirm()
    {
        var dialog = Open(MSG_UI_DEVICE_52000007, Text(MSG_UI_DEVICE_52000008), "", OpenAccountDialog);
        dialog.SetInputField(Text(MSG_UI_DEVICE_52000000), User.RegisterID, InputContent.Digits, isReadOnly: true);
        dialog.SetInputField(Text(MSG_UI_DEVICE_52000001), User.RegisterPass, InputContent.Password, PasswordCountMax,
            isReadOnly: true);
        dialog.SetSingleButton(Text(MSG_UI_DEVICE_52000009), (_, _) => OpenPasswordSetting());
    }

    void OpenPasswordSetting()
    {
        var dialog = Open(MSG_UI_DEVICE_52000014, Text(MSG_UI_DEVICE_52000015), PasswordRule, OpenAccountDialog);
        dialog.SetInputField(Text(MSG_UI_DEVICE_52000000), User.RegisterID, InputContent.Digits, isReadOnly: true);
        var password = dialog.SetInputField(Text(MSG_UI_DEVICE_52000001), "", InputContent.Digits, PasswordCountMax);
        // The id takes the first field, so the password arrives as the second text. The button
        // unlocks at 8 characters.
        dialog.SetSingleButton(Text(MSG_UI_BUTTON_40000002), (_, first) => OpenPasswordReentry(first), password,
            PasswordCountMin);
    }

    void OpenPasswordReentry(string first)
    {
        var dialog = Open(MSG_UI_DEVICE_52000016, Text(MSG_UI_DEVICE_52000017), PasswordRule, OpenPasswordSetting);
        var password = dialog.SetInputField("", "", InputContent.Digits, PasswordCountMax);
        // This window has a single field, so the repeated password arrives as the first text.
        dialog.SetSingleButton(Text(MSG_UI_BUTTON_40000002), (again, _) => CheckReentry(first, again), password,
            PasswordCountMin);
    }

    void CheckReentry(string first, string again)
    {
        // Equality is tested first, so a differing entry gets that message even if its length is
        // wrong too. Lengths 8 and 12 pass, 7 and 13 do not.
        if (again != first) OpenPasswordError(Text(MSG_UI_DEVICE_52000019));
        else if (again.Length is < PasswordCountMin or > PasswordCountMax)
            OpenPasswordError(Text(MSG_UI_DEVICE_52000020));
        else ServerCall.Send(this, new DeviceIssueRequest(again), () => OpenPasswordSet(again));
    }

    /// <summary>
    /// Passing null leaves out the close button, and the back key then takes the single button's
    /// callback, so each way out returns to the password setting.
    /// </summary>
    void OpenPasswordError(string text) =>
        Open(MSG_UI_DEVICE_52000018, text, "", null)
            .SetSingleButton(Text(MSG_UI_BUTTON_40000002), (_, _) => OpenPasswordSetting());

    void OpenPasswordSet(string password)
    {
        var dialog = Open(MSG_UI_DEVICE_52000021, Text(MSG_UI_DEVICE_52000022), Text(MSG_UI_DEVICE_52000023), null);
        dialog.SetInputField("", password, InputContent.Password, isReadOnly: true);
        dialog.SetSingleButton(Text(MSG_UI_BUTTON_40000002), (_, _) => OpenAccountDialog());
    }

    /// <summary>
    /// Going back is on the left because, without a close button, the back key takes the left
    /// callback; swapped, the back key would send the release.
    /// </summary>
    void OpenRelease() => Open(MSG_UI_DEVICE_52000010, Text(MSG_UI_DEVICE_52000011), "", null).SetDoubleButton(
        Text(MSG_UI_BUTTON_40000008), (_, _) => OpenAccountDialog(),
        Text(MSG_UI_BUTTON_40000007),
        (_, _) => ServerCall.Send(this,
            new DeviceInitializeRequest(User.RegisterID, PlatformUtil.GetDeviceId()), OpenReleased));

    void OpenReleased() => Open(MSG_UI_DEVICE_52000012, Text(MSG_UI_DEVICE_52000013), "", null)
        .SetSingleButton(Text(MSG_UI_BUTTON_40000007), (_, _) => OpenAccountDialog());

    UIDeviceRegisterDialog Open(UiMsg title, string main, string sub, Action? closed)
    {
        // A new copy for each step: a dialog's field count and height only grow, so one that has
        // been filled cannot be set up again.
        var dialog = UIDeviceRegisterDialog.CreateInstance(DeviceRegisterDialogTemplate, Layer);
        dialog.EnterModal(Text(title), main, sub, closed);
        return dialog;
    }

    static string Text(UiMsg id) => Wording.Of(id);
}
