// Developers try the player's pictures: saves what the screen shows among them, and uploads one of them to the page for
// inquiries. What comes of it stands in the log, too.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Routine.h"

class Text;

class GalleryTest : public Component {
public:
    void ClickSave();
    void PickImage(); // lists the newest ones
    void ClickFound(int place);

    List<Ref<Text>> Text_Found;
    Ref<Text> Text_Result;

    GalleryTest() : Component(Steps::None) {}

private:
    Routine TakeScreenshotAndSave();
    void Tell(const std::string& line);
    RunningRoutine saving;
    std::vector<std::string> found;
};
