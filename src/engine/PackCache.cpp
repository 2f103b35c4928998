/*
 * Gives out content packs from a local folder, a copy on the disk or a download. Fetch picks the
 * source and begins the work; after that the request moves on only when GoOn is called, which
 * checks whether the current work is done and begins what follows. Opening runs in the background
 * and leaves its result in a shared place for TakeOpened. A downloaded pack is opened first and
 * then saved, and a held copy that can't be opened leads back to a download.
 */
#include "engine/PackCache.h"

#include "engine/Background.h"
#include "engine/Ciphers.h"
#include "engine/Files.h"
#include "engine/Http.h"
#include "engine/Log.h"

#include <filesystem>

namespace fs = std::filesystem;

std::string PackCache::LocalFolder;

namespace {
std::string& Folder() {
    static std::string folder = Files::CacheFolder() + "/packs";
    return folder;
}
void RemoveFiles(const std::string& start, const fs::path& except = {}) { // those whose names begin like that
    std::error_code error;
    std::vector<fs::path> found;
    // The paths are gathered first, because removing files during the iteration leaves open what
    // the iterator still finds. A folder that can't be read gives no entries.
    for (const fs::directory_entry& entry : fs::directory_iterator(Folder(), error))
        if (entry.path().filename().string().starts_with(start) && entry.path() != except)
            found.push_back(entry.path());
    for (const fs::path& path : found) fs::remove(path, error);
}
// How the file names of all versions of a pack begin.
std::string StartOfVersions(const std::string& name) {
    // The hash turns a name with any characters into 64 hex digits, so the start for "map" doesn't
    // also match the files of "map_info". Version 12 then ends in "-12".
    return Ciphers::ToHex(Ciphers::Sha256(name)) + "-";
}
std::string HeldPathOf(const std::string& name, int version) {
    return Folder() + "/" + StartOfVersions(name) + std::to_string(version);
}
} // namespace

bool PackRequest::GoOn() {
    switch (step) {
    case Step::Downloads:
        if (download->IsDone()) OpenDownload();
        break;
    case Step::OpensLocal:
    case Step::OpensHeld:
    case Step::OpensDownload:
        if (opening->IsDone()) TakeOpened();
        break;
    case Step::Ended: break;
    }
    return step == Step::Ended;
}
float PackRequest::Progress() const {
    return download ? download->Progress() : 1;
}
// HasFailed only looks whether the text is empty, so `why` must say something.
void PackRequest::Fail(std::string why) {
    error = std::move(why);
    step = Step::Ended;
}

void PackRequest::Open(Step from, std::function<std::shared_ptr<ContentPack>()> open) {
    step = from;
    // The work holds this place too, so it can still put its result there after the request is
    // dropped.
    opened = std::make_shared<Opened>();
    opening = RunInBackground([open = std::move(open), opened = opened] { opened->Pack = open(); });
}
void PackRequest::TakeOpened() {
    pack = std::move(opened->Pack);
    // Null is final only for a local or a downloaded pack. After a held copy, heldPath is still
    // set, so the new download is saved over the damaged one.
    if (pack)
        step = Step::Ended;
    else if (step == Step::OpensHeld) // the copy on the disk is damaged
        Download();
    else
        Fail("This is no content pack: " + address);
}

// --- A download

void PackRequest::Download() {
    step = Step::Downloads;
    HttpCall call;
    call.Address = address;
    call.TimeLimit = 0;
    call.MostBytes = 2'000'000'000;
    download = Http::Send(std::move(call));
}
// Opens the pack, and saves it in the cache. If that fails, it is only downloaded again the next time.
static std::shared_ptr<ContentPack> OpenAndHold(std::string bytes, const std::string& path, const std::string& name) {
    std::shared_ptr<ContentPack> pack = ContentPack::OpenBytes(bytes);
    // Bytes that are no pack end here and never reach the cache.
    if (!pack) return nullptr;
    const std::optional<std::string> held = PackCache::CheckAndEncrypt(std::move(bytes), name);
    if (!held || !Files::Write(path, *held))
        Log::Error("Failed to save file: {}", held ? path : "the packs have no valid key");
    return pack;
}
void PackRequest::OpenDownload() {
    if (download->HasFailed()) return Fail(download->Error());
    Open(Step::OpensDownload, [bytes = download->Body(), path = heldPath, name = name]() mutable {
        return OpenAndHold(std::move(bytes), path, name);
    });
}

