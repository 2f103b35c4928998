// Party dungeons: the leader asks the others, and all go in together. The older window lets them get ready in its own
// way: see PartyCheck.cpp.
#include "server/dungeons/PartyDungeon.h"
#include "protocol/ClanMarks.h"
#include "protocol/Dungeons.h"
#include "protocol/Limits.h"
#include "protocol/PartyRewards.h"
#include "protocol/TitlesOfLevels.h"
#include "protocol/enums/DungeonActions.h"
#include "server/Table.h"
#include "server/clans/Clan.h"
#include "server/dungeons/Places.h"
#include "server/field/Deaths.h"
#include "server/growth/Callings.h"
#include "server/items/Bag.h"
#include "server/social/Parties.h"

namespace Server {

namespace Places {
void LeadOutOfParty(GameServer& server, Session& session) {
    session.Send(SP_PARTY_DUNGEON_CLEAR());
    EndVisitIn(server, *session.Playing->Self, Limits::SecondsToLeave);
}

namespace {
int TicketItem(const World& world) {
    return world.Define("PartyDungeon_TicketID");
}
const Table::Row* PartyRow(const GameServer& server, const DungeonKind& place) {
    return server.world.ClientTable("PartyDungeonInfo")
        .Find({{"index", place.Number()}, {"difficulty", place.Floor()}});
}
int NeededTickets(const GameServer& server, const DungeonKind& place) {
    const Table::Row* row = PartyRow(server, place);
    return row ? row->Int("tickets") : 0;
}
} // namespace

// Each player needs tickets, but only pays them for his reward. He can use more of them for a larger reward.
int ReasonAgainstParty(const GameServer& server, Session& session, const DungeonKind* place) {
    if (const int reason = ReasonNotToEnter(server, session, place)) return reason;
    const Table::Row* row = PartyRow(server, *place);
    if (row && !IsOpenToday(server, *row)) return ENUM_ALL_ERROR_PARTY_DUNGEON_SET_OPEN_DAY;
    const int title = TitleOf(*session.Playing->Self);
    for (const char* wanted : {"title", "titleNeeded"})
        if (row && !TitlesOfLevels::Reaches(title, row->Int(wanted))) return ENUM_ALL_ERROR_PARTY_DUNGEON_MYUNHO;
    const bool hasTickets =
        CountFree(*session.Playing->Self, TicketItem(server.world)) >= NeededTickets(server, *place);
    return hasTickets ? SUCCESS : ENUM_ALL_ERROR_PARTY_DUNGEON_REWARD_TICKET;
}

bool GoesBackToParty(const GameServer& server, Hero& hero) {
    Visit& own = hero.Dungeon;
    if (!own.Place || own.WayIn() != Way::Party || own.IsOver()) return false;
    const Visit* others = nullptr;
    for (const uint32_t member : PartyThatWaitsFor(hero))
        if (const Session* other = server.SessionOf(member)) {
            const Visit& beside = other->Playing->Self->Dungeon;
            if (beside.Place == own.Place && !beside.IsOver()) others = &beside;
        }
    if (!others) return false;
    own.Progress = std::max(own.Progress, others->Progress); // they count together
    if (hero.Hp <= 0) {
        StandUp(hero, server.world);
        hero.At = server.world.Maps.at(hero.Map).Start;
    }
    return true;
}

namespace {
// The party dungeon that a leader has chosen. It begins when all others have said that they are ready.
struct PartyPlan {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // clients only wait ten seconds for an answer
    Passing<const DungeonKind*> Place;                       // null: nobody was asked
    std::map<uint32_t, bool> IsReady;                        // whether each of the others is ready
};
bool IsLeading(const GameServer& server, Session& session) {
    return PartyOf(session).Empty() || LeaderOf(server, session) == &session;
}
void ListMembers(SP_PARTY_DUNGEON_SETTING& answer, const List<Session*>& party) {
    for (int i = 0; i < std::min(party.Count(), answer.sPartyDungeonMemberInfo.Count()); i++) {
        const Hero& hero = *party[i]->Playing->Self;
        PartyDungeonMemberInfo& member = answer.sPartyDungeonMemberInfo[i];
        member.dwCharunique = hero.Unique;
        member.charName = hero.Name;
        if (!hero.OwnClan) continue;
        member.munpaName = hero.OwnClan->Name;
        member.imunpaIconIDX = NumberOfMark(hero.OwnClan->Mark);
    }
}
void AskOthers(Session& leader, const List<Session*>& party, const DungeonKind& place) {
    PartyPlan& plan = leader.Playing->Self->Of<PartyPlan>();
    plan = {.Place = &place};
    SP_PARTY_DUNGEON_CONFIRM question;
    question.i32PartyDungeonIndex = place.Number();
    question.i32PartyDungeonDifficulty = place.Floor();
    question.dwCharName = leader.Playing->Self->Name;
    for (Session* other : party) {
        if (other == &leader) continue;
        plan.IsReady[other->Playing->Self->Unique] = false;
        other->Send(question);
    }
}
void EnterParty(GameServer& server, Session& session, const CP_PARTY_DUNGEON_SETTING& request) {
    const DungeonKind* place =
        Find(server, Way::Party, request.i32PartyDungeonIndex, request.i32PartyDungeonDifficulty);
    SP_PARTY_DUNGEON_SETTING answer;
    answer.i32PartyDungeonIndex = request.i32PartyDungeonIndex;
    answer.i32PartyDungeonDifficulty = request.i32PartyDungeonDifficulty;
    answer.result = !IsLeading(server, session) ? int{ENUM_ALL_ERROR_PARTY_DUNGEON_SET_PARTY_LEADER}
                                                : ReasonAgainstParty(server, session, place);
    const List<Session*> party = PlayingMembers(server, session);
    ListMembers(answer, party);
    session.Send(answer);
    if (answer.result != SUCCESS) return;
    AskOthers(session, party, *place);
    const bool isAlone = session.Playing->Self->Of<PartyPlan>().IsReady.empty();
    if (isAlone) EnterPlace(server, session, *place);
}
void CallOff(GameServer& server, Session& session, const CP_PARTY_DUNGEON_CANCLE&) {
    if (!IsLeading(server, session)) return session.Send(SP_PARTY_DUNGEON_CANCLE());
    session.Playing->Self->Of<PartyPlan>() = {};
    for (Session* other : PlayingMembers(server, session)) other->Send(SP_PARTY_DUNGEON_CANCLE());
}
void AnswerLeader(GameServer& server, Session& session, const CP_PARTY_DUNGEON_CONFIRM_RESULT& request) {
    using namespace ReadyAnswer;
    const uint32_t own = session.Playing->Self->Unique;
    SP_PARTY_DUNGEON_CONFIRM_RESULT answer;
    answer.i32Charunique = own;
    answer.result = request.result;
    session.Send(answer);

    Session* leader = LeaderOf(server, session);
    if (!leader || leader->At != Stage::Playing) return;
    PartyPlan& plan = leader->Playing->Self->Of<PartyPlan>();
    const auto asked = plan.IsReady.find(own);
    if (asked == plan.IsReady.end()) { // the leader has called it off while the question was still opening
        if (request.result == Ready) session.Send(SP_PARTY_DUNGEON_CANCLE()); // or his client would wait for ever
        return;
    }
    SP_PARTY_DUNGEON_CONFIRM_RESULT news = answer; // for the leader
    const int reason = request.result == Ready ? ReasonAgainstParty(server, session, plan.Place) : SUCCESS;
    if (reason != SUCCESS) {
        server.Refuse(session, reason);
        news.result = CantCome;
    }
    asked->second = news.result == Ready;
    leader->Send(news);
}
// Tells the leader when somebody leaves the party or the game instead of answering.
const EachSecond watchingTheParty([](GameServer& server, Session& session) {
    std::map<uint32_t, bool>& asked = session.Playing->Self->Of<PartyPlan>().IsReady;
    if (asked.empty()) return;
    const List<uint32_t> party = PartyOf(session);
    std::erase_if(asked, [&](const auto& member) {
        if (party.Contains(member.first) && server.SessionOf(member.first)) return false;
        SP_PARTY_DUNGEON_CONFIRM_RESULT news;
        news.i32Charunique = member.first;
        news.result = ReadyAnswer::HasLeft;
        session.Send(news);
        return true;
    });
});
// Nobody waits for a leader who has left the game.
const EachSignOut planOfGone([](GameServer& server, Hero& gone) {
    const auto asked = std::exchange(gone.Of<PartyPlan>(), {}).IsReady;
    for (const auto& [member, isReady] : asked)
        if (Session* other = server.SessionOf(member)) other->Send(SP_PARTY_DUNGEON_CANCLE());
});
void StartParty(GameServer& server, Session& session, const CP_PARTY_DUNGEON_START&) {
    PartyPlan& plan = session.Playing->Self->Of<PartyPlan>();
    const DungeonKind* place = plan.Place;
    const List<Session*> party = PlayingMembers(server, session);
    const bool isWaiting = std::ranges::any_of(party, [&](const Session* other) {
        const auto asked = plan.IsReady.find(other->Playing->Self->Unique);
        return asked != plan.IsReady.end() && !asked->second;
    });
    SP_PARTY_DUNGEON_START answer;
    answer.result =
        !place || isWaiting ? int{ENUM_ALL_ERROR_PARTY_DUNGEON_STATE} : ReasonAgainstParty(server, session, place);
    session.Send(answer);
    if (answer.result != SUCCESS) return;
    const auto asked = std::exchange(plan, {}).IsReady;
    EnterPlace(server, session, *place);
    for (const auto& [member, isReady] : asked) {
        Session* other = server.SessionOf(member);
        if (!other) continue;
        if (party.Contains(other) && ReasonAgainstParty(server, *other, place) == SUCCESS)
            EnterPlace(server, *other, *place);
        else
            other->Send(SP_PARTY_DUNGEON_CANCLE()); // otherwise his client would wait for ever
    }
}

// A player who has fallen in the dungeon comes back to life at its entrance, once he has lain there for a while.
void ReviveInParty(GameServer& server, Session& session, const CP_PARTY_DUNGEON_RESSURCETION& request) {
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    if (player.IsAlive() || !hero.Dungeon.Place || hero.Dungeon.WayIn() != Way::Party)
        return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    SP_PARTY_DUNGEON_RESSURCETION answer;
    // nobody hurts the fallen, so the last blow is the one that has felled him
    const uint32_t risesAt = static_cast<uint32_t>(player.LastBlows.Taken / 1000) + request.Wait;
    answer.uiRemainResurrcetionTime = risesAt > player.Clock() ? risesAt - player.Clock() : 0u;
    session.Send(answer);
    if (answer.uiRemainResurrcetionTime != 0) return;
    BackToLife(player, server.world);
    // His client drops open talks on the way. What he has missed is told again, and in any case the last talk, since it
    // leads out.
    if (ToldStage& told = hero.Of<ToldStage>(); told.IsMissed || hero.Dungeon.IsOver()) told = {};
    MoveInPlace(server, session, server.world.Maps.at(hero.Map).Start);
}
// The client sends this as soon as the boss has fallen. The first time the player gets a moment to pick up his things
// before he is led out. When he asks again he leaves at once.
void LeaveParty(GameServer& server, Session& session, const CP_PARTY_DUNGEON_OUT&) {
    Visit& visit = session.Playing->Self->Dungeon;
    const bool getsTime = visit.IsWon() && !std::exchange(visit.WantsToLeave, true);
    if (!getsTime || !session.Playing->IsAlive()) return LeavePlace(server, session);
    if (!LetWinnerStay(server, session)) LeadOutOfParty(server, session);
}
void RewardParty(GameServer& server, Session& session, const CP_PARTY_DUNGEON_REWARD& request) {
    // the client sends 0 after a defeat
    const DungeonKind* won = request.i32Count > 0 ? LastWon(server, session, Way::Party) : nullptr;
    SP_PARTY_DUNGEON_REWARD answer;
    if (!won) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    const int needed = NeededTickets(server, *won);
    const int most = PartyRewards::MostSets(server.world.Define("PartyDungeon_Ticket_ResultCount"), needed);
    const int sets = std::min<int>(request.i32Count, most);
    if (!Spend(*session.Playing, TicketItem(server.world), sets * PartyRewards::TicketsForOne(needed)))
        return session.Send(answer, ENUM_ALL_ERROR_PARTY_DUNGEON_REWARD_TICKET); // he can fetch it later
    session.Playing->Self->Of<Won>().Keys.erase(Way::Party);
    TellReward(won, answer.i32RewardIndex, answer.i32RewardCount, answer.i32Result);
    for (int i = 0; i < answer.i32RewardIndex.Count() && answer.i32RewardIndex[i] != 0; i++) {
        answer.i32RewardCount[i] = answer.i32RewardCount[i] * sets;
        HandItem(*session.Playing, server.world.Items.at(answer.i32RewardIndex[i]), answer.i32RewardCount[i]);
    }
    session.Send(answer);
}

// A player who has left before he could ask for his reward gets the smallest one when he comes back with enough
// tickets.
struct Unasked {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // worked out anew at each sign-in
    int Seconds = 0;                                         // seconds until he gets it; 0: there is nothing to give
};
const EachSignIn comingBack([](Hero& hero, const World&) {
    constexpr int UntilItIsSeen = 10; // at first windows of quests could hide it
    hero.Of<Unasked>().Seconds = !hero.Dungeon.Place && hero.Of<Won>().Keys.contains(Way::Party) ? UntilItIsSeen : 0;
});
const EachSecond lateReward([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    int& left = hero.Of<Unasked>().Seconds;
    if (left == 0) return;
    --left;
    if (left > 0) return;
    const DungeonKind* won = LastWon(server, session, Way::Party);
    CP_PARTY_DUNGEON_REWARD smallest;
    smallest.i32Count = 1;
    if (won && CountFree(hero, TicketItem(server.world)) >= NeededTickets(server, *won))
        RewardParty(server, session, smallest);
});

const Answers<EnterParty, CallOff, AnswerLeader, StartParty, ReviveInParty, LeaveParty, RewardParty>
    party(Stage::Playing);
} // namespace
} // namespace Places

} // namespace Server
