/*
 * Turns table text into rows for the floors of the tower and of the forsaken land, and answers
 * questions about them. Each static TableResource ties the name of a text to the holder's accessor
 * and to the reader that fills that object. A reader empties its dictionary first, so reading
 * again replaces the old floors. Monsters looks its numbers up in the NPC table when it is called,
 * so that table must have been read by then.
 */
#include "tables/dungeons/TowerTables.h"

#include "engine/Numbers.h"
#include "tables/TableReader.h"
#include "tables/quests/TextData_NPCInfo.h"

// --- The tower

TextData_InfinityTower& TextDataHolder::GetTextData_InfinityTower() {
    return Held<TextData_InfinityTower>();
}
static const TableResource infinityTower("Harvolen_TrainigCaveInfo", TextDataHolder::GetTextData_InfinityTower,
                                         &TextData_InfinityTower::ReadTextData);

List<const _TextData_NPCInfo_New*> _TextData_InfinityTower::Monsters() const {
    List<const _TextData_NPCInfo_New*> known;
    for (const std::string& number : strNPCID) {
        // Text that isn't a number becomes 0, and a number that the NPC table lacks is left out,
        // so the result can be shorter than strNPCID.
        const int i32NPC_ID = ParseNumberOr(number, 0);
        if (const auto* monster = TextDataHolder::GetTextData_NPCInfo().Find(i32NPC_ID)) known.Add(monster);
    }
    return known;
}
bool _TextData_InfinityTower::HasBoss() const {
    // A floor without known monsters has no boss, since any_of is false for an empty list.
    return std::ranges::any_of(Monsters(), [](const auto* monster) { return monster->IsBossType(); });
}

bool TextData_InfinityTower::ReadTextData(std::string_view text) {
    dic_InfinityTower.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // The first Read takes columns 0 to 7; columns 8 and 9 are skipped here.
        constexpr int FirstExp = 10; // its column
        auto* floor = NewRow<_TextData_InfinityTower>();
        row.Read(0, floor->i32Floor, floor->i32MapID, floor->i32RecommnedMyungHo, floor->strFirstRewardID,
                 floor->strFirstRewardCount, floor->strAgainRewardID, floor->strAgainRewardCount, floor->strNPCID);
        row.Read(FirstExp, floor->i64FirstClearEXP, floor->i64AgainClearEXP);
        // The first row with an ID stays; a repeated one is only logged, and reading goes on.
        if (dic_InfinityTower.Contains(row.Id()))
            Log::Error("dic_InfinityTower Error {}", row.Id());
        else
            dic_InfinityTower.Add(row.Id(), floor);
    });
}

// --- The forsaken land

TextData_ForsakenLandInfo& TextDataHolder::GetTextData_ForsakenLandInfo() {
    return Held<TextData_ForsakenLandInfo>();
}
static const TableResource forsakenLandInfo("Harvolen_ForsakenLandInfo", TextDataHolder::GetTextData_ForsakenLandInfo,
                                            &TextData_ForsakenLandInfo::ReadTextData);

bool TextData_ForsakenLandInfo::ReadTextData(std::string_view text) {
    m_dicTextData_ForsakenLandInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* floor = NewRow<_TextData_ForsakenLandInfo>();
        row.Read(0, floor->iIndex, floor->iMapInfo, floor->iStair, floor->iOpenScore, floor->iNormalScore,
                 floor->iEliteScore, floor->iBossScore, floor->iPKScore, floor->iDieScore);
        // The key is the floor, not the row's ID, because GetOpenFloorMaxValue looks up by floor.
        m_dicTextData_ForsakenLandInfo.Add(floor->iStair, floor);
    });
}

int TextData_ForsakenLandInfo::GetOpenFloorMaxValue(int iCurFloorValue) const {
    const _TextData_ForsakenLandInfo* floor = m_dicTextData_ForsakenLandInfo.Get(iCurFloorValue);
    // An unknown floor gives 0, which callers can't tell from a floor whose score is 0.
    return floor ? floor->iOpenScore : 0;
}
