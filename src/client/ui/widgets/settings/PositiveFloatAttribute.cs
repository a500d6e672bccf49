namespace Tessary.UI;

/// <summary>Tells an editor to show the field with its unit, and to keep it positive.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PositiveFloatAttribute(string unit = "") : Attribute
{
    public readonly string unit = unit;
}
