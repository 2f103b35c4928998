#include "ui/events/YutnoriMovement.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/Animator.h"
#include "game/GameMain.h"
#include "game/records/Events.h"
#include "protocol/YutBoard.h"
#include "ui/events/UICon_Event.h"
#include "ui/events/YutnoriManager.h"
#include "ui/events/YutnoriUIManager.h"
#include "ui/framework/OpenWindows.h"

COMPONENT(YutnoriMovement, Component, FIELDS(_C, _Animator, _PathList, fMoveSpeed, fStopDistance), ACTIONS())

YutnoriMovement::Marker YutnoriMovement::Station(int number) const {
    return _PathList.Has(number - 1) ? _PathList[number - 1] : nullptr;
}

void YutnoriMovement::Setting() {
    Stop(walking);
    bMoving = false;
    iCurProgress = Game().YutnoriEventData_->_i32Progress;
    const Marker station = Station(iCurProgress);
    if (!station) {
        Log::Warning("오류가 발생했어용 1");
        YutnoriManager::bYutMoving = false;
        return;
    }
    _C->Object().SetPosition(station->Object().Position());
    _Animator->SetBool("move", false);
}

void YutnoriMovement::FindPath(int i32Result) {
    const int target = Game().YutnoriEventData_->_i32Progress;
    const Marker from = Station(iCurProgress);
    if (!from || !Station(target)) {
        Log::Warning("오류가 발생했어용 2");
        YutnoriManager::bYutMoving = false;
        return;
    }
    List<int> stations = YutBoard::WayOf(iCurProgress, i32Result);
    if (stations.Empty() || stations.Last() != target) stations = {target}; // the server has moved the piece otherwise
    List<Marker> way;
    for (const int station : stations) way.Add(Station(station));
    iCurProgress = target;
    SetMovement(from, way);
}
void YutnoriMovement::SetMovement(const Marker& from, const List<Marker>& way) {
    _A = from;
    _Arr = List<Marker>(way);
    bMoving = true;
    Component::Start(walking, Walk());
}

void YutnoriMovement::Test_SetMovement() {
    if (_A && !_Arr.Empty() && !bMoving) SetMovement(_A, _Arr);
}

Routine YutnoriMovement::Walk() {
    for (int i = 0; i < _Arr.Count(); ++i) {
        if (i > 0) _A = _Arr[i - 1];
        _B = _Arr[i];
        bMoving = true;
        bLastMove = i == _Arr.Count() - 1;
        co_await WalkStretch();
    }
    EndWalk();
}
Routine YutnoriMovement::WalkStretch() {
    const auto place = [](const Marker& marker) { return marker->Object().Position(); };
    _Animator->SetBool("move", true);
    float part = 0;
    while (bMoving) {
        co_await NextFrame();
        part += Clock::FrameTime() * fMoveSpeed;
        _C->Object().SetPosition(Vector3::Lerp(place(_A), place(_B), Clamp01(part)));
        SetDirection(place(_C), place(_B));
        if (Vector3::Distance(place(_C), place(_B)) <= fStopDistance) bMoving = false;
    }
    Log::Info("목적지 도착!");
    if (bLastMove) _Animator->SetBool("move", false);
    Game().SoundEffect(bLastMove ? "Sound_UI_Fullwindow" : "Sound_UI_Window");
    if (bLastMove) co_await NextFrame();
}
void YutnoriMovement::EndWalk() {
    YutnoriManager::bYutMoving = false;
    if (!YutnoriManager::bYutCompleted) return;
    YutnoriManager::bYutCompleted = false;
    const auto window = Opened<UICon_Event>(enum_UICon::UICon_Event);
    const auto page = window ? window->_yutnoriManager : nullptr;
    if (!page || !page->Object().ActiveSelf()) return;
    page->_YutnoriUIManager->GameComplted(true);
    page->_YutnoriUIManager->ResultYutnoriAnimation(YutnoriUIManager::Idle, nullptr);
}
