// Castles and the battles for them.
#include "Wanderer.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/CastleActions.h"
#include "server/castles/Siege.h"

#include <gtest/gtest.h>

static constexpr int SecondMs = 1100, MinuteMs = 60'000;           // a second counts once it is over
static constexpr int UntilBattleMs = 2 * MinuteMs + 1000;          // from a declaration on
static constexpr int UntilBattleOfServersMs = 3 * MinuteMs + 1000; // from when its army was raised
static constexpr int BattleMs = 50 * MinuteMs, LateInBattleMs = BattleMs - 2 * MinuteMs;
static constexpr int RestOfBattleMs = 2 * MinuteMs + 30'000; // from then on, and until all have heard how it ended
// From a declaration for the older castle on, until it is the clan's, and from then on until armies are raised for it.
static constexpr int UntilHeldMs = 11'000, UntilRecruitingMs = 2000;

// For the castle of the server. What the clan has left then; -1 when it can't be.
static int64_t Declare(Wanderer& player, int paid, int32_t type = CastleDeclaration::Pay) {
    CP_TAVRIN_CASTLE_DECLARE request;
    request.i32CastleIndex = ServerCastle;
    request.i32DeclareCost = paid;
    request.i32Type = type;
    player.Send(request);
    const auto answer = player.Await<SP_TAVRIN_CASTLE_DECLARE>();
    return answer->i32Result == SUCCESS ? int64_t{answer->i64MunpaCoin} : -1;
}

// What a clan has paid for a siege isn't lost with the one who declared it.
static void PassDeclarationOn(bool byDeletion) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer one(server, "test1"), two(server, "test2"), member(server, "test3");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정") && member.Play("장길산"));
    const uint32_t own = one.FoundClan();
    ASSERT_EQ(member.Join(own), SUCCESS);
    ASSERT_EQ(two.Join(own), SUCCESS);
    const auto promote = [&](MunpaMemberClass rank) {
        return int{one.ActInClan(ClanAction::ChangeRank, two.Own.dwCharacterUnique, ToInt(rank)).iResult};
    };
    constexpr int Price = 1'000'000, All = 60'000'000;
    ASSERT_EQ(Declare(one, Price), All - Price);
    if (byDeletion) {
        ASSERT_EQ(promote(MunpaMemberClass::ViceMaster), SUCCESS);
        ASSERT_TRUE(one.Delete()); // the deputy is next, though the other has been there for longer
    } else {
        ASSERT_EQ(promote(MunpaMemberClass::Master), SUCCESS);
        ASSERT_EQ(one.ActInClan(ClanAction::Leave).iResult, SUCCESS);
    }
    EXPECT_EQ(Declare(two, 0, CastleDeclaration::TakeBack), All);
}

TEST(GameServer, DeclarationsPassToTheNextMaster) {
    for (bool byDeletion : {false, true}) PassDeclarationOn(byDeletion);
}

TEST(GameServer, AtASiegeTheOwnClanIsTheOwnSide) {
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2", "test3"}});
    Wanderer master(server, "test1"), member(server, "test2"), stranger(server, "test3");
    ASSERT_TRUE(master.Play("홍길동") && member.Play("임꺽정") && stranger.Play("장길산"));
    ASSERT_EQ(member.Join(master.FoundClan()), SUCCESS);
    for (Wanderer* each : {&member, &stranger, &master}) ASSERT_TRUE(each->GoTo(Server::CastleMap, {17, 61}));
    master.Settle();
    std::map<uint32_t, bool> isOwnSide;
    for (const auto& appear : master.All<SP_Appear>())
        isOwnSide[appear.dwFieldUnique] = AppearDetail::IsOnSide.In(appear._detail);
    EXPECT_TRUE(isOwnSide.at(member.Own.dwFieldUnique));
    EXPECT_FALSE(isOwnSide.at(stranger.Own.dwFieldUnique));
}

