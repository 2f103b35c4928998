// The castle's map in the window of sieges, with those who carry the powers of sacred objects.
#include "protocol/Castles.h"
#include "server/castles/CastleWar.h"
#include "server/castles/Castles.h"
#include "server/castles/StrongPoints.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"

namespace Server {

namespace {
void TellCarriers(GameServer& server, Session& session, const CP_CASTLE_WORLDMAPINFO_POS& request) {
    const CastleWar& war = WarOn(server, session.Channel);
    const auto tell = [&](uint32_t place, Spot at) { // place: that of the sacred object in ListedObjects
        SP_CASTLE_WORLDMAP_POS answer;
        answer.Unique = place;
        answer._poition = at.OnMap();
        answer._mapIndex = CastleMap;
        session.Send(answer);
    };
    bool isTold = false;
    for (size_t i = 0; i < war.Carriers.size(); ++i) {
        const CastleWar::Carrier& carrier = war.Carriers[i];
        const auto hero = carrier.Name.empty() ? nullptr : server.accounts.Numbered(carrier.Character);
        if (!hero) continue;
        tell(static_cast<uint32_t>(i), hero->At);
        isTold = true;
    }
    if (!isTold) tell(static_cast<uint32_t>(int{request.i32_Unique}), {}); // the client waits for an answer
}
// Who fights in a battle of the newer castle window has no part in the war meanwhile, and no way to it.
int SideInCastle(GameServer& server, const Session& session) {
    Hero& hero = *session.Playing->Self;
    if (Castles::IsInBattle(hero)) return WarFighter::Watches;
    return IsInCastle(session) ? FighterOfThisWar(WarOn(server, session.Channel), hero).Side : SideOf(server, hero);
}
// The strong point for which he fights now, if he has no part in the war for the castle; 0 none.
int PointInstead(GameServer& server, const Session& session, int sideAtCastle) {
    Hero& hero = *session.Playing->Self;
    if (IsInCastle(session) || Castles::IsInBattle(hero)) return 0;
    const bool isFree = sideAtCastle == WarFighter::Watches || StrongPoints::FoughtFor(hero) != 0;
    return isFree ? StrongPoints::PointToFightFor(server, hero) : 0;
}
void AddBuildings(SP_CASTLE_WORLDMAPINFO& answer, const Field& field, bool isPeace) {
    // the record has no room for the north gate
    constexpr std::array Gates{SiegeRules::SouthGate, SiegeRules::EastGate, SiegeRules::InnerGate};
    answer.ui32CastleGate |= LivesOf(field, Gates, isPeace) << answer.FirstGate;
    answer.ui32CastleSinmul = LivesOf(field, SiegeRules::ListedObjects, isPeace);
}
void TellMap(GameServer& server, Session& session, const CP_CASTLE_WORLDMAPINFO&) {
    Hero& hero = *session.Playing->Self;
    const CastleWar& war = WarOn(server, session.Channel);
    const int atCastle = SideInCastle(server, session);
    const int point = PointInstead(server, session, atCastle);
    const int side = point != 0 ? StrongPoints::SideAt(server, hero, point) : atCastle;
    const bool attacks = side == WarFighter::Attacks;
    SP_CASTLE_WORLDMAPINFO answer;
    answer.iMapIndex = CastleMap;
    answer.ui32CastleGate = attacks ? answer.Attacks : side == WarFighter::Defends ? answer.Defends : answer.LooksOn;
    if (attacks && !session.Playing->IsAlive())
        answer._ui32WarpLimitTick = SecondsUntil(server, hero.Of<WarFighter>().RisesAt);
    if (point == 0) // strong points have no gates or sacred objects
        AddBuildings(answer, server.FieldOn(session.Channel, CastleMap), war.IsPeace());
    for (size_t i = 0; i < war.Carriers.size(); ++i)
        answer.SinmulBuffInfos[static_cast<int64_t>(i)].name = war.Carriers[i].Name;
    session.Send(answer);
    TellCarriers(server, session, {});
}

const Answers<TellMap, TellCarriers> maps(Stage::Playing);
} // namespace

} // namespace Server
