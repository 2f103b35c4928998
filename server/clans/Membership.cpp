#include "server/clans/Membership.h"

#include "protocol/Castles.h"
#include "protocol/Clans.h"
#include "protocol/Limits.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/PeopleActions.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/castles/Castles.h"
#include "server/clans/Members.h"
#include "server/growth/Callings.h"
#include "server/quests/Missions.h"
#include "server/social/Chat.h"
#include "server/social/Friends.h"

namespace Server {

// --- Coming

// When a player has left a clan by his own wish. He must wait before he joins the next one.
struct Departure {
    uint32_t At = 0;
};
bool HasJustLeft(Hero& hero, uint32_t now) {
    const uint32_t at = hero.Of<Departure>().At;
    return at != 0 && now < at + Limits::HoursBetweenClans * Days::Hour;
}
// The column that says how many members of a clan can have that rank; null: there is no limit.
static const char* LimitOf(MunpaMemberClass rank) {
    switch (rank) {
    case MunpaMemberClass::Member: return "members"; // of all ranks together
    case MunpaMemberClass::ViceMaster: return "vice masters";
    case MunpaMemberClass::Elder: return "elders";
    case MunpaMemberClass::Master: break;
    }
    return nullptr;
}
// Whether the clan's level leaves room for another member, or for another one of that rank.
static bool HasRoom(const World& world, const Clan& clan, MunpaMemberClass rank = MunpaMemberClass::Member) {
    const Table::Row* level = world.ClientTable("MunpaLevelInfo").Find({{"level", clan.Level}});
    const char* limit = LimitOf(rank);
    if (!level || !limit) return true;
    const auto ofRank = std::ranges::count(clan.Members, static_cast<int>(rank), &Clan::Member::Rank);
    return (rank == MunpaMemberClass::Member ? clan.Members.Count() : ofRank) < level->Int(limit);
}
static void Enrol(GameServer& server, const std::shared_ptr<Clan>& clan, Hero& hero) {
    BeginDay(server, *clan);
    const bool isFirst = std::ranges::none_of(
        clan->Members, [&](const Clan::Member& one) { return server.accounts.Numbered(one.Unique) != nullptr; });
    clan->Take(hero, MemberRank);
    if (isFirst) RenewMissions(server, *clan); // until now the missions fitted nobody, since the clan had no players
    // he may have been a member before, but has no part in the missions from now on
    for (Clan::Mission& mission : clan->Missions) mission.By.erase(hero.Unique);
    clan->Note(server, ClanEvent::Joined, hero.Name);
    hero.OwnClan = clan;
}
static void TakeIn(GameServer& server, const std::shared_ptr<Clan>& clan, Hero& hero) {
    Enrol(server, clan, hero);
    Session* joining = server.SessionOf(hero.Unique);
    if (!joining) return;
    SP_Munpa news;
    news.iType = ClanAction::Joined;
    news._Munpa_Info = clan->RecordFor(hero.Unique);
    joining->Send(news);
    GreetClanMember(server, *joining);
}
// Clans with an invented master take in every applicant after a minute.
static const EachSecond invented([](GameServer& server, Session& session) {
    using Days::Minute;
    Hero& hero = *session.Playing->Self;
    if (hero.OwnClan) { // he has joined a clan, so his applications elsewhere end
        for (const auto& clan : server.accounts.Clans) clan->Forget(hero.Unique);
        return;
    }
    for (const auto& clan : server.accounts.Clans)
        for (const Clan::Applicant& one : clan->Applicants)
            if (one.Unique == hero.Unique && one.At + Minute <= server.Clock() && !PlayedMaster(server, *clan) &&
                HasRoom(server.world, *clan))
                return TakeIn(server, clan, hero);
});

int ApplyToClan(GameServer& server, Session& session, const CP_Munpa& request, SP_Munpa& answer) {
    Hero& hero = *session.Playing->Self;
    const auto clan = server.ClanOf(request.uUnique);
    if (!clan) return ENUM_ALL_ERROR_MNPAERR_NULL_MUNPA;
    if (request.iType == ClanAction::Withdraw) return clan->Forget(hero.Unique) ? SUCCESS : ENUM_ALL_ERROR_FAILED;
    const int joining = clan->Joining;
    if (request.iType != ClanAction::Apply || joining >= ClanJoining::Nobody) return ENUM_ALL_ERROR_FAILED;
    if (HasJustLeft(hero, server.Clock())) return ENUM_ALL_ERROR_MUNPA_JOIN_COOLTIME_ERROR;
    if (joining == ClanJoining::ByApplication) {
        if (clan->HasApplied(hero.Unique)) return SUCCESS;
        clan->Applicants.Add({.Unique = hero.Unique, .Word = Typed(request.strMsg.Text()), .At = server.Clock()});
        return SUCCESS;
    }
    if (!HasRoom(server.world, *clan)) return ENUM_ALL_ERROR_MUNPA_MEMBER_FULL;
    Enrol(server, clan, hero);
    answer.iType = ClanAction::Joined;
    answer._Munpa_Info = clan->RecordFor(hero.Unique);
    return SUCCESS;
}
static void TakeInInvented(const GameServer& server, Clan& clan, const Clan::Applicant& who) {
    clan.Note(server, ClanEvent::Joined, who.Name);
    clan.Members.Add(
        {.Unique = who.Unique, .Name = who.Name, .Job = who.Job, .Gender = who.Gender, .LeftAt = server.Clock()});
}
void WelcomeGuest(const GameServer& server, Clan& clan) {
    const auto guest = clan.NextGuest(server.Clock());
    if (!guest) return;
    if (clan.Joining == ClanJoining::ByApplication) clan.Applicants.Add(*guest);
    if (clan.Joining == ClanJoining::AtOnce && HasRoom(server.world, clan)) TakeInInvented(server, clan, *guest);
}
int AnswerApplicant(GameServer& server, Hero& hero, uint32_t unique, bool isTaken) {
    Clan& clan = *hero.OwnClan;
    const auto* wish = clan.Applicants.Find([&](const Clan::Applicant& one) { return one.Unique == unique; });
    if (!hero.MayInClan(ClanRight::AnswerApplicants)) return ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
    if (!wish) return ENUM_ALL_ERROR_MNPAERR_NOT_IN_REQUEST;
    if (isTaken && !HasRoom(server.world, clan)) return ENUM_ALL_ERROR_MUNPA_MEMBER_FULL;
    const Clan::Applicant applicant = *wish;
    clan.Forget(applicant.Unique);
    if (!isTaken) {
        SP_Munpa news;
        news.iType = ClanAction::Rejected;
        news._Munpa_Info.munpaUnique = clan.Unique;
        if (Session* there = server.SessionOf(applicant.Unique)) there->Send(news);
        return SUCCESS;
    }
    const auto member = server.accounts.Numbered(applicant.Unique); // null for invented people
    if (!member) {
        TakeInInvented(server, clan, applicant);
        return SUCCESS;
    }
    if (member->OwnClan) return ENUM_ALL_ERROR_MNPAERR_TARGET_ALREADY;
    TakeIn(server, hero.OwnClan, *member);
    return SUCCESS;
}

// --- Leaving, and the next master

// Appoints a new master after the old one has left the clan: a deputy who is a player, or else any player, or else an
// invented member. Returns the player; null when the new master is invented, or when the clan has no members left.
static std::shared_ptr<Hero> AppointMaster(const GameServer& server, Clan& clan) {
    if (clan.Members.Empty()) return nullptr;
    const auto playerOf = [&](const Clan::Member& member) {
        const auto hero = server.accounts.Numbered(member.Unique);
        return hero && hero->RemovedAt == 0 ? hero : nullptr;
    };
    const auto order = [&](const Clan::Member& member) {
        const bool isDeputy = member.Rank == static_cast<int>(MunpaMemberClass::ViceMaster);
        return !playerOf(member) ? 2 : isDeputy ? 0 : 1;
    };
    const auto next = std::ranges::min_element(clan.Members, {}, order);
    const std::shared_ptr<Hero> found = playerOf(*next);
    next->Rank = MasterRank;
    clan.Note(server, ClanEvent::RankChanged, next->Name, MasterRank);
    return found;
}

// Takes a member off the clan's list, also an invented one.
static void StrikeOff(const GameServer& server, Clan& clan, uint32_t unique, ClanEvent how) {
    clan.Note(server, how, clan.Find(unique)->Name);
    clan.Members.RemoveAll([&](const Clan::Member& member) { return member.Unique == unique; });
}
// Removes a clan that has no members any more. The members of others that had to do with it are told, since it may have
// been their ally, or still have waited for an answer.
static void Dissolve(GameServer& server, const std::shared_ptr<Clan>& clan) {
    server.accounts.Clans.Remove(clan);
    for (const auto& other : server.accounts.Clans) {
        Clan::Relations& ties = other->Others;
        size_t had = clan->Others.Asked.count(other->Unique);
        for (auto* known : {&ties.Allies, &ties.Enemies, &ties.Asked}) had += known->erase(clan->Unique);
        if (had == 0) continue;
        for (Session* member : MembersThere(server, *other)) TellRelations(server, *member);
    }
}
void LeaveClan(GameServer& server, Hero& hero, ClanEvent how) {
    if (hero.RemovedAt != 0 && hero.RemovedAt <= server.Clock())
        for (const auto& other : server.accounts.Clans)
            other->Forget(hero.Unique); // clans shouldn't wait for a deleted applicant
    if (!hero.OwnClan) return;
    const bool leads = hero.LeadsClan();
    const auto clan = std::exchange(hero.OwnClan, nullptr);
    StrikeOff(server, *clan, hero.Unique, how);
    if (leads)
        EachNewMaster::CallAll(server, hero, *clan, AppointMaster(server, *clan).get());
    else
        Castles::EndMembership(hero);
    if (clan->Members.Empty()) Dissolve(server, clan);
}

// The member with that number, if he stands below `hero`; otherwise null.
static Clan::Member* Below(const Hero& hero, uint32_t unique) {
    const Clan::Member& own = *hero.OwnClan->Find(hero.Unique);
    Clan::Member* other = hero.OwnClan->Find(unique);
    const bool isBelow =
        other && other != &own && StandsOver(MunpaMemberClass{own.Rank}, MunpaMemberClass{other->Rank});
    return isBelow ? other : nullptr;
}
int ChangeRank(GameServer& server, Hero& hero, uint32_t unique, int rank) {
    Clan& clan = *hero.OwnClan;
    Clan::Member& own = *clan.Find(hero.Unique);
    Clan::Member* other = Below(hero, unique);
    if (!other || (rank == MasterRank && own.Rank != MasterRank)) return ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
    if (RankHeight(MunpaMemberClass{rank}) < 0) return ENUM_ALL_ERROR_FAILED;
    const bool needsRoom = rank != MemberRank && rank != own.Rank && rank != other->Rank;
    if (needsRoom && !HasRoom(server.world, clan, MunpaMemberClass{rank})) return ENUM_ALL_ERROR_FAILED;
    other->Rank = rank;
    if (rank == own.Rank) own.Rank = MemberRank;
    if (rank == MasterRank) {
        const auto next = server.accounts.Numbered(unique);
        EachNewMaster::CallAll(server, hero, clan, next.get());
    }
    clan.Note(server, ClanEvent::RankChanged, other->Name, rank);
    return SUCCESS;
}
int ExpelMember(GameServer& server, const Hero& hero, uint32_t unique, SP_Munpa& answer) {
    if (!Below(hero, unique)) return ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
    if (Session* there = server.SessionOf(unique)) {
        SP_Munpa news;
        news.iType = ClanAction::Expel;
        there->Send(news);
        TellFriend(server, *there->Playing->Self, FriendNews::Expelled, *there->Playing->Self);
    }
    if (const auto member = server.accounts.Numbered(unique))
        LeaveClan(server, *member, ClanEvent::Exiled);
    else
        StrikeOff(server, *hero.OwnClan, unique, ClanEvent::Exiled);
    answer.iType = ClanAction::HasExpelled;
    return SUCCESS;
}

static void GoAway(GameServer& server, Hero& hero) {
    LeaveClan(server, hero);
    hero.Of<Departure>().At = server.Clock();
}
int QuitClan(GameServer& server, Hero& hero) {
    if (hero.LeadsClan()) return ENUM_ALL_ERROR_FAILED;
    GoAway(server, hero);
    return SUCCESS;
}
int DissolveClan(GameServer& server, Hero& hero) {
    if (!hero.LeadsClan()) return ENUM_ALL_ERROR_FAILED;
    if (hero.OwnClan->Members.Count() > 1) return ENUM_ALL_ERROR_MUNPA_ERROR_NOT_ALONE;
    GoAway(server, hero); // a clan without members is dissolved
    return SUCCESS;
}

} // namespace Server
