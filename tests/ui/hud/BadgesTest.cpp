// The red dots of the main screen, as news comes in and is seen.
#include "ui/hud/MenuDot.h"

#include "ItemNumbers.h"
#include "engine/Clock.h"
#include "engine/ui/ShowPart.h"
#include "game/Define.h"
#include "game/Notices.h"
#include "game/records/AppliedStates.h"
#include "game/records/Clans.h"
#include "game/records/EventValues.h"
#include "game/records/Growth.h"
#include "game/records/Quests.h"
#include "game/records/Skills.h"
#include "game/rules/Registrable.h"
#include "game/state/ClanMatters.h"
#include "game/state/Mailbox.h"
#include "game/state/NewItems.h"
#include "game/state/NewPieces.h"
#include "game/state/NewSkills.h"
#include "game/state/Waiting.h"
#include "protocol/Events.h"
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
#include "ui/events/EventDots.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemsFixture.h"
#include "ui/quests/QuestDots.h"

namespace {
using Dots = BadgeManager_New;
using Kind = enum_UICon;

class BadgesTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        manager->BaseScreenUI_ = Templates::Make<BaseScreenUI>("BaseScreenUI", manager->UIParent[0]);
        App::RunFrame(0);
        badges = manager->BadgeManager();
        ASSERT_TRUE(badges);
        me->munpaInfo = std::make_shared<MunpaInfo>();
    }
    bool IsLit(Ref<SceneObject> Dots::*dot) const {
        App::RunFrame(0);
        return IsShown((*badges).*dot);
    }
    bool IsMenuLit() const { return IsLit(&Dots::_obj_InnerMenuIcon_Badge); }
    void JoinClan(MunpaMemberClass rank) {
        me->munpaInfo->MunpaUnique = 7;
        me->munpaInfo->iClass = ToInt(rank);
    }

    Ref<Dots> badges;
};
} // namespace

TEST_F(BadgesTest, TheMenuSumsUpTheIconsInside) {
    Waiting::Set(Kind::UICon_Chat, true);
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Chat));
    EXPECT_FALSE(IsMenuLit()) << "it stands beside the menu";
    Waiting::Set(Kind::UICon_Mapae, true);
    EXPECT_TRUE(IsMenuLit());
    const Ref<SceneObject> entry = badges->_obj_Badge_Mapae->Parent();
    for (const bool isThere : {false, true}) {
        entry->SetActive(isThere);
        badges->HasNews(Kind::UICon_Mapae);
        EXPECT_EQ(IsMenuLit(), isThere) << "a beginner who opens the menu finds what the dot is about";
    }
    Mailbox::Own().Missed(true, true);
    Waiting::Set(Kind::UICon_Mapae, false);
    EXPECT_TRUE(IsMenuLit()) << "mail waits still";
    Mailbox::Own().Missed(false, false);
    EXPECT_FALSE(IsMenuLit());
    for (const MenuDot::Rule& dot : MenuDot::All())
        for (const auto place : dot.Places)
            EXPECT_TRUE((*badges).*place) << "the layout has no dot of " << ToInt(dot.Window);
}

// Whoever learns what became of a letter tells the mailbox, also without a window.
TEST_F(BadgesTest, LettersThatAreGoneLeaveNoDot) {
    Mailbox& box = Mailbox::Own();
    Notices::BadgeSync(BadgeNews::NewMail);
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Mail));
    const uint32_t now = Game().GetTImestampNowRealTime();
    SP_Mail_List letters;
    letters.m_MailList[0].m_MailUnique = 1;
    letters.m_MailList[1].m_MailUnique = 2;
    letters.m_MailList[0].m_dwLimitTime = letters.m_MailList[1].m_dwLimitTime = now + 5;
    Arrives(letters);
    box.AskedLetter = 1;
    Arrives(SP_Mail());
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Mail));
    App::RunFrames(7, 1);
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Mail)) << "its time is over";

    SP_Note_List notes;
    notes.m_NoteList[0].m_NoteUnique = 3;
    notes.m_NoteList[0].m_dwLimitTime = now + 3600;
    Arrives(notes);
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Mail));
    box.AskedNotes = {3};
    Arrives(SP_NoteDel());
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Mail));
}

