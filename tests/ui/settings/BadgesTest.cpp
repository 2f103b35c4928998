// The red dots of the main screen, as news comes in and is seen.
#include "protocol/enums/Social.h"
#include "ui/items/ItemsFixture.h"

#include "engine/Clock.h"
#include "engine/ui/ShowPart.h"
#include "game/records/AppliedStates.h"
#include "game/records/Clans.h"
#include "game/records/Events.h"
#include "game/records/Growth.h"
#include "game/records/Quests.h"
#include "game/records/Skills.h"
#include "net/DEFINE_URL.h"
#include "protocol/Events.h"
#include "protocol/Growth.h"
#include "protocol/Quests.h"
#include "protocol/Structures.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_RecordPiece.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/events/EventTables.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/settings/BadgeManager_New.h"
#include "ui/settings/SupportChatManager.h"

namespace {
using Icon = enum_MenuIcon_New;

// Builds the main screen with its badge manager and gives the player clan data. The tests then
// bring in news, partly through the manager's own methods and partly as server packets, and read
// the dots back with IsLit and IsMenuLit.
class BadgesTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        manager->BaseScreenUI_ = Templates::Make<BaseScreenUI>("BaseScreenUI", manager->UIParent[0]);
        App::RunFrame(0);
        badges = manager->BadgeManager();
        // A fatal failure in SetUp keeps the test body from running, so no test goes on with a
        // null manager.
        ASSERT_TRUE(badges);
        // This new record stands for a player without a clan; JoinClan later fills it in place.
        me->munpaInfo = std::make_shared<MunpaInfo>();
    }
    bool IsLit(Icon icon) const { return IsShown(badges->Dic_MenuIcon.Get(icon)); }
    bool IsMenuLit() const { return IsShown(badges->_obj_InnerMenuIcon_Badge); }
    void JoinClan(MunpaMemberClass rank) {
        me->munpaInfo->MunpaUnique = 7;
        me->munpaInfo->iClass = ToInt(rank);
    }

    Ref<BadgeManager_New> badges;
};
} // namespace

TEST_F(BadgesTest, TheMenuSumsUpTheIconsInside) {
    badges->OnOffMeNuIcon(Icon::Inventory, true);
    EXPECT_TRUE(IsLit(Icon::Inventory));
    EXPECT_FALSE(IsMenuLit()) << "it stands beside the menu";

    // A notice of mail and one of notes, as the character comes in.
    badges->StartServerSet(1 << 2 | 1 << 4);
    // The clan's dot is a second cause, which shows that the menu's dot outlasts the mail and goes
    // out only with the last cause inside.
    badges->OnOffMeNuIcon(Icon::Guild, true);
    EXPECT_TRUE(IsLit(Icon::Mail) && IsMenuLit());
    // Mail and notes share one icon, so clearing one tab isn't enough to put it out.
    badges->Update_Mail(MailTab::Mail, false, true);
    EXPECT_TRUE(IsLit(Icon::Mail)) << "the notes wait still";
    badges->Update_Mail(MailTab::Note, false, true);
    EXPECT_FALSE(IsLit(Icon::Mail));
    EXPECT_TRUE(IsMenuLit());
    badges->OnOffMeNuIcon(Icon::Guild, false);
    EXPECT_FALSE(IsMenuLit());

    // Whoever follows the menu's dot must find another in the menu.
    const auto liesInMenu = [this](Ref<SceneObject> object) {
        while (object && object != manager->BaseScreenUI_->MenuCon) object = object->Parent();
        // The climb ends at the menu's container or, past the root, at null, so an object that is
        // left over means the dot lies inside.
        return static_cast<bool>(object);
    };
    // A copy is walked, so that whatever OnOffMeNuIcon does to Dic_MenuIcon can't upset the loop.
    // Each dot is put out again before the next, so the menu's dot has one cause at a time.
    for (const auto& [icon, dot] : Dictionary<Icon, Ref<SceneObject>>(badges->Dic_MenuIcon)) {
        badges->OnOffMeNuIcon(icon, true);
        EXPECT_EQ(IsMenuLit(), liesInMenu(dot)) << EnumName(icon);
        badges->OnOffMeNuIcon(icon, false);
    }
    // The season pass is switched by a method of its own and its dot is kept in a separate field,
    // so the loop above doesn't cover this path.
    badges->CheckEvent_SeasonPassBadge(true);
    EXPECT_EQ(IsMenuLit(), liesInMenu(badges->_obj_Badge_SeasonPass));
}

