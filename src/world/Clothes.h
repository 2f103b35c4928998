// How a figure shows the items that somebody wears.
#pragma once

#include "art/field/FigureWear.h"
#include "engine/Containers.h"

class ItemLiveData_New;
enum class ItemEquipPos : int32_t;

// A place without an item is bare. An unknown item, or one without a picture, shows the usual look of its place.
using ShownItems = Dictionary<ItemEquipPos, std::shared_ptr<ItemLiveData_New>>;

struct Clothes {
    static Wear Of(const ShownItems& items);
    static ShownItems Own(); // what the own character shows; PC_Wear.cpp tells with which news its figure follows
    // The hero as whom this row of the character table is drawn, such as "Hero_…"; empty for an unknown row.
    static std::string HeroOf(int character);
    // The part of the figure that shows items of this place; none for rings and the like.
    static std::optional<ItemEquipPos> PlaceOf(int equipLoc);
    static WornPiece PieceOf(const ItemLiveData_New& item);
};
