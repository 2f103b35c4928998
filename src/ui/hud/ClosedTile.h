// On a tile of the main menu: makes it pale and shows a padlock while its window can't be opened. A press says why.
#pragma once

#include "engine/Component.h"

class Text;

class ClosedTile : public Component {
public:
    int Window = 0; // an enum_UICon
    Ref<SceneObject> Padlock;
    Ref<Text> Text_Level; // the level from which the window opens

protected:
    void Step() override;

private:
    bool isClosed = false, showsLevel = false;
};
