// Some places grow with the player. In party dungeons and waves, monsters that the leading player has outgrown become
// as strong as the monsters and the boss of the hunting ground for his level, and bring as much. So do the bosses of
// the raids that take turns for his level.
#include "server/dungeons/Grown.h"
#include "protocol/DungeonLevels.h"
#include "protocol/Enums.h"
#include "server/HuntingPay.h"
#include "server/Table.h"
#include "server/dungeons/Places.h"
#include "server/dungeons/RaidTurns.h"
#include "server/field/Encounters.h"
#include "server/social/Parties.h"

namespace Server {

namespace Places {
namespace {
NpcKind WithStrengthOf(const NpcKind& like, NpcKind usual) {
    usual.TakeStrengthOf(like);
    return usual;
}

// The hunting ground for a level, with its monsters and its boss.
struct HuntingGround {
    int Level;
    const NpcKind &Prey, &Boss;
};
using Inhabitants = std::map<int, NpcKind>; // by the usual monster, the one that is met in its place
void AddMarks(const World& world, NpcKind& boss, int level) {
    constexpr int Surely = 100, Marks = 2;
    if (const int mark = MarkFor(world, level)) boss.Drops.Add({mark, Surely, Marks, Marks});
}
// The boss of a raid, and the monsters that it calls.
Inhabitants GrownRaid(const World& world, const DungeonKind& raid, const HuntingGround& ground) {
    Inhabitants there;
    for (const Place& place : world.Maps.at(raid.Map).Places) {
        const NpcKind& boss = world.Npcs.at(place.Npc);
        if (!boss.IsBoss) continue;
        const int life = world.StrengthIn(raid, boss).Life; // this step's part of it stays
        there[boss.Index] = world.MetIn(raid, boss, {&ground.Boss, life});
        AddMarks(world, there[boss.Index], ground.Level);
        for (const Table::Row& move : world.OwnTable("bossmoves").Rows()) {
            if (move.Int("npc") != boss.Index || move.Int("calls") == 0) continue;
            const NpcKind& helper = world.Npcs.at(move.Int("calls"));
            there[helper.Index] = WithStrengthOf(ground.Prey, helper);
        }
    }
    return there;
}
// A monster for this floor. Each floor is harder than the one before.
NpcKind GrownOnFloor(const World& world, int floor, const NpcKind& usual, const HuntingGround& ground) {
    constexpr int Easiest = 60, EachFloor = 20; // percent of the life on the hunting ground
    const NpcKind& like = usual.IsBoss ? ground.Boss : ground.Prey;
    NpcKind kind = WithStrengthOf(like, usual);
    kind.Hp = static_cast<int>(int64_t{like.Hp} * (Easiest + EachFloor * (floor - 1)) / 100);
    kind.Coins = like.Coins;
    kind.Exp = usual.IsBoss ? like.Exp / 2 : like.Exp; // the victory brings the other half
    if (usual.IsBoss) AddMarks(world, kind, ground.Level);
    return kind;
}
// All monsters of a dungeon, also those that come in waves.
Inhabitants GrownDungeon(const World& world, const DungeonKind& dungeon, const HuntingGround& ground) {
    Inhabitants there;
    const auto add = [&](const NpcKind& usual) {
        there[usual.Index] = GrownOnFloor(world, dungeon.Floor(), usual, ground);
    };
    for (const Place& place : world.Maps.at(dungeon.Map).Places)
        if (const NpcKind& usual = world.Npcs.at(place.Npc); usual.IsMonster) add(usual);
    if (dungeon.Type != Type::Ranking) return there;
    for (const Table::Row& wave : world.ClientTable("WaveDungeonInfo").Rows())
        if (wave.Int("floor") == dungeon.Floor()) add(world.Npcs.at(wave.Int("monster")));
    return there;
}

struct GrownKinds {
    explicit GrownKinds(const World& world) {
        for (int level = LevelsOfGround; level <= world.MaxLevel(); level += LevelsOfGround) {
            const NpcKind* prey = world.PreyFor(level);
            const NpcKind* boss = prey ? world.LordOf(*prey) : nullptr;
            if (!boss) continue;
            const HuntingGround ground{level, *prey, *boss};
            for (const auto& [key, place] : world.Dungeons)
                if (GrownLevelFor(world, place, level) != 0)
                    Of[{key, level}] = place.Type == Type::BossRaid ? GrownRaid(world, place, ground)
                                                                    : GrownDungeon(world, place, ground);
        }
    }
    std::map<std::pair<PlaceKey, int>, Inhabitants> Of; // by place and level
};

struct GrownTo { // the level to which the place of the present visit has grown
    int Level = 0;
};
} // namespace

int GrownLevelFor(const World& world, const DungeonKind& place, int level) {
    constexpr int FirstOfRaids = 50; // below this level the raids' own steps fit
    const int ground = GroundForLevel(std::min(level, world.MaxLevel()));
    bool grows = false;
    if (place.Type == Type::BossRaid)
        grows = ground >= FirstOfRaids && ground > place.Level && RaidsFor(world, ground).Contains(place.Number());
    else if (place.Type == Type::Party || place.Type == Type::Ranking)
        grows = ground >= UsualLevelOf(world, place) + LevelsOfGround;
    return grows ? ground : 0;
}
// A member of the party who is in that place already. Whoever joins him meets monsters of the same level, even if the
// player's own level differs.
static Hero* CompanionThere(GameServer& server, const Session& session, const DungeonKind& place) {
    for (const uint32_t member : PartyOf(session)) {
        const Session* other = server.SessionOf(member);
        if (!other || other == &session || !other->Playing || other->Channel != session.Channel) continue;
        const Visit& visit = other->Playing->Self->Dungeon;
        if (visit.Place == &place && !visit.IsOver()) return other->Playing->Self.get();
    }
    return nullptr;
}
// The level that the place should fit: that of the party's leader for party dungeons, and the player's own for waves.
// Members enter a raid one by one, so there the lowest level in the party counts.
static int LevelToFit(const GameServer& server, const Session& session, const DungeonKind& place) {
    const int own = session.Playing->Self->Level;
    const List<uint32_t> party = PartyOf(session);
    const auto levelOf = [&](uint32_t member) -> std::optional<int> {
        const Session* there = server.SessionOf(member);
        return there && there->Playing ? std::optional(there->Playing->Self->Level) : std::nullopt;
    };
    if (place.Type == Type::Party) return party.Empty() ? own : levelOf(party[0]).value_or(own);
    if (place.Type != Type::BossRaid) return own;
    int lowest = own;
    for (const uint32_t member : party)
        if (const auto level = levelOf(member); level && *level >= place.Level) lowest = std::min(lowest, *level);
    return lowest;
}
int GrownLevelOnEntry(GameServer& server, Session& session, const DungeonKind& place) {
    if (Hero* there = CompanionThere(server, session, place)) return there->Of<GrownTo>().Level;
    return GrownLevelFor(server.world, place, LevelToFit(server, session, place));
}
void GrowFor(GameServer& server, Session& session, const DungeonKind& place) {
    session.Playing->Self->Of<GrownTo>().Level = GrownLevelOnEntry(server, session, place);
}
// Tells the client the levels of party dungeons and waves. Their windows show the power that fits.
static void TellLevels(GameServer& server, Session& session) {
    SP_DUNGEON_LEVELS news;
    int place = 0;
    for (const auto& [key, dungeon] : server.world.Dungeons) {
        const bool isTold = dungeon.Type == Type::Party || dungeon.Type == Type::Ranking;
        if (!isTold || !news.stLevels.Has(place)) continue;
        const int grownTo = GrownLevelOnEntry(server, session, dungeon);
        news.stLevels[place++] = {ToInt(dungeon.Type), dungeon.Number(), dungeon.Floor(),
                                  grownTo != 0 ? grownTo : UsualLevelOf(server.world, dungeon)};
    }
    session.Send(news);
}
// Levels change for the party when a member enters or leaves such a place.
static const Greeting levelsThere([](GameServer& server, Session& session) {
    for (Session* each : PlayingMembers(server, session)) TellLevels(server, *each);
});
static const EachPartyChange levelsForParty(TellLevels);

int GrownLevelNow(Hero& hero) {
    return hero.Dungeon.Place ? hero.Of<GrownTo>().Level : 0;
}
const std::map<int, NpcKind>& FoesGrownTo(const World& world, const DungeonKind& place, int level) {
    static const std::map<int, NpcKind> none;
    const auto& all = world.Of<GrownKinds>().Of;
    const auto found = all.find({place.Key, level});
    return found == all.end() ? none : found->second;
}

} // namespace Places

} // namespace Server
