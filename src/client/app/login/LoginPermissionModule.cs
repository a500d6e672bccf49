using static Tessary.AndroidPermissionManager;
using static Tessary.Constants.Game.UiBuiltInMsg;

namespace Tessary.Scene;

/// <summary>Gets the player's leave to keep files on the device. The game doesn't go on without it.</summary>
sealed class LoginPermissionModule
{
    Answer<bool>? absence;

    /// <summary>The game is in the foreground again, after the system's own question or its settings.</summary>
    public void OnReturn() => absence?.Give(true);

    public IEnumerator StatePermissionCheck()
    {
        if (!IsApiLevelMarshmallow || IsPermitted()) yield break;
        yield return ShouldShowRequestPermissionRationale() ? StateRationaleDialog() : StateFirstDialog();
        yield return StateRequest();
        while (!IsPermitted() && ShouldShowRequestPermissionRationale())
        {
            yield return StateRationaleDialog();
            yield return StateRequest();
        }

        // The system won't ask again.
        while (!IsPermitted())
        {
            var answer = StateSettingNavigateDialog();
            yield return answer;
            if (!answer.Value) Engine.Quit();
            yield return StateSetting();
        }
    }

    static Operation StateFirstDialog() => LoginQuestions.Tell(
        MSG_BUILTIN_PERMISSION_21000008, MSG_BUILTIN_PERMISSION_21000009, MSG_BUILTIN_PERMISSION_21000010);

    static Operation StateRationaleDialog() => LoginQuestions.Tell(
        MSG_BUILTIN_PERMISSION_21000001, MSG_BUILTIN_PERMISSION_21000002, MSG_BUILTIN_PERMISSION_21000003);

    static Answer<bool> StateSettingNavigateDialog() => LoginQuestions.Ask(MSG_BUILTIN_PERMISSION_21000004,
        MSG_BUILTIN_PERMISSION_21000005, MSG_BUILTIN_PERMISSION_21000006, MSG_BUILTIN_PERMISSION_21000007);

    Operation StateRequest() => LeaveFor(RequestPermissions);

    Operation StateSetting() => LeaveFor(OpenDeviceSetting);

    Operation LeaveFor(Action action)
    {
        absence = new Answer<bool>();
        action();
        return absence;
    }
}
