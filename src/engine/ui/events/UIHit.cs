namespace Vantrel.UI;

/// <summary>A graphic under a screen point.</summary>
public readonly record struct UIHit(SceneObject Object, Graphic Graphic);
