#include "tools/debug/GrowthTests.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "ui/draws/ShownDraw.h"
#include "ui/draws/UICon_Gacha.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/guardians/Control_SuhoGrow_GrowStar.h"
#include "ui/growth/guardians/Control_SuhoGrow_Restart.h"
#include "ui/growth/guardians/Control_SuhoGrow_Select.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/guardians/SinSuUIContainer.h"
#include "ui/older/items/ItemUpgradeTry.h"
#include "ui/older/make/ItemMakeUIContainer.h"
#include "ui/older/stones/EightStoneCombineCon.h"
#include "ui/older/stones/EightStoneUIContainer.h"

COMPONENT(GrowthTests, Component, FIELDS(Text_Time),
          ACTIONS(OpenSlots, ShowTakenApart, ShowJoined, ShowStonesJoined, ShowMade, ShowEnhanced, GiveExp, Gachatest))

template <typename Panel>
static Ref<Panel> GuardianPanel() {
    Ref<UICon> window = UIManager::instance->Find<UICon>(enum_UICon::UICon_Suho);
    if (!window) window = LoadWindowNow(enum_UICon::UICon_Suho);
    return window ? window->Object().GetComponentInChildren<Panel>(true) : nullptr;
}

void GrowthTests::OpenSlots() {
    GuardianPanel<Control_SuhoGrow_Select>()->SoketSetTest();
}
void GrowthTests::ShowTakenApart() {
    GuardianPanel<Control_SuhoGrow_Restart>()->Test_ClickRestar();
}
void GrowthTests::GiveExp() {
    GuardianPanel<Control_SuhoGrow_GrowStar>()->Test_EXp();
}
void GrowthTests::ShowJoined() {
    const auto& older = Game().PlayUIManager_;
    if (!older || !older->SinSuUIContainer_) return;
    if (older->SinSuQuickUIContainer_) older->SinSuQuickUIContainer_->Close();
    ShowPart(older->SinSuUIContainer_, true);  // shown even if the player can't open it yet
    older->SinSuUIContainer_->CombineUpdate(); // opens the page for joining guardians
    older->SinSuUIContainer_->SinSuCombineCon->TestCombine();
}

void GrowthTests::ShowStonesJoined() {
    const auto& older = Game().PlayUIManager_;
    if (!older) return;
    older->EightStoneUIOpen();
    if (IsShown(older->EightStoneUIContainer_)) older->EightStoneUIContainer_->CombineCon->TestCombine();
}
void GrowthTests::ShowMade() {
    const auto& older = Game().PlayUIManager_;
    if (!older || !older->ItemMakeUIContainer_) return;
    ShowPart(older->ItemMakeUIContainer_, true); // beginners couldn't open it
    older->ItemMakeUIContainer_->Open();
    older->ItemMakeUIContainer_->TestMaking();
}
void GrowthTests::ShowEnhanced() {
    const auto& older = Game().PlayUIManager_;
    if (older && older->ItemUpgradeTry_) older->ItemUpgradeTry_->OpenTest();
}

void GrowthTests::Gachatest() {
    const Ref<UICon> loaded = UIManager::instance->Find<UICon>(enum_UICon::UICon_Gacha);
    const Ref<UICon> window = loaded ? loaded : LoadWindowNow(enum_UICon::UICon_Gacha);
    if (!window) return;
    time = 0;
    isRunning = true;
    dynamic_cast<UICon_Gacha&>(*window).Open({.enGacha_Type = GachaType::SUHO,
                                              ._SummonType = SummonType::Summon,
                                              .iReusltList = {101, 102, 103, 104, 105, 201, 202, 301, 302, 401, 501},
                                              .Feigns = FakeType::Yes,
                                              ._GachaResult = {this, &GrowthTests::GachEnd}});
}
void GrowthTests::GachEnd() {
    isRunning = false;
}
void GrowthTests::Step() {
    if (isRunning) time += Clock::FrameTime();
    Text_Time->SetText(fmt::format("{:.2f}", time));
}
