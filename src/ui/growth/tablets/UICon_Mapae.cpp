/*
 * Runs the window of tablets, whose pages differ through a table of callbacks rather than through
 * branches. ClickMainTab closes what was open with AllOff, opens the new page and, if it has
 * ranks, chooses the tab for all of them; ClickSubTab then has SetScrollData list the tablets, and
 * SetListItem draws the rows with the Fill of the page. UpdateUI leads back to ClickSubTab when
 * the player's tablets change. Taking tablets apart uses a second list, scrapList. While InfoCon
 * reports isAutoEquipActivating, changes of tab and closing are refused.
 */
#include "ui/growth/tablets/UICon_Mapae.h"

#include "art/RankLooks.h"
#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/Notices.h"
#include "game/player/PlayData.h"
#include "game/state/Waiting.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "ui/draws/RedrawPanel.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/growth/synthesis/SynthesisCounts.h"
#include "ui/growth/tablets/MapaeRegistIcon.h"
#include "ui/hud/MenuDot.h"

COMPONENT(UICon_Mapae, UICon,
          FIELDS(Text_MainTab, Text_SubTab, Obj_MainTabSelected, Obj_SubTabSelected, Text_ContentsPower,
                 Text_MapaePiece, Text_ScrapPiece, Text_ScrapGrown, RectTrans_List, Obj_NoneList, Obj_RedrawBadge,
                 Obj_ScrapPopup, Obj_SubTab, infiniteScroll, infiniteScroll_Scrap, InfoCon, GrowUpCon, EngravingCon,
                 CollectionCon, AppearanceCon),
          ACTIONS(ClickMainTab, ClickSubTab, ClickScrap_Auto, ClickScrap_Confirm, CloseScrap))

static const MenuDot mapaeDot{{.Places = {&BadgeManager_New::_obj_Badge_Mapae},
                               .Window = enum_UICon::UICon_Mapae,
                               .IsLit = [] { return Waiting::HasAny(enum_UICon::UICon_Mapae); }}};
// The constant is there for its initialiser, which registers the handler while the program starts.
// The same goes for the ones below.
static const int mapaeCanBeRedrawn =
    Notices::Of(BadgeNews::MapaeRedraw).Add([] { Waiting::Set(enum_UICon::UICon_Mapae, true); });
static const bool mapaeHasDots = WindowKinds::RefreshesWith<UICon_Mapae>(
    Refresh::Badges, enum_UICon::UICon_Mapae, [](UICon_Mapae& window) { window.UpdateMapae_Badge(); });
static const bool mapaeShowsPieces =
    WindowKinds::RefreshesWith<UICon_Mapae>(Refresh::Coins, enum_UICon::UICon_Mapae, [](UICon_Mapae& window) {
        window.ChangeMapaePart();
        window.EngravingCon->ShowButton();
    });
static const bool engravingFollowsBag = WindowKinds::RefreshesWith<UICon_Mapae>(
    Refresh::Items, enum_UICon::UICon_Mapae, [](UICon_Mapae& window) { window.EngravingCon->ShowButton(); });

static const bool slotsOpenWithLevels =
    WindowKinds::RefreshesWith<UICon_Mapae>(Refresh::Level, enum_UICon::UICon_Mapae, [](UICon_Mapae& window) {
        // Whether a slot is locked depends on the player's level, so LevelCheck has to run again
        // when that changes.
        for (const Ref<MapaeRegistIcon>& slot : window.InfoCon->List_MapaeSlot) slot->LevelCheck();
    });
static const bool stationsHavePrices = WindowKinds::RefreshesWith<UICon_Mapae>(
    Refresh::Stations, enum_UICon::UICon_Mapae, [](UICon_Mapae& window) { window.GrowUpCon->ChooseStation(); });

using Page = Enum_MapaeMainTab;

// --- The pages

