/*
 * Lets the player trade registered item book entries for others on a class change. Init builds the
 * sub tabs from gear kinds and hands the registered entries to FindTrades. The small overrides
 * answer questions about one entry by its index, from its book row and the item it names, and
 * ModifyPacket writes the chosen trades into the request as bits.
 */
#include "ui/character/jobchange/JobChangeCon_ItemDogam.h"

#include "engine/ClassInfo.h"
#include "game/GameMain.h"
#include "protocol/GearKinds.h"
#include "protocol/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/combat/TextData_ChangeJobInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/character/UICon_JobChange.h"

COMPONENT(JobChangeCon_ItemDogam, JobChangeCon_Lists, FIELDS(confirmDogamList), ACTIONS())

static const _TextData_ItemDogam& BookEntry(int index) {
    // The row is dereferenced at once, so the index must be in the book's table.
    return *TextDataHolder::GetTextData_ItemDogam().dic_ItemDogam[index];
}
// Null if the item table lacks the item; RankOf and SubtabKeyOf then give -1.
static const _TextData_ItemInfo_New* ItemOf(int index) {
    return TextDataHolder::GetTextData_ItemInfo().Find(BookEntry(index).iItemIndex);
}
static bool CanTurn(int kind) { // what shields give stays as it is
    return kind != ToInt(ItemDetailType::SHIELD);
}
static List<int> KindsIn(ItemClassType group) {
    List<int> kinds;
    // Shields are skipped, so no sub tab is made for them; IsChangable refuses their entries too.
    for (const GearKind& gear : gearKinds)
        if (gear.Group == group && CanTurn(ToInt(gear.Kind))) kinds.Add(ToInt(gear.Kind));
    return kinds;
}

void JobChangeCon_ItemDogam::Init(const Ref<UICon_JobChange>& newOwner) {
    static constexpr ProblemKeys keys{"JobChangeCon_ItemDogam.Init.134.44", "JobChangeCon_ItemDogam.Init.136.44",
                                      "JobChangeCon_ItemDogam.Init.154.44"};
    JobChangeCon::Init(newOwner);
    MakeSubtabs({{"UI.STORE.KIND.WEAPON", KindsIn(ItemClassType::Weapon)},
                 {"UI.STORE.KIND.ARMOUR", KindsIn(ItemClassType::Armour)},
                 {"UI.STORE.KIND.JEWELRY", KindsIn(ItemClassType::Accessory)}},
                [](int type) { return TextData_ItemInfo::GetString_DetailType(type); });
    List<int> registered;
    // The map can also hold entries whose flag is false, and those aren't offered.
    for (const auto& [index, isRegistered] : TextDataHolder::GetTextData_ItemDogam().dic_AttainDogam)
        if (isRegistered) registered.Add(index);
    FindTrades(_TextData_ChangeJob::ItemBook, registered, keys);
}

List<int> JobChangeCon_ItemDogam::StatsOf(int index) const {
    return {BookEntry(index).iAbility};
}
bool JobChangeCon_ItemDogam::IsChangable(int index) const {
    return UICon_JobChange::IsValidChangeOption(BookEntry(index).iAbility) && CanTurn(SubtabKeyOf(index));
}
bool JobChangeCon_ItemDogam::ServesTarget(int index) const {
    const int stat = BookEntry(index).iAbility;
    // Some stats are for all classes.
    return !UICon_JobChange::IsValidChangeOption(stat) || owner->IsChangableTargetOption(stat);
}
int JobChangeCon_ItemDogam::RankOf(int index) const {
    const auto* item = ItemOf(index);
    return item ? item->iItem_ItemRank : -1;
}
int JobChangeCon_ItemDogam::SubtabKeyOf(int index) const {
    const auto* item = ItemOf(index);
    return item ? item->iItem_DetailType : -1;
}

void JobChangeCon_ItemDogam::ModifyPacket(CP_CHANGE_JOB& packet) {
    // An entry is one bit: iGroupCnt picks the word and iBit the bit in it. An entry with group 2
    // and bit 5 calls Mark(words, 2, 5).
    const auto mark = [](auto& words, int index) { Mark(words, BookEntry(index).iGroupCnt, BookEntry(index).iBit); };
    // Both masks are filled from the same trade, so what is given up and what replaces it stay in
    // step.
    for (const TradeRef& trade : Chosen()) {
        mark(packet._dwDogamList, trade->Index);
        mark(packet._dwChangeDogamList, trade->CurChange());
    }
}
