// Relics, which are restored part by part. Which outcome a part gets is up to chance.
#include "PlayerTest.h"
#include "game/player/PowerParts.h"
#include "protocol/enums/GrowthActions.h"

namespace {
constexpr int RelicStone = 3561, ClimaxStone = 3562;

class Restorer : public Wanderer {
public:
    using Wanderer::Wanderer;

    // Tries to give the part an outcome, and returns it; nothing when the try has failed.
    std::optional<int> Try(int part, int way = RelicTry::Restore) {
        CP_RELICS_OPEN request;
        request.i32RelicsIndex = part;
        request.i32MaterialIndex = way == RelicTry::Restore ? RelicStone : ClimaxStone;
        request.i32Type = way;
        Send(request);
        const auto answer = Await<SP_RELICS_OPEN>();
        const bool isRestored = answer && answer->i32Result == SUCCESS && answer->i32RelicsOption != 0;
        return isRestored ? std::optional(int{answer->i32RelicsOption}) : std::nullopt;
    }
    bool TryUntilRestored(int part, int way = RelicTry::Restore) {
        constexpr int Most = 500;
        for (int tries = 0; tries < Most; ++tries)
            if (Try(part, way)) return true;
        return false;
    }
};
using RestorerTest = PlayerTestOf<Restorer>;
} // namespace

TEST_F(RestorerTest, AWholeRelicMakesStronger) {
    constexpr int Parts = 7;
    player.Give(RelicStone, 500);
    player.Give(ClimaxStone, 500);
    int power = 0;
    for (const int way : {RelicTry::Restore, RelicTry::FirstClimax}) {
        const int before = power;
        for (int part = 1; part <= Parts; ++part) {
            ASSERT_TRUE(player.TryUntilRestored(part, way)) << "part " << part;
            const auto counted = player.Await<SP_USER_CONTENTS_POWER>();
            ASSERT_TRUE(counted) << "part " << part;
            EXPECT_GE(counted->i32ContentsPower[PowerOf::Relics], power) << "some make only other classes stronger";
            power = counted->i32ContentsPower[PowerOf::Relics];
        }
        EXPECT_GT(power, before);
    }
}

TEST_F(RestorerTest, AnotherOutcomeOfARelicTakesDiamonds) {
    constexpr int Level = 10, Part = 13, Price = 5;
    player.Give(RelicStone, 500);
    player.Order(Wanderer::Level, Level);
    const int64_t told = player.All<SP_Ruby>().Count();
    ASSERT_TRUE(player.TryUntilRestored(Part));
    EXPECT_EQ(player.All<SP_Ruby>().Count(), told) << "the first one takes none";
    player.Try(Part);
    EXPECT_EQ(player.All<SP_Ruby>().Last().iRuby, DiamondsAtFirst - Price);
}

TEST(GameServer, RelicsOfAFeastEndWithIt) {
    constexpr int FirstPart = 47, SecondPart = 48; // of a relic that is only there for the feast
    constexpr int AWhile = 10'000;                 // seconds
    const struct {
        const char* When;
        int Date;
        std::set<int> OfFirst, OfSecond; // outcomes of both parts; the second part can only be restored after the first
    } cases[] = {{"during the feast", EndOfFeasts - AWhile, {1, 2, 3}, {1, 2}},
                 {"after it", EndOfFeasts + AWhile, {}, {}}};
    for (const auto& each : cases) {
        SCOPED_TRACE(each.When);
        Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = each.Date});
        Restorer player(server);
        ASSERT_TRUE(player.Play("유희춘"));
        player.Give(RelicStone, 200);
        const auto outcomesOf = [&](int part) { // all that come up in so many tries that none is missed
            constexpr int Tries = 30;
            std::set<int> outcomes;
            for (int tries = 0; tries < Tries; ++tries)
                if (const auto outcome = player.Try(part)) outcomes.insert(*outcome);
            return outcomes;
        };
        EXPECT_EQ(outcomesOf(FirstPart), each.OfFirst);
        EXPECT_EQ(outcomesOf(SecondPart), each.OfSecond);
    }
}
