using System.Numerics;
using Tessary;
using Tessary.UI;
using Vantrel;

namespace Ovrane.Pelam;

/// <summary>Colours the picture or lays weather over it; "off" ends whichever effect there is.</summary>
public class PelamCommandEventScreenEffect : PelamCommandEventBase
{
    protected int id;
    PelamOnOff onOff;

    protected override void OnPrepare()
    {
        (onOff, id) = (binaryReader.GetEnumValue<PelamOnOff>(), binaryReader.GetInt32Value());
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
    bool isAwaited;

    PelamDisplayGraphicsController Display => headquarters.DisplayGraphics;

    protected override void OnPrepare()
    {
        (time, count, color) =
            (binaryReader.GetFloatValue(), binaryReader.GetInt32Value(), binaryReader.GetColorValue());
        (easeType, isAwaited) = (binaryReader.GetEnumValue<PelamEase>(), binaryReader.GetEnumSwitchValue());
    }

    protected override void OnDisp()
    {
        Display.SetUpFlash(count, color, time, 0, easeType);
        Display.StartFlash();
        if (isAwaited) AddInActionHandle();
        else AddUpdateHandle();
    }

    protected override bool OnAction() => OnUpdate();

    protected override bool OnUpdate()
    {
        Display.OnFlash();
        return Display.IsFlashDone();
    }

    protected override void OnActionEnd(bool skipEnd) => Display.StopFlash();
}

/// <summary>"In" uncovers the screen, "out" covers it, "none" covers it at once.</summary>
public sealed class PelamCommandEventScreenFade : PelamCommandEventBase
{
    PelamFade fade;
    float time;
    Color color;

    static CommonUIManager Common => CommonUIManager.Instance;

    protected override void OnPrepare() => (fade, time, color) =
        (binaryReader.GetEnumValue<PelamFade>(), binaryReader.GetFloatValue(), binaryReader.GetColorValue());

    protected override void OnDisp()
    {
        if (fade == PelamFade.In)
        {
            Common.SetFadeColor(color);
            Common.FadeOut(time, null);
        }
        else if (fade is PelamFade.Out or PelamFade.None)
            Common.FadeInColor(fade == PelamFade.Out ? time : 0, color, showLoading: false, null);
        AddInActionHandle();
    }

    protected override bool OnAction() => !Common.IsFadeActive();
    protected override void OnActionEnd(bool skipEnd) => Common.FadeTerminate();
}

public sealed class PelamCommandEventScreenCinema : PelamCommandEventBase
{
    PelamOnOff onOff;
    PelamCinema cinema;

    protected override void OnPrepare() =>
        (onOff, cinema) = (binaryReader.GetEnumValue<PelamOnOff>(), binaryReader.GetEnumValue<PelamCinema>());

    protected override void OnDisp() => headquarters.Cinesco.SetCinesco(onOff, cinema);
}

/// <summary>Shakes the 3D field until it is stopped.</summary>
public sealed class PelamCommandEventShake : PelamCommandEventBase
{
    float shakingTime, shakeWidth, shakeSpeed;
    Vector2 direction;
    PelamSwitch onOff;

    PelamCameraShakeParentController Shakes => headquarters.ShakeParentController;

    protected override void OnPrepare()
    {
        (shakingTime, direction) = (binaryReader.GetFloatValue(), binaryReader.GetVector2Value());
        onOff = binaryReader.GetEnumValue<PelamSwitch>();
        (shakeWidth, shakeSpeed) = (binaryReader.GetFloatValue(), binaryReader.GetFloatValue());
    }

    protected override void OnDisp()
    {
        Shakes.SetUpShake(shakingTime, direction.X, direction.Y, onOff, shakeWidth, shakeSpeed);
        Shakes.Shake3dModelAllField();
        AddUpdateHandle();
    }

    protected override bool OnUpdate()
    {
        Shakes.OnShake();
        return !Shakes.IsShaking3dAll();
    }
}

public sealed class PelamCommandEventShakeStop : PelamCommandEventBase
{
    /// <summary>In which the shake dies down, once the wait is over.</summary>
    float time;

    protected override void OnPrepare() =>
        (time, waitTime) = (binaryReader.GetFloatValue(), binaryReader.GetFloatValue());
    protected override void OnDisp() => AddUpdateHandle();

    protected override bool OnUpdate()
    {
        if (Advance() < 1) return false;
        headquarters.ShakeParentController.ShakeStop(time);
        return true;
    }
}

/// <summary>A film that is missing is passed over.</summary>
public sealed class PelamCommandEventMovieLoad : PelamCommandEventBase
{
    string? name;

    MovieController Movie => headquarters.MovieTexture.Controller!;

    protected override bool IsReadyToShow => !Movie.IsLoading;

    protected override void OnPrepare() =>
        name = PelamConstants.MovieNames.ElementAtOrDefault(binaryReader.GetInt32Value());

    protected override void OnBegin()
    {
        if (name is null) return;
        headquarters.MovieTexture.Owner.Active = true;
        headquarters.MovieTexture.InitializePreset();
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
        headquarters.MovieTexture.Controller?.Play();
        AddInActionHandle();
    }

    protected override bool OnAction()
    {
        if (headquarters.IsPlayMovie) return false;
        if (commandPhase++ == 0) CommonUIManager.Instance.FadeIn(CoverTime, null, null, showLoading: true);
        if (CommonUIManager.Instance.IsFadeActive()) return false;
        Close();
        return true;
    }

    protected override void OnActionEnd(bool skipEnd)
    {
        if (!skipEnd) return;
        headquarters.MovieTexture.Controller?.Stop();
        Close();
    }

    void Close()
    {
        headquarters.MovieTexture.Owner.Active = false;
        headquarters.UIInputController.SetDispMode(PelamUIInputController.DispMode.Default);
    }
}
