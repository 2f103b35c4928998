// The small inventory from which other windows let the player pick a material.
#pragma once

#include "ui/framework/UICon.h"

using Delegate_Confirm_MiniInven_Unique = std::function<bool(uint64_t unique)>;

class UICon_MiniInven : public UICon {
public:
    void Open_For_EnchantMaterial(int inventap, Delegate_Confirm_MiniInven_Unique dele, uint64_t uSelectedID,
                                  bool isSingleUpgrade, bool bOverUpgrade);
    void Open_For_OptionMaterial(int iRank, Delegate_Confirm_MiniInven_Unique dele, uint64_t uSelectedID);
};
