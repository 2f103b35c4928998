// A line that the client itself writes into the chat, signed by its channel. Its source is Chat.cpp.
#pragma once

#include <string>

enum class enum_ChatType : int32_t;

void TellInChat(enum_ChatType channel, const std::string& text);
