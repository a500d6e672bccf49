namespace Tessary.UI;

/// <summary>Tells an editor to show the field with its unit, and to change it in steps.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ImportantIntAttribute(string unit, int stepSize) : Attribute
{
    public ImportantIntAttribute() : this("", 1) { }

    public ImportantIntAttribute(int stepSize) : this("", stepSize) { }

    public ImportantIntAttribute(string unit) : this(unit, 1) { }

    public readonly string unit = unit;
    public readonly int stepSize = stepSize;
}
