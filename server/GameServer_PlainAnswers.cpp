// Requests that the first hour of play doesn't need. Each gets the answer that its client waits for: a list without
// entries, or a refusal that shows as a message.
#include "protocol/AllRecords.h"
#include "protocol/ProtocolNames.h"
#include "server/GameServer.h"
#include "server/Session.h"
#include "tables/ResultCodes.h"

namespace Server {

namespace {
// Answers requests by their number alone, without reading their content or changing any state.
// AnswerPlainly looks the number up in three tables: news gets silence, lists get a blank record,
// and the rest is logged and refused. The tables hold pointers to instances of two small
// templates, so a further request of these sorts needs only an entry with its record or result
// field.
template <typename Record>
void Empty(Session& session) {
    session.Send(Record());
}

// The general form has no body, so using Refusal with anything but a pointer to a member doesn't
// compile.
template <auto Result>
struct FieldOf;
// Takes a pointer to a member apart: &SP_AUCTION::iResult gives SP_AUCTION as Owner and the type
// of iResult as Type. That is how an entry names record and field at once.
template <typename Record, typename Number, Number Record::*Result>
struct FieldOf<Result> {
    using Owner = Record;
    using Type = Number;
};
template <auto Result>
void Refusal(Session& session) {
    typename FieldOf<Result>::Owner answer;
    // The cast fits the error code to the number type of each field, as the records needn't agree
    // on one.
    answer.*Result = static_cast<typename FieldOf<Result>::Type>(ENUM_ALL_ERROR_FAILED);
    session.Send(answer);
}

using Answers = std::map<uint16_t, void (*)(Session&)>;
// Answers is a plain map in this file, unlike the template of that name that other files register
// their handlers with.
const Answers lists = {
    {PROTOCOL::CM_CASTLE_MANAGE_INFO, Empty<SP_CastleUpgradeInfo>},
    {PROTOCOL::CM_MAP_HAKSALLIST, Empty<SP_MAP_HAKSALLIST>},
    {PROTOCOL::CM_SINSULIST, Empty<SP_SINSULIST>},
    {PROTOCOL::CM_MUNPA_CASTLE_RAID_DUNGEON_INFO, Empty<SP_MUNPA_CASTLE_RAID_DUNGEON_INFO>},
    {PROTOCOL::CM_WORLD_DUNGEON_COST_INFO, Empty<SP_WORLD_DUNGEON_COST_INFO>},
};
// The answer must be the record that belongs to the request, with its own result field, so the two
// have to be paired by hand here.
const Answers refusals = {
    {PROTOCOL::CM_QUIZ_MOVE, Refusal<&SP_Quiz_Move::m_iResult>},
    {PROTOCOL::CM_AUCTION, Refusal<&SP_AUCTION::iResult>},
    {PROTOCOL::CM_PARTYDUNGEON, Refusal<&SP_PARTYDUNGEON::iResult>},
    {PROTOCOL::CM_ELEMENT_ENCHANT, Refusal<&SP_ELEMENT_ENCHANT::_i32Result>},
    {PROTOCOL::CM_DAILY_NPC_CLICK, Refusal<&SP_DAILY_NPC_CLICK::i32Result>},
    {PROTOCOL::CM_REQUEST_ACCOUNT_SMS, Refusal<&SP_REQUEST_ACCOUNT_SMS::i32Result>},
    {PROTOCOL::CM_MUNPA_CASTLE_RAID_DUNGEON_START, Refusal<&SP_MUNPA_CASTLE_RAID_DUNGEON_START::i32Reuslt>},
};

// News that the client only tells.
const std::set<uint16_t> unanswered = {
    PROTOCOL::CM_DIE,      PROTOCOL::CM_CLICKNPC, PROTOCOL::CM_TUTORIAL_PROGRESS,
    PROTOCOL::CM_NEW_SYNC, PROTOCOL::CM_DEBUGING, PROTOCOL::CM_LIFE_ACTION,
};
} // namespace

void GameServer::AnswerPlainly(Session& session, uint16_t id) {
    if (unanswered.contains(id)) return;
    if (auto list = lists.find(id); list != lists.end()) return list->second(session);
    // Reached by known refusals as well as unknown numbers, so both show up in the log, while news
    // and lists don't.
    Say("{} asks for {}, which is not understood", session.Account, NameOfProtocol(id));
    if (auto refusal = refusals.find(id); refusal != refusals.end()) return refusal->second(session);
    // Numbers without a record of their own end in the general refusal.
    Refuse(session, ENUM_ALL_ERROR_FAILED);
}

} // namespace Server
