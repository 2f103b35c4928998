/*
 * Gives default bodies to the drawing and test movement calls of the player control. They are weak
 * symbols, so an ordinary definition of the same method elsewhere wins at link time without a
 * clash. Most of them just pass their own name to NotBuilt, while ShowMoveTarget and ShowPath
 * silently do nothing.
 */
#include "world/control/PlayerControl.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void PlayerControl::CreateFOVDebug() {
    NotBuilt("PlayerControl::CreateFOVDebug");
}

[[gnu::weak]] void PlayerControl::ResetFOVDebugPos(const Int3&) {
    NotBuilt("PlayerControl::ResetFOVDebugPos");
}

[[gnu::weak]] void PlayerControl::UpdateFOVDebug(const Int3&) {
    NotBuilt("PlayerControl::UpdateFOVDebug");
}

[[gnu::weak]] bool PlayerControl::CheckAddtionalFOV(int, int, int, int, int, int, int, int, int) {
    NotBuilt("PlayerControl::CheckAddtionalFOV");
    return {};
}

[[gnu::weak]] void PlayerControl::DrawMapDebug(int, std::span<const _tileInfo>) {
    NotBuilt("PlayerControl::DrawMapDebug");
}

[[gnu::weak]] void PlayerControl::TestMoveUp() {
    NotBuilt("PlayerControl::TestMoveUp");
}

[[gnu::weak]] void PlayerControl::TestMoveDown() {
    NotBuilt("PlayerControl::TestMoveDown");
}

[[gnu::weak]] void PlayerControl::TestMoveStop() {
    NotBuilt("PlayerControl::TestMoveStop");
}

[[gnu::weak]] void PlayerControl::ShowMoveTarget(const Int3&) {}

[[gnu::weak]] void PlayerControl::ShowPath() {}
