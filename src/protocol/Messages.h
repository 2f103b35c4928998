// A list of all messages of the game connection. It is made from their records (PacketRecord.h).
#pragma once

#include <algorithm>
#include <cstdint>
#include <span>

struct SIOCPPacket;

// All ids are lower than this.
constexpr int MostMessages = 2000;

struct MessageInfo {
    uint16_t Id;
    const char* Name;                       // such as "CM_PING"
    int Size = 0;                           // in bytes; 0 for an id without a record
    std::span<const uint16_t> Answers = {}; // for a request: the messages that may answer it
    // For a message that may also come unasked: whether it answers a request this time.
    bool (*IsAnswer)(const SIOCPPacket& message) = nullptr;
    bool IsForSigningIn = false; // clients handle it only while the sign-in screen is there

    // The names of the server's messages begin with SM_ or SP_, and those of the client's with CM_ or CP_.
    constexpr bool IsOfServer() const { return Name[0] == 'S'; }
    bool IsAnsweredBy(uint16_t id) const { return std::ranges::find(Answers, id) != Answers.end(); }
};

// A request and a message of the server may share an id; then the request comes first.
std::span<const MessageInfo> AllMessages();
// What the client receives under this id, or else what it sends. Null for an unknown id.
const MessageInfo* MessageOfId(int id);
const char* NameOfMessage(int id); // its name, for the log; empty for an unknown id
// Null when the request is never answered.
const MessageInfo* FindAnsweredRequest(uint16_t id);
