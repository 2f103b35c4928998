// How a character comes into a map, and from one map to the next. The server orders the client to load the map
// (SP_MapLoad), and the client reports when it has done so (CP_MapLoad_End). Before that order the client must have
// been told of its character and its quests.
#include "protocol/Combat.h"
#include "protocol/Login.h"
#include "protocol/Shops.h"
#include "protocol/World.h"
#include "protocol/enums/Dungeons.h"
#include "server/Channels.h"
#include "server/Feature.h"
#include "server/Mornings.h"
#include "server/StartSettings.h"
#include "server/castles/Castles.h"
#include "server/castles/Siege.h"
#include "server/castles/StrongPoints.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"
#include "server/dungeons/PartyDungeon.h"
#include "server/dungeons/Places.h"
#include "server/field/Deaths.h"
#include "server/field/Villains.h"
#include "server/quests/Quests.h"
#include "tables/ResultCodes.h"

namespace Server {

Field& GameServer::FieldOf(const Session& session) {
    return FieldOn(session.Channel, session.Playing->Self->Map, session.Playing->Copy);
}
Field& GameServer::FieldOn(int channel, int map, const MapCopy& copy) {
    std::unique_ptr<Field>& field = fields[{channel, map, copy}];
    if (!field) field = std::make_unique<Field>(world, world.Maps.at(map), chance, nextFieldId);
    return *field;
}

// Whether the character is where all players fight each other: clients switch such fights on there by themselves.
static bool IsWhereAllFight(const Hero& hero) {
    const DungeonKind* place = hero.Dungeon.Place;
    return hero.Map == CastleMap || (place && place->Type == Places::TypeOfClanContest);
}

// A character that was dead when it left, or that missed the end of its battle, goes on where the dead come back to
// life.
static void BringHome(GameServer& server, Hero& hero) {
    if (hero.Hp <= 0) StandUp(hero, server.world);
    Places::EndVisit(server, hero);
    hero.GoHome();
    hero.Map = MapOfRevival(server.world, hero);
    hero.At = server.world.Maps.at(hero.Map).Start;
}
static void TellCharacter(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    Account& account = server.accounts.Of(session.Account);
    account.Storage.RemoveAll([&](const OwnedItem& item) { return item.IsOver(server.Clock()); });
    SP_MyCharacterInfo_New own = hero.OwnRecord(server.world, session.Playing->Id, server.Clock());
    own.WherehoureCnt = account.StoragePlaces;
    own.iBoostingServer = BoostingOf(hero.Channel);
    for (int i = 0; i < account.Storage.Count(); i++) own.ItemWarehouseData[i] = account.Storage[i].Record();
    OwnPart::CallAll(hero, server.world, own);
    session.Send(own);
    SP_MYCHARACTERINFO_SUB more;
    OwnSubPart::CallAll(hero, more);
    session.Send(more);
}
static void TellSettings(Session& session) {
    const List<uint32_t>& chosen = session.Playing->Self->Settings;
    SP_Setting settings;
    settings.Fill(settings.dwSettings, chosen.Empty() ? StartSettings() : chosen);
    session.Send(settings);
}

void GameServer::Enter(Session& session, std::shared_ptr<Hero> hero) {
    if (hero->OwnClan) BeginDay(*this, *hero->OwnClan); // what the new day brings the clan is told with the character
    for (OwnedItem& item : hero->Items)                 // an item without options gets those that its kind always has
        if (item.Options == 0) item.Options = world.Items.at(item.Index).Born;
    const bool isLeftDead = !Places::GoesBackToParty(*this, *hero) && hero->Hp <= 0;
    if (HasMissedEnd(*this, session, *hero) || isLeftDead) BringHome(*this, *hero);
    session.Playing.reset(new Player{now, session, hero, nextFieldId++});
    session.Playing->FightsPlayers = IsWhereAllFight(*hero); // as before the connection was lost
    accounts.Of(session.Account).InPlay = hero->Unique;
    hero->SignIn();
    EachSignIn::CallAll(*hero, world);
    TellCharacter(*this, session);
    TellSettings(session);
    FirstGreeting::CallAll(*this, session);
    if (hero->Dungeon.Place) return Places::MoveInPlace(*this, session, hero->At);
    LoadMap(session, hero->Map, hero->At);
}

void GameServer::Leave(Session& session) {
    LeaveField(session);
    const std::unique_ptr<Player> gone = std::move(session.Playing);
    session.At = Stage::SignedIn;
    EachSignOut::CallAllBy([this](const auto& part) { RunAlone(part); }, *this, *gone->Self);
}

void GameServer::LetGo(Session& session, const std::function<void()>& then) {
    if (session.Playing) Leave(session);
    then();
}

// --- From one map to the next

void GameServer::LeaveMap(Session& session, bool visitGoesOn) {
    LeaveField(session);
    Hero& hero = *session.Playing->Self;
    if (!visitGoesOn) {
        Places::EndVisit(*this, hero); // before the new day, since a visit counts for the day it began on
        hero.HomeMap = 0;
    }
    BeginDay(*this, session);
    if (hero.OwnClan) BeginDay(*this, *hero.OwnClan);
    // the client shows everybody who comes to a map as alive
    if (!session.Playing->IsAlive()) BackToLifeElsewhere(*session.Playing, world);
}
static void OrderMap(Session& session, int map, Spot at) {
    session.Playing->Self->Map = map;
    session.Playing->Self->At = at;
    session.At = Stage::Loading;
    SP_MapLoad order;
    order.mapIndex = map;
    order.position = at.Packed();
    session.Send(order);
}
void GameServer::BringTo(Session& session, int map, Spot at, bool visitGoesOn) {
    Player& player = *session.Playing;
    const bool comesFromFights = IsWhereAllFight(*player.Self);
    LeaveMap(session, visitGoesOn);
    OrderMap(session, map, at);
    if (comesFromFights && !IsWhereAllFight(*player.Self)) player.FightsPlayers = false;
}
void GameServer::LoadMap(Session& session, int map, Spot at) {
    Places::EndWithLastBlow(*this, session);
    BringTo(session, map, at, false);
}
void GameServer::LoadMapOfVisit(Session& session, int map, Spot at) {
    BringTo(session, map, at, true);
}

void GameServer::Synchronize(Session& session, const CP_TIMESTAMP_REQUEST& request) {
    SP_TIMESTAMP_REQUEST answer;
    answer.dwTimestamp_client = request.dwTimestamp_client;
    answer.dwTimestamp_server = Clock();
    session.Send(answer);
}

static MapCopy CopyFor(Hero& hero) {
    if (Castles::IsInBattle(hero)) return {.Castle = hero.Dungeon.Number()};
    if (const int point = StrongPoints::FoughtFor(hero); point != 0) return {.StrongPoint = point};
    const bool hasOtherFoes = hero.Dungeon.Place && !hero.Dungeon.Place->Harder.empty();
    if (!hasOtherFoes) return {};
    return {.HasOtherFoes = true, .Floor = hero.Dungeon.Floor()};
}

void GameServer::MapLoaded(Session& session, const CP_MapLoad_End&) {
    if (session.At != Stage::Loading) return;
    session.At = Stage::Playing;
    Hero& hero = *session.Playing->Self;
    session.Playing->Copy = CopyFor(hero);
    Field& field = FieldOf(session);
    if (session.Playing->Copy.HasOtherFoes)
        for (const auto& [npc, kind] : hero.Dungeon.Place->Harder) field.Train(kind, npc);
    field.Step(now);                                 // a field stands still while nobody is there
    if (field.Players().empty()) field.TakeBosses(); // bosses that came while nobody was there aren't announced
    field.Enter(*session.Playing);
    TellPurse(*session.Playing);
    TellPower(*session.Playing, world);
    Greeting::CallAll(*this, session);
    Count(*session.Playing, world, GoalType::Move, hero.Map);
}

void GameServer::LeaveField(Session& session) {
    if (!session.Playing || session.At != Stage::Playing) return;
    FieldOf(session).Leave(*session.Playing);
    session.Playing->Self->SavedAt = Clock();
}

static const Answers<&GameServer::Synchronize, &GameServer::MapLoaded> answers(Stage::Loading);

} // namespace Server
