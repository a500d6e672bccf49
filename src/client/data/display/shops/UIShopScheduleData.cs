/*
 * Holds an event's schedule with its products, and tells from those products whether anything in
 * it is new.
 */
namespace Tessary.UI.Data;

/// <summary>The exchange shop of an event.</summary>
public class UIShopScheduleData : UIData
{
    public int sheduleID;
    public DateTime closeDate;
    public string bannerPath;
    public bool isEndEvent;
    public List<UIShopExchangeData>? dataList;

    public long CloseUnixTime { get; private set; }

    /// <summary>
    /// Keeps the Unix time and the date in step; setting closeDate directly would leave
    /// CloseUnixTime as it was.
    /// </summary>
    public void SetCloseDate(long closeUnixTime)
    {
        CloseUnixTime = closeUnixTime;
        closeDate = UIConst.ConvertDateTime(closeUnixTime);
    }

    /// <summary>
    /// A missing list counts as nothing new.
    /// </summary>
    public bool IsNew() => dataList?.Exists(static product => product.isNew) ?? false;
}
