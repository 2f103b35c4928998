// On a tile of the menu: opens the one of the older windows.
#pragma once

#include "engine/Component.h"

class OlderMenuTile : public Component {
public:
    OlderMenuTile() : Component(Steps::None) {}
    void OpenOlderMenu();
};
