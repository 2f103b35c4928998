// On a part of the main screen: when a window lies over some of it, all of it is out of view until the window closes.
// Half a face or the lower edge of a number tells nothing.
#pragma once

#include "engine/Component.h"

class CanvasGroup;
class WindowsInSight;

class GivesWay : public Component {
public:
    static bool IsWindowOpen(); // one that takes the player's eyes from the field
    static void Look();         // by itself, each fourth frame at most
    static void LookSoon();     // still in this frame: a window has opened or closed

    bool ToAny = false;    // also when that window lies elsewhere
    bool ToBosses = false; // also while one fights the player: what lies below it may be deadly
    // Parts of one name go together. One whose name begins with another's goes with that, too, but not the other way:
    // "FightSide" with "Fight".
    std::string Group;
    bool StaysAlone = false; // for now this one is seen also without them

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;
    void LateStep() override;

private:
    void Show(bool on);
    bool IsLifted() const;
    // Whether it has to go. What the player presses or points at is held for a moment.
    bool GoesForBoss();
    bool GoesForWindows(const WindowsInSight& windows);
    void HoldWhilePressed();

    Ref<CanvasGroup> group;
    bool isCut = false, isAway = false;
    double heldUntil = 0, grownUntil = 0; // after a press, and after the mouse has pointed at it
    float pointedUntil = 0;               // real time, from the start of a boss fight on
};
