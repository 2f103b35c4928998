// Clans: who belongs to one, and what that brings.
#include "OtherTable.h"
#include "PlayerTest.h"
#include "TemporaryFolder.h"
#include "TheWorld.h"
#include "game/player/PowerParts.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/PeopleActions.h"
#include "server/Accounts.h"
#include "server/Invented.h"

// The list of clans, and the places of three that differ in whom they take.
enum { TakesAnybody, TakesApplicants, TakesNobody };
// Asks for the list and returns it as the player sees it. The enumerators above are places in it,
// from 0 to 2, so they depend on the order in which the server lists the clans.
static auto ClansSeenBy(Wanderer& player) {
    player.Send(CP_Munpa_List());
    return player.Await<SP_Munpa_List>()->MunpaList;
}

TEST_F(PlayerTest, ClansTakeWhomTheyWant) {
    using ClanAction::Apply, ClanAction::Withdraw;
    const auto list = ClansSeenBy(player);
    const uint32_t careful = list[TakesApplicants].uMUnique, closed = list[TakesNobody].uMUnique;
    EXPECT_NE(player.ActInClan(Apply, closed).iResult, SUCCESS);
    // The answer repeats the type of the request when the application has to wait. A clan that
    // takes anybody answers with Joined instead, as the next test shows.
    EXPECT_EQ(player.ActInClan(Apply, careful).iType, Apply);
    // That this succeeds proves that the application had been kept. The second try then fails,
    // because the first has removed it.
    EXPECT_EQ(player.ActInClan(Withdraw, careful).iResult, SUCCESS);
    EXPECT_NE(player.ActInClan(Withdraw, careful).iResult, SUCCESS) << "nothing is left to withdraw";
}

TEST_F(TwoPlayersTest, WhoHasJoinedAClanBelongsToItUntilHeLeaves) {
    using namespace ClanAction;
    constexpr uint32_t InventedMember = 900'000'002; // the number of somebody in that clan
    const auto list = ClansSeenBy(one);
    const uint32_t open = list[TakesAnybody].uMUnique;
    const SP_Munpa joined = one.ActInClan(Apply, open);
    EXPECT_EQ(joined.iType, Joined);
    EXPECT_EQ(joined._Munpa_Info.munpaUnique, open);
    // The other player hasn't asked for anything. After a second he must have been told to which
    // clan the first one now belongs.
    server.Pass(SecondMs);
    two.Settle();
    EXPECT_EQ(two.All<SP_Munpa_Appear>().Last()._Munpa_Info.munpaUnique, open);
    EXPECT_NE(one.ActInClan(Expel, InventedMember).iResult, SUCCESS) << "a plain member expels nobody";
    one.Send(CP_Munpa_Member_List());
    const auto members = one.Await<SP_Munpa_Member_List>()->MunpaMemberList;
    EXPECT_TRUE(std::any_of(members.begin(), members.end(), [](const auto& slot) { return slot.name == "홍길동"; }));
    // Membership has to outlast signing out: the character is shown with the name of its clan
    // before it enters the game again.
    ASSERT_TRUE(one.SignOut());
    const auto shown = one.ChooseServer();
    ASSERT_TRUE(shown && one.Enter(shown->charInfo.charunique));
    EXPECT_EQ(shown->charInfo.gName, std::string(list[TakesAnybody].name));
    EXPECT_EQ(one.ActInClan(Leave).iResult, SUCCESS);
    one.Send(CP_Munpa_Info());
    // After leaving, the request for information is still answered, but with the code for having
    // no clan.
    EXPECT_EQ(one.Await<SP_Munpa_Info>()->iResult, ClanRefusal::NoClan);
}

TEST_F(ClanTest, KnowsTheNewNameOfItsMaster) {
    ASSERT_EQ(master.TakeName("일지매"), RenameAnswer::IsChanged);
    // The clan was founded under the old name, so the answer shows whether the clan follows its
    // master when he is renamed.
    master.Send(CP_Munpa_Info());
    EXPECT_EQ(master.Await<SP_Munpa_Info>()->strMasterName, "일지매");
}

