#include "ui/ScreenTest.h"

#include "engine/Files.h"
#include "engine/template/Templates.h"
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
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/records/Quests.h"
#include "game/records/Skills.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/Shops.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_BaseScreenMenu.h"
#include "tables/TextData_Define.h"
#include "tables/TextData_ScreenParts.h"
#include "tables/combat/TextData_LevelLimitInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/widgets/CoolTimeCon.h"
#include "ui/framework/widgets/ToolTip.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/ClosedTile.h"
#include "ui/hud/ComesLater.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/hud/SimpleStatInfo.h"
#include "ui/hud/SliderMoveEff.h"
#include "ui/hud/screen/PotionMarks.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/social/UICon_Mail.h"
#include "world/ModelSocket.h"
#include "world/NPC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"

namespace {
class MainScreenTest : public ScreenTest {
protected:
    std::shared_ptr<ItemLiveData_New> Give(uint64_t unique, int index, int count = 1) {
        auto item = std::make_shared<ItemLiveData_New>();
        item->unique = unique;
        item->index = index;
        item->qtx = count;
        Game().inventoryItems_New.Set(unique, item);
        return item;
    }
    _TextData_ItemInfo_New& Row(int index, ItemDetailType kind) {
        _TextData_ItemInfo_New& row = rows.emplace_back();
        row.iItem_Index = index;
        row.iItem_DetailType = static_cast<int>(kind);
        row.strItem_Sprite = "ITEM" + std::to_string(index);
        TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(index, &row);
        return row;
    }

    std::deque<_TextData_ItemInfo_New> rows;
};
} // namespace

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
    screen->SetExp(StatType2914K::Level, false, true);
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

TEST_F(MainScreenTest, PotionsAreRegisteredOrDrunkAutomatically) {
    for (int potion : {100, 101}) {
        _TextData_ItemInfo_New& row = Row(potion, ItemDetailType::HEALTHPOTION);
        row.iItem_ShareReuseTime = potion;
        row.iItem_ReuseTime = 5000;
    }
    Give(1, 100, 30);
    Give(2, 100, 7);
    screen->SetMainPotionCnt();
    EXPECT_FALSE(screen->Image_HpPotion->Object().ActiveSelf());
    Game().mainHpIndex = 100;
    screen->SetMainPotionCnt();
    EXPECT_TRUE(screen->Image_HpPotion->Object().ActiveSelf());
    EXPECT_EQ(screen->Text_HpPotion->GetText(), "7");
    // Some are for sieges only; their mark stands from the first moment on a map.
    for (const bool isForSieges : {true, false}) {
        rows[0].iSpecialIndex = isForSieges ? 1 : 0;
        screen->InitPotion();
        EXPECT_EQ(screen->Image_NotHpPotion->ActiveSelf(), isForSieges);
    }

    Give(3, 101);
    Sent().Clear();
    screen->SetMainPotionState(3);
    screen->ClickHpPotion();
    EXPECT_EQ(Sent<CP_Posion_Regist>().iItemIndex, 101);
    screen->SetMainPotionState(0);
    screen->ClickHpPotion();
    EXPECT_EQ(Game().uSettings[0], 1u << 3);
    EXPECT_TRUE(screen->objHPAutoEff->ActiveSelf());
    screen->ClickHpPotion();
    EXPECT_EQ(Game().uSettings[0], 0u);
    EXPECT_FALSE(screen->objHPAutoEff->ActiveSelf());

    // The weaker one is drunk while the bag holds a better one: a press on the mark changes that.
    const Ref<PotionMarks> marks = screen->Object().GetComponentInChildren<PotionMarks>(true);
    rows[0].dicItem_Stats.Set(rows[0].iFirstStat = 81, {60});
    rows[1].dicItem_Stats.Set(rows[1].iFirstStat = 81, {150});
    Pass(0.5);
    ASSERT_TRUE(IsShown(marks->Better));
    EXPECT_TRUE(IsShown(marks->Off));
    Sent().Clear();
    marks->ClickBetter();
    EXPECT_EQ(Sent<CP_Posion_Regist>().iItemIndex, 101);

    // Potions of another group don't make this one wait.
    const Ref<Image>& cool = screen->Image_HpCool->Image_Cool;
    screen->UseHpPotion(101);
    App::RunFrames(2);
    EXPECT_FALSE(cool->Object().ActiveSelf());
    screen->UseHpPotion(100);
    App::RunFrames(2);
    EXPECT_TRUE(cool->Object().ActiveSelf());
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
    TextDataHolder::GetTextData_LevelLimitInfo().ReadTextData("1\t52\tDungeon\t30\nx\t41\tClan\t10\n2\t52\tTwice\t5\n");
    const TextData_LevelLimitInfo& limits = TextDataHolder::GetTextData_LevelLimitInfo();
    me->level = 29;
    EXPECT_TRUE(limits.UILevelLimitCheck(52));
    EXPECT_FALSE(limits.UILevelLimitCheck(4));
    me->level = 30;
    EXPECT_FALSE(limits.UILevelLimitCheck(52));
    EXPECT_EQ(limits.Dic_Resources.Get(41), 10);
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
    List<int> hunted;
    Preferences().SetText("TargetHuntNPCIndexs", "5/x/7");
    screen->TargetHunt_PlayerPrefs_Load(hunted);
    EXPECT_EQ(hunted, (List<int>{5, 7}));
    for (int index : {0, 7, 8, 9, 10, 11}) screen->TargetHunt_PlayerPrefs_UpdateIndex(hunted, index, true);
    screen->TargetHunt_PlayerPrefs_UpdateIndex(hunted, 5, false);
    EXPECT_EQ(Preferences().GetText("TargetHuntNPCIndexs"), "7/8/9/10");
}

