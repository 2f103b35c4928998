// Tells the page of the castle's area what is left of the four sacred objects that guard the castle.
#include "protocol/Castles.h"
#include "server/Feature.h"
#include "server/castles/Siege.h"
#include "server/castles/War.h"
#include "server/field/Field.h"

namespace Server {

namespace {
// Sacred objects only fall in a war. Where all of the game is to be tried (Invented::AreRich), the page shows them in
// all states while no war is near: every other one is away, in turns, and each has less life than the one before.
constexpr uint32_t GuardianStaysAway = 3 * Days::Minute;
bool IsGuardianAway(GameServer& server, const Session& session, int place) {
    const uint32_t now = server.Clock(), turn = now / GuardianStaysAway;
    const bool areShown =
        Invented::AreRich && WarEndsAt(server, session.Channel) == 0 && now + NoticeOfWar() < NextWar(now);
    return areShown && (turn + static_cast<uint32_t>(place)) % 2 != 0;
}
int LifeOfGuardian(GameServer& server, const Session& session, int place) { // in percent
    using SiegeRules::BlueDragon, SiegeRules::WhiteTiger, SiegeRules::RedBird, SiegeRules::BlackTortoise;
    constexpr std::array objects{BlueDragon, WhiteTiger, RedBird, BlackTortoise}; // in the order of the client's page
    constexpr int Whole = 100, EachLess = 30;
    if (IsWarFought(server, session.Channel))
        return server.FieldOn(session, CastleMap).PercentOf(objects[static_cast<size_t>(place)]);
    return Invented::AreRich ? Whole - EachLess * place : Whole;
}
void TellGuardians(GameServer& server, Session& session, const CP_CASTLE_BOSS_INFO&) {
    constexpr uint32_t FirstNumber = 5000;
    SP_CASTLE_BOSS_INFO answer;
    for (int i = 0; i < SiegeRules::SacredObjects; ++i) {
        BangpaCastleBossInfo& guardian = answer.bangpaCastleBossInfos[i];
        guardian._ui32FiledUnique = FirstNumber + static_cast<uint32_t>(i);
        guardian._i32BossLife = IsGuardianAway(server, session, i) ? 0 : 1;
        guardian._i32HP = LifeOfGuardian(server, session, i);
        guardian._i32RegenTime = static_cast<int>((server.Clock() / GuardianStaysAway + 1) * GuardianStaysAway);
        guardian._strCharName = Invented::Clans[i].Master;
    }
    session.Send(answer);
}

const Answers<TellGuardians> sacredObjects(Stage::Playing);
} // namespace

} // namespace Server
