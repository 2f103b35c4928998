// Writes lines into the chat: into the newer window, the small one on the main screen and the older chat.
#pragma once

#include <string>

struct str_AddChatData;
enum class enum_ChatType : int32_t;

// A line of the client itself. The name before it depends on the channel.
void TellInChat(enum_ChatType channel, const std::string& text);
// Any line, as it shall stand there; those of others come from SocialPackets::OnChat.
void AddChatLine(const str_AddChatData& line);
