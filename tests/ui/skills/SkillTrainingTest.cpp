// Training of skills: stages that take experience, and levels that only open with a stone.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/Slider.h"
#include "game/News.h"
#include "game/records/Skills.h"
#include "protocol/Combat.h"
#include "protocol/KnownNumbers.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/widgets/Slider_Animation.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/inventory/UICon_Confirm_SkillUpgarde.h"
#include "ui/inventory/UICon_MiniInven.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/skills/MugongCon_Detail_Info.h"
#include "ui/older/skills/MugongCon_SkillInfo.h"
#include "ui/older/skills/UICon_Mugong.h"
#include "ui/skills/ListItem_Skill.h"
#include "ui/skills/MugongCon_SkillInfo_New.h"
#include "ui/skills/SkillGrowUpCon.h"
#include "ui/skills/UICon_Confirm_SkillUpgarde_New.h"
#include "ui/skills/UICon_Mugong_New.h"
#include "ui/skills/UICon_SkillUpgrade.h"

namespace {
using Kind = enum_UICon;
constexpr int Arrows = 1201, Piercing = 1202, Rain = 1204;         // an archer's skills
// The question proposes Stone before SureStone even if SureStone was got first. The check of the
// newer panel takes SureStone in that case.
constexpr int Stone = 3301, SureStone = KnownItem::SureSkillStone; // stones for the next level

// The player is an archer who holds Arrows alone, and held is the record of that skill, so a test
// can set its level or experience without the windows hearing of it. OpenDetails must come before
// AsksForStones, which looks for the same open window and refreshes it. Packets go both ways: a
// press is checked by what was sent, and Arrives plays the server's answer.
class SkillTrainingTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        me->_Job = JOB_TYPE::ARCHER;
        BringMainScreen();
        // Clearing first makes sure that Arrows is the one learned skill, on which the order of
        // the lists in the tests depends.
        Game().holdSkill.Clear();
        held = Learn(Arrows);
    }
    // The first tab shows all grades, the next one the highest of them, and so on down.
    static constexpr int TabOf(int grade) {
        constexpr int Highest = 6;
        // Grade 6 is on tab 1 and grade 2 on tab 5. Tab 0 is left for all grades.
        return Highest + 1 - grade;
    }
    // Opens the details of the first skill. The player has money for its next level.
    Ref<MugongCon_Detail_Info> OpenDetails() {
        Game().money = 5000;
        const auto window = Open<UICon_Mugong>(Kind::UICon_Mugong);
        window->InfinitScroll->list_ListItem[0]->ClickListItem();
        return window->_MugongCon_SkillInfo->Detail_Info;
    }
    // Presses the button for the next level. Returns the question about the stone for it, or null when there is none.
    Ref<UICon_Confirm_SkillUpgarde_New> AsksForStones(MugongCon_Detail_Info& info) {
        // The tests change held directly, which no window hears of, so the details have to be
        // refreshed before the press.
        manager->Find<UICon_Mugong>(Kind::UICon_Mugong)->UpdateInfo(false);
        info.Click_Upgrade();
        App::RunFrames(5);
        // A question that isn't on the screen must count as none, hence the check before Find.
        if (!manager->CheckUIActive(Kind::UICon_Confirm_SkillUpgarde_New)) return nullptr;
        return manager->Find<UICon_Confirm_SkillUpgarde_New>(Kind::UICon_Confirm_SkillUpgarde_New);
    }

    std::shared_ptr<SkillData> held;
};
} // namespace

TEST_F(SkillTrainingTest, ListsLearnedSkillsFirstAndAllStages) {
    const auto window = Open<UICon_SkillUpgrade>(Kind::UICon_SkillUpgrade);
    EXPECT_EQ(window->List_SkillIndex, (List<int>{Arrows, Piercing, Rain}));
    EXPECT_EQ(window->currentSkillIdx, Arrows);
    const std::string values = window->Obj_GrowUpCon->Text_SkillGradeEffValuePerScroll->GetText();
    constexpr int Stages = 30;
    // Each line ends with a line break: thirty stages and the one for no training make 31.
    EXPECT_EQ(std::count(values.begin(), values.end(), '\n'), Stages + 1) << "with a line for no training";
    EXPECT_NE(values.find("0.0%"), std::string::npos);
    EXPECT_NE(values.find("\n3%\n"), std::string::npos);
    window->Choose(Piercing); // as other windows do that lead to this one
    EXPECT_EQ(window->currentSkillIdx, Piercing);
    EXPECT_EQ(window->Image_Select_ListItem->Parent(), Ref(&window->InfinitScroll->list_ListItem[1]->Object()));
    // An empty grade leaves the former choice in place, so Piercing stays chosen, unlearned as it
    // is, and the button at the end has nothing to open.
    window->ClickSubTab(TabOf(6)); // the player has no skill of this grade
    EXPECT_EQ(window->currentSkillIdx, Piercing);
    window->ClickSubTab(TabOf(2));
    EXPECT_EQ(window->List_SkillIndex, (List<int>{Piercing, Rain}));
    Tap(&window->Obj_GrowUpCon->Img_SkillLearnButton->Object());
    EXPECT_FALSE(window->Obj_GrowUpCon->Confirm_growUp->Object().ActiveSelf()) << "this skill isn't learnt yet";
}

