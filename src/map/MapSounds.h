// Sounds and music that belong to a place on the map.
#pragma once

#include "engine/Component.h"

class AudioSource;
class Collider;
enum class PlayType : int32_t;

// A brook, a forge, a bird now and then.
class Object_SoundPlay : public Component {
public:
    // Follows the volume that the player has chosen. While an enhancement or a draw fills the screen, the sound is
    // silent.
    void SetBGMSound();

    Ref<AudioSource> _AudioSource;
    PlayType _PlayType{};
    float _DelayTime = 0; // seconds before the sound, or between two of them
    std::string _AudioName;

    Object_SoundPlay() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;

private:
    Routine PlayLater(bool again);
    void PlaySound();
    float ChosenVolume() const; // that of music for sounds that never end, and that of effects for others
};

// An area with music of its own. When the player leaves it, the music of the place around it plays again.
class SoundTrigger : public Component {
public:
    // The music of the place where the player stands: that of such an area, or else that of the inner map. While a
    // sacred object is fought for there, it is that of the fight.
    static std::string MusicHere();

    // The area's music, and what plays after it (empty: the inner map's music)
    std::string _str_PlayClipName, _str_BGMName;
    Ref<SceneObject> parent; // the area moves with this object; null: it stays in its place

    SoundTrigger() : Component(Steps::None) {}

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;

private:
    static bool IsOwnCharacter(const Collider& other);
    void EndMusic();      // and begins what plays after it
    bool IsHeard() const; // false while the character isn't in it, and during a fight with music of its own
};
