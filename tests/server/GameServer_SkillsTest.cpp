// Skills: how they are learned, raised, cast and forgotten.
#include "PlayerTest.h"
#include "protocol/KnownNumbers.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/World.h"
#include "server/Hero.h"
#include "server/growth/SkillState.h"

// Learns, casts, raises and forgets skills by messages, and compares what the server answers.
// Skills come from books, from teachers or with a level; points or stones raise them, and a pill
// gives the points back. The tests move the time on with server.Pass, and then use Settle before
// they look through All for what has come in. Order matters in most of them: money, level or a
// book is given just before the step that it allows, so that a refusal before it has a single
// reason.
static constexpr int PillOfForgetting = 2068; // brings back all points that were spent on skills
static constexpr int PierceSkill = 1202;      // of archers, who learn it from a book
static constexpr int Palm = 1401;             // the first skill of monks
// The rows of the herbalist's store with the book for that skill and with one for another class.
static constexpr int RowOfBook = 5, RowOfAnother = 4;

TEST(GameServer, OnlySkillsOfTheClassAreCastAndNeedEnergyAndAPause) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("사명당", PCJob::Monk));
    // The number of a skill and its level are packed into one value, so both are checked at once:
    // a new monk has the palm at level 1. It also lies ready in the bar, in the first place beside
    // the attack.
    EXPECT_EQ(player.Own.Skills[0].iSkillDetail, OwnDetail::Skill.Of(Palm) | OwnDetail::SkillLevel.Of(1));
    EXPECT_EQ(player.Own.myQuickSlot[Server::CommonBar::FirstBesideAttack].iSkill_Index, Palm);
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    uint32_t boar = 0;
    // Looks for the nearest boar again after each walk that failed, up to 20 times. 0 means that
    // none is known, and then he doesn't walk.
    for (int tries = 0; tries < 20 && (boar == 0 || !player.WalkNear(boar)); tries++) boar = player.Nearest(Boar);
    auto cast = [&](int skill) {
        player.Cast(skill, boar);
        // The result holds more than the outcome, so the outcome has to be cut out before it can
        // be compared with the errors.
        return SKILL_ACTION_ERROR{HitDetail::Outcome.In(player.Await<SP_Skill>()->_result)};
    };
    using enum SKILL_ACTION_ERROR;
    EXPECT_EQ(cast(ThreeCuts), SKILL_ACTION_INDEX_ERROR);
    // Read after the refused cast and before the good one, so that only the palm lies between the
    // two values.
    const int before = player.All<SP_UpdateMyHP_MP_PC>().Last().iCurMP;
    EXPECT_EQ(cast(Palm), SKILL_ACTION_SUCCESS);
    player.Settle();
    // An earlier message has said that he casts the skill.
    EXPECT_EQ(player.All<SP_Skill>().Last().Type, SP_Skill::Hits);
    EXPECT_LT(player.All<SP_UpdateMyHP_MP_PC>().Last().iCurMP, before);
    // No time is passed between the two casts, so the pause after the first one is still running.
    EXPECT_EQ(cast(Palm), SKILL_ACTION_COOLTIME_ERROR);
}

TEST(GameServer, SomeSkillsHitWhateverStandsAround) {
    constexpr int Whole = 100'000'000; // the life of a dummy
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    constexpr int ShotAllAround = 1721, ItsBook = 2105;
    struct Case {
        const char* Account;
        PCJob Job;
        int Skill, Book;
    };
    for (const Case& wanted : {Case{"test1", PCJob::SwordsMan, WhirlSkill, WhirlBook},
                               Case{"test2", PCJob::Gunner, ShotAllAround, ItsBook}}) {
        SCOPED_TRACE(wanted.Skill);
        Wanderer player(server, wanted.Account);
        ASSERT_TRUE(player.Play(wanted.Account, wanted.Job));
        ASSERT_TRUE(player.GoTo(FirstMap, BeforeTheDummies));
        player.Use(wanted.Book, player.Give(wanted.Book));
        ASSERT_EQ(player.Await<SP_Skill_Upgrade>()->iSkillID, wanted.Skill);
        const uint32_t dummy = player.Nearest(Dummy);
        // A set, because All also gives the older messages again, and one dummy that is hit twice
        // must not count as two.
        std::set<uint32_t> hurt;
        for (int tries = 0; tries < 10 && hurt.size() < 2; tries++) { // a blow may miss
            player.Cast(wanted.Skill, dummy);
            // Lets the skill cool down before the next try.
            server.Pass(MinuteMs);
            player.Settle();
            for (const auto& health : player.All<SP_UpdateHP_MP_NPC>())
                if (health.iCurHP < Whole) hurt.insert(health.uFieldUnique);
        }
        EXPECT_EQ(hurt.size(), 2u);
    }
}

