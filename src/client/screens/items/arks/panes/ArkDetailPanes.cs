/*
 * Holds the parts of an ark's detail view that show its level, its caption, its soul amounts and
 * its description. Each is filled by its owner through Setup or a setter and keeps no state but
 * what its widgets show. Names, rarities and texts are looked up in the master rows by arkMstId,
 * while the level and the top-level flag come from the ark or the caller. The description can hold
 * two levels against each other to mark what differs.
 */
namespace Tessary.UI;

public class UIArkDetailLevel : UIBase
{
    [Authored] UIBitmapNumber levelNumber;
    [Authored] Image levelMaxImage;

    public void Setup(UIArkData arkData) => SetArkLevelImage(arkData.lv, arkData.isMaxLv);

    /// <summary>
    /// The top-level mark follows the flag alone; the number isn't checked against any limit here.
    /// </summary>
    public void SetArkLevelImage(int level, bool isMaxLv)
    {
        levelNumber.SetNumber(level);
        levelMaxImage.Owner.Active = isMaxLv;
    }
}

/// <summary>An ark's name, rarity and level.</summary>
public class UIArkDetailCaption : UIBase
{
    [Authored] Label arkNameText;
    [Authored(Optional = true)] UIBitmapNumber? arkLevelImage;
    [Authored("plain, and at the top level", Optional = true)] ChangeSpriteImage? arkLevelBgImage;
    [Authored] ChangeSpriteImage arkRarityImage;

    /// <summary>
    /// Leaves the level widgets alone; a caller that wants them calls SetArkLevel or
    /// SetupForUpgrade.
    /// </summary>
    public void Setup(UIArkData arkData)
    {
        var row = MasterUtil.GetArkMst(arkData.arkMstId);
        SetArkName(row.NAMEValue());
        SetRaritySymbol((Rare)row.RARE);
    }

    public void SetupForUpgrade(UIArkData arkData, int targetLevel)
    {
        // The number is that of the target level, while the backdrop follows whether the ark is at
        // its top level now.
        Setup(arkData);
        SetArkLevel(targetLevel, arkData.isMaxLv);
    }

    public void SetArkName(string? name) => arkNameText.Text = name ?? "";

    public void SetRaritySymbol(Rare rarity)
    {
        // A rarity without an entry in the table leaves the image as it was.
        if (ArkUtil.RarityToImageIndex.TryGetValue(rarity, out var index)) arkRarityImage.SetImageSprite(index);
    }

    public void SetArkLevel(int level, bool isMaxLv)
    {
        // Both level widgets are optional, so a layout without them can still use the caption.
        arkLevelBgImage.IfExists?.SetImageSprite(isMaxLv ? 1 : 0);
        arkLevelImage.IfExists?.SetNumber(level);
    }
}

/// <summary>Blue and red souls; a colour that isn't needed isn't shown.</summary>
public class UIArkDetailSoulsIndicator : UIBase
{
    [AuthoredRecord]
    public struct Soul
    {
        public UIRect RootNode;
        public Label ValueText;
    }

    [Authored(Optional = true)] Label? TitleText;
    [Authored] Soul BlueSoul, RedSoul;

    /// <summary>
    /// With 3 blue and 0 red, the blue part and the title show and the red part is hidden; with 0
    /// and 0 the title goes too.
    /// </summary>
    public void SetValue(int blueSoul, int redSoul)
    {
        BlueSoul.RootNode.Owner.Active = blueSoul > 0;
        BlueSoul.ValueText.Text = Wording.Grouped(blueSoul);
        RedSoul.RootNode.Owner.Active = redSoul > 0;
        RedSoul.ValueText.Text = Wording.Grouped(redSoul);
        TitleText.IfExists?.Owner.Active = blueSoul > 0 || redSoul > 0;
    }

    public void SetValueWithLayout(int blueSoul, int redSoul, float gap)
    {
        // The texts have to be set first, because the widths measured below depend on them.
        SetValue(blueSoul, redSoul);
        foreach (var soul in (Soul[])[BlueSoul, RedSoul])
        {
            // Fits the label to its number before the row is laid out, so that the gap is kept
            // whether the number is short or long.
            soul.ValueText.Owner.Rect.SetSize(0, soul.ValueText.PreferredWidth);
            UILayoutUtil.LayoutHolizontal(UILayoutUtil.HolizontalAlign.MID_CENTER_L, soul.RootNode.Owner, gap);
        }
    }
}

/// <summary>What an ark does for its bearer, and the souls that it costs on a quest.</summary>
public class UIArkDetailDescription : UIBase
{
    [AuthoredRecord]
    public struct SoulSet
    {
        public UIRect BaseTrans;
        public ChangeSpriteImage SoulIcon;
        public Label ValueText;
        public UIRect UpArrow;
    }

    [Authored] Label descValueText;
    [Authored] SoulSet requireSoul;

    public void Setup(UIArkData arkData) => Setup(arkData, arkData.lv);

    /// <summary>
    /// Comparing a level with itself gives equal costs, so the cost stays in the normal colour
    /// without an arrow.
    /// </summary>
    public void Setup(UIArkData arkData, int arkLevel) => Setup(arkData, arkLevel, arkLevel);

    /// <summary>Shows the first level, and in green where it differs from the second.</summary>
    public void Setup(UIArkData arkData, int arkLevel1, int arkLevel2)
    {
        this.BindTexts();
        var row = MasterUtil.GetArkLvMst(arkData.arkMstId, arkLevel1);
        var other = MasterUtil.GetArkLvMst(arkData.arkMstId, arkLevel2);
        var text = UiMsgUtil.GetSubstitutProcessExplainForLvUp(UiMsgUtil.ProcessType.ArkLv,
            row.PROCESS_EXPLAINValue(), row.PROCESS_EXPLAIN_QUOTEValue(),
            other.PROCESS_EXPLAIN_QUOTEValue(),
            row.PROCESS_INFOValue(), other.PROCESS_INFOValue()) ?? "";
        // Plain green is too dark for the glass.
        descValueText.Text = text.Replace("<color=green>", $"<color=#{UIConst.UpColorStr}>");

        // The single & makes the second lookup run even when the first fails, so that otherCost is
        // set for the comparisons below. The cost shows only where both levels have one.
        requireSoul.BaseTrans.Owner.Active = ArkUtil.TryGetQuestSoulCost(row, out var type, out var cost)
            & ArkUtil.TryGetQuestSoulCost(other, out _, out var otherCost);
        // A soul type that isn't in the table falls back to the default index.
        requireSoul.SoulIcon.SetImageSprite(ArkUtil.SoulTypeToIndex.GetValueOrDefault((SoulType)type));
        requireSoul.ValueText.Text = Wording.Grouped(cost);
        // The number shown is the first level's: 30 against 25 shows 30 in the raised colour with
        // an arrow, while 30 against 30 or 35 stays plain.
        requireSoul.ValueText.Color = otherCost < cost ? UIConst.UpColor : UIConst.NormalColor;
        requireSoul.UpArrow.Owner.Active = otherCost < cost;
    }
}
