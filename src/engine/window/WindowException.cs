namespace Vantrel.Window;

/// <summary>There is no display or no OpenGL; the message is meant for the player.</summary>
public sealed class WindowException(string message) : Exception(message);
