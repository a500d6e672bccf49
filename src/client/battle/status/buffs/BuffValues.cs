namespace Tessary.Battle.Unit;

public enum BuffCombineType
{
    None = 0,
    SingleInt = 1,
    AddMul = 2,
    Probability = 3,
}

/// <summary>Which values of an entry are weighed against those of other buffs, and how.</summary>
/// <param name="negative">The smaller value is the stronger one.</param>
public record struct BuffCombineInfo(
    BuffCombineType type, int paramIndex = 0, int numParams = 0, bool negative = false);

/// <summary>An edit of a number: (value + add) × (1 + mul / 10000) + postAdd.</summary>
public struct BuffAddMul(int add, int mul, int postAdd)
{
    /// <summary>A factor of one.</summary>
    public const int Whole = 10000;

    public int add = add;
    public int mul = mul;
    public int postAdd = postAdd;
    /// <summary>What it gave when it was weighed against others.</summary>
    public int lastValue;

    public static BuffAddMul operator +(BuffAddMul a, BuffAddMul b) =>
        new(a.add + b.add, a.mul + b.mul, a.postAdd + b.postAdd);

    /// <summary>In single precision, on which the game's numbers rely.</summary>
    public static int Calc(int baseValue, int add, int mul, int postAdd) =>
        (int)MathF.Floor((mul * 0.0001f + 1) * ((long)baseValue + add) + postAdd);

    public readonly int Calc(int baseValue) => Calc(baseValue, add, mul, postAdd);

    /// <summary>The given edit is stronger than this one.</summary>
    public readonly bool Compare(bool isDebuff, int baseValue, in BuffAddMul src)
    {
        if (baseValue == 0) return isDebuff ? src.add < add || src.mul < mul : src.add > add || src.mul > mul;
        var value = src.Calc(baseValue);
        return isDebuff ? value < lastValue : value > lastValue;
    }

    public readonly bool NotEquals(in BuffAddMul src) => add != src.add || mul != src.mul || postAdd != src.postAdd;
}

/// <param name="probability">In ten-thousandths.</param>
public record struct BuffProbabilityAndValue(int probability, int value);

/// <summary>What the buffs of one group come to: nothing yet, or a value of the kind that their flag has.</summary>
public readonly struct BuffOption
{
    public bool IsFilled { get; private init; }

    public int Int { get; private init; }

    public BuffAddMul AddMul { get; private init; }

    public BuffProbabilityAndValue Probability { get; private init; }

    public bool IsTrue => Int != 0;

    public static implicit operator BuffOption(bool value) => value ? 1 : 0;

    public static implicit operator BuffOption(int value) => new() { IsFilled = true, Int = value };

    public static implicit operator BuffOption(BuffAddMul value) => new() { IsFilled = true, AddMul = value };

    public static implicit operator BuffOption(BuffProbabilityAndValue value) =>
        new() { IsFilled = true, Probability = value };
}

/// <summary>Whose value a <see cref="BuffOption"/> is.</summary>
public struct BuffValue
{
    const int NoGroup = -3;

    public int group;
    public bool isDebuff;

    public void Clear() => group = NoGroup;

    public readonly bool Equals(int group, bool isDebuff) => this.group == group && this.isDebuff == isDebuff;
}

/// <summary>An entry of a buff, by the buff's place in its bank.</summary>
public record struct BuffOpeIndex(int buffIdx, int opeIdx);

/// <summary>A passive that took part in a result, with the effect that shows it.</summary>
public record struct BuffIdPair(int passiveID, int timelineID, int timelineSegment);
