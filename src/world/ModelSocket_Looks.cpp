#include "world/ModelSocket.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void ModelSocket::SetColorOpacity(float) {
    NotBuilt("ModelSocket::SetColorOpacity");
}

[[gnu::weak]] void ModelSocket::SetOpacity(float) {
    NotBuilt("ModelSocket::SetOpacity");
}

[[gnu::weak]] void ModelSocket::SetDissolveColor(const Color&) {
    NotBuilt("ModelSocket::SetDissolveColor");
}

[[gnu::weak]] void ModelSocket::SetDissolveAmount(float) {
    NotBuilt("ModelSocket::SetDissolveAmount");
}

[[gnu::weak]] void ModelSocket::SetAfterimage() {
    NotBuilt("ModelSocket::SetAfterimage");
}

[[gnu::weak]] void ModelSocket::ClickObject(bool, bool) {
    NotBuilt("ModelSocket::ClickObject");
}

[[gnu::weak]] void ModelSocket::ChangeOutlineColor(bool) {
    NotBuilt("ModelSocket::ChangeOutlineColor");
}

[[gnu::weak]] void ModelSocket::SetPlayer(bool) {
    NotBuilt("ModelSocket::SetPlayer");
}

[[gnu::weak]] void ModelSocket::CutOutOnOff(bool) {
    NotBuilt("ModelSocket::CutOutOnOff");
}

[[gnu::weak]] void ModelSocket::SetAlive(bool) {
    NotBuilt("ModelSocket::SetAlive");
}

[[gnu::weak]] void ModelSocket::EffectOn(MODEL_EFFECT_TYPE) {
    NotBuilt("ModelSocket::EffectOn");
}

[[gnu::weak]] void ModelSocket::EffectOff(MODEL_EFFECT_TYPE) {
    NotBuilt("ModelSocket::EffectOff");
}

[[gnu::weak]] void ModelSocket::EffectAllOff() {
    NotBuilt("ModelSocket::EffectAllOff");
}

[[gnu::weak]] void ModelSocket::Disabled() {
    NotBuilt("ModelSocket::Disabled");
}