TEST_F(BadgesTest, ClanNewsReachesWhoCanAnswer) {
    const struct {
        MunpaMemberClass Rank;
        bool Joining, Alliance, Donation;
    } cases[] = {{MunpaMemberClass::Member, false, false, true},
                 {MunpaMemberClass::Elder, false, false, true},
                 {MunpaMemberClass::ViceMaster, true, false, true},
                 {MunpaMemberClass::Master, true, true, true}};
    Notices::BadgeSync(BadgeNews::ClanDonation);
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_MunPa)) << "without a clan";
    for (const auto& each : cases) {
        JoinClan(each.Rank);
        for (auto [notice, matter, expected] :
             {std::tuple(BadgeNews::JoinRequest, ClanMatter::JoinRequest, each.Joining),
              {BadgeNews::AllianceRequest, ClanMatter::AllianceRequest, each.Alliance},
              {BadgeNews::ClanDonation, ClanMatter::Donation, each.Donation}}) {
            Notices::BadgeSync(notice);
            EXPECT_EQ(IsLit(&Dots::_obj_Badge_MunPa), expected) << "rank " << ToInt(each.Rank) << " " << ToInt(notice);
            ClanMatters::Update_Munpa(matter, false);
            EXPECT_FALSE(IsLit(&Dots::_obj_Badge_MunPa));
        }
    }
    // Another clan still waits for its answer.
    Game().dicRequestMunpaData.Ensure(3) = std::make_shared<MunpaData_Simple>();
    Game().dicRequestMunpaData[3]->iType = 1;
    ClanMatters::Update_Munpa(ClanMatter::AllianceRequest, false);
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_MunPa));
}

TEST_F(BadgesTest, LinesOfSomeChannelsWaitToBeRead) {
    using enum enum_ChatType;
    UnreadChat::Update_Chat(System);
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Chat));
    UnreadChat::Update_Chat(Whisper);
    UnreadChat::Update_Chat(System);
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Chat));
    UnreadChat::Update_Chat_Off({{System, true}, {Whisper, false}});
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Chat));
    UnreadChat::Update_Chat_Off({{Whisper, true}});
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Chat));
}

TEST_F(BadgesTest, NewGuardiansWaitUntilTheyWereSeen) {
    NewPieces::Add(Kind::UICon_Suho, {101, 101, 201, -5}); // nobody knows the last one
    EXPECT_EQ(NewPieces::Of(Kind::UICon_Suho).Count(), 2);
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
        stone.id = Hero + isThere;
        Arrives(stone);
        ASSERT_TRUE(Game().dicEightStone_HoldData.Contains(stone.id));
        EXPECT_EQ(NewPieces::Of(Kind::UICon_EightStone).Count() > 0, isThere);
    }
}

TEST_F(BadgesTest, SkillsAreNewUntilTheirWindowCloses) {
    constexpr int Skill = 1001;
    NewSkills::SkillChange(SkillNews::NewLevel, Skill);
    EXPECT_TRUE(NewSkills::All().Empty()) << "it isn't learned";
    const auto held = Learn(Skill, 10);
    NewSkills::SkillChange(SkillNews::Learned, Skill);
    EXPECT_TRUE(NewSkills::HasDot(Skill));
    NewSkills::SkillChange(SkillNews::NewLevel, Skill);
    EXPECT_FALSE(NewSkills::HasDot(Skill));
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Skill));
    NewSkills::ClearList_SkillBadge();
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Skill)) << "until something new comes";
    NewSkills::SkillChange(SkillNews::NewLevel, Skill);
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Skill));
    constexpr int Other = 1101;
    Learn(Other, 10);
    NewSkills::SkillChange(SkillNews::Learned, Other);
    NewSkills::ClearList_SkillBadge();
    NewSkills::ClearList_SkillBadge({Skill});
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Skill)) << "the other one waits still";
    NewSkills::ClearList_SkillBadge({Other});
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Skill));

    // Points that wait count as long as they can be spent without materials.
    Game()._PlayData->_Stat._i32BonusSkillPoint = 2;
    constexpr int last = DEFINE::SKILL_LV_Need_Item;
    ASSERT_GE(TextDataHolder::GetTextData_SKillInfo().GetMaxLevel(Skill), last);
    for (int level : {last - 1, last}) {
        held->iSkillLevel = level;
        News::Tell(Refresh::Stats);
        EXPECT_EQ(IsLit(&Dots::_obj_Badge_Skill), level < last);
    }
}

