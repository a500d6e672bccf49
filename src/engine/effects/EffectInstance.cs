/*
 * Plays an effect on an object and draws its particles. Load, Play and the end of a run set flags
 * and put the instance into EffectSystem.Running; Step turns the flags into events and moves the
 * playback and the emitters on. The playback keeps time and triggers, the emitters keep particles
 * and meshes. Collect adds the meshes to a camera's draw list, and rebuilds them first if
 * particles, opacity, facing or lighting have changed.
 */
using System.Runtime.CompilerServices;
using Vantrel.Animation;

namespace Vantrel.Effects;

/// <summary>
/// An effect in the scene. Its events come in the effects' own step, never inside the calls that cause them. It
/// holds no particles until it plays.
/// </summary>
public sealed class EffectInstance : Renderer, IStepped
{
    public const int DefaultEffectLayer = 3;

    static readonly Material covering = new(new Shader("Effect", PlainShader.Source, "Effect.glsl"));
    static readonly Material glowing =
        new(new Shader("Effect Glow", "#pragma blend additive\n" + PlainShader.Source, "Effect Glow.glsl"));

    EffectData? data;
    bool? loops;
    EffectPlayback playback;
    Emitter[] emitters = [];
    Color tint = Color.White;
    float opacity = 1;
    /// <summary>
    /// Where the last Advance put the effect; a paused one stays there though its object moves on.
    /// </summary>
    Matrix4x4 place;
    (Quaternion Facing, Color Lighting) builtFor;
    /// <summary>
    /// isBuilt says that the meshes fit the particles and the opacity. hasStarted, hasEnded and
    /// isLoading are work owed to the next step.
    /// </summary>
    bool isBuilt, hasStarted, hasEnded, isLoading, isHeld;

    public EffectInstance() => SortingOrder = 1000;

    [Authored]
    public EffectData? Data
    {
        get => data;
        set
        {
            data = value;
            // MakeEmitters compares just the counts, so without this a new effect with as many
            // emitters would play the old ones.
            emitters = [];
        }
    }

    [Authored]
    public bool LoadsWhenCreated { get; set; } = true;

    [Authored("plays as soon as it is loaded")]
    public bool RunsByItself { get; set; }

    [Authored("destroys its object at the end")]
    public bool ReleasesItself { get; set; }

    [Authored("begins anew at its end; as the effect has it unless set")]
    public bool Loops { get => loops ?? Shown.Loops; set => loops = value; }

    /// <summary>It is drawn as facing left, and mirrored when its object's −z points to the right.</summary>
    [Authored("stays in the world's x-y plane however its object is turned")]
    public bool StandsUpright { get; set; }

    [Authored("0 to 15: a camera's view of effects may draw only some")]
    public int EffectLayer { get; set; } = DefaultEffectLayer;

    [Authored]
    public float Speed { get; set; } = 1;

    [Authored]
    public float Opacity
    {
        get => opacity;
        set
        {
            opacity = value;
            // A held effect may still fade.
            isBuilt = false;
        }
    }

    /// <summary>The effect appears there instead of at its own object.</summary>
    public Transform? Target { get; set; }
    public Vector3 TargetOffset { get; set; }

    public bool IsLoaded { get; private set; }
    /// <summary>There is nothing to load: an invisible effect takes its place.</summary>
    public bool HasLoadError { get; private set; }

    /// <summary>From the call that plays to the end, paused or not.</summary>
    public bool IsPlaying => playback.IsRunning;
    public bool IsPaused => IsPlaying && isHeld;
    public bool HasEnded => playback.HasEnded;

    public float BoundingRadius => Shown.Radius;
    /// <summary>Bit n − 1 for trigger n.</summary>
    public uint TriggerMask => Shown.TriggerMask;

    public event Action<EffectInstance>? Loaded, PlayStarted, PlayEnded;

    public override Bounds LocalBounds => new(Vector3.Zero, new Vector3(BoundingRadius));

    EffectData Shown => data != null ? data : EffectData.Missing;

    bool IStepped.IsListed { get; set; }

    public string TriggerName(int number) =>
        Shown.FindTrigger(number)?.Name ?? (number == EffectTrigger.End ? "end" : $"{number}");

    public void Load()
    {
        if (IsLoaded) return;
        isLoading = true;
        EffectSystem.Running.Add(this);
    }

