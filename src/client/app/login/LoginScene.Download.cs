using Tessary.UI.Login;

namespace Tessary.Scene;

public sealed partial class LoginScene
{
    /// <summary>Seconds of the change from the title to the stage that is shown during a download.</summary>
    const float StageFadeTime = 1;

    /// <summary>Asks only when something has to be downloaded.</summary>
    IEnumerator StateDownloadConfirm(Answer<bool> isWanted)
    {
        // The cache may have been cleared since.
        yield return SetupArchives();
        if (Application.DownloadSize < 1) yield break;
        var answer = new Answer<bool>();
        CreateDialog<UIDownloadConfirmDialog>(DialogTemplate.DownloadConfirm)
            .EnterModal(Application.DownloadSize, () => answer.Give(true), () => answer.Give(false));
        yield return answer;
        isWanted.Give(answer.Value);
        if (!answer.Value) yield break;
        yield return ShowLoadingStage();
        yield return StateResources();
    }

    /// <summary>Lays the stage over this scene.</summary>
    IEnumerator ShowLoadingStage()
    {
        stage.DropMissing();
        yield return Application.SceneController.PushSceneByOverlap(stage.loadingMapName, stage.loadingBundleName,
            SceneTypes.Login, null, null);
        if (Scenes.Find(stage.loadingMapName) is { } loaded) Scenes.Active = loaded;
    }

    /// <summary>Starts the download, and takes the title away from before the stage.</summary>
    IEnumerator StateResources()
    {
        Application.SetupResources();
        music.FadeOutBgm(StageFadeTime);
        music.PlayBgm("Sound/BGM/ot003");
        titlePicture.Active = titleEffect.Owner.Active = titleMenuButton.Owner.Active = false;
        titleCanvas.FadeTo(0, StageFadeTime).Completed += () => titleCanvas.Owner.Active = false;
        yield return ShowFader(StageFadeTime);
    }

    /// <summary>Brings the picture up from black.</summary>
    IEnumerator ShowFader(float time)
    {
        fader.Color = Color.Black;
        var fade = fader.FadeTo(0, time);
        while (!fade.IsOver) yield return null;
        fader.Owner.Active = false;
    }
}
