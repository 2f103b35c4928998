// What the client remembers between runs: small values by key, held in memory and written by Save.
//
//     Preferences().SetInt("Volume", 80);
//     Preferences().Save();
#pragma once

#include "engine/Standard.h"

#include <atomic>
#include <variant>

class BackgroundWork;

class KeyValueStore {
public:
    // The value of a key; the given one when the key is missing or holds another kind.
    int GetInt(std::string_view key, int otherwise = 0) const;
    std::string GetText(std::string_view key, std::string_view otherwise = {}) const;
    bool Has(std::string_view key) const;

    void SetInt(std::string_view key, int value);
    void SetText(std::string_view key, std::string_view value);
    void Delete(std::string_view key);

    // Writes what has changed, in the background: a disk can take longer than several frames. What fails is logged, and
    // written the next time. A store without a file has nothing to write.
    void Save();
    // The same, and waits until it is written; false when that fails.
    bool SaveNow();
    // Reads the values of a file and keeps them there from now on. A damaged file is an empty store.
    void Open(std::string path);
    // Empty, and without a file: how every store begins, so that tests leave nothing behind.
    void Detach();

private:
    using Value = std::variant<int, std::string>;
    void Set(std::string_view key, Value value);

    std::map<std::string, Value, std::less<>> values;
    std::string path;
    std::shared_ptr<std::atomic<bool>> isChanged = std::make_shared<std::atomic<bool>>(false);
    std::shared_ptr<BackgroundWork> writing;
};

KeyValueStore& Preferences();
// Secrets, such as sign-in tokens. Both files are readable by their owner only; this one is never shown or copied.
KeyValueStore& SecureStore();

// Opens the files of both in a folder. The client does so when it starts, with Files::DataFolder(), and saves both when
// it ends.
void OpenStores(const std::string& folder);
void SaveStores();
