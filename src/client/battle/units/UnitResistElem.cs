namespace Tessary.Battle.Unit;

/// <summary>Resistances to the elements, in percent.</summary>
public struct UnitResistElem
{
    public int Fire;
    public int Ice;
    public int Tree;
    public int Thunder;
    public int Light;
    public int Dark;
}
