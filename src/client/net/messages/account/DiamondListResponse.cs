/*
 * Stores a list as its base class does, then reports the subclass's Total and the overall TotalDia
 * where they changed.
 */
namespace Tessary.Connect;

/// <summary>Where premium currency comes from; the analytics hear of changed amounts.</summary>
public abstract class DiamondListResponse<TTable, TRow>(AdSdk.UserProfileList amount) : ListResponse<TTable, TRow>
    where TTable : RecordTable<TTable, TRow>, new()
    where TRow : new()
{
    protected static UserDia UserDia => DataManager.Instance.UserDia;

    protected abstract int Total { get; }

    public sealed override void Receive()
    {
        // Both totals must be read before base.Receive rewrites the list; a rise from 50 to 80
        // reports 80, not 30.
        var before = Total;
        var allBefore = UserDia.TotalDia;
        base.Receive();
        ReportChange(amount, before, Total);
        ReportChange(AdSdk.UserProfileList.UserCrystalNum, allBefore, UserDia.TotalDia);
    }
}
