// The dead body of a player who is drawn in parts.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Animator;
class SpriteRenderer;
struct PartController;

class PCDeadSocket : public Component {
public:
    // --- (PCDeadSocket.cpp)
    void Init();
    void SetColor(const Color& color);
    void SetDead(bool bdead);
    void SetAnimation(const List<std::string>& animations); // falling, and lying
    void EquipController(const std::shared_ptr<PartController>& controller);
    void Dequip();

    Ref<Animator> myAnimator, parentAnimator;
    Ref<SpriteRenderer> spriteRenderer;
    bool bisMe = false; // belongs to the own character

    PCDeadSocket() : Component(Steps::None) {}
};
