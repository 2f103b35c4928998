// On a tile of the main menu: makes it pale and shows a padlock while its window can't be opened. A press says why.
#pragma once

#include "engine/Component.h"

#include <optional>
#include <string>

class Text;

class ClosedTile : public Component {
public:
    int Window = 0; // an enum_UICon
    Ref<SceneObject> Padlock;
    Ref<Text> Text_Level; // the level from which the window opens

    // What stands beside the padlock: "Lv.100", or nothing when it isn't the level that is missing. None while the
    // window can be opened.
    std::optional<std::string> Lock() const;

protected:
    void Step() override;

private:
    std::optional<std::string> shown;
};
