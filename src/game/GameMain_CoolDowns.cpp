/*
 * Supplies weak bodies for GameMain's cooldown, range and job queries. Each one passes its own
 * name to NotBuilt, and those with a result then return a value-initialised one: false, 0 or an
 * empty string. Because of gnu::weak, an ordinary definition with the same signature wins at link
 * time instead of clashing, so signatures here must stay equal to those in the class.
 */
#include "game/GameMain.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] bool GameMain::SkillCoolCheck(int) {
    NotBuilt("GameMain::SkillCoolCheck");
    return {};
}

// The float is not written here, so a caller has to initialise it before reading it.
[[gnu::weak]] bool GameMain::SkillCoolCheck(int, float&) {
    NotBuilt("GameMain::SkillCoolCheck");
    return {};
}

[[gnu::weak]] bool GameMain::ItemCoolCheck(int) {
    NotBuilt("GameMain::ItemCoolCheck");
    return {};
}

[[gnu::weak]] bool GameMain::ItemCoolCheck(int, float&, float&) {
    NotBuilt("GameMain::ItemCoolCheck");
    return {};
}

[[gnu::weak]] void GameMain::ItemCoolRegist(int) {
    NotBuilt("GameMain::ItemCoolRegist");
}

[[gnu::weak]] int GameMain::ItemBuffCheck(int) {
    NotBuilt("GameMain::ItemBuffCheck");
    return {};
}

[[gnu::weak]] bool GameMain::ItemAutoUse_VillageCheck(int) {
    NotBuilt("GameMain::ItemAutoUse_VillageCheck");
    return {};
}

[[gnu::weak]] int GameMain::GetToBeUsedAtkSkillRange() {
    NotBuilt("GameMain::GetToBeUsedAtkSkillRange");
    return {};
}

[[gnu::weak]] int GameMain::GetEquipWeaponRange() {
    NotBuilt("GameMain::GetEquipWeaponRange");
    return {};
}

[[gnu::weak]] bool GameMain::CheckJobBit(int) {
    NotBuilt("GameMain::CheckJobBit");
    return {};
}

// CheckItemJob_New asks through this overload: while this body is linked, it refuses each item it
// finds and shows its class message.
[[gnu::weak]] bool GameMain::CheckJobBit_New(int) {
    NotBuilt("GameMain::CheckJobBit_New");
    return {};
}

[[gnu::weak]] bool GameMain::CheckJobBit_New(int, ::PCJob) {
    NotBuilt("GameMain::CheckJobBit_New");
    return {};
}

[[gnu::weak]] std::string GameMain::GetJobName_Bit(int) {
    NotBuilt("GameMain::GetJobName_Bit");
    return {};
}

[[gnu::weak]] std::string GameMain::GetJobString(int) {
    NotBuilt("GameMain::GetJobString");
    return {};
}

[[gnu::weak]] std::string GameMain::GetJobIcon(::PCJob) {
    NotBuilt("GameMain::GetJobIcon");
    return {};
}

[[gnu::weak]] std::string GameMain::GetJobIcon_2914k(::PCJob) {
    NotBuilt("GameMain::GetJobIcon_2914k");
    return {};
}

[[gnu::weak]] void GameMain::SetJobDropdown(const Ref<Dropdown>&) {
    NotBuilt("GameMain::SetJobDropdown");
}
