// Content that is fetched by label and used by address, without the game knowing which pack holds it. A catalogue at
// the base address lists the packs, one a line: name, version, bytes and labels, between tabs.
#pragma once

#include "engine/PackCache.h"

// Goes on only while somebody asks whether it is done.
class ContentOperation {
public:
    virtual ~ContentOperation() = default;
    virtual bool IsDone() = 0;
    bool HasSucceeded() const { return succeeded; }
    int64_t Bytes() const { return bytes; }           // fetched so far
    int64_t TotalBytes() const { return totalBytes; } // what the whole operation fetches

protected:
    bool succeeded = false;
    int64_t bytes = 0, totalBytes = 0;
};

class ContentService {
public:
    // Reads the catalogue. Without one the service has no content.
    static std::shared_ptr<ContentOperation> Start(const std::string& base);
    // What Download of that label would have to fetch.
    static int64_t DownloadSize(std::string_view label);
    // Fetches the packs of a label, one after the other, and opens them.
    static std::shared_ptr<ContentOperation> Download(std::string_view label);
    // An asset of an open pack; none when there is none of that address and kind.
    template <typename T>
    static std::shared_ptr<T> Load(std::string_view address) {
        std::shared_ptr<ContentPack> pack = PackOf(address, T::PackType);
        return pack ? pack->Load<T>(address) : nullptr;
    }

private:
    static std::shared_ptr<ContentPack> PackOf(std::string_view address, std::string_view type);
};