TEST_F(BadgesTest, ClanNewsReachesWhoCanAnswer) {
    // Each row tells which of three kinds of news lights the clan's dot for a rank. Donations
    // concern all four ranks, requests to join the two highest, alliances the Master alone.
    const struct {
        MunpaMemberClass Rank;
        bool Joining, Alliance, Donation;
    } cases[] = {{MunpaMemberClass::Member, false, false, true},
                 {MunpaMemberClass::Elder, false, false, true},
                 {MunpaMemberClass::ViceMaster, true, false, true},
                 {MunpaMemberClass::Master, true, true, true}};
    // Notice 17 reaches every rank below, so if the dot stays dark here, the missing clan is the
    // reason.
    badges->BadgeSync(17, true);
    EXPECT_FALSE(IsLit(Icon::Guild)) << "without a clan";
    for (const auto& each : cases) {
        JoinClan(each.Rank);
        // A triple holds the notice for BadgeSync, the type with which Update_Munpa clears the
        // same news, and the expected dot. For the ViceMaster, 1 lights it, 11 doesn't and 17
        // does.
        for (auto [notice, type, expected] :
             {std::tuple(1, 1, each.Joining), {11, 2, each.Alliance}, {17, 5, each.Donation}}) {
            badges->BadgeSync(notice, true);
            EXPECT_EQ(IsLit(Icon::Guild), expected) << "rank " << ToInt(each.Rank) << " " << notice;
            // Without clearing after each notice, a dot left over from one would hide that the
            // next one failed to light it.
            badges->Update_Munpa(type, false);
            EXPECT_FALSE(IsLit(Icon::Guild));
        }
    }
    // Another clan still waits for its answer.
    Game().dicRequestMunpaData.Ensure(3) = std::make_shared<MunpaData_Simple>();
    Game().dicRequestMunpaData[3]->iType = 1;
    // The call reports that this kind of news is over, yet the stored request keeps the dot lit.
    // The player is still Master from the last row, the rank that alliance news reaches.
    badges->Update_Munpa(2, false);
    EXPECT_TRUE(IsLit(Icon::Guild));
}

TEST_F(BadgesTest, LinesOfSomeChannelsWaitToBeRead) {
    using enum enum_ChatType;
    badges->Update_Chat(ToInt(System));
    EXPECT_FALSE(IsLit(Icon::Chat));
    badges->Update_Chat(ToInt(Whisper));
    // A system line that follows must not wipe out the whisper that is still unread.
    badges->Update_Chat(ToInt(System));
    EXPECT_TRUE(IsLit(Icon::Chat));
    // The flag tells whether a channel was read: System is, Whisper isn't, so the dot stays until
    // the next call names Whisper with true.
    badges->Update_Chat_Off({{System, true}, {Whisper, false}});
    EXPECT_TRUE(IsLit(Icon::Chat));
    badges->Update_Chat_Off({{Whisper, true}});
    EXPECT_FALSE(IsLit(Icon::Chat));
}

