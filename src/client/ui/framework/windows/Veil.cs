namespace Tessary.UI;

/// <summary>
/// The darkness that a window leaves behind. It stays for a moment, and what opens next takes it over: so the screen
/// doesn't flash between the two.
/// </summary>
public sealed class Veil : Component
{
    const float StayTime = 0.07f, FadeTime = 0.2f;

    static Veil? left;

    Image image;
    float alpha, age;

    /// <param name="backdrop">What has dimmed the screen until now.</param>
    /// <param name="layer">Where the next window will open, above it.</param>
    public static void Leave(Image backdrop, Transform? layer)
    {
        if (layer == null || !layer.Owner.ActiveInHierarchy) return;
        Take();
        var owner = new SceneObject(nameof(Veil), layer.Owner, rect: true) { Layer = layer.Owner.Layer };
        owner.Rect.FillParent();
        left = owner.Add<Veil>();
        left.alpha = backdrop.Color.A;
        left.image = owner.Add<Image>();
        left.image.Color = backdrop.Color;
        left.image.RaycastTarget = false;
    }

    /// <summary>Called every frame by whoever knows that something follows.</summary>
    public static void Keep() => left.IfExists?.age = 0;

    /// <returns>How dark it still was.</returns>
    public static float Take()
    {
        if (left == null) return 0;
        var rest = left.image.Color.A;
        Destroy(left.Owner);
        left = null;
        return rest;
    }

    protected override void OnUpdate()
    {
        age += Time.UnscaledDelta;
        var share = 1 - Math.Clamp((age - StayTime) / FadeTime, 0, 1);
        image.Color = image.Color.WithAlpha(alpha * share);
        if (share == 0) Destroy(Owner);
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(left, this)) left = null;
    }
}
