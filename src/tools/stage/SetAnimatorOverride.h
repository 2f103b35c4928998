// Let an animator play the clips of a certain player, NPC or pet, so that a tool can show them on a shared figure. The
// clips stand in the order of the states, which each class lists in its source.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Animator;

class SetAnimatorOverride : public Component { // for players
public:
    virtual void Override();

    Ref<Animator> _OverrideController; // null: the one on the same object
    List<std::string> animationClips;  // names of the animation table

    SetAnimatorOverride() : Component(Steps::None) {}

protected:
    void Created() override;
};
class SetAnimatorOverride_NPC : public SetAnimatorOverride {
public:
    void Override() override;
};
class SetAnimatorOverride_Pet : public SetAnimatorOverride {
public:
    void Override() override;
};

// Sets one number of a material in each frame: of the first one of the renderer on its object.
class changethetint : public Component {
public:
    std::string _u_Name;
    float _u_Texture = 0;

protected:
    void Step() override;
};