// Each half of the shortcuts shows four places; only those wait visibly.
TEST_F(MainScreenTest, ShortcutsShowHowLongTheyWait) {
    _TextData_SKillInfo_New skill;
    skill.iSkill_Index = 900;
    skill.iSkill_Level = 1;
    skill.Skill_Own_CoolTime = 4000;
    TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.Set(900, {{1, &skill}});
    TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_FirstLevel.Set(900, 1);
    Learn(900)->fEndTime_OwnCool = Clock::RealTime() + 2;
    for (int place : {0, 4, 8}) {
        auto info = std::make_shared<QuickSlot_Info>();
        info->iType = SlotContent::Skill;
        info->iIndex = 900;
        Game().quickSlotItem.Set(place, info);
    }
    QuickSlotUIContainer& bar = *screen->QuickSlotUIContainer_;
    ASSERT_EQ(bar.QuickSlotBtn.Count(), 16);
    bar.SetSlot();
    App::RunFrames(35, 0.02);
    for (int place : {0, 8}) {
        EXPECT_NEAR(bar.QuickSlotBtn[place]->Image_OwnCool->FillAmount(), 1.3f / 4, 0.02f) << place;
        EXPECT_EQ(bar.QuickSlotBtn[place]->_Text_Time->GetText(), "1") << place;
    }
    EXPECT_EQ(bar.QuickSlotBtn[4]->Image_OwnCool->FillAmount(), 0);
    App::RunFrames(100, 0.02);
    EXPECT_EQ(bar.QuickSlotBtn[0]->_Text_Time->GetText(), "");

    screen->OnSkillRemove(900, 0);
    EXPECT_EQ(Game().quickSlotItem[0]->iType, SlotContent::Nothing);
    EXPECT_EQ(bar.QuickSlotBtn[0]->SkillIndex, 0);
}

