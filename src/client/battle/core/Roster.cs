namespace Tessary.Battle;

/// <summary>
/// Who comes and goes while a battle runs, at the word of scripts. A direction below 0 keeps the unit's own.
/// </summary>
public sealed class Roster(BattleManager battle)
{
    Dictionary<int, UnitInfo> Deck => battle.BattleInfo.UserInfo[0].UserUnit.UnitInfoList;

    /// <summary>Brings in whom the slot holds. Within a wave he waits unseen for his entrance.</summary>
    /// <returns>The unit's id; 0 for none.</returns>
    public int AddPlayerUnit(int slot, int unitIndex)
    {
        if (!Deck.TryGetValue(slot, out var info)) return 0;
        if (!info.Visible)
        {
            Deck[slot] = info = info with { Visible = true, UnitIndex = unitIndex };
            if (battle.PlayerParty.AddPlayerUnit(slot, info) != 0) battle.Loading.StartUnits();
        }
        return IdOf(battle.PlayerParty.Find(info));
    }

    /// <param name="removeParty">Or else the unit stays in its party, hidden.</param>
    /// <returns>There is such a slot.</returns>
    public bool RemovePlayerUnit(int slot, AppearType hideType, int dir, int duration, bool removeParty)
    {
        if (!Deck.TryGetValue(slot, out var info)) return false;
        if (!info.Visible) return true;
        Deck[slot] = info with { Visible = false };
        if (battle.PlayerParty.Find(info) is { } unit)
            Turned(unit, dir).Entrance.Disappear(hideType, duration, gone =>
            {
                if (removeParty) battle.PlayerParty.RemoveUnit(gone);
            });
        return true;
    }

    public void AppearUnit(int unitID, AppearType showType, int dir, int duration)
    {
        if (battle.FindUnit(unitID) is { } unit) Turned(unit, dir).Entrance.Appear(showType, duration);
    }

    /// <summary>Lets a monster of the wave come out that has been hidden.</summary>
    /// <returns>Its id; 0 for none.</returns>
    public int AddEnemyUnit(int monsterIndex, AppearType showType, int duration)
    {
        var unit = battle.EnemyParty.GetUnitByDeckIndex(monsterIndex);
        if (unit != null && unit.HideFlg) unit.Entrance.Appear(showType, duration);
        return IdOf(unit);
    }

    public void RemoveEnemyUnit(int unitID, AppearType hideType, int dir, int duration, bool removeParty)
    {
        if (battle.EnemyParty.GetUnitByID(unitID, out var unit))
            Turned(unit, dir).Entrance.Disappear(hideType, duration, removeParty ? battle.EnemyParty.RemoveUnit : null);
    }

    /// <summary>An enemy takes on the looks and the numbers of another monster of the wave.</summary>
    public void ReplaceEnemyUnit(int unitId, int monsterIndex, bool keepCurrentParam)
    {
        if (battle.FindUnit(unitId) is not EnemyUnit unit
            || battle.EnemyParty.GetUnitByDeckIndex(monsterIndex) is not EnemyUnit model)
            return;
        var wasFalling = !unit.IsAlive();
        unit.Rindle.TakeOn(model.Rindle);
        unit.SetEnemyParam(model.GetEnemyType(), model.CameraZoomRate, model.IsHiddenHpValue);
        unit.Status.CloneNakedStatus(model.Status, keepCurrentParam);
        unit.SetMstDataForClone(model);
        unit.Visibility.ShadowType = model.Visibility.ShadowType;
        unit.diePattern = model.diePattern;
        unit.Rindle.InitScale(unit.UnitScale, unit.IsPlayers);
        unit.SetLayer(BattleLayers.Unit);
        unit.SetReady();
        if (!wasFalling || !unit.IsAlive()) return;
        unit.Revival.TakeBack();
        battle.Verdict.TakeBack();
    }

    static int IdOf(BattleUnit? unit) => unit == null ? 0 : unit.Status.UniqueID;

    static BattleUnit Turned(BattleUnit unit, int dir)
    {
        if (dir >= 0) unit.ChangeDirection((DirectionType)dir, true);
        return unit;
    }
}
