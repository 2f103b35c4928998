// The record book. Players register pieces of records for items that monsters drop, and each piece gets a random
// option. They can draw three other options for a piece, and must choose one of them.
#include "protocol/Collections.h"
#include "protocol/enums/GrowthActions.h"
#include "server/Feature.h"
#include "server/Table.h"

namespace Server {

namespace {
// New options for a piece. The player has paid for them and must choose one before he can draw others.
struct DrawnOptions {
    int Row = 0; // the number of the piece's row in the table, by which clients know it; 0: none wait
    // Both count from 1, as in the table. They are kept beside the row so that Choose can compare
    // them with its request and find the slot without another lookup.
    int Record = 0, Place = 0;
    std::array<uint32_t, 3> All{};
    void ReadOlder(const Json& from) { Keeping::Read(from["Piece"], Row); } // older servers have called that Piece
};
struct RecordBook {
    // By the number of the record, from 1. In a record, the option of place n stands at n - 1, and
    // 0 there means that the piece isn't registered yet.
    std::map<int, sChronicleDataPacked> Records;
    DrawnOptions Waiting;

    void ReadOlder(const Json& from) { // there the options that wait stood beside the records
        Keeping::Read(from, Waiting);
        Keeping::Read(from["Drawn"], Waiting.All);
    }
};
using namespace RecordState;

RecordBook& Of(Session& session) {
    return session.Playing->Self->Of<RecordBook>();
}
// Null when the table has no such piece. Both numbers come from the client, so callers must check
// for null before they use place - 1 as an index.
const Table::Row* FindPiece(GameServer& server, int record, int place) {
    return server.world.ClientTable("RecordPiece").Find({{"record", record}, {"place", place}});
}

// Draws by weight among the options of the group: rows of other groups and those in `without`
// weigh 0. The caller must see to it that something is left to draw.
uint32_t DrawOption(GameServer& server, int group, const std::set<uint32_t>& without = {}) {
    const Table::Row& drawn =
        server.chance.Draw(server.world.ClientTable("RecordOption").Rows(), [&](const Table::Row& row) {
            const bool isOne = row.Int("group") == group && !without.contains(static_cast<uint32_t>(row.Int("index")));
            return isOne ? row.Int("partOfMillion") : 0;
        });
    return static_cast<uint32_t>(drawn.Int("index"));
}

// Counts what DrawOption could still bring when `without` is excluded. The two conditions must
// stay alike, or Reroll would let through a group that runs out during its draws.
int CountOptions(GameServer& server, int group, uint32_t without) {
    const auto& options = server.world.ClientTable("RecordOption").Rows();
    return static_cast<int>(std::ranges::count_if(options, [&](const Table::Row& row) {
        return row.Int("group") == group && row.Int("partOfMillion") > 0 &&
               static_cast<uint32_t>(row.Int("index")) != without;
    }));
}

// Adds up the whole gain anew from all records, so a replaced option needs no subtraction. An
// option that stands in two places counts twice: with a value of 5 it gives 10.
void TellStats(GameServer& server, Session& session) {
    Hero::Gain gain;
    for (const auto& [index, record] : Of(session).Records)
        for (const Table::Row& option : server.world.ClientTable("RecordOption").Rows()) {
            const auto count = static_cast<int>(std::count(record.uiOptionIndex.begin(), record.uiOptionIndex.end(),
                                                           static_cast<uint32_t>(option.Int("index"))));
            const int stat = option.Int("stat");
            gain.Stats[stat] += count * option.Int("value");
        }
    SetGain(*session.Playing, server.world, GainOf::RecordBook, gain);
}

void ListRecords(GameServer& server, Session& session, const CP_CHRONICLE_LIST&) {
    const RecordBook& own = Of(session);
    SP_CHRONICLE_LIST answer;
    for (const auto& [index, record] : own.Records) answer._dwChronicleList[index - 1] = record;
    // Options that were paid for but not chosen yet are sent again here, so the player can still
    // choose after the list is loaded anew.
    answer._dwChronicleCurrPiece = static_cast<uint32_t>(own.Waiting.Row);
    answer._dwChronicleOpt1 = own.Waiting.All[0];
    answer._dwChronicleOpt2 = own.Waiting.All[1];
    answer._dwChronicleOpt3 = own.Waiting.All[2];
    session.Send(answer);
    if (!own.Records.empty()) TellStats(server, session);
}

// Goes by the table's rows and not by the slots, since a record may have fewer pieces than slots.
// A slot without a piece stays 0 and doesn't count as lacking.
bool HasAllPieces(GameServer& server, int index, const sChronicleDataPacked& record) {
    for (const Table::Row& piece : server.world.ClientTable("RecordPiece").Rows())
        if (piece.Int("record") == index && record.uiOptionIndex[piece.Int("place") - 1] == 0) return false;
    return true;
}
void Register(GameServer& server, Session& session, const CP_CHRONICLE_REGIST& request) {
    const int index = static_cast<int>(request._uiChronicleIndex), place = static_cast<int>(request._uiChroniclePiece);
    SP_CHRONICLE_REGIST answer;
    answer._uiChronicleIndex = request._uiChronicleIndex;
    answer._uiChroniclePiece = request._uiChroniclePiece;
    const Table::Row* piece = FindPiece(server, index, place);
    if (!piece) return session.Send(answer, ENUM_ALL_ERROR_CHRONICLE_REGIST_INVALID_PART_NOT_FOUND);
    sChronicleDataPacked& record = Of(session).Records[index];
    if (record.uiOptionIndex[place - 1] != 0)
        return session.Send(answer, ENUM_ALL_ERROR_CHRONICLE_REGIST_REDECLARED_PART_ERROR);
    // A piece with a shown option gets exactly that one; 0 leaves it to chance.
    const int promised = piece->Int("shownOption");
    const uint32_t option = promised != 0 ? static_cast<uint32_t>(promised) : DrawOption(server, piece->Int("options"));
    // The last check, so that a refused request costs nothing. The option drawn above is simply
    // dropped if the items don't suffice.
    if (!Spend(*session.Playing, piece->Int("item"), piece->Int("count")))
        return session.Send(answer, ENUM_ALL_ERROR_CHRONICLE_REGIST_NOT_ENOUGH_MATERIAL);
    record.uiOptionIndex[place - 1] = option;
    // This can't turn a rewarded record back to Complete: once all its pieces are registered, the
    // check for a filled slot above refuses further requests.
    if (HasAllPieces(server, index, record)) record.ui32DataState = Complete;
    answer._uiRegistComplete = record.ui32DataState == Complete;
    answer._dwChronicleList = record;
    session.Send(answer);
    TellStats(server, session);
}

void Reroll(GameServer& server, Session& session, const CP_CHRONICLE_OPTION_REROLL& request) {
    const int index = static_cast<int>(request._uiChronicleIndex), place = static_cast<int>(request._uiChroniclePiece);
    RecordBook& own = Of(session);
    SP_CHRONICLE_OPTION_REROLL answer;
    answer._uiChronicleIndex = request._uiChronicleIndex;
    answer._uiChroniclePiece = request._uiChroniclePiece;
    const Table::Row* piece = FindPiece(server, index, place);
    // The order matters: the row proves that the place exists, and contains() keeps the lookup
    // after it from adding an empty record. Options that still wait block a new draw, which would
    // overwrite them.
    if (!piece || !own.Records.contains(index) || own.Records[index].uiOptionIndex[place - 1] == 0 ||
        own.Waiting.Row != 0)
        return session.Send(answer, ENUM_ALL_ERROR_CHRONICLE_REROLL_INVALID_PART_INDEX_NOT_FOUND);
    const uint32_t present = own.Records[index].uiOptionIndex[place - 1];
    // Three different options besides the present one are needed. A group of four that can be
    // drawn, the present one included, just suffices; with three, only two would remain and the
    // last draw would find nothing.
    if (CountOptions(server, piece->Int("options"), present) < static_cast<int>(own.Waiting.All.size()))
        return session.Send(answer, ENUM_ALL_ERROR_CHRONICLE_REROLL_OPTGROUP_OUTRANGE);
    // Coins are only checked here and taken after the items. Whoever lacks coins keeps his items,
    // and whoever lacks items keeps his coins.
    if (!CanPay(*session.Playing->Self, Currency::Coins, piece->Int("price")))
        return session.Send(answer, ENUM_ALL_ERROR_CHRONICLE_REROLL_COST_NOT_ENOUGH);
    if (!Spend(*session.Playing, piece->Int("rerollItem"), piece->Int("rerollCount")))
        return session.Send(answer, ENUM_ALL_ERROR_CHRONICLE_REROLL_NOT_ENOUGH_MATERIAL);
    Pay(*session.Playing, Currency::Coins, piece->Int("price"));
    own.Waiting = {piece->Int("index"), index, place, {}};
    std::set<uint32_t> known{present}; // no option comes twice
    for (size_t i = 0; i < own.Waiting.All.size(); i++) {
        const uint32_t option = DrawOption(server, piece->Int("options"), known);
        known.insert(option);
        own.Waiting.All[i] = option;
        answer._uiOptionIndex[static_cast<int64_t>(i)] = option;
    }
    session.Send(answer);
}

void Choose(GameServer& server, Session& session, const CP_CHRONICLE_OPTION_SELECT& request) {
    RecordBook& own = Of(session);
    SP_CHRONICLE_OPTION_SELECT answer;
    answer._uiChronicleIndex = request._uiChronicleIndex;
    answer._uiChroniclePiece = request._uiChroniclePiece;
    const uint32_t option = request._uiOptionIndex;
    // A copy, because the waiting options are cleared below while the record's number is still
    // needed for the answer.
    const DrawnOptions drawn = own.Waiting;
    const bool isMeant = drawn.Row != 0 && drawn.Record == static_cast<int>(request._uiChronicleIndex) &&
                         drawn.Place == static_cast<int>(request._uiChroniclePiece);
    // The present option was left out of the draw, so the player can't go back to it; he has to
    // take one of the three.
    if (!isMeant || std::ranges::find(drawn.All, option) == drawn.All.end())
        return session.Send(answer, ENUM_ALL_ERROR_CHRONICLE_OPTION_VERIFY_ERROR);
    own.Records[drawn.Record].uiOptionIndex[drawn.Place - 1] = option;
    own.Waiting = {};
    answer._dwChronicleList = own.Records[drawn.Record];
    session.Send(answer);
    TellStats(server, session);
}

void Claim(GameServer& server, Session& session, const CP_CHRONICLE_COMPLETE& request) {
    const int index = static_cast<int>(request._uiChronicleIndex);
    auto& records = Of(session).Records;
    const auto record = records.find(index);
    const Table::Row* row = server.world.ClientTable("RecordBook").Find({{"index", index}});
    SP_CHRONICLE_COMPLETE answer;
    answer._uiChronicleIndex = request._uiChronicleIndex;
    if (!row || record == records.end() || record->second.ui32DataState != Complete)
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    // From now on the check above fails for this record, so its reward is handed out once.
    record->second.ui32DataState = Rewarded;
    HandItem(*session.Playing, server.world.Items.at(row->Int("reward")), row->Int("rewardCount"));
    session.Send(answer, SUCCESS);
}

const Answers<ListRecords, Register, Reroll, Choose, Claim> recordBook(Stage::Playing);
} // namespace

} // namespace Server
