/*
 * Shows one portrait at a time, made on first use, and plays random voice lines of an NPC. Show
 * hides the others, places the wanted figure and fades it in with a routine of the given window.
 * `fading` holds that routine, so a new portrait ends the fade of the last. MoveNowAndThen works
 * on a skeleton such as the one that Show returns.
 */
#include "ui/npc/NpcPortraits.h"

#include "engine/Log.h"
#include "engine/Random.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/world/Skeleton.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/quests/TextData_NPCSpine.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Figures.h"

static Routine FadeIn(Ref<Skeleton> figure) {
    // At 1.7 per second the fade takes about 0.6 seconds.
    for (float time = 0; time < 1; time += Clock::FrameTime() * 1.7f) {
        figure->SetColor(Color::White.WithAlpha(time));
        co_await NextFrame();
    }
    figure->SetColor(Color::White);
}

Ref<Skeleton> NpcPortraits::Show(Component& window, const std::string& art, const Ref<RectTransform>& place) {
    // An art that couldn't be made isn't noted, so the next call tries again.
    if (!made.Contains(art))
        if (const Ref<SceneObject> portrait = MakeFigure(art, &place->Object())) made.Add(art, portrait);
    Hide();
    const Ref<SceneObject> portrait = made.Get(art);
    if (!portrait) return nullptr;
    portrait->SetActive(true);

    constexpr float usualHeight = 1080; // on higher screens the portrait stands lower
    const Ref<RectTransform>& canvas = UIManager::instance->_MainCanvasTr;
    const float beyond = canvas ? canvas->Height() - usualHeight : 0;
    const Ref<RectTransform> stand = portrait->GetComponent<RectTransform>();
    const Vector3 at = stand->AnchoredPosition3D();
    // A canvas 1200 high is 120 beyond the usual, which puts the portrait at -72. Otherwise it
    // returns to zero, as a kept portrait may still stand lower from before.
    stand->SetAnchoredPosition3D(beyond > 0 ? Vector3{at.X, -0.6f * beyond, at.Z} : Vector3::Zero);

    const Ref<Skeleton> figure = portrait->GetComponentInChildren<Skeleton>(true);
    window.Stop(fading);
    if (figure && window.Object().ActiveInHierarchy()) // the battery-save mode may hide all windows
        window.Start(fading, FadeIn(figure));
    else if (figure)
        figure->SetColor(Color::White);
    return figure;
}

void NpcPortraits::Hide() {
    for (const auto& [art, portrait] : made) ShowPart(portrait, false);
}

static void SayOneOf(int npcIndex, List<std::string> NPC_SpineData::*lines) {
    const NPC_SpineData* npc = TextDataHolder::GetTextData_NPCSpine().dic_Spine.Get(npcIndex);
    if (npc && !(npc->*lines).Empty()) Game().PlayVoice((npc->*lines)[Random::Range(0, (npc->*lines).Count())]);
}
Routine MoveNowAndThen(Ref<Skeleton> portrait) {
    constexpr int Track = 1; // played above the portrait's usual animation
    constexpr int Moves = 3; // the animations "random1" to "random3"; 0 stands for a pause
    float length = 0;
    while (true) {
        // Waits for the last movement to end and one second more, so movements don't overlap.
        co_await Seconds(length + 1);
        // The portrait may have gone during the wait.
        if (!portrait) co_return;
        const int move = Random::Range(0, Moves + 1);
        length = move == 0 ? 0 : portrait->SetAnimation(Track, fmt::format("random{}", move), false);
    }
}

void SayWelcome(int npcIndex) {
    SayOneOf(npcIndex, &NPC_SpineData::List_strNpc_EnterVoice);
}
void SayFarewell(int npcIndex) {
    TextDataHolder::GetTextData_Define().NpcFuntion_SoundPlay(npcIndex, false);
    SayOneOf(npcIndex, &NPC_SpineData::List_strNpc_QuitVoice);
}
