// On a button of the older menu: makes it pale while its window can't be opened yet, and its OlderLock says what it
// waits for. A press says more.
#pragma once

#include "engine/Component.h"
#include "ui/older/OlderStory.h"

class Text;
enum class LevelLimitUI : int32_t;
enum class enum_UICon : int32_t;

class OlderEntry : public Component {
public:
    OlderStory Story = OlderStory::Mainland; // how far the story must have come
    LevelLimitUI Level{};                    // the level from which the window opens
    enum_UICon Window{};                     // the newer window for the same, whose level counts, too

    bool IsOpen() const; // whether its window can be opened
    // The level for both: that of the older window, or of the newer one for the same if that is higher.
    static int LeastLevel(LevelLimitUI older, enum_UICon newer);

    OlderEntry() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    int LeastLevel() const { return LeastLevel(Level, Window); }
};

// A padlock with "퀘스트" or "Lv.50" beside it.
class OlderLock : public Component {
public:
    void Show(const std::string& when); // when: an empty text hides the lock

    Ref<Text> Text_When;

    OlderLock() : Component(Steps::None) {}
};
