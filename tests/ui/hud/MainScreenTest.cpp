// The main screen: what it shows, when, and that all of it can be reached.
#include "ui/ScreenTest.h"

#include "engine/Files.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Toggle.h"
#include "engine/world/Animation.h"
#include "game/GameOption.h"
#include "game/player/PlayData.h"
#include "game/records/Quests.h"
#include "game/records/Skills.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_BaseScreenMenu.h"
#include "tables/TextData_Define.h"
#include "tables/TextData_ScreenParts.h"
#include "tables/combat/TextData_LevelLimitInfo.h"
#include "ui/framework/widgets/SystemInfoManager.h"
#include "ui/framework/widgets/ToolTip.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/ClosedTile.h"
#include "ui/hud/ComesLater.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/hud/SimpleStatInfo.h"
#include "ui/hud/SliderMoveEff.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/social/UICon_Mail.h"
#include "world/NPC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"

using MainScreenTest = ScreenTest;

// On a wide phone and on a tablet nothing lies over what the player presses.
TEST_F(MainScreenTest, EveryControlCanBeReached) {
    const char* const names[] = {"CharInfoBtn",   "Button_Menu",         "Button_MiniMap", "Button_Pk",
                                 "Button_Chat",   "Button_Type2_PickUp", "Toggle_Auto",    "Button_Skill",
                                 "Button_Friend", "Toggle_Attack",       "QuickSlotBtn"};
    for (const Vector2& size : {Vector2{1920, 1080}, Vector2{2400, 1080}, Vector2{1440, 1080}}) {
        Input::SetScreenSize(size);
        Canvas::ForceUpdate();
        App::RunFrame(0);
        std::vector<Ref<SceneObject>> controls;
        for (const char* name : names) controls.push_back(screen->Object().FindBelow(name));
        for (int shown : {1, 2, 3, 8, 9, 10, 11})
            controls.emplace_back(&screen->QuickSlotUIContainer_->QuickSlotBtn[shown]->Object());
        for (const Ref<SceneObject>& control : controls) {
            ASSERT_TRUE(control);
            const Ref<SceneObject> top = Pointer::TopUnder(MiddleOf(*control));
            EXPECT_TRUE(top && top->IsChildOf(*control))
                << control->Name() << " at " << size.X << " lies under " << (top ? top->Name() : "nothing");
        }
    }
}

TEST_F(MainScreenTest, ControlsGrowUnderTheMouse) {
    const auto point = [&](const Ref<SceneObject>& control) {
        const auto corners = control->Rectangle()->WorldCorners();
        Input::Move(((corners[0] + corners[2]) / 2).XY());
        Pass(0.7f);
    };
    const Ref<SceneObject> bag = screen->Object().FindBelow("Rect_Inven"), bar = screen->ExplicitMouseOverObjs[0];
    point(bag);
    EXPECT_NEAR(bag->LocalScale().X, 1.09f, 0.02f);
    const Ref<ToolTip> tip = screen->Object().GetComponentInChildren<ToolTip>();
    EXPECT_TRUE(IsShown(tip->rectTransform));
    EXPECT_EQ(tip->Text_Str->GetText(), "가방");
    point(bar); // taken out
    EXPECT_EQ(bag->LocalScale(), Vector3::One);
    EXPECT_EQ(bar->LocalScale(), Vector3::One);
    EXPECT_FALSE(IsShown(tip->rectTransform));
}

// Whatever ends it, also where windows keep the other buttons as they are.
TEST_F(MainScreenTest, TheHuntsButtonGoesOutWithTheHunt) {
    Game().autoPlay = SceneObject::Create("AutoPlay")->AddComponent<AutoPlay>();
    Toggle& button = *UIManager::instance->BaseScreenUI_->Toggle_Auto;
    Game().autoPlay->StartAutoPlay();
    button.SetSilently(true);
    PlayerControl::ButtonsChanged.Fire();
    EXPECT_TRUE(button.IsOn());
    Game().autoPlay->StopAutoPlay();
    EXPECT_FALSE(button.IsOn());
}

