/*
 * Fills the castle window: its tabs, the castle, and the list of attacking clans or of armies.
 * Open and ClickMainTab choose a page and ask the server for what is needed, and the Setting
 * methods draw it from Told(). These look at enum_Tab first, because an answer can arrive when the
 * player is already on another page. OnPage brings both castles into one form, so that the common
 * code needn't know their different steps. SetListItem fills a single row of the list from the
 * same state.
 */
#include "ui/castles/UICon_Castle.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/CastleRecords.h"
#include "game/rules/ClanStanding.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "ui/castles/CastleRows.h"
#include "ui/castles/CastleViews.h"
#include "ui/castles/armies/MercenaryCon.h"
#include "ui/castles/contests/UICon_WorldBangPa.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/WindowKinds.h"

using namespace CastleViews;
using enum CASTLE_TIME_STATE;
using enum WORLD_CASTLE_TIME_STATE;

COMPONENT(UICon_Castle, UICon,
          FIELDS(_MainTab, _MainTabSelect, _Text_MainTab, _OccupationWarCon, _ListItem_Castles,
                 _ListItem_MyMunpaRanking, _CastleRankingScroll, _Text_NonList, _Text_CastleName, _Text_Day,
                 _Button_Proclamation, _Button_Cancel, _Text_Proclamation, _Text_Cancel, _Text_ListName, _Text_Category,
                 _Text_ArmyChageTime, _MercenaryCon, _WorldBangPa),
          ACTIONS(ClickMainTab, ClickProclamation, ClickDeclarCancel, ClickWorldBangPa, Close))

// The page of the contest shows how much incense the player has, which buys more time there.
static const bool contestFollowsItems =
    WindowKinds::RefreshesWith<UICon_Castle>(Refresh::Items, enum_UICon::UICon_Castle, [](UICon_Castle& window) {
        // Asks the server only while the contest is open; otherwise a change of items needs no
        // request.
        if (IsShown(window._WorldBangPa)) Game().networkMain->SetWorldBangPaInfo();
    });
// Volunteers need a certain level.
static const bool offerFollowsLevel = WindowKinds::RefreshesWith<UICon_Castle>(
    Refresh::Level, enum_UICon::UICon_Castle, [](UICon_Castle& window) { window.SettingCastleInfo(); });

namespace {
constexpr int RoomOfTitles = -60; // the titles of the columns need this room above the list

const TextData_CastleInfo_New& Castles() {
    return TextDataHolder::GetTextData_CastleInfo_New();
}
// The first entry of the server's list is the player's own clan, even if it doesn't attack. The clans that attack
// follow, each at the index of its rank. Unused places are at the end.
int CountAttackers(const List<stDeclareInfo>& clans) {
    // Finds the last used index rather than counting clans, so a gap keeps its row. With the ids
    // 7, 5, 0, 9, 0 the result is 3, and the row of rank 2 stays empty.
    int last = 0;
    for (int i = 1; i < clans.Count(); ++i)
        if (clans[i]._ui32Clanunique != 0) last = i;
    return last;
}
// The rank of the clan among those that attack; 0 if it doesn't attack.
int RankOf(uint32_t clan, const List<stDeclareInfo>& clans) {
    // Starts at 1 because index 0 holds the player's own clan; from 0 the search would find it
    // there and never give its rank. With the ids 7, 3, 7, clan 7 has rank 2.
    for (int rank = 1; rank < clans.Count(); ++rank)
        if (clans[rank]._ui32Clanunique == clan) return rank;
    return 0;
}
const stDeclareInfo* AttackerOfRank(int rank) { // null if no clan has this rank
    const auto& clans = Told()._stDeclareInfo;
    // The pointer leads into the list that Told() holds, so use it at once and don't keep it until
    // the next message. Rank 0 would give the player's own entry; callers start at 1.
    return clans && clans->Has(rank) && (*clans)[rank]._ui32Clanunique != 0 ? &(*clans)[rank] : nullptr;
}
const stWorldCastleArmySettingInfo* ArmyOf(int server) { // null if the server has no army
    const auto& armies = Told()._stWorldCastleArmySettingInfo;
    return armies && armies->Has(server) ? &(*armies)[server] : nullptr;
}
bool IsCastleKnown() { // whether the server has sent the castle of this server and who attacks it
    return Told()._CastleInfoData && Told()._stDeclareInfo;
}
} // namespace

// --- Opening, and its pages

