/*
 * Lists the rows of the banner table as entries with pictures, each opening its row's address.
 */
namespace Tessary.UI.Home;

/// <summary>Banners that open in the browser.</summary>
public sealed class UIHomeMenuExternalLinkPage : HomeMenuPage<UIHomeMenuExternalLinkPage>
{
    protected override int Title => HomeMsg.Links;

    protected override IEnumerable<HomeMenuEntry> GetEntries()
    {
        return MasterUtil.GetBannerMstList().Select(row =>
            new HomeMenuEntry(row.NAMEValue() ?? "", () => WebAddress.Open(row.URLValue()))
            {
                // Only stored here: the picture is requested when UIHomeMenuRow shows the entry
                // and invokes this.
                LoadPicture = show => UIPageManager.Instance.LoadIcon(IconCollectionType.banner, row.RESOURCE_ID, show),
            });
    }
}

sealed class ExternalLinkDoor() : HomeMenuPageDoor<UIHomeMenuExternalLinkPage>(UIPageManager.Page.ExternalLink);
