#include "ui/growth/tablets/MapaeGrowUpCon.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_StationInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/growth/tablets/ListItem_StationInfo.h"
#include "ui/growth/tablets/MapaeDialogs.h"
#include "ui/growth/tablets/MapaeRegistIcon.h"
#include "ui/growth/tablets/UICon_Mapae.h"

COMPONENT(MapaeGrowUpCon, Component,
          FIELDS(Button_Chances, Obj_NoneListMapae, Text_NoneListMapae, Obj_Choose, Obj_NoneStation, Obj_SelectStation,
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
    SetStationList();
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
    Object().SetActive(false);
    currentStationIdx = 0;
    ResetSelect();
}
void MapaeGrowUpCon::Disabled() {
    ShowPart(Obj_EquipBgEff, false);
    StopUpgrade();
}

// --- The tabs for growing and evolving, and the stations

void MapaeGrowUpCon::ClickMapaeListTab(ListTab tab) {
    const bool evolves = tab == Evolving;
    if (evolves == bIsEvolutionTab) return;
    UIManager::instance->Select_ListItemT(nullptr);
    bIsEvolutionTab = evolves;
    currentStationIdx = 0;
    ResetSelect();
    ShowTab();
    SetStationList();
    PaintTabs(Text_ListTab, Obj_ListTabSelected, tab);
    if (const Ref<UICon_Mapae> window = Tablets::Window()) window->ClickSubTab(ToInt(Enum_MapaeGrade::All));
}
void MapaeGrowUpCon::ShowTab() {
    ShowPart(Button_Reset, !bIsEvolutionTab);
    ShowPart(Button_Chances, bIsEvolutionTab); // for growing, the stations themselves show the chances
    WriteText(Text_GrowOrEvolution, bIsEvolutionTab
                                        ? GameMain::GetAutoTranslate("MapaeGrowUpCon.ClickMapaeListTab.125.41")
                                        : GameMain::GetAutoTranslate("MapaeGrowUpCon.ClickMapaeListTab.132.41"));
    ShowPart(Obj_SynthesisFailCon, bIsEvolutionTab);
    ShowPart(Obj_StationBottom, bIsEvolutionTab);
    if (RectTrans_StationScroll)
        RectTrans_StationScroll->SetOffsetMin({RectTrans_StationScroll->OffsetMin().X, bIsEvolutionTab ? 100.f : 0.f});
    ShowWorkButtons(true);
    ShowPart(Obj_Skip, !bIsEvolutionTab);
}
void MapaeGrowUpCon::ShowWorkButtons(bool on) {
    ShowPart(Button_Grow, on);
    ShowPart(Button_Auto, on && WorkHere() == Work::Grow);
}
void MapaeGrowUpCon::SetStationList() {
    const auto evolves = [](int station) {
        const auto* grades = TextDataHolder::GetTextData_StationInfo().m_dicTextData_StationInfo.Find(station);
        const auto* first = grades ? grades->Get(1) : nullptr;
        return first && first->iEvolution == 1;
    };
    for (const Ref<ListItem_StationInfo>& row : List_Stations) ShowPart(row, false);
    int place = 0;
    for (const auto& [index, station] : Game().dicStation_Data) {
        if (List_Stations.Has(place) && index != 0 && (!bIsEvolutionTab || evolves(index)))
            List_Stations[place]->SetStationInfo(station, currentMapaeIdx);
        ++place;
    }
    const bool hasAny = std::any_of(List_Stations.begin(), List_Stations.end(), [](auto& row) { return IsShown(row); });
    ShowPart(Obj_NoneStation, !hasAny);
    // If no tablet is chosen yet, the first station is; also if the server sends the stations later.
    if (currentMapaeIdx == 0 && Object().ActiveInHierarchy()) NeedStation();
}
void MapaeGrowUpCon::NeedStation() {
    if (currentStationIdx != 0) return;
    for (const Ref<ListItem_StationInfo>& row : List_Stations)
        if (IsShown(row)) return SetSelectedStation(row);
}

const _TextData_StationInfo* MapaeGrowUpCon::ChosenStation() const {
    const stStationInfo_Client* station = Game().dicStation_Data.Find(currentStationIdx);
    const auto* grades =
        station ? TextDataHolder::GetTextData_StationInfo().m_dicTextData_StationInfo.Find(currentStationIdx) : nullptr;
    return grades ? grades->Get(station->_i32StationGrade) : nullptr;
}
MapaeGrowUpCon::Work MapaeGrowUpCon::WorkHere() const {
    const _TextData_StationInfo* station = ChosenStation();
    if (station && station->iResetStation == 1) return Work::BeginAnew;
    return bIsEvolutionTab ? Work::Evolve : Work::Grow;
}
void MapaeGrowUpCon::GiveUpStation() {
    ShowPart(Obj_SelectStation, false);
    ShowWorkButtons(false);
    currentStationIdx = 0;
}
static std::string NameOf(MapaeGrowUpCon::Work work) {
    switch (work) {
    case MapaeGrowUpCon::Work::BeginAnew: return Words("MapaeGrowUpCon.SetSelectedStation.344.45");
    case MapaeGrowUpCon::Work::Evolve: return Words("MapaeGrowUpCon.SetSelectedStation.356.45");
    default: return Words("MapaeGrowUpCon.SetSelectedStation.352.45");
    }
}
void MapaeGrowUpCon::SetSelectedStation(const Ref<ListItem_StationInfo>& data) {
    if (!data || data->iStationIndex != currentStationIdx) Interrupt();
    if (!data) return GiveUpStation();
    Tablets::PutOnto(Obj_SelectStation, &data->Object());
    currentStationIdx = data->iStationIndex;
    if (ChosenStation()) {
        const Work work = WorkHere();
        if (work == Work::Grow && IsHighRankFullUpgradeMapae(currentMapaeIdx)) {
            ToastWords("MapaeGrowUpCon.SetSelectedStation.363.64");
            return GiveUpStation();
        }
        ShowWorkButtons(true);
        if (work == Work::BeginAnew) ShowPart(Obj_Materials, false);
        WriteText(Text_GrowOrEvolution, NameOf(work));
    }
    if (!Tablets::Held(currentMapaeIdx)) return ResetSelect(); // nothing has a price yet
    SetMapaeGrowthCost();
    SetMapaeEff();
}

// --- The tablet

// Fills the list of tablets anew, for the grade that is chosen.
void MapaeGrowUpCon::ListTablets() {
    ShowReadiness();
    if (const Ref<UICon_Mapae> window = Tablets::Window()) window->SetScrollData();
}
void MapaeGrowUpCon::ShowReadiness() {
    const bool hasMaterials = !bIsEvolutionTab || HasAllMaterials();
    SetLit(Button_Grow, currentMapaeIdx != 0 && hasMaterials);
    SetLit(Button_Auto, currentMapaeIdx != 0, "UI_Btn1");
    ShowPart(Obj_Choose, currentMapaeIdx == 0 && !bIsEvolutionTab);
}
void MapaeGrowUpCon::ResetSelect() {
    Interrupt();
    SetUsableUnless(Button_Reset, "UI.MAPAE.UPGRADE.ERROR.NEED_ALL_SELECT", "UI_Btn3");
    if (const Ref<UICon_Mapae> window = Tablets::Window()) window->InfoCon->SelectMapae(nullptr);
    currentMapaeIdx = 0;
    ShowPart(Obj_Materials, WorkHere() == Work::Evolve);
    ShowPart(Obj_Price, false);
    ShowPart(Obj_Names, false);
    WriteText(Text_Grown, "");
    UpgradeMapae->ResetMapae();
    SetMapaeEff();
    for (const Ref<ListItem_StationInfo>& row : List_Stations) // their prices were for the tablet that was chosen
        if (const auto* station = IsShown(row) ? Game().dicStation_Data.Find(row->iStationIndex) : nullptr)
            row->SetStationInfo(*station, 0);
    for (const Ref<MapaeRegistIcon>& material : List_MapaeMaterials) material->ResetMapae();
    list_MapaeMaterialsIdx.Clear();
    ListTablets();
}
// Both names have the colour of the chosen tablet.
void MapaeGrowUpCon::NameChange(const std::string& before, const std::string& after) {
    const Color color = UpgradeMapae->Text_Name->GetColor();
    Text_BeforeName->SetText(before);
    Text_BeforeName->SetColor(color);
    Text_AfterName->SetText(after);
    Text_AfterName->SetColor(color);
}

void MapaeGrowUpCon::SetSelectedMapae(int index, bool bskipSound) {
    if (!Tablets::Held(index)) return;
    if (index != currentMapaeIdx) Interrupt();
    const auto* row = Tablets::RowOf(index);
    if (index == 0 || !row) return ResetSelect();
    ShowPart(Obj_Price, true);
    if (bIsEvolutionTab) return ChooseToEvolve(index, row->iMapae_Rank, bskipSound);

    SetUsableUnless(Button_Reset, WhyNotReset(index), "UI_Btn3");
    if (IsHighRankFullUpgradeMapae(index)) return SetLegendMapaeInfo(index);
    ChooseToGrow(index, bskipSound);
}

void MapaeGrowUpCon::ChooseToGrow(int index, bool skipSound) {
    ShowWorkButtons(true);
    if (!CanGrowOn(index)) {
        UIManager::instance->Select_ListItemT(nullptr);
        ToastWords(currentMapaeIdx == 0 ? "MapaeGrowUpCon.SetSelectedMapae.194.72"
                                        : "MapaeGrowUpCon.SetSelectedMapae.212.72");
        return ResetSelect();
    }
    ShowPart(Obj_Names, true);
    currentMapaeIdx = index;
    UpgradeMapae->SetRegistMapaeInfo(index, skipSound);
    const int currentMapaeLevel = Tablets::Held(index)->iMapae_Level;
    const std::string name = UpgradeMapae->NameText();
    NameChange(Tablets::WithStep(name, currentMapaeLevel), Tablets::WithStep(name, currentMapaeLevel + 1));
    SetStationList();
    NeedStation(); // no station may be chosen, if a fully grown tablet was chosen before
    SetMapaeGrowthCost();
    Restart(Obj_EquipBgEff);
    SetMapaeEff();
}
void MapaeGrowUpCon::SetLegendMapaeInfo(int index) {
    currentMapaeIdx = index;
    UpgradeMapae->SetRegistMapaeInfo(index, false);
    NameChange(Tablets::WithStep(UpgradeMapae->NameText(), Tablets::Held(index)->iMapae_Level),
               Tablets::NameOf(index, 1));
    ShowPart(Obj_Names, true);
    Restart(Obj_EquipBgEff);
    ShowPart(Obj_Price, false);
    SetMapaeGrowthCost();
    if (WorkHere() != Work::BeginAnew) SetSelectedStation(nullptr);
    SetMapaeEff();
}

// --- An evolution, and the tablets that are given for it

void MapaeGrowUpCon::ChooseToEvolve(int index, int rank, bool skipSound) {
    ShowWorkButtons(true);
    UIManager::instance->Select_ListItemT(nullptr);
    if (const Ref<UICon_Mapae> window = Tablets::Window()) window->InfoCon->SelectMapae(nullptr);
    if (currentMapaeIdx != 0) return AddMaterial(index, rank);
    currentMapaeIdx = index;
    SetMapaeGrowthCost();
    SetStationList();
    ShowPart(Obj_Names, rank != Tablets::BestRank);
    UpgradeMapae->SetRegistMapaeInfo(index, skipSound);
    NameChange(Tablets::WithStep(UpgradeMapae->NameText(), Tablets::Held(index)->iMapae_Level),
               GameNames::GetGradeName(rank + 1) +
                   GameMain::GetAutoTranslate("MapaeGrowUpCon.SetSelectedMapae.240.88"));
    Text_AfterName->SetColor(TextData_ItemInfo::GetItemColor(rank + 1));
    ListTablets();
    Restart(Obj_EquipBgEff);
    SetMapaeEff();
}
void MapaeGrowUpCon::AddMaterial(int index, int rank) {
    const int place = list_MapaeMaterialsIdx.Count();
    if (!List_MapaeMaterials.Has(place)) return ToastWords("MapaeGrowUpCon.SetSelectedMapae.207.72");
    if (const auto* main = Tablets::RowOf(currentMapaeIdx); !main || main->iMapae_Rank != rank)
        return ToastWords("MapaeGrowUpCon.SetSelectedMapae.218.72");
    if (index == currentMapaeIdx || list_MapaeMaterialsIdx.Contains(index))
        return ToastWords("MapaeGrowUpCon.SetSelectedMapae.223.72");
    List_MapaeMaterials[place]->SetRegistMapaeInfo(index, false);
    list_MapaeMaterialsIdx.Add(index);
    ListTablets();
}
void MapaeGrowUpCon::ClickMapaeMaterial(int slotIdx) {
    // The first place holds the tablet that grows or evolves, the others hold the tablets that are given for it.
    const bool isMain = slotIdx == 0;
    if (isMain || !bIsEvolutionTab) return ResetSelect();
    const int place = slotIdx - 1;
    if (!list_MapaeMaterialsIdx.Has(place)) return;
    list_MapaeMaterialsIdx.RemoveAt(place);
    for (int i = place; i < list_MapaeMaterialsIdx.Count(); ++i)
        List_MapaeMaterials[i]->SetRegistMapaeInfo(list_MapaeMaterialsIdx[i], false);
    List_MapaeMaterials[list_MapaeMaterialsIdx.Count()]->ResetMapae();
    Restart(Obj_EquipBgEff);
    ListTablets();
}
