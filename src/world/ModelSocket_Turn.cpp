#include "world/ModelSocket.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void ModelSocket::SetDirection(uint32_t) {
    NotBuilt("ModelSocket::SetDirection");
}

[[gnu::weak]] void ModelSocket::MoveDirection(int, float) {
    NotBuilt("ModelSocket::MoveDirection");
}

[[gnu::weak]] void ModelSocket::MoveDirection(const Vector3&, float) {
    NotBuilt("ModelSocket::MoveDirection");
}

[[gnu::weak]] void ModelSocket::MoveNonTimeDirection(const Vector3&, float&) {
    NotBuilt("ModelSocket::MoveNonTimeDirection");
}

[[gnu::weak]] void ModelSocket::MoveOldAtDirection(float) {
    NotBuilt("ModelSocket::MoveOldAtDirection");
}

[[gnu::weak]] Routine ModelSocket::RotateCoroutine(float, float, RotateCoroutineType) {
    NotBuilt("ModelSocket::RotateCoroutine");
    co_return;
}

[[gnu::weak]] void ModelSocket::LookAt(const Vector3&) {
    NotBuilt("ModelSocket::LookAt");
}
