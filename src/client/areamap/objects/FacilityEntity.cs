using Tessary.Master;

namespace Tessary.AreaMap;

/// <summary>A house that can be entered. Until the player has tapped it, only a mark stands there.</summary>
public sealed class FacilityEntity : MapButton
{
    const float RevealTime = 0.5f;

    [Authored] Image icon;
    [Authored("on its plate")] Label nameText;
    [Authored("of icon and name")] CanvasGroup canvasGroup;
    [Authored] UIRect ExclamationRect;

    AreaFacilityMst mst;

    public int FacilityId => mst.AREA_FACILITY_ID;

    public FacilityType FacilityType => (FacilityType)mst.FACILITY_TYPE;

    public int AreaID => mst.AREA_ID;

    /// <summary>For a collector of monsters: which one it is.</summary>
    public int FacilityInfo => CommonUtil.SplitParamString(mst.EXTEND_INFOValue(Texts), ':')?.FirstOrDefault() ?? 0;

    public bool IsOpen { get; private set; }

    static Accessor<AreaFacilityMst> Texts => MasterUtil.GetAreaFacilityMstAccessor();

    /// <param name="markOffset">In the map's units.</param>
    public void SetData(AreaFacilityMst row, Vector2 markOffset)
    {
        mst = row;
        nameText.Text = row.NAMEValue(Texts) ?? "";
        IsOpen = DataManager.Instance.IsSwitchWithUpdateSwitch(row.SWITCH_COMPValue(Texts));
        ExclamationRect.AnchoredPosition = markOffset / Transform.LocalScale.X;
        ExclamationRect.Owner.Active = !IsOpen;
        canvasGroup.Alpha = IsOpen ? 1 : 0;
        SetMapIcon(icon, IconCollectionType.facility, FacilityId);
    }

    public void ShowMapName(bool show) => nameText.Owner.Parent!.Active = show;

    /// <summary>The server learns it with the next request.</summary>
    public void Opened()
    {
        IsOpen = true;
        DataManager.Instance.AddUpdateSwitch(mst.SWITCH_COMPValue(Texts));
        ExclamationRect.Owner.Active = false;
        canvasGroup.FadeTo(1, RevealTime);
    }
}
