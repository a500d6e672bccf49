namespace Tessary.Connect;

/// <summary>
/// Keeps a response off the <see cref="ResponseList"/>: a reply may hold its table, but the client passes it over.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class PassedOverAttribute : Attribute;
