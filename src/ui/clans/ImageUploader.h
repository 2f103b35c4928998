// Sends pictures to the web service: a clan's own mark, or any other picture.
#pragma once

#include "engine/Component.h"
#include "engine/Routine.h"

enum class ImageType { PNG, JPG };

// OnCompleteAction gets what the web page answers, OnErrorAction why it didn't answer.
struct ImageUpload {
    std::string url;
    std::string fieldName; // the name of the form field with the file; the field "name" gets the same text
    std::string fileName = "defaultImageName"; // without the file extension
    std::string picture;                       // the bytes of a PNG file, whatever is sent
    ImageType type = ImageType::PNG;           // as what it is sent
    std::function<void(const std::string&)> OnErrorAction, OnCompleteAction;
};

class ImageUploader : public Component {
public:
    static Ref<ImageUploader> Initialize(); // returns the only instance
    // Sends a picture as the mark of the player's clan. OnCompleteUpload learns whether it was accepted.
    void ClickUploadBtn(const std::string& imgPath, std::function<void(bool)> OnCompleteUpload);
    void Upload(ImageUpload upload); // any other picture

    ImageUploader() : Component(Steps::None) {}

private:
    Routine JsonUpload(std::string picture, std::function<void(bool)> OnCompleteUpload);
    Routine StartUploading(ImageUpload upload);
};
