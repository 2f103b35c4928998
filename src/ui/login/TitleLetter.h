// Makes a picture of a letter in the game's name, or of its seal, the one in the player's language.
#pragma once

#include "engine/Component.h"

class TitleLetter : public Component {
protected:
    void Created() override;
};
