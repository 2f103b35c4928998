// The results of the forsaken land: the player's rank, and the winners. The window closes automatically.
#pragma once

#include "ui/rewards/RewardPopup.h"

class UICon_Confirm_ForsakenLandReward : public RewardPopup {
public:
    void SetConfirm_ForsakenLandReward(int iMemberRank, int64_t lMemberScore,
                                       const std::string& strMemberRank_1st_UserName,
                                       const std::string& strServerRank_1st_ServerName,
                                       const std::string& strBossKill_1st_ServerName);
    void OpenSound() override { UICon::OpenSound(); } // not the softer one of dialogs
    void ClickConfirm() { Close(); }

    Ref<Text> text_FSL_MemberRanking_Title, text_FSL_MemberRankValue, text_FSL_MemberScore_Title,
        text_FSL_MemberScoreValue, text_FSL_MemberRank_1st_Title, text_FSL_MemberRank_1st_UserName,
        text_FSL_ServerRank_1st_Title, text_FSL_ServerRank_1st_ServerName, text_FSL_BossKillRank_1st_Title,
        text_FSL_BossKillRank_1st_ServerName;

private:
    void Finish() override { ClickConfirm(); }
    bool ClosesByItself() const override { return true; }
};
