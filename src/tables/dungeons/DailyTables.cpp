/*
 * Loads the tables of daily and party dungeons and answers lookups in them. Both become
 * dictionaries of two levels: the row's number leads to the dungeon, then the floor or the
 * difficulty leads to a single row. The readers fill a row's fields first and file it at the end,
 * because the second key is one of those fields. The helper for clear rewards stands apart from
 * both readers and joins lists that its caller passes in.
 */
#include "engine/Numbers.h"
#include "game/texts/Words.h"
#include "tables/TableReader.h"
#include "tables/dungeons/OpeningHours.h"
#include "tables/dungeons/TextData_DailyDungeon.h"
#include "tables/dungeons/TextData_PartyDungeon.h"

// --- Daily dungeons

TextData_DailyDungeon& TextDataHolder::GetTextData_DailyDungeon() {
    return Held<TextData_DailyDungeon>();
}
static const TableResource dailyDungeon("Harvolen_DailyDungeonInfo", TextDataHolder::GetTextData_DailyDungeon,
                                        &TextData_DailyDungeon::ReadTextData);

bool TextData_DailyDungeon::ReadTextData(std::string_view text) {
    // Old rows have to go first, or a second reading would take its own rows for duplicates and
    // drop them.
    dic_DailyDungeon.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // The numbers skip what isn't read: columns 14 to 16, 19 and 20.
        enum Column { Index, Name = 3, Picture, Rewards = 7, RewardCount, ClearType = 17, Talk = 21 };
        auto* floor = NewRow<_TextData_DailyDungeon>();
        row.Read(Index, floor->iDungeon_Index, floor->iDungeon_Floor, floor->iDungeon_MapIndex);
        floor->strDungeon_MapName = row[Name].Translated();
        row.Read(Picture, floor->strDungeon_MapIconName, floor->iDungeon_RecommendedPower,
                 floor->strDungeon_RewardIcons);
        // An entry that isn't a number becomes 0 instead of being left out, so the others keep
        // their positions.
        for (Cell item : row[Rewards].Split()) floor->iDungeon_RewardExpain.Add(ParseNumberOr(item.Text(), 0));
        row.Read(RewardCount, floor->iDungeon_RewardCnt, floor->iDungeon_ClearReward_Box,
                 floor->iDungeon_ClearReward_BoxCnt, floor->iDungeon_GoodsType, floor->iDungeon_GoodsJoin,
                 floor->iDungeon_LimitTime);
        row.Read(ClearType, floor->ClearType, floor->iDungeon_ClearTarget);
        floor->iDungeon_TalkIndex = row[Talk].Int();
        // The rows of one dungeon share its number and differ by floor; the first of them creates
        // the inner dictionary.
        auto& floors = dic_DailyDungeon.Ensure(row.Id());
        // The first row of a floor stays and a later one is only logged.
        if (floors.Contains(floor->iDungeon_Floor))
            Log::Info("Floor {} of the daily dungeon {} stands twice in its table", floor->iDungeon_Floor, row.Id());
        else
            floors.Add(floor->iDungeon_Floor, floor);
    });
}
const _TextData_DailyDungeon* TextData_DailyDungeon::Return_DailyInfo(int i32DungeonIndex, int i32DungeonFloor) const {
    const auto* floors = dic_DailyDungeon.Find(i32DungeonIndex);
    return floors ? floors->Get(i32DungeonFloor) : nullptr;
}
// 0 stands for a floor that isn't in the table.
int TextData_DailyDungeon::Find_DungeonTalkIndex(int iDungeonIndex, int iDungeonFloor) const {
    const _TextData_DailyDungeon* floor = Return_DailyInfo(iDungeonIndex, iDungeonFloor);
    return floor ? floor->iDungeon_TalkIndex : 0;
}
bool TextData_DailyDungeon::DailyDungeon_Check(int i32MapIndex) const {
    // Tells whether a map belongs to a daily dungeon by the map of floor 1 alone; a map that is
    // used just on higher floors isn't recognized.
    for (const auto& [index, floors] : dic_DailyDungeon)
        if (const _TextData_DailyDungeon* first = floors.Get(1); first && first->iDungeon_MapIndex == i32MapIndex)
            return true;
    return false;
}
std::string TextData_DailyDungeon::Return_DailyExpain(int value) const {
    // The text key ends with the name of the enumerator, so renaming one in DailyDungeon_Type also
    // changes the key that is looked up.
    return Words(Loc_Key + std::string(EnumName(DailyDungeon_Type{value})));
}

