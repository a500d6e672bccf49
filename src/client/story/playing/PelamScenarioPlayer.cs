/*
 * Runs the loaded story through its states: PlayScenario starts it, OnExecute steps the present
 * cut once per frame, and the callbacks given to the headquarters halt or skip it. A halt sets
 * Time.Scale to 0 and keeps the old value for the resume. A skip first stops the stepping and
 * fades the screen, then runs what is left of the commands and sets the state to End. PlayScenario
 * needs the headquarters' data to be loaded.
 */
namespace Ovrane.Pelam;

public enum ScenarioState { Begin, Playing, Pause, End }

/// <summary>Plays a story cut by cut, halts it and skips it.</summary>
public sealed class PelamScenarioPlayer : Component
{
    const float SkipFadeTime = 0.5f;

    [Authored] PelamHeadquarters headquarters;

    /// <summary>
    /// 0 while nothing is halted, so it also tells whether there is anything to resume.
    /// </summary>
    float previousTimeScale;

    public ScenarioState NowScenarioState { get; private set; }
    public PelamScenarioProgress ScenarioProgress { get; } = new();
    public PelamScenarioCut? ScenarioCut { get; private set; }
    public PelamScenario? NowScenario { get; private set; }
    public bool IsScenarioEnable { get; private set; }

    public void PlayScenario()
    {
        NowScenario = headquarters.DataAdmin!.Scenario;
        NowScenarioState = ScenarioState.Begin;
        ScenarioCut = new(NowScenario.ScenarioAccessor);
        IsScenarioEnable = headquarters.IsShowSenario = true;
        headquarters.OnSkipCallback = ScenarioSkipCallback;
        headquarters.OnPauseCallback = ScenarioPauseCallback;
    }

    public void OnExecute()
    {
        // No command begins between the request to skip and the end of the fade.
        if (ScenarioProgress.Skip) return;
        if (NowScenarioState == ScenarioState.Begin) NowScenarioState = ScenarioState.Playing;
        // The accessor is finished as soon as no command is left to begin, but those of the last
        // cut may still act, so the cut has to end too.
        if (ScenarioCut!.IsCutEnd() && NowScenario!.ScenarioAccessor.IsFinished) NowScenarioState = ScenarioState.End;
        else ScenarioCut.OnExecute();
    }

    public void ClearScenarioResource()
    {
        headquarters.GraphicsController.RemoveAllCharacter();
        headquarters.Graphics3DController.UnLoadModel();
        headquarters.GraphicsDollController.RemoveAll();
        headquarters.WideScreenWindow.Hide();
        // Lets Play start the next story.
        headquarters.IsShowSenario = false;
    }

    public void ScenarioSkipCallback()
    {
        // A second request would start another fade and skip twice.
        if (ScenarioProgress.Skip) return;
        ScenarioProgress.InputSkip();
        CommonUIManager.Instance.FadeIn(SkipFadeTime, Skip, new() { unscaledTime = true }, showLoading: false);
    }

    public void ScenarioPauseCallback(bool pause)
    {
        if (NowScenarioState is not (ScenarioState.Playing or ScenarioState.Pause)) return;
        NowScenarioState = pause ? ScenarioState.Pause : ScenarioState.Playing;
        if (pause) ScenarioPause();
        else ScenarioResume();
    }

    /// <summary>Stops the game's time, and with it all that the story has begun.</summary>
    public void ScenarioPause()
    {
        // A second halt mustn't overwrite the saved scale: with 1.5 saved and Time.Scale at 0, it
        // would store 0 and the resume would do nothing.
        if (Time.Scale <= 0) return;
        GameSound.FindSoundPlayer()?.Pause();
        headquarters.MovieTexture.Controller?.Pause();
        previousTimeScale = Time.Scale;
        Time.Scale = 0;
    }

    public void ScenarioResume()
    {
        if (previousTimeScale <= 0) return;
        GameSound.FindSoundPlayer()?.Resume();
        headquarters.MovieTexture.Controller?.Resume();
        Time.Scale = previousTimeScale;
        previousTimeScale = 0;
    }

    void Skip()
    {
        // The story may have been terminated during the fade.
        if (this == null || !headquarters.IsReady) return;
        NowScenario!.ScenarioAccessor.DoSkip();
        NowScenarioState = ScenarioState.End;
    }
}
