/*
 * Reads the tables for clan raids, clan dungeons and castle dungeons, and decides whether the
 * player may call a raid boss. Each reader empties its dictionaries, then makes one object for
 * each row and files it under the keys by which it is looked up later. Where a key can come twice,
 * the readers differ: the raids by difficulty and the clan dungeons keep the first row, the castle
 * dungeons the last.
 */
#include "tables/clans/ClanRaids.h"

#include "game/texts/Words.h"
#include "protocol/enums/Clans.h"
#include "tables/TableReader.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// --- Raids on the clan's own map

TextData_BangpaRaid& TextDataHolder::GetTextData_BangpaRaid() {
    return Held<TextData_BangpaRaid>();
}
static const TableResource bangpaRaid("Harvolen_Bangpa_Raid", TextDataHolder::GetTextData_BangpaRaid,
                                      &TextData_BangpaRaid::ReadTextData);

bool TextData_BangpaRaid::ReadTextData(std::string_view text) {
    dic_BangpaRaidInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Item1 = 14, Item3 = 18, Contribution = 20 };
        auto* boss = NewRow<_TextData_BangpaRaid>();
        // Takes columns 0 to 13 in a single run, which ends just before Item1; a field added or
        // removed here shifts all that follow it.
        row.Read(0, boss->i32BossIndex, boss->i32MapIndex, boss->strBossName, boss->strBossIcon, boss->strBossBackIcon,
                 boss->i32SummonClass, boss->i32MaxJoinCnt, boss->i32RecommendMyungho, boss->i32UnLockLv,
                 boss->ui32LimitTime, boss->strTargetExpain, boss->i32ConsumeCoin, boss->i32ConsumeGold,
                 boss->ui32ExitTime);
        // Items stand in columns 14, 16 and 18, each with its count in the next column. An item
        // number below 1 marks an empty place and is left out: 501, 3, 0, 0, 502, 1 gives three of
        // 501 and one of 502. If an item is named twice, the later count replaces the earlier one.
        for (int column = Item1; column <= Item3; column += 2)
            if (int item = row[column].Int(); item >= 1) boss->dic_RewardItem.Ensure(item) = row[column + 1].Int();
        row.Read(Contribution, boss->i32MinContribution, boss->i32DropIndex, boss->strTitle, boss->strTarget,
                 boss->i32TargetVal);
        dic_BangpaRaidInfo.Add(row.Id(), boss);
    });
}
// Goes through all the raids, since the dictionary is keyed by boss and not by map.
bool TextData_BangpaRaid::RaidMapCheck(int _i32MapIndex) const {
    for (const auto& [index, boss] : dic_BangpaRaidInfo)
        if (boss->i32MapIndex == _i32MapIndex) return true;
    return false;
}
const _TextData_BangpaRaid* TextData_BangpaRaid::Return_RaidInfo(int _i32DungeonIndex) const {
    return dic_BangpaRaidInfo.Get(_i32DungeonIndex);
}

// Turns the boss's i32SummonClass into a test of the player's rank. The answer is also false for
// an unknown boss, before the player's character exists, and for a player without clan data.
bool TextData_BangpaRaid::ClassCheck(int _i32BossIndex) const {
    const _TextData_BangpaRaid* boss = Return_RaidInfo(_i32BossIndex);
    const Ref<PC> own = OwnCharacter();
    if (!boss || !own || !own->munpaInfo) return false;
    const MunpaMemberClass rank{own->munpaInfo->iClass};
    switch (boss->i32SummonClass) {
    // Everybody means every member of a clan: a player without one was turned away above.
    case 0: return true;
    case 1: return rank != MunpaMemberClass::Member;
    case 2: return rank == MunpaMemberClass::Master || rank == MunpaMemberClass::ViceMaster;
    case 3: return rank == MunpaMemberClass::Master;
    // A number outside 0 to 3 lets nobody call the boss.
    default: return false;
    }
}

// --- Raids by difficulty

TextData_MunpaRaid& TextDataHolder::GetTextData_MunpaRaidInfo() {
    return Held<TextData_MunpaRaid>();
}
static const TableResource munpaRaidInfo("Harvolen_MunpaRaid", TextDataHolder::GetTextData_MunpaRaidInfo,
                                         &TextData_MunpaRaid::ReadTextData);

