namespace Tessary.Connect;

public struct QuestResult
{
    public int QuestId;
    public string QuestResultValue;
    public int ExpTotalAdd;
    public int ExpTotal;
    public int ExpSingle;
    public int ExpQuest;
    public int ExpMonster;
    public int ApTotalAdd;
    public int ApTotal;
    public int ApQuest;
    public int ApMonster;
    public int ZelTotalAdd;
    public int ZelTotal;
    public int ZelQuest;
    public int ZelMonster;
    public int SoulBlueTotal;
    public int SoulRedTotal;
    public string RewardFirstclearValue;
    public string RewardFirstUnitDressValue;
    public string DropItemValue;
    public string MonsterIdEncountValue;
    public string MonsterIdKnockdownValue;
    public int BattleTime;
    public bool BattleTimeNew;
    public string MissionSeedValue;
    public string CaptureSpiritValue;
    public string DropUnitSoulValue;
    public string DropUnitSoulQuestValue;
    public string MissionClear;
    public string ArkEtherInfo;
}
