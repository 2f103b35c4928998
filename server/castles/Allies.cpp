/*
 * Lets the owner of a castle gather helpers from a fixed table of invented clans and turns them
 * into one group of warriors when the war comes. The clans he has won over are kept as a set of
 * their numbers with his character. Ask and TakeBack change that set, Tell shows it next to the
 * table, and Come empties it and makes the warriors stronger by its size. TellMembers doesn't
 * touch the set: it makes up the same members for a clan each time, from the clan's place in the
 * table.
 */
#include "server/castles/Allies.h"
#include "protocol/Castles.h"
#include "protocol/ClanMarks.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Castles.h"
#include "server/Feature.h"
#include "server/castles/Siege.h"
#include "server/clans/Clan.h"
#include "server/growth/Callings.h"

namespace Server {

namespace {
struct Neighbour {
    uint32_t Unique;
    const char *Name, *Master;
};
// The order counts: it sets the slot of each clan in the list for the client, and which people
// TellMembers gives it.
constexpr Neighbour Neighbours[]{{911, "해동파", "운해"}, {912, "백운회", "학송"}, {913, "송림방", "솔이"}};

struct Alliances {
    std::set<uint32_t> Agreed; // the clans that come to the next war

    void ReadOlder(const Json& from) { // older servers have saved what each clan had answered
        constexpr int Refused = 3;
        // Each saved entry is a pair of the clan's number and its answer. Every answer but a
        // refusal counts as agreed.
        for (int i = 0; i < from["Requests"].Count(); ++i)
            if (const Json request = from["Requests"][i]; request[1]["Is"].Int() != Refused)
                Agreed.insert(static_cast<uint32_t>(request[0].Int()));
    }
};
} // namespace

// A negative number turns into a huge one, such as -1 into 4294967295, which matches no clan in
// the table.
static uint32_t ClanIn(const CP_CastleProcess& request) {
    return static_cast<uint32_t>(request._i32Value2);
}
void Allies::Tell(GameServer&, Session& session, const CP_CastleProcess&, SP_CastleProcess&) {
    using enum Alliance_RequestType;
    const std::set<uint32_t>& agreed = session.Playing->Self->Of<Alliances>().Agreed;
    SP_CASTLE_ALLIANCE_LIST answer;
    int place = 0;
    for (const Neighbour& other : Neighbours) {
        CastleAllianceInfo& clan = answer._stCastleAllanceInfo[place++];
        clan._ui32GuildUnique = other.Unique;
        clan._stGuildName = other.Name;
        clan._stMasterName = other.Master;
        clan._i32SYMBOL = NumberOfMark(MarkOfInvented(other.Name));
        // Tells the client which request is open next: to cancel for a clan that has agreed, to
        // ask for the others.
        clan._i32AliianceAleady =
            static_cast<int>(agreed.contains(other.Unique) ? Alliance_Request_Cancel : Alliance_Request);
    }
    session.Send(answer);
}
// Tells the members of a clan nearby: its master, and invented people of other servers, each with a lower rank and
// contribution than the one before.
void Allies::TellMembers(GameServer&, Session& session, const CP_CastleProcess& request, SP_CastleProcess&) {
    constexpr int Members = 4, People = static_cast<int>(std::size(Invented::PeopleElsewhere));
    // the master's contribution, and how much less each next member has
    constexpr int OfMaster = 12'400, LessForEach = 2'900;
    const uint32_t clan = ClanIn(request);
    const auto* found = std::ranges::find(Neighbours, clan, &Neighbour::Unique);
    // A clan that isn't in the table gets no answer at all.
    if (found == std::end(Neighbours)) return;
    SP_CASTLE_ALLIANCE_DETAIL answer;
    answer._ui32GuildUnique = clan;
    constexpr int FirstPerson = 7; // the clans take people in turn from this one on, so that nobody is in two clans
    const int neighbour = static_cast<int>(found - Neighbours);
    for (int i = 0; i < Members; ++i) {
        // Steps by the number of clans: the first takes 7, 10, 13 and 16, the second 8, 11, 14 and
        // 17. For the master this only decides job and gender, as his name comes from the table.
        const int person = FirstPerson + neighbour + static_cast<int>(std::size(Neighbours)) * i;
        const int job = Invented::JobOf(person);
        CastleAllianceMember& member = answer.MunpaMemberList[i];
        member._ui32CharUnique = clan * 10 + static_cast<uint32_t>(i);
        member._strCharName = i == 0 ? found->Master : Invented::PeopleElsewhere[person % People];
        member._ui32MemberInfo = member.Job.Of(job) | member.Body.Of(BodyOfJob(job, Invented::GenderOf(person)));
        member._i32Myungho = Members - i;
        // Gives 12400, 9500, 6600 and 3700. A sixth member would come to -2100, which the cast
        // would turn into a huge number.
        member._ui32Contribution = static_cast<uint32_t>(OfMaster - LessForEach * i);
    }
    session.Send(answer);
}

int Allies::Ask(GameServer&, Session& session, const CP_CastleProcess& request) {
    const uint32_t clan = ClanIn(request);
    Hero& hero = *session.Playing->Self;
    // Only numbers from the table may enter the set, since Come counts its entries without looking
    // at them.
    const bool isKnown = std::ranges::find(Neighbours, clan, &Neighbour::Unique) != std::end(Neighbours);
    if (!isKnown || !hero.LeadsClan() || !hero.Of<Siege>().Holds())
        return static_cast<int>(SupportRefusal::CantBeAsked);
    const bool isNew = hero.Of<Alliances>().Agreed.insert(clan).second;
    return isNew ? SUCCESS : static_cast<int>(SupportRefusal::IsAskedAlready);
}
int Allies::TakeBack(GameServer&, Session& session, const CP_CastleProcess& request) {
    const bool wasAsked = session.Playing->Self->Of<Alliances>().Agreed.erase(ClanIn(request)) != 0;
    return wasAsked ? SUCCESS : ENUM_ALL_ERROR_FAILED;
}

void Allies::Come(const GameServer& server, Field& field, Hero& owner) {
    // The set is emptied as it is counted, so the same promises can't bring help twice.
    const auto clans = static_cast<int>(std::exchange(owner.Of<Alliances>(), {}).Agreed.size());
    if (clans == 0) return;
    // This is a copy, so the multiplied life doesn't change the kind that the world keeps. Three
    // clans bring warriors with three times the life, not three groups.
    NpcKind kind = server.world.Npcs.at(AlliedWarriors);
    kind.Hp *= clans;
    field.Train(kind);
    field.Raise(AlliedWarriors);
}

} // namespace Server
