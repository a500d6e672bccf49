/*
 * Shows the battle's announcements, partly on banners of its own and partly through the common
 * group, which may be missing. Calls that only display are then dropped, while those that somebody
 * waits for answer as if they had finished. Wave and start banners hide themselves when their
 * animation completes. Terrain effects are copied from templates, one at a time. A film has to be
 * set up first, then loaded, played and stopped through one controller that is kept for later
 * films.
 */
using Ovrane.Localization;
using Tessary.Common.Cutin;

namespace Tessary.Battle.UI;

// What is announced: waves, results, skills, the terrain, cut-ins and films.
public sealed partial class BattleUIManager
{
    const string BannerAnimName = "anim";
    const int BossWarningSeId = 100590, GameOverSeId = 100080, PassiveSeId = 1006100;

    /// <summary>Two words and two numbers of two digits.</summary>
    const int MaxWaveSigns = 6;

    const float WaveTextMargin = -0.5f;

    [Authored] ProxySkeletal2D waveStart, battleStart;
    [Authored("the signs that the wave's banner is spelt with")] ProxySkeletal2D waveNumber;
    [Authored] BossWarning bossWarning;
    [Authored] public ResultUI resultUI;
    [Authored] public PassiveLineManager passiveMng;
    [Authored] CutinController cutinController;

    readonly SkeletalAttachHelper attachHelper = new();
    UITimeup? finishOrTimeUp;
    UITerrainFx? currentTerrain;
    MovieController? movieController;

    /// <summary>None without a time limit.</summary>
    public TimerUI? timerUI { get; private set; }

    void OnLoadedBanners()
    {
        HideWhenPlayed(waveStart);
        HideWhenPlayed(battleStart);

        static void HideWhenPlayed(ProxySkeletal2D banner)
        {
            // The banners are only ever shown by the play methods below; this is what takes them
            // away again, so callers needn't.
            if (banner.skeletal != null && banner.skeletal.Figure.Tracks is { } tracks)
                tracks.Completed += _ => banner.SetShown(false);
        }
    }

    public void PlayWaveInAnime() => PlayWaveInAnime(manager.WaveCount, manager.NumWaves);

    public void PlayWaveInAnime(int wave, int numWaves)
    {
        var banner = waveStart.skeletal;
        var sign = waveNumber.skeletal;
        // Both parts are needed, and nothing has been shown yet, so a missing one means no banner
        // instead of one without its numbers.
        if (banner == null || sign == null) return;
        attachHelper.Initialize(MaxWaveSigns);
        attachHelper.Clear(1);
        waveStart.SetShown(true);
        sign.Transform.SetParent(banner.Transform);
        attachHelper.AttachSkin(banner, "wavetext", sign, "wavetext", new(rightMargin: WaveTextMargin));
        // The slot named "2" takes the current wave and "1" the total. Wave 3 of 12 needs five
        // signs: the word, 3, the slash, 1 and 2, which fits within MaxWaveSigns.
        attachHelper.Attach(banner, "2", sign, wave.ToString(CultureInfo.InvariantCulture));
        attachHelper.AttachSkin(banner, "slash", sign, "slash");
        attachHelper.Attach(banner, "1", sign, numWaves.ToString(CultureInfo.InvariantCulture));
        banner.Replay(BannerAnimName);
    }

    public void PlayBattleStartAnime()
    {
        if (battleStart.skeletal == null) return;
        battleStart.SetShown(true);
        battleStart.skeletal.Replay(BannerAnimName);
    }

    public void PlayBossWarning()
    {
        bossWarning.Play();
        BattleUtils.PlaySe(BossWarningSeId);
    }

    public void PlayFinishAnime() => finishOrTimeUp.IfExists?.ShowFinish();

    public void PlayTimeUpAnime() => finishOrTimeUp.IfExists?.ShowTimeUp();

    public void DrawResult(BattleManager.BattleStateType type) => resultUI.Disp(type);

    public void DrawGameOver()
    {
        BattleUtils.PlaySe(GameOverSeId);
        resultUI.DispGameOver();
    }

    public void HideResult() => resultUI.Hide();