TEST_F(BadgesTest, NewGuardiansWaitUntilTheyWereSeen) {
    badges->Reward_Suho(101, true);
    badges->Reward_Suho(101, true);
    badges->Reward_Suho(201, true);
    badges->Reward_Suho(-5, true); // nobody knows it
    // Four reports leave two entries, since the repeated 101 and the unknown -5 add none.
    EXPECT_EQ(badges->Dic_SuhoRank_SuhoIndex.Count(), 2);
    // A possible redraw is a second cause for the same icon, so emptying the list of new guardians
    // doesn't darken it.
    badges->Update_Suho_Redraw(true);
    badges->Update_Suho_BadgeOff({101, 201});
    EXPECT_TRUE(badges->Dic_SuhoRank_SuhoIndex.Empty());
    EXPECT_TRUE(IsLit(Icon::Pet)) << "one can be drawn again";
    badges->Update_Suho_Redraw(false);
    EXPECT_FALSE(IsLit(Icon::Pet));
}

TEST_F(BadgesTest, EightStonesHeldBeforeTheCharacterAppearsAreNotNew) {
    constexpr int Hero = 1405;
    SP_EightStone stone;
    stone.cnt = 1;
    for (const bool isThere : {false, true}) {
        me->Object().SetActive(isThere);
        // The bool adds 0 or 1, so the turns use 1405 and 1406. The second needs another stone
        // because the first is already held by then.
        stone.id = Hero + isThere;
        Arrives(stone);
        ASSERT_TRUE(Game().dicEightStone_HoldData.Contains(stone.id));
        // The stone is stored as held in both turns, but it counts as new only if the character's
        // object is active when it arrives.
        EXPECT_EQ(badges->Dic_EightStorn_Index.Count() > 0, isThere);
        EXPECT_FALSE(IsLit(Icon::ZodiacStone)) << "it can't be drawn again";
    }
}

TEST_F(BadgesTest, SkillsAreNewUntilTheirWindowCloses) {
    constexpr int Skill = 1001;
    badges->SkillChange(1, Skill);
    EXPECT_TRUE(badges->Dic_SkillBadge.Empty()) << "it isn't learned";
    const auto held = Learn(Skill, 10);
    // Being listed and being new are different things: a change of 0 lists the learned skill with
    // false, and a change of 1 turns its entry to true.
    badges->SkillChange(0, Skill);
    EXPECT_FALSE(badges->Dic_SkillBadge[Skill]) << "its row has a dot";
    badges->SkillChange(1, Skill);
    EXPECT_TRUE(badges->Dic_SkillBadge[Skill]);
    EXPECT_TRUE(IsLit(Icon::Skill));

    // An empty list names no skill as seen, so the new one must keep its dot.
    badges->ClearList_SkillBadge({});
    EXPECT_TRUE(IsLit(Icon::Skill));
    badges->ClearList_SkillBadge({Skill});
    EXPECT_FALSE(IsLit(Icon::Skill));

    // Points that wait count as long as they can be spent without materials.
    Game()._PlayData->_Stat._i32BonusSkillPoint = 2;
    const int last = TextDataHolder::GetTextData_SKillInfo().GetMaxLevel(Skill); // below 10
    // Clearing the skill first rules out newness as the cause, so only the two waiting points can
    // light the dot. If the last level were 5, level 4 would light it and level 5 wouldn't, as
    // nothing is left to spend them on.
    for (int level : {last - 1, last}) {
        held->iSkillLevel = level;
        badges->SkillChange(0, Skill);
        badges->ClearList_SkillBadge({Skill});
        EXPECT_EQ(IsLit(Icon::Skill), level < last);
    }
}

