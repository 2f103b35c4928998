// What is seen of a player who fishes, tills or gathers herbs: a pose, and the tool for it. Both are there only while
// he stands.
#include "world/PC.h"

#include "art/field/WorkTool.h"
#include "engine/world/Animator.h"
#include "protocol/enums/Items.h"
#include "world/Model.h"
#include "world/ModelSocket.h"

namespace {
constexpr int FirstWork = ToInt(ItemDetailType::FISHING_ROD); // kinds of tiles go by their tools
constexpr const char* WorkPoses[] = {"Fish", "Farm", "Herb"};
constexpr WorkTool::Kind WorkTools[] = {WorkTool::Kind::Rod, WorkTool::Kind::Hoe, WorkTool::Kind::Basket};
} // namespace

void PC::PoseForLifeAction(int tile) {
    workTile = tile;
    ShowWork();
}

bool PC::IsAtWork() const {
    return workTile != 0 && IsStandby() && deadOrAlive == DeadOrAlive::ALIVE && !IsHorse();
}

void PC::ShowWork() {
    const bool works = IsAtWork();
    const Ref<Animator> body = _ModelSocket->_Model ? _ModelSocket->_Model->_Animator : nullptr;
    if (works) {
        StopIdling();
        const char* pose = WorkPoses[workTile - FirstWork];
        if (body && !body->IsInOrGoingTo(pose)) _ModelSocket->SetAnimation(pose, 0.2f);
    } else if (body)
        for (const char* pose : WorkPoses)
            if (body->IsInOrGoingTo(pose)) _ModelSocket->SetAnimation("Stand", 0.2f);
    if (works && !workTool) {
        Ref<SceneObject> tool = SceneObject::Create("WorkTool", &_ModelSocket->Object());
        tool->Layer = _ModelSocket->Object().Layer;
        workTool = tool->AddComponent<WorkTool>();
        workTool->SetEnabled(!IsOutOfPictures());
    }
    if (!workTool) return;
    workTool->Object().SetActive(works);
    if (works) workTool->Is = WorkTools[workTile - FirstWork];
}