// Something for the older castle, with the values that it needs: see CP_CastleProcess.
static int Ask(Wanderer& player, int type, int64_t value1 = 0, int value2 = 0, uint32_t value3 = 0) {
    CP_CastleProcess request;
    request._i32Type = type;
    request._i32CastleIndex = 1;
    request._i64Value1 = value1;
    request._i32Value2 = value2;
    request._i32Value3 = value3;
    player.Send(request);
    return int{player.Await<SP_CastleProcess>()->_i32Result};
}

TEST(GameServer, ClansPayForTheirSieges) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server, "test1");
    ASSERT_TRUE(master.Play("홍길동"));
    master.FoundClan();
    const auto coins = [&] { return int64_t{master.All<SP_Munpa_Storage>().Last().uMunpaCoin}; };
    const auto ask = [&](int type, int64_t value1 = 0, int value2 = 0) { return Ask(master, type, value1, value2); };
    constexpr int64_t All = 60'000'000, Paid = CastleAction::LeastPaid;
    constexpr int Rubies = 24'000, PaidRubies = 1000;
    EXPECT_EQ(ask(CastleAction::Declare, Paid - 1, PaidRubies), CastleAction::TooLittlePaid);
    ASSERT_EQ(ask(CastleAction::Declare, Paid, PaidRubies), SUCCESS);
    EXPECT_EQ(coins(), All - Paid);
    ASSERT_EQ(ask(CastleAction::Withdraw), SUCCESS);
    EXPECT_EQ(coins(), All - Paid / 10);
    EXPECT_EQ(int(master.All<SP_Munpa_Storage>().Last().uMunpaDia), Rubies - PaidRubies / 10);
    EXPECT_EQ(ask(CastleAction::Declare, All), ENUM_ALL_ERROR_MUNPA_ERROR_MONEY);
    ASSERT_EQ(ask(CastleAction::Declare, Paid), SUCCESS);
    server.Pass(UntilHeldMs + UntilRecruitingMs);
    const int64_t before = coins();
    ASSERT_EQ(ask(CastleAction::RaiseArmy, 0, 1'000'000), SUCCESS);
    EXPECT_EQ(coins(), before - 1'000'000);
    ASSERT_EQ(ask(CastleAction::DisbandArmy), SUCCESS);
    EXPECT_EQ(coins(), before);

    // The castle is the clan's now. Each day brings a battle for it, and that what the windows promise.
    const auto defended = [&] {
        master.Send(CP_CastleInfo());
        const int times = master.Await<SP_CastleInfo>()->_CastleInfo._iContinueConquer;
        master.Send(CP_Castle_Tax_UI());
        const auto taxes = master.Await<SP_Castle_Tax_UI>();
        return std::tuple(times, int64_t{taxes->_i32UsableGoldTax}, int64_t{taxes->_i64DefenceRewardGold});
    };
    const auto [first, gold, reward] = defended();
    EXPECT_EQ(first, 0);
    constexpr int UntilDefendedMs = 63 * MinuteMs;
    server.Pass(UntilDefendedMs);
    EXPECT_EQ(defended(), std::tuple(1, gold + reward, reward));
}

