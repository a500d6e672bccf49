/*
 * Show compares the wanted state with the last one and redraws only on a change. An animated
 * change keeps the object active until the clip calls Finished, which applies the wanted
 * visibility. Allow greys the button independently of that, and ApplyColor combines both states
 * into the colours.
 */
using Vantrel.Skeletal;

namespace Tessary.Battle.UI;

/// <summary>Switches the automatic battle, and shows by its spinning vane whether that is on.</summary>
public class AutoBattleButton : Component
{
    const string AutoButtonShowAnim = "AutoBattleShow", AutoButtonHideAnim = "AutoBattleHide";
    const float OffSpeed = 0.2f, OffShade = 0.25f, GrayedShade = 0.55f;

    [Authored] public Button button;
    [Authored("its clips call Finished")] ClipPlayer anim;
    [Authored] Label text;
    [Authored] SkeletonGraphic bg;

    /// <summary>
    /// On the first Show isFirst forces a full redraw, since the default values could pass for an
    /// unchanged state. _isShow is what is wanted; isShow below reads Active and stays true while
    /// the hiding clip runs.
    /// </summary>
    bool isFirst = true, isOn, grayedOut, _isShow;

    public bool isShow => Owner.Active;

    public void Show(bool show, bool isOn, bool animated)
    {
        var isSwitched = isFirst || this.isOn != isOn;
        var isShowChanged = isFirst || _isShow != show;
        isFirst = false;
        this.isOn = isOn;
        _isShow = show;
        if (isSwitched)
        {
            text.Text = Wording.Of(isOn ? UiMsg.MSG_BTL_AUTOBTN_ON : UiMsg.MSG_BTL_AUTOBTN_OFF);
            bg.Figure.TimeScale = isOn ? 1 : OffSpeed;
        }
        else if (!isShowChanged) return;

        if (isShowChanged && animated)
        {
            // Needed for hiding as well, as the clip has to play on an active object.
            Owner.Active = true;
            anim.Replay(show ? AutoButtonShowAnim : AutoButtonHideAnim);
        }
        else
        {
            // Also reached when only on and off changed: a running clip is cut short, and its end
            // state with full scale applies at once.
            anim.Stop();
            Owner.Active = show;
            Transform.LocalScale = System.Numerics.Vector3.One;
        }
        ApplyColor();
    }

    public void Allow(bool allowed)
    {
        button.Interactable = allowed;
        grayedOut = !allowed;
        ApplyColor();
    }

    public void Finished() => Owner.Active = _isShow;

    void ApplyColor()
    {
        bg.Color = Color.Lerp(grayedOut ? UIConst.GrayedColor : Color.White, Color.Black, isOn ? 0 : OffShade);
        text.Color = Color.Lerp(isOn ? UIConst.PositiveColor : UIConst.GrayedColor, Color.Black,
            grayedOut ? GrayedShade : 0);
    }
}
