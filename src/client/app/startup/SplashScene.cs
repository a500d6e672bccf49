namespace Tessary.Scene;

/// <summary>
/// The first scene of every run: it starts the application, signs on at a server and shows a picture.
/// </summary>
public sealed class SplashScene : Component
{
    [Authored] Image splashImage;
    [Authored("in front of it, in its colour")] Image logo;
    [Authored] LoginServerSelect serverSelect;

    [Authored("seconds that the picture takes to come out of the dark")] public float FadeOutTime = 1;
    [Authored("seconds that it stays")] public float DispTime = 1;
    [Authored("seconds that it takes to go")] public float FadeInTime = 1;

    protected override void OnCreated() => AppManager.Create();

    protected override void OnStart()
    {
        splashImage.Color = Color.Black;
        StartRoutine(StateServerSelect());
    }

    protected override void OnUpdate() => logo.Color = splashImage.Color;

    IEnumerator StateServerSelect()
    {
        while (!AppManager.Instance.IsInitialized) yield return null;
        serverSelect.Setup(AppManager.Instance.ConstConfig);
        while (!serverSelect.IsSelected) yield return null;
        // A refusal that doesn't begin the game anew is a reason to ask again.
        for (var isBooted = false; !isBooted;)
        {
            var boot = ServerCall.SendAlone(new BootRequest());
            yield return boot;
            isBooted = boot.Succeeded;
        }
        TutorialManager.Instance.IsTutorialSkip = serverSelect.IsTutorialSkip;
        if (DebugMenu.Instance is { Exists: true } menu) menu.IsFourTapMenuSkip = serverSelect.IsFourTapMenuSkip;
        ShowPicture();
    }

    void ShowPicture() => new Sequence()
        .Append(splashImage.ColorTo(Color.White, FadeOutTime))
        .AppendPause(DispTime)
        .Append(splashImage.ColorTo(Color.Black, FadeInTime))
        .Append(static () => Scenes.Load(nameof(SceneTypes.Login)));
}
