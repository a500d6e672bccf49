/*
 * Adds up diamonds from two lists: bought ones come from the pay list, earned and granted ones
 * from the free list. The instance methods hand their list to the static sums, and nothing is
 * cached, so a changed list shows at the next read.
 */
namespace Tessary.Data;

/// <summary>The premium currency that the player holds: bought, earned and granted.</summary>
public class UserDia
{
    /// <summary>
    /// Stands apart from the lists: the totals below do not read it.
    /// </summary>
    public UserDiamondInfo UserDiamondInfo;
    public List<UserDiamondPayInfo> UserDiamondPayInfoList = [];
    public List<UserDiamondFreeInfo> UserDiamondFreeInfoList = [];

    public int TotalDia => GetTotalPayDiamond() + GetTotalFreeDiamond() + GetTotalGiveDiamond();

    public int GetTotalPayDiamond() => CalcTotalPayDiamond(UserDiamondPayInfoList);

    public int GetTotalFreeDiamond() => CalcTotalFreeDiamond(UserDiamondFreeInfoList);

    public int GetTotalGiveDiamond() => CalcTotalGiveDiamond(UserDiamondFreeInfoList);

    /// <summary>
    /// PayTypePriority and undefined values fall through to the full total: 100 bought, 50 earned
    /// and 20 granted give 170.
    /// </summary>
    public int GetByPayType(PayType type) => type switch
    {
        PayType.PayTypeFree => GetTotalFreeDiamond(),
        PayType.PayTypePay => GetTotalPayDiamond(),
        PayType.PayTypeGive => GetTotalGiveDiamond(),
        _ => TotalDia,
    };

    /// <summary>
    /// A null list counts as 0, like an empty one.
    /// </summary>
    public static int CalcTotalPayDiamond(List<UserDiamondPayInfo>? list) => list?.Sum(info => info.Pay) ?? 0;

    public static int CalcTotalFreeDiamond(List<UserDiamondFreeInfo>? list) => list?.Sum(info => info.Free) ?? 0;

    public static int CalcTotalGiveDiamond(List<UserDiamondFreeInfo>? list) => list?.Sum(info => info.Give) ?? 0;
}

public struct UserDiamondInfo
{
    public int Platform;
    /// <summary>Bought.</summary>
    public int Pay;
    /// <summary>Earned.</summary>
    public int Free;
    /// <summary>Granted.</summary>
    public int Give;

    public readonly int TotalValue => Pay + Free + Give;
}
