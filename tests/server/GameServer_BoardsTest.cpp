// Requests of the boards, and tasks that scrolls give.
#include "PlayerTest.h"
#include "QuestNumbers.h"
#include "protocol/enums/QuestActions.h"

using enum QuestNumbers::Request;

// A player before the board of the first village.
class BoardTest : public PlayerTest {
protected:
    // The server uses this packet for unasked news too, such as a request being complete, so only
    // one marked as an answer is taken. Without the filter a test could read such news as the
    // result. If no answer comes, the result is -1.
    int Ask(int action, int request = 0) { // a RequestAction; returns the result code
        CP_Request_Process packet;
        packet._i32Type = action;
        packet._i32QIDX = request;
        player.Send(packet);
        const auto answer = player.AwaitWhere<SP_Request_Process>([](const auto& news) { return news._bAnswer; });
        return answer ? int{answer->_i32Result} : -1;
    }
    // A missing list fails the test, yet the caller goes on with an empty one, since ASSERT_TRUE
    // cannot be used in a function that returns a value.
    SP_Request_List NextList() { // waits until the server tells the list, also unasked
        const auto list = player.Await<SP_Request_List>();
        EXPECT_TRUE(list);
        return list.value_or(SP_Request_List());
    }
    // A packet left at its defaults asks for the list. The request field names the region then, as
    // OtherBoardsStayAsTheyAre shows.
    SP_Request_List List() {
        player.Send(CP_Request_Process());
        return NextList();
    }
    int BringTusks() { // accepts the request for them, and returns the answer when they are handed in
        constexpr int Tusk = 3002, Needed = 6;
        EXPECT_EQ(Ask(RequestAction::Accept, TuskRequest), SUCCESS);
        player.Give(Tusk, Needed);
        server.Pass(SecondMs);
        return Ask(RequestAction::Reward, TuskRequest);
    }
};

TEST_F(BoardTest, ARequestIsPaidWhenItIsDone) {
    using namespace RequestAction;
    constexpr int Needed = 10;
    EXPECT_EQ(List()._i32Arr_RequestIndex[0].iQIDX, HareRequest);
    EXPECT_EQ(Ask(Accept, HareRequest), SUCCESS);
    EXPECT_EQ(Ask(Accept, HareRequest), ENUM_ALL_ERROR_REQUEST_MISSION_ACCEPT_ALREADY);
    EXPECT_EQ(Ask(Accept, TuskRequest), SUCCESS);
    EXPECT_EQ(Ask(GiveUp, TuskRequest), SUCCESS);
    // The code tells why nothing is paid: INDEX for a request that is not under way, here because
    // it was given up, and VALUE for one that is under way but not yet fulfilled.
    EXPECT_EQ(Ask(Reward, TuskRequest), ENUM_ALL_ERROR_REQUEST_MISSION_REWARD_INDEX);
    EXPECT_EQ(Ask(Reward, HareRequest), ENUM_ALL_ERROR_REQUEST_MISSION_REWARD_VALUE);
    // The news is not compared with a request number. That is enough here, because the tusks were
    // given up and only the hares are left to complete.
    const auto isReached = [&] {
        player.Settle();
        return std::ranges::any_of(player.All<SP_Request_Process>(),
                                   [](const auto& news) { return news._i32Type == Complete; });
    };
    EXPECT_EQ(Ask(RequestAction::Warp, HareRequest), SUCCESS);
    ASSERT_TRUE(player.EnterMap());
    // The check comes before each hunt, so hunting ends as soon as the server reports completion.
    // At most 2 * 10 = 20 hunts are made, so that missing news cannot keep the test running
    // forever.
    for (int i = 0; i < 2 * Needed && !isReached(); i++) {
        ASSERT_TRUE(player.Hunt(Hare));
        server.Pass(Wanderer::RestMs);
    }
    EXPECT_EQ(Ask(Reward, HareRequest), SUCCESS);
    EXPECT_EQ(List()._iClearIndex[0], HareRequest);
}

