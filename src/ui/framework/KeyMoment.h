// Keys answer only what the player has seen. When a window, a dialog or a talk has just come into view, a key is meant
// for what was there before. So every key that answers, goes on or refuses asks here first. Each window gets this
// component from UICon::ComeIntoView.
#pragma once

#include "engine/Component.h"

class KeyMoment : public Component {
public:
    static constexpr float Length = 0.5f; // seconds
    // The window has come into view, or asks something else from now on.
    static void Begin(SceneObject& window);
    // Whether the windows that contain `part` have been in view for so long.
    static bool IsOver(const SceneObject& part, float length = Length);
    // The same for keys that agree to nothing: they needn't wait if the player's last press has opened the windows.
    static bool IsOverOrExpected(const SceneObject& part);
    // How much of the last frame the player has seen. A long frame has shown him nothing new.
    static float SeenOfFrame();

protected:
    void Enabled() override { seenFor = 0; }
    void Step() override { seenFor += SeenOfFrame(); }

private:
    float seenFor = 0;       // seconds
    bool isExpected = false; // the player's last press has opened it
};
