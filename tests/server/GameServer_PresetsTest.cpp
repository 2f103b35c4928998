// Sets of items and skills, between which a player changes.
#include "PlayerTest.h"
#include "protocol/SkillBars.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/GameState.h"
#include "server/growth/SkillState.h"

// Such skills lie in pairs, each of which raises a stat by the levels of both.
TEST_F(ArcherTest, HasSetsOfSkillsThatAreAlwaysOn) {
    constexpr int PlaceOfDefence = 3;      // in the pair that raises the defence
    constexpr int Levels = 10, Grown = 15; // Grown: has the points for that skill level
    constexpr auto Defence = static_cast<size_t>(BALANCE_POWER_PARTS32::MELEE_ATTACK_DEFENSE);
    player.Order(Wanderer::Level, Grown);
    ASSERT_EQ(player.RaiseSkill(ArrowsSkill, Levels).iResultSkillLevel, Levels);
    // A second passes and all news is taken in before the last stats are read, so that a change
    // made just before the call is in them.
    const auto defence = [&] {
        server.Pass(SecondMs);
        player.Settle();
        return int{player.All<SP_CharStat>().Last().balanceInfo._i32PartsArray[Defence]};
    };
    const int before = defence();

    CP_QuickSlot put;
    put.type = static_cast<int>(CP_QuickSlot_Type::Regist_PassiveSkill);
    put.Index = ArrowsSkill;
    put.SlotNum = PlaceOfDefence;
    player.Send(put);
    ASSERT_EQ(player.Await<SP_QuickSlot>()->iResult, SUCCESS);
    // The gain is exactly the 10 levels of this skill, so the other place of the pair adds nothing
    // here.
    EXPECT_EQ(defence(), before + Levels);
    const auto choose = [&](int set) { // another set, and returns what the client is told of the place
        CP_SKILL_SET request;
        request._iType = SkillBars::PassiveSet;
        request._iPreset = set;
        player.Send(request);
        EXPECT_EQ(player.Await<SP_SKILL_SET>()->_iResult, SUCCESS);
        const auto news = player.Await<SP_QuickSlot>();
        return std::array{news->type, news->Index, news->SlotNum};
    };
    // The second set has nothing at this place, so the client is told to clear it, with the skill
    // that lay there. Going back to set 0 puts the same skill at the same place again.
    EXPECT_EQ(choose(1),
              (std::array{static_cast<int>(CP_QuickSlot_Type::Delete_PassiveSkill), ArrowsSkill, PlaceOfDefence}));
    EXPECT_EQ(choose(0), (std::array{put.type, ArrowsSkill, PlaceOfDefence}));
}

TEST(GameServer, TheBarOfSkillsIsKept) {
    constexpr int Place = SkillBars::FirstPlace + 4, NotLearned = 1202;
    Server::StandIn server;
    {
        // This player is gone at the end of the block while the server stays. What the next one is
        // told can therefore only come from what the server kept.
        Wanderer player(server);
        ASSERT_TRUE(player.Play("장보고", PCJob::Archer));
        const auto put = [&](int skill, int place) {
            CP_QuickSlot request;
            request.type = static_cast<int>(CP_QuickSlot_Type::Regist_ActiveSkill);
            request.Index = skill;
            request.SlotNum = place;
            player.Send(request);
            return int{player.Await<SP_QuickSlot>()->iResult};
        };
        EXPECT_NE(put(NotLearned, Place), SUCCESS);
        // Places are counted from FirstPlace, so this is the first one behind the bar. Both
        // refusals come before the valid request and leave nothing on the bar that the check after
        // the return would find.
        EXPECT_NE(put(ArrowsSkill, SkillBars::FirstPlace + SkillBars::Places), SUCCESS);
        EXPECT_EQ(put(ArrowsSkill, Place), SUCCESS);
        CP_QuickSlot_Auto casts;
        casts.iType = static_cast<int>(SP_QuickSlot_Auto_Type::Auto);
        casts.iQuickSlotIndex = Place;
        player.Send(casts);
        ASSERT_EQ(player.Await<SP_QuickSlot_Auto>()->iResult, SUCCESS);
    }
    Wanderer again(server);
    ASSERT_TRUE(again.ComeBack());
    const auto lies = again.Await<SP_QuickSlot>();
    ASSERT_TRUE(lies);
    EXPECT_EQ(std::pair(int{lies->Index}, int{lies->SlotNum}), std::pair(ArrowsSkill, int{Place}));
    EXPECT_EQ(again.Await<SP_QuickSlot_Auto>()->iQuickSlotIndex, Place);
}

