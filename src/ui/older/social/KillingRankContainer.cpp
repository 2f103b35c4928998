// The ranking of the older book of fights.
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "requests/WebRankings.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/UIManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/social/KillingBookUIContainer.h"
#include "ui/social/PlayerLists.h"
#include "ui/social/UICon_Ranking.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(KillingRankContainer, Component,
          FIELDS(Image_Week, ListItem_Rank_Kill_My, list_ListItem_Rank_Kill, Text_RankDecisionTime, Text_Rank,
                 Text_Name, Text_Munpa, Text_Point, Text_Kill, Text_Death, Image_Job, Image_MunpaMark, Text_InfoBenefit,
                 Text_Benefit),
          ACTIONS(ClickWeek))

static const int weeksHaveCome = WebRankings::Came.Add([](WebRankType) {
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    if (older && IsShown(older->KillingBookUIContainer_)) older->KillingBookUIContainer_->KillingRankContainer->Show();
});

static std::string RankText(int rank) {
    return rank < 1 ? "-" : std::to_string(rank);
}

void KillingRankContainer::Open() {
    ClickWeek(isThisWeek);
}
void KillingRankContainer::ClickWeek(int tab) {
    isThisWeek = tab != 0;
    for (int i = 0; i < Image_Week.Count(); ++i) ShowPart(Image_Week[i], i == tab);
    Show();
    WebRankings::GetRankData_Web(ToInt(WebRankType::Fights),
                                 isThisWeek ? WebRankType::FightsThisWeek : WebRankType::FightsLastWeek);
}

void KillingRankContainer::Show() {
    constexpr uint32_t Week = 7 * 24 * 3600;
    const WebRanking* known =
        WebRankings::Known(isThisWeek ? WebRankType::FightsThisWeek : WebRankType::FightsLastWeek);
    WebRank mine;
    if (known) {
        mine.Score = known->Score;
        mine.Kills = known->Kills;
        mine.Deaths = known->Deaths;
        for (const WebRank& rank : known->Ranks)
            if (rank.CharUnique == Game()._PlayData->CharUnique) mine = rank;
    }
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    if (own) mine.Name = own->userName;
    if (own) mine.Job = ToInt(own->job);
    ShowRows(list_ListItem_Rank_Kill, known ? known->Ranks.Count() : 0,
             [&](int i, ListItem_Rank& row) { row.SetKills(known->Ranks[i]); });
    ListItem_Rank_Kill_My->SetKills(mine);

    Text_RankDecisionTime->SetText(
        Words("UI.KILLING_RANKING.RANKING_LIST") +
        (known ? DateTimeText(known->DecisionRankTimeStamp - (isThisWeek ? 0 : Week)) : "-"));
    Text_Rank->SetText(RankText(mine.Place));
    Text_Name->SetText(PlayerText(mine.Name));
    Text_Munpa->SetText(PlayerLists::OwnClan());
    if (own) ShowOlderJob(Image_Job, own->job);
    const auto mark = mine.ClanMark != 0 ? UIManager::instance->GetMunpaIcon(mine.ClanMark) : nullptr;
    ShowPart(Image_MunpaMark, mark != nullptr);
    if (mark) Image_MunpaMark->SetSprite(mark);
    Text_Point->SetText(mine.Place > 0 ? Amount(mine.Score) : "-");
    Text_Kill->SetText(Amount(mine.Kills));
    Text_Death->SetText(Amount(mine.Deaths));
    Text_InfoBenefit->SetText(BenefitOf(mine.Place));
}

std::string KillingRankContainer::BenefitOf(int rank) const {
    static constexpr int last[] = {1, 2, 3, 10, 30, 50};
    for (int i = 0; rank >= 1 && i < Text_Benefit.Count() && i < static_cast<int>(std::size(last)); ++i)
        if (rank <= last[i]) return Text_Benefit[i]->GetText();
    return "-";
}
