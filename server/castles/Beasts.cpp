#include "server/castles/Beasts.h"
#include "protocol/Castles.h"
#include "server/Table.h"
#include "server/castles/Declaration.h"
#include "server/clans/Clan.h"

namespace Server::Castles {

namespace {
struct BeastFight {
    Beast Now;
    uint32_t ComesAt = 0, SteppedAt = 0;
};
struct BeastFights {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    std::map<std::pair<int, int>, BeastFight> On; // by server of the list and castle; begun anew with each battle
};
BeastFight& FightIn(GameServer& server, const Session& session, int castle) {
    return server.Of<BeastFights>().On[{session.Channel, castle}];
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
    news._wcOwnerClanName = victor && victor->OwnClan ? victor->OwnClan->Name : Armies[0].Leader.Name;
    for (Session* each : fighters) {
        each->Send(news);
        const bool isFriend = castle == OfServers || (victor && each->Playing->Self->OwnClan == victor->OwnClan);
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

// Whoever is there leads it on, once a second.
void FollowBeast(GameServer& server, Session& session) {
    constexpr int Unhurt = 10'000;
    constexpr uint32_t First = 4 * Minute;
    Hero& hero = *session.Playing->Self;
    if (session.At != Stage::Playing || !IsInBattle(hero)) return;
    const int castle = hero.Dungeon.Number();
    const Course course = CourseOf(server, hero, castle);
    const Table::Row* row = BeastOf(server.world, castle);
    if (!row || !course.IsBattle) return;
    BeastFight& fight = FightIn(server, session, castle);
    const uint32_t now = server.Clock(), before = fight.SteppedAt;
    if (before == now) return;
    fight.SteppedAt = now;
    const int npc = row->Int("npc");
    const auto pause = static_cast<uint32_t>(row->Int("milliseconds until it comes again") / 1000);
    Field& field = server.FieldOf(session);
    constexpr uint32_t Unfollowed = 5; // or somebody was only away for a while
    const bool isNewBattle = before < course.Start && before + Unfollowed < now;
    if (isNewBattle) {
        field.Raze(npc);
        field.TakeFallen(npc, npc);
        fight = {.ComesAt = std::max(now, course.Start + First), .SteppedAt = now};
    }
    const List<Session*> fighters = FightersFor(server, session, castle);
    if (fight.ComesAt != 0 && now >= fight.ComesAt) {
        fight.ComesAt = 0;
        Come(field, fighters, npc);
    }
    for (const Field::Fall& fall : field.TakeFallen(npc, npc)) {
        fight.ComesAt = now + pause;
        Reward(server, fighters, castle, server.accounts.Numbered(fall.By).get(), npc, row->Int("buff"));
    }
    const Beast told = fight.Now;
    fight.Now = {field.PercentOf(npc) * Unhurt / 100, fight.ComesAt == 0 ? 0 : fight.ComesAt - pause};
    if (castle != OfServers || (told.Life == fight.Now.Life && told.FellAt == fight.Now.FellAt)) return;
    for (Session* each : fighters) TellTowers(server, *each);
}
const EachSecond beasts(FollowBeast);
} // namespace

Beast BeastIn(GameServer& server, const Session& session, int castle) {
    return FightIn(server, session, castle).Now;
}

} // namespace Server::Castles
