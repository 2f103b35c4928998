// News of armies that are raised for a castle, and of clans that declare to attack one.
#include "handlers/CastlesTest.h"

#include "game/records/CastleRecords.h"
#include "game/records/OlderSiegeRecords.h"
#include "protocol/Clans.h"

using ArmiesTest = CastlesTest;

TEST_F(ArmiesTest, ApplicantsStayListedAfterARefusal) {
    auto applicants = std::make_unique<SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS>();
    // The places between the first and the last applicant stay empty and must not be counted.
    applicants->stWorldArmyList[0]._i32CharUnique = 7;
    applicants->stWorldArmyList[99]._i32CharUnique = 8;
    process->ReceiveWorldCastleMasterList(*applicants);
    EXPECT_EQ(Game()._List_ArmyAccessData.Count(), 2);
    // The refusal comes with only one applicant left in it. If its list were read in spite of the
    // result, the count would drop to 1.
    applicants->stWorldArmyList[0]._i32CharUnique = 0;
    applicants->i32Result = 1;
    process->ReceiveWorldCastleMasterList(*applicants);
    EXPECT_EQ(Game()._List_ArmyAccessData.Count(), 2);
}

TEST_F(ArmiesTest, RecordsNameTheClanThatAPlayerFoughtFor) {
    SP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK history;
    // The first battle is left blank, so the one record that is expected also shows that blank
    // entries are skipped.
    auto& battle = history.stArmyWorldBattleHistoryData[1];
    battle.i32RankNum = 4;
    battle.wCharMunpaName = "자기";
    battle.wJoinCarMunpaName = "남";
    process->ReceiveWorldCastleUserHistory(history);
    ASSERT_EQ(Game()._List_MercenaryRecord.Count(), 1);
    EXPECT_EQ(Game()._List_MercenaryRecord[0]->strUserMunpa_Name, "남");
}

TEST_F(ArmiesTest, OnlyTheTwoSidesOfASiegeRaiseThem) {
    constexpr int Castle = 1, NoCastle = 2;
    constexpr uint32_t Owners = 30, Attackers = 40, Others = 50;
    // An army's key is made of its castle and its side, so both armies of one castle fit into the
    // same dictionary.
    constexpr int OfOwners = class_MercenaryRecruitList::KeyOf(Castle, ArmySide::Owner),
                  OfAttackers = class_MercenaryRecruitList::KeyOf(Castle, ArmySide::Challenger);
    const auto castle = std::make_shared<class_CastleInfo>();
    castle->m_MunpaSimpleInfo.uMUnique = Owners;
    castle->m_MunpaSimpleInfo_Challenge.uMUnique = Attackers;
    Game().dic_Castle.Add(Castle, castle);
    SP_MercenaryRecruitList armies;
    armies.m_MercenaryRecruitList[0] = {Castle, Attackers};
    armies.m_MercenaryRecruitList[1] = {Castle, Owners};
    // This clan is neither the owner nor the challenger, and the next entry names a castle that
    // isn't in dic_Castle. Neither has a side to be listed under.
    armies.m_MercenaryRecruitList[2] = {Castle, Others};
    armies.m_MercenaryRecruitList[3] = {NoCastle, Owners};
    process->ReceiveMercenaryRecruitList(armies);
    EXPECT_EQ(Game().dic_MercenaryRecruit.Keys(), (List<int>{OfAttackers, OfOwners}));
}

TEST_F(ArmiesTest, MembersKeepTheirPlaces) {
    constexpr int Castle = 1;
    auto army = std::make_unique<SP_MercenaryList>();
    army->iCastleID = Castle;
    // Both members have the same number, so two entries can only come from their places in the
    // array. The empty places between them get no key.
    for (const int place : {1, 149}) army->m_MercenaryList[place].uUnique = 5;
    process->ReceiveMercenaryList(*army);
    EXPECT_EQ(Game().dic_Mercenary[Castle].Keys(), (List<int>{1, 149}));
    // The message still holds both members, yet this result must remove the whole army and not
    // fill it again.
    army->iResult = army->NoArmy;
    process->ReceiveMercenaryList(*army);
    EXPECT_FALSE(Game().dic_Mercenary.Contains(Castle)) << "it was disbanded";
}

TEST_F(ArmiesTest, EachClanDeclaresOnce) {
    SP_CASTLE_DECLARE_INFO declaration;
    // The repeated clan comes directly after its first declaration and must not add a second
    // entry.
    for (const uint32_t clan : {30U, 30U, 40U}) {
        declaration._ui32BangPaUnique = clan;
        process->ReceiveCastleDeclareInfo(declaration);
    }
    EXPECT_EQ(Game().dic_DeclareInfo.Keys(), (List<uint32_t>{30, 40}));
}
