// The dungeons under castles. The master of the clan that holds a castle opens its dungeon, a few times a day and for a
// while each. Then members of the clan can go there.
#include "protocol/Castles.h"
#include "protocol/enums/CastleActions.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/castles/Declaration.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/dungeons/Places.h"

namespace Server::Castles {

namespace {
constexpr int MostOpenings = 3;

// Kept with the master, like everything that a clan has of castles.
struct OpenedDungeons {
    std::map<int, uint32_t> EndsAt; // when each open dungeon closes
};
struct DungeonOpenings {
    static constexpr Lasts Kept = Lasts::Today; // each day has openings of its own
    std::map<int, int> Used;
};

int CastleAbove(const GameServer& server, int dungeon) { // 0 when the dungeon isn't under a castle
    const Table::Row* row = server.world.ClientTable("CastleInfo").Find({{"dungeon", dungeon}});
    return row ? row->Int("index") : 0;
}
int CastleAbove(const GameServer& server, const DungeonKind& place) { // the same for any place
    return place.WayIn() == DungeonKind::Window ? CastleAbove(server, place.Number()) : 0;
}
// 0 while it is shut
uint32_t SecondsUntilShut(const GameServer& server, Hero& hero, int dungeon) {
    const uint32_t ends = MasterOf(server, hero).Of<OpenedDungeons>().EndsAt[dungeon];
    return ends > server.Clock() ? ends - server.Clock() : 0;
}

void DescribeDungeon(GameServer& server, Session& session, const CP_MUNPA_CASTLE_RAID_DUNGEON_INFO& request) {
    Hero& hero = *session.Playing->Self;
    const int dungeon = request.i32DungeonIndex, castle = CastleAbove(server, dungeon);
    SP_MUNPA_CASTLE_RAID_DUNGEON_INFO answer;
    answer.i32DungeonIndex = dungeon;
    if (castle == 0) answer.i32Reuslt = ENUM_ALL_ERROR_FAILED;
    const bool isOwn = castle != 0 && HoldsCastle(server, hero, castle);
    answer._i32OpenType = !isOwn;
    if (isOwn) {
        answer._ui32DungeonTimeSec = SecondsUntilShut(server, hero, dungeon);
        answer._i32OpenCount = MostOpenings - MasterOf(server, hero).Of<DungeonOpenings>().Used[dungeon];
        answer._i32ButtonType = answer._ui32DungeonTimeSec > 0                 ? answer.IsOpen
                                : hero.LeadsClan() && answer._i32OpenCount > 0 ? answer.CanOpen
                                                                               : answer.Nothing;
    }
    session.Send(answer);
}

int OpenDungeonOf(GameServer& server, Hero& hero, int dungeon) {
    const int castle = CastleAbove(server, dungeon);
    if (castle == 0 || !HoldsCastle(server, hero, castle)) return CastleRefusal::NotHeld;
    if (!hero.LeadsClan()) return ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
    if (SecondsUntilShut(server, hero, dungeon) > 0) return CastleRefusal::DungeonIsOpen;
    int& used = hero.Of<DungeonOpenings>().Used[dungeon];
    if (used >= MostOpenings) return CastleRefusal::NoOpeningLeft;
    const Table::Row* row = server.world.ClientTable("CastleDungeonInfo").Find({{"dungeon", dungeon}});
    if (!row) return ENUM_ALL_ERROR_FAILED;
    ++used;
    hero.Of<OpenedDungeons>().EndsAt[dungeon] = server.Clock() + static_cast<uint32_t>(row->Int("seconds"));
    return SUCCESS;
}
void OpenCastleDungeon(GameServer& server, Session& session, const CP_MUNPA_CASTLE_RAID_DUNGEON_START& request) {
    Hero& hero = *session.Playing->Self;
    SP_MUNPA_CASTLE_RAID_DUNGEON_START answer;
    answer.i32DungeonIndex = request.i32DungeonIndex;
    answer.i32Reuslt = OpenDungeonOf(server, hero, request.i32DungeonIndex);
    session.Send(answer);
    if (answer.i32Reuslt != SUCCESS) return;
    for (Session* each : MembersThere(server, *hero.OwnClan)) // members are told that it is open
        if (each != &session) each->Send(answer);
}

void TellTimeBelow(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (!hero.Dungeon.Place || CastleAbove(server, *hero.Dungeon.Place) == 0) return;
    SP_MUNPA_CASTLE_RAID_DUNGEON_ENTER where;
    where.i32DungeonIndex = hero.Dungeon.Number();
    where.i32DungeonFloor = hero.Dungeon.Floor();
    session.Send(where);
    SP_MUNPA_CASTLERAID_DUNGEON_TIME time;
    time._ui32DungeonTimeSec = SecondsUntilShut(server, hero, hero.Dungeon.Number());
    session.Send(time);
}
// Players are led out when the dungeon has closed, or when their clan has lost the castle.
void LeaveShutDungeon(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (!hero.Dungeon.Place || ReasonAgainstDungeon(server, session, *hero.Dungeon.Place) == SUCCESS) return;
    Places::LeavePlace(server, session);
}

const Answers<DescribeDungeon, OpenCastleDungeon> castleDungeons(Stage::Playing);
const Greeting timeBelow(TellTimeBelow);
const EachSecond closing(LeaveShutDungeon);
} // namespace

int ReasonAgainstDungeon(const GameServer& server, Session& session, const DungeonKind& place) {
    const int castle = CastleAbove(server, place);
    if (castle == 0 || server.IsOperator(session)) return SUCCESS; // operators can go there at any time
    Hero& hero = *session.Playing->Self;
    if (!HoldsCastle(server, hero, castle)) return CastleRefusal::NotHeld;
    return SecondsUntilShut(server, hero, place.Number()) > 0 ? int{SUCCESS} : int{CastleRefusal::DungeonIsShut};
}
int MostSecondsIn(const GameServer& server, Hero& hero, const DungeonKind& place) {
    const uint32_t left = CastleAbove(server, place) != 0 ? SecondsUntilShut(server, hero, place.Number()) : 0;
    // nobody can enter a dungeon that is shut, so its time isn't limited here either
    return left > 0 ? static_cast<int>(left) : std::numeric_limits<int>::max();
}
void PassOnDungeons(Hero& from, Hero* to) {
    HandOver<OpenedDungeons>(from, to);
    HandOver<DungeonOpenings>(from, to);
}

} // namespace Server::Castles
