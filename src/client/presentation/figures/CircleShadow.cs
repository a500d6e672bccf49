/*
 * Keeps a flat sprite under a figure. Init ties it to the figure's transform, and OnLateUpdate
 * then lays it on the ground below or, for a sticker, copies the turn of the figure's controller.
 * Visibility and alpha have two sources each, the owner's hidden with the timeline's _visible, and
 * Opacity with the alpha by height; they are stored apart and joined in ApplyVisible and
 * ApplyColor, so that a change of one doesn't lose the other. OnCreated has to run before Init,
 * because it finds the sprite that Init colours.
 */
using Ovrane.Timeline;
using Tessary.Common.Rindle;

namespace Tessary.Battle;

/// <summary>The blot under a figure. It stays on the ground and pales as the figure rises.</summary>
public sealed class CircleShadow : Component
{
    /// <summary>From this height on it is as pale as it gets.</summary>
    const float FadeHeight = 8, FadePower = 1.82678f;

    /// <summary>Keeps it from sinking into the ground.</summary>
    const float Lift = 0.01f;

    [Authored("with a rim that tells friend from foe", Optional = true)] Sprite? sideSprite;

    Transform? parentTrans;
    RindlePlayer? rindle;
    SpriteRenderer sprite;
    Vector3 offset;
    /// <summary>
    /// defaultAlpha is kept apart because ApplyColor overwrites the alpha in sprite.Color, which
    /// can't serve as the base again.
    /// </summary>
    float unitScale = 1, shadowScale = 1, heightOffset, opacityByHeight = 1, defaultAlpha;
    bool _visible = true, _sticker, _hidden;

    public float Opacity { get; private set; } = 1;

    /// <summary>By the owner, whatever the motion says.</summary>
    public bool hidden
    {
        get => _hidden;
        set
        {
            if (_hidden == value) return;
            _hidden = value;
            ApplyVisible();
        }
    }

    /// <param name="sticker">It turns with the figure and does nothing else.</param>
    /// <param name="side">In a fight its colour tells friend from foe.</param>
    public void Init(Transform parent, float scale, bool sticker, Color? side = null)
    {
        if (side is { } color)
        {
            sprite.Sprite = sideSprite;
            sprite.Color = color;
            defaultAlpha = color.A;
        }
        parentTrans = parent;
        unitScale = scale;
        _sticker = sticker;
        rindle = parent.Owner.Get<RindlePlayer>();
        offset = Vector3.Zero;
        opacityByHeight = 1;
        Opacity = 1;
        ApplyColor();
    }

    public void ApplyVisible() => Owner.Active = _visible && !_hidden;

    public void SetOpacity(float opacity)
    {
        if (Opacity == opacity) return;
        Opacity = opacity;
        ApplyColor();
    }

    /// <summary>
    /// The sprite's own alpha is a ceiling for the height's, not a factor: with a defaultAlpha of
    /// 0.5 and an Opacity of 1, a figure on the ground gives 0.5 and one at height 4 about 0.37.
    /// </summary>
    public void ApplyColor() =>
        sprite.Color = sprite.Color.WithAlpha(Math.Clamp(Opacity * Math.Min(opacityByHeight, defaultAlpha), 0, 1));

    public void SetShadowMaterial(Material? material) => sprite.SharedMaterial = material;
    public void SetShadowScale(float scale) => shadowScale = scale;

    /// <summary>The height of the ground.</summary>
    public void SetHeightOffset(float height) => heightOffset = height;

    public void SetRenderLayer(int layerId, int order)
    {
        sprite.SortingLayer = layerId;
        sprite.SortingOrder = order;
    }

    public void UpdateProperty(TLShadowClip clip, float time)
    {
        if (clip.pos != null) offset = clip.pos.Evaluate(time);
        // A clip without one of the curves leaves the last value of it standing.
        if (clip.vis == null) return;
        _visible = clip.vis.Evaluate(time, true);
        ApplyVisible();
    }

    protected override void OnCreated()
    {
        sprite = Owner.GetOrAdd<SpriteRenderer>();
        defaultAlpha = sprite.Color.A;
    }

    protected override void OnLateUpdate()
    {
        if (parentTrans == null) return;
        if (!_sticker) LieOnGround(parentTrans.Position.Y - heightOffset);
        else if (rindle != null && rindle.Controller != null)
            Transform.LocalRotation = rindle.Controller.Transform.LocalRotation;
    }

    void LieOnGround(float height)
    {
        var size = 1f;
        var alpha = 1f;
        if (height > 0)
        {
            // Nearly 1 just above the ground, 0 from FadeHeight on. Height 4 gives 0.5, and with
            // it a size of 1.01 and an alpha of about 0.37. In the air the alpha runs from 0.8
            // down to 0.2; on the ground it is 1.
            var nearness = 1 - Math.Min(height / FadeHeight, 1);
            size = float.Lerp(1.6f, 1, 1 - nearness / 30);
            alpha = MathF.Pow(nearness, FadePower) * 0.6f + 0.2f;
        }
        Transform.LocalScale = new Vector3(size * unitScale * shadowScale);
        Transform.LocalPosition = offset;
        // Comes after LocalPosition, which sets the height too: X and Z keep the offset, its Y is
        // dropped.
        Transform.Position = Transform.Position with { Y = heightOffset + Lift };
        if (alpha == opacityByHeight) return;
        opacityByHeight = alpha;
        ApplyColor();
    }
}
