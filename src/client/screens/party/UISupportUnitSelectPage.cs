namespace Tessary.UI;

/// <summary>Lets the player choose who comes along as the fourth of the party.</summary>
public sealed class UISupportUnitSelectPage : QuestRoadPage<UISupportUnitSelectPage>
{
    /// <param name="selected">False when the player goes without support.</param>
    public delegate void SelectedCallback(bool selected, UISupportUnitPane.Parameter? parameter);

    [Authored] UIItemGrid list;
    [Authored("goes without support")] UIProxyButton aloneButton;

    SelectedCallback chosen;
    Action? back;

    /// <param name="npcId">Non-player characters to choose from; null for other players.</param>
    public void StartQuery(SelectedCallback selectedCallback, Action? backCallback, int[]? npcId)
    {
        Init();
        chosen = selectedCallback;
        back = backCallback;
        list.TouchEvent = TouchEvent;
        list.CreateItems([.. npcId is null ? Players() : Characters(npcId)]);
        // Nothing tells the server of a character: it counts on one wherever a quest offers them.
        aloneButton.Owner.Active = npcId is null;
        Open(Wording.Of(QuestMsg.Support));
    }

    public override void HideByBackButton(PageContext context)
    {
        base.HideByBackButton(context);
        back?.Invoke();
    }

    protected override void OnInit()
    {
        base.OnInit();
        aloneButton.SetClickCallback(() =>
        {
            if (!IsTransitionBusy()) chosen(false, null);
        });
    }

    protected override void OnClickItem(object sender, TouchEventDelegator.ClickEvent e)
    {
        if (!IsTransitionBusy() && e.type == EventType.Click && e.item.UserData is UISupportUnitPane.Parameter support)
            chosen(true, support);
    }

    /// <summary>Friends first, then as many strangers as the rules allow.</summary>
    static IEnumerable<UISupportUnitPane.Parameter> Players()
    {
        var store = DataManager.Instance;
        var strangers = MasterUtil.GetDefineNumber(DefineMstConst.DEFINE_REINFORCEMENT_NORM_DISP_CNT) ?? 0;
        var friends = store.FriendLeadUnitInfoList;
        foreach (var friend in friends.Values) yield return new(friend, true);
        // One of those on offer may have become a friend since.
        foreach (var (id, other) in store.FriendLeadUnitInfoReinList.Where(offer => !friends.ContainsKey(offer.Key))
            .Take(strangers)) yield return new(other, false);
    }

    static IEnumerable<UISupportUnitPane.Parameter> Characters(int[] npcIds) =>
        npcIds.Select(static id =>
            new UISupportUnitPane.Parameter(UnitDataHolder.GetNpcFriendData(MasterUtil.GetNpcMst(id)), false, true));
}