const std::map<Page, UICon_Mapae::PageKind>& UICon_Mapae::Pages() {
    using Window = UICon_Mapae&;
    using Row = const Ref<ListItem>&;
    using Tablet = const Ref<ListItem_Mapae>&;
    // Built once, on the first call. What an entry leaves out stays false or an empty callback, so
    // callbacks that a page may lack are tested before the call. KindOf uses at, which throws for
    // a page without an entry, so a new page needs one here.
    static const std::map<Page, PageKind> pages{
        {Page::Info,
         {.Open = [](Window window) { window.InfoCon->Open(); },
          .Close = [](Window window) { ShowPart(window.InfoCon, false); },
          .HasGrades = true,
          .HasList = true,
          .HasCash = true,
          .ChooseGrade = [](Window window) { window.InfoCon->ShowAllStats(); },
          .Fill = [](Window window, Row row, int place) { window.FillTablet(row, place, Page::Info); },
          .Press = [](Window window, Tablet row) { window.InfoCon->ClickMapaeIcon(row); }}},
        {Page::GrowUp,
         {.Open =
              [](Window window) {
                  // AllOff has just set the list to its usual place, with 545 as the right edge.
                  // This page has it 10 wider, so the place must be set after AllOff.
                  window.PlaceList({20, 30}, {555, -30});
                  SynthesisFullstackUpdate(RewardType::Mapae);
                  window.GrowUpCon->Open();
              },
          .Close =
              [](Window window) {
                  // AllOff calls Close for pages that aren't open too, so a page that isn't shown
                  // is left alone here.
                  if (IsShown(window.GrowUpCon)) window.GrowUpCon->Close();
              },
          .HasGrades = true,
          .HasList = true,
          .Fill = [](Window window, Row row, int place) { window.FillTablet(row, place, Page::GrowUp); },
          .Press =
              [](Window window, Tablet row) {
                  if (row->IsDimmed()) return;
                  window.SelectMapae(row);
                  window.GrowUpCon->SetSelectedMapae(row->iEachIndex, false);
              }}},
        {Page::Engraving,
         {.Open = [](Window window) { window.EngravingCon->Open(); },
          .Close = [](Window window) { window.EngravingCon->Close(); }}},
        {Page::Collect,
         {.Open = [](Window window) { window.CollectionCon->Open(); },
          .Close = [](Window window) { ShowPart(window.CollectionCon, false); },
          .HasGrades = true,
          .ChooseGrade = [](Window window) { window.CollectionCon->infiniteScroll_Collect->RefreshListItem(true); },
          .ListGrade = [](Window window, std::optional<int> rank) { window.CollectionCon->AddGradeList(rank); },
          .Fill =
              [](Window window, Row row, int place) {
                  if (const auto collection = row.As<ListItem_MapaeCollection>())
                      window.CollectionCon->SetEachCollectionList(collection, place);
              }}},
        {Page::Appearance,
         {.Open = [](Window window) { window.AppearanceCon->Open(); },
          .Close = [](Window window) { window.AppearanceCon->Close(); },
          .HasGrades = true,
          .HasList = true,
          .HasCash = true,
          .ListGrade = [](Window window, std::optional<int> rank) { window.AppearanceCon->AddGradeList(rank); },
          .Fill =
              [](Window window, Row row, int place) {
                  if (const auto look = row.As<ListItem_Mapae>()) window.FillLook(look, place);
              },
          .Press =
              [](Window window, Tablet row) {
                  if (row->IsDimmed()) return;
                  window.AppearanceCon->ClickMapaeIcon(row);
                  window.SelectMapae(row);
              }}},
        {Page::Redraw,
         {.Open = [](Window window) { window.Redraws().Open(); },
          .Close = [](Window window) { window.Redraws().Close(); },
          // The page has cards instead of a list. This is for layouts with a list of what waits.
          .Fill =
              [](Window window, Row row, int place) {
                  if (const auto tablet = row.As<ListItem_Mapae>()) window.FillDrawn(*tablet, place);
              }}},
        // The list of tablets to be taken apart belongs to no page. They look like those of the page below.
        {Page::None,
         {.Fill =
              [](Window window, Row row, int place) {
                  // The rows come from scrapList instead of List_Mapae, so the list behind the
                  // question keeps its contents.
                  if (const auto tablet = row.As<ListItem_Mapae>())
                      window.FillRow(*tablet, window.scrapList, place, Page::Info);
              }}},
    };
    return pages;
}
const UICon_Mapae::PageKind& UICon_Mapae::KindOf(Page page) {
    return Pages().at(page);
}

