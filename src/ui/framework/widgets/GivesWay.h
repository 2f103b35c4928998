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
    bool isCut = false;  // it has to go for a window or a boss, whatever its group does
    bool isAway = false; // out of view
    // Until then, in real time, it stays though it should go:
    double heldUntil = 0;   // the player has just pressed it
    double grownUntil = 0;  // it only touches the window because it has grown below the mouse
    float pointedUntil = 0; // the mouse lies on it as a boss fight begins; 0 outside of one
};
