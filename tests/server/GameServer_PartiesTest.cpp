// Parties: who joins them, and what their members know of each other.
#include "Wanderer.h"
#include "protocol/Limits.h"
#include "protocol/enums/BlockActions.h"
#include "protocol/enums/PartyActions.h"

#include <gtest/gtest.h>

namespace {
SP_Party_Process HearsOfParty(Wanderer& player) {
    return player.Await<SP_Party_Process>().value_or(SP_Party_Process());
}
List<std::string> MembersBy(Wanderer& player) {
    List<std::string> names;
    const auto list = player.Await<SP_Party_MemberInfo>();
    for (int i = 0; list && i < Limits::PartyMembers; ++i)
        if (list->PartyMemberInfo[i].charunique != 0) names.Add(list->PartyMemberInfo[i].name.Text());
    return names;
}
constexpr int ForTwo = 2; // a party of two at most
const List<std::string> both = {"견우", "직녀"}, alone = {"견우"};
bool FormParty(Wanderer& first, Wanderer& second) {
    using PartyAction::Make, PartyAction::Invite, PartyAction::AcceptInvitation;
    return first.AskParty(Make, "", 0, ForTwo) == SUCCESS && MembersBy(first) == alone &&
           first.AskParty(Invite, "직녀") == SUCCESS && second.AskParty(AcceptInvitation, "견우") == SUCCESS &&
           MembersBy(first) == both && MembersBy(second) == both;
}
} // namespace

TEST(GameServer, OnlyTheInvitedJoinAParty) {
    using PartyAction::Make, PartyAction::Invite, PartyAction::Apply, PartyAction::AcceptInvitation,
        PartyAction::DeclineInvitation;
    Server::StandIn server;
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우") && second.Play("직녀", PCJob::Archer));
    EXPECT_EQ(first.AskParty(Invite, "직녀"), ENUM_ALL_ERROR_PARTY_ERROR_AUTHORITY) << "he leads none";
    EXPECT_EQ(second.AskParty(Apply, "견우"), ENUM_ALL_ERROR_PARTY_ERROR_TARGET_MEMBER);
    EXPECT_EQ(first.AskParty(Make, "", 0, ForTwo), SUCCESS);
    EXPECT_EQ(MembersBy(first), alone);
    EXPECT_EQ(second.AskParty(AcceptInvitation, "견우"), ENUM_ALL_ERROR_PARTY_ERROR_TARGET);
    EXPECT_EQ(first.AskParty(Invite, "직녀"), SUCCESS);
    EXPECT_EQ(HearsOfParty(second).strName, "견우");
    EXPECT_EQ(second.AskParty(DeclineInvitation, "견우"), SUCCESS);
    EXPECT_EQ(HearsOfParty(first).iType, DeclineInvitation);
    EXPECT_EQ(second.AskParty(AcceptInvitation, "견우"), ENUM_ALL_ERROR_PARTY_ERROR_TARGET);
    EXPECT_EQ(first.AskParty(Invite, "직녀"), SUCCESS);
    EXPECT_EQ(second.AskParty(AcceptInvitation, "견우"), SUCCESS);
    EXPECT_EQ(MembersBy(first), both);
    EXPECT_EQ(MembersBy(second), both);
}

TEST(GameServer, WhoIsBlockedCannotAskForAParty) {
    using PartyAction::Make, PartyAction::Leave, PartyAction::Invite, PartyAction::Apply, PartyAction::AcceptInvitation;
    Server::StandIn server;
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우") && second.Play("직녀", PCJob::Archer));
    const auto change = [&](int action) {
        CP_UserBlock block;
        block.m_iType = action;
        block.m_wszName = "견우";
        second.Send(block);
        EXPECT_EQ(second.Await<SP_UserBlock>()->m_iResult, 0);
    };
    change(BlockAction::Block);
    ASSERT_EQ(second.AskParty(Make, "", 0, ForTwo), SUCCESS);
    EXPECT_EQ(first.AskParty(Apply, "직녀"), ENUM_ALL_ERROR_PARTY_ERROR_TARGET);
    second.AskParty(Leave);
    ASSERT_EQ(first.AskParty(Make, "", 0, ForTwo), SUCCESS);
    EXPECT_EQ(first.AskParty(Invite, "직녀"), ENUM_ALL_ERROR_PARTY_ERROR_TARGET);
    EXPECT_EQ(second.AskParty(AcceptInvitation, "견우"), ENUM_ALL_ERROR_PARTY_ERROR_TARGET);
    change(BlockAction::Release);
    EXPECT_EQ(first.AskParty(Invite, "직녀"), SUCCESS);
}

