namespace Vantrel.UI;

/// <summary>Takes keys, text and compositions while it is selected.</summary>
interface ITypingTarget
{
    void OnTyped(InputEvent input);
}
