/*
 * Answers questions about zodiac stones by bringing together the tables of TextDataHolder and the
 * player's own lists in GameMain. Nothing is stored here, so a call sees the state of that moment.
 * A place outside a list counts as 0 and a missing table row as null, and the sums pass over such
 * rows. RequestEquip is the one function that asks for a change, and it leaves the change itself
 * to the server.
 */
#include "ui/growth/zodiac/ZodiacStones.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/zodiac/UICon_ZodiacStone.h"

Ref<UICon_ZodiacStone> Zodiac::Window() {
    return UIManager::instance->Find<UICon_ZodiacStone>(enum_UICon::UICon_ZodiacStone);
}

const _TextData_ZodiacStoneInfo* Zodiac::FindStone(int index) {
    return TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.Get(index);
}
int Zodiac::Registered(int place) {
    const List<int>& stones = Game().List_Zodiac_RegistData;
    return stones.Has(place) ? stones[place] : 0;
}
bool Zodiac::IsEquipped(int index) {
    // An empty place holds 0, so without the first test index 0 would count as worn.
    return index != 0 && Game().List_Zodiac_RegistData.Contains(index);
}
void Zodiac::RequestEquip(const _TextData_ZodiacStoneInfo& stone) {
    if (!Game().Dic_Zodiac_HoldData.Contains(stone.iIndex)) return TellRefusal(ENUM_ALL_ERROR_EQUIP_ZODIACSTONE_NULL);
    // Types count from 1 and places from 0, so a stone of type 3 goes to place 2. Sending 0 in
    // place of the index is how a worn stone is taken off.
    Game().networkMain->RegistZodiacStone(stone.iType - 1, IsEquipped(stone.iIndex) ? 0 : stone.iIndex);
}

int Zodiac::SlotLevel(int slot) {
    const List<int>& levels = Game().Zodiac_SlotData;
    return levels.Has(slot) ? levels[slot] : 0;
}
const _TextData_ZodiacStoneSlotInfo* Zodiac::SlotRow(int slot, int level) {
    return TextDataHolder::GetTextData_ZodiacStoneSlotInfo().GetZodiacSlotInfo(slot, level);
}
int Zodiac::slotMinLevel() {
    // A slot missing from the list has level 0, so levels 5 and 4 with one missing give 0.
    int least = SlotLevel(0);
    for (int slot = 1; slot < Slots; ++slot) least = std::min(least, SlotLevel(slot));
    return least;
}
// A stone's stats are read up to the first number below 1, and the same stat on several stones is
// added up.
Dictionary<int, int> Zodiac::StoneStats() {
    Dictionary<int, int> stats;
    for (const int placed : Game().List_Zodiac_RegistData) // the crest is listed once more, so it counts twice
        if (const auto* stone = FindStone(placed))
            for (int i = 0; i < stone->iSetStatus.Count() && stone->iSetStatus[i] >= 1; ++i)
                stats.Ensure(stone->iSetStatus[i]) += stone->iSetStatus_Value[i];
    return stats;
}
// Values of 0 are left out, so slots that give nothing leave the dictionary empty, which is what
// StatsOrNone tests.
Dictionary<int, int> Zodiac::SlotStats() {
    Dictionary<int, int> Dic_totalAbility;
    for (int slot = 0; slot < Slots; ++slot)
        if (const auto* row = SlotRow(slot, SlotLevel(slot)))
            for (const auto& [stat, value] : row->Dic_iAbility)
                if (value != 0) Dic_totalAbility.Ensure(stat) += value;
    return Dic_totalAbility;
}
std::string Zodiac::StatLines(const Dictionary<int, int>& stats) {
    std::string lines;
    for (const auto& [stat, value] : stats) lines += TextData_ItemInfo::GetStatData(stat, value) + "\n";
    return lines;
}
std::string Zodiac::StatsOrNone(const Dictionary<int, int>& stats) {
    return stats.Empty() ? Words("UI.EFFECT.NONE") : StatLines(stats);
}
