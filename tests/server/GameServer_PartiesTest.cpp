// Parties: who joins them, and what their members know of each other.
#include "PlayerTest.h"
#include "protocol/Limits.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/PartyActions.h"
#include "protocol/enums/PeopleActions.h"

namespace {
// Waits for the next party news. If none comes, an empty packet is returned, so callers can
// compare a field at once without testing an optional.
SP_Party_Process HearsOfParty(Wanderer& player) {
    return player.Await<SP_Party_Process>().value_or(SP_Party_Process());
}
// Slots whose charunique is 0 are free and are skipped, while the others keep their order. If no
// list arrives, the result is empty and so equals neither "both" nor "alone".
List<std::string> MembersBy(Wanderer& player) { // the members of whom he is told next
    List<std::string> names;
    const auto list = player.Await<SP_Party_MemberInfo>();
    for (int i = 0; list && i < Limits::PartyMembers; ++i)
        if (list->PartyMemberInfo[i].charunique != 0) names.Add(list->PartyMemberInfo[i].name.Text());
    return names;
}
constexpr int ForTwo = 2; // a party of two at most
// The order counts when these are compared with MembersBy: the leader stands first, then whoever
// joined later.
const List<std::string> both = {"홍길동", "임꺽정"}, alone = {"홍길동"};

// Two players who form a party, led by the first one.
class PartyOfTwoTest : public TwoPlayersTest {
protected:
    void SetUp() override {
        using PartyAction::Invite, PartyAction::AcceptInvitation;
        ASSERT_EQ(one.MakeParty(ForTwo), SUCCESS);
        // Takes the list of the new party off the queue. Without this step, the look at the first
        // player's list below would find him alone, not the list with both.
        ASSERT_EQ(MembersBy(one), alone);
        ASSERT_EQ(one.AskParty(Invite, "임꺽정"), SUCCESS);
        ASSERT_EQ(two.AskParty(AcceptInvitation, "홍길동"), SUCCESS);
        // A fatal failure in SetUp keeps the test body from running, so the tests of this fixture
        // can rely on a complete party and on both lists having been read.
        ASSERT_TRUE(MembersBy(one) == both && MembersBy(two) == both);
    }
};
} // namespace

TEST_F(PartyOfTwoTest, FightsOnOneSideInTheForsakenLand) {
    constexpr int ForsakenLand = 102, Level = 60; // its number in the window of dungeons
    for (Wanderer* each : {&one, &two}) {
        each->Order(Wanderer::Level, Level);
        each->Order(Wanderer::Money, 1'000'000);
        ASSERT_TRUE(each->EnterDungeon(ForsakenLand));
    }
    // All looks at what has already arrived and doesn't wait as Await does, so Settle has to come
    // first.
    two.Settle();
    const auto appeared = two.All<SP_Appear>();
    // Guards Last() below, which needs at least one entry.
    ASSERT_FALSE(appeared.Empty());
    // The flag is one field packed into _detail. The second player came in last, so what he sees
    // appear tells him on whose side the first one is.
    EXPECT_EQ(AppearDetail::IsOnSide.In(appeared.Last()._detail), 1);
}

TEST_F(TwoPlayersTest, OnlyTheInvitedJoinAParty) {
    using PartyAction::Invite, PartyAction::Apply, PartyAction::AcceptInvitation, PartyAction::DeclineInvitation;
    EXPECT_EQ(one.AskParty(Invite, "임꺽정"), ENUM_ALL_ERROR_PARTY_ERROR_AUTHORITY) << "he leads none";
    // The first player is in no party yet, so there is nothing to apply for, and the error differs
    // from the one for a missing invitation below.
    EXPECT_EQ(two.AskParty(Apply, "홍길동"), ENUM_ALL_ERROR_PARTY_ERROR_TARGET_MEMBER);
    EXPECT_EQ(one.MakeParty(ForTwo), SUCCESS);
    EXPECT_EQ(MembersBy(one), alone);
    // The party exists by now, but nobody has invited him, and accepting doesn't work as an
    // application.
    EXPECT_EQ(two.AskParty(AcceptInvitation, "홍길동"), ENUM_ALL_ERROR_PARTY_ERROR_TARGET);
    EXPECT_EQ(one.AskParty(Invite, "임꺽정"), SUCCESS);
    EXPECT_EQ(HearsOfParty(two).strName, "홍길동");
    // Declining uses up the invitation: accepting it two steps later fails like accepting without
    // one, until he is invited anew.
    EXPECT_EQ(two.AskParty(DeclineInvitation, "홍길동"), SUCCESS);
    EXPECT_EQ(HearsOfParty(one).iType, DeclineInvitation);
    EXPECT_EQ(two.AskParty(AcceptInvitation, "홍길동"), ENUM_ALL_ERROR_PARTY_ERROR_TARGET);
    EXPECT_EQ(one.AskParty(Invite, "임꺽정"), SUCCESS);
    EXPECT_EQ(two.AskParty(AcceptInvitation, "홍길동"), SUCCESS);
    EXPECT_EQ(MembersBy(one), both);
    EXPECT_EQ(MembersBy(two), both);
}

