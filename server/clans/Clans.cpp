// Answers what clients ask about clans: lists, introductions, founding a clan, and the player's own clan with its name
// and mark, of which this also tells everybody who sees a member. Joining and leaving are in Membership.cpp, gifts of
// members in ClanGifts.cpp, and what a new day brings in ClanDays.cpp.
#include "protocol/Clans.h"
#include "engine/TextTools.h"
#include "protocol/Login.h"
#include "protocol/NewNames.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Clans.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/ForTrying.h"
#include "server/Invented.h"
#include "server/Pages.h"
#include "server/clans/Clan.h"
#include "server/clans/ClanGifts.h"
#include "server/clans/Members.h"
#include "server/clans/Membership.h"
#include "server/clans/Stations.h"
#include "server/growth/Callings.h"
#include "server/social/Chat.h"
#include "server/social/Friends.h"

#include <cstring>

namespace Server {

using ClanRefusal::NoClan;

// --- Other clans

static void ListClans(GameServer& server, Session& session, const CP_Munpa_List& request) {
    const MunpaListType type{request.iType};
    Hero& hero = *session.Playing->Self;
    SP_Munpa_List answer;
    answer.iType = request.iType;
    const auto isMeant = [&](const Clan& clan) {
        switch (type) {
        case MunpaListType::Apply: return clan.HasApplied(hero.Unique);
        case MunpaListType::Recommend: return clan.Joining != ClanJoining::Nobody;
        case MunpaListType::Search: return IsFoundBy(clan.Name, request.strSearch.Text());
        default: return true;
        }
    };
    List<std::shared_ptr<Clan>> listed = server.accounts.Clans;
    if (type == MunpaListType::Rank) listed.Sort([](const auto& a, const auto& b) { return a->Exp > b->Exp; });
    listed.RemoveAll([&](const auto& clan) { return !isMeant(*clan); });
    for (int i = 0; i < std::min(listed.Count(), answer.MunpaList.Count()); ++i) {
        MunpaList& entry = answer.MunpaList[i];
        entry = listed[i]->Entry();
        entry._i32StationNumber = StationHeldBy(server, *listed[i]);
    }
    session.Send(answer);
}
static void IntroduceClan(GameServer& server, Session& session, const CP_Munpa_Intro& request) {
    SP_Munpa_Intro answer;
    if (const auto clan = server.ClanOf(request.uUnique)) {
        answer.strName = clan->Name;
        answer.strIntro = clan->Intro;
    } else {
        answer.iResult = ENUM_ALL_ERROR_FAILED;
    }
    session.Send(answer);
}
static int ReasonAgainstName(const GameServer& server, const std::string& name) {
    if (WhyNotName(NameKind::Clan, name) != NameFault::None) return ENUM_ALL_ERROR_MUNPA_MAKE_NAME_ERROR;
    // some invented clans can't be joined, but hold castles and stations under their names
    const bool isTaken =
        std::ranges::any_of(server.accounts.Clans, [&](const auto& clan) { return clan->Name == name; }) ||
        std::ranges::any_of(Invented::Clans, [&](const Invented::Clan& clan) { return clan.Name == name; });
    return isTaken ? ENUM_ALL_ERROR_MUNPA_MAKE_SAME_NAME : SUCCESS;
}
static int ReasonAgainstFounding(const GameServer& server, Hero& hero, const std::string& name) {
    if (hero.OwnClan) return ENUM_ALL_ERROR_MUNPA_MAKE_JOIN_MUNPA;
    if (HasJustLeft(hero, server.Clock())) return ENUM_ALL_ERROR_MUNPA_MAKE_JOIN_COOLTIME;
    // where all is to be tried the level doesn't matter
    if (hero.Level < CP_Munpa_Make::LeastLevel && !ForTrying::IsWorldReady) return ENUM_ALL_ERROR_MUNPA_MAKE_LEVEL;
    if (!CanPay(hero, Currency::Coins, CP_Munpa_Make::Price)) return ENUM_ALL_ERROR_MUNPA_MAKE_MONEY;
    return ReasonAgainstName(server, name);
}
static void FoundClan(GameServer& server, Session& session, const CP_Munpa_Make& request) {
    Hero& hero = *session.Playing->Self;
    SP_Munpa_Make answer;
    const std::string name = request.strName;
    answer.iResult = ReasonAgainstFounding(server, hero, name);
    if (answer.iResult != SUCCESS) return session.Send(answer);
    auto clan = std::make_shared<Clan>();
    clan->Unique = server.accounts.NumberForClan();
    clan->Name = name;
    clan->Intro = Typed(request.strIntro.Text());
    clan->Mark = request.iMarkIDX;
    clan->Joining = request.iSetting;
    clan->Camp = static_cast<int>(request.partisan);
    clan->Take(hero, MasterRank);
    RenewMissions(server, *clan);
    clan->Note(server, ClanEvent::Founded, hero.Name);
    if (ForTrying::IsWorldReady) {
        clan->FillForTrying(server);
        FillStationsForTrying(server, hero);
    } else {
        WelcomeGuest(server, *clan);
    }
    server.accounts.Clans.Add(clan);
    hero.OwnClan = clan;
    clan->Today = Days::OfClans(server.Clock());
    Pay(*session.Playing, Currency::Coins, CP_Munpa_Make::Price);
    answer._Munpa_Info = clan->RecordFor(hero.Unique);
    session.Send(answer);
    GreetClanMember(server, session);
}

// --- The player's own clan

// How far a clan has come, as a member's client knows it.
struct KnownProgress {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    int Exp = 0;
    int Place = 0; // its rank among all clans, from 1; 0: the client hasn't asked for its clan yet
    bool operator==(const KnownProgress&) const = default;
};
static KnownProgress ProgressOf(const GameServer& server, const Clan& clan) {
    const auto before =
        std::ranges::count_if(server.accounts.Clans, [&](const auto& other) { return other->Exp > clan.Exp; });
    return {clan.Exp, static_cast<int>(before) + 1};
}
static void TellClan(GameServer& server, Session& session, const CP_Munpa_Info&) {
    Hero& hero = *session.Playing->Self;
    SP_Munpa_Info answer;
    answer.iResult = NoClan;
    KnownProgress& known = hero.Of<KnownProgress>();
    known = {};
    if (const auto& own = hero.OwnClan) {
        known = ProgressOf(server, *own);
        answer = own->Information(hero.Unique, known.Place);
        answer._i32StationNumber = StationHeldBy(server, *own);
        answer._dwStationResetTime = StationsEndAt(server.Clock());
    }
    session.Send(answer);
    if (hero.OwnClan) session.Send(hero.OwnClan->BuffList(server.Clock()));
}
// Whoever has looked at his clan sees within a second how it gets on, whatever has brought it that.
static const EachSecond followingOfProgress([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const KnownProgress& known = hero.Of<KnownProgress>();
    if (known.Place != 0 && hero.OwnClan && known != ProgressOf(server, *hero.OwnClan)) TellClan(server, session, {});
});
// What the list says of a member. Players are shown as their characters are now.
static MunpaMemberList EntryOf(const GameServer& server, Clan::Member member) {
    constexpr int TitleOfInvented = 1;
    const auto hero = server.accounts.Numbered(member.Unique); // null for invented members
    if (hero) {
        member.Job = hero->Job;
        member.Gender = hero->Gender;
        member.Map = hero->Map;
        member.LeftAt = GoneSince(server, *hero);
    }
    MunpaMemberList entry = member.Record();
    entry.uMemberInfo |= entry.Body.Of(hero ? BodyOf(*hero) : BodyOfJob(member.Job, member.Gender));
    entry._uint32_MyeonghoIndex = static_cast<uint32_t>(hero ? TitleOf(*hero) : TitleOfInvented);
    return entry;
}
static void ListMembers(GameServer& server, Session& session, const CP_Munpa_Member_List&) {
    const auto& clan = session.Playing->Self->OwnClan;
    SP_Munpa_Member_List answer;
    if (!clan) return session.Send(answer, NoClan);
    PutPage(answer.MunpaMemberList, 1, clan->Members, [&](const Clan::Member& one) { return EntryOf(server, one); });
    session.Send(answer);
}
static void SetClanText(GameServer&, Session& session, const CP_Munpa_Set_Str& request) {
    const Hero& hero = *session.Playing->Self;
    SP_Munpa_Set_Str answer;
    answer.iType = request.iType;
    if (!hero.MayInClan(ClanRight::WriteTexts)) return session.Send(answer, ENUM_ALL_ERROR_MUNPA_SET_STR_POWER);
    std::string& text = request.iType == request.Introduction ? hero.OwnClan->Intro : hero.OwnClan->Notice;
    text = Typed(request.strNotice.Text());
    session.Send(answer);
}

static int SetJoining(const Hero& hero, const CP_Munpa& request) {
    if (!hero.MayInClan(ClanRight::SetJoining)) return ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
    hero.OwnClan->Joining = request.iVar2 != 0 ? ClanJoining::Nobody : request.iVar1;
    return SUCCESS;
}
static int SetWord(const Hero& hero, const std::string& word) {
    hero.OwnClan->Find(hero.Unique)->Word = word;
    return SUCCESS;
}
static int ActInClan(GameServer& server, Session& session, const CP_Munpa& request, SP_Munpa& answer) {
    Hero& hero = *session.Playing->Self;
    switch (request.iType) {
    case ClanAction::Settings: return SetJoining(hero, request);
    case ClanAction::Attend: return Attend(session, server.world);
    case ClanAction::Approve: return AnswerApplicant(server, hero, request.uUnique, true);
    case ClanAction::Reject: return AnswerApplicant(server, hero, request.uUnique, false);
    case ClanAction::SetWord: return SetWord(hero, Typed(request.strMsg.Text()));
    case ClanAction::ChangeRank: return ChangeRank(server, hero, request.uUnique, request.iVar1);
    case ClanAction::Expel: return ExpelMember(server, hero, request.uUnique, answer);
    case ClanAction::Dissolve: return DissolveClan(server, hero);
    case ClanAction::Leave: return QuitClan(server, hero);
    default: return ENUM_ALL_ERROR_FAILED;
    }
}
// Gifts are also followed by what they have changed.
static void GiveToClan(GameServer& server, Session& session, const CP_Munpa& request) {
    const bool isOne = request.iType == ClanAction::Donate;
    SP_Munpa answer;
    answer.iType = request.iType;
    answer.iResult = Donate(server, session, request.iVar1, isOne ? 1 : request.iVar2);
    session.Send(answer);
    if (answer.iResult != SUCCESS) return;
    TellGifts(session);
    if (isOne) TellClan(server, session, {}); // after several gifts at once the client asks for this itself
}
static void ClanProcess(GameServer& server, Session& session, const CP_Munpa& request) {
    const Hero& hero = *session.Playing->Self;
    const bool gives = request.iType == ClanAction::Donate || request.iType == ClanAction::DonateMany;
    if (gives && hero.OwnClan) return GiveToClan(server, session, request);
    SP_Munpa answer;
    answer.iType = request.iType;
    answer.iResult =
        hero.OwnClan ? ActInClan(server, session, request, answer) : ApplyToClan(server, session, request, answer);
    session.Send(answer);
    if (answer.iType == ClanAction::Joined) GreetClanMember(server, session);
}

// --- What leaders do

// What the list says of somebody who wants to join. Players are shown as their characters are now.
static MunpaRequestList EntryOf(const GameServer& server, Clan::Applicant applicant) {
    const auto hero = server.accounts.Numbered(applicant.Unique); // null for invented people
    if (!hero) return applicant.Record();
    applicant.Name = hero->Name;
    applicant.Job = hero->Job;
    applicant.Gender = hero->Gender;
    applicant.Level = hero->Level;
    MunpaRequestList entry = applicant.Record();
    entry.pcindex = BodyOf(*hero);
    return entry;
}
static void ListApplicants(GameServer& server, Session& session, const CP_Munpa_Request_List&) {
    const auto& clan = session.Playing->Self->OwnClan;
    SP_Munpa_Request_List answer;
    const auto entry = [&](const Clan::Applicant& one) { return EntryOf(server, one); };
    if (clan) PutPage(answer.MunpaRequestList, 1, clan->Applicants, entry);
    session.Send(answer);
}
// Who wants to join, as far as a leader's client knows. Its red dot and its list follow within a second, whatever has
// changed this: applicants also withdraw, join another clan, or get their answer from another leader.
struct KnownApplicants {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // a new client knows nobody
    std::set<uint32_t> Who;
};
static std::set<uint32_t> ApplicantsFor(const Hero& hero) {
    std::set<uint32_t> who;
    if (hero.HelpsToLead())
        for (const Clan::Applicant& one : hero.OwnClan->Applicants) who.insert(one.Unique);
    return who;
}
static const OwnPart applicantsDot([](Hero& hero, const World&, SP_MyCharacterInfo_New& to) {
    std::set<uint32_t>& known = hero.Of<KnownApplicants>().Who;
    known = ApplicantsFor(hero);
    if (!known.empty()) to.dwBadgeInfo |= MissedNews::JoinRequests;
});
static const EachSecond followingOfApplicants([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const std::set<uint32_t> now = ApplicantsFor(hero);
    if (std::exchange(hero.Of<KnownApplicants>().Who, now) != now) ListApplicants(server, session, {});
});
// Who is in his clan, in which rank, and what he has given this week, as far as a member's client knows. Its list of
// members follows within a second when somebody has joined, has left, has another rank or has given something, and when
// a new week begins.
struct KnownMembers {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // a client keeps the list when its connection is lost
    struct Member {
        uint32_t Unique; // the number of the character
        int Rank, GivenThisWeek;
        bool operator==(const Member&) const = default;
    };
    List<Member> All;
};
static const EachSecond followingOfMembers([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    List<KnownMembers::Member> now;
    if (hero.OwnClan)
        for (const Clan::Member& member : hero.OwnClan->Members)
            now.Add({member.Unique, member.Rank, member.GivenThisWeek});
    const List<KnownMembers::Member> before = std::exchange(hero.Of<KnownMembers>().All, now);
    if (before.Empty() || now.Empty() || before == now) return;
    ListMembers(server, session, {});
    TellGifts(session);
});
static void TellLog(GameServer&, Session& session, const CP_Munpa_Log&) {
    const auto& clan = session.Playing->Self->OwnClan;
    session.Send(clan ? clan->Log() : SP_Munpa_Log());
}
// This and ChangeClanName answer only who asks. Everybody else is told of the change by followingOfClans.
static void ChangeClanMark(GameServer&, Session& session, const CP_MUNPA_SYMBOL_CHANGE& request) {
    const Hero& hero = *session.Playing->Self;
    SP_MUNPA_SYMBOL_CHANGE answer;
    if (!hero.MayInClan(ClanRight::ChangeNameAndMark)) return session.Send(answer, ENUM_ALL_ERROR_MUNPA_ERROR_POWER);
    stMunpaSymbolInfo& mark = hero.OwnClan->Mark;
    mark._wMunpaCustum = "";
    mark._i32SymbolIndex = request._i32SymbolIndex;
    mark._i32borderIndex = request._i32borderIndex;
    mark._i32Color = request._i32Color;
    mark._i32borderColor = request._i32borderColor;
    answer._i32SymbolIndex = mark._i32SymbolIndex;
    answer._i32borderIndex = mark._i32borderIndex;
    answer._i32Color = mark._i32Color;
    answer._i32borderColor = mark._i32borderColor;
    session.Send(answer);
}
static void AllowPicture(GameServer&, Session& session, const CP_MUNPA_CUSTUM_SYMBOL_CHECK&) {
    const Hero& hero = *session.Playing->Self;
    SP_MUNPA_CUSTUM_SYMBOL_CHECK answer;
    if (!hero.MayInClan(ClanRight::ChangeNameAndMark)) answer._i32Result = ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
    session.Send(answer);
}
static void ChangeClanName(GameServer& server, Session& session, const CP_MUNPA_NAME_CHANGE& request) {
    const Hero& hero = *session.Playing->Self;
    const std::string name = request._wcChangeName;
    SP_MUNPA_NAME_CHANGE answer;
    answer._i32Type = request._i32Type;
    answer._wcChangeName = request._wcChangeName;
    if (request._i32Type == ClanRenaming::Cancel) return session.Send(answer);
    answer._i32Result = !hero.MayInClan(ClanRight::ChangeNameAndMark)       ? ENUM_ALL_ERROR_MUNPA_ERROR_POWER
                        : hero.OwnClan->Coins < CP_MUNPA_NAME_CHANGE::Price ? ENUM_ALL_ERROR_MUNPA_ERROR_MONEY
                                                                            : ReasonAgainstName(server, name);
    if (answer._i32Result == SUCCESS && request._i32Type == ClanRenaming::Confirm) {
        if (PayByClan(server, hero, {.Coins = CP_MUNPA_NAME_CHANGE::Price}))
            hero.OwnClan->Name = name;
        else
            answer._i32Result = ENUM_ALL_ERROR_MUNPA_ERROR_MONEY;
    }
    session.Send(answer);
}

// --- What others see of a clan

// What players last saw of a member's rank and of his clan's name and mark. Everybody around is told within a second
// when that changes, whatever has changed it.
struct SeenClan {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // players are told anyway when they come into a map
    Munpa_Info Record;
};
static const EachSecond followingOfClans([](GameServer& server, Session& session) {
    Player& player = *session.Playing;
    const Hero& hero = *player.Self;
    const auto& clan = hero.OwnClan;
    SP_Munpa_Appear news;
    news.uUnique = player.Id;
    if (clan) news._Munpa_Info = clan->RecordFor(hero.Unique);
    Munpa_Info& seen = player.Self->Of<SeenClan>().Record;
    if (std::memcmp(&seen, &news._Munpa_Info, sizeof seen) == 0) return;
    seen = news._Munpa_Info;
    session.Send(news);
    server.FieldOf(session).TellAbout(player.Id, news);
});

static const Answers<TellClan, ListMembers> requestsWhileLoading(Stage::Loading);
static const Answers<ListClans, IntroduceClan, FoundClan, SetClanText, ClanProcess, ListApplicants, TellLog,
                     ChangeClanMark, AllowPicture, ChangeClanName>
    requestsWhilePlaying(Stage::Playing);

} // namespace Server