TEST_F(BadgesTest, ItemsAreNewUntilTheyWereSeen) {
    constexpr int Bow = 1021;
    me->_Job = JOB_TYPE::SWORDMAN;
    const auto bow = Own(Bow), sword = Own(WoodenSword);
    for (int i = 0; i < 2; ++i) ItemRules::ItemComes.Fire(bow->unique); // a stack grows
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Inven));
    ItemRules::ItemGone.Fire(bow->unique);
    EXPECT_TRUE(NewItems::All().empty());
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Inven)) << "the sword could be worn";
    Wear(sword, static_cast<ItemEquipPos_New>(Row(WoodenSword).iItem_EquipLoc));
    News::Tell(Refresh::Items);
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Inven));

    std::array<ItemInfo_New, 2> all; // of two places one is empty
    all[0].iIndex = WoodenSword;
    all[0].i64unique = static_cast<int64_t>(sword->unique);
    all[0]._ui32Count = 1;
    Game().InvenItemUpdate_New(all);
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Inven)) << "nothing has come";

    ItemRules::ItemComes.Fire(bow->unique); // which another list leaves out again
    NewItems::ClearList_InvenBadgeUnique({});
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Inven));
}

namespace {
// A collection with two places: one for a sword enhanced five times, one for ten brews, which lie in stacks.
class CollectionDotTest : public BadgesTest {
protected:
    static constexpr int Brew = 9001, SwordPlace = 1, BrewPlace = 2, SwordStep = 5, Brews = 10;
    void SetUp() override {
        BadgesTest::SetUp();
        brew = Row(WoodenSword);
        brew.iItem_EquipType = ToInt(enum_Item_EquipType::Consumable);
        Row(WoodenSword).iItem_UseSuJib = brew.iItem_UseSuJib = 1;
        TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(Brew, &brew);
        TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo = {{0, &collection}};
        Ask(forSword, SwordPlace, WoodenSword, SwordStep);
        Ask(forBrews, BrewPlace, Brew, Brews);
        TextDataHolder::GetTextData_SuJibInfo_Item().m_dicMapping_Item = {{WoodenSword, {&forSword}},
                                                                          {Brew, {&forBrews}}};
    }
    void TearDown() override {
        TextDataHolder::GetTextData_SuJibInfo_Item().m_dicMapping_Item.Clear();
        TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo.Clear();
        TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Remove(Brew);
        BadgesTest::TearDown();
    }

private:
    static void Ask(_TextData_SuJibInfo_Item& place, int index, int item, int stepOrCount) {
        place.iSuJibItem_Index = index;
        place.List_iSuJibItem_ItemIndex = {item};
        place.List_iSuJibItem_Var = {stepOrCount};
    }
    _TextData_SuJibInfo collection;
    _TextData_SuJibInfo_Item forSword, forBrews;
    _TextData_ItemInfo_New brew;
};
} // namespace

TEST_F(CollectionDotTest, CollectionsTakeWhatTheyAskFor) {
    const auto open = [] {
        News::Tell(Refresh::Items);
        const List<int>& places = Game().listSuJibRegisterable_Item;
        return std::set<int>(places.begin(), places.end());
    };
    using Places = std::set<int>;

    Own(WoodenSword, SwordStep + 1);
    Own(Brew, 0, 4);
    EXPECT_EQ(open(), Places());
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_ItemDogam));
    const auto sword = Own(WoodenSword, SwordStep), more = Own(Brew, 0, Brews - 4);
    EXPECT_EQ(open(), (Places{SwordPlace, BrewPlace})) << "the exact step, and the stacks together";
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_ItemDogam));

    sword->itemLock = ItemLock::Lock;
    EXPECT_EQ(open(), Places{BrewPlace});
    sword->itemLock = ItemLock::UnLock;
    EXPECT_EQ(open(), (Places{SwordPlace, BrewPlace}));
    Wear(sword, static_cast<ItemEquipPos_New>(1));
    more->boundType = true;
    EXPECT_EQ(open(), Places()) << "the other stack is too small alone";
}