TEST(GameServer, AClanSharesItsSiege) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server, "test1"), member(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && member.Play("임꺽정"));
    const uint32_t clan = master.FoundClan();
    ASSERT_EQ(member.Join(clan), SUCCESS);
    const auto setTaxes = [](Wanderer& player) {
        return Ask(player, CastleAction::SetTaxes, 0, 0, static_cast<uint32_t>(CastleAction::TaxWord(1, 1, 1)));
    };
    ASSERT_EQ(Ask(master, CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
    server.Pass(UntilHeldMs);
    member.Settle();
    member.Send(CP_CastleInfo());
    EXPECT_EQ(member.Await<SP_CastleInfo>()->_CastleInfo._ui32GuildUnique, clan);
    EXPECT_NE(setTaxes(member), SUCCESS) << "that is up to the master";
    ASSERT_EQ(setTaxes(master), SUCCESS);
    member.Settle();
    EXPECT_EQ(SP_Tax::Trade.In(member.All<SP_Tax>().Last().uiTax), 1);

    // So it does with the army, also when another one leads it.
    constexpr int Bounty = 1000;
    server.Pass(UntilRecruitingMs);
    ASSERT_EQ(Ask(master, CastleAction::RaiseArmy, Bounty), SUCCESS);
    master.Settle();
    const int rubies = static_cast<int>(master.All<SP_Munpa_Storage>().Last().uMunpaDia);
    CP_MercenaryList list;
    list.iCastleID = 1;
    member.Send(list);
    const auto army = member.Await<SP_MercenaryList>();
    EXPECT_EQ(std::pair(int{army->iResult}, int{army->iBounty_Dia}), std::pair(0, Bounty));
    EXPECT_NE(Ask(member, CastleAction::DisbandArmy), SUCCESS);
    ASSERT_EQ(master.HandClanTo(member), SUCCESS);
    ASSERT_EQ(Ask(member, CastleAction::DisbandArmy), SUCCESS);
    member.Settle();
    EXPECT_EQ(static_cast<int>(member.All<SP_Munpa_Storage>().Last().uMunpaDia), rubies + Bounty);
}

TEST(GameServer, EveryWayOutOfABattleEndsIt) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    std::optional<Wanderer> first(server);
    Wanderer& master = *first;
    ASSERT_TRUE(master.Play("홍길동"));
    master.FoundClan();
    ASSERT_NE(Declare(master, 1'000'000), -1);
    server.Pass(UntilBattleMs);
    ASSERT_TRUE(master.MoveToBattle(BattleMove::Enter) && master.TakeKeep());

    const auto token = master.CharToken;
    first.reset(); // the connection is lost
    server.Pass(20'000);
    Wanderer again(server);
    ASSERT_TRUE(again.TakeUp(token));
    const auto battle = again.Await<SP_TAVRIN_CASTLE_BATTLEMAP>();
    ASSERT_TRUE(battle) << "who comes back knows where he is";
    EXPECT_EQ(battle->i32CastleIndex, 1);
    ASSERT_TRUE(again.EnterMap());
    server.Pass(SecondMs); // the keep is still his
    again.Settle();
    ASSERT_TRUE(again.All<SP_Tendency>().Last().pkMode) << "his client has switched it on before";

    again.Send(CP_Dungeon_Out());
    ASSERT_TRUE(again.EnterMap());
    EXPECT_EQ(again.Await<SP_TAVRIN_CASTLE_BATTLE_END>()->_wcOwnerCharName.Text(), "홍길동");
    EXPECT_FALSE(again.All<SP_Tendency>().Last().pkMode);

    ASSERT_NE(Declare(again, 1'000'000), -1);
    server.Pass(2 * MinuteMs + BattleMs + SecondMs);
    again.Settle();
    EXPECT_EQ(again.All<SP_TAVRIN_CASTLE_BATTLE_END>().Count(), 2) << "who stays away hears of it, too";
}

TEST(GameServer, WhoeverFightsForACastleWinsIt) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server, "test1"), member(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && member.Play("임꺽정"));
    const uint32_t clan = master.FoundClan();
    ASSERT_EQ(member.Join(clan), SUCCESS);
    ASSERT_NE(Declare(master, 1'000'000), -1);
    server.Pass(UntilBattleMs);
    for (Wanderer* fighter : {&master, &member}) ASSERT_TRUE(fighter->MoveToBattle(BattleMove::Enter));
    server.Pass(SecondMs);
    ASSERT_TRUE(master.TakeKeep());
    member.Settle();
    EXPECT_EQ(member.All<SP_TAVRIN_MESSAGE_BROADCAST>().Last()._wcOwnerClanName.Text(), "달빛문");
    ASSERT_TRUE(member.MoveToBattle(BattleMove::Leave));
    server.Pass(SecondMs);
    master.Settle();
    EXPECT_TRUE(master.All<SP_TAVRIN_CASTLE_BATTLE_END>().Empty()) << "it is up to the master";
    ASSERT_TRUE(master.MoveToBattle(BattleMove::Leave));
    EXPECT_EQ(master.Await<SP_TAVRIN_CASTLE_BATTLE_END>()->_wcOwnerCharName.Text(), "홍길동");
    EXPECT_EQ(master.Await<SP_TAVRIN_CASTLE_INFO>()->stSaveData._ui32OwnerClanunique, clan);
}

