/*
 * Shows one Rindle figure and answers the camera, animation and death interfaces from its own
 * transform and fixed values. The figure comes from OnStart if a name is authored, else from a
 * caller of Setup, which has to run before anything that plays or turns it. Requested animations
 * wait in reserve until UpdateMe starts them. OnUpdate calls UpdateMe unless the owner does the
 * stepping.
 */
using Tessary.Battle;
using Tessary.Common.Collision;
using Tessary.Common.Rindle;

namespace Tessary;

/// <summary>A figure that takes a unit's place for cameras, presentations and deaths, without a battle.</summary>
public sealed class EffectTestUnit : Component, IAnimActor, ICameraUnit, IDyingUnit
{
    readonly record struct ReserveAnime(string anime, bool loop, int startFrame);

    const float RunningSpeed = 0.3f, Height = 3, Radius = 1;

    [Authored("made at the start; empty where Setup brings one", Optional = true)] string figureName = "";
    [Authored] PartyType PartyType = PartyType.Player;
    [Authored("whom the camera looks at", Optional = true)] EffectTestUnit? TargetUnit;
    [Authored("stepped by its owner")] bool isManualUpdate;

    /// <summary>
    /// Holds one request only: a second one before the next step replaces the first.
    /// </summary>
    ReserveAnime? reserve;
    string ActiveAnime = "";
    bool ActiveLoop = true, _isRunning;

    public RindlePlayer Rindle { get; private set; }
    public DirectionType Direction { get; set; }
    public bool IsOperationUnit { get; set; }
    public CapsuleCollision Collision { get; set; } = new();

    RindlePlayer IDyingUnit.Figure => Rindle;

    public bool IsReady => Rindle != null && Rindle.IsReady();

    /// <summary>
    /// Clears what the previous figure was playing, so that a unit can be set up again with another
    /// one.
    /// </summary>
    public void Setup(RindlePlayer player, bool isEnemy)
    {
        Rindle = player;
        PartyType = isEnemy ? PartyType.Enemy : PartyType.Player;
        ActiveAnime = "";
        ActiveLoop = true;
        reserve = null;
        // The centre lies at half the height, 1.5 above the unit's origin, and the first 1 picks
        // the y axis.
        Collision.SetParameter(new Vector3(0, Height / 2, 0), Height, Radius, 1, 1);
        SetDirection(isEnemy ? DirectionType.Right : DirectionType.Left);
    }

    public void SetDirection(DirectionType dir)
    {
        Direction = dir;
        Rindle.SetDirection(dir);
    }

    public void UpdateMe()
    {
        // Starts the request before the figure is stepped, so it already counts in this step.
        // Clearing it afterwards keeps it from restarting each time.
        if (reserve is var (anime, loop, startFrame)) PlayAnime(anime, loop, startFrame);
        reserve = null;
        Rindle.OnUpdate();
        // The loop is only reserved here and begins with the next step. From then on ActiveAnime
        // is no longer WIN, so this happens once per win.
        if (IsPlayEnd() && ActiveAnime == RindleAnimeUtil.GetAnimationName(AnimationType.WIN))
            SetReserveAnime(AnimationType.WIN_LOOP, true, 0);
    }

    public void PlayAnime(string anime, bool loop, int startFrame)
    {
        ActiveAnime = anime;
        ActiveLoop = loop;
        Rindle.PlayAnim(anime, loop, startFrame);
    }

    /// <summary>
    /// A looping animation never counts as ended. ActiveLoop starts as true, so Rindle isn't asked
    /// before the first animation.
    /// </summary>
    public bool IsPlayEnd() => !ActiveLoop && Rindle.IsPlayEnd;

    /// <summary>For the next step.</summary>
    public void SetReserveAnime(string anime, bool loop, int frame) => reserve = new(anime, loop, frame);

    public void SetReserveAnime(AnimationType anime, bool loop, int frame) =>
        SetReserveAnime(RindleAnimeUtil.GetAnimationName(anime), loop, frame);

    public void ImmediatePlay(AnimationType anime, bool loop) =>
        ImmediatePlay(RindleAnimeUtil.GetAnimationName(anime), loop);

    /// <summary>
    /// Steps the figure at once, in addition to its regular update, and replaces a waiting request.
    /// </summary>
    public void ImmediatePlay(string anime, bool loop)
    {
        SetReserveAnime(anime, loop, 0);
        UpdateMe();
    }

    public void SetAnimSpeed(float speed)
    {
        // The comparison with RunningSpeed binds first, so this returns while the state stays the
        // same. From idle, 0.3 starts the run, and a following 0.5 doesn't restart it.
        if (_isRunning == speed >= RunningSpeed) return;
        _isRunning = !_isRunning;
        ImmediatePlay(_isRunning ? AnimationType.MOVE_LEFT : AnimationType.IDEL_LEFT, true);
    }

    public void SetUnitScale(float scale) => Transform.LocalScale = new Vector3(scale);
    public void SetPosition(Vector3 position) => Transform.LocalPosition = position;
    public void SetLayer(int layer) => Owner.SetLayerRecursively(layer);

    public Bounds GetPartyCenterPosition(bool ally) => new(Transform.Position, Vector3.Zero);
    public PartyType GetPartyType() => PartyType;
    public ICameraUnit? GetCameraTarget() => TargetUnit;
    public Vector3 GetTransPosition() => Transform.Position;
    public Vector3 GetMuzzlePosition(BulletMuzzleAim muzzle, BillboardLinkage linkage) => Transform.Position;
    public bool IsBoss() => false;
    public bool IsValid() => true;
    bool ICameraUnit.IsAlive() => true;

    public void HideUnitToDie() => Owner.Active = false;

    protected override void OnStart()
    {
        if (figureName.Length > 0)
            Setup(RindleManager.Instance.CreateRindle(figureName, null, Transform, true),
                PartyType == PartyType.Enemy);
    }

    protected override void OnUpdate()
    {
        // Without an authored name there is no figure until Setup has been called.
        if (!isManualUpdate && Rindle != null) UpdateMe();
    }
}
