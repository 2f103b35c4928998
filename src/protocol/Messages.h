// All messages of the game connection, as their records declare them (PacketRecord.h).
#pragma once

#include <algorithm>
#include <cstdint>
#include <span>

// Every id is below.
constexpr int MostMessages = 2000;

struct MessageInfo {
    uint16_t Id;
    const char* Name;                       // as the log and the tables have it
    int Size = 0;                           // in bytes; 0 for an id without a record
    std::span<const uint16_t> Answers = {}; // of a request: any one of them ends it

    bool IsAnsweredBy(uint16_t id) const { return std::ranges::find(Answers, id) != Answers.end(); }
};

// Some ids belong to a request and to a message of the server, which then stands behind it.
std::span<const MessageInfo> AllMessages();
// Of two names the server's. Empty for an unknown id.
const char* NameOfMessage(int id);
// None when nothing answers it.
const MessageInfo* FindAnsweredRequest(uint16_t id);
