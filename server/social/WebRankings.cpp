/*
 * Ranks players together with invented fighters, by level or by their fights. Both kinds are first
 * brought into the same form, Deeds, from which Count takes the score that the ranking asks for;
 * RankingOf then drops those without a place and sorts the rest. WebRankingOf turns the result
 * into the page's JSON, and PlacesOfFighters into a table of best places. Nothing is kept between
 * calls: the heroes and the clock decide everything.
 */
#include "server/social/WebRankings.h"

#include "protocol/ClanMarks.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/WebRankings.h"
#include "server/Days.h"
#include "server/Hero.h"
#include "server/castles/Factions.h"
#include "server/clans/Clan.h"
#include "server/field/FightBook.h"
#include "server/social/Rankings.h"

namespace Server {

namespace {
using enum WebRankType;

// The week that a ranking is about, and how many of its days have begun.
struct WeekOfFights {
    static constexpr int Whole = 7;
    // Days starts as a whole week, so that Before can give the number alone and get a week that is
    // over.
    int Number = 0, Days = Whole;
    WeekOfFights Before() const { return {Number - 1}; }
};
WeekOfFights WeekFor(WebRankType type, uint32_t today) {
    const uint32_t week = Days::WeekOf(today);
    // Days counts today as well: on the third day of a week the difference is 2, and Days is 3.
    const WeekOfFights now{static_cast<int>(week), static_cast<int>(today - Days::FirstOfWeek(week)) + 1};
    return type == FightsLastWeek ? now.Before() : now;
}

// The fights of an invented player in a week. They grow in number day by day, and differ from week to week.
FightBook::Week FightsOf(int person, const WeekOfFights& week) {
    // Person 3 in week 10 gets 34 + 45 % 9 = 34 kills and 13 % 6 = 1 death for the whole week. The
    // numbers depend on nothing else, so each call gives the same ones.
    const int kills = 40 - 2 * person + (person * 5 + week.Number * 3) % 9, deaths = (person + week.Number) % 6;
    // Multiplies before it divides, as Days / Whole alone would be 0 until the last day. On day 3,
    // 34 kills give 102 / 7 = 14.
    return {kills * week.Days / WeekOfFights::Whole, deaths * week.Days / WeekOfFights::Whole};
}

FightBook::Week FightsOf(const FightBook& book, const WeekOfFights& week) {
    // A week without an entry counts as one without fights; find leaves the book as it is.
    const auto found = book.Weeks.find(week.Number);
    return found == book.Weeks.end() ? FightBook::Week() : found->second;
}

// What somebody has done, of which each ranking counts a part.
struct Deeds {
    int Level = 0;
    FightBook::Week Ever;         // all his fights
    FightBook::Week Week, Before; // those of the ranking's week, and of the week before it
};
struct Ranked {
    uint32_t Unique = 0;
    int Job = 0, Side = 0, Mark = 0;
    std::string Name, Clan;

