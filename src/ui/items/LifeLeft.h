// How long an item still lasts that expires, as all windows write it. Both texts are empty for an item that lasts for
// ever.
#pragma once

#include <string>

class ItemIcon_New;

std::string LifeLeft(const ItemIcon_New& icon);      // for the corner of a cell: only in the last day, until it is over
std::string WholeLifeLeft(const ItemIcon_New& icon); // for its details: "1일 1시간"
