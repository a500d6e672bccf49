namespace Tessary.UI;

/// <summary>Small helpers of screen layouts.</summary>
public static partial class UICommonUtil
{
    /// <summary>What the interface is made for.</summary>
    public static readonly Vector2 DefaultTargetScreenSize = new(Screen.ReferenceWidth, Screen.ReferenceHeight);

    public const float DefaultAspect = (float)Screen.ReferenceWidth / Screen.ReferenceHeight;

    /// <summary>A point of a thick line.</summary>
    public struct VertInfo
    {
        public Vector2 pos;
        public Color color;
        public float width;
    }

    /// <summary>Width by height.</summary>
    public static float GetDeviceAspect() => Screen.Aspect;

    /// <summary>
    /// Puts a canvas, where it stands, below another object, and sorts it beside a canvas that draws there.
    /// </summary>
    public static void MoveCanvas(Canvas moveTarget, Transform? location, Canvas? baseTarget, int sortingOrderOffset)
    {
        moveTarget.Transform.SetParent(location, keepWorld: true);
        if (baseTarget == null) return;
        moveTarget.Camera = baseTarget.Camera;
        moveTarget.SortingLayer = baseTarget.SortingLayer;
        moveTarget.SortingOrder = baseTarget.SortingOrder + sortingOrderOffset;
    }

    /// <summary>Adds one straight piece of a line to a mesh.</summary>
    public static void AddLineSegment(Mesh mesh, in VertInfo p0, in VertInfo p1)
    {
        if (p0.pos == p1.pos) return;
        var along = Vector2.Normalize(p1.pos - p0.pos);
        var across = new Vector2(-along.Y, along.X) / 2;
        Add(p0, -1);
        Add(p0, 1);
        Add(p1, 1);
        Add(p1, -1);
        mesh.CloseQuad();

        void Add(in VertInfo point, float side) =>
            mesh.Add(new Vertex(new Vector3(point.pos + across * point.width * side, 0), point.color, Vector2.Zero));
    }

    /// <summary>On each axis the sign of a movement that was fast enough, else 0.</summary>
    /// <param name="timespan">In seconds.</param>
    /// <param name="threshold">In widths and heights of the screen a second.</param>
    public static Vector2 CalcSwipeVector(Vector2 vector, float timespan, Vector2 threshold)
    {
        if (timespan <= 0) return Vector2.Zero;
        var speed = vector / new Vector2(Screen.Width, Screen.Height) / timespan;
        return new Vector2(Sign(speed.X, threshold.X), Sign(speed.Y, threshold.Y));

        static float Sign(float speed, float threshold) => MathF.Abs(speed) >= threshold ? MathF.Sign(speed) : 0;
    }
}
