using Vantrel.Effects;

namespace Tessary.UI;

/// <summary>Small effects that every screen shares.</summary>
public sealed partial class CommonUIManager
{
    const string EffectLayer = "UI";

    /// <summary>Above the fader, below the waiting signs.</summary>
    const int TransitOrder = 150;
    const float TransitHalfHeight = 6.4f;

    TapEffects? tapEffects;

    /// <summary>The gust on the way to the map, once it has blown.</summary>
    public EffectInstance? TransitEffect { get; set; }

    /// <summary>It goes on until the next scene ends it.</summary>
    public void PlayTransitEffect()
    {
        if (TransitEffect == null && GetCommonEffect(CommonEffectType.Transit) is { Exists: true } template)
        {
            var camera = GetCoverCamera()!;
            var distance = CommonCanvas.Transform.Position.Z - camera.Transform.Position.Z;
            TransitEffect = CreateEffect(template, null, new(Screen.Width / 2f, Screen.Height / 2f, distance),
                new(camera.OrthographicSize / TransitHalfHeight), "")!;
            TransitEffect.SortingLayerName = SortingLayer;
            TransitEffect.SortingOrder = TransitOrder;
            TransitEffect.PlayEnded += static effect => effect.Owner.Active = false;
        }
        if (TransitEffect == null) return;
        TransitEffect.Owner.Active = true;
        TransitEffect.Play();
    }

    /// <summary>Whether fingers leave ripples.</summary>
    public void ShowTapEffect(bool show) => tapEffects?.IsShown = show;

    public void ShowTapEffect(Vector2 screenPoint) => tapEffects?.Show(screenPoint);

    public bool IsShowTapEffect() => tapEffects is { IsShown: true };

    /// <summary>None while the downloaded part of the interface isn't there, and in the tutorial.</summary>
    public SceneObject? GetCommonEffect(CommonEffectType type) =>
        (uint)type < (uint)commonEffects.Length ? commonEffects[(int)type] : null;

    /// <param name="targetPos">Screen pixels, and the distance from the camera.</param>
    /// <param name="layerName">Empty for the interface's own.</param>
    public EffectInstance? CreateEffect(SceneObject template, Transform? parent, Vector3? targetPos, Vector3 scale,
        string layerName)
    {
        var effect = template.Copy(parent != null ? parent : entityRoot);
        if (Layers.Find(string.IsNullOrEmpty(layerName) ? EffectLayer : layerName) is >= 0 and var layer)
            effect.Layer = layer;
        effect.Transform.LocalScale = scale;
        var instance = effect.Get<EffectInstance>();
        if (instance != null && targetPos is { } position) SetEffectPosition(instance, position);
        return instance;
    }

    public void SetEffectPosition(EffectInstance effect, Vector3 targetPos)
    {
        if (GetCoverCamera() is { } camera) effect.Transform.Position = camera.ScreenToWorld(targetPos);
    }
}

/// <summary>Effects that are at hand on every screen.</summary>
public enum CommonEffectType
{
    /// <summary>A gust between two scenes.</summary>
    Transit = 0,
    Debris = 1,
    Particle = 2,
    GachaResult = 3,
}
