// The money that the player's clan pays with: the clan's own coins or diamonds.
#pragma once

#include "engine/Ref.h"
#include "ui/framework/Delegates.h"

#include <cstdint>
#include <string>

class Text;
enum class enum_CostType : int32_t;

enum_CostType ClanCurrency(int goodsType);  // goodsType is as in the tables: 0 for coins, anything else for diamonds
int64_t HeldByClan(enum_CostType currency); // how much the clan can spend now, as all windows count it
std::string HeldByClanText(enum_CostType currency); // "보유 문파 엽전", the words beside that amount
// Writes on the label how much the clan has; that changes by itself when somebody else gives or spends some.
void ShowHeldByClan(const Ref<Text>& label, enum_CostType currency);
// Writes a price on the label, red if the clan can't pay it. Returns whether it can.
bool ShowClanPrice(const Ref<Text>& label, int64_t price, enum_CostType currency);
// Asks whether the clan shall pay that price, and shows how much it has. what: the words in front of the price
void AskForClanMoney(const std::string& what, int64_t price, enum_CostType currency, const std::string& question,
                     Delegate_ConfirmReceive_Cost answer);
