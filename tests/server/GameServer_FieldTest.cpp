// What happens in the field: steps, fights, deaths, and who sees them.
#include "Wanderer.h"
#include "protocol/ChatDetail.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/TesterOrders.h"
#include "server/Hero.h"
#include "tables/ResultCodes.h"

#include <gtest/gtest.h>

TEST(GameServer, LetsPlayersLootDrinkWearAndGrow) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("임꺽정"));
    auto itemOf = [&](int index) {
        for (const ItemInfo_New& item : player.Own.ItemLiveData)
            if (item.iIndex == index) return item.i64unique;
        return uint64_t{0};
    };

    // Shoes go on, and with them the defence up.
    CP_Equip shoes;
    shoes.u64ItemUnique = itemOf(1121);
    player.Send(shoes);
    auto worn = player.Await<SP_myEquip>();
    ASSERT_TRUE(worn);
    EXPECT_EQ(worn->iEquipPos, 3);
    EXPECT_GT(worn->balanceInfo._i32PartsArray[3], player.Own.balanceInfo._i32PartsArray[3]);
    CP_Equip fan; // of another job's bag
    fan.u64ItemUnique = 999'999;
    player.Send(fan);
    EXPECT_TRUE(player.Await<SP_ERROR_MSG>());

    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    while (player.All<SP_FieldItem_Create>().Empty()) {
        ASSERT_TRUE(player.Hunt(2001));
        server.Pass(3000);
    }
    const SP_FieldItem_Create loot = player.All<SP_FieldItem_Create>().First();
    CP_FieldItem_Pickup pickup;
    pickup.uFieldUnique = loot.uFieldUnique;
    player.Send(pickup);
    auto picked = player.Await<SP_FieldItem_Pickup>();
    ASSERT_TRUE(picked);
    EXPECT_EQ(picked->iResult, SUCCESS);
    EXPECT_EQ(player.All<SP_Item>().Last().item.iIndex, loot.itemIndex);
    EXPECT_EQ(player.All<SP_FieldItem_DisAppear>().Last().uFieldUnique, loot.uFieldUnique);
    player.Send(pickup);
    EXPECT_EQ(player.Await<SP_FieldItem_Pickup>()->iResult, ENUM_ALL_ERROR_PICKUP_ITEM_FIELD_UNIQUE);

    // A potion heals once, then it needs its time.
    const auto life = [&] { return int{player.All<SP_UpdateMyHP_MP_PC>().Last().iCurHP}; };
    int full = life(); // hares don't bite, and a new level heals
    for (int i = 0; i < 50 && life() >= full; i++) {
        full = life();
        const uint32_t boar = player.Nearest(2002);
        if (boar != 0 && player.WalkNear(boar)) player.Strike(boar);
        server.Pass(2000);
        player.Settle();
    }
    const int hurt = life();
    ASSERT_LT(hurt, full);
    EXPECT_EQ(player.Use(2001, itemOf(2001)), SUCCESS);
    EXPECT_GT(player.Await<SP_UpdateMyHP_MP_PC>()->iCurHP, hurt);
    EXPECT_EQ(player.Use(2001, itemOf(2001)), ENUM_ALL_ERROR_ITEM_USE_COOL_TIME);
    server.Pass(3000);
    EXPECT_EQ(player.Use(2001, itemOf(2001)), SUCCESS);

    CP_CharStatUp points;
    points._iSTR = points._iDEX = points._iINT = points._iCON = points._iWIS = points._iCHA = Server::Hero::BaseStat;
    points._iSTR += 3;
    points._iAddStat = 3;
    const int earned = 3 * player.All<SP_LevelUp>().Count(); // by the way
    points._iSTR += earned;
    points._iAddStat += earned;
    player.Send(points); // before they are earned
    EXPECT_EQ(player.Await<SP_CharStatUp>()->iResult, ENUM_ALL_ERROR_CHAR_STAT_UP_SET);
    while (3 * player.All<SP_LevelUp>().Count() <= earned) {
        ASSERT_TRUE(player.Hunt(2002));
        server.Pass(5000);
    }
    player.Send(points);
    auto grown = player.Await<SP_CharStatUp>();
    EXPECT_EQ(grown->iResult, SUCCESS);
    EXPECT_EQ(grown->balanceInfo._i32PartsArray[6], points._iSTR);
}

