// What the older windows ask about items: what kind they are, where they are worn, and what a press does with them.
// Items and their table are the same as in the newer windows.
#pragma once

#include "engine/Containers.h"

class ItemLiveData_New;
class Text;
class _TextData_ItemInfo_New;
enum class InvenListType : int32_t;
enum class ItemEquipPos : int32_t;
enum class ItemEquipPos_New : int32_t;

namespace OlderItems {
using Row = _TextData_ItemInfo_New;
using Owned = std::shared_ptr<ItemLiveData_New>;

const Row* RowOf(int index); // null when the table has no such row
Owned Find(uint64_t unique); // null when the item isn't in the bag
// items: a reward, of which each class gets its own. Null when there is none for the player's class.
const Row* ForOwnClass(const List<int>& items);

// --- Kinds
bool IsConsumable(const Row& row);            // a press uses it up
bool IsMaterial(const Row& row);              // can neither be worn nor used
bool IsOn(InvenListType tab, const Row* row); // whether this tab of the bag lists the item; row: null if it has none
std::optional<ItemEquipPos> PlaceOf(const Row& row); // where the item is worn; empty if it isn't equipment
ItemEquipPos PlaceOf(ItemEquipPos_New place);        // hair, where nothing is worn, for places that these windows lack
bool CanBeEnhanced(const Row& row);
bool CheckJobBit(const Row& row); // the player's class can use the item; false before he has chosen a class
enum Grade : int { Plain, Middle, High, Rare, Hero, Legend, OfCashShop };
Grade GradeOf(const Row& row);

// --- Wearing and using items
bool IsWorn(uint64_t unique);        // in the present equipment set
bool IsInAnySet(uint64_t unique);    // in any equipment set
Owned WornInPlaceOf(const Row& row); // what is worn now where this one belongs; null: nothing
bool EquipConditionCheck(int index); // long coats and skirts can't be worn together: false then, and a toast says why
// Takes the item off if it is worn, otherwise puts it on. key: the text that says that it's for another class.
void WearOrTakeOff(const ItemLiveData_New& item, const char* key);
// Uses the item, or asks how many of them. False when nothing is used. key: the text for an item that still cools down.
bool Use(const ItemLiveData_New& item, const char* key);

// How many the player has of the potions that he has chosen for life and for energy.
void ShowPotionCounts(const Ref<Text>& life, const Ref<Text>& energy);

// What a stat gets from worn items, from the item book and from the eight stones.
struct StatSum {
    int Worn = 0, Book = 0, Stones = 0;
};
Dictionary<int, StatSum> CalculateStats(); // by stat

// --- Texts
std::string NameOf(const ItemLiveData_New& item);     // with the enhancement step
std::string NameInText(const ItemLiveData_New& item); // the same within questions
// What a question is about, such as "짚신 1개, 대나무 활 5개". counts: by name; only the first ones are written.
std::string ListOf(const Dictionary<std::string, int>& counts);
std::string StatsOf(const Row& row, int step); // one line for each stat; empty when the item has none
// The stats behind the caption, or below it when there are several; empty without any. The table's stats of
// materials are prices, so they are left out.
std::string StatsUnder(const std::string& caption, const Row& row, int step);
std::string RightsOf(const Row& row);    // who can use the item, and whether it can be sold, traded or stored
std::string SetEffectOf(const Row& row); // empty when the item belongs to no set
} // namespace OlderItems
