/*
 * Holds one resistance for each of ten bad statuses, reachable by field or by BadStatusType, and
 * turns them into save text and back through StatusText. The text lists all ten in field order.
 * Reading it goes through FromArray for the first six, and FromString then sets the last four
 * itself, so a new status has to be added in both directions.
 */
namespace Tessary.Battle.Unit;

/// <summary>Resistances to bad statuses, in percent.</summary>
public struct UnitResistStatus
{
    /// <summary>
    /// Add and SetValue store what they get without clamping, so stacked bonuses can pass these
    /// bounds.
    /// </summary>
    public const int Min = -50, Max = 100;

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

    public void Clear() => this = default;

    /// <summary>
    /// Plain sums, field by field; a negative source value lowers the resistance.
    /// </summary>
    public void Add(UnitResistStatus src)
    {
        Poison += src.Poison;
        Paralysis += src.Paralysis;
        Sick += src.Sick;
        Darkness += src.Darkness;
        Curse += src.Curse;
        Silence += src.Silence;
        Seal += src.Seal;
        Freeze += src.Freeze;
        Rage += src.Rage;
        DeadlyPoison += src.DeadlyPoison;
    }

    public readonly int GetValue(BadStatusType type) => type switch
    {
        BadStatusType.Poison => Poison,
        BadStatusType.Paralysis => Paralysis,
        BadStatusType.Sick => Sick,
        BadStatusType.Darkness => Darkness,
        BadStatusType.Curse => Curse,
        BadStatusType.Silence => Silence,
        BadStatusType.Seal => Seal,
        BadStatusType.Freeze => Freeze,
        BadStatusType.Rage => Rage,
        BadStatusType.DeadlyPoison => DeadlyPoison,
        _ => 0,
    };

    public void SetValue(BadStatusType type, int value)
    {
        switch (type)
        {
            case BadStatusType.Poison: Poison = value; break;
            case BadStatusType.Paralysis: Paralysis = value; break;
            case BadStatusType.Sick: Sick = value; break;
            case BadStatusType.Darkness: Darkness = value; break;
            case BadStatusType.Curse: Curse = value; break;
            case BadStatusType.Silence: Silence = value; break;
            case BadStatusType.Seal: Seal = value; break;
            case BadStatusType.Freeze: Freeze = value; break;
            case BadStatusType.Rage: Rage = value; break;
            case BadStatusType.DeadlyPoison: DeadlyPoison = value; break;
        }
    }

    /// <summary>
    /// A type without a field changes nothing, as GetValue reads it as 0 and SetValue has no case
    /// for it.
    /// </summary>
    public void AddValue(BadStatusType type, int value) => SetValue(type, GetValue(type) + value);

    /// <summary>From poison to silence; the others stay.</summary>
    public void FromArray(int[] ary)
    {
        Poison = ary[0];
        Paralysis = ary[1];
        Sick = ary[2];
        Darkness = ary[3];
        Curse = ary[4];
        Silence = ary[5];
    }

    /// <summary>
    /// Zero only if all ten are zero; negative values count as filled, and opposite ones don't
    /// cancel out as they would in a sum.
    /// </summary>
    public readonly bool IsEmpty() =>
        (Poison | Paralysis | Sick | Darkness | Curse | Silence | Seal | Freeze | Rage | DeadlyPoison) == 0;

    /// <summary>
    /// All zeros become an empty text, which FromString reads back as all zeros.
    /// </summary>
    public readonly string Stringify() => IsEmpty()
        ? ""
        : StatusText.Join(Poison, Paralysis, Sick, Darkness, Curse, Silence, Seal, Freeze, Rage, DeadlyPoison);

    public void FromString(string? src)
    {
        // Ten values come back even from a shorter text, so one with only six sets Seal, Freeze,
        // Rage and DeadlyPoison to 0, whereas FromArray alone would keep them.
        var values = StatusText.Split(src, 10);
        FromArray(values);
        Seal = values[6];
        Freeze = values[7];
        Rage = values[8];
        DeadlyPoison = values[9];
    }
}