// --- Files

static std::shared_ptr<ContentPack> OpenHeld(const std::string& path, const std::string& name) {
    // A missing file, a failed decryption and bytes that are no pack all give null, upon which
    // TakeOpened begins a download.
    std::optional<std::string> bytes = Files::Read(path);
    if (bytes) bytes = PackCache::Decrypt(*std::move(bytes), name);
    return bytes ? ContentPack::OpenBytes(*std::move(bytes)) : nullptr;
}

std::shared_ptr<PackRequest> PackCache::Fetch(const std::string& base, const std::string& name, int version) {
    using Step = PackRequest::Step;
    auto request = std::make_shared<PackRequest>();
    request->name = name;
    if (IsLocal(base)) {
        const std::string path = base + "/" + name;
        request->address = path;
        if (Files::IsPlainName(name))
            request->Open(Step::OpensLocal, [path] { return ContentPack::Open(path); });
        else
            request->Fail("This is no name of a pack: " + name);
        return request;
    }
    const std::string held = HeldPathOf(name, version);
    // The version isn't in the address. It only picks the file on the disk.
    request->address = base + "/" + Http::Escape(name);
    request->heldPath = held;
    if (Holds(name, version))
        request->Open(Step::OpensHeld, [held, name] { return OpenHeld(held, name); });
    else
        request->Download();
    return request;
}

bool PackCache::Holds(const std::string& name, int version) {
    return Files::Exists(HeldPathOf(name, version));
}
void PackCache::DeleteVersions(const std::string& name) {
    RemoveFiles(StartOfVersions(name));
}
void PackCache::DeleteOtherVersions(const std::string& name, int version) {
    RemoveFiles(StartOfVersions(name), HeldPathOf(name, version));
}
void PackCache::Clear() {
    RemoveFiles("");
}
void PackCache::SetFolder(std::string path) {
    Folder() = std::move(path);
}

// --- Packs that are encrypted on the disk

bool PackCache::CheckEncrypt(std::string_view bundleName) {
    return std::find(Enciphered.begin(), Enciphered.end(), bundleName) != Enciphered.end();
}
namespace {
using Cipher = std::optional<std::string> (*)(std::string_view, std::string_view, std::string_view);
std::optional<std::string> Changed(Cipher cipher, std::string bytes, std::string_view name) {
    // Saving and reading both pass this test, so a pack that was saved plain is also read plain as
    // long as the settings stay the same.
    if (!PackCache::CheckEncrypt(name) || PackCache::bundleBase64Iv.empty() || PackCache::bundleBase64Key.empty())
        return bytes;
    const std::optional<std::string> key = Ciphers::FromBase64(PackCache::bundleBase64Key),
                                     vector = Ciphers::FromBase64(PackCache::bundleBase64Iv);
    return key && vector ? cipher(bytes, *key, *vector) : std::nullopt;
}
} // namespace
std::optional<std::string> PackCache::CheckAndEncrypt(std::string plainBytes, std::string_view bundleName) {
    return Changed(Ciphers::EncryptAes, std::move(plainBytes), bundleName);
}
std::optional<std::string> PackCache::Decrypt(std::string cipherBytes, std::string_view bundleName) {
    return Changed(Ciphers::DecryptAes, std::move(cipherBytes), bundleName);
}

bool PackCache::IsLocal(const std::string& base) {
    // An empty LocalFolder is ruled out first, as it would match any base with a leading slash.
    // The added slashes make whole folder names count: with "/data/a", the base "/data/a/b" is
    // local and "/data/ab" isn't.
    return !LocalFolder.empty() && (base + "/").starts_with(LocalFolder + "/") && base.find("..") == std::string::npos;
}
