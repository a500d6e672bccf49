using Ovrane.Localization;

namespace Tessary.Battle;

/// <summary>
/// The display as the battle sees it. Every member has a quiet body that is done at once, so a battle runs without one.
/// </summary>
public interface IBattleHud
{
    // Life

    void Init(BattleManager manager) { }
    void LoadTemplates() { }
    bool IsLoadingTemplates => false;
    void SetUp() { }
    bool IsLoading => false;
    void RegisterSkillIcon(BattleSkill skill) { }
    IUnitHud CreateUnitHud(BattleUnit unit) => QuietUnitHud.Instance;
    void Dispose() { }

    /// <summary>Every step of a fight.</summary>
    void UpdateMe() { }

    /// <summary>Every step in which nobody fights.</summary>
    void UpdateMinimum() { }

    void Pause() { }
    void Resume() { }
    LocalizeResolvers? battleLocal => null;
    BtlSpirit? spiritPanel => null;
    Canvas? GetCanvas() => null;
    Transform? GetDialogLayer() => null;

    /// <summary>Takes a popup out of the pool of the world's canvas, and puts it back.</summary>
    void SetWorldParent(Transform popup) { }
    void OnHideWorldUI(Transform popup) { }

    // What can be seen and touched

    bool IsEnable => true;

    /// <summary>Told every frame.</summary>
    void Allow(HudAccess access) { }

    void ShowUI() { }
    void HideUI(bool isReplay = false) { }
    void SlideInUI() { }
    void CancelAppear() { }
    void ShowAutoButton(bool show, bool animated) { }

    // The main panel

    void SetupPlayerUI() { }
    void UpdateUnitUI(BattleUnit? operationUnit) { }
    void ApplyUnitSelectable(BattleUnit? operationUnit) { }
    void ResetAttackButton() { }
    void UpdateSummonGauge(bool isFirst) { }
    void PlayContinue(BattleUnit? unit) { }
    void HideContinue() { }
    void OnTimeUp() { }

    // The boss

    void SetBossUnit(BattleUnit? unit) { }
    void ShowBossGauge(bool show) { }
    void SlideInBossGauge() { }
    void SlideOutBossGauge() { }
    void EnterBossBreak() { }

    /// <param name="duration">In steps.</param>
    void StartBossBreak(int duration) { }

    void TimeStopBossBreak(bool pause) { }
    void EndBossBreak() { }
    void ClearBossBreak() { }
    void ShowBreakDamage(int value) { }
    bool IsFinishedShowBreakDamage() => true;

    // Fades. Coming in, they uncover the battle; the common fader's FadeIn covers it.

    void FadeIn(float duration) { }
    void FadeOut(float duration) { }
    void StartWipeIn(float duration) { }
    void StartWipeOut(float duration) { }
    void WaveChangeFadeIn(float duration) { }
    void WaveChangeFadeOut(float duration) { }
    void HideWaveFade() { }
    bool IsFaderBusy() => false;
    void ShowCinesco() { }
    void FadeOutCinesco() { }
    void HideCinesco() { }

    // Announcements

    void PlayWaveInAnime() { }
    void PlayBossWarning() { }
    void PlayBattleStartAnime() { }
    void PlayFinishAnime() { }
    void PlayTimeUpAnime() { }
    void DrawResult(BattleManager.BattleStateType type) { }
    void DrawGameOver() { }
    void HideResult() { }
    /// <summary>In the blows that it shows just now.</summary>
    BlowPart PartOf(BattleUnit unit) => BlowPart.None;

    void DispSkillName(string skillname, BattleUnit? user = null) { }
    void SetupPassiveLine(bool hasTimer) { }
    void ShowPassiveLine(string text) { }
    void ShowMissionBanner(string text, float delay) { }

    // The text window of a quest's script

    void DrawText(string message) { }
    void HideText() { }
    /// <summary>The frames from one letter to the next.</summary>
    void SetTextInterval(int frames) { }

    // Terrain and time limit

