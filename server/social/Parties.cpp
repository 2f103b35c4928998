// Parties of up to four players. Whoever leads one stands first in it; without its leader it ends.
#include "server/social/Parties.h"
#include "protocol/Limits.h"
#include "protocol/Social.h"
#include "protocol/enums/PartyActions.h"
#include "server/Feature.h"
#include "server/dungeons/Company.h"
#include "server/field/Looks.h"

namespace Server {

namespace {
using Limits::PartyMembers;

struct Party {
    List<uint32_t> Members; // characters
    int Limit = PartyMembers, Share = 0;
    uint32_t Target = 0;      // in the field
    bool IsOfCompany = false; // made for companions whom nobody plays, and ends with them
};
struct Partner {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // whoever comes into the game comes alone
    std::shared_ptr<Party> Own;
    uint32_t InvitedBy = 0, AppliedTo = 0; // leaders; 0 once that is answered
};

Partner& PartnerOf(const Session& session) {
    return session.Playing->Self->Of<Partner>();
}
// Who only has companions whom nobody plays can join others.
bool HasParty(const Session& session) {
    const std::shared_ptr<Party>& own = PartnerOf(session).Own;
    return own && !(own->IsOfCompany && own->Members.Count() == 1);
}
bool IsLeader(const Session& session) {
    const std::shared_ptr<Party>& own = PartnerOf(session).Own;
    return own && own->Members[0] == session.Playing->Self->Unique;
}
// Do that towards others, as one of his party.
bool May(const Session& session, int action) {
    return PartyAction::IsForLeader(action) ? IsLeader(session) : PartnerOf(session).Own != nullptr;
}

// --- News. A client that loads a map hears nothing; it is greeted there.

template <typename Record>
void ToMembers(const GameServer& server, const Party& party, const Record& record) {
    for (const uint32_t member : party.Members)
        if (Session* session = server.SessionOf(member); session && session->At == Stage::Playing)
            session->Send(record);
}
SP_Party_Process NewsOf(int type, const std::string& name) {
    SP_Party_Process news;
    news.iType = type;
    news.strName = name;
    return news;
}
SP_Party SettingsOf(int type, const Party& party) {
    SP_Party answer;
    answer.iType = type;
    answer.uUnique = party.Members[0];
    answer.iVar1 = party.Limit;
    answer.iVar2 = party.Share;
    return answer;
}

struct Health {
    int Life = 0, Mana = 0; // in percent
};
Health HealthOf(const Hero& hero, const World& world) {
    const HeroStats most = hero.Stats(world);
    return {hero.Hp * 100 / std::max(most.MaxHp, 1), hero.Mp * 100 / std::max(most.MaxMp, 1)};
}

// Companions have numbers of their own, after the one that they have in the field.
constexpr uint32_t FirstCompanion = 0x7000'0000;
template <typename Call>
void EachCompanion(GameServer& server, const Party& party, Call call) {
    for (const uint32_t member : party.Members)
        if (const Session* session = server.SessionOf(member); session && session->At == Stage::Playing)
            for (const Field::Companion& each : server.FieldOf(*session).CompanionsOf(*session->Playing))
                call(each, *session);
}

void ListMembers(GameServer& server, const Party& party) {
    SP_Party_MemberInfo news;
    news.iShare = party.Share;
    for (int i = 0; i < party.Members.Count(); ++i) {
        const Session* session = server.SessionOf(party.Members[i]);
        if (!session) continue;
        const Hero& hero = *session->Playing->Self;
        const Health health = HealthOf(hero, server.world);
        PartyMemberInfo& member = news.PartyMemberInfo[i];
        member.charunique = hero.Unique;
        member.fieldunique = session->Playing->Id;
        member.charJob = hero.Job;
        member.name = hero.Name;
        member.fHp = health.Life;
        member.fMp = health.Mana;
        if (!hero.OwnClan) continue;
        member.iMunpaIdx = static_cast<int>(hero.OwnClan->Unique);
        member.stMunpaSimbolInfo = hero.OwnClan->Mark;
    }
    int place = party.Members.Count();
    EachCompanion(server, party, [&](const Field::Companion& each, const Session&) {
        if (place >= PartyMembers) return;
        PartyMemberInfo& member = news.PartyMemberInfo[place];
        ++place;
        member.charunique = FirstCompanion + each.Id;
        member.fieldunique = each.Id;
        member.charJob = each.Self->Job;
        member.name = each.Self->Name;
        member.fHp = each.LifePercent;
        member.fMp = 100;
    });
    ToMembers(server, party, news);
}

List<void (*)(GameServer&, Session&)>& WantToKnow() {
    static List<void (*)(GameServer&, Session&)> all;
    return all;
}
void TellChange(GameServer& server, const List<uint32_t>& members) {
    for (const uint32_t member : members)
        if (Session* session = server.SessionOf(member); session && session->At == Stage::Playing)
            for (const auto tell : WantToKnow()) tell(server, *session);
}

void TakeOut(GameServer& server, const std::shared_ptr<Party> party, uint32_t who) {
    const List<uint32_t> before = party->Members;
    const auto forget = [&](uint32_t member) {
        const Session* session = server.SessionOf(member);
        if (session && PartnerOf(*session).Own == party) PartnerOf(*session).Own = nullptr;
    };
    party->Members.Remove(who);
    forget(who);
    if (before[0] == who) { // it ends
        ToMembers(server, *party, NewsOf(PartyAction::Expel, ""));
        for (const uint32_t member : party->Members) forget(member);
    } else {
        ListMembers(server, *party);
    }
    TellChange(server, before);
}

// --- Requests. Each says why it can't be, or SUCCESS.

int SetUp(Session& session, const CP_Party& request) {
    std::shared_ptr<Party>& own = PartnerOf(session).Own;
    if (request.iType == PartyAction::Make && HasParty(session)) return ENUM_ALL_ERROR_PARTY_ERROR_ALREADY_JOIN;
    if (request.iType == PartyAction::Change && !IsLeader(session)) return ENUM_ALL_ERROR_PARTY_ERROR_AUTHORITY;
    if (!own) own = std::make_shared<Party>(Party{.Members = {session.Playing->Self->Unique}});
    own->Limit = std::clamp(int{request.iVar1}, std::max(2, own->Members.Count()), PartyMembers);
    own->Share = request.iVar2 != 0;
    if (request.iType == PartyAction::Make) own->IsOfCompany = false;
    return SUCCESS;
}

int Enlist(const Session& leader, const Session& other) {
    const std::shared_ptr<Party>& party = PartnerOf(leader).Own;
    if (HasParty(other)) return ENUM_ALL_ERROR_PARTY_ERROR_ALREADY_JOIN;
    if (party->Members.Count() >= party->Limit) return ENUM_ALL_ERROR_PARTY_ERROR_FULL;
    PartnerOf(other) = {.Own = party};
    party->Members.Add(other.Playing->Self->Unique);
    return SUCCESS;
}

// In a disputed zone nobody joins those of the other faction; who has come together stays so.
bool CrossesFactions(const GameServer& server, const Session& session, const Session& other, int type) {
    Hero &hero = *session.Playing->Self, &second = *other.Playing->Self;
    const bool joins = type == PartyAction::Invite || type == PartyAction::Apply || type == PartyAction::AcceptMember ||
                       type == PartyAction::AcceptInvitation;
    return joins && hero.Map == second.Map && server.world.Maps.at(hero.Map).IsDisputed(hero.At) &&
           hero.Of<Looks>().Faction != second.Of<Looks>().Faction;
}

// What several requests ask for.
int ReasonAgainst(const GameServer& server, const Session& session, const Session& other, int type) {
    const bool isAboutMember = type == PartyAction::Expel || type == PartyAction::HandOver;
    const bool isForParty = isAboutMember || type == PartyAction::Invite || type == PartyAction::AcceptMember;
    if (isForParty && !May(session, type)) return ENUM_ALL_ERROR_PARTY_ERROR_AUTHORITY;
    if (CrossesFactions(server, session, other, type)) return ENUM_ALL_ERROR_PARTY_ERROR_TARGET;
    if (isAboutMember && PartnerOf(other).Own != PartnerOf(session).Own)
        return ENUM_ALL_ERROR_PARTY_ERROR_TARGET_MEMBER;
    return SUCCESS;
}

void TellOther(const Session& session, Session& other, int type) {
    if (other.At == Stage::Playing) other.Send(NewsOf(type, session.Playing->Self->Name));
}

// A leader invites, or somebody applies to him: that is a question until one of both ends it.
int Invite(const Session& leader, const Session& other) {
    const Party& party = *PartnerOf(leader).Own;
    if (HasParty(other)) return ENUM_ALL_ERROR_PARTY_ERROR_ALREADY_JOIN;
    if (party.Members.Count() >= party.Limit) return ENUM_ALL_ERROR_PARTY_ERROR_FULL;
    if (other.At != Stage::Playing) return ENUM_ALL_ERROR_PARTY_ERROR_TARGET;
    PartnerOf(other).InvitedBy = leader.Playing->Self->Unique;
    return SUCCESS;
}
int Apply(const Session& session, const Session& leader) {
    if (HasParty(session)) return ENUM_ALL_ERROR_PARTY_ERROR_ALREADY_JOIN;
    if (!PartnerOf(leader).Own) return ENUM_ALL_ERROR_PARTY_ERROR_TARGET_MEMBER; // there is nothing to join
    if (!May(leader, PartyAction::AcceptMember) || leader.At != Stage::Playing) return ENUM_ALL_ERROR_PARTY_ERROR_TARGET;
    PartnerOf(session).AppliedTo = leader.Playing->Self->Unique;
    return SUCCESS;
}
// The member who takes him in has been asked, or has invited him, and still has the right to.
int Accept(const Session& member, int right, const Session& joining, uint32_t asked) {
    if (asked != member.Playing->Self->Unique || !May(member, right)) return ENUM_ALL_ERROR_PARTY_ERROR_TARGET;
    return Enlist(member, joining);
}

int AskOrAnswer(const Session& session, Session& other, int type) {
    Partner &own = PartnerOf(session), &others = PartnerOf(other);
    const uint32_t self = session.Playing->Self->Unique, second = other.Playing->Self->Unique;
    // Both may end a question at the same time: then there is nothing left to tell.
    const auto end = [&](uint32_t& askedLeader, uint32_t leader) {
        if (askedLeader != leader) return;
        askedLeader = 0;
        TellOther(session, other, type);
    };
    int result = SUCCESS;
    switch (type) {
    case PartyAction::TakeBack: end(others.InvitedBy, self); return SUCCESS;
    case PartyAction::RefuseMember: end(others.AppliedTo, self); return SUCCESS;
    case PartyAction::Withdraw: end(own.AppliedTo, second); return SUCCESS;
    case PartyAction::DeclineInvitation: end(own.InvitedBy, second); return SUCCESS;
    case PartyAction::Invite: result = Invite(session, other); break;
    case PartyAction::Apply: result = Apply(session, other); break;
    case PartyAction::AcceptMember: result = Accept(session, type, other, others.AppliedTo); break;
    case PartyAction::AcceptInvitation: result = Accept(other, PartyAction::Invite, session, own.InvitedBy); break;
    default: return ENUM_ALL_ERROR_FAILED;
    }
    if (result == SUCCESS) TellOther(session, other, type);
    return result;
}

void HandOver(const GameServer& server, Party& party, Session& next) {
    const Hero& hero = *next.Playing->Self;
    party.Members.Remove(hero.Unique);
    party.Members.Insert(0, hero.Unique);
    ToMembers(server, party, NewsOf(PartyAction::HandOver, hero.Name));
    if (next.At == Stage::Playing) next.Send(SettingsOf(PartyAction::Make, party));
}

int DealWith(GameServer& server, Session& session, Session& other, int type) {
    if (const int reason = ReasonAgainst(server, session, other, type); reason != SUCCESS) return reason;
    const std::shared_ptr<Party>& party = PartnerOf(session).Own;
    switch (type) {
    case PartyAction::Expel:
        TellOther(session, other, type);
        TakeOut(server, party, other.Playing->Self->Unique);
        return SUCCESS;
    case PartyAction::HandOver: HandOver(server, *party, other); return SUCCESS;
    default: return AskOrAnswer(session, other, type);
    }
}

// Most requests name the other player; the rest give a number, of the character or in the field.
Session* OtherOf(GameServer& server, const Session& session, const CP_Party& request) {
    if (request.iType == PartyAction::Expel) return server.SessionOf(request.uUnique);
    const std::string name = request.strName.Text();
    if (const auto named = name.empty() ? nullptr : server.accounts.Named(session.Channel, name))
        return server.SessionOf(named->Unique);
    for (const Player* near : server.FieldOf(session).Players())
        if (name.empty() && near->Id == request.uUnique) return &near->Link;
    return nullptr;
}

// Members of his clan whom nobody plays stand in the list of whom a player can invite, too. They answer at once, and
// lead no parties themselves. False when it is about somebody else.
bool AsksMate(GameServer& server, Session& session, const CP_Party& request) {
    const int type = request.iType;
    const std::string name = request.strName.Text();
    const auto isMeant = [&](const Clan::Member& member) {
        return member.Name == name && member.LeftAt == 0 && !server.accounts.Numbered(member.Unique);
    };
    const auto& clan = session.Playing->Self->OwnClan;
    const Clan::Member* mate = clan ? clan->Members.Find(isMeant) : nullptr;
    if (!mate || (type != PartyAction::Apply && (type != PartyAction::Invite || !May(session, type)))) return false;
    SP_Party answer;
    answer.iType = type;
    answer.strName = name;
    answer.iVar1 = mate->Job;
    if (type == PartyAction::Apply) {
        session.Send(answer, ENUM_ALL_ERROR_PARTY_ERROR_TARGET_MEMBER);
        return true;
    }
    session.Send(answer);
    const bool comes = TakeMateAlong(server, session, *mate);
    session.Send(NewsOf(comes ? PartyAction::AcceptInvitation : PartyAction::DeclineInvitation, name));
    return true;
}

void AnswerParty(GameServer& server, Session& session, const CP_Party& request) {
    const int type = request.iType;
    SP_Party answer;
    if (type == PartyAction::Make || type == PartyAction::Change) {
        const int result = SetUp(session, request);
        if (result == SUCCESS) answer = SettingsOf(type, *PartnerOf(session).Own);
        answer.iResult = result;
    } else if (type == PartyAction::Leave) {
        answer.uUnique = session.Playing->Self->Unique;
        SendMateHome(session);
        if (const std::shared_ptr<Party> own = PartnerOf(session).Own)
            TakeOut(server, own, session.Playing->Self->Unique);
    } else if (Session* other = OtherOf(server, session, request); other && other != &session) {
        answer.uUnique = other->Playing->Id;
        answer.strName = other->Playing->Self->Name;
        answer.iVar1 = other->Playing->Self->Job;
        answer.iResult = DealWith(server, session, *other, type);
    } else if (type == PartyAction::Expel && request.uUnique >= FirstCompanion && SendMateHome(session)) {
        answer.iResult = SUCCESS;
    } else if (AsksMate(server, session, request)) {
        return;
    } else {
        answer.iResult = ENUM_ALL_ERROR_PARTY_ERROR_TARGET;
    }
    answer.iType = type;
    session.Send(answer);
    static const std::set<int> changes{PartyAction::Make, PartyAction::Change, PartyAction::AcceptMember,
                                       PartyAction::AcceptInvitation, PartyAction::HandOver};
    if (answer.iResult != SUCCESS || !changes.contains(type)) return;
    ListMembers(server, *PartnerOf(session).Own);
    TellChange(server, PartyOf(session));
}

void SetCommonTarget(GameServer& server, Session& session, const CP_Party_Target& request) {
    const std::shared_ptr<Party>& own = PartnerOf(session).Own;
    SP_Party_Target answer;
    if (IsLeader(session)) {
        own->Target = request.uUnique;
        answer.uUnique = request.uUnique;
        ToMembers(server, *own, answer);
    } else {
        answer.iResult = ENUM_ALL_ERROR_PARTY_ERROR_AUTHORITY;
        answer.uUnique = own ? own->Target : 0;
    }
    answer.bAnswer = true;
    session.Send(answer);
}

// --- What goes on by itself

// The client forgets its party on the way into a map.
void GreetMember(GameServer& server, Session& session) {
    const std::shared_ptr<Party>& own = PartnerOf(session).Own;
    HideCompanions(session); // they stay there
    if (!own) return;
    if (IsLeader(session)) session.Send(SettingsOf(PartyAction::Change, *own));
    ListMembers(server, *own);
    SP_Party_Target target;
    target.uUnique = own->Target;
    session.Send(target);
}

void TellOfMember(GameServer& server, Session& session) {
    const std::shared_ptr<Party> own = PartnerOf(session).Own;
    if (!own) return;
    for (const uint32_t member : List<uint32_t>(own->Members)) {
        const Session* other = server.SessionOf(member);
        if (!other || PartnerOf(*other).Own != own) TakeOut(server, own, member);
        if (PartnerOf(session).Own != own) return; // it has ended
    }
    const Hero& hero = *session.Playing->Self;
    const Health health = HealthOf(hero, server.world);
    const auto tell = [&](uint32_t member, Health has, Spot at) {
        SP_Party_Info state;
        state.dwMemberUnique = member;
        state.iType = PartyNews::LifeAndMana;
        state.iValue = has.Life;
        state.fValue = has.Mana;
        ToMembers(server, *own, state);
        SP_PartyPos place;
        place.dwMemberUnique = member;
        place._poition = at.OnMap();
        place._mapIndex = static_cast<uint32_t>(hero.Map);
        ToMembers(server, *own, place);
    };
    tell(hero.Unique, health, hero.At);
    for (const Field::Companion& each : server.FieldOf(session).CompanionsOf(*session.Playing))
        tell(FirstCompanion + each.Id, {each.LifePercent, 100}, each.At);
}

const Answers<AnswerParty, SetCommonTarget> requests(Stage::Playing);
const Greeting greeting(GreetMember);
const EachSecond telling(TellOfMember);
const EachRise rising([](GameServer& server, Player& player) {
    const List<uint32_t> party = PartyOf(player.Link);
    TellChange(server, party.Empty() ? List<uint32_t>{player.Self->Unique} : party);
});
} // namespace

EachPartyChange::EachPartyChange(void (*tell)(GameServer&, Session&)) {
    WantToKnow().Add(tell);
}

void ShowCompanions(GameServer& server, Session& session, bool atOnce) {
    std::shared_ptr<Party>& own = PartnerOf(session).Own;
    if (!own) {
        own = std::make_shared<Party>(Party{.Members = {session.Playing->Self->Unique}, .IsOfCompany = true});
        session.Send(SettingsOf(atOnce ? PartyAction::Make : PartyAction::Change, *own));
    }
    ListMembers(server, *own);
}

void HideCompanions(Session& session) {
    std::shared_ptr<Party>& own = PartnerOf(session).Own;
    if (!own || HasParty(session)) return;
    SP_Party end;
    end.iType = PartyAction::Leave;
    end.uUnique = session.Playing->Self->Unique;
    own = nullptr;
    session.Send(end);
}

List<uint32_t> PartyOf(const Session& session) {
    const std::shared_ptr<Party>& own = PartnerOf(session).Own;
    return own ? own->Members : List<uint32_t>();
}
List<Session*> Companions(const GameServer& server, Session& session) {
    List<Session*> there;
    for (const uint32_t member : PartyOf(session))
        if (Session* other = server.SessionOf(member); other && other->At == Stage::Playing) there.Add(other);
    if (there.Empty()) there.Add(&session);
    return there;
}

} // namespace Server
