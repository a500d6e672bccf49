namespace Vantrel.UI;

/// <summary>From pixels of the screen to the units of a rectangle.</summary>
public static class ScreenPoint
{
    /// <summary>Through the camera of the rectangle's canvas. False where the ray misses its plane.</summary>
    public static bool TryToLocal(UIRect place, Vector2 screen, out Vector2 point)
    {
        point = Vector2.Zero;
        var camera = place.Owner.GetAbove<Canvas>()?.Camera;
        return camera != null && TryToLocal(place, camera.ScreenToRay(screen), out point);
    }

    public static bool TryToLocal(UIRect place, in Ray ray, out Vector2 point)
    {
        ref readonly var toLocal = ref place.WorldToLocal;
        var origin = Vector3.Transform(ray.Origin, toLocal);
        var direction = Vector3.TransformNormal(ray.Direction, toLocal);
        var distance = -origin.Z / direction.Z;
        point = (origin + direction * distance).AsVector2();
        return distance >= 0 && float.IsFinite(distance);
    }
}
