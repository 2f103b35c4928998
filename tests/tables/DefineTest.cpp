// The table of defines, some of whose keys fill typed fields.
#include "EngineTest.h"
#include "protocol/Enums.h"
#include "tables/TextData_Define.h"

// Feeds small tables to a fresh TextData_Define and checks what becomes of them in three places:
// the typed fields, the lookup by key through Value and Number, and the log. Some keys fill both a
// field and the lookup, and the two may differ when a key comes twice. Defaults for missing keys
// are there after a complete reading, while a table that is cut short leaves them out. Tests that
// read several times use the same object, so earlier rows stay in effect.
class DefineTest : public EngineTest {
protected:
    TextData_Define define;
};

// Fields take each row as it comes, and all else looks up the key. Operators' tables rely on both.
TEST_F(DefineTest, AFieldFollowsTheLastRowOfItsKey) {
    EXPECT_TRUE(define.ReadTextData("UseItemProtect\t1\nUseItemProtect\t0"));
    EXPECT_EQ(define.Value("UseItemProtect"), "1") << "the first row of a key counts, as on the server";
    EXPECT_FALSE(define._bUseItemProtect);
}

TEST_F(DefineTest, OnlyAOneForbidsTheNewTraining) {
    // The meaning is turned round: 1 in the table gives false in the field. The second reading
    // must also overwrite what the first has set.
    for (const auto& [written, isNew] : {std::pair("0", true), {"1", false}}) {
        EXPECT_TRUE(define.ReadTextData(fmt::format("Tranning_ReNewAll\t{}", written)));
        EXPECT_EQ(define._bUseTranningReNewAll, isNew);
    }
}

TEST_F(DefineTest, NpcsHaveTheSoundsOfTheirFirstRow) {
    constexpr int Npc = 12, Unnamed = 0;
    // The end of the key is the number of the person. "Shop" is no number, so its sound is filed
    // under 0 and logged. The second row of 12 changes nothing, and a 0 in place of sounds gives
    // no entry.
    EXPECT_TRUE(define.ReadTextData("Npc_Funtion_ON_12\tin_1/in_2\nNpc_Funtion_ON_12\tagain\n"
                                    "Npc_Funtion_OFF_12\t0\nNpc_Funtion_ON_Shop\tnone"));
    EXPECT_EQ(define.Dic_Npc_Funtion_Open_Sound[Npc], (List<std::string>{"in_1", "in_2"}));
    EXPECT_EQ(define.Dic_Npc_Funtion_Open_Sound[Unnamed], (List<std::string>{"none"}));
    EXPECT_TRUE(define.Dic_Npc_Funtion_Close_Sound.Empty());
    EXPECT_TRUE(HasLogged("Npc_Funtion_On Conver ErrorNpc_Funtion_ON_Shop"));
}

TEST_F(DefineTest, ANumberThatIsNoneIsToldAndKeptAsText) {
    EXPECT_TRUE(define.ReadTextData("Int_Tower_MaxCount\tyes"));
    EXPECT_TRUE(HasLogged(" : Int_Tower_MaxCount\tyes"));
    EXPECT_EQ(define.Value("Int_Tower_MaxCount"), "yes");
}

TEST_F(DefineTest, TimesAreWrittenInMilliseconds) {
    EXPECT_TRUE(define.ReadTextData("StandbyDelta\t1500"));
    // The field is in seconds, so 1500 becomes 1.5.
    EXPECT_EQ(define._fStandbyDelta, 1.5f);
}

TEST_F(DefineTest, ListsLeaveOutWhatIsNoNumber) {
    const auto read = [this](const char* row) { EXPECT_TRUE(define.ReadTextData(row)); };
    read("MapIndex_Open\t1/0/1");
    EXPECT_EQ(define.Dic_bUsedMap.Values(), (List<bool>{true, false, true}));
    read("EventCost\t1/x/3");
    EXPECT_EQ(define.List_EventCost_Value, (List<int>{1, 3}));
    // One bad part discards the whole list here, unlike in the list of costs above, where 1/x/3
    // still gives 1 and 3.
    read("MiniMap_ShowTileScale\t5/x/7");
    EXPECT_EQ(define.List_MiniMap_ShowAreaValue, (List<int>{10, 20, 30, 40})) << "the usual ones: there must be all";
    // Each pair is a value and then its currency. "x_1" has no value and "30" no currency, so both
    // drop out of both lists, which stay in step. Of "40_1_9" the 9 is ignored.
    read("Request_RefleshCostValue\t0_0/x_1/30/40_1_9");
    EXPECT_EQ(define.List_CostType_RequestCostValue, (List<int>{0, 40})) << "pairs only";
    EXPECT_EQ(define.List_CostType_RequestCostType, (List<enum_CostType>{enum_CostType::Coin, enum_CostType::Silver}));
    // The 9 has no second part and is left out. Item 7 comes twice, and its later 0 doesn't undo
    // the 1.
    read("Event_Equipment_Reinforce\t7_1/8_0/7_0/9");
    EXPECT_EQ(define.m_dicEvent_Equipment_Reinforce.Keys(), (List<int>{7, 8}));
    EXPECT_TRUE(define.m_dicEvent_Equipment_Reinforce[7]) << "the first pair of an item counts";
    read("Tranning_AddStat_Bit\t4/3");
    EXPECT_EQ(define._STranningDetailBit._i32ConBit, 3);
}

