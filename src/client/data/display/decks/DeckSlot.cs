namespace Tessary.UI.Data;

/// <summary>A place in a deck: what stands there now, and what the player's stored deck has there.</summary>
public class DeckSlot(int no, UIUnitData? unit, UIArkData? ark)
{
    /// <summary>From 0 on.</summary>
    public int SlotNo { get; set; } = no;
    /// <summary>May also be a support or a non-player character.</summary>
    public UIUnitData? UnitData = unit;
    public UIArkData? ArkData = ark;
    public UIUnitData? OriginUnitData = unit;
    public UIArkData? OriginArkData = ark;
    /// <summary>The quest decides who stands here.</summary>
    public bool IsForceJoin { get; set; }

    /// <summary>0 for none, as the next one.</summary>
    public int UnitID => UnitData?.id ?? 0;
    public int ArkID => ArkData?.id ?? 0;

    public bool IsEmptyUnit => UnitData is null or { empty: true };
    public bool IsEmptyArk => ArkData is null or { empty: true };

    public bool IsNPC => UnitData is { isNpc: true };
    public bool IsSupport => UnitData is { isSupport: true };
    public bool IsFriend => UnitData is { isFriend: true };

    /// <summary>The unit is the player's own, or there is none.</summary>
    internal bool IsOwn => !IsNPC && !IsSupport;

    public string DebugString() => $"[{SlotNo}] unit={UnitID} ark={ArkID} IsNPC={IsNPC} IsSupport={IsSupport} \n";
}
