namespace Tessary.UI.Gacha;

/// <summary>Messages that take turns in one label.</summary>
sealed class MessageRound
{
    const float MessageHoldTime = 5, MessageFadeTime = 0.5f;

    readonly List<UIGachaMessageUtil.MessageDefine> messages = [];
    UIGachaMessageUtil.BlinkWork work;

    public bool IsEmpty => messages.Count == 0;

    /// <summary>Begins anew, without any.</summary>
    public void Reset(Label label)
    {
        messages.Clear();
        work = new() { targetText = label, fadetime = MessageFadeTime, holdtime = MessageHoldTime };
    }

    public void Add(string? message, UIGachaMessageUtil.ColorType color = UIGachaMessageUtil.ColorType.Normal)
    {
        if (!string.IsNullOrEmpty(message)) messages.Add(new(message, color));
    }

    public void Update() => UIGachaMessageUtil.UpdateBlinkText(ref work, messages, Time.Delta);
}
