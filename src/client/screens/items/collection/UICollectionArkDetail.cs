/*
 * Opens the collection page for one ark. EnterModal takes the ark from the context, hands the
 * illustration and the callbacks to the base class, then loads the ark's name picture and its
 * rows. The overrides supply the ark's illustration offset, its release request and its list.
 */
namespace Tessary.UI;

/// <summary>The episodes of one ark.</summary>
public sealed class UICollectionArkDetail : CollectionPage<UICollectionArkDetail>
{
    public struct Context
    {
        public UIArkData ArkData;
        public int ArkId;
        public LayerViewPoint? viewPoint;
        public UIIllustImage? ssImage;
        /// <summary>Where the illustration returns to.</summary>
        public Vector3 ssBaseOffset;
        public float ssBaseScale;
        /// <summary>Builds the list anew, though it be the same ark.</summary>
        public bool NeedReflesh;
    }

    public UIArkData ArkData { get; private set; } = new();

    public int ArkId { get; private set; }

    protected override Vector3 IllustrationOffset => ArkUtil.GetArkSSOffset(ArkUtil.ArkSSType.Dictionary, ArkId);

    public void EnterModal(Context context, EndCallback? endCallback, Func<bool, bool>? setEpisodeRelease)
    {
        // The ark must be set before Enter, which starts the wipe and with it reads
        // IllustrationOffset, and so ArkId.
        ArkData = context.ArkData;
        ArkId = context.ArkId;
        Enter(context.viewPoint, context.ssImage, context.ssBaseOffset, context.ssBaseScale, endCallback,
            setEpisodeRelease);
        var ark = MasterUtil.GetArkMst(ArkId);
        LoadTitle(IconCollectionType.arkNameText, ark.SERIAL_NUM, ark.LIST_ICON_AB_ID);
        ShowEpisodes(context.NeedReflesh);
    }

    protected override ExplainOpenRequest OpenRequest(int episodeId) =>
        new(ExplainOpenRequest.RequestType.ArkEpisode, ArkId, episodeId);

    /// <summary>
    /// Unless forced, the list keeps its rows when the ark is the one it already holds.
    /// </summary>
    protected override void ShowEpisodes(bool isForceUpdate) =>
        episodeList.SetupForArk(ArkData, ArkId, OnClickEpisodeOpen, isForceUpdate);
}
