/*
 * Counts the opened boxes that belong to this facility and uses that single number both for the
 * shelves and as the progress of each prize. The facility's id comes from Open, which must
 * therefore run before Survey.
 */
namespace Tessary.UI.Facilities;

/// <summary>
/// The treasure house keeps the boxes that the player has opened on the map, and rewards their number.
/// </summary>
public sealed class TreasureRoom : FacilityRoom
{
    [Authored("on the shelves")] SceneObject[] boxes = [];

    public override FacilityType Kind => FacilityType.FacilityTypeTreasure;

    public override List<FacilityEntry> Survey()
    {
        var id = Facility.AREA_FACILITY_ID;
        var finds = MasterUtil.GetAreaTreasureMstAccessor();
        var opened = finds.Count(box => box.AREA_FACILITY_ID == id && IsOn(box.SWITCH_COMPValue(finds)));
        // With 5 opened, boxes 0 to 4 are shown. Once the shelves are full, further finds only
        // raise the count.
        foreach (var (index, box) in boxes.Index()) box.Active = index < opened;
        var texts = MasterUtil.GetTreasureRewardMstAccessor();
        // With 12 opened, prizes for 5 and 10 boxes are reached, while one for 20 stands at 12.
        return [.. texts.Where(prize => prize.AREA_FACILITY_ID == id && IsOn(prize.SWITCH_NEEDValue(texts), true))
            .OrderBy(static prize => prize.DISPORDER)
            .Select(prize => new FacilityEntry(
                prize.NAMEValue(texts), Wording.Of(FacilityMsg.Boxes, prize.COLLECT_CNT), opened, prize.COLLECT_CNT)
            {
                Icon = (IconCollectionType.facility, id),
                Reward = prize.REWARDValue(texts),
                IsReceived = IsOn(prize.SWITCH_COMPValue(texts)),
                Claim = () => new TreasureHouseRewardRequest(prize.TREASURE_HOUSE_REWARD_ID),
            })];
    }
}
