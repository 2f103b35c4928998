// Whether somebody can wear a piece of equipment. The client tells why not, and the server refuses.
#pragma once

#include "protocol/Stated.h"

// What it depends on. WhyNotWear in tables/items/TextData_ItemInfo_Rights.cpp fills it in for the client, and
// Hero::CanWear in server/Hero.cpp for the server; everything else asks these two.
struct WearTerms {
    Stated<bool> IsForClass;       // the piece is for his class
    Stated<int> Level, LeastLevel; // his own, and the one from which it can be worn
};

// The text for things of other classes, whether they are worn or used.
constexpr const char* NotForHisClass = "BaseScreenUI.EquipAndUse.1787.60";

// The text that tells why he can't, where "<LEVEL>" is the least level; null if he can.
constexpr const char* WhyNotWear(const WearTerms& terms) {
    if (!terms.IsForClass) return NotForHisClass;
    return terms.Level < terms.LeastLevel ? "SYSTEM.NEED_LEVEL" : nullptr;
}