// Awakening skills stay on the bar while another awakening is chosen; the one that was used keeps them all waiting.
TEST_F(MainScreenTest, AwakeningSkillsWaitTogether) {
    _TextData_SKillInfo_New skills[3];
    for (int i = 0; i < 3; ++i) {
        skills[i].iSkill_Index = 900 + i;
        skills[i].iSkill_Level = 1;
        skills[i].Skill_AwakeningSkill = 1;
        skills[i].Skill_Own_CoolTime = 4000;
        skills[i].Skill_Type_CoolTime = i < 2 ? 1000 : 3000; // the last is of another kind
        TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.Set(900 + i, {{1, &skills[i]}});
        TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_FirstLevel.Set(900 + i, 1);
        auto info = std::make_shared<QuickSlot_Info>();
        info->iType = SlotContent::Skill;
        info->iIndex = 900 + i;
        Game().quickSlotItem.Set(i, info);
    }
    Learn(900)->fEndTime_OwnCool = Clock::RealTime() + 2;
    QuickSlotUIContainer& bar = *screen->QuickSlotUIContainer_;
    bar.SetSlot();
    bar.SetCool(&skills[0]);
    App::RunFrames(10, 0.02);
    for (int place : {0, 1}) EXPECT_NEAR(bar.QuickSlotBtn[place]->Image_OwnCool->FillAmount(), 0.45f, 0.02f) << place;
    EXPECT_TRUE(bar.QuickSlotBtn[1]->Image_Empty->ActiveSelf());
    EXPECT_EQ(bar.QuickSlotBtn[2]->Image_OwnCool->FillAmount(), 0);
}

TEST_F(MainScreenTest, ItemsAreWornUsedOrRefused) {
    me->_Job = JOB_TYPE::SWORDMAN;
    auto row = [&](int index, ItemDetailType kind, enum_Item_EquipType use, int place) {
        _TextData_ItemInfo_New& made = Row(index, kind);
        made.iItem_EquipType = ToInt(use);
        made.iItem_EquipLoc = place;
        made.iItem_Job = -1;
        made.iItem_BaseType = ToInt(ItemBaseType::Consumable);
    };
    row(10, ItemDetailType::SWORD, enum_Item_EquipType::Equip, 4);
    row(11, ItemDetailType::SWORD, enum_Item_EquipType::Equip, 4);
    row(12, ItemDetailType::CSCoupon_Sinsu, enum_Item_EquipType::Consumable, 0);
    row(13, ItemDetailType::JobChanger, enum_Item_EquipType::Consumable, 0);
    for (int index : {10, 11, 12, 13}) Give(index, index);
    Game().equipedItem.Set(10, ItemEquipPos_New{4});

    // Another sword first takes off the one that is worn.
    Sent().Clear();
    screen->EquipAndUse(11);
    ASSERT_EQ(Sent().Count(), 2);
    EXPECT_EQ(reinterpret_cast<const CP_Dequip&>(Sent()[0][0]).u64ItemUnique, 10u);
    EXPECT_EQ(reinterpret_cast<const CP_Equip&>(Sent()[1][0]).u64ItemUnique, 11u);
    EXPECT_TRUE(Game().isChangeEquipment);
    Sent().Clear();
    screen->EquipAndUse(10);
    EXPECT_EQ(Sent<CP_Dequip>().u64ItemUnique, 10u);
    screen->EquipAndUse(12);
    EXPECT_EQ(Sent<CP_USE_CS_COUPON>()._i32Type, 5);
    // Outside of a village the class stays as it is.
    screen->EquipAndUse(13);
    EXPECT_TRUE(Sent().Empty());
    EXPECT_FALSE(manager->CheckUIActive(enum_UICon::UICon_JobChange));
}

TEST_F(MainScreenTest, APlaceWhoseStackIsUsedUpGoesOnWithTheNextOnce) {
    Row(20, ItemDetailType::HEALTHPOTION).iItem_EquipType = ToInt(enum_Item_EquipType::Consumable);
    Give(5, 20, 3);
    auto info = std::make_shared<QuickSlot_Info>();
    info->iType = SlotContent::Item;
    info->iIndex = 20;
    info->dwItem_Unique = 4; // gone
    Game().quickSlotItem.Set(2, info);
    Sent().Clear();
    for (int i = 0; i < 3; ++i) screen->QuickSlotUIContainer_->SetSlot();
    const CP_QuickSlot asked = Sent<CP_QuickSlot>();
    EXPECT_EQ(asked.SlotNum, 2);
    EXPECT_EQ(asked.u64ItemUnique, 5u);

    SP_QuickSlot answer;
    answer.type = asked.type;
    answer.Index = asked.Index;
    answer.SlotNum = asked.SlotNum;
    answer.u64ItemUnique = asked.u64ItemUnique;
    screen->QuickSlotUIContainer_->RegistResult(answer);
    App::RunFrames(3);
    EXPECT_EQ(info->dwItem_Unique, 5u);
    screen->QuickSlotUIContainer_->SetSlot();
    EXPECT_EQ(screen->QuickSlotUIContainer_->QuickSlotBtn[2]->ItemUnique, 5u);
}

