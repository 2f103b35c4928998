// Enumerations of collections and books.
#pragma once

#include <cstdint>

// The classes of items in the older item book.
enum class ItemBookClass : int32_t {
    Noraml = 0,
    Common = 1,
    Uncommon = 2,
    Rare = 3,
    Hero = 4,
    Legend = 5,
    Event = 6,
    Count = 7
};

// Whether a stat is ticked in the filter, UICon_Confirm_StatFilter.
enum class FilterType : int32_t { NotCheck = 0, Check = 1 };

// The older books of items, sets and skills.
enum class ItemBookType : int32_t { Dogam = 0, Sujib = 1, SkillBook = 2 };

// The tabs of the book of item sets, UICon_Book_Item. Only Equip still fits: the others are in UICon_ItemBook::Page.
enum class ItemBookListTab : int32_t { Equip = 0, Etc = 1, Event = 2 };

// Where monsters live: the tabs of the monster book, UICon_Book_NPC. Players can't warp to those of the area Spacial.
enum class AreaType : int32_t { Normal = 0, Boss = 1, Dungeon = 2, Event = 3, Spacial = 99 };
