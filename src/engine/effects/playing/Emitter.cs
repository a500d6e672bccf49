/*
 * Keeps the particles of one emitter in an array rented from the shared pool, moves them and turns
 * them into quads. Start arms it; each Step first ages and moves what lives, then adds the burst
 * and the steady flow that fall into that step. After Stop, or once Until has passed, the
 * remaining particles live out their time, and a later Step gives the array back. Build only reads
 * the particles, so it can run for several views between two steps.
 */
using System.Buffers;

namespace Vantrel.Effects;

/// <summary>The living particles of one kind in one effect.</summary>
sealed class Emitter(EmitterData data)
{
    /// <summary>
    /// The first count entries are alive; what lies behind them is leftover data.
    /// </summary>
    Particle[] particles = [];
    int count;
    /// <summary>
    /// Seconds since Start, and the fraction of a particle carried over to the next Emit.
    /// </summary>
    float clock, owed;
    bool isEmitting, owesBurst;

    /// <summary>Where it was in the last step.</summary>
    Vector3? trail;

    public EmitterData Data { get; } = data;
    public int Count => count;
    public int Capacity => particles.Length;
    public Mesh Mesh { get; } = new();

    public void Start()
    {
        clock = 0;
        owed = 0;
        isEmitting = true;
        owesBurst = true;
        trail = null;
    }

    public void Stop() => isEmitting = false;

    public void Clear()
    {
        count = 0;
        isEmitting = false;
        MoveTo([]);
    }

    public void Step(float seconds, in Matrix4x4 place)
    {
        // Runs before anything is added, so new particles are first seen at age 0 where they
        // appeared.
        Fly(seconds);
        if (!isEmitting && count == 0) Clear();
        if (!isEmitting) return;
        var before = clock;
        clock += seconds;
        // The first step after Start has no earlier place, so its way is zero and no trail is
        // drawn from an old position.
        var way = place.Translation - (trail ?? place.Translation);
        trail = place.Translation;
        if (owesBurst && clock >= Data.From)
        {
            owesBurst = false;
            // Rounded up so that a burst of 1 still shows one particle at a density of 0.5.
            Emit(MathF.Ceiling(Data.Burst * EffectSystem.Density), place, Vector3.Zero);
        }
        // The part of this step that lies between From and Until. With From 0.5, a step from 0.4
        // to 0.6 counts for 0.1 seconds; a negative result means no overlap.
        var share = Math.Min(clock, Data.Until) - Math.Max(before, Data.From);
        if (share > 0) Emit(Data.Rate * share * EffectSystem.Density, place, way);
        if (clock >= Data.Until) isEmitting = false;
    }

    /// <summary>Evenly along its way: what flies fast leaves a trail without gaps.</summary>
    void Emit(float amount, in Matrix4x4 place, Vector3 way)
    {
        owed += amount;
        // With 2.5 owed, two particles appear, 0.4 and 0 of the way behind the present place, and
        // 0.5 stays owed.
        for (var left = (int)owed; left > 0; left--) Add(place, way * ((left - 1) / owed));
        owed %= 1;
    }

    void Add(in Matrix4x4 place, Vector3 behind)
    {
        if (count == particles.Length) MoveTo(ArrayPool<Particle>.Shared.Rent(count + 1));
        var from = Data.Offset + new Vector2(Rng.Value - 0.5f, Rng.Value - 0.5f) * Data.Area;
        var (sin, cos) = MathF.SinCos((Data.Direction + (Rng.Value - 0.5f) * Data.Spread) * Angles.ToRadians);
        var speed = new Vector3(cos, sin, 0) * Data.Speed.Pick();
        // Particles that stay are kept in world space from birth, so only they need the step back
        // along the way; others are kept in the effect's space and move with it. The least life
        // keeps Build from dividing by zero.
        particles[count++] = new Particle
        {
            Place = Data.Stays ? Vector3.Transform(new Vector3(from, 0), place) - behind : new Vector3(from, 0),
            Speed = Data.Stays ? Vector3.TransformNormal(speed, place) : speed,
            Life = Math.Max(Data.Life.Pick(), 0.001f),
            Turn = Data.Turn.Pick(),
            Spin = Data.Spin.Pick(),
        };
    }

