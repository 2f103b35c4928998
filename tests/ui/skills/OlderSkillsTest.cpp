// The older windows of skills and stats. The tests fill the skill table themselves.
#include "ui/items/ItemsFixture.h"

#include "GivenStats.h"
#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/News.h"
#include "game/records/BuffRecords.h"
#include "game/records/Skills.h"
#include "protocol/ClassMask.h"
#include "protocol/Combat.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SkillTeaching.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/framework/widgets/CoolTimeImage.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/skills/OlderSkills.h"
#include "ui/older/skills/SkillListItem.h"
#include "ui/older/skills/SkillShopUIContainer.h"
#include "ui/older/skills/SkillUIContainer.h"
#include "ui/older/skills/StatContainer.h"

namespace {
// A fixture for windows that read OlderSkills::Table(). SetUp gives the game a PlayUIManager with
// a ConfirmManager and empties the table, whose entries point into the rows of a fixture. A test
// then adds its skills, sets what the player knows and has, and opens a window after that, because
// the lists are built from this state. OpenTeacher does all this for the tests of the teacher.
// From there presses and news drive the windows, and the tests read labels, rows and sent packets.
class OlderSkillsTest : public ItemsFixture {
protected:
    static constexpr int OwnClass = 1, OtherClass = 2; // bits of iSkill_Job
    void SetUp() override {
        ItemsFixture::SetUp();
        Game().PlayUIManager_ = SceneObject::Create("Older")->AddComponent<PlayUIManager>();
        Game().PlayUIManager_->ConfirmManager_ = Templates::Make<ConfirmManager>("ConfirmManager", canvas);
        OlderSkills::Table().Clear();
    }
    // place: where it stands in the list of its class
    _TextData_SKillInfo& AddSkill(int index, int place, int type = OlderSkills::Strengthens, int job = OwnClass) {
        _TextData_SKillInfo& row = rows.emplace_back();
        row.iSkill_Index = index;
        row.iSkill_Level = 1;
        row.iSkill_Job = job;
        row.iSkill_Type = type;
        row.Skill_Name = fmt::format("무공{}", index);
        row.Skill_MaxLevelByPoint = 3;
        row.Skill_ListItemPos = {place};
        // Levels 1 to 20 of the skill share this one row, so a change through the returned
        // reference holds for all of them.
        for (int level = 1; level <= 20; ++level) OlderSkills::Table().Ensure(index).Set(level, &row);
        return row;
    }
    // The same for a skill that the teacher has on these terms.
    void AddTaught(int index, int place, const SkillTerms& terms) {
        AddSkill(index, place);
        // One line of tab-separated terms, for example 61, an empty column, 60 as the skill to
        // know before, then level and coins. The lines gather here until OpenTeacher has the table
        // read them.
        teaching += fmt::format("{}\t\t{}\t{}\t{}\t0\t0\n", index, terms.Before, terms.Level, terms.Coins);
    }
    static constexpr int Book = 2101;
    // Skills that the teacher offers.
    enum : int { Known = 60, AfterKnown, NeedsBook, NeedsMoney, OfMeridians, MuchLater, Later };
    // Opens the teacher's window. The player knows one skill. Others need that skill, a book or money.
    Ref<SkillShopUIContainer> OpenTeacher() {
        AddSkill(Known, 1);
        AddTaught(AfterKnown, 3, {.Before = Known});
        AddSkill(NeedsBook, 2);
        // No terms are added for this skill. What ties it to the teacher's offers is the book's
        // iSpecialIndex.
        Row(Book).iSpecialIndex = NeedsBook;
        AddTaught(NeedsMoney, 4, {.Coins = 100});
        AddSkill(OfMeridians, 5, OlderSkills::Passive);
        // Place 0 would put this one first if places came before levels. The test of the order
        // expects it behind Later, since 80 is more than 44.
        AddTaught(MuchLater, 0, {.Level = 80});
        AddTaught(Later, 6, {.Level = 44});
        TextData_SkillTeaching::Table().ReadTextData(teaching);
        Learn(Known);
        const auto shop = Templates::Make<SkillShopUIContainer>("SkillShopUIContainer", canvas);
        shop->Open(TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Keys()[0]);
        return shop;
    }

    // A deque, because the skill table keeps the addresses of these rows, and adding at the end of
    // a deque leaves them valid. A growing vector would move the rows.
    std::deque<_TextData_SKillInfo> rows;
    std::string teaching; // the table of their terms
};
} // namespace

