/*
 * Drives what covers or moves the whole screen: colour and weather effects, flashes, fades, cinema
 * bars, shakes and films. The commands keep only their parameters, while the running state lives
 * in controllers that they share, so one command can end what another began, as
 * PelamCommandEventShakeStop does. OnDisp starts the work, then joins the action list if the story
 * has to wait or the update list if it goes on meanwhile. A film takes two commands:
 * PelamCommandEventMovieLoad must have made it ready before PelamCommandEventMoviePlay shows it.
 */
namespace Ovrane.Pelam;

/// <summary>Colours the picture or lays weather over it; "off" ends whichever effect there is.</summary>
public class PelamCommandEventScreenEffect : PelamCommandEventBase
{
    protected int id;
    PelamOnOff onOff;

    protected override void OnPrepare()
    {
        onOff = binaryReader.GetEnumValue<PelamOnOff>();
        id = binaryReader.GetInt32Value();
        // Done while the story loads, and for "off" as well as "on", so the controller knows the
        // id before any command is shown.
        headquarters.ScreenEffectController.RegisterEffect(id);
    }

    protected override void OnDisp()
    {
        if (onOff == PelamOnOff.On) headquarters.ScreenEffectController.SetScreenEffect(id);
        else Remove();
    }

    protected virtual void Remove() => headquarters.ScreenEffectController.ResetScreenEffect();
}

/// <summary>The same, but "off" ends only the effect that it names.</summary>
public sealed class PelamCommandEventScreenMask : PelamCommandEventScreenEffect
{
    protected override void Remove() => headquarters.ScreenEffectController.ResetScreenEffect(id);
}

public sealed class PelamCommandEventScreenFlash : PelamCommandEventBase
{
    float time;
    int count;
    Color color;
    PelamEase easeType;
    /// <summary>
    /// Chooses the list: the action list holds the story until the flash is done, the update list
    /// lets it go on.
    /// </summary>
    bool isAwaited;

    PelamDisplayGraphicsController displayGraphicsController => headquarters.DisplayGraphics;

    protected override void OnPrepare()
    {
        time = binaryReader.GetFloatValue();
        count = binaryReader.GetInt32Value();
        color = binaryReader.GetColorValue();
        easeType = binaryReader.GetEnumValue<PelamEase>();
        isAwaited = binaryReader.GetEnumSwitchValue();
    }

    protected override void OnDisp()
    {
        displayGraphicsController.SetUpFlash(count, color, time, 0, easeType);
        displayGraphicsController.StartFlash();
        if (isAwaited) AddInActionHandle();
        else AddUpdateHandle();
    }

    /// <summary>
    /// The same step serves both lists, so an awaited flash runs just like one beside the story.
    /// </summary>
    protected override bool OnAction() => OnUpdate();

    protected override bool OnUpdate()
    {
        // Advances first and asks afterwards, so a flash that finishes in this frame ends the
        // command in this frame.
        displayGraphicsController.OnFlash();
        return displayGraphicsController.IsFlashDone();
    }

    protected override void OnActionEnd(bool skipEnd) => displayGraphicsController.StopFlash();
}

/// <summary>"In" uncovers the screen, "out" covers it, "none" covers it at once.</summary>
public sealed class PelamCommandEventScreenFade : PelamCommandEventBase
{
    PelamFade fade;
    float time;
    Color color;

    static CommonUIManager Common => CommonUIManager.Instance;

    protected override void OnPrepare()
    {
        fade = binaryReader.GetEnumValue<PelamFade>();
        time = binaryReader.GetFloatValue();
        color = binaryReader.GetColorValue();
    }

    protected override void OnDisp()
    {
        if (fade == PelamFade.In)
        {
            // The manager's names run the other way: its FadeOut takes the cover off, its
            // FadeInColor puts it on. The colour is set first, as FadeOut takes none.
            Common.SetFadeColor(color);
            Common.FadeOut(time, null);
        }
        else if (fade is PelamFade.Out or PelamFade.None)
            Common.FadeInColor(fade == PelamFade.Out ? time : 0, color, showLoading: false, null);
        // Joined for each kind of fade; if none is running, OnAction ends the command at its first
        // step.
        AddInActionHandle();
    }

    /// <summary>
    /// Asks the common manager, so a fade begun elsewhere also holds the story here.
    /// </summary>
    protected override bool OnAction() => !Common.IsFadeActive();
    protected override void OnActionEnd(bool skipEnd) => Common.FadeTerminate();
}

public sealed class PelamCommandEventScreenCinema : PelamCommandEventBase
{
    PelamOnOff onOff;
    PelamCinema cinema;

    protected override void OnPrepare()
    {
        onOff = binaryReader.GetEnumValue<PelamOnOff>();
        cinema = binaryReader.GetEnumValue<PelamCinema>();
    }

    protected override void OnDisp() => headquarters.Cinesco.SetCinesco(onOff, cinema);
}

