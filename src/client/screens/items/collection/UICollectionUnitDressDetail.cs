/*
 * Shows one outfit on three tabs and fills a tab's content when that tab is opened. EnterModal
 * takes the outfit from its context, runs the shared entry and selects the starting tab; clicks
 * arrive at OnClickTab. Both ways lead through SwitchDisplayMode to ShowNode, which toggles the
 * nodes and sets up the content. LockOf decides from the achieved functions whether the profile
 * and voice tabs are open. The profile panel looks up its texts by outfit id and writes them into
 * an array of labels.
 */
using Tessary.UI.Unit;

namespace Tessary.UI;

/// <summary>The episodes, the profile and the voices of one outfit.</summary>
public sealed class UICollectionUnitDressDetail : CollectionPage<UICollectionUnitDressDetail>
{
    /// <summary>
    /// Episode, Profile and Voice double as indexes into myContents, so these numbers and the
    /// authored order of the tabs must agree. Unknown matches no tab.
    /// </summary>
    public enum DisplayMode { Unknown = -1, Episode = 0, Profile = 1, Voice = 2 }

    public struct Context
    {
        public UIUnitData UnitData;
        public int DressId;
        public LayerViewPoint? viewPoint;
        public UIIllustImage? ssImage;
        /// <summary>Where the illustration returns to.</summary>
        public Vector3 ssBaseOffset;
        public float ssBaseScale;
        public DisplayMode startDisplayMode;
        /// <summary>Builds the episodes anew, though it be the same outfit.</summary>
        public bool NeedReflesh;
    }

    /// <summary>A tab.</summary>
    [AuthoredRecord]
    public struct ContentsInfo
    {
        public SceneObject RootNode, Caption, ButtonLight, ButtonLockImage;
        public UIProxyButton ModeButton;
    }

    [Authored] UICollectionUnitDressProfile profile;
    [Authored] UICollectionVoiceList voiceList;
    [Authored("episodes, profile, voices")] ContentsInfo[] myContents = [];

    public DisplayMode CurrentDisplayMode { get; private set; } = DisplayMode.Unknown;

    public UIUnitData UnitData { get; private set; } = null!;

    public int DressId { get; private set; }

    protected override Vector3 IllustrationOffset =>
        UnitUtil.GetUnitSSOffset(UnitUtil.CharSSType.Dictionary, CharacterId);

    protected override int Speaker => DressId;

    int CharacterId => UnitUtil.GetCharacterId(DressId, 0);

    public void EnterModal(Context context, EndCallback? endCallback, Func<bool, bool>? checkEpisodeRelease)
    {
        // UnitData and DressId are set before Enter, because CharacterId, Speaker and
        // IllustrationOffset are worked out from DressId.
        UnitData = context.UnitData;
        DressId = context.DressId;
        isNeedReflesh = context.NeedReflesh;
        Enter(context.viewPoint, context.ssImage, context.ssBaseOffset, context.ssBaseScale, endCallback,
            checkEpisodeRelease);
        var character = MasterUtil.GetCharacterMst(CharacterId);
        LoadTitle(IconCollectionType.unitdressNameText, character.SERIAL_NUM, character.LIST_ICON_AB_ID);
        for (var i = 0; i < myContents.Length; i++)
            myContents[i].ButtonLockImage.Active = LockOf((DisplayMode)i) is not null;
        // Without this, entering again on the tab that was last open would make SwitchDisplayMode
        // return early, and the new outfit would not be shown.
        CurrentDisplayMode = DisplayMode.Unknown;
        SwitchDisplayMode(context.startDisplayMode);
    }

    public override void ExitModal()
    {
        base.ExitModal();
        voiceList.ResetBgmVolume();
    }

    public override void ClearLocalData()
    {
        base.ClearLocalData();
        voiceList.ClearLocalData();
    }

    public void SwitchDisplayMode(DisplayMode newDisplayMode)
    {
        if (newDisplayMode == CurrentDisplayMode) return;
        CurrentDisplayMode = newDisplayMode;
        // A line may go on sounding after the tab changes, but the music starts to come back at
        // once.
        voiceList.ResetBgmVolume();
        ShowNode(newDisplayMode);
    }

    protected override ExplainOpenRequest OpenRequest(int episodeId) =>
        new(ExplainOpenRequest.RequestType.UnitDressEpisode, DressId, episodeId);

    protected override void ShowEpisodes(bool isForceUpdate)
    {
        episodeList.SetupForUnitDress(UnitData, DressId, OnClickEpisodeOpen, isForceUpdate);
        // Cleared once the episodes are built. A page entered on the profile tab with NeedReflesh
        // set therefore still forces the update when the episodes are first opened.
        isNeedReflesh = false;
    }

