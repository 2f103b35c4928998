// For the corner of a cell: what is left of the life of the item that an icon shows. Empty for one that lasts another
// day, or for good, and for one whose time is over.
#pragma once

#include <string>

class ItemIcon_New;

std::string LifeLeft(const ItemIcon_New& icon);
