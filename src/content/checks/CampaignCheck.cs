/*
 * Compares, for each schedule row of both shops, the products of its group with the ids before the
 * ":" of its banners. They are compared as sets, so order and repeats don't matter.
 */
using Vantrel.Content.Build;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>
/// A campaign's schedule names each of its products with a banner, "id:picture@id:picture". Nobody could buy one that
/// it leaves out.
/// </summary>
static class CampaignCheck
{
    const string Banners = "ICON_PATH";

    /// <summary>
    /// With products 1 and 2 and the banners "1:a@3:b", product 2 is told. An id too many is told
    /// only when no product is missing.
    /// </summary>
    public static IEnumerable<ContentException> Run(World world, MasterTables master) =>
        from shop in (string[])["CAMPAIGN_SHOP", "CAMPAIGN_SP_SHOP"]
        from schedule in world.Tables($"{shop}_SCHEDULE_MST")
        from row in schedule.Rows
        let shelf = world.Master.Names.ValueOf(schedule.Cell(row, $"{shop}_GROUP_ID"))
        let products = master[$"{shop}_MST"].Where(product => product[$"{shop}_GROUP_ID"] == shelf)
            .Select(product => product[$"{shop}_ID"]).ToHashSet()
        let named = schedule.Cell(row, Banners).Split('@').Select(static banner => banner.Split(':')[0]).ToHashSet()
        where !products.SetEquals(named)
        select schedule.Mistake(row.Line, products.FirstOrDefault(id => !named.Contains(id)) is { } missing
            ? $"{Banners}: product {missing} of this group has no banner"
            : $"{Banners}: this group has no product {named.First(id => !products.Contains(id))}");
}
