// Functions that lead the player to where guardians and transforms come from. Each result opens a window, or goes to
// the person who sells the paper. It is null if there is no such place, or if the player can't open that window yet.
#pragma once

#include <functional>

enum class GachaType : int32_t;

std::function<void()> WayToDraws(GachaType kind);  // to the draws in the shop
std::function<void()> WayToDeed(int paper);        // to the page, picture or guide whose reward is the paper
std::function<void()> WayToPaperSeller(int paper); // to the seller in the village
