// What the main screen leads to for a while. The raids on bosses and the forsaken land are always open, but each hour
// both are announced, one after the other, the raid to whom it lets in.
#include "protocol/Dungeons.h"
#include "protocol/enums/Badges.h"
#include "server/Days.h"
#include "server/dungeons/Places.h"
#include "server/dungeons/RaidSteps.h"

namespace Server {

namespace {
enum Entrance { Unknown, None, Raid, ForsakenLand };
struct Announced {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    int Last = Unknown;
    int Floor = 0; // of the raid, up to which the player may go
};

void Announce(GameServer& server, Session& session) {
    constexpr uint32_t RaidOpens = 1800, RaidEnds = 2400, LandIsNear = 2940, LandOpens = 3000;
    constexpr int FirstBoss = 1, LandsTab = 1; // the latter among the hunting grounds of all servers
    Hero& hero = *session.Playing->Self;
    const auto isOpen = [&](int step) {
        const DungeonKind* raid = Places::Find(server, Places::BossRaid, FirstBoss, step);
        return raid && raid->Level <= hero.Level && Places::IsStepOpen(server, hero, *raid);
    };
    int floor = 0;
    while (isOpen(floor + 1)) ++floor;
    const uint32_t second = server.Clock() % Days::Hour;
    const bool isRaid = second >= RaidOpens && second < RaidEnds && floor > 0, isLand = second >= LandIsNear;
    const int now = isRaid ? Raid : isLand ? ForsakenLand : None;
    Announced& told = session.Playing->Self->Of<Announced>();
    const bool hasChanged = std::exchange(told.Last, now) != now;
    if (std::exchange(told.Floor, floor) == floor && !hasChanged) return;

    SP_BOSS_RAID_ALERT raid;
    raid._i32Type = isRaid;
    raid._i32DungeonIndex = FirstBoss;
    raid._i32EnterableFloor = floor;
    raid._dwRemainTime = 0; // nobody is shut out after it
    session.Send(raid);
    if (!hasChanged) return;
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
