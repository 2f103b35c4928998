// Tables of what is won by scores and places: in waves, by damage and in rankings.
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "tables/TableReader.h"
#include "tables/dungeons/TextData_DPSDungeonInfo.h"
#include "tables/dungeons/TextData_RankRewardInfo.h"
#include "tables/dungeons/WaveTables.h"

// Reads three cells: a kind that nothing uses, then an item or a stat, and its amount.
static constexpr int ColumnsOfThing = 3;
static std::pair<int, int> ReadThing(const TableRow& row, int column) {
    int kind = 0, thing = 0, amount = 0;
    // The kind is read just to reach the cells behind it: from column 6 on, the thing is in 7 and
    // the amount in 8.
    row.Read(column, kind, thing, amount);
    return {thing, amount};
}

// --- Waves

TextData_WaveCardInfo& TextDataHolder::GetTextData_WaveCardInfo() {
    return Held<TextData_WaveCardInfo>();
}
static const TableResource waveCardInfo("Harvolen_WaveCardInfo", TextDataHolder::GetTextData_WaveCardInfo,
                                        &TextData_WaveCardInfo::ReadTextData);

// Cards get their name and text from the translations and their effects from the end of the row,
// which can hold a varying number of them.
bool TextData_WaveCardInfo::ReadTextData(std::string_view text) {
    m_dicTextData_WaveCardInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Rank = 4, Kind = 6 };
        auto* card = NewRow<_TextData_WaveCardInfo>();
        row.Read(0, card->iIndex, card->iWaveIndex);
        // The text keys are built from the row's number; columns 2 and 3 aren't read.
        card->strCardName = Words(fmt::format("TextData.WaveCardInfo.CardName.{}", row.Id()));
        card->strCardText = Words(fmt::format("TextData.WaveCardInfo.CardText.{}", row.Id()));
        row.Read(Rank, card->iRank, card->strDetailImage);
        // Columns 6 to 8 hold the first effect and 9 to 11 the second, so a row of 12 cells gives
        // two. The loop goes on while a single cell is left, which is why the length must be 6
        // plus a multiple of three.
        for (int column = Kind; column < row.Count(); column += ColumnsOfThing) // none may be cut off
            card->dic_CardInfo.Add(ReadThing(row, column));
        // Has to follow the loop, because the number comes from the first effect read there: with
        // an amount of 15, each # in the text becomes 15. A card without effects keeps its text
        // unchanged.
        if (!card->dic_CardInfo.Empty())
            card->strCardText = ReplaceAll(card->strCardText, "#", std::to_string(card->dic_CardInfo.First().second));
        // Assigning through Ensure lets a later row with the same number replace the earlier one.
        m_dicTextData_WaveCardInfo.Ensure(row.Id()) = card;
    });
}

TextData_WaveDungeonInfo& TextDataHolder::GetTextData_WaveDungeonInfo() {
    return Held<TextData_WaveDungeonInfo>();
}
static const TableResource waveDungeonInfo("Harvolen_WaveDungeonInfo", TextDataHolder::GetTextData_WaveDungeonInfo,
                                           &TextData_WaveDungeonInfo::ReadTextData);

bool TextData_WaveDungeonInfo::ReadTextData(std::string_view text) {
    m_dicTextData_WaveDungeonInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* wave = NewRow<_TextData_WaveDungeonInfo>();
        // The ten fields are filled from columns 0 to 9, so their order here must match the
        // table's.
        row.Read(0, wave->iIndex, wave->iBoosting_Server, wave->iDungeon_Index, wave->iStair, wave->iWaveIndex,
                 wave->iReadyTime, wave->iPlayTime, wave->iWaveNpc, wave->iReward_Index, wave->iReward_Value);
        m_dicTextData_WaveDungeonInfo.Ensure(row.Id()) = wave;
    });
}

// Goes through the whole table, as it is kept by row number and not by dungeon. The list is empty
// when nothing fits, and its pointers lead to the table's own rows, not to copies.
List<const _TextData_WaveDungeonInfo*> TextData_WaveDungeonInfo::WavesOf(int dungeon, int floor) const {
    List<const _TextData_WaveDungeonInfo*> waves;
    for (const auto& [index, wave] : m_dicTextData_WaveDungeonInfo)
        if (wave->iDungeon_Index == dungeon && wave->iStair == floor &&
            wave->iBoosting_Server == Game()._iBoostingServer)
            waves.Add(wave);
    return waves;
}

TextData_WaveRankRewardInfo& TextDataHolder::GetTextData_WaveRankRewardInfo() {
    return Held<TextData_WaveRankRewardInfo>();
}
static const TableResource waveRankRewardInfo("Harvolen_WaveRankInfo", TextDataHolder::GetTextData_WaveRankRewardInfo,
                                              &TextData_WaveRankRewardInfo::ReadTextData);

