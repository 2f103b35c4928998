// Who fights hand to hand stands beside the target, or figures and names would cover each other.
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

void PC::StandBeside(const std::optional<Vector3>& target) {
    constexpr float ArmsLength = 2.9f, Apart = 0.75f, Body = 0.7f; // the last for each time the usual size
    const Ref<Camera> camera = Camera::Main();
    const Ref<MapObject> map = MapObject::Loaded();
    const std::shared_ptr<FieldObjectManage>& field = Game()._FieldObjectManage;
    if (!target || !camera || !map || !field || IsHorse()) return StepAside({});
    const Vector3 here = Object().Position(), way = (*target - here).OnGround(),
                  right = camera->Object().Right().OnGround().Normalized();
    if (way.Length() > ArmsLength) return StepAside({});

    const auto findAt = [&](const Vector3& place, float near) -> const Character* {
        for (const auto& [unique, each] : field->liveFieldDic)
            if (const Ref<Character> who = each.As<Character>())
                if (who.Get() != this && who->deadOrAlive != DeadOrAlive::DEAD &&
                    (who->Object().Position() - place).OnGround().Length() < near)
                    return who.Get();
        return nullptr;
    };
    const Character* foe = findAt(*target, 0.5f);
    const auto* monster = dynamic_cast<const NPC*>(foe);
    const auto* player = dynamic_cast<const PC*>(foe); // steps aside, too, to the other side
    const float distance = Apart + Body * (monster && monster->Row() ? std::max(monster->Row()->fNPC_Scale, 1.f) : 1.f),
                toSide = Vector3::Dot(way, right), missing = (distance - std::abs(toSide)) * (player ? 0.5f : 1.f);
    if (missing <= 0) return StepAside({});
    const bool isInLine = std::abs(toSide) < 0.05f,
               isAtRight = isInLine ? player && unique < player->unique : toSide > 0;
    const Vector3 away = right * (isAtRight ? -missing : missing),
                  across = right * (isAtRight ? distance + toSide : toSide - distance);
    for (const float room : {0.9f, 0.f}) // rather where nobody else stands
        for (const Vector3& by : {away, across})
            if (map->CheckTileAccessible(map->_Grid->WorldToCell(here + by)) && !findAt(here + by, room))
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

// It is still on its tile for everybody: only what is seen of it moves.
void PC::StandAside(const Vector3& place) {
    aside = place;
    for (const Ref<SceneObject>& part : {Ref<SceneObject>(&_ModelSocket->Object()), bodyTr2, bottomPos})
        if (part) part->SetLocalPosition({aside.X, part->LocalPosition().Y, aside.Z});
    if (_CapsuleCollider) _CapsuleCollider->Center = {aside.X, _CapsuleCollider->Center.Y, aside.Z};
}
void PC::StandInMiddle() {
    Stop(asideRoutine);
    if (aside != Vector3()) StandAside({});
}
