/*
 * Fills five tables about castles and answers questions about them. The table of the castles
 * themselves has two sources: Take converts the rows of the newer table, and ReadStrongPoints adds
 * rows from a text, so neither may empty it. The other four are each emptied and read again from
 * one text. Their rows are kept by row number, and NPCs, rewards and buffs also under a second
 * key. Several lookups return the first or last row that matches, so the order of the rows in the
 * texts matters.
 */
#include "tables/castles/CastleTables.h"

#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/Castles.h"
#include "tables/TableReader.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "tables/castles/TextData_CastleInfo_New.h"

TextData_CastleInfo& TextDataHolder::GetTextData_CastleInfo() {
    return Held<TextData_CastleInfo>();
}

// The NPCs that defend every castle and every strong point.
static void PlaceDefenders(_TextData_CastleInfo& row) {
    using enum _TextData_CastleInfo::Defender;
    // The guardian tower is left out here because the castle of servers has none. The callers set
    // it where there is one.
    row.iCastle_NPCID_Gate = Gate;
    row.iCastle_NPCID_EscortWarrior = EscortWarrior;
    row.iCastle_NPCID_Gatekeeper_SwordsMan = Swordsman;
    row.iCastle_NPCID_Gatekeeper_Archer = Archer;
}

// Can run again, and before or after ReadStrongPoints, because each replaces only its own rows.
// The old castle rows are removed first, so that a castle which the newer table no longer has
// doesn't stay behind.
void TextData_CastleInfo::Take(const TextData_CastleInfo_New& castles) {
    // Strong points are read from a table of their own, so their rows stay.
    for (const int index : {OlderCastle::Main, OlderCastle::OfServers}) m_dicTextData_CastleInfo.Remove(index);
    for (const auto& [index, castle] : castles.m_dicTextData_CastleInfo_New) {
        const bool isOfServers = castle->iCastle_Type == CastleOfServers;
        auto* row = NewRow<_TextData_CastleInfo>();
        // The older windows know the castle of servers by a fixed number, so its number in the
        // newer table is dropped here. The home castle keeps its own.
        row->iCastle_Index = isOfServers ? OlderCastle::OfServers : index;
        row->iCastle_Type = castle->iCastle_Type;
        row->iCastle_WarMapID = castle->iCastle_MapIndex;
        row->iCastle_TaxRate_Max = row->iCastle_TaxRate_MaxTribute = CastleTax::Most;
        // The place in the list is the number of defences in a row, from 0 to 3. None gives
        // nothing; one, two or three give the same 3000 gold and 10,000,000 coins.
        row->iCastle_DefSucReward_Dia = {0, DefenceGold, DefenceGold, DefenceGold};
        row->iCastle_DefSucReward_Coin = {0, DefenceCoins, DefenceCoins, DefenceCoins};
        PlaceDefenders(*row);
        using enum _TextData_CastleInfo::Defender;
        if (isOfServers) {
            row->strCastle_Name = castle->strCastle_Name;
            row->strCastle_Icon = castle->strCastle_Image;
            row->iCastle_NPCID_WorldGuardianTower_Def1 = {EastTower};
            row->iCastle_NPCID_WorldGuardianTower_Def2 = {WestTower};
            row->iCastle_NPCID_WorldGuardianTower_Def3 = {SouthTower};
            row->iCastle_NPCID_RedEar = RedEar;
            row->iCastle_NPCID_BlueEar = BlueEar;
        } else {
            // In the older windows, this castle is the prize of another battle than in the newer ones, and has another
            // name.
            row->strCastle_Name = GameMain::GetAutoTranslate("ListItem_Declare_Siege.Setting.48.36");
            row->strCastle_Icon = "Castle_BG_Normal";
            row->iCastle_NPCID_GuardianTower_Def = GuardianTower;
        }
        // Castles and strong points share this dictionary, so their numbers must not overlap.
        m_dicTextData_CastleInfo.Set(row->iCastle_Index, row);
    }
}

static const TableResource strongPoints("Harvolen_StrongPointInfo", TextDataHolder::GetTextData_CastleInfo,
                                        &TextData_CastleInfo::ReadStrongPoints);

