namespace Vantrel.UI;

/// <summary>This object has the keyboard now.</summary>
public interface ISelect
{
    void OnSelect();
}