TEST_F(MainScreenTest, TheMenuMarksWhatIsClosed) {
    screen->MenuActive(true);
    const auto mark = screen->Object().FindBelow("Menu_Mail")->GetComponentInChildren<ClosedTile>();
    const auto isMarked = [&] {
        Pass(0.1f);
        return IsShown(mark->Padlock);
    };
    EXPECT_FALSE(isMarked());
    Game().dic_HideUI.Set(enum_UICon::UICon_Mail, true);
    EXPECT_TRUE(isMarked());
    Game().dic_HideUI.Clear();
    EXPECT_FALSE(isMarked());
}

TEST_F(MainScreenTest, WhatBeginnersDontNeedComesLater) {
    TextData_ScreenParts& parts = TextData_ScreenParts::Get();
    parts.ReadTextData("Friend\t7\t6\t친구\nMenu_Friend\t7\t6\t0\nMenu_Munpa\t10\t9\t문파\n");
    const auto isThere = [&](const char* name) { return screen->Object().FindBelow(name)->ActiveSelf(); };
    const auto comesTo = [&](int quest, int level) {
        if (!Game().mainQuest) Game().mainQuest = std::make_shared<QuestData_Main>();
        Game().mainQuest->iQuestIndex = quest;
        me->level = level;
        manager->BaseUIActiveController();
        Pass(0.1f);
    };
    Game().bsystemmsg = true;
    comesTo(1, 1);
    EXPECT_FALSE(isThere("Button_Friend") || isThere("Menu_Friend") || isThere("Menu_Munpa"));
    EXPECT_TRUE(isThere("Menu_Inven"));
    comesTo(7, 1); // by the story
    EXPECT_TRUE(isThere("Button_Friend") && isThere("Menu_Friend"));
    EXPECT_FALSE(isThere("Menu_Munpa"));
    EXPECT_TRUE(IsTold("친구"));
    comesTo(1, 9); // by his level
    EXPECT_TRUE(isThere("Button_Friend") && isThere("Menu_Munpa"));
    EXPECT_TRUE(IsTold("문파"));

    auto& menu = TextDataHolder::GetTextData_BaseScreenMenu();
    menu.ReadTextData(*Files::Read("content/tables/Harvolen_BaseScreenMenu.txt"));
    for (const auto& [place, row] : menu.m_dicTextData_BaseScreenMenu)
        if (row->strMenu_Name == "Menu_Munpa") row->strMenu_Name = "";
    TextDataHolder::GetTextData_Define().m_dicTextData_Define.Set("CBT_MODE", "1");
    comesTo(1, 1);
    screen->UIInit_FirstTimeOnly();
    comesTo(1, 60);
    EXPECT_TRUE(isThere("Menu_Friend"));
    EXPECT_FALSE(isThere("Menu_Munpa")) << "the table leaves it out";
    EXPECT_FALSE(isThere("Menu_CashShop")) << "not for testers";
    parts.Dic_Parts.Clear();
}

// Who presses where something has always been gets it, also after the menu has grown.
TEST_F(MainScreenTest, WhatIsNewInTheMenuStandsBehindTheRest) {
    TextData_ScreenParts& parts = TextData_ScreenParts::Get();
    parts.ReadTextData(*Files::Read("content/tables/Harvolen_ScreenParts.txt"));
    const TextData_ScreenParts::Part* last = nullptr;
    int entries = 0;
    for (const Ref<ComesLater>& entry :
         screen->Object().FindBelow("Menu_Mapae")->Parent()->GetComponentsInChildren<ComesLater>(true)) {
        const auto* part = parts.Find(entry->As);
        ASSERT_TRUE(part) << entry->As;
        EXPECT_FALSE(last && (part->quest < last->quest || part->level < last->level)) << entry->As;
        last = part;
        ++entries;
    }
    EXPECT_GT(entries, 30);
    parts.Dic_Parts.Clear();
}

TEST_F(MainScreenTest, RefusedStonesStayAsTheyWere) {
    Game().eightStone_SetType = 0;
    screen->ChangeEightStone();
    EXPECT_EQ(Sent<CP_EightStone_Set>().iEightStoneSet, 1);
    EXPECT_EQ(Game().eightStone_SetType, 1);
    Requests::EndAll(RequestEnd::Refused);
    EXPECT_EQ(Game().eightStone_SetType, 0);
    EXPECT_FALSE(screen->bActive);
}

