// Names over heads make room for each other.
#include "world/NamePlaces.h"

#include "EngineTest.h"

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
    static Owner At(float x, NamePlaces::Kind kind) {
        return {.Is = kind, .Name = Rect{x, 600, Width, Height}, .LineHeight = Height};
    }
};

TEST_F(NamePlacesTest, OthersStepAsideForThePlayerAndThingsForAll) {
    const auto& placed = NamePlaces::Spread({At(960, Thing), At(960, Person), At(900, Own), At(960, Soldier)});
    EXPECT_FALSE(placed[0].IsPlaced) << "there is no room for the name of a thing";
    EXPECT_TRUE(placed[1].IsPlaced);
    EXPECT_GT(placed[1].Name->X, 900 + Width);
    EXPECT_TRUE(placed[2].IsPlaced);
    EXPECT_EQ(placed[2].Name->X, 900);
    EXPECT_FALSE(placed[3].IsPlaced) << "his comrades have the same name";
    EXPECT_EQ(NamePlaces::Names().size(), 2u);
    EXPECT_TRUE(NamePlaces::PlateUnder({900, 600, 1, 1}));
    EXPECT_FALSE(NamePlaces::PlateUnder({890, 600, 1, 1}));
}

TEST_F(NamePlacesTest, ANameStaysWhereItWentLast) {
    constexpr Vector2 Right{0.45f, 0}; // that way it comes to lie two pixels beside the player's name
    const auto hasRoom = [](Vector2 last) {
        Owner other = At(957, Person);
        other.Step = last;
        return NamePlaces::Spread({At(900, Own), other})[1].IsPlaced;
    };
    EXPECT_TRUE(hasRoom(Right));
    EXPECT_FALSE(hasRoom({})) << "a new place must be a little further away";
}

TEST_F(NamePlacesTest, WhoStandsBesideANamedOneNeedsNoName) {
    Owner first = At(900, Person), second = At(900, Person);
    first.Face = Rect{930, 560, 40, 40};
    second.Face = Rect{935, 560, 40, 40};
    first.Fight = Rect{900, 400, 100, 220};
    const auto& placed = NamePlaces::Spread({first, second});
    EXPECT_NE(placed[0].IsPlaced, placed[1].IsPlaced);
    EXPECT_TRUE(NamePlaces::IsFightAt({950, 500, 1, 1}));
    EXPECT_TRUE(NamePlaces::FightsBeside(placed[0]).empty());
    EXPECT_EQ(NamePlaces::FightsBeside(placed[1]).size(), 1u);
}
