namespace Ovrane;

/// <summary>A text of limited length that is built up in place, without a new string for each change.</summary>
public class FixedString
{
    readonly char[] buffer;
    readonly int capacity;
    int length;
    string cache = "";
    bool dirty;

    public FixedString(int _capacity)
    {
        capacity = _capacity;
        buffer = new char[_capacity + 1];
    }

    ReadOnlySpan<char> Text => buffer.AsSpan(0, length);

    /// <summary>Replaces everything from <paramref name="destIndex"/> on; what exceeds the capacity is cut.</summary>
    public void Copy(FixedString fs, int destIndex)
    {
        if (fs.length > 0) Write(fs.Text, destIndex);
    }

    /// <summary>As for another fixed string; the text ends at its first zero character.</summary>
    public void Copy(string? str, int destIndex)
    {
        if (string.IsNullOrEmpty(str)) return;
        var end = str.IndexOf('\0');
        Write(end < 0 ? str : str.AsSpan(0, end), destIndex);
    }

    /// <summary>Appends in place: the left operand itself is changed and returned.</summary>
    public static FixedString operator +(FixedString lhs, FixedString rhs)
    {
        lhs.Copy(rhs, lhs.length);
        return lhs;
    }

    public static FixedString operator +(FixedString lhs, string? rhs)
    {
        lhs.Copy(rhs, lhs.length);
        return lhs;
    }

    public bool Equals(FixedString? fs) => fs is not null && Text.SequenceEqual(fs.Text);

    public bool Equals(string? s) => s != null && Text.SequenceEqual(s);

    public override bool Equals(object? obj) => Equals(obj as FixedString);

    public override int GetHashCode() => Cached().GetHashCode();

    public override string ToString() => new(Text);

    /// <summary>The text as a string, made anew only after a change.</summary>
    public string Cached()
    {
        if (dirty)
        {
            cache = ToString();
            dirty = false;
        }
        return cache;
    }

    void Write(ReadOnlySpan<char> source, int destIndex)
    {
        if (destIndex < 0 || destIndex > length) return;
        var count = Math.Min(capacity - destIndex, source.Length);
        source[..count].CopyTo(buffer.AsSpan(destIndex));
        length = destIndex + count;
        buffer[length] = '\0';
        dirty = true;
    }
}
