// The server gives each item a unique number. If two items with the same number turn up, these functions report it to
// the server's log, with the message that brought the second item (`packet`, a value of PROTOCOL).
#pragma once

#include "engine/Standard.h"

void ReportDoubledItem(int item, uint64_t unique, int packet, const char* place); // place: where the first item is
// For items that the server keeps, on sale or to be given back: reports them if the player owns the same item. place:
// the list that has them.
void ReportIfOwned(int item, uint64_t unique, int packet, const char* place);
