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
void RemoveFiles(const std::string& start) { // those whose names begin like that
    std::error_code error;
    std::vector<fs::path> found;
    for (const fs::directory_entry& entry : fs::directory_iterator(Folder(), error))
        if (entry.path().filename().string().starts_with(start)) found.push_back(entry.path());
    for (const fs::path& path : found) fs::remove(path, error);
}
// How the file names of all versions of a pack begin.
std::string StartOfVersions(const std::string& name) {
    return Ciphers::ToHex(Ciphers::Sha256(name)) + "-";
}
std::string HeldPathOf(const std::string& name, int version) {
    return Folder() + "/" + StartOfVersions(name) + std::to_string(version);
}
} // namespace

// Shared with the background thread, which reads or writes the file and checks the pack.
struct PackRequest::Opening {
    std::string Path, Name;
    bool IsHeld = false; // the file is from the cache, so if it is damaged, the pack is downloaded again
    std::string Bytes{}; // the downloaded bytes; empty when the file is read
    std::shared_ptr<ContentPack> Pack{};
};

bool PackRequest::IsDone() {
    if (pack || HasFailed()) return true;
    if (work) {
        if (work->IsDone()) TakeOpened();
    } else if (download->IsDone()) {
        TakeDownloaded();
    }
    return pack || HasFailed();
}
float PackRequest::Progress() const {
    return download ? download->Progress() : 1;
}

void PackRequest::Open() {
    const bool isHeld = !heldPath.empty();
    opening = std::make_shared<Opening>(Opening{.Path = isHeld ? heldPath : address, .Name = name, .IsHeld = isHeld});
    work = RunInBackground([opening = opening] {
        if (!opening->IsHeld || !PackCache::CheckEncrypt(opening->Name)) {
            opening->Pack = ContentPack::Open(opening->Path);
            return;
        }
        std::optional<std::string> bytes = Files::Read(opening->Path);
        if (bytes) bytes = PackCache::Decrypt(*std::move(bytes), opening->Name);
        if (bytes) opening->Pack = ContentPack::OpenBytes(*std::move(bytes));
    });
}
void PackRequest::TakeOpened() {
    work = nullptr;
    pack = std::move(opening->Pack);
    if (pack) return;
    if (opening->IsHeld)
        Download();
    else
        Fail("This is no content pack: " + address);
}

void PackRequest::Download() {
    HttpCall call;
    call.Address = address;
    call.TimeLimit = 0;
    call.MostBytes = 2'000'000'000;
    download = Http::Send(std::move(call));
}
void PackRequest::TakeDownloaded() {
    if (download->HasFailed()) return Fail(download->Error());
    opening = std::make_shared<Opening>(Opening{.Path = heldPath, .Name = name, .Bytes = download->Body()});
    work = RunInBackground([opening = opening] {
        std::string bytes = std::move(opening->Bytes);
        opening->Pack = ContentPack::OpenBytes(bytes);
        if (!opening->Pack) return;
        // If the pack can't be saved, it is only downloaded again the next time.
        const std::optional<std::string> kept = PackCache::CheckAndEncrypt(std::move(bytes), opening->Name);
        if (!kept || !Files::Write(opening->Path, *kept))
            Log::Error("Failed to save file: {}", kept ? opening->Path : "the key of the packs is none");
    });
}

void PackRequest::Fail(std::string what) {
    error = std::move(what);
}

std::shared_ptr<PackRequest> PackCache::Fetch(const std::string& base, const std::string& name, int version) {
    auto request = std::make_shared<PackRequest>();
    request->name = name;
    if (IsLocal(base)) {
        request->address = base + "/" + name;
        if (Files::IsPlainName(name))
            request->Open();
        else
            request->Fail("This is no name of a pack: " + name);
        return request;
    }
    request->address = base + "/" + Http::Escape(name);
    request->heldPath = HeldPathOf(name, version);
    if (Holds(name, version))
        request->Open();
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
    return !LocalFolder.empty() && (base + "/").starts_with(LocalFolder + "/") && base.find("..") == std::string::npos;
}
