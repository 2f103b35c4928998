/*
 * Chooses the pool by the kind of model, takes a copy out below the given parent and hands out its
 * Model part; giving back goes the same way. Unknown kinds yield null and are ignored on return.
 */
#include "world/field/ModelManage.h"

#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "world/Model.h"
#include "world/field/GOPoolManager.h"

// The pool of a kind of model; none for kinds that aren't known.
static Ref<GOPoolManager> PoolOf(MODEL_TYPE Type) {
    switch (Type) {
    case MODEL_TYPE::HORSE:
    case MODEL_TYPE::FLAG: return Game().HorseModelPoolManager;
    case MODEL_TYPE::ITEM: return Game().ItemModelPoolManager;
    case MODEL_TYPE::PC:
    case MODEL_TYPE::NPC:
    case MODEL_TYPE::PET: return Game().ModelPoolManager;
    default: return nullptr;
    }
}

Ref<Model> ModelManage::GetModel(const Ref<SceneObject>& ParentTr, MODEL_TYPE Type, const std::string& ModelName) {
    const Ref<GOPoolManager> pool = PoolOf(Type);
    const Ref<SceneObject> object = pool ? pool->OutPool(ModelName, ParentTr) : nullptr;
    return object ? object->GetComponent<Model>() : nullptr;
}

// Type must be the one given to GetModel. A pool that doesn't know the model's name destroys it
// instead of keeping it.
void ModelManage::PoolingModel(MODEL_TYPE Type, const Ref<Model>& model) {
    const Ref<GOPoolManager> pool = model ? PoolOf(Type) : nullptr;
    if (pool) pool->Pool(&model->Object());
}
