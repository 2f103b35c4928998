/*
 * Reads the tables of the three sorts of clan buffs and works out which stats they give now and
 * how their effects are worded. For bought and auctioned buffs, the game's state says what the
 * clan has, and the tables say what that is worth; InForce joins the two results. Auctioned buffs
 * are spread over two tables, one for the buff and one for the stat at each rank, so both must be
 * read before their stats or full texts are asked for. Growing buffs are kept by buff and level.
 */
#include "tables/clans/TextData_BangpaBuffInfo.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/Localization.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "tables/TableReader.h"

// --- Bought buffs

TextData_BangpaBuffInfo& TextDataHolder::GetTextData_BangpaBuffInfo() {
    return Held<TextData_BangpaBuffInfo>();
}
static const TableResource bangpaBuffInfo("Harvolen_BangpaBuffInfo", TextDataHolder::GetTextData_BangpaBuffInfo,
                                          &TextData_BangpaBuffInfo::ReadTextData);

bool TextData_BangpaBuffInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // Icon, InShort and ClanLevel count on from Name as 2, 3 and 4, and Goods follows InFull
        // as 8. Columns 5 and 6, the stat and its amount, are read together with ClanLevel.
        enum Column { Name = 1, Icon, InShort, ClanLevel, InFull = 7, Goods };
        auto* buff = NewRow<_TextData_BangpaBuffInfo>();
        buff->iIndex = row.Id();
        buff->strName = row[Name].Translated();
        buff->strIcon = row[Icon].Text();
        buff->strSimple = row[InShort].Translated();
        row.Read(ClanLevel, buff->iLimitLevel, buff->iBuffAbility, buff->iBuffStat);
        buff->strDetail = row[InFull].Translated();
        // Must come after both texts and iBuffStat are read. With an amount of 50, "+#" becomes
        // "+50" in the short and the full text alike.
        for (std::string* words : {&buff->strSimple, &buff->strDetail})
            *words = ReplaceAll(*words, "#", ToText(buff->iBuffStat));
        row.Read(Goods, buff->iGoodsTypes, buff->iGoodsValue);
        m_dicBangpaBuffInfo.Add(row.Id(), buff);
    });
}

// Compares each buff's end with the present time on every call, so the result is only good for the
// moment and shouldn't be kept.
Dictionary<int, BangPaBuff_Stat> TextData_BangpaBuffInfo::BangpaBuff_StatSet() const {
    Dictionary<int, BangPaBuff_Stat> m_dicApplyBuff;
    const uint32_t now = Game().GetTImestampNowRealTime();
    for (const auto& [index, buff] : Game().dicMunpaBuff) {
        const _TextData_BangpaBuffInfo* row = m_dicBangpaBuffInfo.Get(index);
        // A buff counts until just before EndsAt: with an end at 1000 it still counts at 999, but
        // no longer at 1000. Buffs that the table doesn't know are left out.
        if (row && buff->EndsAt > now) m_dicApplyBuff.Add(index, {row->iBuffAbility, row->iBuffStat});
    }
    return m_dicApplyBuff;
}
// A buff gives its stat only if it is in use, has a row in the table of auctioned buffs and has a
// stat for the clan's rank. If one of these is lacking, it is left out without a message.
Dictionary<int, BangPaBuff_Stat> TextData_BangpaBuffInfo::BangpaBuff_StatSet_Coin() const {
    Dictionary<int, BangPaBuff_Stat> m_dicApplyBuff_Auction;
    const auto& rows = TextDataHolder::GetTextData_BangpaBuffCoin_Info().m_dicBangpaBuffInfo;
    for (const auto& [index, buff] : Game().dic_bangpaBuff_Coin) {
        const bool isUsed = buff->iBuffUse >= 1;
        if (!isUsed || !rows.Contains(index)) continue;
        if (const auto* rank = TextDataHolder::GetTextData_BangpaBuffRankInfo().Return_RankInfo(index, buff->iRank))
            m_dicApplyBuff_Auction.Add(index, {rank->_i32StatKey, rank->_i32StatValue});
    }
    return m_dicApplyBuff_Auction;
}
// Puts the bought buffs first, then the auctioned ones, and adds nothing up: if both raise the
// same stat, it stands in the list twice. The keys are dropped, so a bought and an auctioned buff
// with the same number don't collide.
List<BangPaBuff_Stat> TextData_BangpaBuffInfo::InForce() const {
    List<BangPaBuff_Stat> stats = BangpaBuff_StatSet().Values();
    stats.AddRange(BangpaBuff_StatSet_Coin().Values());
    return stats;
}

