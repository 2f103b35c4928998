// Where guardians and transforms come from, as ways there: each opens the window that brings one, or goes to the person
// who sells it. None where no single place does, or the player doesn't have that window yet.
#pragma once

#include <functional>

enum class GachaType : int32_t;

std::function<void()> WayToDraws(GachaType kind);  // of the shop
std::function<void()> WayToDeed(int paper);        // the page, picture or guide that gives it
std::function<void()> WayToPaperSeller(int paper); // who stands in the village