TEST_F(BoardTest, OnlyWhatABoardCanOfferIsTaken) {
    constexpr int OfScroll = 105;
    for (const int request : {int{FoxRequest}, OfScroll}) // FoxRequest is for a higher level
        EXPECT_EQ(Ask(RequestAction::Accept, request), ENUM_ALL_ERROR_REQUEST_MISSION_ACCEPT_LIST_ERROR);
    // Only the level changes between the two attempts, so the refusal above was due to it.
    player.Order(Wanderer::Level, 10);
    EXPECT_EQ(Ask(RequestAction::Accept, FoxRequest), SUCCESS);
}

TEST_F(BoardTest, ThingsCountWhereverTheyComeFrom) {
    // The tusks come from an order and not from slain monsters, and are accepted all the same.
    EXPECT_EQ(BringTusks(), SUCCESS);
}

TEST_F(BoardTest, ABoardThatStaysOpenHearsOfTheNewDay) {
    ASSERT_EQ(BringTusks(), SUCCESS);
    // One request must be done today, or the zeros expected below would prove nothing.
    ASSERT_EQ(int{List()._i32ClearCount}, 1);
    player.SkipDays(1);
    player.Settle();
    server.Pass(SecondMs);
    player.Settle();
    // A later list replaces an earlier one of the same region. If no new list came for this board,
    // its count of 1 would remain and fail the test.
    std::map<int, int> doneToday; // by region, as the player was told last
    for (const SP_Request_List& list : player.All<SP_Request_List>())
        doneToday[int{list._i32Local}] = list._i32ClearCount;
    // The test has asked for this board's list only, so those of other regions must have come
    // unasked.
    EXPECT_GT(doneToday.size(), 1u) << "all regions have other requests";
    for (const auto& [region, done] : doneToday) EXPECT_EQ(done, 0) << region;
}

TEST_F(BoardTest, ThingsCountOnlyWhileThePlayerCanHandThemIn) {
    constexpr int Tusk = 3002, Needed = 6;
    ASSERT_EQ(Ask(RequestAction::Accept, TuskRequest), SUCCESS);
    const uint64_t held = player.Give(Tusk, Needed);
    server.Pass(SecondMs);
    // ChangeLock works as a switch: this call locks the tusks, and the same call below unlocks
    // them. Locked tusks count as missing, although the player still holds all six.
    player.ChangeLock(held);
    EXPECT_EQ(Ask(RequestAction::Reward, TuskRequest), ENUM_ALL_ERROR_REQUEST_MISSION_REWARD_VALUE);
    player.ChangeLock(held);
    server.Pass(SecondMs);
    EXPECT_EQ(Ask(RequestAction::Reward, TuskRequest), SUCCESS);
}

TEST_F(BoardTest, ARequestWhoseThingsAreGoneDoesNotKeepTheNextFromBeingPaid) {
    constexpr int Tusk = 3002, Pelt = 3003, Enough = 20;
    ASSERT_EQ(Ask(RequestAction::Accept, TuskRequest), SUCCESS);
    ASSERT_EQ(Ask(RequestAction::Accept, PeltRequest), SUCCESS);
    const uint64_t held = player.Give(Tusk, Enough);
    player.Give(Pelt, Enough);
    server.Pass(SecondMs);
    // Both requests have their things by now. Locking the tusks takes them from the first request
    // only, so claiming everything meets one that cannot be paid and one that can.
    player.ChangeLock(held);
    CP_ALL_PROCESS_REWARD all;
    all._i32RewardProcessType = ClaimAll::Requests;
    player.Send(all);
    const auto answer = player.Await<SP_ALL_PROCESS_REWARD>();
    ASSERT_TRUE(answer);
    EXPECT_EQ(int{answer->_i32Result}, SUCCESS);
    // INDEX means that the request is no longer under way. Had the pelts been passed over, this
    // would succeed.
    EXPECT_EQ(Ask(RequestAction::Reward, PeltRequest), ENUM_ALL_ERROR_REQUEST_MISSION_REWARD_INDEX) << "it is paid";
}

