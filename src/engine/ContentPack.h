// A content pack is one file of named assets. A damaged file can't be opened.
//
//     std::shared_ptr<ContentPack> pack = ContentPack::Open(path);
//     std::shared_ptr<TextAsset> table = pack->Load<TextAsset>("Monsters");
//
// A type of asset is a class with a PackType and a FromPack: see engine/Assets.h. The game adds types of its own, which
// read their fields from JSON.
#pragma once

#include "engine/Standard.h"

struct PackEntry {
    std::string Name;
    std::string Type;
    std::string_view Bytes;    // valid as long as the pack is open
    bool IsForAnyName = false; // the pack has no entry of the wanted name, and this one stands in for any name
};

// Lets a routine wait for an asset. The wait only takes one pass, since an open pack is in memory as a whole. Asset is
// null when the pack has none of that name and type.
template <typename T>
struct AssetRequest {
    std::shared_ptr<T> Asset;
    bool IsDone() const { return true; }
};

class ContentPack {
public:
    // Returns null when the file is missing or damaged, or isn't a content pack.
    static std::shared_ptr<ContentPack> Open(const std::string& path);
    static std::shared_ptr<ContentPack> OpenBytes(std::string bytes);

    // Upper and lower case don't matter in names. An entry named "*" stands in for every missing name of its type, so
    // that stand-in content doesn't need one entry for each monster. "*(S)" does so for the names that end with "(S)".
    // Returns nothing when no entry fits.
    std::optional<PackEntry> Find(std::string_view name, std::string_view type) const;
    const std::vector<PackEntry>& Entries() const { return entries; }

    // Returns the same object each time while the pack is open.
    template <typename T>
    std::shared_ptr<T> Load(std::string_view name) {
        std::optional<PackEntry> entry = Find(name, T::PackType);
        return entry ? Make<T>(*entry) : nullptr;
    }
    template <typename T>
    std::shared_ptr<AssetRequest<T>> LoadAsync(std::string_view name) {
        return std::make_shared<AssetRequest<T>>(AssetRequest<T>{Load<T>(name)});
    }
    // Every asset of the type, in the order of the pack.
    template <typename T>
    std::vector<std::shared_ptr<T>> LoadAll() {
        std::vector<std::shared_ptr<T>> assets;
        for (const PackEntry& entry : entries)
            if (entry.Type == T::PackType && !entry.Name.starts_with('*'))
                if (std::shared_ptr<T> asset = Make<T>(entry)) assets.push_back(std::move(asset));
        return assets;
    }

private:
    ContentPack() = default;
    bool ReadEntries();
    static std::string KeyOf(std::string_view name, std::string_view type);
    template <typename T>
    std::shared_ptr<T> Make(const PackEntry& entry) {
        std::shared_ptr<void>& held = loaded[KeyOf(entry.Name, entry.Type)];
        if (!held) held = T::FromPack(entry);
        return std::static_pointer_cast<T>(held);
    }

    std::string bytes;
    std::vector<PackEntry> entries;
    std::unordered_map<std::string, int> places; // indices in `entries`, by name and type
    std::unordered_map<std::string, std::shared_ptr<void>> loaded;
};

// Puts a pack together.
class PackWriter {
public:
    void Add(std::string_view name, std::string_view type, std::string_view bytes);
    std::string Bytes() const;

private:
    std::string index, data;
    uint32_t count = 0;
};
