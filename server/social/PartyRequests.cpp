// What players ask of parties: making and changing one, inviting, joining, leaving and leading it.
#include "protocol/Limits.h"
#include "protocol/Social.h"
#include "protocol/enums/PartyActions.h"
#include "server/Feature.h"
#include "server/castles/Factions.h"
#include "server/dungeons/Followers.h"
#include "server/social/Friends.h"
#include "server/social/Parties.h"
#include "server/social/PartyState.h"
#include "server/social/People.h"

namespace Server {

namespace {
using Limits::PartyMembers;

// Whether the player may do this in his party; some actions are only for the leader.
bool May(const Session& session, int action) {
    return PartyAction::IsForLeader(action) ? IsLeader(session) : PartnerOf(session).Own != nullptr;
}
void TellParty(GameServer& server, const Session& session) { // when it has changed
    ListMembers(server, *PartnerOf(session).Own);
    TellChange(server, PartyOf(session));
}

// --- The player's own party

int WhyNotSetUp(const Session& session, int action) { // or SUCCESS
    if (action == PartyAction::Make && HasPartyOfPlayers(session)) return ENUM_ALL_ERROR_PARTY_ERROR_ALREADY_JOIN;
    if (action == PartyAction::Change && !IsLeader(session)) return ENUM_ALL_ERROR_PARTY_ERROR_AUTHORITY;
    return SUCCESS;
}
void SetUp(GameServer& server, Session& session, const CP_Party& request) {
    if (const int reason = WhyNotSetUp(session, request.iType); reason != SUCCESS) {
        SP_Party refusal;
        refusal.iType = request.iType;
        return session.Send(refusal, reason);
    }
    std::shared_ptr<Party>& own = PartnerOf(session).Own;
    if (!own) own = std::make_shared<Party>(Party{.Members = {session.Playing->Self->Unique}});
    own->Limit = std::clamp(int{request.iVar1}, std::max(Limits::LeastParty, own->Members.Count()), PartyMembers);
    own->SharesItems = request.iVar2 != 0;
    if (request.iType == PartyAction::Make) own->IsOfCompany = false;
    session.Send(SettingsOf(request.iType, *own));
    TellParty(server, session);
}

void Leave(GameServer& server, Session& session) {
    SendMateHome(session);
    const uint32_t self = session.Playing->Self->Unique;
    if (const std::shared_ptr<Party> own = PartnerOf(session).Own) TakeOut(server, own, self);
    SP_Party answer;
    answer.iType = PartyAction::Leave;
    answer.uUnique = self;
    session.Send(answer);
}

// --- What one player does with another. Each function returns SUCCESS, or why it isn't possible

void TellOther(const Session& session, Session& other, int action) {
    if (other.At == Stage::Playing) other.Send(NewsOf(action, session.Playing->Self->Name));
}

// Invite and Apply open a question, which stays open until one of the two players answers it or ends it.
int Invite(GameServer&, Session& session, Session& other) {
    const Party& party = *PartnerOf(session).Own;
    if (HasPartyOfPlayers(other)) return ENUM_ALL_ERROR_PARTY_ERROR_ALREADY_JOIN;
    if (party.Members.Count() >= party.Limit) return ENUM_ALL_ERROR_PARTY_ERROR_FULL;
    if (other.At != Stage::Playing) return ENUM_ALL_ERROR_PARTY_ERROR_TARGET;
    PartnerOf(other).InvitedBy = session.Playing->Self->Unique;
    return SUCCESS;
}
int Apply(GameServer&, Session& session, Session& other) {
    if (HasPartyOfPlayers(session)) return ENUM_ALL_ERROR_PARTY_ERROR_ALREADY_JOIN;
    if (!PartnerOf(other).Own) return ENUM_ALL_ERROR_PARTY_ERROR_TARGET_MEMBER; // he has no party
    if (!May(other, PartyAction::AcceptMember) || other.At != Stage::Playing) return ENUM_ALL_ERROR_PARTY_ERROR_TARGET;
    PartnerOf(session).AppliedTo = other.Playing->Self->Unique;
    return SUCCESS;
}

// Takes somebody into the party of `member`. He must have been asked by `member` or have asked him, and `member` must
// still have the right to it.
int Enlist(const Session& member, int right, const Session& joining, uint32_t askedMember) {
    const std::shared_ptr<Party>& party = PartnerOf(member).Own;
    if (askedMember != member.Playing->Self->Unique || !May(member, right)) return ENUM_ALL_ERROR_PARTY_ERROR_TARGET;
    if (HasPartyOfPlayers(joining)) return ENUM_ALL_ERROR_PARTY_ERROR_ALREADY_JOIN;
    if (party->Members.Count() >= party->Limit) return ENUM_ALL_ERROR_PARTY_ERROR_FULL;
    Partner& partner = PartnerOf(joining);
    partner.Own = party;
    for (uint32_t* asked : {&partner.InvitedBy, &partner.AppliedTo}) // what he has asked others, questionsEnd ends
        if (*asked == member.Playing->Self->Unique) *asked = 0;
    party->Members.Add(joining.Playing->Self->Unique);
    return SUCCESS;
}
int AcceptMember(GameServer&, Session& session, Session& other) {
    return Enlist(session, PartyAction::AcceptMember, other, PartnerOf(other).AppliedTo);
}
int AcceptInvitation(GameServer&, Session& session, Session& other) {
    return Enlist(other, PartyAction::Invite, session, PartnerOf(session).InvitedBy);
}

// What ends an open question without an answer. `hero` does it, and `other` is told. False when there is no such
// question, or none any more, since both players may end it at the same time.
constexpr std::array<int, 4> EndsWithoutAnswer{PartyAction::TakeBack, PartyAction::DeclineInvitation,
                                               PartyAction::RefuseMember, PartyAction::Withdraw};
bool EndQuestion(Hero& hero, Hero& other, int action) {
    // named: the member of the party whom it is about
    const auto forget = [](uint32_t& named, const Hero& member) {
        if (named != member.Unique) return false;
        named = 0;
        return true;
    };
    switch (action) {
    case PartyAction::TakeBack: return forget(other.Of<Partner>().InvitedBy, hero);
    case PartyAction::DeclineInvitation: return forget(hero.Of<Partner>().InvitedBy, other);
    case PartyAction::RefuseMember: return forget(other.Of<Partner>().AppliedTo, hero);
    case PartyAction::Withdraw: return forget(hero.Of<Partner>().AppliedTo, other);
    default: return false;
    }
}
// Ends his open questions as if he had done it himself, by those actions for which `isOver` is true.
void EndQuestions(GameServer& server, Hero& hero, const auto& isOver) {
    for (Session* other : server.Players())
        for (const int action : EndsWithoutAnswer)
            if (isOver(action) && EndQuestion(hero, *other->Playing->Self, action))
                other->Send(NewsOf(action, hero.Name));
}
// Nobody can answer somebody who has left the game, nor wait for him.
const EachSignOut questionsOfGone([](GameServer& server, Hero& gone) {
    EndQuestions(server, gone, [](int) { return true; });
});
// Who no longer leads a party can take nobody into it, and who has joined one joins no other.
const EachPartyChange questionsEnd([](GameServer& server, Session& session) {
    EndQuestions(server, *session.Playing->Self, [&](int action) {
        if (action == PartyAction::TakeBack) return !May(session, PartyAction::Invite);
        if (action == PartyAction::RefuseMember) return !May(session, PartyAction::AcceptMember);
        return HasPartyOfPlayers(session);
    });
});

int Expel(GameServer& server, Session& session, Session& other) {
    TellOther(session, other, PartyAction::Expel);
    TakeOut(server, PartnerOf(session).Own, other.Playing->Self->Unique);
    return SUCCESS;
}
int HandOver(GameServer& server, Session& session, Session& other) {
    MakeLeader(server, *PartnerOf(session).Own, other);
    return SUCCESS;
}

// --- Which others there are, and who may do them

struct Deal {
    enum {
        Asks,           // asks the other player whether they want to be in one party
        Accepts,        // answers that; then they are
        ConcernsMember, // concerns a member of the player's party
    } Kind;
    bool IsOfParty = false; // whether the player does it for his party, which he then needs; see May
    int (*Do)(GameServer& server, Session& session, Session& other);
    bool NeedsNewList = false; // whether the members must be told how the party is now; Expel itself does so
};
const std::map<int, Deal> Deals{
    {PartyAction::Invite, {.Kind = Deal::Asks, .IsOfParty = true, .Do = Invite}},
    {PartyAction::Apply, {.Kind = Deal::Asks, .Do = Apply}},
    {PartyAction::AcceptMember, {.Kind = Deal::Accepts, .IsOfParty = true, .Do = AcceptMember, .NeedsNewList = true}},
    {PartyAction::AcceptInvitation, {.Kind = Deal::Accepts, .Do = AcceptInvitation, .NeedsNewList = true}},
    {PartyAction::Expel, {.Kind = Deal::ConcernsMember, .IsOfParty = true, .Do = Expel}},
    {PartyAction::HandOver, {.Kind = Deal::ConcernsMember, .IsOfParty = true, .Do = HandOver, .NeedsNewList = true}},
};

// In a disputed zone, players of different factions can't come together. Parties that already have both can stay as
// they are.
bool AreKeptApart(const GameServer& server, const Session& session, const Session& other) {
    Hero &hero = *session.Playing->Self, &second = *other.Playing->Self;
    return hero.Map == second.Map && server.world.Maps.at(hero.Map).IsDisputed(hero.At) &&
           FactionOf(hero) != FactionOf(second);
}
int WhyNot(const GameServer& server, const Session& session, const Session& other, int action, const Deal& deal) {
    if (deal.IsOfParty && !May(session, action)) return ENUM_ALL_ERROR_PARTY_ERROR_AUTHORITY;
    const Refusal* const refusal =
        deal.Kind == Deal::Asks ? WhyNotReach(*session.Playing->Self, *other.Playing->Self) : nullptr;
    if (refusal) return refusal->Party;
    if (deal.Kind == Deal::ConcernsMember)
        return PartnerOf(other).Own == PartnerOf(session).Own ? SUCCESS : ENUM_ALL_ERROR_PARTY_ERROR_TARGET_MEMBER;
    return AreKeptApart(server, session, other) ? ENUM_ALL_ERROR_PARTY_ERROR_TARGET : SUCCESS;
}
void DealWith(GameServer& server, Session& session, Session& other, int action) {
    SP_Party answer;
    answer.iType = action;
    answer.uUnique = other.Playing->Id;
    answer.strName = other.Playing->Self->Name;
    answer.iVar1 = other.Playing->Self->Job;
    if (std::ranges::count(EndsWithoutAnswer, action) > 0) {
        if (EndQuestion(*session.Playing->Self, *other.Playing->Self, action)) TellOther(session, other, action);
        return session.Send(answer);
    }
    const auto found = Deals.find(action);
    if (found == Deals.end()) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    const Deal& deal = found->second;
    answer.iResult = WhyNot(server, session, other, action, deal);
    if (answer.iResult == SUCCESS) answer.iResult = deal.Do(server, session, other);
    const bool isDone = answer.iResult == SUCCESS;
    if (isDone && deal.Kind != Deal::ConcernsMember) TellOther(session, other, action);
    session.Send(answer);
    if (isDone && deal.NeedsNewList) TellParty(server, session);
}

// --- People whom nobody plays. They can be invited like players, and answer at once; only members of the player's clan
// come along

// Somebody who has lost his connection still has his place in the party.
bool ExpelAbsent(GameServer& server, const Session& session, uint32_t member) {
    const std::shared_ptr<Party> own = PartnerOf(session).Own;
    const bool isAbsent = own && own->Members.Contains(member) && !server.SessionOf(member);
    if (!isAbsent || !IsLeader(session)) return false;
    TakeOut(server, own, member);
    return true;
}
void DealWithMate(GameServer& server, Session& session, const CP_Party& request) {
    const int action = request.iType;
    SP_Party answer;
    answer.iType = action;
    if (action == PartyAction::Expel) {
        const bool goes =
            request.uUnique >= FirstCompanion ? SendMateHome(session) : ExpelAbsent(server, session, request.uUnique);
        return session.Send(answer, goes ? SUCCESS : ENUM_ALL_ERROR_PARTY_ERROR_TARGET);
    }
    const std::string name = request.strName.Text();
    const Hero& hero = *session.Playing->Self;
    const std::shared_ptr<Hero> person = SomebodyNamed(server, hero, name);
    const bool isThere = person && !IsPlayed(*person) && IsThereForOthers(server, *person);
    const bool applies = action == PartyAction::Apply, invites = action == PartyAction::Invite && May(session, action);
    if (!isThere || (!applies && !invites)) return session.Send(answer, ENUM_ALL_ERROR_PARTY_ERROR_TARGET);
    answer.strName = name;
    answer.iVar1 = person->Job;
    if (applies) return session.Send(answer, ENUM_ALL_ERROR_PARTY_ERROR_TARGET_MEMBER); // he has no party to join
    session.Send(answer);
    const Clan::Member* mate = hero.OwnClan ? hero.OwnClan->Find(person->Unique) : nullptr;
    const bool comes = mate && TakeMateAlong(session, *mate);
    session.Send(NewsOf(comes ? PartyAction::AcceptInvitation : PartyAction::DeclineInvitation, name));
}

// --- Requests

// Finds the other player of a request. Most requests contain his name, the others his character's number or his id on
// the map.
Session* OtherOf(GameServer& server, const Session& session, const CP_Party& request) {
    if (request.iType == PartyAction::Expel) return server.SessionOf(request.uUnique);
    const std::string name = request.strName.Text();
    if (const auto named = name.empty() ? nullptr : server.accounts.Named(session.Channel, name))
        return server.SessionOf(named->Unique);
    for (const Player* near : server.FieldOf(session).Players())
        if (name.empty() && near->Id == request.uUnique) return &near->Link;
    return nullptr;
}
void AnswerParty(GameServer& server, Session& session, const CP_Party& request) {
    switch (request.iType) {
    case PartyAction::Make:
    case PartyAction::Change: return SetUp(server, session, request);
    case PartyAction::Leave: return Leave(server, session);
    default: break;
    }
    Session* const other = OtherOf(server, session, request);
    if (other && other != &session) return DealWith(server, session, *other, request.iType);
    DealWithMate(server, session, request);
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

const Answers<AnswerParty, SetCommonTarget> requestsOfParties(Stage::Playing);
} // namespace

} // namespace Server
