// The tiles of a map that mean something to the client and the server, by the names that content/maps gives them. A
// name can go on behind these words, as in "OutWarp_Cave".
#pragma once

#include "engine/Standard.h"

namespace TileMeaning {
constexpr std::string_view Wall = "Block";
constexpr std::string_view DeepWater = "Fishing";             // one fishes there, and can't walk through
constexpr std::string_view Shallows = "Water";                // one wades through them
constexpr std::string_view Field = "Farming", Herbs = "Herb"; // for gathering
constexpr std::string_view Exit = "OutWarp";                  // leads to another map
constexpr std::string_view Ring = "PVP";                      // players may fight each other there
constexpr std::string_view Court = "Safe_TILE";               // nobody strikes there
constexpr std::string_view Training = "TRA_TILE";
} // namespace TileMeaning