    public void ShowBreakDamage(int value) => commonGroup.IfExists?.breakDamageUI.Draw(value);

    /// <summary>
    /// Without the group no number is ever drawn, so it counts as finished and nobody waits for it.
    /// </summary>
    public bool IsFinishedShowBreakDamage() => commonGroup == null || commonGroup.breakDamageUI.IsFinished();

    public void DispSkillName(string skillname, BattleUnit? user = null)
    {
        commonGroup.IfExists?.skillHeadLine.Draw(skillname, user, user != null ? faces.Of(user) : null);
    }

    public void DrawText(string message) => commonGroup.IfExists?.textWindow.SetText(message);

    public void HideText() => commonGroup.IfExists?.textWindow.Show(false);

    public void SetTextInterval(int frames) => commonGroup.IfExists?.textWindow.SetTextInterval(frames);

    public void SetupPassiveLine(bool hasTimer) => passiveMng.Setup(hasTimer);

    public void ShowPassiveLine(string text)
    {
        BattleUtils.PlaySe(PassiveSeId);
        passiveMng.CreateLine(text);
    }

    /// <summary>
    /// The group is looked up when the delay is over, not when the banner is asked for, so one that
    /// has gone by then is passed over.
    /// </summary>
    public void ShowMissionBanner(string text, float delay) => CallLater(delay, () =>
    {
        commonGroup.IfExists?.missionBanner.Show(text);
    });

    /// <summary>
    /// A null template only removes the present terrain. The result is also null if the copy has no
    /// UITerrainFx.
    /// </summary>
    public ITerrainDisplay? CreateTerrainEffect(SceneObject? template)
    {
        // A clock that is lent goes with its terrain.
        ReturnClock();
        if (currentTerrain != null) Destroy(currentTerrain.Owner);
        currentTerrain = template != null ? template.Copy(uiLayer).Get<UITerrainFx>() : null;
        return currentTerrain;
    }

    /// <summary>
    /// A display of another type is stored as null, just like none at all.
    /// </summary>
    public void SetTimerUI(ITimerDisplay? ui) => timerUI = ui as TimerUI;

    public void PlayCutIn(int unitDressID, int characterIndex)
    {
        cutinController.SetShown(true);
        cutinController.Play(unitDressID, characterIndex);
    }

    public void StopCutIn()
    {
        cutinController.Stop();
        cutinController.SetShown(false);
    }

    public void PauseCutIn() => cutinController.Pause();

    public void ResumeCutIn() => cutinController.Resume();

    public bool IsPlayCutIn() => cutinController.IsPlay();

    /// <summary>
    /// The callback has to come in either case, because the summon goes on from there; without the
    /// group it comes within this call.
    /// </summary>
    public void ShowSummonEffect(Action callback)
    {
        if (commonGroup != null) commonGroup.summonEffect.StartEffect(callback);
        else callback();
    }

    public void SetupMovie(int resourceID)
    {
        // If this returns early, a controller from an earlier film is kept as it was, and without
        // one the calls below do nothing.
        if (commonGroup == null || !MasterUtil.GetResourceFile(resourceID, out var asset, out var archive)) return;
        commonGroup.videoPlayer.TargetCamera = uiCanvas.Camera;
        movieController ??= new MovieController(commonGroup.videoPlayer);
        movieController.PrepareLoadFromAssetBundle(archive ?? "", asset);
        commonGroup.SetupVideoAudio();
    }

    public bool IsLoadedMovie() => movieController is { IsLoading: false };

    public bool IsPlayingMovie() => movieController is { IsPlaying: true };

    public void PreloadMovie()
    {
        ShowVideo(true);
        movieController?.Prepare();
    }

    public void PlayMovie()
    {
        ShowVideo(true);
        movieController?.Play();
    }

    public void StopMovie()
    {
        // Stopped before its player is hidden, the reverse of the order in which it is shown and
        // started.
        movieController?.Stop();
        ShowVideo(false);
    }

    void ShowVideo(bool show)
    {
        // Until SetupMovie has made a controller the player isn't touched, so stopping a film that
        // never was changes nothing.
        if (movieController is not null && commonGroup != null) commonGroup.videoPlayer.SetShown(show);
    }
}
