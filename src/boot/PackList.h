// The list of content packs. It is a pack itself, with a line for each of the others, whose cells are separated by
// tabs.
#pragma once

#include "engine/Standard.h"

// Packs that the client knows by name, besides those in DataHolder::PackPlaces().
struct PackName {
    static constexpr const char* List = "assetbundle_list";
    static constexpr const char* Tables = "en_textdata"; // encrypted
    static constexpr const char* Atlases = "sprite_atlas";
    static constexpr const char* Music = "bgm_version"; // a pack with all music, which the list may name without one
    // These lines of the list have only a version, and no pack. With it, game/rules/GameSounds.cpp fetches each sound.
    static constexpr std::array<std::string_view, 2> VersionsOfSounds{Music, "audio_version"};
};

// What the client does with a pack of the list.
enum class PackUse : uint8_t {
    SwitchedOff, // nothing, as if it weren't in the list
    LeftAlone,   // nothing, either, but it counts as one of the list
    OnlyVersion, // notes the line's version, see VersionsOfSounds
    Opened       // fetches and opens it
};
PackUse UseOfPack(std::string_view name);

struct PackLine {
    static constexpr float Megabyte = 1048576;

    std::string Name;
    int Version = 0;                   // a device fetches the pack when this is higher than the version that it has
    float Size = 0;                    // in megabytes
    std::string Downloading, Applying; // what the player reads during the download, and while the pack is opened

    static std::optional<PackLine> Read(const std::string& line); // none, with a log line, when the line can't be read
    std::string Write() const;
};
