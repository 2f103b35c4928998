#include "map/Afterimages.h"

#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/world/Renderer.h"
#include "game/GameMain.h"
#include "world/ModelSocket.h"
#include "world/field/GOPoolManager.h"

COMPONENT(ModelAfterimage, Component, FIELDS(_ModelSocket), ACTIONS())
COMPONENT(AfterImage, Component, FIELDS(_fRamainTime), ACTIONS())

// --- Bodies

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

// --- Sprites

Color AfterImage::_Color32 = Color::Bytes(153, 153, 204);

Ref<Component> AfterImage::Instantiate() {
    const Ref<AfterImage> copy = SceneObject::Copy(&Object())->GetComponent<AfterImage>();
    copy->Init();
    return copy;
}
void AfterImage::Init() {
    if (!_spriteRenderer) _spriteRenderer = GetComponent<SpriteRenderer>();
}
void AfterImage::OnOutPooled() {
    _spriteRenderer->Tint = Color::Clear;
}
void AfterImage::OnPooled() {
    Stop(_FadeOut);
    _spriteRenderer->Sprite.clear();
}
void AfterImage::Disabled() {
    if (_spriteRenderer) OnPooled();
    if (GameMain::Instance && Game().AfterImage_Pool) Game().AfterImage_Pool->PoolItem(this);
}

void AfterImage::StartAfterImage(const Ref<SpriteRenderer>& spriteRenderer, const Vector3& position,
                                 float fRamainTime) {
    StartAfterImage(spriteRenderer->Sprite, position, fRamainTime);
}
void AfterImage::StartAfterImage(const std::string& sprite, const Vector3& position, float fRamainTime) {
    Init();
    Object().SetActive(true);
    _spriteRenderer->Sprite = sprite;
    if (fRamainTime > 0) _fRamainTime = fRamainTime;
    Object().SetPosition(position);
    Stop(_FadeOut);
    Start(_FadeOut, FadeOut());
}
Routine AfterImage::FadeOut() {
    for (float time = 0; time < _fRamainTime; time += Clock::FrameTime()) {
        _spriteRenderer->Tint = _Color32.WithAlpha(_Color32.A * (1 - time / _fRamainTime));
        co_await NextFixedStep();
    }
    _spriteRenderer->Tint = _Color32.WithAlpha(0);
    Object().SetActive(false);
}
