/*
 * Checks ability boards in two ways that don't need each other. Run goes through the master
 * tables: first each piece by itself, then each listed outfit for skills that its board leaves
 * untaught. CheckBackground goes through the table sources and compares the object names that a
 * piece calls for with those in the shared scene. Both yield mistakes rather than throw them.
 */
using System.Globalization;
using Tessary.Constants.Game;
using Tessary.UI.Unit;
using Vantrel.Content.Build;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>Finds pieces of ability boards for which the server would take what their dialogs don't show.</summary>
static class BoardCheck
{
    const int MaterialPanes = 3;
    const string Table = "UNIT_DRESS_ABILITY_PIECE_MST", Background = "archives/bg_other/ot_abilityboard_001.scene";

    /// <summary>
    /// A piece gets one mistake at most: SpecialFault is asked only when FaultOf finds nothing.
    /// </summary>
    public static IEnumerable<ContentException> Run(MasterTables master) =>
        (from piece in master[Table]
         let fault = FaultOf(piece) ?? SpecialFault(piece, master)
         where fault is not null
         select piece.Mistake(fault)).Concat(CheckOwnSkills(master));

    /// <summary>What its board doesn't teach, an outfit never has, and fights with empty slots.</summary>
    static IEnumerable<ContentException> CheckOwnSkills(MasterTables master)
    {
        // Maps an outfit to pairs of piece type and the first value of PARAM, so "1203:2" counts
        // as "1203". An outfit without pieces gets an empty group, and its skills are then
        // reported.
        var taught = master[Table].ToLookup(static piece => piece.Number("UNIT_DRESS_ID"),
            static piece => (piece.Number("ABILITY_PIECE_TYPE"), piece["PARAM"].Split(':')[0]));
        return
            from outfit in master["UNIT_DRESS_MST"]
            where outfit.Number("LIST_DISP") != 0
            let lessons = taught[outfit.Number("UNIT_DRESS_ID")]
            from own in IdsOf(outfit, "SKILL_SLOT_INFO", "SKILL_MST", AbilityPieceType.AbilityPieceTypeSkillLearn)
                .Concat(IdsOf(outfit, "PERSONAL_SKILL", "PASSIVE_SKILL_MST",
                    AbilityPieceType.AbilityPieceTypePersonalLearn))
            where !lessons.Contains(((int)own.Lesson, own.Id)) && !IsSpecial(own.Id, master)
            select outfit.Mistake($"{own.Column}: no piece of its board teaches {own.Id}"
                + $" ({master.Find(own.Table, int.Parse(own.Id, CultureInfo.InvariantCulture))?["NAME"]});"
                + $" one of ABILITY_PIECE_TYPE {(int)own.Lesson} does");

        // Drops what is no number above 0: "101:0::205" gives "101" and "205". Empty slots thus
        // need no lesson.
        static IEnumerable<(string Column, string Table, AbilityPieceType Lesson, string Id)> IdsOf(
            WrittenRow outfit, string column, string table, AbilityPieceType lesson) =>
            outfit[column].Split(':').Where(static id => int.TryParse(id, out var number) && number > 0)
                .Select(id => (column, table, lesson, id));
    }

    /// <summary>
    /// A text that is no number, or an id without a row, is not special: the missing row gives
    /// null, which equals no type.
    /// </summary>
    static bool IsSpecial(string skill, MasterTables master) =>
        int.TryParse(skill, out var id)
        && master.Find("SKILL_MST", id)?.Number("SKILL_TYPE") == (int)SkillType.SkillTypeSpecial;

    /// <summary>All boards share one background, which must have a light for each piece and the lines to it.</summary>
    public static IEnumerable<ContentException> CheckBackground(World world)
    {
        // The first word of each line, without its indent, is taken for an object's name. Without
        // the scene there is nothing to compare.
        if (world.Find(Background) is not { } scene) return [];
        var objects = scene.Text.Split('\n').Select(static line => line.TrimStart().Split(' ')[0]).ToHashSet();
        return
            from table in world.Tables(Table)
            from row in table.Rows
            let missing = ObjectsOf(table, row).FirstOrDefault(name => !objects.Contains(name))
            where missing is not null
            select table.Mistake(row.Line, $"{Background} has no \"{missing}\"");
    }

