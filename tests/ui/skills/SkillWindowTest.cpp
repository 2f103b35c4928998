// The window of skills: which ones are learnt, points for levels, and the places where skills are put.
#include "ui/items/ItemsFixture.h"

#include "GivenStats.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "protocol/Combat.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "tables/ResultCodes.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/hud/QuickSlotUIContainer_Skill.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/skills/ListItem_Skill.h"
#include "ui/skills/MugongCon_SkillInfo_New.h"
#include "ui/skills/Mugong_Detail_TextSet.h"
#include "ui/skills/UICon_Mugong_New.h"
#include "ui/skills/UICon_Skill.h"

namespace {
using Request = CP_QuickSlot_Type;
constexpr int Slash = 1101, Whirl = 1102, Guard = 1103, Flight = 1104; // skills of a swordsman

// When a test starts, the window is open and Slash is learned. SetUp fills the places before it
// opens the window, then drops whatever was sent up to then. Tests choose a row, press, and
// compare the requests by Places or Sent. They play the server with Answer and AnswerPlace,
// because the game's records of levels and places change with the answers, not with the presses.
class SkillWindowTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        me->_Job = JOB_TYPE::SWORDMAN;
        BringMainScreen();
        Learn(Slash);
        // Twelve records have to exist before the skill bar is emptied, and the tests write into
        // them through quickSlotItem[place].
        for (int place = 0; place < 12; ++place) Game().quickSlotItem.Add(place, std::make_shared<QuickSlot_Info>());
        HeldSkills::EmptySkillBar();
        window = Open<UICon_Mugong_New>(enum_UICon::UICon_Mugong_New);
        info = window->_MugongCon_SkillInfo;
        Sent().Clear();
    }
    // Only active rows count. The result is null for a skill that the open tab doesn't list, and
    // Choose doesn't check for that, so its skill must be listed.
    Ref<ListItem_Skill> RowOf(int skill) {
        for (const Ref<ListItem>& row : window->InfinitScroll->list_ListItem)
            if (row->Object().ActiveSelf() && row->DataKey == skill) return row.As<ListItem_Skill>();
        return nullptr;
    }
    void Choose(int skill) { RowOf(skill)->ClickListItem(); }
    void GivePoints(int points) { GivenStats::BonusSkillPoint() = points; }
    static void EmptyPassivePlaces() {
        // Zero stands for an empty place.
        for (int place = 0; place < SkillBars::PassivePlaces; ++place) Game().quickSlotPassiveSkill.Set(place, 0);
    }
    static bool Has(const Ref<Text>& label, const char* text) {
        return label->GetText().find(text) != std::string::npos;
    }
    static void Answer(int skill, int level, int result = SUCCESS) {
        SP_Skill_Upgrade answer;
        answer.iResult = result;
        answer.iSkillID = skill;
        answer.iResultSkillLevel = level;
        Arrives(answer);
    }
    static void AnswerPlace(Request kind, int skill, int place) {
        SP_QuickSlot answer;
        answer.type = ToInt(kind);
        answer.Index = skill;
        answer.SlotNum = place;
        Arrives(answer);
    }
    struct Wish {
        Request Kind{};
        int Skill = 0, Place = 0;
        // Lets EXPECT_EQ compare whole lists, so the tests fix the order of requests too, such as
        // Delete before Regist_ActiveSkill.
        bool operator==(const Wish&) const = default;
    };
    using Wishes = List<Wish>;
    // Requests about places since the last call.
    Wishes Places() {
        Wishes asked;
        for (const auto& packet : AllSent<CP_QuickSlot>())
            asked.Add({Request{packet.type}, packet.Index, packet.SlotNum});
        return asked;
    }

    Ref<UICon_Mugong_New> window;
    Ref<MugongCon_SkillInfo_New> info;
};
} // namespace

