// Files of the client itself. The bytes of a file are kept in std::string.
#pragma once

#include "engine/Standard.h"

class Files {
public:
    // The client's own folders: one for data that must be kept, and one for data that can be fetched again.
    static std::string DataFolder();
    static std::string CacheFolder();

    static std::string PicturesFolder(); // the folder in which the player keeps pictures
    // Paths of the newest PNG files in the player's folders for which `fits` is true, `most` of them at the most.
    static std::vector<std::string> Pictures(size_t most, const std::function<bool(std::string_view data)>& fits);

    static std::vector<std::string> Videos(size_t most); // the same for videos, of any size

    static std::optional<std::string> Read(const std::string& path);
    // Writes the whole file or nothing: if writing fails, the old file stays. Creates missing folders. Only the user
    // can read the file.
    static bool Write(const std::string& path, std::string_view bytes);
    static bool Exists(const std::string& path);
    // Lets only one client at a time change a file that several share: waits until no other one holds the lock, and
    // holds it as long as the result lives. `path` is a file of the lock's own. Null when it can't be had.
    static std::shared_ptr<void> Lock(const std::string& path);
    // Whether a text from outside is safe as the name of a file: not empty, not hidden and without a path.
    static bool IsPlainName(std::string_view name);
};
