/*
 * Leads a Player from the title to home by waiting for each thing to show and tapping it. SignUp
 * runs Register, which itself leaves the title first, and then waits for the home scene.
 * CloseLoginBonus is a step of its own, to be called after that.
 */
namespace Vantrel.Tests;

/// <summary>A player's way from the game's start to home.</summary>
public static class Arrival
{
    extension(Player play)
    {
        // The button can be there before it takes touches, so both are awaited.
        public void WaitForTitle() =>
            play.Until(() => SceneObject.Find("start") is { } area && area.Get<Button>()!.IsInteractable);

        public void LeaveTitle()
        {
            play.WaitForTitle();
            play.TapWhenReady("start");
        }

        public void EnterName(string name)
        {
            play.TapWhenReady("field");
            play.Type(name);
            play.TapWhenReady("OK");
        }

        public void SignUp()
        {
            play.Register();
            play.Until(() => Scenes.Active.Name == nameof(SceneTypes.Home));
        }

        /// <summary>Up to the download, if there is one.</summary>
        public void Register()
        {
            play.LeaveTitle();
            play.TapWhenReady("check");
            play.TapWhenReady("はい");
            play.EnterName("ヒカリ");
            play.TapWhenReady("はい");
            // With nothing to download, the wait for "size" below would be in vain.
            if (AppManager.Instance.DownloadSize == 0) return;
            play.Until(() => play.Sees("size"));
            play.TapWhenReady("はい");
        }

        /// <summary>It welcomes the player at home, once a day.</summary>
        public void CloseLoginBonus()
        {
            play.Until(() => play.Sees("毎日の差し入れ"));
            play.Until(() => play.TapThrough("OK", "quest"));
        }
    }
}
