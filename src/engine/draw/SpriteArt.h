// Finds the picture for a sprite name. Pictures of content packs come first; for every other name the game has one
// drawn (engine/Art.h), always the same for the same name.
#pragma once

#include "engine/draw/Picture.h"

class SpriteArt {
public:
    static std::shared_ptr<const Picture> Find(std::string_view name);
    // Adds the picture of a content pack; false when the data is no usable PNG. Pictures already handed out stay valid.
    static bool Add(const std::string& name, std::string_view png, PictureRims rims = {});
    // One that is drawn from more than its name.
    static void Add(const std::string& name, std::shared_ptr<const Picture> picture);
    static std::string NameOf(const Picture& picture); // empty when it has none
    static bool Has(const std::string& name);          // it was added
};
