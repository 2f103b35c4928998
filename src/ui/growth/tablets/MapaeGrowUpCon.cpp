/*
 * Keeps what is chosen on the page for growing and evolving tablets, and redraws the page from it.
 * The state is the tab, the station, the main tablet and the list of tablets given for an
 * evolution, with 0 for no station or tablet. SetSelectedMapae and SetSelectedStation check a
 * choice and store it, and an accepted change ends in ShowChoice, which derives parts, stations,
 * price and stats anew. Choosing another station or tablet first interrupts a try that is being
 * prepared.
 */
#include "ui/growth/tablets/MapaeGrowUpCon.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/GameNames.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/quests/TextData_StationInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/SelectionFrames.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/growth/tablets/ListItem_StationInfo.h"
#include "ui/growth/tablets/MapaeDialogs.h"
#include "ui/growth/tablets/MapaeRegistIcon.h"
#include "ui/growth/tablets/UICon_Mapae.h"

COMPONENT(MapaeGrowUpCon, Component,
          FIELDS(Obj_NoneListMapae, Text_NoneListMapae, Obj_Choose, Obj_NoneStation, Obj_SelectStation,
                 Obj_StationBottom, RectTrans_StationScroll, List_Stations, Text_ListTab, Obj_ListTabSelected,
                 UpgradeMapae, List_MapaeMaterials, Obj_Materials, Obj_Price, Obj_Names, Obj_Eff, Obj_Skip,
                 Obj_CheckMark, Text_BeforeName, Text_AfterName, Text_Coin, Text_Diamond, Text_Piece, Text_EffName,
                 Text_EffNow, Text_EffBonus, Text_EffAfter, Button_Grow, Button_Auto, Button_Reset,
                 Text_GrowOrEvolution, Text_Grown, Obj_SynthesisFailCon, Obj_EffectMask, Obj_EquipBgEff, Obj_ReadyEff,
                 Obj_ReadyEnergyEff, Obj_SuccessEff, Obj_FailEff, ConfirmGrowUp, ConfirmEvolution, AutoGrowUp,
                 EvolutionResult),
          ACTIONS(ClickMapaeListTab, ClickUpgrade, ClickSkip, ClickResetMapae, ClickAutoUpgrade,
                  OnClickGachaProbButton))

void MapaeGrowUpCon::Open() {
    Object().SetActive(true);
    Restart(Obj_EffectMask);
    ConfirmGrowUp->Close();
    ConfirmEvolution->Close();
    // A tablet that is still chosen keeps its place; the place is emptied only when there is none.
    if (currentMapaeIdx == 0) UpgradeMapae->ResetMapae();
    ChooseStation();
}
void MapaeGrowUpCon::Close() {
    ConfirmGrowUp->Close();
    if (IsShown(ConfirmEvolution)) ConfirmEvolution->Close();
    AutoGrowUp->Close();
    ShowPart(EvolutionResult, false);
    ShowPart(Obj_EffectMask, true);
    HideResult();
    ShowPart(Obj_ReadyEff, false);
    ShowPart(Obj_ReadyEnergyEff, false);
    // The page is switched off before ResetSelect, so that its ShowChoice finds it inactive and
    // leaves the window's list alone. The station is cleared first for the same reason: that
    // redraw should already show none.
    Object().SetActive(false);
    currentStationIdx = 0;
    ResetSelect();
}
void MapaeGrowUpCon::Disabled() {
    ShowPart(Obj_EquipBgEff, false);
    // A try in preparation ends with the page, before its request is sent.
    StopUpgrade();
}

// --- What is shown

