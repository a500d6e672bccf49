/*
 * Holds a pool of StatePlay copies for each kind of state. Initialize makes all copies up front,
 * GetFree lends one out, and the copy comes back by itself when its Hide calls ReturnFree. No
 * copies are made later, so numPool caps how many of a kind can show at once.
 */
using Ovrane.Localization;

namespace Tessary.Battle;

/// <summary>Keeps ready the short shows over a unit that tell of a state: a word and an effect.</summary>
public sealed class StatePlayManager : Component
{
    public enum StateType
    {
        None = 0,
        Resisted = 1,
        ShieldBroken = 2,
    }

    [AuthoredRecord]
    public struct StateEntry
    {
        public StateType stateType;
        public StatePlay instance;
        public int numPool;
    }

    readonly record struct StatePool(StateType stateType, List<StatePlay> freeList);

    [Authored] public Transform worldCanvas;
    [Authored] public Transform effectRoot;
    [Authored(Optional = true)] StateEntry[] stateEntries = [];

    readonly List<StatePool> pools = [];

    static IBattleHud Hud => BattleManager.Instance.Hud;

    public void Initialize()
    {
        foreach (var entry in stateEntries)
        {
            var pool = new StatePool(entry.stateType, []);
            pools.Add(pool);
            for (var i = 0; i < entry.numPool; i++)
            {
                var play = SceneObject.Copy(entry.instance, worldCanvas);
                pool.freeList.Add(play);
                // Looks up the Hud when the play hides, not when the pool is made.
                play.hideCallback = static shown => Hud.OnHideWorldUI(shown);
                play.Setup(this, entry.stateType);
            }
        }
    }

    /// <summary>
    /// Needs Initialize first, as it goes through the free lists, which are empty until then.
    /// </summary>
    public void OnLoaded(LocalizeResolvers? resolvers)
    {
        if (resolvers == null) return;
        foreach (var play in pools.SelectMany(static pool => pool.freeList)) play.OnLoaded(resolvers);
    }

    /// <summary>None while all of that kind are in use.</summary>
    public StatePlay? GetFree(StateType type)
    {
        // Matches only a list with at least one play and takes the last; an unknown type and an
        // empty list both give null.
        if (FreeOf(type) is not [.., var play] free) return null;
        free.RemoveAt(free.Count - 1);
        Hud.SetWorldParent(play.Transform);
        return play;
    }

    public void ReturnFree(StatePlay instance)
    {
        // A new copy is already in the list when its first Hide after loading returns it, and the
        // check keeps it from being there twice. After Dispose no list is found, and the play is
        // ignored.
        if (FreeOf(instance.StateType) is { } free && !free.Contains(instance)) free.Add(instance);
    }

    public void Dispose()
    {
        foreach (var play in pools.SelectMany(static pool => pool.freeList))
            if (play != null) Destroy(play.Owner);
        pools.Clear();
    }

    List<StatePlay>? FreeOf(StateType type)
    {
        foreach (var pool in pools)
            if (pool.stateType == type) return pool.freeList;
        return null;
    }
}
