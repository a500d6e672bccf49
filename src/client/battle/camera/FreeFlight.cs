using static Tessary.Battle.BattleCameraManager;

namespace Tessary.Battle;

/// <summary>Whoever watches a replay moves the camera over the stage.</summary>
sealed class FreeFlight(BattleCameraManager cameras)
{
    const float ZoomMin = 0.5f, ZoomMax = 1.5f;
    const float AimNearY = 2, AimFarY = 0.5f, BodyNearY = 0, BodyFarY = 8;

    /// <summary>The camera eases out of the view that it had; after this much of a way it obeys exactly.</summary>
    const float EasingWay = 80;

    const float ZoomWay = 7, MarginX = 1, MarginBack = 13;

    static readonly Vector3 Distance = new(0, 2, -15);

    /// <summary>Where over the stage it aims, 0 to 1.</summary>
    Vector2 place;

    Vector3 body, aim;
    float way, zoom = 1;

    float MinX => cameras.StageLimitMin.X - MarginX;
    float MaxX => cameras.StageLimitMax.X + MarginX;
    float MinZ => cameras.StageLimitMin.Z;
    float MaxZ => cameras.StageLimitMax.Z - MarginBack;

    /// <summary>From the view that it had.</summary>
    public void Begin(Vector3 aim, Vector3 body)
    {
        this.aim = aim;
        this.body = body;
        way = 0;
        zoom = 1;
        place = new(BoxStep(MinX, MaxX, body.X), BoxStep(MinZ, MaxZ, body.Z - Distance.Z));
    }

    public void Move(Vector2 screenDelta)
    {
        place = Vector2.Clamp(place - screenDelta * zoom, Vector2.Zero, Vector2.One);
        var far = BoxStep(ZoomMin, ZoomMax, zoom);
        var nextAim = new Vector3(float.Lerp(MinX, MaxX, place.X), float.Lerp(AimNearY, AimFarY, far),
            float.Lerp(MinZ, MaxZ, place.Y));
        var nextBody = nextAim + Distance + Vector3.UnitY * float.Lerp(BodyNearY, BodyFarY, far);
        if (way < EasingWay) way += Vector3.Distance(body, nextBody);
        var follow = Math.Min(way / EasingWay, 1);
        aim = Vector3.Lerp(aim, nextAim, follow);
        body = Vector3.Lerp(body, nextBody, follow);
        cameras.GetMainVcam().SetFreePosition(aim + (body - aim) * zoom, aim);
    }

    public void Zoom(float delta)
    {
        zoom = Math.Clamp(zoom - delta, ZoomMin, ZoomMax);
        if (way < EasingWay) way += Math.Abs(delta) * ZoomWay;
        Move(Vector2.Zero);
    }
}
