// The ranking of a raid, which opens beside the raid's description.
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "requests/NetworkMain.h"
#include "tables/clans/ClanRaids.h"
#include "ui/clans/Control_MunpaRaid_Info.h"
#include "ui/social/PlayerLists.h"

void ListItem_MunpaRaid_Ranking::SetRankInfo(const stMunpaRaidRankInfo_Client& info) {
    // Close hides the rows of the list, so filling a row also has to show it again.
    ShowPart(&Object(), true);
    Text_MunpaName->SetText(ClanText(info._wcName.Text()));
    Text_EarnScore->SetText(ScoreText(info._i32Point));
}
void Control_RaidRanking::Open(int index) {
    ShowPart(&Object(), true);
    Game().networkMain->GetMunpaRanking(index);
}
void Control_RaidRanking::Close() {
    // Otherwise the next opening would show the clans of the raid seen before until its own
    // ranking arrives.
    for (const Ref<ListItem_MunpaRaid_Ranking>& row : List_Ranking) ShowPart(row, false);
    ShowPart(&Object(), false);
}

void Control_MunpaRaid_Info::ClickmunpaRanking() {
    RankingCon->Open(data->iIndex);
    // Each opening starts with the present ranking; the answer is then drawn according to this
    // flag.
    isPrevRank = false;
}
void Control_MunpaRaid_Info::ClickMunpaRankingResult(const SP_MUNPA_RAID_RANK_INFO& ranking) {
    // Keeps a copy with both rankings, so that ClickRankingSwap can switch between them without
    // another request.
    ranks = std::make_shared<SP_MUNPA_RAID_RANK_INFO>(ranking);
    SetRanking(isPrevRank);
}
void Control_MunpaRaid_Info::ClickRankingSwap() {
    // Before the first answer there is nothing to switch, and SetRanking uses ranks without a
    // check.
    if (ranks) SetRanking(!isPrevRank);
}
void Control_MunpaRaid_Info::SetRanking(bool isPrev) {
    isPrevRank = isPrev;
    Text_RankingBtnText->SetText(isPrev ? Words("Control_MunpaRaid_Info.ClickRankingSwap.294.40")
                                        : Words("Control_MunpaRaid_Info.ClickRankingSwap.296.40"));
    PlayerLists::ShowPlace(RankingCon->MyRanking->Text_Rank, ranks->_i32MyRank, PlaceAs::Words);
    RankingCon->MyRanking->SetRankInfo(ranks->_i32MyRankInfo);
    const auto& clans = isPrev ? ranks->_i32BeforeRankInfo : ranks->_i32RankInfo;
    // Stops at the shorter of the two lists: 10 rows and 7 clans fill 7 rows. The place is the
    // position in the list, so the entry at index 0 is number 1.
    for (int i = 0; i < std::min(RankingCon->List_Ranking.Count(), clans.Count()); ++i) {
        ListItem_MunpaRaid_Ranking& row = *RankingCon->List_Ranking[i];
        PlayerLists::ShowPlace(row.Text_Rank, i + 1, PlaceAs::Words);
        row.SetRankInfo(clans[i]);
        PlayerLists::MarkOwn(row.OwnGround, {.ClanName = clans[i]._wcName.Text()});
    }
}
