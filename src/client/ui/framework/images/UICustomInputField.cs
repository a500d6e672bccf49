namespace Tessary.UI.Base;

/// <summary>Takes no emoji, nor anything else that needs two units.</summary>
public class UICustomInputField : InputField
{
    protected override void OnStart() => Filters.Add(static (_, _, added) => char.IsSurrogate(added) ? '\0' : added);
}