TEST_F(OlderSkillsTest, TheWindowListsTheOwnClass) {
    enum : int { WithoutPlace = 50, NotYet, OfABook, OfAnotherClass, ByItself };
    constexpr int Learnt = 1102, Highest = 20; // a skill of the project's table, which says how far points can raise it
    constexpr int Book = 2106;
    // A place of -1 means none: the skill comes after those with places 2 and 7, not before them.
    AddSkill(WithoutPlace, -1);
    AddSkill(Learnt, 7).Skill_MaxLevelByPoint = Highest;
    AddSkill(NotYet, 2);
    AddSkill(OfABook, 1, OlderSkills::Passive);
    Row(Book).iSpecialIndex = OfABook;
    AddSkill(ByItself, 2, OlderSkills::Passive);
    // Its place is 1, so it would head the list if the window didn't leave out skills whose
    // iSkill_Job lacks the player's bit.
    AddSkill(OfAnotherClass, 1, OlderSkills::Strengthens, OtherClass);
    Learn(Learnt, Highest - 1);
    Game().holdSkill[Learnt]->iSkillAddLevel = 3;
    GivenStats::BonusSkillPoint() = 5;
    const auto window = Templates::Make<SkillUIContainer>("SkillUIContainer", canvas);
    window->Open();
    const auto listed = [&] {
        List<int> skills;
        for (const auto& row : window->SkillListItem)
            if (row->KeySkillIndex != 0) skills.Add(row->KeySkillIndex);
        return skills;
    };
    EXPECT_EQ(listed(), (List<int>{NotYet, Learnt, WithoutPlace}));
    EXPECT_EQ(window->SkillListItem[1]->Text_Up->GetText(), "Lv.22") << "nineteen and three that were added";
    EXPECT_TRUE(IsShown(window->SkillListItem[0]->Image_InActive));

    // The player can set points aside, up to the skill's highest level, and take them back.
    window->SkillListItem[1]->ClickItem();
    const auto panel = window->SkillDetailUIContainer;
    // Nineteen levels are learned and twenty is the limit, so the first press takes a point and
    // the other two do nothing. Five points become four. The three added levels don't count
    // towards the limit.
    for (int i = 0; i < 3; ++i) panel->PlusClick();
    EXPECT_EQ(panel->Text_SkillLv->GetText(), "20 / 20");
    EXPECT_EQ(window->Text_SkillPoint->GetText(), "무공 포인트 4");
    window->CloseClick();
    EXPECT_TRUE(IsShown(window)); // the window asks before it closes
    // The point set aside is what keeps the window open. Once it is taken back, the same press
    // closes it.
    panel->CancelClick();
    window->CloseClick();
    EXPECT_FALSE(IsShown(window));

    window->Open();
    window->SetSkilllist(OlderSkills::PassiveOnes);
    EXPECT_EQ(listed(), (List<int>{OfABook, ByItself}));
}

TEST_F(OlderSkillsTest, TheOpenWindowFollowsPointsAndCoolDowns) {
    constexpr int Learnt = 1102;
    AddSkill(Learnt, 1).Skill_MaxLevelByPoint = 20;
    Learn(Learnt);
    const auto window = Templates::Make<SkillUIContainer>("SkillUIContainer", canvas);
    Game().PlayUIManager_->SkillUIContainer_ = window;
    window->Open();
    // The points change after Open, so the label can get to 5 only if the news makes the window
    // read them again.
    GivenStats::BonusSkillPoint() = 5;
    News::Tell(Refresh::Stats);
    EXPECT_EQ(window->Text_SkillPoint->GetText(), "무공 포인트 5");
    const SkillListItem& row = *window->SkillListItem[0];
    EXPECT_FALSE(IsShown(row.Image_WholeCool));
    Game().holdSkill[Learnt]->fEndTime_WholeCool = Clock::RealTime() + 1;
    News::Tell(Refresh::CoolDowns);
    EXPECT_TRUE(IsShown(row.Image_WholeCool));
}

