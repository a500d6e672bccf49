namespace Vantrel.Platform;

/// <summary>What the program passes for. Servers sort archives by it.</summary>
public enum PlayerPlatform { Android, IOS, Windows, MacOS, WebGL }
