#include "server/castles/Allies.h"
#include "protocol/Castles.h"
#include "protocol/ClanMarks.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Castles.h"
#include "server/Feature.h"
#include "server/ForTrying.h"
#include "server/castles/Siege.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/growth/Callings.h"
#include "server/social/Notices.h"

namespace Server {

namespace {
struct Neighbour {
    uint32_t Unique;
    const char *Name, *Master;
    bool (*Agrees)(const GameServer& server, const Session& session, const Siege& siege);
    const char *Yes, *No;
};
constexpr Neighbour Neighbours[]{
    {911, "해동파", "운해", [](const GameServer&, const Session&, const Siege& siege) { return siege.Trade <= 5; },
     "해동파: 세금이 낮아 장사가 잘됩니다. 돕겠습니다!", "해동파: 세금이 이리 높아서야 도울 수 없습니다."},
    {912, "백운회", "학송", [](const GameServer&, const Session&, const Siege& siege) { return siege.Defences > 0; },
     "백운회: 성을 지켜 낸 분과 함께 싸우겠습니다!", "백운회: 먼저 혼자서 성을 한 번 지켜 보십시오."},
    {913, "송림방", "솔이", // has a feud with the Dragons, who usually want the castle back
     [](const GameServer& server, const Session& session, const Siege&) {
         return AssailantsOn(server, session.Channel)[0] == &Invented::DragonClan;
     },
     "송림방: 그 문파에는 갚을 것이 있습니다. 가겠습니다!", "송림방: 쳐들어오는 문파와 오랜 벗이라 못 갑니다."}};

struct Alliances {
    enum class Stand { WasNotAsked, Thinks, Agrees, Refuses };
    struct Request {
        Stand Is = Stand::WasNotAsked;
        uint32_t At = 0; // when the clan was asked
    };
    std::map<uint32_t, Request> Requests; // by clan

    Stand Of(uint32_t clan) const {
        const auto request = Requests.find(clan);
        return request == Requests.end() ? Stand::WasNotAsked : request->second.Is;
    }
    void ReadOlder(const Json& from) { // a list of those who have agreed; the others can be asked again
        for (int i = 0; i < from["Agreed"].Count(); ++i)
            Requests[static_cast<uint32_t>(from["Agreed"][i].Int())].Is = Stand::Agrees;
    }
};
using Stand = Alliances::Stand;

void Answer(GameServer& server, Session& session) {
    const uint32_t thinks = ForTrying::IsWorldReady ? 5 : 40;
    Hero& hero = *session.Playing->Self;
    Alliances& own = hero.Of<Alliances>();
    for (const Neighbour& clan : Neighbours) {
        if (own.Of(clan.Unique) != Stand::Thinks) continue;
        Alliances::Request& request = own.Requests.at(clan.Unique);
        if (server.Clock() < request.At + thinks) continue;
        const bool agrees = clan.Agrees(server, session, hero.Of<Siege>());
        request.Is = agrees ? Stand::Agrees : Stand::Refuses;
        return TellOne(session, NoticeLook::Banner, agrees ? clan.Yes : clan.No); // others answer a moment later
    }
}
const EachSecond answers(Answer);
} // namespace

static uint32_t ClanIn(const CP_CastleProcess& request) {
    return static_cast<uint32_t>(request._i32Value2);
}
// What the client can do with a clan: ask it, take that back, or nothing.
static Alliance_RequestType ButtonFor(Stand clan) {
    switch (clan) {
    case Stand::WasNotAsked: return Alliance_RequestType::Alliance_Request;
    case Stand::Refuses: return Alliance_RequestType::None;
    default: return Alliance_RequestType::Alliance_Request_Cancel;
    }
}
void Allies::Tell(GameServer&, Session& session, const CP_CastleProcess&, SP_CastleProcess&) {
    const Alliances& own = session.Playing->Self->Of<Alliances>();
    SP_CASTLE_ALLIANCE_LIST answer;
    int place = 0;
    for (const Neighbour& other : Neighbours) {
        CastleAllianceInfo& clan = answer._stCastleAllanceInfo[place++];
        clan._ui32GuildUnique = other.Unique;
        clan._stGuildName = other.Name;
        clan._stMasterName = other.Master;
        clan._i32SYMBOL = NumberOfMark(MarkOfInvented(other.Name));
        clan._i32AliianceAleady = static_cast<int>(ButtonFor(own.Of(other.Unique)));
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
    if (found == std::end(Neighbours)) return;
    SP_CASTLE_ALLIANCE_DETAIL answer;
    answer._ui32GuildUnique = clan;
    constexpr int FirstPerson = 7; // the clans take people in turn from this one on, so that nobody is in two clans
    const int neighbour = static_cast<int>(found - Neighbours);
    for (int i = 0; i < Members; ++i) {
        const int person = FirstPerson + neighbour + static_cast<int>(std::size(Neighbours)) * i;
        const int job = Invented::JobOf(person);
        CastleAllianceMember& member = answer.MunpaMemberList[i];
        member._ui32CharUnique = clan * 10 + static_cast<uint32_t>(i);
        member._strCharName = i == 0 ? found->Master : Invented::PeopleElsewhere[person % People];
        member._ui32MemberInfo = member.Job.Of(job) | member.Body.Of(BodyOfJob(job, Invented::GenderOf(person)));
        member._i32Myungho = Members - i;
        member._ui32Contribution = static_cast<uint32_t>(OfMaster - LessForEach * i);
    }
    session.Send(answer);
}

int Allies::Ask(GameServer& server, Session& session, const CP_CastleProcess& request) {
    using enum SupportRefusal;
    const uint32_t clan = ClanIn(request);
    Hero& hero = *session.Playing->Self;
    Alliances& own = hero.Of<Alliances>();
    const Stand before = own.Of(clan);
    if (!hero.LeadsClan() || !hero.Of<Siege>().Holds() || before == Stand::Refuses ||
        std::ranges::find(Neighbours, clan, &Neighbour::Unique) == std::end(Neighbours))
        return static_cast<int>(CantBeAsked);
    if (before != Stand::WasNotAsked) return static_cast<int>(IsAskedAlready);
    own.Requests[clan] = {Stand::Thinks, server.Clock()};
    return SUCCESS;
}
int Allies::TakeBack(GameServer&, Session& session, const CP_CastleProcess& request) {
    const uint32_t clan = ClanIn(request);
    Alliances& own = session.Playing->Self->Of<Alliances>();
    if (own.Of(clan) != Stand::Thinks && own.Of(clan) != Stand::Agrees) return ENUM_ALL_ERROR_FAILED;
    own.Requests.erase(clan);
    return SUCCESS;
}

int Allies::Come(const GameServer& server, Field& field, Hero& owner) {
    const Alliances asked = std::exchange(owner.Of<Alliances>(), {});
    const auto comes = [&](const Neighbour& clan) { return asked.Of(clan.Unique) == Stand::Agrees; };
    const int clans = static_cast<int>(std::ranges::count_if(Neighbours, comes));
    if (clans == 0) return 0;
    NpcKind kind = server.world.Npcs.at(AlliedWarriors);
    kind.Hp *= clans;
    field.Train(kind);
    field.Raise(AlliedWarriors);
    return clans;
}

} // namespace Server