// --- Party dungeons

List<ClearReward> ClearReward::All(const List<std::string>& items, const List<std::string>& counts,
                                   const Array<bool, 4>& bound) {
    List<ClearReward> rewards;
    // The list of items sets the length. A missing count becomes 0 and a missing mark means not
    // bound: items 101 and 102 with the single count 5 give 5 of 101 and 0 of 102. Counts beyond
    // the last item are ignored.
    for (int i = 0; i < items.Count(); ++i)
        rewards.Add(
            {ParseNumberOr(items[i], 0), counts.Has(i) ? ParseNumberOr(counts[i], 0) : 0, bound.Has(i) && bound[i]});
    return rewards;
}

TextData_PartyDungeon& TextDataHolder::GetTextData_PartyDungeon() {
    return Held<TextData_PartyDungeon>();
}
static const TableResource partyDungeon("Harvolen_PartyDungeonInfo", TextDataHolder::GetTextData_PartyDungeon,
                                        &TextData_PartyDungeon::ReadTextData);

// Null when either the dungeon or this difficulty of it is missing.
const _TextData_PartyDungeon* TextData_PartyDungeon::Find(int dungeon, int difficulty) const {
    const auto* difficulties = dic_PartyDungeon.Find(dungeon);
    return difficulties ? difficulties->Get(difficulty) : nullptr;
}
bool TextData_PartyDungeon::ReadTextData(std::string_view text) {
    dic_PartyDungeon.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Index, Name = 2, Background, Days = 7, Title, Talks = 18, BossTalk, ClearTypes };
        auto* dungeon = NewRow<_TextData_PartyDungeon>();
        row.Read(Index, dungeon->iDungeon_Index, dungeon->iMap_Index);
        dungeon->strBoss_Name = row[Name].Translated();
        row.Read(Background, dungeon->strBoss_BG, dungeon->strBoss_Image, dungeon->strBoss_Edge,
                 dungeon->iNeed_TicketCount);
        // The cell holds the weekdays as bits; they are stored as day numbers from 1 to 7, the
        // form that the texts in OpeningHours take.
        dungeon->list_PartyDungeon_dow = OpeningHours::Days(row[Days].To<uint32_t>());
        row.Read(Title, dungeon->iLeastMyungHo, dungeon->iDifficulty, dungeon->iNeed_MyungHo, dungeon->iStage_Time,
                 dungeon->iStage_Count, dungeon->strStage_Name, dungeon->strStage_Goal, dungeon->iClear_Reward_ID,
                 dungeon->iClear_Reward_Count, dungeon->iRewardGroupID);
        // Split twice: first into stages, then at the commas within a stage, so that each stage
        // has its own list of talks.
        for (Cell stage : row[Talks].Split()) dungeon->iAfterWarp_NPCTalkID.Add(stage.Split(',').To<std::string>());
        // There is one boss talk for the whole dungeon, so this cell is split just at the commas.
        dungeon->iBossKill_NPCTalkID = row[BossTalk].Split(',').To<std::string>();
        row.Read(ClearTypes, dungeon->iStage_Clear_Type, dungeon->iStage_Clear_Target, dungeon->iStage_Clear_Count,
                 dungeon->iWarp_DelayTime);
        auto& difficulties = dic_PartyDungeon.Ensure(row.Id());
        // As with the floors, the first row of a difficulty wins.
        if (difficulties.Contains(dungeon->iDifficulty))
            Log::Info("The party dungeon {} has difficulty {} twice in its table", row.Id(), dungeon->iDifficulty);
        else
            difficulties.Add(dungeon->iDifficulty, dungeon);
    });
}