TEST_F(BadgesTest, ItemsAreNewUntilTheyWereSeen) {
    constexpr int Sword = 1011, Bow = 1021;
    // For a swordsman only the sword is worth putting on, so once the bow has been seen the dot
    // depends on the sword alone.
    me->_Job = JOB_TYPE::SWORDMAN;
    const auto bow = Own(Bow), sword = Own(Sword);
    badges->Change_InventoryItem(bow->unique, false);
    // Reporting the bow twice must not leave a second entry behind: clearing its unique number
    // once has to empty the list.
    badges->Change_InventoryItem(bow->unique, false);
    EXPECT_TRUE(IsLit(Icon::Inventory));
    badges->ClearList_InvenBadgeUnique(List<uint64_t>{bow->unique}, false);
    EXPECT_TRUE(badges->List_InvenBadgeUnique.Empty());
    EXPECT_TRUE(IsLit(Icon::Inventory)) << "the sword could be worn";
    Wear(sword, static_cast<ItemEquipPos_New>(Row(Sword).iItem_EquipLoc));
    // With the sword worn no reason is left, and this call makes the manager look again.
    badges->ClearList_InvenBadgeUnique(false, false);
    EXPECT_FALSE(IsLit(Icon::Inventory));

    // The list that arrives holds the sword under the unique number the game already knows, and an
    // empty place. Neither may pass for a new item.
    std::array<ItemInfo_New, 2> all; // of two places one is empty
    all[0].iIndex = Sword;
    all[0].i64unique = static_cast<int64_t>(sword->unique);
    all[0]._ui32Count = 1;
    Game().InvenItemUpdate_New(all);
    EXPECT_FALSE(IsLit(Icon::Inventory)) << "nothing has come";
}

TEST_F(BadgesTest, CollectionsTakeWhatTheyAskFor) {
    constexpr int Sword = 1011, Potion = 9001;
    _TextData_SuJibInfo set;
    _TextData_SuJibInfo_Item swords, potions;
    swords.iSuJibItem_Index = 1;
    swords.List_iSuJibItem_ItemIndex = {Sword};
    swords.List_iSuJibItem_Var = {5};
    potions.iSuJibItem_Index = 2;
    potions.List_iSuJibItem_ItemIndex = {Potion};
    potions.List_iSuJibItem_Var = {10};
    auto& places = TextDataHolder::GetTextData_SuJibInfo_Item().m_dicMapping_Item;
    // The tables take the addresses of this test's local rows. They must be emptied again before
    // it ends, or later tests would follow dangling pointers.
    places = {{Sword, {&swords}}, {Potion, {&potions}}};
    TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo = {{0, &set}};
    _TextData_ItemInfo_New potion = Row(Sword);
    potion.iItem_EquipType = 1;
    TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(Potion, &potion);
    Row(Sword).iItem_UseSuJib = potion.iItem_UseSuJib = 1;
    // A reference to the game's own list, so each check below sees its present state without
    // fetching it again.
    const List<int>& open = Game().listSuJibRegisterable_Item;

    // Neither is enough: the sword is at step 6 where 5 is asked for, and there are 4 potions
    // where 10 are.
    Own(Sword, 6);
    Own(Potion, 0, 4);
    badges->Change_InventoryItem_All();
    EXPECT_TRUE(open.Empty());
    EXPECT_FALSE(IsLit(Icon::ItemDogam));
    // Now a sword has exactly step 5, and the two stacks of potions make 4 + 6 = 10.
    const auto sword = Own(Sword, 5), more = Own(Potion, 0, 6);
    badges->Change_InventoryItem(sword->unique, false);
    badges->Change_InventoryItem(more->unique, false);
    EXPECT_EQ(open, (List<int>{1, 2})) << "the exact step, and the stacks together";
    EXPECT_TRUE(IsLit(Icon::ItemDogam));

    // The item's own state is changed before each call, since the call passes on just a flag and
    // the unique number. Collection 1 leaves the list with the lock and returns without it.
    sword->itemLock = ItemLock::Lock;
    badges->On_Lock_Item(true, sword->unique);
    EXPECT_EQ(open, List<int>{2});
    sword->itemLock = ItemLock::UnLock;
    badges->On_Lock_Item(false, sword->unique);
    EXPECT_EQ(open.Count(), 2);
    Wear(sword, static_cast<ItemEquipPos_New>(1));
    // Binding the 6 potions leaves the first stack of 4 free, and that keeps collection 2 in the
    // list while the worn sword drops out of collection 1.
    more->boundType = true;
    badges->Item_Equip(sword, false);
    EXPECT_EQ(open, List<int>{2}) << "the other stack is still free";

    places.Clear();
    TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo.Clear();
    TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Remove(Potion);
}

