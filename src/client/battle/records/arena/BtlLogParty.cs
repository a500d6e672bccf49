/*
 * Holds one side of an arena battle in two shapes, one for the game to work with and one for the
 * recording, and converts between them. When a recording is packed, FromLogParty copies the party
 * and, through FromLogUnit, its units. When one is loaded, ToLogParty and ToLogUnit copy them back
 * and turn absent text and an absent unit list into empty ones.
 */
namespace Tessary.Battle.Log;

[Flags]
public enum BtlPartyFlag
{
    ManualDrive = 1,
}

/// <summary>One side of a recorded battle: all that it takes to make its units again.</summary>
public sealed class BtlLogParty
{
    public PartyType typ;
    public BtlPartyFlag flg;
    public int beastID, beastLv;
    public int user, league, trophy;
    public string handle = "";
    public List<BtlLogUnit> units = [];

    public void AddUnit(in BtlLogUnit unit) => units.Add(unit);
}

public struct BtlLogUnit
{
    public int uid, dress, lv, arkID, arkLv, awkLv;
    /// <summary>Its slot in the deck.</summary>
    public int idx;
    /// <summary>Its ability pieces, equipment, passives and magic, as the server tells them.</summary>
    public string abp, eqp, psv, mgc;
    public StatusParam nakedSt, wepSt, amrSt, acc1St, acc2St, arkSt;
}

public struct BtlLogPartySave
{
    public int typ, flg, smn, smnLv, usr, lg, tr;
    public BtlLogUnitSave[]? units;
    public string? hn;

    /// <summary>
    /// Enums go out as their numbers, so renumbering PartyType or BtlPartyFlag would change what
    /// existing recordings mean.
    /// </summary>
    public static BtlLogPartySave FromLogParty(BtlLogParty party) => new()
    {
        typ = (int)party.typ, flg = (int)party.flg, smn = party.beastID, smnLv = party.beastLv, usr = party.user,
        lg = party.league, tr = party.trophy, hn = party.handle,
        units = [.. party.units.Select(BtlLogUnitSave.FromLogUnit)],
    };

    public readonly BtlLogParty ToLogParty() => new()
    {
        typ = (PartyType)typ, flg = (BtlPartyFlag)flg, beastID = smn, beastLv = smnLv, user = usr, league = lg,
        trophy = tr, handle = hn ?? "", units = [.. (units ?? []).Select(unit => unit.ToLogUnit())],
    };
}

public struct BtlLogUnitSave
{
    public int uid, dress, lv, awkLv, arkID, arkLv, idx;
    public string? abp, eqp, psv, mgc;
    /// <summary>The ark's stays empty: its id and level tell it.</summary>
    public StatusParamSave nakedSt, wepSt, amrSt, acc1St, acc2St, arkSt;

    /// <summary>
    /// Takes the unit by value, as Select couldn't use the method with an in parameter. A field
    /// added to the unit has to be copied here and in ToLogUnit, or it is lost without an error.
    /// </summary>
    public static BtlLogUnitSave FromLogUnit(BtlLogUnit unit) => new()
    {
        uid = unit.uid, dress = unit.dress, lv = unit.lv, awkLv = unit.awkLv, arkID = unit.arkID, arkLv = unit.arkLv,
        idx = unit.idx, abp = unit.abp, eqp = unit.eqp, psv = unit.psv, mgc = unit.mgc,
        nakedSt = StatusParamSave.FromStatusParam(unit.nakedSt),
        wepSt = StatusParamSave.FromStatusParam(unit.wepSt),
        amrSt = StatusParamSave.FromStatusParam(unit.amrSt),
        acc1St = StatusParamSave.FromStatusParam(unit.acc1St),
        acc2St = StatusParamSave.FromStatusParam(unit.acc2St),
    };

    /// <summary>
    /// Leaves arkSt at its default, so a loaded unit differs there from the recorded one, and the
    /// ark's status has to come from arkID and arkLv.
    /// </summary>
    public readonly BtlLogUnit ToLogUnit() => new()
    {
        uid = uid, dress = dress, lv = lv, awkLv = awkLv, arkID = arkID, arkLv = arkLv, idx = idx,
        abp = abp ?? "", eqp = eqp ?? "", psv = psv ?? "", mgc = mgc ?? "",
        nakedSt = nakedSt.ToStatusParam(), wepSt = wepSt.ToStatusParam(), amrSt = amrSt.ToStatusParam(),
        acc1St = acc1St.ToStatusParam(), acc2St = acc2St.ToStatusParam(),
    };
}
