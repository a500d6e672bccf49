/*
 * Shows each resistance by one of three sprites, or hides its image where SpriteOf gives −1.
 * Images and values match by position, in the order of ShownBadStatuses.Of, and a missing value
 * counts as 0.
 */
namespace Tessary.UI.Unit;

/// <summary>Resistances to bad statuses as marks.</summary>
public class UIStatResistImage : UIBase
{
    [Authored("from poison to paralysis; their sprites: weak, resistant, immune")] ChangeSpriteImage[] images = [];

    /// <summary>True when there is any.</summary>
    public bool Setup(int[] resistValues)
    {
        var isAny = false;
        for (var i = 0; i < images.Length; i++)
        {
            var sprite = SpriteOf(i < resistValues.Length ? resistValues[i] : 0);
            images[i].Owner.Active = sprite >= 0;
            if (sprite >= 0) images[i].SetImageSprite(sprite);
            isAny |= sprite >= 0;
        }
        return isAny;
    }

    public bool Setup(UnitResistStatus res) => Setup(ShownBadStatuses.Of(res));

    /// <summary>
    /// True also shows images that Setup has hidden, with the sprite they last had.
    /// </summary>
    public void ShowValues(bool show)
    {
        foreach (var image in images) image.Owner.Active = show;
    }

    /// <summary>
    /// 120 gives 2, 50 gives 1, −50 gives 0, and 0 gives −1.
    /// </summary>
    static int SpriteOf(int value) => value switch
    {
        >= ShownBadStatuses.Immune => 2,
        >= ShownBadStatuses.Resistant => 1,
        <= ShownBadStatuses.Weak => 0,
        _ => -1,
    };
}