    bool IsIn = false; // whether he has a place in this ranking
    int Kills = 0, Deaths = 0, Score = 0;
    std::optional<int> Before; // last week's score, which decides how many places he has risen; none: nobody knows it
};
void Count(Ranked& one, const Deeds& deeds, WebRankType type) {
    // Levels have no kills, deaths or score of last week. Before stays empty, which GainedBy
    // answers with 0.
    if (type == LevelOfAll) {
        one.IsIn = true;
        one.Score = deeds.Level;
        return;
    }
    const FightBook::Week& fights = type == Fights ? deeds.Ever : deeds.Week;
    one.Kills = fights.Kills;
    one.Deaths = fights.Deaths;
    one.IsIn = fights.Kills + fights.Deaths > 0;
    one.Score = type == Fights ? fights.Points : fights.Score();
    // For all fights, last week's score is the total without this week's points: 120 with 30 of
    // them new gives 90. The weekly rankings take the score of the week before theirs.
    one.Before = type == Fights ? fights.Points - deeds.Week.Points : deeds.Before.Score();
}

Ranked Of(const InventedFighter& one, int person, WebRankType type, const WeekOfFights& week) {
    Ranked ranked{.Unique = one.Unique,
                  .Job = one.Job,
                  .Side = one.Side,
                  .Mark = NumberOfMark(MarkOfInvented(one.Clan)),
                  .Name = one.Name,
                  .Clan = one.Clan};
    const int deaths = person % 3 * FightBook::Won; // chosen so that the number of victories is whole
    // Solves Points = kills * Won + deaths * Lost. For person 4, deaths are Won, and kills are
    // Points / Won - Lost, which is whole if Points is a multiple of Won.
    const int kills = (one.Points - deaths * FightBook::Lost) / FightBook::Won;
    Count(ranked,
          {.Level = one.Level,
           .Ever = {kills, deaths, one.Points},
           .Week = FightsOf(person, week),
           .Before = FightsOf(person, week.Before())},
          type);
    return ranked;
}
Ranked Of(const Hero& hero, WebRankType type, const WeekOfFights& week) {
    Ranked ranked{.Unique = hero.Unique, .Job = hero.Job, .Side = FactionOf(hero), .Name = hero.Name};
    // Without a clan, the name stays empty and the mark 0.
    if (hero.OwnClan) {
        ranked.Clan = hero.OwnClan->Name;
        ranked.Mark = NumberOfMark(hero.OwnClan->Mark);
    }
    const FightBook& book = hero.Of<FightBook>();
    Count(ranked,
          {.Level = hero.Level,
           .Ever = {book.Kills, book.Deaths, book.Points},
           .Week = FightsOf(book, week),
           .Before = FightsOf(book, week.Before())},
          type);
    return ranked;
}

// Everybody in the ranking, the best first.
std::vector<Ranked> RankingOf(const List<std::shared_ptr<Hero>>& heroes, WebRankType type, const WeekOfFights& week) {
    std::vector<Ranked> all;
    int person = 0;
    for (const InventedFighter& one : InventedFighters()) {
        all.push_back(Of(one, person, type, week));
        // Counted before anybody is dropped, so a fighter keeps his number, and with it his
        // made-up fights, in each ranking.
        ++person;
    }
    for (const auto& hero : heroes) all.push_back(Of(*hero, type, week));
    std::erase_if(all, [](const Ranked& one) { return !one.IsIn; });
    // Equal scores keep their order: invented fighters before players, and players as they stand
    // in heroes.
    std::stable_sort(all.begin(), all.end(), [](const Ranked& a, const Ranked& b) { return a.Score > b.Score; });
    return all;
}

// By how many places somebody has risen since last week.
int GainedBy(const Ranked& one, int place, const std::vector<Ranked>& all) {
    if (!one.Before) return 0;
    if (*one.Before == 0) return WebRank::New;
    // An empty Before compares as less than any number, so somebody without one is not ahead.
    const auto isAhead = [&](const Ranked& other) { return other.Before > one.Before; };
    // If four had more last week, he was fifth; at place 2 now, he has gained 3. A fall gives a
    // negative number. Needs the whole ranking, not just the rows shown, since those now far down
    // may have been ahead.
    const int before = static_cast<int>(std::ranges::count_if(all, isAhead)) + 1;
    return before - place;
}

Json Text(int64_t number) {
    return std::to_string(number);
}
} // namespace

Json WebRankingOf(const List<std::shared_ptr<Hero>>& heroes, WebRankType type, Hero* own, uint32_t clock) {
    constexpr int Most = 100;
    const uint32_t today = Days::OfPlayers(clock);
    const WeekOfFights week = WeekFor(type, today);

    const std::vector<Ranked> all = RankingOf(heroes, type, week);
    std::vector<Json> rows;
    for (const Ranked& one : all) {
        const int place = static_cast<int>(rows.size()) + 1;
        if (place > Most) break;
        rows.push_back(Json::Object({{"rank", Text(place)},
                                     {"f_width", Text(GainedBy(one, place, all))},
                                     {"cunique", Text(one.Unique)},
                                     {"cjob", Text(one.Job)},
                                     {"camp", Text(one.Side)},
                                     {"cname", one.Name},
                                     {"gsymbol_idx", Text(one.Mark)},
                                     {"gname", one.Clan},
                                     {"score", Text(one.Score)},
                                     {"kill", Text(one.Kills)},
                                     {"death", Text(one.Deaths)}}));
    }
    // Worked out apart from the rows, so he sees his numbers even beyond place 100 or without a
    // place. With no player, they are zeros.
    const Ranked mine = own ? Of(*own, type, week) : Ranked();
    const Json myinfo =
        Json::Object({{"score", Text(mine.Score)}, {"kill", Text(mine.Kills)}, {"death", Text(mine.Deaths)}});
    // Goes by today and not by the ranking's week, so last week's ranking also names the coming
    // change of week.
    const uint32_t nextWeek = Days::FirstOfWeek(Days::WeekOf(today) + 1);
    return Json::Object({{"result", "0"},
                         {"myinfo", myinfo},
                         {"rankinit", Text(Days::StartForPlayers(nextWeek))},
                         {"list", Json::Array(rows)}});
}

std::map<uint32_t, int> PlacesOfFighters(const List<std::shared_ptr<Hero>>& heroes, uint32_t clock) {
    List<std::shared_ptr<Hero>> fighters; // few of all characters, and the server asks each second
    for (const auto& hero : heroes) {
        const FightBook& book = hero->Of<FightBook>();
        if (book.Kills + book.Deaths > 0) fighters.Add(hero);
    }
    std::map<uint32_t, int> places;
    for (const WebRankType type : {Fights, FightsLastWeek}) {
        int place = 0;
        for (const Ranked& one : RankingOf(fighters, type, WeekFor(type, Days::OfPlayers(clock)))) {
            ++place;
            // try_emplace enters only the first place found and otherwise returns the one already
            // there: place 7 of all fights and then 3 of last week leave 3. Invented fighters take
            // up places and get entries too.
            int& best = places.try_emplace(one.Unique, place).first->second;
            best = std::min(best, place);
        }
    }
    return places;
}

} // namespace Server