TEST_F(SkillWindowTest, ListsWhatIsLearnedBeforeWhatCanBe) {
    Game().holdSkill.Clear();
    Learn(Whirl)->iSkillAddLevel = 2;
    window->UpdateInfo(true);
    ASSERT_GT(window->List_SkillIndex.Count(), 3);
    // Whirl leads because it is learned. Slash and Flight follow, while Guard is on the tab
    // Special, as the test shows below.
    for (int i = 0; const int skill : {Whirl, Slash, Flight}) EXPECT_EQ(window->List_SkillIndex[i++], skill);
    // Learned and added levels are shown apart, as 1 and +2, where the older window shows their
    // sum.
    EXPECT_TRUE(Has(RowOf(Whirl)->TextSkillName, " Lv.1<color=#00FF00>(+2)</color>"));
    EXPECT_TRUE(RowOf(Slash)->_Obj_NonHasSkill->ActiveSelf());
    EXPECT_FALSE(RowOf(Whirl)->_Obj_NonHasSkill->ActiveSelf());

    constexpr int Rage = 1006, Sprint = 1005, Awakened = 1902;
    window->ClickMainTap(ToInt(enum_SkillTypeOrderTap::Special));
    EXPECT_EQ(window->List_SkillIndex, (List<int>{Guard, Rage}));
    window->ClickMainTap(ToInt(enum_SkillTypeOrderTap::lightness_Skill));
    EXPECT_EQ(window->List_SkillIndex, (List<int>{Sprint, Awakened}));
    window->ClickMainTap(ToInt(enum_SkillTypeOrderTap::Test_GradePassive));
    EXPECT_TRUE(window->_Obj_NoneSkill->ActiveSelf());
    manager->UIOpen(enum_UICon::UICon_Mugong_New); // the same button again
    App::RunFrames(5);
    EXPECT_FALSE(window->Object().ActiveSelf());
}

TEST_F(SkillWindowTest, SpendsPointsWhenThePlayerConfirms) {
    GivePoints(2);
    Choose(Slash);
    EXPECT_TRUE(IsShown(info->_Text_SkillUpgrade));
    EXPECT_EQ(info->_Text_SkillUpgrade->GetText(), HeldSkills::TrainingTitle());
    // Two points raise level 1 to 3 and the third press does nothing. The label of points then
    // reads 0/2: none free out of two.
    for (int i = 0; i < 3; ++i) info->ClickPlus(); // he has only two points
    EXPECT_EQ(info->_Text_SkillLevel->GetText(), "레벨 1 → 3 / 20");
    EXPECT_TRUE(Has(window->text_BonusStat, "0/2"));
    const Ref<Button> plus = info->_Button_Plus->GetComponentInChildren<Button>();
    EXPECT_FALSE(plus->GetComponent<Image>()->TakesTouches) << "no point is left for it";
    // The energy line shows two values while points are set aside: 8 for level 1 and 10 for level
    // 3.
    const auto* energy = info->mugong_Detail_TextSets.Find([](const Ref<Mugong_Detail_TextSet>& line) {
        return line->_enum_MugongDetail_Text == enum_MugongDetail_Text::NeedMana;
    });
    ASSERT_TRUE(energy);
    EXPECT_EQ((*energy)->TextValue->GetText(), "8 → 10");
    info->Click_SkillUpgrade(false);
    EXPECT_EQ(info->_Text_SkillLevel->GetText(), "레벨 1 / 20");
    EXPECT_TRUE(Sent().Empty());

    info->ClickPlus();
    info->Click_SkillUpgrade(true);
    const auto asked = Sent<CP_Skill_Upgrade2>();
    EXPECT_EQ(asked.iSkillID, Slash);
    // This is the level to reach, 1 + 1, not the number of points spent.
    EXPECT_EQ(asked.iUpgradeSkillLevel, 2);
    Answer(Slash, 1, ENUM_ALL_ERROR_FAILED);
    manager->UpdateSkill(false);                     // something else changes, such as a stone in the bag
    EXPECT_TRUE(Has(window->text_BonusStat, "1/2")); // a refusal costs no points, and he can try again
    EXPECT_EQ(info->_Text_SkillLevel->GetText(), "레벨 1 → 2 / 20");
    info->Click_SkillUpgrade(true);
    Answer(Slash, 2);
    EXPECT_EQ(info->_Text_SkillLevel->GetText(), "레벨 2 / 20");
    // A successful answer takes the spent point from the total: 1/2 becomes 1/1, with nothing set
    // aside any more.
    EXPECT_TRUE(Has(window->text_BonusStat, "1/1"));
    Answer(Whirl, 1); // as when he has read a book
    EXPECT_FALSE(RowOf(Whirl)->_Obj_NonHasSkill->ActiveSelf());

    // Like Whirl, Guard comes in at level 1 without costing a point. So the one point left after
    // Slash pays for Guard's second level, and the label ends at 0/0.
    Answer(Guard, 1);
    info->ClickSkillListItem(Guard);
    info->ClickPlus();
    info->Click_SkillUpgrade(true);
    Answer(Guard, 2);
    EXPECT_TRUE(Has(window->text_BonusStat, "0/0")) << "as for an attack";
}

