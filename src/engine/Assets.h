// The kinds of assets that the engine itself knows.
#pragma once

#include "engine/ContentPack.h"
#include "engine/TextMap.h"
#include "engine/draw/Picture.h"

// A text with its bytes as the pack stores them.
struct TextAsset {
    static constexpr std::string_view PackType = "text";
    std::string Name;
    std::string Bytes;
    std::string_view Text() const; // without a byte order mark
    static std::shared_ptr<TextAsset> FromPack(const PackEntry& entry);
};

// A picture of the interface, known by its name. Loading a sprite also gives its pixels to engine/draw/SpriteArt.h.
struct Sprite {
    static constexpr std::string_view PackType = "sprite";
    std::string Name;
    int Width = 0, Height = 0;
    PictureRims Rims;
    std::string Png; // a PNG file; if empty, art is drawn for the sprite's name
    static std::shared_ptr<Sprite> FromPack(const PackEntry& entry);
    std::string ToPack() const;
};

// Sprites that are packed together. In a content pack, an atlas is itself a pack of sprites.
class SpriteAtlas {
public:
    static constexpr std::string_view PackType = "atlas";
    SpriteAtlas(std::string name, std::shared_ptr<ContentPack> sprites)
        : Name(std::move(name)), sprites(std::move(sprites)) {}
    std::string Name;
    std::shared_ptr<Sprite> Find(std::string_view sprite) const; // null when the atlas has no such sprite
    static std::shared_ptr<SpriteAtlas> FromPack(const PackEntry& entry);

private:
    std::shared_ptr<ContentPack> sprites;
    // The sprites that were asked for before, since rows of lists ask for the same few all the time.
    mutable TextMap<std::shared_ptr<Sprite>> found;
};

struct DecodedClip; // see Audio.cpp

struct AudioClip {
    static constexpr std::string_view PackType = "clip";
    std::string Name;
    float Length = 0;  // seconds
    std::string Sound; // an OGG or WAV file; if empty, the clip is silent for its length
    // What the sound device plays. It is decoded when the clip is heard, and only kept for some time.
    mutable std::weak_ptr<DecodedClip> Decoded;
    // The sound is made from the clip's name, since the pack has neither a sound nor a length for it.
    bool IsMade = false;

    static std::shared_ptr<AudioClip> FromPack(const PackEntry& entry);
    static std::shared_ptr<AudioClip> ForName(const std::string& name); // needs no pack, since its sound is made
    std::string ToPack() const;
};

// The text of a layout (engine/template/LayoutText.h), from which Templates makes a tree of objects.
struct ObjectTemplate {
    static constexpr std::string_view PackType = "template";
    std::string Name;
    std::string Layout;
    static std::shared_ptr<ObjectTemplate> FromPack(const PackEntry& entry);
};
