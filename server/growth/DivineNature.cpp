// The "divine nature" of guardians and transforms: up to four lines of stats that stones roll for them, and one more
// that other stones engrave. Rolled lines count at once, but until the player has decided, he can have the old lines
// back.
#include "server/growth/DivineNature.h"
#include "protocol/Growth.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/Items.h"
#include "server/growth/Guardians.h"

namespace Server {

using namespace SpiritKind;

namespace {
using Lines = std::array<uint32_t, 4>; // each line is a stat and its value, packed as a NatureDetail

// The last roll, while the player still has to decide between its lines and those before it.
struct UndecidedRoll {
    int Kind = 0, Spirit = 0; // Spirit 0: nothing to decide
    Lines Before{};
    bool IsOf(int kind, int spirit) const { return Spirit != 0 && Kind == kind && Spirit == spirit; }
};
struct Natures {
    std::map<int, std::map<int, Lines>> ByKind; // by SpiritKind, then by spirit
    std::map<int, std::map<int, int>> Stones;   // the same: the item that rolled the lines last
    UndecidedRoll Undecided;
    std::map<int, int> Engraved; // the engraving of each transform
    std::map<int, int> EngravedGuardians;

    std::map<int, int>& EngravedOf(int kind) { return kind == Guardian ? EngravedGuardians : Engraved; }
    void ReadOlder(const Json& from) { // there the last roll had no type of its own
        Keeping::Read(from["WaitingKind"], Undecided.Kind);
        Keeping::Read(from["Waiting"], Undecided.Spirit);
        Keeping::Read(from["Before"], Undecided.Before);
    }
};
uint32_t LineOf(int stat, int value) {
    return NatureDetail::Stat.Of(stat) | NatureDetail::Value.Of(value);
}
int StatOf(uint32_t line) {
    return NatureDetail::Stat.In(line);
}
int ValueOf(uint32_t line) {
    return NatureDetail::Value.In(line);
}

template <typename Record>
void PutLines(Record& record, const Lines& lines) {
    for (size_t i = 0; i < lines.size(); i++) record.dwSinsungInfo[static_cast<int>(i)] = lines[i];
}

const Table::Row* StoneOf(const GameServer& server, int kind, int item) {
    return server.world.ClientTable(kind == Guardian ? "SinSeongInfo" : "DoonGapJadeInfo").Find({{"item", item}});
}

// Whether the player keeps this line during a roll; `locks` has a bit for each line.
bool IsLocked(int locks, size_t line) {
    return (locks >> line & 1) != 0;
}

// A stat that a stone can give, and the least and the highest value.
struct StatOfStone {
    int Stat;
    List<int> Range;
};
// The stats that this stone can give, except those in `taken`.
std::vector<StatOfStone> StatsOfStone(const Table::Row& stone, const std::set<int>& taken) {
    constexpr int Most = 20;
    enum { Part, Stat, Values, Columns = 4 }; // the columns of each stat in the stone's row
    std::vector<StatOfStone> stats;
    for (int i = 0; i < Most; i++) {
        const int column = stone.Place("part1") + i * Columns, stat = stone.Int(column + Stat);
        if (stone.Int(column + Part) > 0 && !taken.contains(stat)) stats.push_back({stat, stone.Ints(column + Values)});
    }
    return stats;
}
size_t DrawCount(GameServer& server, const Table::Row& stone) { // how many lines a roll brings
    constexpr std::array shares{"one", "two", "three", "four"};
    return server.chance.Draw(std::array<size_t, 4>{1, 2, 3, 4},
                              [&](size_t lines) { return stone.Int(shares[lines - 1]); });
}
// Rolls new lines. Locked lines are kept and come first, and no stat comes twice.
Lines Draw(GameServer& server, const Table::Row& stone, const Lines& old, int locks) {
    Lines lines{};
    size_t count = 0;
    std::set<int> used;
    for (size_t i = 0; i < old.size(); i++) {
        if (!IsLocked(locks, i)) continue;
        lines[count] = old[i];
        ++count;
        used.insert(StatOf(old[i]));
    }
    // Each roll brings at least one new line.
    const size_t wanted = std::max(DrawCount(server, stone), std::min(count + 1, lines.size()));
    std::vector<StatOfStone> left = StatsOfStone(stone, used);
    while (count < wanted && !left.empty()) {
        const auto& [stat, range] = server.chance.OneOf(left);
        lines[count] = LineOf(stat, server.chance.Range(range.First(), range.Last()));
        ++count;
        std::erase_if(left, [drawn = stat](const StatOfStone& one) { return one.Stat == drawn; });
    }
    return lines;
}

// The number of locked lines; none when the request locks an empty line.
std::optional<int> KeptLines(const Lines& lines, int locks) {
    if (locks < 0 || locks >= 1 << lines.size()) return std::nullopt;
    int kept = 0;
    for (size_t i = 0; i < lines.size(); i++) {
        if (!IsLocked(locks, i)) continue;
        if (lines[i] == 0) return std::nullopt;
        ++kept;
    }
    return kept;
}

void Roll(GameServer& server, Session& session, const CP_SinSung_Buyeo& request) {
    Hero& hero = *session.Playing->Self;
    Natures& own = hero.Of<Natures>();
    const int kind = request.iType == NatureRoll::Guardian ? Guardian : Transform, index = request.iSinsuIndex;
    SP_SinSung_Buyeo answer;
    answer.iType = kind;
    answer.iSinsuIndex = index;
    answer.u64ItemUnique = request.u64ItemUnique;
    if (!HoldsSpirit(hero, kind, index)) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    Lines& lines = own.ByKind[kind][index];
    const std::optional<int> kept = KeptLines(lines, request.iLockBit);
    if (!kept) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    const OwnedItem* item = hero.Find(request.u64ItemUnique);
    const Table::Row* stone = item && !item->IsLocked ? StoneOf(server, kind, item->Index) : nullptr;
    if (!stone) return session.Send(answer, EUNM_ALL_ERROR_SINSEONG_ERROR_ITEM_COUNT);
    const bool changesAny = *kept < static_cast<int>(lines.size());
    const int count = changesAny ? stone->Int(stone->Place("keep0") + *kept) : 0;
    if (count == 0) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    if (hero.Money < stone->Int("price")) return session.Send(answer, ENUM_ALL_ERROR_PLAYER_MONEY_LACK);
    answer.iItemIndex = item->Index;
    if (!Spend(*session.Playing, item->Index, count))
        return session.Send(answer, EUNM_ALL_ERROR_SINSEONG_ERROR_ITEM_COUNT);
    GiveMoney(*session.Playing, -stone->Int("price"));
    own.Undecided = {kind, index, lines};
    own.Stones[kind][index] = answer.iItemIndex;
    lines = Draw(server, *stone, lines, request.iLockBit);
    PutLines(answer, lines);
    session.Send(answer);
    CountSpirits(server, session);
}

void Decide(GameServer& server, Session& session, const CP_Apply_SinSung_Buyeo& request) {
    using namespace RollAnswer;
    Natures& own = session.Playing->Self->Of<Natures>();
    SP_Apply_SinSung_Buyeo answer;
    answer.iConfirm = request.iConfirm;
    answer.iType = request.iType;
    const UndecidedRoll roll = own.Undecided;
    answer.iSinsuIndex = roll.Spirit;
    if (roll.Spirit == 0 || roll.Kind != request.iType) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    own.Undecided = {};
    Lines& lines = own.ByKind[roll.Kind][roll.Spirit];
    if (request.iConfirm != Keep) lines = roll.Before;
    // The client takes over the lines of this answer only if it says Keep.
    if (request.iConfirm != Leave) answer.iConfirm = Keep;
    PutLines(answer, lines);
    session.Send(answer);
    CountSpirits(server, session);
}

// Guardians and transforms share their numbers, so the kind of stone decides which of them is engraved.
void Engrave(GameServer& server, Session& session, const CP_AVATAR_ENGRAVE& request) {
    Hero& hero = *session.Playing->Self;
    SP_AVATAR_ENGRAVE answer;
    const int index = request._i32AvatarIndex;
    answer._i32AvatarIndex = index;
    const OwnedItem* item = hero.Find(request._i32MaterialUnique);
    const ItemKind* stone = item ? &server.world.Items.at(item->Index) : nullptr;
    const int kind = stone && stone->Is(ItemDetailType::Sinsu_EngraveMaterial) ? Guardian : Transform;
    std::vector<int> engravings;
    for (const Table::Row& row : server.world.ClientTable("TransformEngrave").Rows())
        if (stone && stone->Special != 0 && row.Int("group") == stone->Special) engravings.push_back(row.Int("index"));
    if (!HoldsSpirit(hero, kind, index) || engravings.empty()) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    if (!Spend(*session.Playing, item->Index, 1)) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    const int engraving = server.chance.OneOf(engravings);
    hero.Of<Natures>().EngravedOf(kind)[index] = engraving;
    answer._i32EngraveOption = engraving;
    session.Send(answer);
    CountSpirits(server, session);
}

const Answers<Roll, Decide, Engrave> requestsOfDivineNature(Stage::Playing);

void PutStone(SinsuInfo& entry, int stone) {
    entry.iItemIndex = stone;
}
void PutStone(TransInfo& entry, int stone) {
    entry.iSinsungItemIndex = stone;
}
template <typename List>
void Put(const std::map<int, Lines>& natures, const std::map<int, int>& stones, List& list) {
    for (auto& entry : list) {
        if (const auto stone = stones.find(entry.iIndex); stone != stones.end()) PutStone(entry, stone->second);
        const auto lines = natures.find(entry.iIndex);
        if (lines == natures.end()) continue;
        int place = 0;
        for (const uint32_t line : lines->second) {
            entry.iSinsungStat[place] = StatOf(line);
            entry.iSinsungVar[place] = ValueOf(line);
            ++place;
        }
    }
}
} // namespace

void PutNature(Hero& hero, SP_SinSu_List& list) {
    const Natures& own = hero.Of<Natures>();
    auto natures = own.ByKind;
    auto stones = own.Stones;
    // The list has the old lines; TellWaitingRoll sends the new ones after it.
    if (const UndecidedRoll& roll = own.Undecided; roll.Spirit != 0) natures[roll.Kind][roll.Spirit] = roll.Before;
    Put(natures[Guardian], stones[Guardian], list.stSinsuList);
    Put(natures[Transform], stones[Transform], list.stTransformList);
}

void TellWaitingRoll(Session& session) {
    Natures& own = session.Playing->Self->Of<Natures>();
    const UndecidedRoll& roll = own.Undecided;
    if (roll.Spirit == 0) return;
    SP_SinSung_Buyeo news;
    news.iType = roll.Kind;
    news.iSinsuIndex = roll.Spirit;
    news.iItemIndex = own.Stones[roll.Kind][roll.Spirit];
    PutLines(news, own.ByKind[roll.Kind][roll.Spirit]);
    session.Send(news);
}

void AddNature(const GameServer& server, Hero& hero, int kind, int index, Hero::Gain& gain) {
    Natures& own = hero.Of<Natures>();
    if (const auto natures = own.ByKind.find(kind); natures != own.ByKind.end())
        if (const auto lines = natures->second.find(index); lines != natures->second.end())
            for (uint32_t line : lines->second)
                if (line != 0) gain.Add(StatOf(line), ValueOf(line));
    const auto& all = own.EngravedOf(kind);
    const auto engraved = all.find(index);
    if (engraved == all.end()) return;
    for (const Table::Row& row : server.world.ClientTable("TransformEngrave").Rows())
        if (row.Int("index") == engraved->second) gain.Add(row.Int("stat"), row.Int("value"));
}

void TellEngravings(Session& session) {
    const Natures& own = session.Playing->Self->Of<Natures>();
    for (const auto* all : {&own.Engraved, &own.EngravedGuardians})
        for (const auto& [index, engraving] : *all) {
            SP_AVATAR_ENGRAVE news;
            news._i32AvatarIndex = index;
            news._i32EngraveOption = engraving;
            session.Send(news);
        }
}

// Moves the entry of one spirit to another, unless that one has an entry of its own.
template <typename All>
static void MoveEntry(All& all, int from, int to) {
    const auto moved = all.extract(from);
    if (moved.empty()) return;
    auto& there = all[to];
    if (there == typename All::mapped_type{}) there = moved.mapped();
}
void MoveNature(Hero& hero, int kind, int from, int to) {
    Natures& own = hero.Of<Natures>();
    if (own.Undecided.IsOf(kind, from)) own.Undecided = {};
    MoveEntry(own.ByKind[kind], from, to);
    MoveEntry(own.Stones[kind], from, to);
    MoveEntry(own.EngravedOf(kind), from, to);
}

} // namespace Server
