using System.Globalization;

namespace Vantrel.UI;

/// <summary>A text with a caret and a selection from the anchor to the caret. Steps over whole characters.</summary>
sealed class TextEditor
{
    public string Text { get; private set; } = "";
    public int Caret { get; private set; }
    public int Anchor { get; private set; }

    public int Start => Math.Min(Caret, Anchor);
    public int End => Math.Max(Caret, Anchor);
    public bool HasSelection => Caret != Anchor;
    public string Selected => Text[Start..End];

    public void Reset(string text)
    {
        Text = text;
        MoveTo(text.Length, select: false);
    }

    public void MoveTo(int position, bool select)
    {
        Caret = Math.Clamp(position, 0, Text.Length);
        if (Caret > 0 && Caret < Text.Length && char.IsSurrogatePair(Text, Caret - 1)) Caret++;
        if (!select) Anchor = Caret;
    }

    /// <summary>What lies between blanks around the caret.</summary>
    public void SelectWord()
    {
        while (Anchor > 0 && !IsBlank(Anchor - 1)) Anchor--;
        while (Caret < Text.Length && !IsBlank(Caret)) Caret++;
    }

    public void SelectAll()
    {
        Anchor = 0;
        Caret = Text.Length;
    }

    /// <summary>Puts text in the place of the selection.</summary>
    public void Insert(string added)
    {
        var start = Start;
        Text = string.Concat(Text.AsSpan(0, start), added, Text.AsSpan(End));
        MoveTo(start + added.Length, select: false);
    }

    /// <summary>Without a selection, up to where the caret would step.</summary>
    public void Delete(int step, bool word)
    {
        if (!HasSelection) Caret = Find(step, word);
        Insert("");
    }

    /// <summary>An arrow key: leaves a selection at its end instead of stepping.</summary>
    public void Step(int step, bool word, bool select)
    {
        if (HasSelection && !select && !word) MoveTo(step < 0 ? Start : End, select: false);
        else MoveTo(Find(step, word), select);
    }

    int Find(int step, bool word)
    {
        if (step > 0) return word ? NextWord() : Next(Caret);
        return word ? PreviousWord() : Previous(Caret);
    }

    int Next(int from) => from >= Text.Length ? from : from + StringInfo.GetNextTextElementLength(Text.AsSpan(from));

    int Previous(int from)
    {
        var at = 0;
        while (Next(at) is var next && next < from) at = next;
        return at;
    }

    int NextWord()
    {
        var at = Caret;
        while (at < Text.Length && !IsBlank(at)) at++;
        while (at < Text.Length && IsBlank(at)) at++;
        return at;
    }

    int PreviousWord()
    {
        var at = Caret;
        while (at > 0 && IsBlank(at - 1)) at--;
        while (at > 0 && !IsBlank(at - 1)) at--;
        return at;
    }

    bool IsBlank(int index) => char.IsWhiteSpace(Text[index]);
}