// A row stands for a range of places in a dungeon, with as many rewards as its cells hold.
bool TextData_WaveRankRewardInfo::ReadTextData(std::string_view text) {
    m_dicTextData_WaveDungeonReward.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Item1 = 4 };
        auto* reward = NewRow<_TextData_WaveRankRewardInfo>();
        row.Read(0, reward->iIndex, reward->iDungeon_Index, reward->iRankStart, reward->iRankEnd);
        // Here a reward has no kind, just an item and its amount, hence steps of two instead of
        // ColumnsOfThing. Columns 4 and 5 are the first reward, 6 and 7 the second; the cells from
        // column 4 on must come in pairs.
        for (int column = Item1; column < row.Count(); column += 2)
            reward->rewardDicList.Add({row[column].Int(), row[column + 1].Int()});
        m_dicTextData_WaveDungeonReward.Ensure(row.Id()) = reward;
    });
}

// --- Rankings

TextData_RankRewardInfo& TextDataHolder::GetTextData_RankRewardInfo() {
    return Held<TextData_RankRewardInfo>();
}
static const TableResource rankRewardInfo("Harvolen_RankRewardInfo", TextDataHolder::GetTextData_RankRewardInfo,
                                          &TextData_RankRewardInfo::ReadTextData);

// The whole object is reset, because two dictionaries point to the same rows: if just one were
// emptied, ranges of an earlier reading would stay in the other.
bool TextData_RankRewardInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Kind = 4 };
        auto* range = NewRow<_TextData_RankRewardInfo>();
        row.Read(0, range->_iIndex, range->_iType, range->_iRankStart, range->_iRankEnd);
        int column = Kind;
        // The size of _Rewards, not the length of the row, sets how many rewards are read: the
        // first from columns 4 to 6, the next from 7 to 9. ReadThing doesn't fit here, since it
        // drops the kind and this table keeps it.
        for (stRankReward& reward : range->_Rewards) {
            row.Read(column, reward._iType, reward._iReward, reward._iAmount);
            column += ColumnsOfThing;
        }
        m_dicTextData_RankRewardInfo.Add(row.Id(), range);
        // The second way to the same row: under its type, in a list that keeps the order of the
        // table.
        m_dicMapping_RankRewardInfo.Ensure(range->_iType).Add(range);
    });
}

// --- Damage

TextData_DPSDungeonInfo& TextDataHolder::GetTextData_DPSDungeonInfo() {
    return Held<TextData_DPSDungeonInfo>();
}
static const TableResource dpsDungeonInfo("Harvolen_DPSDungeonInfo", TextDataHolder::GetTextData_DPSDungeonInfo,
                                          &TextData_DPSDungeonInfo::ReadTextData);

bool TextData_DPSDungeonInfo::ReadTextData(std::string_view text) {
    m_dicTextData_DPSDungeonInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* dungeon = NewRow<_TextData_DPSDungeonInfo>();
        row.Read(0, dungeon->iIndex, dungeon->iNPC_Index, dungeon->iSpawnX, dungeon->iSpawnY, dungeon->iEntrance_People,
                 dungeon->iEntrance_Count, dungeon->iReadyTime, dungeon->iPlayTime, dungeon->iExitTime,
                 dungeon->iBonusScore);
        // The first row with a number wins and a later one is dropped without a message, unlike in
        // the wave tables, where the later one replaces it.
        if (!m_dicTextData_DPSDungeonInfo.Contains(row.Id())) m_dicTextData_DPSDungeonInfo.Add(row.Id(), dungeon);
    });
}

TextData_DPSDungeonRewardInfo& TextDataHolder::GetTextData_DPSDungeonRewardInfo() {
    return Held<TextData_DPSDungeonRewardInfo>();
}
static const TableResource dpsDungeonRewardInfo("Harvolen_DPSDungeonRewardInfo",
                                                TextDataHolder::GetTextData_DPSDungeonRewardInfo,
                                                &TextData_DPSDungeonRewardInfo::ReadTextData);

// Rows can give rewards for a range of places and for a score; both are read here, and choosing
// between them is left to the users of the table.
bool TextData_DPSDungeonRewardInfo::ReadTextData(std::string_view text) {
    m_dicTextData_DPSDungeonReward.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Type1 = 7 };
        auto* reward = NewRow<_TextData_DPSDungeonRewardInfo>();
        row.Read(0, reward->iIndex, reward->iBoosting_Server, reward->iDungeon_Index, reward->iType, reward->iRankStart,
                 reward->iRankEnd, reward->iScore);
        // Goes on just while a whole reward of three cells is left. In a row of 12 cells, columns
        // 7 to 9 make one reward; the next would need column 12, so cells 10 and 11 are ignored.
        for (int column = Type1; column + ColumnsOfThing <= row.Count(); column += ColumnsOfThing)
            reward->rewardDicList.Add(ReadThing(row, column));
        // Filed under the row's number, so finding the rewards of one dungeon means going through
        // the rows and comparing iDungeon_Index.
        m_dicTextData_DPSDungeonReward.Ensure(row.Id()) = reward;
    });
}