TEST_F(SkillTrainingTest, ASkillLosesItsShadeOnceItIsLearned) {
    const auto window = Open<UICon_SkillUpgrade>(Kind::UICon_SkillUpgrade);
    // The shade is fetched once, before learning. The news has to change this very row, without
    // the window being opened again.
    const Ref<SceneObject> shade = window->InfinitScroll->list_ListItem[1].As<ListItem_Skill>()->_Obj_NonHasSkill;
    EXPECT_TRUE(shade->ActiveSelf());
    Learn(Piercing);
    News::Tell(Refresh::SkillList);
    EXPECT_FALSE(shade->ActiveSelf());
}

TEST_F(SkillTrainingTest, ThePlayerChoosesHowMuchExperienceASkillGets) {
    const auto window = Open<UICon_SkillUpgrade>(Kind::UICon_SkillUpgrade);
    SkillUpgradeCon& panel = *window->Obj_GrowUpCon;
    Game().skillExp = 0;
    panel.ClickUpgrade();
    EXPECT_FALSE(panel.Confirm_growUp->Object().ActiveSelf()) << "there is nothing to spend";

    Game().skillExp = 1000; // the stages take 100, 400, 900 and so on
    // Forty of the first hundred are there already, so the first step costs 60. The second adds
    // 400 and makes 460, which leaves 540 of the 1000. ClickMax puts these into the third stage:
    // 540 / 900 = 60%.
    held->iSkillExp = 40;
    ASSERT_TRUE(Tap(&panel.Img_SkillLearnButton->Object()));
    SkillGrowUpCon& asks = *panel.Confirm_growUp;
    const auto chosen = [&] { return asks._slider_Animation_GrowExp->slider->Value(); };
    asks.ClickPlusLevel(1);
    EXPECT_EQ(chosen(), 60);
    EXPECT_EQ(asks.Text_ExpectLevel->GetText(), "1단계");
    asks.ClickPlusLevel(1);
    EXPECT_EQ(chosen(), 460);
    EXPECT_EQ(asks.Text_HoldExp->GetText(), "540");
    asks.ClickMax();
    EXPECT_EQ(chosen(), 1000);
    EXPECT_EQ(asks.Text_ExpectExp->GetText(), "60.00%") << "540 of 900";

    // More than all stages can take. If the costs go on as 100 times the square of the stage,
    // thirty stages need 945,500. The display then stays at a full bar instead of going past 100%.
    Game().skillExp = 100'000'000;
    panel.ClickUpgrade();
    asks.ClickMax();
    EXPECT_EQ(asks.Text_ExpectExp->GetText(), "100%");
    EXPECT_EQ(asks.ExpectExp->FillAmount(), 1);
}

TEST_F(SkillTrainingTest, ExperienceRaisesTheStage) {
    const auto window = Open<UICon_SkillUpgrade>(Kind::UICon_SkillUpgrade);
    SkillUpgradeCon& panel = *window->Obj_GrowUpCon;
    Game().skillExp = 1000;
    held->iSkillExp = 40;
    ASSERT_TRUE(Tap(&panel.Img_SkillLearnButton->Object()));
    SkillGrowUpCon& asks = *panel.Confirm_growUp;
    asks.ClickMax();
    // ClickGrowUp asks once more, and the request goes out after Agree.
    asks.ClickGrowUp();
    Agree();
    const auto asked = Sent<CP_SKILL_EXP_UP>();
    EXPECT_EQ(asked.i32SkillID, Arrows);
    EXPECT_EQ(asked.i32SkillExp, 1000);
    SP_SKILL_EXP_UP answer;
    answer.i32SkillID = Arrows;
    // The two packets use i32SkillExp differently. The request carries the 1000 to spend, the
    // answer what remains within the stage: 40 + 1000 - 100 - 400 = 540, and so the bar shows 540
    // / 900 = 0.6.
    answer.i32SkillExp = 540;
    answer.i32SkillProficiency = 2;
    Arrives(answer);
    EXPECT_FALSE(asks.Object().ActiveSelf());
    constexpr float LineHeight = 39;
    EXPECT_EQ(panel._RectEffectLine->AnchoredPosition().Y, -2 * LineHeight) << "the mark stands at the second stage";
    const auto row = window->InfinitScroll->list_ListItem[0].As<ListItem_Skill>();
    EXPECT_NE(row->TextSkillName->GetText().find("2단계"), std::string::npos);
    EXPECT_FLOAT_EQ(row->_Slider_Exp->Value(), 0.6f);
}

