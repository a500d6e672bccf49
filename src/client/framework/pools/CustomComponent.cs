namespace Ovrane;

/// <summary>Base of the game's own components; pools keep their index in it.</summary>
public abstract class CustomComponent : Component
{
    public int PoolIndex { get; set; }
}
