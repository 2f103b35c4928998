// Friends, letters, and blocked players.
#include "PlayerTest.h"
#include "game/rules/FriendLists.h"
#include "protocol/Limits.h"
#include "protocol/enums/PartyActions.h"
#include "protocol/enums/PeopleActions.h"
#include "protocol/enums/Social.h"

TEST_F(TwoPlayersTest, WhoeverIsDeletedCanBeReleasedFromABlock) {
    ASSERT_EQ(one.ChangeBlock(BlockAction::Block, "임꺽정"), SUCCESS);
    ASSERT_TRUE(two.Delete());
    // Makes sure that the character is really gone, as the release below is only of interest then.
    const auto left = two.ChooseServer();
    ASSERT_TRUE(left);
    ASSERT_EQ(left->CharCnt, 0) << "he is deleted";
    CP_UserBlock request;
    request.m_iType = BlockAction::Release;
    // The request goes by the unique number, which was learned while he still existed, instead of
    // by the name.
    request.uCUnique = two.Own.dwCharacterUnique;
    one.Send(request);
    const auto answer = one.Await<SP_UserBlock>();
    ASSERT_TRUE(answer);
    EXPECT_EQ(answer->m_UserBlock.uCUnique, two.Own.dwCharacterUnique) << "clients find him in their list by it";
}

// Other friend news, such as somebody leaving the game, can arrive in between, so only an answer
// of the same type as the request counts. Without one, the result is -1.
static int AskFriend(Wanderer& player, enum_FriendOrAlert request, const char* name) { // returns the result code
    CP_Friend packet;
    packet.m_iType = static_cast<int>(request);
    packet.m_wszName = name;
    player.Send(packet);
    const auto answer =
        player.AwaitWhere<SP_Friend>([&](const SP_Friend& news) { return news.m_iType == packet.m_iType; });
    return answer ? answer->m_iResult : -1;
}

TEST_F(TwoPlayersTest, AreNoFriendsWhileOneBlocksTheOther) {
    ASSERT_EQ(one.ChangeBlock(BlockAction::Block, "임꺽정"), SUCCESS);
    // The block works in both directions, but each side gets a different error: the one who blocks
    // hears of his own list, the other that he is blocked.
    EXPECT_EQ(AskFriend(one, enum_FriendOrAlert::RequestFriend, "임꺽정"), ENUM_ALL_ERROR_NOTE_SEND_BLACKLIST);
    EXPECT_EQ(AskFriend(two, enum_FriendOrAlert::RequestFriend, "홍길동"), ENUM_ALL_ERROR_FRIEND_BLACK);
}

TEST_F(TwoPlayersTest, AreFriendsOnceBothWantIt) {
    using enum enum_FriendOrAlert;
    EXPECT_NE(AskFriend(two, AcceptFriend, "홍길동"), SUCCESS) << "nobody has asked him";
    EXPECT_EQ(AskFriend(one, RequestFriend, "임꺽정"), SUCCESS);
    EXPECT_EQ(AskFriend(two, AcceptFriend, "홍길동"), SUCCESS);
    // Whoever is a friend already can't be asked once more.
    EXPECT_NE(AskFriend(one, RequestFriend, "임꺽정"), SUCCESS);
    one.Send(CP_Friend_List());
    const auto list = one.Await<SP_Friend_List>();
    ASSERT_TRUE(list);
    EXPECT_EQ(list->m_FriendInfo[0].m_wszName, "임꺽정");
    // 0 while the friend is in the game.
    EXPECT_EQ(list->m_FriendInfo[0].m_dwLogoutTime, 0u);
    // The accepted request is gone from the list of open ones: a unique number of 0 marks a free
    // slot.
    EXPECT_EQ(list->m_RequestInfo[0].uCUnique, 0u);
    ASSERT_TRUE(two.SignOut());
    one.Settle();
    EXPECT_EQ(one.All<SP_Friend>().Last().m_iType, FriendNews::FriendLeft);
}

TEST_F(PlayerTest, NoMoreAskToBeFriendsThanTheListHolds) {
    for (int asker = 1; asker <= FriendLists::Room::Requests + 1; asker++) {
        // The first account belongs to the player who is asked, so asker 1 uses "test2". Each
        // asker leaves at the end of his round, but his request goes on taking up room.
        Wanderer other(server, fmt::format("test{}", asker + 1));
        ASSERT_TRUE(other.Play(fmt::format("동무{}", asker)));
        // The loop goes one step past the limit: every request up to it succeeds, and the last one
        // is refused because the list is full.
        const int expected =
            asker <= FriendLists::Room::Requests ? int{SUCCESS} : int{ENUM_ALL_ERROR_FRIEND_TARGET_REQUEST_MAX};
        EXPECT_EQ(AskFriend(other, enum_FriendOrAlert::RequestFriend, "홍길동"), expected);
    }
}

