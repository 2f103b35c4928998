// The red dots of the main screen: news lights them, and they go out when it was seen.
#include "ui/hud/BadgesFixture.h"

#include "GivenStats.h"
#include "ItemNumbers.h"
#include "game/Define.h"
#include "game/Notices.h"
#include "game/records/ClanRecords.h"
#include "game/records/QuestRecords.h"
#include "game/records/Skills.h"
#include "game/state/ClanMatters.h"
#include "game/state/Mailbox.h"
#include "game/state/NewItems.h"
#include "game/state/NewPieces.h"
#include "game/state/NewSkills.h"
#include "game/state/Waiting.h"
#include "protocol/Clans.h"
#include "protocol/Growth.h"
#include "protocol/Quests.h"
#include "protocol/Social.h"
#include "protocol/Structures.h"
#include "protocol/enums/Social.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_RecordPiece.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/events/EventTables.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/chat/UnreadChat.h"
#include "ui/hud/MenuDot.h"
#include "ui/quests/QuestDots.h"

namespace {
// Feeds news to the game through notices, packets and direct calls to the state holders, then asks
// which dots the main screen lights. IsLit runs a frame before it looks, so a check sees the
// screen after it had a turn to update. Several sources can share one dot, so many tests take away
// one source and expect the dot to stay until the last one is gone. Where a test writes into the
// game's records directly, it has to tell the matching news itself before it checks.
class BadgesTest : public BadgesFixture {
protected:
    void JoinClan(MunpaMemberClass rank) {
        // Only the player's own record makes him a member here. No packet arrives and no news is
        // told, so the test must bring the clan news itself afterwards.
        me->munpaInfo->MunpaUnique = 7;
        me->munpaInfo->iClass = ToInt(rank);
    }
};
} // namespace

TEST_F(BadgesTest, TheMenuSumsUpTheIconsInside) {
    Waiting::Set(Kind::UICon_Chat, true);
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Chat));
    EXPECT_FALSE(IsMenuLit()) << "it stands beside the menu";
    Waiting::Set(Kind::UICon_Mapae, true);
    EXPECT_TRUE(IsMenuLit());
    // The dot's parent is the menu entry that holds it, so hiding the parent hides the entry
    // together with its dot.
    const Ref<SceneObject> entry = badges->_obj_Badge_Mapae->Parent();
    // Mapae waits in both rounds. Only the entry's visibility differs, and a hidden entry must not
    // count for the menu. The round with true comes last so that the entry is there for the rest
    // of the test.
    for (const bool isThere : {false, true}) {
        entry->SetActive(isThere);
        // The waiting flag hasn't changed, only the entry has, so the dots are told of this kind
        // by hand.
        badges->HasNews(Kind::UICon_Mapae);
        EXPECT_EQ(IsMenuLit(), isThere) << "a beginner who opens the menu finds what the dot is about";
    }
    // Mail becomes a second reason for the menu's dot before the first one is taken away. Clearing
    // Mapae alone must therefore leave the menu lit.
    Mailbox::Own().Missed(true, true);
    Waiting::Set(Kind::UICon_Mapae, false);
    EXPECT_TRUE(IsMenuLit()) << "mail waits still";
    Mailbox::Own().Missed(false, false);
    EXPECT_FALSE(IsMenuLit());
    // A rule can name several places for one window, and each of them must be bound to an object
    // of the layout.
    for (const MenuDot::Rule& dot : MenuDot::All())
        for (const auto place : dot.Places)
            EXPECT_TRUE((*badges).*place) << "the layout has no dot of " << ToInt(dot.Window);
}

