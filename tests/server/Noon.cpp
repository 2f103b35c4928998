#include "server/StandIn.h"

// The worlds of all tests begin on the same day as those of the scripts, at noon in Korea. What the server makes up
// from the date is then the same in each run, and no day ends in the middle of a test.
static const int noon = Server::Options::Present = 1781751600;
