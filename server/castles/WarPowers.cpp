// The sacred objects of the castle, and the powers of those who have felled them.
#include "protocol/Castles.h"
#include "protocol/enums/SiegeNews.h"
#include "server/castles/CastleWar.h"
#include "server/castles/War.h"

namespace Server {

using SiegeRules::SacredObjects, SiegeRules::ListedObjects;

int PowerOn(const Hero& hero) {
    const auto power = hero.Buffs.lower_bound(SiegeRules::FirstBuff);
    return power != hero.Buffs.end() && SiegeRules::IsSiegeBuff(power->first) ? power->first : 0;
}
// The sacred object from which a power comes: there are four powers of the attackers, then four of the defenders.
static int ObjectOf(int power) {
    return SiegeRules::FirstSacredObject + (power - SiegeRules::FirstBuff) % SacredObjects;
}
static int PowerFor(Hero& hero, int object) {
    return PowerOn(hero) != 0 ? 0 : SiegeRules::BuffOf(object, hero.Of<WarFighter>().Side);
}
int PowerOf(Hero& hero, int npc) {
    return SiegeRules::IsSacredObject(npc) ? PowerFor(hero, npc) : 0;
}
int PowerFrom(Hero& fallen, Hero& winner) {
    const int power = PowerOn(fallen);
    return power == 0 ? 0 : PowerFor(winner, ObjectOf(power));
}

namespace {
void TellObject(const GameServer& server, const Session& session, ObjectNews event, size_t object,
                const std::string& first, const std::string& second = "") {
    SP_CASTLE_SINMUL_BROADCAST news;
    news._ui32Type = SP_CASTLE_SINMUL_BROADCAST::News.Of(static_cast<int>(event)) |
                     SP_CASTLE_SINMUL_BROADCAST::Object.Of(static_cast<int>(object) + 1);
    news._strCharName_1 = first;
    news._strCharName_2 = second;
    TellThere(server, session, news);
}

// By sacred object, in the order of the windows: who carries its power now; empty for nobody.
using Carriers = std::array<std::string, SacredObjects>;
Carriers CarriersNow(const GameServer& server, const Session& session, const CastleWar& war) {
    Carriers names;
    if (war.At == Front::Board) names[ObjectOfCaptain] = CaptainOf(server, war);
    for (const Session* each : PeopleInCastle(server, session)) {
        const Hero& hero = *each->Playing->Self;
        const int power = each->Playing->IsAlive() ? PowerOn(hero) : 0;
        if (power == 0) continue;
        const auto place = std::ranges::find(ListedObjects, ObjectOf(power)) - ListedObjects.begin();
        names[static_cast<size_t>(place)] = hero.Name;
    }
    return names;
}
// All hear when somebody begins to strike an object. Here, too, they are numbered as in the windows.
void FollowBlows(GameServer& server, const Session& session, CastleWar& war, size_t object) {
    const Field& field = server.FieldOn(session, CastleMap);
    const Player* foe = field.FoeOf(ListedObjects[object]);
    const bool isStruck = foe && field.PercentOf(ListedObjects[object]) < 100;
    if (isStruck && !war.AreStruck[object])
        TellObject(server, session, ObjectNews::Challenged, object, foe->Self->Name);
    war.AreStruck[object] = isStruck;
}
// It stands as long as nobody carries its power.
void FollowCarrier(GameServer& server, const Session& session, size_t object, const std::string& before,
                   const std::string& now) {
    Field& field = server.FieldOn(session, CastleMap);
    const bool stands = field.PercentOf(ListedObjects[object]) > 0;
    if (now.empty() && !stands) field.Raise(ListedObjects[object]);
    if (!now.empty() && stands) field.Raze(ListedObjects[object]);
    if (now == before) return;
    if (now.empty())
        TellObject(server, session, ObjectNews::Back, object, "");
    else
        TellObject(server, session, before.empty() ? ObjectNews::Taken : ObjectNews::Stolen, object, now, before);
}
} // namespace

void FollowPowers(GameServer& server, const Session& session, CastleWar& war) {
    const Carriers before = std::exchange(war.Names, CarriersNow(server, session, war));
    for (size_t object = 0; object < SacredObjects; ++object) {
        FollowBlows(server, session, war, object);
        FollowCarrier(server, session, object, before[object], war.Names[object]);
    }
}

} // namespace Server