TEST(GameServer, ClansThatNobodyLeadsFightForTheCastleEachEvening) {
    constexpr int Evening = 16 * 3600, Before = 90; // seconds: after the day has begun at 5, and before the battle
    constexpr uint32_t Attackers = 2;
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek + Evening - Before});
    Wanderer member(server, "test1");
    ASSERT_TRUE(member.Play("홍길동"));
    member.Join(Attackers); // by application
    const auto phase = [&] {
        member.Send(CP_TAVRIN_CASTLE_INFO());
        return int{member.Await<SP_TAVRIN_CASTLE_INFO>()->stSaveData._eState};
    };
    const int before = phase();
    server.Pass((Before + 2) * 1000);
    member.Settle();
    ASSERT_NE(member.All<SP_TAVRIN_CASTLE_INFO>().Last().stSaveData._eState, before) << "he hears that it has begun";
    ASSERT_TRUE(member.MoveToBattle(BattleMove::Enter));
    server.Pass(LateInBattleMs);
    ASSERT_TRUE(member.TakeKeep());
    server.Pass(RestOfBattleMs);
    ASSERT_TRUE(member.EnterMap()) << "it is over";
    EXPECT_EQ(member.Await<SP_TAVRIN_CASTLE_BATTLE_END>()->_wcOwnerClanName.Text(), "백호단");
}

TEST(GameServer, MembersWinTheCastleForAMasterWhoIsAway) {
    enum Away { Elsewhere, SignedOut, HasLeft };
    for (const Away away : {Elsewhere, SignedOut, HasLeft}) {
        Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
        Wanderer master(server, "test1"), member(server, "test2");
        ASSERT_TRUE(master.Play("홍길동") && member.Play("임꺽정"));
        const uint32_t clan = master.FoundClan();
        ASSERT_EQ(member.Join(clan), SUCCESS);
        ASSERT_NE(Declare(master, 1'000'000), -1);
        if (away == SignedOut) {
            ASSERT_TRUE(master.SignOut());
        }
        server.Pass(UntilBattleMs);
        ASSERT_TRUE(member.MoveToBattle(BattleMove::Enter));
        for (const int32_t move : {BattleMove::Enter, BattleMove::Leave})
            ASSERT_TRUE(away != HasLeft || master.MoveToBattle(move));
        server.Pass(LateInBattleMs);
        ASSERT_TRUE(member.TakeKeep()) << "whoever is there fights on";
        server.Pass(RestOfBattleMs);
        ASSERT_TRUE(member.EnterMap()) << "it is over";
        EXPECT_EQ(member.Await<SP_TAVRIN_CASTLE_BATTLE_END>()->_wcOwnerClanName.Text(), "달빛문");
        ASSERT_TRUE(away != SignedOut || (master.EnterAgain()));
        server.Pass(SecondMs);
        master.Settle();
        EXPECT_EQ(master.All<SP_TAVRIN_CASTLE_BATTLE_END>().Last()._wcOwnerClanName.Text(), "달빛문");
        EXPECT_EQ(master.All<SP_TAVRIN_CASTLE_INFO>().Last().stSaveData._ui32OwnerClanunique, clan);
    }
}

