/*
 * Queues messages and sends them across the strip on a small pool of items. RegisiterMessage only
 * enqueues; OnUpdate takes the next message once the interval has passed and an item is free, and
 * Enter builds the sequence that leads through BeginExit to Leave, which gives the item back. A
 * waiting message is in messageDatas, one under way in activeMsgItems with its item.
 */
namespace Tessary.UI;

/// <summary>Short messages that slide across a strip, one after another.</summary>
public class UINotificationMessage : Component
{
    public enum Point
    {
        Top = 0,
        Center = 1,
        Bottom = 2,
    }

    /// <summary>The actions get the message's object.</summary>
    sealed class MessageData
    {
        public string Message1 = "", Message2 = "";
        public Action<SceneObject>? OnEntry, OnExit, OnExitStart;
        public Action? OnDropped;
        public Point pointType;
    }

    /// <summary>Seconds from the start of a message to the start of the next.</summary>
    const float MessageInterval = 1.9f;
    /// <summary>
    /// With both moves a passage takes 0.2 + 1.5 + 0.2 = 1.9 seconds, just the MessageInterval.
    /// </summary>
    const float MessageShowTime = 1.5f;
    const float MessageMoveTime = 0.2f;
    const uint CutinSe = 100440;
    const int PoolSize = 3;

    [Authored] UINotificationMessageItem msgItemTemplate;
    [Authored("the strip")] UIRect itemRoot;

    readonly Stack<UINotificationMessageItem> messageItemPool = [];
    readonly List<(UINotificationMessageItem Item, MessageData Data)> activeMsgItems = [];
    readonly Queue<MessageData> messageDatas = [];
    /// <summary>
    /// Starts full, so the first message needn't wait.
    /// </summary>
    float timer = MessageInterval;
    bool isPause;

    /// <summary>A message is shown or waits for its turn. None begins while the screen is covered.</summary>
    public bool IsBusy => messageDatas.Count > 0 || activeMsgItems.Count > 0;

    public void RegisiterMessage(string message, Action<SceneObject>? entryCallback, Action<SceneObject>? exitCallback,
        Point pointType, Action<SceneObject>? exitStartCallback, Action? dropped = null) =>
        RegisiterMessage(message, "", entryCallback, exitCallback, pointType, exitStartCallback, dropped);

    /// <summary>The callbacks get the message's object.</summary>
    /// <param name="exitStartCallback">When it begins to leave.</param>
    /// <param name="dropped">In place of those that haven't been called. Whoever waits for its end needs it.</param>
    public void RegisiterMessage(string message1, string message2, Action<SceneObject>? entryCallback,
        Action<SceneObject>? exitCallback, Point pointType, Action<SceneObject>? exitStartCallback,
        Action? dropped = null) =>
        messageDatas.Enqueue(new()
        {
            Message1 = message1, Message2 = message2, pointType = pointType,
            OnEntry = entryCallback, OnExit = exitCallback, OnExitStart = exitStartCallback,
            OnDropped = dropped,
        });

    /// <summary>What is on its way goes on.</summary>
    public void Pause() => isPause = true;

    public void Resume() => isPause = false;

    /// <summary>Drops what hasn't begun.</summary>
    public void Clear()
    {
        while (messageDatas.TryDequeue(out var data)) data.OnDropped?.Invoke();
    }

    /// <summary>Drops everything.</summary>
    public void Stop()
    {
        Clear();
        foreach (var (item, data) in activeMsgItems.ToArray())
        {
            // Killed first, since its later steps would work on an item that is already back in
            // the pool.
            item.Sequence?.Kill();
            Free(item);
            data.OnDropped?.Invoke();
        }
        activeMsgItems.Clear();
    }

    protected override void OnStart()
    {
        // Free switches the copy off and pools it; until then nothing can enter.
        for (var i = 0; i < PoolSize; i++) Free(SceneObject.Copy(msgItemTemplate, itemRoot));
    }

    protected override void OnUpdate()
    {
        // The timer stands still too, so after a pause the rest of the interval is still to wait.
        if (isPause || CommonUIManager.IsInstance() && CommonUIManager.Instance.IsShowFader()) return;
        if (timer < MessageInterval) timer += Time.Delta;
        // With the pool empty the message stays queued and is tried again next frame.
        if (timer < MessageInterval || messageDatas.Count == 0 || messageItemPool.Count == 0) return;
        timer = 0;
        Enter(messageDatas.Dequeue(), messageItemPool.Pop());
    }

    void Enter(MessageData data, UINotificationMessageItem item)
    {
        var strip = itemRoot.Size;
        var place = item.Owner.Rect;
        // Half of the spare height: a strip of 200 and an item of 80 leave 60 up or down.
        var room = (strip.Y - place.Height) / 2;
        var y = data.pointType switch { Point.Top => room, Point.Bottom => -room, _ => 0 };
        place.LocalPosition = new Vector3(strip.X / 2, y, 0);
        item.Owner.Active = true;
        place.SetSize(0, strip.X);
        // The item is as wide as the strip and moves one width at a time: with 600 from 300 to
        // -300, then to -900.
        var sequence = new Sequence().OwnedBy(item)
            .Append(place.MoveXTo(-strip.X / 2, MessageMoveTime))
            .AppendPause(MessageShowTime)
            .Append(() => BeginExit(data, item))
            .Append(place.MoveXTo(-strip.X * 1.5f, MessageMoveTime))
            .OnComplete(() => Leave(data, item));
        item.SetMessage(data.Message1, data.Message2, sequence);
        // Listed before OnEntry, so that a Stop from there finds it.
        activeMsgItems.Add((item, data));
        data.OnEntry?.Invoke(item.Owner);
        // Asked last, as SetMessage may clear IsReady in a derived item.
        if (item.IsReady) GameSound.PlaySe(CutinSe);
    }

    /// <summary>Who goes on from here ends by itself.</summary>
    static void BeginExit(MessageData data, UINotificationMessageItem item)
    {
        if (data.OnExitStart is not { } goOn) return;
        // Cleared before the call, so a later Stop no longer reports this message as dropped.
        data.OnDropped = null;
        goOn(item.Owner);
    }

    void Leave(MessageData data, UINotificationMessageItem item)
    {
        // Unlisted before OnExit, so a Stop from there doesn't free the item a second time.
        activeMsgItems.RemoveAll(active => active.Item == item);
        try
        {
            data.OnExit?.Invoke(item.Owner);
        }
        finally
        {
            // Even if OnExit throws, or the pool would lose an item for good.
            Free(item);
        }
    }

    void Free(UINotificationMessageItem item)
    {
        item.Owner.Active = false;
        messageItemPool.Push(item);
    }
}
