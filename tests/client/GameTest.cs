namespace Vantrel.Tests;

/// <summary>A fresh engine for each test of the game.</summary>
public abstract class GameTest : EngineTest
{
    protected GameTest() => GameLayers.Define();
}
