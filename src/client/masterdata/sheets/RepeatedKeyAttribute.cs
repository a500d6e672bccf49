namespace Ovrane.BinarySheet;

/// <summary>Marks a row type whose rows may share a key. In every other sheet a key stands once.</summary>
[AttributeUsage(AttributeTargets.Struct)]
public sealed class RepeatedKeyAttribute : Attribute;
