namespace Tessary.Battle;

public enum TutorialPlace { BattleStarted = 1, BreakStarted = 2 }

/// <summary>The lessons within a battle, which stands still meanwhile.</summary>
public sealed class BattleLessons(BattleManager battle)
{
    /// <summary>Steps between the end of a lesson and the fight.</summary>
    const int Rest = 30;

    /// <summary>The places whose lesson this battle has yet to give.</summary>
    readonly HashSet<TutorialPlace> owed = [];

    int rest;

    public bool IsActive { get; private set; }

    public void Check()
    {
        if (battle.IsArena || !QuestPhaseDirector.IsTutorialQuest) return;
        foreach (var place in Enum.GetValues<TutorialPlace>())
            if (AppManager.Tutorials.IsTutorialActive(TutorialOf(place))) owed.Add(place);
    }

    /// <summary>Gives the lesson of the place, if it is owed.</summary>
    public void Enter(TutorialPlace place, float delay)
    {
        if (!owed.Remove(place)) return;
        IsActive = true;
        rest = 0;
        battle.TimeStops.Begin(TimeStopCause.Tutorial);
        battle.Hud.ResetAttackButton();
        AppManager.Tutorials.ShowTutorialDialog(TutorialOf(place), delay, _ => rest = Rest, true, true);
    }

    public void Step()
    {
        if (rest > 0 && --rest == 0)
        {
            IsActive = false;
            battle.TimeStops.End(TimeStopCause.Tutorial);
        }
        battle.Hud.UpdateMinimum();
    }

    static int TutorialOf(TutorialPlace place) => place == TutorialPlace.BattleStarted ? 1010 : 1020;
}
