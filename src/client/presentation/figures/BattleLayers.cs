namespace Tessary.Battle;

/// <summary>The layers that a battle draws on.</summary>
public static class BattleLayers
{
    public const int Default = 0, Ground = 10;

    /// <summary>Units and effects are sorted into the layers from the first to the last, a camera each.</summary>
    public const int Unit = 13, LastSorted = 22;

    /// <summary>For units that are put before everything.</summary>
    public const int Upper = 23;
    public const int EnvEffect = 25;

    /// <summary>Seen only by the cameras that take a fallen enemy's picture.</summary>
    public const int Capture = 27;
}
