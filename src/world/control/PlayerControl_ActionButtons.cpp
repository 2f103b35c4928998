#include "world/control/PlayerControl.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void PlayerControl::AttackToggle_New(bool) {
    NotBuilt("PlayerControl::AttackToggle_New");
}

[[gnu::weak]] void PlayerControl::ItemPickUpToggle(bool) {
    NotBuilt("PlayerControl::ItemPickUpToggle");
}

[[gnu::weak]] void PlayerControl::SetActButton(bool) {
    NotBuilt("PlayerControl::SetActButton");
}

[[gnu::weak]] bool PlayerControl::IsAttackButtonPressed() {
    NotBuilt("PlayerControl::IsAttackButtonPressed");
    return {};
}

[[gnu::weak]] bool PlayerControl::IsPickUpButtonPressed() {
    NotBuilt("PlayerControl::IsPickUpButtonPressed");
    return {};
}

[[gnu::weak]] bool PlayerControl::ItemPickUp_Check(const Ref<Clickable>&) {
    NotBuilt("PlayerControl::ItemPickUp_Check");
    return {};
}

[[gnu::weak]] void PlayerControl::SetNormalAttack() {
    NotBuilt("PlayerControl::SetNormalAttack");
}

[[gnu::weak]] void PlayerControl::SetDestTile(const Int3&, bool) {
    NotBuilt("PlayerControl::SetDestTile");
}
