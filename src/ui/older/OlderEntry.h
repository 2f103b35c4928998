// On a button of the older menu: makes it pale while its window can't be opened yet, and keeps its red dot away. A
// press says why.
#pragma once

#include "engine/Component.h"
#include "ui/older/OlderStory.h"

enum class LevelLimitUI : int32_t;
enum class enum_UICon : int32_t;

class OlderEntry : public Component {
public:
    OlderStory Story = OlderStory::Mainland; // how far the story must have come
    LevelLimitUI Level{};                    // the level from which the window opens
    enum_UICon Window{};                     // the newer window for the same, whose level counts, too

    OlderEntry() : Component(Steps::None) {}
    bool IsOpen() const; // false while the window can't be opened yet

protected:
    void Enabled() override;
};