// The rank that a tab lists; no value: all. The first tab after that for all ranks lists the best one.
static std::optional<int> RankOf(Enum_MapaeGrade tab) {
    using enum Enum_MapaeGrade;
    if (tab == All || tab == None) return std::nullopt;
    if (tab == Cash) return Tablets::CashRank;
    // If bestRank were 7, tab 1 would give 7 + 1 - 1 = 7 and tab 3 would give 5: a higher tab
    // means a lower rank.
    return bestRank + 1 - ToInt(tab);
}

// --- Opening and closing

void UICon_Mapae::Created() {
    // The anchors span the left edge from bottom to top, so PlaceList's offsets are distances from
    // that edge and margins below and above: {20, 30} and {545, -30} make a list 525 wide with 30
    // free at both ends.
    RectTrans_List->SetAnchors({0, 0}, {0, 1});
}

void UICon_Mapae::Open() {
    UICon::Open();
    NetworkMain& server = *Game().networkMain;
    server.SendRedrawList(ToInt(ConfirmType::Mapae), 0);
    ChangeMapaePart();
    // None makes sure that ClickMainTab doesn't take Info for the page already shown and return at
    // once.
    currentMainTab = Page::None;
    UpdateContentsPower();
    ClickMainTab(ToInt(Page::Info));
    // The stations are asked for if no request has been sent yet, and again on later openings as
    // long as the list is empty.
    if (Game().dicStation_Data.Empty() || !bSentStationRequest) {
        server.Station_RequestList();
        bSentStationRequest = true;
    }
    server.Request_Synthesis_FullStack_Count(ToInt(RewardType::Mapae));
}
void UICon_Mapae::Close() {
    if (InfoCon->isAutoEquipActivating()) return ToastUnderWay("UICon_Mapae.Close.95.60");
    AllOff();
    currentMainTab = Page::None;
    UICon::Close();
}

// --- Tabs

void UICon_Mapae::ClickMainTab(int tab) {
    if (InfoCon->isAutoEquipActivating() || tab == ToInt(currentMainTab)) return;
    // This is set before anything is opened or filled, because KindOf, ClickSubTab and ListTablet
    // go by it.
    currentMainTab = static_cast<Page>(tab);
    PaintTabs(Text_MainTab, Obj_MainTabSelected, tab);
    AllOff();
    const PageKind& page = KindOf(currentMainTab);
    ShowPart(Obj_SubTab, page.HasGrades);
    ShowPart(RectTrans_List, page.HasList);
    // The mark of the chosen tab is a child of the tab, so its parent is what shows or hides the
    // whole tab.
    ShowPart(Obj_SubTabSelected[ToInt(Enum_MapaeGrade::Cash)]->Parent(), page.HasCash && Tablets::HasCashTablets());
    // SetListItem gets this number back as its type and finds the page's Fill with it, so it has
    // to be set before the list is filled.
    infiniteScroll->Type = tab;
    if (page.Open) page.Open(*this);
    if (page.HasGrades) ClickSubTab(ToInt(Enum_MapaeGrade::All));
}
void UICon_Mapae::AllOff() {
    PlaceList({20, 30}, {545, -30});
    SelectMapae(nullptr);
    // Closing goes through the whole table, because currentMainTab may already name the new page
    // and no longer tells which one was open.
    for (const auto& [page, kind] : Pages())
        if (kind.Close) kind.Close(*this);
    ShowPart(Obj_NoneList, false);
    ShowPart(Obj_ScrapPopup, false);
    Restart(Obj_SubTab); // both appear with their effect again on each page
    Restart(&RectTrans_List->Object());
    // None keeps UpdateUI from listing anything until a tab for ranks is chosen, which
    // ClickMainTab does just for pages with HasGrades.
    currentSubTabGrade = Enum_MapaeGrade::None;
}
void UICon_Mapae::PlaceList(Vector2 lowerLeft, Vector2 upperRight) {
    RectTrans_List->SetOffsetMin(lowerLeft);
    RectTrans_List->SetOffsetMax(upperRight);
}
RedrawPanel& UICon_Mapae::Redraws() const {
    return *Object().GetComponentInChildren<RedrawPanel>(true);
}
void UICon_Mapae::RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> info) {
    Redraws().RedrawListUpdate(info);
}

