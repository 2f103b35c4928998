// Why something can't be paid, with what the player has and what it costs: "엽전이 부족합니다. (300 / 500)". Callers
// can pass the key of another text as `words`. If that text doesn't name the money, the brackets do: "재화가
// 부족합니다. (흑혈공 8 / 40)".
//
//     if (Game().money < cost) return ToastShortage(enum_CostType::Coin, cost, "SYSTEM.ERROR.BuyError_2");
#pragma once

#include <cstdint>
#include <string>

enum class enum_CostType : int32_t;

// For the player's own money.
std::string ShortageText(enum_CostType currency, int64_t needed, const char* words = nullptr);
// For the clan's money.
std::string ClanShortageText(enum_CostType currency, int64_t needed, const char* words = nullptr);
std::string ShortageText(const std::string& goods, int64_t needed, int64_t held, const char* words = nullptr);
// Says which item is missing and where it can be got: "운명석이 부족합니다. 획득처 : 상점 (객주 김서방)".
std::string LackText(int item, const char* words);
void ToastShortage(enum_CostType currency, int64_t needed, const char* words = nullptr);
