/*
 * Keeps the state of an exchange of options and turns it into requests. Toggle sets the locks, Ask
 * sends them, Unpack turns the answer's packed words into option keys, and ChoiceOf and Choose
 * tell the server which arrangement to take. TakeOver then writes the chosen keys into the item.
 * The two static pointers are shared by all objects and decide which of them an answer belongs to.
 */
#include "ui/enhancement/OptionTrade.h"

#include "game/items/ItemLiveData_New.h"
#include "protocol/Growth.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/ItemKinds.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemCreationInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_SpecialItemCreationInfo.h"

// These are merely compared with an object's own address and never followed, so they do no harm
// after the object is gone.
const OptionTrade *OptionTrade::lastToAsk = nullptr, *OptionTrade::lastToChoose = nullptr;

bool OptionTrade::Toggle(int line) {
    // Unlocking comes before the limit is checked; otherwise a player with two locks couldn't open
    // one again.
    if (Locks.Remove(line)) return true;
    if (Locks.Count() >= MostLocks) return false;
    Locks.Add(line);
    return true;
}

int OptionTrade::Cost(const _TextData_ItemInfo_New* material, int draws) const {
    const List<int>* costs = material ? material->dicItem_Stats.Find(ToInt(Item_Option::ITO_OptionTrade)) : nullptr;
    if (!costs || costs->Empty()) return 0;
    // The list holds a price for each number of locks, starting with none. If it is too short, its
    // last price applies: with prices 10 and 20, two locks give min(2, 1) = 1 and so cost 20.
    return CP_StatChange_Result::PriceOf((*costs)[std::min(Locks.Count(), costs->Count() - 1)], draws);
}

void OptionTrade::Ask(int type, uint64_t equipment, uint64_t material) {
    // The player may change Locks before the answer arrives, so TakeOver must rely on the locks
    // that were sent.
    Kept = Locks;
    lastToAsk = this;
    const std::vector<int> locked(Locks.begin(), Locks.end());
    Game().networkMain->SendStatChange_Result(type, equipment, material, locked);
}
void OptionTrade::AskForOpenDraw() {
    lastToAsk = this;
    Game().networkMain->SendStatChange_Init();
}
void OptionTrade::Choose(int type, uint64_t equipment) {
    lastToChoose = this;
    Game().networkMain->SendStatChange_Choice(type, equipment);
}

int OptionTrade::DrawOnPage(UpgradeCon_OptionTrade_TradeCon_State state, bool canLock) const {
    using enum UpgradeCon_OptionTrade_TradeCon_State;
    switch (state) {
    // With this stone the kind of draw depends on the locks: its own kind without any, the common
    // one for locked lines as soon as there is one. canLock matters in the default case alone.
    case Type5: return OptionDraw::WithHeroPlain;
    case Type6: return Locks.Empty() ? OptionDraw::WithHeroKeeping : OptionDraw::KeepsLocked;
    case Type7: return OptionDraw::WithStoneForAny;
    default: return canLock ? OptionDraw::KeepsLocked : OptionDraw::Usual;
    }
}
int OptionTrade::DrawInWindow(int stones) {
    if (OptionStone::Keeps(stones)) return OptionDraw::KeepsLocked;
    return stones == OptionStone::ForAny ? OptionDraw::WithStoneForAny : OptionDraw::Usual;
}

int OptionTrade::KeyOf(const _TextData_ItemInfo_New& equipment, uint32_t type) {
    if (type == 0) return 0;
    // Some items have a table of their own, with its own keys. A number that neither lookup knows
    // gives 0, which means no option.
    if (equipment.CheckUniqueIndexUseSpecialTextData()) {
        const auto* row = TextDataHolder::GetTextData_SpecialItemCreationInfo().GetData_WithFromServerUnique(
            equipment.iItem_Index, type);
        return row ? row->_i32TransKey : 0;
    }
    const auto* row = TextDataHolder::GetTextData_ItemCreationInfo().GetData(equipment.iItem_Index, type);
    return row ? row->iTransIndex : 0;
}
// The option number 1 serves as a sample: if the item has no key for it, it is taken to have no
// options to draw.
bool OptionTrade::CanDraw(const _TextData_ItemInfo_New& equipment) {
    constexpr int FirstOption = 1;
    return ItemLiveData_New::CheckCanOptionTradeDetailType(equipment.iItem_DetailType) &&
           KeyOf(equipment, FirstOption) != 0;
}
const _TextData_ItemCreationInfo* OptionTrade::OptionOf(int key) {
    return key == 0 ? nullptr : TextDataHolder::GetTextData_ItemCreationInfo().dicTextData_ItemCreationInfo.Get(key);
}

void OptionTrade::Unpack(std::span<const uint32_t> words, uint64_t equipment) {
    const auto item = Game().inventoryItems_New.Get(equipment);
    const auto* row = item ? TextDataHolder::GetTextData_ItemInfo().Find(item->index) : nullptr;
    Drawn.Clear();
    for (size_t place = 0; place < words.size(); ++place) {
        // An empty word is skipped but still counts as a place, as ChoiceOf needs the server's
        // numbering. Words at places 0 and 2 with a 0 between them give the keys 0 and 2 in Drawn.
        if (words[place] == 0) continue;
        Arrangement& drawn = Drawn.Ensure(static_cast<int>(place));
        for (int line = 0; line < Lines; ++line) {
            const auto type = static_cast<uint32_t>(ItemDetail::Option(line).In(words[place]));
            // If the item is no longer in the inventory, the arrangement is still entered, with
            // all its keys 0.
            drawn.Keys[line] = row ? KeyOf(*row, type) : 0;
        }
    }
    Chosen = Drawn.Empty() ? 0 : Drawn.First().Key;
}
int OptionTrade::ChoiceOf(int place) const {
    if (place == OldLines) return OptionChoice::KeepOld;
    const bool isOnlyOne = Drawn.Count() == 1; // the server then calls it the first one, whatever its place
    // With several arrangements, place 2 becomes TakeNew + 2; if it is the only one, it becomes
    // TakeNew.
    return OptionChoice::TakeNew + (isOnlyOne ? 0 : place);
}
void OptionTrade::TakeOver(ItemLiveData_New& equipment) const {
    const Arrangement* taken = Drawn.Find(Chosen);
    // Chosen has no entry after Forget, or when it is OldLines; the item then stays as it is.
    if (!taken) return;
    for (int line = 0; line < Lines; ++line)
        if (!Kept.Contains(line)) equipment._Array_UniqueEffect[line] = taken->Keys[line];
}
