// The field's bosses, as the map of their area tells of them, and the ticket that leads there.
#include "server/dungeons/BossAreas.h"

#include "protocol/Dungeons.h"
#include "protocol/World.h"
#include "protocol/enums/Network.h"
#include "server/Days.h"
#include "server/Table.h"
#include "server/dungeons/Places.h"
#include "server/field/Field.h"
#include "tables/ResultCodes.h"

namespace Server {

namespace {
struct Lair {
    Spot At;
    List<int> Bosses; // who take turns there
};
struct Area {
    int Map = 0;
    std::map<int, Lair> Lairs; // by their number on the client's map
};
struct BossAreas {
    explicit BossAreas(const World& world) {
        for (const Table::Row& row : world.ClientTable("BossContents_Info").Rows()) {
            Area& area = All[row.Int("group")];
            const int number = row.Int("local");
            if (number == 0) {
                area.Map = row.Int("boss");
                continue;
            }
            const List<int> at = row.Ints("tile");
            area.Lairs[number].At = {at[0], at[1]};
            area.Lairs[number].Bosses.Add(row.Int("boss"));
        }
    }
    std::map<int, Area> All;
};
} // namespace

List<int> BossesAt(const World& world, int map, Spot lair) {
    for (const auto& [group, area] : world.Of<BossAreas>().All)
        for (const auto& [number, place] : area.Lairs)
            if (area.Map == map && place.At == lair) return place.Bosses;
    return {};
}

struct BossTicket {
    bool IsHeld = false; // leads to the field's bosses once
    uint32_t FreeAt = 0; // when the next visit may begin
};

static void AnswerBossArea(GameServer& server, Session& session, const CP_BossArea& request) {
    const World& world = server.world;
    Player& player = *session.Playing;
    BossTicket& ticket = player.Self->Of<BossTicket>();
    bool& hasTicket = ticket.IsHeld;
    // Between visits, not during one.
    const uint32_t wait =
        player.Self->Dungeon.Place || ticket.FreeAt <= server.Clock() ? 0 : ticket.FreeAt - server.Clock();
    const auto& areas = world.Of<BossAreas>().All;
    const auto area = areas.find(request._i32Data);
    const int price = world.Define("BossArea_EnterCost");
    const auto tellTicket = [&] {
        SP_BossArea state;
        state._i32Type = request._i32Type;
        state._i32Data1 = hasTicket ? 1 : 0;
        state._ui32Remaintime = wait * 1000;
        session.Send(state);
    };
    switch (enum_BossAreaType{int(request._i32Type)}) {
    case enum_BossAreaType::UserState_Request: return tellTicket();
    case enum_BossAreaType::Buy_Ticket_Request:
        if (!hasTicket && player.Self->Money >= price) {
            GiveMoney(player, -price, 0);
            hasTicket = true;
        }
        return tellTicket();
    case enum_BossAreaType::AreaGroupDataRequest:
        if (area == areas.end()) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
        for (const auto& [number, lair] : area->second.Lairs) {
            const Field::Boss there = server.FieldOn(session, area->second.Map).BossAt(lair.At, player.Now);
            SP_BOSSAREA_BOSSDATA boss;
            boss.bossAreaInfo.i32GroupIndex = request._i32Data;
            boss.bossAreaInfo.i32LocalIndex = number;
            const int after = (there.Turn + 1) % lair.Bosses.Count(),
                      before = there.Turn == 0 ? lair.Bosses.Count() - 1 : there.Turn - 1;
            boss.bossAreaInfo.i32State_ArrayNum = there.WaitMs == 0 ? there.Turn : before;
            boss.bossAreaInfo.i32Next_ArrayNum = there.WaitMs == 0 ? after : there.Turn;
            boss.bossAreaInfo.i32RegenTime = static_cast<uint32_t>(there.WaitMs);
            boss.bossAreaInfo.charName = there.SlainBy;
            session.Send(boss);
        }
        return;
    case enum_BossAreaType::EnterRequest:
        if (const DungeonKind* place = Places::Find(server, Places::ToBosses, request._i32Data, 0);
            place && player.IsAlive() && wait == 0 && std::exchange(hasTicket, false)) {
            constexpr uint32_t BetweenVisits = 5 * Days::Minute;
            ticket.FreeAt = server.Clock() + BetweenVisits;
            tellTicket();
            return Places::EnterPlace(server, session, *place);
        }
        return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    case enum_BossAreaType::OutRequest: tellTicket(); return Places::LeavePlace(server, session);
    default: return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    }
}

// Whoever comes into a map hears of the boss of the first lair, once for each, and before it what his next levels open.
struct News {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    bool HasBegun = false;
    int Last = -1; // that he has heard of
};
static void TellNews(GameServer& server, Session& session) {
    constexpr int First = 1;
    const Player& player = *session.Playing;
    News& told = player.Self->Of<News>();
    if (!std::exchange(told.HasBegun, true)) return session.Send(SP_Schedule());
    const auto& areas = server.world.Of<BossAreas>().All;
    const auto area = areas.find(First);
    if (area == areas.end() || !area->second.Lairs.contains(First)) return;
    const Lair& lair = area->second.Lairs.at(First);
    const Field::Boss there = server.FieldOn(session, area->second.Map).BossAt(lair.At, player.Now);
    if (std::exchange(told.Last, there.Turn) == there.Turn) return;
    SP_Schedule news;
    news.npcID = lair.Bosses[there.Turn];
    news.dwScheduleTS = server.Clock() + static_cast<uint32_t>(there.WaitMs / 1000);
    session.Send(news);
}

static const Greeting news(TellNews);
static const Answers<AnswerBossArea> requests(Stage::Playing);

} // namespace Server
