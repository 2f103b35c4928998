// Developers try the access to the player's pictures and videos: this saves a screenshot among them, uploads a picture
// to the web page for inquiries, and plays a video. The results also appear in the log.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Routine.h"

class Text;

class GalleryTest : public Component {
public:
    void OnClickButton(); // shows in the log that a button of a layout reaches this class
    void ClickSave();
    // These list the newest ones, of which the developer presses one.
    void PickImage(int maxSize); // uploads it; maxSize: the pixels of its longer side, if it has more
    void PickVideo();            // plays it in the system's own player
    void PickImageOrVideo();     // tells which of the two it is
    void ClickFound(int place);

    List<Ref<Text>> Text_Found;
    Ref<Text> Text_Result;

    GalleryTest() : Component(Steps::None) {}

private:
    Routine TakeScreenshotAndSave();
    void Tell(const std::string& line);
    using Picked = std::function<void(const std::string& path)>;
    void Offer(std::vector<std::string> paths, const char* kind, Picked then);
    void SendPicture(const std::string& path, int maxSize);
    RunningRoutine saving;
    std::vector<std::string> found;
    std::string kindOfFound; // "Image", "Video" or "Media", for the log
    Picked picked;
};
