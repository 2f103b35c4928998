#include "ui/events/YutnoriMovement.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/Animator.h"
#include "game/GameMain.h"
#include "game/records/Events.h"
#include "ui/events/UICon_Event.h"
#include "ui/events/YutnoriManager.h"
#include "ui/events/YutnoriUIManager.h"
#include "ui/framework/OpenWindows.h"

COMPONENT(YutnoriMovement, Component, FIELDS(_C, _Animator, _PathList, fMoveSpeed, fStopDistance), ACTIONS())

namespace {
enum Stations { Start = 1, FirstCorner = 6, SecondCorner = 11, ThirdCorner = 16, Middle = 23 };
// First stations of the ways across the board: from the first corner to the third, and from the second corner over the
// middle to the start.
enum Across { FirstWay = 21, SecondWay = 26, AfterMiddle = 28 };
constexpr int StepBack = 5; // the result of a throw that moves the piece backwards

// If the piece starts at a corner or in the middle, it takes the way across the board.
int Turned(int station) {
    if (station == FirstCorner) return FirstWay;
    if (station == SecondCorner) return SecondWay;
    return station == Middle ? AfterMiddle : station;
}
// Ways whose stations don't simply follow each other by number.
const List<int> joinedWays[] = {
    {16, 17, 18, 19, 20, Start},                  // the end of the ring
    {21, 22, Middle, 24, 25, 16, 17, 18, 19, 20}, // from the first corner across the board, then along the ring
    {26, 27, 28, 29, Start},                      // from the second corner across the board to the start
    {26, 27, Middle},                             // from the second corner to the middle
};
List<int> WayTo(int target, int from, bool isBack) {
    List<int> way;
    if (from <= target) {
        for (int station = from; station <= target; ++station) way.Add(station);
        return way;
    }
    if (isBack) return {target};
    for (const List<int>& joined : joinedWays) {
        const int begin = joined.IndexOf(from), end = joined.IndexOf(target);
        if (begin < 0 || end < begin) continue;
        for (int i = begin; i <= end; ++i) way.Add(joined[i]);
        return way;
    }
    // No throw leads here, or the piece stays in the middle: it goes straight to the target, or along the ring.
    const bool isStraight = target == Start ? from >= ThirdCorner : target == Middle && from >= AfterMiddle;
    if (isStraight) way.Add(target);
    if (from >= SecondWay && target >= ThirdCorner && target < FirstWay)
        for (int station = ThirdCorner; station <= target; ++station) way.Add(station);
    return way;
}
} // namespace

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
    List<Marker> way;
    for (int station : WayTo(target, Turned(iCurProgress), i32Result == StepBack)) way.Add(Station(station));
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
