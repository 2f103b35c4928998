// The raids on bosses have steps, and winning one opens the next. On later steps the boss has more life and more moves,
// and rests less (field/BossMoves.cpp). world/raidsteps.txt has the gift for the first victory on each step, and the
// record to beat.
#include "protocol/RaidSteps.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/DungeonActions.h"
#include "server/Feature.h"
#include "server/Invented.h"
#include "server/Table.h"
#include "server/dungeons/Grown.h"
#include "server/dungeons/PanelNews.h"
#include "server/dungeons/RaidSteps.h"
#include "server/dungeons/RaidTurns.h"
#include "server/items/Bag.h"
#include "server/social/Notices.h"
#include "server/social/Parties.h"

namespace Server {

namespace Places {
namespace {
struct RaidsWon {
    std::map<PlaceKey, int> Seconds; // the seconds of his quickest fight, by step
};
// 0 means that he hasn't won this step. No victory is kept as 0, since SecondsOfFight returns at
// least 1.
int OwnSeconds(Hero& hero, const DungeonKind& step) {
    const auto& won = hero.Of<RaidsWon>().Seconds;
    const auto found = won.find(step.Key);
    return found == won.end() ? 0 : found->second;
}
// Every step among the dungeons needs its row. One that is missing throws with its numbers, so
// callers needn't test for null.
const Table::Row& RowOf(const GameServer& server, const DungeonKind& step) {
    const Table::Row* row = server.world.OwnTable("raidsteps").Find({{"raid", step.Number()}, {"floor", step.Floor()}});
    if (!row) throw std::runtime_error(fmt::format("raidsteps.txt lacks {} {}", step.Number(), step.Floor()));
    return *row;
}
std::string HolderOf(const DungeonKind& step) {
    // Made from the step's numbers, so a step shows the same name each time: raid 2, floor 1 gives
    // 2 * 3 + 1 = 7, wrapped at the end of the list. TellSteps puts the hero's own name there once
    // he is quicker than the record.
    return Invented::People[static_cast<size_t>(step.Number() * 3 + step.Floor()) % std::size(Invented::People)];
}
} // namespace

// Whether the player can enter this step. He needn't win the step before when he has outgrown it.
bool IsStepOpen(const GameServer& server, Hero& hero, const DungeonKind& step) {
    constexpr int Outgrown = 20; // levels
    const DungeonKind* before = Find(server, Way::BossRaid, step.Number(), step.Floor() - 1);
    // A step with none before it is open to all. The level is measured against the step before,
    // not this one: if that is of level 40, heroes of 60 may skip it.
    return !before || OwnSeconds(hero, *before) != 0 || hero.Level >= before->Level + Outgrown;
}

// The fight counts from his coming, or from the first blow at the boss if that was earlier. So nobody gets a quick time
// by joining late.
static int SecondsOfFight(GameServer& server, Session& session) {
    const DungeonKind& step = *session.Playing->Self->Dungeon.Place;
    // The boss has to be the first of the map's places, and ShowBoss counts on that, too.
    // FoughtSince gives 0 when there was no blow yet.
    const int64_t since = server.FieldOf(session).FoughtSince(server.world.Maps.at(step.Map).Places[0].Npc);
    const int64_t own = server.Now() - session.Playing->Self->Dungeon.BeganAt;
    // The longer time counts. Who came 61.2 seconds ago has 62 of his own, but if the boss was
    // first struck 90.9 seconds ago the result is 90.
    return std::max({1, static_cast<int>((own + 999) / 1000), // a second that has begun counts
                     since == 0 ? 0 : static_cast<int>((server.Now() - since) / 1000)});
}

void WinStep(GameServer& server, Session& session) {
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    const DungeonKind& step = *hero.Dungeon.Place;
    const Table::Row& row = RowOf(server, step);
    // His earlier time is read here, before the new one is written over it below.
    const int seconds = SecondsOfFight(server, session), before = OwnSeconds(hero, step), record = row.Int("record");
    const bool isFirst = before == 0;
    // With a record of 120, a first victory in 100 seconds beats it. So does 110 after an earlier
    // 130, but 90 after 100 doesn't any more. Exactly 120 isn't enough.
    const bool beatsRecord = seconds < record && (isFirst || before >= record); // once: it brings a gift
    hero.Of<RaidsWon>().Seconds[step.Key] = isFirst ? seconds : std::min(before, seconds);
    if (isFirst || beatsRecord) {
        // A count of 5 brings 5 for the first victory or for the record, and 10 when one fight
        // achieves both.
        const int gift = (isFirst && beatsRecord ? 2 : 1) * row.Int("count"); // one for each
        HandItem(player, server.world.Items.at(row.Int("item")), gift);
        // Added to the spoils as well, since the list at the end of the raid is made from them.
        hero.Dungeon.Spoils[row.Int("item")] += gift;
    }
    if (beatsRecord) TellOne(session, NoticeLook::Celebration, "최고 기록을 깼습니다! 이제 내 이름이 올라갑니다.");
    // Told only when there is a next step, and not again at later victories.
    if (isFirst && Find(server, Way::BossRaid, step.Number(), step.Floor() + 1))
        TellOne(session, NoticeLook::Celebration, "다음 층이 열렸습니다! 더 강한 보스가 기다립니다.");
    // Comes after the new time is kept, so that the list already shows it and the next step as
    // open.
    TellRaids(server, session);
}

// The player is always in the list, even without damage, and RankInRaid and ListFighters find him
// there by IsOwn.
List<Fighter> FightersOf(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    List<Fighter> fighters{{hero.Name, hero.Dungeon.Damage, true}};
    for (const Session* other : server.Players()) {
        Hero& beside = *other->Playing->Self;
        if (other == &session || other->Channel != session.Channel || beside.Dungeon.Place != hero.Dungeon.Place)
            continue;
        // Those still fighting are listed. Who has finished stays only if the boss fell to both at
        // the same moment, so that fighters of an earlier fight don't mix with these.
        const bool fellToBoth = hero.Dungeon.BossFell && hero.Of<RaidEnd>().At == beside.Of<RaidEnd>().At;
        if (fellToBoth || !beside.Dungeon.IsOver()) fighters.Add({beside.Name, beside.Dungeon.Damage});
    }
    for (const Field::Companion& each : server.FieldOf(session).CompanionsOf(*session.Playing))
        fighters.Add({each.Self->Name, each.Damage});
    // The order of equals is kept, and the player was added first: with 500 damage each he stands
    // before the others.
    std::ranges::stable_sort(fighters, std::ranges::greater(), &Fighter::Damage);
    return fighters;
}
int RankInRaid(GameServer& server, Session& session) {
    const List<Fighter> fighters = FightersOf(server, session);
    return 1 + static_cast<int>(std::ranges::find(fighters, true, &Fighter::IsOwn) - fighters.begin());
}

void TellRules(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    SP_BOSS_RAID_RULES news;
    news.i32Today = RaidOfDay(server, hero);
    news.i32Tomorrow = RaidOfTomorrow(server, hero);
    // The raid he is in is only filled in during a visit to one. This news also goes to players
    // who are elsewhere.
    if (const Visit& visit = hero.Dungeon; visit.Place && visit.Place->Type == Type::BossRaid) {
        news.i32HereRaid = visit.Number();
        news.i32HereFloor = visit.Floor();
    }
    int place = 0;
    for (const Table::Row& row : server.world.OwnTable("raidsteps").Rows()) {
        // Rows beyond the room in the message aren't told.
        if (!news.stRules.Has(place)) break;
        stRaidRules& told = news.stRules[place++];
        told.i32Raid = row.Int("raid");
        told.i32Floor = row.Int("floor");
        const List<int> rules = row.Ints("rules");
        // A rule keeps its position: a 0 leaves its slot untouched, and those after it don't move
        // up. Any other number must have a row in raidrules, since the result is used without a
        // test.
        for (int i = 0; i < rules.Count() && told.i32Skills.Has(i); i++)
            if (rules[i] != 0)
                told.i32Skills[i] = server.world.OwnTable("raidrules").Find({{"rule", rules[i]}})->Int("skill");
    }
    session.Send(news);
}

static void TellSteps(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    SP_BOSS_RAID_STEPS news;
    int place = 0;
    for (const auto& [key, step] : server.world.Dungeons) {
        // Skips instead of stopping, as steps stand among dungeons of other kinds. `place` counts
        // only the steps that are told, so the message has no gaps.
        if (step.WayIn() != Way::BossRaid || !news.stSteps.Has(place)) continue;
        const Table::Row& row = RowOf(server, step);
        stRaidStep& told = news.stSteps[place++];
        told.i32Raid = step.Number();
        told.i32Floor = step.Floor();
        told.i32IsOpen = IsStepOpen(server, hero, step);
        told.i32OwnSeconds = OwnSeconds(hero, step);
        told.i32Record = row.Int("record");
        told.i32GiftItem = row.Int("item");
        told.i32GiftCount = row.Int("count");
        told.strHolder = HolderOf(step);
        told.i16GrownTo = static_cast<int16_t>(GrownLevelOnEntry(server, session, step));
        // The table's record stays while he hasn't won or isn't quicker. With 100 seconds against
        // 120, the record becomes 100 and the holder himself. This changes only what he is shown,
        // not the table.
        if (told.i32OwnSeconds == 0 || told.i32OwnSeconds >= told.i32Record) continue;
        told.i32Record = told.i32OwnSeconds;
        told.strHolder = hero.Name;
    }
    session.Send(news);
}
// Each call sends all three messages, so callers needn't know which of them has changed: WinStep
// calls it for a new time, and a change of the party for the grown levels.
void TellRaids(GameServer& server, Session& session) {
    TellRules(server, session);
    TellSteps(server, session);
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
    entry._MonsterIndex = static_cast<int>(server.FieldOf(session).Find(*session.Playing, places[0].Npc));
    // Without an index of the boss there is nobody to show, but the waiting must end all the same,
    // so the second message goes out in any case.
    if (entry._MonsterIndex != 0) session.Send(entry);
    // The same message is sent again with another state and time. Its other fields stay as they
    // were.
    entry._i32CurrentState = BossRaidState::Gathers;
    entry._dwRemainTime = ShownFor;
    session.Send(entry);
}
// Lists the fighters by rank. The player has a place of his own beside the list.
static void ListFighters(SP_BOSS_RAID_PROCESS& state, const List<Fighter>& fighters) {
    int64_t all = 0;
    int others = 0;
    for (int i = 0; i < fighters.Count(); ++i) {
        const Fighter& fighter = fighters[i];
        // Counts everybody, also those for whom the list has no room, since the player's share is
        // reckoned from this sum.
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
static SP_BOSS_RAID_SPOILS SpoilsOf(const World& world, const Visit& visit) {
    List<ItemCount> spoils;
    // Unknown items must be left out before sorting, as Items.at throws for them.
    for (const auto& [item, count] : visit.Spoils)
        if (world.Items.contains(item)) spoils.Add({item, count}); // else it is retired, see Retired.h
    spoils.Sort([&](const ItemCount& a, const ItemCount& b) {
        // The highest rank comes first, so if the message is too small it is the lesser items that
        // are missing.
        return world.Items.at(a.Item).Rank > world.Items.at(b.Item).Rank;
    });
    SP_BOSS_RAID_SPOILS news;
    for (int i = 0; i < std::min<int>(spoils.Count(), news.stSpoils.Count()); ++i)
        news.stSpoils[i] = {spoils[i].Item, spoils[i].Count};
    return news;
}
void PanelNews::TellBossRaid() {
    SP_BOSS_RAID_PROCESS state;
    state._i32CurrentState = !tellsEnd       ? BossRaidState::Fights
                             : visit.IsWon() ? BossRaidState::IsWon
                                             : BossRaidState::IsLost;
    state._dwRemainTime = seconds;
    const List<Fighter> fighters = FightersOf(server, session);
    state._i32UseCnt = fighters.Count();
    // Goes before the state itself. ShowBoss ends by telling the client to gather, and the state
    // sent after it is the one that lasts.
    if (moment == Moment::Begins) {
        TellRules(server, session);
        ShowBoss();
    }
    ListFighters(state, fighters);
    session.Send(state);
    if (!tellsEnd) return;
    SP_BOSS_RAID_CLEAR result;
    result._i32Index = visit.Number();
    result._i32Floor = visit.Floor();
    result._i32Rank = state.stMyRank._i32Rank;
    // At least 1, so that a fight without damage doesn't divide by zero.
    const int64_t all = std::max(int64_t{state.i32TotalDamamge}, int64_t{1});
    // With 2 of 3 damage this is (2000 + 1) / 3 = 667. Adding half of the sum before dividing is
    // what rounds it.
    result._i32Contribution = static_cast<int>((visit.Damage * 1000 + all / 2) / all); // in thousandths, rounded
    result._i32Type = visit.IsWon() ? result.IsWon : result.IsLost;
    // A defeat is told at once. Only a victory waits until the player has seen the boss fall.
    if (!visit.IsWon()) return session.Send(result);
    SP_BOSS_RAID_PAY pay;
    pay.i32IsDoubled = PaysDouble(server, hero);
    // Everything is captured as a copy and the spoils are gathered now, since the visit may have
    // ended when this is called. The session comes as an argument for the same reason.
    AfterTriumph(server, session, [pay, spoils = SpoilsOf(server.world, visit), result](Session& who) {
        who.Send(pay);
        who.Send(spoils);
        who.Send(result);
    });
}

// TellSteps sends the grown level of each step, so a change of the party makes the list that was
// sent before out of date.
static const EachPartyChange bossesOfParty(TellRaids); // the bosses grow with the party's level

} // namespace Places

} // namespace Server
