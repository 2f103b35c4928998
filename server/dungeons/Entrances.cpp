// What the main screen leads to for a while. The raids on bosses and the forsaken land are always open, but each hour
// both are announced, one after the other.
#include "protocol/Dungeons.h"
#include "protocol/enums/Badges.h"
#include "server/Days.h"
#include "server/dungeons/Places.h"

namespace Server {

namespace {
enum Entrance { Unknown, None, Raid, ForsakenLand };
struct Announced {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    int Last = Unknown;
};

void Announce(GameServer& server, Session& session) {
    constexpr uint32_t RaidOpens = 1800, RaidEnds = 2400, LandIsNear = 2940, LandOpens = 3000;
    constexpr int FirstBoss = 1, LandsTab = 1; // the latter among the hunting grounds of all servers
    const uint32_t second = server.Clock() % Days::Hour;
    const bool isRaid = second >= RaidOpens && second < RaidEnds, isLand = second >= LandIsNear;
    const int now = isRaid ? Raid : isLand ? ForsakenLand : None;
    if (std::exchange(session.Playing->Self->Of<Announced>().Last, now) == now) return;

    SP_BOSS_RAID_ALERT raid;
    raid._i32Type = isRaid;
    raid._i32DungeonIndex = FirstBoss;
    while (Places::Find(server, Places::BossRaid, FirstBoss, raid._i32EnterableFloor + 1)) raid._i32EnterableFloor++;
    raid._dwRemainTime = isRaid ? RaidEnds - second : 0;
    session.Send(raid);
    if (now != None) TellBadge(session, BadgeNews::NewDungeons);
    if (!isLand) return;
    SP_UNION_DUNGEON_TIME land;
    land.i32Type = LandsTab;
    land._ui32UnionStartTimestamp = server.Clock() - second + LandOpens;
    land._ui32UnionEndTimestamp = server.Clock() - second + Days::Hour;
    session.Send(land);
}

const EachSecond announcing(Announce);
} // namespace

} // namespace Server
