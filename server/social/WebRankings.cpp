#include "server/social/WebRankings.h"

#include "protocol/ClanMarks.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/WebRankings.h"
#include "server/Days.h"
#include "server/Hero.h"
#include "server/clans/Clan.h"
#include "server/field/FightBook.h"
#include "server/field/Looks.h"
#include "server/social/Rankings.h"

namespace Server {

namespace {
using enum WebRankType;

struct Ranked {
    uint32_t Unique = 0;
    int Job = 0, Side = 0, Mark = 0;
    std::string Name, Clan;
    int Kills = 0, Deaths = 0, Score = 0;
    int Before = 0; // last week's score, which decides how many places somebody has risen; 0 for who had none
};

// The week that a ranking is about, and how many of its days have begun.
struct WeekOfFights {
    static constexpr int Whole = 7;
    int Number = 0, Days = Whole;
    WeekOfFights Before() const { return {Number - 1}; }
};
WeekOfFights WeekFor(WebRankType type, uint32_t today) {
    const uint32_t week = Days::WeekOf(today);
    const WeekOfFights now{static_cast<int>(week), static_cast<int>(today - Days::FirstOfWeek(week)) + 1};
    return type == FightsLastWeek ? now.Before() : now;
}

// The fights of an invented player in a week. They grow in number day by day, and differ from week to week.
FightBook::Week FightsOf(int person, const WeekOfFights& week) {
    const int kills = 40 - 2 * person + (person * 5 + week.Number * 3) % 9, deaths = (person + week.Number) % 6;
    return {kills * week.Days / WeekOfFights::Whole, deaths * week.Days / WeekOfFights::Whole};
}

FightBook::Week FightsOf(const FightBook& book, const WeekOfFights& week) {
    const auto found = book.Weeks.find(week.Number);
    return found == book.Weeks.end() ? FightBook::Week() : found->second;
}

// Ranks somebody by his fights in a week; `before` are those of the week before it.
void RankByWeek(Ranked& one, const FightBook::Week& fights, const FightBook::Week& before) {
    one.Kills = fights.Kills;
    one.Deaths = fights.Deaths;
    one.Score = fights.Score();
    one.Before = before.Score();
}
Ranked Of(const InventedFighter& one, int person, WebRankType type, const WeekOfFights& week) {
    const int mark = NumberOfMark(MarkOfInvented(one.Clan));
    Ranked ranked{
        .Unique = one.Unique, .Job = one.Job, .Side = one.Side, .Mark = mark, .Name = one.Name, .Clan = one.Clan};
    if (type == Fights) {
        ranked.Deaths = person % 3 * FightBook::Won; // chosen so that the number of victories is whole
        ranked.Kills = (one.Points - ranked.Deaths * FightBook::Lost) / FightBook::Won;
        ranked.Score = one.Points;
        ranked.Before = one.Points;
    } else if (type == LevelOfAll) {
        ranked.Score = one.Level;
        ranked.Before = one.Level;
    } else {
        RankByWeek(ranked, FightsOf(person, week), FightsOf(person, week.Before()));
    }
    return ranked;
}
Ranked Of(Hero& hero, WebRankType type, const WeekOfFights& week) {
    const FightBook& book = hero.Of<FightBook>();
    Ranked ranked{.Unique = hero.Unique, .Job = hero.Job, .Side = hero.Of<Looks>().Faction, .Name = hero.Name};
    if (hero.OwnClan) {
        ranked.Clan = hero.OwnClan->Name;
        ranked.Mark = NumberOfMark(hero.OwnClan->Mark);
    }
    if (type == Fights) {
        ranked.Kills = book.Kills;
        ranked.Deaths = book.Deaths;
        ranked.Score = book.Points;
        ranked.Before = book.Points - FightsOf(book, week).Points;
    } else if (type == LevelOfAll) {
        ranked.Score = hero.Level;
    } else {
        RankByWeek(ranked, FightsOf(book, week), FightsOf(book, week.Before()));
    }
    return ranked;
}

// By how many places somebody has risen since last week.
int GainedBy(const Ranked& one, int place, const std::vector<Ranked>& all) {
    if (one.Before == 0) return WebRank::New;
    const auto isAhead = [&](const Ranked& other) { return other.Before > one.Before; };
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

    std::vector<Ranked> all;
    int person = 0;
    for (const InventedFighter& one : InventedFighters()) {
        all.push_back(Of(one, person, type, week));
        ++person;
    }
    for (const auto& hero : heroes) {
        const Ranked ranked = Of(*hero, type, week);
        if (type == LevelOfAll || ranked.Kills + ranked.Deaths > 0) all.push_back(ranked);
    }
    std::stable_sort(all.begin(), all.end(), [](const Ranked& a, const Ranked& b) { return a.Score > b.Score; });

    std::vector<Json> rows;
    for (const Ranked& one : all) {
        const int place = static_cast<int>(rows.size()) + 1;
        if (place > Most) break;
        const int gained = type == LevelOfAll ? 0 : GainedBy(one, place, all);
        rows.push_back(Json::Object({{"rank", Text(place)},
                                     {"f_width", Text(gained)},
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
    const Ranked mine = own ? Of(*own, type, week) : Ranked();
    const Json myinfo =
        Json::Object({{"score", Text(mine.Score)}, {"kill", Text(mine.Kills)}, {"death", Text(mine.Deaths)}});
    const uint32_t nextWeek = Days::FirstOfWeek(Days::WeekOf(today) + 1);
    return Json::Object({{"result", "0"},
                         {"myinfo", myinfo},
                         {"rankinit", Text(Days::StartForPlayers(nextWeek))},
                         {"list", Json::Array(rows)}});
}

int PlaceLastWeek(const FightBook& book, uint32_t clock) {
    const WeekOfFights week = WeekFor(FightsLastWeek, Days::OfPlayers(clock));
    const FightBook::Week own = FightsOf(book, week);
    if (own.Kills + own.Deaths == 0) return 0;
    const int people = InventedFighters().Count();
    int ahead = 0;
    for (int person = 0; person < people; ++person)
        if (FightsOf(person, week).Score() > own.Score()) ++ahead;
    return ahead + 1;
}

} // namespace Server
