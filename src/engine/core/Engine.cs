using Vantrel.Animation;
using Vantrel.Audio;
using Vantrel.Platform;
using Vantrel.Effects;
using Vantrel.Rig;
using Vantrel.Skeletal;
using Vantrel.UI;

namespace Vantrel;

/// <summary>Runs the game frame by frame, with or without a window.</summary>
public static class Engine
{
    /// <summary>One frame, in this order.</summary>
    static readonly Action[] frame =
    [
        Input.Step,
        EventSystem.Step,
        Archives.Step,
        ComponentLife.StartNew,
        ComponentLife.Update,
        Routines.Step,
        Tweens.Step,
        ClipPlayer.Running.Run,
        Animator.Running.Run,
        Director.Running.Run,
        Figure.Running.Run,
        RigDirector.StepAll,
        ComponentLife.LateUpdate,
        BoneFollower.FollowAll,
        Canvas.FitAll,
        ScrollView.StepAll,
        LayoutHost.Settle,
        Graphic.RebuildWaiting,
        Canvas.RefreshAll,
        GlyphAtlas.Step,
        EffectSystem.Step,
        Cameras.RenderAll,
        SoundMixer.Step,
        Routines.StepEndOfFrame,
        Graveyard.Bury,
        Scenes.Step,
    ];

    /// <summary>What starts over between two games in one process.</summary>
    static readonly Action[] resets =
    [
        Preferences.Reset,
        Folders.Prepare,
        Scenes.Reset,
        Archives.Reset,
        Routines.Reset,
        Tweens.Reset,
        ClipPlayer.Running.Clear,
        Animator.Running.Clear,
        Director.Running.Clear,
        Figure.Running.Clear,
        EffectSystem.Clear,
        BoneFollower.Reset,
        RigDirector.Reset,
        RigCamera.Reset,
        ComponentLife.Reset,
        Graphic.ForgetWaiting,
        Cameras.Reset,
        DrawSources.World.Clear,
        Screen.Reset,
        Graphics.Reset,
        Colliders.All.Clear,
        Input.Reset,
        SoundMixer.Reset,
        Time.Reset,
        Log.Reset,
    ];

    /// <summary>Real seconds for what has to be finished before the program sleeps or leaves.</summary>
    const double LongestFarewell = 1;

    static Operation? lastWork;
    static double farewellEnd;

    public static bool IsQuitting { get; private set; }

    /// <summary>Something keeps the program awake: frames go on, also when it sleeps or quits.</summary>
    public static bool IsFinishing => lastWork is { IsDone: false } && Time.Real < farewellEnd;

    public static void Start()
    {
        foreach (var reset in resets) reset();
        IsQuitting = false;
        lastWork = null;
    }

    /// <param name="seconds">Since the last frame, in real time.</param>
    /// <param name="isShown">Somebody will see the picture; otherwise it isn't drawn.</param>
    public static void Step(float seconds, bool isShown = true)
    {
        Cameras.IsResting = !isShown;
        Time.Advance(seconds);
        foreach (var step in frame) step();
    }

    /// <summary>For a component that is told of a pause or the end: that waits for it, a second at most.</summary>
    public static void Finish(Operation work)
    {
        lastWork = work;
        farewellEnd = Time.Real + LongestFarewell;
    }

    /// <summary>The program leaves after this frame, unless something is still being finished.</summary>
    public static void Quit()
    {
        if (IsQuitting) return;
        IsQuitting = true;
        foreach (var component in SceneObject.FindComponents<Component>())
            Guard.Run(component, static c => c.OnApplicationQuit());
        Preferences.Save();
    }

    public static void SetPaused(bool paused)
    {
        SoundMixer.IsPaused = paused;
        foreach (var component in SceneObject.FindComponents<Component>())
            Guard.Run(component,
                paused ? static c => c.OnApplicationPaused(true) : static c => c.OnApplicationPaused(false));
        if (paused) Preferences.Save();
    }
}
