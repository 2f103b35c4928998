// On a part of the main screen: when a window covers some of it, the whole part is hidden until the window closes. Half
// a face or the lower edge of a number would tell nothing. What counts as a window says its background: see
// content/layout/looks.txt.
#pragma once

#include "engine/Component.h"
#include "ui/framework/widgets/HandOnPart.h"

class CanvasGroup;

class GivesWay : public Component {
public:
    static bool IsWindowOpen(); // whether a window is open that takes the player's eyes from the field
    static void Look();         // looks which parts have to go; called by itself every few frames
    static void LookSoon();     // looks again in this frame, since a window has opened or closed

    bool ToAny = false;    // also goes when the window doesn't cover this part
    bool ToBosses = false; // also goes in fights with a boss or in a siege: what lies below this part may be deadly
    // Parts with the same name go together. A part whose name begins with another part's name goes with that one, too,
    // but not the other way round: "FightSide" goes with "Fight".
    std::string Group;
    bool StaysAlone = false; // for now this part stays, even when the others of its group go

    bool IsAway() const { return isAway; } // the part is hidden

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;
    void LateStep() override;

private:
    bool HasToGo(const WindowsInSight& windows, bool isBossFight);
    void Show(bool on);

    Ref<CanvasGroup> group;
    // This part itself has to go, because of a window or a boss; the others of its group may not have to.
    bool isCut = false;
    bool isAway = false;
    HandOnPart hand;
};
