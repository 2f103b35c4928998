// Why something can't be paid, with what there is and what it takes: "엽전이 부족합니다. (300 / 500)".
//
//     if (Game().money < cost) return ToastShortage(enum_CostType::Coin, cost);
#pragma once

#include <cstdint>
#include <string>

enum class enum_CostType : int32_t;

std::string ShortageText(enum_CostType currency, int64_t needed);     // of the player's own
std::string ClanShortageText(enum_CostType currency, int64_t needed); // of what the clan has
std::string ShortageText(const std::string& goods, int64_t needed, int64_t held);
void ToastShortage(enum_CostType currency, int64_t needed);
