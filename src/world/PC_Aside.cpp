// Close fighters stand beside their target, so that figures and names don't cover each other.
#include "engine/Clock.h"
#include "engine/world/Camera.h"
#include "engine/world/Collider.h"
#include "engine/world/TileGrid.h"
#include "map/MapObject.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "world/ModelSocket.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// A living character less than `near` away from the place; null without one.
static const Character* FindAt(const Vector3& place, float near, const Character& except) {
    for (const auto& [unique, each] : Game()._FieldObjectManage->liveFieldDic) {
        const Ref<Character> who = each.As<Character>();
        if (!who || who.Get() == &except || who->deadOrAlive == DeadOrAlive::DEAD) continue;
        if ((who->Object().Position() - place).OnGround().Length() < near) return who.Get();
    }
    return nullptr;
}
// How far apart two fighters must stand so that neither covers the other.
static float RoomFor(const Character* foe) {
    constexpr float Apart = 0.75f, Body = 0.7f; // Body is multiplied by the monster's size
    const auto* monster = dynamic_cast<const NPC*>(foe);
    return Apart + Body * (monster && monster->Row() ? std::max(monster->Row()->fNPC_Scale, 1.f) : 1.f);
}

void PC::StandBeside(const std::optional<Vector3>& target) {
    constexpr float ArmsLength = 2.9f;
    const Ref<Camera> camera = Camera::Main();
    const Ref<MapObject> map = MapObject::Loaded();
    if (!target || !camera || !map || !Game()._FieldObjectManage || IsHorse()) return StepAside({});
    const Vector3 here = Object().Position(), way = (*target - here).OnGround(),
                  right = camera->Object().Right().OnGround().Normalized();
    if (way.Length() > ArmsLength) return StepAside({});

    const Character* foe = FindAt(*target, 0.5f, *this);
    const auto* player = dynamic_cast<const PC*>(foe);
    // As the player sees it: how far to the right the foe stands, and how far to a side it should be.
    const float toRight = Vector3::Dot(way, right), room = RoomFor(foe);
    float missing = room - std::abs(toRight);
    if (missing <= 0) return StepAside({});
    if (player) missing /= 2; // the other player also steps aside, in the opposite direction
    // Two players in line with the camera decide by their ids, or both would step to the same side.
    const bool isInLine = std::abs(toRight) < 0.05f;
    const bool isFoeAtRight = isInLine ? player && unique < player->unique : toRight > 0;
    const float sideOfFoe = isFoeAtRight ? 1 : -1;
    const Vector3 away = right * (-sideOfFoe * missing);         // further away from the foe
    const Vector3 across = right * (toRight + sideOfFoe * room); // past the foe, to its other side
    for (const float free : {0.9f, 0.f})                         // first places where nobody else stands
        for (const Vector3& by : {away, across})
            if (map->CheckTileAccessible(map->_Grid->WorldToCell(here + by)) && !FindAt(here + by, free, *this))
                return StepAside(by);
    StepAside({});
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

// Only moves what is seen of the character, which stays on its tile for everybody.
void PC::StandAside(const Vector3& place) {
    aside = place;
    for (const Ref<SceneObject>& part : {Ref<SceneObject>(&_ModelSocket->Object()), bodyTr2, bottomPos})
        if (part) part->SetLocalPosition({aside.X, part->LocalPosition().Y, aside.Z});
    if (_CapsuleCollider) SetCollider();
}
void PC::StandInMiddle() {
    Stop(asideRoutine);
    if (aside != Vector3()) StandAside({});
}
