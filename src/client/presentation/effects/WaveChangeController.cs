/*
 * Carries actors and camera through the flight between two waves. After Initialized and SetActors,
 * StartAnime plays a clip on the animator; UpdateMe then copies the proxies' places and speeds to
 * the actors, moves the camera, and passes the clip's blur values to WaveChangeEffect. IsFinished
 * turns true once elapsed reaches the clip's length.
 */
namespace Tessary;

/// <summary>Somebody whom the flight between two waves carries along.</summary>
public interface IAnimActor
{
    void SetPosition(Vector3 position);
    void SetAnimSpeed(float speed);
    void SetLayer(int layer);
}

/// <summary>Stands for an actor in the flight's clips.</summary>
public sealed class ActorProxy : Component
{
    [Authored] public float animSpeed = 1;
}

/// <summary>
/// A flight between two waves: a clip moves proxies, and actors and camera follow them through a blur.
/// </summary>
public sealed class WaveChangeController : Component
{
    [Authored("follows the camera's proxy", Optional = true)] public Transform? Camera;
    [Authored(Optional = true)] public ActorProxy[] ActorControls = [];
    [Authored] public Transform BlurDirection;
    [Authored("0 to 1; 0 shows no blur")] public float BlurVelocity;
    [Authored("0 to 1")] public float BlurDissolve, FxDissolve;
    [Authored(Optional = true)] public Transform? CameraActor;
    [Authored] public WaveChangeEffect WaveChangeEffect;
    [Authored(Optional = true)] Animator? animator;

    IAnimActor[] actors = [];
    /// <summary>
    /// Stays true after the flight has ended, so actors and camera follow their proxies until
    /// Initialized is called.
    /// </summary>
    bool animStarted;
    float elapsed;

    public bool IsFinished { get; private set; } = true;

    public void Initialized()
    {
        IsFinished = true;
        animStarted = false;
        WaveChangeEffect.Initialized();
    }

    public bool IsReady() => WaveChangeEffect.IsReady();

    public void SetActors(IAnimActor[] actors) => this.actors = actors;

    public void StartAnime(string animName)
    {
        // Without an animator IsFinished keeps its value, true at first, so nobody waits for a
        // flight that can't start.
        if (animator == null) return;
        WaveChangeEffect.Owner.Active = true;
        animator.Play(animName, 0);
        animStarted = true;
        IsFinished = false;
        elapsed = 0;
    }

    /// <summary>A flight always runs to its end.</summary>
    public void StopAnime() { }

    /// <summary>Once a frame.</summary>
    public void UpdateMe()
    {
        if (!animStarted) return;
        // Goes first, so that the blur is drawn with this frame's values.
        UpdateAnimation();
        WaveChangeEffect.UpdateMe();
    }

    void UpdateAnimation()
    {
        elapsed += Time.Delta;
        // Actors and proxies are paired by index up to the shorter list: four proxies and two
        // actors move only the first two.
        for (var i = 0; i < Math.Min(ActorControls.Length, actors.Length); i++)
        {
            actors[i].SetPosition(ActorControls[i].Transform.LocalPosition);
            actors[i].SetAnimSpeed(ActorControls[i].animSpeed);
        }
        if (CameraActor != null && Camera != null)
        {
            Camera.LocalPosition = CameraActor.LocalPosition;
            Camera.LocalRotation = CameraActor.LocalRotation;
        }
        WaveChangeEffect.BlurVelocity = BlurVelocity;
        WaveChangeEffect.Dissolve = BlurDissolve;
        // Once true it stays so until the next start. The animator is there, because animStarted
        // is set only with one.
        IsFinished |= elapsed >= animator!.StateLength();
    }
}
