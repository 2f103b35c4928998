// Passes the server's answers about the stores of NPCs on to the store that has asked: the newer one, or the older one.
// The bag has changed already when they are called.
#pragma once

#include "engine/Standard.h"

#include <span>

namespace StoreAnswers {
void BoughtOne(bool isBought); // a single item, for the newer store
void BoughtAll();              // everything that was asked for
void Sold(bool isAnySold);
void Refuse(uint16_t request); // its message id: nothing was bought or sold, and what the player has gathered stays

// --- What is always bought, which only the newer store has
void ShowAutoList(std::span<const int> goods, std::span<const int> counts);
void AutoListSaved(int result); // 0: it is saved
void LimitsChanged();           // how much the player may still buy
} // namespace StoreAnswers