    /// <summary>Most effects wait in a pool most of the time: they share the room for particles.</summary>
    void MoveTo(Particle[] room)
    {
        // The copy must come before the return, as another emitter may rent the old array at once.
        // The room must hold count particles, which is why Clear sets count to 0 first.
        particles.AsSpan(0, count).CopyTo(room);
        if (particles.Length > 0) ArrayPool<Particle>.Shared.Return(particles);
        particles = room;
    }

    void Fly(float seconds)
    {
        var pull = new Vector3(Data.Pull, 0) * seconds;
        // Exponential, so that drag doesn't depend on the step length: two steps of 0.1 seconds
        // slow as much as one of 0.2.
        var slowing = MathF.Exp(-Data.Drag * seconds);
        for (var i = 0; i < count; i++)
        {
            ref var particle = ref particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                // The last particle fills the gap, and i steps back so that it is still moved in
                // this pass. Order is not kept.
                particles[i--] = particles[--count];
                continue;
            }
            particle.Speed = (particle.Speed + pull) * slowing;
            particle.Place += particle.Speed * seconds;
            particle.Turn += particle.Spin * seconds;
        }
    }

    /// <summary>Quads in the world that face along the given axes.</summary>
    public void Build(in Matrix4x4 place, Vector3 right, Vector3 up, Color tint)
    {
        Mesh.Clear();
        // Needs a linked sprite: EffectData.Link must have found one before this is called.
        var sprite = Data.Sprite!;
        var scale = new Vector3(place.M21, place.M22, place.M23).Length();
        var uv = sprite.Uv;
        var width = sprite.Size.X / sprite.Size.Y;
        for (var i = 0; i < count; i++)
        {
            ref readonly var particle = ref particles[i];
            var age = particle.Age / particle.Life;
            var center = Data.Stays ? particle.Place : Vector3.Transform(particle.Place, place);
            var turn = particle.Turn * Angles.ToRadians;
            if (Data.Aligned)
            {
                var flight = Data.Stays ? particle.Speed : Vector3.TransformNormal(particle.Speed, place);
                // An unturned sprite points along up, which Atan2 gives as 90 degrees; taking that
                // off makes its top lead the flight. Turn is added on top.
                turn += MathF.Atan2(Vector3.Dot(flight, up), Vector3.Dot(flight, right)) - MathF.PI / 2;
            }
            var (sin, cos) = MathF.SinCos(turn);
            var half = Data.Size.Evaluate(age) * scale / 2;
            var x = (right * cos + up * sin) * half * width;
            var y = (up * cos - right * sin) * half;
            // Puts the pivot on the particle's place: 0.5 shifts nothing, while a Pivot.Y of 0
            // lifts the quad by half its height.
            center += x * (1 - 2 * sprite.Pivot.X) + y * (1 - 2 * sprite.Pivot.Y);
            Color32 color = ColorAt(age) * tint;
            Mesh.Add(new Vertex(center - x - y, color, uv.Min));
            Mesh.Add(new Vertex(center - x + y, color, new Vector2(uv.XMin, uv.YMax)));
            Mesh.Add(new Vertex(center + x + y, color, uv.Max));
            Mesh.Add(new Vertex(center + x - y, color, new Vector2(uv.XMax, uv.YMin)));
            Mesh.CloseQuad();
        }
        Mesh.Changed();
    }

    Color ColorAt(float age) => Data.Color is [var r, var g, var b, var a]
        ? new Color(r.Evaluate(age), g.Evaluate(age), b.Evaluate(age), a.Evaluate(age))
        : Color.White;
}

/// <summary>
/// Changed in place through refs into the array; a plain assignment copies the whole particle.
/// </summary>
struct Particle
{
    public Vector3 Place, Speed;
    public float Age, Life, Turn, Spin;
}
