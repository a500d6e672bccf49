/*
 * Story commands that set the background stage and move its camera. OnPrepare reads a command's
 * arguments in the order in which they are stored, and the later methods work from the fields it
 * filled. Commands that need a stage or a doll hold back their display through IsReadyToShow until
 * it has loaded. All of them act on the one background camera, so placing or sliding it first ends
 * any following. OnAction and OnUpdate return true when they have nothing left to do.
 */
namespace Ovrane.Pelam;

/// <summary>One of the battles' stages as the background. Screen effects rest while it loads.</summary>
public sealed class PelamCommandEventBg3d : PelamCommandEventBase
{
    int bg3dId;
    bool envEffect;

    protected override bool IsReadyToShow => !bgModelController.IsLoading;

    protected override void OnPrepare()
    {
        bg3dId = binaryReader.GetInt32Value();
        envEffect = binaryReader.GetEnumSwitchValue(true);
    }

    protected override void OnBegin()
    {
        // Compared before the load is requested, so that it tells about the stage that was there
        // until now.
        var isShown = bg3dId == bgModelController.NowBg3dId;
        // If the load is refused, neither the effects are stored nor the base's start is made, and
        // the present background stays.
        if (!bgModelController.LoadModel(settingController.GetBg3dMasterByBg3dId(bg3dId))) return;
        if (!isShown) headquarters.ScreenEffectController.StoreEffect();
        base.OnBegin();
    }

    protected override void OnDisp()
    {
        graphicsController.BgLayer.OffBg();
        bgModelController.InitCamera(envEffect);
        headquarters.ScreenEffectController.RestoreEffect();
    }
}

public sealed class PelamCommandEventBgAnim : PelamCommandEventBase
{
    PelamMasterBgAnim? bgAnim;
    float bgAnimSpeed;

    protected override bool IsReadyToShow => !bgModelController.IsLoading;

    protected override void OnPrepare()
    {
        var bgAnimId = binaryReader.GetInt32Value();
        bgAnimSpeed = binaryReader.GetFloatValue();
        // An unknown id leaves null here, and OnDisp then plays nothing.
        bgAnim = settingController.GetBgAnimById(bgAnimId);
    }

    protected override void OnDisp()
    {
        if (bgAnim is not null) bgModelController.PlayAnimation(bgAnim.objName, bgAnim.animName, bgAnimSpeed);
    }
}

/// <summary>Puts the camera at a place, or at a distance from what it looks at.</summary>
public sealed class PelamCommandEventCameraMap : PelamCommandEventBase
{
    Vector3 pos, angle;
    float fov;

    protected override void OnPrepare()
    {
        pos = binaryReader.GetVector3Value();
        angle = binaryReader.GetVector3Value();
        fov = binaryReader.GetFloatValue();
        // Only LookAt has a point and a distance after this. The place read above is then replaced
        // by one computed from them, without roll. Unturned, at a distance of 10 from (0, 1, 0),
        // the camera stands at (0, 1, -10).
        if (binaryReader.GetEnumValue<PelamCameraType>() != PelamCameraType.LookAt) return;
        angle.Z = 0;
        pos = Orbit(binaryReader.GetVector3Value(), angle, binaryReader.GetFloatValue());
    }

    /// <summary>Where a camera with these angles stands to look at a point.</summary>
    public static Vector3 Orbit(Vector3 lookat, Vector3 angle, float distance) =>
        lookat + Vector3.Transform(new Vector3(0, 0, -distance), Angles.ToRotation(angle));

    protected override void OnBegin()
    {
        // Otherwise the followed doll's steps would go on being added to the new place.
        headquarters.CameraController.ResetFollow();
        AddWaitDispHandle();
    }

    protected override void OnDisp()
    {
        bgModelController.SetBgCamera(pos, angle);
        bgModelController.SetBgCameraFov(fov);
    }
}

/// <summary>In a slide that takes time, a place or angles of zero mean that they stay.</summary>
public sealed class PelamCommandEventCameraSlide : PelamCommandEventBase
{
    const float FullTurn = 360;

    readonly record struct Container(Vector3 pos, Vector3 angle, float zoom);

    /// <summary>
    /// What the script gave is kept apart from the two ends, which can be worked out only when the
    /// slide begins and the camera's state is known.
    /// </summary>
    Container written, origin, target;
    PelamEase easeType;

    protected override void OnPrepare()
    {
        written = new(binaryReader.GetVector3Value(), binaryReader.GetVector3Value(), binaryReader.GetFloatValue());
        waitTime = binaryReader.GetFloatValue();
        easeType = binaryReader.GetEnumValue<PelamEase>();
    }

    protected override void OnBegin()
    {
        headquarters.CameraController.ResetFollow();
        AddWaitDispHandle();
    }

    protected override void OnDisp()
    {
        var rig = bgModelController.GetBgCamera();
        origin = new(rig.LocalPosition, rig.LocalAngles, bgModelController.GetBgCameraFov());
        // A zoom of 0 keeps the present one even without a duration. A place or angles of zero are
        // taken literally if waitTime is 0.
        target = new(OrPresent(written.pos, origin.pos), OrPresent(written.angle, origin.angle),
            written.zoom != 0 ? written.zoom : origin.zoom);
        AddInActionHandle();

        Vector3 OrPresent(Vector3 value, Vector3 present) => value == Vector3.Zero && waitTime != 0 ? present : value;
    }

    protected override bool OnAction()
    {
        var progress = Advance();
        var t = PelamUtility.CalcEase(progress, easeType);
        var turn = target.angle - origin.angle;
        // Takes out whole turns on each axis, so the camera goes the short way. From 350 to 10 the
        // difference is -340, which rounds to -1 turn and becomes 20; the slide ends at 370, the
        // same direction as 10.
        turn -= Vector3.Round(turn / FullTurn) * FullTurn;
        bgModelController.SetBgCamera(Vector3.Lerp(origin.pos, target.pos, t), origin.angle + turn * t);
        bgModelController.SetBgCameraFov(float.Lerp(origin.zoom, target.zoom, t));
        // The end is judged by the plain progress, not by the eased value.
        return progress >= 1;
    }
}

/// <summary>The camera moves as a doll does, until it is told anything else; 0 ends that.</summary>
public sealed class PelamCommandEventCameraFollow : PelamCommandEventBase
{
    int objectId;
    Vector3 previousPosition;

    protected override bool IsReadyToShow => dollController.IsWaitDisp(objectId);

    protected override void OnPrepare() => objectId = binaryReader.GetInt32Value();

    protected override void OnBegin()
    {
        // Registered even for 0, which takes the lead from an earlier follow command; that one
        // then stops at its next update.
        headquarters.CameraController.SetFollow(objectId, this);
        if (objectId != 0) base.OnBegin();
    }

    protected override void OnDisp()
    {
        if (dollController.GetRindlePlayer(objectId) is not { Exists: true } doll) return;
        // The camera is moved by the doll's steps and not to the doll, so it keeps its distance.
        // If the doll goes from x 2 to 2.5, the camera's x grows by 0.5.
        previousPosition = doll.Transform.Position;
        AddUpdateHandle();
    }

    protected override bool OnUpdate()
    {
        var doll = dollController.GetRindlePlayer(objectId);
        // Ends when the doll is gone or when another command has taken or reset the lead.
        if (doll == null || !headquarters.CameraController.IsLedBy(this)) return true;
        bgModelController.GetBgCamera().LocalPosition += doll.Transform.Position - previousPosition;
        previousPosition = doll.Transform.Position;
        return false;
    }
}
