using System.Collections;
using Tessary.UI.Login;
using Vantrel;
using Vantrel.Animation;

namespace Tessary.Scene;

public sealed partial class LoginScene
{
    /// <summary>Seconds of the change from the title to the stage that is shown during a download.</summary>
    const float StageFadeTime = 1;

    /// <summary>Asks only when something has to be downloaded.</summary>
    IEnumerator ConfirmDownload(Answer<bool> isWanted)
    {
        // The cache may have been cleared since.
        yield return SetupArchives();
        if (Application.DownloadSize < 1) yield break;
        var answer = new Answer<bool>();
        CreateDialog<UIDownloadConfirmDialog>(DialogTemplate.DownloadConfirm)
            .EnterModal(Application.DownloadSize, () => answer.Give(true), () => answer.Give(false));
        yield return answer;
        isWanted.Give(answer.Value);
        if (answer.Value) yield return ShowLoadingStage();
    }

    /// <summary>Lays the stage over this scene and takes the title away from before it.</summary>
    IEnumerator ShowLoadingStage()
    {
        stage.DropMissing();
        yield return Application.SceneController.PushSceneByOverlap(stage.SceneName, stage.ArchiveName,
            SceneTypes.Login, null, null);
        if (Scenes.Find(stage.SceneName) is { } loaded) Scenes.Active = loaded;
        Application.SetupResources();
        music.FadeOutBgm(StageFadeTime);
        music.PlayBgm("Sound/BGM/ot003");
        titlePicture.Active = titleEffect.Owner.Active = titleMenuButton.Owner.Active = false;
        titleCanvas.FadeTo(0, StageFadeTime).Completed += () => titleCanvas.Owner.Active = false;
        fader.Color = Color.Black;
        var fade = fader.FadeTo(0, StageFadeTime);
        while (!fade.IsOver) yield return null;
        fader.Owner.Active = false;
    }
}
