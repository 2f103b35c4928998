// What the loading screen shows: the progress of a download, or of a change of the scene.
#include "boot/SceneProcess.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/login/LoadingUISetting.h"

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

// --- Downloads, with the progress bar of the screen itself

void SceneProcess::SetLoadingUI(const std::string& Explain, float value) {
    if (!_LoadingUIManager) return;
    LoadingUIManager& screen = *_LoadingUIManager;
    if (screen.Text_DownLoad) screen.Text_DownLoad->SetText(Explain);
    if (screen.SliderContainer) screen.SliderContainer->SetActive(true);
    if (!screen.Slider_Loading) return;
    screen.Slider_Loading->Object().SetActive(value != NoBar);
    if (value == NoBar) return;
    screen.Slider_Loading->SetValue(value);
}

SceneProcess::FakeInfo SceneProcess::GetFakeInfo(float curSize) const {
    const bool goesOn = prevTotalDownloadSize > 0;
    const float total = goesOn ? prevTotalDownloadSize : fBundleDownLoadSize,
                before = goesOn ? prevTotalDownloadSize - fBundleDownLoadSize : 0;
    const float rate = total > 0 ? Clamp01((before + fDownloadedSize + curSize) / total) : 1;
    return {rate, total * (1 - rate), total * rate};
}
void SceneProcess::SetFakeLoading(std::string strDownExplain, float curSize) {
    const FakeInfo info = GetFakeInfo(curSize);
    std::string text = ReplaceAll(strDownExplain, "@", std::to_string(bundleIndex));
    text = ReplaceAll(text, "※", std::to_string(bundleDownloadCnt));
    text = ReplaceAll(text, "#", fmt::format("{:.1f}", info.fakeCurSize));
    const float whole = info.fakeLeftSize + info.fakeCurSize;
    SetLoadingUI(ReplaceAll(text, "$", fmt::format("{:.1f}", whole)), info.fakeRate);
}

// --- Changes of the scene, with the progress bar in the loading picture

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
    for (float time = 0; Bar() > 0 && Bar() < StopsAt;) {
        co_await NextFrame();
        time += Clock::FrameTime() * 0.05f;
        SetBar(SceneIsThere + (Towards - SceneIsThere) * Clamp01(time));
    }
}
