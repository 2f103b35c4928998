// Sets of items and skills, between which a player changes.
#include "Wanderer.h"
#include "protocol/SkillBars.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/GrowthActions.h"
#include "server/growth/SkillState.h"

#include <gtest/gtest.h>

TEST(GameServer, KeepsSetsOfSkillsThatAreAlwaysOn) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("장보고", PCJob::Archer));
    constexpr int Arrows = 1201, Place = 3, Levels = 10;
    // The skill at Place raises it.
    constexpr auto Defence = static_cast<size_t>(BALANCE_POWER_PARTS32::MELEE_ATTACK_DEFENSE);
    player.Order(Wanderer::Level, 15);
    ASSERT_EQ(player.RaiseSkill(Arrows, Levels).iResultSkillLevel, Levels);
    const auto defence = [&] {
        server.Pass(1000);
        player.Settle();
        return int{player.All<SP_CharStat>().Last().balanceInfo._i32PartsArray[Defence]};
    };
    const int before = defence();

    CP_QuickSlot put;
    put.type = static_cast<int>(CP_QuickSlot_Type::Regist_PassiveSkill);
    put.Index = Arrows;
    put.SlotNum = Place;
    player.Send(put);
    ASSERT_EQ(player.Await<SP_QuickSlot>()->iResult, SUCCESS);
    EXPECT_EQ(defence(), before + Levels);
    const auto choose = [&](int set) {
        CP_SKILL_SET request;
        request._iType = SkillBars::PassiveSet;
        request._iPreset = set;
        player.Send(request);
        EXPECT_EQ(player.Await<SP_SKILL_SET>()->_iResult, SUCCESS);
        const auto news = player.Await<SP_QuickSlot>();
        return std::array{news->type, news->Index, news->SlotNum};
    };
    EXPECT_EQ(choose(1), (std::array{static_cast<int>(CP_QuickSlot_Type::Delete_PassiveSkill), Arrows, Place}));
    EXPECT_EQ(choose(0), (std::array{put.type, Arrows, Place}));
}

TEST(GameServer, SkillsHaveABarOfTheirOwn) {
    constexpr int Arrows = 1201, Place = SkillBars::FirstPlace + 4, NotLearned = 1202;
    Server::StandIn server;
    uint32_t hero = 0;
    {
        Wanderer player(server);
        ASSERT_TRUE(player.Play("장보고", PCJob::Archer));
        hero = player.Own.dwCharacterUnique;
        const auto put = [&](int skill, int place) {
            CP_QuickSlot request;
            request.type = static_cast<int>(CP_QuickSlot_Type::Regist_ActiveSkill);
            request.Index = skill;
            request.SlotNum = place;
            player.Send(request);
            return int{player.Await<SP_QuickSlot>()->iResult};
        };
        EXPECT_NE(put(NotLearned, Place), SUCCESS);
        EXPECT_NE(put(Arrows, SkillBars::FirstPlace + SkillBars::Places), SUCCESS);
        EXPECT_EQ(put(Arrows, Place), SUCCESS);
        CP_QuickSlot_Auto casts;
        casts.iType = static_cast<int>(SP_QuickSlot_Auto_Type::Auto);
        casts.iQuickSlotIndex = Place;
        player.Send(casts);
        ASSERT_EQ(player.Await<SP_QuickSlot_Auto>()->iResult, SUCCESS);
    }
    Wanderer again(server);
    ASSERT_TRUE(again.SignIn() && again.ChooseServer() && again.Enter(hero));
    const auto lies = again.Await<SP_QuickSlot>();
    ASSERT_TRUE(lies);
    EXPECT_EQ(std::pair(int{lies->Index}, int{lies->SlotNum}), std::pair(Arrows, Place));
    EXPECT_EQ(again.Await<SP_QuickSlot_Auto>()->iQuickSlotIndex, Place);
}

TEST(GameServer, EachPresetHasItsOwnThings) {
    constexpr int Stone = 101, Slot = Server::CommonBar::FirstBesideAttack; // the first skill lies there
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    const auto choose = [&](int number) {
        CP_USER_PRESET request;
        request.i32PresetNumber = number;
        player.Send(request);
    };
    const auto open = [&] {
        player.Send(CP_USER_PRESET_OPEN());
        return int{player.Await<SP_USER_PRESET_OPEN>()->i32Reset};
    };
    CP_EQUIP_ZODIACSTONE stone;
    stone.i32EquipZodiacStone = Stone;
    player.Send(stone);
    ASSERT_EQ(player.Await<SP_EQUIP_ZODIACSTONE>()->i32Result, 0);
    choose(1);
    EXPECT_EQ(player.Await<SP_USER_PRESET>()->EquipZodiacStone[0], Stone) << "a new one begins with what is there";
    CP_QuickSlot clear;
    clear.type = static_cast<int>(CP_QuickSlot_Type::Delete);
    clear.SlotNum = Slot;
    player.Send(clear);
    ASSERT_EQ(player.Await<SP_QuickSlot>()->iResult, SUCCESS);
    stone.i32EquipZodiacStone = 0;
    player.Send(stone);
    ASSERT_EQ(player.Await<SP_EQUIP_ZODIACSTONE>()->i32Result, 0);
    choose(0);
    const auto first = player.Await<SP_USER_PRESET>();
    EXPECT_EQ(first->EquipZodiacStone[0], Stone);
    EXPECT_NE(first->myQuickSlot[Slot].iType, 0);
    choose(1);
    const auto second = player.Await<SP_USER_PRESET>();
    EXPECT_EQ(second->EquipZodiacStone[0], 0);
    EXPECT_EQ(second->myQuickSlot[Slot].iType, 0);

    choose(2);
    EXPECT_EQ(player.Await<SP_ERROR_MSG>()->_i32ErrorNum, ENUM_ALL_ERROR_PRESET_NUMBER_ERROR) << "it isn't bought yet";
    EXPECT_EQ(open(), SUCCESS);
    EXPECT_EQ(open(), ENUM_ALL_ERROR_PRESET_OPEN_COUNT_ERROR);
    choose(2);
    EXPECT_EQ(player.Await<SP_USER_PRESET>()->i32PresetNumber, 2);
}

TEST(GameServer, NothingIsTakenThatAnotherPresetWears) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("임꺽정"));
    const auto choose = [&](int number) {
        CP_USER_PRESET request;
        request.i32PresetNumber = number;
        player.Send(request);
        return player.Await<SP_USER_PRESET>().has_value();
    };
    CP_Equip shoes;
    shoes.u64ItemUnique = player.HeldFromStart(Shoes);
    player.Send(shoes);
    ASSERT_TRUE(player.Await<SP_myEquip>());
    ASSERT_TRUE(choose(1));
    CP_DogamRegist everything;
    everything.iType = BookEntry::All;
    player.Send(everything);
    ASSERT_TRUE(player.Await<SP_DOGAM_REGIST_BULK>());
    ASSERT_TRUE(choose(0));
    CP_Dequip off;
    off.u64ItemUnique = shoes.u64ItemUnique;
    player.Send(off);
    EXPECT_TRUE(player.Await<SP_myDequip>());
}
