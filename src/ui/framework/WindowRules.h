// Which windows may open now, and which are closed only by their own buttons. What windows do first when they open:
//
//     void UICon_Mail::Open() {
//         if (IsHiddenByServer(enum_UICon::UICon_Mail)) return;
//         UICon::Open(); ...
#pragma once

#include "protocol/enums/Interface.h"

#include <string>

// Whether the server has switched this window off; if so, the player is told.
bool IsHiddenByServer(enum_UICon kind);
bool IsHiddenByServer(enum_UI_HIDE part); // the same for a part that has no window of its own
// Says from which level on the window can be used.
std::string LevelLimitText(int level, enum_UICon kind);
void ToastLevelLimit(int level, enum_UICon kind);

// The screens of a dead character. Only their buttons bring him back.
inline constexpr enum_UICon ScreensOfDeath[] = {enum_UICon::UICon_Death, enum_UICon::UICon_Death_PartyDungeon};