TEST_F(SkillWindowTest, ADoublePressPutsASkillOnTheSkillBarOnce) {
    constexpr int Place = SkillBars::FirstPlace;
    ShowToasts();
    Choose(Slash);
    const auto slot = QuickSlotUIContainer_Skill::OfScreen()->QuickSlotBtn[0];
    // The answer puts Slash onto the place during the double press. A lone press on a place that
    // holds the chosen skill would take it out again, so a second press that counted would add a
    // Delete to the list.
    ASSERT_TRUE(TapTwice(&slot->Object(), [] {
        AnswerPlace(Request::Regist_ActiveSkill, Slash, Place);
        Requests::EndAll(RequestEnd::Answered);
    }));
    EXPECT_EQ(Places(), (Wishes{{Request::Regist_ActiveSkill, Slash, Place}}));
    EXPECT_FALSE(HasToast("SYSTEM.ERROR.SKILL.NEED_TARGET")) << "he doesn't want to cast it";
}

TEST_F(SkillWindowTest, PutsTheChosenSkillOntoThePressedPlace) {
    int skill = 0;
    EXPECT_FALSE(window->NeedInteract_QuickSlotItem(3, skill)); // no skill is chosen
    const QuickSlotUIContainer& bar = *manager->BaseScreenUI_->QuickSlotUIContainer_;
    Choose(Whirl);
    EXPECT_FALSE(bar.IsRegisting()) << "it isn't learned";
    Choose(Slash);
    EXPECT_TRUE(bar.IsRegisting());
    ASSERT_TRUE(window->NeedInteract_QuickSlotItem(3, skill));
    EXPECT_EQ(skill, Slash);
    window->Click_QuickSlotSkill(3);
    EXPECT_EQ(Places(), (Wishes{{Request::Regist_ActiveSkill, Slash, 3}}));
    AnswerPlace(Request::Regist_ActiveSkill, Slash, 3);
    EXPECT_EQ(Game().quickSlotItem[3]->iIndex, Slash);
    EXPECT_FALSE(info->Object().ActiveSelf());

    Learn(Whirl);
    window->UpdateInfo(true);
    Choose(Whirl);
    window->Click_QuickSlotSkill(3); // replaces the other skill
    EXPECT_EQ(Places(), (Wishes{{Request::Delete, Slash, 3}, {Request::Regist_ActiveSkill, Whirl, 3}}));
    // No answer came for Whirl, so the record of place 3 still names Slash. That is why the next
    // press finds the chosen skill there and asks for Delete alone.
    Choose(Slash);
    window->Click_QuickSlotSkill(3); // the skill is there already, so the press takes it out
    EXPECT_EQ(Places(), (Wishes{{Request::Delete, Slash, 3}}));

    *Game().quickSlotItem[4] = {SlotContent::Item, Slash, 1, 0}; // an item with the number of the skill
    // Numbers alone don't tell what a place holds. Since its type is Item, the press registers the
    // skill instead of taking it out, and asks for no Delete.
    window->Click_QuickSlotSkill(4);
    EXPECT_EQ(Places(), (Wishes{{Request::Regist_ActiveSkill, Slash, 4}}));
    AnswerPlace(Request::Regist_ActiveSkill, Slash, 4);
    EXPECT_EQ(Game().quickSlotItem[4]->iType, SlotContent::Skill);
}