TEST_F(MainScreenTest, AGainThatIsRefusedIsTold) {
    const Ref<SliderMoveEff_Stat> gauge = screen->sliderMoveEff_Stats[0];
    gauge->sliderMoveEff->targetSliderFill->SetFillAmount(0.4f);
    screen->SetExp(StatType2914K::Level, true);
    EXPECT_TRUE(IsShown(gauge->Animaion_StatLimit));
    EXPECT_EQ(gauge->sliderMoveEff->targetSliderFill->FillAmount(), 0.4f);
    Pass(2);
    EXPECT_FALSE(IsShown(gauge->Animaion_StatLimit));
}

TEST_F(MainScreenTest, TheQuestsUnfoldOnEachServer) {
    for (int server : {1, 2}) {
        screen->UIInit_FirstTimeOnly();
        EXPECT_TRUE(screen->questTapCon->_bIsOn_Real) << server;
    }
}

TEST_F(MainScreenTest, MoneyPlacesTakeOnlyTheirCurrencies) {
    using enum enum_CostType;
    Game().money = 1234567;
    Game().rubies = 40;
    Game().freeDia = 2;
    Game().mileage = 77;
    Game().skillExp = 9;
    const struct {
        enum_CostType Right, Left;
        const char *RightText, *LeftText, *LeftIcon;
    } cases[] = {{Coin, TotalDia, "1,234,567", "42", "Goods_04"},
                 {Silver, Coin, "1,234,567", "1,234,567", "Goods_00"},
                 {Coin, Mileage, "1,234,567", "40", "Goods_02"},
                 {SkillExp, Mileage, "9", "77", "Mileage"}};
    for (const auto& one : cases) {
        screen->SetShowCoin(one.Right, one.Left);
        EXPECT_EQ(screen->Text_RightCoin->GetText(), one.RightText);
        EXPECT_EQ(screen->Text_LeftCoin->GetText(), one.LeftText);
        EXPECT_EQ(screen->CurrentRightCoinType(), one.Right);
    }
    // Gains of neighbouring frames are one.
    screen->SetShowCoin(Coin, TotalDia);
    for (int gain : {5, 6, 7}) {
        App::RunFrame(0.02);
        screen->MoneyChanged(gain);
    }
    EXPECT_EQ(screen->Text_MoneyPlus_Anim->GetText(), "+18");
    App::RunFrames(4, 0.02);
    screen->MoneyChanged(3);
    EXPECT_EQ(screen->Text_MoneyPlus_Anim->GetText(), "+3");
}

TEST_F(MainScreenTest, AShieldNeverOverflowsTheBarOfLife) {
    Game()._PlayData->_Stat._i64Hp = 1000;
    me->Fill_Hp = SceneObject::Create("Hp")->AddComponent<Image>(); // the same over the head
    me->Fill_Shield = SceneObject::Create("Shield")->AddComponent<Image>();
    me->_Rect_Shield = RectTransform::Create("Shield");
    const struct {
        int64_t Hp, Shield;
        float Bar, End;
    } cases[] = {{800, 400, 0.8f / 1.2f, 1}, {500, 200, 0.5f, 0.7f}, {290, 0, 0.29f, 0.29f}};
    for (const auto& one : cases) {
        me->currentHP = one.Hp;
        me->currentShield = one.Shield;
        screen->simpleStatInfo->SetHp();
        EXPECT_NEAR(screen->simpleStatInfo->Hp_Fill->Value(), one.Bar, 1e-5);
        EXPECT_NEAR(screen->simpleStatInfo->_Rect_Shield->AnchorMax().X, one.End, 1e-5);
        EXPECT_EQ(screen->simpleStatInfo->Shield_Fill->Object().ActiveSelf(), one.Shield > 0);
    }
}

// The server takes the character offline; should it not, the screen opens again.
TEST_F(MainScreenTest, TheWayOfflineNeverLocksThePlayerOutForGood) {
    Game().playerControl->targetclickable = SceneObject::Create("Trainer")->AddComponent<PC>();
    screen->GetOfflinemodeRemainSecResult(3600); // the server also tells it unasked
    App::RunFrames(5);
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_Confirm_Type1));
    screen->Offline_ConfirmRecive(true);
    App::RunFrames(50, 0.1);
    EXPECT_TRUE(manager->TransparentScreen->ActiveSelf());
    App::RunFrames(150, 0.1);
    EXPECT_FALSE(manager->TransparentScreen->ActiveSelf());
    EXPECT_FALSE(screen->IsDelayed("OfflineTimeProcess"));
}

