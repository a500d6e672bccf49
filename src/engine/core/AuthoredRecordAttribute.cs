namespace Vantrel;

/// <summary>A class or struct of plain values that authored members hold; all its public fields are authored.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class AuthoredRecordAttribute : Attribute;
