/*
 * Numbers the sounds for UISound.Play: a proxy button plays its authored value on a click and can
 * play Error on a refused release.
 */
namespace Tessary.UI.Base;

/// <summary>The sounds of the interface.</summary>
public enum SeId
{
    None = 0,
    Decision = 100010,
    Back = 100020,
    Confirm = 100030,
    Receipt = 100040,
    Choice = 100050,
    Release = 100060,
    Achieve = 100070,
    Failure = 100080,
    Count = 100090,
    Error = 100100,
    Start = 100110,
    Absorp = 100120,
    Shooting = 100130,
    Flick = 100140,
    Tab = 100400,
    Footer = 100410,
    Popup = 100450,
}
