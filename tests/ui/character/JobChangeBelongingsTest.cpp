// What becomes of a character's other belongings when its class changes: books, collections, tablets, guardians and
// skills.
#include "ui/character/JobChangeFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/GrowthRecords.h"
#include "game/records/Skills.h"
#include "protocol/Growth.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/combat/TextData_ChangeJobInfo.h"
#include "ui/character/UICon_JobChange.h"
#include "ui/character/jobchange/JobChangeCon_FinalConfirm.h"
#include "ui/character/jobchange/JobChangeCon_Held.h"
#include "ui/character/jobchange/JobChangeCon_ItemDogam.h"
#include "ui/character/jobchange/JobChangeCon_ItemSujib.h"
#include "ui/character/jobchange/JobChangeCon_JobSelect.h"
#include "ui/character/jobchange/JobChangeCon_Skill.h"
#include "ui/character/jobchange/ListItem_JobChange_Trade.h"
#include "ui/growth/guardians/SpiritRows.h"
#include "ui/items/ItemIcon_New.h"

using enum PCJob;

namespace {
namespace BookTab { // of the item book
// Fills the player's records, leads the wizard to one stage and checks what that stage offers,
// costs and sends. The usual path is to store the belongings, call Begin with the old and the new
// class, call GoTo for the stage, and tap a row on the left, which brings its trade into the
// center list. Costs are read from the window, which is shared by the stages, while Request() lets
// each stage write its part into a fresh packet. The tests of line breaks and of developers'
// numbers need no wizard and work on single labels and rows.
enum : int { Bows = 1, Gauntlets = 5 };
}

class JobChangeBelongingsTest : public JobChangeFixture {
protected:
    // Marks entries in the shared book table that the wizard reads. Call it before Begin, so that
    // the stage finds the entries when it builds its lists.
    static void Register(std::initializer_list<int> entries) {
        auto& registered = TextDataHolder::GetTextData_ItemDogam().dic_AttainDogam;
        for (int entry : entries) registered.Set(entry, true);
    }
};
} // namespace

TEST_F(JobChangeBelongingsTest, BookEntriesAreTakenOnce) {
    // All these weapons of the first rank are registered, except the bow.
    Register({Entry::Sword, Entry::Fan, Entry::Staff, Entry::Gauntlet, Entry::Gun, Entry::Needle, Entry::SecondSword});
    Begin(SwordsMan, Archer);
    const auto stage = GoTo<JobChangeCon_ItemDogam>();
    ASSERT_EQ(CountShown(stage->LeftListItems), 2) << "two swords; what others use doesn't matter";
    ASSERT_TRUE(Tap(&stage->LeftListItems[0]->Object()));
    // Every other weapon named in Entry is registered already, so the bow is the only place left
    // for the sword.
    EXPECT_EQ(stage->CenterListItems[0]->trade->CurChange(), Entry::Bow);
    EXPECT_FALSE(IsShown(stage->CenterListItems[0]->Obj_Change)) << "there is no other";

    // The gauntlet's entry is on another tab. It would also turn into the bow, which the sword has taken already.
    OpenSubTab(BookTab::Gauntlets);
    ASSERT_EQ(CountShown(stage->LeftListItems), 1);
    EXPECT_TRUE(IsShown(stage->LeftListItems[0]->Obj_Filter));
    ASSERT_TRUE(Tap(&stage->LeftListItems[0]->Object()));
    EXPECT_TRUE(HasToast("ListItem_JobChange_ItemDogam.OnClickCheck.64.60"));
    // The refused tap added nothing; the row in the center is still the sword's.
    EXPECT_EQ(CountShown(stage->CenterListItems), 1);

    const CP_CHANGE_JOB request = Request();
    // Each entry is one bit. The sword's entry 13 gives 1 << 13 = 8192 in the list of what is
    // given up, and the bow's entry 16 gives 1 << 16 = 65536 in the list of what is gained.
    EXPECT_EQ(request._dwDogamList[0], 1 << Entry::Sword);
    EXPECT_EQ(request._dwChangeDogamList[0], 1 << Entry::Bow);
}