static std::string NameOf(MapaeGrowUpCon::Work work) {
    switch (work) {
    case MapaeGrowUpCon::Work::BeginAnew: return Words("MapaeGrowUpCon.SetSelectedStation.344.45");
    case MapaeGrowUpCon::Work::Evolve: return Words("MapaeGrowUpCon.SetSelectedStation.356.45");
    default: return Words("MapaeGrowUpCon.SetSelectedStation.352.45");
    }
}
void MapaeGrowUpCon::ShowParts() {
    // Work follows from station and tab together, so a station that only resets doesn't count as
    // evolving even on the evolution tab.
    const Work work = WorkHere();
    const bool evolves = work == Work::Evolve;
    ShowPart(Button_Reset, !evolves);
    ShowPart(Obj_Skip, !evolves);
    ShowPart(Obj_SynthesisFailCon, evolves);
    ShowPart(Obj_StationBottom, evolves);
    // The lower edge of the scroll area rises to 100 while Obj_StationBottom is shown, and goes
    // back to 0 without it. X is kept.
    if (RectTrans_StationScroll)
        RectTrans_StationScroll->SetOffsetMin({RectTrans_StationScroll->OffsetMin().X, evolves ? 100.f : 0.f});

    const bool isChosen = currentMapaeIdx != 0, canWork = CanWorkHere();
    ShowPart(Obj_SelectStation, currentStationIdx != 0);
    ShowPart(Button_Grow, canWork);
    // An automatic run is offered for growing alone, not for an evolution or for going back to
    // level 1.
    ShowPart(Button_Auto, canWork && work == Work::Grow);
    ShowPart(Obj_Materials, evolves);
    ShowPart(Obj_Names, isChosen);
    ShowPart(Obj_Price, isChosen && (evolves || !IsHighRankFullUpgradeMapae(currentMapaeIdx)));
    ShowPart(Obj_Choose, !isChosen && !evolves);

    WriteText(Text_GrowOrEvolution, NameOf(work));
    // A button can be shown and still be unlit: growing needs a chosen tablet, and an evolution
    // also needs a tablet in each material place.
    SetLit(Button_Grow, isChosen && (!evolves || HasAllMaterials()));
    SetLit(Button_Auto, isChosen);
    // Takes the key of a reason, and null from WhyNotReset leaves the button usable.
    SetUsableUnless(Button_Reset, isChosen ? WhyNotReset(currentMapaeIdx) : "UI.MAPAE.UPGRADE.ERROR.NEED_ALL_SELECT");
}
void MapaeGrowUpCon::SetStationList() {
    // Whether a station evolves tablets is read from its row for grade 1, not from its present
    // grade.
    const auto evolves = [](int station) {
        const auto* grades = TextDataHolder::GetTextData_StationInfo().m_dicTextData_StationInfo.Find(station);
        const auto* first = grades ? grades->Get(1) : nullptr;
        return first && first->LetsEvolve();
    };
    // A station that is left out still uses up its row, which is hidden. With stations 0, 3 and 5,
    // of which only 5 evolves tablets, the evolution tab hides rows 0 and 1 and shows 5 in row 2.
    // Stations beyond the last row aren't shown.
    int place = 0;
    for (const auto& [index, station] : Game().dicStation_Data) {
        if (!List_Stations.Has(place)) break;
        const Ref<ListItem_StationInfo>& row = List_Stations[place++];
        if (index != 0 && (!bIsEvolutionTab || evolves(index)))
            row->SetStationInfo(station, currentMapaeIdx, bIsEvolutionTab);
        else
            ShowPart(row, false);
    }
    for (; place < List_Stations.Count(); ++place) ShowPart(List_Stations[place], false);
    // Asks the rows themselves, so it has to come after both loops.
    const bool hasAny = std::any_of(List_Stations.begin(), List_Stations.end(), [](auto& row) { return IsShown(row); });
    ShowPart(Obj_NoneStation, !hasAny);
}
void MapaeGrowUpCon::ShowChoice() {
    ShowParts();
    SetStationList();
    SetMapaeGrowthCost();
    SetMapaeEff();
    const Ref<UICon_Mapae> window = Tablets::Window();
    if (window && Object().ActiveSelf()) window->SetScrollData(); // otherwise the list belongs to another page
}

// --- The tabs for growing and evolving, and the stations

void MapaeGrowUpCon::ClickMapaeListTab(ListTab tab) {
    const bool evolves = tab == Evolving;
    // A click on the open tab returns here and keeps the choice.
    if (evolves == bIsEvolutionTab) return;
    // The new tab must be set before the calls below, because they draw from it. The station is
    // cleared because ChooseStation picks a row only when none is chosen.
    bIsEvolutionTab = evolves;
    currentStationIdx = 0;
    ResetSelect();
    ChooseStation();
    PaintTabs(Text_ListTab, Obj_ListTabSelected, tab);
    if (const Ref<UICon_Mapae> window = Tablets::Window()) window->ClickSubTab(ToInt(Enum_MapaeGrade::All));
}
void MapaeGrowUpCon::ChooseStation() {
    // The rows must be filled first, as the first one shown is the one chosen. SetSelectedStation
    // redraws the page itself; ShowChoice is reached when nothing is picked, for instance with a
    // fully grown tablet of high rank on the growing tab.
    SetStationList();
    if (currentStationIdx == 0 && CanWorkHere() && Object().ActiveInHierarchy())
        for (const Ref<ListItem_StationInfo>& row : List_Stations)
            if (IsShown(row)) return SetSelectedStation(row);
    ShowChoice();
}

