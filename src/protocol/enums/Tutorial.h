// Enumerations of the tutorial and saved map positions. If several classes have an enumeration of the same name, it
// begins with the name of its class.
#pragma once

#include <cstdint>

// What the player has to do in a step of the tutorial.
enum class TutorialType : int32_t {
    클릭 = 0,                  // press something
    퀵슬롯무공드래그 = 1,      // drag a skill into a quick slot
    이동 = 2,                  // walk
    워프 = 3,                  // go by a warp
    공격 = 4,                  // attack
    토글 = 5,                  // press a toggle
    슬라이더 = 6,              // move a slider
    인벤토리아이템사용 = 7,    // use an item of the bag
    마패아이템사용 = 8,        // use a tablet
    무공스킬사용 = 9,          // use a skill
    포션인경우 = 10,           // use a potion
    퀵슬롯클릭 = 11,           // press a quick slot
    게임오브젝트 = 12,         // press an object of the scene
    페이드인아웃푸는용도 = 13, // not a task: ends the fading of the screen
    완료 = 14                  // not a task: the tutorial is complete
};

// Where the arrow of a step points.
enum class ArrowDirType : int32_t { N = 0, NE = 1, E = 2, ES = 3, S = 4, SW = 5, W = 6, WN = 7 };

// Which list of saved places SP_CASH_ITEM_WARP_LIST brings: players save other places in some kinds of maps.
enum class enum_CASH_ITEM_WARP_LIST_TYPE : int32_t { NomarField = 0, BossArea = 1, WorldBangPa = 2, None = 10 };

// What CP_CASH_ITEM_WARP asks for.
enum class CP_CASH_ITEM_WARP_enum_Type : int32_t { Warp = 1, Regist_CurPos = 2, Delete = 3, NameChange = 4 };
