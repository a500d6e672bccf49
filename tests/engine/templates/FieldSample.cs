/*
 * Gives the template tests a component with members of many kinds, from an enum to a list of
 * records, to fill from text.
 */
namespace Vantrel.Tests;

class FieldSample : Component
{
    [Authored] Color color;
    [Authored] public Vector2 Place;
    [Authored] public DayOfWeek Kind { get; set; }
    [Authored] public int[] Numbers = [];
    [Authored] public List<Spot> Spots = [];

    [Authored] public Color Color { get => color; set => color = value; }

    [AuthoredRecord]
    public class Spot
    {
        public string Name = "";
        public Vector3 Place;
    }
}
