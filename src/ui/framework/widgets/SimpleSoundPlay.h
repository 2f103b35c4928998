// Plays the sound `soundname` when its object is shown or hidden, or when a button or an animation says so.
//
//     image … with=SimpleSoundPlay soundname=Sound_UI_Yut
#pragma once

#include "engine/Component.h"

class SimpleSoundPlay : public Component {
public:
    void PlaySound();
    void Play(bool on); // for animations, which set values: plays the sound if `on`
    void PlaySound_String(const std::string& TempSoundName); // another sound, at once
    void TestDebug();                                        // writes the sound's name into the log

    std::string soundname;
    bool PlayOnWake = true, PlayOnDisable = false; // whether it plays when the object is shown, and when it is hidden
    float Delay = 0;                               // seconds until it plays

    SimpleSoundPlay() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
};
