/*
 * Draws rankings from two sources: battle power from ServerRankings, whole or cut down to one
 * class, and the highest levels from WebRankings. A click stores the choice, draws what is already
 * known and then asks for new data; when data arrives, ShowNewRanks draws again. ShowRanks
 * therefore works from isOfAllServers and chosenJob alone, and both must be set before it is
 * called. Below the list's rows, the player's own row is filled from the list where possible.
 */
#include "ui/older/social/RankUIContainer.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/AppliedStates.h"
#include "game/rules/OpenClasses.h"
#include "game/state/OwnState.h"
#include "game/texts/ClanText.h"
#include "game/texts/Words.h"
#include "protocol/ClanMarks.h"
#include "protocol/Events.h"
#include "protocol/enums/Combat.h"
#include "requests/ServerRankings.h"
#include "requests/WebRankings.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "ui/social/PlayerLists.h"
#include "ui/social/UICon_Ranking.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(RankUIContainer, Component,
          FIELDS(TitleContainer, Button_Tab, Image_TabActive, Button_Type1_AllRank, Image_AllRankActive,
                 ListItem_Rank_My, list_ListItem_Rank, Text_ChangeT, Text_ValueT),
          ACTIONS(Open, Close, ClickTab, ClickAllRank))

static constexpr int AllClasses = 0, NoClass = -1; // tabs

void RankUIContainer::Open() {
    LendTopBar(TitleContainer);
    // The index of a tab is also the number of its class. Tab 0 stands for all classes and is left
    // out, so it isn't hidden here.
    for (int job = 1; job < Button_Tab.Count(); ++job) ShowPart(Button_Tab[job], IsClassOpen(PCJob{job}));
    ClickTab(AllClasses);
}
void RankUIContainer::Close() {
    LendTopBar(nullptr);
    UICon::GoOutOfView(Object());
}

void RankUIContainer::ClickTab(int job) {
    // The button for all servers depends on an entry with its address in the text table.
    ShowPart(Button_Type1_AllRank, TextDataHolder::GetTextData_Define().Has("WebURL_AllRank"));
    isOfAllServers = false;
    chosenJob = job;
    PaintTabs(Image_TabActive, job);
    ShowPart(Image_AllRankActive, false);
    // Draws before asking, so that a ranking known from earlier appears at once and the answer
    // only replaces it.
    ShowRanks();
    OwnState<ServerRankings>().Ask(enum_RankingType::Power);
}

void RankUIContainer::ClickAllRank() {
    isOfAllServers = true;
    // No tab has the index -1, so this takes the mark off the class tabs.
    PaintTabs(Image_TabActive, NoClass);
    ShowPart(Image_AllRankActive, true);
    ShowRanks();
    WebRankings::GetRankData_Web(enum_RankingType::Level, WebRankType::LevelOfAll);
}
static void ShowNewRanks() {
    // An answer may come when the window isn't open; then nothing is drawn, and ClickTab reads the
    // stored ranking at the next opening.
    if (const auto window = OpenedOlder(&PlayUIManager::RankUIContainer_)) window->ShowRanks();
}
// The two constants exist only for their initialisers, which register the listeners at program
// start. The kind of ranking is ignored: ShowRanks draws the chosen one, whichever has arrived.
static const int ranksHaveCome = ServerRankings::Came.Add([](enum_RankingType) { ShowNewRanks(); });
static const int allRanksHaveCome = WebRankings::Came.Add([](WebRankType) { ShowNewRanks(); });
void RankUIContainer::ShowAllRanks() {
    const WebRanking* known = WebRankings::Known(WebRankType::LevelOfAll);
    // Found while the rows are filled, so ShowRows has to run before the test below. It points
    // into the known ranking and isn't kept beyond this call.
    const WebRank* mine = nullptr;
    ShowRows(list_ListItem_Rank, known ? known->Ranks.Count() : 0, [&](int i, ListItem_Rank& row) {
        const WebRank& rank = known->Ranks[i];
        if (rank.CharUnique == Game()._PlayData->CharUnique) mine = &rank;
        row.SetLevel(rank);
    });
    if (mine)
        ListItem_Rank_My->SetLevel(*mine);
    else
        SetListItem(enum_RankingType::Level);
}

void RankUIContainer::SetListItem(enum_RankingType type) {
    ListItem_Rank_My->SetMyData(type);
    const auto clan = OwnClanInfo();
    // Mark 0 stands for a player without a clan.
    const int gmark = clan ? NumberOfMark(clan->MunpaSymbolInfo) : 0;
    PlayerLists::ShowClanMark(ListItem_Rank_My->Image_Munpa, gmark);
    ListItem_Rank_My->Text_Munpa->SetText(ClanText(clan ? clan->MunpaName : "", NoneText));
}

// The ranks of one class, which are numbered anew from 1.
static List<stRankingInfo> RanksOf(const ServerRankings::Ranking& known, int job) {
    List<stRankingInfo> ranks;
    for (const auto& rank : known.Ranks) {
        if (job != AllClasses && rank->m_byJob != job) continue;
        // A copy, because the new numbers below must not get into the stored ranking, which the
        // other tabs read too.
        stRankingInfo shown = *rank;
        if (job != AllClasses) {
            // Relies on the server's list being in order of rank. If the players ranked 1, 2 and 3
            // have the classes 4, 2 and 4, tab 4 shows the first and third as 1 and 2.
            shown.i32rank = ranks.Count() + 1;
            // The former rank counts among all classes and can't be compared with the new number.
            shown._i32lastrank = 0;
        }
        ranks.Add(shown);
    }
    return ranks;
}

// The list ends before the last player. If he isn't in it, the server still tells the player's rank, but only among all
// classes.
static std::optional<stRankingInfo> RankOfPlayer(const ServerRankings::Ranking* known,
                                                 const List<stRankingInfo>& listed, int job) {
    // The list comes first, because its entries already carry the number within the chosen class.
    for (const stRankingInfo& rank : listed)
        if (rank.dwcharunique == Game()._PlayData->CharUnique) return rank;
    // An own entry with character number 0 means that the server has no rank for the player.
    const bool isKnown = job == AllClasses && known && known->Own && known->Own->dwcharunique != 0;
    return isKnown ? std::optional(*known->Own) : std::nullopt;
}

void RankUIContainer::ShowRanks() {
    ShowPart(Text_ChangeT, !isOfAllServers); // this ranking doesn't tell how ranks have changed
    Text_ValueT->SetText(Words(isOfAllServers ? "UI.CHARINFO.FAME" : "UI.MERCENARY.MASTER_LIST.CATEGORY_1"));
    if (isOfAllServers) return ShowAllRanks();
    const ServerRankings::Ranking* known = OwnState<ServerRankings>().Known(enum_RankingType::Power);
    // Before the first answer the list is empty, which also leaves the player's row without a
    // rank.
    const List<stRankingInfo> ranks = known ? RanksOf(*known, chosenJob) : List<stRankingInfo>();
    ShowRows(list_ListItem_Rank, ranks.Count(),
             [&](int i, ListItem_Rank& row) { row.SetData(enum_RankingType::Power, ranks[i]); });
    if (const auto mine = RankOfPlayer(known, ranks, chosenJob))
        ListItem_Rank_My->SetData(enum_RankingType::Power, *mine);
    else
        SetListItem(enum_RankingType::Power);
}
