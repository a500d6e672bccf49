namespace Tessary.Battle;

/// <summary>The lessons within a battle, which stands still meanwhile.</summary>
public sealed partial class BattleManager
{
    public enum TutorialPlace { BattleStarted = 1, BreakStarted = 2 }

    /// <summary>Steps between the end of a lesson and the fight.</summary>
    const int TutorialRest = 30;

    /// <summary>The places whose lesson this battle has yet to give.</summary>
    readonly HashSet<TutorialPlace> owedTutorials = [];

    bool isActiveTutorial;
    int tutorialRest;

    static int TutorialOf(TutorialPlace place) => place == TutorialPlace.BattleStarted ? 1010 : 1020;

    void CheckTutorial()
    {
        if (IsArena || !QuestPhaseDirector.IsTutorialQuest) return;
        foreach (var place in Enum.GetValues<TutorialPlace>())
            if (AppManager.Tutorials.IsTutorialActive(TutorialOf(place))) owedTutorials.Add(place);
    }

    /// <summary>Gives the lesson of the place, if it is owed.</summary>
    void EnterTutorial(TutorialPlace place, float delay)
    {
        if (!owedTutorials.Remove(place)) return;
        (isActiveTutorial, tutorialRest) = (true, 0);
        TimeStops.Begin(TimeStopCause.Tutorial);
        Hud.ResetAttackButton();
        AppManager.Tutorials.ShowTutorialDialog(TutorialOf(place), delay, _ => tutorialRest = TutorialRest, true, true);
    }

    void UpdateTutorial()
    {
        if (tutorialRest > 0 && --tutorialRest == 0)
        {
            isActiveTutorial = false;
            TimeStops.End(TimeStopCause.Tutorial);
        }
        Hud.UpdateMinimum();
    }
}
