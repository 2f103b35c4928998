// How far the story has led the player. With it the older windows open.
#pragma once

#include "engine/Standard.h"

// What opens with the story, by the quest with which it does.
enum class OlderStory : int32_t {
    Start = 0,
    Bag = 3,
    AttackSwitch = 5,
    AutoSwitch = 6,
    Gear = 7,
    QuickSettings = 12,
    Mainland = 21
};
// The player has these as soon as that quest is offered, and the others once he has accepted it.
constexpr bool ComesWithOffer(OlderStory what) {
    using enum OlderStory;
    return what == AttackSwitch || what == AutoSwitch || what == Mainland;
}

bool HasCome(OlderStory what);                  // true if the story has come that far
bool HasCome(OlderStory what, const char* key); // otherwise it shows the message with that key
bool IsPastTheIsland(); // true if the player has reached the mainland; from then on, nearly all other windows open