// --- Auctioned buffs

TextData_BangpaBuffCoin_Info& TextDataHolder::GetTextData_BangpaBuffCoin_Info() {
    return Held<TextData_BangpaBuffCoin_Info>();
}
static const TableResource bangpaBuffCoin_Info("Harvolen_Bangpa_CoinBuffInfo",
                                               TextDataHolder::GetTextData_BangpaBuffCoin_Info,
                                               &TextData_BangpaBuffCoin_Info::ReadTextData);

bool TextData_BangpaBuffCoin_Info::ReadTextData(std::string_view text) {
    m_dicBangpaBuffInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // Here InFull follows ClanLevel directly, as column 5, and Goods is 6; the columns of the
        // bought buffs don't fit this table.
        enum Column { Name = 1, Icon, InShort, ClanLevel, InFull, Goods };
        auto* buff = NewRow<_TextData_BangpaBuffCoin_Info>();
        buff->iIndex = row.Id();
        buff->strName = row[Name].Translated();
        buff->strIcon = row[Icon].Text();
        buff->strSimple = row[InShort].Translated();
        buff->iLimitLevel = row[ClanLevel].Int();
        // The "#" stays in the text, because the amounts come from the table of ranks, which may
        // not be read yet. Detail fills it in when asked.
        buff->strDetail = row[InFull].Translated();
        buff->iGoodsTypes = row[Goods].Int();
        m_dicBangpaBuffInfo.Add(row.Id(), buff);
    });
}

// Builds one piece for each rank, its place and its amount, and puts them all where the "#"
// stands. A buff without ranks leaves nothing to join.
std::string _TextData_BangpaBuffCoin_Info::Detail() const {
    List<std::string> gains;
    if (const auto* ranks = TextDataHolder::GetTextData_BangpaBuffRankInfo().dic_RankBangpaBuff.Find(iIndex))
        for (const auto& [rank, stat] : *ranks) gains.Add(PlaceText(rank) + " " + StatNumber(stat->_i32StatValue));
    return ReplaceAll(strDetail, "#", Join(gains, BetweenFacts));
}

TextData_BangpaBuffRankInfo& TextDataHolder::GetTextData_BangpaBuffRankInfo() {
    return Held<TextData_BangpaBuffRankInfo>();
}
static const TableResource bangpaBuffRankInfo("Harvolen_BangpaBuffRankInfo",
                                              TextDataHolder::GetTextData_BangpaBuffRankInfo,
                                              &TextData_BangpaBuffRankInfo::ReadTextData);

bool TextData_BangpaBuffRankInfo::ReadTextData(std::string_view text) {
    dic_RankBangpaBuff.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Buff = 1, Rank, Stat };
        auto* stat = NewRow<_TextData_BangpaBuffRankInfo>();
        int buff = row[Buff].Int(), rank = row[Rank].Int();
        row.Read(Stat, stat->_i32StatKey, stat->_i32StatValue);
        auto& ranks = dic_RankBangpaBuff.Ensure(buff);
        // The first row for a buff and rank stays; a second one is logged and dropped, and reading
        // goes on.
        if (ranks.Contains(rank))
            Log::Error("같은 인덱스 및 같은 랭크가 들어있는 오류입니다 ㅇㅇ...");
        else
            ranks.Add(rank, stat);
    });
}
// Looks in two steps, so that an unknown buff gives null without adding an empty entry for it, as
// Ensure would.
const _TextData_BangpaBuffRankInfo* TextData_BangpaBuffRankInfo::Return_RankInfo(int _i32Index, int _i32Rank) const {
    const auto* ranks = dic_RankBangpaBuff.Find(_i32Index);
    return ranks ? ranks->Get(_i32Rank) : nullptr;
}

