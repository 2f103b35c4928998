// Developers see the results of growth and draws here, without using up anything. What these tests give, only this
// client knows, but for the guardian's experience.
#include "tools/debug/DeveloperTests.h"

#include "engine/template/Templates.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "ui/draws/ShownDraw.h"
#include "ui/draws/UICon_Gacha.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/awakening/AwakeningIcons.h"
#include "ui/growth/awakening/Control_Awakening_Awake.h"
#include "ui/growth/awakening/Control_Awakening_Awake_IconCtrl.h"
#include "ui/growth/awakening/UICon_Awakening.h"
#include "ui/growth/guardians/Control_SuhoGrow_GrowStar.h"
#include "ui/growth/guardians/Control_SuhoGrow_Restart.h"
#include "ui/growth/guardians/Control_SuhoGrow_Select.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/guardians/SinSuUIContainer.h"
#include "ui/older/items/ItemUpgradeTry.h"
#include "ui/older/make/ItemMakeUIContainer.h"
#include "ui/older/relics/RelicOblationCon.h"
#include "ui/older/relics/RelicRegistCon.h"
#include "ui/older/relics/RelicRestoreEffectCon.h"
#include "ui/older/relics/RelicUIContainer.h"
#include "ui/older/stones/EightStoneCombineCon.h"
#include "ui/older/stones/EightStoneUIContainer.h"
#include "ui/stones/EmblemIcon.h"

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

// The player has the first guardians of the table, once each, and no others.
static void TestSuhoData() {
    constexpr int Count = 5;
    auto& held = Game().dicSinSu_HoldData;
    held.Clear();
    for (const int index : TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo.Keys()) {
        if (held.Count() == Count) break;
        const auto guardian = std::make_shared<SinSuData>();
        guardian->iSinSu_Index = index;
        guardian->iSinSu_Cnt = 1;
        held.Add(index, guardian);
    }
}

// Paints the marks of an item's four slots, which stand beside the page.
static void PaintSlots(TestPage& page) {
    Ref<EmblemSlotIcon> marks = page.Object().GetComponentInChildren<EmblemSlotIcon>(true);
    if (!marks) {
        marks = Templates::Make<EmblemSlotIcon>("EmblemSlotIcon", &page.Object());
        RectTransform& place = *marks->Object().Rectangle();
        place.SetAnchor({1, 1});
        place.SetAnchoredPosition({50, -50});
        place.SetMeasuredSize({56, 56});
    }
    marks->Test();
}

// --- The older window of relics. The first two work only once

static Ref<RelicUIContainer> OlderRelics() {
    const auto& older = Game().PlayUIManager_;
    return older ? older->RelicUIContainer_ : nullptr;
}
static void GiveTributes() {
    if (const auto relics = OlderRelics()) relics->OblationCon->TestInit();
}
static void ListAllRelics() { // the missing ones as not yet restored
    if (const auto relics = OlderRelics()) relics->RegistCon->TestInit();
}
static void RestorePart() { // the part that the window shows
    if (const auto relics = OlderRelics()) relics->RegistCon->EffectCon->TestRelicRestore();
}

// Shows both effects of a success on the first node of the weapon.
static void ShowAwakened() {
    Launch<UICon_Awakening>(enum_UICon::UICon_Awakening, [](UICon_Awakening& window) {
        Control_Awakening_Awake& page = *window.control_Awakening_Awake;
        const Ref<SceneObject> node = &page._control_Awakening_Awake_IconCtrl->List_GyeongMaekSubIcons[0]->Object();
        page.Active_Whepone_Sucess1(node, true);
        page.Active_Whepone_Sucess2(node, true);
    });
}

static void GachEnd(TestPage& page) {
    page.Measure(false);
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
                                              ._GachaResult = {&page, [&page] { GachEnd(page); }}});
}

static const DeveloperTests growth("GrowthTests", {{"신수 자리 열기", OpenSlots},
                                                   {"신수 경험치", GiveExp},
                                                   {"분해 결과", ShowTakenApart},
                                                   {"신수 합성 결과", ShowJoined},
                                                   {"팔괘석 합성 결과", ShowStonesJoined},
                                                   {"제작 시험", ShowMade},
                                                   {"강화 시험", ShowEnhanced},
                                                   {"뽑기", Gachatest},
                                                   {"신수 다섯", TestSuhoData},
                                                   {"문양 자리 색", PaintSlots},
                                                   {"공물 3개씩", GiveTributes},
                                                   {"복원 전 유물 기록", ListAllRelics},
                                                   {"유물 복원 시험", RestorePart},
                                                   {"각성 성공 효과", ShowAwakened}});
