// Fetches content packs and holds them on disk by name and version, so that each version is downloaded once.
//
//     auto request = PackCache::Fetch(base, "map_info", 12);
//     co_await Done(request);
//     if (request->HasFailed()) ... else packs = request->Pack();
#pragma once

#include "engine/ContentPack.h"

class BackgroundWork;
class HttpRequest;

// A content pack that is being fetched.
class PackRequest {
public:
    // Takes the next step if that is possible by now. True when the pack is there, or the request has failed. A routine
    // that waits with `Done` calls it in each frame.
    bool GoOn();
    float Progress() const; // of the download, 0 to 1; always 1 for a pack that needn't be downloaded
    bool HasFailed() const { return !error.empty(); }
    const std::string& Error() const { return error; }
    const std::shared_ptr<ContentPack>& Pack() const { return pack; } // null until it is done, and after a failure

private:
    friend class PackCache;
    enum class Step {
        OpensLocal, // a pack in LocalFolder
        OpensHeld,  // the copy that the cache holds; if that is damaged, the pack is downloaded
        Downloads,
        OpensDownload, // and saves it in the cache
        Ended
    };
    // Opens the pack in the background. `open` returns null if that fails.
    void Open(Step from, std::function<std::shared_ptr<ContentPack>()> open);
    void TakeOpened();
    void Download();
    void OpenDownload();
    void Fail(std::string why);

    Step step = Step::Ended;
    std::string name;
    std::string address;                     // of the download, or the path of a local pack; also for messages
    std::string heldPath;                    // where the cache holds the pack; not for a local one
    std::shared_ptr<HttpRequest> download;   // null if nothing had to be downloaded so far
    std::shared_ptr<BackgroundWork> opening; // the steps that open something wait for it
    struct Opened {
        std::shared_ptr<ContentPack> Pack;
    };
    std::shared_ptr<Opened> opened; // the result of `opening`
    std::shared_ptr<ContentPack> pack;
    std::string error;
};

class PackCache {
public:
    // Fetches the pack of that name from a base address. If the base is LocalFolder or a folder in it, the pack is read
    // from there.
    static std::shared_ptr<PackRequest> Fetch(const std::string& base, const std::string& name, int version);
    static bool Holds(const std::string& name, int version);
    static void DeleteVersions(const std::string& name);
    static void DeleteOtherVersions(const std::string& name, int version); // all but this one
    static void Clear();

    static void SetFolder(std::string path); // until then it is Files::CacheFolder() + "/packs"

    // --- Packs that are encrypted on the disk. If another key has encrypted one, it is downloaded again.
    static inline std::vector<std::string> Enciphered; // names of these packs
    // For AES, as base64; if one of them is empty, no pack is encrypted.
    static inline std::string bundleBase64Key, bundleBase64Iv;
    static bool CheckEncrypt(std::string_view bundleName); // whether the pack is one of them
    // Both return nothing when the settings above hold no valid key, and leave the bytes of other packs as they are.
    static std::optional<std::string> CheckAndEncrypt(std::string plainBytes, std::string_view bundleName);
    static std::optional<std::string> Decrypt(std::string cipherBytes, std::string_view bundleName);

    // The only folder from which packs are read without a download. Pass it, or a folder in it, to Fetch as the base.
    static std::string LocalFolder;
    static bool IsLocal(const std::string& base);
};