TEST_F(ClanTest, NewNamesAreJudgedLikeFirstOnes) {
    // The star makes the name one that isn't allowed, for a character as for a clan. The two
    // requests answer with different codes.
    EXPECT_EQ(master.TakeName("일지매★"), RenameAnswer::IsProhibited);
    CP_MUNPA_NAME_CHANGE ofClan;
    ofClan._wcChangeName = "달빛★";
    master.Send(ofClan);
    EXPECT_EQ(master.Await<SP_MUNPA_NAME_CHANGE>()->_i32Result, ENUM_ALL_ERROR_MUNPA_MAKE_NAME_ERROR);
    // The same request is sent again with only the name changed, so the name alone decides between
    // refusal and success.
    ofClan._wcChangeName = "별빛문";
    master.Send(ofClan);
    EXPECT_EQ(master.Await<SP_MUNPA_NAME_CHANGE>()->_i32Result, SUCCESS);
}

TEST_F(ClanTest, AllMembersHearOfANewTechnique) {
    constexpr int IronFist = 1;
    // Takes in what the member was told before, so that what is read at the end comes after the
    // master's request.
    member.Settle();
    CP_MUNPA_BUFF_UPGRADE technique;
    technique._i32BuffIndex = IronFist;
    master.Send(technique);
    ASSERT_EQ(master.Await<SP_MUNPA_BUFF_UPGRADE>()->_i32Result, SUCCESS);
    member.Settle();
    // The master learns the technique, but the member's messages are read: he must be told without
    // asking.
    EXPECT_EQ(member.All<SP_Munpa_Buff_Appear>().Last().BangPaBuffInfo[0].iIndex, IronFist);
}

TEST(Accounts, NoFoundedClanHasTheNumberOfOneThatNobodyPlays) {
    Server::Accounts accounts(TheWorld(), "", {});
    std::set<uint32_t> numbers;
    // A set drops duplicates, so 2000 entries after 2000 calls mean that no number was handed out
    // twice.
    for (int i = 0; i < 2000; ++i) numbers.insert(accounts.NumberForClan());
    EXPECT_EQ(numbers.size(), 2000u);
    // Goes through all the invented clans, since a founded clan with the number of one of them
    // couldn't be told from it.
    for (const Server::Invented::Clan& clan : Server::Invented::Clans)
        EXPECT_FALSE(numbers.contains(NumberOf(clan.Banner)));
}

