/*
 * Shows the ranking of fights for this week or the last one, with the player's own row and details
 * of one chosen player. WebRankings holds the lists; the page itself keeps only the week and the
 * id of the chosen player, and Show draws everything from these. Picking a week draws what is
 * known and then asks for the list, whose arrival leads to Show again. A click on a row takes the
 * same way through Choose.
 */
#include "ui/older/social/KillingRankContainer.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/TextManage.h"
#include "game/player/PlayData.h"
#include "game/records/AppliedStates.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/ClanMarks.h"
#include "protocol/FightRanks.h"
#include "requests/WebRankings.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/social/KillingBookUIContainer.h"
#include "ui/social/PlayerLists.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_Rank_Kill, ListItem,
          FIELDS(_MyRankObject, Image_Selected, Text_Rank, Text_Rank_Sub, Text_Name, Text_Job, Text_Score, Text_Kill,
                 Text_Death),
          ACTIONS(ClickItem))
COMPONENT(KillingRankContainer, Component,
          FIELDS(Image_Week, ListItem_Rank_Kill_My, list_ListItem_Rank_Kill, Text_RankDecisionTime, Text_Rank,
                 Text_Name, Text_Munpa, Text_Point, Text_Kill, Text_Death, Image_Job, Image_MunpaMark, Text_InfoBenefit,
                 Text_Places, Text_Benefit),
          ACTIONS(ClickWeek))

static const int weeksHaveCome = WebRankings::Came.Add([](WebRankType) {
    if (const auto book = KillingBookUIContainer::Opened()) book->KillingRankContainer->Show();
});

// --- A row of the ranking

void ListItem_Rank_Kill::Set(const WebRank& rank, bool isChosen) {
    // The row keeps the player's id and not his place, so a click still means the same player if
    // the order of the list changes.
    player = rank.CharUnique;
    PlayerLists::MarkOwn(_MyRankObject, {.Character = player});
    ShowPart(Image_Selected, isChosen);
    PlayerLists::ShowPlace(Text_Rank, rank.Place);
    Text_Rank_Sub->SetText(PlayerLists::PlacesGained(rank.Gained));
    Text_Name->SetText(PlayerText(rank.Name));
    Text_Job->SetText(Game().GetJobString(rank.Job));
    Text_Score->SetText(ScoreText(rank.Score));
    Text_Kill->SetText(ScoreText(rank.Kills));
    Text_Death->SetText(ScoreText(rank.Deaths));
}
void ListItem_Rank_Kill::ClickItem() {
    if (const auto ranks = Object().GetComponentInParent<KillingRankContainer>()) ranks->Choose(player);
}

// --- This week and the last one

static auto ListOf(KillingRankContainer::Week week) {
    return week == KillingRankContainer::ThisWeek ? WebRankType::FightsThisWeek : WebRankType::FightsLastWeek;
}
// What a place of last week's ranking brings. place: from 1; 0 stands for none
static std::string BenefitOf(int place) {
    // The first place after LastPlaceInOlderBook already counts as none.
    return TextManage::PVPRankRecive(place <= LastPlaceInOlderBook ? place : 0);
}

// The week chosen last is kept from one opening to the next; at first it is this week.
void KillingRankContainer::Open() {
    PlayerLists::ShowBenefits(Text_Places, Text_Benefit, LastPlaceInOlderBook);
    ClickWeek(shownWeek);
}
// The week must be stored first, because Choose ends in Show, which reads it. The choice goes back
// to the player himself, since someone chosen in one week may be missing in the other.
void KillingRankContainer::ClickWeek(Week week) {
    shownWeek = week;
    PaintTabs(Image_Week, week);
    Choose(Game()._PlayData->CharUnique);
    WebRankings::GetRankData_Web(enum_RankingType::PVP, ListOf(week));
}
void KillingRankContainer::Choose(uint32_t player) {
    chosen = player;
    Show();
}

// The player's own rank. He may be missing in the list.
static WebRank OwnRank(const WebRanking* known) {
    // The rank is built in layers: the totals that come with the ranking, then his whole row if he
    // is listed, then name, job and clan mark from his character in the world. Without a ranking
    // and a character, only the id is filled in.
    WebRank mine{.CharUnique = Game()._PlayData->CharUnique};
    if (known) {
        mine.Score = known->Score;
        mine.Kills = known->Kills;
        mine.Deaths = known->Deaths;
        for (const WebRank& rank : known->Ranks)
            if (rank.CharUnique == mine.CharUnique) mine = rank;
    }
    if (const Ref<PC> own = OwnCharacter()) {
        mine.Name = own->userName;
        mine.Job = ToInt(own->Job());
        if (own->munpaInfo) mine.ClanMark = NumberOfMark(own->munpaInfo->MunpaSymbolInfo);
    }
    return mine;
}
void KillingRankContainer::Show() {
    constexpr uint32_t WeekLong = 7 * 24 * 3600;
    const WebRanking* known = WebRankings::Known(ListOf(shownWeek));
    const WebRank mine = OwnRank(known);
    // A ranking that isn't known yet counts as 0 rows, so there is no row for which known would be
    // read.
    ShowRows(list_ListItem_Rank_Kill, known ? known->Ranks.Count() : 0,
             [&](int i, ListItem_Rank_Kill& row) { row.Set(known->Ranks[i], known->Ranks[i].CharUnique == chosen); });
    ListItem_Rank_Kill_My->Set(mine, chosen == mine.CharUnique);

    // For last week's list the time shown is the stamp less 604800 seconds, so a stamp of 1000000
    // is shown as the time 395200. This week's stamp is shown unchanged.
    const uint32_t before = shownWeek == ThisWeek ? 0 : WeekLong;
    Text_RankDecisionTime->SetText(Words("UI.KILLING_RANKING.RANKING_LIST") +
                                   (known ? DateTimeText(known->DecisionRankTimeStamp - before) : NoneText));
    // The player's own rank stands in until the chosen one is found. If a new list no longer has
    // the chosen player, the details are the player's own, though no row is marked as chosen.
    const WebRank* shown = &mine;
    if (known && chosen != mine.CharUnique)
        for (const WebRank& rank : known->Ranks)
            if (rank.CharUnique == chosen) shown = &rank;
    ShowChosen(*shown);
}

// The player's own clan is looked up separately, because OwnRank fills in no clan name when he
// isn't in the list.
void KillingRankContainer::ShowChosen(const WebRank& rank) {
    const bool isOwn = rank.CharUnique == Game()._PlayData->CharUnique;
    PlayerLists::ShowPlace(Text_Rank, rank.Place);
    Text_Name->SetText(PlayerText(rank.Name));
    Text_Munpa->SetText(isOwn ? PlayerLists::OwnClan() : PlayerLists::ClanOr(!rank.Clan.empty(), rank.Clan));
    ShowOlderJob(Image_Job, static_cast<PCJob>(rank.Job));
    PlayerLists::ShowClanMark(Image_MunpaMark, rank.ClanMark);
    Text_Point->SetText(ScoreText(rank.Score));
    Text_Kill->SetText(ScoreText(rank.Kills));
    Text_Death->SetText(ScoreText(rank.Deaths));
    Text_InfoBenefit->SetText(BenefitOf(rank.Place));
}
