#include "world/PC.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void PC::ShowSinsuAppear() {
    NotBuilt("PC::ShowSinsuAppear");
}

[[gnu::weak]] void PC::SetSummonSinSu_New(int, int, int, SinsuType) {
    NotBuilt("PC::SetSummonSinSu_New");
}

[[gnu::weak]] void PC::SetSummonSinSu_New_Two(int, int, int, SinsuType) {
    NotBuilt("PC::SetSummonSinSu_New_Two");
}

[[gnu::weak]] void PC::ClearSetSummonSinSu() {
    NotBuilt("PC::ClearSetSummonSinSu");
}

[[gnu::weak]] void PC::PetRemove() {
    NotBuilt("PC::PetRemove");
}

[[gnu::weak]] void PC::PetMoveMyAround(bool) {
    NotBuilt("PC::PetMoveMyAround");
}

[[gnu::weak]] void PC::OnMove(const Int3&, float) {
    NotBuilt("PC::OnMove");
}

[[gnu::weak]] void PC::OnStandby() {
    NotBuilt("PC::OnStandby");
}

[[gnu::weak]] void PC::HandleAniLayers() {
    NotBuilt("PC::HandleAniLayers");
}

[[gnu::weak]] void PC::MoveEffectCheck() {
    NotBuilt("PC::MoveEffectCheck");
}

[[gnu::weak]] void PC::MoveEffectPool() {
    NotBuilt("PC::MoveEffectPool");
}

[[gnu::weak]] void PC::ActivateLayer_Invoke() {
    NotBuilt("PC::ActivateLayer_Invoke");
}