TEST(GameServer, CommonLootComesToWhoStaysNear) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("임꺽정"));
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    while (player.All<SP_FieldItem_Create>().Empty()) ASSERT_TRUE(player.Hunt(2001));
    const SP_FieldItem_Create loot = player.All<SP_FieldItem_Create>().First();
    server.Pass(10'000);
    player.Settle();
    EXPECT_TRUE(std::ranges::any_of(player.All<SP_FieldItem_DisAppear>(), [&](const SP_FieldItem_DisAppear& gone) {
        return gone.uFieldUnique == loot.uFieldUnique;
    }));
    EXPECT_TRUE(std::ranges::any_of(player.All<SP_Item>(),
                                    [&](const SP_Item& news) { return news.item.iIndex == loot.itemIndex; }));
}

TEST(GameServer, WhatExceedsALevelCountsForTheNext) {
    constexpr int Hare = 2001;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("전우치"));
    player.Order(ToInt(TesterOrder::Exp), 1'000'000);
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    ASSERT_TRUE(player.Hunt(Hare));
    ASSERT_FALSE(player.All<SP_LevelUp>().Empty());
    const auto told = player.All<SP_Exp>().Count();
    server.Pass(3000); // the client has begun its gauge anew
    player.Settle();
    ASSERT_GT(player.All<SP_Exp>().Count(), told);
    EXPECT_GT(player.All<SP_Exp>().Last().iCurExp, 0);
}

TEST(GameServer, LetsWhoStandsInAFieldGather) {
    constexpr int Working = 4, Failed = 100, Rice = 2905, Pose = 6; // newly reaped
    const Spot field{104, 69};
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer player(server), passer(server, "test2");
    ASSERT_TRUE(player.Play("흥부") && player.GoTo(101, field));
    constexpr int Meal = 10; // a quest that asks for rice
    player.Order(Wanderer::Story, Meal);
    CP_Quest_Process accept;
    accept.iType = QuestAction::Accept;
    accept.iQIDX = Meal;
    player.Send(accept);
    server.Pass(7000);
    auto step = player.Await<SP_LIFE_ACTION_PROCESS>();
    ASSERT_TRUE(step);
    EXPECT_EQ(step->i32Type, Working);
    EXPECT_EQ(step->i32ResultItemIndex, 0);
    for (int i = 0; i < 20 && step && step->i32ResultItemIndex == 0; i++) { // not every step goes well
        server.Pass(10'000);
        step = player.Await<SP_LIFE_ACTION_PROCESS>();
        EXPECT_TRUE(step && (step->i32Type == Working || step->i32Type == Failed));
    }
    ASSERT_TRUE(step);
    EXPECT_EQ(step->i32ResultItemIndex, Rice);
    EXPECT_EQ(player.All<SP_Item>().Last().item.iIndex, Rice);
    server.Pass(1500);
    player.Settle();
    const SP_Quest_Process counted = player.All<SP_Quest_Process>().Last();
    EXPECT_TRUE(counted.iType == QuestAction::Goal && counted.iQIDX == Meal && counted.iVar == 1);

    ASSERT_TRUE(passer.Play("놀부") && passer.GoTo(101, {field.X + 2, field.Y}));
    passer.Settle();
    EXPECT_EQ(passer.All<SP_Appear>().Last()._detail2, Pose);

    // Who was away begins anew.
    ASSERT_TRUE(player.SignOut());
    server.Pass(20'000);
    const int before = player.All<SP_LIFE_ACTION_PROCESS>().Count();
    ASSERT_TRUE(player.ChooseServer() && player.Enter(player.Own.dwCharacterUnique));
    server.Pass(7000);
    player.Settle();
    ASSERT_GT(player.All<SP_LIFE_ACTION_PROCESS>().Count(), before);
    EXPECT_EQ(player.All<SP_LIFE_ACTION_PROCESS>()[before].i32ResultItemIndex, 0);

    for (int x = 1; x <= 8; x++) player.StepTo({field.X - x, field.Y});
    player.Settle();
    const int steps = player.All<SP_LIFE_ACTION_PROCESS>().Count();
    server.Pass(30'000);
    player.Settle();
    EXPECT_EQ(player.All<SP_LIFE_ACTION_PROCESS>().Count(), steps);
}

TEST(GameServer, KillsAndRevives) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("심청", 3));
    ASSERT_TRUE(player.WarpTo(4)); // among wolves
    // The window that opens with the death needs the news of it before.
    auto dies = [&] {
        server.Pass(90'000);
        if (!player.Await<SP_DeadInfos>()) return false;
        auto death = player.Await<SP_Die>();
        return death && death->dwFieldUnique_die == player.Own.dwFieldUnique;
    };
    ASSERT_TRUE(dies());
    EXPECT_EQ(player.StepTo({player.At.X + 1, player.At.Y}), ENUM_ALL_ERROR_MOVE_TILE_MOVE_DIE_OR_WARP);

    CP_Resurrection revival;
    revival.iType = CP_Resurrection::OnTheSpot;
    player.Send(revival);
    ASSERT_TRUE(player.Await<SP_Resurrection>());
    ASSERT_TRUE(player.Await<SP_MyAppear>());
    player.Settle();
    EXPECT_EQ(player.All<SP_Ruby>().Last().iRuby,
              player.All<SP_Ruby>().First().iRuby - CP_Resurrection::PriceOnTheSpot);
    EXPECT_GT(player.All<SP_UpdateMyHP_MP_PC>().Last().iCurHP, 0);
    const auto blows = [&] {
        player.Settle();
        return std::ranges::count_if(player.All<SP_Attack>(), [&](const SP_Attack& blow) {
            return blow.dwFieldUnique_Target == player.Own.dwFieldUnique;
        });
    };
    const auto before = blows();
    server.Pass(5000);
    EXPECT_EQ(blows(), before) << "he can get up first";

    ASSERT_TRUE(dies());
    revival.iType = 0;
    player.Send(revival);
    ASSERT_TRUE(player.Await<SP_Resurrection>());
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(player.At, (Spot{156, 44}));
    EXPECT_EQ(player.StepTo({157, 44}), 0);
}

TEST(GameServer, ChecksStepsAndLeadsThroughExits) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("전우치"));
    const Spot start = player.At;
    EXPECT_EQ(player.StepTo({start.X + 2, start.Y}), ENUM_ALL_ERROR_MOVE_TILE_MOVE_OVER_POS);
    EXPECT_EQ(player.At, start);
    ASSERT_TRUE(player.WarpTo(5));
    EXPECT_EQ(player.Map, 201);
    EXPECT_LT(player.All<SP_Money>().Last().i64Money, player.Own.money);
    for (int x = player.At.X + 1; x <= 118; x++) ASSERT_EQ(player.StepTo({x, 55}), 0) << x;
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(player.Map, 101);
    EXPECT_EQ(player.At, (Spot{14, 47}));
    EXPECT_EQ(player.StepTo({14, 48}), 0);
}

