// What clients show of a war for the castle. Players in the castle see how it stands; all others see an icon with the
// time until the war, and are told who has won.
#include "protocol/Castles.h"
#include "protocol/enums/Castles.h"
#include "server/castles/CastleWar.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"

namespace Server {

using SiegeRules::SignBoard, SiegeRules::InnerGate;

namespace {
constexpr uint32_t SecondsOfEve = 5; // the last ones before the war, which have an icon of their own

// What the client shows of the war.
struct ToldWar {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    Siege_State Stage = Siege_State::End;
    uint32_t Start = 0; // the start of the war that the icon counts down to
    int Bar = 0;        // what is left of the building beside him, in percent
};
struct ToldOwner {
    bool IsOwn = false; // his clan holds the castle, and he was told so
};
} // namespace

SP_CASTLE_UICON StageNews(Siege_State stage, uint32_t seconds, const std::string& clan) {
    SP_CASTLE_UICON news;
    news.iCastleType = static_cast<int>(stage);
    news.ui32_StateRemainInSec = seconds;
    news._strGuildName = clan;
    return news;
}
uint32_t SecondsUntil(const GameServer& server, uint32_t time) {
    return time - std::min(time, server.Clock());
}
uint32_t LivesOf(const Field& field, std::span<const int> kinds, bool areUnhurt) {
    uint32_t word = 0;
    for (size_t i = 0; i < kinds.size(); ++i)
        word |= static_cast<uint32_t>(areUnhurt ? 100 : field.PercentOf(kinds[i])) << (8 * i);
    return word;
}
SP_CASTLE_LIVE HowItStands(const GameServer& server, const CastleWar& war) {
    SP_CASTLE_LIVE fight;
    fight._i32RemainSec = static_cast<int>(SecondsUntil(server, war.HasBegun() ? war.Start + WarLasts : war.Start));
    fight._ui32GateAndTowerHpPer = war.LivesOfGates;
    fight._ui32SinmulHpPer = war.LivesOfObjects;
    fight._wcSinmulCharacterName_1 = war.Carriers[0].Name;
    fight._wcSinmulCharacterName_2 = war.Carriers[1].Name;
    fight._wcSinmulCharacterName_3 = war.Carriers[2].Name;
    fight._wcSinmulCharacterName_4 = war.Carriers[3].Name;
    return fight;
}
SP_CASTLE_TIMER HolderOfBoard(const GameServer& server, const CastleWar& war) {
    SP_CASTLE_TIMER news;
    news.ui32_MaxEndTime = SiegeHours::LastFight;
    news.ui32_EndTime = SecondsUntil(server, war.LastMinuteEnds);
    news.strGuildName = NameOfClan(server, war.Taker);
    const auto clan = ClanWith(server, war.Taker);
    news.i32Symbols = clan ? clan->Mark : MarkOfInvented(news.strGuildName.Text());
    return news;
}
void TellCountdown(GameServer& server, Session& session, const CastleWar& war) {
    if (!war.HasBegun())
        session.Send(StageNews(Siege_State::Eve, SecondsUntil(server, war.Start)));
    else
        session.Send(StageNews(Siege_State::Ing, SecondsUntil(server, war.Start + CastleWar::UntilAllFight)));
}
void TellWar(GameServer& server, Session& session, const CastleWar& war) {
    ToldWar& told = session.Playing->Self->Of<ToldWar>();
    told.Stage = war.HasBegun() ? Siege_State::Ing : Siege_State::Eve;
    told.Bar = 0;
    TellCastle(server, session);
    TellCountdown(server, session, war);
    session.Send(HowItStands(server, war));
    if (war.IsInnerOpen() || war.IsFreeForAllTold) session.Send(StageNews(Siege_State::Castle_FreeForAll_NoMsg));
    if (war.Phase == WarPhase::LastMinute) session.Send(HolderOfBoard(server, war));
}

void TellBuildingBeside(GameServer& server, Session& session) {
    const Field& field = server.FieldOf(session);
    const int building = field.NearestOf(
        *session.Playing, {SiegeRules::SouthGate, SiegeRules::EastGate, SiegeRules::NorthGate, InnerGate, SignBoard});
    SP_Special_Npc_HpBar_UI news;
    news.iPer = building == 0 ? 0 : field.PercentOf(building);
    int& told = session.Playing->Self->Of<ToldWar>().Bar;
    if (told == news.iPer) return;
    told = news.iPer;
    session.Send(news);
}

// --- Players elsewhere: an icon with the time until the war, and a message about the winner

namespace {
// Players who could volunteer, or have just done so, always see the next war.
bool SeesAllWars(GameServer& server, Hero& hero) {
    return BattleToJoin(server, hero) != 0 || PhaseOfService(server, hero, OlderCastle::Main);
}
// Whether the icon already counts down to that war.
bool IsOnIcon(GameServer& server, Hero& hero, const PartInWar& part) {
    switch (part.As) {
    case PartInWar::None: return false;
    case PartInWar::Awaits: return true;
    case PartInWar::IsMember: return SeesAllWars(server, hero); // the others see it once it is announced
    case PartInWar::Fights:
    case PartInWar::MayVolunteer: break;
    }
    return server.Clock() >= part.From;
}

struct FightIcon {
    Siege_State Stage = Siege_State::End; // End: there is no icon
    uint32_t Start = 0;                   // when the fight begins
    uint32_t Left = 0; // the seconds on the icon: until the fight begins, and after that until its next stage
};
FightIcon IconOf(const GameServer& server, const CastleWar& war, const PartInWar& part) {
    const uint32_t left = SecondsUntil(server, part.Start);
    if (left > 0) return {left > SecondsOfEve ? Siege_State::Ready : Siege_State::Eve, part.Start, left};
    if (war.HasBegun() && part.Start == war.Start)
        return {Siege_State::Ing, part.Start, SecondsUntil(server, war.Start + CastleWar::UntilAllFight)};
    return {.Start = part.Start};
}
// Fights for strong points aren't on it: the page behind it shows the castle.
FightIcon IconFor(GameServer& server, const Session& session) {
    const PartInWar part = PartInNextWar(server, session);
    const bool showsWar = IsOnIcon(server, *session.Playing->Self, part);
    return showsWar ? IconOf(server, WarOn(server, session.Channel), part) : FightIcon();
}
} // namespace

void TellStage(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (hero.Map == CastleMap) return;
    const FightIcon icon = IconFor(server, session);
    ToldWar& told = hero.Of<ToldWar>();
    const bool countsDown = icon.Stage == Siege_State::Ready || icon.Stage == Siege_State::Ing;
    const bool isNews = icon.Stage != told.Stage || (countsDown && icon.Start != told.Start);
    told.Stage = icon.Stage;
    told.Start = icon.Start;
    if (isNews) session.Send(StageNews(icon.Stage, icon.Left));
}
void TellOwner(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (hero.Map == CastleMap) return;
    const bool isOwn = SiegeOf(server, hero).Holds();
    ToldOwner& told = hero.Of<ToldOwner>();
    if (isOwn && !told.IsOwn && hero.OwnClan) session.Send(StageNews(Siege_State::CastleStolen, 0, hero.OwnClan->Name));
    told.IsOwn = isOwn;
}
void RememberOwner(GameServer& server, Hero& hero) {
    hero.Of<ToldOwner>().IsOwn = SiegeOf(server, hero).Holds();
}
void HideWar(Session& session) {
    session.Playing->Self->Of<ToldWar>().Stage = Siege_State::End;
    session.Send(StageNews(Siege_State::End));
}

} // namespace Server
