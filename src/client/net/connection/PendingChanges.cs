/*
 * Turns the unsent edits held by DataManager into calls, at most one for each kind of request. The
 * iterator is lazy: ServerCall.SendChanges queues each call before the next store is asked, so the
 * order of the yields is the order of sending. Each batch travels with its call, which settles it
 * once the server has answered or puts it back when the call is dropped.
 */
namespace Tessary.Connect;

/// <summary>What the player changes on the device first goes ahead of the next request.</summary>
static class PendingChanges
{
    /// <summary>A call for each kind of change that the server doesn't know yet.</summary>
    public static IEnumerable<ServerCall> Take()
    {
        var store = DataManager.Instance;
        if (store.Outfits.Take() is { Changes.Count: > 0 } outfits)
            yield return new(new UnitDressChangeRequest(outfits.Changes), outfits);
        if (store.Skills.Take() is { Changes.Count: > 0 } skills)
            yield return new(new UnitSkillEditRequest(skills.Changes.Select(static change => new SkillEditParam
            {
                unitDressID = change.Key, passiveSkillInfo = change.Value.PassiveIds, magicInfo = change.Value.MagicIds,
            })), skills);
        if (store.Equipment.Take() is { Changes.Count: > 0 } worn)
            yield return new(new UnitEquipRequest(worn.Changes.Select(static change =>
                new EquipEditParam { unitDressId = change.Key, equipInfo = change.Value })), worn);
        if (store.ReportSwitches() is { Entries.Count: > 0 } reached)
            yield return new(new UpdateSwitchInfoRequest(reached.Entries), reached);
        if (store.ReportNotices() is { Entries.Count: > 0 } read)
            yield return new(new NoticeReadUpdateRequest([.. read.Entries.Select(static notice => notice.Id)]), read);
        // Choice and decks share one request, so a change in either one sends it. Both batches go
        // with the call and are settled or put back together.
        var choice = store.Choice.Take();
        var decks = store.Decks.Take();
        if (choice.Changes.Count + decks.Changes.Count > 0)
            yield return new(new DeckEditRequest(store.UserActualInfo,
                [.. decks.Changes.Select(static change => change.Value)]), choice, decks);
    }
}
