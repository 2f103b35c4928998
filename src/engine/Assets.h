// The kinds of assets that the engine itself knows.
#pragma once

#include "engine/ContentPack.h"

// A text with its bytes as the pack stores them.
struct TextAsset {
    static constexpr std::string_view PackType = "text";
    std::string Name;
    std::string Bytes;
    // Without the mark that some editors put before UTF-8.
    std::string_view Text() const;
    static std::shared_ptr<TextAsset> FromPack(const PackEntry& entry);
};

// A picture of the interface, known by its name. Loading it makes engine/draw/SpriteArt.h find its pixels.
struct Sprite {
    static constexpr std::string_view PackType = "sprite";
    std::string Name;
    int Width = 0, Height = 0;
    // The rims that keep their width when it is stretched.
    float Left = 0, Top = 0, Right = 0, Bottom = 0;
    std::string Png; // may be empty: art is then drawn for its name
    static std::shared_ptr<Sprite> FromPack(const PackEntry& entry);
    std::string ToPack() const;
};

// Sprites that travel together. In a pack it is itself a pack of sprites.
class SpriteAtlas {
public:
    static constexpr std::string_view PackType = "atlas";
    SpriteAtlas(std::string name, std::shared_ptr<ContentPack> sprites)
        : Name(std::move(name)), sprites(std::move(sprites)) {}
    std::string Name;
    std::shared_ptr<Sprite> Find(std::string_view sprite) const; // none when missing
    static std::shared_ptr<SpriteAtlas> FromPack(const PackEntry& entry);

private:
    struct TextHash : std::hash<std::string_view> {
        using is_transparent = void;
    };
    std::shared_ptr<ContentPack> sprites;
    // Rows of lists ask for the same few sprites all the time.
    mutable std::unordered_map<std::string, std::shared_ptr<Sprite>, TextHash, std::equal_to<>> found;
};

struct AudioClip {
    static constexpr std::string_view PackType = "clip";
    std::string Name;
    float Length = 0;  // seconds
    std::string Sound; // OGG or WAV; may be empty: it then lasts its length in silence
    // What the sound device has made of it; filled when it is first heard.
    mutable std::shared_ptr<void> Decoded;
    bool IsMade = false; // a sound is made for its name; so it is when a pack has neither a sound nor a length

    static std::shared_ptr<AudioClip> FromPack(const PackEntry& entry);
    std::string ToPack() const;
};

// What a tree of objects is made from: the text of its layout, which may name a builder.
struct ObjectTemplate {
    static constexpr std::string_view PackType = "template";
    std::string Name;
    std::string Layout;
    static std::shared_ptr<ObjectTemplate> FromPack(const PackEntry& entry);
};
