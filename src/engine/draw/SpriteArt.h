// Finds the picture for the name of a sprite. The pictures of content packs come first. For any other name the game
// draws one (engine/Art.h), which is always the same for the same name.
#pragma once

#include "engine/draw/Picture.h"

class SpriteArt {
public:
    static std::shared_ptr<const Picture> Find(std::string_view name);
    // Adds the picture of a content pack. False when the data is no usable PNG. Pictures that were returned before stay
    // valid.
    static bool Add(const std::string& name, std::string_view png, PictureRims rims = {});
    // Adds a picture that the game has drawn itself, for example from data.
    static void Add(const std::string& name, std::shared_ptr<const Picture> picture);
    static std::string NameOf(const Picture& picture); // empty when the picture has no name
    static bool Has(const std::string& name);          // whether a picture was added for that name
};
