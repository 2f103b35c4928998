/*
 * Turns the entries of a content pack into assets, and sprites and clips back into bytes. Headed
 * splits what the two ToPack methods write: a line of JSON, then the raw file. Loading a sprite
 * also hands its picture to SpriteArt, while a clip with neither sound nor length asks Art for its
 * length.
 */
#include "engine/Assets.h"

#include "engine/Art.h"
#include "engine/Json.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/draw/SpriteArt.h"

namespace {
// In a pack, sprites and clips begin with a line of JSON. The picture or the sound follows.
struct Headed {
    Json Head;
    std::string Data;
    explicit Headed(std::string_view bytes) {
        // Without a line break, find gives npos, so the whole entry becomes the head. In
        // `{"a":1}`, a line break and `X`, end is 7 and Data is `X`.
        size_t end = std::min(bytes.find('\n'), bytes.size());
        Head = Json::Parse(bytes.substr(0, end));
        // Where no line break was found, end + 1 would lie past the end and substr would throw.
        Data = bytes.substr(std::min(end + 1, bytes.size()));
    }
};
} // namespace

std::string_view TextAsset::Text() const {
    return WithoutByteOrderMark(Bytes);
}
std::shared_ptr<TextAsset> TextAsset::FromPack(const PackEntry& entry) {
    return std::make_shared<TextAsset>(TextAsset{entry.Name, std::string(entry.Bytes)});
}

std::shared_ptr<Sprite> Sprite::FromPack(const PackEntry& entry) {
    Headed read(entry.Bytes);
    auto sprite = std::make_shared<Sprite>();
    sprite->Name = entry.Name;
    sprite->Width = std::clamp(read.Head["width"].Int(), 0, Picture::LongestSide);
    sprite->Height = std::clamp(read.Head["height"].Int(), 0, Picture::LongestSide);
    // The order left, top, right, bottom must stay the same as in ToPack.
    const auto rim = [rims = read.Head["rims"]](int side) { return static_cast<float>(rims[side].Real()); };
    sprite->Rims = {.Left = rim(0), .Top = rim(1), .Right = rim(2), .Bottom = rim(3)};
    sprite->Png = std::move(read.Data);
    // Add needs the name, picture and rims set above. A picture that can't be read is only logged,
    // and the sprite is still returned with its size.
    if (!sprite->Png.empty() && !SpriteArt::Add(sprite->Name, sprite->Png, sprite->Rims))
        Log::Warning("The picture of the sprite {} can't be read", sprite->Name);
    return sprite;
}
std::string Sprite::ToPack() const {
    const Json rims = Json::Array({double(Rims.Left), double(Rims.Top), double(Rims.Right), double(Rims.Bottom)});
    return Json::Object({{"width", Width}, {"height", Height}, {"rims", rims}}).Write() + "\n" + Png;
}

std::shared_ptr<SpriteAtlas> SpriteAtlas::FromPack(const PackEntry& entry) {
    std::shared_ptr<ContentPack> sprites = ContentPack::OpenBytes(std::string(entry.Bytes));
    return sprites ? std::make_shared<SpriteAtlas>(entry.Name, sprites) : nullptr;
}
std::shared_ptr<Sprite> SpriteAtlas::Find(std::string_view sprite) const {
    auto known = found.find(sprite);
    if (known != found.end()) return known->second;
    std::shared_ptr<Sprite> loaded = sprites->Load<Sprite>(sprite);
    // Only hits are kept, so a missing name is looked up in the pack each time.
    if (loaded) found.emplace(sprite, loaded);
    return loaded;
}

std::shared_ptr<AudioClip> AudioClip::FromPack(const PackEntry& entry) {
    Headed read(entry.Bytes);
    float length = std::max(0.f, static_cast<float>(read.Head["length"].Real()));
    // Both must be missing: a clip with a length of 2 and no sound is meant as two seconds of
    // silence.
    const bool isMade = length == 0 && read.Data.empty();
    if (isMade) length = Art::Used().SoundLength(entry.Name);
    return std::make_shared<AudioClip>(AudioClip{entry.Name, length, std::move(read.Data), {}, isMade});
}
std::shared_ptr<AudioClip> AudioClip::ForName(const std::string& name) {
    return FromPack({name, "", "", false});
}
std::string AudioClip::ToPack() const {
    return Json::Object({{"length", double(Length)}}).Write() + "\n" + Sound;
}

std::shared_ptr<ObjectTemplate> ObjectTemplate::FromPack(const PackEntry& entry) {
    return std::make_shared<ObjectTemplate>(ObjectTemplate{entry.Name, std::string(entry.Bytes)});
}
