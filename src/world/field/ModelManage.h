// Gets models from the pool of their kind and gives them back.
#pragma once

#include "engine/Ref.h"

class Model;
class SceneObject;
enum class MODEL_TYPE : int32_t;

class ModelManage {
public:
    // --- (ModelManage.cpp)
    Ref<Model> GetModel(const Ref<SceneObject>& ParentTr, MODEL_TYPE Type, const std::string& ModelName);
    void PoolingModel(MODEL_TYPE Type, const Ref<Model>& model);
};
