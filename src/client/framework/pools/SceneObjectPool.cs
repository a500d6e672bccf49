namespace Ovrane;

/// <summary>A fixed number of copies of one template, switched off while free.</summary>
public class SceneObjectPool<T> where T : CustomComponent
{
    T[] poolList = [];
    List<int> freeList = [];
    Transform? parentTransform;

    public void Setup(SceneObject template, int poolSize, Transform parent)
    {
        poolList = new T[poolSize];
        freeList = new List<int>(poolSize);
        parentTransform = parent;
        for (var i = 0; i < poolSize; i++)
        {
            var copy = Util.Instantiate(template, parent);
            copy.Active = false;
            poolList[i] = copy.Get<T>()
                ?? throw new ArgumentException($"{template.Name} has no {typeof(T).Name}.", nameof(template));
            poolList[i].PoolIndex = i;
            freeList.Add(i);
        }
    }

    /// <summary>The copy returned last, still switched off; null when all are in use.</summary>
    public T? GetFreeInstance()
    {
        if (freeList.Count == 0) return null;
        var index = freeList[^1];
        freeList.RemoveAt(freeList.Count - 1);
        return poolList[index];
    }

    public void ReturnInstance(T instance)
    {
        instance.Transform.SetParent(parentTransform, keepWorld: true);
        instance.Owner.Active = false;
        freeList.Add(instance.PoolIndex);
    }

    /// <summary>Nothing to do: the copies go with their parent object.</summary>
    public void Clear()
    {
    }
}
