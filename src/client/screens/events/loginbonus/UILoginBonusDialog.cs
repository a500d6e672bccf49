/*
 * Shows the days of a log-in bonus, either in a scrolling grid or in centred rows, as the data's
 * UiType says. There are two ways in: Setup serves a presentation that ends with Hide, and
 * EnterModal opens an ordinary window that reports its end through OnHide. Both call SetUI, which
 * fills one layout and empties the other. A presentation can take the button away with
 * OnEventStart, climb to a day with ScrollTo, fetch that day's item with GetTargetItem and bring
 * the button back with OnEventEnd.
 */
namespace Tessary.UI.LoginBonus;

/// <summary>The card of a log-in bonus: its banner, its period and its days.</summary>
public sealed class UILoginBonusDialog : UICommonWindow
{
    public enum LoginBonusPattern { Scroll = 1, Center = 2 }

    [Authored] UIResourceImage bannerImage;
    [Authored] Label dateTime;
    [Authored("the scrolling layout")] UILoginBonusList loginBonusList;
    [Authored("the centred layout")] UIRect campaignContent;
    [Authored("in the centred layout")] UILoginBonusItem LoginBonusListItemTemplate;
    [Authored("only a window has one")] SceneObject backDrop;

    Copies<UILoginBonusItem>? loginBonusItemList;
    Action? onCloseCallback;

    /// <summary>For a presentation, which moves the card itself. The last day isn't stamped yet.</summary>
    public void Setup(UILoginBonusData data, Action onCloseCallback)
    {
        Owner.Active = true;
        backDrop.Active = false;
        this.onCloseCallback = onCloseCallback;
        // The button only calls back here and closes nothing, so whoever runs the presentation has
        // to call Hide.
        closeButton!.SetClickCallback(onCloseCallback);
        // Done by hand, since StartModal isn't used on this path. Hide undoes it, so the two
        // belong together.
        CommonUIManager.Instance.WindowManager.Register(this);
        SetUI(data, data.LastIndex);
        // Starts at the bottom, where the climb of ScrollTo begins.
        loginBonusList.UpdateNormalizedPosition(0);
    }

    /// <summary>As a window, to look at.</summary>
    public void EnterModal(UILoginBonusData data, Action? onCloseCallback)
    {
        this.onCloseCallback = onCloseCallback;
        StartModal(null, LayerTypes.Custom, true);
        SetUI(data, 0);
    }

    public void OnEventStart() => SetButtonEnabled(false);

    public void OnEventEnd() => SetButtonEnabled(true);

    /// <summary>
    /// Ends at once for the centred layout, which has nothing to scroll.
    /// </summary>
    public IEnumerator ScrollTo(int day)
    {
        if (loginBonusList.Owner.Active) yield return loginBonusList.SetTargetPositionScrollVer(day);
    }

    /// <summary>
    /// One search covers both layouts, because SetUI gave no days to the one not in use. Null when
    /// no item has the index.
    /// </summary>
    public UILoginBonusItem? GetTargetItem(int targetIndex) =>
        loginBonusList.GetItemRenderersEnumerator().Cast<UILoginBonusItem>().Concat(loginBonusItemList?.InUse ?? [])
            .LastOrDefault(item => item.ItemData.Index == targetIndex);

    /// <summary>After a presentation.</summary>
    public void Hide()
    {
        CommonUIManager.Instance.WindowManager.Unregister(this);
        bannerImage.Release();
        Owner.Active = false;
    }

    /// <summary>In a presentation it does what the button does, once that is there.</summary>
    public override void OnBackKey()
    {
        if (initialized) base.OnBackKey();
        else if (closeButton!.Owner.Active) onCloseCallback?.Invoke();
    }

    public static string GetDurationTime(DateTime start, DateTime end) =>
        Wording.Of(EventMsg.Period, Wording.Date(EventMsg.DateFormat, start), Wording.Date(EventMsg.DateFormat, end));

    protected override void OnHide()
    {
        base.OnHide();
        onCloseCallback?.Invoke();
    }

    /// <summary>
    /// Without the button, the back key has no effect in a presentation either, as OnBackKey checks
    /// for it.
    /// </summary>
    void SetButtonEnabled(bool enabled)
    {
        closeButton!.Owner.Active = enabled;
        loginBonusList.SetScrollContentRaycast(enabled);
    }

