#include "engine/Preferences.h"

#include "engine/Background.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/TextTools.h"

#include <nlohmann/json.hpp>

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
    auto [place, added] = values.try_emplace(std::string(key), value);
    if (!added && place->second == value) return;
    place->second = std::move(value);
    *isChanged = true;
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
    *isChanged = true;
}

// The text of the file. Only valid UTF-8 can be written as JSON.
static std::string WrittenValues(const auto& values) {
    nlohmann::json file = nlohmann::json::object();
    for (const auto& [key, value] : values) {
        nlohmann::json& member = file[ToValidUtf8(key)];
        if (const auto* text = std::get_if<std::string>(&value))
            member = ToValidUtf8(*text);
        else
            member = std::get<int>(value);
    }
    return file.dump(1);
}

void KeyValueStore::Save() {
    if (path.empty() || !isChanged->exchange(false)) return;
    writing = RunInBackground([path = path, values = values, isChanged = isChanged] {
        if (Files::Write(path, WrittenValues(values))) return;
        *isChanged = true;
        Log::Error("The file of preferences can't be written: {}", path);
    });
}
bool KeyValueStore::SaveNow() {
    Save();
    if (writing) writing->Await();
    Log::DeliverPending(); // so that the log also shows why it has failed
    return path.empty() || !*isChanged;
}

void KeyValueStore::Open(std::string newPath) {
    Detach();
    path = std::move(newPath);
    std::optional<std::string> text = Files::Read(path);
    if (!text) return;
    nlohmann::json file = nlohmann::json::parse(*text, nullptr, false);
    if (!file.is_object()) {
        Log::Error("The file of preferences is damaged and starts anew: {}", path);
        return;
    }
    for (const auto& [key, value] : file.items()) {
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
    *isChanged = false;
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
}
void SaveStores() {
    Preferences().SaveNow();
    SecureStore().SaveNow();
}
