namespace Tessary.UI;

public partial class UIQuestSelectPage
{
    /// <summary>What a list of quests was asked for.</summary>
    public enum ButtonTypes
    {
        Back = 0,
        /// <summary>A battle.</summary>
        List = 1,
        /// <summary>A story.</summary>
        Adv = 2,
        Detail = 3,
    }

    /// <param name="advId">Stories; null for none.</param>
    /// <param name="npcId">Non-player characters that may support the quest; null for none.</param>
    public delegate void SelectedCallback(ButtonTypes type, int questId, int[]? advId, int category, int[]? npcId);
}