// Unlike the other readers, this one doesn't empty the table, since that would also delete the
// castles made by Take. Set lets a second reading replace the strong points. Their iCastle_Type
// stays 0, which tells them from castles.
bool TextData_CastleInfo::ReadStrongPoints(std::string_view text) {
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Picture = 2 };
        auto* point = NewRow<_TextData_CastleInfo>();
        point->iCastle_Index = row.Id();
        row.Read(Picture, point->strCastle_Icon, point->iCastle_WarMapID);
        point->strCastle_Name = Words(fmt::format("TextData.StrongPointInfo.Name.{}", row.Id()));
        point->iCastle_TaxRate_Max = CastleTax::Most;
        point->iCastle_DefSucReward_Dia = point->iCastle_DefSucReward_Coin = {0, 0, 0, 0};
        PlaceDefenders(*point);
        point->iCastle_NPCID_GuardianTower_Def = _TextData_CastleInfo::GuardianTower;
        m_dicTextData_CastleInfo.Set(row.Id(), point);
    });
}

// --- NPCs

TextData_CastleNpcInfo& TextDataHolder::GetTextData_CastleNpcInfo() {
    return Held<TextData_CastleNpcInfo>();
}
static const TableResource castleNpcInfo("Harvolen_CastleNpcInfo", TextDataHolder::GetTextData_CastleNpcInfo,
                                         &TextData_CastleNpcInfo::ReadTextData);

bool TextData_CastleNpcInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Buff = 6 };
        auto* npc = NewRow<Row>();
        row.Read(0, npc->iCastleNpc_Index, npc->iCaslteNpc_CastleType, npc->strCastleNpc_Name, npc->iCastleNpc_Type,
                 npc->iCastleNpc_NpcIndex);
        row.Read(Buff, npc->iCastleNpc_BuffIndex, npc->iCastleNpc_RegenTime);
        m_dicTextData_CastleNpcInfo.Add(row.Id(), npc);
        // Several rows can have the same NPC. The first one is kept here, so a lookup by NPC
        // doesn't find the later ones; they are only in the dictionary by row.
        if (!m_dicTextData_CastleNpcIndexKeyInfo.Contains(npc->iCastleNpc_NpcIndex))
            m_dicTextData_CastleNpcIndexKeyInfo.Add(npc->iCastleNpc_NpcIndex, npc);
    });
}
// The time is the same for all castles: that of the first Keep in the table. So the rows of the home castle must stand
// first, since its number means something else in the other one. The table only has to have a row with the castle's
// number.
int TextData_CastleNpcInfo::GetCastleTopRegenTime(int iCastleIndex) const {
    if (!m_dicTextData_CastleNpcInfo.Contains(iCastleIndex)) return 0;
    // The division drops parts of a second: 90,500 milliseconds give 90. Less than a second gives
    // 0, the same as when there is no keep.
    for (const auto& [index, npc] : m_dicTextData_CastleNpcInfo)
        if (npc->iCastleNpc_Type == Row::Keep) return npc->iCastleNpc_RegenTime / 1000;
    return 0;
}
int TextData_CastleNpcInfo::GetWorldCastleBuffNPCIndex() const {
    int last = 0;
    // The loop doesn't stop at a match, so if several NPCs of this castle have a buff, the last
    // row counts.
    for (const auto& [index, npc] : m_dicTextData_CastleNpcInfo)
        if (npc->iCaslteNpc_CastleType == CastleOfServers && npc->iCastleNpc_BuffIndex != 0)
            last = npc->iCastleNpc_NpcIndex;
    return last;
}

// --- Rewards

TextData_CastleRewardInfo& TextDataHolder::GetTextData_CastleRewardInfo() {
    return Held<TextData_CastleRewardInfo>();
}
static const TableResource castleRewardInfo("Harvolen_CastleRewardInfo", TextDataHolder::GetTextData_CastleRewardInfo,
                                            &TextData_CastleRewardInfo::ReadTextData);

