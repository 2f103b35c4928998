// A scenery of the title that shows a map of the game: the camera flies over the map, and then stays above one place.
#pragma once

#include "engine/Component.h"

class Animation;

class LoginBgMap : public Component {
public:
    // Begins the flight, or goes to where it ends. See LoginBgEffects::GameStart.
    float GameStart(bool IsFirst);

    // The map's name in its pack, and the animations of the camera during the flight and after it.
    std::string _Map, _Flight, _Hover;
    int _EndX = 0, _EndY = 0;                    // the tile above which the camera stays
    std::string _LoginBGMSound, _SecondBGMSound; // the music with the flight, and without it
    Ref<Animation> _Animation;
    Ref<SceneObject> _AnimationTarget, _EndTarget; // what the camera follows during the flight, and after it

    LoginBgMap() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
    void Destroyed() override;

private:
    void MakeStage();
    void Stay(); // called when the flight has ended
    void Follow(const Ref<SceneObject>& target);
    Ref<SceneObject> stage; // the map itself; it stands in the world, not in the interface
};
