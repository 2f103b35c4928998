/*
 * Recall reads the stones of the chosen character from the device and marks them to be set. When
 * the character stands in the field, SetAgain drops those no longer held and sends the rest
 * through Ask. Accepted then applies the last order to the list in Game() and writes the list back
 * to the device. Since the answer is matched with lastOrder alone, a second Ask before the answer
 * would make Accepted apply the wrong stones.
 */
#include "game/rules/PlacedStones.h"

#include "engine/Numbers.h"
#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/GrowthRecords.h"
#include "protocol/Growth.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "world/FieldNews.h"

// The key contains the character's unique, so _PlayData must already be that of the chosen
// character.
static std::string MemoryOfStones() {
    return fmt::format("EIGHTSTONES_{}", Game()._PlayData->CharUnique);
}
static const _TextData_EightStoneInfo* RowOfStone(int stone) {
    return TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Get(stone);
}

// --- Setting stones and taking them out

static PlacedStones::Order lastOrder; // what was last asked of the server
static bool areToBeSet = false;       // the recalled stones, until the character has entered the field

const PlacedStones::Order& PlacedStones::Asked() {
    return lastOrder;
}
void PlacedStones::Ask(int what, const List<int>& stones) {
    // Kept before sending, because Accepted reads the stones from here.
    lastOrder = {what, stones};
    Game().networkMain->EightStoneRegist(what, stones);
}
void PlacedStones::Accepted() {
    for (const int stone : lastOrder.Stones) RegistResultSet(stone);
    Remember();
}
void PlacedStones::RegistResultSet(int stone) {
    const _TextData_EightStoneInfo* row = RowOfStone(stone);
    List<int>& placed = Game().listEightStone_RegistData;
    // Passes over numbers without a row and places outside the list, so the index below is valid.
    if (!row || !placed.Has(row->iES_EquipLoc)) return;
    const bool isSet = lastOrder.What == CP_EightStone_Regist::Equip;
    if (isSet && !Game().dicEightStone_HoldData.Contains(stone)) return; // used up in the meantime
    // The stone's own row decides the place, not its position in the order. A release empties the
    // place.
    placed[row->iES_EquipLoc] = isSet ? stone : 0;
}
int PlacedStones::Free(int stone) {
    const auto held = Game().dicEightStone_HoldData.Get(stone);
    const _TextData_EightStoneInfo* row = RowOfStone(stone);
    if (!held || !row) return 0;
    const List<int>& placed = Game().listEightStone_RegistData;
    const bool isSet = placed.Has(row->iES_EquipLoc) && placed[row->iES_EquipLoc] == stone;
    // Only one of a kind can be set, as its row names a single place: of 3 held, 2 are free if it
    // is set.
    return isSet ? held->iESCnt - 1 : held->iESCnt;
}

// --- The memory of the device

void PlacedStones::Remember() {
    List<std::string> stones;
    for (int stone : Game().listEightStone_RegistData) stones.Add(ToText(stone));
    Preferences().SetText(MemoryOfStones(), Join(stones, ","));
}

void PlacedStones::Recall() {
    List<int>& placed = Game().listEightStone_RegistData;
    const List<std::string> known = Split(Preferences().GetText(MemoryOfStones()), ",");
    placed = List<int>::Sized(GrowthState::PlacesForStones);
    // Entries beyond the number of places are ignored, and text that isn't a number becomes an
    // empty place.
    for (int i = 0; i < placed.Count() && known.Has(i); ++i) placed[i] = ParseNumberOr(known[i], 0);
    Game().dicEightStone_HoldData.Clear(); // the server sends them anew for each character
    lastOrder = {};
    areToBeSet = true;
}

void PlacedStones::SetAgain() {
    // The mark is cleared at once, so later entries into the field do nothing until the next
    // Recall.
    if (!std::exchange(areToBeSet, false)) return;
    List<int>& placed = Game().listEightStone_RegistData;
    // The held stones must have arrived by now, or each place would be emptied here.
    for (int& stone : placed) // stones that the player has used up on another device are gone
        if (!Game().dicEightStone_HoldData.Contains(stone)) stone = 0;
    if (std::ranges::any_of(placed, [](int stone) { return stone != 0; })) Ask(CP_EightStone_Regist::Equip, placed);
}

// Registers SetAgain while the program's static objects are set up; the variable exists only to
// make that call.
static const int stonesAreSetAgain = FieldNews::OwnCharacterStands.Add(PlacedStones::SetAgain);
