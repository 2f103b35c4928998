// A filter that says which channels of the chat are shown. Each tab of the chat window has one. Some of them are made
// by the player and have a name, up to Limits::ChatFilters.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Social.h"

class Json;

class ChatSetting {
public:
    ChatSetting(); // shows all channels
    explicit ChatSetting(const List<enum_ChatType>& shown);
    virtual ~ChatSetting() = default;

    // Channels that the filter doesn't contain are hidden.
    bool Shows(enum_ChatType type) const { return Dic_ChatType_Onoff.Get(type); }
    // Channels that the text doesn't mention are shown. Null if the text can't be read.
    static std::shared_ptr<ChatSetting> FromJson(const std::string& Value);
    virtual std::string ToJson() const;

    Dictionary<enum_ChatType, bool> Dic_ChatType_Onoff;

protected:
    void ShowAll();
    bool Take(const Json& from, const std::string& text); // false if the JSON is no filter; `text` is only for the log
    Json Channels() const;
};

class CustumChatSetting : public ChatSetting {
public:
    CustumChatSetting(std::string name, int number); // shows all channels

    void Clear(); // back to the first name and to all channels; the filter is then not in use
    // Copies everything but the number; null clears this filter.
    void CopySetting(const CustumChatSetting* chatSetting);
    static std::shared_ptr<CustumChatSetting> FromJson(const std::string& Value);
    std::string ToJson() const override;

    std::string _strName;
    bool _bIsOn = false;   // the filter is in use, so it has a tab
    int _i32CustumNum = 0; // the number of the filter, from 0
};
