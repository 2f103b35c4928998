#include "world/Pet.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void Pet::Move(const Int3&, float) {
    NotBuilt("Pet::Move");
}

[[gnu::weak]] void Pet::Set_Attantion(const Ref<SceneObject>&) {
    NotBuilt("Pet::Set_Attantion");
}

[[gnu::weak]] Ref<Clickable> Pet::GetTarget() {
    NotBuilt("Pet::GetTarget");
    return {};
}

[[gnu::weak]] void Pet::Process_Copy() {
    NotBuilt("Pet::Process_Copy");
}

[[gnu::weak]] bool Pet::NeedMove() {
    NotBuilt("Pet::NeedMove");
    return {};
}

[[gnu::weak]] bool Pet::NeedMove(Vector3&) {
    NotBuilt("Pet::NeedMove");
    return {};
}

[[gnu::weak]] bool Pet::CanMove_Attention(Vector3&) {
    NotBuilt("Pet::CanMove_Attention");
    return {};
}

[[gnu::weak]] float Pet::GetFinDist() {
    NotBuilt("Pet::GetFinDist");
    return {};
}

[[gnu::weak]] void Pet::ForceMove(const Vector3&) {
    NotBuilt("Pet::ForceMove");
}

[[gnu::weak]] void Pet::ComputeCurrentHeight() {
    NotBuilt("Pet::ComputeCurrentHeight");
}

[[gnu::weak]] Vector3 Pet::ComputePosition(const Vector3&) {
    NotBuilt("Pet::ComputePosition");
    return {};
}

[[gnu::weak]] Vector3 Pet::CelltoWorld(const Int3&) {
    NotBuilt("Pet::CelltoWorld");
    return {};
}

[[gnu::weak]] Int3 Pet::WorldToCell(const Vector3&) {
    NotBuilt("Pet::WorldToCell");
    return {};
}

[[gnu::weak]] Vector3 Pet::CelltoWorld_Center() {
    NotBuilt("Pet::CelltoWorld_Center");
    return {};
}

[[gnu::weak]] Int3 Pet::CurObjTilexy() {
    NotBuilt("Pet::CurObjTilexy");
    return {};
}

[[gnu::weak]] void Pet::Step() {
    NotBuilt("Pet::Step");
}
