using System.Text;

namespace Tessary.UI.Base;

/// <summary>Takes no emoji, nor anything else that needs two units.</summary>
public class UICustomInputField : InputField
{
    protected override void OnStart() => Filters.Add(static (_, _, added) => IsRefused(added) ? '\0' : added);

    static bool IsRefused(char unit) =>
        char.IsSurrogate(unit) || unit is >= '\ufe00' and <= '\ufe0f' || Writing.IsEmoji(new Rune(unit));
}
