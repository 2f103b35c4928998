/*
 * Shows the size of pcInforDic beside its limit and moves that limit by one. The figure is
 * rewritten when the panel is switched, when the limit moves and when PCManage reports a change.
 */
#include "ui/framework/DeveloperPanels.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "ui/framework/UIManager.h"
#include "world/field/LeastUsed.h"
#include "world/field/PCManage.h"

void DeveloperPanels::MemoryUIActive() {
    bMemoryActive = !bMemoryActive;
    ShowPart(MemoryPanel, bMemoryActive);
    Switched.Fire(bMemoryActive);
    MemoryUIUpdate();
}
void DeveloperPanels::MemoryUIUpdate() {
    if (!MemoryPanel || !bMemoryActive) return;
    PcCnt_Text->SetText(fmt::format("{} / {}", Game().pcManage->pcInforDic.Count(), Game().PcInfoLimitedCnt_Total));
}
// Registered during static initialisation, independently of any UIManager, so the instance is
// checked at each call.
static const int bodiesChange = PCManage::Changed.Add([] {
    if (UIManager::instance) UIManager::instance->MemoryUIUpdate();
});

static void LimitBodies(int total) {
    Game().PcInfoLimitedCnt_Total = std::max(total, 0);
    // Derived from the first limit, so both must change together.
    Game().PcInfoManaged_Dic = std::max(KeptBelow(total), 0);
}
void DeveloperPanels::PlusPC() {
    LimitBodies(Game().PcInfoLimitedCnt_Total + 1);
    MemoryUIUpdate();
}
void DeveloperPanels::MinusPC() {
    LimitBodies(Game().PcInfoLimitedCnt_Total - 1);
    MemoryUIUpdate();
}