TEST_F(OlderSkillsTest, ARaisedCleansingFindsWhatItCanTakeAway) {
    constexpr int Cleansing = 1405, StrongPoison = 3012;
    constexpr int OfMonks = BitOfClass(ToInt(JOB_TYPE::MONK));
    AddSkill(Cleansing, 1, OlderSkills::Strengthens, OfMonks);
    Learn(Cleansing);
    me->_Job = JOB_TYPE::MONK;
    // Energy and weight are made sufficient, so that neither can be the cause of the refusal
    // below.
    me->currentMP = 1000;
    Game().inventoryCnt = Game().inventoryLimitWeight = 100;
    auto poison = std::make_shared<csBuff_ApplyInfo>();
    poison->_i32BuffIndex = StrongPoison;
    me->dicApplyBuff.Add(StrongPoison, poison);
    const auto window = Templates::Make<SkillUIContainer>("SkillUIContainer", canvas);
    window->Open();
    window->SkillListItem[0]->ClickItem();
    // Here and in the next test, the first press chooses the skill and whatever it sends is
    // dropped. The second press is the one that tries to cast.
    Sent().Clear();
    window->SkillListItem[0]->ClickItem();
    EXPECT_TRUE(Sent().Empty()) << "it is too weak";
    // An added level counts here like a learned one. The poison stays as it was, so the level
    // alone decides that the request goes out now.
    Game().holdSkill[Cleansing]->iSkillAddLevel = 1;
    window->SkillListItem[0]->ClickItem();
    EXPECT_EQ(Sent<CP_Skill>().iSkillIndex, uint32_t{Cleansing});

    ShowToasts();
    Game().inventoryLimitWeight = 0;
    window->SkillListItem[0]->ClickItem();
    App::RunFrames(2);
    EXPECT_TRUE(HasToast("SYSTEM.RETRY.REDUCE.WEIGHT"));
    EXPECT_FALSE(HasToast("SYSTEM.ERROR.SKILL.NO_TARGET_IN_RANGE")) << "that isn't why";
}

TEST_F(OlderSkillsTest, AStanceEndsWithoutEnergy) {
    constexpr int Stance = 1601, ItsBuff = 2041, OfFighters = 1 << 5;
    AddSkill(Stance, 1, OlderSkills::Strengthens, OfFighters);
    Learn(Stance);
    me->_Job = JOB_TYPE::FIGHTER;
    me->currentMP = 0;
    Game().inventoryCnt = Game().inventoryLimitWeight = 100;
    const auto window = Templates::Make<SkillUIContainer>("SkillUIContainer", canvas);
    window->Open();
    window->SkillListItem[0]->ClickItem();
    Sent().Clear();
    window->SkillListItem[0]->ClickItem();
    EXPECT_TRUE(Sent().Empty()) << "it takes energy to begin";
    // The entry under this key tells that the stance is on; the record itself stays at its
    // defaults. Pressing then ends the stance through the same CP_Skill, for which no energy is
    // needed.
    me->dicApplyBuff.Add(ItsBuff, std::make_shared<csBuff_ApplyInfo>());
    window->SkillListItem[0]->ClickItem();
    EXPECT_EQ(Sent<CP_Skill>().iSkillIndex, uint32_t{Stance});
}

TEST_F(OlderSkillsTest, TheTeacherTellsWhatIsMissing) {
    const auto shop = OpenTeacher();
    List<int> offers;
    for (const auto& row : shop->SkillShopListItem)
        if (IsShown(row)) offers.Add(row->SkillIndex);
    // First what can be learned, whatever it costs, then what lacks something, then what comes later, by level, and at
    // last what is known. Only skills that are alike in this stand by their places.
    EXPECT_EQ(offers, (List<int>{AfterKnown, NeedsMoney, NeedsBook, Later, MuchLater, Known}));
    const auto offerOf = [&](int skill) {
        for (const auto& row : shop->SkillShopListItem)
            if (IsShown(row) && row->SkillIndex == skill) return row;
        throw std::runtime_error("it isn't offered");
    };
    EXPECT_EQ(offerOf(Later)->Text_Level->GetText(), "44레벨부터");
    shop->SetSkillList(OlderSkills::PassiveOnes);
    EXPECT_FALSE(IsShown(shop->SkillShopListItem[0])) << "the meridians give it";
    shop->SetSkillList(OlderSkills::ActiveOnes);

    const auto choose = [&](int skill) {
        offerOf(skill)->ClickItem();
        return shop->bAllCheck();
    };
    EXPECT_TRUE(choose(AfterKnown));
    EXPECT_EQ(SkillShopUIContainer::FirstToLearn(OlderSkills::ActiveOnes), AfterKnown);
    EXPECT_EQ(SkillShopUIContainer::FirstToLearn(OlderSkills::PassiveOnes), 0);
    EXPECT_FALSE(choose(NeedsMoney));
    Game().money = 100;
    EXPECT_TRUE(choose(AfterKnown) && choose(NeedsMoney));
    EXPECT_FALSE(choose(NeedsBook));
    EXPECT_FALSE(choose(Later));
    // The last check left Later as the choice, so NeedsMoney is chosen anew. TrainingClick merely
    // asks; the request goes out with the answer to that question.
    choose(NeedsMoney);
    Sent().Clear();
    shop->TrainingClick();
    EXPECT_TRUE(Sent().Empty());
    shop->ConfirmRecive(true);
    EXPECT_EQ(Sent<CP_Skill_Learn>().iSkillID, NeedsMoney);
}

