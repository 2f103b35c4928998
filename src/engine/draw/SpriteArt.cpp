/*
 * Keeps two maps from sprite names to pictures, shared by the whole program: those that were added
 * and those drawn on demand. Find tries them in that order and has Art draw a picture only when
 * both lack the name, then stores it for later calls. NameOf searches the same maps backwards.
 */
#include "engine/draw/SpriteArt.h"

#include "engine/Art.h"
#include "engine/TextMap.h"

namespace {
struct Pictures {
    TextMap<std::shared_ptr<const Picture>> FromContent, Drawn; // by the sprite's name
};
Pictures& All() {
    static Pictures pictures;
    return pictures;
}
} // namespace

std::shared_ptr<const Picture> SpriteArt::Find(std::string_view name) {
    Pictures& all = All();
    if (auto found = all.FromContent.find(name); found != all.FromContent.end()) return found->second;
    if (auto found = all.Drawn.find(name); found != all.Drawn.end()) return found->second;
    auto picture = Art::Used().Sprite(name);
    all.Drawn.emplace(name, picture);
    return picture;
}

bool SpriteArt::Add(const std::string& name, std::string_view png, PictureRims rims) {
    // Decoded before the map is touched, so unusable data leaves an earlier picture of that name
    // in place.
    auto picture = Picture::FromPng(png, rims);
    if (!picture) return false;
    Add(name, std::move(picture));
    return true;
}
void SpriteArt::Add(const std::string& name, std::shared_ptr<const Picture> picture) {
    All().FromContent[name] = std::move(picture);
}
bool SpriteArt::Has(const std::string& name) {
    return All().FromContent.contains(name);
}
std::string SpriteArt::NameOf(const Picture& picture) {
    for (const auto* pictures : {&All().FromContent, &All().Drawn})
        for (const auto& [name, one] : *pictures)
            if (one.get() == &picture) return name;
    return "";
}