TEST(GameServer, WhoHoldsACastleAgainGrowsStronger) {
    constexpr int Beast = 974, BuffOfBeast = 2011, Once = 2311, Twice = 2312;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server);
    ASSERT_TRUE(master.Play("홍길동") && master.FoundClan() != 0);
    const auto buff = [&] { // that has come last
        server.Pass(SecondMs);
        master.Settle();
        const auto& buffs = master.All<SP_BUFF_APPEAR>();
        return buffs.Empty() ? 0 : int{buffs.Last().iBuffIndex};
    };
    for (const int strength : {Once, Twice}) {
        ASSERT_NE(Declare(master, 1'000'000), -1);
        server.Pass(UntilBattleMs);
        ASSERT_TRUE(master.MoveToBattle(BattleMove::Enter));
        if (strength == Once) {
            constexpr int UntilBeastMs = 4 * MinuteMs;
            server.Pass(UntilBeastMs);
            ASSERT_TRUE(master.TakeKeep());
            const uint32_t beast = master.Nearest(Beast);
            ASSERT_NE(beast, 0u);
            for (int blows = 0; blows < 300 && !master.IsDead(beast) && master.WalkNear(beast); ++blows) {
                master.Strike(beast);
                server.Pass(600);
                master.Settle();
            }
            EXPECT_EQ(buff(), BuffOfBeast);
            EXPECT_EQ(master.All<SP_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST>().Last()._wcOwnerClanName.Text(), "달빛문");
        }
        ASSERT_TRUE(master.MoveToBattle(BattleMove::Leave));
        EXPECT_EQ(buff(), strength);
    }
}

TEST(GameServer, WhoLeadsTheArmyOfTheServerWinsTheCapital) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server);
    ASSERT_TRUE(master.Play("홍길동"));
    const uint32_t clan = master.FoundClan();
    const auto rank = [&] {
        master.Send(CP_Dungeon_Info());
        return int{master.Await<SP_Dungeon_Info>()->_i32WorldCastleRank};
    };
    EXPECT_EQ(rank(), 0);
    master.Send(CP_WORLD_TAVRIN_ARMY_SETTING_CHANGE());
    ASSERT_EQ(int{master.Await<SP_WORLD_TAVRIN_ARMY_SETTING_CHANGE>()->i32Result}, SUCCESS);
    server.Pass(UntilBattleOfServersMs);
    ASSERT_TRUE(master.MoveToBattle(BattleMove::Enter, CastleOfServers));
    ASSERT_TRUE(master.MoveToBattle(BattleMove::Leave, CastleOfServers));
    EXPECT_EQ(rank(), 1) << "which opens its dungeon";
    master.Send(CP_MUNPA_WORLD_CASTLE_INFO());
    const auto capital = master.Await<SP_MUNPA_WORLD_CASTLE_INFO>();
    EXPECT_EQ(capital->stSaveData._ui32OwnerClanunique, clan);
    EXPECT_GT(capital->i64UseDiaBalance, 0);
    CP_MUNPA_SETTING_CASTLE_TARIFF taxes;
    taxes.i32CastleIndex = CastleOfServers;
    taxes.i32Value = 15;
    master.Send(taxes);
    EXPECT_EQ(int{master.Await<SP_MUNPA_SETTING_CASTLE_TARIFF>()->i32Reuslt}, SUCCESS);
}