void UICon_Mapae::ClickSubTab(int tab) {
    SelectMapae(nullptr);
    if (InfoCon->isAutoEquipActivating()) return;
    currentSubTabGrade = static_cast<Enum_MapaeGrade>(tab);
    const PageKind& page = KindOf(currentMainTab);
    if (page.HasList) infiniteScroll->RefreshListItem(true);
    if (page.ChooseGrade) page.ChooseGrade(*this);
    PaintTabs(Text_SubTab, Obj_SubTabSelected, tab);
    SetScrollData();
}

// --- The list

void UICon_Mapae::SetScrollData() {
    const std::optional<int> rank = RankOf(currentSubTabGrade);
    const PageKind& page = KindOf(currentMainTab);
    List_Mapae.Clear();
    // A page with a ListGrade fills its own list. List_Mapae stays empty then, and neither the
    // note for an empty list nor the rows are touched here.
    if (page.ListGrade) return page.ListGrade(*this, rank);
    // Going through the table once for each rank puts the tablets in order of rank without sorting
    // them; within a rank they keep the order of the table.
    for (int each : Tablets::RanksOf(rank, page.HasCash))
        for (const auto& [index, row] : TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each)
            if (row->iMapae_Rank == each) ListTablet(*row);
    TellEmptyList();
    if (List_Mapae.Empty()) {
        for (const Ref<ListItem>& row : infiniteScroll->list_ListItem) row->Object().SetActive(false);
    } else {
        infiniteScroll->RefillInPlace(List_Mapae.Count());
    }
}

// For an evolution, the list changes once a tablet is chosen: then it has only those that can be given for it.
void UICon_Mapae::TellEmptyList() {
    const bool listsMaterials =
        currentMainTab == Page::GrowUp && GrowUpCon->bIsEvolutionTab && GrowUpCon->currentMapaeIdx != 0;
    ShowPart(Obj_NoneList, List_Mapae.Empty() && !listsMaterials);
    ShowPart(GrowUpCon->Obj_NoneListMapae, List_Mapae.Empty() && listsMaterials);
    WriteText(GrowUpCon->Text_NoneListMapae,
              Words(GrowUpCon->HasAllMaterials() ? "UI.MAPAE.EVOLUTION.ALL_CHOSEN" : "UI.MAPAE.EVOLUTION.NO_MORE"));
}
void UICon_Mapae::ListTablet(const _TextData_MapaeInfo& row) {
    const int index = row.iMapae_Index;
    if (const MapaeRef tablet = Tablets::Held(index)) {
        // bIsFilter is set below on the records for tablets that the player lacks, so a held one
        // has it taken off.
        tablet->bIsFilter = false;
        const bool isForGrowth = currentMainTab == Page::GrowUp;
        if (!isForGrowth && tablet->iMapae_RegistCnt < 1) return; // all copies are in slots
        if (isForGrowth && GrowUpCon->bIsEvolutionTab && !CanEvolve(*tablet, row.iMapae_Rank)) return;
        return List_Mapae.Add(tablet);
    }
    if (currentMainTab != Page::Info) return;
    // The record is made once and kept in the cache, where the page Info finds it for the stats.
    // missing is a reference to the place in the cache, so assigning to it stores the record. It
    // stands for a tablet of level 1 with the stats of the table.
    MapaeRef& missing = Dic_MapaeCaching.Ensure(index);
    if (!missing) {
        missing = std::make_shared<MapaeData>();
        missing->iMapae_Index = index;
        missing->iMapae_Level = 1;
        missing->iMapae_OptionStat = row.iMapae_Stat;
        missing->iMapae_OptionStatValue = row.iMapae_StatValue;
        missing->bIsFilter = true;
    }
    List_Mapae.Add(missing);
}
// Tablets of the best grade can't evolve any further.
bool UICon_Mapae::CanEvolve(const MapaeData& tablet, int rank) const {
    const int index = tablet.iMapae_Index;
    // The lower bound leaves out CashRank, which is 0. With a bestRank of 7, ranks 1 to 6 would
    // qualify. A tablet that is already given as material or chosen as the one to evolve isn't
    // offered a second time.
    return rank >= 1 && rank < bestRank && tablet.iMapae_RegistCnt > 0 && MapaeGrowUpCon::IsFullyGrown(index) &&
           !GrowUpCon->list_MapaeMaterialsIdx.Contains(index) && GrowUpCon->currentMapaeIdx != index;
}

