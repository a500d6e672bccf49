namespace Tessary.Scene;

/// <summary>
/// The first scene of every run: it starts the application, signs on at a server and shows a picture.
/// </summary>
public sealed class SplashScene : Component
{
    [Authored] Image splashImage;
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

    IEnumerator StateServerSelect()
    {
        while (!AppManager.Instance.IsInitialized) yield return null;
        serverSelect.Setup(AppManager.Instance.ConstConfig);
        while (!serverSelect.IsSelected) yield return null;
        BootRequest();
    }

    /// <summary>Any answer but an order to stop brings the next try.</summary>
    void BootRequest()
    {
        ConnectManager.Instance.AddRequest(new BootRequest(), ShowPicture, command =>
        {
            if (command != ResponseMessage.MSG_CMD.CMD_SHUTDOWN) BootRequest();
        });
        ConnectManager.Instance.ConnectStart(true, false);
    }

    void ShowPicture() => new Sequence()
        .Append(splashImage.ColorTo(Color.White, FadeOutTime))
        .AppendPause(DispTime)
        .Append(splashImage.ColorTo(Color.Black, FadeInTime))
        .Append(static () => Scenes.Load(nameof(SceneTypes.Login)));
}
