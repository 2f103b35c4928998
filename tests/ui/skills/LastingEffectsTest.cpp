// The stats that growth, fortunes and events give while they last.
#include "ui/items/ItemsFixture.h"

#include "engine/DateTime.h"
#include "game/player/PlayData.h"
#include "game/records/EventRecords.h"
#include "game/records/GrowthRecords.h"
#include "protocol/enums/EventActions.h"
#include "tables/growth/FortuneTables.h"
#include "tables/growth/TextData_MapaeCollectionInfo.h"
#include "ui/buffs/AdditionalEffects.h"
#include "ui/buffs/EffectSources.h"

using LastingEffectsTest = ItemsFixture;

// What a kind of growth gives, by the number of the stat.
using SumsOfStats = std::map<int, int>;
// Takes the growth as a plain function, so one helper serves every kind. The map sorts by stat,
// which makes the comparison independent of the order. Each stat has to come already summed, as a
// later entry would replace an earlier one.
static SumsOfStats StatsGivenBy(AdditionalEffects::Totals (*growth)()) {
    SumsOfStats given;
    for (const auto& [stat, value] : growth()) given[stat] = value;
    return given;
}

TEST_F(LastingEffectsTest, CollectedTabletsGiveWhatTheStepsThatAreReachedGive) {
    constexpr int Collection = 9999, Stat = 1;
    auto& tablets = *NewRow<_TextData_MapaeCollectionInfo>();
    // All four steps give 10 of the same stat, so the sum tells how many have been reached.
    const std::array steps{3, 5, 8, 100};
    for (int i = 0; i < 4; ++i) {
        tablets.iMapaeCollection_Condition[i] = steps[static_cast<size_t>(i)];
        tablets.iMapaeCollection_Ability[i][0] = Stat;
        tablets.iMapaeCollection_AbilityValue[i][0] = 10;
    }
    TextDataHolder::GetTextData_MapaeCollectionInfo().m_dicTextData_MapaeCollectionInfo.Set(Collection, &tablets);
    // Six tablets reach the steps at 3 and 5 but not those at 8 and 100, so 10 + 10 = 20. Two
    // tablets, further down, reach none, and then the stat is missing from the result rather than
    // 0.
    Game().dicMapae_CollectionData.Add(Collection, 6);
    EXPECT_EQ(StatsGivenBy(AdditionalEffects::OfTabletCollections), (SumsOfStats{{Stat, 20}}));
    Game().dicMapae_CollectionData.Set(Collection, 2);
    EXPECT_EQ(StatsGivenBy(AdditionalEffects::OfTabletCollections), (SumsOfStats{}));
}

TEST_F(LastingEffectsTest, FortunesCountOnceTheyAreConfirmedAndMoreAsASet) {
    constexpr int Fortune = 50, Type = 4, Stat = 2, OfTheSet = 3;
    const auto option = [](bool isConfirmed) {
        auto info = std::make_shared<FortuneInfo>();
        info->iType = Type;
        info->bConfirmed = isConfirmed;
        info->DataInfo.iStat_index = Stat;
        info->DataInfo.iStat_Value = 7;
        return info;
    };
    auto& destiny = *NewRow<_TextData_FortuneDestinyInfo>();
    destiny.iFortune_Type = Fortune;
    destiny.iSet_Type = Type;
    // The set asks for two fortunes of its type and then gives 100 of a stat of its own, which
    // keeps it apart from what the fortunes give singly.
    destiny.iFortune_Step = 2;
    destiny.List_SetInfo = {{OfTheSet, 100}};
    constexpr int NewDestiny = 9999;
    TextDataHolder::GetTextData_FortuneDestinyInfo().m_dicTextData_FortuneDestinyInfo.Set(NewDestiny, &destiny);
    auto& held = Game().Dic_FortuneInfo;
    // Two of the three are confirmed: 7 + 7 = 14, and together they complete the set.
    held.Ensure(Fortune) = {{1, {option(true)}}, {2, {option(true)}}, {3, {option(false)}}};
    EXPECT_EQ(StatsGivenBy(AdditionalEffects::OfFortune), (SumsOfStats{{Stat, 14}, {OfTheSet, 100}}));
    // One confirmed fortune is left, so 7 remains. The unconfirmed one has the right type but
    // doesn't count towards the set either, and its 100 are gone.
    held[Fortune].Remove(1);
    EXPECT_EQ(StatsGivenBy(AdditionalEffects::OfFortune), (SumsOfStats{{Stat, 7}}));
}

TEST_F(LastingEffectsTest, ASoulFireThatIsLitButNotSwitchedOnGivesNothing) {
    PlayData& own = *Game()._PlayData;
    own._SoulFireList[0] = 1;
    // The fire is in the list, but the detail stays 0, so no stat may appear at all, not even with
    // a value of 0.
    own._SoulFireDetail = 0;
    EXPECT_EQ(StatsGivenBy(AdditionalEffects::OfSoulFires), (SumsOfStats{}));
}

TEST_F(LastingEffectsTest, TellsTodaysBuffOfTheHour) {
    const auto hour = static_cast<uint32_t>(Game().LocalNow().Hour());
    // For these events the two info fields hold the hours from which and until which the bonus
    // runs, and iVar1 holds its size.
    const auto event = [](uint8_t kind, uint32_t from, uint32_t to, int value) {
        auto data = std::make_shared<EventData_1>();
        data->m_byType = kind;
        data->dwProgressInfo = from;
        data->dwRewardInfo = to;
        data->iVar1 = value;
        return data;
    };
    // The first covers the present hour and the second the whole day, so their bonuses add up to
    // 10 + 5 = 15.
    Game().list_Event_Buff = {event(TodaysBonus::Exp, hour, hour + 1, 10), event(TodaysBonus::Exp, 0, 24, 5),
                              event(TodaysBonus::Exp, 0, hour, 100)};
    const std::string text = AdditionalEffects::Describe(enum_AddEffectType::EventBuff);
    // The number alone is looked for, so the wording around it may change; on failure the whole
    // text is printed.
    EXPECT_NE(text.find("15"), std::string::npos) << text;
}
