// What the main screen announces each hour: first the raid on a boss, to players who can go there, and then the
// forsaken land. Both can be entered at any time.
#include "protocol/Dungeons.h"
#include "protocol/EntryTerms.h"
#include "protocol/enums/Badges.h"
#include "server/Days.h"
#include "server/dungeons/Places.h"

namespace Server {

namespace {
enum Entrance { Unknown, None, Raid, ForsakenLand };
struct Announced {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    Entrance Last = Unknown;
    int Floor = 0; // the highest floor of the raid that the player can enter
};

constexpr uint32_t RaidOpens = 1800, RaidEnds = 2400, LandIsNear = 2940, LandOpens = 3000; // seconds of each hour
constexpr int FirstBoss = 1;

int HighestRaidFloor(const GameServer& server, const Hero& hero) { // 0: he can't enter the raid yet
    const auto isOpen = [&](int floor) {
        const DungeonKind* raid = Places::Find(server, DungeonKind::BossRaid, FirstBoss, floor);
        return raid && IsGrownForPlace(raid->Level, hero.Level);
    };
    int floor = 0;
    while (isOpen(floor + 1)) ++floor;
    return floor;
}
void TellRaid(Session& session, bool isAnnounced, int floor) {
    SP_BOSS_RAID_ALERT raid;
    raid._i32Type = isAnnounced ? raid.IsOpen : raid.IsOver;
    raid._i32DungeonIndex = FirstBoss;
    raid._i32EnterableFloor = floor;
    raid._dwRemainTime = 0; // the raid doesn't close when the announcement ends
    session.Send(raid);
}
void TellForsakenLand(Session& session, uint32_t hour) {
    constexpr int LandsTab = 1; // in the window of hunting grounds that all servers share
    SP_UNION_DUNGEON_TIME land;
    land.i32Type = LandsTab;
    land._ui32UnionStartTimestamp = hour + LandOpens;
    land._ui32UnionEndTimestamp = hour + Days::Hour;
    session.Send(land);
}
void Announce(GameServer& server, Session& session) {
    const uint32_t second = server.Clock() % Days::Hour;
    const int floor = HighestRaidFloor(server, *session.Playing->Self);
    const bool isRaid = second >= RaidOpens && second < RaidEnds && floor > 0;
    const Entrance now = isRaid ? Raid : second >= LandIsNear ? ForsakenLand : None;
    const Announced told = std::exchange(session.Playing->Self->Of<Announced>(), {now, floor});
    const bool isNews = told.Last != now;
    if (isNews || told.Floor != floor) TellRaid(session, isRaid, floor);
    if (isNews && now != None) TellBadge(session, BadgeNews::NewDungeons);
    if (isNews && now == ForsakenLand) TellForsakenLand(session, server.Clock() - second);
}

const EachSecond announcing(Announce);
} // namespace

} // namespace Server
