/*
 * Walks the piece over the board in a routine, one stretch between two stations at a time.
 * FindPath takes the start from iCurProgress and the target from the event's record, so the record
 * must have its new station before the call. Setting copies the record's station to iCurProgress
 * and leaves nothing to walk. Both stop the running walk before they place the piece or start
 * another.
 */
#include "ui/events/YutnoriMovement.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/Animator.h"
#include "game/GameMain.h"
#include "game/records/EventRecords.h"
#include "protocol/YutBoard.h"

COMPONENT(YutnoriMovement, Component, FIELDS(_C, _Animator, _PathList, fMoveSpeed, fStopDistance), ACTIONS())

YutnoriMovement::Marker YutnoriMovement::Station(int number) const {
    // Stations count from 1 and the list from 0, so station 1 is marker 0.
    return _PathList.Has(number - 1) ? _PathList[number - 1] : nullptr;
}

void YutnoriMovement::Setting() {
    Stop(walking);
    iCurProgress = Game().YutnoriEventData_->_i32Progress;
    const Marker station = Station(iCurProgress);
    if (!station) return Log::Warning("오류가 발생했어용 1: YutnoriMovement, station {}", iCurProgress);
    _C->Object().SetPosition(station->Object().Position());
    _Animator->SetBool("move", false);
}

void YutnoriMovement::FindPath(int i32Result, const Callback<void()>& arrived) {
    const int target = Game().YutnoriEventData_->_i32Progress;
    const Marker from = Station(iCurProgress);
    if (!from || !Station(target)) {
        Log::Warning("오류가 발생했어용 2: YutnoriMovement, stations {} to {}", iCurProgress, target);
        if (arrived) arrived();
        return;
    }
    List<int> stations = YutBoard::WayOf(iCurProgress, i32Result);
    // An empty way, or one that ends elsewhere, becomes a single straight stretch, so the piece
    // ends at the record's station in either case.
    if (stations.Empty() || stations.Last() != target) stations = {target}; // the server has moved the piece otherwise
    List<Marker> way;
    for (const int station : stations) way.Add(Station(station));
    // Set before the walk ends, so the next throw starts from the right station even if this walk
    // is stopped.
    iCurProgress = target;
    SetMovement(from, way, arrived);
}
void YutnoriMovement::SetMovement(const Marker& from, const List<Marker>& way, const Callback<void()>& arrived) {
    Stop(walking);
    _A = from;
    _Arr = way;
    Start(walking, Walk(arrived));
}

void YutnoriMovement::Test_SetMovement() {
    if (_A && !walking.IsRunning()) SetMovement(_A, _Arr);
}

// The callback is taken by value, because the routine outlives the call that starts it and a
// reference could be dangling by the end.
Routine YutnoriMovement::Walk(Callback<void()> arrived) {
    for (int i = 0; i < _Arr.Count(); ++i)
        co_await WalkStretch(i == 0 ? _A : _Arr[i - 1], _Arr[i], i == _Arr.Count() - 1);
    if (arrived) arrived();
}
Routine YutnoriMovement::WalkStretch(Marker from, Marker to, bool bLastMove) {
    const auto place = [](const Marker& marker) { return marker->Object().Position(); };
    _Animator->SetBool("move", true);
    float part = 0;
    do {
        co_await NextFrame();
        // At a speed of 2, a frame of 0.1 seconds adds 0.2, so a stretch takes about half a
        // second. The clamp keeps a long frame from carrying the piece past the station.
        part += Clock::FrameTime() * fMoveSpeed;
        _C->Object().SetPosition(Vector3::Lerp(place(from), place(to), Clamp01(part)));
    } while (Vector3::Distance(place(_C), place(to)) > fStopDistance);
    Log::Info("목적지 도착!");
    if (bLastMove) _Animator->SetBool("move", false);
    Game().SoundEffect(bLastMove ? "Sound_UI_Fullwindow" : "Sound_UI_Window");
    if (bLastMove) co_await NextFrame();
}
