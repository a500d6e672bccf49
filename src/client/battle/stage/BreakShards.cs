/*
 * Builds a web of loose triangles once and moves them as a function of time. OnCreated fills the
 * mesh and, in the same order, the lists of shards and corners; Pose rewrites each vertex from
 * them and from elapsed alone. OnEnabled sets the time back to 0, so the same mesh can break again
 * and again.
 */
namespace Tessary;

/// <summary>
/// A pane from −1 to 1, cracked like a web around its middle. Whenever its object appears the pieces fly apart, the
/// inner ones first.
/// </summary>
public sealed class BreakShards : Component
{
    const int Rays = 11, Corners = 3;

    /// <summary>The outermost reaches past the pane's corners.</summary>
    static readonly float[] rings = [0, 0.09f, 0.22f, 0.42f, 0.75f, 1.6f];

    [Authored("seconds until the outermost pieces come loose")] float spread = 0.35f;
    [Authored("away from the middle, a second")] float speed = 1.1f;
    [Authored] float gravity = 2.2f;
    [Authored("turns a second, at most")] float spin = 0.9f;

    readonly record struct Shard(Vector3 Middle, Vector3 Axis, float Delay, float Push);

    readonly List<Shard> shards = [];
    /// <summary>
    /// Relative to the shard's middle, three to a shard, at the same index as in the mesh; Pose
    /// relies on that order.
    /// </summary>
    readonly List<Vector3> corners = [];
    readonly Mesh mesh = new();
    float elapsed;

    protected override void OnCreated()
    {
        // The same cracks in every battle: they are turned, not drawn anew.
        var random = new Random(Rays);
        var web = new Vector3[rings.Length, Rays];
        for (var ray = 0; ray < Rays; ray++)
            for (var ring = 0; ring < rings.Length; ring++)
            {
                // Neighbouring rays lie about 32.7 degrees apart and each strays by at most 9.8,
                // so they can't cross.
                var (sin, cos) = MathF.SinCos((ray + Jitter(0.3f)) * MathF.Tau / Rays);
                // Radii vary by up to 22 percent, which keeps the rings apart: 0.42 reaches 0.512
                // at most, while 0.75 starts at 0.585.
                web[ring, ray] = new Vector3(cos, sin, 0) * rings[ring] * (1 + Jitter(0.22f));
            }
        for (var ring = 1; ring < rings.Length; ring++)
            for (var ray = 0; ray < Rays; ray++)
            {
                var next = (ray + 1) % Rays;
                Add(web[ring - 1, ray], web[ring, ray], web[ring, next]);
                // The innermost ring's points all lie in the middle, so a second triangle there
                // would have no area. That makes 11 + 4 × 22 = 99 shards.
                if (ring > 1) Add(web[ring - 1, ray], web[ring, next], web[ring - 1, next]);
            }
        Owner.GetOrAdd<MeshFilter>().Mesh = mesh;

        float Jitter(float most) => (random.NextSingle() * 2 - 1) * most;

        void Add(params ReadOnlySpan<Vector3> piece)
        {
            var middle = (piece[0] + piece[1] + piece[2]) / Corners;
            var axis = Vector3.Normalize(new(Jitter(1), Jitter(1), Jitter(0.6f)));
            // A middle 0.5 away from the centre comes loose after 0.175 seconds at a spread of
            // 0.35; beyond 1 the delay no longer grows.
            shards.Add(new(middle, axis, Math.Min(middle.Length(), 1) * spread, 1 + Jitter(0.4f)));
            // Each piece gets its own three vertices, since shared ones would tie neighbours
            // together.
            var first = mesh.VertexCount;
            foreach (var corner in piece)
            {
                corners.Add(corner - middle);
                mesh.Add(new(corner, Color.White, corner.AsVector2() / 2 + new Vector2(0.5f)));
            }
            mesh.AddTriangle(first, first + 1, first + 2);
        }
    }

    protected override void OnEnabled()
    {
        elapsed = 0;
        // Puts the pieces back in place at once, rather than leaving the last flight's pose until
        // the next update.
        Pose();
    }

    protected override void OnUpdate()
    {
        elapsed += Time.Delta;
        Pose();
    }

    protected override void OnDestroyed() => Destroy(mesh);

    void Pose()
    {
        // The object may be turned, so its rotation is taken out of the fall: at 90 degrees, down
        // is (−1, 0, 0) in its own space.
        var down = Vector3.Transform(-Vector3.UnitY, Quaternion.Inverse(Transform.LocalRotation));
        for (var i = 0; i < shards.Count; i++)
        {
            var (middle, axis, delay, push) = shards[i];
            // Stays 0 until the delay is over, which keeps the piece exactly in its place.
            var flown = Math.Max(elapsed - delay, 0);
            var place = middle + Vector3.Normalize(middle) * (speed * push * flown)
                + down * (gravity * flown * flown / 2);
            var turn = Quaternion.CreateFromAxisAngle(axis, spin * push * flown * MathF.Tau);
            // A piece darkens as it turns away.
            var light = 0.6f + 0.4f * Math.Abs(Vector3.Transform(Vector3.UnitZ, turn).Z);
            for (var corner = i * Corners; corner < (i + 1) * Corners; corner++)
            {
                ref var vertex = ref mesh.Vertices[corner];
                // Flattened into the pane's plane, so a turning piece only looks narrower and
                // never reaches out of it.
                vertex.Position = place + Vector3.Transform(corners[corner], turn) with { Z = 0 };
                vertex.Color = new Color(light, light, light);
            }
        }
        mesh.Changed();
    }
}
