/*
 * Loads the table of field bosses and keeps the server's reports beside it. ReadTextData sorts
 * rows into start points of groups and bosses, the latter indexed both by row and by group and
 * area. SetBossAreaInfo and BossArea_UserData then store reports, turning remaining time into
 * absolute server times. The table has to be read before area states arrive, because a state
 * without a known row is dropped.
 */
#include "tables/dungeons/TextData_BossArea.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "tables/TableReader.h"
#include "tables/TextData_Define.h"

TextData_BossArea& TextDataHolder::GetTextData_BossArea() {
    return Held<TextData_BossArea>();
}
static const TableResource bossArea("Harvolen_BossContents_Info", TextDataHolder::GetTextData_BossArea,
                                    &TextData_BossArea::ReadTextData);

// Starts from an empty object, so reading the table again also discards the stored area states and
// the player's data.
bool TextData_BossArea::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Used = 1, Group, Tile = 6, Boss, Respawn = 16 };
        if (row[Used].Int() != 1) return; // the row is switched off
        int group = 0, area = 0, grade = 0;
        // Read fills its arguments from neighbouring columns: group, area and grade come from 2, 3
        // and 4.
        row.Read(Group, group, area, grade);
        const CellParts place = row[Tile].Split();
        const Vector2 tile(static_cast<float>(place[0].Int()), static_cast<float>(place[1].Int()));
        const bool isStart = area == 0; // no boss: the row tells where players come to the group
        if (isStart) {
            const int map = row[Boss].Int(); // stands in the column of the boss
            // The first start row of a group wins; later ones are ignored.
            if (!m_dic_EachGroupStartPointData.Contains(group))
                m_dic_EachGroupStartPointData.Add(group, {group, map, tile});
            return;
        }
        auto* boss = NewRow<_TextData_BossArea>();
        *boss = {row.Id(), group, area, grade, tile, row[Boss].Int(), row[Respawn].To<uint32_t>()};
        m_dicTextData_BossArea.Add(row.Id(), boss);
        // Rows are appended as they are read, so their order in the table decides which boss is at
        // place 0, 1 and so on.
        m_dicTextData_EachGroup_EachLocal_BossAreaIndex.Ensure(group).Ensure(area).Add(row.Id());
    });
}

void TextData_BossArea::SetBossAreaInfo(const BossAreaInfo& state) {
    // Group and area are taken from the table row found here, not from the report's own fields.
    const _TextData_BossArea* boss = m_dicTextData_BossArea.Get(state.i32StateIndex());
    if (!boss) return;
    // Each report gets a new object instead of changing the old one, so a pointer handed out
    // earlier keeps its old state.
    const auto live = std::make_shared<LiveBossArea>(LiveBossArea{state});
    if (state._bIsDead())
        live->ReturnsAt = Game().GetTImestampNowRealTime() + BossAreaInfo::TimeTickToSecond(state.i32RegenTime);
    m_dicTextData_EachGroup_EachLocal_BossAreaInfo.Ensure(boss->_i32GroupIndex).Set(boss->_i32LocalIndex, live);
}

void TextData_BossArea::BossArea_UserData(int ticket, uint32_t readyTime) {
    const uint32_t seconds = BossAreaInfo::TimeTickToSecond(readyTime);
    _bossAreaUserData._bHasTicket = ticket != 0;
    // Zero stays zero instead of becoming the current time. With 90 seconds left at server time
    // 1000, the result is 1090.
    _bossAreaUserData._ui32ReadyEndTime = seconds == 0 ? 0 : Game().GetTImestampNowRealTime() + seconds;
}
const _TextData_BossArea* TextData_BossArea::BossArea_GroupBossData(const BossAreaInfo& info) const {
    const int index = info.i32StateIndex();
    const _TextData_BossArea* boss = m_dicTextData_BossArea.Get(index);
    if (!boss)
        Log::Error("BossArea_GroupBossData - NonTextData Index : {} / {} / {} / {} / {} / {}", index,
                   info.i32GroupIndex, info.i32LocalIndex, info.i32State_ArrayNum, info.i32Next_ArrayNum,
                   info.i32RegenTime);
    return boss;
}

std::shared_ptr<const LiveBossArea> TextData_BossArea::TryGetLiveBossAreaInfo(int group, int local) const {
    const auto* areas = m_dicTextData_EachGroup_EachLocal_BossAreaInfo.Find(group);
    return areas ? areas->Get(local) : nullptr;
}
int TextData_BossArea::TryGetEach_Group_Local_ArrayNum_BossAreaIndex(int group, int local, int place) const {
    const auto* areas = m_dicTextData_EachGroup_EachLocal_BossAreaIndex.Find(group);
    const List<int>* bosses = areas ? areas->Find(local) : nullptr;
    // A place past the end of the list gives 0, just like an unknown group or area.
    return bosses && bosses->Has(place) ? (*bosses)[place] : 0;
}