// --- Growing buffs

TextData_MunpaSpecialBuffInfo& TextDataHolder::GetTextData_MunpaNormalBuffInfo() {
    return Held<TextData_MunpaSpecialBuffInfo>();
}
static const TableResource munpaNormalBuffInfo("Harvolen_MunpaBuffInfo",
                                               TextDataHolder::GetTextData_MunpaNormalBuffInfo,
                                               &TextData_MunpaSpecialBuffInfo::ReadTextData);

bool TextData_MunpaSpecialBuffInfo::ReadTextData(std::string_view text) {
    m_dicTextData_MunpaSpecialBuffInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { ClanLevel = 5 };
        auto* buff = NewRow<_TextData_MunpaSpecialBuffInfo>();
        row.Read(0, buff->iIndex, buff->iMunpaBuff_Index, buff->iTab, buff->iMunpaBuff_Level);
        // Looks for the first level among the rows read so far. It is null while the first level
        // itself is being read, and also if that row stands further down; the row's own number is
        // used then. If row 21 is level 1 of a buff and row 22 is level 2, row 22 hands over the
        // keys for 22 and 21.
        const _TextData_MunpaSpecialBuffInfo* first = Find(buff->iMunpaBuff_Index, 1);
        buff->strMunpaBuff_Name =
            Localization::NameOfRow(fmt::format("MunpaBuffInfo.Name.{}", row.Id()),
                                    fmt::format("MunpaBuffInfo.Name.{}", first ? first->iIndex : row.Id()));
        // Goes on at column 5, as column 4 is skipped. The name is made from texts found by row
        // number instead.
        row.Read(ClanLevel, buff->iMunpaBuff_NeedLevel, buff->iMunpaBuff_GoodsType, buff->iMunpaBuff_Cost,
                 buff->iMunpaBuff_Effect, buff->iMunpaBuff_Var, buff->strMunpaBuff_Icon, buff->iBuffDetailType,
                 buff->iBuffMapType, buff->iRentCostType, buff->iRentCostValue);
        // Filed under the buff's number, not the row's, so that Find can reach all levels of a
        // buff. It must come after the search above, which sees only earlier rows.
        m_dicTextData_MunpaSpecialBuffInfo.Ensure(buff->iMunpaBuff_Index).Add(buff->iMunpaBuff_Level, buff);
    });
}
const _TextData_MunpaSpecialBuffInfo* TextData_MunpaSpecialBuffInfo::Find(int id, int level) const {
    const auto* levels = m_dicTextData_MunpaSpecialBuffInfo.Find(id);
    return levels ? levels->Get(level) : nullptr;
}
// The first level decides which stat is described, and the asked level only supplies the number.
// An unknown buff, or one whose first level has no stat, gives an empty text.
std::string TextData_MunpaSpecialBuffInfo::GetBuffExplain(int id, int lv) const {
    const _TextData_MunpaSpecialBuffInfo* first = Find(id, 1);
    if (!first || first->iMunpaBuff_Effect == 0) return "";
    // What to show below level 1: 0, or 0% if the table has no number for the first level.
    std::string value = first->iMunpaBuff_Var != 0 ? "0" : "0%";
    if (lv >= 1) {
        // Levels above MaxLevel show the amount of the highest: 12 is looked up as 10. If the
        // table has no row for the level, the amount shown is 0.
        const _TextData_MunpaSpecialBuffInfo* row = Find(id, std::min(lv, MaxLevel));
        value = std::to_string(row ? row->iMunpaBuff_Var : 0);
    }
    return ReplaceAll(GameNames::GetItem_Option_Translate(first->iMunpaBuff_Effect), "#", value);
}
