/*
 * Lists all spirits of the master data and shows in the room those that the player has caught.
 * Survey sends each row through House, which switches the matching scene object as a side effect
 * while it builds the entry. A spirit counts as caught when its item is among the player's
 * important items.
 */
using Tessary.Master;

namespace Tessary.UI.Facilities;

/// <summary>
/// A cage for each spirit that can be caught in battle, and a hint where to look for the missing ones.
/// </summary>
public sealed class SpiritRoom : FacilityRoom
{
    [Authored("named as the spirits' rows call their cages")] SceneObject[] spirits = [];

    public override FacilityType Kind => FacilityType.FacilityTypeFairy;

    public override List<FacilityEntry> Survey() => MasterUtil.GetSpiritMstList().ConvertAll(House);

    FacilityEntry House(SpiritMst spirit)
    {
        var itemId = new PackedText(spirit.ITEM_INFOValue()).Number(0);
        var isCaught = DataManager.Instance.UserItem.ItemImportantInfoList.ContainsKey(itemId);
        // Matched by name. A spirit without a matching object still gets its entry in the list.
        if (Array.Find(spirits, cage => cage.Name == spirit.CAGE_NAMEValue()) is { } shown) shown.Active = isCaught;
        var note = isCaught ? Wording.Of(FacilityMsg.AtHome) : spirit.HINT_MESSAGEValue();
        return new(spirit.NAMEValue(), note, isCaught ? 1 : 0, 1)
        {
            Icon = (IconCollectionType.important, MasterUtil.GetItemImportantMst(itemId).SERIAL_NUM),
            Reward = spirit.REWARDValue(),
            IsReceived = IsOn(spirit.SWITCH_COMPValue()),
            Claim = () => new SpiritEventRewardReceive(spirit.SPIRIT_ID),
        };
    }
}
