#include "game/GameMain.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] uint32_t GameMain::GetOut_InBits(uint32_t, uint32_t, int) {
    NotBuilt("GameMain::GetOut_InBits");
    return {};
}

[[gnu::weak]] uint32_t GameMain::SetSettingVar_InBits(uint32_t, uint32_t, int, int) {
    NotBuilt("GameMain::SetSettingVar_InBits");
    return {};
}

[[gnu::weak]] uint32_t GameMain::BitSplitter_Right(uint32_t, int, int) {
    NotBuilt("GameMain::BitSplitter_Right");
    return {};
}

[[gnu::weak]] uint32_t GameMain::Pushbit(uint32_t, int, int) {
    NotBuilt("GameMain::Pushbit");
    return {};
}

[[gnu::weak]] uint32_t GameMain::Pushbit(uint32_t, int, uint32_t) {
    NotBuilt("GameMain::Pushbit");
    return {};
}

[[gnu::weak]] void GameMain::SetSetting(std::span<const uint32_t>) {
    NotBuilt("GameMain::SetSetting");
}

[[gnu::weak]] void GameMain::SetTexture_Quality() {
    NotBuilt("GameMain::SetTexture_Quality");
}

[[gnu::weak]] void GameMain::HiddenSetting(uint32_t) {
    NotBuilt("GameMain::HiddenSetting");
}

[[gnu::weak]] bool GameMain::Define_Check_Bool(const std::string&) {
    NotBuilt("GameMain::Define_Check_Bool");
    return {};
}

[[gnu::weak]] int GameMain::Define_Check_Int(const std::string&) {
    NotBuilt("GameMain::Define_Check_Int");
    return {};
}

[[gnu::weak]] bool GameMain::SynthesisDefine_Check(RewardType) {
    NotBuilt("GameMain::SynthesisDefine_Check");
    return {};
}

[[gnu::weak]] void GameMain::SetPlayerPrefs(const std::string&, int) {
    NotBuilt("GameMain::SetPlayerPrefs");
}

[[gnu::weak]] bool GameMain::GetPlayerPrefs(const std::string&) {
    NotBuilt("GameMain::GetPlayerPrefs");
    return {};
}

[[gnu::weak]] uint32_t GameMain::GetPlayerPrefabsFirshCheckBit(PlayerPrefabsFirstCheckBit) {
    NotBuilt("GameMain::GetPlayerPrefabsFirshCheckBit");
    return {};
}

[[gnu::weak]] uint32_t GameMain::GetPlayerPrefabsFirshCheckBit(PlayerPrefabsFirstCheckBit, int) {
    NotBuilt("GameMain::GetPlayerPrefabsFirshCheckBit");
    return {};
}

[[gnu::weak]] void GameMain::SetPlayerPrefabsFirshCheckBit(PlayerPrefabsFirstCheckBit, uint32_t) {
    NotBuilt("GameMain::SetPlayerPrefabsFirshCheckBit");
}

[[gnu::weak]] void GameMain::Test_SetPlayerPrefabsFirshCheckBit() {
    NotBuilt("GameMain::Test_SetPlayerPrefabsFirshCheckBit");
}

[[gnu::weak]] void GameMain::TestGetPlayerPrefabsFirshCheckBit() {
    NotBuilt("GameMain::TestGetPlayerPrefabsFirshCheckBit");
}

[[gnu::weak]] int GameMain::MAX_REINFORCEMENT() const {
    NotBuilt("GameMain::MAX_REINFORCEMENT");
    return {};
}
