namespace Vantrel.Content.Stories;

/// <summary>The commands that story scripts use, by their numbers in the file.</summary>
public enum ScenarioCode
{
    Background = 1,
    Text = 3,
    Figure = 7,
    Fade = 17,
    Music = 25,
    Sound = 26,
    Wait = 31,
    Run = 34,
    End = 35,
    FigureLeaves = 39,
}
