#include "map/DirectionArrow.h"

#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/world/Camera.h"
#include "engine/world/TileGrid.h"
#include "game/GameMain.h"
#include "map/MapObject.h"
#include "map/StepsBetween.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/Journey.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(DirectionArrow3D, Component, FIELDS(_TargetTr), ACTIONS())

void DirectionArrow3D::SetTarget(const Ref<SceneObject>& TargetTr) {
    _TargetTr = TargetTr;
    isForQuest = false;
    wanted = nullptr;
    way.Clear();
    untilSearch = 0;
    SetTargetLook();
}

// --- What the arrow points to

Ref<SceneObject> DirectionArrow3D::Goal() const {
    return wanted && wanted->ActiveInHierarchy() ? wanted : _TargetTr;
}

float DirectionArrow3D::TilesToGoal() const {
    const Ref<PC> own = OwnCharacter();
    return FieldObjectManage::DistanceInTiles(own->WorldToCell(Goal()->Position()), own->finaltilexy);
}

void DirectionArrow3D::FollowQuest() {
    isForQuest = true;
    untilSearch = 0;
    SetTargetLook();
}

void DirectionArrow3D::LookAround() {
    if (untilSearch > 0) return;
    constexpr float Pause = 0.25f;
    untilSearch = Pause;
    FindWanted();
    FindWay();
}

void DirectionArrow3D::FindWanted() {
    wanted = nullptr;
    if (!isForQuest || !GameMain::Instance || !Game()._FieldObjectManage) return;
    constexpr float Farthest = 30; // enemies further away aren't looked for
    const Vector3 from = Object().Position();
    float least = Farthest;
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
        const Ref<NPC> npc = object.As<NPC>();
        if (!npc || npc->deadOrAlive == DeadOrAlive::DEAD) continue;
        const float distance = (npc->Object().Position() - from).Length();
        if (distance >= least || !npc->IsSoughtForQuest()) continue;
        least = distance;
        wanted = &npc->Object();
    }
}

void DirectionArrow3D::FindWay() {
    // A new way is looked for if the player is more than Astray tiles off the old one, or if the goal has moved by more
    // than Moved tiles.
    constexpr int Astray = 16, Moved = 4;
    constexpr float Rest = 2; // seconds until the next attempt if there is no way to the goal
    const Ref<MapObject> map = MapObject::Loaded();
    const Ref<PC> own = OwnCharacter();
    const Int3 here = own ? own->finaltilexy : Int3();
    const Int3 goal = map && map->_Grid ? map->_Grid->WorldToCell(Goal()->Position()) : Int3();
    if (!own || Journey::IsStraight(here, goal)) return way.Clear();
    const bool leadsThere = !way.Empty() && StepsBetween(goal, wayGoal) <= Moved;
    const bool isOnWay = leadsThere && StepsBetween(here, way.First()) <= Astray;
    if (!isOnWay) {
        way = Journey::WayTo(goal);
        wayGoal = goal;
        if (way.Empty()) untilSearch += Rest;
    }
    while (way.Count() > 1 && (StepsBetween(here, way[0]) <= 1 || Journey::IsStraight(here, way[1]))) way.RemoveAt(0);
}
Vector3 DirectionArrow3D::NextPlace() const {
    const Ref<MapObject> map = way.Empty() ? nullptr : MapObject::Loaded();
    return map ? map->_Grid->CellCenter(way.First()) : Goal()->Position();
}

// The goal's place on the screen, as parts of its size; (0, 0) is the lower left corner. Empty if the goal is behind
// the camera.
static std::optional<Vector2> PlaceInPicture(const Ref<SceneObject>& goal) {
    const Ref<Camera> camera = goal ? Camera::Main() : nullptr;
    if (!camera) return {};
    const Vector3 seen = camera->WorldToViewport(goal->Position());
    return seen.Z > 0 ? std::optional(Vector2{seen.X, seen.Y}) : std::nullopt;
}
// The part of the screen without panels; it's low enough that a character behind the lowest buttons counts as visible.
constexpr Rect BetweenPanels{0.28f, 0.05f, 0.42f, 0.88f};

bool DirectionArrow3D::IsGoalSeen() const {
    const auto place = PlaceInPicture(Goal());
    return place && BetweenPanels.Contains(*place);
}

// --- The arrow

void DirectionArrow3D::Step() {
    untilSearch -= Clock::UnscaledFrameTime();
    SetTargetLook();
}

void DirectionArrow3D::SetTargetLook() {
    if (!_TargetTr) return;
    LookAround();
    const Ref<SceneObject> goal = Goal();
    Point(NextPlace());
    constexpr float HeadSeen = 0.72f; // above this height, only a character's feet are on the screen
    const auto place = PlaceInPicture(goal);
    const bool isAtHand = place && BetweenPanels.Contains(*place) && place->Y < HeadSeen;
    // In a fight it would cover the foe.
    const Ref<PlayerControl> control = GameMain::Instance ? Game().playerControl : nullptr;
    const bool isFighting = control && control->AttackButtonStatus() && control->GetClickedTarget();
    for (int i = 0; i < Object().ChildCount(); ++i) Object().Child(i)->SetActive(!isAtHand && !isFighting);
}

// Sets the arrow's place and direction. If it points away from the viewer, the player's own character would hide it, so
// it moves to his side.
void DirectionArrow3D::Point(const Vector3& to) {
    constexpr float Beside = 0.95f, Slope = 1.3f;
    const Ref<SceneObject> stand = Object().Parent();
    const Ref<Camera> camera = Camera::Main();
    const Vector3 from = stand ? stand->Position() : Object().Position();
    const Vector3 way = Vector3{to.X - from.X, 0, to.Z - from.Z}.Normalized();
    Vector3 aside;
    if (stand && camera) {
        const Vector3 ahead = camera->Object().Forward(), right = camera->Object().Right();
        const float toSide = Vector3::Dot(way, right);
        if (ahead.X * way.X + ahead.Z * way.Z > 0)
            aside = right * std::max(Beside - Slope * std::abs(toSide), 0.f) * (toSide < -0.05f ? -1.f : 1.f);
    }
    if (stand) Object().SetPosition(from + aside);
    Object().LookAt({to.X + aside.X, Object().Position().Y, to.Z + aside.Z});
}
