using Tessary.Constants.Game;
using Vantrel;
using Vantrel.UI;

namespace Tessary.UI.Shop;

/// <summary>Lets the player look at an item that is on offer or was just won.</summary>
static class ItemDetails
{
    public static void Open(SceneObject? template, CmnItemType type, int id, Image picture, Action? closed = null)
    {
        // OPEN(belongings): UIItemDetailDialog, read-only and without description tabs
        closed?.Invoke();
    }
}
