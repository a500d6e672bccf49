/*
 * Writes buffs straight onto the Lua stack as arrays of tables, either the live buffs of a unit or
 * plain table rows. Both Push methods share PushBuff for the common fields, and live buffs get
 * "remain" on top. Every step must leave the stack balanced, with the table being filled on top
 * again.
 */
using LuaNative;

namespace Tessary.Battle;

// Buffs as scripts get them: each is a table. Scripts ask often, so the tables are filled in place.
public abstract partial class BattleAIBaseLuaExecuter
{
    protected readonly record struct UnitBuffs(BattleUnit? Unit, bool Debuffs);

    [Result]
    protected void Push(UnitBuffs buffs)
    {
        if (buffs.Unit == null)
        {
            _script.PushNil();
            return;
        }
        _script.PushNewTable();
        var count = 0;
        // Walks each bank up to and including BattleBank, until GetBuffByIndex returns null.
        for (var bank = 0; bank <= UnitBuffBase.BattleBank; bank++)
            for (var i = 0; buffs.Unit.GetBuff().GetBuffByIndex(i, bank) is { } buff; i++)
            {
                if (buff is not { isExactlyBuff: true, BuffMst: { } row } || buff.Info.IsDebuff != buffs.Debuffs)
                    continue;
                PushBuff(row);
                SetField("remain", buff.Info.Life);
                // The counter grows only for buffs that pass the filter, so the array has no gaps
                // for scripts to stop at.
                _script.SetItem(++count);
            }
    }

    /// <summary>Nil in place of an empty array.</summary>
    [Result]
    protected void Push(List<BuffMst>? rows)
    {
        if (rows is not [_, ..])
        {
            _script.PushNil();
            return;
        }
        _script.PushNewTable();
        for (var i = 0; i < rows.Count; i++)
        {
            PushBuff(rows[i]);
            _script.SetItem(i + 1);
        }
    }

    void PushBuff(BuffMst row)
    {
        _script.PushNewTable();
        SetField("buffId", row.BuffId);
        SetField("condition", row.Condition);
        _script.PushArray(row.CondParam);
        // The value just pushed is at -1, which puts the table at -2.
        _script.SetField("condParam", -2);
        SetField("ope", row.Operation);
        SetField("method", row.Method);
        SetField("source", row.SourceType);
        SetField("target", row.DestType);
        _script.PushBool(row.UseScript != 0);
        _script.SetField("script", -2);
        SetField("buffType", row.IsDebuff);
        SetField("category", row.BuffCategory);
        SetField("group", row.BuffGroup);
    }

    void SetField(string name, int value)
    {
        _script.PushInt(value);
        _script.SetField(name, -2);
    }
}
