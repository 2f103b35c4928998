/*
 * Holds a map from chat channels to on or off, and turns it into JSON and back. Channels writes
 * the list and Take reads it for both classes, so their keys must stay the same, odd spelling
 * included. Reading starts from a filter that shows everything, and Take then overwrites the
 * channels that the text names.
 */
#include "ui/chat/ChatSetting.h"

#include "engine/Json.h"
#include "game/texts/ChatLooks.h"
#include "game/texts/Words.h"

ChatSetting::ChatSetting() {
    ShowAll();
}
ChatSetting::ChatSetting(const List<enum_ChatType>& shown) {
    // The map isn't filled by ShowAll here, so it holds just the listed channels.
    for (enum_ChatType type : shown) Dic_ChatType_Onoff.Set(type, true);
}

void ChatSetting::ShowAll() {
    for (int type = 0; type < ToInt(enum_ChatType::Last); ++type)
        Dic_ChatType_Onoff.Set(static_cast<enum_ChatType>(type), true);
}

Json ChatSetting::Channels() const {
    std::vector<Json> channels;
    for (const auto& [type, isOn] : Dic_ChatType_Onoff)
        channels.push_back(Json::Object({{"_enum_ChatType", ToInt(type)}, {"_bool", isOn}}));
    return Json::Array(channels);
}

std::string ChatSetting::ToJson() const {
    return Json::Object({{"Arr_DataWrraper", Channels()}}).Write();
}

bool ChatSetting::Take(const Json& from, const std::string& text) {
    if (!from.IsObject()) {
        Log::Info("FromJson NUll : {}", text);
        return false;
    }
    const Json channels = from["Arr_DataWrraper"];
    // An object without the list still counts as a filter and keeps the channels it had; only
    // something that is no object makes FromJson return null.
    if (!channels.IsArray()) {
        Log::Info("FromJson Arr_DataWrraperNUll : {}", text);
        return true;
    }
    for (int i = 0; i < channels.Count(); ++i)
        Dic_ChatType_Onoff.Set(static_cast<enum_ChatType>(channels[i]["_enum_ChatType"].Int()),
                               channels[i]["_bool"].Bool());
    Log::Info("FromJson  : {}", text);
    return true;
}

std::shared_ptr<ChatSetting> ChatSetting::FromJson(const std::string& Value) {
    auto read = std::make_shared<ChatSetting>();
    return read->Take(Json::Parse(Value), Value) ? read : nullptr;
}

// --- The player's own

CustumChatSetting::CustumChatSetting(std::string name, int number) : _strName(std::move(name)), _i32CustumNum(number) {}

void CustumChatSetting::Clear() {
    // Numbers start at 0 but names at 1, so filter 0 gets the word followed by 1.
    _strName = Words("SYSTEM.BASIC.FILTER") + std::to_string(_i32CustumNum + 1);
    _bIsOn = false;
    ShowAll();
}

void CustumChatSetting::CopySetting(const CustumChatSetting* chatSetting) {
    // Clearing first gives a value to the channels that the loop below skips: one that has a look
    // without a tick stays on, whatever the source says.
    Clear();
    if (!chatSetting) return;
    _bIsOn = chatSetting->_bIsOn;
    _strName = chatSetting->_strName;
    for (const auto& [type, isOn] : chatSetting->Dic_ChatType_Onoff)
        if (const ChatLook* look = FindChatLook(type); !look || look->HasTick) Dic_ChatType_Onoff.Set(type, isOn);
}

std::shared_ptr<CustumChatSetting> CustumChatSetting::FromJson(const std::string& Value) {
    const Json from = Json::Parse(Value);
    auto read = std::make_shared<CustumChatSetting>(from["_strName"].Text(), from["_i32CustumNum"].Int());
    read->_bIsOn = from["_bIsOn"].Bool();
    // Take is what checks that the text was an object; if not, the filter built above is dropped.
    return read->Take(from, Value) ? read : nullptr;
}

std::string CustumChatSetting::ToJson() const {
    return Json::Object({{"Arr_DataWrraper", Channels()},
                         {"_strName", _strName},
                         {"_bIsOn", _bIsOn},
                         {"_i32CustumNum", _i32CustumNum}})
        .Write();
}
