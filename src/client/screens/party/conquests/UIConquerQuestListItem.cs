/*
 * Draws one conquest of a list and sends its clicks to the callbacks in ConquestCalls, so that the
 * owner of the list decides what happens. RowsOf connects the two: for a row it sets calls and
 * IsQuestList, then runs Show, which draws what depends on the data and ends in ShowTime. OnUpdate
 * repeats ShowTime while a unit is out, so the countdown and the button's wording move on without
 * new data.
 */
using Tessary.UI.Unit;

namespace Tessary.UI;

/// <summary>What the entries of conquests ask for, wherever they are listed.</summary>
/// <param name="IconClick">To choose a unit, or to collect the reward.</param>
public sealed record ConquestCalls(Action<UIConquerQuestListItem> IconClick,
    Action<UIConquerQuestListItem> TimeSetClick,
    Action<UIConquerQuestListItem> ReleaseClick);

static class ConquestMsg
{
    public const int Title = 39190050, Idle = 30800504, TimeLeft = 39190055, Back = 39190056, Minutes = 39190058;
    public const int Open = 39190052, ChangeTime = 39190053, Collect = 39190054, Choose = 39190062;
    public const int Price = 39190063;
    public const int OpenTitle = 30800515, OpenQuestion = 30800516, Diamonds = 30800517;
    public const int Received = 32100403;
}

/// <summary>A conquest: closed, waiting for a unit, running, or over with its reward waiting.</summary>
public sealed class UIConquerQuestListItem : UIItemRenderer
{
    [Authored] Label nameText, descriptionText, statusText, countText;
    [Authored] UIProxyButton iconButton, button, rewardButton;
    [Authored] Image unitImage;
    [Authored] SceneObject lockImage, emptyImage;
    [Authored] UIUnitSoulSimpleIcon rewardIcon;
    [Authored] UISliceBar progressBar;

    ConquestCalls calls;
    /// <summary>
    /// The clock's value at the last ShowTime. OnUpdate compares against it, to redraw when the
    /// clock has moved on and not in every frame.
    /// </summary>
    long shownSecond;

    public UIConquerQuestData ConquerQuestData { get; private set; }
    public bool IsQuestList { get; private set; }

    /// <param name="isQuestList">It stands on a dungeon's page, not in the window with all of them.</param>
    public static Rows<UIConquerQuestListItem, UIConquerQuestData> RowsOf(
        UIItemGrid list, ConquestCalls calls, bool isQuestList) =>
        new(list, (row, data) =>
        {
            row.calls = calls;
            row.IsQuestList = isQuestList;
            row.Show(data);
        });

    void Show(UIConquerQuestData data)
    {
        ConquerQuestData = data;
        Owner.Name = $"conquest{data.ConquerQuestId}";
        nameText.Text = data.Name ?? "";
        descriptionText.Text = data.Description ?? "";
        lockImage.Active = !data.IsRelease;
        emptyImage.Active = data.IsRelease && !data.IsOut;
        unitImage.Owner.Active = rewardIcon.Owner.Active = progressBar.Transform.Parent!.Owner.Active = data.IsOut;
        countText.ShowText(data.IsOut ? $"×{data.Reward.Quantity}" : null);
        if (data.IsOut)
        {
            unitImage.ShowPortrait(data.UnitDressId);
            rewardIcon.Setup(data.Reward.ItemId);
            rewardButton.SetClickCallback(
                () => UIItemDetailDialog.Show(CmnItemType.CmnItemTypeItemUnitSoul, data.Reward.ItemId));
        }
        iconButton.SetClickCallback(() => (data.IsRelease ? calls.IconClick : calls.ReleaseClick)(this));
        // The state is tested at the click, not when the row was drawn: a run that has ended since
        // then goes to IconClick, which collects, instead of TimeSetClick. Keep the cases in step
        // with the button texts in ShowTime.
        button.SetClickCallback(
            () => (!data.IsRelease ? calls.ReleaseClick : IsRunning ? calls.TimeSetClick : calls.IconClick)(this));
        ShowTime();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // The pattern also fails on null, which covers frames before the first Show.
        if (ConquerQuestData is { IsOut: true } && shownSecond != AppManager.Instance.TimeManager.GetNowTime())
            ShowTime();
    }

    bool IsRunning => ConquerQuestData is { IsOut: true, IsOver: false };

    void ShowTime()
    {
        var data = ConquerQuestData;
        var clock = AppManager.Instance.TimeManager;
        var left = data.ConquerCleartime - clock.GetNowJST();
        shownSecond = clock.GetNowTime();
        // Closed is tested first, then running; what remains is over or idle, told apart by IsOut.
        // Minutes aren't folded into hours: 75 minutes and 8 seconds left read 75:08.
        statusText.Text = !data.IsRelease ? Wording.Of(ConquestMsg.Price, data.ReleaseCostInfo.CostCount) : IsRunning
            ? Wording.Of(ConquestMsg.TimeLeft, $"{(int)left.TotalMinutes}:{left.Seconds:D2}")
            : Wording.Of(data.IsOut ? ConquestMsg.Back : ConquestMsg.Idle);
        button.SetText(Wording.Of(!data.IsRelease ? ConquestMsg.Open
            : IsRunning ? ConquestMsg.ChangeTime : data.IsOut ? ConquestMsg.Collect : ConquestMsg.Choose));
        // The share already done: with 15 of 60 minutes left it is 0.75. Max keeps the divisor at
        // 1 or more, even if no time is found to be needed.
        progressBar.fillAmount =
            1 - (float)left.TotalMinutes / Math.Max(MasterUtil.GetConquerTimeMst(data.ConquerTimeId).NEED_TIME, 1);
    }
}