TEST(GameServer, ShowsPlayersToEachOther) {
    Server::StandIn server;
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우"));
    CP_Skill strengthens;
    strengthens.iSkillIndex = 1103;
    first.Send(strengthens);
    ASSERT_TRUE(first.Await<SP_BUFF_APPEAR>());
    ASSERT_TRUE(second.Play("직녀", 2));
    EXPECT_EQ(second.Await<SP_BUFF_APPEAR>()->uFieldUnique, first.Own.dwFieldUnique) << "it began before she came";
    auto seen = first.Await<SP_Appear>();
    ASSERT_TRUE(seen);
    EXPECT_EQ(seen->_PC_Info.name, "직녀");
    EXPECT_EQ(second.All<SP_Appear>()[0]._PC_Info.name, "견우");
    ASSERT_EQ(second.StepTo({157, 45}), 0);
    EXPECT_EQ(first.Await<SP_Move>()->_poition, (Spot{157, 45}.Packed()));
    CP_Chat line;
    line.Msg = "반가워요";
    first.Send(line);
    EXPECT_EQ(second.Await<SP_Chat>()->Msg, "반가워요");
    // Out of sight, and back again.
    ASSERT_TRUE(second.WarpTo(Wanderer::FieldWarp));
    EXPECT_EQ(first.Await<SP_DisAppear>()->dwFieldUnique, second.Own.dwFieldUnique);
    ASSERT_TRUE(second.WarpTo(1));
    EXPECT_TRUE(first.Await<SP_Appear>());
}

TEST(GameServer, RaidsAreSeenFromAfar) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("견우"));
    constexpr int Raid = 407, Boss = 2009;
    ASSERT_TRUE(player.GoTo(Raid, {62, 44}));
    player.Settle();
    const auto seen = player.All<SP_NPCAppear>();
    EXPECT_TRUE(std::ranges::any_of(seen, [](const auto& npc) { return npc._NpcIndex == Boss; }));
}

// Two of whom the first wants to fight the other.
class DuelTest : public testing::Test {
protected:
    void SetUp() override { ASSERT_TRUE(first.Play("견우", 6) && second.Play("직녀")); }
    bool MeetOutside() { return first.GoTo(101, {118, 49}) && second.GoTo(101, {119, 49}); }
    // With as many blows as it takes.
    bool FellsHer() {
        if (!MeetOutside()) return false;
        first.WantToFight();
        for (int blows = 0; blows < 100; blows++) {
            first.Hits(second);
            second.Settle();
            if (!second.All<SP_DeadInfos>().Empty()) return true;
        }
        return false;
    }

