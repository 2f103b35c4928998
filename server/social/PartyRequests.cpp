// What players ask of parties: making and changing one, inviting, joining, leaving and leading it.
#include "protocol/Limits.h"
#include "protocol/Social.h"
#include "protocol/enums/PartyActions.h"
#include "server/Feature.h"
#include "server/dungeons/Company.h"
#include "server/field/Looks.h"
#include "server/social/Friends.h"
#include "server/social/Parties.h"
#include "server/social/PartyState.h"

namespace Server {

namespace {
using Limits::PartyMembers;

// Whether the player may do this in his party; some actions are only for the leader.
bool May(const Session& session, int action) {
    return PartyAction::IsForLeader(action) ? IsLeader(session) : PartnerOf(session).Own != nullptr;
}

// These return SUCCESS, or why it isn't possible.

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

// Whether the request would bring players of different factions together in a disputed zone. Parties that already have
// both can stay as they are.
bool CrossesFactions(const GameServer& server, const Session& session, const Session& other, int type) {
    Hero &hero = *session.Playing->Self, &second = *other.Playing->Self;
    const bool joins = type == PartyAction::Invite || type == PartyAction::Apply || type == PartyAction::AcceptMember ||
                       type == PartyAction::AcceptInvitation;
    return joins && hero.Map == second.Map && server.world.Maps.at(hero.Map).IsDisputed(hero.At) &&
           hero.Of<Looks>().Faction != second.Of<Looks>().Faction;
}

// Why the request must be refused, for reasons that concern several kinds of requests; otherwise SUCCESS.
int ReasonAgainst(const GameServer& server, const Session& session, const Session& other, int type) {
    const bool isAboutMember = type == PartyAction::Expel || type == PartyAction::HandOver;
    const bool isForParty = isAboutMember || type == PartyAction::Invite || type == PartyAction::AcceptMember;
    if (isForParty && !May(session, type)) return ENUM_ALL_ERROR_PARTY_ERROR_AUTHORITY;
    const bool asks = type == PartyAction::Invite || type == PartyAction::Apply;
    if (asks && Blocks(*other.Playing->Self, *session.Playing->Self)) return ENUM_ALL_ERROR_PARTY_ERROR_TARGET;
    if (CrossesFactions(server, session, other, type)) return ENUM_ALL_ERROR_PARTY_ERROR_TARGET;
    if (isAboutMember && PartnerOf(other).Own != PartnerOf(session).Own)
        return ENUM_ALL_ERROR_PARTY_ERROR_TARGET_MEMBER;
    return SUCCESS;
}

void TellOther(const Session& session, Session& other, int type) {
    if (other.At == Stage::Playing) other.Send(NewsOf(type, session.Playing->Self->Name));
}

// Invite and Apply ask a question, which stays open until one of the two players ends it.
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
    if (!PartnerOf(leader).Own) return ENUM_ALL_ERROR_PARTY_ERROR_TARGET_MEMBER; // the other one has no party
    if (!May(leader, PartyAction::AcceptMember) || leader.At != Stage::Playing)
        return ENUM_ALL_ERROR_PARTY_ERROR_TARGET;
    PartnerOf(session).AppliedTo = leader.Playing->Self->Unique;
    return SUCCESS;
}
// `member` accepts somebody into his party. That person must have applied to him or been invited by him, and `member`
// must still have the right to do that.
int Accept(const Session& member, int right, const Session& joining, uint32_t asked) {
    if (asked != member.Playing->Self->Unique || !May(member, right)) return ENUM_ALL_ERROR_PARTY_ERROR_TARGET;
    return Enlist(member, joining);
}

int AskOrAnswer(const Session& session, Session& other, int type) {
    Partner &own = PartnerOf(session), &others = PartnerOf(other);
    const uint32_t self = session.Playing->Self->Unique, second = other.Playing->Self->Unique;
    // Both players may end a question at the same time. The second one has nothing to tell any more.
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

// Players can also invite members of their clan whom nobody plays. Those answer at once, and have no party that one
// could join. False when the request is about somebody else.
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

void LeaveParty(GameServer& server, Session& session) {
    SendMateHome(session);
    if (const std::shared_ptr<Party> own = PartnerOf(session).Own) TakeOut(server, own, session.Playing->Self->Unique);
}
// Deals with the other player of a request, and fills in the answer. False when no player is meant, or he isn't there.
bool DealWithPlayer(GameServer& server, Session& session, const CP_Party& request, SP_Party& answer) {
    Session* other = OtherOf(server, session, request);
    if (!other || other == &session) return false;
    answer.uUnique = other->Playing->Id;
    answer.strName = other->Playing->Self->Name;
    answer.iVar1 = other->Playing->Self->Job;
    answer.iResult = DealWith(server, session, *other, request.iType);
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
        LeaveParty(server, session);
    } else if (!DealWithPlayer(server, session, request, answer)) {
        if (AsksMate(server, session, request)) return; // he has answered himself
        const bool isOfMate = type == PartyAction::Expel && request.uUnique >= FirstCompanion;
        if (!isOfMate || !SendMateHome(session)) answer.iResult = ENUM_ALL_ERROR_PARTY_ERROR_TARGET;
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

const Answers<AnswerParty, SetCommonTarget> requestsOfParties(Stage::Playing);
} // namespace

} // namespace Server
