namespace Tessary;

/// <summary>Where the player came from; null where that isn't known.</summary>
public sealed record Attribution(string? Network, string? Campaign, string? AdGroup, string? Creative);
