using Tessary.Common.Rindle;

namespace Tessary.Battle;

/// <summary>
/// Who comes and goes while a battle runs, at the word of scripts and timelines. A direction below 0 keeps the unit's
/// own.
/// </summary>
public sealed partial class BattleManager
{
    const int FirstOtherUnitID = 101;

    public SaveParam saveParam { get; } = new();

    int newLuaUID;

    Dictionary<int, UnitInfo> Deck => BattleInfo.UserInfo[0].UserUnit.UnitInfoList;

    /// <summary>Brings in whom the slot holds. Within a wave he waits unseen for his entrance.</summary>
    /// <returns>The unit's id; 0 for none.</returns>
    public int AddPlayerUnit(int slot, int unitIndex)
    {
        if (!Deck.TryGetValue(slot, out var info)) return 0;
        if (!info.Visible)
        {
            Deck[slot] = info = info with { Visible = true, UnitIndex = unitIndex };
            if (PlayerParty.AddPlayerUnit(slot, info) != 0) Loading.StartUnits();
        }
        return IdOf(PlayerParty.Find(info));
    }

    /// <param name="removeParty">Or else the unit stays in its party, hidden.</param>
    /// <returns>There is such a slot.</returns>
    public bool RemovePlayerUnit(int slot, AppearType hideType, int dir, int duration, bool removeParty)
    {
        if (!Deck.TryGetValue(slot, out var info)) return false;
        if (!info.Visible) return true;
        Deck[slot] = info with { Visible = false };
        if (PlayerParty.Find(info) is { } unit)
            Turned(unit, dir).Disappear(hideType, duration, gone =>
            {
                if (removeParty) PlayerParty.RemoveUnit(gone);
            });
        return true;
    }

    public void AppearUnit(int unitID, AppearType showType, int dir, int duration)
    {
        if (FindUnit(unitID) is { } unit) Turned(unit, dir).Appear(showType, duration);
    }

    /// <summary>Lets a monster of the wave come out that has been hidden.</summary>
    /// <returns>Its id; 0 for none.</returns>
    public int AddEnemyUnit(int monsterIndex, AppearType showType, int duration)
    {
        var unit = EnemyParty.GetUnitByDeckIndex(monsterIndex);
        if (unit != null && unit.HideFlg) unit.Appear(showType, duration);
        return IdOf(unit);
    }

    public void RemoveEnemyUnit(int unitID, AppearType hideType, int dir, int duration, bool removeParty)
    {
        if (EnemyParty.GetUnitByID(unitID, out var unit))
            Turned(unit, dir).Disappear(hideType, duration, removeParty ? EnemyParty.RemoveUnit : null);
    }

    /// <summary>An enemy takes on the looks and the numbers of another monster of the wave.</summary>
    public void ReplaceEnemyUnit(int unitId, int monsterIndex, bool keepCurrentParam)
    {
        if (FindUnit(unitId) is not EnemyUnit unit
            || EnemyParty.GetUnitByDeckIndex(monsterIndex) is not EnemyUnit model)
            return;
        var wasFalling = !unit.IsAlive();
        unit.Rindle.Rindle.CloneController(model.Rindle.Rindle, RindlePlayer.ControllerTypes.Battle);
        unit.SetEnemyParam(model.GetEnemyType(), model.CameraZoomRate, model.IsHiddenHpValue);
        unit.Status.CloneNakedStatus(model.Status, keepCurrentParam);
        unit.SetMstDataForClone(model);
        (unit.shadowType, unit.diePattern) = (model.shadowType, model.diePattern);
        unit.Rindle.InitScale(unit.UnitScale, unit.IsPlayers);
        unit.SetLayer(BattleLayers.Unit);
        unit.SetReady();
        if (!wasFalling || !unit.IsAlive()) return;
        unit.Death.TakeBack();
        TakeBackVerdict();
    }

    /// <param name="color">0xRRGGBB, through which it fades.</param>
    public void ChangeBg(int bgID, int color, float fadeOutTime, float fadeInTime)
    {
        Changes.Background = true;
        BgMng.ChangeBg(bgID, new Color((color >> 16 & 255) / 255f, (color >> 8 & 255) / 255f, (color & 255) / 255f, 1),
            fadeOutTime, fadeInTime);
    }

    public void SetSceneVisible(bool visible) => scene.SetVisible(visible);

    static int IdOf(BattleUnit? unit) => unit == null ? 0 : unit.Status.UniqueID;

    static BattleUnit Turned(BattleUnit unit, int dir)
    {
        if (dir >= 0) unit.ChangeDirection((DirectionType)dir, true);
        return unit;
    }

    // The numbers by which records and scripts name units and actions

    public int GetNewActionID() => ++saveParam.NewActionID;
    public int GetNewLuaUID() => ++newLuaUID;

    public int GetNewUnitUniqueID(PartyType partyType, int localIndex) =>
        partyType == PartyType.Player ? localIndex + 1 : FirstOtherUnitID + saveParam.NewUnitUniqueID++;

    public ILuaUnit? GetUnitByID(int uniqueID) => FindUnit(uniqueID);

    public BattleUnit? FindUnit(int uniqueID)
    {
        if (uniqueID < 1) return null;
        foreach (var party in PartyList)
            if (party.GetUnitByID(uniqueID, out var unit)) return unit;
        return null;
    }
}