bool TextData_MunpaRaid::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // Columns 3 and 8 are passed over, which is why the row is read in separate runs: 0 to 2,
        // 4 to 7, 9 to 13, and then the items.
        enum Column { Picture = 4, Diamonds = 9, Item1 = 14, Item4 = 20 };
        auto* raid = NewRow<_TextData_MunpaRaid>();
        row.Read(0, raid->iIndex, raid->iMapIndex, raid->iLevel);
        raid->strDungeon_BossName = Words(fmt::format("TextData.MunpaRaid.MunpaBossName.{}", row.Id()));
        row.Read(Picture, raid->strDungeon_ImageName, raid->iSpawnRank, raid->iSpawnType, raid->iSpawnTime);
        raid->strExplain = Words(fmt::format("TextData.MunpaRaid.Explanation.{}", row.Id()));
        row.Read(Diamonds, raid->iCost_Diamond, raid->iCost_Money, raid->iExitTime, raid->iNeedContribution,
                 raid->iDungeonIdx);
        // Unlike the reader above, this one keeps empty places too. The three lists therefore
        // always have four entries, and the same position in each belongs to the same item.
        for (int column = Item1; column <= Item4; column += 2) {
            raid->iRewardItem.Add(row[column].Int());
            raid->iRewardItemValue.Add(row[column + 1].Int());
            raid->bRewardItemBoundType.Add(false);
        }
        // Rows of one raid share their number and differ in iLevel, so a second dictionary is
        // needed below it. Of two rows with the same number and level, the first stays.
        auto& levels = m_dicTextData_MunpaRaidInfo.Ensure(row.Id());
        if (!levels.Contains(raid->iLevel)) levels.Add(raid->iLevel, raid);
        // Keeps the row that comes first in the text, not the one with the lowest level: if level
        // 2 stands before level 1, level 2 is kept.
        if (!m_dicTextData_MunpaRaidInfo_Each.Contains(row.Id())) m_dicTextData_MunpaRaidInfo_Each.Add(row.Id(), raid);
    });
}

TextData_MunpaDungeon& TextDataHolder::GetTextData_MunpaDungeonInfo() {
    return Held<TextData_MunpaDungeon>();
}
static const TableResource munpaDungeonInfo("Harvolen_MunpaDungeonInfo", TextDataHolder::GetTextData_MunpaDungeonInfo,
                                            &TextData_MunpaDungeon::ReadTextData);

bool TextData_MunpaDungeon::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Drops = 7 };
        auto* dungeon = NewRow<_TextData_MunpaDungeon>();
        row.Read(0, dungeon->iIndex, dungeon->iDungeonMapIdx, dungeon->strDungeonName, dungeon->iTimeLimit,
                 dungeon->iSpawnType, dungeon->iMinContribution);
        dungeon->iRewardIdx = row[Drops].Int();
        if (!m_dicTextData_MunpaDungeon.Contains(row.Id())) m_dicTextData_MunpaDungeon.Add(row.Id(), dungeon);
        // Several dungeons may share a map; a search by map then finds the first of them. This
        // check doesn't depend on the one above, so the two dictionaries needn't hold the same
        // rows.
        if (!m_dicTextData_DungeonMap.Contains(dungeon->iDungeonMapIdx))
            m_dicTextData_DungeonMap.Add(dungeon->iDungeonMapIdx, dungeon);
    });
}

// --- Dungeons of castles

TextData_CastleDungeonInfo& TextDataHolder::GetTextData_CastleDungeonInfo() {
    return Held<TextData_CastleDungeonInfo>();
}
static const TableResource castleDungeonInfo("Harvolen_CastleDungeonInfo",
                                             TextDataHolder::GetTextData_CastleDungeonInfo,
                                             &TextData_CastleDungeonInfo::ReadTextData);

bool TextData_CastleDungeonInfo::ReadTextData(std::string_view text) {
    m_dicTextData_CastleDungeonInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Picture = 4 };
        auto* floor = NewRow<_TextData_CastleDungeonInfo>();
        row.Read(0, floor->iCastleDungeon_Index, floor->iCastleDungeon_Floor, floor->iCastleDungeon_MapIndex);
        row.Read(Picture, floor->strCastleDungeon_MapImage, floor->iCastleDungeon_LimitLevel,
                 floor->iCastleDungeon_Time, floor->iCastleDungeon_DropList);
        // Assigns in place of adding, so a later row for the same dungeon and floor replaces the
        // earlier one.
        m_dicTextData_CastleDungeonInfo.Ensure(row.Id()).Ensure(floor->iCastleDungeon_Floor) = floor;
    });
}