TEST_F(MainScreenTest, PlacesAreEmptiedAlsoAfterTheBagHasChanged) {
    Row(20, ItemDetailType::HEALTHPOTION).iItem_EquipType = ToInt(enum_Item_EquipType::Consumable);
    Give(5, 20, 3);
    auto info = std::make_shared<QuickSlot_Info>();
    info->iType = SlotContent::Item;
    info->iIndex = 20;
    info->dwItem_Unique = 5;
    Game().quickSlotItem.Set(2, info);
    QuickSlotUIContainer& bar = *screen->QuickSlotUIContainer_;
    bar.SetSlotStatus_Release(true);
    bar.SetSlot();
    EXPECT_TRUE(IsShown(bar.QuickSlotBtn[2]->Image_Release));
    bar.SetSlotStatus_Release(false);
    bar.SetSlot();
    EXPECT_FALSE(IsShown(bar.QuickSlotBtn[2]->Image_Release));
}

// A press may replace the attack skill that waits for the next blow; automatic casting waits its turn.
TEST_F(MainScreenTest, AutomaticCastingNeverPushesAhead) {
    _TextData_SKillInfo_New blow;
    blow.iSkill_Index = 901;
    blow.iSkill_Level = 1;
    blow.iSkill_Target = 1;
    blow.iSkill_Job = -1;
    blow._SkillDetailType = SkillType_New::Attack;
    Game().inventoryLimitWeight = Game().inventoryCnt = 100;
    me->_Job = JOB_TYPE::SWORDMAN;
    TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    skills.m_dicTextData_SKillInfo_New.Set(901, {{1, &blow}});
    skills.m_dicTextData_SKillInfo_FirstLevel.Set(901, 1);
    const auto held = Learn(901);
    QuickSlotUIContainer& bar = *screen->QuickSlotUIContainer_;
    bar.QuickSlotBtn[8]->SkillIndex = 901;
    auto other = SceneObject::Create("Other")->AddComponent<NPC>();
    other->myType = CharacterType::NPC;
    other->unique = 9;
    other->_ModelSocket = other->Object().AddComponent<ModelSocket>();
    Game()._FieldObjectManage->liveFieldDic.Set(9, other);
    Game().playerControl->targetclickable = other;

    Game().i32_ToBeUsedAtkSID = 5;
    bar.ClickSlot_Skill(bar.QuickSlotBtn[8], false);
    EXPECT_EQ(Game().i32_ToBeUsedAtkSID, 5);
    bar.ClickSlot_Skill(bar.QuickSlotBtn[8], true);
    EXPECT_EQ(Game().i32_ToBeUsedAtkSID, 901);
    Game().i32_ToBeUsedAtkSID = 5;
    held->fEndTime_OwnCool = Clock::RealTime() + 10;
    bar.ClickSlot_Skill(bar.QuickSlotBtn[8], true);
    EXPECT_EQ(Game().i32_ToBeUsedAtkSID, 5);
    held->fEndTime_OwnCool = Clock::RealTime() + 0.4f;
    bar.ClickSlot_Skill(bar.QuickSlotBtn[8], true);
    EXPECT_EQ(Game().i32_ToBeUsedAtkSID, 5);
    App::RunFrames(25, 0.02);
    EXPECT_EQ(Game().i32_ToBeUsedAtkSID, 901) << "the key was pressed a moment early";
}