    protected override void OnInit()
    {
        base.OnInit();
        // The loop variables are new in each pass, so every handler keeps the index of its own
        // tab.
        foreach (var (index, tab) in myContents.Index())
            tab.ModeButton.SetClickCallback(() => OnClickTab((DisplayMode)index));
    }

    /// <summary>The feature that a tab waits for; null once it is open.</summary>
    static FuncitonList? LockOf(DisplayMode mode)
    {
        // Episode and Unknown have no feature to wait for, so they count as open.
        if (mode is not (DisplayMode.Profile or DisplayMode.Voice)) return null;
        var feature = mode == DisplayMode.Profile ? FuncitonList.FunctionDictProfile : FuncitonList.FunctionDictVoice;
        return CommonUtil.CheckFunctionAchived(feature) ? null : feature;
    }

    /// <summary>Of a locked tab only the caption shows.</summary>
    void ShowNode(DisplayMode mode)
    {
        var isUnlocked = LockOf(mode) is null;
        foreach (var (index, tab) in myContents.Index())
        {
            tab.Caption.Active = index == (int)mode;
            tab.RootNode.Active = tab.ButtonLight.Active = tab.Caption.Active && isUnlocked;
        }
        // A locked mode can still get here as the start mode, because EnterModal does not go
        // through OnClickTab. Its caption shows, but its content is not set up.
        if (!isUnlocked) return;
        if (mode == DisplayMode.Profile) profile.Setup(UnitData, DressId);
        else if (mode == DisplayMode.Voice) voiceList.Setup(UnitData, DressId);
        else ShowEpisodes(isNeedReflesh);
    }

    void OnClickTab(DisplayMode mode)
    {
        if (LockOf(mode) is { } feature) FunctionManager.OpenConditionDialog(feature);
        else SwitchDisplayMode(mode);
    }
}

/// <summary>What there is to know about the wearer of an outfit.</summary>
public sealed class UICollectionUnitDressProfile : UIBase
{
    /// <summary>
    /// Each value is the index of a label in columnValues, so the order here must match the
    /// authored one: Sex is 0, CharType 1, Demerit 16.
    /// </summary>
    enum ColumnType
    {
        Sex, CharType, Race, Dress, Job, Weapon, From, Birth, Age, Height, Weight, ThreeSize, Hobby, Skill, Habit,
        Merit, Demerit,
    }

    [Authored("from the sex to the weak point")] Label[] columnValues = [];
    [Authored] ChangeSpriteImage SexType;
    [Authored] UIUnitDetailCharType CharType;

    public void Setup(UIUnitData unitData, int dressId)
    {
        var dress = MasterUtil.GetUnitDressMst(dressId);
        var row = MasterUtil.GetUnitDressProfileMst(dressId);
        var texts = MasterUtil.GetUnitDressProfileMstAccessor();
        SexType.SetImageSprite(unitData.unitMst.SEX);
        CharType.Setup(unitData.dressInfo.Find(info => info.UnitDressID == dressId));
        // A label past the last column, or a column without text, is blanked, so nothing of the
        // outfit shown before remains.
        foreach (var (column, label) in columnValues.Index()) label.Text = ValueOf((ColumnType)column) ?? "";

        // The character type is followed from the outfit's row, and the outfit's name comes from
        // that row too; the other columns are read from the profile row through its text accessor.
        string? ValueOf(ColumnType column) => column switch
        {
            ColumnType.Sex => row.SEXValue(texts),
            ColumnType.CharType =>
                MasterUtil.GetCharacterTypeMst(dress.CHARACTER_TYPE)
                    .NAMEValue(),
            ColumnType.Race => row.TRIBEValue(texts),
            ColumnType.Dress => dress.DRESS_NAMEValue(),
            ColumnType.Job => row.JOBValue(texts),
            ColumnType.Weapon => row.WEAPONValue(texts),
            ColumnType.From => row.GRADUATEValue(texts),
            ColumnType.Birth => row.BIRTHValue(texts),
            ColumnType.Age => row.AGEValue(texts),
            ColumnType.Height => row.HEIGHTValue(texts),
            ColumnType.Weight => row.WEIGHTValue(texts),
            ColumnType.ThreeSize => row.THREESIZEValue(texts),
            ColumnType.Hobby => row.HOBBYValue(texts),
            ColumnType.Skill => row.SKILLValue(texts),
            ColumnType.Habit => row.HABITValue(texts),
            ColumnType.Merit => row.MERITValue(texts),
            ColumnType.Demerit => row.DEMERITValue(texts),
            _ => null,
        };
    }
}
