/*
 * Tests the receiving side as a whole by reflection, so that a new table is covered without a test
 * of its own. The registry is built by asking ResponseList for a taker of each T_ code and
 * grouping the codes by response type. For each such type the main test writes sample rows with
 * the table's own definition, receives them in the full, update and delete modes that exist, and
 * searches the leaves of the store for the sample numbers. This rests on Samples giving out no
 * number twice.
 */
using Codes = Tessary.ConnectkeyConst;

namespace Vantrel.Tests;

/// <summary>Walks all tables that the client takes from replies, as the server writes them.</summary>
public class ReplyWalkTests : NetTest
{
    /// <summary>The codes that the client takes, with whoever takes them.</summary>
    static readonly ILookup<Type, (string Code, ReceiveMode Mode)> registry =
        typeof(ConnectkeyConst).GetFields().Where(static field => field.Name.StartsWith("T_"))
            .Select(static field => (string)field.GetRawConstantValue()!)
            .Select(static code => (Code: code, Response: ResponseList.TryCreate(code, out var taker) ? taker : null))
            .Where(static entry => entry.Response is not null)
            .ToLookup(static entry => entry.Response!.GetType(),
                static entry => (entry.Code, entry.Response!.ReceiveMode));

    /// <summary>Known, but not taken from replies.</summary>
    static readonly Type[] passedOver =
        [typeof(BattleGroupMstResponse), typeof(DebugToolResponse), typeof(DownloadSceneSettingMstResponse)];

    /// <summary>Tables that add to what came before even when they are full ones.</summary>
    static readonly Type[] growing =
    [
        typeof(UserArenaShieldInfoResponse), typeof(MonsterMstResponse), typeof(QuestPhaseMstResponse),
        typeof(WaveBattleInfoResponse),
    ];

    /// <summary>What the client drops from the players whom it asked to be friends.</summary>
    static readonly string[] droppedFromAsked =
        [Codes.P_LIMITBREAK_LV, Codes.P_AWAKE_LV, Codes.P_FRIEND_CNT, Codes.P_FRIEND_CNT_ADD, Codes.P_ARCHIVE_INFO];

    /// <summary>
    /// The test framework makes a new instance for each case, so numbers start over there, but rows
    /// within one case share none.
    /// </summary>
    readonly Samples samples = new();

    /// <summary>
    /// The names are looked up again with Single, so two response types must not share a short
    /// name.
    /// </summary>
    public static TheoryData<string> Responses => [.. registry.Select(entry => entry.Key.Name)];

    /// <summary>
    /// A new response class needs either a code by which ResponseList creates it or an entry in
    /// passedOver; otherwise the two sets differ.
    /// </summary>
    [Fact]
    public void EveryOtherResponseIsRegistered()
    {
        var all = typeof(BaseResponse).Assembly.GetTypes().Where(t => t.IsSubclassOf(typeof(BaseResponse)));

        Assert.Equal(all.Where(t => !t.IsAbstract).Except(passedOver).ToHashSet(),
            [.. registry.Select(entry => entry.Key)]);
    }

    [Fact]
    public void NoTwoTablesOrColumnsGoByTheSameCode()
    {
        Assert.Distinct(typeof(ConnectkeyConst).GetFields().Select(static field => field.GetRawConstantValue()));
        Assert.All(WireTables.All, table =>
        {
            // Distinct keeps the order, so the lists are equal only if no column repeats. Cells
            // are looked up by column name, and a second column of the same name would not be
            // found.
            var columns = (string[])WireTables.Call(table, "Columns")!;
            Assert.Equal(columns.Distinct(), columns);
        });
    }

