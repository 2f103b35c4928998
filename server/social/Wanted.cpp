// Villains, both players and invented ones, and the ways to go to them. Three lists of the client show them: in the
// book of fights a ranking (ListVillains) and the price on each head (ListHunted), and on the map of the world those
// who are there (ListHuntedThere).
#include "protocol/Combat.h"
#include "protocol/PackedDetails.h"
#include "server/Feature.h"
#include "server/Pages.h"
#include "server/clans/Clan.h"
#include "server/field/FightBook.h"
#include "server/field/Villains.h"
#include "server/social/Friends.h"
#include "server/social/InventedPlayers.h"

namespace Server {

// Needs a session whose character is already in play, as Playing is followed without a test;
// FollowHunted checks the stage first.
static bool IsHunted(const Session& player) {
    return player.Playing->Self->Of<Villainy>().IsVillain();
}
// The players whom all lists show to somebody as villains.
static List<Hero*> VillainsFor(const GameServer& server, const Session& session) {
    List<Hero*> villains;
    // The one who asks isn't singled out here. ListVillains depends on that, since it finds his
    // rank by meeting his own number in the list.
    for (const Session* other : server.Players())
        if (other->Channel == session.Channel && IsHunted(*other) && IsThereForOthers(server, *other->Playing->Self))
            villains.Add(other->Playing->Self.get());
    return villains;
}

// For all lists, invented villain number 0 is the worst.
static Villainy VillainyOfInvented(int person) {
    // Whole-number division puts four persons on each step: 0 to 3 stand at Worst, 4 to 7 one
    // below it. Rank and price both come from this, so a change moves both lists.
    return {.Step = Villainy::Worst - person / 4};
}

static stVillainInfo_Client RankedInvented(int person, uint32_t now) {
    const Contender one = HuntedPerson(person);
    stVillainInfo_Client villain;
    villain._dwCharunique = one.Unique;
    villain._ui32MunpaUnique = one.ClanNumber;
    villain._i32JobCode = one.Job;
    villain._wUserNickName = one.Name;
    villain._wMunpaName = one.Clan;
    villain._dwLastLoginTimeStamp = LeftAt(person, now);
    villain._bIsPlay = IsOnline(person);
    return villain;
}
// Takes only players from VillainsFor, who are in the game at this moment; hence now as the time
// of login.
static stVillainInfo_Client RankedPlayer(const Hero& hero, uint32_t now) {
    stVillainInfo_Client villain;
    villain._dwCharunique = hero.Unique;
    villain._i32JobCode = hero.Job;
    villain._wUserNickName = hero.Name;
    villain._dwLastLoginTimeStamp = now;
    villain._bIsPlay = true;
    if (hero.OwnClan) villain._ui32MunpaUnique = hero.OwnClan->Unique;
    if (hero.OwnClan) villain._wMunpaName = hero.OwnClan->Name;
    return villain;
}
// Ranks villains by what they have done, the worst first.
static void ListVillains(GameServer& server, Session& session, const CP_VILLAIN_RANK_LIST&) {
    List<std::pair<int, stVillainInfo_Client>> all; // each behind the step of his villainy
    for (Hero* hero : VillainsFor(server, session))
        all.Add({hero->Of<Villainy>().Step, RankedPlayer(*hero, server.Clock())});
    for (int person = 0; person < HuntedPeople; ++person)
        all.Add({VillainyOfInvented(person).Step, RankedInvented(person, server.Clock())});
    // Compares the steps alone, which the rows themselves don't carry; hence the pairs. Among
    // equal steps, such as those of invented 0 to 3, this sets no order.
    all.Sort([](const auto& a, const auto& b) { return a.first > b.first; });
    SP_VILLAIN_RANK_LIST answer;
    for (int i = 0; i < all.Count(); ++i) {
        const stVillainInfo_Client& villain = all[i].second;
        // The loop runs on past the last row that fits, so that somebody far down still learns his
        // rank. Ranks count from 1: index 0 is rank 1.
        if (answer._aVillainRankList.Has(i)) answer._aVillainRankList[i] = villain;
        if (villain._dwCharunique == session.Playing->Self->Unique) answer._i32MyRank = i + 1;
    }
    session.Send(answer);
}

// Sets _ui32Detail afresh, so SetClan, which adds bits to it, has to come after.
static stServerHaksalPlayerInfo HuntedRecord(uint32_t unique, const std::string& name, int job, bool isOnline) {
    stServerHaksalPlayerInfo hunted;
    hunted._ui32CharUnique = unique;
    hunted._ui32Detail = HuntedDetail::Job.Of(job) | HuntedDetail::IsOnline.Of(isOnline);
    hunted._wcName = name;
    return hunted;
}
static void SetClan(stServerHaksalPlayerInfo& hunted, const std::string& name, int symbol) {
    hunted._wcGuildName = name;
    // OR keeps the bits of job and online state. Those of the mark must still be zero, so this may
    // run only once for a record.
    hunted._ui32Detail |= HuntedDetail::Mark.Of(symbol); // only as many bits of the mark as there is room for
}
static stServerHaksalPlayerInfo HuntedPlayer(Hero& hero, uint32_t now) {
    stServerHaksalPlayerInfo hunted = HuntedRecord(hero.Unique, hero.Name, hero.Job, true);
    const FightBook& fights = hero.Of<FightBook>();
    hunted._ui32KillDeath = HuntedDetail::Kills.Of(fights.Kills) | HuntedDetail::Deaths.Of(fights.Deaths);
    hunted._ui32LastLoginTime = now;
    hunted._ui32ExpectReward = static_cast<uint32_t>(BountyOf(hero));
    if (hero.OwnClan) SetClan(hunted, hero.OwnClan->Name, hero.OwnClan->Mark._i32SymbolIndex);
    return hunted;
}
static stServerHaksalPlayerInfo HuntedInvented(int person, uint32_t now) {
    const Contender one = HuntedPerson(person);
    stServerHaksalPlayerInfo hunted = HuntedRecord(one.Unique, one.Name, one.Job, IsOnline(person));
    // Person 0 has 60 kills and 2 deaths, person 3 has 48 and 5. Kills reach 0 at person 15; a
    // higher number would make them negative.
    const int kills = 60 - person * 4, deaths = person + 2;
    hunted._ui32KillDeath = HuntedDetail::Kills.Of(kills) | HuntedDetail::Deaths.Of(deaths);
    hunted._ui32LastLoginTime = LeftAt(person, now);
    hunted._ui32ExpectReward = static_cast<uint32_t>(VillainyOfInvented(person).Price());
    SetClan(hunted, one.Clan, MarkOfInvented(one.Clan)._i32SymbolIndex);
    return hunted;
}
// Lists villains by the price on their heads, the highest first.
static void ListHunted(GameServer& server, Session& session, const CP_WORLD_HAKSALLIST& request) {
    List<stServerHaksalPlayerInfo> all;
    for (Hero* hero : VillainsFor(server, session)) all.Add(HuntedPlayer(*hero, server.Clock()));
    for (int person = 0; person < HuntedPeople; ++person) all.Add(HuntedInvented(person, server.Clock()));
    all.Sort([](const auto& a, const auto& b) { return a._ui32ExpectReward > b._ui32ExpectReward; });
    SP_WORLD_HAKSALLIST answer;
    // The answer repeats the page as it was asked for, while PutPage gets at least 1: a request
    // for page 0 is answered as page 0 with the rows of page 1.
    answer._32Page = request._i32Page;
    PutPage(answer._stHaksalPlayerInfo, std::max(request._i32Page, 1), all);
    session.Send(answer);
}

// Lists the villains on a map to whom players can go.
static void ListHuntedThere(GameServer& server, Session& session, const CP_MAP_HAKSALLIST& request) {
    List<stHaksalPlayerInfo> hunted;
    const auto add = [&](uint32_t unique, const std::string& name, Spot at) {
        stHaksalPlayerInfo killer;
        killer._ui32Unique = unique;
        killer._ui32Position = at.Packed();
        killer._wcName = name;
        hunted.Add(killer);
    };
    for (const Hero* hero : VillainsFor(server, session))
        if (hero->Map == request._i32MapIndex) add(hero->Unique, hero->Name, hero->At);
    // Invented villains stand in the open field only; for another map the loop ends before its
    // first turn.
    for (int i = 0; i < SeenApart && request._i32MapIndex == OpenField; ++i)
        if (IsOnline(i)) add(HuntedPerson(i).Unique, HuntedPerson(i).Name, LastSeen(i));
    // The empty message made here only tells how many rows fit. Unlike ListHunted, this sends all
    // pages, each in its own message.
    for (int page = 1; page <= CountPages(SP_MAP_HAKSALLIST()._stHaksalPlayerInfo, hunted); ++page) {
        SP_MAP_HAKSALLIST answer;
        answer._32Page = page;
        PutPage(answer._stHaksalPlayerInfo, page, hunted);
        session.Send(answer);
    }
}

static void FollowVillain(GameServer& server, Session& session, const CP_VILLAIN_WARP& request) {
    SP_VILLAIN_WARP answer;
    // Payment comes first, and its result is both the answer and the condition for the journey:
    // without SUCCESS nobody is moved.
    const int result = PayWayTo(server, session, request._dwCharunique, CP_VILLAIN_WARP::Price);
    session.Send(answer, result);
    if (result == SUCCESS) GoTo(server, session, request._dwCharunique);
}
static void FollowHunted(GameServer& server, Session& session, const CP_MAP_KWANGSAL_WARP& request) {
    const Session* other = server.SessionOf(request._i32TargetUnique);
    // A target without a session in play doesn't count as harmless, so PayWayTo decides about him.
    const bool isHarmless = other && other->At == Stage::Playing && !IsHunted(*other); // he is no villain any more
    SP_MAP_KWANGSAL_WARP answer;
    // For a harmless target PayWayTo isn't called at all. The price here is 0, whereas
    // FollowVillain passes CP_VILLAIN_WARP::Price.
    answer._32Result = isHarmless ? ENUM_ALL_ERROR_KWANGSAL_WARP_TARGET_PK_GRADE
                                  : PayWayTo(server, session, request._i32TargetUnique, 0);
    session.Send(answer);
    if (answer._32Result == SUCCESS) GoTo(server, session, request._i32TargetUnique);
}
// The only place that refers to the five handlers. The stage matters to them: ListVillains, for
// one, reads session.Playing without a test.
static const Answers<ListVillains, ListHunted, ListHuntedThere, FollowVillain, FollowHunted> wanted(Stage::Playing);

} // namespace Server
