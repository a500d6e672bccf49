using Tessary.Constants.Game;

namespace Tessary.Tutorial;

/// <summary>The lessons that the game gives its players.</summary>
public interface ITutorials
{
    bool IsRunningTutorial { get; }

    /// <summary>Begins the first lessons, unless the player has had them.</summary>
    void StartHomeTutorial();

    /// <summary>A feature has opened. True when a lesson will tell of it.</summary>
    bool TryRegisterReleaseFunction(FuncitonList type);

    /// <summary>The player has yet to have this lesson.</summary>
    bool IsTutorialActive(int tutorID) => false;

    /// <summary>Gives a lesson in the middle of a battle, whose sounds pause meanwhile.</summary>
    void ShowTutorialDialog(int tutorID, float delay, Action closed) => closed();
}
