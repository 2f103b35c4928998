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

// In a war, whoever has felled an object carries its power, at most until the war ends.
void ShowInWar(GameServer& server, const Session& session, int object, BangpaCastleBossInfo& guardian) {
    const auto listed = std::ranges::find(SiegeRules::ListedObjects, object) - SiegeRules::ListedObjects.begin();
    guardian._i32HP = server.FieldOn(session, CastleMap).PercentOf(object);
    guardian._i32BossLife = guardian._i32HP > 0 ? 1 : 0;
    guardian._i32RegenTime = static_cast<int>(WarEndsAt(server, session.Channel));
    guardian._strCharName = WarOn(server, session).Carriers[static_cast<size_t>(listed)];
}
// In peace all objects are there. Where all of the game is to be tried (Invented::IsTrial), the page shows them in all
// states while no war is near: every other one is away, in turns, and each has less life than the one before.
void ShowInPeace(GameServer& server, const Session& session, int place, BangpaCastleBossInfo& guardian) {
    constexpr uint32_t StaysAway = 3 * Days::Minute;
    constexpr int Whole = 100, EachLess = 30; // percent
    const uint32_t now = server.Clock(), turn = now / StaysAway;
    const bool areShown =
        Invented::IsTrial && WarEndsAt(server, session.Channel) == 0 && now + NoticeOfWar() < NextWar(now);
    const bool isAway = areShown && (turn + static_cast<uint32_t>(place)) % 2 != 0;
    guardian._i32HP = Invented::IsTrial ? Whole - EachLess * place : Whole;
    guardian._i32BossLife = isAway ? 0 : 1;
    guardian._i32RegenTime = static_cast<int>((turn + 1) * StaysAway);
    guardian._strCharName = Invented::Clans[place].Master;
}
void TellGuardians(GameServer& server, Session& session, const CP_CASTLE_BOSS_INFO&) {
    constexpr uint32_t FirstNumber = 5000;
    const bool isWar = IsWarFought(server, session.Channel);
    SP_CASTLE_BOSS_INFO answer;
    for (int i = 0; i < SiegeRules::SacredObjects; ++i) {
        BangpaCastleBossInfo& guardian = answer.bangpaCastleBossInfos[i];
        guardian._ui32FiledUnique = FirstNumber + static_cast<uint32_t>(i);
        if (isWar)
            ShowInWar(server, session, ObjectsOfPage[static_cast<size_t>(i)], guardian);
        else
            ShowInPeace(server, session, i, guardian);
    }
    session.Send(answer);
}

const Answers<TellGuardians> sacredObjects(Stage::Playing);
} // namespace

} // namespace Server
