// The taxes of the castle, and what its owner does with them.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Tax : public UICon {
public:
    void TaxConRequest(); // asks for them anew
    void Castle_TaxUI_Update(int64_t i64UsableGoldTax, int64_t i64UsableMoneyTax, int64_t i64DefenceRewardGold,
                             int64_t i64DefenceRewardMoney, int i32Owner, int i32GuildMember);
};
