/*
 * Runs the dialogs over the page for growing tablets: they show what a step costs and may bring,
 * and pass the player's answer back to the page. The caller fills a dialog through its setter, and
 * Open and Hide switch it together with the glow behind it. The dialogs keep no state of the work
 * itself, so confirming calls the page, and closing a question or the automatic run first tells
 * the page to stop.
 */
#include "ui/growth/tablets/MapaeDialogs.h"

#include "engine/ClassInfo.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/Hud.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/quests/TextData_StationInfo.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/synthesis/SynthesisCounts.h"
#include "ui/growth/tablets/MapaeGrowUpCon.h"
#include "ui/growth/tablets/MapaeRegistIcon.h"
#include "ui/growth/tablets/TabletParts.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(Confirm_MapaeGrowUp, Component,
          FIELDS(Text_Station, Text_Diamond, Text_Coin, Text_Piece, Text_Chance, Text_Before, Text_After, Icon_Before,
                 Icon_After),
          ACTIONS(ClickUpgrade, Close))
COMPONENT(Confirm_MapaeEvolution, Component,
          FIELDS(Text_Station, Text_Diamond, Text_Coin, Text_Piece, Text_Chance, TargetMapae, TargetMaterialMapae),
          ACTIONS(ClickEvolution, Close))
COMPONENT(Control_MapaeAutoGrowUp, Component,
          FIELDS(Text_Station, Icon_Mapae, Text_Name, Text_Diamond, Text_Coin, Text_Piece),
          ACTIONS(ClickAutoUpgrade, Close))
COMPONENT(MapaeFailReward, SynthesisFailReward, FIELDS(), ACTIONS())
COMPONENT(Control_MapaeEvolutionResult, Component, FIELDS(ResultMapae, Text_Result), ACTIONS(Close))

void MapaeDialog::Open() {
    // With no station chosen, the label keeps the text it had.
    if (const auto* station = Page()->ChosenStation()) WriteText(Text_Station, station->strStationName);
    ShowPart(Page()->Obj_EffectMask, false);
    Object().SetActive(true);
}
void MapaeDialog::Hide() {
    ShowPart(Page()->Obj_EffectMask, true);
    Object().SetActive(false);
}
void MapaeDialog::ShowPrice(const TabletPrice& price) {
    WriteText(Text_Diamond, PriceLook::CostText(price.Diamonds, enum_CostType::Gold));
    WriteText(Text_Coin, PriceLook::CostText(price.Coins, enum_CostType::Coin));
    WriteText(Text_Piece, PriceLook::CostText(price.Pieces, enum_CostType::Null));
}
Ref<MapaeGrowUpCon> MapaeDialog::Page() const {
    // The page is found by going up through the parents, so a dialog must lie somewhere below its
    // page. The other methods use the result without a check.
    return Object().GetComponentInParent<MapaeGrowUpCon>();
}
void MapaeDialog::ShowTablet(const Ref<ItemIcon_New>& icon, const Ref<Text>& name, int index, int level) {
    const auto* row = Tablets::RowOf(index);
    // For a tablet that the tables don't have, icon and name stay as they were.
    if (!row) return;
    Tablets::ShowInItemIcon(*icon, index, level);
    // Not each icon has this label, so the level is written only where it is found.
    if (const Ref<SceneObject> step = icon->Object().FindBelow("Step")) // the label that lists use for the level
        step->GetComponent<Text>()->SetText(Tablets::StepText(level));
    name->SetText(Tablets::NameOf(index, level));
    PaintInGrade(name, row->iMapae_Rank);
}

// --- Growing

void Confirm_MapaeGrowUp::SetInfo(const TabletPrice& price, int mapaeIdx, double successPer) {
    ShowPrice(price);
    WriteText(Text_Chance, ChanceText(successPer, {.Most = 3}));
    const MapaeRef tablet = Tablets::Held(mapaeIdx);
    // Price and chance are already written at this point; only the two pictures need a tablet that
    // the player holds.
    if (!tablet) return;
    const int upgradeLevel = tablet->iMapae_Level;
    ShowTablet(Icon_Before, Text_Before, mapaeIdx, upgradeLevel);
    // The right side previews a success, one level up: a tablet of level 4 is shown as 4 and 5.
    ShowTablet(Icon_After, Text_After, mapaeIdx, upgradeLevel + 1);
}
void Confirm_MapaeGrowUp::ClickUpgrade() {
    Page()->ClickConfirmUpgrade();
}
void Confirm_MapaeGrowUp::Close() {
    // The page is told to stop before the dialog goes, whereas ClickUpgrade leaves the dialog open
    // and lets the page decide what follows.
    Page()->StopUpgrade();
    Hide();
}

