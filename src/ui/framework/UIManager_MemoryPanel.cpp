// For developers: how many character records are held, and how many may be.
#include "ui/framework/UIManager.h"

#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "tables/TextData_Define.h"
#include "tools/debug/UIManager_Debuing.h"
#include "ui/framework/ShowPart.h"
#include "world/field/PCManage.h"

// Sets both limits from one number and redraws the panel: a total of 100 gives 100 and 95. A total
// below 5 makes the second limit negative, which MinusPC corrects afterwards.
static void LimitRecords(int total) {
    constexpr int Spare = 5; // records that are given up before the limit is reached
    Game().PcInfoLimitedCnt_Total = total;
    Game().PcInfoManaged_Dic = total - Spare;
    UIManager::instance->MemoryUIUpdate();
}

// The refresh comes last because MemoryUIUpdate returns early while the panel is hidden.
void UIManager::MemoryUIActive() {
    bMemoryActive = !bMemoryActive;
    const Ref<UIManager_Debuing> switches = UIManager_Debuing::Find();
    if (switches) ShowPart(switches->Bebugging_Button, bMemoryActive);
    ShowPart(MemoryPanel, bMemoryActive);
    if (switches) switches->FogObjectSet();
    MemoryUIUpdate();
}
void UIManager::MemoryUIUpdate() {
    if (!MemoryPanel || !IsShown(MemoryPanel)) return;
    PcCnt_Text->SetText(fmt::format("{} / {}", Game().pcManage->pcAnimList.Count(), Game().PcInfoLimitedCnt_Total));
}
void UIManager::PlusPC() {
    LimitRecords(Game().PcInfoLimitedCnt_Total + 1);
}
// LimitRecords accepts negative numbers, so both limits are raised to 0 afterwards. From a total
// of 3 it sets 2 and -3, which become 2 and 0. The second refresh replaces the text drawn before
// the correction.
void UIManager::MinusPC() {
    LimitRecords(Game().PcInfoLimitedCnt_Total - 1);
    Game().PcInfoLimitedCnt_Total = std::max(Game().PcInfoLimitedCnt_Total, 0);
    Game().PcInfoManaged_Dic = std::max(Game().PcInfoManaged_Dic, 0);
    MemoryUIUpdate();
}
