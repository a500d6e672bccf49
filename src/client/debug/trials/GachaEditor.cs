namespace Tessary;

/// <summary>Marks the layouts in which draws are tried out.</summary>
public sealed class GachaEditor : Component;