TEST(GameServer, ClansMakeTheirMembersStronger) {
    using ClanAction::Apply, ClanAction::Leave;
    constexpr int IronFist = 1;                                              // a technique of the clan
    // The first two are shares of the member's power, shown one by one; the third is what his
    // damage to monsters grows by.
    constexpr int OfTechnique = 120, OfArmoury = 144, DamageToMonsters = 12; // what a member gains by them
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server, "test1"), member(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && member.Play("임꺽정"));
    const uint32_t clan = master.FoundClan();
    const auto act = [&](int action) { return int{member.ActInClan(action, clan).iResult}; };
    // Gives the shares for the technique and for the armoury, in this order, as the member was
    // last told them. It also lets time pass and settles him, which brings his other news up to
    // date.
    const auto powers = [&] {
        server.Pass(SecondMs);
        member.Settle();
        const SP_USER_CONTENTS_POWER power = member.All<SP_USER_CONTENTS_POWER>().Last();
        return std::pair(int{power.i32ContentsPower[PowerOf::Raids]}, int{power.i32ContentsPower[PowerOf::Armories]});
    };
    CP_MUNPA_BUFF_UPGRADE technique;
    technique._i32BuffIndex = IronFist;
    master.Send(technique);
    ASSERT_EQ(master.Await<SP_MUNPA_BUFF_UPGRADE>()->_i32Result, SUCCESS);
    // Only looks at the last message that has arrived and doesn't settle the player. It therefore
    // has to be called after powers(), as it is each time below.
    const auto onMonsters = [&] {
        constexpr auto Part = static_cast<int64_t>(BALANCE_POWER_PARTS32::INCREASE_PVE_POWER);
        return int{member.All<SP_CharStat>().Last().balanceInfo._i32PartsArray[Part]};
    };
    // The technique has been learned already, but the member isn't in the clan yet, so neither
    // share may count for him.
    EXPECT_EQ(powers(), std::pair(0, 0));
    const int alone = onMonsters();
    ASSERT_EQ(act(Apply), SUCCESS);
    EXPECT_EQ(powers(), std::pair(OfTechnique, 0));
    // Measured against his own value from before he joined, so the test doesn't depend on what his
    // level and equipment give.
    EXPECT_EQ(onMonsters(), alone + DamageToMonsters);
    CP_GUILD_ARMORY armory;
    armory._ui32Type = CP_GUILD_ARMORY::Open;
    // The request names no armoury and so keeps the number that it is made with. Opening it must
    // add the second share without touching the first.
    master.Send(armory);
    ASSERT_EQ(master.Await<SP_GUILD_ARMORY>()->_ui32Result, 0u);
    EXPECT_EQ(powers(), std::pair(OfTechnique, OfArmoury));
    ASSERT_EQ(act(Leave), SUCCESS);
    // Both shares end with the membership, although the clan keeps its technique and its armoury.
    EXPECT_EQ(powers(), std::pair(0, 0));
    // Who has just left can't come back at once. The refusal has a code of its own, which tells it
    // from a clan that is closed.
    EXPECT_EQ(act(Apply), ENUM_ALL_ERROR_MUNPA_JOIN_COOLTIME_ERROR);
}

TEST(GameServer, ANewWeekRewardsMembersOfClansAndPlacesInRankings) {
    TemporaryFolder folder;
    Server::Options options;
    // Both servers use this file, and it alone carries the player and his membership from the
    // first one to the second.
    options.Accounts = folder.Path() + "/accounts.json";
    {
        constexpr uint32_t FirstOfList = 1;
        // The server and the player live only within this block. The first server is gone before
        // the second one starts with the same file.
        Server::StandIn server(options);
        Wanderer player(server);
        ASSERT_TRUE(player.Play("홍길동"));
        ASSERT_EQ(player.ActInClan(ClanAction::Apply, FirstOfList).iType, ClanAction::Joined);
        server.Pass(SecondMs);
    }
    // Eight days are 8 * 86,400 = 691,200 seconds. That is more than seven days, so a new week
    // begins in between, on whatever day of the week the first visit was.
    constexpr int Day = 24 * 3600, MoreThanAWeek = 8 * Day;
    options.Date = Server::Options::Present + MoreThanAWeek;
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.ComeBack());
    // Tests one bit of several, so other news that he may have missed don't matter.
    EXPECT_TRUE(player.Own.dwBadgeInfo & MissedNews::Mail);
    player.Send(CP_Mail_List());
    const auto mails = player.Await<SP_Mail_List>()->m_MailList;
    // Exactly one: the reward for the week must neither be missing nor come twice.
    EXPECT_EQ(std::ranges::count_if(
                  mails, [](const Mail& mail) { return mail.m_wszSendName == Server::Invented::DragonClan.Name; }),
              1);
    EXPECT_EQ(std::ranges::count_if(mails, [](const Mail& mail) { return mail.m_wszSendName == "순위"; }), 2)
        << "nothing for duels and for waves, as he has never fought there";

    // The mail is found by its whole text, which names the 15th place. If the place or the wording
    // changes, nothing is found, and the assertion stops the test before the iterator is used.
    const auto season =
        std::ranges::find_if(mails, [](const Mail& mail) { return mail.m_wszComment == "지난주 시즌 15위 보상"; });
    ASSERT_NE(season, mails.end());
    EXPECT_EQ(player.TakeMail(season->m_MailUnique), SUCCESS);
    constexpr int OfThePlace = 10;
    // The sum must be exactly the first silver and 10 more, so taking this mail may pay only once,
    // and nothing else may have paid silver before.
    EXPECT_EQ(player.All<SP_Silver>().Last().iSilver, SilverAtFirst + OfThePlace);
}