// The type of a list is the page that it belongs to.
void UICon_Mapae::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int type) {
    if (const auto fill = KindOf(static_cast<Page>(type)).Fill) fill(*this, listItem, listArr);
}
void UICon_Mapae::ClickRow(const Ref<ListItem_Mapae>& row) {
    if (IsShown(Obj_ScrapPopup)) return; // the question only shows its tablets
    if (const auto press = KindOf(currentMainTab).Press) press(*this, row);
}
void UICon_Mapae::SelectMapae(const Ref<ListItem_Mapae>& mapae) {
    if (mapae)
        marked.Choose(mapae->iEachIndex, mapae);
    else
        marked.Clear();
}
void UICon_Mapae::FillTablet(const Ref<ListItem>& listItem, int place, Enum_MapaeMainTab page) {
    const auto row = listItem.As<ListItem_Mapae>();
    if (!row) return;
    FillRow(*row, List_Mapae, place, page);
    // A row can show another tablet after the list scrolls or is refilled, so the mark has to
    // learn which one it stands for now.
    if (IsShown(row)) marked.Bound(row->iEachIndex, row);
}
void UICon_Mapae::FillRow(ListItem_Mapae& row, const List<MapaeRef>& tablets, int place, Enum_MapaeMainTab page) {
    row.Object().SetActive(tablets.Has(place));
    if (tablets.Has(place)) row.SetMapaeIcon(*tablets[place], page);
}
void UICon_Mapae::FillLook(const Ref<ListItem_Mapae>& row, int place) {
    const List<int>& looks = AppearanceCon->List_MapaeSkin;
    ShowPart(row, looks.Has(place));
    if (!looks.Has(place)) return;
    row->SetSkinIcon(looks[place]);
    // The selected look is marked as its row gets filled, so it needs no click to show as chosen.
    if (looks[place] == AppearanceCon->iSelectedSkinIdx)
        SelectMapae(row);
    else
        marked.Bound(row->iEachIndex, row);
}

void UICon_Mapae::FillDrawn(ListItem_Mapae& row, int place) {
    const auto& waiting = Redraws().Entries();
    row.Object().SetActive(waiting.Has(place));
    if (waiting.Has(place)) row.SetRedrawIcon(waiting[place]);
}

// --- News

void UICon_Mapae::UpdateUI() {
    // Choosing the current tab again lists the tablets anew and also drops the choice in the list.
    // With no rank tab chosen, as after Close, nothing happens.
    if (currentSubTabGrade != Enum_MapaeGrade::None) ClickSubTab(ToInt(currentSubTabGrade));
}
void UICon_Mapae::UpdateContentsPower() {
    ShowContentsPower(Text_ContentsPower, PowerOf::Tablets);
}
void UICon_Mapae::UpdateMapae_Badge() {
    ShowPart(Obj_RedrawBadge, Waiting::HasAny(enum_UICon::UICon_Mapae));
}
void UICon_Mapae::ChangeMapaePart() {
    WriteText(Text_MapaePiece, PriceLook::HeldText(Game().mapaePiece, enum_CostType::Null));
}
void UICon_Mapae::SlotNetworkResult(uint32_t result) {
    EngravingCon->MapaeNetworkResult(result);
}

