#include "engine/ContentPack.h"

#include "engine/Ciphers.h"
#include "engine/Files.h"
#include "engine/TextTools.h"

// The format of a pack: the mark, the SHA-256 of all that follows, and the number of entries. Then for each entry the
// lengths of its name, type and bytes, followed by the name and the type. At the end come the bytes of all entries.
namespace {
constexpr std::string_view Mark = "CONTENT1";
constexpr size_t DigestLength = 32;

template <typename T>
void Put(std::string& out, T value) {
    out.append(reinterpret_cast<const char*>(&value), sizeof(value));
}

// Takes bytes from the front. Once there are too few left, Good is false and nothing more is read.
struct Reader {
    std::string_view Rest;
    bool Good = true;

    std::string_view Take(uint64_t length) {
        Good = Good && length <= Rest.size();
        if (!Good) return {};
        std::string_view taken = Rest.substr(0, length);
        Rest.remove_prefix(length);
        return taken;
    }
    template <typename T>
    T Number() {
        T value{};
        if (std::string_view taken = Take(sizeof(T)); Good) std::memcpy(&value, taken.data(), sizeof(T));
        return value;
    }
};
} // namespace

std::shared_ptr<ContentPack> ContentPack::Open(const std::string& path) {
    std::optional<std::string> bytes = Files::Read(path);
    return bytes ? OpenBytes(std::move(*bytes)) : nullptr;
}
std::shared_ptr<ContentPack> ContentPack::OpenBytes(std::string bytes) {
    std::shared_ptr<ContentPack> pack(new ContentPack);
    pack->bytes = std::move(bytes);
    return pack->ReadEntries() ? pack : nullptr;
}

bool ContentPack::ReadEntries() {
    Reader reader{bytes};
    if (reader.Take(Mark.size()) != Mark) return false;
    std::string_view digest = reader.Take(DigestLength);
    if (!reader.Good || Ciphers::Sha256(reader.Rest) != digest) return false;
    uint32_t count = reader.Number<uint32_t>();
    std::vector<uint64_t> lengths;
    for (uint32_t i = 0; i < count && reader.Good; ++i) {
        auto name = reader.Number<uint16_t>(), type = reader.Number<uint16_t>();
        lengths.push_back(reader.Number<uint64_t>());
        PackEntry entry;
        entry.Name = reader.Take(name);
        entry.Type = reader.Take(type);
        entries.push_back(std::move(entry));
    }
    for (size_t i = 0; i < entries.size() && reader.Good; ++i) {
        entries[i].Bytes = reader.Take(lengths[i]);
        // When two entries have the same name and type, emplace keeps the first.
        places.emplace(KeyOf(entries[i].Name, entries[i].Type), static_cast<int>(i));
    }
    return reader.Good;
}

std::string ContentPack::KeyOf(std::string_view name, std::string_view type) {
    return ToLower(name).append(1, '\0').append(type);
}
std::optional<PackEntry> ContentPack::Find(std::string_view name, std::string_view type) const {
    auto found = places.find(KeyOf(name, type));
    if (found != places.end()) return entries[found->second];
    if (name.empty()) return {};
    if (size_t ending = name.rfind('('); ending != std::string_view::npos)
        found = places.find(KeyOf("*" + std::string(name.substr(ending)), type));
    if (found == places.end()) found = places.find(KeyOf("*", type));
    if (found == places.end()) return {};
    PackEntry entry = entries[found->second];
    entry.Name = name;
    entry.IsForAnyName = true;
    return entry;
}

void PackWriter::Add(std::string_view name, std::string_view type, std::string_view bytes) {
    constexpr size_t most = std::numeric_limits<uint16_t>::max();
    if (name.size() > most || type.size() > most) throw std::length_error("The name of an asset is too long");
    Put(index, static_cast<uint16_t>(name.size()));
    Put(index, static_cast<uint16_t>(type.size()));
    Put(index, static_cast<uint64_t>(bytes.size()));
    index.append(name).append(type);
    data += bytes;
    ++count;
}
std::string PackWriter::Bytes() const {
    std::string body;
    Put(body, count);
    body.append(index).append(data);
    return std::string(Mark) + Ciphers::Sha256(body) + body;
}
