namespace Tessary.Sound;

/// <summary>The rooms that scenes choose from.</summary>
public enum ReverbPreset { Off, Cave, UnderWater, SnowPlane }
