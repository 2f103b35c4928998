// Finds NPCs and plays their voices. Also the gauge that runs before the next step of an automatic quest.
#include "ui/npc/NpcTalk.h"

#include "engine/Random.h"
#include "engine/TextTools.h"
#include "engine/ui/Slider.h"
#include "game/SceneOrders.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/framework/UIManager.h"
#include "ui/login/LoadingUIManager.h"
#include "world/NPC.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

void NpcTalk::FunctionNpcVoice(int npcID) {
    static const std::map<int, const char*> voices{
        {1, "hyangdan_voice"}, {2, "joomo_voice"},     {32, "grandma_voice"}, {37, "kimyagong_voice"},
        {38, "hunjang_voice"}, {60, "kangyoon_voice"}, {66, "ari_voice"}};
    auto voice = voices.find(npcID);
    const TextData_Define& define = TextDataHolder::GetTextData_Define();
    if (voice == voices.end() || !define.Has(voice->second)) return;
    const List<std::string> clips = Split(define.Value(voice->second), "/");
    int clip = ParseNumber<int>(clips[Random::Range(0, clips.Count())]).value();
    Game().PlayVoice(FormatText("{0}_{1:D2}", voice->second, clip));
}

// Begins the talk with an NPC that a quest needs. If he isn't in view, automatic quests end.
void NpcTalk::FindNPC(int index) {
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
        Ref<NPC> npc = object.As<NPC>();
        if (!npc || !npc->npcInfo || npc->npcInfo->Index != index) continue;
        UIManager::instance->Start(NpcTalkProcess_New(index, unique));
        return;
    }
    Game().StopAutoQuest();
}

// --- The gauge

namespace {
// True while a map is loading: the NPC that the gauge leads to isn't there yet.
bool IsMapLoading() {
    return SceneOrders::IsLoading() || !LoadingUIManager::IsFadeOver();
}
} // namespace

void NpcTalk::StartAutoQuestGuage(float time, const Ref<Slider>& slider, Callback<void()> action) {
    UIManager::instance->Stop(AutoQuestGaugeCoroutine);
    UIManager::instance->Start(AutoQuestGaugeCoroutine, SetAutoQuestGuage(time, slider, std::move(action)));
}
Routine NpcTalk::SetAutoQuestGuage(float time, Ref<Slider> slider, Callback<void()> action) {
    while (IsMapLoading()) co_await NextFrame();
    if (slider) {
        slider->SetValue(0);
        slider->Object().SetActive(true);
    }
    for (float elapsed = 0; elapsed < time;) {
        elapsed += Clock::FrameTime();
        if (slider) slider->SetValue(Clamp01(elapsed / time));
        co_await NextFrame();
    }
    if (slider) slider->Object().SetActive(false);
    if (action) Guarded("automatic quest", action);
    co_await NextFrame(); // keeps the routine running until the next step has begun
}
void NpcTalk::CloseAutoQuestGuage(const Ref<SceneObject>& gauge) {
    UIManager::instance->Stop(AutoQuestGaugeCoroutine);
    gauge->SetActive(false);
}
// Waits while a map loads, since a request would get no answer then.
Routine NpcTalk::AutuQuestCoroutineCheck(Callback<void()> action) {
    while (AutoQuestGaugeCoroutine.IsRunning() || LoadingUIManager::IsLoadingScreenPlaying()) co_await NextFrame();
    co_await NextFrame();
    if (action) action();
}
