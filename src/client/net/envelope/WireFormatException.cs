namespace Tessary.Connect;

/// <summary>A message that does not have the agreed form.</summary>
public sealed class WireFormatException(string message, Exception? inner = null) : Exception(message, inner);
