/*
 * Keeps one balloon per bad status in a row and plays its clips. AddBadStatusIcon looks a balloon
 * up by its identity, copies the template when there is none, and gives it to AddIcon of the base
 * row, which places and shows it. SetStatus must come before that, because it sets loaded, without
 * which the balloon would not appear.
 */
namespace Tessary.Battle.UI;

/// <summary>Bad statuses as balloons over a unit's head. It makes its icons itself.</summary>
public class BtlBaloonIconRotator : BtlIconRotator
{
    public void AddBadStatusIcon(BadStatusType type)
    {
        var found = FindIcon(IdentifierOf(type));
        if (found == null && iconTemplate != null)
        {
            var made = iconTemplate.Copy(iconGroup).Get<BtlBadStatusIcon>()!;
            made.ids = IdentifierOf(type);
            made.SetStatus(type);
            found = made;
        }
        if (found != null) AddIcon(found);
    }

    public void RemoveBadStatusIcon(BadStatusType type) => RemoveIcon(IdentifierOf(type), false);

    /// <summary>
    /// Null keeps the base row from looking for a BattleBuffIcon on the balloon template.
    /// </summary>
    protected override BtlIconBase? CreateIcon(in BtlIconBase.Identifier ids) => null;

    static BtlIconBase.Identifier IdentifierOf(BadStatusType type) =>
        new(BtlIconBase.Category.BadStatus, BtlIconBase.Identifier.BadStatusGroup, (int)type);
}

/// <summary>One balloon. Its clips tell it when they end.</summary>
public class BtlBadStatusIcon : BtlIconBase
{
    const string AddAnimName = "BadStatusAdd", RemoveAnimName = "BadStatusRemove";
    const string ToggleAnimName = "BadStatusIn", DisappearAnimName = "BadStatusOut";

    [Authored("a sprite for each bad status")] ChangeSpriteImage chgImage;

    public BadStatusType statusType { get; private set; }

    public void SetStatus(BadStatusType type)
    {
        SetUse();
        ids = ids with { infoID = (int)type };
        statusType = type;
        loaded = true;
        // A negative index leaves the sprite as it is.
        if (BattleConstants.BadStatusToIndex(type) is >= 0 and var index) chgImage.SetImageSprite(index);
    }

    protected override void OnShow(bool isFirst, bool quick)
    {
        if (!quick && anim != null) anim.Replay(isFirst ? AddAnimName : ToggleAnimName);
    }

    protected override void OnDisappear(bool destroy, bool quick)
    {
        // Without a clip nothing would report the end, so it is reported here at once.
        if (quick || anim == null) OnFinishDisappear();
        else anim.Replay(destroy ? RemoveAnimName : DisappearAnimName);
    }
}
