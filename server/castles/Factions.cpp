// The two factions. In each the player who does the most in a week leads it. What a player fells in a disputed zone
// counts; some of the others in the rankings are invented.
#include "server/castles/Factions.h"
#include "protocol/Castles.h"
#include "protocol/Limits.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/World.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/ForTrying.h"
#include "server/Invented.h"
#include "server/clans/Clan.h"
#include "server/growth/Callings.h"
#include "server/social/Chat.h"
#include "server/social/InventedPlayers.h"
#include "server/social/Parties.h"

namespace Server {

namespace {
constexpr int Jeongpa = static_cast<int>(PCPartisan_2914K::Jeongpa), Sapa = static_cast<int>(PCPartisan_2914K::Sapa);
struct Faction {
    int Side = 0; // Jeongpa or Sapa; 0 none
    int Contribution = 0;
    uint32_t Week = 0; // the week in which Contribution was earned
    void BeginWeek() { Contribution = 0; }
};

struct FactionNotices { // what the lord of each faction tells its players
    std::map<int, std::string> BySide;
};
std::string& NoticeFor(GameServer& server, int side) {
    return server.Of<FactionNotices>().BySide.try_emplace(side, "이번 주에는 북쪽 관문을 지킵시다.").first->second;
}

int& ContributionOf(Hero& hero, uint32_t clock) { // the contribution of this week
    return hero.OfThisWeek<Faction>(clock).Contribution;
}
constexpr int Lord = static_cast<int>(PCCampGrade_2914K::Lord); // the highest grade

// Somebody in a ranking, a player or an invented person.
struct Member {
    uint32_t Unique = 0; // of a player's character; 0: nobody plays him
    int Side = 0, Contribution = 0, Grade = 0;
    std::string Name, Clan;
    int Job = 0, Body = 0;
    int Title = 0; // of a player; the places of the others say theirs
};
Member MemberOf(Hero& hero, uint32_t clock) {
    return {.Unique = hero.Unique,
            .Side = FactionOf(hero),
            .Contribution = ContributionOf(hero, clock),
            .Name = hero.Name,
            .Clan = hero.OwnClan ? hero.OwnClan->Name : "",
            .Job = hero.Job,
            .Body = BodyOf(hero),
            .Title = TitleOf(hero)};
}
Member InventedMember(int person) { // number 0 does the most
    constexpr int OfBest = 15'300, LessForEach = 1'000, Least = 300;
    const int job = Invented::JobOf(person);
    return {.Side = SideOfClan(Invented::ClanOf(person).Name),
            .Contribution = std::max(OfBest - LessForEach * person, Least),
            .Name = Invented::People[person],
            .Clan = Invented::ClanOf(person).Name,
            .Job = job,
            .Body = BodyOfJob(job, Invented::GenderOf(person))};
}
// The members of one side, or of both (0), from the best one on.
List<Member> RankingOf(const GameServer& server, int side) {
    List<Member> all;
    for (const auto& hero : server.Ranked())
        if (FactionOf(*hero) != 0) all.Add(MemberOf(*hero, server.Clock()));
    for (int i = 0; i < static_cast<int>(std::size(Invented::People)); ++i) all.Add(InventedMember(i));
    std::ranges::stable_sort(all, std::greater(), &Member::Contribution);
    std::map<int, int> grades{{Jeongpa, Lord}, {Sapa, Lord}}; // by side: the grade of its next one
    for (Member& member : all) {
        int& next = grades.at(member.Side);
        member.Grade = next;
        next = std::max(next - 1, 1);
    }
    all.RemoveAll([side](const Member& member) { return side != 0 && member.Side != side; });
    return all;
}
int GradeInFaction(const GameServer& server, const Hero& hero) { // 0 without a faction
    if (FactionOf(hero) == 0) return 0;
    const List<Member> all = RankingOf(server, 0);
    const auto own = std::ranges::find(all, hero.Unique, &Member::Unique);
    return own == all.end() ? 0 : own->Grade;
}
bool IsLord(const GameServer& server, const Hero& hero) {
    return GradeInFaction(server, hero) == Lord;
}

void ChangeFaction(GameServer& server, Session& session, const CP_DISPOSITION_CHANGE& request) {
    // the client asks whether he may change at all
    constexpr int OnlyAsks = static_cast<int>(CP_DISPOSITION_CHANGE_enum_Type::CheckCoolTime);
    const int wanted = request._i32Disposition, side = FactionOf(*session.Playing->Self);
    SP_DISPOSITION_CHANGE answer;
    answer._i32Disposition = wanted;
    const bool isKnown = IsFaction(wanted) || wanted == OnlyAsks;
    if (!isKnown || !MayJoinFaction(server, session))
        answer._i32Result = ENUM_ALL_ERROR_FAILED;
    else if (wanted == side)
        answer._i32Result = ENUM_ALL_ERROR_DISPOSITION_CHANGE_SAME;
    else if (wanted != OnlyAsks)
        return JoinFaction(server, session, wanted);
    session.Send(answer);
}
// Lists the clans of both factions, the best first.
void FillClans(SP_CAMP_LAST_INFO& answer) {
    constexpr int OfBest = 52'000, LessForEach = 9'000;
    std::map<int, int> counts; // by side: how many its list has so far
    int contribution = OfBest;
    for (const Invented::Clan& known : Invented::Clans) {
        const int side = SideOfClan(known.Name);
        auto& clans = side == Jeongpa ? answer._stJeongpaRankerBangpas : answer._stSapaRankerBangpas;
        stCampRankerBangpaInfo& clan = clans[counts[side]++];
        clan.strName = known.Name;
        clan.strMasterName = known.Master;
        clan.iContribution = contribution;
        contribution -= LessForEach;
    }
}
void TellFaction(GameServer& server, Session& session, const CP_CAMP_LAST_INFO&) {
    Hero& hero = *session.Playing->Self;
    const int side = FactionOf(hero);
    SP_CAMP_LAST_INFO answer;
    answer._stCampInfo.iDisPosition = side;
    constexpr int TitleOfBest = 5; // the next ones have lower titles
    int place = 0;
    for (const Member& member : RankingOf(server, side)) {
        if (place == 0) answer._stCampInfo.strLordName = member.Name;
        if (answer._stRankers.Has(place)) {
            stCampRankerInfo& who = answer._stRankers[place];
            who.iPcIndex = member.Body;
            who.iGrade = member.Grade;
            who.iTitleIndex = member.Unique != 0 ? member.Title : std::max(TitleOfBest - place, 1);
            who.strName = member.Name;
            who.iContribution = member.Contribution;
        }
        ++place;
        if (member.Unique != hero.Unique) continue;
        answer._stCampInfo.iMyGrade = member.Grade;
        answer._stCampInfo.iMyRank = place;
        answer._stCampInfo.iMyContribution = member.Contribution;
    }
    FillClans(answer);
    answer._ui32InitTimestamp = Days::StartForPlayers(Days::FirstOfWeek(Days::WeekAt(server.Clock()) + 1));
    session.Send(answer);
    SP_CAMP_NOTICE_INFO notice;
    notice.strNotice = NoticeFor(server, side);
    session.Send(notice);
}
void TellRanking(GameServer& server, Session& session, const CP_CAMP_IFNO& request) {
    SP_CAMP_INFO answer;
    answer.iType = request.iPageType;
    const int side = std::clamp(int{request.iPageType}, 0, Sapa); // a CampRankType: 0 for both
    int place = 0;
    for (const Member& member : RankingOf(server, side)) {
        stCampRankInfoRealTime who;
        who.iRank = ++place;
        constexpr int Moves[] = {-1, 0, 1}; // how far they have moved in the ranking: some rise, others fall
        who.iChangeValue = Moves[place % 3];
        who.strName = member.Name;
        who.iDisPosition = member.Side;
        who.iCampGrade = member.Grade;
        who.iContribution = member.Contribution;
        who.iJob = member.Job;
        who.strBangpaName = member.Clan;
        if (member.Unique == session.Playing->Self->Unique) answer._stMyRanking = who;
        if (answer._stRanking.Has(place - 1)) answer._stRanking[place - 1] = who;
    }
    session.Send(answer);
}
void TakeNotice(GameServer& server, Session& session, const CP_CAMP& request) {
    Hero& hero = *session.Playing->Self;
    SP_CAMP answer;
    answer.iType = request.iType;
    answer.iResult = IsLord(server, hero) ? answer.Taken : answer.Refused;
    session.Send(answer);
    if (answer.iResult == answer.Refused) return;
    const int side = FactionOf(hero);
    NoticeFor(server, side) = Typed(request.strNotice.Text());
    SP_CAMP_INFO_CHANGE news; // clients ask for the notice while their window is open
    news.iType = news.AskAgain;
    for (Session* other : server.Players())
        if (FactionOf(*other->Playing->Self) == side) other->Send(news);
}

const Answers<TellFaction, TellRanking, TakeNotice, ChangeFaction> factions(Stage::Playing);
const OwnPart ownFaction([](Hero& hero, const World&, SP_MyCharacterInfo_New& to) {
    to._PC_Info.dwDetail |= PersonDetail::Faction.Of(FactionOf(hero));
});
} // namespace

int FactionOf(const Hero& hero) {
    return hero.Of<Faction>().Side;
}
bool IsFaction(int side) {
    return side == Jeongpa || side == Sapa;
}
// As in the client, which tells why not (CampRulesCheck::WhyNotJoin): a lord stays with those whom he leads, and nobody
// changes sides beside those whose foe he could become, in his clan, his party or a disputed zone.
bool MayJoinFaction(GameServer& server, const Session& session) {
    Hero& hero = *session.Playing->Self;
    return PartyOf(session).Empty() && !server.world.Maps.at(hero.Map).IsDisputed(hero.At) &&
           !(hero.OwnClan && FactionOf(hero) != 0) && !IsLord(server, hero);
}
void JoinFaction(GameServer& server, Session& session, int side) {
    Hero& hero = *session.Playing->Self;
    Faction& own = hero.Of<Faction>();
    own.Side = side;
    own.Contribution = 0; // it was earned for the other faction
    SP_DISPOSITION_CHANGE news;
    news._i32Disposition = side;
    session.Send(news);
    SP_DISPOSITION_APPEAR seen; // by those around him
    seen._ui32Fieldunique = session.Playing->Id;
    seen._i32Disposition = side;
    server.FieldOf(session).TellAbout(seen._ui32Fieldunique, seen);
}
void ServeFaction(const Player& player, Served what) {
    constexpr int ForMonster = 100, ForPlayer = 2'000, Plenty = 200;
    const int grade = GradeInFaction(player.Link.server, *player.Self);
    if (grade == 0) return;
    const int percent = 100 + Limits::FactionGradeBonus * grade;
    const int worth = (what == Served::Player ? ForPlayer : ForMonster) * percent / 100;
    ContributionOf(*player.Self, player.Clock()) += ForTrying::IsWorldReady ? worth * Plenty : worth;
}

} // namespace Server
