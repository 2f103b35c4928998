// Fetches content packs by label and loads assets by address. The game needn't know which pack holds an asset. A
// catalogue at the base address lists one pack on each line: name, version, bytes and labels, separated by tabs.
#pragma once

#include "engine/PackCache.h"

// An operation in the background.
class ContentOperation {
public:
    virtual ~ContentOperation() = default;
    // Takes the next step if that is possible by now. True when the operation has ended. A routine that waits with
    // `Done` calls it in each frame.
    virtual bool GoOn() = 0;
    bool HasSucceeded() const { return succeeded; }   // once it has ended
    int64_t Bytes() const { return bytes; }           // bytes fetched so far
    int64_t TotalBytes() const { return totalBytes; } // bytes that the whole operation will fetch

protected:
    bool succeeded = false;
    int64_t bytes = 0, totalBytes = 0;
};

class ContentService {
public:
    // Reads the catalogue. Without a catalogue the service has no content.
    static std::shared_ptr<ContentOperation> Start(const std::string& base);
    // How many bytes Download of that label would have to fetch.
    static int64_t DownloadSize(std::string_view label);
    // Fetches the packs of a label, one after the other, and opens them.
    static std::shared_ptr<ContentOperation> Download(std::string_view label);
    // An asset of an open pack. Null when no open pack has one of that address and type.
    template <typename T>
    static std::shared_ptr<T> Load(std::string_view address) {
        std::shared_ptr<ContentPack> pack = PackOf(address, T::PackType);
        return pack ? pack->Load<T>(address) : nullptr;
    }

private:
    static std::shared_ptr<ContentPack> PackOf(std::string_view address, std::string_view type);
};
