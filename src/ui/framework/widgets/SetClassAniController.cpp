/*
 * Hands Rank to the animator once, at the start; a later change of Rank isn't passed on.
 */
#include "ui/framework/widgets/SetClassAniController.h"

#include "engine/world/Animator.h"

COMPONENT(SetClassAniController, Component, FIELDS(Rank), ACTIONS())

void SetClassAniController::Started() {
    if (const auto animator = GetComponent<Animator>()) animator->SetInteger("Rank", Rank);
}
