/*
 * Queues messages as actions and plays them one at a time on a single object. That object's active
 * state doubles as the busy mark: a message that comes while it is inactive starts at once, and
 * others wait until the sequence before them ends and calls ShowNext.
 */
using Vantrel;
using Vantrel.Animation;
using Vantrel.UI;

namespace Tessary.UI;

/// <summary>Shows short messages, one after another.</summary>
public class UINotificationMessage : Component
{
    public enum Point
    {
        Top = 0,
        Center = 1,
        Bottom = 2,
    }

    const float ShowSeconds = 1.7f, LeaveSeconds = 0.2f;

    [Authored] SceneObject item;
    [Authored] Label text;

    readonly Queue<Action> waiting = [];

    public void RegisiterMessage(string message, Action<SceneObject>? entryCallback, Action<SceneObject>? exitCallback,
        Point pointType, Action<SceneObject>? exitStartCallback) =>
        RegisiterMessage(message, "", entryCallback, exitCallback, pointType, exitStartCallback);

    /// <summary>The callbacks get the message's object.</summary>
    /// <param name="exitStartCallback">When it begins to leave.</param>
    public void RegisiterMessage(string message1, string message2, Action<SceneObject>? entryCallback,
        Action<SceneObject>? exitCallback, Point pointType, Action<SceneObject>? exitStartCallback)
    {
        // Nothing is touched until the message's turn comes, since all share one label. Each then
        // stands for 1.7 seconds and leaves for 0.2, so the next begins after 1.9.
        waiting.Enqueue(() =>
        {
            text.Text = message2.Length > 0 ? $"{message1}\n{message2}" : message1;
            entryCallback?.Invoke(item);
            new Sequence().AppendPause(ShowSeconds).Append(() => exitStartCallback?.Invoke(item))
                .AppendPause(LeaveSeconds).Append(() => exitCallback?.Invoke(item)).OnComplete(ShowNext);
        });
        if (!item.Active) ShowNext();
    }

    void ShowNext()
    {
        item.Active = waiting.Count > 0;
        if (waiting.TryDequeue(out var show)) show();
    }
}
