using System.Diagnostics.CodeAnalysis;
using Vantrel.Rendering;

namespace Ovrane.UI;

/// <summary>Sprites by name, each with the material it is drawn with.</summary>
public interface ISpriteCollection
{
    string[] GetKeys();

    bool ContainsSprite(string key);

    bool GetSpriteAndMaterial(string key, [NotNullWhen(true)] out Sprite? sprite, out Material? material);
}
