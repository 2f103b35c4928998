// How long an item still lasts that expires, as all windows write it. The texts are empty for an item that lasts for
// ever.
#pragma once

#include <cstdint>
#include <string>

class ItemIcon_New;
class _TextData_ItemInfo_New;

std::string LifeLeft(const ItemIcon_New& icon);      // for the corner of a cell: only in the last day, until it is over
std::string WholeLifeLeft(const ItemIcon_New& icon); // for its details: "1일 1시간"
// For the corner of an older cell: "45분", only in the last hour. end: when the item is gone, in the server's time
std::string MinutesOfLife(const _TextData_ItemInfo_New& item, uint32_t end);