TEST_F(BadgesTest, RecordsTakeTheMaterialOfAnOpenPiece) {
    constexpr int Material = 1011, OfOptions = 1012;
    _TextData_RecordPiece piece;
    piece.iRecord_Index = 4;
    piece.iPiece_Index = 2;
    piece.list_RecordPieceMaterials = {{0, Material, 3}, {0, OfOptions, 1}};
    TextDataHolder::GetTextData_RecordPieceInfo().m_dicTextData_RecordPieceInfo = {{1, &piece}};
    // The icon gets a dot made here, so that IsLit has an object to look at.
    badges->Dic_MenuIcon.Set(Icon::Record, SceneObject::Create("Dot"));
    // The test and the game share this record, so the loop can change it in place.
    const auto record = Game().dic_RegistRecordList.Ensure(4) = std::make_shared<ChronicleBookData>();
    Own(Material, 0, 2);
    const auto more = Own(Material, 0, 1);
    // Piece 2 looks at the second place in Options: 0 means open and 9 means taken. The stacks of
    // 2 and 1 just reach the 3 pieces of material asked for; in the last row the single one is
    // bound, which leaves 2.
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
        badges->SetRecordRegisterable();
        // The difference of the addresses is the index of the row, printed when a case fails.
        EXPECT_EQ(IsLit(Icon::Record), each.IsLit) << &each - cases;
    }
    record->IsActive = true;
    more->boundType = false;
    badges->SetRecordRegisterable();
    badges->Change_InventoryItem(Own(OfOptions)->unique, false);
    EXPECT_TRUE(IsLit(Icon::Record)) << "what else comes takes nothing away";
    more->itemLock = ItemLock::Lock;
    // With the single piece locked only 2 of the 3 are free. The one OfOptions item held by now
    // doesn't light the dot in their place, although the piece lists it.
    badges->On_Lock_Item(true, more->unique);
    EXPECT_FALSE(IsLit(Icon::Record));
    TextDataHolder::GetTextData_RecordPieceInfo().m_dicTextData_RecordPieceInfo.Clear();
}

TEST_F(BadgesTest, QuestsShowWhatWaitsForThePlayer) {
    constexpr int Side = 1001, Special = 2001;
    me->level = 10;
    auto quest = std::make_shared<QuestData_Main>();
    quest->QuestStart(Side, true, 5, 0, 0, 0, 0);
    Game().dic_RegistSubQuestData.Set(Side, quest);
    badges->CheckQuest(QuestType_New::Sub, false);
    EXPECT_EQ(badges->Dic_QuestTap_QuestIndex[QuestType_New::Sub], List<int>{Side});
    EXPECT_TRUE(IsLit(Icon::Mission));

    Game().specialQuest->iQuestIndex = Special;
    // The side quest went to Dic_QuestTap_QuestIndex; this one goes to the NeedCheck list, which
    // has a removal method of its own.
    badges->CheckQuest(QuestType_New::Special, true);
    EXPECT_EQ(badges->Dic_QuestTap_QuestIndex_NeedCheck[QuestType_New::Special], List<int>{Special});
    badges->Update_Remove_Quest_NeedCheck({Special});
    EXPECT_TRUE(badges->Dic_QuestTap_QuestIndex_NeedCheck.Empty());
    // Both lists feed one icon, so it stays lit for the side quest after the other list is empty.
    EXPECT_TRUE(IsLit(Icon::Mission));
    badges->Update_Remove_Quest(Side);
    EXPECT_FALSE(IsLit(Icon::Mission));

    badges->CheckQuest(QuestType_New::Special, true);
    badges->On_Mission_Value_Change_invoke();
    EXPECT_TRUE(IsLit(Icon::Mission)) << "a quest to accept waits, too";
}

