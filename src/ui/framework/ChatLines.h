// Stores the lines of the chat, and opens what a press on a name or a link in them asks for.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "engine/Ref.h"
#include "engine/Routine.h"

class Chat_Hrf_Data;
class Chat_Hrf_Data_PCWarp;
class Chat_Hrf_Data_item;
class Data_Chat;
class Text;
enum class enum_ChatType : int32_t;
enum class enum_SystemChatType : int32_t;

// A chat line as it comes from the server.
struct str_AddChatData {
    enum_ChatType i32type{}; // its channel
    int i32pcindex = 0;      // the author's look
    std::string name, chat;
    uint32_t unique = 0;      // the author's unique number in the field
    uint32_t hrefDatakey = 0; // the key of the link in the line; 0 if it has none
    int iSendOrRecv = 0;      // for whispers: as isendOfRecv of Data_Chat
    bool _IsVillain = false;
};

class ChatLines {
public:
    void UIOpen_CharSelect(uint32_t unique); // what can be done with that player
    // A whisper to a player, for whom the server was asked. result: as in SP_Chat_Whisper.
    void UIOpen_Chat_Wisper(int result, uint32_t unique, const std::string& name);
    // Puts the link into the line that the player writes.
    void UIOpen_Chat_HrefLink(const std::shared_ptr<Chat_Hrf_Data>& chat_Hrf_Data);
    // Adds a line to the newer chat alone; TellInChat.h (ui/chat/) adds it everywhere. Its height must be measured
    // first, so it waits in a queue for some frames.
    void AddChatData(const str_AddChatData& line);
    // Selects the lines that pass the player's filter. bChangeFilter: the filter has changed, so the small chat also
    // shows them anew.
    void SetShowChatData(bool bChangeFilter);
    // The name of the sender for messages of the game itself.
    std::string GetBaseSystemChatName(enum_SystemChatType SystemChatType);
    // --- Called by the queue
    void AddChatData(const str_AddChatData& line, float height); // stores the line; height: that of its text
    static inline Handlers<int, enum_ChatType> LineCame;         // it is stored now: its key, and its channel

    Dictionary<int, std::shared_ptr<Data_Chat>> dic_ChatData;
    List<int> List_ChatView; // keys of all stored lines, the oldest first
    List<int> list_ChatID;   // keys of the lines that pass the filter, the newest first
    // The key for the next line. It begins at the lowest number, so it never comes to -1.
    int Data_Chat_KeyNum = std::numeric_limits<int>::min();
    int GetCount_ChatType(enum_ChatType i32Type) const; // how many lines of this channel are stored
    Dictionary<uint32_t, std::shared_ptr<Chat_Hrf_Data_item>> dic_Chat_Hrf_Data_item;
    Dictionary<uint32_t, std::shared_ptr<Chat_Hrf_Data_PCWarp>> dic_Chat_Hrf_Data_PCWarp;
    List<str_AddChatData> _Queue_AddChatData;
    RunningRoutine _Ie_Queueed_AddChat;
    Ref<Text> Text_ChatHeightSurvey; // an invisible label with which lines are measured

private:
    Dictionary<enum_ChatType, List<int>> Dic_TypeCount; // for each channel the keys of its lines, the oldest first
    void OnAddChatType(enum_ChatType i32Type, int NewChatKey);
    int OnDequeChatType(enum_ChatType i32Type); // removes the oldest key and returns it; -1 if there is none
};
