// Parties, friends, letters, and what players say to each other.
#include "TemporaryFolder.h"
#include "Wanderer.h"
#include "engine/TextTools.h"
#include "protocol/ChatDetail.h"
#include "protocol/enums/BlockActions.h"
#include "protocol/enums/FriendNews.h"
#include "protocol/enums/Network.h"
#include "protocol/enums/PartyActions.h"
#include "protocol/enums/PeopleActions.h"
#include "protocol/enums/Social.h"
#include "tables/ResultCodes.h"

#include <gtest/gtest.h>

namespace {
int AskOfParty(Wanderer& player, int32_t action, const std::string& name = "", uint32_t unique = 0, int most = 0) {
    CP_Party request;
    request.iType = action;
    request.strName = name;
    request.uUnique = unique;
    request.iVar1 = most;
    request.iVar2 = 1;
    player.Send(request);
    const auto answer = player.Await<SP_Party>();
    return answer && answer->iType == action ? answer->iResult : -1;
}
SP_Party_Process HearsOfParty(Wanderer& player) {
    return player.Await<SP_Party_Process>().value_or(SP_Party_Process());
}
List<std::string> MembersBy(Wanderer& player) {
    List<std::string> names;
    const auto list = player.Await<SP_Party_MemberInfo>();
    for (int i = 0; list && i < 4; ++i)
        if (list->PartyMemberInfo[i].charunique != 0) names.Add(list->PartyMemberInfo[i].name.Text());
    return names;
}
const List<std::string> both = {"견우", "직녀"}, alone = {"견우"};
bool FormParty(Wanderer& first, Wanderer& second) {
    using PartyAction::Make, PartyAction::Invite, PartyAction::AcceptInvitation;
    return AskOfParty(first, Make, "", 0, 2) == SUCCESS && MembersBy(first) == alone &&
           AskOfParty(first, Invite, "직녀") == SUCCESS && AskOfParty(second, AcceptInvitation, "견우") == SUCCESS &&
           MembersBy(first) == both && MembersBy(second) == both;
}
} // namespace

TEST(GameServer, OnlyTheInvitedJoinAParty) {
    using PartyAction::Make, PartyAction::Invite, PartyAction::Apply, PartyAction::AcceptInvitation,
        PartyAction::DeclineInvitation;
    Server::StandIn server;
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우") && second.Play("직녀", 2));
    EXPECT_EQ(AskOfParty(first, Invite, "직녀"), ENUM_ALL_ERROR_PARTY_ERROR_AUTHORITY) << "he leads none";
    EXPECT_EQ(AskOfParty(second, Apply, "견우"), ENUM_ALL_ERROR_PARTY_ERROR_TARGET_MEMBER);
    EXPECT_EQ(AskOfParty(first, Make, "", 0, 2), SUCCESS);
    EXPECT_EQ(MembersBy(first), alone);
    EXPECT_EQ(AskOfParty(second, AcceptInvitation, "견우"), ENUM_ALL_ERROR_PARTY_ERROR_TARGET);
    EXPECT_EQ(AskOfParty(first, Invite, "직녀"), SUCCESS);
    EXPECT_EQ(HearsOfParty(second).strName, "견우");
    EXPECT_EQ(AskOfParty(second, DeclineInvitation, "견우"), SUCCESS);
    EXPECT_EQ(HearsOfParty(first).iType, DeclineInvitation);
    EXPECT_EQ(AskOfParty(second, AcceptInvitation, "견우"), ENUM_ALL_ERROR_PARTY_ERROR_TARGET);
    EXPECT_EQ(AskOfParty(first, Invite, "직녀"), SUCCESS);
    EXPECT_EQ(AskOfParty(second, AcceptInvitation, "견우"), SUCCESS);
    EXPECT_EQ(MembersBy(first), both);
    EXPECT_EQ(MembersBy(second), both);
}