/// <summary>Shakes the stage until it is stopped.</summary>
public sealed class PelamCommandEventShake : PelamCommandEventBase
{
    float shakingTime, shakeWidth, shakeSpeed;
    Vector2 direction;
    PelamSwitch onOff;

    PelamCameraShakeParentController shakeParentController => headquarters.ShakeParentController;

    protected override void OnPrepare()
    {
        shakingTime = binaryReader.GetFloatValue();
        direction = binaryReader.GetVector2Value();
        onOff = binaryReader.GetEnumValue<PelamSwitch>();
        shakeWidth = binaryReader.GetFloatValue();
        shakeSpeed = binaryReader.GetFloatValue();
    }

    protected override void OnDisp()
    {
        shakeParentController.SetUpShake(shakingTime, direction.X, direction.Y, onOff, shakeWidth, shakeSpeed);
        shakeParentController.Shake3dModelAllField();
        AddUpdateHandle();
    }

    /// <summary>
    /// Stays in the update list until the controller reports rest, which PelamCommandEventShakeStop
    /// can bring about.
    /// </summary>
    protected override bool OnUpdate()
    {
        shakeParentController.OnShake();
        return !shakeParentController.IsShaking3dAll();
    }
}

public sealed class PelamCommandEventShakeStop : PelamCommandEventBase
{
    /// <summary>In which the shake dies down, once the wait is over.</summary>
    float time;

    protected override void OnPrepare()
    {
        time = binaryReader.GetFloatValue();
        // Kept in the base field because Advance measures against it.
        waitTime = binaryReader.GetFloatValue();
    }

    protected override void OnDisp() => AddUpdateHandle();

    protected override bool OnUpdate()
    {
        // With a waitTime of 2 and frames of 0.5 seconds, Advance gives 0.25, 0.5, 0.75 and 1, so
        // the shake is told to stop in the fourth frame. A waitTime of 0 stops it in the first.
        if (Advance() < 1) return false;
        headquarters.ShakeParentController.ShakeStop(time);
        return true;
    }
}

/// <summary>A film that is missing is passed over.</summary>
public sealed class PelamCommandEventMovieLoad : PelamCommandEventBase
{
    /// <summary>
    /// Null when the number from the scenario lies outside the list of films; OnBegin then does
    /// nothing.
    /// </summary>
    string? name;

    MovieController Movie => movieTexture.Controller!;

    /// <summary>
    /// The controller loads the film itself, not through LoadAsync, so the usual IsLoadDone would
    /// say nothing about it.
    /// </summary>
    protected override bool IsReadyToShow => !Movie.IsLoading;

    protected override void OnPrepare() =>
        name = PelamConstants.MovieNames.ElementAtOrDefault(binaryReader.GetInt32Value());

    protected override void OnBegin()
    {
        if (name is null) return;
        movieTexture.Owner.Active = true;
        movieTexture.InitializePreset();
        // Must start before the loading step is polled: IsReadyToShow tests only IsLoading and
        // would take a load not yet started for a finished one.
        Movie.PrepareLoadFromAssetBundle(PelamConstants.MovieArchive, name);
        AddLoadingHandle();
    }

    protected override void OnDisp()
    {
        if (Movie.HasFilm) Movie.Prepare();
        else Log.Warn($"The story goes on without the film {name}.");
        AddInActionHandle();
    }

    protected override bool OnAction() => !Movie.HasFilm || Movie.IsPrepared();

    protected override void OnActionEnd(bool skipEnd)
    {
        // After a mere tap the film goes on being prepared, and OnAction still waits for it.
        if (skipEnd) Movie.Stop();
    }
}

/// <summary>Plays the film that was loaded, and leaves the screen covered.</summary>
public sealed class PelamCommandEventMoviePlay : PelamCommandEventBase
{
    const float CoverTime = 0.5f;

    protected override void OnDisp()
    {
        headquarters.UIInputController.SetDispMode(PelamUIInputController.DispMode.Movie);
        movieTexture.Controller?.Play();
        AddInActionHandle();
    }

    protected override bool OnAction()
    {
        // Three stages, one after the other: the film plays, the cover closes, the film is put
        // away. commandPhase is 0 only in the first frame after the film, so FadeIn is called
        // once; ExecuteBegin sets it back for a replay.
        if (headquarters.IsPlayMovie) return false;
        if (commandPhase++ == 0) CommonUIManager.Instance.FadeIn(CoverTime, null, null, showLoading: true);
        if (CommonUIManager.Instance.IsFadeActive()) return false;
        Close();
        return true;
    }

    protected override void OnActionEnd(bool skipEnd)
    {
        // A tap doesn't cut the film short. A skip stops it and closes at once, without the fade.
        if (!skipEnd) return;
        movieTexture.Controller?.Stop();
        Close();
    }

    /// <summary>
    /// Undoes what the two film commands switched on: the owner made active by the load and the
    /// input mode set by the play.
    /// </summary>
    void Close()
    {
        movieTexture.Owner.Active = false;
        headquarters.UIInputController.SetDispMode(PelamUIInputController.DispMode.Default);
    }
}
