// The beast that comes into each battle for a castle, and what felling it brings.
#include "protocol/Castles.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/castles/CastleBattles.h"
#include "server/clans/Clan.h"

namespace Server::Castles {

namespace {
struct BeastFight {
    Beast Now;
    uint32_t ComesAt = 0;     // 0 while it stands
    uint32_t FoughtUntil = 0; // the last second of the battle so far
};
struct BeastFights {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    std::map<std::pair<int, int>, BeastFight> On; // by server of the list and castle; begins anew with each battle
};
BeastFight& FightIn(GameServer& server, int channel, int castle) {
    return server.Of<BeastFights>().On[{channel, castle}];
}
const Table::Row* BeastOf(const World& world, int castle) {
    for (const Table::Row& row : world.ClientTable("CastleNpcInfo").Rows())
        if (row.Int("castle") == castle && row.Int("buff") != 0) return &row;
    return nullptr;
}

void Reward(GameServer& server, const List<Session*>& fighters, int castle, const Hero* victor, int npc, int buff) {
    SP_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST news;
    news.i32Type = CastleNpcNews::Falls;
    news.i32NpcIndex = npc;
    news._wcOwnerClanName = victor && victor->OwnClan ? victor->OwnClan->Name : OwnArmy.Leader.Name;
    for (Session* each : fighters) {
        each->Send(news);
        const bool isFriend = castle == CastleOfServers || (victor && each->Playing->Self->OwnClan == victor->OwnClan);
        if (isFriend && each->Playing->IsAlive())
            server.FieldOf(*each).PutBuff(*each->Playing, buff, each->Playing->Id);
    }
}

void Come(Field& field, const List<Session*>& fighters, int npc) {
    field.Raise(npc);
    SP_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST news;
    news.i32Type = CastleNpcNews::Comes;
    news.i32NpcIndex = npc;
    for (Session* each : fighters) each->Send(news);
}

// A battle begins without the beast, which comes some minutes later.
BeastFight BeginFight(Field& field, int npc, const Course& course, uint32_t now) {
    constexpr uint32_t First = 4 * Minute;
    field.Remove(npc);
    field.TakeFallen(npc, npc);
    return {.ComesAt = std::max(now, course.Start + First)};
}
// The beast as clients are told of it. `pause` is the time from its fall until it comes again.
Beast StateOf(const Field& field, int npc, const BeastFight& fight, uint32_t pause) {
    return {HundredthsLeft(field, npc), fight.ComesAt == 0 ? 0 : fight.ComesAt - pause};
}

// One second of the fight against the beast.
void FollowBeast(GameServer& server, int castle, const BattleUnderWay& battle) {
    const Table::Row* row = BeastOf(server.world, castle);
    if (!row) return;
    const int npc = row->Int("npc");
    const uint32_t pause = TimeToReturn(server.world, npc);

    BeastFight& fight = FightIn(server, battle.Channel, castle);
    const uint32_t now = server.Clock();
    Field& field = server.FieldOf(*battle.Fighters.First());
    if (battle.When.BeginsAnew(now, fight.FoughtUntil)) fight = BeginFight(field, npc, battle.When, now);
    fight.FoughtUntil = now;

    if (fight.ComesAt != 0 && now >= fight.ComesAt) {
        fight.ComesAt = 0;
        Come(field, battle.Fighters, npc);
    }
    for (const Field::Fall& fall : field.TakeFallen(npc, npc)) {
        fight.ComesAt = now + pause;
        Reward(server, battle.Fighters, castle, server.accounts.Numbered(fall.By).get(), npc, row->Int("buff"));
    }

    const Beast before = fight.Now;
    fight.Now = StateOf(field, npc, fight, pause);
    if (castle != CastleOfServers || fight.Now == before) return;
    for (Session* each : battle.Fighters) TellTowers(server, *each);
}
const EachSecondForAll beasts([](GameServer& server) {
    for (const int castle : {HomeCastle, CastleOfServers})
        for (const BattleUnderWay& battle : BattlesUnderWay(server, castle)) FollowBeast(server, castle, battle);
});
} // namespace

Beast BeastIn(GameServer& server, const Session& session, int castle) {
    return FightIn(server, session.Channel, castle).Now;
}

} // namespace Server::Castles
