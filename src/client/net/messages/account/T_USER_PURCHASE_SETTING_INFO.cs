/*
 * Maps the purchase limits and amounts of a user by platform and ties them to the list in
 * DataManager. The birth month is held as one number, year times 100 plus month, with its own
 * reader and writer.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("7KNrvu8K")]
public sealed class T_USER_PURCHASE_SETTING_INFO()
    : RecordTable<T_USER_PURCHASE_SETTING_INFO, UserPurchaseSettingInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_PLATFORM, (ref r) => ref r.Platform),
    Column(P_PURCHASE_AGE_LIMIT_ID, (ref r) => ref r.PurchaseAgeLimitId),
    Column(P_BIRTH_YM_SETTING, (ref r) => ref r.BirthSettingYm, ReadMonth, month => $"{month:D6}"),
    Column(P_MONTH_AMOUNT, (ref r) => ref r.MonthAmount),
    Column(P_TOTAL_AMOUNT, (ref r) => ref r.TotalAmount))
{
    /// <summary>Four digits of the year, then the month; what is no number counts as 0.</summary>
    static int ReadMonth(string cell)
    {
        // Keeps the slices below within a cell shorter than four characters; its month part is
        // then empty.
        var yearLength = Math.Min(cell.Length, 4);
        _ = int.TryParse(cell.AsSpan(0, yearLength), CultureInfo.InvariantCulture, out var year);
        _ = int.TryParse(cell.AsSpan(yearLength), CultureInfo.InvariantCulture, out var month);
        // "202403" gives 2024 * 100 + 3 = 202403, while "2024" has no month and gives 202400. The
        // writer pads to six digits, so 0 goes out as "000000".
        return year * 100 + month;
    }
}

public sealed class UserPurchaseSettingInfoResponse
    : ListResponse<T_USER_PURCHASE_SETTING_INFO, UserPurchaseSettingInfo>
{
    protected override List<UserPurchaseSettingInfo> Target => DataManager.Instance.UserPurchaseSettingInfoList;
}
