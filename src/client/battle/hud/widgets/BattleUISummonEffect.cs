/*
 * Plays the lead-in to a summon. Setup loads the beast's icon, and StartEffect stores the callback
 * and starts a clip that calls the fader, flare and end methods. OnEndAnimation hides the object
 * and hands control back through the callback.
 */
using Vantrel.Effects;

namespace Tessary.Battle.UI;

/// <summary>Leads into a summon: the beast's sign, a flare, and the screen turns white.</summary>
public class BattleUISummonEffect : Component
{
    const float FaderSeconds = 0.4f;
    const int FlareTrigger = 1;

    [Authored("calls StartFader, ShowFlare, HideFlare and OnEndAnimation")] ClipPlayer anim;
    [Authored] Image icon;
    [Authored] EffectInstance flare;

    Action? callback;

    public void Setup(int beastID)
    {
        // An id of 0, an unknown beast or a serial number of 0 leaves the icon as it was.
        if (beastID == 0 || MasterUtil.GetBeastMst(beastID) is not { SERIAL_NUM: not 0 } beast) return;
        UIPageManager.Instance.LoadIcon(IconCollectionType.beast, beast.SERIAL_NUM, beast.ICON_AB_ID, icon.Expect());
    }

    public void StartEffect(Action? ended)
    {
        callback = ended;
        Owner.Active = true;
        flare.SetShown(false);
        anim.Replay();
    }

    public void StartFader()
    {
        var display = Owner.GetAbove<BattleUIManager>();
        display.IfExists?.ShowSummonFader(true, FaderSeconds);
    }

    public void ShowFlare()
    {
        flare.SetShown(true);
        flare.Play();
    }

    public void HideFlare()
    {
        flare.Stop();
        flare.SetShown(false);
    }

    public void OnEndAnimation()
    {
        // Taken out of the field first, so a callback that starts the effect again does not have
        // its new callback erased.
        var ended = callback;
        callback = null;
        Owner.Active = false;
        ended?.Invoke();
    }

    /// <summary>
    /// Every start of the flare kicks its trigger, so ShowFlare only has to play it.
    /// </summary>
    protected override void OnCreated() => flare.PlayStarted += OnFlarePlayedEvent;

    static void OnFlarePlayedEvent(EffectInstance started) => started.KickTrigger(FlareTrigger);
}
