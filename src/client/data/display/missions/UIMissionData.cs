namespace Tessary.UI.Data;

/// <summary>A mission as the mission dialogs show it.</summary>
public class UIMissionData : UIData
{
    /// <summary>The condition is met. Only kept up to date until the reward is received.</summary>
    public bool isClear;
    public string? description;
    /// <summary>Such as "41:1001:5".</summary>
    public string? reward;
    /// <summary>What the condition is about, and in the next one its numbers.</summary>
    public int missionType;
    public string parameter;
    /// <summary>Its flag among those that the player has received.</summary>
    public int switchIndex;
    /// <summary>The event's group or the challenge; −1 for a normal mission.</summary>
    public int eventId;
    public int progressCount;
    public int maxPogressCount;
    /// <summary>The flags of the missions that have to be received first; null for none.</summary>
    public int[]? needIndex;
    public bool isReceived;
    public bool showProgress;
    /// <summary>Of an event's missions, in seconds since 1970; the mission dialog fills it in.</summary>
    public long endDate;

    public void SetNeedIndex(string? text) => needIndex = CommonUtil.SplitParamString(text, UtilityConst.Connma);
}