    static constexpr int Leap = 1611;
    Server::StandIn server{Server::Options{.Operators = {"test1", "test2"}}};
    Wanderer first{server, "test1"}, second{server, "test2"};
};

TEST_F(DuelTest, PlayersFightOutsideOfVillages) {
    ASSERT_TRUE(first.GoTo(101, {156, 44}) && second.GoTo(101, {157, 44}));
    first.WantToFight();
    EXPECT_FALSE(first.Hits(second)) << "not in the village";

    // Who comes later knows him, too, and hears of himself.
    Wanderer third(server, "test3");
    ASSERT_TRUE(third.Play("나그네"));
    third.Settle();
    std::map<uint32_t, bool> fights;
    for (const SP_Tendency& news : third.All<SP_Tendency>()) fights[news.dwFieldUnique] = news.pkMode;
    EXPECT_EQ(fights, (std::map<uint32_t, bool>{{first.Own.dwFieldUnique, true},
                                                {second.Own.dwFieldUnique, false},
                                                {third.Own.dwFieldUnique, false}}));
    ASSERT_TRUE(MeetOutside());
    EXPECT_TRUE(first.Hits(second));
    EXPECT_EQ(second.Await<SP_Self_Defence_Appear>()->_uin32FieldUnique, first.Own.dwFieldUnique);
    CP_Skill skill;
    skill.iSkillIndex = Leap;
    skill.dwFieldUnique = second.Own.dwFieldUnique;
    first.Send(skill);
    EXPECT_EQ(first.Await<SP_Skill>()->_result, 0u);

    // What hits all around is only for monsters.
    constexpr int Whirl = 1102, WhirlBook = 2101;
    second.Use(WhirlBook, second.Give(WhirlBook));
    ASSERT_EQ(second.Await<SP_Skill_Upgrade>()->iSkillID, Whirl);
    second.WantToFight();
    skill.iSkillIndex = Whirl;
    skill.dwFieldUnique = first.Own.dwFieldUnique;
    second.Send(skill);
    EXPECT_EQ(second.Await<SP_Skill>()->_result, static_cast<uint32_t>(SKILL_ACTION_ERROR::SKILL_ACTION_TARGETERROR));
}

// The fallen hears the winner's words, and finds the fight in the book.
TEST_F(DuelTest, WhoFallsComesBackForRevenge) {
    ASSERT_TRUE(FellsHer());
    EXPECT_EQ(std::string(second.All<SP_DeadInfos>().Last().strKillMsg), "좋은 승부였소.");
    EXPECT_EQ(first.Await<SP_PcKill>()->iKillCnt, 1);
    const auto newest = [](Wanderer& player) {
        player.Send(CP_KillingBook_List());
        return player.Await<SP_KillingBook_List>()->m_KillingBookList[0];
    };
    constexpr uint32_t HasKilled = 1 << 12;
    EXPECT_EQ(newest(first)._ui32DetailInfo & HasKilled, HasKilled);
    const KillingBookRecord_New defeat = newest(second);
    EXPECT_EQ(std::string(defeat.m_TargetName), "견우");
    EXPECT_EQ(defeat._ui32DetailInfo & HasKilled, 0u);
    second.Send(CP_Resurrection());
    ASSERT_TRUE(second.EnterMap());
    second.Order(Wanderer::Silver, 100);
    CP_Revenge revenge;
    revenge._ui32RecordTimestamp = defeat._ui32TimeStamp;
    revenge._ui32RecordCharUnique = defeat._ui32Unique;
    second.Send(revenge);
    EXPECT_EQ(second.Await<SP_Revenge>()->iResult, SUCCESS);
    ASSERT_TRUE(second.EnterMap());
    EXPECT_EQ(second.At, first.At);
    second.Send(revenge);
    EXPECT_NE(second.Await<SP_Revenge>()->iResult, SUCCESS) << "once";

    first.WantToFight(false);
    EXPECT_FALSE(first.Hits(second)) << "nobody hits by mistake";
}

