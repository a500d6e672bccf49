/*
 * Keeps the message numbers that the unit screens share, and turns those of the equipment places
 * and the help into text.
 */
namespace Tessary.UI.Unit;

/// <summary>Interface texts of the unit screens.</summary>
static class UnitMsg
{
    public const int AmountOfAll = 51000005, NotEnoughZel = 30700126;
    public const int OnConquest = 30800510, InParty = 31000101, Remove = 31000102;
    public const int ExpUp = 30900003, AccessoryOpensAt = 30900017, ConfirmAwaken = 30900300, SeeItsPage = 30900903;
    public const int ChangeEquipment = 30900600, Equipment = 30900612;
    public const int TakeTitle = 30900608, TakeWornBy = 30900609;
    public const int UnitList = 39180001, ChooseUnit = 39180002, MaxLevel = 39180003, ShowsStatus = 39180004;
    public const int ShowsTraits = 39180005, NothingWorn = 39180006;
    public const int Help = 39190070, EquipmentHelp = 39190073;
    /// <summary>
    /// The four places take 39180011 to 39180014, so this number comes right after theirs.
    /// </summary>
    public const UiMsg LiberationBonus = (UiMsg)39180015;

    /// <summary>The weapon's; those of the other three places follow.</summary>
    public const int FirstPlace = 39180011;

    /// <summary>
    /// The distance from the weapon's place is added to its message number: the next place gives
    /// 39180012. Places and texts must therefore keep the same order, without gaps.
    /// </summary>
    public static string Text(EquipPos place) => Wording.Of(FirstPlace + (place - EquipPos.EquipPosWeapon));

    /// <summary>What a help button tells.</summary>
    public static void Explain(int id) => MessageBox.Tell(Help, Wording.Of(id));
}
