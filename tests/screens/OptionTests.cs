/*
 * Works through the options dialog and checks that each control changes its own stored value,
 * takes effect, outlasts a restart and can be reset. Settings flattens the four stored records
 * into strings, so that a set difference shows just what a tap has changed. OpenOptions expects
 * Home, and ScrollTo brings a control into reach before it is tapped. The second test follows one
 * graphics switch into a story scene and looks at the layer it governs.
 */
using Ovrane.Sound;
using Tessary.Scene;
using Tessary.UI.Option;
using Vantrel.Effects;

namespace Vantrel.Tests;

public class OptionTests : PlayedGame
{
    const int OnTheHills = 2;

    /// <summary>A control, and the one stored value that it changes.</summary>
    static readonly (string Control, string Change)[] controls =
    [
        ("Battle/rows/row0/toggle", "battle 2:0"), ("Battle/rows/row1/toggle", "battle 3:0"),
        ("row2/toggle0", "battle 8:0"), ("row2/toggle1", "battle 9:0"),
        ("row2/toggle2", "battle 10:0"), ("row2/toggle3", "battle 11:0"),
        ("Battle/rows/row3/toggle", "battle 16:0"), ("Battle/rows/row4/toggle", "battle 17:0"),
        ("Battle/rows/row5/choices/choice1", "battle 20:1"), ("Battle/rows/row6/toggle", "battle 21:0"),
        ("Battle/rows/row7/choices/choice2", "battle 22:2"),
        ("Graphics/rows/row0/choices/choice0", "graphic 0:0"), ("Graphics/rows/row1/choices/choice0", "graphic 1:1"),
        ("Graphics/rows/row2/toggle", "graphic 2:0"), ("Graphics/rows/row3/choices/choice0", "graphic 3:1"),
        ("Graphics/rows/row4/choices/choice0", "graphic 4:1"), ("Scenario/rows/row0/toggle", "story 0:1"),
    ];

    /// <summary>
    /// Each entry is the record's name and one key with its value, such as "battle 2:0". The name
    /// keeps equal pairs of different records apart.
    /// </summary>
    static string[] Settings =>
    [
        .. Pairs("battle", Store.BattleSetting.GetString()), .. Pairs("graphic", Store.GraphicSetting.GetString()),
        .. Pairs("story", Store.ScenarioSetting.GetString()), .. Pairs("sound", Store.SoundSetting.GetString()),
    ];

    static UIOptionList List => SceneObject.FindComponent<UIOptionList>()!;

    [Fact]
    public void EachSettingChangesItsOwnValueSurvivesARestartAndCanBeReset()
    {
        SignUp();
        CloseLoginBonus();
        var defaults = Settings;
        OpenOptions();
        foreach (var (control, change) in controls)
        {
            var before = Settings;
            Tap(ScrollTo(control));
            // Except leaves the entries that were not there before the tap. Going from "battle
            // 2:1" to "battle 2:0" gives just "battle 2:0"; a second changed value would add an
            // entry and fail.
            Assert.Equal([change], Settings.Except(before));
        }
        // The graphics choices tapped in the loop must have reached the running game and not just
        // its records.
        Assert.Equal((Screen.NativeWidth / 2, 30), (Screen.Width, Time.TargetFrameRate));
        Assert.True(EffectSystem.LowSpec);
        foreach (var (row, category) in new[] { SoundCategory.Bgm, SoundCategory.Se, SoundCategory.Voice }.Index())
        {
            Assert.True(SoundManager.GetCategoryVolume(category) > 0);
            var knob = Aim.At(Aim.Find(ScrollTo($"row{row}/slider/track/knob")));
            // The knob is dragged level to the screen's left edge, beyond the track's end, so the
            // slider stops at its lowest value, 0.
            play.Drag(knob, knob with { X = 0 });
            Assert.Equal(0, SoundManager.GetCategoryVolume(category));
        }
        play.Press(Key.Escape);
        Until(() => List == null);
        // The three sliders stand for keys 1 to 3; key 0 has no part in the drags and keeps its
        // 90.
        Assert.Equal("0:90-1:0-2:0-3:0", Store.SoundSetting.GetString());

        var chosen = Settings;
        // The records in memory are replaced by fresh ones, so the values compared after the
        // reboot must have been read back from what was saved.
        Store.BattleSetting = new();
        Store.GraphicSetting = new();
        Store.ScenarioSetting = new();
        Store.SoundSetting = new();
        Reboot();
        LeaveTitle();
        Until(() => IsIn(SceneTypes.Home));
        OpenOptions();
        Assert.Equal(chosen, Settings);
        Assert.Equal((30, true, 0),
            (Time.TargetFrameRate, EffectSystem.LowSpec, SoundManager.GetCategoryVolume(SoundCategory.Bgm)));

        foreach (var block in (string[])["Battle", "Graphics", "Scenario", "Sound"]) Tap(ScrollTo($"{block}/reset"));
        Tap("OptionDialog(Clone)/window/close");
        // Lists what differs from the first start. The two entries left are choices that the
        // defaults did not hold in this form; after a reset they are written out as 0.
        Assert.Equal(["battle 20:0", "battle 22:0"], Settings.Except(defaults));
    }

    [Fact]
    public void TheNextStoryOnAStageHasPostEffectsAsTheyWereSet()
    {
        SignUp();
        CloseLoginBonus();
        // The order matters, because the same toggle is tapped in both rounds: the first tap turns
        // the effects off, the second turns them on again.
        foreach (var isOn in (bool[])[false, true])
        {
            OpenOptions();
            Tap(ScrollTo("Graphics/rows/row2/toggle"));
            Tap("OptionDialog(Clone)/window/close");
            Until(() => List == null);
            Tap("close");
            Until(() => play.CanTap("quest"));
            AppManager.Instance.SceneController.GetCurrentScene()!
                .ScenePush(SceneTypes.Adv, new AdvSceneParameters(OnTheHills, SceneTypes.Home, null));
            Until(() => Story != null && Corners() != null);
            Assert.Equal(isOn, Corners()!.Enabled);
            Skip(() => IsIn(SceneTypes.Home) && play.CanTap("quest"));
        }

        // Several layers may exist, so the one is taken whose mask contains the EnvEffect bit. It
        // is null until the stage has been built, which the wait above allows for.
        static PostLayer? Corners() => SceneObject.FindComponents<PostLayer>()
            .FirstOrDefault(static layer => (layer.VolumeMask & Layers.Mask("EnvEffect")) != 0);
    }

    /// <summary>
    /// Splits "2:0-3:0" of the record "battle" into "battle 2:0" and "battle 3:0".
    /// </summary>
    static IEnumerable<string> Pairs(string record, string text) => text.Split('-').Select(pair => $"{record} {pair}");

    void OpenOptions()
    {
        Tap("メニュー");
        Tap("options");
        Until(() => play.CanTap("Battle/reset"));
    }

    /// <summary>
    /// Moves from the top, 1, to the bottom, 0, in steps of 0.1 until the control answers, and does
    /// not scroll if it already does. The limit lies below 0 and the position is clamped, so that
    /// rounding cannot leave out the bottom. The name comes back even when the control was not
    /// reached, and the caller's tap then has to deal with it.
    /// </summary>
    string ScrollTo(string control)
    {
        for (var position = 1f; !play.CanTap(control) && position > -0.1f; position -= 0.1f)
        {
            List.ScrollRect.VerticalPosition = Math.Max(position, 0);
            play.Step(2);
        }
        return control;
    }
}
