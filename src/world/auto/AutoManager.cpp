#include "world/auto/AutoManager.h"

#include "engine/NotBuilt.h"

COMPONENT(AutoManager, Component, FIELDS(), ACTIONS())

[[gnu::weak]] void AutoManager::AutoStart() {
    NotBuilt("AutoManager::AutoStart");
}

[[gnu::weak]] Routine AutoManager::_AutoStart() {
    NotBuilt("AutoManager::_AutoStart");
    co_return;
}

[[gnu::weak]] void AutoManager::SetAutoPlay() {
    NotBuilt("AutoManager::SetAutoPlay");
}

[[gnu::weak]] void AutoManager::SetMainHpItemUnique() {
    NotBuilt("AutoManager::SetMainHpItemUnique");
}

[[gnu::weak]] void AutoManager::SetMainMpItemUnique() {
    NotBuilt("AutoManager::SetMainMpItemUnique");
}

[[gnu::weak]] void AutoManager::QuickSlotAuto() {
    NotBuilt("AutoManager::QuickSlotAuto");
}

[[gnu::weak]] int AutoManager::SkillCheck() {
    NotBuilt("AutoManager::SkillCheck");
    return {};
}

[[gnu::weak]] bool AutoManager::AutoSkillAbleCheck() {
    NotBuilt("AutoManager::AutoSkillAbleCheck");
    return {};
}

[[gnu::weak]] void AutoManager::SuhoAutoRelease() {
    NotBuilt("AutoManager::SuhoAutoRelease");
}

[[gnu::weak]] void AutoManager::TransformAutoRelease() {
    NotBuilt("AutoManager::TransformAutoRelease");
}