TEST_F(OlderSkillsTest, TheTeacherSeesWhatThePlayerGetsMeanwhile) {
    const auto shop = OpenTeacher();
    Game().PlayUIManager_->SkillShopUIContainer_ = shop;
    for (const auto& row : shop->SkillShopListItem)
        if (row->SkillIndex == NeedsMoney) row->ClickItem();
    const std::string dark = shop->Button_Training->SpriteName();
    Game().money = 100;
    News::Tell(Refresh::Coins);
    EXPECT_NE(shop->Button_Training->SpriteName(), dark);
    EXPECT_EQ(shop->Selected_Index, NeedsMoney);
}

TEST_F(OlderSkillsTest, TheTeacherSeesABookThatIsLocked) {
    const auto shop = OpenTeacher();
    const auto isSeen = [&] {
        for (const auto& row : shop->SkillShopListItem)
            if (IsShown(row) && row->SkillIndex == NeedsBook) return IsShown(row->Text_ItemHold);
        return false;
    };
    EXPECT_FALSE(isSeen());
    Own(Book)->itemLock = ItemLock::Lock;
    // No news is told here, so the list is built again by hand. The locked book moves its skill
    // into the first group, where place 2 beats place 3 of AfterKnown, yet bAllCheck still refuses
    // it.
    shop->SetSkillList(OlderSkills::ActiveOnes);
    EXPECT_TRUE(isSeen());
    EXPECT_EQ(shop->SkillShopListItem[0]->SkillIndex, NeedsBook) << "it is within reach";
    shop->SkillShopListItem[0]->ClickItem();
    EXPECT_FALSE(shop->bAllCheck()) << "the lock must go first";
}

TEST_F(OlderSkillsTest, WhatTheTeacherExplainsGoesWithTheNextTouchOrVisit) {
    const auto shop = OpenTeacher();
    shop->ClickMySkillList(shop->SkillListItem[0]);
    App::RunFrames(2);
    EXPECT_TRUE(IsShown(shop->SimpleExplain_My));
    Input::Tap({5, 5});
    App::RunFrames(3);
    EXPECT_FALSE(IsShown(shop->SimpleExplain_My));

    shop->SkillShopListItem[0]->ClickInfo();
    // The details are left open on purpose: closing the shop or opening it again has to hide them.
    shop->Close();
    shop->Open(0);
    EXPECT_FALSE(IsShown(shop->SkillShopDetailUIContainer));
}

TEST_F(OlderSkillsTest, PointsAreSpreadOverTheStats) {
    GivenStats::BonusStatPoint() = 25;
    GivenStats::MaxHp() = 1500;
    GivenStats::AtkSpeed() = 115;
    const auto page = Templates::Make<StatContainer>("StatContainer", canvas);
    page->StatOpen();
    page->StatVolumeChange();
    EXPECT_EQ(page->Text_StatVolume->GetText(), "x10");
    enum Points { Strength, Dexterity, Intelligence = 3 };
    using Page = StatContainer;
    const auto line = [&](Page::Line of) { return page->Text_BalanceStats[of]->GetText(); };
    page->StatUp(Strength);
    EXPECT_EQ(line(Page::Life), "1,500") << "that comes with constitution";
    EXPECT_EQ(line(Page::AttackSpeed), "115%") << "of the usual one";
    EXPECT_EQ(line(Page::MeleeAttack), "0<color=#007414>(+12)</color>");
    EXPECT_EQ(line(Page::Strength), "0<color=#007414>(+10)</color>");
    // Ten of the 25 points went to strength. The presses add ten, then the five that are left,
    // then nothing, which makes 15.
    for (int i = 0; i < 3; ++i) page->StatUp(Dexterity);
    EXPECT_EQ(page->ChangeStats, (std::array{10, 15, 0, 0}));
    EXPECT_EQ(page->Text_Bonus->GetText(), "보너스 스탯 0");
    page->StatInit();
    EXPECT_EQ(page->ChangeStats, (std::array{0, 0, 0, 0}));
    // StatInit gave all 25 points back, and StatUp_Max spends them in one go, whatever the step of
    // x10 says.
    page->StatUp_Max(Intelligence);
    EXPECT_EQ(page->Text_Stat[Intelligence]->GetText(), "지력 +25");
}