TEST_F(TwoPlayersTest, QuestionsEndWhenEitherPlayerLeavesTheGame) {
    using PartyAction::Invite, PartyAction::TakeBack, PartyAction::DeclineInvitation;
    ASSERT_EQ(one.MakeParty(ForTwo), SUCCESS);
    ASSERT_EQ(one.AskParty(Invite, "임꺽정"), SUCCESS);
    // Reads the invitation itself, so that the next news he hears is the one about its end.
    EXPECT_EQ(HearsOfParty(two).iType, Invite);
    // Nobody takes the invitation back by hand. Signing out does it, and the invited player hears
    // TakeBack as if the leader had changed his mind.
    ASSERT_TRUE(one.SignOut());
    EXPECT_EQ(HearsOfParty(two).iType, TakeBack);
    ASSERT_TRUE(one.EnterAgain());
    ASSERT_EQ(one.MakeParty(ForTwo), SUCCESS);
    ASSERT_EQ(one.AskParty(Invite, "임꺽정"), SUCCESS);
    // Now the other side goes: the one who asked hears DeclineInvitation, just as if the invited
    // player had said no.
    ASSERT_TRUE(two.SignOut());
    EXPECT_EQ(HearsOfParty(one).iType, DeclineInvitation);
}

TEST_F(TwoPlayersTest, QuestionsEndWithThePartyThatTheyAreAbout) {
    using PartyAction::Invite, PartyAction::TakeBack, PartyAction::Apply, PartyAction::RefuseMember, PartyAction::Leave;
    ASSERT_EQ(one.MakeParty(ForTwo), SUCCESS);
    ASSERT_EQ(one.AskParty(Invite, "임꺽정"), SUCCESS);
    EXPECT_EQ(HearsOfParty(two).iType, Invite);
    // The leader is alone in his party, so his leaving ends it, and the open invitation with it.
    ASSERT_EQ(one.AskParty(Leave), SUCCESS);
    EXPECT_EQ(HearsOfParty(two).iType, TakeBack);
    ASSERT_EQ(one.MakeParty(ForTwo), SUCCESS);
    ASSERT_EQ(two.AskParty(Apply, "홍길동"), SUCCESS);
    // The same end, but with an application open instead of an invitation. The applicant therefore
    // hears RefuseMember and not TakeBack.
    ASSERT_EQ(one.AskParty(Leave), SUCCESS);
    EXPECT_EQ(HearsOfParty(two).iType, RefuseMember);
}

TEST_F(TwoPlayersTest, WhoIsBlockedCannotAskForAParty) {
    using PartyAction::Leave, PartyAction::Invite, PartyAction::Apply, PartyAction::AcceptInvitation;
    ASSERT_EQ(two.ChangeBlock(BlockAction::Block, "홍길동"), SUCCESS);
    ASSERT_EQ(two.MakeParty(ForTwo), SUCCESS);
    // The blocked player gets only the general error about the target, while the one who blocks
    // him is told of the block list in the next step.
    EXPECT_EQ(one.AskParty(Apply, "임꺽정"), ENUM_ALL_ERROR_PARTY_ERROR_TARGET);
    EXPECT_EQ(two.AskParty(Invite, "홍길동"), ENUM_ALL_ERROR_NOTE_SEND_BLACKLIST) << "nor does the other ask him";
    // He gives up his own party, so that from here on only the block can stand in the way of an
    // invitation.
    two.AskParty(Leave);
    ASSERT_EQ(one.MakeParty(ForTwo), SUCCESS);
    EXPECT_EQ(one.AskParty(Invite, "임꺽정"), ENUM_ALL_ERROR_PARTY_ERROR_TARGET);
    // The refused invitation has left nothing behind that could be accepted.
    EXPECT_EQ(two.AskParty(AcceptInvitation, "홍길동"), ENUM_ALL_ERROR_PARTY_ERROR_TARGET);
    ASSERT_EQ(two.ChangeBlock(BlockAction::Release, "홍길동"), SUCCESS);
    // The same request as before the release, now with success, which shows that the block alone
    // was the reason for the refusal.
    EXPECT_EQ(one.AskParty(Invite, "임꺽정"), SUCCESS);
}