    public void Unload()
    {
        // If the effect was running, Stop leaves PlayEnded to the next step. Clearing isLoading
        // drops a load not carried out yet, and its Loaded event.
        Stop();
        IsLoaded = false;
        isLoading = false;
        emitters = [];
    }

    /// <summary>From the beginning. Triggers may follow at once.</summary>
    public void Play()
    {
        // Doesn't wait for the load: the emitters are made here, and the next step raises Loaded
        // before PlayStarted.
        Load();
        MakeEmitters();
        tint = Color.White;
        isHeld = false;
        hasStarted = true;
        // Drops the end of an earlier run that hasn't been told: Stop and Play between two steps
        // raise PlayStarted but no PlayEnded.
        hasEnded = false;
        playback.Start();
        foreach (var emitter in emitters)
        {
            emitter.Clear();
            emitter.Data.Sprite?.Texture.Expect();
        }
        StartEmitters();
        EffectSystem.Running.Add(this);
    }

    /// <summary>At once, with all its particles.</summary>
    public void Stop()
    {
        if (!playback.IsRunning) return;
        playback.End();
        End();
    }

    /// <summary>Holds a running effect, and lets a held one run on.</summary>
    public void Pause() => isHeld = IsPlaying && !isHeld;

    /// <param name="number">1 to 32; <see cref="EffectTrigger.End"/> ends the effect gently.</param>
    public void KickTrigger(int number)
    {
        if (number is < 1 or > EffectTrigger.Most || !playback.IsRunning) return;
        playback.Kick(number, Shown);
        // With IsWhole the end trigger reaches the playback alone; emitters and tint stay as they
        // are.
        if (number == EffectTrigger.End && Shown.IsWhole) return;
        if (Shown.FindTrigger(number)?.Tint is { } color) tint = color;
        foreach (var emitter in emitters)
        {
            // On wins over Off. Bits count from 0, so trigger 3 tests 1 << 2 = 4. The end trigger
            // stops each emitter that it doesn't start.
            if (emitter.Data.On == number) emitter.Start();
            else if (number == EffectTrigger.End || (emitter.Data.Off & 1u << number - 1) != 0) emitter.Stop();
        }
    }

    public bool IsKicked(int number) => number is >= 1 and <= EffectTrigger.Most && playback.IsKicked(number);

    void MakeEmitters()
    {
        // Emitters of the right number are kept with their particles, so a load step that follows
        // Play doesn't disturb the run.
        if (emitters.Length != Shown.Emitters.Count) emitters = [.. Shown.Emitters.Select(static e => new Emitter(e))];
    }

    void StartEmitters()
    {
        foreach (var emitter in emitters)
            if (emitter.Data.On == 0) emitter.Start();
    }

    void End()
    {
        hasEnded = true;
        foreach (var emitter in emitters) emitter.Clear();
        EffectSystem.Running.Add(this);
    }

    bool IStepped.Step()
    {
        if (IsDestroyed) return false;
        if (isLoading)
        {
            isLoading = false;
            IsLoaded = true;
            HasLoadError = data == null;
            MakeEmitters();
            foreach (var emitter in emitters) Graphics.Prepare(emitter.Data.Sprite?.Texture);
            Loaded?.Invoke(this);
            // Play may have been called before the load or by a Loaded handler; a second call
            // would start it over.
            if (RunsByItself && !IsPlaying) Play();
        }
        if (Take(ref hasStarted)) PlayStarted?.Invoke(this);
        // An inactive or held effect doesn't advance, but its events still come.
        if (playback.IsRunning && IsActiveAndEnabled && !IsPaused) Advance(Time.Delta * Speed);
        if (Take(ref hasEnded)) Tell();
        // Read after the events, since their handlers may play or load again.
        return IsPlaying || isLoading || hasStarted || hasEnded;
    }

    void Advance(float seconds)
    {
        Locate();
        if (playback.Advance(seconds, Shown, Loops)) StartEmitters();
        foreach (var emitter in emitters) emitter.Step(seconds, place);
        isBuilt = false;
        if (!playback.IsRunning) End();
    }

    void Locate()
    {
        place = StandsUpright ? Upright(Transform.LocalToWorld) : Transform.LocalToWorld;
        // The target gives only the place; turn and size stay those of the effect's own object.
        // The offset is in the target's local units.
        if (Target != null) place.Translation = Target.ToWorld(TargetOffset);
    }

