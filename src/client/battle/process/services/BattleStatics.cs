using Tessary.Battle.Process;

namespace Tessary.Battle;

/// <summary>All static state that a battle leaves behind, so that the next one starts as the first did.</summary>
public static class BattleStatics
{
    public static void Reset()
    {
        BattleConstants.ResetLimitArea();
        BattleUtils.Reset();
        UnitBuffBase.Reset();
        ProcessWork.Reset();
        ProcessLuaExecuter.Reset();
        BattleAIBaseLuaExecuter.CommonInit();
    }
}
