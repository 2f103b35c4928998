// On a tile of the main menu: makes it pale and shows a padlock while its window can't be opened. A press says why.
#pragma once

#include "engine/Component.h"

#include <optional>
#include <string>

class Text;
enum class enum_UICon : int32_t;

class ClosedTile : public Component {
public:
    enum_UICon Window{};
    Ref<SceneObject> Padlock;
    Ref<Text> Text_Level; // the level from which the window opens

    // What stands beside the padlock: "Lv.100", or nothing when it isn't the level that is missing. None while the
    // window can be opened.
    std::optional<std::string> Lock() const;

    // Whether this red dot is on a tile that is closed, where the player can't look at what is new. BadgeManager_New
    // doesn't light it then.
    static bool HidesDot(const SceneObject& dot);

protected:
    void Step() override;

private:
    std::optional<std::string> shown;
};
