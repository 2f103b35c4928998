#include "protocol/Messages.h"

#include "protocol/AllRecords.h"
#include "protocol/Castles.h"
#include "protocol/PacketInfo.h"

template <typename Record>
static constexpr MessageInfo Of(const char* name) {
    static_assert(sizeof(Record) % 4 == 0); // the scrambler works on groups of four bytes
    MessageInfo info{Record::ProtocolId, name, sizeof(Record), Record::Answers};
    if constexpr (requires(const Record& message) { message.IsAnswer(); })
        info.IsAnswer = [](const SIOCPPacket& message) { return static_cast<const Record&>(message).IsAnswer(); };
    info.IsForSigningIn = requires {
        Record::IsForSigningIn;
    };
    return info;
}

static constexpr uint16_t greeting[] = {PROTOCOL::SM_CONNECTED};

static constexpr MessageInfo messages[] = {
    {PROTOCOL::CM_CONNECTED, "CM_CONNECTED", 0, greeting}, // connecting counts as a request that the greeting answers
    // Messages without a record, which nobody sends. Only the log would name them.
    {2, "CM_DISCONNECTED"},
    {2, "SM_DISCONNECTED"},
    {4, "SSM_SERVER_CONNECTION_CHECK"},
    {5, "SSM_SERVER_CONNECTED"},
    {6, "SSM_SERVER_DISCONNECTED"},
    {20, "CM_CERTIFY_ACCOUNT"},
    {21, "SM_CERTIFY_ACCOUNT"},
    {22, "SM_SERVER_INFO"},
    {28, "CM_TEST_PACKET"},
    {29, "CM_JSONMSG"},
    {30, "CM_TESTJSON"},
    {86, "SM_WARP_IN"},
    {87, "SM_WARP_OUT"},
    {89, "SM_NPC_WARP_IN"},
    {143, "CM_BUJEOG_USE"},
    {144, "SM_BUJEOG_USE"},
    {145, "SM_BUJEOG_USE_APPEAR"},
    {146, "CM_BUJEOG_SET"},
    {147, "SM_BUJEOG_SET"},
    {293, "SM_PVP_RANK"},
    {572, "CM_KILLNGBOOK_RANK"},
    {573, "SM_KILLNGBOOK_RANK"},
// All records, those of the server at the end. CMakeLists.txt makes this file from their declarations.
#include "protocol/AllRecords.inc"
};

// An id that is too high, or that two requests or two messages of the server share. 0 when all are right.
static constexpr int WrongId() {
    bool isAsked[MostMessages] = {}, isTold[MostMessages] = {};
    for (const MessageInfo& message : messages) {
        if (message.Size == 0) continue;
        if (message.Id >= MostMessages) return message.Id;
        bool& isTaken = (message.IsOfServer() ? isTold : isAsked)[message.Id];
        if (isTaken) return message.Id;
        isTaken = true;
    }
    return 0;
}
static_assert(WrongId() == 0);

// Whether an id rather stands for this message than for the other one that has it.
static constexpr bool IsPreferred(const MessageInfo& message, const MessageInfo& other) {
    const bool hasRecord = message.Size > 0, hasOtherRecord = other.Size > 0;
    return hasRecord == hasOtherRecord ? message.IsOfServer() : hasRecord;
}
static constexpr auto messagesById = [] {
    std::array<const MessageInfo*, MostMessages> byId{};
    for (const MessageInfo& message : messages) {
        const MessageInfo*& known = byId[message.Id];
        if (!known || IsPreferred(message, *known)) known = &message;
    }
    return byId;
}();

std::span<const MessageInfo> AllMessages() {
    return messages;
}

const MessageInfo* MessageOfId(int id) {
    return id >= 0 && id < MostMessages ? messagesById[static_cast<size_t>(id)] : nullptr;
}

const char* NameOfMessage(int id) {
    const MessageInfo* message = MessageOfId(id);
    return message ? message->Name : "";
}

const MessageInfo* FindAnsweredRequest(uint16_t id) {
    for (const MessageInfo& message : messages)
        if (message.Id == id && !message.Answers.empty()) return &message;
    return nullptr;
}

PacketInfo::PacketInfo() {
    for (uint16_t id = 0; id < MostMessages; ++id)
        if (const MessageInfo* message = MessageOfId(id)) PacketSize[id] = message->Size;
    PacketSize[SP_WorldCastleInfo::ProtocolId] = 0; // no server may send this message
}
