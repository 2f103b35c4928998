// A window with a list of pieces that can be drawn again. RedrawWindows.h passes the server's list to it while the
// player sees it, whichever of its pages is open.
#pragma once

#include "protocol/Growth.h"

#include <span>

class ShowsRedraws {
public:
    virtual ~ShowsRedraws() = default;
    virtual void RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> info) = 0;
};
