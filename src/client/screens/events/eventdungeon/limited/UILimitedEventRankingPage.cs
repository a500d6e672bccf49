/*
 * Shows the reward steps of a limited event in the reverse of the order in which EventSchedules
 * gives them, with the page passing the event's id to the list and each row printing just the
 * points it needs.
 */
namespace Tessary.UI.EventDungeon;

/// <summary>The steps of a limited event's points. No screen leads here, as the server keeps no ranking.</summary>
public sealed class UILimitedEventRankingPage : FadingPage<UILimitedEventRankingPage>
{
    [Authored] UILimitedEventRankingList list;

    public void EnterModal(int limitedEventId)
    {
        Open(Titled(EventMsg.Ranking), null);
        list.Setup(limitedEventId);
    }

    /// <summary>
    /// Leaves the way the back button does, with a blank context.
    /// </summary>
    public void EndModal() => HideByBackButton(default);
}

public sealed class UILimitedEventRankingList : UIItemGrid
{
    public void Setup(int limitedEventId) =>
        CreateItems([.. Enumerable.Reverse(EventSchedules.RewardsOf(limitedEventId))]);
}

public sealed class UILimitedEventRankingListItem : UIItemRenderer
{
    [Authored] Label receiveNeedCost;

    public override void SetData(int index, object? data) =>
        receiveNeedCost.Text = Wording.Of(EventMsg.WonWithPoints, ((UILimitedEventRewardData)data!).NeedPoint);
}
