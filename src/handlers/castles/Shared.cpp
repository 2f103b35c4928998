/*
 * Clamps a 64-bit tax before narrowing it: -5 gives 0, 3,000,000,000 gives 2,147,483,647.
 */
#include "handlers/castles/Shared.h"

int TaxToShow(int64_t amount) {
    return static_cast<int>(std::clamp<int64_t>(amount, 0, std::numeric_limits<int>::max()));
}
