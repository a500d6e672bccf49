/*
 * Completes the game's resources before the quest goes on. RunPhase waits for LeaveTutorial when a
 * tutorial phase has number 15 or higher. If the download is still running, WaitForDownload hides
 * the battle, lays a stage with progress and music over it, and restores the battle afterwards.
 * Then the tutorial is destroyed, the resources are set up anew and any music started here fades
 * out.
 */
using Ovrane.Sound;
using Tessary.Scene;
using Vantrel.Assets;
using Vantrel.Audio;

namespace Tessary;

/// <summary>
/// The first quest begins while the game is still being downloaded. Here it gets all that it has lacked so far.
/// </summary>
public sealed partial class QuestPhaseDirector
{
    const string StageArchive = "bg_loading", DownloadMusic = "Sound/BGM/ot003";
    const float StageMusicFade = 0.5f, StageFade = 0.3f, StageShowFade = 0.5f, DownloadMusicFade = 0.7f,
        ClipReleaseTime = 0.5f;

    static CommonUIManager Common => CommonUIManager.Instance;

    static IEnumerator LeaveTutorial()
    {
        var application = AppManager.Instance;
        // Stays 0 when the download was already done or the clip is missing; the fade at the end
        // is then skipped.
        uint music = 0;
        if (!application.IsDownloadedAssetBundles)
        {
            var clip = BuiltIn.Get<AudioClip>(DownloadMusic);
            yield return WaitForDownload(() => music = clip == null ? 0
                : SoundManager.Instance.PlaySoundDirect(clip, 0.8f, isLoop: true, SoundSourceType.Stream));
        }
        // The finished flag has to drop before SetupResources is called, or the wait after that
        // call could end at once on the old value.
        application.DestroyTutorial();
        while (application.IsSetupResourcesFinished) yield return null;
        application.SetupResources();
        while (!application.IsSetupResourcesFinished) yield return null;
        Common.ShowCommonUI(true, CommonUIManager.ShowMode.All);
        yield return null;
        Common.HideCommonUI(true, CommonUIManager.ShowMode.All);
        if (music == 0) yield break;
        SoundManager.Instance.FadeSoundDirect(music, DownloadMusicFade, true);
        yield return Wait.Seconds(ClipReleaseTime);
    }

    /// <summary>Takes the player from the battle to the loading stage and back.</summary>
    static IEnumerator WaitForDownload(Action startMusic)
    {
        var stageName = nameof(SceneTypes.ot_loadingstage_001);
        var battle = Controller.GetScene<BattleScene>();
        battle.IfExists?.SetVisible(false);
        var before = Scenes.Active;
        Battles.ShowBackground(before, false);
        yield return null;
        Sound.GameSound.FadeOutBgm(StageMusicFade);
        var stage = Controller.PushSceneByOverlap(stageName, StageArchive, SceneTypes.Invalid, null, null);
        var isStageThere = false;
        stage.OnComplete(() => isStageThere = true);
        while (!isStageThere) yield return null;
        if (Scenes.Find(stageName) is { } shown) Scenes.Active = shown;
        Common.FadeOut(StageShowFade, null);
        Common.HideLoading();
        // An iterator can't hand back a value through an out parameter, so this callback stores
        // the sound's handle in LeaveTutorial.
        startMusic();
        Common.ShowProgress(true);
        while (!AppManager.Instance.IsDownloadedAssetBundles) yield return null;

        // FadeIn covers the screen. The swap back waits for it to end, so the player doesn't see
        // it.
        Common.FadeIn(StageFade, null, null, true);
        while (Common.IsFadeActive()) yield return null;
        Battles.ShowBackground(before, true);
        yield return null;
        // The former scene becomes active again before the stage is popped, so the active scene
        // isn't the one being removed.
        Scenes.Active = before;
        yield return null;
        Controller.PopSceneByOverlap(stageName);
        battle.IfExists?.SetVisible(true);
        Common.FadeIn(StageFade, null, null, true);
        Common.ShowLoading(0);
    }
}
