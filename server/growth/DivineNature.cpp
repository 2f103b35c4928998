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
struct Nature { // of one spirit
    Lines Rolled{};
    int Stone = 0;     // the item that rolled the lines last
    int Engraving = 0; // 0: none
};
struct Natures {
    std::map<int, std::map<int, Nature>> BySpirit; // by SpiritKind, then by the spirit's number
    UndecidedRoll Undecided;

    const Nature* Find(int kind, int spirit) const {
        const auto all = BySpirit.find(kind);
        if (all == BySpirit.end()) return nullptr;
        const auto found = all->second.find(spirit);
        return found == all->second.end() ? nullptr : &found->second;
    }
    // Older servers have saved lines, stones and engravings apart, and even earlier the last roll in three fields.
    void ReadOlder(const Json& from) {
        std::map<int, std::map<int, Lines>> lines;
        std::map<int, std::map<int, int>> stones, engravings;
        Keeping::Read(from["ByKind"], lines);
        Keeping::Read(from["Stones"], stones);
        Keeping::Read(from["Engraved"], engravings[Transform]);
        Keeping::Read(from["EngravedGuardians"], engravings[Guardian]);
        for (const int kind : {Guardian, Transform}) {
            for (const auto& [spirit, rolled] : lines[kind]) BySpirit[kind][spirit].Rolled = rolled;
            for (const auto& [spirit, stone] : stones[kind]) BySpirit[kind][spirit].Stone = stone;
            for (const auto& [spirit, engraving] : engravings[kind]) BySpirit[kind][spirit].Engraving = engraving;
        }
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
    Nature& nature = own.BySpirit[kind][index];
    const std::optional<int> kept = KeptLines(nature.Rolled, request.iLockBit);
    if (!kept) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    const OwnedItem* item = FreeStack(hero, request.u64ItemUnique);
    const Table::Row* stone = item ? StoneOf(server, kind, item->Index) : nullptr;
    if (!stone) return session.Send(answer, EUNM_ALL_ERROR_SINSEONG_ERROR_ITEM_COUNT);
    const bool changesAny = *kept < static_cast<int>(nature.Rolled.size());
    const int count = changesAny ? stone->Int(stone->Place("keep0") + *kept) : 0;
    if (count == 0) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    const int price = stone->Int("price");
    if (!CanPay(hero, Currency::Coins, price)) return session.Send(answer, ENUM_ALL_ERROR_PLAYER_MONEY_LACK);
    answer.iItemIndex = item->Index;
    if (!Spend(*session.Playing, item->Index, count))
        return session.Send(answer, EUNM_ALL_ERROR_SINSEONG_ERROR_ITEM_COUNT);
    Pay(*session.Playing, Currency::Coins, price);
    own.Undecided = {kind, index, nature.Rolled};
    nature.Stone = answer.iItemIndex;
    nature.Rolled = Draw(server, *stone, nature.Rolled, request.iLockBit);
    PutLines(answer, nature.Rolled);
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
    Lines& lines = own.BySpirit[roll.Kind][roll.Spirit].Rolled;
    if (request.iConfirm != Keep) lines = roll.Before;
    // The client takes over the lines of this answer only if it says Keep.
    if (request.iConfirm == TakeOldBack) answer.iConfirm = Keep;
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
    hero.Of<Natures>().BySpirit[kind][index].Engraving = engraving;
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
// Writes the natures of spirits into their entries. While the player hasn't decided about a roll, its spirit has the
// lines from before it there; TellWaitingRoll sends the new ones afterwards.
template <typename List>
void Put(const Natures& own, int kind, List& list) {
    for (auto& entry : list) {
        const Nature* nature = own.Find(kind, entry.iIndex);
        if (!nature) continue;
        PutStone(entry, nature->Stone);
        const bool isUndecided = own.Undecided.IsOf(kind, entry.iIndex);
        int place = 0;
        for (const uint32_t line : isUndecided ? own.Undecided.Before : nature->Rolled) {
            entry.iSinsungStat[place] = StatOf(line);
            entry.iSinsungVar[place] = ValueOf(line);
            ++place;
        }
    }
}
} // namespace

void PutNature(Hero& hero, SP_SinSu_List& list) {
    const Natures& own = hero.Of<Natures>();
    Put(own, Guardian, list.stSinsuList);
    Put(own, Transform, list.stTransformList);
}

void TellWaitingRoll(Session& session) {
    const Natures& own = session.Playing->Self->Of<Natures>();
    const UndecidedRoll& roll = own.Undecided;
    const Nature* nature = own.Find(roll.Kind, roll.Spirit);
    if (roll.Spirit == 0 || !nature) return;
    SP_SinSung_Buyeo news;
    news.iType = roll.Kind;
    news.iSinsuIndex = roll.Spirit;
    news.iItemIndex = nature->Stone;
    PutLines(news, nature->Rolled);
    session.Send(news);
}

void AddNature(const GameServer& server, Hero& hero, int kind, int index, Hero::Gain& gain) {
    const Nature* nature = hero.Of<Natures>().Find(kind, index);
    if (!nature) return;
    for (uint32_t line : nature->Rolled)
        if (line != 0) gain.Add(StatOf(line), ValueOf(line));
    if (nature->Engraving == 0) return;
    for (const Table::Row& row : server.world.ClientTable("TransformEngrave").Rows())
        if (row.Int("index") == nature->Engraving) gain.Add(row.Int("stat"), row.Int("value"));
}

void TellEngravings(Session& session) {
    Natures& own = session.Playing->Self->Of<Natures>();
    for (const int kind : {Transform, Guardian})
        for (const auto& [index, nature] : own.BySpirit[kind]) {
            if (nature.Engraving == 0) continue;
            SP_AVATAR_ENGRAVE news;
            news._i32AvatarIndex = index;
            news._i32EngraveOption = nature.Engraving;
            session.Send(news);
        }
}

void MoveNature(Hero& hero, int kind, int from, int to) {
    Natures& own = hero.Of<Natures>();
    if (own.Undecided.IsOf(kind, from)) own.Undecided = {};
    const auto moved = own.BySpirit[kind].extract(from);
    if (moved.empty()) return;
    // The other spirit keeps what it has of its own.
    Nature& there = own.BySpirit[kind][to];
    if (there.Rolled == Lines{}) there.Rolled = moved.mapped().Rolled;
    if (there.Stone == 0) there.Stone = moved.mapped().Stone;
    if (there.Engraving == 0) there.Engraving = moved.mapped().Engraving;
}

} // namespace Server
