/*
 * Lets the player choose fully grown mounts, shows what joining them costs, and sends them to the
 * server. The rows themselves hold the choice; Chosen reads it from them, and ShowPrice has to run
 * after each change to it. The first chosen mount in the order of the list has a special part,
 * since it evolves and sets the price. After the answer, Open lists the mounts again and the
 * result lies over them as a closed card until CloseResult has turned it and then put it away.
 */
#include "ui/older/talismans/MountJoining.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthLimits.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/OlderCollections.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/quests/TextData_StationInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/growth/tablets/MapaeGrowUpCon.h"
#include "ui/growth/tablets/TabletParts.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/talismans/BuJeogUIContainer.h"

COMPONENT(HorseCombineCon, Component,
          FIELDS(ListItem_HorseCombine, Prices, Text_Cost, Text_Pieces, Text_Chance, Button_Join, ResultPanel,
                 ListItem_HorseCombineResult),
          ACTIONS(ClickAuto, ClickJoin, CloseResult))

namespace {
constexpr int Given = Limits::TabletsToEvolve; // so many mounts are given for another one
constexpr int Capital = 1;

// The station of the capital, where mounts are joined. Its level decides the price and the chance.
const _TextData_StationInfo& StationThatJoins() {
    // The table must have rows for this station. A grade that has no row of its own falls back to
    // the first one.
    const auto& levels = TextDataHolder::GetTextData_StationInfo().m_dicTextData_StationInfo[Capital];
    const auto* now = levels.Get(Game().dicStation_Data.Get(Capital)._i32StationGrade);
    return now ? *now : *levels.begin()->Value;
}
int GradeOf(int mount) {
    return GetTextData_HorseInfo().m_dicTextData_HorseInfo[mount]->iHorse_Grade;
}
} // namespace

