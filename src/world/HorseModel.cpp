#include "world/HorseModel.h"

#include "engine/NotBuilt.h"

COMPONENT(HorseModel, Component, FIELDS(_NeckTr), ACTIONS())

[[gnu::weak]] void HorseModel::Initialize() {
    NotBuilt("HorseModel::Initialize");
}

[[gnu::weak]] void HorseModel::SetAngle(float) {
    NotBuilt("HorseModel::SetAngle");
}

[[gnu::weak]] void HorseModel::ResetAngle(float) {
    NotBuilt("HorseModel::ResetAngle");
}

[[gnu::weak]] Routine HorseModel::AngleCoroutine(float, float, float) {
    NotBuilt("HorseModel::AngleCoroutine");
    co_return;
}

[[gnu::weak]] void HorseModel::LateStep() {
    NotBuilt("HorseModel::LateStep");
}
