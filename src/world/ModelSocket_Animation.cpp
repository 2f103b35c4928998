#include "world/ModelSocket.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void ModelSocket::SetAnimation(const std::string&, float) {
    NotBuilt("ModelSocket::SetAnimation");
}

[[gnu::weak]] void ModelSocket::SetAnimation(const std::string&) {
    NotBuilt("ModelSocket::SetAnimation");
}

[[gnu::weak]] void ModelSocket::SetAnimationPlayed(const std::string&, float) {
    NotBuilt("ModelSocket::SetAnimationPlayed");
}

[[gnu::weak]] void ModelSocket::SetAnimationSpeed(float) {
    NotBuilt("ModelSocket::SetAnimationSpeed");
}

[[gnu::weak]] void ModelSocket::SetRun(bool) {
    NotBuilt("ModelSocket::SetRun");
}

[[gnu::weak]] void ModelSocket::SetRunType(float) {
    NotBuilt("ModelSocket::SetRunType");
}

[[gnu::weak]] void ModelSocket::SetStartType(float) {
    NotBuilt("ModelSocket::SetStartType");
}

[[gnu::weak]] void ModelSocket::SetIdleType(float) {
    NotBuilt("ModelSocket::SetIdleType");
}

[[gnu::weak]] void ModelSocket::AutoIdle() {
    NotBuilt("ModelSocket::AutoIdle");
}

[[gnu::weak]] void ModelSocket::SetRide(bool) {
    NotBuilt("ModelSocket::SetRide");
}
