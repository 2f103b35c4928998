// Sends pictures to the web service: a clan's own mark, or any other to a page that takes some.
#pragma once

#include "engine/Component.h"
#include "engine/Routine.h"

// Tells what the page answers, or why it didn't.
struct ImageUpload {
    std::string url;
    std::string fieldName;                     // of the file; the field "name" says it, too
    std::string fileName = "defaultImageName"; // without its ending
    std::string picture;                       // a PNG
    std::function<void(const std::string&)> OnErrorAction, OnCompleteAction;
};

class ImageUploader : public Component {
public:
    static Ref<ImageUploader> Initialize(); // always the same one
    // A clan's own mark, for the clan of who is signed in. Tells whether it was taken.
    void ClickUploadBtn(const std::string& imgPath, std::function<void(bool)> OnCompleteUpload);
    void Upload(ImageUpload upload); // any other picture

    ImageUploader() : Component(Steps::None) {}

private:
    Routine JsonUpload(std::string picture, std::function<void(bool)> OnCompleteUpload);
    Routine StartUploading(ImageUpload upload);
};
