/*
 * Makes a still copy of a model or a picture, lowers its opacity frame by frame, and then hands
 * the object back. A Set or Start call takes over the look of the source and starts the routine
 * that does the rest. Both kinds return through GiveBack to one pool, so an object can still carry
 * settings of its last use when it starts again. Pictures share a single tint, while models fade
 * from a fixed first opacity.
 */
#include "map/Afterimages.h"

#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/world/Renderer.h"
#include "game/GameMain.h"
#include "world/ModelSocket.h"
#include "world/field/GOPoolManager.h"

COMPONENT(ModelAfterimage, Component, FIELDS(_ModelSocket), ACTIONS())
COMPONENT(AfterImage, Component, FIELDS(_fRamainTime), ACTIONS(SetColor))
OPTIONAL(AfterImage, SetColor) // for clips

static void GiveBack(SceneObject& afterimage) {
    // Without the game or its pool nobody would take the object back, so it is destroyed instead.
    if (GameMain::Instance && Game().ModelAfterimagePoolManager)
        Game().ModelAfterimagePoolManager->Pool(&afterimage);
    else
        SceneObject::Destroy(&afterimage);
}

// --- Models

void ModelAfterimage::SetAfterimage(const Ref<ModelSocket>& modelSocket) {
    // Without a source nothing is copied, but the fade still runs, so that the object gets back to
    // its pool.
    if (modelSocket) {
        _ModelSocket->CopyModel(modelSocket);
        Begin(modelSocket);
    }
    Start(Fade());
}
void ModelAfterimage::SetToolAfterimage(const Ref<ModelSocket>& modelSocket) {
    if (modelSocket) {
        _ModelSocket->CopyToolModel(modelSocket);
        Begin(modelSocket);
    }
    Start(Fade());
}
static constexpr float FirstOpacity = 0.5f;
void ModelAfterimage::Begin(const Ref<ModelSocket>& modelSocket) {
    _ModelSocket->Object().SetRotation(modelSocket->Object().Rotation());
    // The copy has to hold the pose of the moment in which it was made.
    _ModelSocket->SetAnimationSpeed(0);
    _ModelSocket->SetOpacity(FirstOpacity);
    _ModelSocket->SetAfterimage();
}
void ModelAfterimage::Release() {
    _ModelSocket->DeleteModel();
}
// Halfway, at 0.25 s, the opacity is 0.5 * (1 - 0.25 / 0.5) = 0.25. The model is deleted before
// the object goes back, so that the pool keeps no old models.
Routine ModelAfterimage::Fade() {
    constexpr float Length = 0.5f;
    for (float time = 0; time < Length; time += Clock::FrameTime()) {
        _ModelSocket->SetOpacity(FirstOpacity * (1 - time / Length));
        co_await NextFrame();
    }
    Release();
    GiveBack(Object());
}

// --- Pictures

Color AfterImage::_Color32 = Color::Bytes(153, 153, 204);

void AfterImage::Attached() {
    if (!GetComponent<SpriteRenderer>()) Object().AddComponent<SpriteRenderer>();
}
void AfterImage::StartAfterImage(const Ref<SpriteRenderer>& spriteRenderer, const Vector3& position,
                                 float fRamainTime) {
    GetComponent<SpriteRenderer>()->Size = spriteRenderer->Size;
    StartAfterImage(spriteRenderer->Sprite, position, fRamainTime);
}
void AfterImage::StartAfterImage(const std::string& sprite, const Vector3& position, float fRamainTime) {
    Object().SetActive(true);
    GetComponent<SpriteRenderer>()->Sprite = sprite;
    // With 0 or less the object keeps its time: 0.5, or what an earlier call has set.
    if (fRamainTime > 0) _fRamainTime = fRamainTime;
    Object().SetPosition(position);
    // An older fade would go on setting the tint, and would give the object back too early.
    Stop(_FadeOut);
    Start(_FadeOut, FadeOut());
}
Routine AfterImage::FadeOut() {
    const Ref<SpriteRenderer> picture = GetComponent<SpriteRenderer>();
    for (float time = 0; time < _fRamainTime; time += Clock::FrameTime()) {
        picture->Tint = _Color32.WithAlpha(_Color32.A * (1 - time / _fRamainTime));
        co_await NextFrame();
    }
    GiveBack(Object());
}