// Whoever hears that a letter is gone tells the mailbox, even without a window.
TEST_F(BadgesTest, LettersThatAreGoneLeaveNoDot) {
    Mailbox& box = Mailbox::Own();
    // The notice lights the dot by itself, before any list of letters has arrived.
    Notices::BadgeSync(BadgeNews::NewMail);
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Mail));
    const uint32_t now = Game().GetTImestampNowRealTime();
    SP_Mail_List letters;
    letters.m_MailList[0].m_MailUnique = 1;
    letters.m_MailList[1].m_MailUnique = 2;
    // Both letters run out five seconds after now, which comes from the game's own clock.
    letters.m_MailList[0].m_dwLimitTime = letters.m_MailList[1].m_dwLimitTime = now + 5;
    Arrives(letters);
    // The empty answer below doesn't say which letter it is about, so the mailbox goes by the
    // number it has asked for. Letter 1 is dropped, and letter 2 keeps the dot lit.
    box.AskedLetter = 1;
    Arrives(SP_Mail()); // the first letter is gone
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Mail));
    // Seven frames of one second each pass the limit of five seconds. Letter 2 goes without any
    // packet.
    App::RunFrames(7, 1);
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Mail)) << "its time is over";

    SP_Note_List notes;
    notes.m_NoteList[0].m_NoteUnique = 3;
    // An hour is far more than this test lets pass, so the note can only go by being deleted.
    notes.m_NoteList[0].m_dwLimitTime = now + 3600;
    Arrives(notes);
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Mail));
    // As with the letter, the answer to a deletion is empty here, and the numbers asked for tell
    // which notes are gone.
    box.AskedNotes = {3};
    Arrives(SP_NoteDel());
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Mail));
}

TEST_F(BadgesTest, ClanNewsReachesWhoCanAnswer) {
    using enum MunpaMemberClass;
    // Each row pairs a notice with the matter it raises and the ranks that may answer it. A join
    // request, for example, must stay dark for Member and Elder and light up for ViceMaster and
    // Master.
    const struct {
        BadgeNews Notice;
        ClanMatter Matter;
        List<MunpaMemberClass> Answering;
    } cases[] = {{BadgeNews::JoinRequest, ClanMatter::JoinRequest, {ViceMaster, Master}},
                 {BadgeNews::AllianceRequest, ClanMatter::AllianceRequest, {Master}},
                 {BadgeNews::ClanDonation, ClanMatter::Donation, {Member, Elder, ViceMaster, Master}}};
    // SetUp gave the player a fresh clan record without a clan. A donation concerns all four ranks
    // below, so a dark dot here can't come from a rank that is too low.
    Notices::BadgeSync(BadgeNews::ClanDonation);
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_MunPa)) << "without a clan";
    for (const auto& each : cases)
        for (const MunpaMemberClass rank : {Member, Elder, ViceMaster, Master}) {
            JoinClan(rank);
            Notices::BadgeSync(each.Notice);
            EXPECT_EQ(IsLit(&Dots::_obj_Badge_MunPa), each.Answering.Contains(rank))
                << "rank " << ToInt(rank) << " " << ToInt(each.Notice);
            // Withdrawing the matter lets the next round start dark. Otherwise a dot left over
            // from one rank could pass for the news of the next.
            ClanMatters::Update_Munpa(each.Matter, false);
            EXPECT_FALSE(IsLit(&Dots::_obj_Badge_MunPa));
        }
}

TEST_F(BadgesTest, ClanNewsIsLeftToOthersAfterADemotion) {
    // A master can answer join requests, so the dot is lit first and the later check shows that
    // the demotion put it out.
    JoinClan(MunpaMemberClass::Master);
    Notices::BadgeSync(BadgeNews::JoinRequest);
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_MunPa));
    me->MunpaAllinace = SceneObject::Create("Flag")->AddComponent<Image>();
    me->unique = 5;
    // The packet names its character by number, so the player gets a number and is listed in the
    // field under it.
    Game()._FieldObjectManage->liveFieldDic.Set(me->unique, me);
    SP_Munpa_Appear demoted;
    demoted.uUnique = me->unique;
    // The clan stays the same and only the rank falls, so the dot goes out because of the rank and
    // not because he left.
    demoted._Munpa_Info.munpaUnique = me->munpaInfo->MunpaUnique;
    demoted._Munpa_Info.iclass = ToInt(MunpaMemberClass::Member);
    Arrives(demoted);
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_MunPa));
}

TEST_F(BadgesTest, OneAnsweredAllianceLeavesTheDotForTheNext) {
    JoinClan(MunpaMemberClass::Master);
    constexpr uint32_t WaitingClan = 3;
    Game().dicRequestMunpaData.Ensure(WaitingClan) = std::make_shared<MunpaData_Simple>();
    // The proposal is put straight into the game's records as received, and no notice has lit the
    // dot so far.
    Game().dicRequestMunpaData[WaitingClan]->iType = AllianceProposal::Received;
    // The call says that one alliance matter is settled. The dot lights up nevertheless, because
    // the proposal of clan 3 is still among the received ones.
    ClanMatters::Update_Munpa(ClanMatter::AllianceRequest, false);
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_MunPa));
}

