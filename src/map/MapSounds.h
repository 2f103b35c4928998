// Sounds that stand in a map.
#pragma once

#include "engine/Component.h"

class AudioSource;
class Collider;
enum class PlayType : int32_t;

// A brook, a forge, a bird now and then.
class Object_SoundPlay : public Component {
public:
    void SetBGMSound(); // takes over the volume of the settings

    Ref<AudioSource> _AudioSource;
    PlayType _PlayType{};
    float _DelayTime = 0; // seconds
    std::string _AudioName;

    Object_SoundPlay() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;

private:
    Routine PlayLater(bool again);
    void PlaySound();
};

// An area with music of its own. On leaving, the other music comes back.
class SoundTrigger : public Component {
public:
    // What belongs to where the player stands: to such an area, or else to the inner map.
    static std::string MusicHere();

    std::string _str_PlayClipName, _str_BGMName; // its own, and what comes after it if not that of the inner map
    Ref<SceneObject> parent;                     // what it moves with

    SoundTrigger() : Component(Steps::None) {}

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override; // nobody leaves an area that is hidden, such as that of a warp on the same map

private:
    static bool IsOwnCharacter(const Collider& other);
};