TEST(GameServer, WhoeverIsHitByAKickAllAroundMayBeStunned) {
    constexpr int KickAllAround = 1612, ItsBook = 2104, ItsStun = 3031, Tries = 40;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("견우", PCJob::Fighter));
    ASSERT_TRUE(player.GoTo(FirstMap, BeforeTheDummies));
    player.Use(ItsBook, player.Give(ItsBook));
    ASSERT_EQ(player.Await<SP_Skill_Upgrade>()->iSkillID, KickAllAround);
    const uint32_t dummy = player.Nearest(Dummy);
    std::set<uint32_t> stunned;
    // The stun comes by chance, hence the many tries. He aims at the same dummy each time, so a
    // second id in the set shows that those around it are stunned as well.
    for (int tries = 0; tries < Tries && stunned.size() < 2; tries++) {
        player.Cast(KickAllAround, dummy);
        server.Pass(MinuteMs);
        player.Settle();
        for (const auto& buff : player.All<SP_BUFF_APPEAR>())
            if (buff.iBuffIndex == ItsStun) stunned.insert(buff.uFieldUnique);
    }
    EXPECT_EQ(stunned.size(), 2u);
}

// Buys a book in that row of the herbalist's store.
static ItemInfo_New BuyBook(Wanderer& player, int row) {
    CP_ShopBuy purchase;
    purchase.iNpcIndex = Herbalist;
    purchase.ItemShopBuy = {row, 1};
    player.Send(purchase);
    return player.Await<SP_ShopBuy>()->ItemInfo;
}

TEST_F(ArcherTest, LearnsFromBooksAndRaisesSkillsForPoints) {
    ASSERT_TRUE(player.WarpTo(Wanderer::HerbalistWarp));
    // Buys a new book with each call and reads that very one, so a refused book doesn't get in the
    // way of the next.
    auto read = [&](int row) {
        const ItemInfo_New book = BuyBook(player, row);
        return player.Use(book.iIndex, book.i64unique);
    };
    EXPECT_NE(read(RowOfAnother), SUCCESS);
    EXPECT_EQ(read(RowOfBook), SUCCESS);
    EXPECT_EQ(player.Await<SP_Skill_Upgrade>()->iSkillID, PierceSkill);

    auto raise = [&](int level) { // whether it is raised, and the level that it has then
        const SP_Skill_Upgrade answer = player.RaiseSkill(PierceSkill, level);
        return std::pair(answer.iResult == SUCCESS, int{answer.iResultSkillLevel});
    };
    EXPECT_EQ(raise(4), std::pair(false, 1)); // he has two points, but three are needed
    // Each level costs a point: from 1 to 3 takes both that he has. The next request finds none
    // left, and its answer names the level that he keeps.
    EXPECT_EQ(raise(3), std::pair(true, 3));
    EXPECT_EQ(raise(4), std::pair(false, 3));
}

