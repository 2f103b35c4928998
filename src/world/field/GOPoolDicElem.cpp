#include "world/field/GOPoolManager.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] GOPoolDicElem::GOPoolDicElem(GOPoolManager& owner, std::string objName, const Ref<SceneObject>& prefab,
                                           bool isImportal, int)
    : _owner(owner), _objName(std::move(objName)), Prefab(prefab), isImmortal(isImportal) {
    NotBuilt("GOPoolDicElem::GOPoolDicElem");
}

[[gnu::weak]] Ref<SceneObject> GOPoolDicElem::OutPool(const Vector3&, const Quaternion&, const Ref<SceneObject>&) {
    NotBuilt("GOPoolDicElem::OutPool");
    return {};
}

[[gnu::weak]] void GOPoolDicElem::Pool(const Ref<SceneObject>&) {
    NotBuilt("GOPoolDicElem::Pool");
}

[[gnu::weak]] void GOPoolDicElem::Refresh() {
    NotBuilt("GOPoolDicElem::Refresh");
}

[[gnu::weak]] Ref<SceneObject> GOPoolDicElem::PoolParent() {
    NotBuilt("GOPoolDicElem::PoolParent");
    return {};
}

[[gnu::weak]] Ref<SceneObject> GOPoolDicElem::GetPrefab() {
    NotBuilt("GOPoolDicElem::GetPrefab");
    return {};
}
