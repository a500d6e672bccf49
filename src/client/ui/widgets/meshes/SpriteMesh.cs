namespace Tessary;

/// <summary>One of several sprites, breathing in and out.</summary>
public sealed class SpriteMesh : Component
{
    [AuthoredRecord]
    public struct SpriteEntry
    {
        public Sprite? sprite;
        /// <summary>Width, and a stretch of the height.</summary>
        public Vector2 scale;
        /// <summary>As a share of the size.</summary>
        public Vector2 pivot;
    }

    /// <summary>Seconds from dark to dark.</summary>
    const float BlinkDuration = 3;

    /// <summary>Shares of a blink: light is full at the first, and begins to go at the second.</summary>
    const float FlashRise = 0.3f, FlashHold = 0.35f, Fall = 0.7f;

    static readonly int colorId = ShaderProperty.Id("_Color"), textureId = ShaderProperty.Id("_MainTex");
    static readonly MaterialProperties commonBlock = new();

    [Authored] SpriteEntry[] spriteEntries = [];
    [Authored] int spriteIndex;

    int cachedSpriteIndex = -1;
    MeshFilter meshFilter;
    MeshRenderer renderer;
    Texture? texture;
    float blinkElapsed;
    bool flashed;

    /// <summary>One that doesn't exist is ignored.</summary>
    public void SetSpriteIndex(int index)
    {
        if (index >= 0 && index < spriteEntries.Length) spriteIndex = index;
    }

    /// <param name="flash">The next blink lights up at once.</param>
    public void ResetTimer(bool flash)
    {
        blinkElapsed = 0;
        flashed = flash;
    }

    protected override void OnStart()
    {
        meshFilter = Owner.GetOrAdd<MeshFilter>();
        renderer = Owner.GetOrAdd<MeshRenderer>();
    }

    protected override void OnUpdate()
    {
        if (spriteIndex != cachedSpriteIndex) ApplySprite();
        blinkElapsed += Time.Delta;
        if (blinkElapsed >= BlinkDuration) flashed = false;
        commonBlock.Set(colorId, Color.White with { A = AlphaAt(blinkElapsed % BlinkDuration / BlinkDuration) });
        commonBlock.Set(textureId, texture);
        renderer.SetProperties(commonBlock);
    }

    float AlphaAt(float share)
    {
        if (share >= Fall) return Wave(1 - (share - Fall) / (1 - Fall));
        if (!flashed) return Wave(share / Fall);
        return share < FlashHold ? Wave(share / FlashRise) : 1;
    }

    static float Wave(float share) => 0.5f - 0.5f * MathF.Cos(MathF.PI * share);

    void ApplySprite()
    {
        cachedSpriteIndex = spriteIndex;
        if (spriteIndex < 0 || spriteIndex >= spriteEntries.Length) return;
        ref readonly var entry = ref spriteEntries[spriteIndex];
        if (entry.sprite == null) return;
        texture = entry.sprite.Texture;
        SpriteShape.Build(meshFilter, entry.sprite, entry.scale, entry.pivot);
    }
}