TEST_F(PartyOfTwoTest, APartyKnowsHowAndWhereItsMembersAre) {
    ASSERT_TRUE(two.WarpTo(Wanderer::FieldWarp)); // on the new map the client begins without a party
    EXPECT_EQ(MembersBy(two), both);
    EXPECT_EQ(MembersBy(one), both);
    // The places of members aren't looked at right after the warp. A second passes on the server
    // first, so that it can tell the party.
    server.Pass(SecondMs);
    one.Settle();
    SP_PartyPos place;
    // The loop goes through all news and keeps the last that is about the second player, so older
    // places are overwritten. If there is none, "place" keeps its initial values.
    for (const auto& news : one.All<SP_PartyPos>())
        if (news.dwMemberUnique == two.Own.dwCharacterUnique) place = news;
    EXPECT_EQ(place._mapIndex, static_cast<uint32_t>(two.Map));
    EXPECT_EQ(place._poition, two.At.OnMap());
    EXPECT_EQ(one.All<SP_Party_Info>().Last().iValue, 100);
    constexpr uint32_t Foe = 77, None = 0;
    CP_Party_Target target;
    target.uUnique = Foe;
    one.Send(target);
    // The two waits must stay in this order: the first takes the empty target that came with the
    // greeting, and only the second gets the one just sent.
    EXPECT_EQ(two.Await<SP_Party_Target>()->uUnique, None) << "of the greeting";
    EXPECT_EQ(two.Await<SP_Party_Target>()->uUnique, Foe);
}

TEST_F(PartyOfTwoTest, APartyKnowsTheNewNameOfAMember) {
    ASSERT_EQ(two.TakeName("일지매"), RenameAnswer::IsChanged);
    server.Pass(SecondMs);
    // SetUp has read the earlier lists, so the next one is the list sent for the new name. The
    // member keeps his second place in it.
    EXPECT_EQ(MembersBy(one), (List<std::string>{"홍길동", "일지매"}));
}

TEST_F(PartyOfTwoTest, APartyKnowsTheNewClanOfAMember) {
    const uint32_t clan = two.FoundClan();
    // Stops the test if no clan was founded, since the comparison at the end would prove nothing
    // with 0.
    ASSERT_NE(clan, 0u);
    server.Pass(SecondMs);
    one.Settle();
    // Slot 0 belongs to the leader, so slot 1 is the second player.
    const PartyMemberInfo member = one.All<SP_Party_MemberInfo>().Last().PartyMemberInfo[1];
    EXPECT_EQ(static_cast<uint32_t>(member.iMunpaIdx), clan);
}

TEST_F(PartyOfTwoTest, APartyKnowsTheBuffsOfItsMembers) {
    constexpr int Soup = 4041, SoupMs = 600'000, Stun = 1;
    // The buffs of the second player that the first one sees in his list.
    const auto seen = [&] {
        // Each call goes through all news since the start in the order of arrival: gained buffs
        // are added and lost ones removed. What remains is the present state, not just the latest
        // change.
        server.Pass(SecondMs);
        one.Settle();
        std::set<int> buffs;
        for (const auto& news : one.All<SP_Party_Info>()) {
            // The same packet brings news of every member, so those about others have to be left
            // out.
            if (news.dwMemberUnique != two.Own.dwCharacterUnique) continue;
            if (news.iType == PartyNews::BuffGained) buffs.insert(news.iValue);
            if (news.iType == PartyNews::BuffLost) buffs.erase(news.iValue);
        }
        return buffs;
    };
    two.Order(Wanderer::Buff, Soup);
    two.Order(Wanderer::Buff, Stun);
    two.Settle();
    EXPECT_EQ(seen(), std::set{Soup}) << "states have no icon there";
    // Ten minutes, and seen() lets one more second pass before it looks, so the end of the buff
    // has time to reach the other player.
    server.Pass(SoupMs);
    EXPECT_EQ(seen(), std::set<int>()) << "it has ended";
}