TEST_F(BoardTest, OthersAreOfferedForMoneyAsLongAsThereAreAny) {
    using RequestAction::Accept, RequestAction::Refresh;
    // Requests already taken are left out. As these are sets, they differ only if a request does,
    // not if merely the order has changed.
    const auto offered = [&] {
        std::set<int> requests;
        const SP_Request_List list = List();
        for (const QuestInfo_Reqeust& request : list._i32Arr_RequestIndex)
            if (request.iCur == request.IsOffered) requests.insert(request.iQIDX);
        return requests;
    };
    ASSERT_EQ(Ask(Accept, HareRequest), SUCCESS);
    EXPECT_EQ(Ask(Refresh), ENUM_ALL_ERROR_REQUEST_MISSION_REFRESH_MONEY);
    player.Order(Wanderer::Money, 5000);
    const std::set<int> before = offered();
    EXPECT_EQ(Ask(Refresh), SUCCESS);
    EXPECT_NE(offered(), before);
    EXPECT_EQ(Ask(Accept, TuskRequest), SUCCESS);
    EXPECT_EQ(Ask(Accept, WolfRequest), SUCCESS);
    EXPECT_EQ(Ask(Refresh), ENUM_ALL_ERROR_REQUEST_MISSION_REFRESH_NOCHANCE) << "the rest is offered already";
}

TEST_F(BoardTest, NobodyPaysForOthersThatHeCanNoLongerAccept) {
    // The money comes first, so that the refusal below is due to the six requests under way and
    // not to an empty purse.
    player.Order(Wanderer::Money, 5000);
    for (const int request : {HareRequest, TuskRequest, WolfRequest, BanditRequest, DogRequest, PeltRequest})
        ASSERT_EQ(Ask(RequestAction::Accept, request), SUCCESS);
    EXPECT_EQ(Ask(RequestAction::Refresh), ENUM_ALL_ERROR_REQUEST_MISSION_ACCEPT_MAX);
}

TEST_F(BoardTest, OtherBoardsStayAsTheyAre) {
    constexpr int OtherRegion = 1;
    const auto firstThere = [&] {
        CP_Request_Process list;
        list._i32QIDX = OtherRegion;
        player.Send(list);
        return int{NextList()._i32Arr_RequestIndex[0].iQIDX};
    };
    player.Order(Wanderer::Level, 10);
    player.Order(Wanderer::Money, 5000);
    const int before = firstThere();
    EXPECT_EQ(Ask(RequestAction::Refresh), SUCCESS);
    // The refresh makes the server send a list unasked. It has to be taken here, or firstThere
    // would mistake it for the answer about the other region.
    NextList(); // of the board that has changed
    EXPECT_EQ(firstThere(), before);
}

TEST_F(BoardTest, AScrollGivesItsTaskBesideAllOfTheBoard) {
    constexpr int Scroll = 2065, ItsTask = 105;
    const auto isTaken = [](const SP_Request_List& list) {
        return std::ranges::any_of(list._i32Arr_RequestIndex, [](const QuestInfo_Reqeust& task) {
            return task.iQIDX == ItsTask && task.iCur != task.IsOffered;
        });
    };
    // Six requests are as many as a board allows, so the scroll's task has to come on top of them.
    for (const int request : {HareRequest, TuskRequest, WolfRequest, BanditRequest, DogRequest, PeltRequest})
        EXPECT_EQ(Ask(RequestAction::Accept, request), SUCCESS);
    EXPECT_FALSE(isTaken(List()));
    EXPECT_EQ(player.Use(Scroll, player.Give(Scroll)), SUCCESS);
    // NextList sends nothing, so this list can only come from the use of the scroll.
    EXPECT_TRUE(isTaken(NextList())) << "the server tells it by itself";
    EXPECT_NE(player.Use(Scroll, player.Give(Scroll)), SUCCESS) << "it is taken already";
}
