// What the loading screen shows of a change of the scene.
#include "boot/SceneProcess.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/Slider.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/login/LoadingUISetting.h"

// Finds the loading screen and moves the bar in its picture. Until GetLoadingUI has found a screen
// with a picture, SetBar does nothing and Bar gives 0. FakeProgressCall replaces a running
// FakeProgress, so that two of them don't write to the same bar.
void SceneProcess::GetLoadingUI() {
    Ref<LoadingUIManager> found = SceneObject::FindFirst<LoadingUIManager>(true);
    if (!found) return;
    loadingUI = &found->Object();
    _LoadingUIManager = found;
    loadingUI->SetActive(true);
    if (found->ConfirmManager) found->ConfirmManager->SetActive(false);
    found->SetRandomPrefab(false); // chooses a picture without showing it
    if (found->ProgressBg) {
        found->ProgressBg->SetActive(false);
        _strLoadingPrefabName = found->ProgressBg->Name();
    }
}

void SceneProcess::SetBar(float value) {
    if (Ref<LoadingUISetting> picture = _LoadingUIManager ? _LoadingUIManager->Picture() : nullptr)
        picture->SetProgress(value);
}
float SceneProcess::Bar() const {
    Ref<LoadingUISetting> picture = _LoadingUIManager ? _LoadingUIManager->Picture() : nullptr;
    return picture ? picture->Slider_Loading->Value() : 0;
}

void SceneProcess::FakeProgressCall() {
    Stop(progress);
    Start(progress, FakeProgress());
}
Routine SceneProcess::FakeProgress() {
    constexpr float StopsAt = 0.9f, Towards = 0.91f;
    SetBar(SceneIsThere);
    // The bar rises from 0.3 by 0.61 * 0.05, about 0.03 a second, and reaches 0.9 after nearly 20
    // seconds. Towards lies above StopsAt so that the end is surely reached. Without a picture
    // Bar() is 0 and the loop doesn't begin.
    for (float time = 0; Bar() > 0 && Bar() < StopsAt;) {
        co_await NextFrame();
        time += Clock::FrameTime() * 0.05f;
        SetBar(SceneIsThere + (Towards - SceneIsThere) * Clamp01(time));
    }
}
