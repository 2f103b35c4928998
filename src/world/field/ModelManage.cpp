#include "world/field/ModelManage.h"

#include "engine/NotBuilt.h"
#include "world/Model.h"

[[gnu::weak]] Ref<Model> ModelManage::GetModel(const Ref<SceneObject>&, MODEL_TYPE, const std::string&) {
    NotBuilt("ModelManage::GetModel");
    return {};
}

[[gnu::weak]] void ModelManage::PoolingModel(MODEL_TYPE, const Ref<Model>&) {
    NotBuilt("ModelManage::PoolingModel");
}
