/*
 * Passes a level-up on to the network process after a delay, and gives the party, friend, Munpa
 * and related methods weak fallback bodies that report to NotBuilt and return empty values.
 */
#include "game/GameMain.h"

#include "engine/NotBuilt.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Structures.h"

void GameMain::LevelUp(int Level, float Delay) {
    // Level is captured by value because the call has returned by the time the action runs. Game()
    // and its networkProcess are looked up only then, so both must still exist after the delay.
    After("LevelUp", Delay, [Level] { Game().networkProcess->LevelUp_New(Level); });
}

[[gnu::weak]] void GameMain::StiffnessProcess(const SP_STIFFNESS&) {
    NotBuilt("GameMain::StiffnessProcess");
}

[[gnu::weak]] bool GameMain::CheckPartyFieldUnique(uint32_t) {
    NotBuilt("GameMain::CheckPartyFieldUnique");
    return {};
}

[[gnu::weak]] uint32_t GameMain::GetPartyCharUnique(uint32_t) {
    NotBuilt("GameMain::GetPartyCharUnique");
    return {};
}

[[gnu::weak]] bool GameMain::CheckFriendName(const std::string&) {
    NotBuilt("GameMain::CheckFriendName");
    return {};
}

[[gnu::weak]] bool GameMain::CheckMunpaName(const std::string&) {
    NotBuilt("GameMain::CheckMunpaName");
    return {};
}

[[gnu::weak]] std::string GameMain::GetUserInfo() {
    NotBuilt("GameMain::GetUserInfo");
    return {};
}

[[gnu::weak]] void GameMain::SetMunpaIcon(const stMunpaSymbolInfo&, const Ref<Image>&, const Ref<Image>&) {
    NotBuilt("GameMain::SetMunpaIcon");
}

// The parameters are values and not references, so the coroutine keeps its own copies while it is
// suspended.
[[gnu::weak]] Routine GameMain::DownloadImage(stMunpaSymbolInfo, Ref<Image>, Ref<Image>) {
    NotBuilt("GameMain::DownloadImage");
    co_return;
}

[[gnu::weak]] void GameMain::Awakening() {
    NotBuilt("GameMain::Awakening");
}
