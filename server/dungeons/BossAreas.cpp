// The field's bosses, as the map of their area tells of them, and the ticket that leads there.
#include "protocol/Dungeons.h"
#include "protocol/World.h"
#include "protocol/enums/Network.h"
#include "server/Table.h"
#include "server/dungeons/Places.h"
#include "tables/ResultCodes.h"

namespace Server {

constexpr int64_t Turn = 10 * 60 * 1000; // of a boss, in milliseconds

namespace {
struct BossAreas {
    explicit BossAreas(const World& world) {
        for (const Table::Row& row : world.ClientTable("BossContents_Info").Rows()) {
            std::map<int, List<int>>& bosses = All[row.Int("group")];
            if (const int place = row.Int("local"); place != 0) bosses[place].Add(row.Int("boss"));
        }
    }
    std::map<int, std::map<int, List<int>>> All; // who take turns, by place
};
} // namespace

struct BossTicket {
    bool IsHeld = false; // leads to the field's bosses once
};

static void AnswerBossArea(GameServer& server, Session& session, const CP_BossArea& request) {
    const World& world = server.world;
    Player& player = *session.Playing;
    bool& hasTicket = player.Self->Of<BossTicket>().IsHeld;
    const auto& areas = world.Of<BossAreas>().All;
    const auto area = areas.find(request._i32Data);
    const int price = world.Define("BossArea_EnterCost");
    const auto tellTicket = [&] {
        SP_BossArea state;
        state._i32Type = request._i32Type;
        state._i32Data1 = hasTicket ? 1 : 0;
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
        // They take turns: each lives for a while, and then the next one of its place is waited for.
        for (const auto& [local, bosses] : area->second) {
            const int64_t turn = player.Now / Turn + local;
            SP_BOSSAREA_BOSSDATA boss;
            boss.bossAreaInfo.i32GroupIndex = request._i32Data;
            boss.bossAreaInfo.i32LocalIndex = local;
            boss.bossAreaInfo.i32State_ArrayNum = static_cast<int>((turn + 1) / 2 % bosses.Count());
            boss.bossAreaInfo.i32Next_ArrayNum = (boss.bossAreaInfo.i32State_ArrayNum + 1) % bosses.Count();
            if (turn % 2 == 0) {
                boss.bossAreaInfo.i32RegenTime = static_cast<uint32_t>(Turn - player.Now % Turn);
                boss.bossAreaInfo.charName = "호랑이사냥꾼";
            }
            session.Send(boss);
        }
        return;
    case enum_BossAreaType::EnterRequest:
        if (const DungeonKind* place = Places::Find(server, Places::ToBosses, request._i32Data, 0);
            place && player.IsAlive() && std::exchange(hasTicket, false)) {
            tellTicket();
            return Places::EnterPlace(server, session, *place);
        }
        return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    case enum_BossAreaType::OutRequest: tellTicket(); return Places::LeavePlace(server, session);
    default: return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    }
}

// Whoever comes into a map hears of the bosses of the first place, once in each of their turns, and before them what
// his next levels open.
struct News {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    bool HasBegun = false;
    int64_t Last = 0; // turn that he has heard of
};
static void TellNews(GameServer& server, Session& session) {
    constexpr int First = 1;
    const Player& player = *session.Playing;
    News& told = player.Self->Of<News>();
    if (!std::exchange(told.HasBegun, true)) return session.Send(SP_Schedule());
    const int64_t turn = player.Now / Turn + First;
    if (std::exchange(told.Last, turn) == turn) return;
    const auto& areas = server.world.Of<BossAreas>().All;
    const auto area = areas.find(First);
    if (area == areas.end() || !area->second.contains(First)) return;
    const List<int>& bosses = area->second.at(First);
    const bool isWaitedFor = turn % 2 == 0;
    const int64_t place = (turn + 1) / 2 + (isWaitedFor ? 1 : 0);
    SP_Schedule news;
    news.npcID = bosses[static_cast<int>(place % bosses.Count())];
    news.dwScheduleTS = server.Clock() + (isWaitedFor ? static_cast<uint32_t>((Turn - player.Now % Turn) / 1000) : 0);
    session.Send(news);
}

static const Greeting news(TellNews);
static const Answers<AnswerBossArea> requests(Stage::Playing);

} // namespace Server
