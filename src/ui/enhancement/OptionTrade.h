// The exchange of an item's special options. A stone draws all three lines anew; a better one lets the player keep up
// to two of them. The panel and the window of the exchange both hold one.
#pragma once

#include "engine/Containers.h"

#include <span>

class ItemLiveData_New;
class _TextData_ItemCreationInfo;
class _TextData_ItemInfo_New;

class OptionTrade {
public:
    static constexpr int Lines = 3, MostLocks = 2;

    // --- Lines that stay
    bool Toggle(int line); // false when no more can be locked
    bool IsLocked(int line) const { return Locks.Contains(line); }
    int Cost(const _TextData_ItemInfo_New* material) const; // grows with the locks; 0 without a material
    // Asks the server, as OptionDraw has it.
    void Ask(int type, uint64_t equipment, uint64_t material);
    bool HasAskedLast() const { return lastToAsk == this; } // so that a late answer is for this one

    // --- What was drawn. One answer can hold several arrangements to choose from; the last one is taken first.
    struct Arrangement {
        Array<int, Lines> Keys; // as owned items keep them; 0 draws nothing
    };
    void Unpack(std::span<const uint32_t> words, uint64_t equipment);
    void TakeOver(ItemLiveData_New& equipment) const; // it has the drawn lines from now on
    void Forget();
    static int KeyOf(const _TextData_ItemInfo_New& equipment, uint32_t type); // of an option as the server names it
    static bool CanDraw(const _TextData_ItemInfo_New& equipment) { return KeyOf(equipment, 1) != 0; } // there are some
    static const _TextData_ItemCreationInfo* OptionOf(int key); // null without one

    List<int> Locks; // in the order in which they were made
    List<int> Kept;  // those of the last request
    Dictionary<int, Arrangement> Drawn;
    Arrangement Current;

private:
    static const OptionTrade* lastToAsk;
};
