// What is seen of a player who fishes, tills or gathers herbs: a pose, and the tool for it. Both are there only while
// he stands.
#include "world/PC.h"

#include "art/field/WorkTool.h"
#include "engine/world/Animator.h"
#include "protocol/enums/Items.h"
#include "world/Model.h"
#include "world/ModelSocket.h"

namespace {
struct Work {
    ItemDetailType Tile; // the kind of tile, named after the tool for it
    const char* Pose;
    WorkTool::Kind Tool;
};
constexpr Work Works[] = {{ItemDetailType::FISHING_ROD, "Fish", WorkTool::Kind::Rod},
                          {ItemDetailType::SICKLE, "Farm", WorkTool::Kind::Hoe},
                          {ItemDetailType::HOMI, "Herb", WorkTool::Kind::Basket}};
const Work* WorkOn(int tile) {
    const Work* work = std::ranges::find(Works, ItemDetailType{tile}, &Work::Tile);
    return work == std::end(Works) ? nullptr : work;
}
} // namespace

void PC::PoseForLifeAction(int tile) {
    workTile = tile;
    ShowWork();
}

bool PC::IsAtWork() const {
    return workTile != 0 && IsStandby() && deadOrAlive == DeadOrAlive::ALIVE && !IsHorse();
}

void PC::ShowWork() {
    const Work* work = IsAtWork() ? WorkOn(workTile) : nullptr;
    const Ref<Animator> body = _ModelSocket->_Model ? _ModelSocket->_Model->_Animator : nullptr;
    if (work) {
        StopIdling();
        if (body && !body->IsInOrGoingTo(work->Pose)) _ModelSocket->SetAnimation(work->Pose, 0.2f);
    } else if (body)
        for (const Work& done : Works)
            if (body->IsInOrGoingTo(done.Pose)) _ModelSocket->SetAnimation("Stand", 0.2f);
    if (work && !workTool) {
        Ref<SceneObject> tool = SceneObject::Create("WorkTool", &_ModelSocket->Object());
        tool->Layer = _ModelSocket->Object().Layer;
        workTool = tool->AddComponent<WorkTool>();
        workTool->SetEnabled(!IsOutOfPictures());
    }
    if (!workTool) return;
    workTool->Object().SetActive(work != nullptr);
    if (work) workTool->Is = work->Tool;
}