TEST_F(TwoPlayersTest, NobodyWaitsForOrWatchesWhoIsDeleted) {
    for (const auto tie : {enum_FriendOrAlert::RequestFriend, enum_FriendOrAlert::AddAlert})
        ASSERT_EQ(AskFriend(one, tie, "임꺽정"), SUCCESS);
    // Gathers what the requests have brought before the deletion, so that the list awaited
    // afterwards is the one that the deletion causes.
    one.Settle();
    ASSERT_TRUE(two.Delete());
    const auto left = one.Await<SP_Friend_List>();
    ASSERT_TRUE(left) << "without asking";
    // The open request and the alert were both tied to the deleted player, and both first slots
    // must be free now.
    EXPECT_EQ(left->m_RequestInfo[0].uCUnique, 0u);
    EXPECT_EQ(left->m_AlertInfo[0].uCUnique, 0u);
}

TEST_F(ClanTest, HearsWhichMemberLeavesTheGame) {
    // No friendship is made in this test, so the news reaches the master only because they share a
    // clan.
    ASSERT_TRUE(member.SignOut());
    master.Settle();
    const SP_Friend news = master.All<SP_Friend>().Last();
    EXPECT_EQ(news.m_iType, FriendNews::FriendLeft);
    EXPECT_EQ(news.m_FriendInfo.uCUnique, member.Own.dwCharacterUnique);
}

TEST_F(ClanTest, HearsOnceOfAFriendInTheClan) {
    ASSERT_EQ(AskFriend(master, enum_FriendOrAlert::RequestFriend, "임꺽정"), SUCCESS);
    ASSERT_EQ(AskFriend(member, enum_FriendOrAlert::AcceptFriend, "홍길동"), SUCCESS);
    master.Settle();
    // The member is friend and clan mate at once, so there are two reasons to tell the master.
    // Counting before and after shows that he hears of it once.
    const int before = master.All<SP_Friend>().Count();
    ASSERT_TRUE(member.SignOut());
    master.Settle();
    EXPECT_EQ(master.All<SP_Friend>().Count(), before + 1);
}

TEST(GameServer, WhoWasAddedFirstIsListedFirst) {
    Server::StandIn server;
    Wanderer one(server, "test1"), two(server, "test2"), three(server, "test3");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정") && three.Play("장길산"));
    // Added in the reverse of the order in which the players came into the game, so a list sorted
    // by that would fail the checks below.
    for (const char* name : {"장길산", "임꺽정"})
        ASSERT_EQ(AskFriend(one, enum_FriendOrAlert::AddAlert, name), SUCCESS);
    one.Send(CP_Friend_List());
    const auto list = one.Await<SP_Friend_List>();
    ASSERT_TRUE(list);
    EXPECT_EQ(list->m_AlertInfo[0].m_wszName, "장길산");
    EXPECT_EQ(list->m_AlertInfo[1].m_wszName, "임꺽정");
}

TEST(GameServer, WhoMovesToAnotherServerLeavesHisFriendsBehind) {
    using enum enum_FriendOrAlert;
    Server::StandIn server;
    Wanderer one(server, "test1"), two(server, "test2"), three(server, "test3");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정") && three.Play("장길산"));
    ASSERT_EQ(AskFriend(one, RequestFriend, "임꺽정"), SUCCESS);
    ASSERT_EQ(AskFriend(two, AcceptFriend, "홍길동"), SUCCESS);
    // Left open on purpose: besides the friendship with the second player, there is a request that
    // has to be taken back at the move.
    ASSERT_EQ(AskFriend(one, RequestFriend, "장길산"), SUCCESS);
    // Some goods of the cash shop name the server, with others the purchase does.
    constexpr int Move = 403, ToOtherServer = 802;
    // The server goes into the purchase as iTypeNum. Goods that name their server themselves are
    // bought with 0.
    const auto moveTo = [&](int toServer, int goods) {
        CP_BuyCashShop purchase;
        purchase.iCSIDX = goods;
        purchase.iBuyCnt = 1;
        purchase.iTypeNum = toServer;
        one.Send(purchase);
        return int{one.Await<SP_BuyCashShop>()->iResult};
    };
    constexpr int OtherServer = 12, ClosedServer = 22;
    ASSERT_NE(moveTo(OtherServer, Move), SUCCESS) << "a mail with gifts waits";
    // The waiting mail would stop the other attempts as well, so it has to be emptied before they
    // can show their own reasons.
    ASSERT_EQ(one.TakeAllMail(), SUCCESS);
    ASSERT_NE(moveTo(Wanderer::FirstServer, Move), SUCCESS) << "he is there already";
    ASSERT_NE(moveTo(ClosedServer, Move), SUCCESS);
    ASSERT_EQ(moveTo(0, ToOtherServer), SUCCESS);
    // Proves where the last purchase has led: the same server is now refused as the one he is on.
    ASSERT_NE(moveTo(OtherServer, Move), SUCCESS) << "now he is there";
    three.Settle();
    EXPECT_EQ(three.All<SP_Friend>().Last().m_iType, FriendNews::TakenBack);
    // The friendship has to vanish on both sides, from the list of the one who moved and from that
    // of the one who stayed.
    for (Wanderer* player : {&one, &two}) {
        player->Send(CP_Friend_List());
        player->Settle();
        EXPECT_EQ(player->All<SP_Friend_List>().Last().m_FriendInfo[0].uCUnique, 0u);
    }
}