    /// <param name="dayToStamp">0 for none.</param>
    void SetUI(UILoginBonusData data, int dayToStamp)
    {
        // A value that is neither pattern hides both layouts.
        var curPattern = (LoginBonusPattern)data.UiType;
        var days = data.Items ?? [];
        dateTime.Text = GetDurationTime(data.StartTime, data.EndTime);
        bannerImage.Setup(data.BannerPath, ResourceUtil.CacheType.LoginBonus, true, null, null);
        loginBonusList.Owner.Active = curPattern == LoginBonusPattern.Scroll;
        // The hidden layout gets an empty list, which clears the days of an earlier card.
        loginBonusList.Setup(loginBonusList.Owner.Active ? days : [], dayToStamp);
        campaignContent.Owner.Active = curPattern == LoginBonusPattern.Center;
        SetFixedCenterPositionItems(campaignContent.Owner.Active ? days : [], data.LineFeedValue, dayToStamp);
    }

    /// <summary>Each row is centred on its own.</summary>
    void SetFixedCenterPositionItems(UILoginBonusItemData[] items, int horzMaxNum, int dayToStamp)
    {
        (loginBonusItemList ??= new(LoginBonusListItemTemplate)).ReturnAll();
        // Chunk throws on a size of 0, hence at least 1. Ten days at 4 to a row make rows of 4, 4
        // and 2.
        var rows = items.Chunk(Math.Max(horzMaxNum, 1)).ToArray();
        var size = LoginBonusListItemTemplate.Owner.Rect.Size;
        foreach (var (y, row) in rows.Index())
            foreach (var (x, day) in row.Index())
            {
                // Offsets are counted in item sizes from the middle. In a row of 4, x runs from
                // -1.5 to 1.5; in a last row of 2, from -0.5 to 0.5. With three rows, y is 1, 0
                // and -1, so the first is on top.
                var item = loginBonusItemList.Take();
                item.Owner.Rect.AnchoredPosition =
                    new Vector2(x - GetMedian(row.Length), GetMedian(rows.Length) - y) * size;
                item.Setup(day, dayToStamp);
            }
    }

    /// <summary>
    /// The middle of the indexes 0 to max - 1: 1.5 for 4, and 1 for 3.
    /// </summary>
    static float GetMedian(int max) => (max - 1) / 2f;
}

/// <summary>Days that scroll. Half of their rows must be in sight.</summary>
public sealed class UILoginBonusList : UIItemGrid
{
    /// <summary>Of the whole way, each second.</summary>
    const float ScrollSpeed = 1.2f;

    [Authored("keeps fingers off")] SceneObject blocker;

    public void Setup(UILoginBonusItemData[] items, int dayToStamp)
    {
        Init();
        CreateItems(items, (renderer, _, data) =>
        {
            renderer.Activate(true);
            ((UILoginBonusItem)renderer).Setup((UILoginBonusItemData)data!, dayToStamp);
        });
        LayoutItems();
    }

    public void SetScrollContentRaycast(bool enabled) => blocker.Active = !enabled;

    /// <param name="position">1 is the top.</param>
    public void UpdateNormalizedPosition(float position) => ScrollRect.VerticalPosition = position;

    /// <summary>From the bottom up to a day, counted from 1.</summary>
    public IEnumerator SetTargetPositionScrollVer(int target)
    {
        // Days that fit into view need no scrolling.
        if (ScrollRect.Owner.Rect.Height > ScrollRect.Content!.Height) yield break;
        // Rounds up, so a last row that is only partly filled counts: 10 days in 4 columns are 3
        // rows.
        var rows = (NumItems + MaxColumns - 1) / MaxColumns;
        // Each row below the first lowers the target by 2 / rows. With 30 days in 5 columns, so 6
        // rows, day 12 is in row 2 from 0 and gives 1 - 2/6 * 2 = 1/3. Day 16, in row 3, gives 0,
        // and from there on the loop doesn't run and the list stays where it is.
        var targetPos = 1 - 2f / rows * (Math.Max(target - 1, 0) / MaxColumns);
        for (var position = 0f; position < targetPos;)
        {
            // The cap makes the last step land on the target exactly, whatever the frame time, and
            // so ends the loop.
            position = Math.Min(position + ScrollSpeed * Time.Delta, targetPos);
            UpdateNormalizedPosition(position);
            yield return null;
        }
    }
}
