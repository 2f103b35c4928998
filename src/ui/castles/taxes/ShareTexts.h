// Says who gets how much when a clan shares out what its castle or its stations have brought in.
#pragma once

#include <cstdint>
#include <string>

namespace ShareTexts {
int Members();                                    // of the own clan; 0 while they aren't known yet
std::string Sum(int64_t coins, int64_t diamonds); // "다이아 9,337 · 엽전 36,172,500"
// What each member gets when all get the same. Empty while the members aren't known.
std::string ForEach(int64_t coins, int64_t diamonds);
std::string AboutRest(int members); // how many share, and who gets what is left; empty if there are none
} // namespace ShareTexts
