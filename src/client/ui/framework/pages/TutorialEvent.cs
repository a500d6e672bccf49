namespace Tessary.Tutorial;

/// <summary>What the tutorial tells the page on top.</summary>
public enum TutorialEvent
{
    InputLock = 0,
    InputUnlock = 1,
    Register = 2,
}