// --- Taking apart

void UICon_Mapae::ClickScrap_Auto() {
    if (InfoCon->isAutoEquipActivating()) return ToastUnderWay("UICon_Mapae.ClickScrap_Auto.628.60");
    scrapList.Clear();
    // The offer is taken from List_Mapae, so the page and the rank chosen limit it. Most limits
    // the number of kinds, not of copies; further kinds are left out of this offer.
    for (const MapaeRef& tablet : List_Mapae)
        if (scrapList.Count() < CP_MAPAE_AUTO::Most) OfferSpare(*tablet);
    ShowPart(Obj_ScrapPopup, !scrapList.Empty());
    if (scrapList.Empty()) return ToastWords("UICon_Mapae.ClickScrap_Auto.656.60");
    ShowOffer();
}
void UICon_Mapae::OfferSpare(const MapaeData& tablet) {
    const int spare = Tablets::SpareOf(tablet);
    if (tablet.bIsLock || tablet.iMapae_Index == 0 || spare < 1) return;
    // A record of its own is needed because the counts are replaced by the spare copies; writing
    // to the tablet itself would change the player's data.
    const auto offered = std::make_shared<MapaeData>();
    offered->iMapae_Index = tablet.iMapae_Index;
    offered->iMapae_Cnt = spare; // copies in slots aren't taken apart
    offered->iMapae_RegistCnt = spare;
    offered->iMapae_Level = tablet.iMapae_Level;
    scrapList.Add(offered);
}
void UICon_Mapae::ShowOffer() {
    int grown = 0, scrapPartCnt = 0; // the fully grown ones, and the pieces that all of them give
    for (const MapaeRef& tablet : scrapList) {
        // Copies are counted, not kinds: two kinds with 3 and 2 spare copies, at 10 pieces a copy,
        // give 50 pieces, and if just the first is fully grown, grown is 3.
        if (MapaeGrowUpCon::IsFullyGrown(tablet->iMapae_Index)) grown += tablet->iMapae_Cnt;
        if (const auto* row = Tablets::RowOf(tablet->iMapae_Index))
            scrapPartCnt += row->iMapae_ScrapPart * tablet->iMapae_Cnt;
    }
    WriteText(Text_ScrapPiece,
              ReplaceAll(Words("UI.MAPAE.ALLSCRAP.RESULTCNT"), "<MAPAE_COUNT>", PiecesInText(scrapPartCnt)));
    WriteText(Text_ScrapGrown,
              grown > 0 ? ReplaceAll(Words("UI.MAPAE.ALLSCRAP.GROWN"), "<COUNT>", PiecesInText(grown)) : std::string());
    infiniteScroll_Scrap->ScrollListSet(scrapList.Count());
}
List<int> UICon_Mapae::scrap() const {
    List<int> tablets;
    // The request names the kinds only; the number of copies isn't sent.
    for (const MapaeRef& tablet : scrapList) tablets.Add(tablet->iMapae_Index);
    return tablets;
}
void UICon_Mapae::ClickScrap_Confirm() {
    Game().networkMain->ScrapAllMapae(scrap());
    CloseScrap();
}
void UICon_Mapae::CloseScrap() {
    ShowPart(Obj_ScrapPopup, false);
}
void UICon_Mapae::ScrapResult(int resultCnt, int scrapMapae) {
    UIManager::instance->UIOpen_UICon_Confirm_Result({Tablets::PieceItem, resultCnt},
                                                     Words("UI.UIConInven.Decomposition.Result"));
    // For several kinds the index is 0, and the list is left for ShowPlaces to renew.
    if (scrapMapae != 0) UpdateUI();
}