TEST_F(PlayerTest, WhatAMailBringsIsTakenOnce) {
    player.Send(CP_Mail_List());
    const auto mails = player.Await<SP_Mail_List>();
    // A unique number of 0 would mean an empty slot, and then there would be nothing to take.
    ASSERT_TRUE(mails && mails->m_MailList[0].m_MailUnique != 0);
    const uint32_t first = mails->m_MailList[0].m_MailUnique;
    EXPECT_EQ(player.TakeMail(first), SUCCESS);
    // The coins must grow by exactly the amount that the list has announced for this mail.
    EXPECT_EQ(player.KnownCoins(), CoinsAtFirst + mails->m_MailList[0].m_dwVar1[0]);
    EXPECT_NE(player.TakeMail(first), SUCCESS);
}

TEST_F(ClanTest, ALetterToAllLeavesOutWhoHasBlockedItsWriter) {
    // Sends the same letter each time, so only the blocks decide between failure and success.
    const auto write = [&] {
        CP_Note_Send note;
        note.m_iType = CP_Note_Send::ToOwnClan;
        note.m_wszName = "달빛문";
        note.m_wszTitle = "안부";
        master.Send(note);
        return master.Await<SP_Note_Send>()->m_iResult;
    };
    const auto getsLetter = [&] {
        member.Send(CP_Note_List());
        const auto notes = member.Await<SP_Note_List>();
        return notes && std::ranges::any_of(notes->m_NoteList,
                                            [](const NoteList& each) { return each.m_wszSendName == "홍길동"; });
    };
    // Ordered before the coins are read, so that neither a lack of money causes the failure nor
    // the order itself disturbs the comparison.
    master.Order(Wanderer::Money, CP_Note_Send::PriceTo(CP_Note_Send::ToOwnClan));
    const int64_t coins = master.KnownCoins();
    ASSERT_EQ(member.ChangeBlock(BlockAction::Block, "홍길동"), SUCCESS);
    // These blocks go the other way, from the writer to the members. They leave them out too, so
    // with the member's own block nobody remains.
    for (const char* guest : {"매화", "솔바람"}) ASSERT_EQ(master.ChangeBlock(BlockAction::Block, guest), SUCCESS);
    EXPECT_EQ(write(), ENUM_ALL_ERROR_NOTE_SEND_FAIL) << "the clan has no other members";
    EXPECT_EQ(master.KnownCoins(), coins) << "nobody has got it";
    EXPECT_FALSE(getsLetter());
    ASSERT_EQ(member.ChangeBlock(BlockAction::Release, "홍길동"), SUCCESS);
    // With one block released there is one reader again, and that is enough for the letter to go
    // out.
    EXPECT_EQ(write(), SUCCESS);
    EXPECT_TRUE(getsLetter());
}

TEST_F(ClanTest, OnlyEldersWriteToWholeClans) {
    CP_Note_Send note;
    note.m_iType = CP_Note_Send::ToOtherClan;
    note.m_wszName = "달빛문";
    note.m_wszTitle = "안부";
    master.Order(Wanderer::Money, CP_Note_Send::PriceTo(note.m_iType));
    master.Send(note);
    EXPECT_EQ(master.Await<SP_Note_Send>()->m_iResult, SUCCESS);
    member.Send(note);
    // The very note that the master could send. The error is about the rank and not about the
    // price.
    EXPECT_EQ(member.Await<SP_Note_Send>()->m_iResult, ENUM_ALL_ERROR_MUNPA_ERROR_POWER);
}

