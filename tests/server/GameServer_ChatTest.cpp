// What players hear of each other and of bosses.
#include "PlayerTest.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/PeopleActions.h"
#include "protocol/enums/Social.h"
#include "server/field/Villains.h"

TEST_F(TwoPlayersTest, AllHearWhereABossHasCome) {
    constexpr auto OfBosses = static_cast<uint32_t>(enum_ChatType::BossNpc_Appear);
    constexpr Spot HisPlace{24, 60};
    constexpr int UntilHeIsBackMs = 181'000;
    one.GrowUp();
    const auto goThere = [&] { return one.GoTo(FoxPass, HisPlace); };
    ASSERT_TRUE(goThere() && one.Hunt(GoblinChief, goThere));
    server.Pass(UntilHeIsBackMs);
    two.Settle();
    EXPECT_TRUE(std::ranges::any_of(two.All<SP_Chat>(), [](const SP_Chat& line) {
        return line.uDetail == (OfBosses | ChatDetail::Boss.Of(GoblinChief)) && line._ui32MapIndex == FoxPass &&
               line._ui32Position != 0;
    }));
}

TEST_F(PlayerTest, NobodyIsLedByTheChatToWhereOnePaysToEnter) {
    constexpr int HerbGarden = 402;
    constexpr Spot AmongTheHerbs{80, 40};
    const auto sharesAndGoes = [&](int map, Spot to) { // the result code
        CP_Chat line;
        line.iType = ToInt(enum_ChatType::Normal);
        line.Msg = "여기요";
        line._ui32MapIndex = static_cast<uint32_t>(map);
        line._ui32Position = to.Packed();
        player.Send(line);
        CP_CHAT_WARP way;
        way._ui32MapIndex = line._ui32MapIndex;
        way._ui32Position = line._ui32Position;
        player.Send(way);
        return int{player.Await<SP_CHAT_WARP>()->_i32Result};
    };
    EXPECT_EQ(sharesAndGoes(HerbGarden, AmongTheHerbs), ENUM_ALL_ERROR_WARP_FAILED_ERROR);
    EXPECT_EQ(sharesAndGoes(FirstMap, OutsideTheVillage), SUCCESS);
    EXPECT_TRUE(player.EnterMap());
}

// Two players who are near each other in the village, and one who is far away.
class VoicesTest : public testing::Test {
protected:
    void SetUp() override {
        ASSERT_TRUE(one.Play("홍길동") && near.Play("임꺽정") && far.Play("장길산"));
        ASSERT_TRUE(far.WarpTo(Wanderer::FoxPassWarp));
    }

    Server::StandIn server{Server::Options{.Operators = {"test3"}}};
    Wanderer one{server, "test1"}, near{server, "test2"}, far{server, "test3"};
};

TEST_F(VoicesTest, ChannelsReachAsFarAsTheyShould) {
    one.Say(enum_ChatType::Normal, "여기요");
    one.Say(enum_ChatType::Server, "모두들");
    one.Say(enum_ChatType::Local, "마을에");
    for (const auto forged : {enum_ChatType::System, enum_ChatType::Notice_ManageMent, enum_ChatType::Guild})
        one.Say(forged, "나는 운영자다");
    EXPECT_EQ(one.Heard(), "Normal 홍길동: 여기요|Server 홍길동: 모두들|Local 홍길동: 마을에|");
    EXPECT_EQ(near.Heard(), one.Heard());
    EXPECT_EQ(far.Heard(), "Server 홍길동: 모두들|");
}

TEST_F(VoicesTest, WhispersReachOnePlayer) {
    EXPECT_GT(one.WhispersTo("없는이"), SP_Chat_Whisper::NotHere) << "there is nobody of that name";
    EXPECT_EQ(one.WhispersTo("장길산"), SP_Chat_Whisper::Found);
    one.Say(enum_ChatType::Whisper, "비밀");
    EXPECT_EQ(one.Heard(), "Whisper to 장길산: 비밀|");
    EXPECT_EQ(far.Heard(), "Whisper from 홍길동: 비밀|");
    EXPECT_EQ(near.Heard(), "");
}

TEST_F(VoicesTest, WhoHasBlockedSomebodyHearsNothingOfHim) {
    ASSERT_EQ(one.WhispersTo("장길산"), SP_Chat_Whisper::Found);
    ASSERT_EQ(far.ChangeBlock(BlockAction::Block, "홍길동"), SUCCESS);
    one.Say(enum_ChatType::Whisper, "또");
    EXPECT_EQ(one.Heard(), "Whisper kept from 장길산: 또|");
    CP_CHAT_ITEM shown;
    shown.stLinkedItem.i64unique = one.Own.ItemLiveData[0].i64unique;
    shown.iType = static_cast<int>(enum_ChatType::Whisper);
    one.Send(shown);
    EXPECT_TRUE(one.Heard().ends_with("|Whisper kept from 장길산: |"));
    EXPECT_EQ(far.Heard(), "");
}

TEST_F(VoicesTest, WhispersGoOnOverANewConnection) {
    ASSERT_EQ(one.WhispersTo("임꺽정"), SP_Chat_Whisper::Found);
    Wanderer again(server); // the first connection is lost, but the client still knows to whom it whispers
    ASSERT_TRUE(again.TakeUp(one.CharToken) && again.EnterMap());
    again.Say(enum_ChatType::Whisper, "나야");
    EXPECT_TRUE(near.Heard().ends_with("Whisper from 홍길동: 나야|"));
}

TEST_F(TwoPlayersTest, ShowOnlyWhatIsInTheirBags) {
    CP_CHAT_ITEM item;
    item.stLinkedItem.i64unique = one.Own.ItemLiveData[0].i64unique;
    two.Send(item);
    two.Settle();
    EXPECT_TRUE(one.All<SP_CHAT_ITEM>().Empty());
    one.Send(item);
    one.Settle();
    two.Settle();
    ASSERT_EQ(two.All<SP_CHAT_ITEM>().Count(), 1);
    EXPECT_EQ(two.All<SP_CHAT_ITEM>()[0].stLinkedItem.iIndex, one.Own.ItemLiveData[0].iIndex);
}

TEST_F(TwoPlayersTest, OfAPartyHearItsLinesAndNobodyElse) {
    Wanderer stranger(server, "test3");
    ASSERT_TRUE(stranger.Play("나그네"));
    ASSERT_TRUE(one.TakeAlong(two));
    one.Say(enum_ChatType::Party, "준비됐나요?");
    EXPECT_EQ(two.Heard(), "Party 홍길동: 준비됐나요?|");
    EXPECT_EQ(stranger.Heard(), "");
}
