/*
 * Plays a chain of steps and then calls back once. Open reads the steps from the text in Staps,
 * hides what they will bring in and starts step 0. NextStap is the one way forward, used by the
 * clicks, by the skip and by the end of a clip; a number past the last step ends the show.
 * _CurrentStap holds the step being played, and waiting holds the routine that watches its clip.
 */
#include "ui/draws/GachaPerformance.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Tween.h"
#include "engine/world/Animation.h"

COMPONENT(GachaPerformance, Component, FIELDS(Title, Staps, _GachaIconImgae), ACTIONS(ClickNextStap, ClickSkip))

void GachaPerformance::Created() {
    _Animation = Object().AddComponent<Animation>();
}
void GachaPerformance::ReadStaps() {
    for (const std::string& written : Split(Staps, "|")) {
        if (written.empty()) continue;
        // Without a colon the whole text is the name of the clip, and the step has no objects.
        // Empty pieces are skipped, so a stray separator does no harm.
        const size_t colon = written.find(':');
        PerformanceStap stap;
        stap._AnimationName = written.substr(0, colon);
        for (const std::string& object : Split(colon == written.npos ? "" : written.substr(colon + 1), ","))
            if (!object.empty()) ReadObject(stap, object);
        _PerformanceList.Add(std::move(stap));
    }
}
void GachaPerformance::ReadObject(PerformanceStap& stap, const std::string& written) const {
    const bool goes = written.starts_with('-');
    const List<std::string> parts = Split(goes ? written.substr(1) : written, "@");
    const float seconds = parts.Has(1) ? std::strtof(parts[1].c_str(), nullptr) : 0;
    const Ref<SceneObject> object = Object().FindBelow(parts[0]);
    if (!object)
        Log::Warning("{} has no {}", Title, parts[0]);
    else if (goes)
        stap._ObjectActiveOff.Add({object, seconds});
    else if (seconds > 0)
        stap._ObjectActiveOn.Add({object, seconds});
    else
        stap._ObjectList.Add(object);
}

void GachaPerformance::Open(std::function<void()> ResultCallback, const std::shared_ptr<Sprite>& Icon) {
    _ResultCallback = std::move(ResultCallback);
    _CurrentStap = 0;
    // The text is read on the first opening, and later ones reuse the steps.
    if (_PerformanceList.Empty()) ReadStaps();
    if (_GachaIconImgae) _GachaIconImgae->SetSprite(Icon);
    // An earlier run may have left objects visible. PlayPerformance passes over active objects, so
    // without this they would appear without growing.
    for (const PerformanceStap& stap : _PerformanceList) {
        for (const Ref<SceneObject>& object : stap._ObjectList) object->SetActive(false);
        for (const InteractiveInfo& later : stap._ObjectActiveOn) later._Object->SetActive(false);
    }
    NextStap(0);
}
void GachaPerformance::NextStap(int next) {
    // The watcher of the old step must end first, or it would move the show on a second time after
    // a click.
    Stop(waiting);
    if (!_PerformanceList.Has(next)) {
        const auto call = std::exchange(_ResultCallback, nullptr); // cleared first, so that it is called only once
        if (call) call();
        return;
    }
    // Objects that the next step names as well stay active, so they don't vanish and grow again.
    // On opening, next equals _CurrentStap and there is nothing to hide.
    if (next != _CurrentStap)
        for (const Ref<SceneObject>& object : _PerformanceList[_CurrentStap]._ObjectList)
            if (!_PerformanceList[next]._ObjectList.Contains(object)) object->SetActive(false);
    _CurrentStap = next;
    PlayPerformance(next);
}
void GachaPerformance::PlayPerformance(int PerformanceIndex) {
    const PerformanceStap& stap = _PerformanceList[PerformanceIndex];
    for (const Ref<SceneObject>& object : stap._ObjectList) {
        if (object->ActiveSelf()) continue;
        object->SetActive(true);
        // A button appears in full size at once, so that its words can be read.
        if (object->GetComponent<Button>()) continue;
        object->SetLocalScale(Vector3::One * 0.4f);
        Tween::ScaleTo(object, 1, 0.5f);
    }
    // These routines aren't kept in waiting, so going on to another step doesn't stop them.
    for (const InteractiveInfo& info : stap._ObjectActiveOn) Start(Switch(info, true));
    for (const InteractiveInfo& info : stap._ObjectActiveOff) Start(Switch(info, false));
    _Animation->Play(stap._AnimationName);
    Start(waiting, PerfomanceCoroutine());
}
Routine GachaPerformance::PerfomanceCoroutine() {
    while (_Animation->IsPlaying()) co_await NextFrame();
    ClickNextStap();
}
// info is taken by value because the routine goes on after the call has returned. A time of 0, as
// in "-Ring", still waits for the next frame.
Routine GachaPerformance::Switch(InteractiveInfo info, bool on) {
    if (info._Time > 0)
        co_await Seconds(info._Time);
    else
        co_await NextFrame();
    info._Object->SetActive(on);
}
void GachaPerformance::ClickSkip() {
    // The count is one past the last step, so NextStap takes its ending branch and calls back.
    NextStap(_PerformanceList.Count());
}