void UICon_Castle::Open() {
    UICon::Open();
    const auto& kinds = Castles().m_dicTextData_CastleTypeInfo_New;
    for (int i = 0; i < _MainTab.Count(); ++i) {
        const bool isMercenaries = i == ToInt(enum_CastleTypeTab::Mercenary);
        // The first tab is there in any case, the others as far as there are kinds of castles.
        // With two kinds, tab 2 fails the comparison, but is still shown if one of them is
        // CastleOfServers, since the armies fight for that castle.
        ShowPart(_MainTab[i], i == 0 || i < kinds.Count() || (isMercenaries && kinds.Contains(CastleOfServers)));
        if (_Text_MainTab.Has(i)) _Text_MainTab[i]->SetText(Words("UI.CASTLE_UICON.MAIN_TAB_" + std::to_string(i)));
    }
    // Hidden until ShowStepAtHome finds that there is a declaration to take back.
    ShowPart(_Button_Cancel, false);
    ShowPart(_WorldBangPa, false);
    // Must come before the filling below, which depends on enum_Tab.
    ShowPage(enum_CastleTypeTab::Server);
    // What is already known is drawn at once without a request.
    if (IsCastleKnown()) {
        SettingCastleInfo();
        SettingDeClareList();
    } else {
        AskForCastle();
    }
    SetCountOfRows();
}
void UICon_Castle::Close() {
    UICon::Close();
    Game().networkMain->SendCastleDeclareList(_iCastleIndex, DeclareList::NoLonger);
}

void UICon_Castle::ClickMainTab(int index) {
    // Compared before ShowPage, which overwrites enum_Tab.
    const bool isAnother = index != ToInt(enum_Tab);
    ShowPage(enum_CastleTypeTab{index});
    if (enum_Tab == enum_CastleTypeTab::Mercenary) return; // that page asks by itself
    // A second press on the same tab sends no request if the home castle and its attackers are
    // known.
    if (isAnother || !IsCastleKnown()) AskForCastle();
    SetCountOfRows();
}
void UICon_Castle::ShowPage(enum_CastleTypeTab tab) {
    const int index = ToInt(tab);
    const bool isOfServers = tab == enum_CastleTypeTab::World;
    enum_Tab = tab;
    PaintTabs(_Text_MainTab, _MainTabSelect, index);
    // Shows the tab of the chosen page even if Open has hidden it.
    if (_MainTab.Has(index)) ShowPart(_MainTab[index], true);
    if (tab == enum_CastleTypeTab::Mercenary) {
        ShowPart(_OccupationWarCon, false);
        return _MercenaryCon->Open();
    }
    ShowPart(_OccupationWarCon, true);
    _MercenaryCon->Close();
    ShowPart(_Text_ArmyChageTime, isOfServers);
    // Leaving the capital's page stops the countdown, which would otherwise go on writing its
    // text.
    if (isOfServers)
        SetArmyChangeTime();
    else
        ArmyChangeTimeOff();
}
void UICon_Castle::AskForCastle() {
    NetworkMain& network = *Game().networkMain;
    // Hides both the list and the text for an empty one, so that neither claims anything before
    // the answer. ShowList later shows one of the two.
    ShowPart(_Text_NonList, false);
    ShowPart(_CastleRankingScroll, false);
    // The capital is fought for by armies, so no list of declarations is requested for it.
    if (enum_Tab == enum_CastleTypeTab::World) return network.SendCastleInfo(Castles().GetFirstWorldIndex());
    network.SendCastleInfo(Castles().GetFirstCastleIndex());
    network.SendCastleDeclareList(Castles().GetFirstCastleIndex(), DeclareList::Follow);
}
void UICon_Castle::SetCountOfRows() {
    // Empty Rows means that nothing has been sent, and the list keeps its count. A known count of
    // 0 does empty it.
    if (const std::optional<int> rows = OnPage().Rows) _CastleRankingScroll->ScrollListSet(*rows);
}

// --- What the server tells

UICon_Castle::Siege UICon_Castle::OnPage() const {
    // Castle shares ownership of its record, but Times is a bare pointer into the state. Take a
    // new Siege for each use instead of storing one. Steps are plain numbers here because the
    // castles have different enums, so compare Step only with the steps of the same Siege.
    const CastleState& told = Told();
    if (enum_Tab == enum_CastleTypeTab::World) {
        const auto armies = told._stWorldCastleArmySettingInfo;
        return {.Castle = told._WorldCastleInfoData,
                .Times = told._WorldCastleStateTime.get(),
                .Rows = armies ? std::optional(armies->Count()) : std::nullopt,
                .Step = ToInt(StepAtCapital()),
                .Peace = ToInt(WORLD_CTS_NONE),
                .Battle = ToInt(WORLD_BATTLE_START),
                .Last = ToInt(WORLD_CTS_TARIFF_END),
                .Offered = &UICon_Castle::OfferAtCapital};
    }
    const auto clans = told._stDeclareInfo;
    return {.Castle = told._CastleInfoData,
            .Times = told._CastleStateTime.get(),
            .Rows = clans ? std::optional(CountAttackers(*clans)) : std::nullopt,
            .Step = ToInt(StepAtHome()),
            .Peace = ToInt(CTS_NONE),
            .Battle = ToInt(CTS_BATTLE),
            .Last = ToInt(CTS_TARIFF_END),
            .Offered = &UICon_Castle::OfferAtHome};
}

