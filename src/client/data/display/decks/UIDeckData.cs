namespace Tessary.UI.Data;

public partial class UIDeckData
{
    public enum DeckType
    {
        Quest = 1,
        ArenaAttack = 2,
        ArenaDefence = 3,
    }
}