    static Matrix4x4 Upright(in Matrix4x4 world)
    {
        // Rows 2 and 3 hold the world y and z axes. With −z pointing to +x, M31 is −size and x is
        // mirrored; unturned, M31 is 0 and x is not. The 1% margin keeps rounding errors from
        // flipping it.
        var size = new Vector3(world.M21, world.M22, world.M23).Length();
        var facesRight = -world.M31 > 0.01f * size;
        return Matrix4x4.CreateScale(facesRight ? -size : size, size, size)
            * Matrix4x4.CreateTranslation(world.Translation);
    }

    void Tell()
    {
        PlayEnded?.Invoke(this);
        // A PlayEnded handler may have played it again; then the object stays.
        if (ReleasesItself && !IsPlaying) Destroy(Owner);
    }

    static bool Take(ref bool flag)
    {
        // Cleared before the caller raises the event, so a handler that sets the same flag again
        // gets another event in a later step.
        var was = flag;
        flag = false;
        return was;
    }

    public override void Collect(Camera camera, DrawList list)
    {
        if (!playback.IsRunning || opacity <= 0 || !EffectSystem.IsDrawnBy(camera)) return;
        var view = EffectSystem.ViewOf(camera);
        // A camera without a view gives null, which isn't false, so it draws whatever the layer.
        if (view?.Draws(EffectLayer) == false) return;
        var facing = (EffectSystem.BillboardCamera is { } billboard && billboard != null ? billboard : camera)
            .Transform.Rotation;
        var lighting = view?.Lighting ?? Color.White;
        if (!isBuilt || (facing, lighting) != builtFor) Build(facing, lighting);
        // The vertices are in world space already, so this is the identity unless the picture is
        // turned over.
        var world = view is { IsUpsideDown: true } ? Mirror(camera.Transform) : Matrix4x4.Identity;
        foreach (var emitter in emitters)
        {
            // Build passes over emitters without a sprite, so one with indices has the sprite used
            // below.
            if (emitter.Mesh.IndexCount == 0) continue;
            list.Add(new DrawItem
            {
                Mesh = emitter.Mesh,
                World = world,
                Material = emitter.Data.Glows ? glowing : covering,
                Texture = emitter.Data.Sprite!.Texture,
                SortingLayer = SortingLayer,
                SortingOrder = SortingOrder,
                Distance = list.DistanceTo(place.Translation),
            });
        }
    }

    /// <summary>
    /// The plane goes through the eye, across its up axis: for a level eye at height 2, a point at
    /// height 5 goes to −1.
    /// </summary>
    static Matrix4x4 Mirror(Transform eye) =>
        Matrix4x4.CreateReflection(new Plane(eye.Up, -Vector3.Dot(eye.Up, eye.Position)));

    void Build(Quaternion facing, Color lighting)
    {
        isBuilt = true;
        builtFor = (facing, lighting);
        var color = tint.WithAlpha(tint.A * opacity);
        var right = Vector3.Transform(Vector3.UnitX, facing);
        var up = Vector3.Transform(Vector3.UnitY, facing);
        // The place mirrors the positions; this mirrors the sprites as well.
        if (StandsUpright && place.M11 < 0) right = -right;
        foreach (var emitter in emitters)
            if (emitter.Data.Sprite != null)
                emitter.Build(place, right, up, emitter.Data.Glows ? color : color * lighting);
    }

    internal int ParticleCount
    {
        get
        {
            var count = 0;
            foreach (var emitter in emitters) count += emitter.Count;
            return count;
        }
    }

    internal void AddTo(ref EffectMemory report, HashSet<Texture> textures)
    {
        report.Count++;
        foreach (var emitter in emitters)
        {
            // Goes by Capacity, not by the Count that ParticleCount adds up. The set takes a
            // texture shared by several emitters once.
            report.Size += emitter.Capacity * Unsafe.SizeOf<Particle>();
            report.VertexBufferSize += emitter.Mesh.VertexCount * Unsafe.SizeOf<Vertex>();
            report.IndexBufferSize += emitter.Mesh.IndexCount * sizeof(int);
            if (emitter.Data.Sprite != null) textures.Add(emitter.Data.Sprite.Texture);
        }
    }

    protected internal override void OnCreated()
    {
        EffectSystem.All.Add(this);
        if (LoadsWhenCreated) Load();
    }

    /// <summary>
    /// Running needs no removal here, as Step answers false once the effect is destroyed.
    /// </summary>
    protected internal override void OnDestroyed() => EffectSystem.All.Remove(this);
}
