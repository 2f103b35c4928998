// Tells the second press of a double press from one of its own. Many people press everything twice, and fingers bounce.
// So the second press belongs to what the first one has hit, and a double press does what one press does. The second
// one does nothing, and nobody sees it,
//   - if something else has come to lie there, which the player can't have meant yet;
//   - if it hits the same control, and the first one has asked the server there, or has switched something: a window, a
//     list or a tick is shown or hidden since, or has another picture; or the control is dead now.
// All others count, however quickly they follow each other, such as those on the digits of a number. A finger that
// slides, or stays on the stick, isn't the second press of a double one: it moves lists and steers, see Pointer.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class DoublePress {
public:
    static constexpr float Longest = 0.3f; // seconds from the end of the first press to the second one

    // Whether a press there would do nothing now.
    static bool IsSecond(Vector2 point);

    // --- For whoever does what one press does once. At other times than during a press, these do nothing.
    static void HappensOnce(); // such as asking the server, also on what is PressedAgain
    static void Switches();    // something on or off of which nothing was shown, hidden or drawn otherwise
    // When the press has begun that is being handled, in seconds of real time; otherwise now. For whoever decides
    // himself whether it is the second one: a finger may stay for long.
    static float Began();
    // An object was shown or hidden, or an image has got another sprite.
    static void Changes(const void* part);
    // A window has come into view, or shows something new by the buttons that it had before. The last press counts as
    // what has opened it, even if it was a moment ago.
    static void HasCome(const SceneObject& window);

    // --- For Pointer
    static void Ends(float since) { began = since; }                       // the press that has begun then
    static void Handle(Vector2 point, const std::function<void()>& press); // what the player presses now
    static void Watch(); // called every frame: sees what comes to lie where he has pressed
    static void Reset(); // the next press is one of its own
    // The earliest time at which what Pointer sees now may have been pressed: any time during the last frame, which is
    // long where a window was made.
    static float EarliestOfFrame();
    static inline float LeftOut = 0; // seconds of the last frame that the clock leaves out, since it has hung

private:
    static inline float began = 0;
};

// "with=EachPressCounts" on a control, or around several: they are meant to be pressed quickly, whatever a press does.
// Around several, the next press also counts if another of them has come to lie there, such as the next thing on the
// ground.
class EachPressCounts : public Component {
public:
    EachPressCounts() : Component(Steps::None) {}
};

// "with=PressedAgain" on a control, or around several: a second press has a meaning of its own, such as using the thing
// whose details the first one has shown. But what asks the server doesn't do so twice.
class PressedAgain : public Component {
public:
    PressedAgain() : Component(Steps::None) {}
};
