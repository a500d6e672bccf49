namespace Vantrel.Tests;

/// <summary>A player in a lesson, who taps only what is lit.</summary>
public static class Pupil
{
    public const string Guide = "ButtonFocusGuide(Clone)", NextPage = "tipsDialog(Clone)/window/next";

    /// <summary>The button that is pointed at, not the light around it.</summary>
    public static SceneObject? Lit => SceneObject.Find(Guide) is { Exists: true } guide
        ? guide.FindBelow("front")!.GetAllBelow<UIProxyButton>().Skip(1).FirstOrDefault(static button => button.Enabled)
            ?.Owner
        : null;

    static bool TakesTouches => CommonUIManager.Instance.IsEnableTouch();

    extension(Player play)
    {
        /// <summary>Makes the one tap that the screen asks for, if it asks.</summary>
        public bool Follow()
        {
            if (play.TurnPage()) return true;
            if (!TakesTouches) return false;
            var isDrawing = Scenes.Active.Name == nameof(SceneTypes.Gacha);
            if (Lit is { Exists: true } lit) play.Tap(lit);
            else if (UIPageManager.Instance.GetPage(0) is UIFirstGetPage) play.Tap(360, 100);
            else if (isDrawing && play.CanTap("skip")) play.Tap("skip");
            else if (isDrawing && play.CanTap("btn")) play.Tap("btn");
            else return false;
            play.Step(10);
            return true;
        }

        /// <summary>Of the tips, if some are shown, and after a look at them.</summary>
        public bool TurnPage()
        {
            if (!play.CanTap(NextPage)) return false;
            play.Step(40);
            play.Tap(NextPage);
            play.Step(30);
            return true;
        }
    }
}
