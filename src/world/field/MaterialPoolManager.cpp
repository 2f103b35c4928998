#include "world/field/MaterialPoolManager.h"

#include "engine/NotBuilt.h"

COMPONENT(MaterialPoolManager, Component, FIELDS(), ACTIONS())

[[gnu::weak]] std::shared_ptr<Material> MaterialPoolManager::OutPool(const std::shared_ptr<Material>&) {
    NotBuilt("MaterialPoolManager::OutPool");
    return {};
}

[[gnu::weak]] void MaterialPoolManager::Pool(const std::shared_ptr<Material>&) {
    NotBuilt("MaterialPoolManager::Pool");
}

[[gnu::weak]] void MaterialPoolManager::Refresh() {
    NotBuilt("MaterialPoolManager::Refresh");
}

[[gnu::weak]] void MaterialPoolManager::Enabled() {
    NotBuilt("MaterialPoolManager::Enabled");
}