// A player who changes between presets of equipment, bars and stones. Two are his from the start.
class PresetsTest : public PlayerTest {
protected:
    // It doesn't wait for an answer, as a preset that isn't open yet is answered with an error
    // instead of SP_USER_PRESET.
    void Ask(int preset) {
        CP_USER_PRESET request;
        request.i32PresetNumber = preset;
        player.Send(request);
    }
    // ASSERT can't be used in a function that returns a value. If no answer comes, the failure is
    // noted and the caller goes on with an empty preset.
    SP_USER_PRESET Choose(int preset) {
        Ask(preset);
        const auto chosen = player.Await<SP_USER_PRESET>();
        EXPECT_TRUE(chosen) << preset;
        return chosen.value_or(SP_USER_PRESET());
    }

    // The server counts presets from 0, so the third one has the number 2.
    enum { First, Second, Third };
};

TEST_F(PresetsTest, HaveThingsOfTheirOwn) {
    constexpr int Stone = 101, NoStone = 0, Slot = Server::CommonBar::FirstBesideAttack; // the first skill lies there
    const auto put = [&](int stone) {
        CP_EQUIP_ZODIACSTONE request;
        request.i32EquipZodiacStone = stone;
        player.Send(request);
        return int{player.Await<SP_EQUIP_ZODIACSTONE>()->i32Result};
    };
    ASSERT_EQ(put(Stone), SUCCESS);
    // The first change to the second preset fills it with a copy. The stone must be set before, or
    // there would be nothing to see in the copy.
    EXPECT_EQ(Choose(Second).EquipZodiacStone[0], Stone) << "a new one begins with what is there";
    // From here on the second preset is in use, so the cleared place and the removed stone belong
    // to it alone.
    CP_QuickSlot clear;
    clear.type = static_cast<int>(CP_QuickSlot_Type::Delete);
    clear.SlotNum = Slot;
    player.Send(clear);
    ASSERT_EQ(player.Await<SP_QuickSlot>()->iResult, SUCCESS);
    ASSERT_EQ(put(NoStone), SUCCESS);
    // The first one still has its stone and its skill, so the two don't share what they hold.
    const SP_USER_PRESET first = Choose(First);
    EXPECT_EQ(first.EquipZodiacStone[0], Stone);
    EXPECT_NE(first.myQuickSlot[Slot].iType, SlotContent::Nothing);
    // Coming back doesn't copy anew: the second keeps its empty place and no stone, although the
    // first, which was just in use, has both.
    const SP_USER_PRESET second = Choose(Second);
    EXPECT_EQ(second.EquipZodiacStone[0], NoStone);
    EXPECT_EQ(second.myQuickSlot[Slot].iType, SlotContent::Nothing);
}

TEST_F(PresetsTest, TheThirdIsBoughtOnce) {
    const auto open = [&] {
        player.Send(CP_USER_PRESET_OPEN());
        return int{player.Await<SP_USER_PRESET_OPEN>()->i32Reset};
    };
    // Before it is opened, the third can't be chosen. After that it opens once, and a second
    // attempt gets an error of its own.
    Ask(Third);
    EXPECT_EQ(player.Await<SP_ERROR_MSG>()->_i32ErrorNum, ENUM_ALL_ERROR_PRESET_NUMBER_ERROR);
    EXPECT_EQ(open(), SUCCESS);
    EXPECT_EQ(open(), ENUM_ALL_ERROR_PRESET_OPEN_COUNT_ERROR);
    EXPECT_EQ(Choose(Third).i32PresetNumber, Third);
}

TEST_F(PresetsTest, NothingIsTakenThatAnotherOneWears) {
    // The shoes are put on in the first preset, and all is entered in the book while the second is
    // in use. That he can take them off at the end shows that they weren't used up in between.
    const uint64_t shoes = player.HeldFromStart(Shoes);
    ASSERT_TRUE(player.PutOn(shoes));
    Choose(Second);
    ASSERT_TRUE(player.EnterAllInBook());
    Choose(First);
    EXPECT_TRUE(player.TakeOff(shoes));
}
