namespace Tessary.Sandbox;

/// <summary>Marks the layouts in which productions are tried out.</summary>
public sealed class FreeProductionEditor : Component;
