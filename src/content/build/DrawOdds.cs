/*
 * Replaces the odds marks in a page with HTML list items computed from the master tables. Fill
 * finds each mark and calls List, which joins the pool's rows to their prize rows and multiplies
 * the rates of both levels into a percentage. The tables are lazy, and a page without marks
 * doesn't ask for them.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Tessary.Constants.Game;
using Vantrel.Content.Checks;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Build;

/// <summary>
/// Fills into the pages what a draw may bring and how often, so that they tell what is so: "{odds 1 en}" is the list of
/// pool 1 in English.
/// </summary>
static partial class DrawOdds
{
    public static string Fill(SourceFile page, Lazy<MasterTables> master) =>
        Place().Replace(page.Text, place =>
        {
            var list = List(master.Value, place.Groups[1].Value, place.Groups[2].Value == "en");
            // The line is one more than the line breaks before the mark, so a mark on the first
            // line reports 1.
            return list.Length > 0 ? list
                : throw new ContentException(page.Place, page.Text.AsSpan(0, place.Index).Count('\n') + 1,
                    $"GACHA_GROUP_MST has no pool {place.Groups[1].Value}");
        });

    static string List(MasterTables master, string pool, bool inEnglish)
    {
        var parts = master["GACHA_GROUP_MST"].Where(part => part["GACHA_GROUP_ID"] == pool).ToList();
        // With a single rarity in the pool, the label would tell nothing and is left out.
        var hasRarities = parts.DistinctBy(static part => part["GACHA_RARE_TYPE"]).Count() > 1;
        var text = new StringBuilder();
        foreach (var part in parts.OrderByDescending(static part => part.Number("GACHA_RARE_TYPE")))
        {
            var prizes = master["GACHA_GROUP_DETAIL_MST"]
                .Where(prize => prize["GACHA_GROUP_DETAIL_ID"] == part["GACHA_GROUP_DETAIL_ID"]).ToList();
            var rarity = hasRarities ? $"<b>{$"{(Rare)part.Number("GACHA_RARE_TYPE")}"["Rare".Length..]}</b> " : "";
            foreach (var prize in prizes)
            {
                // A part with rate 20 of 100 and a prize in it with rate 1 of 4 give 100 * 20 /
                // 100 * 1 / 4 = 5%. Starting with 100m keeps the whole chain in decimals.
                var share = 100m * part.Number("RATE") / parts.Sum(static part => part.Number("RATE"))
                    * prize.Number("RATE") / prizes.Sum(static prize => prize.Number("RATE"));
                // The first name is for "ja" and the last for "en", so a name without "|" serves
                // both.
                var names = (CellForm.FindItem(prize["REWARD_INFO"], master)?["NAME"] ?? "").Split('|');
                text.Append(CultureInfo.InvariantCulture,
                    $"<li>{rarity}{names[inEnglish ? ^1 : 0]} {share:0.##}%</li>\n");
            }
        }
        return text.ToString().TrimEnd();
    }

    [GeneratedRegex(@"\{odds (\d+) (ja|en)\}")]
    private static partial Regex Place();
}