TEST_F(BadgesTest, RecordsTakeTheMaterialOfAnOpenPiece) {
    constexpr int Material = WoodenSword, OfOptions = Sword;
    _TextData_RecordPiece piece;
    piece.iRecord_Index = 4;
    piece.iPiece_Index = 2;
    piece.list_RecordPieceMaterials = {{0, Material, 3}, {0, OfOptions, 1}};
    TextDataHolder::GetTextData_RecordPieceInfo().m_dicTextData_RecordPieceInfo = {{1, &piece}};
    const auto record = Game().dic_RegistRecordList.Ensure(4) = std::make_shared<ChronicleBookData>();
    Own(Material, 0, 2);
    const auto more = Own(Material, 0, 1);
    const struct {
        List<uint32_t> Options;
        bool IsActive, IsBound, IsLit;
    } cases[] = {{{0, 0}, true, false, true},
                 {{0, 9}, true, false, false}, // registered
                 {{0}, true, false, false},    // the record has no such place
                 {{0, 0}, false, false, false},
                 {{0, 0}, true, true, false}};
    for (const auto& each : cases) {
        record->List_PieceOptionIndex = each.Options;
        record->IsActive = each.IsActive;
        more->boundType = each.IsBound;
        News::Tell(Refresh::Items);
        EXPECT_EQ(IsLit(&Dots::_obj_Badge_Record), each.IsLit) << &each - cases;
    }
    record->IsActive = true;
    more->boundType = false;
    more->itemLock = ItemLock::Lock;
    News::Tell(Refresh::Items);
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Record));
    TextDataHolder::GetTextData_RecordPieceInfo().m_dicTextData_RecordPieceInfo.Clear();
}

TEST_F(BadgesTest, QuestsShowWhatWaitsForThePlayer) {
    constexpr int Side = 1001, Special = 2001;
    me->level = 10;
    auto quest = std::make_shared<QuestData_Main>();
    quest->QuestStart(Side, true, 5);
    Game().dic_RegistSubQuestData.Set(Side, quest);
    QuestDots::QuestsChanged();
    EXPECT_EQ(QuestDots::Rewarded(QuestType_New::Sub), List<int>{Side});
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Quest));
    Game().dic_RegistSubQuestData.Clear();
    QuestDots::QuestsChanged();
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Quest));
    Game().specialQuest->iQuestIndex = Special;
    QuestDots::QuestsChanged();
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Quest)) << "it can be accepted";
}

TEST_F(BadgesTest, EventsShowWhatCanBeTaken) {
    using enum enum_EventData;
    Arrives(SP_EventList());
    GameMain& game = Game();
    me->level = 10;
    const auto begin = [&](enum_EventData kind) {
        return game.dic_Event.Ensure(kind) = std::make_shared<EventData_1>();
    };
    const auto add = [](auto& rows) { return rows.Ensure(1) = std::make_shared<std::decay_t<decltype(*rows[1])>>(); };
    constexpr int AskedSeconds = 600, Missing = 30;
    PlayedTimeEvent{*begin(AccessTime)}.Seconds = AskedSeconds - Missing;
    game.list_Event_AccessTime_Reward.Add(std::make_shared<EventData_2>());
    game.list_Event_AccessTime_Reward[0]->iVar3 = AskedSeconds;
    game.list_Event_AccessTime_Reward.Add(std::make_shared<EventData_2>()); // an empty one ends the list
    const AttendanceEvent days{*begin(NewOrReturnMemberAttend)};
    constexpr uint32_t FirstTwo = 0b11, Eighth = 1 << 7; // it has seven days
    days.Reached = FirstTwo | Eighth;
    days.Taken = FirstTwo;
    begin(LevelUp);
    const auto level = add(game.dic_Event_Level);
    level->uEUnique = 1;
    level->iVar3 = me->level; // which it asks for
    ExchangeEvent{*begin(Exchange)}.Held = 5;
    const ExchangeProduct product{*add(game.dic_Event_Exchange)};
    product.Price = 5;
    product.Exchanged = product.Most = 2;
    game.list_Event_Buff.Add(std::make_shared<EventData_1>());
    game.list_Event_Buff[0]->uEndTime = UINT32_MAX;
    const auto lit = [] {
        std::set<enum_EventData> tabs;
        for (int tab = 0; tab < ToInt(Max); ++tab)
            if (EventDots::NeedEvent_Badge(enum_EventData{tab})) tabs.insert(enum_EventData{tab});
        return tabs;
    };
    EXPECT_EQ(lit(), (std::set{LevelUp, TodaysBuff}));
    News::Tell(Refresh::Badges, Kind::UICon_Event);
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Event));

    App::RunFrame(2 * Missing);
    EXPECT_TRUE(lit().contains(AccessTime)) << "time passes without news of the server";
    level->bReward = true;
    BonusOfToday{*game.list_Event_Buff[0]}.GiftTaken = true;
    product.Exchanged = 1;
    EXPECT_EQ(lit(), (std::set{AccessTime, Exchange}));

    Notices::BadgeSync(BadgeNews::AccessTimeOver);
    App::RunFrame(2 * Missing);
    EXPECT_EQ(lit(), std::set{Exchange}) << "the time counts from the beginning";
}

