/*
 * Shows a player's support unit with its picture, level and parameters, and the ark that
 * strengthens it. Setup fills everything and connects the two detail buttons, which appear only
 * for other players. Opening details first calls MakeWay, which fades out the picture and sets
 * ToDetailPage; the profile page reads that to tell closing the details from leaving. On return,
 * RetunFromDetailPage clears it and loads the picture again.
 */
using Tessary.UI.Friend;

namespace Tessary.UI.Profile;

/// <summary>The unit with which a player supports others, and its ark.</summary>
public sealed class UIProfileSupportInfo : Component
{
    /// <summary>
    /// The values are indices into dispParameters, so the authored array must follow this order.
    /// </summary>
    public enum DispParameterIndex { Hp = 0, Mp = 1, Str = 2, Def = 3, Int = 4, Mnd = 5 }

    const float CharacterTransitionTime = 0.35f;

    [Authored] UIIllustImage illustImage;
    [Authored] Label unitNameText, unitLevelText, arkNameText;
    [Authored] Image unitImage, arkImage, arkNoImage;
    [Authored] UIBitmapNumber arkLevelNumber;
    [Authored] UIProfileParameter[] dispParameters = [];
    [Authored("lead to the details of another player's")] UIProxyButton unitInfoButton, arkInfoButton;

    /// <summary>
    /// The view of the illustration loaded last, kept so that it can be faded out; null once that
    /// has been done.
    /// </summary>
    LayerViewPoint? viewPoint;
    int characterId;

    /// <summary>The unit's or the ark's details lie over the page.</summary>
    public bool ToDetailPage { get; private set; }

    public void Setup(int characterId, UnitDressInfo dressInfo, int supportArkId, int supportArkLevel, bool isMySelf)
    {
        // Stored before the illustration is loaded, because LoadIllustration reads the field, now
        // and on each return from the details.
        this.characterId = characterId;
        ToDetailPage = false;
        LoadIllustration(CharacterTransitionTime);
        unitLevelText.Text = Wording.Plain(dressInfo.Lv);
        unitNameText.Text = MasterUtil.GetUnitDressMst(dressInfo.UnitDressID).NAME_FULLValue() ?? "";
        PlayerRow.LoadUnitIcon(unitImage, characterId);
        unitInfoButton.Owner.Active = !isMySelf;
        unitInfoButton.SetClickCallback(() => ToSupportUnitDetail(dressInfo));

        var hasArk = supportArkId != 0;
        // Without an ark this stays as created, and CalcArkStatus fills it only when there is one.
        var bonus = new StatusParam();
        var arkArrived = arkImage.Expect();
        arkNoImage.Owner.Active = !hasArk;
        arkNameText.Owner.Active = hasArk;
        arkLevelNumber.ShowHolder(hasArk);
        arkInfoButton.Owner.Active = hasArk && !isMySelf;
        if (hasArk)
        {
            arkNameText.Text = MasterUtil.GetArkMst(supportArkId).NAME_SHORTValue() ?? "";
            arkLevelNumber.SetNumber(supportArkLevel);
            UIPageManager.Instance.LoadIcon(CmnItemType.CmnItemTypeArk, supportArkId, arkArrived);
            UnitUtil.CalcArkStatus(ref bonus, supportArkId, supportArkLevel);
            arkInfoButton.SetClickCallback(() => ToSupportArkDetial(supportArkId, supportArkLevel));
        }

        var status = dressInfo.Param;
        Show(DispParameterIndex.Hp, status.Hp, bonus.Hp);
        Show(DispParameterIndex.Mp, status.Mp, bonus.Mp);
        // The status uses other names than the display: Str shows Atk, Int shows Matk and Mnd
        // shows Mdef.
        Show(DispParameterIndex.Str, status.Atk, bonus.Atk);
        Show(DispParameterIndex.Def, status.Def, bonus.Def);
        Show(DispParameterIndex.Int, status.Matk, bonus.Matk);
        Show(DispParameterIndex.Mnd, status.Mdef, bonus.Mdef);

        void Show(DispParameterIndex index, int value, int added) => dispParameters[(int)index].Setup(value, added);
    }

    public void RetunFromDetailPage()
    {
        ToDetailPage = false;
        // No fade this time, so the picture is back at once when the details close.
        LoadIllustration(0);
    }

    /// <summary>
    /// Can be called repeatedly: after the first call viewPoint is null and nothing more is faded,
    /// as when the page closes after MakeWay.
    /// </summary>
    public void EndModal()
    {
        viewPoint.IfExists?.ShowFade(false, CharacterTransitionTime, true);
        viewPoint = null;
    }

    void LoadIllustration(float fadeTime)
    {
        illustImage.LoadUnitSS(
            characterId, UnitUtil.GetUnitSSOffset(UnitUtil.CharSSType.Profile, characterId), 1, 1, fadeTime);
        // Fetched after each load, so that EndModal fades the picture now shown and not an earlier
        // one.
        viewPoint = illustImage.GetLayerViewPoint();
    }

    void ToSupportUnitDetail(UnitDressInfo dressInfo)
    {
        // The details are built from a friend's lead unit, so the dress info is copied field by
        // field into that form.
        var lead = new FreindLeadUnitInfo
        {
            UnitDressID = dressInfo.UnitDressID,
            UnitDressLV = dressInfo.Lv,
            LimitbreakLV = dressInfo.LimitbreakLv,
            AwakeLV = dressInfo.AwakeLv,
            AbilityPieceOpenInfo = dressInfo.AbilityPieceOpenInfo,
            AbilityPieceInfo = dressInfo.AbilityPieceInfo,
            EquipInfo = dressInfo.equipInfo.EquipInfo,
            SkillInfo = dressInfo.equipInfo.MagicInfo,
            PassiveInfo = dressInfo.equipInfo.PassiveSkillInfo,
        };
        // Done before the details open, so that the flag is already set when the back button is
        // next pressed.
        MakeWay();
        PartyDetails.Show(UnitDataHolder.GetSupportUnitData(Shown, false, ref lead), false);
    }

    void ToSupportArkDetial(int arkId, int arkLevel)
    {
        MakeWay();
        PartyDetails.Show(ArkDataHolder.GetSupportArkData(Shown, arkId, arkLevel), false);
    }

    static int Shown => DataManager.Instance.ProfileData.UserFriendId;

    void MakeWay()
    {
        ToDetailPage = true;
        EndModal();
    }
}

/// <summary>One of a unit's parameters, and how much of it the ark gives.</summary>
public sealed class UIProfileParameter : Component
{
    [Authored] Label valueLabel, changeValueLabel;

    public void Setup(int value, int changeValue)
    {
        valueLabel.Text = Wording.Plain(value);
        // A bonus of 25 reads (+25) and one of -3 reads (-3). Zero would read (+0), which is why
        // the label is hidden then.
        changeValueLabel.Text = $"({changeValue:+0;-0})";
        changeValueLabel.Owner.Active = changeValue != 0;
    }
}