// A burst of answers is followed by one check.
TEST_F(BadgesTest, ChecksWaitForTheLastAnswer) {
    // The dot is lit by hand with nothing behind it, so the first check that really runs must put
    // it out.
    badges->OnOffMeNuIcon(Icon::Mission, true);
    for (int i = 0; i < 3; ++i) {
        badges->On_Mission_Reward(1, true, false);
        // Each answer starts the wait over: 2.7 seconds pass in the loop without a check. After
        // the last answer 0.9 + 0.2 = 1.1 seconds go by, and then the check has run.
        App::RunFrame(0.9);
        EXPECT_TRUE(IsLit(Icon::Mission));
    }
    App::RunFrame(0.2);
    EXPECT_FALSE(IsLit(Icon::Mission));

    Game().dic_event_AttendReward = {{1, 1}, {2, 0}};
    // This check is put off as well, but for less time: nothing shows after 0.2 seconds, and the
    // dot is there after 0.4.
    badges->CheckTabBadge();
    App::RunFrame(0.2);
    EXPECT_FALSE(IsLit(Icon::Event));
    App::RunFrame(0.2);
    EXPECT_TRUE(IsLit(Icon::Event));
    EXPECT_TRUE(badges->NeedEvent_Badge(enum_EventData::LoginCheck));
}

TEST_F(BadgesTest, EventsShowWhatCanBeTaken) {
    using enum enum_EventData;
    GameMain& game = Game();
    me->level = 10;
    // Both helpers store a new record and also return it, so the test can go on changing what the
    // game already holds.
    const auto begin = [&](enum_EventData kind) {
        return game.dic_Event.Ensure(kind) = std::make_shared<EventData_1>();
    };
    // The record's type is taken from the dictionary passed in, so one helper serves rows of
    // different types.
    const auto add = [](auto& rows) { return rows.Ensure(1) = std::make_shared<std::decay_t<decltype(*rows[1])>>(); };
    // 570 of the 600 seconds needed have passed, so this tab starts dark. The minute that runs
    // later brings it to 630.
    begin(AccessTime)->dwProgressInfo = 570;
    game.list_Event_AccessTime_Reward.Add(std::make_shared<EventData_2>());
    game.list_Event_AccessTime_Reward[0]->iVar3 = 600;
    game.list_Event_AccessTime_Reward.Add(std::make_shared<EventData_2>()); // an empty one ends the list
    // Bits 0, 1 and 7 are set here and bits 0 and 1 among the rewards, so only bit 7 is
    // unrewarded, and it must not light the tab.
    begin(NewOrReturnMemberAttend)->dwProgressInfo = 0b10000011;            // the eighth day isn't one
    game.dic_Event[NewOrReturnMemberAttend]->dwRewardInfo = 0b11;
    begin(LevelUp);
    const auto level = add(game.dic_Event_Level);
    level->uEUnique = 1;
    level->iVar3 = 10;
    begin(Exchange)->iVar2 = 5;
    const auto exchange = add(game.dic_Event_Exchange);
    exchange->iVar3 = 5;
    exchange->iRewardVar1 = exchange->iRewardVar2 = 2; // as often as it goes
    game.list_Event_Buff.Add(std::make_shared<EventData_1>());
    game.list_Event_Buff[0]->uEndTime = UINT32_MAX;
    badges->CheckTabBadge();
    App::RunFrame(0.4);
    // Comparing the whole set of lit tabs also catches one that is lit when it shouldn't be.
    const auto lit = [&] {
        std::set<enum_EventData> tabs;
        for (const auto& [tab, isOn] : badges->Button_Tab)
            if (isOn) tabs.insert(tab);
        return tabs;
    };
    EXPECT_EQ(lit(), (std::set{LevelUp, TodaysBuff}));

    App::RunFrame(60);
    EXPECT_TRUE(lit().contains(AccessTime)) << "time passes without news of the server";
    level->bReward = true;
    game.list_Event_Buff[0]->iVar2 = 1; // its gift is taken
    // One exchange out of two is used now, so the 5 held are good for another.
    exchange->iRewardVar1 = 1;
    badges->CheckTabBadge();
    App::RunFrame(0.4);
    EXPECT_EQ(lit(), (std::set{AccessTime, Exchange}));

    constexpr int AnotherRound = 7;
    // Counting starts over here, so another 60 seconds stay far below 600 and AccessTime goes
    // dark, while Exchange doesn't depend on time.
    badges->BadgeSync(AnotherRound, false);
    App::RunFrame(60);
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
    // At 2,000,000,000 the received high reward settles the matter, though the low one is still
    // open. The last score exceeds 32 bits: cut down it would be 705,032,704, which reaches only
    // the low goal, already received, and the dot would be missing.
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
        EXPECT_EQ(badges->IsNpcContribution_TotalScore_BadgeValid(), each.IsWaiting) << &each - cases;
    }

    // Rewards of the ranking wait from the end of the event until they lapse.
    _TextData_EventInfo event;
    event.uiEnd_Time2 = 1000;
    event.uiEnd_Time = 2000;
    auto& events = TextDataHolder::GetTextData_EventInfo().m_dicTextData_EventInfoByType;
    events.Set(_TextData_EventInfo::NpcContribution, &event);
    stHuntEventClient place;
    place.stScore.wcName = me->userName;
    // The player stands second, behind an empty entry, so the search must not stop at the first
    // place.
    Game()._List_Event_NpnContibution_UserHuntRank = {{}, place};
    // Both ends belong to the span: 1000 and 2000 count, while 999 is too early and 2001 too late.
    for (int64_t now : {999, 1000, 2000, 2001}) {
        Clock::SetUtcSeconds(static_cast<double>(now));
        EXPECT_EQ(badges->IsNpcContribution_MemberRanking_BadgeValid(), now == 1000 || now == 2000) << now;
    }
    events.Clear();
    TextDataHolder::GetTextData_ContributionEventInfo() = {};
}