TEST_F(ArcherTest, TeachersHaveTheirTerms) {
    constexpr int ForCoins = 1005, After = 1006; // the second one is taught after the first
    ASSERT_TRUE(player.WarpTo(Wanderer::HerbalistWarp));
    const auto learn = [&](int skill) {
        CP_Skill_Learn request;
        request.iSkillID = skill;
        player.Send(request);
        return int{player.Await<SP_Skill_Learn>()->iResult};
    };
    EXPECT_NE(learn(PierceSkill), SUCCESS);
    const uint64_t book = BuyBook(player, RowOfBook).i64unique;
    EXPECT_EQ(learn(PierceSkill), SUCCESS);
    // The teacher takes the book as his pay. The unique number shows that it was the one just
    // bought.
    EXPECT_EQ(player.All<SP_Item_Del>().Last().u64ItemUnique, book);
    EXPECT_NE(learn(PierceSkill), SUCCESS) << "it is known by now";

    // The coins come before the level, so the refusal that follows can't be for want of money.
    player.Order(Wanderer::Money, 100'000);
    EXPECT_EQ(learn(ForCoins), ENUM_ALL_ERROR_FAILED) << "too young";
    player.Order(Wanderer::Level, 10);
    // He is old enough by now, so only the missing first skill is in the way. The same request
    // succeeds below, once that one is learnt.
    EXPECT_EQ(learn(After), ENUM_ALL_ERROR_FAILED) << "another comes before";
    EXPECT_EQ(learn(ForCoins), SUCCESS);
    EXPECT_EQ(player.Await<SP_QuickSlot>()->Index, ForCoins) << "it finds a free place by itself";
    EXPECT_EQ(learn(After), SUCCESS);
}

TEST_F(ArcherTest, BuffsLastTheirTime) {
    constexpr int Eyes = 1203, EyesBuff = 2021, EyesMs = 60'000;
    CP_Skill skill;
    skill.iSkillIndex = Eyes;
    player.Send(skill);
    const auto buff = player.Await<SP_BUFF_APPEAR>();
    ASSERT_TRUE(buff);
    EXPECT_EQ(buff->iBuffIndex, EyesBuff);
    EXPECT_EQ(buff->uRemainTime, static_cast<uint32_t>(EyesMs));
    // Half of the 60 seconds leaves the buff on. With another 60 it is 90 in all, well past its
    // end.
    server.Pass(EyesMs / 2);
    player.Settle();
    EXPECT_TRUE(player.All<SP_BUFF_OFF>().Empty());
    server.Pass(EyesMs);
    EXPECT_EQ(player.Await<SP_BUFF_OFF>()->iBuffIndex, EyesBuff);
}

TEST_F(ArcherTest, SkillsAreTrainedUntilACharmTakesItBack) {
    // The first stage takes 100 of the 150, which makes the proficiency 1 and leaves 50 towards
    // the next stage.
    constexpr int Trained = 150, FirstStage = 100, Rest = Trained - FirstStage; // experience
    const auto train = [&](int which, int exp) {
        CP_SKILL_EXP_UP request;
        request.i32SkillID = which;
        request.i32SkillExp = exp;
        player.Send(request);
        return *player.Await<SP_SKILL_EXP_UP>();
    };
    const SP_SKILL_EXP_UP trained = train(ArrowsSkill, Trained);
    EXPECT_EQ(trained.i32SkillProficiency, 1);
    EXPECT_EQ(trained.i32SkillExp, Rest);
    // The answer tells how much experience he has left to give, so one more than that must be
    // refused.
    EXPECT_NE(train(ArrowsSkill, trained.i32UserSkillExp + 1).i32Result, SUCCESS);
    EXPECT_NE(train(PierceSkill, 10).i32Result, SUCCESS) << "he hasn't learnt it";
    CP_SKILL_PROFICIENCY_RESET reset;
    reset.i32SkillID = ArrowsSkill;
    player.Send(reset);
    EXPECT_NE(player.Await<SP_SKILL_PROFICIENCY_RESET>()->i32Result, SUCCESS) << "he doesn't have the charm yet";
    player.Order(Wanderer::Item, KnownItem::TrainingCharm);
    player.Send(reset);
    EXPECT_EQ(player.Await<SP_SKILL_PROFICIENCY_RESET>()->i32Result, SUCCESS);
    // All 150 come back, also the 100 that went into the finished stage. The sum only fits if the
    // refused requests have cost nothing.
    EXPECT_EQ(player.Await<SP_SKILL_PROFICIENCY_EXP>()->i32SkillExp, trained.i32UserSkillExp + Trained);
}

// A monk and a doctor outside the village.
class HealersTest : public testing::Test {
protected:
    void SetUp() override {
        // A failed assertion in SetUp keeps the test itself from running, so the tests can rely on
        // both standing next to each other outside the village.
        ASSERT_TRUE(monk.Play("사명당", PCJob::Monk) && doctor.Play("허준", PCJob::Doctor));
        ASSERT_TRUE(monk.GoTo(FirstMap, OutsideTheVillage) && doctor.GoTo(FirstMap, Beside(OutsideTheVillage)));
    }
    // Casts the skill at the target, and returns whom it has reached.
    uint32_t Reached(Wanderer& player, int skill, const Wanderer& target) {
        constexpr int LongestPauseMs = 20'000;
        server.Pass(LongestPauseMs); // so that the skill has cooled down
        player.Cast(skill, target.Own.dwFieldUnique);
        player.Await<SP_Skill>(); // only says that he begins to cast it
        // The second message names whom the skill has hit. If none comes, 0 stands for nobody.
        const auto hit = player.Await<SP_Skill>();
        return hit ? uint32_t{hit->dwFieldUnique2} : 0;
    }

    // Members are made in this order and destroyed in the reverse one, so the server is there
    // before the players and outlives them.
    Server::StandIn server{Server::Options{.Operators = {"test1", "test2"}}};
    Wanderer monk{server, "test1"}, doctor{server, "test2"};
};

TEST_F(HealersTest, PoisonHurtsWithEverySecondUntilAMonkTakesItAway) {
    constexpr int Poisons = 1501, Cleanses = 1405, CleansingBook = 2114, EachSecond = 4;
    doctor.WantToFight();
    // Asks for any buff rather than for the poison by its number, so nothing else may give the
    // monk a buff before this.
    const auto isPoisoned = [&] {
        monk.Settle();
        return !monk.All<SP_BUFF_APPEAR>().Empty();
    };
    // Poison may fail to take hold, so he tries up to 40 times. The condition comes first, so he
    // stops with the first success.
    for (int tries = 0; tries < 40 && !isPoisoned(); tries++) Reached(doctor, Poisons, monk);
    ASSERT_TRUE(isPoisoned());
    server.Pass(SecondMs);
    const auto hurt = monk.Await<SP_Debuff_UpdateHP>();
    ASSERT_TRUE(hurt);
    EXPECT_EQ(hurt->iDamage, static_cast<uint32_t>(EachSecond));
    monk.Use(CleansingBook, monk.Give(CleansingBook));
    EXPECT_EQ(monk.Await<SP_Skill_Upgrade>()->iSkillID, Cleanses);
    monk.Cast(Cleanses, monk.Own.dwFieldUnique);
    EXPECT_TRUE(monk.Await<SP_BUFF_OFF>());
}

TEST_F(HealersTest, HealTheirPartyAndHurtItNoMore) {
    const auto life = [](Wanderer& player) {
        player.Settle();
        return player.KnownLife();
    };
    monk.WantToFight();
    EXPECT_EQ(Reached(monk, MantraSkill, doctor), monk.Own.dwFieldUnique) << "himself, as they are no party";
    const int before = life(doctor);
    // Strikes until the doctor has lost life, at most ten times. Without a wound the healing below
    // couldn't show.
    for (int blows = 0; blows < 10 && life(doctor) >= before; blows++) {
        server.Pass(SecondMs);
        monk.Strike(doctor.Own.dwFieldUnique);
        monk.Settle();
    }
    const int wounded = life(doctor);
    ASSERT_TRUE(monk.TakeAlong(doctor));
    // From here on they are a party: the blow and the palm are both refused, each with its own
    // error, while the mantra that went to the monk himself before now reaches the doctor.
    monk.Strike(doctor.Own.dwFieldUnique);
    EXPECT_EQ(monk.Await<SP_Attack>()->_result, uint32_t{ENUM_ALL_ERROR_ATTACK_NOT_TARGET});
    monk.Cast(Palm, doctor.Own.dwFieldUnique);
    EXPECT_EQ(monk.Await<SP_Skill>()->_result, static_cast<uint32_t>(SKILL_ACTION_ERROR::SKILL_ACTION_TARGETERROR));
    EXPECT_EQ(Reached(monk, MantraSkill, doctor), doctor.Own.dwFieldUnique);
    EXPECT_GT(life(doctor), wounded);
    EXPECT_EQ(Reached(doctor, NeedleSkill, monk), monk.Own.dwFieldUnique) << "doctors heal others, too";
}

TEST(GameServer, SomeSkillsComeWithALevel) {
    constexpr int Rain = 1505, Comes = 3; // a skill of doctors, and the level with which it comes
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server, "test1");
    ASSERT_TRUE(player.Play("허준", PCJob::Doctor));
    // Time passes at the first level too, without a skill coming. This shows that it is the level
    // which brings it, and not the time.
    server.Pass(2 * SecondMs);
    player.Settle();
    EXPECT_TRUE(player.All<SP_Skill_Upgrade>().Empty());
    player.Order(Wanderer::Level, Comes);
    server.Pass(2 * SecondMs);
    const auto learned = player.Await<SP_Skill_Upgrade>();
    ASSERT_TRUE(learned);
    EXPECT_EQ(learned->iSkillID, Rain);
    const auto laid = player.Await<SP_QuickSlot>();
    const auto casts = player.Await<SP_QuickSlot_Auto>();
    ASSERT_TRUE(laid && casts);
    EXPECT_EQ(laid->Index, Rain);
    // The skill is laid into the bar and set to be cast by itself, and both messages must mean the
    // same place.
    EXPECT_EQ(casts->iQuickSlotIndex, laid->SlotNum);
    server.Pass(3 * SecondMs);
    player.Settle();
    EXPECT_EQ(player.All<SP_Skill_Upgrade>().Count(), 1) << "once";
}