TEST_F(SkillTrainingTest, TakesStagesBackForACharm) {
    const auto window = Open<UICon_SkillUpgrade>(Kind::UICon_SkillUpgrade);
    SkillUpgradeCon& panel = *window->Obj_GrowUpCon;
    EXPECT_FALSE(panel.Img_SkillResetButton->TakesTouches);
    Own(KnownItem::TrainingCharm);
    // The button was drawn without a charm in the bag, so it needs the news of items before it
    // takes touches.
    News::Tell(Refresh::Items);
    ASSERT_TRUE(Tap(&panel.Img_SkillResetButton->Object()));
    Agree();
    EXPECT_EQ(Sent<CP_SKILL_PROFICIENCY_RESET>().i32SkillID, Arrows);
}

TEST_F(SkillTrainingTest, TheTenthLevelIsPassedWithAStone) {
    const auto stone = Own(Stone);
    // Stone and money are there from the start, so the level is what holds the question back: nine
    // levels don't do, ten do.
    held->iSkillLevel = 9;
    const auto info = OpenDetails();
    EXPECT_NE(info->Text_UpgradeButton->GetText().find("10"), std::string::npos);
    EXPECT_FALSE(AsksForStones(*info)) << "the level is too low";

    held->iSkillLevel = 10;
    const auto asks = AsksForStones(*info);
    ASSERT_TRUE(asks);
    EXPECT_EQ(asks->_Text_Level_Before->GetText(), "10레벨");
    EXPECT_EQ(asks->_Text_Level_After->GetText(), "11레벨");
    EXPECT_NE(asks->_Text_Content2->GetText().find("60"), std::string::npos);
    Sent().Clear();
    asks->ClickConfirm();
    EXPECT_EQ(Sent<CP_Skill_Upgrade2>().iSkillID, Arrows);
    EXPECT_FALSE(asks->Object().ActiveSelf());
}

TEST_F(SkillTrainingTest, TheNewerPanelTakesTheFirstThingThatServes) {
    using Result = MugongCon_SkillInfo_New::Check_CanUprageSkill_Result;
    const auto check = [](int skill) { return MugongCon_SkillInfo_New::Check_CanUprageSkill(skill, false); };
    held->iSkillLevel = 10;
    EXPECT_EQ(check(Rain).Result, Result::Error_HoldSkill);
    EXPECT_EQ(check(Arrows).Result, Result::CanNotUpgrade_Not_Enough_Item);
    // The order matters: SureStone is got first, and the check returns it although Stone would
    // serve too.
    const auto sure = Own(SureStone), stone = Own(Stone);
    EXPECT_EQ(check(Arrows).Item, sure->unique);
    const auto panel = Open<UICon_Mugong_New>(Kind::UICon_Mugong_New)->_MugongCon_SkillInfo;
    panel->ClickSkillListItem(Arrows);
    Sent().Clear();
    Game().money = 0;
    panel->Confirm_Click_Upgrade(true, sure->unique);
    panel->Click_Upgrade();
    EXPECT_TRUE(Sent().Empty()) << "he can't pay, and the button is only for developers";
    Game().money = 5000;
    panel->Confirm_Click_Upgrade(true, sure->unique);
    EXPECT_EQ(Sent<CP_Skill_Upgrade>().ui64StornUnique, sure->unique) << "unasked, the server would take the other one";
    // Both stones are still there, so the missing level has to be reported rather than a missing
    // item.
    held->iSkillLevel = 9;
    EXPECT_EQ(check(Arrows).Result, Result::CanNotUpgrade_Not_Enough_Level);
}

TEST_F(SkillTrainingTest, TheQuestionAboutAStoneTellsWhatItBrings) {
    constexpr int Haste = 1701; // its effect is a part of the usual speed, not a whole number
    Learn(Haste, 10);
    const auto asks = Open<UICon_Confirm_SkillUpgarde_New>(Kind::UICon_Confirm_SkillUpgarde_New);
    asks->ConfirmSkillUpgarde({}, Haste, Own(SureStone)->unique, {});
    // A whole percentage is written without decimals, a broken one with two: 0.2 gives 20% and
    // 0.212 gives 21.20%.
    EXPECT_EQ(asks->EffectBefore[0]->GetText(), "20%");
    EXPECT_EQ(asks->EffectAfter[0]->GetText(), "21.20%");
}

