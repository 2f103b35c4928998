// Tells the page of the castle's area what is left of the four sacred objects that guard the castle.
#include "protocol/Castles.h"
#include "server/Feature.h"
#include "server/castles/CastleWar.h"
#include "server/castles/War.h"
#include "server/field/Field.h"

namespace Server {

namespace {
using SiegeRules::BlueDragon, SiegeRules::WhiteTiger, SiegeRules::RedBird, SiegeRules::BlackTortoise;
constexpr std::array ObjectsOfPage{BlueDragon, WhiteTiger, RedBird, BlackTortoise}; // in its order

// In peace all objects are there and unhurt, as the castle's map shows them, too. In a war, whoever has felled an
// object carries its power, until all leave the castle at the latest.
void ShowObject(GameServer& server, const Session& session, int object, BangpaCastleBossInfo& guardian) {
    constexpr int Whole = 100; // percent
    const CastleWar& war = WarOn(server, session.Channel);
    guardian._i32HP = war.IsPeace() ? Whole : server.FieldOn(session.Channel, CastleMap).PercentOf(object);
    guardian._i32BossLife = guardian._i32HP > 0 ? 1 : 0;
    if (war.IsPeace()) return;
    const auto listed = std::ranges::find(SiegeRules::ListedObjects, object) - SiegeRules::ListedObjects.begin();
    guardian._i32RegenTime = static_cast<int>(war.IsOn() ? war.Start + WarLasts : war.LeaveAt);
    guardian._strCharName = war.Carriers[static_cast<size_t>(listed)].Name;
}
void TellGuardians(GameServer& server, Session& session, const CP_CASTLE_BOSS_INFO&) {
    constexpr uint32_t FirstNumber = 5000;
    SP_CASTLE_BOSS_INFO answer;
    for (int i = 0; i < SiegeRules::SacredObjects; ++i) {
        BangpaCastleBossInfo& guardian = answer.bangpaCastleBossInfos[i];
        guardian._ui32FiledUnique = FirstNumber + static_cast<uint32_t>(i);
        ShowObject(server, session, ObjectsOfPage[static_cast<size_t>(i)], guardian);
    }
    session.Send(answer);
}

const Answers<TellGuardians> sacredObjects(Stage::Playing);
} // namespace

} // namespace Server
