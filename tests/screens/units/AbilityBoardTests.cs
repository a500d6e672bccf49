/*
 * Checks that the ability board and the server agree on which pieces can be opened and what they
 * cost. Begin signs up and sends debug commands for the goods needed, OpenBoard and CloseBoard
 * frame the work on Ren's board, and Try attempts one piece, holding the dialog's offer against
 * the server's answer. A refusal throws the player back to home, so ReturnAfterRefusal opens the
 * board again before the test goes on.
 */
using Tessary.UI.Unit;

namespace Vantrel.Tests;

/// <summary>The ability board, through its real page and the real server.</summary>
public sealed class AbilityBoardTests : PlayedGame
{
    const int Ren = 101, Courier = 101001, StrengthPiece = 6, LifePiece = 8;
    const int Materials = 22, Souls = 26, QuestsCleared = 40, LimitBreaks = 53;

    static UIUnitAbilityBoard Board => UIUnitAbilityBoard.Instance!;
    static AbilityPieceDialog? Dialog => SceneObject.FindComponent<AbilityPieceDialog>();

    /// <summary>
    /// Built anew on each use, in the order of the master rows. Rows without an icon on the board
    /// give null and are dropped by OfType.
    /// </summary>
    static UIUnitAbilityIcon[] Pieces => [.. MasterUtil.GetUnitDressAbilityPieceMstList(Courier)
        .Select(row => Board.GetAbilityIcon(row.PIECE_NO)).OfType<UIUnitAbilityIcon>()];

    [Fact]
    public void InAnyOrderItOffersWhatTheServerGrantsAtThePriceShown()
    {
        // The fixed seed repeats the same choices in each run, so a failure can be reproduced.
        var dice = new Random(19);
        Begin(Materials, Souls);
        OpenBoard();
        var granted = Enumerable.Range(0, 20).Count(_ => TryAny());
        CloseBoard();

        Ask(new DebugToolRequest($"{LimitBreaks}"));
        OpenBoard();
        // The limit breaks make the board open with a demonstration. It must end before pieces are
        // counted or tapped.
        Assert.True(Board.IsDemonstration);
        Until(() => !Board.IsDemonstration);
        Assert.Equal(108, Pieces.Length);
        granted += Enumerable.Range(0, 12).Count(_ => TryAny());
        // Of 32 tries at least 12 must be granted and at least 2 refused, so both branches of Try
        // are known to have run.
        Assert.InRange(granted, 12, 30);

        var states = States();
        CloseBoard();
        // A board built afresh must show the same states as the one that was updated piece by
        // piece.
        OpenBoard(afresh: true);
        Assert.False(Board.IsDemonstration);
        Assert.Equal(states, States());

        // Read before the reboot, so that the battle's numbers come from newly loaded data. The
        // detail page leaves the ark out, so its share is subtracted from the battle's status.
        var shown = UIUnitDetail.GetPassiveUnit(UnitDataHolder.GetUnit(Ren).unitUid)!.GetFinalStatus();
        Reboot();
        WaitForTitle();
        LeaveTitle();
        Depart("はじめての配達");
        var status = AwaitFight().PlayerParty.UnitList[0].Status;
        var fought = status.GetStatusParam().FinalStatus;
        var ark = status.ArkStatus;
        Assert.Equal((shown.Hp, shown.Atk, shown.Def),
            (fought.Hp - ark.Hp, fought.Atk - ark.Atk, fought.Def - ark.Def));

        // Mostly one within reach, or little would ever be granted.
        bool TryAny()
        {
            var anywhere = dice.Next(5) == 0;
            // One try in five may take any piece not yet activated, even one out of reach; the
            // others need their dependency cleared. Locked pieces remain candidates. An empty
            // choice would make the index below throw.
            var open = Array.FindAll(Pieces, piece => !piece.IsActivated && (anywhere || piece.IsDependencyCleared));
            return Try(open[dice.Next(open.Length)]);
        }

        static (bool, bool, bool)[] States() =>
            [.. Pieces.Select(piece => (piece.IsLocked, piece.IsActivated, piece.IsDependencyCleared))];
    }

    [Fact]
    public void ARefusalWinsNothingAndAMaterialLeadsToItsQuest()
    {
        Begin(Materials, QuestsCleared);
        OpenBoard();
        Tap($"piece_{StrengthPiece}/button");
        // Opens the piece behind the board's back. The dialog is already up and still offers it,
        // so decide asks for the piece a second time and is refused.
        Ask(new UnitDressAbilityPieceOpenRequest(Courier, StrengthPiece));
        Tap("window/decide");
        Until(() => play.CanTap("OK"));
        Assert.False(Board.IsDemonstration || Board.GetAbilityIcon(StrengthPiece)!.IsActivated);
        ReturnAfterRefusal();

        Tap($"piece_{LifePiece}/button");
        Tap("price/a/info");
        Tap("手に入る場所");
        Tap("行く");
        Skip(() => play.CanTap("はじめての配達"));
        // The jump to the quest must take the board's panes and its scene with it.
        Assert.Empty(SceneObject.FindComponents<UIUnitAbilityStatusPane>());
        Assert.Null(Scenes.Find("ot_abilityboard_001"));
    }

