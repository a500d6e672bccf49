using System.Globalization;
using System.Text;

namespace Vantrel.UI;

/// <summary>
/// A line of text that the player enters. A press gives it the focus; pressing elsewhere, Enter or Escape ends the
/// edit.
/// </summary>
public partial class InputField : Control, IDrag, ITypingTarget
{
    /// <summary>For a field without a limit of its own: each key lays out the whole text.</summary>
    const int LongestText = 1000;

    readonly TextEditor editor = new();
    string composition = "";
    int compositionCaret;
    InputContent content;

    /// <summary>Code may set any text; limit, content and filters hold for what is entered.</summary>
    [Authored]
    public string Text
    {
        get => editor.Text;
        set
        {
            if (editor.Text == value) return;
            editor.Reset(value ?? "");
            TellChange();
        }
    }

    [Authored("in UTF-16 units; 0 for none but the longest text that any field takes")]
    public int CharacterLimit { get; set; }

    [Authored]
    public InputContent Content
    {
        get => content;
        set
        {
            content = value;
            ShowText();
        }
    }

    [Authored("text can be selected and copied, not changed")]
    public bool ReadOnly { get; set; }

    /// <summary>Asked in order for every unit that is entered.</summary>
    public List<CharacterFilter> Filters { get; } = [];

    /// <summary>Called inside the write, by keys and by code alike.</summary>
    [Authored(Optional = true)] public EventList<string> ValueChanged = new();

    /// <summary>The focus went away.</summary>
    [Authored(Optional = true)] public EventList<string> EditEnded = new();

    public bool IsFocused { get; private set; }

    public void Focus()
    {
        if (EventSystem.Current is not { } system) return;
        system.Select(Owner);
        // It may have been selected while it took no input.
        if (ReferenceEquals(system.Selected, Owner)) OnSelect();
    }

    public void SelectAll()
    {
        editor.SelectAll();
        ShowText();
    }

    public override void OnSelect()
    {
        if (IsFocused || !IsInteractable) return;
        IsFocused = true;
        ShowText();
    }

    public override void OnDeselect()
    {
        if (!IsFocused) return;
        IsFocused = false;
        composition = "";
        compositionCaret = 0;
        Input.TextArea = null;
        ShowText();
        if (!IsDestroyed) EditEnded.Invoke(Text);
    }

    void Leave()
    {
        if (EventSystem.Current is { } system && ReferenceEquals(system.Selected, Owner)) system.Select(null);
        else OnDeselect();
    }

    /// <summary>
    /// Enters as much from its beginning as there is room for, without what content and filters refuse.
    /// </summary>
    void Add(string added)
    {
        if (ReadOnly) return;
        var kept = new StringBuilder();
        var staying = editor.Text.Length - editor.Selected.Length;
        var room = (CharacterLimit > 0 ? CharacterLimit : LongestText) - staying;
        var rest = added.AsSpan();
        while (rest.Length > 0 && kept.Length < room)
        {
            var length = StringInfo.GetNextTextElementLength(rest);
            var before = kept.Length;
            AddAdmitted(rest[..length], kept);
            if (kept.Length > room)
            {
                kept.Length = before;
                break;
            }
            rest = rest[length..];
        }
        if (kept.Length == 0) return;
        editor.Insert(kept.ToString());
        TellChange();
    }

    /// <summary>A letter may lose its marks, but no marks stay without their letter.</summary>
    void AddAdmitted(ReadOnlySpan<char> letterWithMarks, StringBuilder kept)
    {
        var start = kept.Length;
        while (letterWithMarks.Length > 0)
        {
            Rune.DecodeFromUtf16(letterWithMarks, out _, out var units);
            var before = kept.Length;
            foreach (var unit in letterWithMarks[..units])
                if (Admit(unit, editor.Start + kept.Length) is not '\0' and var admitted) kept.Append(admitted);
            if (kept.Length - before != units) kept.Length = before;
            if (kept.Length == start) return;
            letterWithMarks = letterWithMarks[units..];
        }
    }

    char Admit(char unit, int position)
    {
        if (char.IsControl(unit) || unit is '\u2028' or '\u2029') return '\0';
        if (Content == InputContent.Digits)
        {
            if (unit is >= '０' and <= '９') unit = (char)(unit - '０' + '0');
            if (!char.IsAsciiDigit(unit)) return '\0';
        }
        foreach (var filter in Filters)
            if (unit != '\0') unit = filter(editor.Text, position, unit);
        return unit;
    }

    void TellChange()
    {
        ShowText();
        if (IsCreated) ValueChanged.Invoke(Text);
    }

    protected override void OnStateChanged(ControlState state)
    {
        base.OnStateChanged(state);
        if (state == ControlState.Disabled && IsFocused) Leave();
    }

    protected internal override void OnCreated() => PrepareDisplay();

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        if (IsFocused) Leave();
    }
}

/// <summary>Decides about a UTF-16 unit that is entered: returns it, another one, or '\0' to refuse it.</summary>
public delegate char CharacterFilter(string text, int position, char added);

public enum InputContent
{
    Standard,
    /// <summary>0 to 9; full-width ones are taken as these.</summary>
    Digits,
    /// <summary>Any text, shown as dots and never copied.</summary>
    Password,
}
