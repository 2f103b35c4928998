// Marks in the templates of inner maps, for those who make maps. Only the map tool reads them.
#pragma once

#include "engine/Component.h"
#include "engine/EnumMember.h"
#include "engine/Math.h"

class Collider;

// A thing below which nobody can walk: MapControl::TileCheck blocks the tiles that its collider covers.
class ObjectTileCheck : public Component {
public:
    void SetColliderActive(bool IsActive);
    void Correction(const Vector3& point); // sets the thing on the ground there, if _Correction is on

    Ref<Collider> _Collider; // is off until the tiles are checked
    bool _Correction = false;

    static uint32_t LAYERMASK_MAP_OBJECT(); // only these colliders are on that layer

    ObjectTileCheck() : Component(Steps::None) {}

protected:
    void Created() override;
};

// A thing that may have any size and turn, so that a wood doesn't look sown by a machine.
class ToolObjectRandomTuning : public Component {
public:
    void SetRandomTuning();

    float _RandomScale = 0; // 0.2: it becomes up to a fifth smaller or larger
    bool _RandomRotationY = false;

    ToolObjectRandomTuning() : Component(Steps::None) {}
};

enum class NPCDirection : int32_t { N, NW, W, SW, S, SE, E, NE, Random };
EnumMembers MembersOf(NPCDirection);
enum class NPC_CreateGroup : int32_t { _1번그룹 = 1, _2번그룹, _3번그룹 };

// A place where a game server lets somebody appear. These places lie together below an object named NPCContainer.
class NPCRegenContainer : public Component {
public:
    int NPC = 0; // his number in the table NPCInfo
    ::NPCDirection NPCDirection = ::NPCDirection::S;
    ::NPC_CreateGroup NPC_CreateGroup = ::NPC_CreateGroup::_1번그룹;

    NPCRegenContainer() : Component(Steps::None) {}
};