TEST_F(DuelTest, WhoKillsThePeacefulIsHuntedForAnHour) {
    ASSERT_TRUE(FellsHer());
    EXPECT_EQ(first.Await<SP_VILLAIN_POINT_CHANGE>()->_i32CurrentPoint, 1) << "she didn't want to fight";
    first.Send(CP_Chat());
    EXPECT_TRUE(first.Await<SP_Chat>()->uDetail & ChatDetail::ByVillain);
    CP_MAP_HAKSALLIST hunted;
    hunted._i32MapIndex = first.Map;
    second.Send(hunted);
    const stHaksalPlayerInfo killer = second.Await<SP_MAP_HAKSALLIST>()->_stHaksalPlayerInfo[0];
    EXPECT_EQ(std::string(killer._wcName), "견우") << "she can follow him";
    EXPECT_EQ(killer._ui32Position, static_cast<uint32_t>(first.At.X << 16 | first.At.Y));
    first.Order(Wanderer::Money, 100'000);
    first.Settle();
    CP_WORLD_HAKSALLIST everywhere;
    everywhere._i32Page = 2; // his price is the lowest
    second.Send(everywhere);
    const SP_WORLD_HAKSALLIST cheapest = *second.Await<SP_WORLD_HAKSALLIST>();
    int last = 0;
    while (cheapest._stHaksalPlayerInfo[last + 1]._ui32CharUnique != 0) ++last;
    EXPECT_EQ(std::string(cheapest._stHaksalPlayerInfo[last]._wcName), "견우");
    EXPECT_EQ(cheapest._stHaksalPlayerInfo[last]._ui32ExpectReward, 30'000u);
    constexpr int Ordinary = 3, Killer = 4;
    EXPECT_EQ(second.All<SP_Tendency>()[0].tendency, Ordinary);
    second.Settle();
    const auto grades = second.All<SP_Tendency>();
    EXPECT_TRUE(std::ranges::any_of(grades, [&](const SP_Tendency& news) {
        return news.dwFieldUnique == first.Own.dwFieldUnique && news.tendency == Killer;
    }));

    // An hour later nobody calls him a villain any more.
    server.Pass(1000);
    constexpr int Hour = 1;
    const uint32_t before = second.All<SP_DeadInfos>().Last().uDeadTime;
    first.Order(Wanderer::LaterOn, 0, Hour);
    EXPECT_GT(first.Await<SP_Timestamp>()->uVarTime, before + 3600);
    server.Pass(1000);
    first.Settle();
    List<int> penalties, news;
    for (const auto& one : first.All<SP_VILLAIN_DEBUFF_INFO>()) penalties.Add(one._i32VillainDeBuffIndex);
    for (const auto& one : first.All<SP_VILLAIN_APPEAR>()) news.Add(one._i32Type);
    EXPECT_EQ(penalties, (List<int>{1, 0}));
    EXPECT_EQ(news, (List<int>{2, 3})) << "he became one, and is none";
}

TEST_F(DuelTest, ALeapToAMonsterEndsBesideIt) {
    constexpr int OwnDash = 3;
    ASSERT_TRUE(first.WarpTo(Wanderer::FieldWarp));
    std::optional<Spot> landed;
    for (int tries = 0; tries < 200 && !landed; tries++) {
        const uint32_t boar = first.Nearest(2002);
        const Spot to = first.SpotOf(boar);
        if (boar != 0 && to.StepsTo(first.At) > 6) {
            const Spot next{first.At.X + (to.X > first.At.X) - (to.X < first.At.X),
                            first.At.Y + (to.Y > first.At.Y) - (to.Y < first.At.Y)};
            if (first.StepTo(next) != 0 && first.StepTo({next.X, first.At.Y}) != 0 &&
                first.StepTo({first.At.X, next.Y}) != 0)
                first.Lost.insert(boar); // something stands in between
            continue;
        }
        CP_Skill leap;
        leap.iSkillIndex = Leap;
        leap.dwFieldUnique = boar;
        first.Send(leap);
        first.Settle();
        for (const SP_Move& move : first.All<SP_Move>())
            if (move._i32Type == OwnDash) landed = Spot::Of(move._poition);
        server.Pass(5000);
    }
    ASSERT_TRUE(landed);
    EXPECT_GT(landed->StepsTo(first.At), 0);
    EXPECT_EQ(first.StepTo(*landed), 0) << "it stands there by now";
}

TEST(GameServer, BlessesAndRewardsWhoComes) {
    constexpr int Shaman = 3008, Blessing = 4011, Village = 101;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("바리"));
    const auto attend = [&] {
        player.Send(CP_Attend());
        return int{player.Await<SP_Attend>()->m_iResult};
    };
    EXPECT_EQ(attend(), 0);
    const int64_t money = player.All<SP_Money>().Last().i64Money;
    EXPECT_GT(money, player.Own.money);
    EXPECT_EQ(attend(), 1) << "once a day";
    EXPECT_EQ(player.All<SP_Money>().Last().i64Money, money);
    ASSERT_TRUE(player.GoTo(Village, {148, 42}));
    CP_Npc_Buff request;
    request.iNpcID = Shaman;
    request.dwFieldUnique = player.Nearest(Shaman);
    ASSERT_TRUE(player.GoTo(Village, {140, 42}));
    player.Send(request);
    EXPECT_NE(player.Await<SP_Npc_Buff>()->iResult, SUCCESS) << "out of sight";
    ASSERT_TRUE(player.GoTo(Village, {158, 43}));
    player.Send(request);
    EXPECT_EQ(player.Await<SP_Npc_Buff>()->iResult, SUCCESS);
    EXPECT_EQ(player.All<SP_BUFF_APPEAR>().Last().iBuffIndex, Blessing);
}

TEST(GameServer, GivesBackWhatADeathHasCost) {
    constexpr int Charm = 2814;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("심청"));
    ASSERT_EQ(player.Use(Charm, player.Give(Charm)), SUCCESS);
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    ASSERT_TRUE(player.Hunt(2001));
    ASSERT_TRUE(player.WarpTo(4));
    server.Pass(90'000);
    auto death = player.Await<SP_DeadInfos>();
    ASSERT_TRUE(death);
    EXPECT_GT(death->iLossExp, 0);
    player.Settle();
    const int64_t left = player.All<SP_Exp>().Last().iCurExp;

    player.Send(CP_RestoreInfo());
    auto losses = player.Await<SP_RestoreInfo>();
    ASSERT_TRUE(losses);
    EXPECT_EQ(losses->restoreExp[0].iLossExp, death->iLossExp);
    CP_Restore wish;
    wish.u64ItemUnique = losses->restoreExp[0].uUid;
    wish.bRuby = true;
    for (int result : {SUCCESS, ENUM_ALL_ERROR_FAILED}) { // once only
        player.Send(wish);
        auto answer = player.Await<SP_Restore>();
        ASSERT_TRUE(answer);
        EXPECT_EQ(answer->iResult, result);
        EXPECT_EQ(answer->iFreeRestoreExpCnt, 0) << "one a day costs nothing";
    }
    EXPECT_EQ(player.All<SP_Exp>().Last().iCurExp, left + death->iLossExp);

    // The charm brings one more, after that of the day.
    player.Send(CP_Resurrection());
    ASSERT_TRUE(player.EnterMap() && player.WarpTo(4));
    server.Pass(90'000);
    player.Send(CP_RestoreInfo());
    losses = player.Await<SP_RestoreInfo>();
    ASSERT_EQ(losses->i32AddFreeRestoreCnt, 1);
    player.Settle();
    const auto payments = [&] { return player.All<SP_Ruby>().Count() + player.All<SP_Silver>().Count(); };
    const int before = payments();
    wish.u64ItemUnique = losses->restoreExp[0].uUid;
    player.Send(wish);
    const auto answer = player.Await<SP_Restore>();
    EXPECT_EQ(std::pair(int{answer->iResult}, int{answer->i32ResultAddRestoreCnt}), std::pair(int{SUCCESS}, 0));
    EXPECT_EQ(payments(), before);
}

TEST(GameServer, TakesAThingFromWhoeverFallsTwice) {
    constexpr int Shoes = 1121, Item = 1;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("심청"));
    const auto falls = [&] {
        if (!player.WarpTo(4)) return 0; // among wolves
        server.Pass(90'000);
        const auto death = player.Await<SP_DeadInfos>();
        player.Send(CP_Resurrection());
        return death && player.EnterMap() ? int{death->restoreItem[0].ItemInfo.iIndex} : -1;
    };
    EXPECT_EQ(falls(), 0);
    EXPECT_EQ(falls(), Shoes);
    EXPECT_EQ(falls(), 0) << "what it wears stays";

    player.Send(CP_RestoreInfo());
    const RestoreItem lost = player.Await<SP_RestoreInfo>()->restoreItem[0];
    EXPECT_EQ(lost.ItemInfo.iIndex, Shoes);
    player.Settle();
    const int64_t money = player.All<SP_Money>().Empty() ? player.Own.money : player.All<SP_Money>().Last().i64Money;
    CP_Restore wish;
    wish.iType = Item;
    wish.u64ItemUnique = lost.ItemInfo.i64unique;
    for (int result : {SUCCESS, ENUM_ALL_ERROR_FAILED}) { // once only
        player.Send(wish);
        EXPECT_EQ(player.Await<SP_Restore>()->iResult, result);
    }
    EXPECT_EQ(player.All<SP_Item>().Last().item.i64unique, lost.ItemInfo.i64unique);
    EXPECT_EQ(player.All<SP_Money>().Last().i64Money, money - lost.CoinCost);
    CP_Equip shoes;
    shoes.u64ItemUnique = lost.ItemInfo.i64unique;
    player.Send(shoes);
    EXPECT_TRUE(player.Await<SP_myEquip>());
}

TEST(GameServer, AServerHuntsTogether) {
    Server::StandIn server;
    const auto scores = [](Wanderer& player) {
        player.Send(CP_EventList());
        const auto list = player.Await<SP_EventList>();
        return std::pair(int64_t{list->_i64CharScore}, int64_t{list->_i64ServerScore});
    };
    Wanderer other(server, "test2");
    ASSERT_TRUE(other.Play("임꺽정"));
    const auto before = scores(other);
    {
        Wanderer player(server);
        ASSERT_TRUE(player.Play("홍길동"));
        ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
        ASSERT_TRUE(player.Hunt(2001));
    }
    EXPECT_EQ(scores(other), std::pair(before.first, before.second + 10));
}

TEST(GameServer, TheTimetableCallsOneMoreMonster) {
    constexpr int Noon = 20'000 * 24 * 3600 + 3 * 3600; // in Korea
    constexpr int Outlaw = 2006;
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = Noon - 30});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동") && player.GoTo(201, {112, 55}));
    const auto called = [&] {
        player.Settle();
        return std::ranges::count(player.All<SP_Chat_System>(), Outlaw,
                                  [](const SP_Chat_System& news) { return int{news.uIndex}; });
    };
    EXPECT_EQ(called(), 0);
    server.Pass(60'000);
    EXPECT_EQ(called(), 1);
}

// Those who stand by see it happen; who comes later finds it so.
TEST(GameServer, OthersSeeMountsFormsAndGuardians) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer rider(server, "test1"), witness(server, "test2"), late(server, "test3");
    ASSERT_TRUE(rider.Play("홍길동") && witness.Play("임꺽정"));
    CP_MAPAE place;
    place.i32MapaeIndex = 22;
    rider.Send(place);
    CP_Ride ride;
    ride.iType = 1;
    CP_SinSu_Summon form;
    form.iType = SpiritCall::TurnInto;
    form.iSinsuIndex = 101;
    CP_SINSUSELECT guardian;
    guardian.i32SinsuIndex = 102;
    rider.Send(ride);
    rider.Send(form);
    rider.Send(guardian);
    const auto rides = witness.Await<SP_Ride>();
    ASSERT_TRUE(rides && rides->iIndex == 1);
    EXPECT_EQ(rides->iSkinIndex, 22);
    EXPECT_EQ(witness.Await<SP_SinSu_Appear>()->iSinSuID, 101);
    EXPECT_EQ(witness.Await<SP_SinSu_Appear_New>()->iRealIndex, 102);
    server.Pass(1100);
    witness.Settle();
    const SP_MoveSpeed speed = witness.All<SP_MoveSpeed>().Last();
    EXPECT_EQ(speed.uFieldUnique, rider.Own.dwFieldUnique);
    EXPECT_GT(speed.iDetail, 100) << "what the tablet promises";
    CP_MAPAE look;
    look.i32RequestType = ToInt(ENUM_MAPAE_REQUEST_TYPE::ENUM_MAPAE_EQUIP_SKIN);
    look.i32MapaeIndex = 21;
    rider.Send(look);
    const auto changed = witness.Await<SP_Ride>();
    ASSERT_TRUE(changed);
    EXPECT_EQ(int(changed->iSkinIndex), 21) << "while it rides";

    ASSERT_TRUE(late.Play("장길산"));
    auto seen = late.Await<SP_Appear>();
    while (seen && seen->dwFieldUnique != rides->uFieldUnique) seen = late.Await<SP_Appear>();
    ASSERT_TRUE(seen);
    EXPECT_NE(seen->_PC_Info._iDetail5, 0);
    EXPECT_EQ(seen->_PC_Info.dwDetail3, static_cast<uint32_t>(changed->iSkinIndex | 101 << 16));
    EXPECT_EQ(seen->_PC_Info._iDetail6 & 0xFFFF, 102u);

    constexpr int Cave = 301;
    ASSERT_TRUE(rider.GoTo(Cave, {97, 40}));
    rider.Send(ride);
    rider.Settle();
    EXPECT_EQ(rider.All<SP_MyRide>().Last().iResult, ENUM_ALL_ERROR_WORLD_MAP);
}

