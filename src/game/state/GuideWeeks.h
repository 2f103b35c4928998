// When the first week of the guide opens that is still shut, as the server has told it last.
#pragma once

#include <cstdint>

struct GuideWeeks {
    uint32_t NextOpens = 0; // 0: not told yet
};
