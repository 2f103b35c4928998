// What the client remembers between runs: small values by key. A changed value is written to the disk with the next
// frame, so that it also outlasts a crash, and nobody has to save it.
//
//     Preferences().SetInt("Volume", 80);
//
// Several clients may share the file. Each writes only what it has changed, so none takes away what another has stored.
#pragma once

#include "engine/Standard.h"

#include <variant>

class BackgroundWork;

class KeyValueStore {
public:
    KeyValueStore();

    // The value of a key, or `otherwise` when the key is missing or has a value of the other type.
    int GetInt(std::string_view key, int otherwise = 0) const;
    std::string GetText(std::string_view key, std::string_view otherwise = {}) const;
    bool Has(std::string_view key) const;

    void SetInt(std::string_view key, int value);
    void SetText(std::string_view key, std::string_view value);
    void Delete(std::string_view key);

    // Writes changed values to the file. That happens in the background, as a disk can take longer than several frames.
    // A failure is logged, and the next change tries again. A store without a file writes nothing. Preferences and
    // SecureStore do this by themselves.
    void SaveInBackground();
    // Waits until all changed values are written. False when that fails.
    bool SaveNow();
    // Reads the values from a file, and saves them there from now on. If the file is damaged, the store is empty, and
    // the damaged file is kept under another name as soon as something is saved.
    void Open(std::string path);
    // Empties the store and lets go of its file. Every store begins like that, so that tests leave nothing behind.
    void Detach();

private:
    using Value = std::variant<int, std::string>;
    using Values = std::map<std::string, Value, std::less<>>;
    using Keys = std::set<std::string>;
    class Changes;
    void Set(std::string_view key, Value value);
    std::function<void()> WriteChanges(); // writes them when it is called; empty when there are none
    static bool Write(const std::string& path, const Values& values, const Keys& changed);

    Values values;
    std::string path;
    std::shared_ptr<Changes> changes; // what the file lacks; the work in the background puts back what it can't write
    std::shared_ptr<BackgroundWork> writing; // the last one that was begun
};

KeyValueStore& Preferences();
// The store for secrets, such as sign-in tokens. Only the user can read the files of both stores. The values of this
// one are never shown or copied.
KeyValueStore& SecureStore();

// Opens the files of both stores in a folder, and saves what changes from now on. The client does so when it starts,
// with Files::DataFolder(), and calls SaveStores when it ends.
void OpenStores(const std::string& folder);
void SaveStores();
