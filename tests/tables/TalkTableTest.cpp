// The table of what people say.
#include "GameTest.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCTalkInfo.h"

using TalkTableTest = GameTest;

TEST_F(TalkTableTest, TalksKeepTheFirstLineOfEachNpc) {
    auto& talks = TextDataHolder::GetTextData_NPCTalkInfo();
    const std::string rest = "\t0\tFace\t\t\t0\t0\t0\t0\t0 \t0\t0\t0\n";
    talks.ReadTextData("100\t5\t0\tFace\t\t\t0\t0\t12\t0\t0 \t0\t0\t0\n101\t5" + rest + "100\t7" + rest + "x\t7" +
                       rest);
    EXPECT_EQ(talks.m_dicTextData_NPCTalkInfo.Count(), 3);
    EXPECT_EQ(talks.m_dicTextData_NPC_Spine_Or_Sprite[5]->iNPCTalk_Index, 100);
    EXPECT_EQ(talks.m_dicTextData_NPC_Spine_Or_Sprite[7]->iNPCTalk_Index, 0) << "read as talk 0";
    EXPECT_TRUE(talks.Find(100)->HasTalkStartValue());
    EXPECT_FALSE(talks.Find(100)->HasTalkEndValue());
}
