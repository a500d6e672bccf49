/*
 * Checks what BattleResume decides about a battle that was saved on the device. The store
 * describes the quest or arena battle that the user has begun, and Kept stands in for the device
 * with one prepared save and load result. CheckQuestToResume compares the two and returns a
 * result, which the tests check together with what was discarded.
 */
using System.Reflection;
using Tessary.Battle.Log;
using Tessary.Scene;
using static Tessary.Battle.Log.BattleSave;

namespace Vantrel.Tests;

public sealed class BattleResumeTests : RulesTest
{
    const int Quest = 12, Stamp = 77;

    /// <summary>
    /// The proxy type derives from Kept and implements IBattles, so the same object can be cast
    /// back to Kept to prepare it.
    /// </summary>
    readonly IBattles battles = DispatchProxy.Create<IBattles, Kept>();

    Kept Device => (Kept)battles;

    /// <summary>
    /// The save must carry the quest's id and start time, and a status that is not an arena one. A
    /// mismatch or a missing save gives MagicError, a read error is passed on, and whatever is not
    /// Ok also discards the save.
    /// </summary>
    [Theory]
    [InlineData(Result.Ok, Status.QuestNext, Quest, Stamp, Result.Ok)]
    [InlineData(Result.Ok, Status.None, Quest, Stamp, Result.Ok)]
    [InlineData(Result.Ok, Status.ArenaStart, Quest, Stamp, Result.MagicError)]
    [InlineData(Result.Ok, Status.QuestNext, Quest + 1, Stamp, Result.MagicError)]
    [InlineData(Result.Ok, Status.QuestNext, Quest, Stamp + 1, Result.MagicError)]
    [InlineData(Result.None, Status.None, 0, 0, Result.MagicError)]
    [InlineData(Result.DataError, Status.None, 0, 0, Result.DataError)]
    public void AQuestGoesOnOnlyWithItsOwnSave(Result read, Status status, int questId, int stamp, Result expected)
    {
        Tables.Load();
        Store.QuestResumeInfo = new() { QuestId = Quest };
        Store.UserQuestStartInfo.QuestStartTime = Stamp;
        Device.Loaded = read;
        Device.Save = new SavedBattle(status, questId, stamp, default);
        Assert.Equal(expected, new BattleResume(battles).CheckQuestToResume());
        Assert.Equal(expected != Result.Ok, Device.IsDiscarded);
        if (expected == Result.Ok) Assert.Equal(Quest, QuestRequest.QuestID);
    }

    /// <summary>
    /// A win counts up to 9 minutes after the save and has timed out at 9.1; a loss is accepted
    /// even after 99. Another start time or a quest's status settles nothing.
    /// </summary>
    [Theory]
    [InlineData(Status.ArenaStart, Stamp, 0, Result.ArenaTaskKilled)]
    [InlineData(Status.ArenaWin, Stamp, 9, Result.ArenaRequireWin)]
    [InlineData(Status.ArenaWin, Stamp, 9.1, Result.ArenaTimeout)]
    [InlineData(Status.ArenaWin, Stamp + 1, 9, Result.None)]
    [InlineData(Status.ArenaLose, Stamp, 99, Result.ArenaRequireLose)]
    [InlineData(Status.QuestNext, Stamp, 0, Result.None)]
    public void AnArenaBattleIsSettled(Status status, int stamp, double minutes, Result expected)
    {
        // A quest in another state is none to resume.
        Store.QuestResumeInfo = new() { QuestId = Quest, QuestState = 1 };
        Device.Loaded = Result.Ok;
        Device.Save = new SavedBattle(status, 0, stamp, Platform.Clock.UtcNow.AddMinutes(-minutes));
        Store.UserQuestStartInfo.QuestStartTime = Stamp;
        // With no arena battle open the save is ignored; setting arena_battle_state to 1 makes the
        // same call settle it.
        Assert.Equal(Result.None, new BattleResume(battles).CheckQuestToResume());
        Store.UserArenaInfo.arena_battle_state = 1;
        Assert.Equal(expected, new BattleResume(battles).CheckQuestToResume());
    }

    /// <summary>Has kept one battle, and does nothing else.</summary>
    public class Kept : DispatchProxy
    {
        public Result Loaded { get; set; }
        public SavedBattle Save { get; set; }
        public bool IsDiscarded { get; private set; }

        protected override object? Invoke(MethodInfo? method, object?[]? arguments)
        {
            // Accumulates over calls, so a later call of another method does not erase a discard.
            IsDiscarded |= method!.Name == nameof(IBattles.DiscardSave);
            if (method.Name != nameof(IBattles.LoadSave)) return null;
            // The proxy copies this element back to the caller's out argument.
            arguments![0] = Save;
            return Loaded;
        }
    }
}
