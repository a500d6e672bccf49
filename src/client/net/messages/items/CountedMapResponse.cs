namespace Tessary.Connect;

/// <summary>A map of belongings; the analytics hear how many different ones there are.</summary>
public abstract class CountedMapResponse<TTable, TRow>(AdSdk.UserProfileList count) : MapResponse<TTable, TRow>
    where TTable : RecordTable<TTable, TRow>, new()
    where TRow : new()
{
    public sealed override void Receive()
    {
        var before = Target.Count;
        base.Receive();
        ReportChange(count, before, Target.Count);
    }
}
