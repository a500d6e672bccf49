/*
 * Shows the title and holds the login there until the player taps. StateTitle runs once, while
 * StateIdle runs again each time the player comes back, so it undoes its own handler and animation
 * at the end. The menu and the cache clearing run beside StateIdle, which keeps waiting meanwhile.
 */
using Tessary.Resources;
using Tessary.UI.Login;

namespace Tessary.Scene;

public sealed partial class LoginScene
{
    const float TitleFadeTime = 2;

    IEnumerator StateTitle()
    {
        screenFader.Owner.Active = true;
        screenFader.Color = Color.Black;
        screenFader.FadeTo(0, 0.25f).Completed += () => screenFader.Owner.Active = false;
        titleEffect.Play();
        titleCanvas.Owner.Active = true;
        titleCanvas.Alpha = 0;
        music.PlayBgm("Sound/BGM/ot001");
        // The fader ends up clear but stays active, because ShowFader uses it again for a download
        // without activating it.
        fader.FadeTo(0, TitleFadeTime);
        var rise = titleCanvas.FadeTo(1, TitleFadeTime);
        while (!rise.IsOver) yield return null;
    }

    /// <summary>Also while one is about to follow another.</summary>
    bool IsInDialog => dialogRoot.Children.Count > 0;

    /// <summary>Waits for the tap that starts the game.</summary>
    IEnumerator StateIdle()
    {
        var tap = new Answer<bool>();
        void Tap() => tap.Give(true);
        TouchCanvas.Alpha = 1;
        var blinking = TouchCanvas.FadeTo(0, 1);
        blinking.Loops = -1;
        blinking.LoopMode = LoopMode.BackAndForth;
        startButton.Clicked.Add(Tap);
        titleMenuButton.SetClickCallback(() =>
        {
            if (!IsInDialog) OpenTitleMenuDialog();
        });
        SetTitleButton(true);
        while (!tap.IsDone)
        {
            // Checked every frame, because a tap meant for an open dialog must not start the game.
            startButton.Interactable = !IsInDialog;
            yield return null;
        }

        // Without this, each return to the title would add one more handler to the button.
        startButton.Clicked.Remove(Tap);
        SetTitleButton(false);
        // Stopped before the alpha is set, or the endless blinking would bring the call to tap
        // back.
        blinking.Kill();
        TouchCanvas.Alpha = 0;
        music.PlaySe("Sound/SE/se1_002");
    }

    void SetTitleButton(bool isArmed)
    {
        startButton.Interactable = enableBackKey = isArmed;
        titleMenuButton.SetSelectable(isArmed, true);
    }

    void OpenTitleMenuDialog()
    {
        // Set at each opening, since LinkData puts another callback in the same place.
        deviceManager.SetTitleMenuCallback(OpenTitleMenuDialog);
        CreateDialog<UITitleMenuDialog>(DialogTemplate.TitleMenu).EnterModal(
            dialogTemplates[(int)DialogTemplate.TitleMenu], dialogRoot, deviceManager.OpenDataLinkConfirm,
            () => StartRoutine(CacheClear()));
    }

    /// <summary>Everything has to be downloaded anew afterwards.</summary>
    IEnumerator CacheClear()
    {
        ShowConnecting(true);
        AssetBundleManager.ClearCache(ArchiveSetup.GetAssetBundleCachePath());
        // The manager is torn down after the cache is emptied, so that SetupArchives sets it up
        // anew and waits until it is ready.
        Application.DestroyAssetBundleManager();
        yield return SetupArchives();
        ResourceUtil.AllCacheFileDelete();
        ShowConnecting(false);
    }
}
