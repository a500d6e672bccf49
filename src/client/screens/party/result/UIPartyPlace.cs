using Tessary.Data;
using Tessary.Util;
using Vantrel;
using Vantrel.UI;

namespace Tessary.UI;

/// <summary>A place of the party with who stands in it.</summary>
public sealed class UIPartyPlace : Component
{
    [Authored] UnitFigure figure;
    [Authored("name and level")] SceneObject plate;
    [Authored] Label nameText;
    [Authored] Label level;

    public void Show(UnitInfo unit, string rest = UnitFigure.Idle)
    {
        var dress = DataManager.Instance.UserUnit.PublicInfo.UnitDressInfoList.GetValueOrDefault(unit.UnitDressID);
        Show(unit.UnitDressID, unit.CharacterIdx, dress.Lv, rest);
    }

    public void Show(int unitDressId, int characterIdx, int unitLevel, string rest = UnitFigure.Idle)
    {
        plate.Active = true;
        nameText.Text = MasterUtil.GetUnitDressMst(unitDressId).NAME_SHORTValue(MasterUtil.GetUnitDressMstAccessor())
            ?? "";
        level.Text = string.Format(UiMsgUtil.GetUiMsg(QuestMsg.Level), unitLevel);
        figure.Show(unitDressId, characterIdx, rest);
    }

    public void Clear()
    {
        plate.Active = false;
        figure.Clear();
    }
}
