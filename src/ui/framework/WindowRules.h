// What windows do first when they open.
//
//     void UICon_Mail::Open() {
//         if (IsHiddenByServer(enum_UICon::UICon_Mail)) return;
//         UICon::Open(); ...
#pragma once

#include "protocol/enums/Interface.h"

// The server has switched that window off: tells the player, who has to wait.
bool IsHiddenByServer(enum_UICon kind);
// It can't be opened: the server keeps it closed, or the player's level is too low. Tells nobody.
bool IsClosedNow(enum_UICon kind);
// Tells the player which level that takes.
void ToastLevelLimit(int level, enum_UICon kind = {});