TEST(GameServer, LetsWhoStandsByWaterFish) {
    constexpr int Fishing = 5, Failed = 100, Carp = 3024, ToTheWater = 2;
    const Spot field{104, 69}, shore{128, 57};
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer player(server), passer(server, "test2");
    const auto fish = [&](int direction) {
        CP_LIFE_ACTION request;
        request._i32Type = Fishing;
        request._i32Direction = direction;
        player.Send(request);
        return player.Await<SP_LIFE_ACTION>()->_i32Result;
    };
    ASSERT_TRUE(player.Play("강태공") && player.GoTo(101, field));
    EXPECT_NE(fish(ToTheWater), SUCCESS) << "far from any water";
    ASSERT_TRUE(player.GoTo(101, shore));
    ASSERT_TRUE(passer.Play("놀부") && passer.GoTo(101, {shore.X + 2, shore.Y}));
    EXPECT_NE(fish(8), SUCCESS) << "there are eight directions";
    passer.Settle();
    ASSERT_TRUE(passer.All<SP_LIFE_ACTION>().Empty());

    ASSERT_EQ(fish(ToTheWater), SUCCESS);
    passer.Settle();
    const SP_LIFE_ACTION seen = passer.All<SP_LIFE_ACTION>().Last();
    EXPECT_EQ(seen._ui32FieldUnique, player.Own.dwFieldUnique);
    EXPECT_EQ(std::pair(seen._i32Type, seen._i32Direction), std::pair(Fishing, ToTheWater));
    int caught = 0;
    for (int i = 0; i < 20 && caught == 0; i++) { // not every throw goes well
        server.Pass(11'000);
        const auto step = player.Await<SP_LIFE_ACTION_PROCESS>();
        ASSERT_TRUE(step);
        caught = step->i32ResultItemIndex;
        if (step->i32Type == Failed) {
            ASSERT_EQ(fish(ToTheWater), SUCCESS);
        }
    }
    EXPECT_EQ(caught, Carp);
    EXPECT_EQ(player.All<SP_Item>().Last().item.iIndex, Carp);

    const auto rests = [&] {
        server.Pass(3000);
        passer.Settle();
        return passer.All<SP_LIFE_ACTION>().Last()._i32Type == 0;
    };
    player.StepTo({shore.X + 1, shore.Y});
    EXPECT_TRUE(rests()) << "who goes has put the rod away";
    player.StepTo(shore);
    ASSERT_EQ(fish(ToTheWater), SUCCESS);
    EXPECT_FALSE(rests());
    constexpr int Poison = 9;
    player.Order(Wanderer::Buff, Poison);
    EXPECT_TRUE(rests()) << "who is hurt has other things to do";
}

TEST(GameServer, KeepsWhatIsSaidAfterAFight) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("전우치"));
    CP_KillingBook_Msg texts;
    texts.m_dwMsgOnOff = 1;
    texts.strWinMsg = "또 봅시다";
    player.Send(texts);
    player.Send(CP_KillingBook_List());
    const auto book = player.Await<SP_KillingBook_List>();
    ASSERT_TRUE(book);
    EXPECT_EQ(book->m_dwMsgOnOff, 1u);
    EXPECT_EQ(std::string(book->strWinMsg), "또 봅시다");
}

TEST(GameServer, ShowsItsMapToOperatorsOnly) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer developer(server, "test1"), other(server, "test2");
    ASSERT_TRUE(developer.Play("견우"));
    CP_Debuging request;
    request.X = developer.At.X;
    request.Y = developer.At.Y;
    developer.Send(request);
    const auto map = developer.Await<SP_DebugMapInfo>();
    ASSERT_TRUE(map);
    EXPECT_GT(map->iCnt, 30);
    EXPECT_EQ(std::string(map->tileInfo[0].name), "견우") << "the nearest comes first";
    EXPECT_EQ(map->tileInfo[0].dwCharUnique, developer.Own.dwFieldUnique);
    ASSERT_TRUE(other.Play("직녀", 2));
    other.Send(request);
    other.Settle();
    EXPECT_TRUE(other.All<SP_DebugMapInfo>().Empty());

    request.X = request.Y = std::numeric_limits<int>::max();
    developer.Send(request);
    const auto nothing = developer.Await<SP_DebugMapInfo>();
    ASSERT_TRUE(nothing);
    EXPECT_EQ(nothing->iCnt, 0);
}