TEST_F(BadgesTest, LinesOfSomeChannelsWaitToBeRead) {
    using enum enum_ChatType;
    UnreadChat::Update_Chat(System);
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Chat));
    UnreadChat::Update_Chat(Whisper);
    // A system line after the whisper must not put out the dot that the whisper has lit.
    UnreadChat::Update_Chat(System);
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Chat));
    // Each pair tells whether a channel is being shown. With whispers switched off the unread
    // whisper hasn't been seen, so the dot stays until the next call shows that channel.
    UnreadChat::Update_Chat_Off({{System, true}, {Whisper, false}});
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Chat));
    UnreadChat::Update_Chat_Off({{Whisper, true}});
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Chat));
}

TEST_F(BadgesTest, NewGuardiansWaitUntilTheyWereSeen) {
    // Four numbers leave two entries: the second 101 is a duplicate and -5 is dropped, so 101 and
    // 201 remain.
    NewPieces::Add(Kind::UICon_Suho, {101, 101, 201, -5}); // there is no guardian -5
    EXPECT_EQ(NewPieces::Of(Kind::UICon_Suho).Count(), 2);
    // The redraw is a separate reason for the same dot. Seeing both guardians empties the list,
    // but the dot goes out only when the waiting flag is taken back.
    Notices::BadgeSync(BadgeNews::SuhoRedraw);
    NewPieces::Seen(Kind::UICon_Suho, {101, 201});
    EXPECT_TRUE(NewPieces::Of(Kind::UICon_Suho).Empty());
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Suho)) << "one can be drawn again";
    Waiting::Set(Kind::UICon_Suho, false);
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Suho));
}

TEST_F(BadgesTest, EightStonesHeldBeforeTheCharacterAppearsAreNotNew) {
    constexpr int Hero = 1405;
    SP_EightStone stone;
    stone.cnt = 1;
    for (const bool isThere : {false, true}) {
        me->Object().SetActive(isThere);
        // The rounds use 1405 and then 1406, so the second stone isn't one that is already held.
        stone.id = Hero + isThere;
        Arrives(stone);
        // The stone must be held in both rounds. The check below is then only about whether it
        // counts as new.
        ASSERT_TRUE(Game().dicEightStone_HoldData.Contains(stone.id));
        EXPECT_EQ(NewPieces::Of(Kind::UICon_EightStone).Count() > 0, isThere);
    }
}

TEST_F(BadgesTest, ASkillThatIsRaisedOnceMoreOnlyCountsForTheMenu) {
    constexpr int Skill = 1001;
    // News of a skill without a record is ignored, so nothing may be listed yet.
    NewSkills::SkillChange(SkillNews::NewLevel, Skill);
    EXPECT_TRUE(NewSkills::All().Empty()) << "he hasn't learned it";
    Learn(Skill, 10);
    NewSkills::SkillChange(SkillNews::Learned, Skill);
    EXPECT_TRUE(NewSkills::HasDot(Skill));
    // The second piece of news replaces the first: the skill loses the dot of its own row but
    // remains a reason for the menu's dot.
    NewSkills::SkillChange(SkillNews::NewLevel, Skill);
    EXPECT_FALSE(NewSkills::HasDot(Skill)) << "its row has no dot of its own any more";
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Skill)) << "but the menu still tells of it";
}

TEST_F(BadgesTest, TheSkillWindowSilencesTheMenuUntilSomethingChanges) {
    constexpr int Skill = 1001, Other = 1101;
    // Called with skills, ClearList_SkillBadge takes those as seen. Called without any, it only
    // quiets the menu's dot, and the skills stay new.
    const auto lookAt = [](int skill) { NewSkills::ClearList_SkillBadge({skill}); };
    for (const int skill : {Skill, Other}) {
        Learn(skill, 10);
        NewSkills::SkillChange(SkillNews::Learned, skill);
    }
    NewSkills::ClearList_SkillBadge(); // as its window does when it closes
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Skill)) << "he has seen that there are new skills";
    NewSkills::SkillChange(SkillNews::NewLevel, Skill);
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Skill)) << "there is news";
    NewSkills::ClearList_SkillBadge();
    // Looking at one skill is a change too. The menu was quiet just before and lights up again,
    // because 1101 is still new.
    lookAt(Skill);
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Skill)) << "the other one waits still";
    lookAt(Other);
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Skill)) << "no skill is new any more";
}

