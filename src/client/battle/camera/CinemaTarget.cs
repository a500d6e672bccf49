using Vantrel.Rig;

namespace Tessary.Battle;

/// <summary>What the manual camera aims at. The calls of the opening's clips arrive here.</summary>
public sealed class CinemaTarget : CustomComponent
{
    BattleCameraManager? manager;

    public void Init(BattleCameraManager manager) => this.manager = manager;

    public void AnimeEventUISlideStart() => manager.IfExists?.AnimeEventUISlideStart();

    public void AnimeEventEnemyAppear() => manager.IfExists?.AnimeEventEnemyAppear();
}

/// <summary>Gives the rig camera on its object the stages that aim and follow.</summary>
public sealed class CMHelper : Component
{
    protected override void OnStart()
    {
        var aim = Owner.GetOrAdd<AimStage>();
        aim.HorizontalDamping = 0.5f;
        aim.VerticalDamping = 0.5f;
        aim.ScreenX = 0.5f;
        aim.ScreenY = 0.5f;
        aim.DeadZoneWidth = 0.2f;
        aim.DeadZoneHeight = 0.118f;
        aim.SoftZoneWidth = 0.5f;
        aim.SoftZoneHeight = 0.5f;
        aim.BiasX = 0;
        aim.BiasY = 0;

        var body = Owner.GetOrAdd<BodyStage>();
        body.FollowOffset = Vector3.Zero;
        body.Damping = Vector3.Zero;
        body.BindingMode = BindingMode.WithTarget;
    }
}
