// The lists of friends and of blocked players follow what the server says.
#include "ui/ScreenTest.h"

#include "game/records/SocialRecords.h"
#include "protocol/Social.h"
#include "protocol/enums/Combat.h"
#include "protocol/enums/PeopleActions.h"
#include "tables/ResultCodes.h"

// Packets about friends and blocked players arrive one after another, and the game's dictionaries
// are compared with what should be in them. The test of friends runs a table of steps on one game,
// so each row builds on those before it; changing or moving a row alters what the later ones have
// to expect. After the table it follows a single friend as he comes, leaves and changes his class.
// The test of blocked players blocks one by name and then releases him with an error as the
// result.
class FriendAnswersTest : public ScreenTest {};

namespace {
// Fields that a step doesn't name are 0, so each row lists just what isn't empty. Text turns the
// four numbers into one string, so a failed comparison shows them all at once.
struct Counts {
    int Friends = 0;
    int Sent = 0, Waiting = 0; // requests: the player's own, and those that wait for his answer
    int Watched = 0;
    std::string Text() const {
        return fmt::format("{} friends, {} sent, {} waiting, {} watched", Friends, Sent, Waiting, Watched);
    }
};
Counts HeldNow() {
    const GameMain& game = Game();
    return {.Friends = game.dic_Friend_New.Count(),
            .Sent = game.dic_FriendRequest_New.Count(),
            .Waiting = game.dic_FriendAccept_New.Count(),
            .Watched = game.dic_Alert_New.Count()};
}
} // namespace

TEST_F(FriendAnswersTest, FriendsFollowTheAnswers) {
    using Own = enum_FriendOrAlert; // the player's own requests
    // These become plain numbers because the table puts them into the same field as the constants
    // of FriendNews: answers to the player's own requests and news of what others did both arrive
    // in m_iType.
    constexpr int Ask = ToInt(Own::RequestFriend), Accept = ToInt(Own::AcceptFriend), Watch = ToInt(Own::AddAlert),
                  Unwatch = ToInt(Own::RemoveAlert), Remove = ToInt(Own::Remove_Friend),
                  Reject = ToInt(Own::Reject_Friend);
    GameMain& game = Game();
    auto tell = [&](int type, uint32_t unique, int result = 0) {
        SP_Friend packet;
        packet.m_iType = type;
        packet.m_iResult = result;
        packet.m_FriendInfo.uCUnique = unique;
        packet.m_FriendInfo.m_wszName = fmt::format("벗{}", unique);
        packet.m_FriendInfo.m_dwLogoutTime = 5;
        Arrives(packet);
    };
    constexpr int Refused = 7;
    // Player 1 is asked, which gives one sent request. The refused request to player 2 adds none,
    // and when player 1 accepts, his request turns into a friend. Player 9 was never a friend, so
    // removing him changes nothing. The last row leaves all four lists empty.
    const struct {
        int Type;
        uint32_t Unique;
        int Result;
        Counts Then;
    } steps[] = {
        {Ask, 1, 0, {.Sent = 1}},
        {Ask, 2, Refused, {.Sent = 1}},
        {FriendNews::Accepted, 1, 0, {.Friends = 1}},
        {FriendNews::Asked, 3, 0, {.Friends = 1, .Waiting = 1}},
        {Accept, 3, 0, {.Friends = 2}},
        {FriendNews::Asked, 4, 0, {.Friends = 2, .Waiting = 1}},
        {Reject, 4, 0, {.Friends = 2}},
        {Watch, 5, 0, {.Friends = 2, .Watched = 1}},
        {Unwatch, 5, 0, {.Friends = 2}},
        {Ask, 6, 0, {.Friends = 2, .Sent = 1}},
        {FriendNews::Rejected, 6, 0, {.Friends = 2}},
        {FriendNews::Unfriended, 3, 0, {.Friends = 1}},
        {Remove, 9, 0, {.Friends = 1}},
        {Remove, 1, 0, {}},
    };
    for (const auto& step : steps) {
        tell(step.Type, step.Unique, step.Result);
        EXPECT_EQ(HeldNow().Text(), step.Then.Text()) << step.Type << " of " << step.Unique;
    }
    // The table has removed player 1, so he has to become a friend again before his record can be
    // looked at.
    tell(FriendNews::Accepted, 1);
    // The packet still carries 5 as the time of logout, so the 0 has to come from the kind of news
    // and not from that field.
    tell(FriendNews::FriendCame, 1);
    EXPECT_EQ(game.dic_Friend_New[1]->uLogoutTime, 0u);
    tell(FriendNews::FriendLeft, 1);
    EXPECT_NE(game.dic_Friend_New[1]->uLogoutTime, 0u);

    // This packet is built by hand, as tell sets no class. The friend is on the list already, so
    // his record has to be brought up to date.
    SP_Friend back;
    back.m_iType = FriendNews::FriendCame;
    back.m_FriendInfo.uCUnique = 1;
    back.m_FriendInfo.m_byJob = static_cast<uint8_t>(PCJob::Monk);
    Arrives(back);
    EXPECT_EQ(game.dic_Friend_New[1]->job, PCJob::Monk) << "he has changed his class";
}

TEST_F(FriendAnswersTest, BlockedPlayersFollowTheAnswers) {
    const GameMain& game = Game();
    SP_UserBlock block;
    block.m_iType = BlockAction::Block;
    block.m_UserBlock.uCUnique = 8;
    block.m_UserBlock.m_wszName = "악당";
    Arrives(block);
    EXPECT_TRUE(game.dic_BlockUser_New.Contains("악당"));
    block.m_iType = BlockAction::Release;
    block.m_iResult = ENUM_ALL_ERROR_USERBLOCK_USER; // there is no such player any more
    // The packet is used again, so it still names the player. A refused friend request changes
    // nothing, but this error has to remove him just as a success would.
    Arrives(block);
    EXPECT_TRUE(game.dic_BlockUser_New.Empty() && game.dic_BlockUser_Friend.Empty());
}