    [Theory, MemberData(nameof(Responses))]
    public void WhatTheServerWritesReachesTheStore(string name)
    {
        var response = registry.Single(entry => entry.Key.Name == name).Key;
        // These responses store nothing, so there would be no numbers to look for.
        if (WireTables.DefinitionOf(response, typeof(IgnoredResponse<>)) is not null) return;
        // Gives null if the response has no code for the mode, because the default of the tuple
        // has no text; the update and delete parts below are then skipped.
        string? Code(ReceiveMode mode) => registry[response].FirstOrDefault(entry => entry.Mode == mode).Code;
        var full = Code(ReceiveMode.Default)!;
        var first = Sample(response);
        var second = Sample(response);
        var third = Sample(response);

        ReceiveRows(full, first);
        AssertStored(first);
        ReceiveRows(full, second);
        AssertStored(second);
        // A full table replaces what was stored before, except in the tables listed as growing.
        if (!growing.Contains(response)) AssertNotStored(first);

        if (Code(ReceiveMode.Update) is { } update)
        {
            ReceiveRows(full, first, second);
            // Receiving a known row as an update must replace it. If it were appended, its numbers
            // would be listed twice and the count would rise, which a mere search for the numbers
            // would not show.
            var numbers = Leaves.Of(Store).Count;
            ReceiveRows(update, second);
            Assert.Equal(numbers, Leaves.Of(Store).Count);
            // A row with a new key is added and leaves the other two alone.
            ReceiveRows(update, third);
            AssertStored(first);
            AssertStored(second);
            AssertStored(third);
            // After updates a full table must still clear the rest, including what the updates
            // added.
            ReceiveRows(full, third);
            AssertNotStored(second);
        }
        if (Code(ReceiveMode.Delete) is { } delete)
        {
            ReceiveRows(full, first, second);
            // Deletes by sending the whole first row again; the second must survive.
            ReceiveRows(delete, first);
            AssertStored(second);
            AssertNotStored(first);
        }
    }

    /// <summary>
    /// The columns of the first row serve for all, so the rows must come from the same table.
    /// </summary>
    static void ReceiveRows(string code, params JsonKeyValue[] rows) =>
        Receive(code, new(rows[0].P_KEYS, [.. rows.Select(row => row.P_VALUES[0])]));

    /// <summary>A row as the response's own table definition writes it.</summary>
    JsonKeyValue Sample(Type response)
    {
        // Both generic bases name the table definition first and the row type second. A response
        // with neither base fails here, so a new kind of base must be added to this lookup.
        var definition = WireTables.DefinitionOf(response, typeof(RowsResponse<,>))
            ?? WireTables.DefinitionOf(response, typeof(RecordResponse<,>));
        var table = definition!.GenericTypeArguments[0];
        var row = definition.GenericTypeArguments[1];
        var rows = Array.CreateInstance(row, 1);
        rows.SetValue(samples.Make(row), 0);
        var written = (JsonKeyValue)WireTables.Call(table, "Write", rows)!;
        // Empties the columns that the client drops. Their sample numbers would not reach the
        // store, and AssertStored would fail over them.
        if (response == typeof(FriendLeadUnitInfoReqResponce))
        {
            foreach (var column in droppedFromAsked)
                written.P_VALUES[0][Array.IndexOf(written.P_KEYS, column)] = "";
        }
        return written;
    }

    /// <summary>
    /// No sample number of the row may be left over once the store's leaves are taken away, so a
    /// single lost column fails the test.
    /// </summary>
    void AssertStored(JsonKeyValue row) => Assert.Empty(Pieces(row).Except(Leaves.Of(Store)));

    /// <summary>
    /// Stricter than the opposite of AssertStored: not one number of the row may remain, so a row
    /// that is only half cleared fails too.
    /// </summary>
    void AssertNotStored(JsonKeyValue row) => Assert.Empty(Pieces(row).Intersect(Leaves.Of(Store)));

    /// <summary>The sample numbers of a row.</summary>
    static IEnumerable<string> Pieces(JsonKeyValue row) =>
        row.P_VALUES[0].SelectMany(cell => Leaves.Split(cell!)).Where(Samples.IsSample);
}
