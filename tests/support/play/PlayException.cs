namespace Vantrel.Tests;

/// <summary>A script can't go on; says what stands in the way.</summary>
public sealed class PlayException(string message) : Exception(message);