TEST_F(SkillWindowTest, KeepsSkillsOfTenLevelsAlwaysOn) {
    // The window counts the passive places after the active ones, as Shown does, while the packets
    // count them from zero. So the press on Shown is sent with place 3.
    constexpr int Place = 3, Shown = HeldSkills::ActivePlaces + Place;
    EmptyPassivePlaces();
    const Ref<SceneObject> button = window->Icon_Passive[Place]->Object().Parent();
    Choose(Slash);
    ASSERT_TRUE(Tap(button));
    EXPECT_TRUE(Places().Empty()); // the skill's level is too low
    EXPECT_FALSE(window->_obj_PassiveMark[Place]->ActiveSelf());
    // The tenth level opens the passive places. The mark follows: off at level one, on at ten, and
    // off again when the skill has been put there.
    Learn(Slash, 10);
    window->UpdateInfo(false);
    EXPECT_TRUE(window->_obj_PassiveMark[Place]->ActiveSelf());
    ASSERT_TRUE(Tap(button));
    EXPECT_EQ(Places(), (Wishes{{Request::Regist_PassiveSkill, Slash, Place}}));
    AnswerPlace(Request::Regist_PassiveSkill, Slash, Place);
    EXPECT_FALSE(window->_obj_PassiveMark[Place]->ActiveSelf());
    EXPECT_TRUE(window->Icon_Passive[Place]->Image_ItemIcon->Object().ActiveSelf());
    window->ClickPresetListItem(Shown); // a press on a place that has a skill takes the skill out
    EXPECT_EQ(Places(), (Wishes{{Request::Delete_PassiveSkill, Slash, Place}}));
    // The skill is forgotten before the answer arrives, so the place must be emptied without
    // looking the skill up.
    Game().holdSkill.Clear();
    AnswerPlace(Request::Delete_PassiveSkill, Slash, Place);
    EXPECT_EQ(Game().quickSlotPassiveSkill[Place], 0) << "the skill needn't be known any more";
}

TEST_F(SkillWindowTest, AnotherSetOfSkillsThatAreAlwaysOnIsChosen) {
    constexpr int Set = 2;
    EmptyPassivePlaces();
    // Requests that are still pending are ended first, so that they can't get in the way of the
    // one for the set.
    Requests::EndAll(RequestEnd::Answered);
    App::RunFrames(5);
    ASSERT_TRUE(Tap(window->_obj_PassiveBonus_Select[Set]->Parent()));
    const auto asked = Sent<CP_SKILL_SET>();
    EXPECT_EQ(std::pair(asked._iType, asked._iPreset), std::pair(int{SkillBars::PassiveSet}, Set));
    SP_SKILL_SET chosen;
    chosen._iType = SkillBars::PassiveSet;
    chosen._iPreset = Set;
    // The mark of the set is checked after the server's answer, not after the tap.
    Arrives(chosen);
    EXPECT_TRUE(window->_obj_PassiveBonus_Select[Set]->ActiveSelf());
}

