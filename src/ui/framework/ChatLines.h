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

// A chat line that waits to be measured.
struct str_AddChatData {
    int i32type, i32pcindex;
    std::string name, chat;
    uint32_t unique, hrefDatakey;
    int iSendOrRecv;
    bool _IsVillain;
};

class ChatLines {
public:
    void UIOpen_CharSelect(uint32_t unique);
    void UIOpen_Chat_Wisper(int result, uint32_t unique, const std::string& name);
    void UIOpen_Chat_HrefLink(const std::shared_ptr<Chat_Hrf_Data>& chat_Hrf_Data);
    // A line of the chat. The type is an enum_ChatType; of whispers sendOrRecv tells those that came (1) from those
    // that were sent (0). Each line is measured first, which takes frames: many at once wait in a queue.
    void AddChatData(int type, int pcindex, const std::string& name, const std::string& chat, uint32_t unique,
                     uint32_t HrefDataKey, int sendOrRecv, bool IsVillain);
    // The same past the queue.
    void _AddChatData(int type, int pcindex, const std::string& name, const std::string& chat, uint32_t unique,
                      uint32_t HrefDataKey, int sendOrRecv, bool IsVillain);
    // The last step of both: keeps and shows a line that was measured.
    void AddChatData(int type, int pcindex, const std::string& name, const std::string& chat, float ChatTypeAddheight,
                     uint32_t unique, uint32_t HrefDataKey, int sendOrRecv, bool IsVillain);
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
