// A list of all messages of the game connection. It is made from their records (PacketRecord.h).
#pragma once

#include <algorithm>
#include <cstdint>
#include <span>

// All ids are lower than this.
constexpr int MostMessages = 2000;

struct MessageInfo {
    uint16_t Id;
    const char* Name;                       // such as "CM_PING", for the log
    int Size = 0;                           // in bytes; 0 for an id without a record
    std::span<const uint16_t> Answers = {}; // for a request: the messages that may answer it

    bool IsAnsweredBy(uint16_t id) const { return std::ranges::find(Answers, id) != Answers.end(); }
};

// A request and a message of the server may share an id; then the message of the server stands later in the list.
std::span<const MessageInfo> AllMessages();
// If a request and a message of the server share the id, the name of the latter. Empty for an unknown id.
const char* NameOfMessage(int id);
// Null when the request is never answered.
const MessageInfo* FindAnsweredRequest(uint16_t id);
