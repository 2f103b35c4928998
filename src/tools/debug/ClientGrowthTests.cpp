// Tests of growth that give or show something in this client only: the server knows nothing of it.
#include "tools/debug/DeveloperTests.h"

#include "engine/template/Templates.h"
#include "engine/ui/RectTransform.h"
#include "game/GameMain.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/awakening/AwakeningIcons.h"
#include "ui/growth/awakening/Control_Awakening_Awake.h"
#include "ui/growth/awakening/Control_Awakening_Awake_IconCtrl.h"
#include "ui/growth/awakening/UICon_Awakening.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/relics/RelicOblationCon.h"
#include "ui/older/relics/RelicRegistCon.h"
#include "ui/older/relics/RelicRestoreEffectCon.h"
#include "ui/older/relics/RelicUIContainer.h"
#include "ui/stones/EmblemIcon.h"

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

// --- The older window of relics

static Ref<RelicUIContainer> OlderRelics() {
    const auto& older = Game().PlayUIManager_;
    return older ? older->RelicUIContainer_ : nullptr;
}
static void GiveTributes() {
    if (const auto relics = OlderRelics()) relics->OblationCon->TestInit();
}
static void CloseRelics() {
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

static const DeveloperTests clientGrowth("ClientGrowthTests", {{"문양 자리 색", PaintSlots},
                                                               {"공물 3개씩", GiveTributes},
                                                               {"닫힌 유물 기록", CloseRelics},
                                                               {"유물 복원 시험", RestorePart},
                                                               {"각성 성공 효과", ShowAwakened}});
