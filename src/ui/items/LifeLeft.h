// The text in the corner of a cell with the time until the item expires. It is empty if the item lasts for more than a
// day or for ever, and if its time is over.
#pragma once

#include <string>

class ItemIcon_New;

std::string LifeLeft(const ItemIcon_New& icon);
