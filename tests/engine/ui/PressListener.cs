namespace Vantrel.Tests;

/// <summary>Writes down the presses it gets; <see cref="Then"/> runs inside the call of that name.</summary>
class PressListener : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
{
    public static readonly List<string> Calls = [];
    public readonly Dictionary<string, Action> Then = [];

    public void OnPointerDown(PointerEvent e) => Note("down");
    public void OnPointerUp(PointerEvent e) => Note("up");
    public void OnPointerClick(PointerEvent e) => Note("click");
    public void OnPointerEnter(PointerEvent e) => Note("enter");
    public void OnPointerExit(PointerEvent e) => Note("exit");

    protected void Note(string call)
    {
        Calls.Add($"{Owner.Name} {call}");
        Then.GetValueOrDefault(call)?.Invoke();
    }
}
