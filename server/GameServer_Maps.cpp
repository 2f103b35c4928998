// The way into a map and from one to the next. The client loads the scene between the order to do so and its report,
// and before the order it must know its character and quests.
#include "game/enums/Dungeons.h"
#include "protocol/Dungeons.h"
#include "protocol/Login.h"
#include "protocol/Shops.h"
#include "protocol/Social.h"
#include "protocol/World.h"
#include "server/Clan.h"
#include "server/Days.h"
#include "server/DivineNature.h"
#include "server/FightBook.h"
#include "server/GameServer.h"
#include "server/LostItems.h"
#include "server/Missions.h"
#include "server/Quests.h"
#include "server/Siege.h"
#include "tables/ResultCodes.h"

namespace Server {

Field& GameServer::FieldOf(const Session& session) {
    const int map = session.Playing->Self->Map;
    std::unique_ptr<Field>& field = fields[{session.Channel, map}];
    if (!field) field = std::make_unique<Field>(world, world.Maps.at(map), chance, nextFieldId, accounts.NextItem());
    return *field;
}

void GameServer::Enter(Session& session, std::shared_ptr<Hero> hero) {
    if (hero->OwnClan) BeginDay(*this, *hero->OwnClan); // what that brings it is told with the character
    for (OwnedItem& item : hero->Items)                 // whatever has none has at least those of its kind
        if (item.Options == 0) item.Options = world.Items.at(item.Index).Born;
    const HeroStats stats = hero->Stats(world);
    if (hero->Hp <= 0) { // it was left dead
        hero->GoHome();
        hero->Hp = stats.MaxHp;
        hero->Map = world.Maps.at(hero->Map).RevivalMap;
        hero->At = world.Maps.at(hero->Map).Start;
    }
    session.Playing.reset(new Player{session, hero, now, nextFieldId++});
    SP_MyCharacterInfo_New own = hero->OwnRecord(world, session.Playing->Id, Clock());
    Account& account = accounts.Of(session.Account);
    account.InPlay = hero->Unique;
    own.WherehoureCnt = account.StoragePlaces;
    for (int i = 0; i < account.Storage.Count(); i++) own.ItemWarehouseData[i] = account.Storage[i].Record();
    const auto canBeRestored = [&](const auto& lost) { return lost.EndsAt > Clock(); };
    own.dwBitOnOff = hero->Losses.Find(canBeRestored) || hero->Of<LostItems>().Items.Find(canBeRestored);
    hero->SignIn();
    for (const auto tell : OwnParts()) tell(*hero, world, own);
    session.Send(own);
    SP_MYCHARACTERINFO_SUB more;
    const auto [guardian, transform] = LastCalled(*hero);
    more.i32LastSinsu = guardian;
    more.i32LastTransform = transform;
    for (size_t i = 0; i < hero->Meditation.size(); i++)
        more._i32MeditationList[static_cast<int64_t>(i)] = hero->Meditation[i];
    session.Send(more);
    BeginMissions(*hero, world, Clock());
    session.Send(QuestsOf(*hero, world));
    SP_Setting settings;
    settings.Fill(settings.dwSettings, hero->Settings.Empty() ? world.StartSettings : hero->Settings);
    session.Send(settings);
    session.Send(SP_LOGIN_UI_LOCK()); // all windows are open
    FriendList(session, {});
    TellOfPresence(*hero, true);
    if (hero->Dungeon.Place)
        MoveInPlace(session, hero->At);
    else
        LoadMap(session, hero->Map, hero->At);
}

void GameServer::Leave(Session& session) {
    LeaveField(session);
    const std::unique_ptr<Player> gone = std::move(session.Playing);
    TellOfPresence(*gone->Self, false);
}

void GameServer::LoadMap(Session& session, int map, Spot at) {
    LeaveField(session);
    Hero& hero = *session.Playing->Self;
    hero.BeginDay(Days::OfPlayers(Clock()));
    if (hero.OwnClan) BeginDay(*this, *hero.OwnClan);
    if (!session.Playing->IsAlive()) { // the client shows everybody alive who comes to a map
        hero.Hp = std::max(1, hero.Stats(world).MaxHp / 2);
        session.Send(SP_Resurrection());
    }
    // There clients switch it on by themselves.
    const DungeonKind* place = hero.Dungeon.Place;
    const bool isContest = place && place->Type == Enum_DungeonType::IntegrationWorldHunting;
    if (map != hero.Map && (hero.Map == CastleMap || isContest)) session.Playing->FightsPlayers = false;
    hero.HomeMap = 0;
    const Visit left = std::exchange(hero.Dungeon, {});
    if (left.Place) session.Send(SP_Dungeon_Proc()); // it is over
    if (!left.Cards.empty()) SendStats(*session.Playing, world);
    hero.Map = map;
    hero.At = at;
    session.At = Stage::Loading;
    SP_MapLoad order;
    order.mapIndex = map;
    order.position = at.Packed();
    session.Send(order);
}

void GameServer::Synchronize(Session& session, const CP_TIMESTAMP_REQUEST& request) {
    SP_TIMESTAMP_REQUEST answer;
    answer.dwTimestamp_client = request.dwTimestamp_client;
    answer.dwTimestamp_server = Clock();
    session.Send(answer);
}

void GameServer::MapLoaded(Session& session, const CP_MapLoad_End&) {
    if (session.At != Stage::Loading) return;
    session.At = Stage::Playing;
    FieldOf(session).Step(now); // nothing happened there while nobody was there
    FieldOf(session).Enter(*session.Playing);
    GiveRubies(*session.Playing, 0);
    GiveSilver(*session.Playing, 0);
    GiveTraining(*session.Playing, 0);
    ListGems(session, {});
    SendSavedPlaces(session);
    TellPower(*session.Playing, world);
    for (const auto greet : Greetings()) greet(*this, session);
    Count(*session.Playing, world, Deed::Arrive, session.Playing->Self->Map);
}

void GameServer::LeaveField(Session& session) {
    if (!session.Playing || session.At != Stage::Playing) return;
    FieldOf(session).Leave(*session.Playing);
    session.Playing->Self->SavedAt = Clock();
}

void GameServer::Warp(Session& session, const CP_Warp& request) {
    Player& player = *session.Playing;
    auto warp = world.Warps.find(request.iWarpIndex);
    SP_Warp answer;
    if (warp == world.Warps.end() || !world.Maps.contains(warp->second.Map) || !player.IsAlive()) {
        answer.iResult = ENUM_ALL_ERROR_WARP_FAILED_ERROR;
        return session.Send(answer);
    }
    const int64_t usual = warp->second.Map == player.Self->Map ? 0 : warp->second.Price;
    const int64_t price = usual + usual * player.Self->Of<Villainy>().MoreForWays() / 100;
    if (player.Self->Money < price) answer.iResult = ENUM_ALL_ERROR_WARP_MONEY_ERROR;
    session.Send(answer);
    if (answer.iResult != SUCCESS) return;
    if (price > 0) GiveMoney(player, -price, 0);
    LoadMap(session, warp->second.Map, warp->second.To);
}

void GameServer::Revive(Session& session, const CP_Resurrection& request) {
    constexpr int OnTheSpot = 1, Price = 100;
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    if (player.IsAlive()) return Refuse(session, ENUM_ALL_ERROR_FAILED);
    if (request.iType == OnTheSpot && !Pay(player, Currency::Rubies, Price))
        return Refuse(session, ENUM_ALL_ERROR_CASH_BUY_ERROR_COST);
    if (request.iType != OnTheSpot) {
        const int map = world.Maps.at(hero.Map).RevivalMap;
        const Spot start = world.Maps.at(map).Start;
        if (!hero.Dungeon.Place || hero.Dungeon.Place->Type != Enum_DungeonType::Daily)
            return LoadMap(session, map, start);
        hero.HomeMap = map; // the way out tells how it has ended
        hero.HomeAt = start;
        return LeavePlace(session);
    }
    hero.Hp = hero.Stats(world).MaxHp;
    session.Send(SP_Resurrection());
    FieldOf(session).Leave(player);
    FieldOf(session).Enter(player);
}

// --- What deaths have cost

// Once a day experience comes back for nothing.
struct FreeRestores {
    static constexpr Lasts Kept = Lasts::Today;
    int Left = 1;
};

static int DiamondsFor(const Loss&) {
    return 10;
}
static int CoinsFor(const Loss& loss) {
    return static_cast<int>(std::min<int64_t>(20 + loss.Exp * 2, 1'000'000));
}

void GameServer::ListLosses(Session& session, const CP_RestoreInfo&) {
    SP_RestoreInfo answer;
    answer.iFreeRestoreExpCnt = session.Playing->Self->Of<FreeRestores>().Left;
    int place = 0;
    for (const Loss& loss : session.Playing->Self->Losses) {
        if (loss.EndsAt <= Clock()) continue;
        RestoreExp& entry = answer.restoreExp[place++];
        entry.iLossExp = loss.Exp;
        entry.iLimitTime = loss.EndsAt;
        entry.iCashCost = DiamondsFor(loss);
        entry.iCoinCost = CoinsFor(loss);
        entry.uUid = loss.Id;
    }
    place = 0;
    for (const LostItem& lost : session.Playing->Self->Of<LostItems>().Items)
        if (lost.EndsAt > Clock()) answer.restoreItem[place++] = lost.Record(world);
    session.Send(answer);
}

void GameServer::Restore(Session& session, const CP_Restore& request) {
    constexpr int Experience = 0, PartForCoins = 80;
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    SP_Restore answer;
    answer.iType = request.iType;
    answer.u64ItemUnique = request.u64ItemUnique;
    int& free = hero.Of<FreeRestores>().Left;
    answer.iFreeRestoreExpCnt = free;
    if (request.iType != Experience) {
        answer.iResult = BuyBack(player, world, request.u64ItemUnique, request.bRuby);
        return session.Send(answer);
    }
    const Loss* found =
        hero.Losses.Find([&](const Loss& loss) { return loss.Id == request.u64ItemUnique && loss.EndsAt > Clock(); });
    const bool forDiamonds = request.bRuby;
    if (!found)
        answer.iResult = ENUM_ALL_ERROR_FAILED;
    else if (forDiamonds && free > 0)
        answer.iFreeRestoreExpCnt = --free;
    else if (!Pay(player, forDiamonds ? Currency::Diamonds : Currency::Coins,
                  forDiamonds ? DiamondsFor(*found) : CoinsFor(*found)))
        answer.iResult = ENUM_ALL_ERROR_CASH_BUY_ERROR_COST;
    if (answer.iResult != SUCCESS) return session.Send(answer);
    const Loss loss = *found;
    hero.Losses.RemoveAll([&](const Loss& other) { return other.Id == loss.Id; });
    GiveExp(player, forDiamonds ? loss.Exp : loss.Exp * PartForCoins / 100, world);
    session.Send(answer);
}

} // namespace Server