// --- Evolving

bool Confirm_MapaeEvolution::SetInfo(const TabletPrice& price, double successPer, int targetMapaeIdx,
                                     const List<int>& materialMapaeIdxList) {
    ShowPrice(price);
    WriteText(Text_Chance, ChanceText(successPer, {.Most = 3}));
    // Tells the player the reason if the alarms are there, then closes the dialog, which also
    // empties it and stops the page's work. The caller only has to heed the false.
    const auto refuse = [this](const char* key) {
        if (const Ref<SimpleAlarmManager>& alarms = UIManager::instance->SimpleAlarmManager_)
            alarms->SetAlarm(GameMain::GetAutoTranslate(key));
        Close();
        return false;
    };
    if (!MapaeGrowUpCon::IsFullyGrown(targetMapaeIdx)) return refuse("Confirm_MapaeEvolution.SetInfo.33.60");
    TargetMapae->SetRegistMapaeInfo(targetMapaeIdx, true);
    // Materials beyond the slots of the dialog are neither shown nor checked here.
    for (int i = 0; i < std::min(materialMapaeIdxList.Count(), TargetMaterialMapae.Count()); ++i) {
        // Each material must be fully grown, like the target. The first that isn't ends the loop,
        // and the slots filled before it are emptied again by Close.
        if (!MapaeGrowUpCon::IsFullyGrown(materialMapaeIdxList[i]))
            return refuse("Confirm_MapaeEvolution.SetInfo.47.64");
        TargetMaterialMapae[i]->SetRegistMapaeInfo(materialMapaeIdxList[i], true);
    }
    return true;
}
void Confirm_MapaeEvolution::ResetInfo() {
    for (const auto& amount : {Text_Diamond, Text_Coin, Text_Piece}) WriteText(amount, "");
    // Leaves the bare sign, so no chance from the last question can be read in the next one.
    WriteText(Text_Chance, "%");
    for (const auto& material : TargetMaterialMapae) material->ResetMapae();
}
void Confirm_MapaeEvolution::ClickEvolution() {
    Page()->ClickConfirmEvolution();
}
void Confirm_MapaeEvolution::Close() {
    // The material slots are emptied on closing, because SetInfo fills only as many as it gets and
    // would leave older ones standing.
    ResetInfo();
    Page()->StopUpgrade();
    SynthesisFullstackUpdate(RewardType::Mapae);
    Hide();
}

// --- Growing by itself

void Control_MapaeAutoGrowUp::SetMapaeInfo(int mapaeIdx) {
    // If the tablet is no longer held, the icon and the name stay unchanged.
    if (const MapaeRef tablet = Tablets::Held(mapaeIdx))
        ShowTablet(Icon_Mapae, Text_Name, mapaeIdx, tablet->iMapae_Level);
}
void Control_MapaeAutoGrowUp::ClickAutoUpgrade() {
    // The dialog isn't hidden here, so its Close remains the way to break off the run.
    Page()->AutoUpgradeWithDelay();
}
void Control_MapaeAutoGrowUp::Close() {
    // The run is ended before the dialog is hidden; hiding alone would let it go on without a
    // button to stop it.
    Page()->run.Abort();
    Hide();
}

// --- What has become of it

void Control_MapaeEvolutionResult::SetEvolutionResult(int resultMapaeIdx) {
    ResultMapae->SetEvolutionResult(resultMapaeIdx);
    // The name stands between two translated pieces, one before it and one after it.
    WriteText(Text_Result, GameMain::GetAutoTranslate("Control_MapaeEvolutionResult.SetEvolutionResult.24.28") +
                               Tablets::NameOf(resultMapaeIdx) +
                               GameMain::GetAutoTranslate("Control_MapaeEvolutionResult.SetEvolutionResult.24.71"));
}
void Control_MapaeEvolutionResult::Close() {
    // The result is only shown here, so there is nothing to stop and hiding is enough.
    Hide();
}
