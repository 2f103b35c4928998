#include "handlers/dungeons/Shared.h"

#include "game/state/OwnState.h"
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

namespace {
struct TalkInDungeon {
    List<int> Lines; // of the last one; empty when its map was left
};
} // namespace
void Talk(const List<int>& lines, Callback<void()> then) {
    if (lines.Empty()) return then(); // there is no talk that could call it
    OwnState<TalkInDungeon>().Lines = lines;
    UIManager::instance->NpcTalkUIContainer_->NpcTalkStart_Many(lines, std::move(then));
}
void EndTalkInDungeon() {
    const List<int> lines = std::exchange(OwnState<TalkInDungeon>().Lines, {});
    if (!lines.Empty()) UIManager::instance->NpcTalkUIContainer_->Drop(lines);
}
