namespace Vantrel.Tests;

public sealed partial class JourneyTests
{
    const string Alone = "助っ人なしで行く", Minato = "ミナト　ランク12";
    const int MostTries = 6, LongestBattle = 15 * 60 * 60;

    static readonly string[] moves = ["actions/special", "skill0", "attack", "skill1", "attack", "skill2", "attack"];

    static QuestMst QuestOf(string name)
    {
        var quests = MasterUtil.GetQuestMstAccessor();
        return quests.First(row => row.NAMEValue(quests) == name);
    }

    static BattleManager? Battle =>
        BattleManager.InstanceOrNull is { Exists: true, initializedAll: true } battle ? battle : null;

    static bool IsCleared(string quest) =>
        Store.UserQuestInfoList.GetValueOrDefault(QuestOf(quest).QUEST_ID).ClearCnt > 0;

    /// <summary>After a defeat the party practises, eats what that has brought, and tries again.</summary>
    void Clear(string quest, string practice)
    {
        Play(quest);
        for (var tries = 1; !IsCleared(quest); tries++)
        {
            Assert.True(tries < MostTries, $"{quest} is too hard.");
            Play(practice);
            foreach (var unit in (string[])[Gou, Hina, Ren]) Feed(unit);
            GoHome();
            Play(quest);
        }
    }

    /// <summary>From home and back.</summary>
    void Play(string quest)
    {
        TouchOnMap($"dungeon{QuestOf(quest).DUNGEON_ID}");
        Go(quest);
        // The first helper becomes a friend.
        SetOut(IsCleared(Delivery) ? Alone : Minato);
        GoHome();
    }

    /// <summary>From the list of helpers to the end of the result.</summary>
    static void SetOut(string helper)
    {
        // A story that was read before asks whether it shall be skipped.
        Attend(() => play.CanTap(helper), "OK");
        Go(helper, "出発！");
        Fight();
        Attend(static () => IsIn(SceneTypes.AreaMap) || IsIn(SceneTypes.Home), "OK", "はい", "つぎへ", "もどる");
    }

    /// <summary>The coming battle to its end, by hand wherever the party doesn't fight by itself.</summary>
    /// <returns>Everybody's HP in its last step.</returns>
    static int[] Fight()
    {
        for (var left = MostGlances; Battle == null; play.Step(FramesAGlance))
        {
            if (left-- == 0) throw new PlayException($"No battle begins: {Aim.Texts}");
            Heed();
        }
        int[] hp = [];
        for (var frame = 0; Battle is { Exists: true } battle && !IsInResult(); frame++, Step())
        {
            if (frame == LongestBattle) throw new PlayException($"The battle doesn't end: {Aim.Texts}");
            if (battle.IsNowState(BattleManager.StateType.Main))
                hp = [.. battle.PartyList.SelectMany(party => party.UnitList).Select(unit => unit.Status.GetHp())];
            if (frame % FramesAGlance == 0 && !Heed()) Command(battle, frame / FramesAGlance);
        }
        Assert.NotEmpty(hp);
        return hp;

        static bool IsInResult() => IsIn(SceneTypes.BattleResult) || IsIn(SceneTypes.ArenaResult);
    }

    static void Command(BattleManager battle, int turn)
    {
        if (battle.IsPlayback) TapAny("アリーナへ");
        else if (!battle.IsNowState(BattleManager.StateType.Main))
        {
            if (!TapAny("あきらめる")) TapTheMiddle();
        }
        else if (!battle.Steering.IsAutoBattle(false)) TapAny("auto", moves[turn % moves.Length]);
    }
}