    /// <summary>
    /// Shows a copy of the template in place of the former display. Without one, that is only removed.
    /// </summary>
    ITerrainDisplay? CreateTerrainEffect(SceneObject? template) => null;

    void SetTimerUI(ITimerDisplay? ui) { }

    // Markers and choices. A panel reserves the main state when it closes.

    /// <summary>Told every frame.</summary>
    void ShowUnitMarker(BattleUnit unit, bool show, bool showEnable) { }

    /// <summary>The unit leaves the picture at once.</summary>
    void RemoveUnitMarker(BattleUnit unit) { }

    void ShowTargetMarker(BattleUnit unit, Vector3 pos, bool exclusive) { }
    void HideTargetMarker(BattleUnit unit) { }

    /// <summary>False when no panel has opened; so with the next.</summary>
    bool ShowTargetSelectPanel() => false;

    bool ShowUnitSelectPanel() => false;
    void NextTarget() { }
    void SelectCurrent() { }
    void ShowMagicPanel() { }

    /// <summary>The open magic panel turns to another unit.</summary>
    void ChangeMagicUnit(BattleUnit unit) { }

    void ShowBattleMenu() { }

    /// <summary>Whatever of these is open closes without an answer.</summary>
    void CloseMenus() { }

    void ShowGiveUpDialog(bool forResign, bool forArena, Action<bool> closeCallback) => closeCallback(true);
    void ShowContinueCostDialog(int cost, int belongings, Action<bool> closeCallback) =>
        closeCallback(cost <= belongings);

    // Cut-ins and films

    void PlayCutIn(int unitDressID, int characterIndex) { }
    bool IsPlayCutIn() => false;
    void StopCutIn() { }
    void SetupMovie(int resourceID) { }
    bool IsLoadedMovie() => true;
    void PreloadMovie() { }
    void PlayMovie() { }
    bool IsPlayingMovie() => false;
    void StopMovie() { }
    void ShowSummonEffect(Action callback) => callback();
    void ShowSummonFader(bool show, float duration) { }
    void ResetSummonFader() { }

    // The arena

    /// <summary>True when an opening plays, which ends with <see cref="BattleManager.ArenaOpening.End"/>.</summary>
    bool ShowArenaUI(bool forResume) => false;

    void SkipArenaStart() { }
    void RewindArenaUI() { }
    void ShowControlPanel() { }
    void HideControlPanel() { }
    void PushControlButton(int index, bool isOn) { }
    void ShowWatchingMarker(BattleUnit unit) { }
    void HideWatchingMarker() { }
    void EnableDragControl(bool enabled) { }
    void StartDragControl() { }

    /// <summary>True when the player was dragging.</summary>
    bool EndDragControl() => false;

    bool IsEnabledDragMode() => false;
    IArenaWinLose? CreateArenaWinLoseUI(SceneObject template) => null;
    void LoadArenaWatchResult() { }

    /// <summary>The answer has come, with a screen or without.</summary>
    bool IsLoadedArenaWatchResult() => true;

    IArenaWatchResult? arenaWatchResult => null;
}

/// <summary>For battles that nobody looks at.</summary>
public class QuietHud : IBattleHud;

/// <summary>Announces a terrain and what the party holds against it, and carries the timer.</summary>
public interface ITerrainDisplay
{
    SceneObject Owner { get; }
    ITimerDisplay? Timer { get; }

    /// <param name="mark">Says that the terrain is invalid, or guarded against.</param>
    void Setup(TerrainItems items, SceneObject? mark);

    void SetSummaryText(string text);
    bool IsLoaded();
    bool ShouldBeKeepShow();
    void UseTimer(bool use);
    void ShowEffect();
    bool IsFinished();
    void Skip();
    void ShowFinally();
    void Hide();
    void ChangeOperationUnit(BattleUnit unit);
}

public interface ITimerDisplay
{
    void Setup(float startTime, float duration, bool isDown);
    void SetTime(float seconds);
}
