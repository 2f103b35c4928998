// Who fights hand to hand stands beside the target, or figures and names would cover each other.
#include "engine/Clock.h"
#include "engine/world/Camera.h"
#include "engine/world/Collider.h"
#include "engine/world/TileGrid.h"
#include "map/MapObject.h"
#include "world/ModelSocket.h"
#include "world/PC.h"

void PC::OnStrike(const Vector3& target) {
    constexpr float ArmsLength = 2.9f, Apart = 1.45f;
    const Ref<Camera> camera = Camera::Main();
    const Ref<MapObject> map = MapObject::Loaded();
    if (!camera || !map || IsHorse()) return;
    const Vector3 here = Object().Position(), way = (target - here).OnGround(),
                  right = camera->Object().Right().OnGround().Normalized();
    const float toSide = Vector3::Dot(way, right), missing = Apart - std::abs(toSide);
    if (way.Length() > ArmsLength || missing <= 0) return StepAside({});
    const auto isFree = [&](const Vector3& by) { return map->CheckTileAccessible(map->_Grid->WorldToCell(here + by)); };
    const Vector3 away = right * (toSide > 0.05f ? -missing : missing);
    const Vector3 across = right * (toSide > 0.05f ? Apart + toSide : toSide - Apart);
    StepAside(isFree(away) ? away : isFree(across) ? across : Vector3());
}

void PC::StepAside(const Vector3& to) {
    Stop(asideRoutine);
    if (to != aside && Object().ActiveInHierarchy()) Start(asideRoutine, SlideAside(to));
}
Routine PC::SlideAside(Vector3 to) {
    constexpr float Speed = 6;
    while (aside != to) {
        StandAside(Vector3::MoveTowards(aside, to, Speed * Clock::FrameTime()));
        co_await NextFrame();
    }
}

// It is still on its tile for everybody: only what is seen of it moves.
void PC::StandAside(const Vector3& place) {
    aside = place;
    for (const Ref<SceneObject>& part : {Ref<SceneObject>(&_ModelSocket->Object()), bodyTr2, bottomPos})
        part->SetLocalPosition({aside.X, part->LocalPosition().Y, aside.Z});
    _CapsuleCollider->Center = {aside.X, _CapsuleCollider->Center.Y, aside.Z};
}
