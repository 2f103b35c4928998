// The list of content packs, itself a pack: a line for each, with tabs between its cells.
#pragma once

#include "engine/Standard.h"

// Packs that are known by their names; those of DataHolder::PackPlaces() come beside them.
struct PackName {
    static constexpr const char* List = "assetbundle_list";
    static constexpr const char* Tables = "en_textdata"; // enciphered
    static constexpr const char* Atlases = "sprite_atlas";
};

struct PackLine {
    static constexpr float Megabyte = 1048576;

    std::string Name;
    int Version = 0;                   // a device fetches what has a higher one than it has taken over
    float Size = 0;                    // in megabytes
    std::string Downloading, Applying; // what the player reads meanwhile

    static std::optional<PackLine> Read(const std::string& line); // none when it can't be read, which is logged
    std::string Write() const;
};
