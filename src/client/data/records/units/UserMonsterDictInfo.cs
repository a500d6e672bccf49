namespace Tessary.Data;

/// <summary>How often the player has beaten each monster of the book.</summary>
public class UserMonsterDictInfo
{
    public int UserId;
    /// <summary>Counts joined by ",", one for each entry of the monster book.</summary>
    public string KnockDownInfo = "";
    public int[]? KnockDownInfoList;

    public void SetKnockDownInfo(string text) => KnockDownInfoList = CommonUtil.SplitParamString(text, ',');

    public void Update()
    {
        if (KnockDownInfoList is null && KnockDownInfo.Length > 0) SetKnockDownInfo(KnockDownInfo);
    }

    public int GetKnockDownCount(int index)
    {
        Update();
        return index >= 0 && index < KnockDownInfoList?.Length ? KnockDownInfoList[index] : 0;
    }
}
