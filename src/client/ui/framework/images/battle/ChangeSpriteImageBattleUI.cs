/*
 * Gives a BattleUIImage its new sprite, then calls RequireUpdate, because the sprite's setter
 * marks nothing for redrawing.
 */
namespace Tessary.UI;

public class ChangeSpriteImageBattleUI : SpriteChanger<BattleUIImage>
{
    protected override void Show(BattleUIImage target, Sprite? sprite)
    {
        target.sprite = sprite;
        if (isNativeSize) target.SetNativeSize();
        target.RequireUpdate();
    }
}
