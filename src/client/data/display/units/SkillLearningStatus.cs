namespace Tessary.UI.Data;

/// <summary>How far a unit is with a skill of an ark.</summary>
public enum SkillLearningStatus
{
    NotOpened = 0,
    NotLearning = 1,
    Learning = 2,
    Mastered = 3,
}
