// Fetches content packs and holds them on disk by name and version, so that each version is downloaded once.
//
//     auto request = PackCache::Fetch(base, "map_info", 12);
//     co_await Done(request);
//     if (request->HasFailed()) ... else packs = request->Pack();
#pragma once

#include "engine/ContentPack.h"

class BackgroundWork;
class HttpRequest;

// A pack on its way. It goes on only while somebody asks whether it is done.
class PackRequest {
public:
    bool IsDone();
    float Progress() const; // of the download, 0 to 1; 1 when it comes from the cache
    bool HasFailed() const { return !error.empty(); }
    const std::string& Error() const { return error; }
    const std::shared_ptr<ContentPack>& Pack() const { return pack; } // none until done, and after a failure

private:
    friend class PackCache;
    struct Opening;
    void Open(std::string path, bool isHeld);
    void TakeOpened();
    void Download();
    void TakeDownloaded();
    void Fail(std::string what);

    std::string address, heldPath, name;
    std::shared_ptr<HttpRequest> download;
    std::shared_ptr<Opening> opening;
    std::shared_ptr<BackgroundWork> work;
    std::shared_ptr<ContentPack> pack;
    std::string error;
};

class PackCache {
public:
    // The pack of that name below a base address, or in the folder of packs that came with the client.
    static std::shared_ptr<PackRequest> Fetch(const std::string& base, const std::string& name, int version);
    static bool Holds(const std::string& name, int version);
    static void DeleteVersions(const std::string& name);
    static void Clear();

    static void SetFolder(std::string path); // Files::CacheFolder() + "/packs" at first

    // --- Packs that lie on the disk enciphered. One that another key has written is fetched anew.
    static inline std::vector<std::string> Enciphered;         // their names
    static inline std::string bundleBase64Key, bundleBase64Iv; // AES; while one is empty all lie there as they are
    static bool CheckEncrypt(std::string_view bundleName);     // whether it is one of them
    // None when the settings are no key.
    static std::optional<std::string> CheckAndEncrypt(std::string plainBytes, std::string_view bundleName);
    static std::optional<std::string> Decrypt(std::string cipherBytes, std::string_view bundleName);

    // The only folder that packs are read from without a download. Give it, or a folder in it, as the base of Fetch.
    static std::string LocalFolder;
    static bool IsLocal(const std::string& base);
};
