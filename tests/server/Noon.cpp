#include "server/StandIn.h"

// The worlds of all tests begin on the same day as those of the scripts, at noon in Korea: whatever is invented from
// the date is the same whenever they run, and no day ends while somebody is counting.
static const int noon = Server::Options::Present = 1781751600;
