// Zodiac stones. Players equip one stone for each of twelve animals, join four stones to a new one, and raise the
// slots. Good stones from joining can be drawn again before they are kept.
#include "server/growth/ZodiacStones.h"
#include "protocol/Dungeons.h"
#include "protocol/Growth.h"
#include "protocol/Limits.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Interface.h"
#include "server/Table.h"
#include "server/growth/Pieces.h"

namespace Server {

namespace {
constexpr int Kinds = Limits::ZodiacSlots, BestGrade = Limits::BestZodiacStone;

// A stone's number consists of its grade and its animal.
constexpr int StoneOf(int grade, int animal) {
    return 100 * grade + animal;
}
constexpr int GradeOfStone(int stone) {
    return stone / 100;
}
constexpr int AnimalOf(int stone) {
    return stone % 100;
}

std::map<int, int> FirstStones() { // with which everybody begins
    std::map<int, int> stones;
    for (int animal = 1; animal <= Kinds; animal++) { // stones of grade 2 and 3 only for every second and third animal
        stones[StoneOf(1, animal)] = 6;
        if (animal % 2 == 0) stones[StoneOf(2, animal)] = 3;
        if (animal % 3 == 0) stones[StoneOf(3, animal)] = 2;
    }
    return stones;
}
struct ZodiacStones {
    std::map<int, int> Held = FirstStones();
    std::array<int, Kinds> Equipped{}, Levels{}; // by animal: the stone in its slot, and how far the slot was raised
    int Crest = 0;                               // an equipped stone that counts a second time; 0 for none
    int Shards = 3000;                           // they pay for joining stones and for raising slots

