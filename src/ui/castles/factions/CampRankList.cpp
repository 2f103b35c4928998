/*
 * Keeps up to three rankings, one for each tab, and shows the chosen one in a scrolling list. A
 * press on a tab draws what is stored at once and asks the server only if that is too old.
 * SetRanking stores the answer and redraws if its tab is still open. The list gets only a number
 * of rows; SetListItem then fills a row by its index in the ranking shown.
 */
#include "ui/castles/factions/CampRankList.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/PlayerText.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "ui/castles/factions/CampPanels.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/social/PlayerLists.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Listitem_Camp_RealTimeUserRank, ListItem,
          FIELDS(AfterRank_Text, BeforeRank_Text, UserName_Text, MunpaName_Text, CampGrade_Text, CampGradePoint_Text,
                 Job_Image, Disposition_Img, OwnGround),
          ACTIONS())
COMPONENT(CampRankList, UICon, FIELDS(Tab_Text, Img_selected, infinitScroll, Go_JeongPa, Go_Sapa, RealTimeMyRank),
          ACTIONS(OnClickTab))

static PCPartisan_2914K OwnFaction() {
    return OwnCharacter()->partisan_2914K;
}
// A neutral player is given the common ranking, so he gets no own row under either faction's tab.
static ::CampRankType RankingOf(PCPartisan_2914K faction) {
    switch (faction) {
    case PCPartisan_2914K::Jeongpa: return ::CampRankType::JeongPa;
    case PCPartisan_2914K::Sapa: return ::CampRankType::SaPa;
    default: return ::CampRankType::All;
    }
}

void CampRankList::CampRankListOpen() {
    OnClickTab(ToInt(CampRankType::All));
    // The tab of the player's faction comes directly after the one for both factions.
    if (OwnFaction() == PCPartisan_2914K::Sapa) Go_Sapa->SetSiblingIndex(1);
    if (OwnFaction() == PCPartisan_2914K::Jeongpa) Go_JeongPa->SetSiblingIndex(1);
}
// Asks the server for a ranking again if it is too old, or if the player has changed his faction since.
void CampRankList::OnClickTab(int index) {
    constexpr float Fresh = 300; // seconds
    CampType = ::CampRankType{index};
    PaintTabs(Tab_Text, Img_selected, index);
    // A change of faction makes all three rankings old, but each is asked for only when its tab is
    // pressed.
    if (toldOf != OwnFaction())
        for (Ranking& ranking : rankings) ranking.FreshUntil = 0;
    toldOf = OwnFaction();
    if (Clock::GameTime() >= rankings[index].FreshUntil) {
        // Set before the answer comes, so that further presses don't send the same request again.
        // Asked at 1000, the ranking stays fresh until 1300: a press at 1299 uses the stored one,
        // a press at 1300 asks again.
        rankings[index].FreshUntil = Clock::GameTime() + Fresh;
        Requests::Ask(
            *this, [index] { Game().networkMain->RequestCampRankList(index); },
            [this, index](RequestEnd how) {
                // After a failed request the next press may ask at once instead of waiting for the
                // 300 seconds.
                if (how != RequestEnd::Answered) rankings[index].FreshUntil = 0;
            });
    }
    // Draws the stored ranking, even an old or empty one, until SetRanking replaces it.
    ScrollListSet();
}
void CampRankList::SetRanking(::CampRankType type, std::span<const stCampRankInfoRealTime> ranking,
                              const stCampRankInfoRealTime& own) {
    Ranking& told = rankings[ToInt(type)];
    told.People.Clear();
    // Rank 0 means no rank, and such entries are left out.
    for (const stCampRankInfoRealTime& who : ranking)
        if (who.iRank != 0) told.People.Add(who);
    told.Own = own;
    // The player may have changed the tab since the request; the answer is then only stored.
    if (type == CampType) ScrollListSet();
}

void CampRankList::ScrollListSet() {
    const Ranking& shown = rankings[ToInt(CampType)];
    infinitScroll->ScrollListSet(shown.People.Count());
    // In the ranking of the other faction the player has no rank.
    const bool isOwn = CampType == ::CampRankType::All || CampType == RankingOf(OwnFaction());
    ShowPart(RealTimeMyRank, isOwn && shown.Own.iRank != 0);
    if (IsShown(RealTimeMyRank)) RealTimeMyRank->SetListRealTimeUserRank(shown.Own, true);
}
void CampRankList::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<Listitem_Camp_RealTimeUserRank>();
    const Ranking& shown = rankings[ToInt(CampType)];
    // The index is checked because the ranking may be shorter than the list expects.
    if (!row || !shown.People.Has(listArr)) return;
    const stCampRankInfoRealTime& who = shown.People[listArr];
    // Rank and name must both match. If the player has no rank, no row matches, as SetRanking
    // keeps no entry with rank 0.
    const bool isOwn = who.iRank == shown.Own.iRank && who.strName.Text() == shown.Own.strName.Text();
    row->SetListRealTimeUserRank(who, isOwn);
}

void Listitem_Camp_RealTimeUserRank::SetListRealTimeUserRank(const stCampRankInfoRealTime& who, bool isOwn) {
    PlayerLists::MarkOwn(OwnGround, {.IsPlayer = isOwn});
    PlayerLists::ShowPlace(AfterRank_Text, who.iRank);
    BeforeRank_Text->SetText(PlayerLists::PlacesGained(who.iChangeValue));
    PlayerLists::ShowJob(Job_Image, PCJob{who.iJob});
    UserName_Text->SetText(PlayerText(std::string(who.strName)));
    const PCPartisan_2914K faction{who.iDisPosition};
    PlayerLists::PaintSide(UserName_Text, faction);
    ShowFactionMark(Disposition_Img, faction);
    const std::string clan = who.strBangpaName;
    MunpaName_Text->SetText(PlayerLists::ClanOr(!clan.empty(), clan));
    CampGrade_Text->SetText(GameNames::GetCampGrade(PCCampGrade_2914K{who.iCampGrade}));
    CampGradePoint_Text->SetText(ScoreText(int{who.iContribution}));
}