TEST_F(SkillWindowTest, ShowsHowSkillsCoolDown) {
    const auto held = Game().holdSkill[Slash];
    // Two of four seconds remain, so half of the overlay is filled. The tolerance of 0.1 allows
    // for 0.4 seconds passing meanwhile.
    held->fEndTime_OwnCool = Clock::RealTime() + 2; // half of its four seconds are over
    window->UpdateCool();
    const Ref<Image> overlay = RowOf(Slash)->_Image_CoolTime_Own;
    EXPECT_TRUE(overlay->Object().ActiveSelf());
    EXPECT_NEAR(overlay->FillAmount(), 0.5, 0.1);
    EXPECT_FALSE(RowOf(Slash)->_Image_CoolTime_Type->Object().ActiveSelf());
    // 150 frames of a sixtieth make 2.5 seconds, past the two that are left. The overlay must go
    // by itself, without another call of UpdateCool here.
    App::RunFrames(150, 1.0 / 60);
    EXPECT_FALSE(overlay->Object().ActiveSelf());
}

TEST_F(SkillWindowTest, TellsTheLearnedLevelWhenItemsRaiseASkillPastItsTable) {
    const auto effect = [this] {
        return (*info->mugong_Detail_TextSets.Find([](const Ref<Mugong_Detail_TextSet>& line) {
                   return line->_enum_MugongDetail_Text == enum_MugongDetail_Text::Effect;
               }))
            ->TextValue->GetText();
    };
    Learn(Whirl, 5)->iSkillAddLevel = 2; // together that would be seven levels, but there are only five
    window->UpdateInfo(true);
    Choose(Slash);
    // Kept to prove that the panel is filled again for Whirl: if the lookup of the missing seventh
    // level broke off, the effect of Slash could stay there.
    const std::string other = effect();
    Choose(Whirl);
    EXPECT_NE(effect(), other);
    EXPECT_TRUE(Game().SkillCoolCheck(Whirl));
}

TEST_F(SkillWindowTest, LightsUpThePlacesThatTakeASkill) {
    window->Close();
    Game().quickSlotPassiveSkill.Clear();
    EmptyPassivePlaces();
    const auto held = Game().holdSkill[Slash];
    const auto types = Open<UICon_Skill>(enum_UICon::UICon_Skill);
    EXPECT_EQ(types->List_SkillIndex, (List<int>{Slash}));
    Sent().Clear();
    const Ref<Text> level = types->ArrayTextSkillInfoValue[0];
    EXPECT_TRUE(level->Object().ActiveInHierarchy());
    types->ClickMainTap(ToInt(SkillType_New::Special)); // he has learnt no skill of this type
    EXPECT_FALSE(level->Object().ActiveInHierarchy());
    types->ClickMainTap(ToInt(SkillType_New::Attack));
    auto press = [&](int place) {
        types->_ArraySkillICon[place]->ClickItemIcon();
        return Places();
    };
    // Place 0 of this window is sent as SkillBars::FirstPlace, and the second passive place as 1:
    // the window's numbers differ from those in the packets.
    EXPECT_EQ(press(0), (Wishes{{Request::Regist_ActiveSkill, Slash, SkillBars::FirstPlace}}));
    EXPECT_TRUE(press(1).Empty()) << "this place is for another type";
    constexpr int SecondPassive = HeldSkills::ActivePlaces + 1;
    EXPECT_TRUE(press(SecondPassive).Empty()) << "the skill's level is too low";

    // From the tenth level on, a skill can also be always on. It then moves there from its old place, and replaces what
    // is there.
    held->iSkillLevel = 10;
    Game().quickSlotPassiveSkill.Set(0, Slash);
    Game().quickSlotPassiveSkill.Set(1, Whirl);
    types->UpdateInfo();
    // Slash moves, so it is deleted from place 0 before it is registered at 1. For Whirl, which
    // gives way, no Delete is sent, unlike on the skill bar in the test of pressed places.
    EXPECT_EQ(press(SecondPassive),
              (Wishes{{Request::Delete_PassiveSkill, Slash, 0}, {Request::Regist_PassiveSkill, Slash, 1}}));
}