    bool Has(int stone) const { return Held.contains(stone) && Held.at(stone) > 0; }
    void ReadOlder(const Json& from) { Keeping::Read(from["Pieces"], Shards); } // older servers have called them Pieces
};
ZodiacStones& Of(Session& session) {
    return session.Playing->Self->Of<ZodiacStones>();
}

void TellStone(Session& session, int stone) {
    SP_ZODIACSTONE news;
    news.i32Index = stone;
    news.i32Count = Of(session).Held[stone];
    session.Send(news);
}
void TellShards(Session& session) {
    SP_WORLD_DUNGEON_COST_INFO news;
    news.i32GoodsType = static_cast<int>(enum_CoinType::ZodiacStone);
    news.i32UserWorldCost = Of(session).Shards;
    session.Send(news);
}
void TellEquipped(Session& session, int result) {
    const ZodiacStones& own = Of(session);
    SP_EQUIP_ZODIACSTONE answer;
    answer.i32Result = result;
    for (int i = 0; i < Kinds; i++) answer.i32EquipZodiacStone[i] = own.Equipped[static_cast<size_t>(i)];
    answer.i32BonusZodiacStone = own.Crest;
    session.Send(answer);
}
// Counts the stats of the equipped stones, the crest's a second time, of the raised slots, and of all slots having
// reached a level.
void TellStats(GameServer& server, Session& session) {
    const ZodiacStones& own = Of(session);
    Hero::Gain gain;
    const auto add = [&](int stone) {
        const Table::Row* row = server.world.ClientTable("ZodiacStoneinfo").Find({{"index", stone}});
        if (!row) return;
        for (const auto& [stat, value] : row->Pairs("stats", "values")) gain.Add(stat, value);
    };
    for (const int stone : own.Equipped) add(stone);
    add(own.Crest);
    for (const Table::Row& row : server.world.ClientTable("ZodiacStoneSlotInfo").Rows())
        if (own.Levels.at(static_cast<size_t>(row.Int("slot") - 1)) == row.Int("level")) gain.Add(row, "stat1", 4);
    const Table::Row* all = nullptr;
    for (const Table::Row& row : server.world.ClientTable("ZodiacStoneSlotSetInfo").Rows())
        if (row.Int("level") <= std::ranges::min(own.Levels) && (!all || row.Int("level") > all->Int("level")))
            all = &row;
    if (all) gain.Add(*all, "stat1", 4);
    SetGain(*session.Playing, server.world, GainOf::ZodiacStones, gain);
}
void Greet(GameServer& server, Session& session) {
    const std::map<int, int> held = Of(session).Held;
    for (const auto& [stone, count] : held)
        if (count > 0) TellStone(session, stone);
    TellEquipped(session, SUCCESS);
    TellShards(session);
    TellStats(server, session);
}

bool Fits(const ZodiacStones& own, int slot, int stone) {
    return stone == 0 || (own.Has(stone) && AnimalOf(stone) == slot + 1);
}
// The crest must be an equipped stone of the lowest grade among them, and no slot may be empty.
bool CanBeCrest(const ZodiacStones& own, int stone) {
    const auto isLess = [&](int other) { return GradeOfStone(other) < GradeOfStone(stone); };
    return std::ranges::count(own.Equipped, stone) != 0 && std::ranges::none_of(own.Equipped, isLess);
}
void DropWrongCrest(ZodiacStones& own) {
    if (!CanBeCrest(own, own.Crest)) own.Crest = 0;
}
// These two put a stone in its place, or empty that when the stone is 0. False when the stone can't lie there.
bool PutCrest(ZodiacStones& own, int stone) {
    if (stone != 0 && !CanBeCrest(own, stone)) return false;
    own.Crest = stone;
    return true;
}
bool PutInSlot(ZodiacStones& own, int slot, int stone) {
    if (slot < 0 || slot >= Kinds || !Fits(own, slot, stone)) return false;
    own.Equipped[static_cast<size_t>(slot)] = stone;
    DropWrongCrest(own);
    return true;
}
void Equip(GameServer& server, Session& session, const CP_EQUIP_ZODIACSTONE& request) {
    constexpr int SlotOfCrest = Kinds; // after those of the twelve animals
    ZodiacStones& own = Of(session);
    const int slot = request.i32EquipType, stone = request.i32EquipZodiacStone;
    const bool isDone = slot == SlotOfCrest ? PutCrest(own, stone) : PutInSlot(own, slot, stone);
    TellEquipped(session, isDone ? int{SUCCESS} : int{ENUM_ALL_ERROR_FAILED});
    if (isDone) TellStats(server, session);
}
void EquipAll(GameServer& server, Session& session, const CP_ALL_EQUIP_ZODIACSTONE& request) {
    ZodiacStones& own = Of(session);
    SP_ALL_EQUIP_ZODIACSTONE answer;
    for (int i = 0; i < Kinds; i++) {
        const int stone = request.i32EquipZodiacStone[i];
        if (Fits(own, i, stone)) own.Equipped[static_cast<size_t>(i)] = stone;
        answer.i32EquipZodiacStone[i] = own.Equipped[static_cast<size_t>(i)];
    }
    session.Send(answer);
    const int crest = own.Crest;
    DropWrongCrest(own);
    if (own.Crest != crest) TellEquipped(session, SUCCESS);
    TellStats(server, session);
}

// The shards that a joining costs besides coins. For each four stones the table names the price at one of them.
int ShardsFor(const World& world, const List<int>& stones) {
    int sum = 0;
    for (int i = 0; i < stones.Count() && stones[i] != 0; i += Limits::JoinedPieces)
        for (const Table::Row& row : world.ClientTable("ZodiacStoneinfo").Rows())
            if (row.Int("index") == stones[i]) sum += row.Int("pieces");
    return sum;
}

void Join(GameServer& server, Session& session, const CP_ZODIACSTONE_COMBINE& request) {
    ZodiacStones& own = Of(session);
    const List<int> wanted(request.i32CombineIndex.begin(), request.i32CombineIndex.end());
    SP_ZODIACSTONE_COMBINE answer;
    const auto refuse = [&](int why) {
        session.Send(answer, why);
        for (int stone : std::set<int>(wanted.begin(), wanted.end()))
            if (own.Has(stone)) TellStone(session, stone); // the client has already removed them from its list
    };
    const int shards = ShardsFor(server.world, wanted);
    if (own.Shards < shards) return refuse(ENUM_ALL_ERROR_ALCHEMY_LIST_ITEM_NOT_ENOUGHT);
    const Joining joining = JoinFours(
        session, {.Kind = PieceKind::ZodiacStones, .All = wanted, .GradeOf = GradeOfStone, .SpareOf = [&](int stone) {
                      return Limits::SparePieces(own.Has(stone) ? own.Held[stone] : 0);
                  }});
    if (joining.Result != SUCCESS) return refuse(joining.Result);
    own.Shards -= shards;
    TellShards(session);
    for (const auto& [stone, spent] : joining.Used) own.Held[stone] -= spent;
    for (int i = 0; i < joining.Grades.Count(); i++) {
        const int grade = std::min(joining.Grades[i], BestGrade);
        const int stone = StoneOf(grade, server.chance.Range(1, Kinds));
        answer.i32CombineIndex[i] = stone;
        if (grade < LeastToChange)
            own.Held[stone]++;
        else
            OfferRedraw(server, session, PieceKind::ZodiacStones, stone);
    }
    session.Send(answer);
    if (std::ranges::max(joining.Grades) >= LeastToChange) TellRedraws(session, PieceKind::ZodiacStones);
}
std::map<int, int> AllStones(const GameServer&) {
    std::map<int, int> all;
    for (int grade = 1; grade <= BestGrade; grade++)
        for (int animal = 1; animal <= Kinds; animal++) all[StoneOf(grade, animal)] = grade;
    return all;
}
void Keep(GameServer&, Session& session, int stone) {
    Of(session).Held[stone]++;
    TellStone(session, stone);
}

void RaiseSlot(GameServer& server, Session& session, const CP_ZODIAC_UPGRADE& request) {
    constexpr int Certain = 10'000'000; // the table gives chances in parts of that
    ZodiacStones& own = Of(session);
    const int slot = request._i32UpgradeSlot;
    SP_ZODIAC_UPGRADE answer;
    answer._i32UpgradeSlot = slot;
    answer._i32Result = ENUM_ALL_ERROR_FAILED;
    if (slot < 0 || slot >= Kinds) return session.Send(answer);
    int& level = own.Levels[static_cast<size_t>(slot)];
    const Table::Row* next =
        server.world.ClientTable("ZodiacStoneSlotInfo").Find({{"slot", slot + 1}, {"level", level + 1}});
    const int price = next ? next->Int("count") : 0;
    if (next && own.Shards >= price) {
        own.Shards -= price;
        const bool hasLuck = session.Playing->Succeeds(next->Int("probability"), Certain);
        if (hasLuck) ++level;
        answer._i32Result = SUCCESS; // also when the slot didn't rise: the client sees that by the level
        TellShards(session);
        TellStats(server, session);
    }
    answer._i32UpogradeLevel = level;
    session.Send(answer);
}

const OwnPart slots([](Hero& hero, const World&, SP_MyCharacterInfo_New& to) {
    const ZodiacStones& own = hero.Of<ZodiacStones>();
    for (int i = 0; i < Kinds; i++) {
        to._i32ZodiacStoneSlotInfo[i] = own.Levels[static_cast<size_t>(i)];
        to.EquipZodiacStone[i] = own.Equipped[static_cast<size_t>(i)];
    }
    to.BonusZodiacStone = own.Crest;
    int place = 0;
    for (const auto& [stone, count] : own.Held)
        if (count > 0) to.ZodiacStone[place++] = {stone, count};
});
const Greeting greetingOfZodiacStones(Greet);
const Answers<Equip, EquipAll, Join, RaiseSlot> requestsOfZodiacStones(Stage::Playing);
const Pieces stones({.Kind = PieceKind::ZodiacStones,
                     .Numbers = {GachaType::ZODIAC, ConfirmType::ZodiacStone, RewardType::ZodiacStone},
                     .All = AllStones,
                     .Keep = Keep,
                     .ToTry = {StoneOf(4, 3), StoneOf(5, 8)}});
} // namespace

StonesInUse StonesOf(Hero& hero) {
    const ZodiacStones& own = hero.Of<ZodiacStones>();
    StonesInUse stones{};
    std::ranges::copy(own.Equipped, stones.begin());
    stones.back() = own.Crest;
    return stones;
}
void UseStones(GameServer& server, Session& session, const StonesInUse& stones) {
    ZodiacStones& own = Of(session);
    std::copy_n(stones.begin(), Kinds, own.Equipped.begin());
    own.Crest = stones.back();
    TellStats(server, session);
}
void GainShards(Session& session, int count) {
    Of(session).Shards += count;
    TellShards(session);
}

} // namespace Server
