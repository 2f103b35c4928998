// Villains, both players and invented ones, and the ways to go to them. Three lists of the client show them: in the
// book of fights a ranking (ListVillains) and the price on each head (ListHunted), and on the map of the world those
// who are there (ListHuntedThere).
#include "protocol/Castles.h"
#include "protocol/Combat.h"
#include "protocol/PackedDetails.h"
#include "server/Feature.h"
#include "server/clans/Clan.h"
#include "server/field/FightBook.h"
#include "server/field/Villains.h"
#include "server/social/InventedPlayers.h"

namespace Server {

static bool IsHunted(const Session& player) {
    return player.Playing->Self->Of<Villainy>().Step > 0;
}

static stVillainInfo_Client RankedInvented(int person, uint32_t now) { // person: among the invented villains, from 0
    const Contender one = OtherPerson(ClanLeaders + person);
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
// The invented villains of this list are others than those of the next two, to whom players can go for free.
static void ListVillains(GameServer& server, Session& session, const CP_VILLAIN_RANK_LIST&) {
    SP_VILLAIN_RANK_LIST answer;
    int place = 0;
    for (; place < InventedVillains; ++place) answer._aVillainRankList[place] = RankedInvented(place, server.Clock());
    for (const Session* other : server.Players()) {
        if (other->Channel != session.Channel || !IsHunted(*other) || !answer._aVillainRankList.Has(place)) continue;
        answer._aVillainRankList[place++] = RankedPlayer(*other->Playing->Self, server.Clock());
        if (other == &session) answer._i32MyRank = place;
    }
    session.Send(answer);
}

static stServerHaksalPlayerInfo HuntedRecord(uint32_t unique, const std::string& name, int job, bool isOnline) {
    stServerHaksalPlayerInfo hunted;
    hunted._ui32CharUnique = unique;
    hunted._ui32Detail = HuntedDetail::Job.Of(job) | HuntedDetail::IsOnline.Of(isOnline);
    hunted._wcName = name;
    return hunted;
}
static void SetClan(stServerHaksalPlayerInfo& hunted, const std::string& name, int symbol) {
    hunted._wcGuildName = name;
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
// Person 0 is the worst villain.
static stServerHaksalPlayerInfo HuntedInvented(int person, uint32_t now) {
    const Contender one = RankedPerson(person);
    stServerHaksalPlayerInfo hunted = HuntedRecord(one.Unique, one.Name, one.Job, IsOnline(person));
    const int kills = 60 - person * 4, deaths = person + 2;
    const Villainy villainy{.Step = Villainy::Worst - person / 4};
    hunted._ui32KillDeath = HuntedDetail::Kills.Of(kills) | HuntedDetail::Deaths.Of(deaths);
    hunted._ui32LastLoginTime = LeftAt(person, now);
    hunted._ui32ExpectReward = static_cast<uint32_t>(villainy.Price());
    SetClan(hunted, one.Clan, MarkOfInvented(one.Clan)._i32SymbolIndex);
    return hunted;
}
// Lists villains by the price on their heads, the highest first.
static void ListHunted(GameServer& server, Session& session, const CP_WORLD_HAKSALLIST& request) {
    List<stServerHaksalPlayerInfo> all;
    for (const Session* other : server.Players())
        if (other->Channel == session.Channel && IsHunted(*other))
            all.Add(HuntedPlayer(*other->Playing->Self, server.Clock()));
    for (int person = 0; person < RankedPeople; ++person) all.Add(HuntedInvented(person, server.Clock()));
    all.Sort([](const auto& a, const auto& b) { return a._ui32ExpectReward > b._ui32ExpectReward; });
    SP_WORLD_HAKSALLIST answer;
    answer._32Page = request._i32Page;
    const int inPage = answer._stHaksalPlayerInfo.Count();
    const int64_t first = int64_t{std::max(request._i32Page, 1) - 1} * inPage;
    for (int i = 0; i < inPage && all.Has(first + i); ++i) answer._stHaksalPlayerInfo[i] = all[first + i];
    session.Send(answer);
}

// Lists the villains on a map to whom players can go.
static void ListHuntedThere(GameServer& server, Session& session, const CP_MAP_HAKSALLIST& request) {
    constexpr int Invented = 7;
    List<stHaksalPlayerInfo> hunted;
    const auto add = [&](uint32_t unique, const std::string& name, Spot at) {
        stHaksalPlayerInfo killer;
        killer._ui32Unique = unique;
        killer._ui32Position = at.Packed();
        killer._wcName = name;
        hunted.Add(killer);
    };
    for (const Session* other : server.Players()) {
        Hero& hero = *other->Playing->Self;
        if (hero.Map == request._i32MapIndex && other->Channel == session.Channel && IsHunted(*other))
            add(hero.Unique, hero.Name, hero.At);
    }
    for (int i = 0; i < Invented && request._i32MapIndex == OpenField; ++i)
        if (IsOnline(i)) add(RankedPerson(i).Unique, RankedPerson(i).Name, LastSeen(i));
    SP_MAP_HAKSALLIST answer;
    const int inPage = answer._stHaksalPlayerInfo.Count();
    for (int first = 0; first == 0 || first < hunted.Count(); first += inPage) {
        answer = {};
        answer._32Page = first / inPage + 1;
        for (int i = 0; i < inPage && hunted.Has(first + i); ++i) answer._stHaksalPlayerInfo[i] = hunted[first + i];
        session.Send(answer);
    }
}

static void FollowVillain(GameServer& server, Session& session, const CP_VILLAIN_WARP& request) {
    SP_VILLAIN_WARP answer;
    const int result = PayWayTo(server, session, request._dwCharunique, CP_VILLAIN_WARP::Price);
    session.Send(answer, result);
    if (result == SUCCESS) GoTo(server, session, request._dwCharunique);
}
static void FollowHunted(GameServer& server, Session& session, const CP_MAP_KWANGSAL_WARP& request) {
    const Session* other = server.SessionOf(request._i32TargetUnique);
    const bool isHarmless = other && other->At == Stage::Playing && !IsHunted(*other); // he is no villain any more
    SP_MAP_KWANGSAL_WARP answer;
    answer._32Result = isHarmless ? ENUM_ALL_ERROR_KWANGSAL_WARP_TARGET_PK_GRADE
                                  : PayWayTo(server, session, request._i32TargetUnique, 0);
    session.Send(answer);
    if (answer._32Result == SUCCESS) GoTo(server, session, request._i32TargetUnique);
}
static const Answers<ListVillains, ListHunted, ListHuntedThere, FollowVillain, FollowHunted> wanted(Stage::Playing);

} // namespace Server
