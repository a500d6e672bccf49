/*
 * Lists the player's beasts and hands the id of the clicked one to the opener. StartQuery marks
 * the current beast in BeastDataHolder before it creates the items, because UISummonItem reads the
 * selected flag when it gets its data. A click reports first and closes the page afterwards.
 */
namespace Tessary.UI;

/// <summary>Asks which of the player's beasts a deck may summon.</summary>
public sealed class UISummonPage : QuestRoadPage<UISummonPage>
{
    [Authored] UIItemGrid list;

    Action<int> picked;

    /// <param name="selected">Told the beast, 0 for none. Not called when the player turns back.</param>
    public void StartQuery(int currentBeastId, Action<int> selected)
    {
        Init();
        picked = selected;
        BeastDataHolder.Select(BeastDataHolder.GetData(currentBeastId));
        Open(Wording.Of(QuestMsg.Beasts));
        list.TouchEvent = TouchEvent;
        // The empty beast leads the list, so choosing none works like any other choice.
        list.CreateItems([BeastDataHolder.Empty, .. BeastDataHolder.All]);
    }

    protected override void OnClickItem(object sender, TouchEventDelegator.ClickEvent e)
    {
        // Clicks during a transition are dropped, as are items that carry no beast.
        if (IsTransitionBusy() || e.item.UserData is not UIBeastData beast) return;
        picked(beast.id);
        HideByBackButton(default);
    }
}

/// <summary>A beast of the list, or none.</summary>
public sealed class UISummonItem : UIItemRenderer
{
    [Authored] Image icon;
    [Authored] Label nameText;
    [Authored] Label skill;
    [Authored] SceneObject chosenMark;

    public override void SetData(int index, object? data)
    {
        UserData = data;
        if (data is not UIBeastData beast) return;
        nameText.Text = beast.empty
            ? Wording.Of(QuestMsg.Nobody)
            : $"{beast.name}  {Wording.Of(QuestMsg.Level, beast.lv)}";
        skill.Text = $"{beast.skillName}\n{beast.skillDetailShort}";
        chosenMark.Active = beast.selected;
        icon.Owner.Active = !beast.empty;
        // The empty beast's icon is hidden above, so no picture is requested for it.
        if (!beast.empty) UIPageManager.Instance.LoadIcon(IconCollectionType.summon, beast.serialNo, 0, icon.Expect());
    }
}