    [Fact]
    public void ItFollowsAFingerAndSnapsWithAPinch()
    {
        Begin();
        OpenBoard();
        var piece = Board.GetAbilityIcon(LifePiece)!;
        var near = piece.Transform.WorldScale.X;
        var start = Aim.At(piece.Owner);
        play.Land(start);
        play.Move(start, start + new Vector2(200, 0), 20);
        // The finger moves 200 to the right; the piece may trail it by up to 40 or lead by 20.
        Assert.InRange(Aim.CenterOf(piece.Owner).X - start.X, 160, 220);
        play.Lift(start + new Vector2(200, 0));
        Until(() => !Board.IsBoardMoving);
        // A drag that began on a piece must not count as a tap on it.
        Assert.True(Dialog == null);

        play.Pinch(300, 60);
        // The fingers close to a fifth of their distance, yet the board goes to a fixed scale:
        // 1280 / 2100 / 1.2, about 0.51 of the near one. Spreading them brings back the near
        // scale.
        Assert.Equal(1280f / 2100 / 1.2f, piece.Transform.WorldScale.X / near, 0.01f);
        play.Pinch(60, 300);
        Assert.True(Dialog == null);
        Assert.Equal(near, piece.Transform.WorldScale.X, 0.01f);
    }

    /// <returns>The dialog offered it.</returns>
    bool Try(UIUnitAbilityIcon piece)
    {
        // The click is repeated until the dialog appears, as the board may not take the first one.
        Until(() =>
        {
            Board.OnClickAbilityPiece(piece);
            return Dialog != null;
        });
        if (!Dialog!.Transform.Find("window/decide")!.Owner.Get<UIProxyButton>()!.IsSelectable())
        {
            Tap("window/close");
            // The dialog refuses the piece, so the same request goes straight to the server, which
            // must refuse it too. The wait also ends on success, so that a wrongly granted piece
            // fails at the assertion with its number.
            var call = ServerCall.SendAlone(new UnitDressAbilityPieceOpenRequest(Courier, piece.PieceNo));
            Until(() => play.CanTap("OK") || call.Succeeded);
            Assert.False(call.Succeeded, $"piece {piece.PieceNo} wasn't offered");
            ReturnAfterRefusal();
            return false;
        }

        var wasLocked = piece.IsLocked;
        var panes = SceneObject.FindComponents<UIRequirementMaterialPane>().FindAll(pane => pane.Owner.Active);
        // Taken before buying, since the amounts owned are needed afterwards.
        var price = panes.ConvertAll(static pane => pane.MyParameter!);
        Assert.All(panes, static pane => Assert.Equal(
            $"<size=+8>{pane.MyParameter!.RequireNum}</size>/{pane.MyParameter.PossessionNum}", pane.QuantityText.Text));
        Tap("window/decide");
        // Story pieces ask for confirmation once more.
        if (piece.GetShapeType() == UIUnitAbilityIcon.ShapeType.UnitStory) Tap("window/yes");
        Until(() => Board.IsDemonstration);
        Until(() => !Board.IsDemonstration && Dialog == null);
        // A locked piece is only unlocked by the first purchase and gives (false, false); one
        // already unlocked is activated and gives (false, true).
        Assert.Equal((false, !wasLocked), (piece.IsLocked, piece.IsActivated));
        // Exactly the price shown must be gone: with 10 owned and 3 required, 7 remain.
        Assert.All(price, item => Assert.Equal(item.PossessionNum - item.RequireNum,
            GrowthCosts.Owned(CmnItemType.CmnItemTypeItemMaterial, item.ItemID)));
        return true;
    }

    /// <summary>Home is loaded anew.</summary>
    static void ReturnAfterRefusal()
    {
        Until(() => play.TapThrough("OK", "quest"));
        Assert.Empty(SceneObject.FindComponents<UIUnitAbilityStatusPane>());
        OpenBoard();
    }

    void Begin(params int[] goods)
    {
        SignUp();
        CloseLoginBonus();
        foreach (var id in goods) Ask(new DebugToolRequest($"{id}"));
    }

    static void OpenBoard(bool afresh = false)
    {
        UIUnitAbilityBoard.CreateInstance()!.EnterModal(UnitDataHolder.GetUnit(Ren), Courier, null, afresh);
        // The transition's end isn't enough; the extra steps let the board settle before it is
        // used.
        Until(() => !Board.IsTransitionBusy());
        play.Step(70);
    }

    void CloseBoard()
    {
        Tap("もどる");
        // Closing only switches the board off, so it is checked for being inactive, not for being
        // gone.
        Until(() => !Board.Owner.Active && !Board.IsTransitionBusy());
    }
}
