/*
 * Holds one plain number for each status; as a struct, it is copied whole when assigned.
 */
namespace Tessary.Battle.Unit;

/// <summary>Resistances to bad statuses, in percent.</summary>
public struct UnitResistStatus
{
    public int Poison;
    public int Paralysis;
    public int Sick;
    public int Darkness;
    public int Curse;
    public int Silence;
    public int Seal;
    public int Freeze;
    public int Rage;
    public int DeadlyPoison;
}
