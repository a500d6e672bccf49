using Tessary.Master;
using static Tessary.Master.MasterConst;

namespace Tessary.Util;

public static partial class MasterUtil
{
    public static Accessor<SpiritMst> GetSpiritMstAccessor() => Table<SpiritMst>(SpiritMstCrc32);
    public static List<SpiritMst> GetSpiritMstList() => ListOf(GetSpiritMstAccessor());

    public static Accessor<SpiritEventMst> GetSpiritEventMstAccessor() => Table<SpiritEventMst>(SpiritEventMstCrc32);
    public static List<SpiritEventMst> GetSpiritEventMstList() => ListOf(GetSpiritEventMstAccessor());

    public static Accessor<MusicEventMst> GetMusicEventMstAccessor() => Table<MusicEventMst>(MusicEventMstCrc32);
    public static List<MusicEventMst> GetMusicEventMstList() => ListOf(GetMusicEventMstAccessor());

    public static Accessor<MusicCorpsMst> GetMusicCorpsMstAccessor() => Table<MusicCorpsMst>(MusicCorpsMstCrc32);
    public static MusicCorpsMst GetMusicCorpsMst(int corpsNum) => RowOf(GetMusicCorpsMstAccessor(), corpsNum);
    public static List<MusicCorpsMst> GetMusicCorpsMst() => ListOf(GetMusicCorpsMstAccessor());

    public static Accessor<MonsterCollectorMst> GetMonsterCollectorMstAccessor() =>
        Table<MonsterCollectorMst>(MonsterCollectorMstCrc32);
    public static MonsterCollectorMst GetMonsterCollectorMst(int monsCollectorId) =>
        RowOf(GetMonsterCollectorMstAccessor(), monsCollectorId);
    public static List<MonsterCollectorMst> GetMonsterCollectorMstList() => ListOf(GetMonsterCollectorMstAccessor());

    public static Accessor<MonsterCollectorDetailMst> GetMonsterCollectorDetailMstAccessor() =>
        Table<MonsterCollectorDetailMst>(MonsterCollectorDetailMstCrc32);

    /// <param name="isFirst">The entries open from the start; otherwise those that wait for a switch.</param>
    public static List<MonsterCollectorDetailMst> GetMonsterCollectorDetailMstList(int monsCollectorID, bool isFirst)
    {
        var accessor = GetMonsterCollectorDetailMstAccessor();
        var rows = ListOf(accessor, monsCollectorID, row => row.MONSTER_COLLECTOR_ID);
        rows.RemoveAll(row => string.IsNullOrEmpty(row.SWITCH_NEEDValue(accessor)) != isFirst);
        return rows;
    }

    public static Accessor<MonsterCollectorEventMst> GetMonsterCollectorEventMstAccessor() =>
        Table<MonsterCollectorEventMst>(MonsterCollectorEventMstCrc32);
    public static List<MonsterCollectorEventMst> GetMonsterCollectorEventMstList(int monsCollectorID) =>
        ListOf(GetMonsterCollectorEventMstAccessor(), monsCollectorID, row => row.MONSTER_COLLECTOR_ID);
    public static List<MonsterCollectorEventMst> GetMonsterCollectorEventMstList() =>
        ListOf(GetMonsterCollectorEventMstAccessor());

    public static Accessor<TreasureHouseRewardMst> GetTreasureRewardMstAccessor() =>
        Table<TreasureHouseRewardMst>(TreasureHouseRewardMstCrc32);
    public static List<TreasureHouseRewardMst> GetTreasureRewardMstList() => ListOf(GetTreasureRewardMstAccessor());

    public static Accessor<TreasureHouseEventMst> GetTreasureEventMstAccessor() =>
        Table<TreasureHouseEventMst>(TreasureHouseEventMstCrc32);
    public static List<TreasureHouseEventMst> GetTreasureEventMstList() => ListOf(GetTreasureEventMstAccessor());

    public static Accessor<BookImgMst> GetBookImgMstAccessor() => Table<BookImgMst>(BookImgMstCrc32);
    public static BookImgMst GetBookImgMst(int id) => RowOf(GetBookImgMstAccessor(), id);

    public static Accessor<BookNovelMst> GetBookNovelMstAccessor() => Table<BookNovelMst>(BookNovelMstCrc32);
    public static BookNovelMst GetBookNovelMst(int id) => RowOf(GetBookNovelMstAccessor(), id);

    public static Accessor<BookNovelDetailMst> GetBookNovelDetailMstAccessor() =>
        Table<BookNovelDetailMst>(BookNovelDetailMstCrc32);

    /// <summary>The first page of a novel.</summary>
    public static BookNovelDetailMst GetBookNovelDetailMst(int id) =>
        GetBookNovelDetailMstList(id).FirstOrDefault();

    public static List<BookNovelDetailMst> GetBookNovelDetailMstList(int id) =>
        ListOf(GetBookNovelDetailMstAccessor(), id, row => row.BOOK_NOVEL_ID);

    public static Accessor<QuizMst> GetQuizMstAccessor() => Table<QuizMst>(QuizMstCrc32);
    public static QuizMst GetQuizMst(int quizId) => RowOf(GetQuizMstAccessor(), quizId);

    public static Accessor<QuizQuestionMst> GetQuizQuestionMstAccessor() =>
        Table<QuizQuestionMst>(QuizQuestionMstCrc32);
    public static List<QuizQuestionMst> GetQuizQuestionMstList(int quizId) =>
        ListOf(GetQuizQuestionMstAccessor(), quizId, row => row.QUIZ_ID);

    public static Accessor<HelpMst> GetHelpMstAccessor() => Table<HelpMst>(HelpMstCrc32);
    public static List<HelpMst> GetHelpMstList() => ListOf(GetHelpMstAccessor());

    public static Accessor<GiftMst> GetGiftMstAccessor() => Table<GiftMst>(GiftMstCrc32);
    public static List<GiftMst> GetGiftMstList() => ListOf(GetGiftMstAccessor());
}
