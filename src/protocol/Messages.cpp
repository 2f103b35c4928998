#include "protocol/Messages.h"

#include "protocol/AllRecords.h"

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
    {PROTOCOL::CM_DISCONNECTED, "CM_DISCONNECTED"},
    {PROTOCOL::SM_DISCONNECTED, "SM_DISCONNECTED"},
    {PROTOCOL::SSM_SERVER_CONNECTION_CHECK, "SSM_SERVER_CONNECTION_CHECK"},
    {PROTOCOL::SSM_SERVER_CONNECTED, "SSM_SERVER_CONNECTED"},
    {PROTOCOL::SSM_SERVER_DISCONNECTED, "SSM_SERVER_DISCONNECTED"},
    {PROTOCOL::CM_CERTIFY_ACCOUNT, "CM_CERTIFY_ACCOUNT"},
    {PROTOCOL::SM_CERTIFY_ACCOUNT, "SM_CERTIFY_ACCOUNT"},
    {PROTOCOL::SM_SERVER_INFO, "SM_SERVER_INFO"},
    {PROTOCOL::CM_TEST_PACKET, "CM_TEST_PACKET"},
    {PROTOCOL::CM_JSONMSG, "CM_JSONMSG"},
    {PROTOCOL::CM_TESTJSON, "CM_TESTJSON"},
    {PROTOCOL::SM_WARP_IN, "SM_WARP_IN"},
    {PROTOCOL::SM_WARP_OUT, "SM_WARP_OUT"},
    {PROTOCOL::SM_NPC_WARP_IN, "SM_NPC_WARP_IN"},
    {PROTOCOL::CM_BUJEOG_USE, "CM_BUJEOG_USE"},
    {PROTOCOL::SM_BUJEOG_USE, "SM_BUJEOG_USE"},
    {PROTOCOL::SM_BUJEOG_USE_APPEAR, "SM_BUJEOG_USE_APPEAR"},
    {PROTOCOL::CM_BUJEOG_SET, "CM_BUJEOG_SET"},
    {PROTOCOL::SM_BUJEOG_SET, "SM_BUJEOG_SET"},
    {PROTOCOL::SM_PVP_RANK, "SM_PVP_RANK"},
    {PROTOCOL::CM_KILLNGBOOK_RANK, "CM_KILLNGBOOK_RANK"},
    {PROTOCOL::SM_KILLNGBOOK_RANK, "SM_KILLNGBOOK_RANK"},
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
