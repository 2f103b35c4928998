// Enumerations of developer tools and small helpers. If several classes have an enumeration of the same name, it begins
// with the name of its class.
#pragma once

#include <cstdint>

// What the figure does in the tool for maps.
enum class TASK_TYPE : int32_t {
    NONE = 0,
    MOVE = 1,
    DIE = 2,
    RIDE = 3,
    GETOFF = 4,
    ATTACK = 5,
    SKILL = 6,
    PUSH = 7,
    PULL = 8
};

// What the figure does in the tool for animations. H_: on a horse.
enum class TOOL_ANIMATION_TYPE : int32_t {
    RIDE = 0,
    STAND = 1,
    IDLE1 = 2,
    IDLE2 = 3,
    IDLE3 = 4,
    WALK = 5,
    RUN = 6,
    ATTACK1 = 7,
    ATTACK2 = 8,
    SKILL1 = 9,
    SKILL2 = 10,
    HIT = 11,
    DIE = 12,
    H_STAND = 13,
    H_IDLE1 = 14,
    H_IDLE2 = 15,
    H_IDLE3 = 16,
    H_WALK = 17,
    H_RUN = 18,
    H_HIT = 19
};

// Sounds of the interface, UISoundManager.
enum class SoundType : int32_t {
    자동사용 = 0,           // something is switched to automatic use
    퀵슬롯내릴때 = 1,       // the quick slots move down
    퀵슬롯올릴때 = 2,       // the quick slots move up
    캐릭터변경시 = 3,       // another character is selected
    게임시작화면나올때 = 4, // the title screen appears
    캐릭터선택창입장 = 5,   // the list of characters opens
    버튼클릭 = 6,           // a button is pressed
    내_스텟오를때 = 7,      // the player's stats rise
    내_스텟내려갈때 = 8,    // the player's stats fall
    강화_시도 = 9,          // an item is being enhanced
    강화_성공 = 10,         // enhancing succeeds
    강화_유지 = 11,         // enhancing changes nothing
    강화_하향 = 12,         // enhancing takes a step away
    강화_파괴 = 13,         // enhancing destroys the item
    세공_시도 = 14,         // a ring is being worked on; its results follow
    세공_결과 = 15,
    속성_시도 = 16, // an element is being worked on; its results follow
    속성_성공 = 17,
    속성_유지 = 18,
    속성_하향 = 19,
    문파성_클릭 = 20, // a castle is chosen
    공성_선포_1 = 21, // a siege is declared
    공성_선포_2 = 22,
    공성_선포취소 = 23,      // a declaration is taken back
    공성_필드입장 = 24,      // the player goes to the siege
    공성_메세지_승리 = 25,   // the siege is won
    공성_메세지_무승부 = 26, // the siege ends in a draw
    공성_메세지_패배 = 27,   // the siege is lost
    공성_종료 = 28           // the siege is over
};
