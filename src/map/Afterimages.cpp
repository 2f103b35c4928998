#include "map/Afterimages.h"

#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "world/ModelSocket.h"
#include "world/field/GOPoolManager.h"

COMPONENT(ModelAfterimage, Component, FIELDS(_ModelSocket), ACTIONS())

void ModelAfterimage::SetAfterimage(const Ref<ModelSocket>& modelSocket) {
    if (modelSocket) {
        _ModelSocket->CopyModel(modelSocket);
        Begin(modelSocket);
    }
    Start(Fade());
}
static constexpr float FirstOpacity = 0.5f;
void ModelAfterimage::Begin(const Ref<ModelSocket>& modelSocket) {
    _ModelSocket->Object().SetRotation(modelSocket->Object().Rotation());
    _ModelSocket->SetAnimationSpeed(0);
    _ModelSocket->SetOpacity(FirstOpacity);
    _ModelSocket->SetAfterimage();
}
void ModelAfterimage::Release() {
    _ModelSocket->DeleteModel();
}
Routine ModelAfterimage::Fade() {
    constexpr float Length = 0.5f;
    for (float time = 0; time < Length; time += Clock::FrameTime()) {
        _ModelSocket->SetOpacity(FirstOpacity * (1 - time / Length));
        co_await NextFrame();
    }
    Release();
    if (GameMain::Instance && Game().ModelAfterimagePoolManager)
        Game().ModelAfterimagePoolManager->Pool(&Object());
    else
        SceneObject::Destroy(&Object());
}
