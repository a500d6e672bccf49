/*
 * Fills one row with a material's name, its icon, and the amounts needed and owned. Setup does all
 * but the icon at once and asks UIPageManager for that; ShowIcon finishes the row when it arrives.
 * The Parameter kept in UserData tells which request the row is waiting for, so a row can be set
 * up again while an icon is still loading.
 */
namespace Tessary.UI;

/// <summary>A material that something costs: how much it takes, and how much the player has.</summary>
public class UIRequirementMaterialPane : UIItemRenderer
{
    public delegate void ClickInformationCallback(UIRequirementMaterialPane pane);

    /// <param name="itemId">0 leaves the row empty.</param>
    public class Parameter(int itemId, int require, int possession)
    {
        public int ItemID = itemId;
        public int RequireNum = require;
        public int PossessionNum = possession;
    }

    [Authored] public Image IconImage;
    [Authored("tells more about the material")] public UIProxyButton InformationButton;
    [Authored] public Label NameText, QuantityText;

    ClickInformationCallback? clickInfoCallback;

    /// <summary>
    /// Null before the first Setup, or when UserData holds something else.
    /// </summary>
    public Parameter? MyParameter => UserData as Parameter;

    /// <summary>Empty when the master tables lack it.</summary>
    public string ItemName { get; private set; } = "";

    /// <summary>None until the icon has come.</summary>
    public Sprite? IconSprite { get; private set; }
    public Material? IconMaterial { get; private set; }

    /// <summary>
    /// Worked out in Setup; later changes to the Parameter's numbers don't reach it.
    /// </summary>
    public bool IsNotEnough { get; private set; }

    /// <summary>What is needed, which warns by its colour when the player has less; then what there is.</summary>
    public static string Compare(int need, int have)
    {
        // Need 5 and have 3 gives a larger 5 in the alert colour, then /3. Having exactly 5 is
        // enough and gives no warning.
        var needed = have < need ? UIConst.SetColorCodeString(UIConst.AlertColorStr, need) : $"{need}";
        return $"<size=+8>{needed}</size>/{have}";
    }

    public void Setup(Parameter inData, ClickInformationCallback? clickInfoCallback)
    {
        UserData = inData;
        this.clickInfoCallback = clickInfoCallback;
        // Must be set before the icon is requested, because ShowIcon greys the icon by it. A need
        // of 0 is never short.
        IsNotEnough = inData.ItemID != 0 && inData.RequireNum >= 1 && inData.PossessionNum < inData.RequireNum;
        // Hidden until ShowIcon, so that a row used again doesn't show the last material's icon
        // beside the new name.
        IconImage.Owner.Active = false;
        InformationButton.Owner.Active = inData.ItemID != 0;
        ShowName(inData.ItemID);
        QuantityText.Owner.Active = inData.ItemID != 0 && inData.RequireNum >= 1;
        if (inData.ItemID == 0) return;
        QuantityText.Text = Compare(inData.RequireNum, inData.PossessionNum);
        // Reads the field at the click rather than the argument, so clearing it in OnDestroyed
        // silences the button.
        InformationButton.SetClickCallback(() => this.clickInfoCallback?.Invoke(this));
        UIPageManager.Instance.LoadIcon(CmnItemType.CmnItemTypeItemMaterial, inData.ItemID,
            (_, sprite, material, pivot) =>
        {
            // The pane may be gone by now, or set up with another Parameter. Comparing references
            // drops the late icon even when both carry the same numbers.
            if (this != null && ReferenceEquals(inData, UserData)) ShowIcon(sprite, material, pivot);
        });
    }

    void ShowName(int itemId)
    {
        ItemName = itemId == 0 ? "" : MasterUtil.GetItemMaterialMst(itemId).NAMEValue() ?? "";
        NameText.Text = ItemName;
        NameText.Owner.Active = ItemName.Length > 0;
    }

    void ShowIcon(Sprite? sprite, Material? material, Vector2 pivot)
    {
        // Half a result counts as none: the icon stays hidden unless both have come.
        var isThere = sprite != null && material != null;
        IconSprite = isThere ? sprite : null;
        IconMaterial = isThere ? material : null;
        IconImage.Owner.Active = isThere;
        if (!isThere) return;
        IconImage.Sprite = sprite;
        IconImage.Material = material;
        IconImage.Owner.Rect.Pivot = pivot;
        IconImage.Color = IsNotEnough ? UIConst.GrayedColor : UIConst.NormalColor;
        IconImage.SetNativeSize();
    }

    protected override void OnDestroyed()
    {
        clickInfoCallback = null;
        ItemName = "";
        IconSprite = null;
        IconMaterial = null;
        Detouch();
        base.OnDestroyed();
    }
}