TEST_F(TwoPlayersTest, ClansBecomeAlliesAndEnemies) {
    using namespace AllianceRequest;
    using AllianceNews::HasAsked, AllianceNews::Allied, AllianceNews::AllianceEnded, AllianceNews::Hostile,
        AllianceNews::WasAsked;
    const uint32_t moon = one.FoundClan("달빛문"), sun = two.FoundClan("햇빛문");
    // Stands for each refusal, whatever its code. Being static, it can be used in the lambda below
    // without a capture.
    static constexpr int Refused = -1;
    // Clans are named by their number or, in the first two kinds of requests, by their name.
    const auto ask = [](Wanderer& player, int type, uint32_t clan, const std::string& name = "") {
        CP_Munpa_Alliance request;
        request.iType = type;
        request.uTargetUnique = clan;
        request.strName = name;
        player.Send(request);
        const auto answer = player.Await<SP_Munpa_Alliance>();
        return answer->iResult != SUCCESS ? Refused : int{answer->iType};
    };
    // Waits for news that the other clan has caused, without sending anything. The kind differs
    // between the sides: who proposes gets HasAsked, who is asked gets WasAsked.
    const auto hears = [](Wanderer& player) { return int{player.Await<SP_Munpa_Alliance>()->iType}; };
    EXPECT_EQ(ask(two, Accept, moon), Refused) << "nobody has asked";
    EXPECT_EQ(ask(one, Propose, 0, "햇빛문"), HasAsked);
    EXPECT_EQ(hears(two), WasAsked);
    // The proposal must still be waiting here. The same request was refused at first, when nobody
    // had asked.
    EXPECT_EQ(ask(two, Accept, moon), Allied);
    EXPECT_EQ(hears(one), Allied);
    // Allies can't be declared enemies. The same request succeeds below, once the alliance has
    // ended.
    EXPECT_EQ(ask(one, DeclareEnemy, 0, "햇빛문"), Refused);
    EXPECT_EQ(ask(one, EndAlliance, sun), AllianceEnded);
    EXPECT_EQ(hears(two), AllianceEnded);
    EXPECT_EQ(ask(one, DeclareEnemy, 0, "햇빛문"), Hostile);
    // Hostility counts in both directions here: the first clan has declared it, and the second
    // can't propose an alliance to it.
    EXPECT_EQ(ask(two, Propose, moon), Refused) << "to whom it is an enemy";
    EXPECT_EQ(ask(one, Propose, 0, Server::Invented::DragonClan.Name), HasAsked);
    // Two messages arrive one after the other: the answer that the proposal was made, and then the
    // news that it was accepted.
    EXPECT_EQ(hears(one), Allied) << "invented clans agree at once";
}

TEST_F(TwoPlayersTest, WhoeverIsDeletedWantsToJoinNoClan) {
    using ClanAction::Apply, ClanAction::Approve, ClanAction::Settings;
    using ClanJoining::ByApplication;
    // Both numbers are noted at the start, because the master needs the applicant's number after
    // that character has been deleted.
    const uint32_t clan = one.FoundClan(), applicant = two.Own.dwCharacterUnique;
    // Passes the way of joining with each action. It is meant for the settings, which must come
    // first: otherwise the applicant might be taken in at once and there would be no application
    // to lose.
    const auto act = [](Wanderer& player, int action, uint32_t unique) {
        return int{player.ActInClan(action, unique, ByApplication).iResult};
    };
    ASSERT_EQ(act(one, Settings, 0), SUCCESS);
    ASSERT_EQ(act(two, Apply, clan), SUCCESS);
    ASSERT_TRUE(two.Delete());
    // The code says that there is no such application, so deleting the character has also removed
    // what it had asked for.
    EXPECT_EQ(act(one, Approve, applicant), ENUM_ALL_ERROR_MNPAERR_NOT_IN_REQUEST);
}