// The points for skills that a player has got up to a level. He begins with two.
static constexpr int PointsAt(int level) {
    // One point for each level after the first: 2 + 30 - 1 = 31 at level 30, and 16 at level 15.
    return 2 + level - 1;
}

TEST_F(PlayerTest, PointsRaiseSkillsUntilTheyAreForgotten) {
    constexpr int Level = 30, Points = PointsAt(Level);
    player.Order(Wanderer::Level, Level);
    server.Pass(2 * SecondMs);
    const auto raise = [&](int skill, int level) {
        player.Settle(); // skills that come with his level must have arrived
        const SP_Skill_Upgrade answer = player.RaiseSkill(skill, level);
        return std::pair(int{answer.iResult}, int{answer.iResultSkillLevel});
    };
    EXPECT_EQ(raise(WayOfDuels, 4), std::pair(int{SUCCESS}, 4));
    EXPECT_EQ(raise(WayOfCrowds, 2), std::pair(int{SUCCESS}, 2));
    // From level 4 this would take 31 more points, as many as he has ever got. Some are spent, so
    // it is refused and he stays at 4.
    EXPECT_EQ(raise(WayOfDuels, 4 + Points), std::pair(int{ENUM_ALL_ERROR_FAILED}, 4)) << "he has spent some points";

    constexpr int Price = 12'000, Enough = 20'000;
    const uint64_t pill = player.Give(PillOfForgetting);
    // A refused pill isn't used up: the same one works below when he has the money.
    EXPECT_EQ(player.Use(PillOfForgetting, pill), ENUM_ALL_ERROR_PLAYER_MONEY_LACK);
    player.Order(Wanderer::Money, Enough);
    EXPECT_EQ(player.Use(PillOfForgetting, pill), SUCCESS);
    EXPECT_EQ(player.KnownCoins(), player.All<SP_Money>().First().i64Money - Price);
    // The message has to give the whole sum of 31, as though he had never raised anything.
    EXPECT_EQ(player.Await<SP_SkillPointInit>()
                  ->balanceInfo._i32PartsArray[static_cast<int64_t>(BALANCE_POWER_PARTS32::BONUS_SKILL_POINT)],
              Points);
    EXPECT_EQ(raise(WayOfDuels, 2), std::pair(int{SUCCESS}, 2)) << "it is back at its first level";
}

