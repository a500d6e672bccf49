/*
 * Gathers what a profile page shows through separate setters for the page type, the user's texts,
 * the leader with its ark, and the achievements. Each setter overwrites only its own part, so an
 * instance that is reused for somebody else needs all the parts set again. SetSupportData also
 * calculates the leader's status from equipment, ark and passives. SetOtherArchiveInfo parses a
 * packed text and hands the result to SetArchiveInfo, which puts the achievements in fixed places.
 */
namespace Tessary.UI.Data;

/// <summary>What the profile page shows of the player or somebody else.</summary>
public class UIProfileData
{
    public enum UIProfileType
    {
        MySelf = 0,
        FriendInfo = 1,
        FriendRequest = 2,
        FriendAgreement = 3,
        ReadOnly = 4,
    }

    /// <summary>The achievements on the page.</summary>
    public enum ArchiveType
    {
        PlayTime = 0,
        TotalUnit = 1,
        TotalArk = 2,
        TotalArkSkill = 3,
        QuestClear = 4,
        /// <summary>
        /// The number of kinds, not a kind: it sizes dispArchiveList, and the values before it are
        /// indexes into that array. A new kind goes before it and needs its case in PlaceOf.
        /// </summary>
        Max = 5,
    }

    /// <summary>
    /// Has one place for each kind; a place keeps the default value when the user has no such
    /// achievement.
    /// </summary>
    public readonly UserArchiveInfo[] dispArchiveList = new UserArchiveInfo[(int)ArchiveType.Max];

    public UIProfileType Type { get; set; }
    public bool IsFavorite { get; set; }
    public string UserName { get; set; } = "";
    public string Greeting { get; set; } = "";
    public int UserRank { get; set; }
    public int UserFriendId { get; set; }
    public int LeaderUnitDressId { get; set; }
    public int LeaderUnitDressLevel { get; set; }
    public int LeaderCharaceterId { get; set; }
    public int LeaderArkId { get; set; }
    public int LeaderArkLevel { get; set; }
    public string LastAccessDate { get; set; } = "";
    /// <summary>The leader's, with what its ark and passive skills make of its status.</summary>
    public UnitDressInfo DressInfo { get; set; }

    public void SetPageType(UIProfileType profilePageType) => Type = profilePageType;

    public void SetUserInfo(
        string name, string introMsg, int rank, int friendId, bool isFavorite, string lastAccessData)
    {
        UserName = name;
        Greeting = introMsg;
        UserRank = rank;
        UserFriendId = friendId;
        IsFavorite = isFavorite;
        LastAccessDate = lastAccessData;
    }

    /// <param name="arkId">0 for none.</param>
    public void SetSupportData(UnitDressInfo dressInfo, int arkId, int arkLevel)
    {
        LeaderUnitDressId = dressInfo.UnitDressID;
        LeaderUnitDressLevel = dressInfo.Lv;
        LeaderCharaceterId = UnitUtil.GetCharacterId(dressInfo.UnitDressID, 0);
        LeaderArkId = arkId;
        LeaderArkLevel = arkLevel;

        var passives = new List<ProcessParam>();
        var levels = new Dictionary<int, int>();
        // The two collections are passed in here and to the next call, and the passives go on to
        // the unit below, so both calls have to come before SetPassives. With unitOnly set,
        // equipment and ark are left to the branches below.
        UnitUtil.CalcUnitStatus(ref dressInfo, dressInfo.UnitDressID, dressInfo.Lv, new()
        {
            unitOnly = true,
            getAbilitySkill = true,
            passives = passives,
            passiveLevels = levels,
        }, dressInfo.equipInfo);
        UnitUtil.GetUnitEquippedAutoSkillsPassives(passives, dressInfo, levels);
        // Without a factory, or when it returns null, Param stays as the calls above left it, and
        // neither equipment nor ark is added here.
        if (UnitDataHolder.PassiveManagerFactory?.Invoke() is { } manager)
        {
            var unit = manager.AddUnitSingle(dressInfo);
            unit.SetEquipments(dressInfo.equipInfo.EquippedId);
            unit.SetArk(arkId, arkLevel);
            unit.SetPassives(passives);
            // All steps run at once within this call, after the unit has got its equipment, ark
            // and passives; only then is IsReady asked.
            for (var step = 0; step < IPassiveManager.Steps; step++) manager.UpdateMe();
            if (unit.IsReady) dressInfo.Param = unit.GetFinalStatus();
            else
            {
                // The scripts are still loading: the plain sum has to do.
                UnitUtil.AddEquipParameters(ref dressInfo.Param, dressInfo.equipInfo.EquippedId);
                if (arkId != 0) UnitUtil.AddArkParameter(ref dressInfo.Param, arkId, arkLevel);
            }
        }
        // Stored last, because the steps above change dressInfo.Param.
        DressInfo = dressInfo;
    }

    /// <summary>Reads what others show, as in "1003:7200,1021:35".</summary>
    public void SetOtherArchiveInfo(string? archiveInfo)
    {
        var archives = new List<UserArchiveInfo>();
        foreach (var piece in archiveInfo?.Split(UtilityConst.Connma) ?? [])
        {
            // A piece that doesn't have exactly two parts is skipped and the rest still count:
            // "1003:7200,1021" keeps only the first. A null text gives an empty list, which clears
            // the page's achievements.
            if (piece.Split(UtilityConst.Colon) is [var id, var value])
                archives.Add(new() { ArchiveID = id, ArchiveValue = value });
        }
        SetArchiveInfo(archives);
    }

    /// <summary>Takes the achievements that the page shows; the last of each kind counts.</summary>
    public void SetArchiveInfo(List<UserArchiveInfo>? archiveList)
    {
        // Without this, achievements of the previous user would remain in places that the new list
        // doesn't fill. A null list leaves every place at its default.
        Array.Clear(dispArchiveList);
        foreach (var archive in archiveList ?? [])
        {
            // Unreadable and unknown ids are passed over. "1021" is QuestClear and lands at index
            // 4.
            if (int.TryParse(archive.ArchiveID, CultureInfo.InvariantCulture, out var id) && PlaceOf(id) is { } place)
                dispArchiveList[(int)place] = archive;
        }
    }

    /// <summary>
    /// Hands out the array itself, not a copy, so a later SetArchiveInfo changes what the caller
    /// holds.
    /// </summary>
    public UserArchiveInfo[] GetArchiveList() => dispArchiveList;

    /// <summary>Null for what the page doesn't show.</summary>
    public static ArchiveType? PlaceOf(int archiveId) => archiveId switch
    {
        1003 => ArchiveType.PlayTime,
        1005 => ArchiveType.TotalUnit,
        1006 => ArchiveType.TotalArk,
        1009 => ArchiveType.TotalArkSkill,
        1021 => ArchiveType.QuestClear,
        _ => null,
    };
}
