/*
 * Gives animation tests a component with members to key and methods to call by name; calls collect
 * in a static list that tests clear first.
 */
namespace Vantrel.Tests;

class ClipSample : Component
{
    public static readonly List<string> Calls = [];

    [Authored] float hidden;
    [Authored] public Color Tint { get; set; } = Color.White;
    public bool Show;
    public int Count;
    public Action? WhenDone;

    public float Hidden => hidden;

    void Finish()
    {
        Calls.Add("finish");
        WhenDone?.Invoke();
    }

    void PlaySound(int id) => Calls.Add($"sound {id}");
    void Say(string text) => Calls.Add(text);
}
