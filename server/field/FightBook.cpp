// The book of a player's fights against others.
#include "server/field/FightBook.h"
#include "protocol/Clans.h"
#include "protocol/FightRanks.h"
#include "protocol/FightWords.h"
#include "protocol/KillReplies.h"
#include "protocol/Limits.h"
#include "protocol/PackedDetails.h"
#include "protocol/Social.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Social.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/castles/Factions.h"
#include "server/clans/Clan.h"
#include "server/social/Chat.h"
#include "server/social/InventedPlayers.h"
#include "server/social/WebRankings.h"

namespace Server {

namespace {
// The grade is or-ed into dwDetail, so whatever other code has put there stays. The kills and the
// points are plain totals of the whole book, not of a week.
const OwnPart ownFights([](Hero& hero, const World&, SP_MyCharacterInfo_New& own) {
    own.killCnt = hero.Of<FightBook>().Kills;
    own.tendency = hero.Of<FightBook>().Points;
    own._PC_Info.dwDetail |= PersonDetail::Standing.Of(hero.Of<FightBook>().Grade());
});

// An empty optional means that the speaker stays silent. The line goes over the listener's own
// link only, so nobody else on the map gets it, and it bears the listener's clock.
void SayTo(Player& to, const Player& from, const std::optional<std::string>& text) {
    if (!text) return;
    SP_Chat line;
    line.uDetail = static_cast<uint32_t>(enum_ChatType::Monkey);
    line.uFieldUnique = from.Id;
    line.uTime = to.Clock();
    line.Name = from.Self->Name;
    line.Msg = *text;
    to.Link.Send(line);
}
} // namespace

// The words that a player has chosen for this.
struct FightTexts {
    uint32_t Switches = 0; // after which fights he says something; see FightWords
    std::string Win = "좋은 승부였소.", Loss = "다시 만납시다.", Mockery = "아직 멀었소!";
};
// Only OfLoser reads the loser's texts, the other two read the winner's. The switches can silence
// the words after a win or a defeat, but not the mockery, for which the winner pays separately.
std::optional<std::string> WordsAfterFight(const Player& winner, const Player& loser, FightSaying which) {
    const FightTexts& texts = (which == FightSaying::OfLoser ? loser : winner).Self->Of<FightTexts>();
    const auto after = [&](uint32_t outcome, const std::string& words) {
        return FightWords::SaysAfter(outcome, texts.Switches) ? std::optional(words) : std::nullopt;
    };
    switch (which) {
    case FightSaying::OfWinner: return after(FightWords::Win, texts.Win);
    case FightSaying::OfLoser: return after(FightWords::Loss, texts.Loss);
    case FightSaying::Mockery: return texts.Mockery;
    }
    return std::nullopt;
}

// The newest record goes to the front and moves all others by one place, so a place or pointer
// kept from before no longer fits. As each call adds just one, dropping one is enough to keep a
// list within the limit.
void FightBook::Add(const KillingBookRecord_New& record) {
    Records.Insert(0, record);
    if (Records.Count() > Limits::Fights) Records.RemoveAt(Limits::Fights);
}

FightBook::Week& FightBook::Of(int week) {
    constexpr int Ranked = 2; // rankings need the last week, and the one before it to tell who has risen
    // With week 100 this drops everything below 98 and keeps 98, 99 and 100. Pass the present
    // week: a later number would throw away weeks that the rankings still need.
    Weeks.erase(Weeks.begin(), Weeks.lower_bound(week - Ranked));
    return Weeks[week];
}

// --- How others see a player by his fights, and what that changes

int FightBook::Grade() const {
    using namespace FightGrade;
    const int points = Points - Won * Villains; // points for killing villains don't count here
    // The highest limit has to be tested first. With 60 points and no villains he is a Killer (5 *
    // 12), but if one of those wins was over a villain, 48 count and he is a LesserKiller. These
    // tests come before those for heroes, so 10 villains and 132 points still make a LesserKiller,
    // since 132 - 120 = 12.
    if (points >= 10 * Won) return GreatKiller;
    if (points >= 5 * Won) return Killer;
    if (points >= Won) return LesserKiller;
    if (Villains == 0) return Ordinary;
    return Villains < 5 ? LesserHero : Villains < 10 ? GoodHero : GreatHero;
}

// The client's books of fights show these rankings, with the bonus of each place.
static const EachSecondForAll bonusesOfFighters([](GameServer& server) {
    const List<Session*> players = server.Players();
    if (players.Empty()) return;
    // The places are worked out once for all players, not once for each. Whoever has no place is
    // set back to 0 below, or he would keep the bonus of a place he has lost.
    const std::map<uint32_t, int> places = PlacesOfFighters(server.Ranked(), server.Clock());
    for (const Session* session : players) {
        Hero& hero = *session->Playing->Self;
        const auto place = places.find(hero.Unique);
        hero.Of<FightBonus>().Percent = place == places.end() ? 0 : MoreDamageAtPlace(place->second);
    }
});

// The stats that the hero would have without what his standing changes.
static HeroStats StatsWithoutStanding(Hero& hero, const World& world) {
    Hero::Gain& standing = hero.Gains[static_cast<int>(GainOf::Standing)];
    // The gain is taken out while the stats are computed and put back afterwards. Otherwise it
    // would feed on itself: 10 percent of 100 gives 10, and a second later 10 percent of 110 would
    // give 11.
    const Hero::Gain present = std::exchange(standing, {});
    const HeroStats stats = hero.Stats(world);
    standing = present;
    return stats;
}
static Hero::Gain GainOfStanding(Hero& hero, const World& world) {
    using enum Item_Option;
    // The order matters in both arrays: the first is indexed by the job's kind of attack, the
    // second runs in step with stats.Defence.
    static constexpr std::array attacks{ITO_MELEE_ATTACK, ITO_RANGED_ATTACK, ITO_SORCERY_ATTACK};
    static constexpr std::array defences{ITO_MELEE_DEF, ITO_RANGED_DEF, ITO_SORCERY_DEF};
    Hero::Gain gain;
    const FightGrade::Effect& effect = FightGrade::Effects[static_cast<size_t>(hero.Of<FightBook>().Grade())];
    // A grade without effects returns an empty gain, which still goes to SetGain, and saves
    // computing the stats.
    if (effect.AgainstMonsters == 0 && effect.AttackAndDefence == 0) return gain;
    const HeroStats stats = StatsWithoutStanding(hero, world);
    const auto add = [&](Item_Option option, int stat, int percent) {
        // Whole numbers only, cut towards zero: 5 percent of 250 gives 12, and 5 percent of 19
        // gives 0.
        if (percent != 0) gain.Add(static_cast<int>(option), stat * percent / 100);
    };
    add(ITO_ADD_PVE_ATTACK, stats.Attack, effect.AgainstMonsters);
    add(attacks[static_cast<size_t>(world.Jobs.at(hero.Job).Attacks)], stats.Attack, effect.AttackAndDefence);
    for (size_t i = 0; i < defences.size(); i++) add(defences[i], stats.Defence[i], effect.AttackAndDefence);
    return gain;
}
// As this is computed anew each second, code that changes points or villains needn't update the
// stats itself.
static const EachSecond standings([](GameServer& server, Session& session) {
    SetGain(*session.Playing, server.world, GainOf::Standing, GainOfStanding(*session.Playing->Self, server.world));
});

// Adds a member's fight to his clan's list.
static void RememberInClan(Clan& clan, const Hero& member, const KillingBookRecord_New& record, int otherJob) {
    constexpr int Kept = 40;
    // Won or died is read from the member's side. If both fighters belong to one clan, its list
    // therefore gets two entries for the same fight, one for each.
    const bool hasKilled = FightDetail::HasKilled.In(record._ui32DetailInfo) != 0;
    stMunpaKillList fight;
    fight.strMemberName = member.Name;
    fight.i32MemberJob = member.Job;
    fight.strEnemyName = record.m_TargetName.Text();
    fight.i32EnemyJob = otherJob;
    fight.strEnemyMunpaName = record.m_TargetMunpaName.Text();
    fight.i32EnemyMunpaSYMBOL = record._stTargetMunpaSimbolInfo;
    fight.i32Type = hasKilled ? fight.HasWon : fight.HasDied;
    fight.ui32TimeStamp = record._ui32TimeStamp;
    clan.Fights.Insert(0, fight);
    if (clan.Fights.Count() > Kept) clan.Fights.RemoveAt(Kept);
}

// Adds a fight to the player's own book and his clan's list. Returns his points after it.
static int WriteInBook(Player& player, const Player& other, bool hasKilled, int points) {
    const Hero& foe = *other.Self;
    KillingBookRecord_New record;
    // All of this describes the other player as he is now, while hasKilled and the points are
    // those of the book's owner. Without a clan, the clan's name and mark keep their defaults.
    record._ui32DetailInfo =
        FightDetail::HasKilled.Of(hasKilled) | FightDetail::Job.Of(foe.Job) | FightDetail::Side.Of(FactionOf(foe));
    record._ui32TimeStamp = player.Clock();
    record.m_TargetName = foe.Name;
    record._i32Point = points;
    record._ui32Unique = foe.Unique;
    if (foe.OwnClan) {
        record.m_TargetMunpaName = foe.OwnClan->Name;
        record._stTargetMunpaSimbolInfo = foe.OwnClan->Mark;
    }
    // The record must be complete by now, because the clan's entry is copied from it.
    if (const auto& clan = player.Self->OwnClan) RememberInClan(*clan, *player.Self, record, foe.Job);
    FightBook& book = player.Self->Of<FightBook>();
    FightBook::Week& week = book.Of(static_cast<int>(Days::WeekAt(player.Clock())));
    book.Add(record);
    // There is no lower limit: a first defeat outside a war takes a new book from 0 to -5.
    book.Points += points;
    week.Points += points;
    ++(hasKilled ? book.Kills : book.Deaths);
    ++(hasKilled ? week.Kills : week.Deaths);
    return book.Points;
}

// In a war both get 0 points, but WriteDown still adds the records and counts the kill and the
// death.
FightPoints PointsFor(bool isWar) {
    return isWar ? FightPoints() : FightPoints{.Winner = FightBook::Won, .Loser = FightBook::Lost};
}
void WriteDown(Player& winner, Player& loser, bool isWar) {
    const FightPoints brings = PointsFor(isWar);
    SP_PcKill news;
    // WriteInBook has to run before Kills is read in the next line, or the winner would be told
    // the count without this fight. Each call writes only the book of its first player, so both
    // are needed.
    news.iTendency = WriteInBook(winner, loser, true, brings.Winner);
    news.iKillCnt = winner.Self->Of<FightBook>().Kills;
    winner.Link.Send(news);
    SP_PK_POINT points;
    points._i32_Pk_Point = WriteInBook(loser, winner, false, brings.Loser);
    loser.Link.Send(points);
    SayTo(winner, loser, WordsAfterFight(winner, loser, FightSaying::OfLoser));
}

// --- Requests for the book

static void ListKills(GameServer& server, Session& session, const CP_KillingBook_List& request) {
    FightBook& book = session.Playing->Self->Of<FightBook>();
    // This comes before the pages are counted, so that invented fights are among them.
    AddInventedFights(*session.Playing->Self, book, server.Clock());
    SP_KillingBook_List answer;
    const int inPage = answer.m_KillingBookList.Count();
    answer.i32CurrentPage = request.i32Page;
    // Pages count from 0. With 10 to a page, 20 records end at page 1 and 21 at page 2; an empty
    // book gives 0, as -1 / 10 is cut to 0.
    answer.i32PageEnd = static_cast<uint32_t>((book.Records.Count() - 1) / inPage);
    const FightTexts& texts = session.Playing->Self->Of<FightTexts>();
    answer.m_dwMsgOnOff = texts.Switches;
    answer.strWinMsg = texts.Win;
    answer.strLoseMsg = texts.Loss;
    answer.strMonkeyMsg = texts.Mockery;
    // The page comes from the client, so the place is computed in 64 bits, where a huge page can't
    // overflow. Slots beyond the last record stay at their defaults.
    for (int i = 0; i < inPage; ++i)
        if (const int64_t place = int64_t{request.i32Page} * inPage + i; book.Records.Has(place))
            answer.m_KillingBookList[i] = book.Records[place];
    session.Send(answer);
}

// Says the player's mockery to somebody whom he has beaten, who has to be there to hear it. Invented people always are.
// Returns why that can't be done, or SUCCESS.
static int MockLoser(GameServer& server, Player& player, uint32_t loser) {
    const Session* const other = server.SessionOf(loser);
    const bool hearsIt = other && other->At == Stage::Playing;
    // A real player who isn't playing is refused before anything is paid. A number without an
    // account passes, though then nothing is sent to anybody.
    if (!hearsIt && server.accounts.Numbered(loser)) return ENUM_ALL_ERROR_PARTY_ERROR_TARGET;
    if (!Pay(player, Currency::Coins, killReplies[KillReply::Mockery].Price)) return ENUM_ALL_ERROR_FAILED;
    if (hearsIt) SayTo(*other->Playing, player, WordsAfterFight(player, *other->Playing, FightSaying::Mockery));
    return SUCCESS;
}
// Answers a fight, which is possible once for each: for revenge the player goes to his killer.
static void AnswerKill(GameServer& server, Session& session, const CP_Revenge& request) {
    Player& player = *session.Playing;
    // If the request names no opponent (0), the time alone decides, and Find takes the first
    // match. The pointer leads into Records, so nothing may add or remove records until the answer
    // is marked below.
    KillingBookRecord_New* record = player.Self->Of<FightBook>().Records.Find([&](const KillingBookRecord_New& one) {
        return one._ui32TimeStamp == request._ui32RecordTimestamp &&
               (one._ui32Unique == request._ui32RecordCharUnique || request._ui32RecordCharUnique == 0);
    });
    SP_Revenge answer;
    if (!record || FightDetail::IsAnswered.In(record->_ui32DetailInfo) != 0 ||
        !FitsFight(request._i32Type, FightDetail::HasKilled.In(record->_ui32DetailInfo) == 0))
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    const uint32_t other = record->_ui32Unique;
    int result = ENUM_ALL_ERROR_FAILED;
    switch (request._i32Type) {
    case KillReply::Revenge: result = PayWayTo(server, session, other, killReplies[KillReply::Revenge].Price); break;
    case KillReply::Mockery: result = MockLoser(server, player, other); break;
    }
    session.Send(answer, result);
    if (result != SUCCESS) return;
    // Marked only after success, so a reply that failed can be tried again. The journey comes
    // last, when it is paid for, answered and marked.
    record->_ui32DetailInfo |= FightDetail::IsAnswered.Of(true);
    if (request._i32Type == KillReply::Revenge) GoTo(server, session, other);
}
static void SetKillText(GameServer&, Session& session, const CP_KillingBook_Msg& request) {
    // The values must stand in the order of the fields in FightTexts: switches, win, loss,
    // mockery. All four are replaced at once.
    session.Playing->Self->Of<FightTexts>() = {request.m_dwMsgOnOff, Typed(request.strWinMsg.Text()),
                                               Typed(request.strLoseMsg.Text()), Typed(request.strMonkeyMsg.Text())};
    session.Send(SP_KillingBook_Msg());
}
// The handlers use session.Playing without testing it, so they must stay bound to this stage.
static const Answers<ListKills, AnswerKill, SetKillText> fightBooks(Stage::Playing);

} // namespace Server
