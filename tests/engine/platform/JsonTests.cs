/*
 * Checks which members Json writes and reads, and in what form, on a small set of nested types.
 * Save mixes supported fields with ones that have to be left out: static, private, dictionary and
 * delegate.
 */
using Vantrel.Platform;

namespace Vantrel.Tests.Platform;

public class JsonTests
{
    enum Side { Left, Right }

    class Score
    {
        public int hits = 3;
    }

    struct Cell
    {
        public short x;
        public Vector2 at;
    }

    class Base
    {
        public Side side = Side.Right;
    }

    class Save : Base
    {
        public static int Version = 7;
        public string? name;
        public int[]? ids;
        public List<Cell>? cells;
        public Score? score;
        public Dictionary<int, int>? cache;
        public Action? callback;
        int secret = 5;

        public int Secret => secret;
    }

    [Fact]
    public void MembersFollowTheirDeclarationAndNullIsWrittenAsEmpty() => Assert.Equal(
        """{"side":1,"name":"","ids":[],"cells":[],"score":{"hits":3}}""", Json.Write(new Save()));

    [Fact]
    public void ObjectsSurviveTheWayThereAndBack()
    {
        var save = new Save
        {
            name = "竜<\"\n", ids = [1, -2], cells = [new Cell { x = 4, at = new Vector2(0.1f, 2) }],
            score = new Score { hits = 9 },
        };
        var text = Json.Write(save);
        Assert.Contains("竜<", text);
        var back = Json.Read<Save>(text);
        // Comparing texts covers all written members at once.
        Assert.Equal(text, Json.Write(back));
        Assert.Equal(new Vector2(0.1f, 2), back.cells![0].at);
    }

    [Fact]
    public void UnknownMembersArePassedOverAndMissingOnesKeepTheirDefault()
    {
        // Names must match in case, so "Side" does not set side; the nested "side" inside "extra"
        // and the private secret are ignored too.
        var save = Json.Read<Save>("""{"extra":{"side":[0]},"Side":0,"secret":1,"name":null,"score":{}}""");
        Assert.Equal((Side.Right, 5, 3), (save.side, save.Secret, save.score!.hits));
        Assert.Null(save.ids);
    }
}
