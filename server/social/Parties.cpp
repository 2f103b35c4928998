// Parties of up to four players. The first member is the leader; when he leaves, the party ends. Who only loses his
// connection keeps his place for a while.
#include "server/social/Parties.h"
#include "protocol/Limits.h"
#include "protocol/Social.h"
#include "protocol/enums/PartyActions.h"
#include "server/Feature.h"
#include "server/clans/Clan.h"
#include "server/field/Looks.h"
#include "server/social/PartyState.h"

#include <cstring>

namespace Server {

namespace {
constexpr uint32_t SecondsForComingBack = 5 * 60;

// For somebody who has lost his connection.
struct KeptPlace {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // so do parties
    std::shared_ptr<Party> In;                               // null: he has no place to come back to
    uint32_t Until = 0;
};

struct Health {
    int Life = 0, Mana = 0; // in percent
};
Health HealthOf(const Hero& hero, const World& world) {
    const HeroStats most = hero.Stats(world);
    return {LifeInPercent(hero.Hp, most.MaxHp), hero.Mp * 100 / std::max(most.MaxMp, 1)};
}

template <typename Call>
void EachCompanion(GameServer& server, const Party& party, Call call) {
    for (const uint32_t member : party.Members)
        if (const Session* session = server.SessionOf(member); session && session->At == Stage::Playing)
            for (const Field::Companion& each : server.FieldOf(*session).CompanionsOf(*session->Playing))
                call(each, *session);
}
} // namespace

Partner& PartnerOf(const Session& session) {
    return session.Playing->Self->Of<Partner>();
}
bool HasPartyOfPlayers(const Session& session) {
    const std::shared_ptr<Party>& own = PartnerOf(session).Own;
    return own && !own->IsOnlyOfCompany();
}
bool IsLeader(const Session& session) {
    const std::shared_ptr<Party>& own = PartnerOf(session).Own;
    return own && own->Members[0] == session.Playing->Self->Unique;
}

SP_Party_Process NewsOf(int action, const std::string& name) {
    SP_Party_Process news;
    news.iType = action;
    news.strName = name;
    return news;
}
SP_Party SettingsOf(int action, const Party& party) {
    SP_Party answer;
    answer.iType = action;
    answer.uUnique = party.Members[0];
    answer.iVar1 = party.Limit;
    answer.iVar2 = party.SharesItems;
    return answer;
}

// Tells the party which buffs a member has got or lost since it was last told. States such as a stun have no icon
// there.
static void TellBuffs(const GameServer& server, const Session& session, const Party& party) {
    std::set<int>& told = PartnerOf(session).ToldBuffs;
    std::set<int> now;
    for (const auto& [buff, end] : session.Playing->Self->Buffs)
        if (!server.world.Buffs.at(buff).IsState) now.insert(buff);
    const auto tell = [&](int buff, int what) {
        SP_Party_Info news;
        news.dwMemberUnique = session.Playing->Self->Unique;
        news.iType = what;
        news.iValue = buff;
        ToMembers(server, party, news);
    };
    for (const int buff : told)
        if (!now.contains(buff)) tell(buff, PartyNews::BuffLost);
    for (const int buff : now)
        if (!told.contains(buff)) tell(buff, PartyNews::BuffGained);
    told = std::move(now);
}

// What the party's list says of a player, but for his life, his energy and his buffs.
static PartyMemberInfo RowOf(const Session& session) {
    const Hero& hero = *session.Playing->Self;
    PartyMemberInfo row;
    row.charunique = hero.Unique;
    row.fieldunique = session.Playing->Id;
    row.charJob = hero.Job;
    row.name = hero.Name;
    if (!hero.OwnClan) return row;
    row.iMunpaIdx = static_cast<int>(hero.OwnClan->Unique);
    row.stMunpaSimbolInfo = hero.OwnClan->Mark;
    return row;
}
void ListMembers(GameServer& server, const Party& party) {
    SP_Party_MemberInfo news;
    news.iShare = party.SharesItems;
    for (int i = 0; i < party.Members.Count(); ++i) {
        const std::shared_ptr<Hero> hero = server.accounts.Numbered(party.Members[i]);
        if (!hero) continue;
        // Who is away keeps his row, with empty bars.
        Health health;
        PartyMemberInfo& told = hero->Of<Partner>().ToldRow;
        if (const Session* session = server.SessionOf(hero->Unique)) {
            health = HealthOf(*hero, server.world);
            told = RowOf(*session);
        }
        PartyMemberInfo& member = news.PartyMemberInfo[i];
        member = told;
        member.fHp = health.Life;
        member.fMp = health.Mana;
    }
    int place = party.Members.Count();
    EachCompanion(server, party, [&](const Field::Companion& each, const Session&) {
        if (place >= Limits::PartyMembers) return;
        PartyMemberInfo& member = news.PartyMemberInfo[place];
        ++place;
        member.charunique = FirstCompanion + each.Id;
        member.fieldunique = each.Id;
        member.charJob = each.Self->Job;
        member.name = each.Self->Name;
        member.fHp = member.fMp = 100;
    });
    ToMembers(server, party, news);
    for (const uint32_t member : party.Members) // the new list shows no buffs yet
        if (const Session* session = server.SessionOf(member)) {
            PartnerOf(*session).ToldBuffs.clear();
            TellBuffs(server, *session, party);
        }
}

void TellChange(GameServer& server, const List<uint32_t>& members) {
    for (const uint32_t member : members)
        if (Session* session = server.SessionOf(member); session && session->At == Stage::Playing)
            EachPartyChange::CallAll(server, *session);
}
void MakeLeader(const GameServer& server, Party& party, Session& member) {
    const Hero& next = *member.Playing->Self;
    party.Members.Remove(next.Unique);
    party.Members.Insert(0, next.Unique);
    ToMembers(server, party, NewsOf(PartyAction::HandOver, next.Name));
    if (member.At == Stage::Playing) member.Send(SettingsOf(PartyAction::Make, party));
}
void TakeOut(GameServer& server, std::shared_ptr<Party> party, uint32_t who) {
    const List<uint32_t> before = party->Members;
    const auto forget = [&](uint32_t member) {
        const Session* session = server.SessionOf(member);
        if (session && PartnerOf(*session).Own == party) PartnerOf(*session).Own = nullptr;
    };
    party->Members.Remove(who);
    forget(who);
    if (before[0] == who) { // the leader has left, so the party ends
        ToMembers(server, *party, NewsOf(PartyAction::Expel, ""));
        for (const uint32_t member : party->Members) forget(member);
        party->Members.Clear(); // so that nobody comes back to it
    } else {
        ListMembers(server, *party);
    }
    TellChange(server, before);
}

// --- What the members are told

namespace {
// Returns whether he has come back to the party that he was in when he lost his connection.
bool TakePlaceAgain(const Session& session) {
    Hero& hero = *session.Playing->Self;
    const std::shared_ptr<Party> kept = std::exchange(hero.Of<KeptPlace>(), {}).In;
    const bool hasPlace = kept && kept->Members.Contains(hero.Unique);
    if (hasPlace) hero.Of<Partner>().Own = kept;
    return hasPlace;
}
// Ends the player's party if it was only made to show companions.
void EndCompanyParty(Session& session) {
    std::shared_ptr<Party>& own = PartnerOf(session).Own;
    if (!own || HasPartyOfPlayers(session)) return;
    SP_Party end;
    end.iType = PartyAction::Leave;
    end.uUnique = session.Playing->Self->Unique;
    own = nullptr;
    session.Send(end);
}
// The client forgets its party while it loads a map.
void GreetMember(GameServer& server, Session& session) {
    const std::shared_ptr<Party>& own = PartnerOf(session).Own;
    const bool comesBack = TakePlaceAgain(session);
    EndCompanyParty(session); // companions stay on the map that the player has left
    if (!own) return;
    if (IsLeader(session)) session.Send(SettingsOf(PartyAction::Change, *own));
    ListMembers(server, *own);
    SP_Party_Target target;
    target.uUnique = own->Target;
    session.Send(target);
    if (comesBack) TellChange(server, own->Members);
}

// Takes out somebody who hasn't come back in time.
void EndWaiting(GameServer& server, Session& session) {
    const std::shared_ptr<Party> own = PartnerOf(session).Own;
    if (!own) return;
    const auto isLate = [&](uint32_t member) {
        if (server.SessionOf(member)) return false;
        const std::shared_ptr<Hero> away = server.accounts.Numbered(member); // null: the character was deleted
        return !away || away->Of<KeptPlace>().Until <= server.Clock();
    };
    if (const uint32_t* const late = own->Members.Find(isLate)) TakeOut(server, own, *late);
}

// Tells the party how he is, where, and with which buffs, and the first two also of companions whom nobody plays. Its
// list comes anew when he has another name, class or clan, whatever has changed it.
void TellOfMember(GameServer& server, Session& session) {
    const std::shared_ptr<Party> own = PartnerOf(session).Own;
    if (!own) return;
    const PartyMemberInfo row = RowOf(session);
    if (std::memcmp(&row, &PartnerOf(session).ToldRow, sizeof row) != 0) ListMembers(server, *own);
    TellBuffs(server, session, *own);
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
        tell(FirstCompanion + each.Id, {100, 100}, each.At);
}

const Greeting greeting(GreetMember);
const EachSecond waitingForAbsent(EndWaiting), telling(TellOfMember);
const EachSignOut leaving([](GameServer& server, Hero& gone) {
    const std::shared_ptr<Party> own = gone.Of<Partner>().Own;
    if (!own) return;
    const bool mayComeBack = server.accounts.IsInPlay(gone) && !own->IsOnlyOfCompany();
    if (!mayComeBack) return TakeOut(server, own, gone.Unique);
    gone.Of<KeptPlace>() = {.In = own, .Until = server.Clock() + SecondsForComingBack};
    ListMembers(server, *own);
    SP_PartyPos nowhere; // takes him off the maps
    nowhere.dwMemberUnique = gone.Unique;
    ToMembers(server, *own, nowhere);
    TellChange(server, own->Members); // what depends on the members who are there
});
const EachRise rising([](GameServer& server, Player& player) {
    const List<uint32_t> party = PartyOf(player.Link);
    TellChange(server, party.Empty() ? List<uint32_t>{player.Self->Unique} : party);
});
} // namespace

void ListCompanions(GameServer& server, Session& session) {
    std::shared_ptr<Party>& own = PartnerOf(session).Own;
    const bool hasCompany = !server.FieldOf(session).CompanionsOf(*session.Playing).Empty();
    if (!hasCompany) EndCompanyParty(session);
    if (hasCompany && !own) {
        own = std::make_shared<Party>(Party{.Members = {session.Playing->Self->Unique}, .IsOfCompany = true});
        session.Send(SettingsOf(PartyAction::Change, *own));
    }
    if (own) ListMembers(server, *own);
}

List<uint32_t> PartyOf(const Session& session) {
    const std::shared_ptr<Party>& own = PartnerOf(session).Own;
    return own ? own->Members : List<uint32_t>();
}
List<uint32_t> PartyThatWaitsFor(Hero& away) {
    const std::shared_ptr<Party>& kept = away.Of<KeptPlace>().In;
    return kept && kept->Members.Contains(away.Unique) ? kept->Members : List<uint32_t>();
}
bool SharesThings(const Session& session) {
    const std::shared_ptr<Party>& own = PartnerOf(session).Own;
    return own && own->SharesItems;
}
Session* LeaderOf(const GameServer& server, const Session& session) {
    const List<uint32_t> party = PartyOf(session);
    return party.Empty() ? nullptr : server.SessionOf(party[0]);
}
List<Session*> PlayingMembers(const GameServer& server, Session& session) {
    List<Session*> there;
    for (const uint32_t member : PartyOf(session))
        if (Session* other = server.SessionOf(member); other && other->At == Stage::Playing) there.Add(other);
    if (there.Empty()) there.Add(&session);
    return there;
}

} // namespace Server