TEST(GameServer, EveryArmyFindsItsOwnVolunteers) {
    using ArmyDecision::TellAll, ArmyDecision::AcceptAll;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server), member(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && member.Play("임꺽정"));
    ASSERT_EQ(member.Join(master.FoundClan()), SUCCESS);
    constexpr int64_t Refused = -1;
    const auto ask = [&](Wanderer& player, int type) -> int64_t {
        CP_WORLD_TAVRIN_MASTER_ARMY_PROCESS request;
        request.i32Type = type;
        player.Send(request);
        const auto answer = player.Await<SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS>();
        if (answer->i32Result != SUCCESS) return Refused;
        return std::ranges::count_if(answer->stWorldArmyList, [](const auto& one) { return one._i32CharUnique != 0; });
    };
    const auto waiting = [&](int type) { return ask(master, type); };
    const auto raise = [&](int power, int joinType) {
        CP_WORLD_TAVRIN_ARMY_SETTING_CHANGE terms;
        terms.i32CombatPower = power;
        terms.i32JoinType = joinType;
        master.Send(terms);
        return int{master.Await<SP_WORLD_TAVRIN_ARMY_SETTING_CHANGE>()->i32Result};
    };
    ASSERT_EQ(raise(45'000, 0), SUCCESS);
    EXPECT_EQ(waiting(TellAll), 2) << "the third one is too weak";
    EXPECT_EQ(ask(member, TellAll), 2);
    EXPECT_EQ(ask(member, AcceptAll), Refused) << "her master decides";
    EXPECT_EQ(waiting(AcceptAll), 0);
    server.Pass(4 * MinuteMs + BattleMs); // the battle is over
    ASSERT_EQ(raise(0, 0), SUCCESS);
    EXPECT_EQ(waiting(TellAll), 3);
    ASSERT_EQ(raise(0, 1), SUCCESS);
    EXPECT_EQ(waiting(TellAll), 0) << "they come at once";
}

TEST(GameServer, WhoLosesHisTowerMustLeaveTheBattleOfServers) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server, "test1"), member(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && member.Play("임꺽정"));
    const uint32_t clan = master.FoundClan();
    ASSERT_EQ(member.Join(clan), SUCCESS);
    const auto owner = [&] {
        master.Send(CP_MUNPA_WORLD_CASTLE_INFO());
        return uint32_t{master.Await<SP_MUNPA_WORLD_CASTLE_INFO>()->stSaveData._ui32OwnerClanunique};
    };
    const auto raiseArmy = [&] {
        master.Send(CP_WORLD_TAVRIN_ARMY_SETTING_CHANGE());
        const int result = master.Await<SP_WORLD_TAVRIN_ARMY_SETTING_CHANGE>()->i32Result;
        server.Pass(UntilBattleOfServersMs);
        return result;
    };
    constexpr int UntilDecidedMs = 13'000;        // after he has left
    for (const bool isTriedOut : {false, true}) { // then his friends win it without him
        server.MakeClansRich(isTriedOut);
        ASSERT_EQ(raiseArmy(), SUCCESS);
        for (const int32_t move : {BattleMove::Enter, BattleMove::Leave})
            ASSERT_TRUE(master.MoveToBattle(move, CastleOfServers));
        server.Pass(UntilDecidedMs);
        master.Settle();
        ASSERT_EQ(master.All<SP_WORLD_TAVRIN_CASTLE_BATTLE_END>().Last()._i32WinerServer, isTriedOut ? 0 : 1);
        ASSERT_EQ(owner() == clan, isTriedOut);
    }

    ASSERT_EQ(raiseArmy(), SUCCESS);
    for (Wanderer* fighter : {&master, &member}) {
        ASSERT_TRUE(fighter->MoveToBattle(BattleMove::Enter, CastleOfServers));
        EXPECT_EQ(fighter->All<SP_MyAppear>().Last()._worldTeam, 1);
    }
    const int maps = master.All<SP_MapLoad>().Count();
    constexpr int GuardsStandMs = 21 * MinuteMs, TowerStandsMs = 4 * MinuteMs;
    server.Pass(GuardsStandMs);
    master.Settle();
    EXPECT_EQ(master.All<SP_MapLoad>().Count(), maps) << "guards of the castle's owner take the first blows";
    server.Pass(TowerStandsMs);
    for (Wanderer* fighter : {&master, &member}) {
        ASSERT_TRUE(fighter->EnterMap());
        EXPECT_EQ(fighter->All<SP_MyAppear>().Last()._worldTeam, 0);
        EXPECT_NE(fighter->Map, Server::CastleMap);
        const auto end = fighter->Await<SP_WORLD_TAVRIN_CASTLE_BATTLE_END>();
        ASSERT_TRUE(end) << "all hear how it ended";
        EXPECT_EQ(std::pair(int{end->_i32WinerServer}, int{end->_i32TowerPercent_1}), std::pair(1, 0));
        EXPECT_EQ(end->_strMunpaName_1.Text(), "달빛문");
    }
    EXPECT_NE(owner(), clan) << "the capital is lost with it";
}
