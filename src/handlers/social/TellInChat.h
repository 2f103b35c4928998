// Writes a line of the client itself into the chat. The name before it depends on the channel. Defined in Chat.cpp.
#pragma once

#include <string>

enum class enum_ChatType : int32_t;

void TellInChat(enum_ChatType channel, const std::string& text);
