namespace Tessary.UI;

/// <summary>The dungeon's conquests. Whoever opened the page sends the units out.</summary>
public sealed partial class UIQuestSelectPage
{
    [Authored] UIItemGrid conquestList;
    [Authored] UIQuestSelectUnitDot unitDots;
    [Authored("on the tab, while a reward waits")] SceneObject conquerIcon;

    ConquestCalls? conquestCalls;
    UIConquerQuestData[] conquests = [];

    /// <summary>The dungeon has any.</summary>
    public bool isConquest => conquests.Length > 0;

    /// <summary>Reads the conquests anew, and shows who is out on them.</summary>
    public void CreatDot()
    {
        ConquerQuestDataHolder.InitAllData();
        conquests = conquestCalls is null || !CommonUtil.CheckFunctionAchived(FuncitonList.FunctionConquerQuest)
            ? []
            : Array.FindAll(ConquerQuestDataHolder.GetDataList(), data => data.DungeonId == dungeonID);
        unitDots.Setup(conquests);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        conquerIcon.Active = Array.Exists(conquests, static data => data.IsOver);
    }
}
