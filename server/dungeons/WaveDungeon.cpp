/*
 * Runs a dungeon in waves from one number, the visit's Progress: the waves beaten, the wave that
 * is due and the monsters left are all worked out from it. GoOnWithWaves pays for beaten waves
 * and, when the due wave isn't the announced one, sets its pause and time limit. BringWave calls
 * the monsters once no pause is left, and TellWaves tells the client where the visit stands.
 * TellWaves also offers the cards, of which TakeCard accepts one for each wave.
 */
#include "server/dungeons/WaveDungeon.h"
#include "protocol/Dungeons.h"
#include "server/Channels.h"
#include "server/dungeons/PanelNews.h"

namespace Server::Places {

Waves& WavesOf(const GameServer& server, Hero& hero) {
    return hero.OfThisWeek<Waves>(server.Clock());
}
const Table::Row* Waves::Find(const GameServer& server, const Hero& hero, int wave) {
    return server.world.ClientTable("WaveDungeonInfo")
        .Find({{"boosting", BoostingOf(hero.Channel)},
               {"dungeon", hero.Dungeon.Number()},
               {"floor", hero.Dungeon.Floor()},
               {"wave", wave}});
}
// The result depends on the wave and the table alone, so TakeCard can work out the same offer
// again to check a choice, and no offer has to be stored.
List<int> Waves::CardsFor(int wave, const Table& table) {
    List<int> known, offered;
    for (const Table::Row& card : table.Rows())
        if (card.Int("wave") <= wave) known.Add(card.Int("index"));
    const int most = SP_WAVE_DUNGEON_CARD_INFO()._i32Index.Count();
    // Moves on by a full offer for each wave and wraps around: with 3 places and 7 known cards,
    // wave 3 takes positions 6, 0 and 1. Without known cards the loop doesn't run, so there is no
    // division by zero.
    for (int i = 0; i < std::min(most, known.Count()); ++i) offered.Add(known[((wave - 1) * most + i) % known.Count()]);
    return offered;
}

void RecordWaves(const GameServer& server, Hero& hero) {
    const Visit& visit = hero.Dungeon;
    const int wave = Waves::Beaten(visit);
    if (wave == 0) return;
    constexpr int64_t Second = 1000;
    const int64_t time = (server.Now() - WavesOf(server, hero).BeganAt) / Second;
    // Clamped while still 64 bits wide, so that a very long visit can't overflow the int.
    const int seconds = static_cast<int>(std::clamp<int64_t>(time, 1, WaveScore::MostSeconds));
    const WaveScore score{.Difficulty = visit.Floor(), .Wave = wave, .Seconds = seconds};
    int& best = hero.Of<WaveRecord>().Best;
    // Best is stored packed, so both scores are compared by Worth. An equal score leaves the old
    // one.
    if (score.Worth() > WaveScore::Unpack(best).Worth()) best = score.Pack();
}

static void PayWaves(const GameServer& server, Player& player) {
    const Visit& visit = player.Self->Dungeon;
    // A reference into the map, which starts at 0 for a new floor. If 2 waves are paid and
    // Progress is 12, 4 are beaten and the loop pays for 3 and 4; repeating waves 1 and 2 in the
    // same week pays nothing.
    int& paid = WavesOf(server, *player.Self).Paid[visit.Floor()];
    while (paid < Waves::Beaten(visit)) {
        const Table::Row* wave = Waves::Find(server, *player.Self, paid + 1);
        if (!wave) return;
        ++paid;
        HandItem(player, server.world.Items.at(wave->Int("item")), wave->Int("count"));
    }
}
// Begins a wave with some time to get ready. The visit ends if the wave isn't beaten within its time.
static void BeginWave(const GameServer& server, Hero& hero, int wave) {
    // Wave is still 0 only before the first wave of a visit, so this must come before the next
    // line.
    if (hero.Dungeon.Wave == 0) WavesOf(server, hero).BeganAt = server.Now();
    hero.Dungeon.Wave = wave;
    const Table::Row* row = Waves::Find(server, hero, wave);
    if (!row) return;
    const int ready = row->Int("readyTime");
    PauseFor(server, hero, ready);
    // Both times count from now, so the pause is added: 10 to get ready and 60 to play end the
    // visit after 70.
    EndVisitIn(server, hero, ready + row->Int("playTime"));
}
void GoOnWithWaves(GameServer& server, Session& session, Moment) {
    Hero& hero = *session.Playing->Self;
    // Comes before the check for the end, so the last wave is paid for even when the visit is
    // over.
    PayWaves(server, *session.Playing);
    const int due = Waves::Due(hero.Dungeon);
    if (!hero.Dungeon.IsOver() && hero.Dungeon.Wave != due) BeginWave(server, hero, due);
}

void BringWave(GameServer& server, Session& session) {
    const Visit& visit = session.Playing->Self->Dungeon;
    if (visit.IsOver() || visit.PauseEndsAt != 0) return;
    const bool isAnnounced = visit.Wave == Waves::Due(visit);
    if (!isAnnounced || !session.Playing->IsAlive()) return;
    const Table::Row* wave = Waves::Find(server, *session.Playing->Self, visit.Wave);
    if (!wave) return;
    // Calls only those still missing: with Progress 4, one of the second wave is dead and 2 come.
    server.FieldOf(session).CallWave(*session.Playing, server.world.Npcs.at(wave->Int("monster")), Waves::Left(visit));
}

static void OfferCards(Session& session, const List<int>& cards) {
    SP_WAVE_DUNGEON_CARD_INFO offer;
    offer.FillStart(offer._i32Index, cards);
    if (!cards.Empty()) session.Send(offer);
}
static void TellWait(Session& session, uint32_t seconds) { // until the next wave, or until everybody must leave
    SP_WAVE_DUNGEON_READY wait;
    wait._dwTimestamp = seconds;
    session.Send(wait);
}
static void TellStart(Session& session, const Visit& visit, int waves) {
    SP_WAVE_DUNGEON_START wave;
    wave._i32CurrentRound = visit.Wave;
    wave._i32MaxRound = waves;
    wave._i32RemainNpc = Waves::Left(visit);
    session.Send(wave);
}
static void TellRest(Session& session, const Visit& visit) {
    SP_WAVE_DUNGEON_PROCESS rest;
    rest._i32RemainNpc = Waves::Left(visit);
    session.Send(rest);
}
namespace {
struct ToldWave {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // when a visit begins or goes on it is told anew
    int Number = 0;                                          // the last one of which the client knows
};
} // namespace
void PanelNews::TellWaves() {
    if (visit.IsOver()) {
        TellTimeLeft(visit.IsWon() ? seconds : 0); // 0: the panel says that no further wave comes
        return TellWait(session, seconds);
    }
    const bool isNext = std::exchange(hero.Of<ToldWave>().Number, visit.Wave) != visit.Wave;
    // A new visit can start with the wave number told last, so its beginning counts as new too.
    const bool isNew = isNext || moment == Moment::Begins;
    if (isNew && !visit.Cards.contains(visit.Wave))
        OfferCards(session, Waves::CardsFor(visit.Wave, server.world.ClientTable("WaveCardInfo")));
    if (pause != 0) {
        if (!isNew) return;
        TellTimeLeft(seconds); // the pause and the wave after it
        TellWait(session, pause);
    } else if (isNew || moment == Moment::Resumes) {
        TellTimeLeft(seconds);
        TellStart(session, visit, needed / Waves::Monsters);
    } else {
        TellRest(session, visit);
    }
}

static void TakeCard(GameServer& server, Session& session, const CP_WAVE_DUNGEON_CARD_SELECT& request) {
    Visit& visit = session.Playing->Self->Dungeon;
    const int due = Waves::Due(visit);
    const bool isOffered = visit.Place && visit.Place->Type == Type::Ranking &&
                           Waves::CardsFor(due, server.world.ClientTable("WaveCardInfo")).Contains(request._i32Index);
    // try_emplace keeps an earlier choice, so a second request for the same wave is refused.
    const bool isTaken = isOffered && visit.Cards.try_emplace(due, request._i32Index).second; // one in each wave
    SP_WAVE_DUNGEON_CARD_SELECT answer;
    answer._i32Index = request._i32Index;
    session.Send(answer, isTaken ? answer.Taken : answer.Refused);
    if (!isTaken) return;
    SendStats(*session.Playing, server.world);
    const Table::Row* wave = Waves::Find(server, *session.Playing->Self, due);
    // During the pause the end is left alone, since BeginWave has already counted the whole
    // playing time after it.
    if (!wave || visit.IsOver() || visit.PauseEndsAt != 0) return;
    // the choice of a card covered the screen, so the wave's time begins now
    EndVisitIn(server, *session.Playing->Self, wave->Int("playTime"));
    Reach(server, session, Moment::Resumes);
}
static const Answers<TakeCard> cards(Stage::Playing);

} // namespace Server::Places