TEST_F(SkillTrainingTest, ThePlayerChoosesAmongStones) {
    held->iSkillLevel = 10;
    const auto sure = Own(SureStone), stone = Own(Stone), locked = Own(Stone);
    locked->itemLock = ItemLock::Lock;
    const auto info = OpenDetails();
    const auto asks = AsksForStones(*info);
    ASSERT_TRUE(asks);
    EXPECT_EQ(asks->_itemIcon_Material->itemInfo->iItem_Index, Stone) << "the dear one comes last";
    EXPECT_TRUE(asks->_Obj_Material_Change->ActiveSelf());
    // Choosing sure takes effect; the locked stone is then ignored. That shows further down, where
    // the text still promises success after the picker has been closed.
    asks->SetMaterialItemIcon(sure);
    asks->SetMaterialItemIcon(locked); // a locked stone can't be chosen
    EXPECT_TRUE(asks->Object().ActiveSelf());
    asks->ClickMaterical_Change();
    App::RunFrames(5);
    const auto picker = manager->Find<UICon_MiniInven>(Kind::UICon_MiniInven);
    int offered = 0;
    // Rows that aren't active are left out, as a bool adds 0 or 1. SureStone and the unlocked
    // Stone make two.
    for (const Ref<ListItem>& row : picker->_infinitScroll->list_ListItem) offered += row->Object().ActiveSelf();
    EXPECT_EQ(offered, 2) << "without the locked one";
    picker->Close();
    EXPECT_EQ(asks->_Text_Content2->GetText(), GameMain::GetTranslationFile("UI.SKILLUPGRADE.SUCCESS"));
    EXPECT_EQ(asks->_Text_Price->GetText(), "5,000");

    Sent().Clear();
    info->Confirm_Click_Upgrade(true, sure->unique);
    EXPECT_EQ(Sent<CP_Skill_Upgrade>().ui64StornUnique, sure->unique);
}

TEST_F(SkillTrainingTest, AStoneThatHasGoneIsReplacedByAnother) {
    held->iSkillLevel = 10;
    const auto stone = Own(Stone), sure = Own(SureStone);
    const auto info = OpenDetails();
    const auto asks = AsksForStones(*info);
    ASSERT_TRUE(asks);
    Sent().Clear();
    // The question still shows this stone when it goes from the bag. ClickConfirm has to cope with
    // that, and SureStone is still there to be used.
    Game().inventoryItems_New.Remove(stone->unique);
    asks->ClickConfirm();
    EXPECT_EQ(Sent<CP_Skill_Upgrade2>().iSkillID, Arrows);
    // The pending request is ended, so that the silence below comes from the empty bag and not
    // from waiting for an answer.
    Requests::EndAll(RequestEnd::Answered);
    Game().inventoryItems_New.Clear();
    info->Confirm_Click_Upgrade(true, sure->unique);
    EXPECT_TRUE(Sent().Empty()) << "nothing is left";
}

// The simpler question, in the words of whoever asks.
TEST_F(SkillTrainingTest, ASimpleQuestionIsAnsweredOnce) {
    const auto asks = Open<UICon_Confirm_SkillUpgarde>(Kind::UICon_Confirm_SkillUpgarde);
    const uint64_t stone = Own(Stone)->unique;
    // Each answer is noted with its skill and stone, so the list shows that a question which never
    // opened leaves no entry, and that cancelling reports false with the same skill and stone.
    std::vector<std::tuple<bool, int, uint64_t>> answers;
    const auto ask = [&](int skill) {
        const auto note = [&](bool yes, int skill, uint64_t item) { answers.emplace_back(yes, skill, item); };
        asks->ConfirmSkillUpgarde(note, skill, stone, {.Content = "?"}, {});
        return asks->Object().ActiveSelf();
    };
    EXPECT_FALSE(ask(Piercing)) << "the player doesn't have it";
    ASSERT_TRUE(ask(Arrows));
    asks->ClickConfirm();
    ASSERT_TRUE(ask(Arrows));
    asks->ClickCancle();
    EXPECT_FALSE(asks->Object().ActiveSelf());
    EXPECT_EQ(answers, (decltype(answers){{true, Arrows, stone}, {false, Arrows, stone}}));
}
