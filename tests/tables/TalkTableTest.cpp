// The table of what people say.
#include "GameTest.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCTalkInfo.h"

using TalkTableTest = GameTest;

TEST_F(TalkTableTest, TalksKeepTheFirstLineOfEachNpc) {
    constexpr int First = 100, Second = 101, Elder = 5, Smith = 7; // lines, and the people who say them
    const auto line = [](const std::string& index, int npc, int startValue = 0) {
        return fmt::format("{}\t{}\t0\tFace\t\t\t0\t0\t{}\t0\t0 \t0\t0\t0\n", index, npc, startValue);
    };
    const std::string first = std::to_string(First), noNumber = "x";
    auto& talks = TextDataHolder::GetTextData_NPCTalkInfo();
    // Four rows make three talks: the second row with 100 is dropped, and "x" counts as index 0.
    talks.ReadTextData(line(first, Elder, 12) + line(std::to_string(Second), Elder) + line(first, Smith) +
                       line(noNumber, Smith));
    EXPECT_EQ(talks.m_dicTextData_NPCTalkInfo.Count(), 3);
    EXPECT_EQ(talks.m_dicTextData_NPC_Spine_Or_Sprite[Elder]->iNPCTalk_Index, First);
    // The dropped row doesn't count as a line of the smith either, or his first line would be 100.
    EXPECT_EQ(talks.m_dicTextData_NPC_Spine_Or_Sprite[Smith]->iNPCTalk_Index, 0) << "read as talk 0";
    // The value 12 is still there, so the repeated row with 0 hasn't overwritten it. A value of 0
    // means none, as the end value shows.
    EXPECT_TRUE(talks.Find(First)->HasTalkStartValue());
    EXPECT_FALSE(talks.Find(First)->HasTalkEndValue());
}
