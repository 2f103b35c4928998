/*
 * Keeps values in memory and carries changes over to a JSON file. Setting or deleting alters the
 * map at once and notes the key in Changes. WriteChanges takes these keys with a copy of the
 * values, and Write merges them into the file under a lock. Changes is shared with the background
 * work, hence its mutex, and gets back the keys that couldn't be written.
 */
#include "engine/Preferences.h"

#include "engine/App.h"
#include "engine/Background.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/TextTools.h"

#include <filesystem>
#include <mutex>

#include <nlohmann/json.hpp>

// The keys whose values have changed since they were written.
class KeyValueStore::Changes {
public:
    void Add(const std::string& key) {
        std::lock_guard guard(lock);
        keys.insert(key);
        hasNew = true;
    }
    // Writing these has failed.
    void PutBack(Keys taken) {
        // hasNew stays as it is, so SaveInBackground doesn't repeat a failing write in each frame.
        // The next Add sets it, and that write takes these keys along.
        std::lock_guard guard(lock);
        keys.merge(taken);
    }
    Keys Take() {
        std::lock_guard guard(lock);
        hasNew = false;
        return std::exchange(keys, {});
    }
    bool Empty() {
        std::lock_guard guard(lock);
        return keys.empty();
    }
    bool HasNew() { // false if all that is left has failed before
        std::lock_guard guard(lock);
        return hasNew;
    }

private:
    std::mutex lock;
    Keys keys;
    bool hasNew = false;
};

KeyValueStore::KeyValueStore() : changes(std::make_shared<Changes>()) {}

int KeyValueStore::GetInt(std::string_view key, int otherwise) const {
    auto found = values.find(key);
    const int* value = found == values.end() ? nullptr : std::get_if<int>(&found->second);
    return value ? *value : otherwise;
}
std::string KeyValueStore::GetText(std::string_view key, std::string_view otherwise) const {
    auto found = values.find(key);
    const std::string* value = found == values.end() ? nullptr : std::get_if<std::string>(&found->second);
    return value ? *value : std::string(otherwise);
}
bool KeyValueStore::Has(std::string_view key) const {
    return values.find(key) != values.end();
}

void KeyValueStore::Set(std::string_view key, Value value) {
    // A new key already equals `value` after this line, so `added` must tell it from a key that
    // was set to its old value, which needs no write.
    auto [place, added] = values.try_emplace(std::string(key), value);
    if (!added && place->second == value) return;
    place->second = std::move(value);
    changes->Add(std::string(key));
}
void KeyValueStore::SetInt(std::string_view key, int value) {
    Set(key, value);
}
void KeyValueStore::SetText(std::string_view key, std::string_view value) {
    Set(key, std::string(value));
}
void KeyValueStore::Delete(std::string_view key) {
    auto found = values.find(key);
    if (found == values.end()) return;
    values.erase(found);
    // The key is now in Changes but not in `values`, which tells Write to erase it.
    changes->Add(std::string(key));
}

// --- The file

// No object if the file is missing or damaged.
static nlohmann::json ReadValues(const std::string& path) {
    return nlohmann::json::parse(Files::Read(path).value_or(""), nullptr, false);
}
// Gives a damaged file another name. False when that fails.
static bool KeepAside(const std::string& path) {
    std::string aside = path + ".damaged";
    for (int more = 2; Files::Exists(aside); ++more) aside = fmt::format("{}.damaged{}", path, more);
    std::error_code error;
    std::filesystem::rename(path, aside, error);
    return !error;
}

// The file may hold values of other clients by now, which stay.
bool KeyValueStore::Write(const std::string& path, const Values& values, const Keys& changed) {
    // Held through reading, merging and writing. Otherwise two clients could start from the same
    // file, and the later one would undo what the other wrote.
    const std::shared_ptr<void> lock = Files::Lock(path + ".lock");
    if (!lock) return false;
    nlohmann::json file = ReadValues(path);
    const bool beginsAnew = !file.is_object();
    if (beginsAnew) {
        // If the damaged file can't be renamed, nothing is written over it.
        if (Files::Exists(path) && !KeepAside(path)) return false;
        file = nlohmann::json::object();
    }
    for (const std::string& key : changed)
        if (!values.contains(key)) file.erase(ToValidUtf8(key));
    for (const auto& [key, value] : values) {
        // A file that begins anew gets all values, not just the changed ones. Otherwise a key that
        // only another client has changed keeps its value in the file.
        if (!beginsAnew && !changed.contains(key)) continue;
        nlohmann::json& member = file[ToValidUtf8(key)]; // only valid UTF-8 can be written as JSON
        if (const auto* text = std::get_if<std::string>(&value))
            member = ToValidUtf8(*text);
        else
            member = std::get<int>(value);
    }
    return Files::Write(path, file.dump(1));
}

std::function<void()> KeyValueStore::WriteChanges() {
    if (path.empty() || changes->Empty()) return nullptr;
    // The keys are taken now, not when the function runs, so whoever gets it must call it, or
    // these changes are never written.
    return [path = path, values = values, changed = changes->Take(), changes = changes] {
        if (Write(path, values, changed)) return;
        changes->PutBack(changed);
        Log::Error("The file of preferences can't be written: {}", path);
    };
}
void KeyValueStore::SaveInBackground() {
    const bool isWriting = writing && !writing->IsDone();
    if (isWriting || !changes->HasNew()) return;
    if (std::function<void()> write = WriteChanges()) writing = RunInBackground(std::move(write));
}
bool KeyValueStore::SaveNow() {
    // A write that is still running must end first: its failed keys are then back in Changes, and
    // it can't overwrite newer values.
    if (writing) writing->Await();
    if (const std::function<void()> write = WriteChanges()) write();
    Log::DeliverPending(); // so that the log also shows why it has failed
    return path.empty() || changes->Empty();
}

void KeyValueStore::Open(std::string newPath) {
    Detach();
    path = std::move(newPath);
    if (!Files::Exists(path)) return;
    const nlohmann::json file = ReadValues(path);
    if (!file.is_object()) return Log::Error("The file of preferences is damaged and starts anew: {}", path);
    for (const auto& [key, value] : file.items()) {
        // Loaded values bypass Set, so they don't count as changes. Values of other types aren't
        // loaded, but stay in the file until their key is set.
        if (value.is_string())
            values[key] = value.get<std::string>();
        else if (value.is_number_integer())
            values[key] = static_cast<int>(value.get<int64_t>());
    }
}
void KeyValueStore::Detach() {
    if (writing) writing->Await(); // so that whoever opens the file next finds the saved values
    writing = nullptr;
    values.clear();
    path.clear();
    // Unsaved changes are dropped, so SaveNow has to come before if they matter.
    changes->Take();
}

KeyValueStore& Preferences() {
    static KeyValueStore store;
    return store;
}
KeyValueStore& SecureStore() {
    static KeyValueStore store;
    return store;
}
void OpenStores(const std::string& folder) {
    Preferences().Open(folder + "/preferences.json");
    SecureStore().Open(folder + "/secrets.json");
    // Static, so that opening the stores again doesn't add a second handler.
    [[maybe_unused]] static const int pass = App::OnDraw.Add([] {
        Preferences().SaveInBackground();
        SecureStore().SaveInBackground();
    });
}
void SaveStores() {
    Preferences().SaveNow();
    SecureStore().SaveNow();
}
