using System.Collections;
using Vantrel;
using static Tessary.AndroidPermissionManager;
using static Tessary.Constants.Game.UiBuiltInMsg;

namespace Tessary.Scene;

/// <summary>Gets the player's leave to keep files on the device. The game doesn't go on without it.</summary>
sealed class LoginPermissionModule
{
    Answer<bool>? absence;

    /// <summary>The game is in the foreground again, after the system's own question or its settings.</summary>
    public void OnReturn() => absence?.Give(true);

    public IEnumerator Check()
    {
        if (!IsApiLevelMarshmallow || IsPermitted()) yield break;
        yield return ShouldShowRequestPermissionRationale() ? Explain() : LoginQuestions.Tell(
            MSG_BUILTIN_PERMISSION_21000008, MSG_BUILTIN_PERMISSION_21000009, MSG_BUILTIN_PERMISSION_21000010);
        yield return LeaveFor(RequestPermissions);
        while (!IsPermitted() && ShouldShowRequestPermissionRationale())
        {
            yield return Explain();
            yield return LeaveFor(RequestPermissions);
        }
        // The system won't ask again.
        while (!IsPermitted())
        {
            var answer = LoginQuestions.Ask(MSG_BUILTIN_PERMISSION_21000004, MSG_BUILTIN_PERMISSION_21000005,
                MSG_BUILTIN_PERMISSION_21000006, MSG_BUILTIN_PERMISSION_21000007);
            yield return answer;
            if (!answer.Value) Engine.Quit();
            yield return LeaveFor(OpenDeviceSetting);
        }
    }

    static Operation Explain() => LoginQuestions.Tell(
        MSG_BUILTIN_PERMISSION_21000001, MSG_BUILTIN_PERMISSION_21000002, MSG_BUILTIN_PERMISSION_21000003);

    Operation LeaveFor(Action action)
    {
        absence = new Answer<bool>();
        action();
        return absence;
    }
}
