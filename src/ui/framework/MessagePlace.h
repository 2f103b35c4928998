// On the plate of a short message, such as a toast or a banner: makes it as large as its text, and keeps it where the
// player reads and presses nothing. That is at the upper edge of the screen or near it; of several messages, one stands
// below the other.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

#include <optional>

class MessagePlace : public Component {
protected:
    void Enabled() override;
    void Disabled() override;
    void LateStep() override;

private:
    void FitToText();       // a long text gets a second line
    void KeepFree();        // moves off what the player may want to read or press
    Rect FreePlace() const; // in pixels, with the space around the plate
    void ShowFight() const; // makes the background clear while somebody fights behind the message

    std::string fitted;  // the text for which the plate's size was calculated
    double nextLook = 0; // when to check again whether the plate covers something, in real time
};

// Where the screen shows the player's own character, so that messages don't hide him in a fight.
std::optional<Rect> OwnFigureBox(); // with his name, in pixels; nothing if he can't be seen
