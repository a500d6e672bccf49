namespace Tessary.Battle.UI;

/// <summary>The battle's buff icons that nobody shows, and the materials of all of them.</summary>
public class BuffIconManager : Component
{
    const int NumStocks = 32;

    [Authored("holds the free icons; the own object without one", Optional = true)] Transform? root;
    [Authored] public BattleBuffIcon template;
    [Authored("for buff icons; plain without one", Optional = true)] Material? baseMaterial;

    readonly MaterialManager materials = new();
    List<BattleBuffIcon>? freeInstances;

    /// <summary>That of the running battle, if it has a display.</summary>
    public static BuffIconManager? Current { get; private set; }

    Transform Root => root != null ? root : Transform;

    public void Initialize()
    {
        Current = this;
        if (freeInstances is not null) return;
        freeInstances = new List<BattleBuffIcon>(NumStocks);
        for (var i = 0; i < NumStocks; i++) freeInstances.Add(Create(Root));
    }

    /// <summary>One that shows this picture already, else a blank one: either needs no object made.</summary>
    public BattleBuffIcon GetIcon(int iconID, Transform parent)
    {
        var icon = Take(iconID);
        if (icon == null) icon = Take(0);
        if (icon == null) icon = Create(parent);
        icon.SetUse();
        icon.Transform.SetParent(parent);
        icon.Transform.Reset();
        return icon;
    }

    public void ReturnFree(BattleBuffIcon icon)
    {
        icon.Owner.Active = false;
        icon.Transform.SetParent(Root);
        freeInstances?.Add(icon);
    }

    public Material? GetMaterial(Material? refMaterial) =>
        materials.GetMaterial(refMaterial, baseMaterial != null ? baseMaterial : Material.Plain);

    /// <summary>Icons that are still shown go with their displays.</summary>
    public void Clear()
    {
        foreach (var icon in freeInstances ?? [])
            if (icon != null) Destroy(icon.Owner);
        freeInstances = null;
        materials.Dispose();
        if (Current == this) Current = null;
    }

    BattleBuffIcon? Take(int iconID)
    {
        if (freeInstances is null) return null;
        for (var i = 0; i < freeInstances.Count; i++)
        {
            var icon = freeInstances[i];
            if (icon.ids.iconID != iconID) continue;
            freeInstances.RemoveAt(i);
            return icon;
        }
        return null;
    }

    BattleBuffIcon Create(Transform parent)
    {
        var icon = SceneObject.Copy(template, parent);
        icon.Init(this);
        return icon;
    }
}