TEST_F(PlayerTest, SpentPointsComeBackForWhoForgets) {
    constexpr int ForgettingStats = 2064;
    // Gives him a new pill for each try, so it doesn't matter what became of the last one.
    const auto use = [&](int pill) { return player.Use(pill, player.Give(pill)); };
    EXPECT_NE(use(ForgettingStats), SUCCESS) << "nothing is spent yet";
    player.Order(Wanderer::Level, 2);
    ASSERT_EQ(player.SpendOnStrength(1).iResult, SUCCESS);
    EXPECT_EQ(use(ForgettingStats), SUCCESS);
    EXPECT_TRUE(player.Await<SP_CharStat>());

    EXPECT_NE(use(PillOfForgetting), SUCCESS) << "none is raised yet";
    // At level 2 he has 3 points, and level 3 of the skill takes two of them. The one left
    // wouldn't be enough to do it again, so the last raise only works if they have come back.
    ASSERT_EQ(player.RaiseSkill(ThreeCuts, 3).iResult, SUCCESS);
    EXPECT_EQ(use(PillOfForgetting), SUCCESS);
    EXPECT_TRUE(player.Await<SP_SkillPointInit>());
    EXPECT_EQ(player.RaiseSkill(ThreeCuts, 3).iResult, SUCCESS) << "the points have come back";
}

