// Sends a clan's own mark to the web service.
#pragma once

#include "engine/Component.h"
#include "engine/Routine.h"

class ImageUploader : public Component {
public:
    static Ref<ImageUploader> Initialize(); // always the same one
    void ClickUploadBtn(const std::string& imgPath);

    ImageUploader() : Component(Steps::None) {}

private:
    Routine JsonUpload(std::string picture);
};
