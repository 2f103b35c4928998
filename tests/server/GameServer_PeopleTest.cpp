// Parties, friends, letters, and what players say to each other.
#include "TemporaryFolder.h"
#include "Wanderer.h"
#include "engine/TextTools.h"
#include "protocol/enums/PeopleActions.h"
#include "protocol/enums/Social.h"
#include "server/Days.h"
#include "server/field/FightBook.h"
#include "tables/ResultCodes.h"

#include <gtest/gtest.h>

TEST(GameServer, LeadsPlayersThroughAParty) {
    enum { Make, Change, Invite, Leave = 5, Expel, TakeIn, Apply = 10, Join = 12, Decline, HandOver };
    Server::StandIn server;
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우"));
    ASSERT_TRUE(second.Play("직녀", 2));
    const auto ask = [](Wanderer& player, int type, const std::string& name = "", uint32_t unique = 0, int limit = 0) {
        CP_Party request;
        request.iType = type;
        request.strName = name;
        request.uUnique = unique;
        request.iVar1 = limit;
        request.iVar2 = 1;
        player.Send(request);
        const auto answer = player.Await<SP_Party>();
        return answer && answer->iType == type ? answer->iResult : -1;
    };
    const auto hears = [](Wanderer& player) { return player.Await<SP_Party_Process>().value_or(SP_Party_Process()); };
    const auto members = [](Wanderer& player) {
        List<std::string> names;
        const auto list = player.Await<SP_Party_MemberInfo>();
        for (int i = 0; list && i < 4; ++i)
            if (list->PartyMemberInfo[i].charunique != 0) names.Add(list->PartyMemberInfo[i].name.Text());
        return names;
    };
    const List<std::string> both = {"견우", "직녀"}, alone = {"견우"};

    // Only who leads one can invite, and only who was invited can join.
    EXPECT_EQ(ask(first, Invite, "직녀"), ENUM_ALL_ERROR_PARTY_ERROR_AUTHORITY);
    EXPECT_EQ(ask(second, Apply, "견우"), ENUM_ALL_ERROR_PARTY_ERROR_TARGET_MEMBER);
    EXPECT_EQ(ask(first, Make, "", 0, 2), SUCCESS);
    EXPECT_EQ(members(first), alone);
    EXPECT_EQ(ask(second, Join, "견우"), ENUM_ALL_ERROR_PARTY_ERROR_TARGET);
    EXPECT_EQ(ask(first, Invite, "직녀"), SUCCESS);
    EXPECT_EQ(hears(second).strName, "견우");
    EXPECT_EQ(ask(second, Decline, "견우"), SUCCESS);
    EXPECT_EQ(hears(first).iType, Decline);
    EXPECT_EQ(ask(second, Join, "견우"), ENUM_ALL_ERROR_PARTY_ERROR_TARGET);
    EXPECT_EQ(ask(first, Invite, "직녀"), SUCCESS);
    EXPECT_EQ(ask(second, Join, "견우"), SUCCESS);
    EXPECT_EQ(members(first), both);
    EXPECT_EQ(members(second), both);

    // They know how the other one is and where, also on another map, where the client begins without a party.
    ASSERT_TRUE(second.WarpTo(Wanderer::FieldWarp));
    EXPECT_EQ(members(second), both);
    EXPECT_EQ(members(first), both);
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

    EXPECT_EQ(ask(second, Expel, "", first.Own.dwCharacterUnique), ENUM_ALL_ERROR_PARTY_ERROR_AUTHORITY);
    EXPECT_EQ(ask(first, Expel, "", second.Own.dwCharacterUnique), SUCCESS);
    EXPECT_EQ(hears(second).iType, Expel);
    EXPECT_EQ(ask(second, Apply, "견우"), SUCCESS);
    EXPECT_EQ(ask(first, TakeIn, "직녀"), SUCCESS);
    EXPECT_EQ(hears(second).iType, TakeIn);

    // Without its leader it ends.
    EXPECT_EQ(ask(first, HandOver, "직녀"), SUCCESS);
    EXPECT_EQ(ask(first, Change, "", 0, 4), ENUM_ALL_ERROR_PARTY_ERROR_AUTHORITY);
    EXPECT_EQ(second.Await<SP_Party>()->iType, Make); // with the settings
    EXPECT_EQ(ask(second, Leave), SUCCESS);
    EXPECT_EQ(ask(first, Make, "", 0, 4), SUCCESS);
}