void UICon_Castle::SettingCastleInfo() {
    if (enum_Tab == enum_CastleTypeTab::Mercenary) return;
    const auto castle = OnPage().Castle;
    // Hides all entries first, since only the first is filled below and the others would keep old
    // contents.
    for (const auto& row : _ListItem_Castles) ShowPart(row, false);
    if (castle && !_ListItem_Castles.Empty()) _ListItem_Castles[0]->SetListItem(*castle);
    ShowState();
}

void UICon_Castle::SettingDeClareList() {
    if (enum_Tab != enum_CastleTypeTab::Server) return;
    const auto clans = Told()._stDeclareInfo;
    const Siege siege = OnPage();
    // Cleared before the early return, so that ClickDeclarCancel does nothing while no declaration
    // is known.
    _bMyDeclar = false;
    if (siege.Step == siege.Peace || !clans || clans->Empty()) return ShowList(false);
    const stDeclareInfo& own = clans->First();
    // Must be set before ShowState, which chooses the button's label and shows the cancel button
    // by it.
    _bMyDeclar = HasDeclared();
    ShowList(true);
    ShowPart(_ListItem_MyMunpaRanking, true);
    _CastleRankingScroll->SetViewPortSize(0, RoomOfTitles);
    _CastleRankingScroll->ChangeDataCnt(CountAttackers(*clans));
    // The own row stays visible for a clan that doesn't attack, but empty. Without the reset it
    // would keep the values of a declaration since taken back.
    _ListItem_MyMunpaRanking->ResetItem();
    if (_bMyDeclar)
        _ListItem_MyMunpaRanking->SetListItem(RankOf(own._ui32Clanunique, *clans), own._wcClanName, own._wcMasterName,
                                              own._i64DeclareCost);
    _ListItem_MyMunpaRanking->MarkOwn(true);
    ShowState();
}

void UICon_Castle::SettingArmyList() {
    if (enum_Tab != enum_CastleTypeTab::World) return;
    const auto armies = Told()._stWorldCastleArmySettingInfo;
    const Siege siege = OnPage();
    // Armies that are known but none in number pass this check and give a list without rows.
    if (siege.Step == siege.Peace || !armies) return ShowList(false);
    ShowList(true);
    ShowPart(_ListItem_MyMunpaRanking, false);
    _CastleRankingScroll->SetViewPortSize(0, RoomOfTitles);
    _CastleRankingScroll->ChangeDataCnt(armies->Count());
    ShowState();
}
void UICon_Castle::ShowList(bool on) {
    ShowPart(_Text_NonList, !on);
    ShowPart(_CastleRankingScroll, on);
    // When the list is turned on, the caller decides about the own row: the page of clans shows
    // it, the page of armies doesn't.
    if (!on) ShowPart(_ListItem_MyMunpaRanking, false);
}

static void ShowArmy(ListItem_CastleRanking& row, int server, const stWorldCastleArmySettingInfo& army) {
    // Someone who can still join has no army yet, so his server's army isn't marked. One who has
    // applied, joined or belongs to the clan that raises it gets the mark.
    const bool isOwn = server == Told()._iServerNum && Told()._iWorldCastleAccessType != ArmyStanding::CanJoin;
    row.Object().SetActive(true);
    row.SetListItem(server + 1, NameOfServer(server), army, isOwn);
}
static void ShowAttacker(ListItem_CastleRanking& row, int rank, const stDeclareInfo& clan) {
    row.Object().SetActive(true);
    row.SetListItem(rank, clan._wcClanName, clan._wcMasterName, clan._i64DeclareCost);
    row.MarkOwn(IsOwnClan(clan._ui32Clanunique));
}
void UICon_Castle::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_CastleRanking>();
    if (!row) return;
    row->ListArr = listArr;
    if (const Siege siege = OnPage(); siege.Castle && siege.Step != siege.Peace) {
        // The same index means different things: index 2 is server 2, shown with the number 3, or
        // the clan of rank 3, because ranks start at 1.
        const int server = listArr, rank = listArr + 1;
        if (const auto* army = enum_Tab == enum_CastleTypeTab::World ? ArmyOf(server) : nullptr)
            return ShowArmy(*row, server, *army);
        if (const auto* attacker = enum_Tab == enum_CastleTypeTab::Server ? AttackerOfRank(rank) : nullptr)
            return ShowAttacker(*row, rank, *attacker);
    }
    // Reached when the siege is at peace or nothing is known for this index, such as a gap between
    // ranks. The reset keeps a reused row from showing its former contents.
    row->DataKey = 0;
    row->ResetItem();
}
