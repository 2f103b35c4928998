// Pages on which the player lays materials to have them joined.
#include "ui/ScreenTest.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Text.h"
#include "ui/growth/synthesis/Control_UI_Synthesis.h"

// Pages with two places each. They only note what they would send.
class PagesOfTwo : public Control_UI_Synthesis {
public:
    // Keeps the keys as they would go out, so that a test can check their order and the empty
    // places.
    void SendSynthesis(const List<int64_t>& keys) override { Sent = keys; }
    uint16_t RequestId() const override { return 0; }
    void ClickSynthesisRate() override {}
    std::shared_ptr<Sprite> GetKeySprite(int64_t) override { return nullptr; }
    void RefreshList() override {}
    void AutoAddSynthesis() override {}
    int Shown() const { return curPage; }

    List<int64_t> Sent;
};
COMPONENT(PagesOfTwo, Control_UI_Synthesis, FIELDS(), ACTIONS())

class MaterialPagesTest : public ScreenTest {
protected:
    static constexpr int Plain = 2, Good = 3; // grades of materials

    void SetUp() override {
        ScreenTest::SetUp();
        // The layout has to be known before Make asks for it by name. Its two icons in the box are
        // what gives a page two places.
        Templates::SetLayout("TestPages", R"(PagesOfTwo
  Button_SynthesisTry
  Button_PrevPage
  Button_NextPage
  box
    synthesisIcons x2
  Text_Cost
  Text_MaterialGradeCounts x4
)");
        pages = Templates::Make<PagesOfTwo>("TestPages", canvas);
        // Indexed by grade: a full page of grade 2 costs 100, one of grade 3 costs 3000.
        pages->costsPerGrade = {0, 0, 100, 3000};
        pages->Open(nullptr);
    }
    bool Lay(int64_t material, int grade) { return pages->AddSynthesisMaterial(material, grade, true); }
    std::string Cost() const { return pages->Text_Cost->GetText(); }

    Ref<PagesOfTwo> pages;
};

TEST_F(MaterialPagesTest, EachPageTakesOneGradeAndCountsWhenItIsFull) {
    EXPECT_TRUE(Lay(7, Plain));
    EXPECT_FALSE(Lay(8, Good)) << "the page has another grade and room";
    // The page has one of its two places filled, and a page costs nothing until it is full.
    EXPECT_EQ(Cost(), "0");
    EXPECT_TRUE(Lay(7, Plain));
    EXPECT_EQ(pages->GetKeyCount(7), 2);
    EXPECT_EQ(Cost(), "100");
    // The first page is full now, so another grade isn't refused but starts the next page.
    EXPECT_TRUE(Lay(9, Good));
    EXPECT_EQ(pages->Shown(), 1) << "on a new page";
    EXPECT_TRUE(Lay(10, Good));
    EXPECT_EQ(Cost(), "3,100");
    // The two 7s go with the first page, and the shown page falls back from 1 to 0.
    pages->RemoveSynthesisPages(1);
    EXPECT_EQ(pages->GetKeyCount(7), 0);
    EXPECT_EQ(pages->Shown(), 0);
}

TEST_F(MaterialPagesTest, FullPagesThatCanBePaidAreSentTogether) {
    constexpr int Whole = 100 + 3000;
    Game().money = Whole;
    for (int place = 0; place < 2; ++place) Lay(7, Plain);
    Lay(9, Good);
    // The first page is full and could be paid, yet it isn't sent alone: one unfinished page holds
    // back the whole request.
    pages->OnClickSynthesis();
    EXPECT_TRUE(pages->Sent.Empty()) << "the second page isn't full";
    Lay(10, Good);
    Game().money = Whole - 1;
    pages->OnClickSynthesis();
    EXPECT_TRUE(pages->Sent.Empty()) << "a coin is missing";
    Game().money = Whole;
    pages->OnClickSynthesis();
    ASSERT_EQ(pages->Sent.Count(), 20) << "ten pages of two places";
    // Pages follow one another in the list, 7 and 7, then 9 and 10. Places of unused pages are
    // sent as 0.
    EXPECT_EQ(std::vector(pages->Sent.begin(), pages->Sent.begin() + 5), (std::vector<int64_t>{7, 7, 9, 10, 0}));
}
