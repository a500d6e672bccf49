/*
 * Turns the rule text of a unit into nested Lua tables, splitting it by a different sign at each
 * level and dropping rules or conditions with too few fields.
 */
using LuaNative;

namespace Tessary.Battle.Unit;

/// <summary>
/// A unit's rules from the tables, as its script gets them. Rules are parted by ";", and each is
/// <c>deads@conditions@percent@action</c>; what doesn't have that form is left out.
/// </summary>
static class AiParams
{
    const int PercentToShare = 100;

    public static Table Parse(string text) =>
        Table.Of(text.Split(';').Select(Rule).OfType<Table>().Select(DynValue.NewTable));

    static Table? Rule(string text)
    {
        if (text.Split('@') is not [var deads, var conditions, var percent, var action, ..]
            || action.Split(':') is not [var kind, var number, var target, .. var rest])
            return null;
        var rule = new Table
        {
            ["deads"] = Number(deads),
            ["probability"] = Number(percent) * PercentToShare,
            ["action"] = Table.Of(
                Number(kind), Number(number), target, List(0), List(1), List(2), Number(rest.ElementAtOrDefault(3))),
        };
        // A rule without conditions has no "conds" key at all, rather than an empty table.
        if (conditions != "")
            rule["conds"] = Table.Of(conditions.Split('&').Select(Condition).OfType<Table>().Select(DynValue.NewTable));
        return rule;

        DynValue List(int index) => index < rest.Length ? Numbers(rest[index]) : DynValue.Nil;
    }

    static Table? Condition(string text) => text.Split(':') is [var subject, var name, var values, var mode, ..]
        ? Table.Of(Number(subject), name, Numbers(values), Number(mode))
        : null;

    static Table Numbers(string text) => Table.Of(text.Split('!').Select(Number));

    /// <summary>
    /// Missing or unreadable numbers become 0, so they don't make a rule invalid.
    /// </summary>
    static int Number(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
