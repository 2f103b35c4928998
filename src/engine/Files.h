// Files of the client itself. Bytes travel in std::string.
#pragma once

#include "engine/Standard.h"

class Files {
public:
    // The user's folders for kept data and for what can be fetched again. Both are the client's own.
    static std::string DataFolder();
    static std::string CacheFolder();
    static std::string FolderName; // what they are called: "client"

    static std::string PicturesFolder(); // of the player
    // The newest of the player's own pictures that fit, in PNG.
    static std::vector<std::string> Pictures(size_t most, const std::function<bool(std::string_view data)>& fits);

    static std::optional<std::string> Read(const std::string& path);
    // Whole or not at all: a broken write leaves the old file. Makes missing folders. Only the owner can read the file.
    static bool Write(const std::string& path, std::string_view bytes);
    static bool Exists(const std::string& path);
    // Whether an outside text can be used as the name of a file: no path, not hidden, not empty.
    static bool IsPlainName(std::string_view name);
};
