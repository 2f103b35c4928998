// From the items that somebody wears to how the figure shows them.
#pragma once

#include "art/field/FigureWear.h"
#include "engine/Containers.h"

class ItemLiveData_New;
enum class ItemEquipPos : int32_t;
enum class ItemEquipPos_New : int32_t;

// Empty places are bare. What the tables don't know, or what has no art, shows the usual look of its place.
using ShownItems = Dictionary<ItemEquipPos, std::shared_ptr<ItemLiveData_New>>;

struct Clothes {
    static Wear Of(const ShownItems& items);
    static ShownItems Own(); // what the own character wears
    // Whom somebody of that row of the character table is drawn as: the chosen way shows. Empty for an unknown one.
    static std::string HeroOf(int character);
    // Where a figure shows what lies there; none for rings and the like.
    static std::optional<ItemEquipPos> PlaceOf(int equipLoc);
    static WornPiece PieceOf(const ItemLiveData_New& item);
};
