// What the forsaken land gave.
#pragma once

#include "ui/framework/UICon.h"

// A window that gets the player's own rank and score and the names of the three winners through a
// single call, as plain values.
class UICon_Confirm_ForsakenLandReward : public UICon {
public:
    void SetConfirm_ForsakenLandReward(int iMemberRank, int64_t lMemberScore,
                                       const std::string& strMemberRank_1st_UserName,
                                       const std::string& strServerRank_1st_ServerName,
                                       const std::string& strBossKill_1st_ServerName);
};
