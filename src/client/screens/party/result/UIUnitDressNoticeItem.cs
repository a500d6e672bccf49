namespace Tessary.UI.Unit;

/// <summary>A message about an outfit, with its portrait. It waits for the portrait before it comes in.</summary>
public sealed class UIUnitDressNoticeItem : UINotificationMessageItem
{
    const uint ArrivalSe = 100440;

    [Authored] Image iconImage;

    public void Setup(int unitDressId, string message)
    {
        IsReady = false;
        text.Text = message;
        Sequence?.Pause();
        var character = MasterUtil.GetCharacterMst(UnitUtil.GetCharacterId(unitDressId, 0));
        var show = iconImage.Expect();
        UIPageManager.Instance.LoadIcon(IconCollectionType.unit, character.SERIAL_NUM, character.LIST_ICON_AB_ID,
            this.Expect((id, sprite, material, pivot) =>
            {
                show(id, sprite, material, pivot);
                IsReady = true;
                Sequence?.Resume();
                GameSound.PlaySe(ArrivalSe);
            }));
    }

    /// <summary>The text comes with <see cref="Setup"/>.</summary>
    public override void SetMessage(string message1, string message2, Sequence sequence) => Sequence = sequence;
}
