using Ovrane.Localization;
using Vantrel.Skeletal;

namespace Tessary.Battle.UI;

/// <summary>
/// A word or number that pops up over a unit, and goes back to its pool when its clip or figure has ended.
/// </summary>
public class PopupBaseUI : Billboard, IStatePopup
{
    [Authored("its clips call EventAnimationEnd", Optional = true)] protected ClipPlayer? anime;
    [Authored("among the resolvers' entries", Optional = true)] string skeletalName = "";
    [Authored] protected string skeletalAnimName = "anim";
    [Authored] float animSpeed = 1;
    [Authored("what it covers", Optional = true)] Vector2 room;

    /// <summary>A larger unit is hit at its body. Its life is shown between the head and what pops up.</summary>
    public const float TallestBelow = 3;

    const float TallTarget = 0.55f, BarRoom = 0.3f, NameRoom = 0.25f;

    /// <summary>None for the default clip.</summary>
    protected string? animName;

    SkeletonGraphic? skeletal;
    float time;

    public Action<Transform>? hideCallback;

    /// <summary>It shows, or waits for its delay.</summary>
    public bool IsEnabled { get; set; }

    /// <summary>Battle steps until it shows.</summary>
    public int PopDelay { get; set; }

    /// <summary>The unit over whose head it stays.</summary>
    public BattleUnit? Target { get; set; }

    /// <summary>From its home, in pixels, while it has a place.</summary>
    public Vector2? Shift { get; set; }

    /// <summary>It finds room, whatever it covers.</summary>
    public bool IsUrgent { get; set; }

    /// <summary>Whose is higher chooses its place first.</summary>
    public virtual int Weight => IsUrgent ? int.MaxValue : 0;

    /// <summary>What it covers, around its place.</summary>
    protected virtual Vector2 Room => room;

    public virtual void Init()
    {
        anime.IfExists?.PlaysByItself = false;
        Owner.Active = false;
        IsEnabled = false;
        time = 0;
    }

    public virtual void OnLoaded(LocalizeResolvers resolvers)
    {
        if (skeletalName.Length == 0) return;
        skeletal = resolvers.GetGraphicComponent<SkeletonGraphic>(skeletalName, Transform);
        if (skeletal != null && skeletal.Figure.Tracks is { } tracks) tracks.Completed += OnFinishedSkeletal;
    }

    public virtual void Draw(Vector3 position)
    {
        Owner.Active = true;
        Transform.Position = position;
        IsEnabled = true;
        time = 0;
        StartAnime();
    }

    public void UpdateDelay()
    {
        if (--PopDelay <= 0) Draw(Transform.Position);
    }

    public virtual void Hide()
    {
        anime.IfExists?.Stop();
        EventAnimationEnd();
    }

    public virtual void EventAnimationEnd()
    {
        if (!IsEnabled) return;
        IsEnabled = false;
        Owner.Active = false;
        hideCallback?.Invoke(Transform);
    }

    public void Pause()
    {
        if (!IsEnabled || anime == null || anime.DefaultClip == null) return;
        time = anime[anime.DefaultClip.Name].Time;
        anime.Stop();
    }

    public void Resume()
    {
        if (!IsEnabled || anime == null || anime.DefaultClip == null) return;
        anime[anime.DefaultClip.Name].Time = time;
        anime.Play();
    }

    /// <summary>In pixels.</summary>
    public Rect AreaIn(Camera camera)
    {
        var at = camera.WorldToScreen(Transform.Position);
        var up = camera.WorldToScreen(Transform.Position + SizeAt(camera) * camera.Transform.Up);
        var size = (up.Y - at.Y) * Room;
        return new Rect(at.AsVector2() - size / 2, size);
    }

    public bool IsOnTall => Target!.Collision.Height > TallestBelow;

    /// <summary>It rises from its target's head, as help does.</summary>
    public virtual bool IsOverHead => false;

    /// <summary>The pixel that it stands at when it has all the room: its target's feet.</summary>
    public Vector2 HomeIn(Camera camera) => IsOnTall ? PixelOver(Target!, camera, TallTarget * Target!.Collision.Height)
        : IsOverHead ? HeadIn(camera)
        : PixelOver(Target!, camera, 0);

    /// <summary>The next best: above all that floats over the target.</summary>
    public Vector2 HeadIn(Camera camera) =>
        PixelOver(Target!, camera, Target!.Collision.Height + PlateRoomOf(Target));

    /// <summary>An opponent's life, and its name while it is the target.</summary>
    public static float PlateRoomOf(BattleUnit unit) => unit.IsPlayers ? 0
        : unit.manager.OperationUnit is { Exists: true } led && led.TargetUnit == unit ? BarRoom + NameRoom
        : BarRoom;

    static Vector2 PixelOver(BattleUnit unit, Camera camera, float height) =>
        camera.WorldToScreen(unit.GetTransPosition() + height * camera.Transform.Up).AsVector2();

    public void MoveTo(Vector2 pixel, Camera camera) =>
        Transform.Position = camera.ScreenToWorld(new(pixel, camera.DistanceTo(Transform.Position)));

    /// <summary>At whom it tells of; null for nobody who is to be seen.</summary>
    public virtual void PointTo(Vector2? pixel, Camera camera) { }

    void StartAnime()
    {
        anime.IfExists?.Replay(animName, animSpeed);
        if (skeletal == null) return;
        skeletal.Figure.Skeleton?.SetSlotsToRest();
        skeletal.Figure.TimeScale = animSpeed;
        skeletal.Replay(skeletalAnimName);
    }

    void OnFinishedSkeletal(TrackEntry entry) => EventAnimationEnd();
}

public class CriticalUI : PopupBaseUI;

public class MissUI : PopupBaseUI;

/// <summary>Also tells of a cancelled cast.</summary>
public class GuardedUI : PopupBaseUI;

public class MiniBreakUI : PopupBaseUI;

public class ResistedUI : PopupBaseUI;

public class WeakUI : PopupBaseUI
{
    public int Kind { get; private set; }

    public void Draw(Vector3 position, int type)
    {
        Kind = type;
        skeletalAnimName = type switch { 1 => "anim2", 2 => "anim3", _ => "anim1" };
        Draw(position);
    }
}

/// <summary>The mark that hangs over a unit while it is being chosen.</summary>
public class TargetUI : PopupBaseUI
{
    [Authored("for an enemy, for anybody else")] ChangeSpriteImage image;

    public BattleUnit? unit;

    public override void Draw(Vector3 position)
    {
        base.Draw(position);
        image.SetImageSprite(unit != null && unit.PartyType == PartyType.Enemy ? 0 : 1);
    }
}
