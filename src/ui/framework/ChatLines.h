// Takes in the lines of the chat, and opens what a press on a name or a link asks for.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "engine/Routine.h"

class Chat_Hrf_Data;
class Chat_Hrf_Data_PCWarp;
class Chat_Hrf_Data_item;
class Data_Chat;
class Text;
enum class enum_SystemChatType : int32_t;

// A line of the chat as it arrives.
struct str_AddChatData {
    int i32type = 0;    // enum_ChatType
    int i32pcindex = 0; // the author's look
    std::string name, chat;
    uint32_t unique = 0;      // of its author in the field
    uint32_t hrefDatakey = 0; // of the link in it; 0 without one
    int iSendOrRecv = 0;      // whispers: 1 received, 0 sent
    bool _IsVillain = false;
};

class ChatLines {
public:
    void UIOpen_CharSelect(uint32_t unique);
    void UIOpen_Chat_Wisper(int result, uint32_t unique, const std::string& name);
    void UIOpen_Chat_HrefLink(const std::shared_ptr<Chat_Hrf_Data>& chat_Hrf_Data);
    // Each line is measured first, which takes frames: many at once wait in a queue.
    void AddChatData(const str_AddChatData& line);
    void _AddChatData(const str_AddChatData& line); // the same past the queue
    // The last step of both: keeps and shows a line whose text is so high.
    void AddChatData(const str_AddChatData& line, float height);
    void SetShowChatData(bool bChangeFilter); // sorts out what the player wants to see
    // The sender of lines that nobody wrote.
    std::string GetBaseSystemChatName(enum_SystemChatType SystemChatType);

    Dictionary<int, std::shared_ptr<Data_Chat>> dic_ChatData;
    List<int> List_ChatView; // stored lines in the order of arrival
    List<int> list_ChatID;   // those that pass the filter, the newest first
    Dictionary<uint32_t, std::shared_ptr<Chat_Hrf_Data_item>> dic_Chat_Hrf_Data_item;
    Dictionary<uint32_t, std::shared_ptr<Chat_Hrf_Data_PCWarp>> dic_Chat_Hrf_Data_PCWarp;
    List<str_AddChatData> _Queue_AddChatData;
    RunningRoutine _Ie_Queueed_AddChat;
    Ref<Text> Text_ChatHeightSurvey; // measures lines, out of sight
};
