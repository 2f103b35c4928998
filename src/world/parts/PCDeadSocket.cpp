/*
 * Shows a fallen player with one sprite and an animator whose clips are swapped. SetAnimation
 * fetches the components itself when they are missing; the other methods that use them need Init
 * first. Dequip hides the body by its alpha alone, and putting on other clips sets the tint back
 * to white through PartColor.
 */
#include "world/parts/PCDeadSocket.h"

#include "engine/world/Animator.h"
#include "engine/world/Renderer.h"
#include "world/parts/PCPartSocket.h"
#include "world/parts/PartController.h"

COMPONENT(PCDeadSocket, Component, FIELDS(myAnimator, spriteRenderer, bisMe), ACTIONS(Dequip))

void PCDeadSocket::Init() {
    spriteRenderer = GetComponent<SpriteRenderer>();
    // The search starts at the parent, so that the animator of this object isn't taken for the
    // model's.
    parentAnimator = Object().Parent() ? Object().Parent()->GetComponentInParent<Animator>() : nullptr;
    myAnimator = GetComponent<Animator>();
}

void PCDeadSocket::SetColor(const Color& color) {
    spriteRenderer->Tint = PartColor(color, bisMe);
}

void PCDeadSocket::SetDead(bool bdead) {
    myAnimator->SetBool("Dead", bdead);
}

void PCDeadSocket::SetAnimation(const List<std::string>& animations) {
    if (!spriteRenderer) Init();
    SetColor(Color::White);
    spriteRenderer->FlipX = false;
    // The list must hold at least two clips, in this order.
    myAnimator->ReplaceClip("70000000", animations[0]);
    myAnimator->ReplaceClip("70000002", animations[1]);
}

void PCDeadSocket::EquipController(const std::shared_ptr<PartController>& controller) {
    for (const auto& [state, clip] : controller->Clips) myAnimator->ReplaceClip(state, clip);
    SetColor(Color::White);
    spriteRenderer->FlipX = false;
}

void PCDeadSocket::Dequip() {
    spriteRenderer->FlipX = false;
    SetColor(spriteRenderer->Tint.WithAlpha(0));
}