TEST_F(TwoPlayersTest, WhoWantsToJoinAClanIsListedAsHeIsNow) {
    constexpr int LaterLevel = 30;
    const uint32_t clan = one.FoundClan();
    // From here on whoever wants to join has to wait, so Join only leaves an application.
    ASSERT_EQ(one.ActInClan(ClanAction::Settings, 0, ClanJoining::ByApplication).iResult, SUCCESS);
    ASSERT_EQ(two.Join(clan), SUCCESS);
    // Level and name change after the application was made. An entry that had been copied at that
    // moment would still show the old ones.
    two.Order(Wanderer::Level, LaterLevel);
    ASSERT_EQ(two.TakeName("일지매"), RenameAnswer::IsChanged);
    one.Settle();
    one.Send(CP_Munpa_Request_List());
    const auto listed = one.Await<SP_Munpa_Request_List>()->MunpaRequestList;
    // He is looked up by his number, as the name is what has changed, and others may have applied
    // too.
    const auto applicant =
        std::ranges::find_if(listed, [&](const auto& entry) { return entry.uCUnique == two.Own.dwCharacterUnique; });
    ASSERT_NE(applicant, std::end(listed));
    EXPECT_EQ(applicant->name, "일지매");
    EXPECT_EQ(int{applicant->lv}, LaterLevel);
}

TEST_F(TwoPlayersTest, LeadersHearWhenNobodyWantsToJoinAnyMore) {
    const uint32_t clan = one.FoundClan();
    ASSERT_EQ(one.ActInClan(ClanAction::Settings, 0, ClanJoining::ByApplication).iResult, SUCCESS);
    // Gives the number of the first applicant, or 0 if nobody waits. As the master doesn't ask, an
    // outdated answer means that the server hasn't told him of a change.
    const auto firstApplicantNow = [&] { // as the master was last told, without asking
        server.Pass(SecondMs);
        one.Settle();
        return uint32_t{one.All<SP_Munpa_Request_List>().Last().MunpaRequestList[0].uCUnique};
    };
    // Turns away those who have come on their own until the first place is empty; the 0 then ends
    // the loop. If a rejection fails, the assertion leaves the test, so the loop can't go on with
    // the same applicant forever.
    while (const uint32_t invented = firstApplicantNow())
        ASSERT_EQ(one.ActInClan(ClanAction::Reject, invented).iResult, SUCCESS);
    ASSERT_EQ(two.Join(clan), SUCCESS);
    EXPECT_EQ(firstApplicantNow(), uint32_t{two.Own.dwCharacterUnique});
    ASSERT_EQ(two.ActInClan(ClanAction::Withdraw, clan).iResult, SUCCESS);
    // Even an empty list has to be sent. Otherwise the master would go on seeing the one who has
    // withdrawn.
    EXPECT_EQ(firstApplicantNow(), 0u);
}

TEST_F(ClanTest, ItsMembersHearWhoIsLeft) {
    const auto isListed = [&] { // as the master was last told
        server.Pass(SecondMs);
        master.Settle();
        const auto members = master.All<SP_Munpa_Member_List>().Last().MunpaMemberList;
        return std::any_of(members.begin(), members.end(), [](const auto& one) { return one.name == "임꺽정"; });
    };
    // He asks only this once, to have a list at all. The second look must find a newer one that
    // the server has sent by itself.
    master.Send(CP_Munpa_Member_List());
    EXPECT_TRUE(isListed());
    ASSERT_EQ(member.ActInClan(ClanAction::Leave).iResult, SUCCESS);
    EXPECT_FALSE(isListed());
}

