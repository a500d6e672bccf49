namespace Vantrel.Rendering;

/// <summary>The full-screen effects of a place or mood, applied in order.</summary>
public sealed class PostProfile : DataAsset
{
    [Authored]
    public List<PostEffect> Effects { get; set; } = [];

    public T? Find<T>() where T : PostEffect
    {
        foreach (var effect in Effects)
            if (effect is T match) return match;
        return null;
    }
}
