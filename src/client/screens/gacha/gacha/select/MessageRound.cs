/*
 * Fades messages in and out in one label, and starts over after the last. Reset comes first: it
 * empties the list and binds the coroutine to the label. Add then fills the list, and Update has
 * to be called regularly to move the turns on.
 */
namespace Tessary.UI.Gacha;

/// <summary>Short messages that take turns in one label; a single one stays.</summary>
public sealed class MessageRound
{
    const float HoldTime = 5, FadeTime = 0.5f;

    static readonly ColorGradient sian = new()
    {
        TopLeft = UIConst.NormalColor, TopRight = UIConst.NormalColor,
        BottomLeft = new Color32(153, 254, 255), BottomRight = new Color32(153, 254, 255),
    };

    readonly List<(string Text, bool IsSian)> messages = [];
    readonly MiniStateMachine machine = new();

    public bool IsEmpty => messages.Count == 0;

    /// <summary>Begins anew, without any.</summary>
    public void Reset(Label label)
    {
        messages.Clear();
        machine.Run(TakeTurns(label));
    }

    public void Add(string? message, bool isSian = false)
    {
        if (!string.IsNullOrEmpty(message)) messages.Add((message, isSian));
    }

    public void Update()
    {
        // Without messages the coroutine must not advance: it would index an empty list.
        if (!IsEmpty) machine.Update();
    }

    IEnumerator TakeTurns(Label label)
    {
        // Count is read anew at each step, so messages added later join the round; three of them
        // go 0, 1, 2, 0.
        for (var index = 0; ; index = (index + 1) % messages.Count)
        {
            (label.Text, label.UseGradient) = messages[index];
            if (label.UseGradient) label.Gradient = sian;
            yield return machine.Over(FadeTime, share => label.Color = UIConst.NormalColor with { A = share });
            yield return Wait.Seconds(HoldTime);
            // A single message waits here at full opacity, and fades out only if a second one is
            // added.
            yield return Flows.Until(() => messages.Count > 1);
            yield return machine.Over(FadeTime, share => label.Color = UIConst.NormalColor with { A = 1 - share });
        }
    }
}