TEST_F(BadgesTest, TheCustomerServiceLearnsWhoAsks) {
    // Keeps the last values it was given, so the test can read what the manager passed on.
    struct Provider : SupportChatService {
        void Initialize(const std::string&, const std::string&, const std::string&) override {}
        void SetReady(std::function<void()>) override {}
        void ShowEntrance(const std::string& id) override { Shown = id; }
        void UpdateUser(const SupportChatUser& user) override { User = user; }
        std::string Shown;
        SupportChatUser User;
    };
    const auto provider = std::make_shared<Provider>();
    // Service is static and outlives the test, so it is set back to null at the end.
    SupportChatManager::Service = provider;
    const auto chat = SceneObject::Create("Support")->AddComponent<SupportChatManager>();
    chat->RobotClick();
    EXPECT_EQ(provider->Shown, "E002");
    // The id is the account minus 5463 in unsigned 32-bit arithmetic: 5463 gives 0, and 0 wraps
    // round to 4294967296 - 5463 = 4294961833.
    for (auto [account, id] : {std::pair(5463u, "0"), {0u, "4294961833"}}) {
        DEFINE_URL::service_center_userID = account;
        chat->updateUserInfo();
        EXPECT_EQ(provider->User.Id, id);
    }
    EXPECT_EQ(provider->User.Name, me->userName);
    EXPECT_EQ(provider->User.Server, "None");
    SupportChatManager::Service = nullptr;
}

TEST_F(BadgesTest, APaidSpecialQuestNoLongerWaits) {
    constexpr int Quest = 2001, PaySpecial = 42;
    badges->Dic_QuestTap_QuestIndex.Ensure(QuestType_New::Special).Add(Quest);
    SP_Quest_Process answer;
    answer.iType = PaySpecial;
    answer.iQIDX = Quest;
    answer.bAnswer = true;
    // The answer goes through the network code and not straight to the badge manager, so the link
    // between the two is tested as well.
    Game().networkProcess->ReceiveQuestProcess(answer);
    // The dictionary itself must be empty: the tab's entry has to go along with its last quest.
    EXPECT_TRUE(badges->Dic_QuestTap_QuestIndex.Empty());
}
