/*
 * Gives the quest methods of GameMain weak fallback bodies, which change no quest state of their
 * own and only call NotBuilt.
 */
#include "game/GameMain.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void GameMain::SetMyQuestInfo(const SP_MyQuestInfo&) {
    NotBuilt("GameMain::SetMyQuestInfo");
}

// The span only views the caller's words; a body that needs them after the call must copy them.
[[gnu::weak]] void GameMain::QuestInit(uint8_t, std::span<const uint32_t>) {
    NotBuilt("GameMain::QuestInit");
}

[[gnu::weak]] void GameMain::SetAutoQuest() {
    NotBuilt("GameMain::SetAutoQuest");
}

[[gnu::weak]] void GameMain::SetTutorial() {
    NotBuilt("GameMain::SetTutorial");
}

[[gnu::weak]] bool GameMain::CheckAutoQuest(int, bool) {
    NotBuilt("GameMain::CheckAutoQuest");
    return {};
}
