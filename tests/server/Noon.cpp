#include "server/Days.h"
#include "server/StandIn.h"

#include <ctime>

// The worlds of all tests begin at noon of the present day in Korea: what counts by the day doesn't begin anew while
// somebody is counting, whenever the tests run.
static const int noon = [] {
    using namespace Server;
    const uint32_t today = Days::OfClans(static_cast<uint32_t>(time(nullptr)));
    return Options::Present = static_cast<int>(Days::StartForClans(today) + 12 * Days::Hour);
}();