TEST_F(JobChangeBelongingsTest, ThePlayerPicksWhatTakesThePlace) {
    Register({Entry::Bow, Entry::Bow + 1});
    Begin(Archer, Magician);
    const auto stage = GoTo<JobChangeCon_ItemDogam>();
    OpenSubTab(BookTab::Bows);
    ASSERT_TRUE(Tap(&stage->LeftListItems[0]->Object()));
    const auto row = stage->CenterListItems[0];
    // Before the player picks anything, the trade already has a proposal, so a row in the center
    // is valid without opening the picker.
    EXPECT_EQ(row->trade->CurChange(), Entry::Fan);
    ASSERT_TRUE(Tap(row->Obj_Change));
    const auto picker = stage->confirmDogamList;
    manager->RunAction("EscapeController");
    EXPECT_FALSE(IsShown(picker));
    EXPECT_TRUE(IsShown(window)) << "the back key closes the picker only";
    ASSERT_TRUE(Tap(row->Obj_Change));
    ASSERT_TRUE(Tap(&picker->Button_Confirm->Object()));
    EXPECT_TRUE(IsShown(picker)) << "nothing is picked yet";
    const auto offered = picker->ListCon->GetComponentsInChildren<ListItem_JobChange_Trade>(false);
    ASSERT_EQ(offered.Count(), 3);
    // The second offer is taken because the first proposal was the fan; a different result proves
    // that the pick reached the trade.
    ASSERT_TRUE(Tap(&offered[1]->Object()));
    ASSERT_TRUE(Tap(&picker->Button_Confirm->Object()));
    EXPECT_FALSE(IsShown(picker));
    EXPECT_EQ(row->trade->CurChange(), Entry::Staff);
    // One entry is traded, so the cost is 1, also after its replacement was changed.
    EXPECT_EQ(window->totalCostItemValue, 1);
}

TEST_F(JobChangeBelongingsTest, CompleteSetsAreSwapped) {
    constexpr int Life = 1, AllAttacks = 7; // two complete sets; the second one suits every class, so it stays
    Game().listSuJibAttain = {Life, AllAttacks};
    Begin(Fighter, Doctor);
    const auto stage = GoTo<JobChangeCon_ItemSujib>();
    ASSERT_EQ(stage->choices.Count(), 1);
    constexpr int LowestGrade = 5; // each grade has a tab
    OpenSubTab(LowestGrade);
    ASSERT_TRUE(Tap(&stage->LeftListItems[0]->Object()));
    const CP_CHANGE_JOB request = Request();
    // Each place of a set is one bit. The set given up fills bits 0 to 3 and the set gained fills
    // bits 6 to 8, so the two may differ in their number of places.
    EXPECT_EQ(request._dwSujibList[0], 0b1111);
    EXPECT_EQ(request._dwChangeSujibList[0], 0b1'1100'0000) << "the three places of the set that gives energy";
}

TEST_F(JobChangeBelongingsTest, ALineThatIsALittleTooLongBreaksInTheMiddle) {
    Ref<Text> label = RectTransform::Create("label")->Object().AddComponent<Text>();
    auto broken = [&](const std::string& text, float part) {
        label->SetText(text);
        // The width is a share of what the text itself needs, so the text has to be set first. At
        // 0.7 the text is about 1.4 times as wide as the label and fits on two lines; at 0.4 it is
        // 2.5 times as wide, two lines wouldn't hold it, and it stays as it is.
        label->Rectangle().SetMeasuredSize({label->PreferredWidth() * part, 40});
        ListItem_JobChange_ItemDogam::SetTwoLineText(text, label);
        return label->GetText();
    };
    // Of these eight characters the spaces stand at 2 and 5. The middle is 4, so the second space
    // is nearer and becomes the break.
    EXPECT_EQ(broken("가나 다라 마바", 0.7f), "가나 다라\n마바");
    EXPECT_EQ(broken("가나다 라 마바", 0.7f),
              "가나다\n라 마바"); // two spaces are equally near, so the line breaks at the first
    // Without a space there is no place to break, so the text is left alone although it is too
    // long.
    EXPECT_EQ(broken("가나다라마바사", 0.7f), "가나다라마바사");
    EXPECT_EQ(broken("가나 다라 마바", 0.4f), "가나 다라 마바");
}

TEST_F(JobChangeBelongingsTest, DevelopersSeeNumbers) {
    List<int> items;
    // Both rows below get this callback, so the list gathers the items of the entry first and then
    // those of the set.
    const auto note = [&](const Ref<ItemIcon_New>&, int item) { items.Add(item); };
    const auto entry = Templates::Make<ListItem_JobChange_ItemDogam>("ListItem_JobChange_ItemDogam", canvas);
    entry->InitByDebug(Entry::Sword, note);
    // Five characters are just enough for the brackets, a number of two digits and the line break.
    EXPECT_EQ(entry->Text_Name->GetText().substr(0, 5), "[" + std::to_string(Entry::Sword) + "]\n");
    const auto set = Templates::Make<ListItem_JobChange_ItemSujib>("ListItem_JobChange_ItemSujib", canvas);
    set->InitByDebug(2, note);
    EXPECT_EQ(set->Text_Title->GetText().substr(0, 4), "[2] ");
    EXPECT_EQ(items, (List<int>{WoodenSword, WoodenSword, BambooBow}));
}

