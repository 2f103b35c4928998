// Allies and enemies of clans. Whoever leads one asks another to be its ally; invented ones agree if they have room.
#include "protocol/Clans.h"
#include "protocol/Limits.h"
#include "protocol/Login.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/ClanActions.h"
#include "server/Feature.h"
#include "server/Player.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/clans/Membership.h"

namespace Server {

namespace {
// Both limits come from the protocol.
constexpr size_t MostAllies = Limits::Allies, MostEnemies = Limits::Enemies;

// Tells all members. Those who help to lead the clan also see a message.
void Tell(GameServer& server, const Clan& clan, int news, const Clan& other) {
    // The record describes the other clan to the members of this one, so TellBoth has to call this
    // twice with the clans swapped.
    SP_Munpa_Alliance record;
    record.iType = news;
    record.uTargetUnique = other.Unique;
    record.name = other.Name;
    record.masterName = other.Master().Name;
    record.IDisposition = other.Mark;
    for (Session* member : MembersThere(server, clan)) {
        record.broadcast = !member->Playing->Self->HelpsToLead();
        member->Send(record);
        if (news == AllianceNews::WasAsked) TellBadge(*member, BadgeNews::AllianceRequest);
    }
}
void TellBoth(GameServer& server, const Clan& one, int news, const Clan& other) {
    Tell(server, one, news, other);
    Tell(server, other, news, one);
}

// Each clan's log names the other one, so the same event is noted once on either side.
void NoteBoth(const GameServer& server, Clan& one, ClanEvent event, Clan& other) {
    one.Note(server, event, other.Name);
    other.Note(server, event, one.Name);
}

// --- What a clan can ask for. Each returns a result code, and tells the members when it has worked

int Ally(GameServer& server, Clan& own, Clan& other) {
    // Both limits are checked before anything changes, so a refusal leaves the proposal open, and
    // it can still be accepted when there is room.
    if (own.Others.Allies.size() >= MostAllies) return ENUM_ALL_ERROR_MUNPA_FRIEND_COUNT;
    if (other.Others.Allies.size() >= MostAllies) return ENUM_ALL_ERROR_MUNPA_FRIEND_COUNT_TARGET;
    // Whichever side has asked, the proposal is settled now; erasing one that isn't there does
    // nothing. The alliance is then stored with both clans, which EndAlliance relies on.
    own.Others.Asked.erase(other.Unique);
    other.Others.Asked.erase(own.Unique);
    own.Others.Allies.insert(other.Unique);
    other.Others.Allies.insert(own.Unique);
    NoteBoth(server, own, ClanEvent::Allied, other);
    TellBoth(server, own, AllianceNews::Allied, other);
    return SUCCESS;
}
int Propose(GameServer& server, Clan& own, Clan& other) {
    Clan::Relations &ours = own.Others, &theirs = other.Others;
    if (ours.Allies.contains(other.Unique)) return ENUM_ALL_ERROR_MUNPA_FRIEND_ALREADY_ALLIEMCE;
    // DeclareEnemy stores enmity only with the clan that declares it, so both sides have to be
    // searched.
    if (ours.Enemies.contains(other.Unique) || theirs.Enemies.contains(own.Unique))
        return ENUM_ALL_ERROR_MUNPA_FRIEND_ALREADY_ENEMY;
    // One open proposal between two clans is enough, whoever made it. EndProposal can then tell
    // from the sets who has asked.
    if (ours.Asked.contains(other.Unique) || theirs.Asked.contains(own.Unique))
        return ENUM_ALL_ERROR_MUNPA_FRIEND_REQUEST_ALREADY;
    // Open proposals count like allies, so that all of them could be accepted. If the limit were
    // 5, a clan with 3 allies and 2 open proposals couldn't ask again.
    if (ours.Allies.size() + ours.Asked.size() >= MostAllies) return ENUM_ALL_ERROR_MUNPA_FRIEND_COUNT;
    // Where no player leads the other clan, nobody could accept later, so it agrees within this
    // call.
    const bool answersAtOnce = !PlayedMaster(server, other);
    // The result of Ally is ignored below, so its room has to be checked here; otherwise the
    // proposal would stay open without an alliance. A clan led by a player is checked when it
    // accepts.
    if (answersAtOnce && theirs.Allies.size() >= MostAllies) return ENUM_ALL_ERROR_MUNPA_FRIEND_COUNT_TARGET;
    // Stored before Ally runs, which takes it out again. Members hear of the proposal first and of
    // the alliance after it.
    ours.Asked.insert(other.Unique);
    Tell(server, own, AllianceNews::HasAsked, other);
    Tell(server, other, AllianceNews::WasAsked, own);
    if (answersAtOnce) Ally(server, own, other);
    return SUCCESS;
}
int Accept(GameServer& server, Clan& own, Clan& other) {
    // Only a proposal that the other clan made counts, so a clan can't accept its own.
    const bool isAsked = other.Others.Asked.contains(own.Unique);
    return isAsked ? Ally(server, own, other) : int{ENUM_ALL_ERROR_MUNPA_FRIEND_TARGET};
}
int EndProposal(GameServer& server, Clan& own, Clan& other) { // its own one, or else that of the other clan
    // Who has asked decides which news is sent, not whether the client wanted to turn down or to
    // take back.
    if (own.Others.Asked.erase(other.Unique) != 0)
        TellBoth(server, own, AllianceNews::Withdrawn, other);
    else if (other.Others.Asked.erase(own.Unique) != 0)
        TellBoth(server, own, AllianceNews::TurnedDown, other);
    else
        return ENUM_ALL_ERROR_MUNPA_FRIEND_TARGET;
    return SUCCESS;
}
int EndAlliance(GameServer& server, Clan& own, Clan& other) {
    // Looking at the own set is enough, because Ally fills both; both are emptied here as well.
    if (own.Others.Allies.erase(other.Unique) == 0) return ENUM_ALL_ERROR_MUNPA_FRIEND_NOT_ALLIEMCE;
    other.Others.Allies.erase(own.Unique);
    NoteBoth(server, own, ClanEvent::AllianceEnded, other);
    TellBoth(server, own, AllianceNews::AllianceEnded, other);
    return SUCCESS;
}
// This is one-sided: the other clan isn't told and notes nothing, and it may declare its own
// enmity.
int DeclareEnemy(GameServer& server, Clan& own, Clan& other) {
    Clan::Relations& ours = own.Others;
    if (ours.Allies.contains(other.Unique)) return ENUM_ALL_ERROR_MUNPA_ENEMY_TARGET_ALLIEMCE;
    if (ours.Enemies.contains(other.Unique)) return ENUM_ALL_ERROR_MUNPA_FRIEND_ALREADY_ENEMY;
    if (ours.Enemies.size() >= MostEnemies) return ENUM_ALL_ERROR_MUNPA_ENEMY_COUNT;
    // Comes after all refusals, so that a refused declaration doesn't cost a proposal. The result
    // is ignored, since having no proposal to end is fine here.
    EndProposal(server, own, other);
    ours.Enemies.insert(other.Unique);
    own.Note(server, ClanEvent::MadeEnemy, other.Name);
    Tell(server, own, AllianceNews::Hostile, other);
    return SUCCESS;
}
// Ends only the enmity that this clan declared. One declared by the other clan stays, and Propose
// keeps refusing because of it.
int MakePeace(GameServer& server, Clan& own, Clan& other) {
    if (own.Others.Enemies.erase(other.Unique) == 0) return ENUM_ALL_ERROR_MUNPA_FRIEND_TARGET;
    own.Note(server, ClanEvent::Reconciled, other.Name);
    Tell(server, own, AllianceNews::PeaceMade, other);
    return SUCCESS;
}
int Change(GameServer& server, Clan& own, Clan& other, int request) {
    switch (request) {
    case AllianceRequest::Propose: return Propose(server, own, other);
    case AllianceRequest::Accept: return Accept(server, own, other);
    case AllianceRequest::TurnDown:
    case AllianceRequest::TakeBack: return EndProposal(server, own, other);
    case AllianceRequest::EndAlliance: return EndAlliance(server, own, other);
    case AllianceRequest::DeclareEnemy: return DeclareEnemy(server, own, other);
    case AllianceRequest::MakePeace: return MakePeace(server, own, other);
    default: return ENUM_ALL_ERROR_FAILED;
    }
}

void ChangeRelation(GameServer& server, Session& session, const CP_Munpa_Alliance& request) {
    const Hero& hero = *session.Playing->Self;
    const std::string name = request.strName;
    auto other = server.ClanOf(request.uTargetUnique);
    // A name that belongs to a clan wins over the number. If no clan has that name, the clan found
    // by its number stays chosen.
    if (!name.empty())
        for (const auto& clan : server.accounts.Clans)
            if (clan->Name == name) other = clan;
    SP_Munpa_Alliance refusal; // only refusals are sent from here; Change tells the members when it has worked
    refusal.iType = request.iType;
    // The right is asked first, because the branches after it read OwnClan and need it to be
    // there.
    if (!hero.MayInClan(ClanRight::ChooseFriends))
        refusal.iResult = ENUM_ALL_ERROR_MUNPA_FRIEND_GRADE;
    else if (!other || other->Unique == hero.OwnClan->Unique)
        refusal.iResult = ENUM_ALL_ERROR_MUNPA_FRIEND_TARGET;
    else
        refusal.iResult = Change(server, *hero.OwnClan, *other, request.iType);
    if (refusal.iResult != SUCCESS) session.Send(refusal);
}
const Answers<ChangeRelation> relations(Stage::Playing);
} // namespace

// The player must be in a clan, as OwnClan is used here without a check.
void TellRelations(GameServer& server, Session& session) {
    const Clan& own = *session.Playing->Self->OwnClan;
    SP_Munpa_AllianceInfo all;
    int allies = 0, enemies = 0, proposals = 0;
    const auto add = [](auto& slots, int& place, const Clan& clan, bool isReceived) {
        // When a list is full, further clans are left out.
        if (!slots.Has(place)) return;
        MunpaList_Simple& slot = slots[place++];
        slot.uMUnique = clan.Unique;
        slot.name = clan.Name;
        slot.masterName = clan.Master().Name;
        slot.markIDX = clan.Mark;
        slot.i32Type = isReceived ? AllianceProposal::Received : AllianceProposal::Sent;
    };
    // Goes through all clans instead of the own sets, because a received proposal is stored only
    // with the clan that made it.
    for (const auto& clan : server.accounts.Clans) {
        const bool hasAsked = clan->Others.Asked.contains(own.Unique);
        if (own.Others.Allies.contains(clan->Unique)) add(all.MunpaList_Alliance, allies, *clan, false);
        if (own.Others.Enemies.contains(clan->Unique)) add(all.MunpaList_Enemy, enemies, *clan, false);
        if (hasAsked || own.Others.Asked.contains(clan->Unique)) add(all.MunpaList_Request, proposals, *clan, hasAsked);
    }
    session.Send(all);
}

} // namespace Server
