// Records are sent just as they lie in memory, so a field that moves breaks the connection. These are the records of
// topics that have only a few.
#include "protocol/GuideWeeks.h"

static_assert(sizeof(SP_GUIDE_WEEKS) == 16 && offsetof(SP_GUIDE_WEEKS, u32NextOpens) == 12);