TEST_F(TwoPlayersTest, AClanThatIsDissolvedWaitsForNoAnswer) {
    const uint32_t asked = two.FoundClan("햇빛문");
    // Money and level are given by hand, as founding needs both, and the request is sent directly
    // so that it can say who may join.
    one.Order(Wanderer::Money, 400'000);
    one.Order(Wanderer::Level, CP_Munpa_Make::LeastLevel);
    CP_Munpa_Make clan;
    clan.strName = "달빛문";
    clan.iSetting = ClanJoining::Nobody; // only a clan without other members can be dissolved
    one.Send(clan);
    ASSERT_EQ(one.Await<SP_Munpa_Make>()->iResult, SUCCESS);
    CP_Munpa_Alliance proposal;
    proposal.iType = AllianceRequest::Propose;
    proposal.uTargetUnique = asked;
    one.Send(proposal);
    one.Settle();
    two.Settle();
    // Makes sure that the proposal has arrived. Without it, the empty list at the end would prove
    // nothing.
    ASSERT_EQ(two.All<SP_Munpa_Alliance>().Last().iType, AllianceNews::WasAsked);
    ASSERT_EQ(one.ActInClan(ClanAction::Dissolve).iResult, SUCCESS);
    const auto left = two.Await<SP_Munpa_AllianceInfo>();
    ASSERT_TRUE(left) << "without asking";
    // A number of 0 in the first place means that no request is waiting any more.
    EXPECT_EQ(left->MunpaList_Request[0].uMUnique, 0u);
}

// Invented people come to each new clan, and join it as players do.
TEST(GameServer, WhoWantsToJoinAClanOnlyWaitsWhereItAsksForAnApplication) {
    // The founder is a member too, so the count is 2 when one other has joined, and 1 when nobody
    // has.
    constexpr int Founder = 1;
    const struct {
        int Joining, Members;
        bool IsSomebodyWaiting;
    } clans[]{{ClanJoining::AtOnce, Founder + 1, false},
              {ClanJoining::ByApplication, Founder, true},
              {ClanJoining::Nobody, Founder, false}};
    for (const auto& expected : clans) {
        SCOPED_TRACE(expected.Joining);
        // Each way of joining gets a server of its own, so no clan, member or applicant is left
        // over from the case before.
        Server::StandIn server(Server::Options{.Operators = {"test1"}});
        Wanderer master(server);
        ASSERT_TRUE(master.Play("홍길동"));
        master.Order(Wanderer::Money, 400'000);
        master.Order(Wanderer::Level, CP_Munpa_Make::LeastLevel);
        CP_Munpa_Make clan;
        clan.strName = "달빛문";
        clan.iSetting = expected.Joining;
        master.Send(clan);
        ASSERT_EQ(int{master.Await<SP_Munpa_Make>()->iResult}, SUCCESS);
        // Looks only at the first place of the list, where a number of 0 means that it is empty.
        const auto isSomebodyWaiting = [&] {
            master.Send(CP_Munpa_Request_List());
            return master.Await<SP_Munpa_Request_List>()->MunpaRequestList[0].uCUnique != 0;
        };
        // The list also has empty places, whose number is 0, so the filled ones are counted.
        const auto members = [&] {
            master.Send(CP_Munpa_Member_List());
            const auto list = master.Await<SP_Munpa_Member_List>();
            return std::ranges::count_if(list->MunpaMemberList,
                                         [](const MunpaMemberList& one) { return one.uCUnique != 0; });
        };
        EXPECT_EQ(isSomebodyWaiting(), expected.IsSomebodyWaiting);
        EXPECT_EQ(members(), expected.Members);
        master.Settle();
        // Opens the clan to everybody after the fact. Who has applied must neither be let in nor
        // dropped by that: with ByApplication there is still 1 member and somebody waiting.
        ASSERT_EQ(master.ActInClan(ClanAction::Settings, 0, ClanJoining::AtOnce).iResult, SUCCESS);
        EXPECT_EQ(isSomebodyWaiting(), expected.IsSomebodyWaiting) << "who has applied before gets his answer";
        EXPECT_EQ(members(), expected.Members);
    }
}

TEST_F(PlayerTest, ANewClanBeginsSmallAndEarnsItsCoins) {
    constexpr int Done = 1;         // the place in the list of a mission that is done already when a day begins
    constexpr int Enough = 400'000; // coins for founding one
    // Only the money is given at first, so the first refusal can only be about the level. It is
    // given once, so the refused attempts must leave enough of it for the last one.
    player.Order(Wanderer::Money, Enough);
    CP_Munpa_Make clan;
    clan.strName = "달빛문";
    player.Send(clan);
    EXPECT_EQ(player.Await<SP_Munpa_Make>()->iResult, ENUM_ALL_ERROR_MUNPA_MAKE_LEVEL);
    player.Order(Wanderer::Level, CP_Munpa_Make::LeastLevel);
    // Now that money and level suffice, the name of an invented clan is the only obstacle.
    clan.strName = Server::Invented::BirdClan.Name;
    player.Send(clan);
    EXPECT_EQ(player.Await<SP_Munpa_Make>()->iResult, ENUM_ALL_ERROR_MUNPA_MAKE_SAME_NAME);
    clan.strName = "달빛문";
    player.Send(clan);
    ASSERT_EQ(player.Await<SP_Munpa_Make>()->iResult, SUCCESS);
    // Asks anew at each call and returns a copy, so each check below sees the state at that
    // moment.
    const auto now = [&] {
        player.Send(CP_Munpa_Info());
        return *player.Await<SP_Munpa_Info>();
    };
    EXPECT_EQ(SP_Munpa_Info::Level.In(now().uMunpaInfo2), 1);
    EXPECT_EQ(int64_t{now().uMunpaCoin}, 0);
    player.Send(CP_BANGPA_MISSION_LIST());
    CP_BANGPA_MISSION_REWARD reward;
    // The index is taken from the list by its place, as the reward is claimed by index and not by
    // place.
    reward._i32RewardIndex = player.Await<SP_MUNPA_MISSION_LIST>()->_MunpaMissionList[Done]._i32Index;
    player.Send(reward);
    ASSERT_EQ(player.Await<SP_BANGPA_MISSION_REWARD>()->_i32Result, SUCCESS);
    // The clan had no coins before, so what it has now comes from the mission.
    EXPECT_GT(int64_t{now().uMunpaCoin}, 0);
    EXPECT_GT(int{now().iExp}, 0);
}

TEST(GameServer, ClansCanAlsoPayInMoneyForComing) {
    constexpr int Kind = 2, Count = 4, Coins = 0, Pay = 700;
    // Changes the rows of the table as the server will read it: no coins in column 2, but 700 in
    // column 4. Rows without a column 4, and those that begin with a semicolon, stay as they are.
    const OtherTable content("MunpaAttendanceInfo", [](List<std::string>& cells) {
        if (!cells.Has(Count) || cells[0].starts_with(";")) return;
        cells[Kind] = std::to_string(Coins);
        cells[Count] = std::to_string(Pay);
    });
    Server::StandIn server(Server::Options{.Content = content.Path()});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    ASSERT_EQ(player.Join(Wanderer::Dragons), SUCCESS);
    player.Settle();
    // Noted after joining and settling, so that the difference is only what coming pays.
    const int64_t before = player.KnownCoins();
    ASSERT_EQ(player.ActInClan(ClanAction::Attend).iResult, SUCCESS);
    player.Settle();
    EXPECT_EQ(player.KnownCoins(), before + Pay);
}
