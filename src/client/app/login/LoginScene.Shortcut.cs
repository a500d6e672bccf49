namespace Tessary.Scene;

public sealed partial class LoginScene
{
    const string ShortcutName = "Trial";

    /// <summary>
    /// For developers: logs in without title and questions, as a made-up player if there is none, and does this in
    /// place of going home. Counts once.
    /// </summary>
    public static Action? Shortcut { get; set; }

    /// <summary>The made-up player is a new one each time, with all that a new player has by now.</summary>
    public static bool IsShortcutForNewcomers { get; set; }

    static IEnumerator TakeShortcut(Action goOn)
    {
        Shortcut = null;
        TutorialManager.Instance.IsTutorialSkip = true;
        yield return ServerCall.SendAlone(new InitializeRequest());
        if (!User.IsValid() || IsShortcutForNewcomers)
        {
            User.HandleName = ShortcutName;
            yield return ServerCall.SendAlone(new CreateUserRequest());
            yield return KeepUser();
        }
        yield return StateGetUserInfo(new Answer<bool>());
        yield return SetupArchives();
        Application.SetupResources();
        while (!Application.IsSetupResourcesFinished) yield return null;
        goOn();
    }
}
