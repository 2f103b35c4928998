// Developers try the access to the player's pictures: this saves a screenshot among them, and uploads one of them to
// the web page for inquiries. The results also appear in the log.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Routine.h"

class Text;

class GalleryTest : public Component {
public:
    void ClickSave();
    void PickImage(); // lists the newest pictures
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
