// Raids on bosses: who fights there, and what clients are told of it.
#include "server/dungeons/BossRaids.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/DungeonActions.h"
#include "server/dungeons/PanelNews.h"

namespace Server {

namespace Places {
// The list is built anew at each call, from the sessions on the same channel and at the same
// place, and then from the player's own companions. He is put in first, so it is never empty.
List<Fighter> FightersOf(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    List<Fighter> fighters{{hero.Name, hero.Dungeon.Damage, true}};
    for (const Session* other : server.Players()) {
        Hero& beside = *other->Playing->Self;
        if (other == &session || other->Channel != session.Channel || beside.Dungeon.Place != hero.Dungeon.Place)
            continue;
        // At is 0 until it is first set, so two players without a fallen boss would have equal
        // times; BossFell rules that out. With it, those who share a victory still rank together
        // although their visits are over.
        const bool fellToBoth = hero.Dungeon.BossFell && hero.Of<RaidEnd>().At == beside.Of<RaidEnd>().At;
        if (fellToBoth || !beside.Dungeon.IsOver()) fighters.Add({beside.Name, beside.Dungeon.Damage});
    }
    for (const Field::Companion& each : server.FieldOf(session).CompanionsOf(*session.Playing))
        fighters.Add({each.Self->Name, each.Damage});
    // Being stable, the sort keeps the order of insertion when damage is equal: the player comes
    // before others, and players before companions.
    std::ranges::stable_sort(fighters, std::ranges::greater(), &Fighter::Damage);
    return fighters;
}
int RankInRaid(GameServer& server, Session& session) {
    const List<Fighter> fighters = FightersOf(server, session);
    // The search always succeeds, since FightersOf always adds the player's own entry. If the
    // damage is 500, 300 and 300, and one of the 300s is his, he is second.
    return 1 + static_cast<int>(std::ranges::find(fighters, true, &Fighter::IsOwn) - fighters.begin());
}

void TellRaids(GameServer& server, Session& session) {
    SP_BOSS_RAID_INFO entries;
    if (const DungeonKind* raid = Find(server, Way::BossRaid)) { // all raids share these entries
        entries.i32RemainEnterCount = EntriesLeft(*session.Playing->Self, *raid);
        entries.i32DefaultEnterCount = raid->Entries; // the client itself makes today's number of it
    }
    session.Send(entries);
}

// --- What the panel is told

void PanelNews::TellGathering() {
    constexpr uint32_t UntilMapIsThere = 10; // the map is usually loaded sooner
    SP_BOSS_RAID_PROCESS waiting;
    waiting._i32CurrentState = BossRaidState::Gathers;
    waiting._dwRemainTime = UntilMapIsThere;
    session.Send(waiting);
}
// Shows the boss with the client's camera, and ends the waiting.
void PanelNews::ShowBoss() {
    constexpr uint32_t ShownFor = 2; // seconds
    const List<Place>& places = server.world.Maps.at(visit.Place->Map).Places;
    if (places.Empty()) return;
    SP_BOSS_RAID_PROCESS entry;
    entry._i32CurrentState = BossRaidState::BossComes;
    entry._dwRemainTime = seconds;
    entry._i32UseCnt = FightersOf(server, session).Count();
    // Only the first place of the map is looked at. With 0 the camera message is left out, but the
    // one that ends the waiting still goes out.
    entry._MonsterIndex = static_cast<int>(server.FieldOf(session).Find(*session.Playing, places[0].Npc));
    if (entry._MonsterIndex != 0) session.Send(entry);
    entry._i32CurrentState = BossRaidState::Gathers;
    entry._dwRemainTime = ShownFor;
    session.Send(entry);
}
// Lists the fighters by rank. The player has a place of his own beside the list.
static void ListFighters(SP_BOSS_RAID_PROCESS& state, const List<Fighter>& fighters) {
    int64_t all = 0;
    // Counts apart from i, so that the player's own entry leaves no empty row. If he is second,
    // the rows hold ranks 1, 3 and 4.
    int others = 0;
    for (int i = 0; i < fighters.Count(); ++i) {
        const Fighter& fighter = fighters[i];
        // Adds up everybody, also those for whom the list has no row left.
        all += fighter.Damage;
        if (fighter.IsOwn) {
            state.stMyRank._i32Rank = i + 1;
            state.stMyRank.i64Damage = fighter.Damage;
        } else if (state.stRank.Has(others)) {
            state.stRank[others]._i32Rank = i + 1;
            state.stRank[others].strName = fighter.Name;
            state.stRank[others].i64Damage = fighter.Damage;
            ++others;
        }
    }
    state.i32TotalDamamge = all;
}
void PanelNews::TellBossRaid() {
    SP_BOSS_RAID_PROCESS state;
    state._i32CurrentState = !tellsEnd       ? BossRaidState::Fights
                             : visit.IsWon() ? BossRaidState::IsWon
                                             : BossRaidState::IsLost;
    state._dwRemainTime = seconds;
    const List<Fighter> fighters = FightersOf(server, session);
    state._i32UseCnt = fighters.Count();
    // Comes before the state is sent, so that the fight is the last state the client gets, after
    // those of ShowBoss.
    if (moment == Moment::Begins) ShowBoss();
    ListFighters(state, fighters);
    session.Send(state);
    if (!tellsEnd) return;
    SP_BOSS_RAID_CLEAR result;
    result._i32Index = visit.Number();
    result._i32Floor = visit.Floor();
    result._i32Rank = state.stMyRank._i32Rank;
    // At least 1, because nobody may have done damage and the total is a divisor below.
    const int64_t all = std::max(int64_t{state.i32TotalDamamge}, int64_t{1});
    // Half the divisor is added first, since the division cuts off: 2 of 3 gives (2000 + 1) / 3 =
    // 667, not 666.
    result._i32Contribution = static_cast<int>((visit.Damage * 1000 + all / 2) / all); // in thousandths, rounded
    result._i32Type = visit.IsWon() ? result.IsWon : result.IsLost;
    if (!visit.IsWon()) return session.Send(result);
    // The lambda holds its own copy of the result, so it doesn't depend on this function's locals.
    AfterTriumph(server, session, [result](Session& who) { who.Send(result); });
}
} // namespace Places

} // namespace Server