    /// <summary>
    /// Yields the light of a piece, then both states of each line that leads to it. For piece 5,
    /// "0:3:5" leaves only 3; an empty cell leaves nothing, so DefaultIfEmpty asks for the line
    /// from 0.
    /// </summary>
    static IEnumerable<string> ObjectsOf(TableSource table, TableSource.Row row)
    {
        var pieceNo = Numbers("PIECE_NO").FirstOrDefault();
        yield return BoardRings.BlinkName(pieceNo);
        foreach (var before in Numbers("DEPENDENT_PIECE_INFO").Except([0, pieceNo]).DefaultIfEmpty(0))
        {
            var line = BoardRings.LineName(before, pieceNo, out _);
            yield return $"{line}_off";
            yield return $"{line}_on";
        }

        // A missing column or unreadable value becomes 0, which the callers take as no piece.
        IEnumerable<int> Numbers(string column) => (table.Columns.Contains(column) ? table.Cell(row, column) : "")
            .Split(':').Select(static text => int.TryParse(text, out var number) ? number : 0);
    }

    /// <summary>An awakened outfit would pay for a level that it has.</summary>
    static string? SpecialFault(WrittenRow piece, MasterTables master) =>
        piece.Number("ABILITY_PIECE_TYPE") is (int)AbilityPieceType.AbilityPieceTypeSkillLearn
            or (int)AbilityPieceType.AbilityPieceTypeSkillEnhance
        && IsSpecial(piece["PARAM"].Split(':')[0], master)
            ? "a special rises with the awakenings alone"
            : null;

    /// <summary>
    /// The first rule that is broken gives the fault, and null means that all hold. The ring comes
    /// first, since the next rule needs its level.
    /// </summary>
    static string? FaultOf(WrittenRow piece)
    {
        if (BoardRings.PieceNOToCircle(piece.Number("PIECE_NO")) is not { } ring) return "no ring has this PIECE_NO";
        // An empty demand counts as level 1, so 0 fits a ring that opens with 1.
        if (Math.Max(piece.Number("LIMITBREAK_LV"), 1) != ring.LimitBreakLv)
            return $"its ring opens with LIMITBREAK_LV {ring.LimitBreakLv}";
        if (piece.Number("ZEL") != 0) return "no dialog shows ZEL";
        // Locked means that a switch is named and the piece isn't open from the start; both are
        // needed.
        var isLocked = piece["OPEN_SWITCH_INDEX"].Length > 0 && piece.Number("INITIAL_OPEN") == 0;
        if (Items("LIBERATE_INFO").Length != (isLocked ? 1 : 0))
            return "a locked piece has one item in LIBERATE_INFO, others have none";

        var price = Items("CATALYST");
        // The pattern wants exactly one entry, while the rule for other pieces below also lets an
        // empty price pass.
        if (piece.Number("ABILITY_PIECE_TYPE") == (int)AbilityPieceType.AbilityPieceTypeUnitStory)
            return price is [CmnItemType.CmnItemTypeItemUnitSoul]
                ? null
                : "an episode's CATALYST is one kind of unit soul";
        return price.Length <= MaterialPanes && price.All(static type => type == CmnItemType.CmnItemTypeItemMaterial)
            ? null
            : $"CATALYST holds up to {MaterialPanes} materials, and nothing else";

        // Keeps only the type of each item, so "41:7:3,41:8:1" gives two types. An entry without a
        // readable type becomes 0 but still counts toward the length.
        CmnItemType[] Items(string column) =>
            Array.ConvertAll(piece[column].Split(',', StringSplitOptions.RemoveEmptyEntries),
                static item => Enum.TryParse<CmnItemType>(item.Split(':')[0], out var type) ? type : 0);
    }
}