// Whoever is in a clan can be treated like a player, even if nobody plays him.
TEST_F(ClanTest, HasMembersWhomNobodyPlays) {
    using enum enum_FriendOrAlert;
    const char* const guest = "매화";
    ASSERT_EQ(AskFriend(master, RequestFriend, guest), SUCCESS);
    // Nobody plays the guest, so the acceptance comes from the server. Waiting for this type of
    // news passes over the answer to the request itself.
    EXPECT_EQ(master.AwaitWhere<SP_Friend>([](const SP_Friend& news) { return news.m_iType == FriendNews::Accepted; })
                  ->m_FriendInfo.m_wszName,
              guest);
    // Asks for the list anew each time, so every check sees the present state.
    const auto friends = [&] {
        master.Send(CP_Friend_List());
        return master.Await<SP_Friend_List>()->m_FriendInfo;
    };
    // Expelling needs the unique number, and the list of friends is where the master learns it.
    const uint32_t unique = friends()[0].uCUnique;
    ASSERT_EQ(master.ActInClan(ClanAction::Expel, unique).iResult, SUCCESS);
    EXPECT_EQ(friends()[0].m_wszName, guest) << "they stay friends";

    CP_Note_Send note;
    note.m_wszName = guest;
    note.m_wszTitle = "안부";
    master.Order(Wanderer::Money, CP_Note_Send::PriceTo(note.m_iType));
    master.Send(note);
    EXPECT_EQ(master.Await<SP_Note_Send>()->m_iResult, SUCCESS);
    ASSERT_EQ(master.WhispersTo(guest), SUCCESS);
    master.Say(enum_ChatType::Whisper, "게 있느냐");
    EXPECT_EQ(master.Heard(), "Whisper to 매화: 게 있느냐|");
    ASSERT_EQ(master.MakeParty(Limits::PartyMembers), SUCCESS);
    // Only the sending is checked here. She was expelled above and is no longer of the clan, so
    // this success doesn't mean that she joins.
    EXPECT_EQ(master.AskParty(PartyAction::Invite, guest), SUCCESS) << "though only members of the clan come along";
    ASSERT_EQ(master.ChangeBlock(BlockAction::Block, guest), SUCCESS);
    // The block before it has not ended the friendship, so there is still something to remove.
    EXPECT_EQ(AskFriend(master, Remove_Friend, guest), SUCCESS);
    EXPECT_EQ(friends()[0].uCUnique, 0u);
}

TEST_F(TwoPlayersTest, WriteLettersForAPrice) {
    const auto write = [&](const char* to) {
        CP_Note_Send note;
        note.m_wszName = to;
        note.m_wszTitle = "안부";
        note.m_wszComment = "잘 지내는가";
        one.Send(note);
        const auto answer = one.Await<SP_Note_Send>();
        return answer ? answer->m_iResult : -1;
    };
    // At first he can't pay, and the letter fails although the receiver exists.
    EXPECT_EQ(write("임꺽정"), ENUM_ALL_ERROR_NOTE_SEND_COST);
    ASSERT_EQ(one.TakeAllMail(), SUCCESS); // the mail has coins in it
    // Now that he has coins, the unknown name is what the letter fails on.
    EXPECT_EQ(write("없는이"), ENUM_ALL_ERROR_NOTE_SEND_USER_NAME);
    EXPECT_EQ(write("임꺽정"), SUCCESS);
    two.Send(CP_Note_List());
    const auto notes = two.Await<SP_Note_List>();
    ASSERT_TRUE(notes);
    EXPECT_EQ(notes->m_NoteList[0].m_wszSendName, "홍길동");
    CP_Note_Read read;
    // The list names the letter, and its text is then asked for by this number.
    read.m_NoteUnique = notes->m_NoteList[0].m_NoteUnique;
    two.Send(read);
    EXPECT_EQ(two.Await<SP_Note_Read>()->m_wszComment, "잘 지내는가");
    CP_NoteDel_Many all;
    // Only the first slot is filled, yet the answer is of the type Several: that depends on the
    // kind of request, not on how many letters it names.
    all.m_NoteUnique[0] = read.m_NoteUnique;
    two.Send(all);
    EXPECT_EQ(two.Await<SP_NoteDel>()->byType, SP_NoteDel::Several);
    two.Send(CP_Note_List());
    EXPECT_EQ(two.Await<SP_Note_List>()->m_NoteList[0].m_NoteUnique, 0u);
}