// The row for the station's present grade; null for no station.
static const _TextData_StationInfo* RowOfStation(int index) {
    // Two lookups are needed: the game data tell the station's present grade, and the table holds
    // the row for that grade.
    const stStationInfo_Client* station = Game().dicStation_Data.Find(index);
    const auto* grades =
        station ? TextDataHolder::GetTextData_StationInfo().m_dicTextData_StationInfo.Find(index) : nullptr;
    return grades ? grades->Get(station->_i32StationGrade) : nullptr;
}
const _TextData_StationInfo* MapaeGrowUpCon::ChosenStation() const {
    return RowOfStation(currentStationIdx);
}
// A station that only resets overrules the tab. Without a station row, the tab alone decides.
MapaeGrowUpCon::Work MapaeGrowUpCon::WorkAt(int station) const {
    const _TextData_StationInfo* row = RowOfStation(station);
    if (row && row->OnlyResets()) return Work::BeginAnew;
    return bIsEvolutionTab ? Work::Evolve : Work::Grow;
}
bool MapaeGrowUpCon::CanWorkAt(int station) const {
    // A fully grown tablet of high rank is refused for growing, but accepted by a station that
    // begins anew and on the evolution tab.
    return WorkAt(station) != Work::Grow || !IsHighRankFullUpgradeMapae(currentMapaeIdx);
}
void MapaeGrowUpCon::SetSelectedStation(const Ref<ListItem_StationInfo>& data) {
    int station = data ? data->iStationIndex : 0;
    if (station != currentStationIdx) Interrupt();
    // A refused station isn't merely ignored: the station chosen before is dropped as well, since
    // 0 is stored below.
    if (data && !CanWorkAt(station)) {
        ToastWords("MapaeGrowUpCon.SetSelectedStation.363.64");
        station = 0;
    }
    currentStationIdx = station;
    // data can't be null here, because a station other than 0 was read from it.
    if (station != 0) LayFrame(*Obj_SelectStation, data->Object(), {0, 0});
    ShowChoice();
}

// --- The tablet

void MapaeGrowUpCon::ResetSelect() {
    // Stops the preparation before its tablet is forgotten. The chosen station stays; callers that
    // want it gone clear it beforehand.
    Interrupt();
    if (const Ref<UICon_Mapae> window = Tablets::Window()) window->SelectMapae(nullptr);
    currentMapaeIdx = 0;
    list_MapaeMaterialsIdx.Clear();
    UpgradeMapae->ResetMapae();
    for (const Ref<MapaeRegistIcon>& material : List_MapaeMaterials) material->ResetMapae();
    WriteText(Text_Grown, "");
    ShowChoice();
}
// Both names have the colour of the tablet.
void MapaeGrowUpCon::Choose(int index, const std::string& nameAfter, bool skipEquipEff) {
    // The tablet must be held, as its level is read below; SetSelectedMapae makes sure of that.
    // This method doesn't redraw the page, so its callers do so afterwards.
    currentMapaeIdx = index;
    // Comes before the names are coloured, because they copy the colour of this icon's name.
    UpgradeMapae->SetRegistMapaeInfo(index, skipEquipEff);
    Text_BeforeName->SetText(Tablets::WithStep(Tablets::NameOf(index), Tablets::Held(index)->iMapae_Level));
    Text_AfterName->SetText(nameAfter);
    for (const Ref<Text>& name : {Text_BeforeName, Text_AfterName}) name->SetColor(UpgradeMapae->Text_Name->GetColor());
    Restart(Obj_EquipBgEff);
}

void MapaeGrowUpCon::SetSelectedMapae(int index, bool bskipSound) {
    // A tablet that isn't held leaves the choice as it was, while one without a table row clears
    // it.
    if (!Tablets::Held(index)) return;
    if (index != currentMapaeIdx) Interrupt();
    const auto* row = Tablets::RowOf(index);
    if (!row) return ResetSelect();
    if (bIsEvolutionTab) return ChooseToEvolve(index, row->iMapae_Rank, bskipSound);
    // Has to be asked before ChooseToGrow, which turns away tablets that can't grow and would
    // clear the choice.
    if (IsHighRankFullUpgradeMapae(index)) return SetLegendMapaeInfo(index);
    ChooseToGrow(index, bskipSound);
}

