namespace Tessary;

/// <summary>The picture in the browns of an old photograph.</summary>
public sealed class Sepia() : BlendEffect("Hidden/Custom/Sepia");
