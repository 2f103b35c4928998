// What the tiles of a seen tile map look like, by the words in their names: "Stone", "Grass Pine", "Water".
#pragma once

#include "engine/draw/FigureArt.h"

struct Tile;

struct GroundLook {
    GroundKind Ground = GroundKind::Grass;
    std::optional<PropKind> Prop; // stands on the tile
    static const GroundLook& Of(const Tile* tile);
};

std::optional<PropKind> PropNamed(std::string_view name);
