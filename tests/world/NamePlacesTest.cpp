// Names over heads make room for each other.
#include "world/NamePlaces.h"

#include "EngineTest.h"

// NamePlaces keeps the result of the last Spread in static state, and Names, PlateUnder and
// IsFightAt answer from it. It outlives a test, so SetUp waits and TearDown spreads an empty list.
class NamePlacesTest : public EngineTest {
protected:
    using Owner = NamePlaces::Owner;
    using enum NamePlaces::Kind;
    static constexpr float Width = 100, Height = 20;

    void SetUp() override {
        EngineTest::SetUp();
        Pass(0.2); // what the test before has shown is forgotten
    }
    void TearDown() override {
        NamePlaces::Spread({});
        EngineTest::TearDown();
    }
    // All names have the same height on the screen, so two of them overlap when their X differ by
    // less than 100.
    static Owner At(float x, NamePlaces::Kind kind) { return {.Is = kind, .Name = Rect{x, 600, Width, Height}}; }
};

TEST_F(NamePlacesTest, OthersStepAsideForThePlayerAsFarAsThereIsRoom) {
    // The player's name covers 900 to 1000 and stays although it comes last in the list. The
    // person at 960 has to move beyond 1000. Results keep the order of the input.
    const auto& placed = NamePlaces::Spread({At(960, Thing), At(960, Person), At(900, Own)});
    EXPECT_GT(placed[1].Name->X, 900 + Width);
    EXPECT_EQ(placed[2].Name->X, 900);
    EXPECT_EQ(placed[0].Name->X, 960) << "without any room it stands over its place";
    EXPECT_EQ(NamePlaces::Names().size(), 3u);
    EXPECT_TRUE(NamePlaces::PlateUnder({900, 600, 1, 1}));
    EXPECT_FALSE(NamePlaces::PlateUnder({890, 600, 1, 1}));
}

TEST_F(NamePlacesTest, WithoutRoomANameStandsOverItsHead) {
    // Far more names than fit around one place, so the last one finds no room and keeps a step of
    // zero.
    std::vector<Owner> crowd(60, At(960, Person));
    const auto& placed = NamePlaces::Spread(std::move(crowd));
    EXPECT_TRUE(std::ranges::all_of(placed, &Owner::IsPlaced));
    EXPECT_EQ(placed.back().Step, Vector2());
    EXPECT_EQ(placed.back().Name->X, 960);
}

TEST_F(NamePlacesTest, ANameStaysWhereItWentLast) {
    // A step is counted in widths of the name: 957 + 0.45 * 100 is 1002, and the player's name
    // ends at 1000.
    constexpr Vector2 Right{0.45f, 0}; // that way it comes to lie two pixels beside the player's name
    const auto goesRight = [&](Vector2 last) {
        Owner other = At(957, Person);
        other.Step = last;
        return NamePlaces::Spread({At(900, Own), other})[1].Step == Right;
    };
    EXPECT_TRUE(goesRight(Right));
    EXPECT_FALSE(goesRight({})) << "a new place must be a little further away";
}

TEST_F(NamePlacesTest, WhoSpeaksLooksForRoomBesideFights) {
    Owner first = At(900, Person), second = At(1200, Person);
    // This fight belongs to the first speaker. His own is left out when he asks for fights beside
    // him, while the second speaker gets it.
    first.Fight = Rect{900, 400, 100, 220};
    const auto& placed = NamePlaces::Spread({first, second});
    EXPECT_TRUE(NamePlaces::IsFightAt({950, 500, 1, 1}));
    EXPECT_TRUE(NamePlaces::FightsBeside(placed[0]).empty());
    EXPECT_EQ(NamePlaces::FightsBeside(placed[1]).size(), 1u);
}
