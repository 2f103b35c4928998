// What windows do first when they open, and requests before they are sent.
//
//     void UICon_Mail::Open() {
//         if (IsHiddenByServer(enum_UICon::UICon_Mail)) return;
//         UICon::Open(); ...
#pragma once

#include "protocol/enums/Interface.h"

// The server has switched that window off: tells the player, who has to wait.
bool IsHiddenByServer(enum_UICon kind);
// The answer to such a request is missing, and another one couldn't be told from it: tells the player.
bool MustWaitFor(uint16_t request);
// Tells the player which level that takes.
void ToastLevelLimit(int level);