TEST_F(PartyOfTwoTest, MembersTakeEachOthersThingsIfTheLeaderWantsThat) {
    ASSERT_TRUE(one.WarpTo(Wanderer::FieldWarp));
    while (one.All<SP_FieldItem_Create>().Empty()) ASSERT_TRUE(one.Hunt(Hare));
    // A hare doesn't have to drop something, so the loop above hunts until at least one thing lies
    // there.
    const SP_FieldItem_Create loot = one.All<SP_FieldItem_Create>().Last();
    ASSERT_TRUE(two.GoTo(one.Map, Spot::Of(loot._position)));
    // Tries the same thing each time. A refused attempt leaves it lying, so the second try differs
    // from the first only in the setting of the party.
    const auto picksUp = [&] {
        two.PickUp(loot.uFieldUnique);
        return int{two.Await<SP_FieldItem_Pickup>()->iResult};
    };
    // The second argument is the leader's choice whether things and pay are shared. With false, a
    // thing belongs to whoever it fell for, even towards members.
    ASSERT_EQ(one.ChangeParty(ForTwo, false), SUCCESS);
    EXPECT_EQ(picksUp(), ENUM_ALL_ERROR_PICKUP_ITEM_OWNER);
    ASSERT_EQ(one.ChangeParty(ForTwo, true), SUCCESS);
    EXPECT_EQ(picksUp(), SUCCESS);
}

TEST_F(PartyOfTwoTest, OnlyTheLeaderExpelsAndAdmits) {
    using PartyAction::Expel, PartyAction::AcceptMember, PartyAction::Apply;
    EXPECT_EQ(two.AskParty(Expel, one.Own.dwCharacterUnique), ENUM_ALL_ERROR_PARTY_ERROR_AUTHORITY);
    // Expelling names the member by his unique number, while invitations and applications go by
    // the name of the player.
    EXPECT_EQ(one.AskParty(Expel, two.Own.dwCharacterUnique), SUCCESS);
    EXPECT_EQ(HearsOfParty(two).iType, Expel);
    // The leader is still in his party after the expulsion, so it can be applied for at once.
    EXPECT_EQ(two.AskParty(Apply, "홍길동"), SUCCESS);
    EXPECT_EQ(one.AskParty(AcceptMember, "임꺽정"), SUCCESS);
    EXPECT_EQ(HearsOfParty(two).iType, AcceptMember);
}

TEST_F(PartyOfTwoTest, APartyEndsWithItsLeader) {
    using PartyAction::Make, PartyAction::Leave, PartyAction::HandOver;
    EXPECT_EQ(one.AskParty(HandOver, "임꺽정"), SUCCESS);
    // The old leader is a plain member now and may no longer change the party. The refusal shows
    // that the lead has really passed on.
    EXPECT_EQ(one.ChangeParty(Limits::PartyMembers), ENUM_ALL_ERROR_PARTY_ERROR_AUTHORITY);
    EXPECT_EQ(two.Await<SP_Party>()->iType, Make); // with the settings of the party
    EXPECT_EQ(two.AskParty(Leave), SUCCESS);
    // Whoever is in a party can't make another one, so success here proves that the party ended
    // when its new leader left.
    EXPECT_EQ(one.MakeParty(Limits::PartyMembers), SUCCESS) << "his party has ended, too";
}

