// The types of items in the item book, in the order of their tabs.
#pragma once

#include "protocol/enums/Items.h"

enum class BookGroup { Weapons, Armor, Accessories };

struct BookType {
    ItemDetailType Type;
    BookGroup Group;
};
// Belts and norigae are in the book, but have no tab.
inline constexpr BookType BookTypes[] = {
    {ItemDetailType::SWORD, BookGroup::Weapons},
    {ItemDetailType::BOW, BookGroup::Weapons},
    {ItemDetailType::FAN, BookGroup::Weapons},
    {ItemDetailType::MONK, BookGroup::Weapons},
    {ItemDetailType::Needle, BookGroup::Weapons},
    {ItemDetailType::FIST, BookGroup::Weapons},
    {ItemDetailType::GUN, BookGroup::Weapons},
    {ItemDetailType::CAP, BookGroup::Armor},
    {ItemDetailType::TOP, BookGroup::Armor},
    {ItemDetailType::BOTTOM, BookGroup::Armor},
    {ItemDetailType::SHOES, BookGroup::Armor},
    {ItemDetailType::SHIELD, BookGroup::Armor},
    {ItemDetailType::PAULDRONS, BookGroup::Armor},
    {ItemDetailType::GLOVES, BookGroup::Armor},
    {ItemDetailType::NECKLACE, BookGroup::Accessories},
    {ItemDetailType::BRACELET, BookGroup::Accessories},
    {ItemDetailType::RING, BookGroup::Accessories},
    {ItemDetailType::TOSHI, BookGroup::Accessories},
};
