/*
 * Reads a catalogue of content packs, fetches the packs that carry a label and finds the open pack
 * that has an asset. Start empties the shared list, and its operation fills it again once GoOn has
 * been called until it returns true. Only then can Download find packs to fetch, whose results it
 * stores in the same list. PackOf searches just the packs opened that way.
 */
#include "engine/ContentService.h"

#include "engine/Assets.h"
#include "engine/TextTools.h"

namespace {
struct ListedPack {
    std::string Name;
    int Version;
    int64_t Size;
    List<std::string> Labels;
    std::shared_ptr<ContentPack> Open{}; // null until it is fetched
};
std::string baseAddress;
std::vector<ListedPack> listed;

// False for a pack that comes from a local base or is in the cache already. Such packs count
// neither in the download size nor in the progress.
bool IsToDownload(const ListedPack& pack) {
    return !PackCache::IsLocal(baseAddress) && !PackCache::Holds(pack.Name, pack.Version);
}

class ReadCatalogue : public ContentOperation {
public:
    ReadCatalogue() {
        // The catalogue has no version number, so the stored copy may be out of date.
        PackCache::DeleteVersions("catalogue");
        request = PackCache::Fetch(baseAddress, "catalogue", 0);
    }
    bool GoOn() override {
        // A finished operation may be called again without adding the lines twice.
        if (!request) return true;
        if (!request->GoOn()) return false;
        succeeded = !request->HasFailed();
        if (std::shared_ptr<TextAsset> text = succeeded ? request->Pack()->Load<TextAsset>("catalogue") : nullptr)
            for (const std::string& line : SplitLines(text->Text())) ReadLine(line);
        request = nullptr;
        return true;
    }

private:
    static void ReadLine(const std::string& line) {
        constexpr int Name = 0, Version = 1, Size = 2, Labels = 3; // the columns
        const List<std::string> cells = Split(line, "\t");
        // A row needs all four columns and a name, or it is skipped.
        if (!cells.Has(Labels) || cells[Name].empty()) return;
        listed.push_back({.Name = cells[Name],
                          .Version = ParseNumberOr(cells[Version], 0),
                          .Size = std::max<int64_t>(0, ParseNumberOr<int64_t>(cells[Size], 0)),
                          .Labels = Split(cells[Labels], " ", EmptyParts::Drop)});
    }
    std::shared_ptr<PackRequest> request; // null once the catalogue has been read
};

class DownloadLabel : public ContentOperation {
public:
    explicit DownloadLabel(std::string_view label) : label(label) {
        totalBytes = ContentService::DownloadSize(label);
        succeeded = true; // until a pack fails
    }
    bool GoOn() override {
        // `at` outlasts the call, so the next one resumes at the pack that is still being fetched.
        // Packs that end at once are passed in the same call.
        for (; at < listed.size(); ++at) {
            ListedPack& pack = listed[at];
            if (pack.Open || !pack.Labels.Contains(label)) continue;
            if (!request) Begin(pack);
            const bool hasEnded = request->GoOn();
            // With 300 bytes before, a pack of 200 that is half done gives 400.
            if (isDownload) bytes = bytesBefore + static_cast<int64_t>(double(pack.Size) * request->Progress());
            if (!hasEnded) return false;
            TakeUp(pack);
        }
        return true;
    }

private:
    void Begin(const ListedPack& pack) {
        // Decided before the fetch begins, as the fetch may change what the cache holds.
        isDownload = IsToDownload(pack);
        request = PackCache::Fetch(baseAddress, pack.Name, pack.Version);
    }
    void TakeUp(ListedPack& pack) {
        // One failure marks the whole operation as failed, but the remaining packs are still
        // fetched.
        succeeded = succeeded && !request->HasFailed();
        pack.Open = request->Pack();
        bytesBefore = bytes;
        request = nullptr;
    }

    std::string label;
    size_t at = 0;                        // index of the pack that is being fetched
    std::shared_ptr<PackRequest> request; // for that pack; null until it is begun
    bool isDownload = false;
    int64_t bytesBefore = 0; // sum of the packs that were fetched before this one
};
} // namespace

std::shared_ptr<ContentOperation> ContentService::Start(const std::string& base) {
    // Must be set before ReadCatalogue is made, since its constructor fetches from this address.
    baseAddress = base;
    listed.clear();
    return std::make_shared<ReadCatalogue>();
}
int64_t ContentService::DownloadSize(std::string_view label) {
    int64_t size = 0;
    for (const ListedPack& pack : listed)
        if (!pack.Open && pack.Labels.Contains(std::string(label)) && IsToDownload(pack)) size += pack.Size;
    return size;
}
std::shared_ptr<ContentOperation> ContentService::Download(std::string_view label) {
    return std::make_shared<DownloadLabel>(label);
}
std::shared_ptr<ContentPack> ContentService::PackOf(std::string_view address, std::string_view type) {
    std::shared_ptr<ContentPack> withStandIn;
    for (const ListedPack& pack : listed) {
        const std::optional<PackEntry> entry = pack.Open ? pack.Open->Find(address, type) : std::nullopt;
        if (entry && !entry->IsForAnyName) return pack.Open;
        if (entry && !withStandIn) withStandIn = pack.Open;
    }
    return withStandIn;
}
