namespace Tessary.UI.Data;

/// <summary>A quest as the quest lists show it.</summary>
public class UIQuestData : UIData, IDisposable
{
    public enum Status
    {
        New = 0,
        Clear = 1,
        /// <summary>With all its missions.</summary>
        Complete = 2,
    }

    public enum EventDifficult
    {
        Easy = 1,
        Normal = 2,
        Hard = 3,
        Nightmare = 4,
    }

    /// <param name="info">What it gives, as in "41:1001:5"; the last three are its parts.</param>
    public record struct MissionData(bool clear, string? name, string? info, int itemID, CmnItemType type, int num);

    public const int MissionCount = 3;

    /// <summary>The animation of each <see cref="Status"/>.</summary>
    public static readonly string[] STATUS_ANIMATION_NAME = ["cmn_new", "ot_dungeon_clear", "ot_complete"];

    public QuestType questType;
    public string? caption;
    /// <summary>The dungeon's.</summary>
    public string? mapName;
    /// <summary>The stories that it tells.</summary>
    public int[]? adventureId;
    public int dungeonSerialNum;
    /// <summary>In seconds below the hour.</summary>
    public int bestTime;
    public int difficulty;
    public int difficultyLv;
    /// <summary>The kind of terrain; 0 for none.</summary>
    public int terrainEffectId;
    /// <summary>The kind of campaign that runs now; 0 for none.</summary>
    public int campaign;
    public float campaignParam;
    /// <summary>A defeat is final.</summary>
    public bool continueNotPossible;
    public bool clear;
    /// <summary>The outfit whose story it is.</summary>
    public int dressId;
    /// <summary>The archive of that outfit's icon.</summary>
    public int bundleId;
    public QuestCategory category;
    /// <summary>The next one and <see cref="isHome"/> are the list's own.</summary>
    public SceneObject? detail;
    public int difficult;
    public bool[]? missionClear = new bool[MissionCount];
    /// <summary>Null for a quest without missions.</summary>
    public MissionData[]? mission = new MissionData[MissionCount];
    public bool isMissionComplete;
    public string? dropItemInfo;
    /// <summary>What the player has already got here.</summary>
    public List<string>? alreadyDropItemList = [];
    public string? firstReward;
    public bool isHome;
    public Status status;
    /// <summary>Who may support the player in a limited event.</summary>
    public int[]? NpcId;
    /// <summary>The events to which the quest belongs, if any.</summary>
    public LimitedEventScheduleMst? limitedMst;
    public DungeonEventScheduleMst? eventMst;
    public int SpecialBGM;
    public OrbManager.OrbType OrbType;
    /// <summary>What a start costs.</summary>
    public int UseOrbNum;
    public int PlayCntLimitType;
    public int PlayCntLimit;
    public string? KeyInfo;
    /// <summary>In seconds, whatever its name says.</summary>
    public int KeyOpenHour;

    /// <summary>Everything unknown counts as the hardest.</summary>
    public static int GetEventDiffcultIndex(int diff) => diff is >= 1 and <= 3 ? diff - 1 : 3;

    public void Clear() => empty = true;

    /// <summary>Lets go of what it holds once its list is gone.</summary>
    public virtual void Dispose()
    {
        adventureId = null;
        detail = null;
        alreadyDropItemList = null;
        missionClear = null;
        mission = null;
        eventMst = null;
        GC.SuppressFinalize(this);
    }
}
