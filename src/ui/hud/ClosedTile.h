// On a tile of the main menu: pale and with a padlock while its window can't be opened. A press tells why.
#pragma once

#include "engine/Component.h"

class ClosedTile : public Component {
public:
    int Window = 0; // its enum_UICon
    Ref<SceneObject> Padlock;

protected:
    void Step() override;

private:
    bool isClosed = false;
};
