/*
 * Ties a copied row to one option of its DropDown: Show must run before the first click, which
 * hands the stored index to Choose.
 */
namespace Vantrel.UI;

sealed class DropDownRow : Component, IPointerClick
{
    DropDown list = null!;
    int index;

    public void Show(DropDown owner, int option)
    {
        list = owner;
        index = option;
        if (Owner.GetBelow<TextGraphic>(includeInactive: true) is { } text) text.Text = owner.Options[option];
        Owner.Active = true;
    }

    public void OnPointerClick(PointerEvent e) => list.Choose(index);
}
