namespace Ovrane;

/// <summary>Who keeps touches over the user interface from counting as input.</summary>
[Flags]
public enum InputBlockingFlags
{
    Purchase = 1,
    ArkDetail = 2,
    Tutorial = 4,
    GachaTop = 8,
}
