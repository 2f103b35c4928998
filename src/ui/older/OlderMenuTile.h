// A tile of the menu that opens the menu of the older windows.
#pragma once

#include "engine/Component.h"

class OlderMenuTile : public Component {
public:
    OlderMenuTile() : Component(Steps::None) {}
    void OpenOlderMenu();
};