TEST_F(TwoPlayersTest, WhoLosesHisConnectionKeepsHisPlaceForAWhile) {
    constexpr int MostMinutes = 10;
    // Held in an optional so that reset() can destroy him in the middle of the test, which cuts
    // his connection without signing out.
    std::optional<Wanderer> leader(std::in_place, server, "test3");
    ASSERT_TRUE(leader->Play("장화") && leader->TakeAlong(one));
    // Copied before reset(), because the token goes with the object and is needed to take up the
    // game again.
    const std::string token = leader->CharToken;
    leader.reset();
    server.Pass(SecondMs);
    one.Settle();
    // His slot stays the first while he is away. Only his life is told as 0.
    const PartyMemberInfo away = one.All<SP_Party_MemberInfo>().Last().PartyMemberInfo[0];
    EXPECT_EQ(std::pair(away.name.Text(), int{away.fHp}), std::pair(std::string("장화"), 0)) << "he isn't there";
    leader.emplace(server, "test3");
    ASSERT_TRUE(leader->TakeUp(token) && leader->EnterMap());
    EXPECT_EQ(MembersBy(*leader), (List<std::string>{"장화", "홍길동"}));
    EXPECT_EQ(leader->ChangeParty(ForTwo), SUCCESS) << "he still leads it";

    leader.reset();
    server.Pass(SecondMs);
    int minutes = 0; // until the party has ended
    // MakeParty succeeds only once the old party is gone, so it serves as the probe. If the party
    // ended 150 seconds after the loss, the tries after 1, 61 and 121 seconds would fail and the
    // one after 181 would succeed, which gives 3 minutes.
    for (; minutes < MostMinutes && one.MakeParty(ForTwo) != SUCCESS; ++minutes) server.Pass(MinuteMs);
    // More than 0 means that the place was kept beyond the first try, and less than MostMinutes
    // means that the loop ended with a success and not by its limit.
    EXPECT_TRUE(minutes > 0 && minutes < MostMinutes) << minutes;
}

// Members of the own clan whom nobody plays can be invited like players.
TEST_F(PlayerTest, ClanMatesWhomNobodyPlaysComeAlong) {
    using PartyAction::Invite, PartyAction::Leave, PartyAction::AcceptInvitation, PartyAction::DeclineInvitation;
    const std::string master = "백운", asleep = "하랑", ofAnotherClan = "은하수";
    ASSERT_EQ(player.ActInClan(ClanAction::Apply, Wanderer::Dragons).iType, ClanAction::Joined);
    ASSERT_EQ(player.MakeParty(Limits::PartyMembers), SUCCESS);
    // He is refused at once, unlike the next one, who is asked and then declines.
    EXPECT_EQ(player.AskParty(Invite, asleep), ENUM_ALL_ERROR_PARTY_ERROR_TARGET);
    // SUCCESS only means that the invitation went out. The answer comes as news of its own, here a
    // refusal.
    EXPECT_EQ(player.AskParty(Invite, ofAnotherClan), SUCCESS);
    EXPECT_EQ(HearsOfParty(player).iType, DeclineInvitation);
    EXPECT_EQ(player.AskParty(Invite, master), SUCCESS);
    EXPECT_EQ(HearsOfParty(player).iType, AcceptInvitation);
    const auto company = [&] {
        // Companions don't appear in the same moment, so time has to pass before they are counted.
        server.Pass(2 * SecondMs);
        List<std::string> names;
        for (const PartyMemberInfo& each : player.Companions()) names.Add(each.name.Text());
        return names;
    };
    EXPECT_EQ(company(), List<std::string>{master});
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    EXPECT_EQ(company(), List<std::string>{master}) << "he doesn't stay behind";
    EXPECT_EQ(player.AskParty(Leave), SUCCESS);
    server.Pass(2 * SecondMs);
    EXPECT_EQ(player.MakeParty(Limits::PartyMembers), SUCCESS);
    // The new party starts empty: whoever came along earlier doesn't follow into it.
    EXPECT_TRUE(company().Empty());
}
TEST_F(PlayerTest, AClanMateAlsoComesWhereStrangersGoAlongAlready) {
    constexpr int Raid = 1, FirstStep = 1, Companions = 2;
    const std::string master = "백운";
    player.Order(Wanderer::Level, 25);
    player.Order(Wanderer::Money, 1'000'000);
    ASSERT_EQ(player.ActInClan(ClanAction::Apply, Wanderer::Dragons).iType, ClanAction::Joined);
    ASSERT_EQ(player.MakeParty(Limits::PartyMembers), SUCCESS);
    ASSERT_TRUE(player.EnterRaid(Raid, FirstStep));
    server.Pass(2 * SecondMs);
    // Two strangers go along before the clan mate is asked. The last checks depend on this number.
    ASSERT_EQ(player.Companions().Count(), Companions);
    EXPECT_EQ(player.AskParty(PartyAction::Invite, master), SUCCESS);
    server.Pass(2 * SecondMs);
    List<PartyMemberInfo> company = player.Companions();
    // Still two and not three, although the master has joined: he takes the place of a stranger
    // instead of adding to them.
    EXPECT_EQ(company.Count(), Companions);
    EXPECT_TRUE(company.Find([&](const PartyMemberInfo& each) { return each.name.Text() == master; }));
}
