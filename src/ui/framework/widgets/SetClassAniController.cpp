#include "ui/framework/widgets/SetClassAniController.h"

#include "engine/world/Animator.h"

COMPONENT(SetClassAniController, Component, FIELDS(Rank), ACTIONS())

void SetClassAniController::Enabled() {
    if (Ref<Animator> animator = GetComponent<Animator>()) animator->SetInteger("Rank", Rank);
}
