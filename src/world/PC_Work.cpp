// What is seen of a player who fishes, tills or gathers herbs: a pose, and the tool for it. Both are there only while
// he stands.
#include "world/PC.h"

#include "art/field/WorkTool.h"
#include "engine/world/Animator.h"
#include "protocol/LifeWorks.h"
#include "world/Model.h"
#include "world/ModelSocket.h"

void PC::PoseForLifeAction(int kind) {
    kindOfWork = kind;
    ShowWork();
}

bool PC::IsAtWork() const {
    return kindOfWork != 0 && IsStandby() && deadOrAlive == DeadOrAlive::ALIVE && !IsHorse();
}

void PC::ShowWork() {
    const LifeWork* work = IsAtWork() ? FindWork(&LifeWork::Kind, kindOfWork) : nullptr;
    const Ref<Animator> body = _ModelSocket->_Model ? _ModelSocket->_Model->_Animator : nullptr;
    if (work) {
        StopIdling();
        if (body && !body->IsInOrGoingTo(work->Motion)) _ModelSocket->SetAnimation(work->Motion, 0.2f);
    } else if (body)
        for (const LifeWork& done : LifeWorks)
            if (body->IsInOrGoingTo(done.Motion)) _ModelSocket->SetAnimation("Stand", 0.2f);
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