void MapaeGrowUpCon::ChooseToGrow(int index, bool skipEquipEff) {
    if (!CanGrowOn(index)) {
        ToastWords(currentMapaeIdx == 0 ? "MapaeGrowUpCon.SetSelectedMapae.194.72"
                                        : "MapaeGrowUpCon.SetSelectedMapae.212.72");
        return ResetSelect();
    }
    // The name afterwards carries the next level: a tablet at level 4 is shown with 5.
    Choose(index, Tablets::WithStep(Tablets::NameOf(index), Tablets::Held(index)->iMapae_Level + 1), skipEquipEff);
    ChooseStation(); // none is chosen if the tablet before could only go back to level 1
}
void MapaeGrowUpCon::SetLegendMapaeInfo(int index) {
    Choose(index, Tablets::NameOf(index), false);
    // A station that can take the tablet stays chosen. Otherwise the station is dropped without a
    // message, since null skips the check that shows one, and SetSelectedStation redraws the page.
    if (CanWorkHere())
        ShowChoice();
    else
        SetSelectedStation(nullptr);
}

// --- An evolution, and the tablets that are given for it

void MapaeGrowUpCon::ChooseToEvolve(int index, int rank, bool skipEquipEff) {
    if (const Ref<UICon_Mapae> window = Tablets::Window()) window->SelectMapae(nullptr);
    // The first tablet becomes the one that evolves, and further ones are added as materials.
    if (currentMapaeIdx != 0) return AddMaterial(index, rank);
    Choose(index,
           GameNames::GetGradeName(rank + 1) + GameMain::GetAutoTranslate("MapaeGrowUpCon.SetSelectedMapae.240.88"),
           skipEquipEff);
    // Must follow Choose, which has just given both names the colour of the present tablet. A
    // tablet of rank 3 gets the name and the colour of grade 4 here.
    PaintInGrade(Text_AfterName, rank + 1);
    ShowChoice();
}
void MapaeGrowUpCon::AddMaterial(int index, int rank) {
    // The list has no gaps, so its count is the first free place. With four places and two tablets
    // given, the next goes to place 2; with four given, place 4 doesn't exist and the tablet is
    // refused.
    const int place = list_MapaeMaterialsIdx.Count();
    if (!List_MapaeMaterials.Has(place)) return ToastWords("MapaeGrowUpCon.SetSelectedMapae.207.72");
    if (const auto* main = Tablets::RowOf(currentMapaeIdx); !main || main->iMapae_Rank != rank)
        return ToastWords("MapaeGrowUpCon.SetSelectedMapae.218.72");
    // Each tablet can be used once, either as the one that evolves or as a material.
    if (index == currentMapaeIdx || list_MapaeMaterialsIdx.Contains(index))
        return ToastWords("MapaeGrowUpCon.SetSelectedMapae.223.72");
    List_MapaeMaterials[place]->SetRegistMapaeInfo(index, false);
    list_MapaeMaterialsIdx.Add(index);
    ShowChoice();
}
void MapaeGrowUpCon::ClickMapaeMaterial(int slotIdx) {
    // The first place holds the tablet that grows or evolves, the others hold the tablets that are given for it.
    const bool isMain = slotIdx == 0;
    // Taking off the main tablet clears the materials too, because they were matched to its rank.
    if (isMain || !bIsEvolutionTab) return ResetSelect();
    // Slot 3 on the page is place 2 in the list. A click on an empty place does nothing.
    const int place = slotIdx - 1;
    if (!list_MapaeMaterialsIdx.Has(place)) return;
    list_MapaeMaterialsIdx.RemoveAt(place);
    // The later tablets move up to close the gap. If slot 2 of A, B, C, D is clicked, B goes, C
    // and D are drawn in places 1 and 2, and place 3, now equal to the count, is emptied.
    for (int i = place; i < list_MapaeMaterialsIdx.Count(); ++i)
        List_MapaeMaterials[i]->SetRegistMapaeInfo(list_MapaeMaterialsIdx[i], false);
    List_MapaeMaterials[list_MapaeMaterialsIdx.Count()]->ResetMapae();
    Restart(Obj_EquipBgEff);
    ShowChoice();
}
