/*
 * Checks the sheets that SheetWriter builds from row structs, once against literal bytes and
 * otherwise by reading them back through Accessor. A test takes the schema from the row type, adds
 * rows out of key order and compares what comes out. Texts go through writer.Text first, because a
 * row holds only a number for them. Row types that don't suit the format are tried on
 * SheetSchema.FaultOf alone.
 */
using Ovrane.BinarySheet;
using Vantrel.Content.Sheets;

namespace Vantrel.Tests;

public class SheetWriterTests
{
    [Fact]
    public void WritesTheFormatByteByByte()
    {
        var writer = new SheetWriter(SheetSchema.Of<TrophyMst>());
        writer.Add(new TrophyMst { TROPHY_ID = 9, NAME = writer.Text("Gold") });
        // Added last but expected first, since rows are sorted by signed key. The 5 in crc32 is
        // replaced by a value the writer computes.
        writer.Add(new TrophyMst { TROPHY_ID = -2, crc32 = 5 });

        // Positions count from the body, so the 10 bytes of "TROPHY_ID\0" at 48 put the next name
        // at 58. "Gold" ends at 79, and one zero brings the rows to 80.
        byte[] expected =
        [
            .. "tsry"u8, 1, 0, 0, 0, 16, 0, 0, 0, 0, 0, 0, 0, // version 1, body at 16
            80, 0, 0, 0, 12, 0, 0, 0, 2, 0, 0, 0, 2, 0, 0, 0, // rows at 80, 12 bytes each, 2 rows, 2 columns
            32, 0, 0, 0, 63, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, // columns at 32, sheet name at 63, key in column 0
            4, 0, 0, 0, 48, 0, 0, 0, 16, 0, 4, 0, 58, 0, 0, 0, // Int32 at 0 named at 48, String at 4 named at 58
            .. "TROPHY_ID\0NAME\0TROPHY_MST\0Gold\0"u8, 0,
            0xFE, 0xFF, 0xFF, 0xFF, 0, 0, 0, 0, 0x61, 0xFF, 0x55, 0x33,
            9, 0, 0, 0, 74, 0, 0, 0, 0x1B, 0x7C, 0xC4, 0x8E,
        ];
        Assert.Equal(expected, writer.ToArray());
    }

    [Fact]
    public void CompositeKeysFollowFromTheColumnsAfterThem()
    {
        var levels = new SheetWriter(SheetSchema.Of<ArkLvMst>());
        levels.Add(new ArkLvMst { ARK_ID = 5, LV = 3 });
        levels.Add(new ArkLvMst { ARK_ID = 4, LV = 70000 });
        var arks = new Accessor<ArkLvMst>(levels.ToArray());
        Assert.Equal(0, arks.FindCompositeKey(4, 70000u, out _));
        // The first column fills the upper 32 bits and the second the lower, so an LV of 70000
        // can't spill into ARK_ID.
        Assert.Equal(1, arks.FindUInt64(5ul * 0x1_0000_0000 + 3, out _));

        var voices = new SheetWriter(SheetSchema.Of<UnitDressVoiceMst>());
        foreach (var (dress, tag) in new[] { (2, "win"), (1, "win"), (2, "damage") })
            voices.Add(new UnitDressVoiceMst { UNIT_DRESS_ID = dress, VOICE_TAG = voices.Text(tag) });
        var rows = new Accessor<UnitDressVoiceMst>(voices.ToArray());
        // "win" stays ahead of "damage" within dress 2, so equal dresses aren't put in
        // alphabetical order.
        Assert.Equal([1, 2, 2], rows.Select(row => row.UNIT_DRESS_ID));
        Assert.Equal(["win", "win", "damage"], rows.Select(row => row.VOICE_TAGValue(rows)));
        Assert.True(rows.DeepValidation([]));
    }

    [Fact]
    public void TextKeysAreSortedByTheirBytes()
    {
        var writer = new SheetWriter(SheetSchema.Of<DefineMst>());
        foreach (var key in new[] { "い", "b", "a_b", "aB", "あ" })
            writer.Add(new DefineMst { DEFINE_KEY = writer.Text(key), DEFINE_VALUE = writer.Text("x" + key) });
        var rows = new Accessor<DefineMst>(writer.ToArray());
        // In UTF-8 "B" is 0x42 and "_" is 0x5F, so "aB" comes before "a_b"; the kana begin with
        // 0xE3 and come last.
        Assert.Equal(["aB", "a_b", "b", "あ", "い"], rows.Select(row => row.DEFINE_KEYValue(rows)));
        Assert.Equal(3, rows.FindString("あ", out var found));
        Assert.Equal("xあ", found.DEFINE_VALUEValue(rows));
    }

    [Theory]
    [InlineData(typeof(TrophyMst), null)]
    [InlineData(typeof(Unsealed), "its last line must be: public uint crc32;")]
    [InlineData(typeof(Fractional), "PRICE must be an int, or a uint that stands for a text")]
    public void ARowTypeThatTheGameWouldMisreadIsTold(Type row, string? fault) =>
        Assert.Equal(fault, SheetSchema.FaultOf(row));

    struct Unsealed
    {
        public int ID;
        public uint NAME;
    }

    struct Fractional
    {
        public int ID;
        public float PRICE;
        public uint crc32;
    }
}
