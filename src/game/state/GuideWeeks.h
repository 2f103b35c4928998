// The guide quest as the server has last sent it.
#pragma once

struct GuideWeeks {
    bool IsOn = false; // there is a guide quest for this player now
};