TEST(GameServer, APartyKnowsHowAndWhereItsMembersAre) {
    Server::StandIn server;
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우") && second.Play("직녀", PCJob::Archer) && FormParty(first, second));
    ASSERT_TRUE(second.WarpTo(Wanderer::FieldWarp)); // on the new map the client begins without a party
    EXPECT_EQ(MembersBy(second), both);
    EXPECT_EQ(MembersBy(first), both);
    server.Pass(1000);
    first.Settle();
    SP_PartyPos place;
    for (const auto& news : first.All<SP_PartyPos>())
        if (news.dwMemberUnique == second.Own.dwCharacterUnique) place = news;
    EXPECT_EQ(place._mapIndex, static_cast<uint32_t>(second.Map));
    EXPECT_EQ(place._poition, second.At.OnMap());
    EXPECT_EQ(first.All<SP_Party_Info>().Last().iValue, 100);
    constexpr uint32_t Foe = 77, None = 0;
    CP_Party_Target target;
    target.uUnique = Foe;
    first.Send(target);
    EXPECT_EQ(second.Await<SP_Party_Target>()->uUnique, None) << "of the greeting";
    EXPECT_EQ(second.Await<SP_Party_Target>()->uUnique, Foe);
}

TEST(GameServer, APartyKnowsTheBuffsOfItsMembers) {
    constexpr int Soup = 4041, SoupMs = 600'000, Stun = 1;
    Server::StandIn server(Server::Options{.Operators = {"test2"}});
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우") && second.Play("직녀", PCJob::Archer) && FormParty(first, second));
    // The buffs of the second player that the first one sees in his list.
    const auto seen = [&] {
        server.Pass(SecondMs);
        first.Settle();
        std::set<int> buffs;
        for (const auto& news : first.All<SP_Party_Info>()) {
            if (news.dwMemberUnique != second.Own.dwCharacterUnique) continue;
            if (news.iType == PartyNews::BuffGained) buffs.insert(news.iValue);
            if (news.iType == PartyNews::BuffLost) buffs.erase(news.iValue);
        }
        return buffs;
    };
    second.Order(Wanderer::Buff, Soup);
    second.Order(Wanderer::Buff, Stun);
    second.Settle();
    EXPECT_EQ(seen(), std::set{Soup}) << "states have no icon there";
    server.Pass(SoupMs);
    EXPECT_EQ(seen(), std::set<int>()) << "it has ended";
}

TEST(GameServer, APartyEndsWithItsLeader) {
    using PartyAction::Make, PartyAction::Change, PartyAction::Leave, PartyAction::Expel, PartyAction::AcceptMember,
        PartyAction::Apply, PartyAction::HandOver;
    Server::StandIn server;
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우") && second.Play("직녀", PCJob::Archer) && FormParty(first, second));
    EXPECT_EQ(second.AskParty(Expel, "", first.Own.dwCharacterUnique), ENUM_ALL_ERROR_PARTY_ERROR_AUTHORITY);
    EXPECT_EQ(first.AskParty(Expel, "", second.Own.dwCharacterUnique), SUCCESS);
    EXPECT_EQ(HearsOfParty(second).iType, Expel);
    EXPECT_EQ(second.AskParty(Apply, "견우"), SUCCESS);
    EXPECT_EQ(first.AskParty(AcceptMember, "직녀"), SUCCESS);
    EXPECT_EQ(HearsOfParty(second).iType, AcceptMember);
    EXPECT_EQ(first.AskParty(HandOver, "직녀"), SUCCESS);
    EXPECT_EQ(first.AskParty(Change, "", 0, Limits::PartyMembers), ENUM_ALL_ERROR_PARTY_ERROR_AUTHORITY);
    EXPECT_EQ(second.Await<SP_Party>()->iType, Make); // with the settings of the party
    EXPECT_EQ(second.AskParty(Leave), SUCCESS);
    EXPECT_EQ(first.AskParty(Make, "", 0, Limits::PartyMembers), SUCCESS);
}

// Members of the own clan whom nobody plays can be invited like players.
TEST(GameServer, ClanMatesWhomNobodyPlaysComeAlong) {
    using PartyAction::Make, PartyAction::Invite, PartyAction::Leave, PartyAction::AcceptInvitation,
        PartyAction::DeclineInvitation;
    constexpr uint32_t OpenForAll = 1;
    const std::string master = "백운", asleep = "달래";
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("견우"));
    ASSERT_EQ(player.ActInClan(ClanAction::Apply, OpenForAll).iType, ClanAction::Joined);
    ASSERT_EQ(player.AskParty(Make, "", 0, Limits::PartyMembers), SUCCESS);
    EXPECT_EQ(player.AskParty(Invite, asleep), ENUM_ALL_ERROR_PARTY_ERROR_TARGET);
    EXPECT_EQ(player.AskParty(Invite, master), SUCCESS);
    EXPECT_EQ(HearsOfParty(player).iType, AcceptInvitation);
    const auto company = [&] {
        server.Pass(2000);
        List<std::string> names;
        for (const PartyMemberInfo& each : player.Companions()) names.Add(each.name.Text());
        return names;
    };
    EXPECT_EQ(company(), List<std::string>{master});
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    EXPECT_EQ(company(), List<std::string>{master}) << "he doesn't stay behind";
    EXPECT_EQ(player.AskParty(Leave), SUCCESS);
    server.Pass(2000);
    EXPECT_EQ(player.AskParty(Make, "", 0, Limits::PartyMembers), SUCCESS);
    EXPECT_TRUE(company().Empty());
    EXPECT_EQ(player.AskParty(Invite, master), SUCCESS);
    EXPECT_EQ(HearsOfParty(player).iType, DeclineInvitation) << "once a day";
}
