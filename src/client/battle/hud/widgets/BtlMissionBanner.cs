/*
 * Shows one message at a time and queues those that come meanwhile; the clip's call to Hide starts
 * the next, or switches the object off.
 */
using Vantrel.Skeletal;

namespace Tessary.Battle.UI;

/// <summary>Tells of fulfilled missions, one after the other.</summary>
public class BtlMissionBanner : Component
{
    [Authored] SkeletonGraphic skeletal;
    [Authored] public Label text;
    [Authored("brings the text in, and calls Hide")] ClipPlayer anim;

    readonly Queue<string> textStack = [];
    bool isBusy;

    public void Show(string message)
    {
        if (isBusy)
        {
            textStack.Enqueue(message);
            return;
        }
        isBusy = Owner.Active = true;
        text.SetFitted(message);
        text.Color = Color.White.WithAlpha(0);
        skeletal.Replay("anim");
        anim.Replay();
    }

    public void Hide()
    {
        isBusy = false;
        // Show queues whatever comes while isBusy is set, so the flag has to be cleared before
        // this call.
        if (textStack.TryDequeue(out var next)) Show(next);
        else Owner.Active = false;
    }
}
