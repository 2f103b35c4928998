// On a button of the older menu. The button opens an older window or, while that doesn't open yet, the newer one for
// the same. If neither can be opened, the button is pale, and its OlderLock says what it waits for. A press says more.
#pragma once

#include "engine/Component.h"
#include "ui/older/OlderStory.h"

#include <optional>
#include <string>

class Text;
enum class LevelLimitUI : int32_t;

class OlderEntry : public Component {
public:
    OlderStory Story = OlderStory::Mainland; // how far the story must have come for the older window
    LevelLimitUI Level{};                    // the level from which that one opens
    // The tile of the main menu for the same, such as "Menu_Mail". Both are open or closed together. Empty: there is
    // none, and only the story counts.
    std::string Newer;

    bool IsOpen() const { return !Lock(); } // whether a press opens a window
    static void LookAgain();                // the level or the story has changed while the menu may be open

    OlderEntry() : Component(Steps::None) {}

protected:
    void Created() override;
    void Enabled() override;

private:
    // The two handlers of a press, in their order: that of the layout, and our own. One of them is switched on.
    enum { OpensOlder, OpensNewer };
    std::optional<std::string> Lock() const; // the words beside the padlock; none while the entry is open
    bool HasOlder() const;                   // whether the older window opens by now
    void OpenNewer();
};

// A padlock with "퀘스트" beside it.
class OlderLock : public Component {
public:
    void Show(const std::optional<std::string>& when); // none hides the lock

    Ref<Text> Text_When;

    OlderLock() : Component(Steps::None) {}
};
