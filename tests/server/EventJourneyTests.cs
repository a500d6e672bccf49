/*
 * Walks through one daily event dungeon by touch, from the events page through battle to the area
 * map, where no try is left.
 */
using Tessary;

namespace Vantrel.Tests;

/// <summary>Events and missions as a player walks through them.</summary>
public sealed class EventJourneyTests : PlayedGame
{
    [Fact]
    public void TheDailyDungeonIsPlayedOnceAndTheWayLeadsBackToTheEvents()
    {
        SignUp();
        CloseLoginBonus();
        Tap("events");
        Tap("sealed");
        See("で30分開放");
        Tap("banner-905/face");
        See("かぎを1本使って開放しますか？");
        Tap("window/close");
        Tap("もどる");

        Until(() => play.CanTap("sealed"));
        // Scrolls the list until the banner can be tapped.
        SceneObject.Find("banner-901")!.GetAbove<UI.ScrollView>()!.VerticalPosition = 0;
        play.Step(60);
        Tap("banner-901/face");
        play.Step(30);
        Tap("けさの仕分け");
        Tap("助っ人なしで行く");
        Tap("出発！");
        DecideWave(isWin: true);
        DecideWave(isWin: true);
        Skip(() => IsIn(SceneTypes.BattleResult));
        Until(() =>
        {
            // The result's dialogs come in no fixed order here; the scene is asked before each
            // button, since a tap may have left it.
            foreach (var button in (string[])["OK", "いいえ", "つぎへ", "screenBtn"])
                if (IsIn(SceneTypes.BattleResult) && play.CanTap(button)) play.Tap(button);
            return IsIn(SceneTypes.AreaMap);
        });
        See("のこり0回");
    }
}
