namespace Tessary.UI;

/// <summary>The dungeon's conquests. Whoever opened the page sends the units out.</summary>
public sealed partial class UIQuestSelectPage
{
    [Authored] UIItemGrid conquestList;
    [Authored] UIQuestSelectUnitDot unitDots;
    [Authored("on the tab, while a reward waits")] SceneObject conquerIcon;

    Rows<UIConquerQuestListItem, UIConquerQuestData>? conquestRows;
    UIConquerQuestData[] conquests = [];

    protected override void OnUpdate()
    {
        base.OnUpdate();
        conquerIcon.Active = Array.Exists(conquests, static data => data.IsOver);
    }

    /// <summary>Lists the dungeon's conquests, and shows who is out on them.</summary>
    void ReadConquests(ConquestCalls? calls)
    {
        conquests = calls is null || !CommonUtil.CheckFunctionAchived(FuncitonList.FunctionConquerQuest)
            ? []
            : Array.FindAll(ConquerQuestDataHolder.GetDataList(), data => data.DungeonId == dungeonID);
        if (calls is not null) conquestRows = UIConquerQuestListItem.RowsOf(conquestList, calls, isQuestList: true);
        unitDots.Setup(conquests);
    }
}
