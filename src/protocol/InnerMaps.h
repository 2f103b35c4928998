// A map consists of squares, its inner maps. Each has a number, and rules of its own.
#pragma once

// The number of the inner map to which a tile belongs; `side` is the length of an inner map in tiles.
constexpr int InnerMapOf(int x, int y, int side) {
    constexpr int InAColumn = 4;
    return x / side * InAColumn + y / side;
}
