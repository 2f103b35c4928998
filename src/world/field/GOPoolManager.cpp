#include "world/field/GOPoolManager.h"

#include "engine/NotBuilt.h"

COMPONENT(GOPoolManager, Component, FIELDS(goPoolParent, defaultTemplates), ACTIONS())

[[gnu::weak]] Ref<SceneObject> GOPoolManager::OutPool(const std::string&, const Vector3&, const Vector3&, bool,
                                                      const Ref<SceneObject>&) {
    NotBuilt("GOPoolManager::OutPool");
    return {};
}

[[gnu::weak]] Ref<SceneObject> GOPoolManager::OutPool(const std::string&, const Ref<SceneObject>&, bool) {
    NotBuilt("GOPoolManager::OutPool");
    return {};
}

[[gnu::weak]] void GOPoolManager::Pool(const Ref<SceneObject>&) {
    NotBuilt("GOPoolManager::Pool");
}

[[gnu::weak]] void GOPoolManager::Init() {
    NotBuilt("GOPoolManager::Init");
}

[[gnu::weak]] bool GOPoolManager::CheckLive() {
    NotBuilt("GOPoolManager::CheckLive");
    return {};
}

[[gnu::weak]] bool GOPoolManager::HasData(const std::string&) {
    NotBuilt("GOPoolManager::HasData");
    return {};
}

[[gnu::weak]] Ref<SceneObject> GOPoolManager::GetPrefab(const std::string&) {
    NotBuilt("GOPoolManager::GetPrefab");
    return {};
}

[[gnu::weak]] void GOPoolManager::Refresh() {
    NotBuilt("GOPoolManager::Refresh");
}

[[gnu::weak]] void GOPoolManager::SubPooledCount(int) {
    NotBuilt("GOPoolManager::SubPooledCount");
}

[[gnu::weak]] void GOPoolManager::Enabled() {
    NotBuilt("GOPoolManager::Enabled");
}
