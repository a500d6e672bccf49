namespace Tessary;

/// <summary>The picture as a negative.</summary>
public sealed class Negaposi() : BlendEffect("Hidden/Custom/Negaposi");