// It hangs on plates that are scaled as the field is.
TEST_F(MainScreenTest, TheMarkOfThePartysTargetNeverGrows) {
    const Ref<NPC> boar = SceneObject::Create("Boar")->AddComponent<NPC>();
    boar->myType = CharacterType::NPC;
    boar->unique = 9;
    boar->TargetDisPlayCon = &RectTransform::Create("Plate")->Object();
    boar->TargetDisPlayCon->SetLocalScale(Vector3::One * 0.0125f);
    Game()._FieldObjectManage->liveFieldDic.Set(9, boar);
    PartyTabUIContainer& party = *screen->PartyTabUIContainer_;
    party.PartyState_ = PartyState::PartyLeader;
    for (int time = 0; time < 2; ++time) {
        party.SetPartyTarget(9);
        EXPECT_EQ(party.Image_PartyTarget->Parent(), boar->TargetDisPlayCon);
        EXPECT_EQ(party.Image_PartyTarget->LocalScale(), Vector3::One);
        party.SetPartyTarget(0);
        EXPECT_FALSE(party.Image_PartyTarget->ActiveSelf());
    }
}

TEST_F(MainScreenTest, WindowsOpenFromTheLevelOfTheirTable) {
    TextDataHolder::GetTextData_LevelLimitInfo().ReadTextData(
        fmt::format("1\t{0}\tDungeon\t30\nx\t{1}\tClan\t10\n2\t{0}\tTwice\t5\n", ToInt(enum_UICon::UICon_Dungeon),
                    ToInt(enum_UICon::UICon_Munpa)));
    const TextData_LevelLimitInfo& limits = TextDataHolder::GetTextData_LevelLimitInfo();
    me->level = 29;
    EXPECT_TRUE(limits.UILevelLimitCheck(ToInt(enum_UICon::UICon_Dungeon)));
    EXPECT_FALSE(limits.UILevelLimitCheck(ToInt(enum_UICon::UICon_Inven)));
    me->level = 30;
    EXPECT_FALSE(limits.UILevelLimitCheck(ToInt(enum_UICon::UICon_Dungeon)));
    EXPECT_EQ(limits.Dic_Resources.Get(ToInt(enum_UICon::UICon_Munpa)), 10);
}

TEST_F(MainScreenTest, AButtonCanLeadToAPage) {
    constexpr auto Mail = enum_UICon::UICon_Mail, Friends = enum_UICon::UICon_Friend;
    screen->UIOpenIndex(ToInt(MailTab::Note));
    screen->UIOpen(Mail);
    screen->ReceiveUIOpen(ToInt(Mail));
    EXPECT_EQ(Shown<UICon_Mail>(Mail)->MailTab, MailTab::Note);
    manager->UIClose(Mail);

    // It was refused, so the next window opens as usual.
    screen->UIOpenIndex(ToInt(MailTab::Note));
    screen->UIOpen(Friends);
    screen->UIOpen(Mail);
    screen->ReceiveUIOpen(ToInt(Mail));
    EXPECT_EQ(Shown<UICon_Mail>(Mail)->MailTab, MailTab::Mail);
}

TEST_F(MainScreenTest, TheDeviceKeepsWhatIsHunted) {
    const List<int>& hunted = Game().listTargetHuntNPCIndexs;
    Preferences().SetText("TargetHuntNPCIndexs", "5/x/7");
    screen->TargetHunt_PlayerPrefs_Load();
    EXPECT_EQ(hunted, (List<int>{5, 7}));
    for (int index : {0, 7, 8, 9, 10, 11}) screen->TargetHunt_PlayerPrefs_UpdateIndex(index, true);
    screen->TargetHunt_PlayerPrefs_UpdateIndex(5, false);
    EXPECT_EQ(Preferences().GetText("TargetHuntNPCIndexs"), "7/8/9/10");
}

TEST_F(MainScreenTest, TheMainScreenShowsTheLastPings) {
    ASSERT_TRUE(screen->SystemInfoManager_);
    for (int time : {40, 60, 80, 100}) Game().networkMain->on_ping(time);
    EXPECT_EQ(Game().networkMain->dAveragePing, 80) << "of the last three";
}
