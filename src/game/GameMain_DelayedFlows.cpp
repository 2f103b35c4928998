#include "game/GameMain.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void GameMain::InvokeAllMissionReward_ConfirmRecive() {
    NotBuilt("GameMain::InvokeAllMissionReward_ConfirmRecive");
}

[[gnu::weak]] void GameMain::AllMissionReward_ConfirmRecive() {
    NotBuilt("GameMain::AllMissionReward_ConfirmRecive");
}

[[gnu::weak]] void GameMain::InvokeNextMissionReward() {
    NotBuilt("GameMain::InvokeNextMissionReward");
}

[[gnu::weak]] void GameMain::NextMissionReward() {
    NotBuilt("GameMain::NextMissionReward");
}

[[gnu::weak]] void GameMain::InvokeDeleyQuestComplete() {
    NotBuilt("GameMain::InvokeDeleyQuestComplete");
}

[[gnu::weak]] void GameMain::DeleyQuestComplete() {
    NotBuilt("GameMain::DeleyQuestComplete");
}

[[gnu::weak]] void GameMain::MainQuestComplete(float) {
    NotBuilt("GameMain::MainQuestComplete");
}

[[gnu::weak]] void GameMain::DeleyQuestComplete_New() {
    NotBuilt("GameMain::DeleyQuestComplete_New");
}

[[gnu::weak]] void GameMain::DeleySpecialQuestComplete_New(int) {
    NotBuilt("GameMain::DeleySpecialQuestComplete_New");
}

[[gnu::weak]] void GameMain::_DeleySpecialQuestComplete_New(int, float) {
    NotBuilt("GameMain::_DeleySpecialQuestComplete_New");
}

[[gnu::weak]] Routine GameMain::Co_DeleySpecialQuestComplete_New(int, float) {
    NotBuilt("GameMain::Co_DeleySpecialQuestComplete_New");
    co_return;
}

[[gnu::weak]] void GameMain::InvokeOpenOfflineSuccesMessage() {
    NotBuilt("GameMain::InvokeOpenOfflineSuccesMessage");
}

[[gnu::weak]] void GameMain::OpenOfflineSuccesMessage() {
    NotBuilt("GameMain::OpenOfflineSuccesMessage");
}
