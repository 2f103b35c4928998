// Enumerations of collections and books.
#pragma once

#include <cstdint>

enum class ItemBookListType : int32_t { All = 0, Achieved = 1, NotAchieved = 2 };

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

// Belongs to UICon_Confirm_StatFilter.
enum class FilterType : int32_t { NotCheck = 0, Check = 1 };

enum class ItemBookType : int32_t { Dogam = 0, Sujib = 1, SkillBook = 2 };

enum class ItemBookListTab : int32_t { Equip = 0, Etc = 1, Event = 2 };

// Belongs to UICon_Book_NPC.
enum class AreaType : int32_t { Normal = 0, Boss = 1, Dungeon = 2, Event = 3, Spacial = 99 };

enum class Enum_DogamCondition : int32_t { None = 0, Collect = 1, Reward = 2 };
