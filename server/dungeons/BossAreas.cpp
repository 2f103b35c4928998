// The map of the field's bosses in the client, and the ticket that leads to them.
#include "server/dungeons/BossAreas.h"

#include "protocol/Dungeons.h"
#include "protocol/Limits.h"
#include "protocol/World.h"
#include "protocol/enums/Dungeons.h"
#include "server/Days.h"
#include "server/Table.h"
#include "server/dungeons/Places.h"
#include "server/field/Field.h"
#include "tables/ResultCodes.h"

namespace Server {

namespace {
struct Lair {
    Spot At;
    List<BossTurn> Bosses;
};
struct Area {
    int Map = 0;
    std::map<int, Lair> Lairs; // by the numbers on the client's map
};
struct BossAreas {
    explicit BossAreas(const World& world) {
        for (const Table::Row& row : world.ClientTable("BossContents_Info").Rows()) {
            const int group = row.Int("group"), number = row.Int("local");
            // An area's own row, with number 0, has no boss. By it the way there is one of the Dungeons.
            const auto way = world.Dungeons.find(PlaceKey{DungeonKind::ToBosses, group, 0});
            if (row.Int("used") != 1 || number == 0 || way == world.Dungeons.end()) continue;
            All[group].Map = way->second.Map;
            const List<int> at = row.Ints("tile");
            Lair& lair = All[group].Lairs[number];
            lair.At = {at[0], at[1]};
            lair.Bosses.Add({.Npc = row.Int("boss"), .RestMs = row.Int("respawn")});
        }
    }
    std::map<int, Area> All;
};
} // namespace

List<BossTurn> BossesAt(const World& world, int map, Spot lair) {
    for (const auto& [group, area] : world.Of<BossAreas>().All)
        for (const auto& [number, place] : area.Lairs)
            if (area.Map == map && place.At == lair) return place.Bosses;
    return {};
}

struct BossTicket {
    bool IsHeld = false; // he has a ticket, which is good for one visit
    uint32_t FreeAt = 0; // when he can go there again; counts from the beginning of the last visit
};

static void TellTicket(const GameServer& server, Session& session, const CP_BossArea& request) {
    Hero& hero = *session.Playing->Self;
    const BossTicket& ticket = hero.Of<BossTicket>();
    const bool mustWait = ticket.FreeAt > server.Clock() && !hero.Dungeon.Place; // no waiting is shown during a visit
    SP_BossArea state;
    state._i32Type = request._i32Type;
    state._i32Data1 = ticket.IsHeld ? 1 : 0;
    state._ui32Remaintime = mustWait ? (ticket.FreeAt - server.Clock()) * 1000 : 0;
    session.Send(state);
}
static void BuyTicket(const GameServer& server, Player& player) {
    const int price = server.world.Define("BossArea_EnterCost");
    bool& isHeld = player.Self->Of<BossTicket>().IsHeld;
    if (isHeld || !Pay(player, Currency::Coins, price)) return;
    isHeld = true;
}
// Tells for each lair which boss is there or was there last, which one comes next, and when.
static void TellBosses(GameServer& server, Session& session, int group) {
    const auto& areas = server.world.Of<BossAreas>().All;
    const auto area = areas.find(group);
    if (area == areas.end()) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    for (const auto& [number, lair] : area->second.Lairs) {
        const Field::Boss turns =
            server.FieldOn(session.Channel, area->second.Map).BossAt(lair.At, session.Playing->Now);
        SP_BOSSAREA_BOSSDATA boss;
        boss.bossAreaInfo.i32GroupIndex = group;
        boss.bossAreaInfo.i32LocalIndex = number;
        boss.bossAreaInfo.i32State_ArrayNum = turns.There;
        boss.bossAreaInfo.i32Next_ArrayNum = turns.Next;
        boss.bossAreaInfo.i32RegenTime = static_cast<uint32_t>(turns.WaitMs);
        boss.bossAreaInfo.charName = turns.SlainBy;
        session.Send(boss);
    }
}
static void GoToBosses(GameServer& server, Session& session, const CP_BossArea& request) {
    constexpr uint32_t BetweenVisits = Limits::MinutesBetweenBossVisits * Days::Minute;
    BossTicket& ticket = session.Playing->Self->Of<BossTicket>();
    if (!ticket.IsHeld || ticket.FreeAt > server.Clock()) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    const DungeonKind* place = Places::Find(server, DungeonKind::ToBosses, request._i32Data, 0);
    if (const int reason = Places::ReasonNotToEnter(server, session, place)) return server.Refuse(session, reason);
    ticket.IsHeld = false;
    TellTicket(server, session, request); // before FreeAt is set: during the visit the client shows no waiting
    ticket.FreeAt = server.Clock() + BetweenVisits;
    Places::EnterPlace(server, session, *place);
}
static void AnswerBossArea(GameServer& server, Session& session, const CP_BossArea& request) {
    switch (enum_BossAreaType{int(request._i32Type)}) {
    case enum_BossAreaType::UserState_Request: return TellTicket(server, session, request);
    case enum_BossAreaType::Buy_Ticket_Request:
        BuyTicket(server, *session.Playing);
        return TellTicket(server, session, request);
    case enum_BossAreaType::AreaGroupDataRequest: return TellBosses(server, session, request._i32Data);
    case enum_BossAreaType::EnterRequest: return GoToBosses(server, session, request);
    case enum_BossAreaType::OutRequest:
        TellTicket(server, session, request);
        return Places::LeavePlace(server, session);
    default: return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    }
}

struct News {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    bool IsToldLevels = false;
    std::optional<int> Boss; // the last one that he was told of, by its turn
};
// Tells which boss is at the first lair of the first area, once for each boss.
static void TellFirstLair(GameServer& server, Session& session) {
    constexpr int First = 1;
    const auto& areas = server.world.Of<BossAreas>().All;
    const auto area = areas.find(First);
    if (area == areas.end() || !area->second.Lairs.contains(First)) return;
    const Player& player = *session.Playing;
    const Lair& lair = area->second.Lairs.at(First);
    const Field::Boss turns = server.FieldOn(session.Channel, area->second.Map).BossAt(lair.At, player.Now);
    if (std::exchange(player.Self->Of<News>().Boss, turns.Current()) == turns.Current()) return;
    SP_Schedule news;
    news.npcID = lair.Bosses[turns.Current()].Npc;
    news.dwScheduleTS = server.Clock() + static_cast<uint32_t>(turns.WaitMs / 1000);
    session.Send(news);
}
// The same message without a boss makes clients show what the player's next levels open. That comes before all bosses,
// on the first map after the sign-in.
static void TellNews(GameServer& server, Session& session) {
    if (std::exchange(session.Playing->Self->Of<News>().IsToldLevels, true)) return TellFirstLair(server, session);
    session.Send(SP_Schedule());
}

static const Greeting news(TellNews);
static const Answers<AnswerBossArea> requests(Stage::Playing);

} // namespace Server
