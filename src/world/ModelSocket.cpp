#include "world/ModelSocket.h"

#include "engine/NotBuilt.h"
#include "world/Model.h"

COMPONENT(ModelSocket, Component, FIELDS(_Model), ACTIONS())

[[gnu::weak]] void ModelSocket::SetModel(MODEL_TYPE, const std::string&, bool) {
    NotBuilt("ModelSocket::SetModel");
}

[[gnu::weak]] void ModelSocket::RemoveModel() {
    NotBuilt("ModelSocket::RemoveModel");
}

[[gnu::weak]] void ModelSocket::DeleteModel() {
    NotBuilt("ModelSocket::DeleteModel");
}

[[gnu::weak]] void ModelSocket::SetToolModel(const Ref<Model>&) {
    NotBuilt("ModelSocket::SetToolModel");
}

[[gnu::weak]] void ModelSocket::CopyModel(const Ref<ModelSocket>&) {
    NotBuilt("ModelSocket::CopyModel");
}

[[gnu::weak]] void ModelSocket::CopyToolModel(const Ref<ModelSocket>&) {
    NotBuilt("ModelSocket::CopyToolModel");
}

[[gnu::weak]] Vector3 ModelSocket::GetModelPosition() {
    NotBuilt("ModelSocket::GetModelPosition");
    return {};
}

[[gnu::weak]] Vector3 ModelSocket::GetModelAngle() {
    NotBuilt("ModelSocket::GetModelAngle");
    return {};
}