TEST_F(BadgesTest, TheHighestReachedGoalDecides) {
    _TextData_ContributionEventInfo low, high;
    low.iContribution_Index = 1;
    low.iContribution_Score = 100;
    high.iContribution_Index = 2;
    high.iContribution_Score = 2'000'000'000;
    TextDataHolder::GetTextData_ContributionEventInfo().m_dicTextData_ContributionEventInfoMapping = {
        {0, {&low, &high}}};
    const struct {
        int64_t Score;
        int Low, High; // 1: received
        bool IsWaiting;
    } cases[] = {{99, 0, 0, false},
                 {100, 0, 0, true},
                 {100, 1, 0, false},
                 {2'000'000'000, 0, 1, false},
                 {5'000'000'000, 1, 0, true}};
    for (const auto& each : cases) {
        Game()._List_Event_NpcContibution_User = {{1, 0, 0, each.Low}, {2, 0, 0, each.High}};
        Game()._Event_NpcContibution_UserScore = each.Score;
        EXPECT_EQ(EventDots::IsNpcContribution_TotalScore_BadgeValid(), each.IsWaiting) << &each - cases;
    }

    // Rewards of the ranking wait from the end of the event until they lapse.
    _TextData_EventInfo event;
    event.uiEnd_Time2 = 1000;
    event.uiEnd_Time = 2000;
    auto& events = TextDataHolder::GetTextData_EventInfo().m_dicTextData_EventInfoByType;
    events.Set(_TextData_EventInfo::NpcContribution, &event);
    stHuntEventClient place;
    place.stScore.wcName = me->userName;
    Game()._List_Event_NpnContibution_UserHuntRank = {{}, place};
    for (int64_t now : {999, 1000, 2000, 2001}) {
        Clock::SetUtcSeconds(static_cast<double>(now));
        EXPECT_EQ(EventDots::IsNpcContribution_MemberRanking_BadgeValid(), now == 1000 || now == 2000) << now;
    }
    events.Clear();
    TextDataHolder::GetTextData_ContributionEventInfo() = {};
}

TEST_F(BadgesTest, APaidSpecialQuestNoLongerWaits) {
    constexpr int Quest = 2001, Enough = 100; // of whatever it counts
    Game().specialQuest->QuestStart(Quest, true, Enough, Enough, Enough, Enough, Enough);
    EXPECT_EQ(QuestDots::Rewarded(QuestType_New::Special), List<int>{Quest});
    SP_Quest_Process answer;
    answer.iType = ToInt(QUEST_MSG_TYPE::QUEST_MSG_SPECIAL_QUEST_REWARD);
    answer.iQIDX = Quest;
    answer.bAnswer = true;
    Game().networkProcess->ReceiveQuestProcess(answer);
    EXPECT_TRUE(QuestDots::Rewarded(QuestType_New::Special).Empty());
}