TEST_F(BadgesTest, SkillPointsLightTheDotWhileTheyNeedNoMaterials) {
    constexpr int Skill = 1001, NeedsMaterials = DEFINE::SKILL_LV_Need_Item;
    // The skill starts one level below the limit, where points alone still raise it.
    const auto held = Learn(Skill, NeedsMaterials - 1);
    GivenStats::BonusSkillPoint() = 2;
    // The table must allow this level. Otherwise the dot could go out below merely because the
    // skill is at its maximum.
    ASSERT_GE(TextDataHolder::GetTextData_SKillInfo().GetMaxLevel(Skill), NeedsMaterials);
    News::Tell(Refresh::Stats);
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Skill));
    // The two points stay unspent and only the level changes, so the level alone decides the
    // second check.
    held->iSkillLevel = NeedsMaterials;
    News::Tell(Refresh::Stats);
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Skill)) << "points alone don't raise it any more";
}

TEST_F(BadgesTest, ItemsAreNewUntilTheyWereSeen) {
    // The player is a swordsman, so the bow isn't for him.
    const auto bow = Own(BambooBow), sword = Own(WoodenSword);
    // The bow is reported twice, yet a single ItemGone empties the list below, so an item is
    // listed once however often it comes.
    for (int i = 0; i < 2; ++i) ItemRules::ItemComes.Fire(bow->unique); // as when the stack grows
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Inven));
    ItemRules::ItemGone.Fire(bow->unique);
    EXPECT_TRUE(NewItems::All().empty());
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Inven)) << "the sword could be worn";
    // The slot comes from the sword's own table row. Once it is worn, no better item is left to
    // light the dot.
    Wear(sword, static_cast<ItemEquipPos_New>(Row(WoodenSword).iItem_EquipLoc));
    News::Tell(Refresh::Items);
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Inven));

    std::array<ItemInfo_New, 2> all; // the second place is empty
    all[0].iIndex = WoodenSword;
    // The list repeats the sword under the number it already has, so it must not count as new, and
    // neither must the empty place.
    all[0].i64unique = static_cast<int64_t>(sword->unique);
    all[0]._ui32Count = 1;
    Game().InvenItemUpdate_New(all);
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Inven)) << "nothing has come";

    ItemRules::ItemComes.Fire(bow->unique); // the bow comes, but the next list doesn't have it any more
    // The list names the items that are still there. An empty one therefore drops the bow although
    // no ItemGone was fired for it.
    NewItems::ClearList_InvenBadgeUnique({});
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Inven));
}

TEST_F(BadgesTest, QuestsShowWhatWaitsForThePlayer) {
    constexpr int Side = 1001, Special = 2001;
    me->level = 10;
    auto quest = std::make_shared<QuestData_Main>();
    // Started with a progress of 5, the quest has reached its goal and is found among those whose
    // reward waits.
    quest->QuestStart(Side, true, 5);
    Game().dic_RegistSubQuestData.Set(Side, quest);
    News::Tell(Refresh::QuestStages);
    EXPECT_EQ(QuestDots::Rewarded(QuestType_New::Sub), List<int>{Side});
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Quest));
    Game().dic_RegistSubQuestData.Clear();
    News::Tell(Refresh::QuestStages);
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Quest));
    // The special quest is only named and not started, so this time the dot is for accepting it
    // and not for a reward.
    Game().specialQuest->iQuestIndex = Special;
    News::Tell(Refresh::QuestStages);
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Quest)) << "it can be accepted";
}

TEST_F(BadgesTest, APaidSpecialQuestNoLongerWaits) {
    constexpr int Quest = 2001, Enough = 100; // Enough: more than any goal asks for
    // Every one of the five goals is filled, so the quest waits for its reward before the answer
    // comes.
    Game().specialQuest->QuestStart(Quest, true, Enough, Enough, Enough, Enough, Enough);
    EXPECT_EQ(QuestDots::Rewarded(QuestType_New::Special), List<int>{Quest});
    SP_Quest_Process answer;
    answer.iType = ToInt(QUEST_MSG_TYPE::QUEST_MSG_SPECIAL_QUEST_REWARD);
    answer.iQIDX = Quest;
    // The server confirms the payment. The answer has to take the quest out of those that wait, or
    // the dot would keep offering a reward already received.
    answer.bAnswer = true;
    Game().networkProcess->ReceiveQuestProcess(answer);
    EXPECT_TRUE(QuestDots::Rewarded(QuestType_New::Special).Empty());
}
