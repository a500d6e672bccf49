namespace Tessary.Battle;

/// <summary>Where the camera stands, as an offset from its target.</summary>
public sealed partial class VirtualCamera
{
    /// <summary>Of the turn towards the opponent: degrees at most, and the share made up in a second.</summary>
    const float MaxTurn = 40, TurnRate = 3;

    /// <summary>Room beside a framed party.</summary>
    const float PartyMargin = 3;

    BodyAdjustType bodyAdjustType;

    /// <summary>What the body stands by while it doesn't follow the target.</summary>
    Vector3 savePos;

    Vector3 cvBodyOfs, reservedBodyOfs;

    /// <summary>So many times as far the body stands back, so that all are seen.</summary>
    float farther = 1;

    bool updateOffset, shouldBeUpdateTrans, shouldBeApplyBodyOfs;

    /// <summary>The body backs away as far as it takes to keep a unit in view.</summary>
    bool enableAdjust;

    ICameraUnit? adjTarget;
    float adjMinSample, adjMaxSample, adjMinDist, adjMaxDist;

    Vector3 BodyOfs => reservedBodyOfs * farther;

    Vector3 BodyBase => setting.noFollowBody ? savePos : lastPosition;

    public Vector3 GetBodyPosition() => targPosition + BodyOfs;

    public void SetBodyOfs(Vector3 ofs)
    {
        reservedBodyOfs = ofs;
        shouldBeApplyBodyOfs = true;
        shouldBeUpdateTrans |= setting.noFollowBody;
    }

    /// <summary>Works out the place, within all limits, and goes there.</summary>
    public void SetRotateLimit()
    {
        UpdateMe(0, false, false);
        ApplyBodyPosition();
    }

    void ApplyBodyPosition()
    {
        vcam.Follow = setting.noFollowBody ? null : target;
        if (!setting.noFollowBody) savePos = lastPosition;
        lastAimPos = lastPosition + composer.TrackedOffset;
        Place(lastPosition + transposer.FollowOffset);
    }

    void UpdateBody(float deltaTime)
    {
        if (enableAdjust)
        {
            CalcTowardToTarget(deltaTime, ref cvBodyOfs);
            AdjustDistance();
        }
        else if (CalcTowardToTarget(deltaTime, ref reservedBodyOfs)) shouldBeUpdateTrans = shouldBeApplyBodyOfs = true;
    }

    bool CalcTowardToTarget(float deltaTime, ref Vector3 pos)
    {
        if (setting.towardToTarg == 0 || Present(TraceOpponentUnit) is not { } opponent) return false;
        var body = bodyCv.enabled ? cvBodyOfs : setting.bodyOfs;
        var toOpponent = opponent.GetTransPosition() - (lastPosition + lastAimOfs + body);
        var angle = Within(SignedAngle(-body, toOpponent) * setting.towardToTarg, MaxTurn);
        var turned = Vector3.Transform(body, Angles.ToRotation(new(0, angle, 0)));
        pos = Vector3.Lerp(pos, turned, Math.Min(deltaTime * TurnRate, 1));
        return true;
    }

    /// <summary>In degrees; its sign tells the turn around the upright axis.</summary>
    static float SignedAngle(Vector3 from, Vector3 to)
    {
        var across = Vector3.Cross(from, to);
        return MathF.CopySign(MathF.Atan2(across.Length(), Vector3.Dot(from, to)), across.Y) * Angles.ToDegrees;
    }

    void AdjustDistance()
    {
        if (Present(adjTarget) is not { } unit || cvBodyOfs == Vector3.Zero) return;
        var aim = lastPosition + lastAimOfs;
        var aside = aim.X - Trans.Position.X;
        var extent = TargetExtents.X > 0 ? TargetExtents.X + PartyMargin : TargetExtents.X;
        var sample = Vector3.Distance(aim, unit.GetTransPosition() with { Y = aim.Y })
            + Math.Abs(aside - MathF.CopySign(extent, aside));
        var share = Clamp01((sample - adjMinSample) / (adjMaxSample - adjMinSample));
        SetBodyOfs(Vector3.Normalize(cvBodyOfs) * float.Lerp(adjMinDist, adjMaxDist, share));
    }

    void ApplyBodyOfs()
    {
        shouldBeApplyBodyOfs = false;
        transposer.FollowOffset = AllowedBodyOfs;
    }

    Vector3 AllowedBodyOfs => bodyAdjustType switch
    {
        BodyAdjustType.BossCamera => Limited(BodyOfs, manager.GetUnitCameraDefaultLimit()),
        BodyAdjustType.Normal => Limited(BodyOfs, manager.GetUnitCameraLimit()),
        _ => BodyOfs,
    };

    Vector3 Limited(Vector3 ofs, in CameraLimitSetting limit)
    {
        ofs *= manager.ZoomRatio;
        if (manager.ZoomRatio > 1) ofs.Y *= limit.HeightRatio;
        if (!manager.BossCameraMode) return ofs;
        var view = lastPosition + composer.TrackedOffset - (BodyBase + ofs);
        var yaw = MathF.Atan2(view.X, view.Z) * Angles.ToDegrees;
        var pitch = MathF.Atan2(-view.Y, float.Hypot(view.X, view.Z)) * Angles.ToDegrees;
        var angles = new Vector3(Within(pitch, limit.MaxPitch), Within(yaw, limit.MaxPan), 0);
        if (view.Length() < limit.MaxDistance && angles.X == pitch && angles.Y == yaw) return ofs;
        return Vector3.Transform(-Vector3.UnitZ, Angles.ToRotation(angles)) * Math.Min(view.Length(),
            limit.MaxDistance);
    }
}
