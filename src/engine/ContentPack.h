// Content packs: one file of named assets. Damaged files don't open.
//
//     std::shared_ptr<ContentPack> pack = ContentPack::Open(path);
//     std::shared_ptr<TextAsset> table = pack->Load<TextAsset>("Monsters");
//
// Kinds of assets are classes with a PackType and a FromPack; see engine/Assets.h. The game adds its own for its
// descriptions: a record that reads its fields from the entry's JSON.
#pragma once

#include "engine/Standard.h"

struct PackEntry {
    std::string Name;
    std::string Type;
    std::string_view Bytes;    // live as long as the pack is open
    bool IsForAnyName = false; // the pack lacks the name that was asked for
};

// A load that a routine waits for: for one pass, since an open pack has all of it in memory. The asset is none when the
// pack has none of that name and kind.
template <typename T>
struct AssetRequest {
    std::shared_ptr<T> Asset;
    bool IsDone() const { return true; }
};

class ContentPack {
public:
    // None when the file is missing, cut, changed or no pack.
    static std::shared_ptr<ContentPack> Open(const std::string& path);
    static std::shared_ptr<ContentPack> OpenBytes(std::string bytes);

    // Names are found without regard to case. An entry named "*" answers for every name of its type that the pack
    // lacks: stand-in content needs no entry a monster. "*(S)" does so for the names that end with "(S)". None when
    // there is no such entry.
    std::optional<PackEntry> Find(std::string_view name, std::string_view type) const;
    const std::vector<PackEntry>& Entries() const { return entries; }

    // The same object each time while the pack is open.
    template <typename T>
    std::shared_ptr<T> Load(std::string_view name) {
        std::optional<PackEntry> entry = Find(name, T::PackType);
        return entry ? Make<T>(*entry) : nullptr;
    }
    template <typename T>
    std::shared_ptr<AssetRequest<T>> LoadAsync(std::string_view name) {
        return std::make_shared<AssetRequest<T>>(AssetRequest<T>{Load<T>(name)});
    }
    // Every asset of the kind, in the order of the pack.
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
    std::unordered_map<std::string, int> places; // by name and type, and by name alone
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
