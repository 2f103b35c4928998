// The two factions, and who leads them.
#include "PlayerTest.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/World.h"

// A player who hasn't joined a faction yet.
class FactionChoiceTest : public PlayerTest {
protected:
    // The verdict is read from the last answer received, because a joined quest or an earlier
    // change leaves messages of the same type in the record.
    static bool ChangesTo(Wanderer& who, int side) {
        CP_DISPOSITION_CHANGE request;
        request._i32Disposition = side;
        who.Send(request);
        who.Settle();
        return who.All<SP_DISPOSITION_CHANGE>().Last()._i32Result == SUCCESS;
    }
    // The faction that he joins by accepting that quest with that answer; 0 for none.
    int JoinedBy(int quest, int answer) {
        // News of an earlier joining stays in the record, so what counts is whether this accept
        // adds to it. In the last call of AreJoinedInTheirQuest the message for Sapa is still
        // there, but the count doesn't grow and the result is 0.
        const int before = player.All<SP_DISPOSITION_CHANGE>().Count();
        player.Order(Wanderer::Story, quest);
        player.Settle();
        CP_Quest_Process request;
        request.iType = QuestAction::Accept;
        request.iQIDX = quest;
        request.iSelectNum = answer;
        player.Send(request);
        // Accepting succeeds even when nobody is joined, so a 0 from here means a quest without a
        // change of faction and not a refused one. An ASSERT wouldn't compile in a function that
        // returns a value.
        EXPECT_EQ(player.Await<SP_Quest_Process>()->iResult, SUCCESS);
        player.Settle();
        const auto news = player.All<SP_DISPOSITION_CHANGE>();
        return news.Count() > before ? int{news.Last()._i32Disposition} : 0;
    }

    static constexpr int Jeongpa = ToInt(PCPartisan_2914K::Jeongpa), Sapa = ToInt(PCPartisan_2914K::Sapa);
    static constexpr int First = 1, Choice = 11; // two quests; the second one asks for a faction
    static constexpr Spot InTheVillage{163, 52}, InThePass{92, 47};
};

TEST_F(FactionChoiceTest, AreJoinedInTheirQuest) {
    constexpr int NoFaction = 7; // an answer that names none
    EXPECT_EQ(JoinedBy(First, Jeongpa), 0);
    EXPECT_EQ(JoinedBy(Choice, NoFaction), 0);
    // The same quest can be answered again after an answer that joined nothing; the call before
    // must not have used it up.
    EXPECT_EQ(JoinedBy(Choice, Sapa), Sapa);
    EXPECT_EQ(JoinedBy(Choice, Jeongpa), 0) << "once";
}

TEST_F(FactionChoiceTest, AreChangedInVillagesAndOutsideOfClans) {
    ASSERT_EQ(JoinedBy(Choice, Sapa), Sapa);
    EXPECT_TRUE(ChangesTo(player, Jeongpa));
    ASSERT_TRUE(player.GoTo(FoxPass, InThePass));
    // He has no clan yet, so the place is what the refusal must come from.
    EXPECT_FALSE(ChangesTo(player, Sapa));
    // Back to the village before the clan is founded: a change was allowed there a moment ago,
    // which leaves the clan as the reason for the next refusal.
    ASSERT_TRUE(player.GoTo(FirstMap, InTheVillage));
    ASSERT_NE(player.FoundClan(), 0u);
    EXPECT_FALSE(ChangesTo(player, Sapa));

    // A member of a clan who has no faction yet may still choose his first one.
    Wanderer member(server, "test2");
    ASSERT_TRUE(member.Play("임꺽정"));
    member.Send(CP_Munpa_List());
    const uint32_t openClan = member.Await<SP_Munpa_List>()->MunpaList[0].uMUnique;
    // Apply is answered with Joined at once, so he is a full member before he asks for a faction.
    ASSERT_EQ(member.ActInClan(ClanAction::Apply, openClan).iType, ClanAction::Joined);
    EXPECT_TRUE(ChangesTo(member, Sapa));
}

TEST_F(FactionChoiceTest, AreSeenByWhoeverStandsNear) {
    Wanderer other(server, "test2");
    ASSERT_TRUE(other.Play("임꺽정"));
    server.Pass(SecondMs);
    other.Settle();
    ASSERT_TRUE(ChangesTo(player, Sapa));
    const auto seen = other.Await<SP_DISPOSITION_APPEAR>();
    ASSERT_TRUE(seen);
    EXPECT_EQ(seen->_ui32Fieldunique, player.Own.dwFieldUnique);
    EXPECT_EQ(seen->_i32Disposition, Sapa);
}

TEST_F(FactionChoiceTest, AreLedByWhoDoesTheMost) {
    constexpr int Lord = ToInt(PCCampGrade_2914K::Lord), Beginner = ToInt(PCCampGrade_2914K::Beginner);
    server.SetTrial(); // then a single monster is enough
    // Asks anew on each call, since grade, rank and the lord's name change during the test; a
    // result that was kept, like now below, shows the moment it was taken.
    const auto standing = [&] {
        player.Send(CP_CAMP_LAST_INFO());
        return player.Await<SP_CAMP_LAST_INFO>()->_stCampInfo;
    };
    // Tells whether the notice was accepted. It serves as the test of a lord's rights: it must
    // fail for a beginner and succeed once he leads.
    const auto writes = [&] {
        CP_CAMP notice;
        notice.iType = CP_CAMP::Notice;
        notice.strNotice = "모이자";
        player.Send(notice);
        return player.Await<SP_CAMP>()->iResult == 0;
    };
    ASSERT_TRUE(ChangesTo(player, Jeongpa));
    EXPECT_EQ(int{standing().iMyGrade}, Beginner);
    EXPECT_FALSE(writes());

    player.GrowUp();
    // One fox cub is all he needs to go from Beginner to Lord and to rank 1, thanks to the trial
    // set above.
    ASSERT_TRUE(player.GoTo(FoxPass, InThePass) && player.HuntHere(FoxCub));
    const stMyCampInfo now = standing();
    EXPECT_EQ(int{now.iMyGrade}, Lord);
    EXPECT_EQ(int{now.iMyRank}, 1);
    EXPECT_EQ(now.strLordName.Text(), "홍길동");
    EXPECT_TRUE(writes());
    Wanderer other(server, "test2");
    ASSERT_TRUE(other.Play("임꺽정") && ChangesTo(other, Jeongpa));
    other.Send(CP_CAMP_LAST_INFO());
    EXPECT_EQ(other.Await<SP_CAMP_LAST_INFO>()->_stCampInfo.strLordName.Text(), "홍길동") << "there is only one";
    // The notice was written before this player came in, so it must have been kept for him and not
    // just sent to those who were there.
    EXPECT_EQ(other.Await<SP_CAMP_NOTICE_INFO>()->strNotice.Text(), "모이자") << "others of the faction read it, too";
    other.Settle();
    // The second notice is written while the other one is in the game, and now he gets a message
    // that something has changed.
    EXPECT_TRUE(writes());
    EXPECT_TRUE(other.Await<SP_CAMP_INFO_CHANGE>()) << "he may be reading the old one";

    // Outside a village the change would be refused to anybody, so he must stand in one for his
    // rank to be the reason.
    ASSERT_TRUE(player.GoTo(FirstMap, InTheVillage));
    EXPECT_FALSE(ChangesTo(player, Sapa)) << "a lord can't leave";
}
