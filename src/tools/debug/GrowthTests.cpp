// Shows the results of growth and draws to developers, without using up anything.
#include "tools/debug/DeveloperTests.h"

#include "engine/ui/ShowPart.h"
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

template <typename Panel>
static Ref<Panel> GuardianPanel() {
    Ref<UICon> window = UIManager::instance->Find<UICon>(enum_UICon::UICon_Suho);
    if (!window) window = LoadWindowNow(enum_UICon::UICon_Suho);
    return window ? window->Object().GetComponentInChildren<Panel>(true) : nullptr;
}

// Shows all places for guardians as open.
static void OpenSlots() {
    GuardianPanel<Control_SuhoGrow_Select>()->SoketSetTest();
}
static void ShowTakenApart() {
    GuardianPanel<Control_SuhoGrow_Restart>()->Test_ClickRestar();
}
// The server does this for operators only.
static void GiveExp() {
    GuardianPanel<Control_SuhoGrow_GrowStar>()->Test_EXp();
}
static void ShowJoined() {
    const auto& older = Game().PlayUIManager_;
    if (!older || !older->SinSuUIContainer_) return;
    if (older->SinSuQuickUIContainer_) older->SinSuQuickUIContainer_->Close();
    ShowPart(older->SinSuUIContainer_, true);  // shown even if the player can't open it yet
    older->SinSuUIContainer_->CombineUpdate(); // opens the page for joining guardians
    older->SinSuUIContainer_->SinSuCombineCon->TestCombine();
}

static void ShowStonesJoined() {
    const auto& older = Game().PlayUIManager_;
    if (!older) return;
    older->EightStoneUIOpen();
    if (IsShown(older->EightStoneUIContainer_)) older->EightStoneUIContainer_->CombineCon->TestCombine();
}
static void ShowMade() {
    const auto& older = Game().PlayUIManager_;
    if (!older || !older->ItemMakeUIContainer_) return;
    ShowPart(older->ItemMakeUIContainer_, true); // beginners couldn't open it
    older->ItemMakeUIContainer_->Open();
    older->ItemMakeUIContainer_->TestMaking();
}
static void ShowEnhanced() {
    const auto& older = Game().PlayUIManager_;
    if (older && older->ItemUpgradeTry_) older->ItemUpgradeTry_->OpenTest();
}

// Shows a draw of eleven guardians, and measures the time until they are seen.
static void Gachatest(TestPage& page) {
    const Ref<UICon> loaded = UIManager::instance->Find<UICon>(enum_UICon::UICon_Gacha);
    const Ref<UICon> window = loaded ? loaded : LoadWindowNow(enum_UICon::UICon_Gacha);
    if (!window) return;
    page.Measure(true);
    dynamic_cast<UICon_Gacha&>(*window).Open({.enGacha_Type = GachaType::SUHO,
                                              ._SummonType = SummonType::Summon,
                                              .iReusltList = {101, 102, 103, 104, 105, 201, 202, 301, 302, 401, 501},
                                              .Feigns = FakeType::Yes,
                                              ._GachaResult = {&page, [&page] { page.Measure(false); }}});
}

static const DeveloperTests growth("GrowthTests", {{"신수 자리 열기", OpenSlots},
                                                   {"신수 경험치", GiveExp},
                                                   {"분해 결과", ShowTakenApart},
                                                   {"신수 합성 결과", ShowJoined},
                                                   {"팔괘석 합성 결과", ShowStonesJoined},
                                                   {"제작 시험", ShowMade},
                                                   {"강화 시험", ShowEnhanced},
                                                   {"뽑기", Gachatest}});
