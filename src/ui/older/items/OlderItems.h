// Items as the older windows see them: what kind they are, where they are worn, and what a press does with them. The
// things and their table are those of the newer windows.
#pragma once

#include "engine/Containers.h"

class ItemLiveData_New;
class _TextData_ItemInfo_New;
enum class ItemEquipPos : int32_t;
enum class ItemEquipPos_New : int32_t;

namespace OlderItems {
using Row = _TextData_ItemInfo_New;
using Owned = std::shared_ptr<ItemLiveData_New>;

const Row* RowOf(int index); // null without a row
Owned Find(uint64_t unique); // in the bag; none when it is gone

// --- Kinds
bool IsUsable(const Row& row);
bool IsMaterial(const Row& row);                     // neither worn nor used
std::optional<ItemEquipPos> PlaceOf(const Row& row); // where it is worn
ItemEquipPos PlaceOf(ItemEquipPos_New place);
bool MayBe(const Row& row, uint32_t deal); // a bit of ItemDeal
bool CanBeEnhanced(const Row& row);
bool CheckJobBit(int checkBit); // it is for the own class; never before one is chosen
int GradeOf(const Row& row);    // 0 plain, 1 middle, 2 high, 3 rare, 4 hero, 5 legend, or the next
constexpr int OfCashShop = 6;

// --- What the player does
bool IsLocked(const ItemLiveData_New& item);
bool IsWorn(uint64_t unique); // in the set in use
bool IsInAnySet(uint64_t unique);
bool EquipConditionCheck(int index); // false, with a toast, for a long coat over a skirt, and the other way round
// Takes it off, or puts it on in place of what is worn there. The text tells that it isn't for the own class.
void Wear(const ItemLiveData_New& item, const char* key);
// Uses one, or asks how many. False when nothing is used; while it cools down, that text says so.
bool Use(const ItemLiveData_New& item, const char* key);

// What worn things, the item book and the eight stones add.
struct StatSum {
    int Worn = 0, Book = 0, Stones = 0;
};
Dictionary<int, StatSum> CalculateStats(); // by stat

// --- Texts
std::string NameOf(const ItemLiveData_New& item); // with its step
std::string Explain(const Row& row);
std::string StatsOf(const Row& row, int step); // in lines; empty without any
// One behind the caption, several below it.
std::string StatsUnder(const std::string& caption, const Row& row, int step);
std::string RightsOf(const Row& row);    // for whom it is, and what may be done with it
std::string SetEffectOf(const Row& row); // empty when it belongs to no set
// Things are ticked together by groups: equipment by its grade, the plain one first, and what is no equipment.
constexpr int NoEquipment = -1;
std::string GroupName(int group, int ticked); // with how many are ticked
} // namespace OlderItems
