namespace Tessary;

/// <summary>The picture in the browns of an old photograph.</summary>
public sealed class Sepia() : BlendEffect("Hidden/Custom/Sepia");

/// <summary>The picture as a negative.</summary>
public sealed class Negaposi() : BlendEffect("Hidden/Custom/Negaposi");