TEST(GameServer, APartyKnowsHowAndWhereItsMembersAre) {
    Server::StandIn server;
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우") && second.Play("직녀", 2) && FormParty(first, second));
    ASSERT_TRUE(second.WarpTo(Wanderer::FieldWarp)); // where the client begins without a party
    EXPECT_EQ(MembersBy(second), both);
    EXPECT_EQ(MembersBy(first), both);
    server.Pass(1000);
    first.Settle();
    SP_PartyPos place;
    for (const auto& news : first.All<SP_PartyPos>())
        if (news.dwMemberUnique == second.Own.dwCharacterUnique) place = news;
    EXPECT_EQ(place._mapIndex, static_cast<uint32_t>(second.Map));
    EXPECT_EQ(place._poition, static_cast<uint32_t>(second.At.X | second.At.Y << 10));
    EXPECT_EQ(first.All<SP_Party_Info>().Last().iValue, 100);
    CP_Party_Target target;
    target.uUnique = 77;
    first.Send(target);
    EXPECT_EQ(second.Await<SP_Party_Target>()->uUnique, 0u); // of the greeting
    EXPECT_EQ(second.Await<SP_Party_Target>()->uUnique, 77u);
}

TEST(GameServer, APartyEndsWithItsLeader) {
    using PartyAction::Make, PartyAction::Change, PartyAction::Leave, PartyAction::Expel, PartyAction::AcceptMember,
        PartyAction::Apply, PartyAction::HandOver;
    Server::StandIn server;
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우") && second.Play("직녀", 2) && FormParty(first, second));
    EXPECT_EQ(AskOfParty(second, Expel, "", first.Own.dwCharacterUnique), ENUM_ALL_ERROR_PARTY_ERROR_AUTHORITY);
    EXPECT_EQ(AskOfParty(first, Expel, "", second.Own.dwCharacterUnique), SUCCESS);
    EXPECT_EQ(HearsOfParty(second).iType, Expel);
    EXPECT_EQ(AskOfParty(second, Apply, "견우"), SUCCESS);
    EXPECT_EQ(AskOfParty(first, AcceptMember, "직녀"), SUCCESS);
    EXPECT_EQ(HearsOfParty(second).iType, AcceptMember);
    EXPECT_EQ(AskOfParty(first, HandOver, "직녀"), SUCCESS);
    EXPECT_EQ(AskOfParty(first, Change, "", 0, 4), ENUM_ALL_ERROR_PARTY_ERROR_AUTHORITY);
    EXPECT_EQ(second.Await<SP_Party>()->iType, Make); // with the settings
    EXPECT_EQ(AskOfParty(second, Leave), SUCCESS);
    EXPECT_EQ(AskOfParty(first, Make, "", 0, 4), SUCCESS);
}

