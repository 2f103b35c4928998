/*
 * Fills the window for the results and then opens it. Every title and value is written on each
 * call, so nothing remains from an earlier result. The titles are joined from words that other
 * windows use too, while the values come from the arguments.
 */
#include "ui/castles/contests/UICon_Confirm_ForsakenLandReward.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"

COMPONENT(UICon_Confirm_ForsakenLandReward, UICon,
          FIELDS(text_FSL_MemberRanking_Title, text_FSL_MemberRankValue, text_FSL_MemberScore_Title,
                 text_FSL_MemberScoreValue, text_FSL_MemberRank_1st_Title, text_FSL_MemberRank_1st_UserName,
                 text_FSL_ServerRank_1st_Title, text_FSL_ServerRank_1st_ServerName, text_FSL_BossKillRank_1st_Title,
                 text_FSL_BossKillRank_1st_ServerName, Text_Countdown),
          ACTIONS(ClickConfirm))

void UICon_Confirm_ForsakenLandReward::SetConfirm_ForsakenLandReward(int iMemberRank, int64_t lMemberScore,
                                                                     const std::string& strMemberRank_1st_UserName,
                                                                     const std::string& strServerRank_1st_ServerName,
                                                                     const std::string& strBossKill_1st_ServerName) {
    // Beginnings of titles, each with a space at its end because the next word is added directly.
    // One marks lines about players, the other the line about the best server.
    const std::string single = Words("Ui.Mail.Individual") + " ",
                      world = Words("UI.BaseScreen.BSUI_DugeonInfo.ForsakenLand.World.Text") + " ";
    text_FSL_MemberRanking_Title->SetText(single + Words("UI.BloodGuest.KillRanking.Rank"));
    text_FSL_MemberRankValue->SetText(PlaceText(iMemberRank));
    text_FSL_MemberScore_Title->SetText(single + Words("BaseScreenUI.ScoreCon.Text_ScoreT"));
    text_FSL_MemberScoreValue->SetText(ScoreText(lMemberScore));
    text_FSL_MemberRank_1st_Title->SetText(single + PlaceText(1));
    // Names of players go through PlayerText, while the names of servers below are shown exactly
    // as they were passed.
    text_FSL_MemberRank_1st_UserName->SetText(PlayerText(strMemberRank_1st_UserName));
    text_FSL_ServerRank_1st_Title->SetText(world + PlaceText(1));
    text_FSL_ServerRank_1st_ServerName->SetText(strServerRank_1st_ServerName);
    text_FSL_BossKillRank_1st_Title->SetText(Words("BaseScreenUI.BossCountCon.Text_BossCountT"));
    text_FSL_BossKillRank_1st_ServerName->SetText(strBossKill_1st_ServerName);
    // Comes last, so that the window appears with its new texts already in place.
    Open();
}
