// On a tile of the main menu: pale and with a padlock while its window can't be opened. A press tells why.
#pragma once

#include "engine/Component.h"

class Text;

class ClosedTile : public Component {
public:
    int Window = 0; // its enum_UICon
    Ref<SceneObject> Padlock;
    Ref<Text> Text_Level; // from which on it opens

protected:
    void Step() override;

private:
    bool isClosed = false;
};