TEST(GameServer, AllHearWhereABossHasCome) {
    constexpr int FoxPass = 201, Boss = 2009;
    constexpr uint32_t OfBosses = 11; // a channel of the chat
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer hunter(server, "test1"), other(server, "test2");
    ASSERT_TRUE(hunter.Play("홍길동") && other.Play("임꺽정"));
    hunter.GrowUp();
    const auto goThere = [&] { return hunter.GoTo(FoxPass, {24, 60}); };
    ASSERT_TRUE(goThere() && hunter.Hunt(Boss, goThere));
    server.Pass(181'000);
    other.Settle();
    EXPECT_TRUE(std::ranges::any_of(other.All<SP_Chat>(), [](const SP_Chat& line) {
        return line.uDetail == (OfBosses | Boss << ChatDetail::NumberFrom) && line._ui32MapIndex == FoxPass &&
               line._ui32Position != 0;
    }));
}

namespace {
std::string Heard(Wanderer& player) {
    player.Settle();
    std::string lines;
    for (const auto& line : player.All<SP_Chat>()) {
        if (line.Name.Text().empty()) continue; // news of bosses
        const bool isBlocked = (line.uDetail & (ChatDetail::BlockedByMe | ChatDetail::BlocksMe)) != 0;
        const char* way = isBlocked ? "!" : (line.uDetail & ChatDetail::Received) != 0 ? "<" : "";
        lines += fmt::format("{}{}{}: {}|", line.uDetail & ChatDetail::Channel, way, line.Name.Text(), line.Msg.Text());
    }
    return lines;
}
void Say(Wanderer& player, enum_ChatType channel, const std::string& text) {
    CP_Chat line;
    line.iType = static_cast<int>(channel);
    line.Msg = text;
    player.Send(line);
    player.Settle();
}
int WhispersTo(Wanderer& player, const char* name) {
    CP_Chat_Whisper search;
    search.name = name;
    player.Send(search);
    return player.Await<SP_Chat_Whisper>()->iResult;
}
} // namespace

TEST(GameServer, LetsPlayersTalkToEachOther) {
    Server::StandIn server(Server::Options{.Operators = {"test3"}});
    Wanderer one(server, "test1"), two(server, "test2"), three(server, "test3");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정") && three.Play("장길산"));
    constexpr int OtherMap = 5;
    ASSERT_TRUE(three.WarpTo(OtherMap));
    Say(one, enum_ChatType::Normal, "여기요");
    Say(one, enum_ChatType::Server, "모두들");
    Say(one, enum_ChatType::Local, "마을에");
    for (auto forged : {enum_ChatType::System, enum_ChatType::Notice_ManageMent, enum_ChatType::Guild})
        Say(one, forged, "나는 운영자다");
    EXPECT_EQ(Heard(one), "0홍길동: 여기요|1홍길동: 모두들|2홍길동: 마을에|");
    EXPECT_EQ(Heard(two), Heard(one));
    EXPECT_EQ(Heard(three), "1홍길동: 모두들|");

    EXPECT_GT(WhispersTo(one, "없는이"), 1);
    EXPECT_EQ(WhispersTo(one, "장길산"), 0);
    Say(one, enum_ChatType::Whisper, "비밀");
    EXPECT_TRUE(Heard(one).ends_with("|6장길산: 비밀|"));
    EXPECT_TRUE(Heard(three).ends_with("|6<홍길동: 비밀|"));
    CP_UserBlock block;
    block.m_iType = BlockAction::Block;
    block.m_wszName = "홍길동";
    three.Send(block);
    EXPECT_EQ(three.Await<SP_UserBlock>()->m_iResult, 0);
    Say(one, enum_ChatType::Whisper, "또");
    EXPECT_TRUE(Heard(one).ends_with("|6!장길산: 또|"));
    EXPECT_EQ(Heard(three).find("또"), std::string::npos);

    CP_CHAT_ITEM secret;
    secret.stLinkedItem.i64unique = one.Own.ItemLiveData[0].i64unique;
    secret.iType = static_cast<int>(enum_ChatType::Whisper);
    one.Send(secret);
    EXPECT_TRUE(Heard(one).ends_with("|6!장길산: |")) << "it can't reach him either";

    ASSERT_EQ(WhispersTo(one, "임꺽정"), 0);
    Wanderer again(server); // the first connection is lost, and the client still knows to whom it speaks
    again.CharToken = one.CharToken;
    ASSERT_TRUE(again.Await<SP_Connected>() && again.SignOn(1) && again.EnterMap());
    Say(again, enum_ChatType::Whisper, "나야");
    EXPECT_TRUE(Heard(two).ends_with("|6<홍길동: 나야|"));
}

TEST(GameServer, PlayersShowOnlyWhatIsInTheirBags) {
    Server::StandIn server;
    Wanderer one(server, "test1"), two(server, "test2");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정"));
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

TEST(GameServer, ObeysOnlyOperators) {
    Server::StandIn server(Server::Options{.Operators = {"test2"}});
    Wanderer one(server, "test1"), two(server, "test2");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정"));
    one.Order(Wanderer::Money, 1000);
    EXPECT_NE(one.Await<SP_GM_Msg>()->iFailType, 0);
    const int64_t before = two.Own.money;
    two.Order(Wanderer::Money, 1000);
    EXPECT_EQ(two.Await<SP_GM_Msg>()->iFailType, 0);
    EXPECT_EQ(two.All<SP_Money>().Last().i64Money, before + 1000);
}

static int OrderAbout(Wanderer& by, int type, const char* whom, int minutes) {
    CP_GM_Msg request;
    request.iType = type;
    request.iIndex = minutes;
    request.name = whom;
    by.Send(request);
    return by.Await<SP_GM_Msg>()->iFailType;
}

TEST(GameServer, OperatorsSilencePlayersAndTellAll) {
    constexpr int ForATime = 1, ForGood = 2;
    Server::StandIn server(Server::Options{.Operators = {"test2"}});
    Wanderer one(server, "test1"), two(server, "test2"), outside(server, "test3");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정") && outside.Await<SP_Connected>());
    EXPECT_NE(OrderAbout(one, OperatorOrder::Silence, "임꺽정", 10), SUCCESS) << "he is no operator";
    EXPECT_NE(OrderAbout(two, OperatorOrder::Silence, "없는이", 10), SUCCESS);
    EXPECT_EQ(OrderAbout(two, OperatorOrder::Silence, "홍길동 도배", 10), SUCCESS);
    auto told = one.Await<SP_Chat_Lock>();
    ASSERT_TRUE(told);
    EXPECT_EQ(told->iChatLockType, ForATime);
    EXPECT_EQ(told->_strChatLockComment.Text(), "도배");
    Say(one, enum_ChatType::Server, "들리나");
    EXPECT_EQ(Heard(two), "");
    EXPECT_EQ(one.All<SP_Chat_Lock>().Count(), 2);
    server.Pass(10 * 60'000);
    Say(one, enum_ChatType::Server, "이제 되나");
    EXPECT_EQ(Heard(two), "1홍길동: 이제 되나|");
    EXPECT_EQ(OrderAbout(two, OperatorOrder::Silence, "홍길동", 0), SUCCESS);
    EXPECT_EQ(one.Await<SP_Chat_Lock>()->iChatLockType, ForGood);
    EXPECT_EQ(OrderAbout(two, OperatorOrder::LetSpeak, "홍길동", 0), SUCCESS);
    Say(one, enum_ChatType::Server, "고맙소");
    EXPECT_TRUE(Heard(two).ends_with("고맙소|"));

    CP_Chat_Notice notice;
    notice.Msg = "[축하] 한가위입니다";
    one.Send(notice);
    two.Send(notice);
    const auto heard = outside.Await<SP_Server_ErrorNotice>();
    ASSERT_TRUE(heard) << "who hasn't signed in reads it, too";
    EXPECT_EQ(heard->ServerMsg.Text(), "한가위입니다");
    EXPECT_EQ(heard->dwBitMsgType, SP_Server_ErrorNotice::AsBanner | SP_Server_ErrorNotice::Celebrates);
    one.Settle();
    EXPECT_EQ(one.All<SP_Server_ErrorNotice>().Count(), 1);
    std::string tooLong;
    while (Utf16Length(tooLong) <= 60) tooLong += "경축 ";
    notice.Msg = "[축하] " + tooLong;
    two.Send(notice);
    const auto whole = one.Await<SP_Chat_Notice>();
    ASSERT_TRUE(whole);
    EXPECT_EQ(whole->Msg.Text(), Trim(tooLong)) << "nothing of it is cut off";
}

TEST(GameServer, SilenceOutlastsTheServer) {
    TemporaryFolder folder;
    Server::Options options;
    options.Operators = {"test2"};
    options.Accounts = folder.Path() + "/accounts";
    {
        Server::StandIn server(options);
        Wanderer one(server), two(server, "test2");
        ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정"));
        EXPECT_EQ(OrderAbout(two, OperatorOrder::Silence, "홍길동 도배", 30), SUCCESS);
    }
    Server::StandIn server(options);
    Wanderer one(server);
    ASSERT_TRUE(one.SignIn());
    ASSERT_TRUE(one.Enter(one.ChooseServer()->charInfo.charunique));
    Say(one, enum_ChatType::Server, "들리나");
    EXPECT_EQ(Heard(one), "");
    EXPECT_EQ(one.All<SP_Chat_Lock>().Last()._strChatLockComment.Text(), "도배");
}

TEST(GameServer, WhoeverIsDeletedCanBeReleased) {
    Server::StandIn server;
    Wanderer one(server, "test1"), two(server, "test2");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정"));
    CP_UserBlock request;
    request.m_iType = BlockAction::Block;
    request.m_wszName = "임꺽정";
    one.Send(request);
    ASSERT_EQ(one.Await<SP_UserBlock>()->m_iResult, SUCCESS);
    ASSERT_TRUE(two.Delete());
    ASSERT_FALSE(two.ChooseServer() && two.All<SP_CharINFO>().Last().CharCnt > 0);
    request.m_iType = BlockAction::Release;
    request.uCUnique = two.Own.dwCharacterUnique;
    one.Send(request);
    const auto answer = one.Await<SP_UserBlock>();
    ASSERT_TRUE(answer);
    EXPECT_EQ(answer->m_UserBlock.uCUnique, two.Own.dwCharacterUnique) << "clients find him in their list by it";
}

static int AskFriend(Wanderer& player, enum_FriendOrAlert request, const char* name) {
    CP_Friend packet;
    packet.m_iType = static_cast<int>(request);
    packet.m_wszName = name;
    player.Send(packet);
    for (;;) {
        const auto answer = player.Await<SP_Friend>();
        if (!answer || answer->m_iType == packet.m_iType) return answer ? answer->m_iResult : -1;
    }
}

TEST(GameServer, KeepsFriends) {
    using enum enum_FriendOrAlert;
    Server::StandIn server;
    Wanderer one(server, "test1"), two(server, "test2");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정"));
    EXPECT_NE(AskFriend(two, AcceptFriend, "홍길동"), 0); // nobody has asked
    EXPECT_EQ(AskFriend(one, RequestFriend, "임꺽정"), 0);
    EXPECT_EQ(AskFriend(two, AcceptFriend, "홍길동"), 0);
    EXPECT_NE(AskFriend(one, RequestFriend, "임꺽정"), 0);
    one.Send(CP_Friend_List());
    const auto list = one.Await<SP_Friend_List>();
    ASSERT_TRUE(list);
    EXPECT_EQ(list->m_FriendInfo[0].m_wszName, "임꺽정");
    EXPECT_EQ(list->m_FriendInfo[0].m_dwLogoutTime, 0u);
    EXPECT_EQ(list->m_RequestInfo[0].uCUnique, 0u);
    ASSERT_TRUE(two.SignOut());
    one.Settle();
    EXPECT_EQ(one.All<SP_Friend>().Last().m_iType, FriendNews::FriendLeft);
}

TEST(GameServer, WhoMovesToAnotherServerLeavesHisFriendsBehind) {
    using enum enum_FriendOrAlert;
    Server::StandIn server;
    Wanderer one(server, "test1"), two(server, "test2"), three(server, "test3");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정") && three.Play("장길산"));
    ASSERT_EQ(AskFriend(one, RequestFriend, "임꺽정"), 0);
    ASSERT_EQ(AskFriend(two, AcceptFriend, "홍길동"), 0);
    ASSERT_EQ(AskFriend(one, RequestFriend, "장길산"), 0);
    constexpr int Move = 403, OwnServer = 11, OtherServer = 12;
    CP_BuyCashShop purchase;
    purchase.iCSIDX = Move;
    purchase.iBuyCnt = 1;
    purchase.iTypeNum = OtherServer;
    one.Send(purchase);
    ASSERT_NE(one.Await<SP_BuyCashShop>()->iResult, 0) << "a mail with gifts waits";
    CP_Mail gifts;
    gifts.m_iType = MailTaking::All;
    one.Send(gifts);
    ASSERT_EQ(one.Await<SP_Mail>()->m_iResult, 0);
    purchase.iTypeNum = OwnServer;
    one.Send(purchase);
    ASSERT_NE(one.Await<SP_BuyCashShop>()->iResult, 0) << "it is there already";
    purchase.iTypeNum = OtherServer;
    one.Send(purchase);
    ASSERT_EQ(one.Await<SP_BuyCashShop>()->iResult, 0);
    three.Settle();
    EXPECT_EQ(three.All<SP_Friend>().Last().m_iType, FriendNews::TakenBack);
    for (Wanderer* player : {&one, &two}) {
        player->Send(CP_Friend_List());
        player->Settle();
        EXPECT_EQ(player->All<SP_Friend_List>().Last().m_FriendInfo[0].uCUnique, 0u);
    }
}

TEST(GameServer, EveryTenLevelsALetterTellsWhatComesNext) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    for (const auto& [level, letters, next] : {std::tuple(19, 0, ""),
                                               {42, 1, "원혼 장검"},
                                               {49, 1, "원혼 장검"},
                                               {50, 2, "여우불 장검"},
                                               {150, 3, "하늘 장검"}}) {
        player.Order(Wanderer::Level, level);
        player.Send(CP_Note_List());
        const auto notes = player.Await<SP_Note_List>();
        ASSERT_TRUE(notes);
        int count = 0;
        bool isTold = false;
        for (const NoteList& note : notes->m_NoteList) {
            count += note.m_NoteUnique != 0;
            isTold |= note.m_wszComment.Text().find(next) != std::string::npos;
        }
        EXPECT_EQ(count, letters) << level;
        EXPECT_TRUE(isTold) << level;
    }
}

TEST(GameServer, CarriesMailAndNotes) {
    Server::StandIn server;
    Wanderer one(server, "test1"), two(server, "test2");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정"));
    auto write = [&](const char* to) {
        CP_Note_Send note;
        note.m_wszName = to;
        note.m_wszTitle = "안부";
        note.m_wszComment = "잘 지내는가";
        one.Send(note);
        const auto answer = one.Await<SP_Note_Send>();
        return answer ? answer->m_iResult : -1;
    };
    EXPECT_EQ(write("임꺽정"), ENUM_ALL_ERROR_NOTE_SEND_COST);
    one.Send(CP_Mail_List());
    const auto mails = one.Await<SP_Mail_List>();
    ASSERT_TRUE(mails && mails->m_MailList[0].m_MailUnique != 0);
    CP_Mail take;
    take.m_iType = MailTaking::One;
    take.m_NoteUnique = mails->m_MailList[0].m_MailUnique;
    one.Send(take);
    EXPECT_EQ(one.Await<SP_Mail>()->m_iResult, 0);
    EXPECT_EQ(one.All<SP_Money>().Last().i64Money, 300 + mails->m_MailList[0].m_dwVar1[0]);
    one.Send(take);
    EXPECT_NE(one.Await<SP_Mail>()->m_iResult, 0); // only once

    EXPECT_EQ(write("없는이"), ENUM_ALL_ERROR_NOTE_SEND_USER_NAME);
    EXPECT_EQ(write("임꺽정"), 0);
    two.Send(CP_Note_List());
    const auto notes = two.Await<SP_Note_List>();
    ASSERT_TRUE(notes);
    EXPECT_EQ(notes->m_NoteList[0].m_wszSendName, "홍길동");
    CP_Note_Read read;
    read.m_NoteUnique = notes->m_NoteList[0].m_NoteUnique;
    two.Send(read);
    EXPECT_EQ(two.Await<SP_Note_Read>()->m_wszComment, "잘 지내는가");
    CP_NoteDel_Many all;
    all.m_NoteUnique[0] = read.m_NoteUnique;
    two.Send(all);
    EXPECT_EQ(two.Await<SP_NoteDel>()->byType, 1);
    two.Send(CP_Note_List());
    EXPECT_EQ(two.Await<SP_Note_List>()->m_NoteList[0].m_NoteUnique, 0u);
}
