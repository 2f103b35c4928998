#include "handlers/dungeons/Shared.h"

#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/npc/NpcTalkUIContainer.h"

uint32_t EndOf(uint32_t seconds) {
    return seconds == 0 ? 0 : Game().GetTImestampNowRealTime() + seconds;
}

Ref<BSUI_DugeonInfo> PanelInDungeon() {
    const Ref<BaseScreenUI> screen = MainScreen();
    return screen ? screen->BSUI_DugeonInfo_ : nullptr;
}

void Talk(const List<int>& lines, Callback<void()> then) {
    if (lines.Empty()) return then(); // there is no talk that could call it
    UIManager::instance->NpcTalkUIContainer_->NpcTalkStart_Many(lines, std::move(then));
}