TEST(GameServer, AllHearWhereABossHasCome) {
    constexpr int FoxPass = 201, Boss = 2009, OfBosses = 11;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer hunter(server, "test1"), other(server, "test2");
    ASSERT_TRUE(hunter.Play("홍길동") && other.Play("임꺽정"));
    hunter.GrowUp();
    const auto goThere = [&] { return hunter.GoTo(FoxPass, {24, 60}); };
    ASSERT_TRUE(goThere() && hunter.Hunt(Boss, goThere));
    server.Pass(181'000);
    other.Settle();
    EXPECT_TRUE(std::ranges::any_of(other.All<SP_Chat>(), [](const SP_Chat& line) {
        return line.uDetail == (OfBosses | Boss << 4) && line._ui32MapIndex == FoxPass && line._ui32Position != 0;
    }));
}

namespace {
std::string Heard(Wanderer& player) {
    player.Settle();
    std::string lines;
    for (const auto& line : player.All<SP_Chat>()) {
        if (line.Name.Text().empty()) continue; // news of bosses
        const char* way = line.uDetail >> 16 == 0 ? "" : line.uDetail >> 16 == 1 ? "<" : "!";
        lines += fmt::format("{}{}{}: {}|", line.uDetail & 15, way, line.Name.Text(), line.Msg.Text());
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

    auto find = [](Wanderer& player, const char* name) {
        CP_Chat_Whisper search;
        search.name = name;
        player.Send(search);
        return player.Await<SP_Chat_Whisper>()->iResult;
    };
    EXPECT_GT(find(one, "없는이"), 1);
    EXPECT_EQ(find(one, "장길산"), 0);
    Say(one, enum_ChatType::Whisper, "비밀");
    EXPECT_TRUE(Heard(one).ends_with("|6장길산: 비밀|"));
    EXPECT_TRUE(Heard(three).ends_with("|6<홍길동: 비밀|"));
    CP_UserBlock block;
    block.m_iType = 1;
    block.m_wszName = "홍길동";
    three.Send(block);
    EXPECT_EQ(three.Await<SP_UserBlock>()->m_iResult, 0);
    Say(one, enum_ChatType::Whisper, "또");
    EXPECT_TRUE(Heard(one).ends_with("|6!장길산: 또|"));
    EXPECT_EQ(Heard(three).find("또"), std::string::npos);

    // Only what is in the own bag can be shown, and only operators are obeyed.
    CP_CHAT_ITEM item;
    item.stLinkedItem.i64unique = one.Own.ItemLiveData[0].i64unique;
    CP_CHAT_ITEM secret = item;
    secret.iType = static_cast<int>(enum_ChatType::Whisper);
    one.Send(secret);
    EXPECT_TRUE(Heard(one).ends_with("|6!장길산: |")) << "it can't reach him either";
    two.Send(item);
    two.Settle();
    EXPECT_TRUE(one.All<SP_CHAT_ITEM>().Empty());
    one.Send(item);
    one.Settle();
    two.Settle();
    ASSERT_EQ(two.All<SP_CHAT_ITEM>().Count(), 1);
    EXPECT_EQ(two.All<SP_CHAT_ITEM>()[0].stLinkedItem.iIndex, one.Own.ItemLiveData[0].iIndex);
    one.Order(Wanderer::Money, 1000);
    EXPECT_NE(one.Await<SP_GM_Msg>()->iFailType, 0);
    const int64_t before = three.All<SP_Money>().Last().i64Money; // the way here had its price
    three.Order(Wanderer::Money, 1000);
    EXPECT_EQ(three.Await<SP_GM_Msg>()->iFailType, 0);
    EXPECT_EQ(three.All<SP_Money>().Last().i64Money, before + 1000);

    ASSERT_EQ(find(one, "임꺽정"), 0);
    Wanderer again(server); // the first connection is lost, and the client still knows to whom it speaks
    again.CharToken = one.CharToken;
    ASSERT_TRUE(again.Await<SP_Connected>() && again.SignOn(1) && again.EnterMap());
    Say(again, enum_ChatType::Whisper, "나야");
    EXPECT_TRUE(Heard(two).ends_with("|6<홍길동: 나야|"));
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
    constexpr int BeSilent = 249, Speak = 250, ForATime = 1, ForGood = 2;
    Server::StandIn server(Server::Options{.Operators = {"test2"}});
    Wanderer one(server, "test1"), two(server, "test2"), outside(server, "test3");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정") && outside.Await<SP_Connected>());
    EXPECT_NE(OrderAbout(one, BeSilent, "임꺽정", 10), SUCCESS) << "he is no operator";
    EXPECT_NE(OrderAbout(two, BeSilent, "없는이", 10), SUCCESS);
    EXPECT_EQ(OrderAbout(two, BeSilent, "홍길동 도배", 10), SUCCESS);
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
    EXPECT_EQ(OrderAbout(two, BeSilent, "홍길동", 0), SUCCESS);
    EXPECT_EQ(one.Await<SP_Chat_Lock>()->iChatLockType, ForGood);
    EXPECT_EQ(OrderAbout(two, Speak, "홍길동", 0), SUCCESS);
    Say(one, enum_ChatType::Server, "고맙소");
    EXPECT_TRUE(Heard(two).ends_with("고맙소|"));

    constexpr uint32_t CelebratedBanner = 8 | 16;
    CP_Chat_Notice notice;
    notice.Msg = "[축하] 한가위입니다";
    one.Send(notice);
    two.Send(notice);
    const auto heard = outside.Await<SP_Server_ErrorNotice>();
    ASSERT_TRUE(heard) << "who hasn't signed in reads it, too";
    EXPECT_EQ(heard->ServerMsg.Text(), "한가위입니다");
    EXPECT_EQ(heard->dwBitMsgType, CelebratedBanner);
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
    constexpr int BeSilent = 249;
    TemporaryFolder folder;
    Server::Options options;
    options.Operators = {"test2"};
    options.Accounts = folder.Path() + "/accounts";
    {
        Server::StandIn server(options);
        Wanderer one(server), two(server, "test2");
        ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정"));
        EXPECT_EQ(OrderAbout(two, BeSilent, "홍길동 도배", 30), SUCCESS);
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
    request.m_iType = 1;
    request.m_wszName = "임꺽정";
    one.Send(request);
    ASSERT_EQ(one.Await<SP_UserBlock>()->m_iResult, SUCCESS);
    ASSERT_TRUE(two.Delete());
    ASSERT_FALSE(two.ChooseServer() && two.All<SP_CharINFO>().Last().CharCnt > 0);
    request.m_iType = 2;
    request.uCUnique = two.Own.dwCharacterUnique;
    one.Send(request);
    const auto answer = one.Await<SP_UserBlock>();
    ASSERT_TRUE(answer);
    EXPECT_EQ(answer->m_UserBlock.uCUnique, two.Own.dwCharacterUnique) << "clients find him in their list by it";
}

TEST(GameServer, KeepsFriends) {
    Server::StandIn server;
    Wanderer one(server, "test1"), two(server, "test2");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정"));
    auto ask = [](Wanderer& player, int type, const char* name) {
        CP_Friend request;
        request.m_iType = type;
        request.m_wszName = name;
        player.Send(request);
        for (;;) {
            auto answer = player.Await<SP_Friend>();
            if (!answer || answer->m_iType == type) return answer ? answer->m_iResult : -1;
        }
    };
    constexpr int Ask = 1, Accept = 3;
    EXPECT_NE(ask(two, Accept, "홍길동"), 0); // nobody has asked
    EXPECT_EQ(ask(one, Ask, "임꺽정"), 0);
    EXPECT_EQ(ask(two, Accept, "홍길동"), 0);
    EXPECT_NE(ask(one, Ask, "임꺽정"), 0);
    one.Send(CP_Friend_List());
    const auto list = one.Await<SP_Friend_List>();
    ASSERT_TRUE(list);
    EXPECT_EQ(list->m_FriendInfo[0].m_wszName, "임꺽정");
    EXPECT_EQ(list->m_FriendInfo[0].m_dwLogoutTime, 0u);
    EXPECT_EQ(list->m_RequestInfo[0].uCUnique, 0u);
    two.Send(CP_RETURN_CHARSELECT());
    ASSERT_TRUE(two.Await<SP_RETURN_CHARSELECT>());
    one.Settle();
    EXPECT_EQ(one.All<SP_Friend>().Last().m_iType, FriendNews::FriendLeft);

    // Who moves to another server leaves his friends behind, and whom he has asked.
    Wanderer three(server, "test3");
    ASSERT_TRUE(three.Play("장길산"));
    EXPECT_EQ(ask(one, Ask, "장길산"), 0);
    constexpr int Move = 403, OtherServer = 12;
    CP_BuyCashShop purchase;
    purchase.iCSIDX = Move;
    purchase.iBuyCnt = 1;
    purchase.iTypeNum = OtherServer;
    one.Send(purchase);
    ASSERT_EQ(one.Await<SP_BuyCashShop>()->iResult, 0);
    three.Settle();
    EXPECT_EQ(three.All<SP_Friend>().Last().m_iType, FriendNews::HasTakenBack);
    ASSERT_TRUE(two.ChooseServer() && two.Enter(two.Own.dwCharacterUnique));
    for (Wanderer* player : {&one, &two}) {
        player->Send(CP_Friend_List());
        player->Settle();
        EXPECT_EQ(player->All<SP_Friend_List>().Last().m_FriendInfo[0].uCUnique, 0u);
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
    take.m_iType = 1;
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

TEST(GameServer, GivesForACouponOnce) {
    TemporaryFolder folder;
    Server::Options options;
    options.Accounts = folder.Path() + "/accounts";
    const auto use = [](Wanderer& player, const char* code) {
        CP_Coupon request;
        request.strCoupon = code;
        request.iType = 1;
        player.Send(request);
        return player.Await<SP_Coupon>()->iResult;
    };
    constexpr int Potion = 2001, Item = 5;
    {
        Server::StandIn server(options);
        Wanderer player(server), other(server, "test2");
        ASSERT_TRUE(player.Play("홍길동") && other.Play("임꺽정"));
        EXPECT_EQ(use(player, "DALNAE"), ENUM_ALL_ERROR_COUPON_VALIDITY_CHECK);
        EXPECT_EQ(use(player, ""), ENUM_ALL_ERROR_COUPON_VALIDITY_CHECK);
        EXPECT_EQ(use(player, "DALNAEWELCOMEALL"), SUCCESS);
        EXPECT_EQ(use(player, "DALNAEWELCOMEALL"), ENUM_ALL_ERROR_COUPON_USE_CHECK);
        EXPECT_EQ(use(other, "DALNAEWELCOMEALL"), SUCCESS) << "once for each character";
    }
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.SignIn());
    ASSERT_TRUE(player.Enter(player.ChooseServer()->charInfo.charunique));
    EXPECT_EQ(use(player, "DALNAEWELCOMEALL"), ENUM_ALL_ERROR_COUPON_USE_CHECK);
    player.Send(CP_Mail_List());
    const Mail mail = player.Await<SP_Mail_List>()->m_MailList[0];
    EXPECT_EQ(mail.m_byType[0], Item);
    EXPECT_EQ(mail.m_dwVar1[0], Potion);
    EXPECT_EQ(mail.m_dwVar2[0], 20u);
    CP_Mail take;
    take.m_iType = 1;
    take.m_NoteUnique = mail.m_MailUnique;
    player.Send(take);
    EXPECT_EQ(player.Await<SP_Mail>()->m_iResult, SUCCESS);
}

// As the client's window of the ranking tells it, for the places 1, 2, 3, 4, 10, 11 and the last.
TEST(GameServer, ThePlaceAmongFightersCountsInTheirBlows) {
    for (const auto& [points, percent] : {std::pair(240, 10), {228, 7}, {216, 5}, {204, 3}, {132, 3}, {120, 1}, {0, 1}})
        EXPECT_EQ(Server::FightBook{.Points = points}.MoreDamage(0), percent) << points;
    constexpr uint32_t now = 100 * Server::Days::Day;
    const int week = static_cast<int>(Server::Days::WeekOf(Server::Days::OfPlayers(now)));
    for (const auto& [in, percent] : {std::pair(week - 1, 10), {week, 1}, {week - 2, 1}})
        EXPECT_EQ((Server::FightBook{.Weeks = {{in, {.Kills = 60}}}}.MoreDamage(now)), percent)
            << "who won the last week is ahead in this one";
}

TEST(GameServer, OperatorsLockWindowsForEverybody) {
    constexpr int Window = 247, Letters = 8;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer keeper(server), player(server, "test2"), later(server, "test3");
    ASSERT_TRUE(keeper.Play("견우") && player.Play("직녀"));
    const auto opens = [&] {
        CP_UI_OPEN request;
        request.i32UINumber = Letters;
        player.Send(request);
        return player.Await<SP_UI_OPEN>()->i32Result == SUCCESS;
    };
    EXPECT_TRUE(opens());
    player.Order(Window, Letters, 1);
    EXPECT_TRUE(opens()) << "he is none";
    keeper.Order(Window, Letters, 1);
    keeper.Settle();
    EXPECT_FALSE(opens());
    EXPECT_EQ(player.All<SP_UI_LOCK>().Last().i32UINumber, Letters);
    ASSERT_TRUE(later.Play("바우"));
    EXPECT_TRUE(later.All<SP_LOGIN_UI_LOCK>().Last().bUILockArray[Letters]);
    keeper.Order(Window, Letters, 0);
    keeper.Settle();
    EXPECT_TRUE(opens());
}