bool TextData_CastleRewardInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Kind1 = 4, Dungeon = 16 };
        auto* reward = NewRow<Row>();
        row.Read(0, reward->iCastleReward_Index, reward->iCastleReward_Type, reward->iCastleReward_Rank,
                 reward->iCastleReward_BuffIndex);
        // Each reward takes three columns and Read returns the column after them, so this runs for
        // 4, 7, 10 and 13 and ends at 16. Count before adding gives the numbers 0 to 3. Empty
        // rewards are added too, which keeps the numbers in step with the columns.
        for (int column = Kind1; column < Dungeon;) {
            CastleReward one;
            column = row.Read(column, one.iCastleReward_Type, one.iCastleReward_Index, one.iCastleReward_Value);
            reward->Dic_RawrdValue.Add(reward->Dic_RawrdValue.Count(), one);
        }
        reward->iCastleReward_DungeonAvailable = row[Dungeon].Int();
        m_dicTextData_CastleRewardInfo.Add(row.Id(), reward);
        m_dicTextData_CastleRewardRank.Ensure(reward->iCastleReward_Type).Add(reward->iCastleReward_Rank, reward);
    });
}
// If several ranks open the same dungeon, the row that stands first decides. Both callers use this
// search, so the rank and the castle they return belong to the same row. Rows without a dungeon
// hold 0, so asking for dungeon 0 finds one of those instead of null.
const _TextData_CastleRewardInfo* TextData_CastleRewardInfo::FirstOf(int dungeon) const {
    for (const auto& [index, reward] : m_dicTextData_CastleRewardInfo)
        if (reward->iCastleReward_DungeonAvailable == dungeon) return reward;
    return nullptr;
}
int TextData_CastleRewardInfo::GetRewardDungeonMinRank(int iDungeonIndex) const {
    const Row* reward = FirstOf(iDungeonIndex);
    return reward ? reward->iCastleReward_Rank : 0;
}
int TextData_CastleRewardInfo::GetRewardDungeonCastleType(int iDungeonIndex) const {
    const Row* reward = FirstOf(iDungeonIndex);
    return reward ? reward->iCastleReward_Type : 0;
}

// --- Buffs

TextData_CastleSuccessiveReward& TextDataHolder::GetTextData_CastleSuccessiveReward() {
    return Held<TextData_CastleSuccessiveReward>();
}
static const TableResource castleSuccessiveReward("Harvolen_CastleSuccessiveReward",
                                                  TextDataHolder::GetTextData_CastleSuccessiveReward,
                                                  &TextData_CastleSuccessiveReward::ReadTextData);

bool TextData_CastleSuccessiveReward::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* reward = NewRow<Row>();
        row.Read(0, reward->iCastle_Index, reward->iCastle_Type, reward->iDeffence_Count, reward->iBuff_Index);
        m_dicTextData_CastleSuccessiveReward.Add(row.Id(), reward);
        // Only numbers of victories with a row of their own become keys. With rows for 2 and 5,
        // there is no entry for 3.
        m_dicTextData_CastleSuccessiveType.Ensure(reward->iCastle_Type).Add(reward->iDeffence_Count, reward);
    });
}

// --- Warps

TextData_CastleWarpInfo& TextDataHolder::GetTextData_CastleWarpInfo() {
    return Held<TextData_CastleWarpInfo>();
}
static const TableResource castleWarpInfo("Harvolen_CastleWarpInfo", TextDataHolder::GetTextData_CastleWarpInfo,
                                          &TextData_CastleWarpInfo::ReadTextData);

bool TextData_CastleWarpInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Place = 5 };
        auto* warp = NewRow<Row>();
        row.Read(0, warp->iCastleWarp_Index, warp->iCastleWarp_Type, warp->iCastleWarp_MapIndex,
                 warp->iCastleWarp_Team);
        // The row has several cells with places, then one with the icon.
        int column = Place;
        while (row[column].Split().Count() > 1) ++column;
        // With places in columns 5 to 7, the loop stops at 8; the icon is read from there and the
        // switch from 9. A cell counts as a place if it splits into more than one part, so the
        // icon's cell must not.
        row.Read(column, warp->strCastleWarp_Icon, warp->iCastleWarp_WarpOnOff);
        warp->strCastleWarp_Name = Words(fmt::format("TextData.CastleWarpInfo.Name.{}", row.Id()));
        m_dicTextData_CastleWarpInfo.Add(row.Id(), warp);
    });
}
int TextData_CastleWarpInfo::GetWarpPosCount() const {
    int count = 0;
    // Each comparison adds 1 or 0. Warps that are switched off don't count, and the castle's
    // number in the state of the game must be of the same kind as iCastleWarp_Type.
    for (const auto& [index, warp] : m_dicTextData_CastleWarpInfo)
        count += warp->iCastleWarp_WarpOnOff != 0 && warp->iCastleWarp_Type == Game().iNowCastleIndex;
    return count;
}
