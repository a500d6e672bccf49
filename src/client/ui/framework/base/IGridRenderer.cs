namespace Tessary.UI.Base;

/// <summary>What a grid asks of the widgets that show its data.</summary>
public interface IGridRenderer
{
    /// <summary>Once, after the widget was made.</summary>
    void Create();

    object? UserData { get; set; }

    /// <summary>Anchored, in the grid's content.</summary>
    void SetPosition(Vector2 pos);

    /// <summary>Lets go of the data.</summary>
    void Detouch();

    void Activate(bool active);
}
