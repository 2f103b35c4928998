// A scenery of the title that is a map: the camera flies over it, then stays over one place.
#pragma once

#include "engine/Component.h"

class Animation;

class LoginBgMap : public Component {
public:
    // As LoginBgEffects has it: the seconds until the sign-in may begin.
    float GameStart(bool IsFirst);

    std::string _Map, _Flight, _Hover; // a ground of the pack with maps; how the camera comes, and moves there
    int _EndX = 0, _EndY = 0;          // the tile above which it stays
    std::string _LoginBGMSound, _SecondBGMSound;
    Ref<Animation> _Animation;
    Ref<SceneObject> _AnimationTarget, _EndTarget; // what the camera follows

    LoginBgMap() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
    void Destroyed() override;

private:
    void MakeStage();
    void Stay(); // where the flight ends
    void Follow(const Ref<SceneObject>& target);
    Ref<SceneObject> stage; // stands in the world, not in the interface
};
