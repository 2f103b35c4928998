// Which channels of the chat are shown. The window has one such filter for each of its tabs; up to three of them are
// the player's own and have a name.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Social.h"

class Json;

class ChatSetting {
public:
    ChatSetting(); // all channels
    explicit ChatSetting(const List<enum_ChatType>& shown);
    virtual ~ChatSetting() = default;

    bool Shows(enum_ChatType type) const { return Dic_ChatType_Onoff.Get(type); } // one that it doesn't list is off
    // Every channel that the text doesn't name is on. None when it can't be read.
    static std::shared_ptr<ChatSetting> FromJson(const std::string& Value);
    virtual std::string ToJson() const;

    Dictionary<enum_ChatType, bool> Dic_ChatType_Onoff;

protected:
    void ShowAll();
    bool Take(const Json& from, const std::string& text); // false when it is no filter; the text is for the log
    Json Channels() const;
};

class CustumChatSetting : public ChatSetting {
public:
    static constexpr int Most = 3; // of them

    CustumChatSetting(std::string name, int number); // all channels
    CustumChatSetting(std::string name, int number, const List<enum_ChatType>& shown);

    void Clear(); // to its first name, not in use, with all channels
    // Takes over all but the place; none clears it.
    void CopySetting(const CustumChatSetting* chatSetting);
    static std::shared_ptr<CustumChatSetting> FromJson(const std::string& Value);
    std::string ToJson() const override;

    std::string _strName;
    bool _bIsOn = false;   // in use: it has a tab
    int _i32CustumNum = 0; // its place, from 0
};
