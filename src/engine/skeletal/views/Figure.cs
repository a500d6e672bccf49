using Vantrel.Animation;

namespace Vantrel.Skeletal;

/// <summary>
/// A skeleton with its tracks, as the two views of it share them. It is built when its component is created.
/// </summary>
public sealed class Figure : IStepped
{
    internal static StepList Running { get; } = new();

    readonly Component view;
    readonly Action changed;
    SkeletonData? data;
    string skin = "", animation = "";
    bool loops = true, isBuilt, isStopped;
    float slotSpacing;

    internal Figure(Component view, Action changed)
    {
        this.view = view;
        this.changed = changed;
    }

    public SkeletonData? Data
    {
        get => data;
        set
        {
            if (ReferenceEquals(data, value)) return;
            data = value;
            if (isBuilt) Build();
        }
    }

    /// <summary>Empty for the default one.</summary>
    public string Skin
    {
        get => skin;
        set
        {
            skin = value;
            if (value.Length > 0) Skeleton?.SetSkin(value);
        }
    }

    /// <summary>What track 0 plays from the start.</summary>
    public string Animation
    {
        get => animation;
        set
        {
            animation = value;
            if (value.Length > 0) Tracks?.Play(0, value, loops);
        }
    }

    public bool Loops { get => loops; set => loops = value; }

    /// <summary>None without data.</summary>
    public Skeleton? Skeleton { get; private set; }

    /// <summary>None without data.</summary>
    public SkeletonTracks? Tracks { get; private set; }

    /// <summary>It has its skeleton. Clearing it stops moving and drawing until it is set again.</summary>
    public bool IsValid
    {
        get => Skeleton is not null && !isStopped;
        set
        {
            isStopped = !value;
            changed();
        }
    }

    /// <summary>Stands still, but is drawn.</summary>
    public bool IsFrozen { get; set; }

    /// <summary>Moves only when its owner steps it.</summary>
    public bool IsManual { get; set; }

    public float TimeScale { get; set; } = 1;

    /// <summary>From each slot to the next in depth; 0 draws them by order alone.</summary>
    public float SlotSpacing
    {
        get => slotSpacing;
        set
        {
            slotSpacing = value;
            changed();
        }
    }

    bool IStepped.IsListed { get; set; }

    public void Play(string name, bool loop)
    {
        loops = loop;
        Animation = name;
    }

    public void Step(float seconds)
    {
        if (IsValid) Tracks!.Step(seconds * TimeScale);
    }

    internal void Build()
    {
        isBuilt = true;
        if (Skeleton is not null) Skeleton.Changed -= changed;
        Tracks = null;
        Skeleton = null;
        if (data == null) return;
        Tracks = new SkeletonTracks(data);
        Skeleton = Tracks.Skeleton;
        Skeleton.Changed += changed;
        Skin = skin;
        Animation = animation;
        changed();
    }

    bool IStepped.Step()
    {
        if (!view.IsActiveAndEnabled) return false;
        if (!IsManual && !IsFrozen) Step(Time.Delta);
        return true;
    }

    /// <summary>The sheet that all its sprites must lie on.</summary>
    internal Texture? Texture
    {
        get
        {
            if (Skeleton is null) return null;
            var slots = Skeleton.Slots;
            for (var i = 0; i < slots.Count; i++)
                if (slots[i].Attachment is { Sprite: { } sprite }) return sprite.Texture;
            return null;
        }
    }

    /// <param name="unit">How many units of the mesh one of the skeleton's takes.</param>
    /// <param name="growth">By which each part reaches farther on every side.</param>
    internal void Fill(Mesh mesh, Color tint, float unit, float growth = 0)
    {
        if (!IsValid) return;
        var texture = Texture;
        var slots = Skeleton!.Slots;
        for (var i = 0; i < slots.Count; i++)
        {
            if (slots[i].Shown is not { Sprite: { } sprite } shown || slots[i].Tint.A <= 0) continue;
            if (!ReferenceEquals(sprite.Texture, texture))
            {
                Log.Once($"{data!.Name}: {shown.SpriteName} lies on another texture than the rest of the figure.");
                continue;
            }
            var place = Skeleton.Bones[slots[i].Data.Bone].Place;
            var uv = sprite.Uv;
            Color32 color = slots[i].Tint * tint;
            var depth = i * slotSpacing;
            mesh.Add(Corner(shown.Corner0, uv.Min));
            mesh.Add(Corner(shown.Corner1, new Vector2(uv.XMin, uv.YMax)));
            mesh.Add(Corner(shown.Corner2, uv.Max));
            mesh.Add(Corner(shown.Corner3, new Vector2(uv.XMax, uv.YMin)));
            mesh.CloseQuad();
            if (growth > 0) Grow(mesh.Vertices[^4..], growth);

            Vertex Corner(Vector2 corner, Vector2 at) =>
                new(new Vector3(Vector2.Transform(corner, place) * unit, depth), color, at);
        }
    }
    static void Grow(Span<Vertex> quad, float by)
    {
        var up = Vector3.Normalize(quad[1].Position - quad[0].Position) * by;
        var right = Vector3.Normalize(quad[3].Position - quad[0].Position) * by;
        quad[0].Position -= right + up;
        quad[1].Position += up - right;
        quad[2].Position += right + up;
        quad[3].Position += right - up;
    }
}
