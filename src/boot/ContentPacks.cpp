#include "boot/ContentPacks.h"

#include "boot/PackList.h"
#include "engine/Assets.h"
#include "engine/Ciphers.h"
#include "engine/ContentPack.h"
#include "engine/Files.h"
#include "engine/Json.h"
#include "engine/Log.h"
#include "tables/DataHolder.h"

#include <chrono>
#include <filesystem>

namespace fs = std::filesystem;

// Tables, texts and the ground of maps have folders of their own. All other entries of a pack are files
// packs/PACK/NAME.TYPE. A file named "any" is used for all names that the pack doesn't contain, "any(S)" for those that
// end with S.
namespace {
std::vector<fs::path> FilesIn(const fs::path& folder) {
    std::error_code error;
    std::vector<fs::path> found;
    for (const fs::directory_entry& entry : fs::recursive_directory_iterator(folder, error))
        if (entry.is_regular_file() && entry.path().extension() != ".md") found.push_back(entry.path());
    std::sort(found.begin(), found.end());
    return found;
}

// A digest of names, sizes and times of all files, also of those in folders. It changes when any of them does.
std::string StateOf(const std::vector<fs::path>& paths) {
    std::string files;
    const auto add = [&](const fs::path& file) {
        std::error_code gone;
        files += fmt::format("{} {} {}\n", file.string(), fs::file_size(file, gone),
                             fs::last_write_time(file, gone).time_since_epoch().count());
    };
    for (const fs::path& at : paths)
        if (!fs::is_directory(at))
            add(at);
        else
            for (const fs::path& file : FilesIn(at)) add(file);
    return Ciphers::ToHex(Ciphers::Sha256(files));
}

class Maker {
public:
    Maker(fs::path content, fs::path folder) : content(std::move(content)), folder(std::move(folder)) {}

    void WriteAll() {
        Json keys = Json::Parse(Read(content / "connection.json"));
        std::string list;
        List<std::string> names = DataHolder::PackPlaces().Keys();
        names.Add(PackName::Atlases);
        names.Add(PackName::Tables);
        for (const std::string& name : names) {
            if (UseOfPack(name) == PackUse::LeftAlone) continue;
            const std::string bytes = BytesOf(name, keys);
            Save(name, bytes);
            list += PackLine{name, VersionOf(name), static_cast<float>(bytes.size()) / PackLine::Megabyte,
                             "리소스를 다운로드 중입니다. #MB / $MB", "리소스를 적용합니다."}
                        .Write() +
                    "\n";
        }
        PackWriter pack;
        pack.Add(PackName::List, TextAsset::PackType, list);
        Save(PackName::List, pack.Bytes());
        Save("version.json", Json::Object({{"bundleVer", std::to_string(VersionOf(PackName::List))},
                                           {"gainedKey", keys["tableKey"].Text()},
                                           {"gainedIv", keys["tableVector"].Text()}})
                                 .Write());
    }

private:
    std::string BytesOf(const std::string& name, const Json& keys) const {
        PackWriter pack;
        for (const fs::path& file : FilesIn(content / "packs" / name)) {
            std::string entry = file.stem();
            if (entry == "any" || entry.starts_with("any(")) entry.replace(0, 3, "*");
            pack.Add(entry, file.extension().string().substr(1), Read(file));
        }
        if (name == "map_prefab")
            for (const fs::path& file : FilesIn(content / "maps"))
                pack.Add(file.stem().string() + "_Object", TextAsset::PackType, Read(file));
        if (name == PackName::Atlases) AddAtlases(pack);
        if (name == PackName::Tables)
            pack.Add(name, TextAsset::PackType, Tables(keys["tableKey"].Text(), keys["tableVector"].Text()));
        return pack.Bytes();
    }
    static std::string Read(const fs::path& path) {
        std::optional<std::string> bytes = Files::Read(path);
        if (!bytes) throw std::runtime_error(path.string() + " can't be read");
        return *std::move(bytes);
    }
    void Save(const std::string& name, const std::string& bytes) const {
        fs::path path = folder / name;
        if (Files::Read(path) != bytes && !Files::Write(path, bytes))
            throw std::runtime_error(path.string() + " can't be written");
    }
    // The time at which the pack last changed, in seconds. Clients fetch a pack when its version is higher than the one
    // they have.
    int VersionOf(const std::string& name) const {
        const auto changed = std::chrono::file_clock::to_sys(fs::last_write_time(folder / name)).time_since_epoch();
        return static_cast<int>(std::chrono::duration_cast<std::chrono::seconds>(changed).count());
    }
    // The pictures of the interface are drawn by the client for their names, so each atlas only has an entry "*".
    static void AddAtlases(PackWriter& pack) {
        PackWriter atlas;
        atlas.Add("*", Sprite::PackType, Sprite{}.ToPack());
        for (const auto& [name, place] : DataHolder::AtlasPlaces())
            pack.Add(name, SpriteAtlas::PackType, atlas.Bytes());
    }
    // The tables are a pack within a pack, encrypted and written as text.
    std::string Tables(const std::string& key, const std::string& vector) const {
        PackWriter tables;
        for (const fs::path& file : FilesIn(content / "tables"))
            tables.Add(file.stem().string(), TextAsset::PackType, Read(file));
        std::optional<std::string> secret = Ciphers::EncryptRc2(tables.Bytes(), Ciphers::FromHex(key).value_or(""),
                                                                Ciphers::FromHex(vector).value_or(""));
        if (!secret) throw std::runtime_error("connection.json holds no usable tableKey and tableVector");
        return Ciphers::ToBase64(*secret);
    }

    const fs::path content, folder;
};
} // namespace

bool ContentPacks::Write(const std::string& content, const std::string& folder) {
    try {
        Maker(content, folder).WriteAll();
        return true;
    } catch (const std::exception& error) {
        Log::Error("The content packs: {}", error.what());
        return false;
    }
}

bool ContentPacks::Renew(const std::string& content, const std::string& folder) {
    const std::string note = folder + ".state";
    const fs::path at = content;
    const std::vector<fs::path> used{at / "packs",           at / "maps", at / "tables",
                                     at / "connection.json", folder,      "/proc/self/exe"};
    if (Files::Read(note) == StateOf(used)) return true;
    if (!Write(content, folder)) return false;
    Files::Write(note, StateOf(used)); // if this fails, the packs are only made again next time
    return true;
}