Ref<HorseCombineCon> HorseCombineCon::Opened() {
    const auto window = OpenedOlder(&PlayUIManager::BuJeogUIContainer_);
    return window ? window->HorseCombineCon : nullptr;
}
// The levels must be used up: with 10 rows, level 10 isn't enough and level 11 is. The row for
// evolving is required too, because CostOf reads it without a test.
bool HorseCombineCon::IsGrown(int mount) {
    const auto& growth = TextDataHolder::GetTextData_MapaeGrowthInfo();
    const auto* levels = growth.m_dicTextData_MapaeGrowupInfo.Find(mount);
    const auto held = Game().dicMapae_HoldData.Get(mount);
    return levels && growth.m_dicTextData_MapaeEvolutionInfo.Contains(mount) && held &&
           held->iMapae_Level > levels->Count() && held->iMapae_RegistCnt > 0;
}
void HorseCombineCon::Open() {
    // The price depends on the station's level. Once the list of stations arrives,
    // pricesOfStations draws the price again.
    if (!Game().dicStation_Data.Contains(Capital)) Game().networkMain->Station_RequestList();
    List<int> mounts;
    for (const auto& [mount, held] : Game().dicMapae_HoldData)
        if (IsGrown(mount)) mounts.Add(mount);
    // Gives the rows a fixed order by number, on which it depends which chosen mount comes first.
    mounts.Sort();
    ShowRows(ListItem_HorseCombine, mounts.Count(), [&](int i, ::ListItem_HorseCombine& row) { row.Show(mounts[i]); });
    ShowPart(ResultPanel, false);
    ShowPrice();
}
// The order of the presses doesn't count. Whoever chooses 205 and then 201 gets {201, 205}, so 201
// is the one that evolves.
List<int> HorseCombineCon::Chosen() const {
    List<int> mounts;
    for (const auto& row : ListItem_HorseCombine)
        if (IsShown(row) && row->IsChosen()) mounts.Add(row->HIdx);
    return mounts;
}
void HorseCombineCon::Choose(::ListItem_HorseCombine& row) {
    const List<int> chosen = Chosen();
    // Comparing with the first one is enough, since no mount of another grade gets in beside it.
    const bool isOther = !chosen.Empty() && GradeOf(chosen[0]) != GradeOf(row.HIdx);
    // Taking a mount back is always possible. Only a further one is refused, if its grade differs
    // or the number is already full.
    if (!row.IsChosen() && (isOther || chosen.Count() == Given)) return OlderToast("HorseCombineCon.Choose.1.1");
    row.Choose(!row.IsChosen());
    ShowPrice();
}
// Drops the present choice, groups the rows by grade and takes the first group that is large
// enough. With three rows of grade 1 and six of grade 2, the first five of grade 2 are chosen. If
// no group is large enough, nothing stays chosen.
void HorseCombineCon::ClickAuto() {
    Dictionary<int, List<Ref<::ListItem_HorseCombine>>> grades;
    for (const auto& row : ListItem_HorseCombine)
        if (IsShown(row)) {
            row->Choose(false);
            grades.Ensure(GradeOf(row->HIdx)).Add(row);
        }
    for (const auto& [grade, rows] : grades) {
        if (rows.Count() < Given) continue;
        for (int i = 0; i < Given; ++i) rows[i]->Choose(true);
        return ShowPrice();
    }
    OlderToast("HorseCombineCon.Choose.1.1");
    ShowPrice();
}
// A new level of the station changes both price and chance, so they are drawn again while the
// window is open.
static const bool pricesOfStations = News::Hears(Refresh::Stations, [] {
    if (const auto mounts = HorseCombineCon::Opened()) mounts->ShowPrice();
});
// The price of joining. The first chosen mount decides it: that one evolves, and the others are given for it.
static TabletPrice CostOf(int mount) {
    const _TextData_StationInfo& station = StationThatJoins();
    const auto& row = *TextDataHolder::GetTextData_MapaeGrowthInfo().m_dicTextData_MapaeEvolutionInfo[mount];
    TabletPrice cost;
    // Grades count from 1 and the values from 0, so grade 3 reads the value at index 2.
    cost.Add(enum_CoinType{station.iEvolutionCostType},
             MapaeGrowUpCon::StationPrice(station, Game().dicStation_Data.Get(Capital),
                                          station.iEvolutionCost_Value[GradeOf(mount) - 1]));
    cost.AddMaterials(row.iGrowUp_NeedEvolveMaterial, row.iGrowUp_NeedEvolveMaterialValue);
    return cost;
}
void HorseCombineCon::ShowPrice() {
    const List<int> chosen = Chosen();
    ShowPart(Prices, !chosen.Empty());
    // Must return here, since without a chosen mount there is none to take the price from.
    if (chosen.Empty()) return SetUsableUnlessText(Button_Join, Words("HorseCombineCon.Choose.1.1"));
    const TabletPrice cost = CostOf(chosen[0]);
    const int64_t held = Game().mapaePiece;
    const bool hasCoins = PriceLook::ShowPrice(Text_Cost, cost.Coins, enum_CostType::Coin);
    const std::string ofHeld =
        GameMain::GetTranslationFile("UI.MAPAE.PIECES_HELD", List<std::string>{"<COST>", "<HELD>"},
                                     List<std::string>{PriceLook::CostText(cost.Pieces, enum_CostType::Null),
                                                       PriceLook::HeldText(held, enum_CostType::Null)});
    const bool hasPieces = PriceLook::ShowPrice(Text_Pieces, ofHeld, held >= cost.Pieces);
    Text_Chance->SetText(ChanceText(StationThatJoins().EvolutionChance(GradeOf(chosen[0]) - 1), WholePercent));
    // Only the first obstacle is named: the number of mounts, then the coins, then the pieces. The
    // same text decides whether the button can be pressed.
    const std::string whyNot = chosen.Count() != Given ? Words("HorseCombineCon.Choose.1.1")
                               : !hasCoins  ? ShortageText(enum_CostType::Coin, cost.Coins, "SYSTEM.ERROR.Coin.Use.1")
                               : !hasPieces ? ShortageText("", cost.Pieces, held, "UI.MAPAE.NO_PIECES")
                                            : "";
    SetUsableUnlessText(Button_Join, whyNot);
}
// Needs a full choice, which ShowPrice ensures by locking the button until then. From {201, 203,
// 204, 207, 208}, 201 is sent as the mount that evolves and the other four as those given for it.
void HorseCombineCon::ClickJoin() {
    List<int> chosen = Chosen();
    const int first = chosen[0];
    chosen.RemoveAt(0);
    // Holds copies of the choice, since the dialog is answered after this method has returned.
    // What is sent is thus what the price was shown for.
    const auto join = [this, first, chosen] {
        asked.Ask(*this, CP_MAPAE_EVOLUTION::ProtocolId,
                  [&] { Game().networkMain->MapaeEvolution(first, chosen, Capital); });
    };
    Dialogs::Pay(CostOf(first).Coins, enum_CostType::Coin, {this, join});
}
void HorseCombineCon::JoinResult(bool isJoined, int mount) {
    // Answers that this page hasn't asked for are left alone.
    if (!asked.TakeAnswer(CP_MAPAE_EVOLUTION::ProtocolId)) return;
    // Comes before the result is shown, because Open hides ResultPanel.
    Open();
    ShowPart(ResultPanel, isJoined);
    if (isJoined) ListItem_HorseCombineResult->SetCard(mount);
    awaitsList = true;
}
void HorseCombineCon::MountsListed() {
    if (!std::exchange(awaitsList, false) || !Object().ActiveInHierarchy()) return;
    // With no card on view there is nothing to keep secret, so the whole page is listed again.
    if (!IsShown(ResultPanel)) return ListAnew();
    Object().GetComponentInParent<BuJeogUIContainer>()->ShowLeftMounts(ListItem_HorseCombineResult->Dealt());
}
void HorseCombineCon::JoinRefused() {
    if (asked.TakeAnswer(CP_MAPAE_EVOLUTION::ProtocolId)) ListAnew();
}
// Goes through the window's page, since the mounts to ride have to be listed as well. That path
// ends in Open, which also hides the result.
void HorseCombineCon::ListAnew() {
    Object().GetComponentInParent<BuJeogUIContainer>()->ClickPage(BuJeogUIContainer::Mounts);
}
void HorseCombineCon::CloseResult() {
    // A closed card is only turned by this press. The lists follow with the next one, so the new
    // mount doesn't appear in them before its card is open.
    if (!ListItem_HorseCombineResult->IsOpen()) return ListItem_HorseCombineResult->HorseCardChangeEffEnd();
    ListAnew();
}
