/*
 * Checks that a music room puts a member where the text in its master row says.
 */
using Tessary.Master;
using Tessary.UI.Facilities;
using Vantrel.Skeletal;

namespace Vantrel.Tests;

public sealed class MusicRoomTests : NetTest
{
    [Fact]
    public void AMemberStandsExactlyWhereItsRowPutsIt()
    {
        // The colon parts x from y, and both fractions must arrive exactly. The table is loaded
        // before Open, so that the row is there when the room is filled.
        new MasterTables()
            .Add(sheet => new MusicCorpsMst { MUSIC_CORPS_ID = 1, POSITION = sheet.Text("-12.5:3.25") })
            .Load();
        var stage = new SceneObject("stage", rect: true);
        var player = new SceneObject("player", stage, rect: true) { Active = false };
        var view = new SceneObject("view", player, rect: true).Add<SkeletonGraphic>();
        stage.Add<MusicRoom>().Fill(("playerTemplate", player.Add<UnitFigure>().Fill(("view", view))),
            ("playButton", new SceneObject("play", stage).Add<UIProxyButton>())).Open(default);

        Assert.Equal(new(-12.5f, 3.25f), stage.GetBelow<UnitFigure>()!.Owner.Rect.AnchoredPosition);
    }
}