TEST_F(DefineTest, DonationsFallBackWhenShort) {
    // Each kind has its currency, the clan's experience, tokens, credit and its price.
    EXPECT_TRUE(define.ReadTextData("MunpaDonation\t1/100/2/3/5000|0/5"));
    // The kinds are separated by "|" and numbered from 1 in the order they stand. The second has
    // two parts instead of five, so it is logged and gets the usual price, but keeps its currency.
    const _SMunpaDonation &first = define.m_dicMunpaDonation[1], &second = define.m_dicMunpaDonation[2];
    EXPECT_EQ(first._costType, enum_CostType::Gold);
    EXPECT_EQ(first._i32Exp, 100);
    EXPECT_EQ(first._i32Cost, 5000);
    EXPECT_EQ(second._costType, enum_CostType::Coin);
    EXPECT_EQ(second._i32Cost, 50000) << "the usual price";
    EXPECT_EQ(second._i32Type, 2);
    EXPECT_TRUE(HasLogged("디파인 문서 문파기부값 비어있음"));
    // An entry with all its parts but a word among them isn't replaced by defaults: the reading
    // throws.
    EXPECT_THROW(define.ReadTextData("MunpaDonation\t1/100/x/3/5000"), std::exception);
}

TEST_F(DefineTest, TrainingHasStatsAndDefaults) {
    // Each pair of braces is a level. The one with the x is dropped and the next moves up, so
    // index 1 holds 9/8/7/6/5, whose second number is 8.
    EXPECT_TRUE(define.ReadTextData("Traninng_BaseStat_Gold\t{1/2/3/4/5}{6/x/7/8/9}{9/8/7/6/5}\n"
                                    "Traninng_bAccept_ResetStat\tmaybe\nTraninng_bAccept_ResetStat_Cost\t70"));
    const TranningDetailBit& training = define._STranningDetailBit;
    // No row gives these, so ten levels of defaults are filled in. They can also be looked up as
    // text, as if they stood in the table.
    EXPECT_EQ(training._List_EachLevelBaseStat_Money.Count(), 10);
    EXPECT_EQ(define.Value("Traninng_BaseStat_Money").substr(0, 24), "{2/2/2/2/2}{2/2/2/2/2}{2");
    ASSERT_EQ(training._List_EachLevelBaseStat_Gold.Count(), 2);
    EXPECT_EQ(training._List_EachLevelBaseStat_Gold[1]._i32_Con, 8);
    EXPECT_FALSE(training._bAccept_ResetStat);
    EXPECT_TRUE(HasLogged("Define Error -Traninng_bAccept_ResetStat"));
    EXPECT_EQ(training._CostType_Reset, enum_CostType::Gold);
    EXPECT_EQ(training._i32_ResetCost, 70);
}

TEST_F(DefineTest, AnEmptyKeyEndsTheTable) {
    // The third line begins with a tab, so its key is empty and the reading ends there.
    // StandbyDelta behind it keeps its first value, -1, while the two rows before it can still be
    // looked up.
    EXPECT_FALSE(define.ReadTextData("Particle_Limit\t70\nRequest_MaxData\tmany\n\tx\nStandbyDelta\t1000"));
    EXPECT_EQ(define._fStandbyDelta, -1);
    EXPECT_TRUE(define.List_MiniMap_ShowAreaValue.Empty());
    EXPECT_EQ(define.Number("Particle_Limit"), 70);
    EXPECT_EQ(define.Number("Request_MaxData", 6), 6); // the table's value isn't a number
    EXPECT_EQ(define.Number("iAllChat_LimitLv", 30), 30);
    EXPECT_EQ(define.Value("Unknown"), "");
}
