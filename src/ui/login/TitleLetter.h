// A picture of a letter in the game's name: it changes to the letter in the player's language.
#pragma once

#include "engine/Component.h"

class TitleLetter : public Component {
protected:
    void Created() override;
};
