// The sacred objects of the castle, and the powers that players get for felling them.
#include "protocol/Castles.h"
#include "protocol/enums/SiegeSchedule.h"
#include "server/castles/CastleWar.h"
#include "server/castles/War.h"

namespace Server {

using SiegeRules::SacredObjects, SiegeRules::ListedObjects;

// Looks only at the first buff numbered FirstBuff or higher, and returns 0 if there is none or if
// it isn't a siege buff.
int PowerOn(const Hero& hero) {
    const auto power = hero.Buffs.lower_bound(SiegeRules::FirstBuff);
    return power != hero.Buffs.end() && SiegeRules::IsSiegeBuff(power->first) ? power->first : 0;
}
// Nobody carries two powers: who has one already gets 0. The buff depends on the side as well as
// on the object.
static int PowerFor(Hero& hero, int object) {
    return PowerOn(hero) != 0 ? 0 : SiegeRules::BuffOf(object, hero.Of<WarFighter>().Side);
}
int PowerForFelling(Hero& hero, int npc) {
    return SiegeRules::IsSacredObject(npc) ? PowerFor(hero, npc) : 0;
}
// Reads the power from the buffs of the fallen, so it must be called while he still has them. It
// goes back to the object first, because the winner gets the buff of his own side.
int PowerFrom(Hero& fallen, Hero& winner) {
    const int power = PowerOn(fallen);
    return power == 0 ? 0 : PowerFor(winner, SiegeRules::ObjectOf(power));
}

namespace {
// Here and below, `place` is that of a sacred object in ListedObjects.
void TellObject(const GameServer& server, int channel, ObjectNews event, size_t place, const std::string& first,
                const std::string& second = "") {
    SP_CASTLE_SINMUL_BROADCAST news;
    // Places count from 0 here but from 1 in the message: place 0 is sent as 1.
    news._ui32Type = SP_CASTLE_SINMUL_BROADCAST::News.Of(static_cast<int>(event)) |
                     SP_CASTLE_SINMUL_BROADCAST::Object.Of(static_cast<int>(place) + 1);
    news._strCharName_1 = first;
    news._strCharName_2 = second;
    TellThere(server, channel, news);
}

// Built afresh from the living players in the castle, so death or leaving ends a carrier's entry.
// If two have the power of one object, the later in the list counts.
auto CarriersNow(const GameServer& server, int channel) {
    decltype(CastleWar::Carriers) carriers;
    for (const Session* each : PeopleInCastle(server, channel)) {
        const Hero& hero = *each->Playing->Self;
        const int power = each->Playing->IsAlive() ? PowerOn(hero) : 0;
        if (power == 0) continue;
        const auto place = std::ranges::find(ListedObjects, SiegeRules::ObjectOf(power)) - ListedObjects.begin();
        carriers[static_cast<size_t>(place)] = {hero.Name, hero.Unique};
    }
    return carriers;
}
// Tells everybody in the castle when somebody begins to strike a sacred object.
void FollowBlows(GameServer& server, int channel, CastleWar& war, size_t place) {
    const Field& field = server.FieldOn(channel, CastleMap);
    const Player* foe = field.FoeOf(ListedObjects[place]);
    const bool isStruck = foe && field.PercentOf(ListedObjects[place]) < 100;
    // Told once: AreStruck stays set until the foe is gone or the object is whole again, and after
    // that a new blow is news.
    if (isStruck && !war.AreStruck[place]) TellObject(server, channel, ObjectNews::Challenged, place, foe->Self->Name);
    war.AreStruck[place] = isStruck;
}
// A sacred object stands while nobody carries its power. Tells when the carrier has changed.
void FollowCarrier(GameServer& server, int channel, size_t place, const std::string& before, const std::string& now) {
    Field& field = server.FieldOn(channel, CastleMap);
    const bool stands = field.PercentOf(ListedObjects[place]) > 0;
    // This comes before the comparison of names, so an object felled without anybody getting its
    // power is raised too.
    if (now.empty() && !stands) field.Raise(ListedObjects[place]);
    if (!now.empty() && stands) field.Remove(ListedObjects[place]);
    // From "" to "A" is Taken, from "A" to "B" is Stolen with B named first, and from "A" to "" is
    // Back.
    if (now == before) return;
    if (now.empty())
        TellObject(server, channel, ObjectNews::Back, place, "");
    else
        TellObject(server, channel, before.empty() ? ObjectNews::Taken : ObjectNews::Stolen, place, now, before);
}
} // namespace

void FollowPowers(GameServer& server, int channel, CastleWar& war) {
    // The old carriers are kept for comparison, as war.Carriers holds the new ones from here on.
    const auto before = std::exchange(war.Carriers, CarriersNow(server, channel));
    for (size_t place = 0; place < SacredObjects; ++place) {
        FollowBlows(server, channel, war, place);
        FollowCarrier(server, channel, place, before[place].Name, war.Carriers[place].Name);
    }
}

} // namespace Server
