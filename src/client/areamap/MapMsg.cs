/*
 * Names the numbers of the map's texts and sounds, so that the map's code passes a constant
 * instead of a bare literal. A text number becomes a string through Wording.Of, while a sound
 * number goes to GameSound.PlaySe as it is.
 */
namespace Tessary.AreaMap;

/// <summary>The texts that the map's code sets.</summary>
static class MapMsg
{
    public const int TreasureFound = 30100000, TreasureHolds = 30100001, TreasureLocked = 30100002;
    public const int TuneBlue = 30100007, TuneRed = 30100008, ZelNeeded = 30100009, BlueNeeded = 30100010;
    public const int ZelOwned = 30100011, BlueOwned = 30100012, Raised = 30100013;
    public const int InTank = 30100014, InSpot = 30100015, TankFull = 30100018, EnlargeTank = 30100019;
    public const int Minutes = 30100203, SecretFound = 30100701, SecretOpen = 30100702, NoSpots = 30800008;
    public const int HideUI = 39140001, ShowUI = 39140002, Events = 39140003, Conquests = 39140004;
    public const int ZelShort = 39140005, CantAfford = 39140006, CantTune = 39140007;

    /// <summary>
    /// ZelShort goes to the box as a number, but the content is resolved here first, so callers
    /// hand over a text number and not a string.
    /// </summary>
    public static void TellZelShort(int content, LayerTypes layer) =>
        MessageBox.Tell(ZelShort, Wording.Of(content), layer);
}

/// <summary>The map's sounds beyond those of all interfaces.</summary>
static class UISoundIDs
{
    public const uint AreaMapBoxOpens = 100430, AreaMapDungeonClear = 100510, AreaMapDungeonRelease = 100540;
    public const uint AreaMapHarvest = 100550, AreaMapTreasure = 100560;
}