// It also brings back the points of levels that were reached without skill stones.
TEST_F(PlayerTest, ForgettingBringsBackAllPointsOfASkill) {
    constexpr int Level = 15, Points = PointsAt(Level);
    player.Order(Wanderer::Money, 1'000'000);
    player.Order(Wanderer::Level, Level);
    ASSERT_EQ(player.RaiseSkill(ThreeCuts, 10).iResultSkillLevel, 10);
    CP_Skill_Upgrade withStone;
    withStone.iSkillID = ThreeCuts;
    withStone.ui64StornUnique = player.Give(KnownItem::SureSkillStone);
    player.Send(withStone);
    ASSERT_EQ(player.Await<SP_Skill_Upgrade>()->iResultSkillLevel, 11);
    // This level is bought after the one from the stone, so the points on both sides of it have to
    // be counted. The sum must be 16 again; 17 would mean that the level from the stone was paid
    // back as well.
    ASSERT_EQ(player.RaiseSkill(ThreeCuts, 12).iResultSkillLevel, 12);
    ASSERT_EQ(player.Use(PillOfForgetting, player.Give(PillOfForgetting)), SUCCESS);
    EXPECT_EQ(
        player.Await<SP_SkillPointInit>()->balanceInfo._i32PartsArray[ToInt(BALANCE_POWER_PARTS32::BONUS_SKILL_POINT)],
        Points);
}

TEST_F(PlayerTest, TheStoneThatHeHasChosenIsUsed) {
    constexpr int FullStack = 500;
    player.Order(Wanderer::Money, 1'000'000);
    player.Order(Wanderer::Level, 15);
    ASSERT_EQ(player.RaiseSkill(ThreeCuts, 10).iResultSkillLevel, 10);
    CP_Skill_Upgrade withStone;
    withStone.iSkillID = ThreeCuts;
    // 501 stones don't fit on one stack, so they lie as 500 and 1. Give returns the number of the
    // full one.
    withStone.ui64StornUnique = player.Give(KnownItem::SureSkillStone, FullStack + 1); // of the first of two stacks
    player.Send(withStone);
    ASSERT_EQ(player.Await<SP_Skill_Upgrade>()->iResultSkillLevel, 11);
    const SP_Item_Del used = player.All<SP_Item_Del>().Last();
    EXPECT_EQ(used.u64ItemUnique, withStone.ui64StornUnique);
    // The count is what remains on the stack, not what was taken: 499 of 500.
    EXPECT_EQ(used.i32Count, FullStack - 1);
}

TEST_F(PlayerTest, TheDearStoneStaysWhileHeHasAPlainOne) {
    constexpr int PlainStone = 3301;
    player.Order(Wanderer::Money, 1'000'000);
    player.Order(Wanderer::Level, 15);
    ASSERT_EQ(player.RaiseSkill(ThreeCuts, 10).iResultSkillLevel, 10);
    player.Give(KnownItem::SureSkillStone);
    CP_Skill_Upgrade withPlainStone;
    withPlainStone.iSkillID = ThreeCuts;
    withPlainStone.ui64StornUnique = player.Give(PlainStone);
    // This request names no stone, so the server picks one, and it has to be the plain one.
    // Whether the skill rises by it isn't looked at, as the next two steps tell which stone was
    // used.
    player.RaiseSkill(ThreeCuts, CP_Skill_Upgrade2::OneMoreByStone);
    player.Send(withPlainStone);
    EXPECT_EQ(player.Await<SP_Skill_Upgrade>()->iResult, ENUM_ALL_ERROR_FAILED) << "it has gone";
    // Only the dear stone is left now, and it must still be there to raise the skill. Above 10 is
    // enough, since the plain stone may have raised it already.
    EXPECT_GT(player.RaiseSkill(ThreeCuts, CP_Skill_Upgrade2::OneMoreByStone).iResultSkillLevel, 10);
}
