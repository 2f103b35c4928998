// The older way into party dungeons. The leader calls the party to a check, the members say that they are ready, and
// when the leader presses the button again the dungeon begins.
#include "protocol/Dungeons.h"
#include "protocol/enums/PartyActions.h"
#include "server/Feature.h"
#include "server/dungeons/PartyDungeon.h"
#include "server/dungeons/Places.h"
#include "server/social/Parties.h"

namespace Server::Places {

namespace {
struct Check {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // after signing in again he must call anew
    int Dungeon = 0;                                  // 0: the party wasn't called
    std::set<uint32_t> Ready;
};
// Lists who is ready. True when all members who are playing now can come and are ready; the dungeon doesn't wait for
// the others. The leader, who is the first, needn't say that he is ready.
bool ListReady(GameServer& server, const List<uint32_t>& members, const List<Session*>& party, const Check& check,
               const DungeonKind* place, SP_PARTYDUNGEON& answer) {
    bool areReady = true;
    for (int i = 0; i < std::min<int>(members.Count(), answer.stMemberInfo.Count()); i++) {
        Session* member = server.SessionOf(members[i]);
        if (!member || !party.Contains(member)) continue; // he is away or between maps, so his row stays empty
        const Player& player = *member->Playing;
        const bool isReady = check.Ready.contains(player.Self->Unique);
        const bool canCome = ReasonAgainstParty(server, *member, place) == SUCCESS;
        answer.stMemberInfo[i] = {player.Self->Unique, player.Id, isReady ? 1 : 0, canCome ? 0 : 1, player.Self->Level};
        areReady = areReady && canCome && (isReady || i == 0);
    }
    return areReady;
}
// The leader's first press calls the party. A later one begins the dungeon if all are ready.
void CallParty(GameServer& server, Session& leader, Check& check, const DungeonKind& place, SP_PARTYDUNGEON& answer) {
    const bool isCalled = check.Dungeon == place.Number();
    if (!isCalled) check = {.Dungeon = place.Number()};
    const List<Session*> party = PlayingMembers(server, leader);
    const bool areReady = ListReady(server, PartyOf(leader), party, check, &place, answer);
    if (isCalled && areReady) {
        for (Session* each : party) EnterPlace(server, *each, place);
        check = {};
        return;
    }
    answer.iType = DungeonCall::Called; // sent again for members who have come since
    for (Session* each : party) each->Send(answer);
}
void SayReady(GameServer& server, Session& member, Check& check, const DungeonKind& place, SP_PARTYDUNGEON& answer) {
    const uint32_t own = member.Playing->Self->Unique;
    if (answer.iType == DungeonCall::Ready)
        check.Ready.insert(own);
    else
        check.Ready.erase(own);
    const List<Session*> party = PlayingMembers(server, member);
    ListReady(server, PartyOf(member), party, check, &place, answer);
    for (Session* each : party) each->Send(answer);
}
void CheckParty(GameServer& server, Session& session, const CP_PARTYDUNGEON& request) {
    using namespace DungeonCall;
    const DungeonKind* place = Find(server, Way::Party, request.iPartyDungeonIndex);
    Session* leader = LeaderOf(server, session);
    SP_PARTYDUNGEON answer;
    answer.iType = request.iType;
    answer.iPartyDungeonIndex = request.iPartyDungeonIndex;
    const auto refuse = [&] { session.Send(answer, ENUM_ALL_ERROR_PARTY_DUNGEON_STATE); };
    if (!place || !leader || leader->At != Stage::Playing) return refuse();
    Check& check = leader->Playing->Self->Of<Check>();
    if (leader == &session)
        return request.iType == Start ? CallParty(server, session, check, *place, answer) : refuse();
    const bool isAnswer = request.iType == Ready || request.iType == NotReady;
    if (!isAnswer || check.Dungeon != place->Number()) return refuse();
    SayReady(server, session, check, *place, answer);
}
// On a new map the older window closes. So a leader must call again, and others must say again that they are ready.
const Greeting elsewhere([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    hero.Of<Check>() = {};
    if (const Session* leader = LeaderOf(server, session)) leader->Playing->Self->Of<Check>().Ready.erase(hero.Unique);
});

const Answers<CheckParty> checks(Stage::Playing);
} // namespace

} // namespace Server::Places