TEST_F(JobChangeBelongingsTest, TabletsKeepTheirLevel) {
    // The first element spells out its type, so that the bare braces after it can become the same
    // kind of pair.
    for (const auto& [index, level] : {std::pair(Mule, 3), {Grey, 1}, {Pony, 1}}) {
        const auto held = std::make_shared<MapaeData>();
        held->iMapae_Index = index;
        held->iMapae_Cnt = 3;
        held->iMapae_Level = level;
        held->iMapae_BonusPercent = 50;
        Game().dicMapae_HoldData.Add(index, held);
    }
    Begin(SwordsMan, Archer);
    const auto stage = GoTo<JobChangeCon_Mapae>();
    ASSERT_EQ(stage->choices.Count(), 2) << "the Pony stays";
    // The Grey comes first although its index is higher and it was added after the Mule. The Mule
    // is therefore number 1 in the lines below.
    EXPECT_EQ(stage->choices[0]->Index, Grey);
    ASSERT_TRUE(Tap(&stage->LeftListItems[1]->Object()));
    EXPECT_EQ(window->totalCostItemValue, 3) << "for each copy";
    const auto preview = ListItem_JobChange_Mapae::Preview(*stage->choices[1]);
    ASSERT_TRUE(preview);
    EXPECT_EQ(preview->iMapae_Index, Foal);
    EXPECT_EQ(preview->iMapae_OptionStat[2], ToInt(Item_Option::ITO_RANGED_ATTACK));
    // The bonus of 50 percent is carried over to the new tablet: 60 + 30 = 90.
    EXPECT_EQ(preview->iMapae_OptionStatValue[0], 90) << "60 at its level, and half of that";
    // Only the Mule was tapped, so it takes the first record although it is second in the list.
    const auto record = Request()._stMapaeList[0];
    EXPECT_EQ(record._i32OriginIndex, Mule);
    EXPECT_EQ(record._i32ChangeIndex, Foal);
}

TEST_F(JobChangeBelongingsTest, FurtherAwakenedGuardiansStay) {
    Hold(Rooster, 1);
    Hold(Hawk, 2);
    Hold(Python, 1);
    Begin(SwordsMan, Archer);
    // The Rooster is at step 1 and the Hawk at step 2, so a trade isn't offered. The Python below
    // is at step 1 as well, and an equal step is still allowed.
    EXPECT_TRUE(GoTo<JobChangeCon_Sinsu>()->choices.Empty()) << "the Hawk is further than the Rooster";
    Begin(SwordsMan, Magician);
    const auto stage = GoTo<JobChangeCon_Sinsu>();
    ASSERT_TRUE(Tap(&stage->LeftListItems[0]->Object()));
    const auto row = stage->CenterListItems[0].As<ListItem_JobChange_Spirit>();
    EXPECT_EQ(row->_Text_Name->GetText(), "싸움닭 → 구렁이");
    EXPECT_TRUE(IsShown(row->_SwichingCon)) << "it is there already";
    // The wizard doesn't go on to its last stage while the cost can't be paid. The token has to be
    // there, and the cost counted again, before GoTo can get through.
    Own(Token);
    window->RefreshCost();
    GoTo<JobChangeCon_FinalConfirm>();
    EXPECT_TRUE(IsShown(stage->FinalContent));
    EXPECT_TRUE(IsShown(stage->finalRightListItems[0]->Object().FindBelow("Image_Swiching")));
}

TEST_F(JobChangeBelongingsTest, SkillsBecomeBooksAndExperience) {
    constexpr int Practised = 1101, Plain = 1102, OfMagicians = 2103; // two skills, and the book of a third one
    const auto trained = Learn(Practised);
    trained->iSkillProficiencyLevel = 2; // its stages took 100 and 400 experience
    trained->iSkillExp = 30;
    Learn(Plain);
    Begin(SwordsMan, Magician);
    const auto stage = GoTo<JobChangeCon_Skill>();
    // The two finished stages and the started one count together: 100 + 400 + 30 = 530.
    EXPECT_EQ(stage->Text_TotalExp->GetText(), "530");
    EXPECT_EQ(window->totalCostItemValue, 3);
    // All the experience belongs to row 0, as the last tap of this test shows, so this row has
    // none to give.
    EXPECT_TRUE(IsShown(stage->ListItems_SkillPractice[1]->Obj_Blur));
    // The player has no choice here, so the press changes nothing.
    ASSERT_TRUE(Tap(&stage->ListItems_SkillChange[0]->Object()));
    EXPECT_EQ(window->totalCostItemValue, 3);
    const CP_CHANGE_JOB request = Request();
    // The request lists the plain skill first, though it was learned second.
    EXPECT_EQ(request._stSkillList[0]._i32OriginIndex, Plain);
    EXPECT_EQ(request._stSkillList[0]._i32ChangeIndex, OfMagicians);
    EXPECT_EQ(request._stSkillList[1]._i32OriginIndex, Practised);
    // The skill's level is 2, so this field isn't a copy of the level.
    EXPECT_EQ(request._stSkillList[1]._i32Proficiency, 1);
    // The experience is included from the start, and a tap takes it out again. The request above
    // had to be built before this.
    ASSERT_TRUE(Tap(&stage->ListItems_SkillPractice[0]->Object()));
    EXPECT_EQ(stage->Text_TotalExp->GetText(), "0");
}
