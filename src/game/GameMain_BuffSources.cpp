#include "game/GameMain.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void GameMain::AllBuffCheck() {
    NotBuilt("GameMain::AllBuffCheck");
}

[[gnu::weak]] bool GameMain::EighstoneBuffCheck(int) {
    NotBuilt("GameMain::EighstoneBuffCheck");
    return {};
}

[[gnu::weak]] bool GameMain::EightStoneBuffCheck() {
    NotBuilt("GameMain::EightStoneBuffCheck");
    return {};
}

[[gnu::weak]] void GameMain::SetEightStoneList() {
    NotBuilt("GameMain::SetEightStoneList");
}

[[gnu::weak]] void GameMain::DelEightStoeList() {
    NotBuilt("GameMain::DelEightStoeList");
}

[[gnu::weak]] void GameMain::SetStatSave(int) {
    NotBuilt("GameMain::SetStatSave");
}

[[gnu::weak]] void GameMain::UpdateGyeongMaekAttain() {
    NotBuilt("GameMain::UpdateGyeongMaekAttain");
}

[[gnu::weak]] void GameMain::SetEachSlot() {
    NotBuilt("GameMain::SetEachSlot");
}

[[gnu::weak]] void GameMain::AddEachSlot(Item_Option, const std::shared_ptr<IE_OpenSoketAble>&) {
    NotBuilt("GameMain::AddEachSlot");
}

[[gnu::weak]] void GameMain::UseEachSlot(Item_Option) {
    NotBuilt("GameMain::UseEachSlot");
}

[[gnu::weak]] void GameMain::SetAddedSkillLv(bool) {
    NotBuilt("GameMain::SetAddedSkillLv");
}

[[gnu::weak]] bool GameMain::RelicBuffCheck() {
    NotBuilt("GameMain::RelicBuffCheck");
    return {};
}

[[gnu::weak]] std::string GameMain::GetRelicBuff() {
    NotBuilt("GameMain::GetRelicBuff");
    return {};
}

[[gnu::weak]] void GameMain::AddApplyItemBuff(int, uint32_t) {
    NotBuilt("GameMain::AddApplyItemBuff");
}

[[gnu::weak]] void GameMain::NPCBookAbilitySetting() {
    NotBuilt("GameMain::NPCBookAbilitySetting");
}

[[gnu::weak]] void GameMain::UpdateMonsterKill(int, int) {
    NotBuilt("GameMain::UpdateMonsterKill");
}

[[gnu::weak]] void GameMain::CookRecipeUpdate(int, bool) {
    NotBuilt("GameMain::CookRecipeUpdate");
}

[[gnu::weak]] void GameMain::CookRecipeFix(int, bool) {
    NotBuilt("GameMain::CookRecipeFix");
}

[[gnu::weak]] bool GameMain::PVPRankCheck(int) {
    NotBuilt("GameMain::PVPRankCheck");
    return {};
}

float GameMain::GetAdjustedAtkSpeed(int atkSpeed) {
    return static_cast<float>(std::clamp(atkSpeed, 30, 1000)) * 0.01f;
}
