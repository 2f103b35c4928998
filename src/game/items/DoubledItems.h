// The server gives each item a number of its own. Whoever finds one twice tells the server's log, with the message that
// has brought it (a PROTOCOL) and where the other one is.
#pragma once

#include "engine/Standard.h"

void ReportDoubledItem(int item, uint64_t unique, int packet, const char* place);
// What the server keeps for sale or to give back can't be with the player at the same time.
void ReportIfOwned(int item, uint64_t unique, int packet, const char* place);
