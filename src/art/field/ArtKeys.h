// The keys under which finished drawings are kept, so that each is drawn only once. A key stands for everything that
// decides how the drawing looks, apart from its size:
//     ArtKey(ArtFamily::Ground, kind, variant, hasDetails)
#pragma once

#include "engine/draw/KeyMaker.h"

enum class ArtFamily { Prop, ItemsGlow, Ground, Mark, GroundEdge, WorkTool, Stir, Figure, Mount, Block, RocksAround };
template <typename... Values>
constexpr uint64_t ArtKey(ArtFamily family, Values... values) {
    return KeyOfAll(family, values...);
}
