namespace Tessary.Battle.UI;

/// <summary>The portraits for <see cref="DoerFace"/>. Each comes once a battle.</summary>
public sealed class DoerFaces
{
    /// <summary>Of the portrait's width, on each side.</summary>
    const float Frame = 0.12f;

    readonly Dictionary<int, Sprite?> faces = [];

    /// <summary>None while it is on its way.</summary>
    public Sprite? Of(BattleUnit unit)
    {
        var character = unit.GetCharacterID();
        if (faces.TryGetValue(character, out var face)) return face;
        faces.Add(character, null);
        UIPageManager.Instance.LoadIcon(unit is EnemyUnit ? IconCollectionType.monster : IconCollectionType.unit,
            MasterUtil.GetCharacterMst(character).SERIAL_NUM, 0,
            (_, portrait, _, _) => faces[character] = WithoutFrame(portrait));
        return faces[character];
    }

    static Sprite? WithoutFrame(Sprite? portrait)
    {
        if (portrait == null) return null;
        var whole = portrait.PixelRect;
        var frame = Frame * portrait.Size;
        return new(portrait.Texture, new(whole.Min + frame, whole.Size - 2 * frame));
    }
}
