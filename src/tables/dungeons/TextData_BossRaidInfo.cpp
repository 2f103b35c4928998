/*
 * Reads two tables: the floors of boss raids and the rewards for ranks in them. Several rows can
 * share one raid number, each being a floor, so raids are stored by number and then by floor.
 * While reading, the code also notes each raid's highest floor and which raids have difficulties,
 * so that lookups needn't search for them. Reward rows are stored by their own number and carry a
 * list of rewards of varying length.
 */
#include "tables/dungeons/TextData_BossRaidInfo.h"

#include "game/texts/Words.h"
#include "protocol/enums/Interface.h"
#include "tables/TableReader.h"
#include "tables/dungeons/OpeningHours.h"

TextData_BossRaidInfo& TextDataHolder::GetTextData_BossRaidInfo() {
    return Held<TextData_BossRaidInfo>();
}
static const TableResource bossRaidInfo("Harvolen_BossRaidInfo", TextDataHolder::GetTextData_BossRaidInfo,
                                        &TextData_BossRaidInfo::ReadTextData);

// Resetting the whole object clears the floors, the last floors and the difficulty list together;
// otherwise a second reading would leave pointers to rows of the first.
bool TextData_BossRaidInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // Columns not named here are reached by counting on from a named one. The 14 fields read
        // from Picture fill columns 6 to 19, which is why Days is 20; adding a field to that call
        // would shift the ones after it.
        enum Column { Picture = 6, Days = 20, LimitTime };
        auto* raid = NewRow<Row>();
        row.Read(0, raid->iindex, raid->iDungeon_Floor, raid->iType, raid->iMapIndex, raid->iBoss_Index);
        // The key holds just the raid's number, so all its floors share one boss name. Column 5 is
        // skipped.
        raid->strBoss_Name = Words(fmt::format("TextData.BossRaidInfo.BossName.{}", row.Id()));
        row.Read(Picture, raid->strBoss_Image, raid->iBoss_Type, raid->iEntrance_CostType, raid->iEntrance_Cost,
                 raid->iDungeon_MainDropListID, raid->iDungeon_DropListID, raid->iDungeon_StartH, raid->iDungeon_StartM,
                 raid->iDungeon_EndH, raid->iDungeon_EndM, raid->iBoss_SpwanX, raid->iBoss_SpwanY,
                 raid->iBoss_SpwanTimeH, raid->iBoss_SpwanTimeM);
        raid->listDungeon_dow = OpeningHours::Days(row[Days].To<uint32_t>());
        row.Read(LimitTime, raid->iBoss_LimitTime, raid->iDungeon_LimitLevel, raid->iDungeon_LimitLevelMax,
                 raid->iDungeon_LimitIndex, raid->iDungeon_MaxCount, raid->iDungeon_ExitTime, raid->iBoss_WarpX,
                 raid->iBoss_WarpY, raid->iHPWeight, raid->iExitMapIndex, raid->iExitWarpX, raid->iExitWarpY,
                 raid->iDungeon_Difficulty, raid->iCameraAction);
        m_dicTextData_BossRaidDungeonInfo.Ensure(row.Id()).Add(raid->iDungeon_Floor, raid);
        // A reference to the stored pointer, so the assignment below updates the dictionary
        // itself. Floors may come in any order: after 1, 3, 2 the entry still points to floor 3.
        Row*& last = m_dic_BossRaidDungeon_LastFloor.Ensure(row.Id());
        if (!last || last->iDungeon_Floor < raid->iDungeon_Floor) last = raid;
        // The second condition keeps a raid from being listed once for each of its floors.
        if (raid->iDungeon_Difficulty != 0 && !GetDungeonDifficultyChange(row.Id()))
            m_ListTextData_DifficultyIndex.Add(row.Id());
    });
}

List<_TextData_BossRaidInfo*> TextData_BossRaidInfo::GetAllDungeonInfo() const {
    List<Row*> raids;
    for (const auto& [index, floors] : m_dicTextData_BossRaidDungeonInfo)
        for (const auto& [number, raid] : floors) raids.Add(raid);
    return raids;
}
// Returns the first match in the order of the dictionary. Difficulty 0 matches floors that have no
// difficulty.
const _TextData_BossRaidInfo* TextData_BossRaidInfo::GetDungeonInfoByDifficulty(int dungeonIdx, int difficulty) const {
    if (const auto* floors = m_dicTextData_BossRaidDungeonInfo.Find(dungeonIdx))
        for (const auto& [number, raid] : *floors)
            if (raid->iDungeon_Difficulty == difficulty) return raid;
    return nullptr;
}
const _TextData_BossRaidInfo* TextData_BossRaidInfo::Find(int raid, int floor) const {
    const auto* floors = m_dicTextData_BossRaidDungeonInfo.Find(raid);
    return floors ? floors->Get(floor) : nullptr;
}
bool TextData_BossRaidInfo::GetDungeonDifficultyChange(int iDungeonIndex) const {
    return m_ListTextData_DifficultyIndex.Contains(iDungeonIndex);
}
std::string _TextData_BossRaidInfo::DungeonUseDow() const {
    return OpeningHours::OpensOnText(listDungeon_dow);
}

// --- Rewards

bool BossRaidRewardData::IsItem() const {
    return rewardType == ToInt(enum_CoinType::Item);
}

TextData_BossRaidRewardInfo& TextDataHolder::GetTextData_BossRaidRewardInfo() {
    return Held<TextData_BossRaidRewardInfo>();
}
static const TableResource bossRaidRewardInfo("Harvolen_BossRaidRewardInfo",
                                              TextDataHolder::GetTextData_BossRaidRewardInfo,
                                              &TextData_BossRaidRewardInfo::ReadTextData);

bool TextData_BossRaidRewardInfo::ReadTextData(std::string_view text) {
    // Emptied first, so that rewards from an earlier reading don't remain.
    m_dicTextData_BossRaidReward.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Kind = 6 };
        auto* range = NewRow<_TextData_BossRaidRewardInfo>();
        row.Read(0, range->iIndex, range->iBoosting_Server, range->iBoss_Index, range->iFloor, range->iRankStart,
                 range->iRankEnd);
        // Rewards stand in groups of three columns from 6 on. An incomplete group at the end is
        // ignored: with 13 columns, 6 to 8 and 9 to 11 are read, and 12 is left out.
        for (int column = Kind; column + 2 < row.Count(); column += 3) {
            // One empty cell is enough to skip the group, but the groups after it are still read.
            if (row[column].Text().empty() || row[column + 1].Text().empty() || row[column + 2].Text().empty())
                continue;
            BossRaidRewardData reward;
            row.Read(column, reward.rewardType, reward.rewardItem, reward.rewardValue);
            // Three zeros also mean no reward; a single value other than 0 is enough to keep it.
            if (reward.rewardType != 0 || reward.rewardItem != 0 || reward.rewardValue != 0)
                range->rewardList.Add(reward);
        }
        // Assigns instead of adding, so a later row with the same number replaces the earlier one.
        m_dicTextData_BossRaidReward.Ensure(row.Id()) = range;
    });
}
