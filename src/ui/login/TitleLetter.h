// On the picture of a letter of the game's name: it shows that of the player's language.
#pragma once

#include "engine/Component.h"

class TitleLetter : public Component {
protected:
    void Created() override;
};
